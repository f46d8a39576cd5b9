import {
  type ApiDocument,
  type Resource,
  type ResourceAttributes,
  type ResourceIdentifier,
  toList,
  withId,
} from "./json-api";

const getKey = ({ type, id }: ResourceIdentifier) => `${type} ${id}`;

/**
 * The resources of an answer, each in one record with its id, its attributes and, as lists, the records that it refers
 * to. `convert` makes of each record what the page works with.
 */
export function deserialize(
  { data, included = [] }: ApiDocument,
  convert: (type: string, record: ResourceAttributes) => ResourceAttributes,
): ResourceAttributes[] {
  const unread = new Map(included.map((resource) => [getKey(resource), resource]));
  const records = new Map<string, ResourceAttributes>();

  const read = (resource: Resource): ResourceAttributes => {
    const related = Object.entries(resource.relationships ?? {}).map(([name, { data }]) => [
      name,
      toList(data).flatMap(find),
    ]);
    return convert(resource.type, { ...withId(resource), ...Object.fromEntries(related) });
  };

  /** Nothing for what was not sent, nor for what is just being read: models follow records to their ends. */
  const find = (reference: ResourceIdentifier): ResourceAttributes | [] => {
    const key = getKey(reference);
    const resource = unread.get(key);
    if (resource) {
      unread.delete(key);
      records.set(key, read(resource));
    }
    return records.get(key) ?? [];
  };

  return toList(data).map(read);
}
