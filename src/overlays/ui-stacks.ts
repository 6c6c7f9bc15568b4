/** How overlays and popups are put on their stacks, newest first, and taken off again. */
import { fromJS, is, type List, Map } from "immutable";
import {
  GAME_ERROR_POPUP_TYPES,
  SELF_COMING_OVERLAY_TYPES,
  SELF_COMING_POPUP_TYPES,
  TRANSIENT_POPUP_TYPES,
} from "./place-lists.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import type { OverlayEntry, OverlayType, PopupEntry, PopupType } from "./ui-records.ts";
import type { UiState } from "./ui-state.ts";

export type Change = (ui: UiState) => UiState;
type AnyEntry = OverlayEntry | PopupEntry;

export const showPopup = forPopup(
  (popup): Change =>
    (ui) => {
      // Whoever leaves a game needn't hear of its troubles any more.
      const isLeavingGame = ui.get("overlays").some(({ type }) => type === "game-outro");
      if (isLeavingGame && GAME_ERROR_POPUP_TYPES.includes(popup.type)) return ui;
      return makeRoom(SELF_COMING_POPUP_TYPES.includes(popup.type))(ui).update("popups", (popups) =>
        push(popups, popup),
      );
    },
);

export const showOverlay = forOverlay(
  (overlay): Change =>
    (ui) =>
      makeRoom(SELF_COMING_OVERLAY_TYPES.includes(overlay.type))(ui).update("overlays", (overlays) =>
        push(overlays, overlay),
      ),
);

/** What comes by itself takes nothing away that the player is just reading. */
const makeRoom = (comesByItself: boolean) => dropPopups(comesByItself ? [] : TRANSIENT_POPUP_TYPES);

export const entriesOf = (ui: UiState): AnyEntry[] => [...ui.get("overlays"), ...ui.get("popups")];

/** Hides the newest popup with that type and data, whatever it has under the ignored keys. */
export const hidePopupIgnoring = (...ignoredKeys: string[]) =>
  forPopup(
    (popup): Change =>
      (ui) =>
        ui.update("popups", (popups) => remove(popups, isSameAs(popup, ...ignoredKeys, "footerType"))),
  );
export const hidePopup = hidePopupIgnoring();

export const hideOverlay = forOverlay(
  (overlay): Change =>
    (ui) =>
      ui.update("overlays", (overlays) => remove(overlays, isSameAs(overlay, "footerType"))),
);

export const hideNewestOverlay =
  (wanted: OverlayType): Change =>
  (ui) =>
    ui.update("overlays", (overlays) => remove(overlays, ({ type }) => type === wanted));

export const dropPopups =
  (types: readonly PopupType[]): Change =>
  (ui) =>
    ui.update("popups", (popups) => popups.filterNot(({ type }) => types.includes(type)));

/** An equal entry that is open already keeps its place. */
const push = <Entry extends AnyEntry>(stack: List<Entry>, entry: Entry) =>
  stack.some(isSameAs(entry)) ? stack : stack.unshift(entry);

const remove = <Entry extends AnyEntry>(stack: List<Entry>, isWanted: (entry: Entry) => boolean) => {
  const index = stack.findIndex(isWanted);
  return index < 0 ? stack : stack.delete(index);
};

/** Compares by value. A key without a value is not the same as no such key. */
const isSameAs = (entry: AnyEntry, ...ignoredKeys: string[]) => {
  const read = ({ data }: AnyEntry) => Map<string, unknown>(fromJS(data)).deleteAll(ignoredKeys);
  const wanted = read(entry);
  return (other: AnyEntry) => other.type === entry.type && is(read(other), wanted);
};
