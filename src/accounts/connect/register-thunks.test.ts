// @vitest-environment jsdom
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PurchaseRecord } from "#shop/shop-records.ts";
import { showRegisterPopup } from "./register-thunks.ts";

const purchase: PurchaseRecord = {
  reference: "p-1",
  identifier: "coins",
  purchasableType: "package",
  userId: 1,
  amount: 5,
  currency: "EUR",
  createdAt: "",
};

// A survey-bonus stays under the invitation, since profile-connect shows at once and the thunk
// hides nothing. A purchase-success would go on showing in front, so the thunk hides it, and
// nothing is left to come back to.
it.each([
  { from: UiActions.showPopup("survey-bonus", { bonusId: 7 }), after: "survey-bonus" },
  { from: UiActions.showPopup("purchase-success", { purchase }), after: undefined },
])("invites to register from $from.payload.type, and comes back to $after", ({ from, after }) => {
  const { store } = createFreeStore((state) =>
    state.update("bootup", (bootup) => ({ ...bootup, isComplete: true })),
  );
  const shown = () => popup(store.getState())?.type;
  store.dispatch(from);
  store.dispatch(showRegisterPopup());
  expect(shown()).toBe("profile-connect");

  // While this overlay is open no popup shows. Once it is hidden the invitation doesn't return
  // either, only what waited under it.
  store.dispatch(UiActions.showOverlay("google-connect"));
  expect(shown()).toBeUndefined();
  store.dispatch(UiActions.hideOverlay("google-connect"));
  expect(shown()).toBe(after);
});
