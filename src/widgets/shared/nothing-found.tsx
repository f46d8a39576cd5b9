interface NothingFoundProps {
  className: string;
  isEmpty: boolean;
  text: string;
}

/** Drawn with a full list, too: who listens hears only what changes in a status that stands there already. */
export function NothingFound({ className, isEmpty, text }: NothingFoundProps) {
  return <div role="status">{isEmpty && <div class={className}>{text}</div>}</div>;
}
