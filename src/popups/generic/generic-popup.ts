/** What a popup is that needs no component of its own, and what many of them have in common. */
import type { Phrase } from "#core/i18n/i18n.ts";
import type { CompleteTextKey } from "#core/i18n/text-keys.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import type { PopupData, PopupType } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupTemplateProps } from "#ui-kit/popups/popup-template.tsx";

export type Action<Type extends PopupType> = (
  type: Type,
  data: PopupData[Type],
  dispatch: AppDispatch,
) => void;

export interface GenericPopup<Type extends PopupType>
  extends Pick<
    PopupTemplateProps,
    "titleKey" | "buttonTextKey" | "buttonSecondTextKey" | "styleCSS" | "styles" | "loader"
  > {
  messageKey?: CompleteTextKey;
  /** For a message that something of the data is filled into. */
  getMessage?: (data: PopupData[Type]) => Phrase;
  onAction?: Action<Type>;
  onSecondAction?: Action<Type>;
  onActionCloseBtn?: Action<Type>;
}

export type GenericPopups = { readonly [Type in PopupType]?: GenericPopup<Type> };

export const hide: Action<PopupType> = (type, data, dispatch) => dispatch(UiActions.hidePopup(type, data));
/** The game's outro takes the popup away. */
export const leave: Action<PopupType> = (_type, _data, dispatch) => dispatch(GameSessionThunks.leave());

export const OKAY = { buttonTextKey: "common.ok", onAction: hide } as const;
export const OKAY_ERROR = { ...OKAY, titleKey: "error.title", styleCSS: "popup-red-error" } as const;
export const OKAY_ERROR_RESTART = {
  ...OKAY_ERROR,
  onAction: (_type: PopupType, _data: unknown, dispatch: AppDispatch) => dispatch(appRestart()),
} as const;
export const TO_LOBBY = {
  titleKey: "error.title",
  buttonTextKey: "common.toLobby",
  onAction: leave,
} as const;
