import type { ClientMessages } from "../src/runtime/names/host-messages";

declare global {
  /** The commands that the page has sent, with the client's clock. */
  var commands: string[];
}

/** Runs in the page before its own scripts: a client that says this as soon as the page listens, and keeps no values. */
export function playClient(says: Partial<ClientMessages>): void {
  globalThis.commands = [];
  globalThis.PokerInterface = {
    sendPokerCommand: (address) => {
      globalThis.commands.push(address);
      const answers = address.startsWith("poker://storage-get")
        ? { "storage-item": { key: address.replace(/.*=/, ""), value: "" } }
        : address === "poker://on-ready" && says;
      for (const [type, data] of Object.entries(answers)) {
        globalThis.pokerWidgets.send?.(type, data);
      }
    },
  };
}

/** What the client says of a player, and where their web API is. Player 0 is a guest. */
export const describeSession = (webApiUrl: string, playerId: number): Partial<ClientMessages> => ({
  "change-web-api-url": { webApiUrl },
  "change-auth": { auth: playerId ? `session-${playerId}` : "" },
  "change-player-id": { playerId },
});
