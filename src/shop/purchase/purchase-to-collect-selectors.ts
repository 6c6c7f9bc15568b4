/** What was bought reaches the balance when the player has seen it. */
import type { RootState } from "#core/store/root-state.ts";
import type { PopupType } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";

const ON_THE_WAY: readonly PopupType[] = ["purchase-verifying", "purchase-success"];

export const isPurchaseOnTheWay = (state: RootState) =>
  selectUi(state)
    .get("popups")
    .some(({ type }) => ON_THE_WAY.includes(type));

/** The reference of a purchase with coins in it, which the player looks at now. */
export const selectPurchaseToCollect = (state: RootState) =>
  selectUi(state)
    .get("popups")
    .flatMap((popup) => (popup.type === "purchase-success" ? [popup.data.purchase] : []))
    .find(({ credits }) => !!credits)?.reference;
