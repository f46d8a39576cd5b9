import { SESSION_CHANGE_TIME } from "../../webapi/base-web-service";

/** For whom the page works. */
export interface SessionState {
  /** 0 or less for a guest. */
  playerId: number;
  auth: string;
}

/** For so many milliseconds a first token of the native client answers "on-ready". Later it is a renewed one. */
const START_TIME = 10_000;

/** Neither a player's id nor a guest's: what was answered for them is nobody's here. */
const SOMEBODY = -1;

/**
 * Decides who plays. Clients tell the token and the player of a session one after the other, in any order, and renew
 * tokens in between. So a token alone may be the next player's, and a player alone has yet to get theirs.
 *
 * Whatever it hears comes with the time by the page's clock. If that changes something, it gives the session before: what
 * was answered for another player than the present one counts no more, and what is missing is asked for.
 */
export class WhoPlays {
  /** Until then only the token or only the player of a new session may have been told. */
  knownTime = 0;
  /** The token is still the former player's: until `knownTime` what it gets is not for the one who has been named. */
  isTokenAwaited = false;
  private session: SessionState = { playerId: 0, auth: "" };
  private tokenTime = Number.NEGATIVE_INFINITY;
  /** No player has been named since the token came: the next one may be whom it belongs to. */
  private isTokenFree = false;
  /** Such a token had come a while before the present player was named: it may be theirs. */
  private mayHaveToken = false;
  /** Only the page's address has told the token, and anybody can write that. */
  private isTokenLinked = false;
  /** The web API has said that the session is over. */
  private isTokenRefused = false;
  /** What the page's address says, as long as no native client is known to be there. */
  private linked?: SessionState;
  /** What the client has yet to tell since the page has come back. */
  private readonly untold = new Set<"token" | "player">();
  /** The session before the present player was named, and until when the token that comes next is that player's first. */
  private former?: SessionState & { endTime: number; isLate?: boolean };

  getSession(): SessionState {
    return this.session;
  }

  /** The page's address names a session. Anybody can write one: it counts only where there is a native client. */
  hearAddress(linked: SessionState): void {
    this.linked = linked;
  }

  /** A native client is there. Unless it has named a session itself, it means that of the address. */
  hearClient(time: number): SessionState | undefined {
    const { linked, session: previous } = this;
    if (!linked) {
      return undefined;
    }
    const { auth, playerId } = linked;
    const hasChanged = [this.hearToken(auth, time), this.hearPlayer(playerId, time)].some(Boolean);
    if (auth) {
      // It may hold the token of whoever wrote it, beside the player's own id.
      this.former = { playerId: SOMEBODY, auth, endTime: time + START_TIME + SESSION_CHANGE_TIME };
      this.isTokenLinked = true;
      this.isTokenFree = false;
    }
    return hasChanged ? previous : undefined;
  }

  hearToken(auth: string, time: number): SessionState | undefined {
    this.hearAny("token");
    const { session: previous, isTokenLinked, isTokenRefused } = this;
    this.isTokenLinked = false;
    this.isTokenRefused = false;
    if (auth !== previous.auth) {
      return this.changeToken(auth, time, isTokenLinked);
    }
    if (isTokenLinked) {
      // The native client says so, too: it is the player's own.
      this.former = undefined;
      if (isGuest(previous)) {
        this.tokenTime = time;
        this.isTokenFree = true;
      }
    }
    // A session that was over may go on with the same token: what was refused is asked for again.
    return isTokenRefused ? previous : undefined;
  }

  private changeToken(auth: string, time: number, wasLinked: boolean): SessionState {
    const { session: previous, former } = this;
    const isAwaited = former !== undefined && time <= former.endTime;
    this.session = { ...previous, auth };
    this.former = undefined;
    this.tokenTime = time;
    // Whom the address has not named is still to be named, and so may be the owner of a late token.
    this.isTokenFree = !isAwaited || former.isLate === true || (wasLinked && isGuest(previous));
    this.isTokenAwaited = false;
    this.knownTime = this.isTokenFree ? time + SESSION_CHANGE_TIME : 0;
    // Whatever has been answered since the player was named was asked with the former one's token, and is that one's.
    return isAwaited && former.auth !== "" ? former : previous;
  }

  hearPlayer(playerId: number, time: number): SessionState | undefined {
    this.hearAny("player");
    const { session: previous } = this;
    const wasGuest = isGuest(previous);
    if (playerId === previous.playerId || (wasGuest && playerId <= 0)) {
      return undefined;
    }
    const isTokenNew = time - this.tokenTime < SESSION_CHANGE_TIME;
    const hasToken = isTokenNew && this.isTokenFree;
    this.mayHaveToken = this.isTokenFree && time - this.tokenTime < START_TIME;
    const endTime = time + SESSION_CHANGE_TIME;
    this.session = { ...previous, playerId };
    if (!this.isTokenLinked || !this.former || this.former.endTime < endTime) {
      // After another player's token, one that has just come may only have renewed it.
      this.former = hasToken && wasGuest ? undefined : { ...previous, endTime };
    }
    this.isTokenFree = false;
    this.isTokenAwaited = !hasToken && previous.auth !== "" && !wasGuest && playerId > 0;
    this.knownTime = hasToken ? 0 : endTime;
    return previous;
  }

  private hearAny(part: "token" | "player"): void {
    this.linked = undefined;
    if (this.untold.delete(part) && this.untold.size === 0) {
      this.knownTime = 0;
    }
  }

  /** The browser shows the page again as it was left, and maybe to another player. */
  hearReturn(time: number): void {
    this.untold.add("token").add("player");
    this.knownTime = time + SESSION_CHANGE_TIME;
  }

  /** Whether the client has yet to say for whom the page has come back: nobody may do or ask anything. */
  isReturning(): boolean {
    return this.untold.size > 0;
  }

  /** A client that says nothing about it means the session that there was. */
  endReturn(): void {
    this.untold.clear();
  }

  hearRefusal(): void {
    this.isTokenRefused = true;
  }

  /** To be called at `knownTime`. Where no token has come until then, the client means the one that is there. */
  stopAwaiting(time: number): SessionState | undefined {
    if (!this.isTokenAwaited || time < this.knownTime) {
      return undefined;
    }
    this.isTokenAwaited = false;
    if (this.former && !this.mayHaveToken) {
      // A slow one brings it all the same, and what has been answered until then is the former player's.
      this.former = { ...this.former, endTime: time + START_TIME, isLate: true };
    }
    return this.session;
  }
}

const isGuest = ({ playerId }: SessionState): boolean => playerId <= 0;
