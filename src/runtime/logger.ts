export type LoggerCategory =
  | "core:notifications"
  | "core:params"
  | "core:models"
  | "core:controllers"
  | "core:commands"
  | "core:helpers"
  | "core:watcher"
  | "core:sockets"
  | "core:socket-connection"
  | "core:socket-manager"
  | "core:session-detection"
  | "core:service-worker"
  | "core:video-chat"
  | "game:table-cards"
  | "pw:widgets"
  | "pw:casino-game"
  | "pw:cashier";

type Log = (category: LoggerCategory, message: unknown) => void;

declare global {
  /** Silent, so that nothing of a player's account stands in a console. Replace it while looking for a fault. */
  var logger: Record<"debug" | "info" | "warn" | "error", Log>;
}

export function installLogger(): void {
  const silent: Log = () => {};
  globalThis.logger = { debug: silent, info: silent, warn: silent, error: silent };
}
