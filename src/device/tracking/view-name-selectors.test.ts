// @vitest-environment jsdom
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { navigationTabChange } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { getCurrentViewName } from "./view-name-selectors.ts";

const vipBonus = { id: 1, type: "vip", claimState: "CLAIMABLE", credits: 1 } as BonusRecord;

it("names what the player sees on top, with its tabs", () => {
  const { store, changeState } = createFreeStore((state) => state);
  const { dispatch, getState } = store;
  // Reads the state anew with each call, so it follows every dispatch.
  const name = () => getCurrentViewName(getState());
  expect(name()).toBe("page:bootup");
  dispatch(BootupSlice.actions.complete());
  expect(name()).toBe("page:lobby");

  dispatch(UiActions.showOverlay("player-profile", { userId: 7 }));
  expect(name()).toBe("overlay:player-profile:profile");
  dispatch(navigationTabChange({ target: "playerProfile", tab: "friends" }));
  // The friends tab has tabs of its own, and the open one is added as a further part.
  expect(name()).toBe("overlay:player-profile:friends:active");
  // Hidden so that the next name comes from the lounge alone.
  dispatch(UiActions.hideOverlay("player-profile", { userId: 7 }));

  dispatch(UiActions.showOverlay("vip-lounge"));
  expect(name()).toBe("overlay:vip-lounge:status");
  changeState(withBonuses(vipBonus));
  // The double colon comes from an empty part between the tab and the bonus.
  expect(name()).toBe("overlay:vip-lounge:status::hasvipbonus");
  dispatch(navigationTabChange({ target: "vipLounge", tab: "benefits" }));
  // The bonus is still there, but it counts only on the status tab.
  expect(name()).toBe("overlay:vip-lounge:benefits");

  dispatch(UiActions.showPopup("xp"));
  // The lounge hasn't been hidden: a popup goes before an overlay.
  expect(name()).toBe("popup:xp");
});
