/** The popups that are a title, a message and buttons. Each is a line in `generic/`. */
import type { AppDispatch } from "#core/store/root-state.ts";
import type { PopupEntry, PopupType } from "#overlays/ui-records.ts";
import type { PopupTemplateProps } from "#ui-kit/popups/popup-template.tsx";
import { appPopups } from "./generic/app-popups.ts";
import { bonusPopups } from "./generic/bonus-popups.ts";
import { competitionPopups } from "./generic/competition-popups.ts";
import { friendsPopups } from "./generic/friends-popups.ts";
import { gamePopups } from "./generic/game-popups.ts";
import type { Action, GenericPopup } from "./generic/generic-popup.ts";
import { purchasePopups } from "./generic/purchase-popups.ts";

export const GENERIC_POPUPS = {
  ...appPopups,
  ...bonusPopups,
  ...purchasePopups,
  ...gamePopups,
  ...friendsPopups,
  ...competitionPopups,
};

export type GenericPopupType = keyof typeof GENERIC_POPUPS;

/** What `PopupTemplate` draws of a popup, its buttons tied to it; nothing for a popup that has a component of its own. */
export function resolveGenericPopup(
  { type, data }: PopupEntry,
  dispatch: AppDispatch,
): PopupTemplateProps | undefined {
  const popups: { readonly [Type in PopupType]?: GenericPopup<PopupType> } = GENERIC_POPUPS as object;
  const popup = popups[type];
  if (!popup) return undefined;
  const tie = (action?: Action<PopupType>) => action && (() => action(type, data, dispatch));
  const { getMessage, onAction, onSecondAction, onActionCloseBtn, ...looks } = popup;
  const message = getMessage?.(data);
  return {
    ...looks,
    ...(message && { messageKey: message.text, translationReplacementKeys: message.values }),
    onAction: tie(onAction),
    onSecondAction: tie(onSecondAction),
    onActionCloseBtn: tie(onActionCloseBtn),
  };
}
