// @vitest-environment jsdom
import { beforeEach, expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { type InboundTask, wayTo } from "#chrome/inbound/inbound-records.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { wait } from "#core/time/wait.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { keepWayBack } from "./connect-storage.ts";
import { profileEmailReceive, profilesReceive } from "./profiles-actions.ts";
import { followWayBack } from "./way-back-thunks.ts";

beforeEach(() => localStorage.clear());

/** A guest, as the server knows. */
function startApp() {
  const { store } = createFreeStore((state) => state);
  const { dispatch, getState } = store;
  dispatch(BootupSlice.actions.complete());
  dispatch(profilesReceive({ profiles: {} }));
  return {
    dispatch,
    register: () => dispatch(profileEmailReceive({ emailProfile: { type: "email" } as never })),
    /** What is open after the way has been looked for. */
    async goBack() {
      await dispatch(followWayBack());
      await wait(0);
      return [...overlayTypesAsList(getState()), ...popupTypesAsList(getState())];
    },
  };
}

const invitation: InboundTask = { target: "team_link", value: "T", params: { userName: "Ada" } };

it("leads back once, when the player is registered and has read the thanks, also in the next run", async () => {
  keepWayBack(invitation);
  expect(await startApp().goBack()).toEqual([]);

  const next = startApp();
  next.register();
  next.dispatch(UiActions.showOverlay("email-connect-bonus", { bonusId: 1 }));
  expect(await next.goBack()).toEqual(["email-connect-bonus"]);
  next.dispatch(UiActions.hideOverlay("email-connect-bonus", { bonusId: 1 }));
  expect(await next.goBack()).toEqual(["team-invitation-received"]);
  next.dispatch(UiActions.hideCurrentPopup());
  expect(await next.goBack()).toEqual([]);
});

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
  const app = startApp();
  app.register();
  app.dispatch(open);
  keepWayBack(wayBack);
  expect(await app.goBack()).toEqual(after);
});
