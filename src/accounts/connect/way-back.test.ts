// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { type InboundTask, wayTo } from "#chrome/inbound/inbound-records.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { profilesReceive } from "./profiles-actions.ts";
import { WayBack } from "./way-back.ts";
import { followWayBack } from "./way-back-thunks.ts";

// The way back is kept in localStorage, which outlives the stores made here.
beforeEach(() => localStorage.clear());

/**
 * Each call makes a new store over the same storage, which is how a test plays another run of the
 * app.
 */
function startApp() {
  const { store } = createFreeStore((state) => state);
  const { dispatch, getState } = store;
  dispatch(BootupSlice.actions.complete());
  dispatch(profilesReceive({ profiles: { email: { type: "email" } as never } }));
  return {
    dispatch,
    /** What is open after the way has been looked for. */
    async goBack() {
      dispatch(followWayBack());
      // The popup or overlay may need modules that are loaded on demand, so what is open is read
      // only after those imports have settled.
      await vi.dynamicImportSettled();
      return [...overlayTypesAsList(getState()), ...popupTypesAsList(getState())];
    },
  };
}

const invitation: InboundTask = { target: "team_link", value: "T", params: { userName: "Ada" } };

it("leads back once, when the player is registered and has read the thanks, also in the next run", async () => {
  WayBack.keep(invitation);
  // The way is kept but not yet opened, so take gives nothing and leaves it stored for later.
  expect(await startApp().goBack()).toEqual([]);

  WayBack.open();
  const { dispatch, goBack } = startApp();
  dispatch(UiActions.showOverlay("email-connect-bonus", { bonusId: 1 }));
  // An overlay with "-connect" in its type counts as still registering. The task isn't even taken
  // then, and remains for the next attempt.
  expect(await goBack()).toEqual(["email-connect-bonus"]);
  dispatch(UiActions.hideOverlay("email-connect-bonus", { bonusId: 1 }));
  expect(await goBack()).toEqual(["team-invitation-received"]);
  dispatch(UiActions.hideCurrentPopup());
  // The earlier call removed the task from storage as it took it, so there is no second
  // invitation.
  expect(await goBack()).toEqual([]);
});

it("leads nowhere after a registration that has another beginning", async () => {
  WayBack.keep(invitation);
  // Beginning without a way back deletes the older one, and open then finds nothing to mark.
  WayBack.keep(undefined);
  WayBack.open();
  expect(await startApp().goBack()).toEqual([]);
});

// For an overlay, whatever overlay is open counts as being there: the way to the shop is dropped
// while events is open. A popup counts only if its own type is among the open ones. A team link
// never counts as there, so the invitation comes in addition to events. A dropped task is used up
// all the same.
it.each([
  {
    wayBack: wayTo("overlay", "piggy-bank"),
    open: UiActions.showOverlay("piggy-bank"),
    after: ["piggy-bank"],
  },
  { wayBack: wayTo("overlay", "shop"), open: UiActions.showOverlay("events"), after: ["events"] },
  {
    wayBack: wayTo("popup", "shop-hot-deal"),
    open: UiActions.showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }),
    after: ["shop-hot-deal"],
  },
  {
    wayBack: invitation,
    open: UiActions.showOverlay("events"),
    after: ["events", "team-invitation-received"],
  },
])("covers nothing that is still open with $wayBack.value", async ({ wayBack, open, after }) => {
  const { dispatch, goBack } = startApp();
  dispatch(open);
  WayBack.keep(wayBack);
  WayBack.open();
  expect(await goBack()).toEqual(after);
});
