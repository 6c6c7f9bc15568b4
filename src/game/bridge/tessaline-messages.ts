/** What a Tessaline game posts, as records. Names and fields are the game's. */
import {
  isListOf,
  isNumber,
  isOptional,
  isRecord,
  isRecordWith,
  isText,
  lookUp,
  type Shape,
} from "#core/utils/shapes.ts";

/** By `event`. */
export interface TessalineEvents {
  loadingProgress: { params: { percentage: number } };
  betInfo: { params: { betsPerLine: number[] } };
  betMultiplier: { params: { betMultiplier: number } };
  betChanged: { params: { bet: number } };
  autoplayStarted: object;
  autoplayEnded: object;
  visualBalanceUpdate: { params: { newAmount?: number; win?: number } };
  /** In hundredths of a credit. */
  updateBalance: { name?: string; params?: { total?: { amount?: number } } };
  systemMessageShown: { params: { type: string } };
  sessionClosed: object;
}

/** By `name`, without an `event`. */
export interface TessalineNotices {
  gameLoadingEnded: object;
  spinStarted: object;
  gameRoundStarted: { betAmount: number };
  resultShown: { amount?: number; betAmount: number; winAmount: number };
  gameRoundEnded: { amount?: number };
  bonusGameStarted: object;
  bonusGameEnded: object;
  freeSpinStarted: object;
  freeSpinEnded: object;
  openCashier: object;
  gameQuit: object;
}

type Tagged<Tag extends string, Messages> = {
  [Name in keyof Messages]: { [Key in Tag]: Name } & Messages[Name];
}[keyof Messages];

export type TessalineEvent = Tagged<"event", TessalineEvents>;
export type TessalineNotice = Tagged<"name", TessalineNotices>;

type Shapes<Messages> = { readonly [Name in keyof Messages]: Shape<Messages[Name]> };

/** A message with such parameters. */
const isWith = <Params extends object>(shapes: { readonly [Name in keyof Params]-?: Shape<Params[Name]> }) =>
  isRecordWith<{ params: Params }>({ params: isRecordWith<Params>(shapes) });

const events: Shapes<TessalineEvents> = {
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
};

const notices: Shapes<TessalineNotices> = {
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
};

export const isTessalineEvent: Shape<TessalineEvent> = (value): value is TessalineEvent =>
  isRecord(value) && (lookUp<Shape<object>>(events, value.event)?.(value) ?? false);

export const isTessalineNotice: Shape<TessalineNotice> = (value): value is TessalineNotice =>
  isRecord(value) && !value.event && (lookUp<Shape<object>>(notices, value.name)?.(value) ?? false);
