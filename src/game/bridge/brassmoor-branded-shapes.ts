/** Looks inside what a branded game posts: one wrong field, and the message is dropped. */
import {
  isBoolean,
  isEither,
  isListOf,
  isNumber,
  isOneOf,
  isOptional,
  isRecord,
  isRecordWith,
  isText,
} from "#core/utils/shapes.ts";
import type {
  BrandedConfig,
  BrandedEvents,
  BrandedMessage,
  BrandedState,
  ViewData,
} from "./brassmoor-branded-messages.ts";
import type { CoreArea } from "./game-wrapper-records.ts";
import { isTagged, parseMessage } from "./parse-message.ts";

/**
 * Both the switch and its active field may be missing; readers then treat it as off.
 */
const isSwitch = isOptional(isRecordWith<{ active?: boolean }>({ active: isOptional(isBoolean) }));

/**
 * Every field may be missing, because an update can bring just a part. Even an empty record
 * passes, and the reader then emits nothing.
 */
const isViewData = isRecordWith<ViewData>({
  VDT_TOTALBET: isOptional(isNumber),
  VDT_BASE_BETS: isOptional(isListOf(isNumber)),
  VDT_BET_MULTIPLIER: isOptional(isNumber),
  VDT_WIN: isOptional(isNumber),
  VDT_FSTFW: isOptional(isNumber),
  VDT_FSPLAYED: isOptional(isNumber),
  VDT_FSWON: isOptional(isNumber),
  TARGETED_UPDATE_FOR: isOptional(isEither(isText, isListOf(isText))),
  VDT_RULES: isOptional(
    isRecordWith<NonNullable<ViewData["VDT_RULES"]>>({
      VDR_VR_START: isSwitch,
      VDR_VR_GAMBLE: isSwitch,
      VDR_GUISTATE_CONSOLE_ID: isOptional(isText),
    }),
  ),
});

const isCoreArea = isRecordWith<CoreArea>({
  coreAreaDesignedHeight: isNumber,
  coreAreaDesignedWidth: isNumber,
  coreAreaX: isNumber,
  coreAreaY: isNumber,
});

/**
 * The name chooses the shape to check. Where isRecord stands, the fields stay unchecked: for
 * gambleSteps the reader only asks whether maxGambleWinReason is there. The value of
 * winFieldChanged may be text, which the reader turns into a number.
 */
const isEvent = isTagged<"name", BrandedEvents>("name", {
  loadingProgress: isRecordWith({ value: isNumber }),
  infopagesOpen: isRecordWith({ value: isBoolean }),
  coreAreaCreated: isCoreArea,
  coreAreaChanged: isCoreArea,
  winFieldChanged: isRecordWith({ value: isOptional(isEither(isNumber, isText)) }),
  betChange: isRecordWith({ baseBet: isNumber, betMultiplier: isNumber }),
  overrideMaxbet: isRecordWith({ value: isNumber }),
  gambleSteps: isRecord,
  gambleLoss: isRecord,
  paytable: isRecordWith({ value: isOneOf("movein", "moveout") }),
  waitingForServer: isRecordWith({ value: isOneOf("shown", "hidden") }),
  sessionSummary: isRecord,
  disconnect: isRecord,
  kickedByServer: isRecordWith({ kickReason: isNumber }),
  gameClosing: isRecord,
});

/**
 * Only the name is required, and it may be any text. A state that followRound has no case for
 * still updates credits, bet and autoplay.
 */
const isState = isRecordWith<BrandedState>({
  name: isText,
  balance: isOptional(isNumber),
  totalBet: isOptional(isNumber),
  win: isOptional(isNumber),
  autoplay: isOptional(isBoolean),
  gamble: isOptional(isBoolean),
  hasSpecialWinVisualization: isOptional(isBoolean),
});

/**
 * Nothing is optional here: readConfig calculates the bet limit from totalBet, baseBet and maxBet
 * together.
 */
const isConfig = isRecordWith<BrandedConfig>({
  balance: isNumber,
  totalBet: isNumber,
  baseBet: isNumber,
  maxBet: isNumber,
  supportsGamble: isBoolean,
});

/**
 * A record with none of these parts passes too, and handle then reports it as not handled.
 */
const isMessage = isRecordWith<BrandedMessage>({
  viewdata: isOptional(isViewData),
  event: isOptional(isEvent),
  state: isOptional(isState),
  error: isOptional(isRecordWith({ name: isText })),
  config: isOptional(isConfig),
});

/** Nothing, for what is not of this language. */
export function parseBrandedMessage(data: unknown): BrandedMessage {
  const message = parseMessage(data);
  // An empty record instead of undefined lets handle take the parts out without a check of its
  // own.
  return isMessage(message) ? message : {};
}
