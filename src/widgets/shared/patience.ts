import { wait } from "../../runtime/timing";

/** So many milliseconds a player waits for a game, and the page for an outside service. */
const PATIENCE = 30_000;

/** What comes later than anybody waits for it has failed, with this error. */
export async function withPatience<T>(coming: Promise<T>, error: Error): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = wait(PATIENCE, (started) => {
    timer = started;
  }).then((): never => {
    throw error;
  });
  try {
    return await Promise.race([coming, silence]);
  } finally {
    clearTimeout(timer);
  }
}
