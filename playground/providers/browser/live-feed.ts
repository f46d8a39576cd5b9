/**
 * Puts a feed object on the window as `dga`, which reports through the callbacks that its user
 * sets on it. `connect` stores the address that `available` later fetches from, so it has to come
 * first. `subscribe` starts a repeating timer for a table, and `disconnect` ends them all.
 */
const SEATS = 7;
const NEWS_MS = 3000;

/** The feed of a provider's live tables. In place of a socket it has a page that lists them, and makes up who sits there. */
const feed = {
  websocket: undefined as { readyState: number } | undefined,
  onConnect: undefined as (() => void) | undefined,
  onMessage: undefined as ((message: object) => void) | undefined,
  address: "",
  timers: [] as ReturnType<typeof setInterval>[],

  connect(address: string): void {
    feed.address = address;
    const socket = { readyState: WebSocket.CONNECTING as number };
    feed.websocket = socket;
    setTimeout(() => {
      // A `disconnect` within these 100 ms has set the socket to CLOSED, so `onConnect` is not
      // called afterwards.
      if (socket.readyState === WebSocket.CONNECTING) {
        socket.readyState = WebSocket.OPEN;
        feed.onConnect?.();
      }
    }, 100);
  },

  async available(casino: string): Promise<void> {
    const tableKey = await (await fetch(`${feed.address}?casino=${casino}`)).json();
    feed.onMessage?.({ tableKey });
  },

  subscribe(_casino: string, tableId: string, currency: string): void {
    // Table "6" gives 1 + 2 * 5 = 11, and so limits from 11 to 2200.
    const minBet = 1 + (Number(tableId) % 4) * 5;
    const tell = () =>
      feed.onMessage?.({
        tableId,
        tableName: `Table ${tableId}`,
        totalSeatedPlayers: Math.floor(Math.random() * (SEATS + 1)),
        tableLimits: { minBet, maxBet: minBet * 200, maxPlayers: SEATS },
        currency,
      });
    tell();
    feed.timers.push(setInterval(tell, NEWS_MS + Math.random() * NEWS_MS));
  },

  disconnect(): void {
    // `splice(0)` empties the list as well, so a later `disconnect` meets no old timers.
    feed.timers.splice(0).forEach(clearInterval);
    if (feed.websocket) {
      feed.websocket.readyState = WebSocket.CLOSED;
    }
  },
};

Object.assign(window, { dga: feed });
