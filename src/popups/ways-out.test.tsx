// @vitest-environment jsdom
/** Popups that let the player out only when what they want has been tried. */
import { act, type ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import TermsAndConditionsPopup from "#accounts/terms/terms-and-conditions-popup.tsx";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import AnnouncementPopup from "#bonuses/popups/announcements/announcement-popup.tsx";
import { handleBackButton } from "#chrome/back-button/back-button-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Device } from "#device/device.ts";
import AdvertisingIdActivationPopup from "#device/tracking/advertising-id-activation-popup.tsx";
import type { PopupData, PopupType } from "#overlays/ui-records.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { hasTriedPopup } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";

// Checks three popups that show no close button until the player has pressed their main button.
// The requests behind them fail or never answer, so the way out has to open by the attempt and not
// by its success. Each case opens the popup in a store, presses, closes the page, draws it anew
// from the same store and at last leaves with the back button.
await I18n.initialize("en");
vi.spyOn(ApiClient, "setConsent").mockRejectedValue(new ApiError("", 0));
vi.spyOn(ApiClient, "createUserVoucherFromCode").mockRejectedValue(new ApiError("", 0));
// A promise that never settles stands for a question that the player hasn't answered.
vi.spyOn(Device, "requestIDFAPermission").mockReturnValue(new Promise(() => {}));

/**
 * Its id is the key in the map below and the announcementId of the first case, so the popup finds
 * it.
 */
const news = { id: 1, target: "link_bonus", value: "GIFT" } as never;
const withQuestions = (state: RootState) =>
  state
    .update("announcements", (announcements) => ({ ...announcements, popup: new Map([[1, news]]) }))
    .update("appleTracking", () => ({ trackingAuthorizationStatus: "NotDetermined" as const }))
    .update("system", (system) => ({ ...system, platform: "ios" as const }))
    .update("bootup", (bootup) => ({ ...bootup, isComplete: true }));

const props = { isInEnterTransition: false };

it.each<[PopupType, object, () => ReactNode]>([
  [
    "announcement",
    { announcementId: 1 },
    () => <AnnouncementPopup {...props} popupType="announcement" announcementId={1} />,
  ],
  ["terms-and-conditions", {}, () => <TermsAndConditionsPopup />],
  ["advertising-id-activation", {}, () => <AdvertisingIdActivationPopup />],
])(
  "keeps the way out of %s that a try has opened, also when another popup takes its place",
  async (type, data, popup) => {
    const { store } = createFreeStore(withQuestions);
    store.dispatch(UiActions.showPopup(type, data as PopupData[typeof type]));
    // Draws a fresh page on the same store, so what the second page knows can only come from
    // there.
    const open = () => show(<Provider store={store}>{popup()}</Provider>);
    const { page, leave } = open();
    const wayOut = (of: Element) => of.querySelector("[class*=close]");
    expect(wayOut(page)).toBeNull();
    await act(async () => {
      page.querySelector("button")?.click();
      // The attempt is recorded after an await, so the test waits for the store before looking at
      // the page.
      await vi.waitFor(() => expect(hasTriedPopup(type)(store.getState())).toBe(true));
    });
    expect(wayOut(page)).not.toBeNull();
    // Unmounting drops the component's own state, as happens when another popup takes its place.
    leave();

    const again = open();
    expect(wayOut(again.page)).not.toBeNull();
    again.leave();
    // Other popups may lie in front, and the back button should meet the tested one.
    while (popupTypesAsList(store.getState()).first() !== type) store.dispatch(UiActions.hideCurrentPopup());
    store.dispatch(handleBackButton());
    // An empty list shows that the back button too accepts the way out once a try was made.
    expect(popupTypesAsList(store.getState()).toArray()).toEqual([]);
  },
);
