/** Which page fills the screen. */
import {
  type BootupErrorType,
  selectBootupErrorType,
  selectIsBootupComplete,
} from "#core/start/bootup-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import type { Page } from "./ui-records.ts";
import { selectUi } from "./ui-state.ts";

/** A start that can't go on tells why. The start page has words for what has none of its own. */
const pageOfError: Record<BootupErrorType, Page> = {
  UPDATE_REQUIRED: "UPDATE_REQUIRED",
  MAINTENANCE: "MAINTENANCE",
  OVERLOAD: "OVERLOAD_ERROR",
  SERVER_DOWN: "SERVER_DOWN",
  CLIENT_OFFLINE: "CLIENT_OFFLINE",
  USER_BLOCKED: "USER_BLOCKED",
  USER_LOGIN_REQUIRED: "LOGIN",
  APPLE_PROFILE_INVALID: "LOGIN",
  SESSION_OVER: "BOOTUP",
  PAGE_MISSING: "BOOTUP",
  UNEXPECTED: "BOOTUP",
};

const current = (state: RootState): Page => {
  const forcedPage = selectUi(state).get("forcedPage");
  if (forcedPage) return forcedPage;
  if (!selectIsBootupComplete(state)) {
    const errorType = selectBootupErrorType(state);
    return errorType ? pageOfError[errorType] : "BOOTUP";
  }
  return isGameEmbedded(state) ? "GAME" : "LOBBY";
};

export const PageSelectors = { current };
