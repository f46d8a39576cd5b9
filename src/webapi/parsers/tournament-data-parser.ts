/*
 * Turns the list of winners of spin tournaments into flat records and hands the paging links and
 * meta on unchanged.
 */
import { type ApiDocument, toList, withNumbers, withOwnId } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** A win in a spin tournament. */
export interface SpinWin {
  id: string;
  nick: string;
  /** When it was won, in UTC. */
  stamp: string;
  spinPrizePool?: number;
  buyIn?: number;
  entryFee?: number;
  moneyType: number;
}

/** One page of the list of winners. */
export interface SpinWinners extends Pick<ApiDocument, "links" | "meta"> {
  data: SpinWin[];
}

const NUMBERS = ["spinPrizePool", "buyIn", "entryFee", "moneyType"];

export class TournamentDataParser extends BaseDataParser {
  parseSpinWinnersData({ data, links, meta }: ApiDocument): SpinWinners {
    return {
      data: toList(data).map((win) => {
        // A win without a buy-in or an entry fee gets 0 for it, while a missing prize pool stays
        // missing.
        const { buyIn = 0, entryFee = 0, ...others } = withNumbers(withOwnId(win), ...NUMBERS);
        // The type comes last so that the resource's own type wins over an attribute of that name.
        return { ...(others as SpinWin), buyIn, entryFee, type: win.type };
      }),
      links,
      meta,
    };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tournamentDataParser: TournamentDataParser;
  }
}
