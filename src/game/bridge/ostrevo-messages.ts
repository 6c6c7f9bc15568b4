/** What an Ostrevo game posts, each message as JSON text. Names and fields are the game's. */
import { isBoolean, isNumber, isOptional, isRecord, isRecordWith, isText } from "#core/utils/shapes.ts";
import { isTagged, parseMessage, type Tagged } from "./parse-message.ts";

/** What has changed since the last one: any of it may be left out. */
export interface GameUpdate {
  Balance?: number;
  BetUpdate?: { SelectedBet?: number };
  /** The gains of the reels as they have first stopped. */
  PrimarySpinGains?: number;
  AccumulatedSpinGains?: number;
  LineWinGains?: number;
  SpinningBet?: number;
  /** "SpinReady", "Spinning", "PrimarySpinGains" and "ExtraTime" concern the app. */
  SlotState?: string;
  /** "Start" when a touch of the spin button begins a round. */
  SpinButtonMode?: string;
  FreeSpinsUpdate?: { InFreeSpins?: boolean; TotalFreeSpins?: number; RemainingFreeSpins?: number };
  UIUpdate?: {
    ControlsVisible?: boolean;
    FeatureWinPanelAmount?: number;
    AutoSpinOn?: boolean;
    SpinEnabled?: boolean;
  };
}

/** By `MessageId`. */
interface OstrevoMessages {
  /** As a fraction. */
  LoadingProgress: { Progress: number };
  LoadingCompleted: object;
  ConnectionStatus: { ConnectionStatus: string };
  GameUpdate: GameUpdate;
  FeatureStarted: object;
  FeatureResumed: object;
  FeatureEnded: { TotalGains: number };
  GameExit: object;
}

export type OstrevoMessage = Tagged<"MessageId", OstrevoMessages>;

const isGameUpdate = isRecordWith<GameUpdate>({
  Balance: isOptional(isNumber),
  BetUpdate: isOptional(isRecordWith<{ SelectedBet?: number }>({ SelectedBet: isOptional(isNumber) })),
  PrimarySpinGains: isOptional(isNumber),
  AccumulatedSpinGains: isOptional(isNumber),
  LineWinGains: isOptional(isNumber),
  SpinningBet: isOptional(isNumber),
  SlotState: isOptional(isText),
  SpinButtonMode: isOptional(isText),
  FreeSpinsUpdate: isOptional(
    isRecordWith<NonNullable<GameUpdate["FreeSpinsUpdate"]>>({
      InFreeSpins: isOptional(isBoolean),
      TotalFreeSpins: isOptional(isNumber),
      RemainingFreeSpins: isOptional(isNumber),
    }),
  ),
  UIUpdate: isOptional(
    isRecordWith<NonNullable<GameUpdate["UIUpdate"]>>({
      ControlsVisible: isOptional(isBoolean),
      FeatureWinPanelAmount: isOptional(isNumber),
      AutoSpinOn: isOptional(isBoolean),
      SpinEnabled: isOptional(isBoolean),
    }),
  ),
});

const isMessage = isTagged<"MessageId", OstrevoMessages>("MessageId", {
  LoadingProgress: isRecordWith({ Progress: isNumber }),
  LoadingCompleted: isRecord,
  ConnectionStatus: isRecordWith({ ConnectionStatus: isText }),
  GameUpdate: isGameUpdate,
  FeatureStarted: isRecord,
  FeatureResumed: isRecord,
  FeatureEnded: isRecordWith({ TotalGains: isNumber }),
  GameExit: isRecord,
});

/** Nothing, for what is not of this language. */
export function parseOstrevoMessage(data: unknown) {
  const message = parseMessage(data);
  return isMessage(message) ? message : undefined;
}

/** How the game stands after the update. */
export const mergeUpdate = (last: GameUpdate, update: GameUpdate): GameUpdate => ({
  ...last,
  ...update,
  FreeSpinsUpdate: { ...last.FreeSpinsUpdate, ...update.FreeSpinsUpdate },
  UIUpdate: { ...last.UIUpdate, ...update.UIUpdate },
});
