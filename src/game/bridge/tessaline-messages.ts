/** What a Tessaline game posts, as records. Names and fields are the game's. */
import {
  isListOf,
  isNumber,
  isOptional,
  isRecord,
  isRecordWith,
  isText,
  type Shape,
} from "#core/utils/shapes.ts";
import { isTagged, type Tagged } from "./parse-message.ts";

/** By `event`. */
export interface TessalineEvents {
  loadingProgress: { params: { percentage: number } };
  /**
   * Bets for one line. The adapter multiplies them by the bet multiplier to compare them with a
   * total bet.
   */
  betInfo: { params: { betsPerLine: number[] } };
  betMultiplier: { params: { betMultiplier: number } };
  /**
   * A total bet: the adapter compares it with the highest total bet the player may use, without
   * multiplying it.
   */
  betChanged: { params: { bet: number } };
  autoplayStarted: object;
  autoplayEnded: object;
  /**
   * Either may be missing. The amount is taken as it is, unlike that of updateBalance.
   */
  visualBalanceUpdate: { params: { newAmount?: number; win?: number } };
  /** In hundredths of a credit. */
  updateBalance: { name?: string; params?: { total?: { amount?: number } } };
  /**
   * The adapter makes it the first argument of the GameWrapperError it reports.
   */
  systemMessageShown: { params: { type: string } };
  sessionClosed: object;
}

/** By `name`, without an `event`. */
interface TessalineNotices {
  gameLoadingEnded: object;
  spinStarted: object;
  /**
   * Notices carry their fields beside the name, not within `params` as events do.
   */
  gameRoundStarted: { betAmount: number };
  /**
   * The balance may be missing, but without the bet or the win the message isn't accepted, as the
   * check for a big win needs both.
   */
  resultShown: { amount?: number; betAmount: number; winAmount: number };
  gameRoundEnded: { amount?: number };
  bonusGameStarted: object;
  bonusGameEnded: object;
  freeSpinStarted: object;
  freeSpinEnded: object;
  openCashier: object;
  gameQuit: object;
}

/**
 * A union told apart by `event`, so that a switch over it knows which `params` each case has.
 */
export type TessalineEvent = Tagged<"event", TessalineEvents>;
/**
 * The same for notices, with `name` as the tag.
 */
export type TessalineNotice = Tagged<"name", TessalineNotices>;

/** A message with such parameters. */
const isWith = <Params extends object>(shapes: { readonly [Name in keyof Params]-?: Shape<Params[Name]> }) =>
  isRecordWith<{ params: Params }>({ params: isRecordWith<Params>(shapes) });

/**
 * It pairs each event with the shape its message must have. The adapter reads `params` without
 * further checks and relies on this, so a field added to TessalineEvents needs its check here as
 * well. Events without fields that matter only have to be records.
 */
export const isTessalineEvent = isTagged<"event", TessalineEvents>("event", {
  loadingProgress: isWith({ percentage: isNumber }),
  betInfo: isWith({ betsPerLine: isListOf(isNumber) }),
  betMultiplier: isWith({ betMultiplier: isNumber }),
  betChanged: isWith({ bet: isNumber }),
  autoplayStarted: isRecord,
  autoplayEnded: isRecord,
  visualBalanceUpdate: isWith<{ newAmount?: number; win?: number }>({
    newAmount: isOptional(isNumber),
    win: isOptional(isNumber),
  }),
  updateBalance: isRecordWith<TessalineEvents["updateBalance"]>({
    name: isOptional(isText),
    params: isOptional(
      isRecordWith<{ total?: { amount?: number } }>({
        total: isOptional(isRecordWith<{ amount?: number }>({ amount: isOptional(isNumber) })),
      }),
    ),
  }),
  systemMessageShown: isWith({ type: isText }),
  sessionClosed: isRecord,
});

/**
 * It looks at the name and the fields but not at `event`. As updateBalance events may have a
 * `name` too, isTessalineNotice first rules out messages with an event.
 */
const isNotice = isTagged<"name", TessalineNotices>("name", {
  gameLoadingEnded: isRecord,
  spinStarted: isRecord,
  gameRoundStarted: isRecordWith({ betAmount: isNumber }),
  resultShown: isRecordWith<TessalineNotices["resultShown"]>({
    amount: isOptional(isNumber),
    betAmount: isNumber,
    winAmount: isNumber,
  }),
  gameRoundEnded: isRecordWith<TessalineNotices["gameRoundEnded"]>({ amount: isOptional(isNumber) }),
  bonusGameStarted: isRecord,
  bonusGameEnded: isRecord,
  freeSpinStarted: isRecord,
  freeSpinEnded: isRecord,
  openCashier: isRecord,
  gameQuit: isRecord,
});

/** Events have names of their own. */
export const isTessalineNotice: Shape<TessalineNotice> = (value): value is TessalineNotice =>
  isRecord(value) && !value.event && isNotice(value);
