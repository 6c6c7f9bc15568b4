// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { profilesReceive } from "#accounts/connect/profiles-actions.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { formatEmail } from "#core/i18n/formats.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { Platform } from "#core/system/system-records.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import Preferences from "./preferences.tsx";

// The texts compared below are the English ones, so the language has to stand before anything is
// rendered.
await I18n.initialize("en-US");
// With this request refused the purchase limit stays unknown, and `PurchaseLimit.fetch` swallows
// the error, so no row has to reckon with a limit.
vi.spyOn(ApiClient, "fetchCurrentSupportOrSelfImposedPurchaseLimit").mockRejectedValue(new ApiError("", 0));

const email = { id: 1, type: "email", email: "ada@example.com" } as const;
const google = { id: 2, type: "google", googleUserId: "g" } as const;
const apple = { id: 3, type: "apple", appleUserId: "a" } as const;
const facebook = { id: 4, type: "facebook", facebookId: "f" } as const;

/** The round buttons and what is told beside them depend on the device and on the account. */
it.each<{ platform: Platform; profiles: object; shows: string[]; hides: string[] }>([
  {
    platform: "huawei",
    profiles: {},
    shows: ["Register", "Connect with Facebook", "Rate Quillora", "Log in"],
    hides: ["Google", "Apple", "log out", "Delete payment details", "Tracking"],
  },
  {
    platform: "ios",
    profiles: { email },
    shows: [formatEmail(email.email), "Google", "Apple", "Connect with Facebook", "log out", "Tracking"],
    hides: ["Register", "Connected with Google", "Log in"],
  },
  {
    platform: "ios",
    profiles: { email, google, apple, facebook },
    shows: ["Connected with Google", "Connected with Apple", "Connected with Facebook", "log out"],
    hides: ["Register", "Google", "Apple", "Connect with Facebook"],
  },
  {
    platform: "browser",
    profiles: { apple },
    shows: ["Register", "Google", "log out", "Delete payment details"],
    hides: ["Connected with Apple", "Connect with Facebook", "Rate Quillora"],
  },
])("offers what there is on $platform: $shows", async ({ platform, profiles, shows, hides }) => {
  // Only the platform is exchanged. The other fields of the system keep what the fixture's store
  // starts with.
  const { store } = createFreeStore((state) => state.update("system", (system) => ({ ...system, platform })));
  store.dispatch(profilesReceive({ profiles }));
  const { page, leave } = show(
    <Provider store={store}>
      <Preferences overlayType="preferences" isInEnterTransition={false} />
    </Provider>,
  );
  // An empty async `act` lets effects and promises that are already under way settle, so that the
  // page is read in its final state.
  await act(async () => {});
  // The whole text of an element has to be equal, a part of it is not enough. So "Google" may
  // stand among the hidden texts while "Connected with Google" is shown, as in the third row.
  const texts = Array.from(page.querySelectorAll("h3, li, span, div"), ({ textContent }) => textContent);
  // What remains after filtering are the texts that are missing, so a failure names them instead
  // of only saying false.
  expect(shows.filter((text) => !texts.includes(text))).toEqual([]);
  expect(hides.filter((text) => texts.includes(text))).toEqual([]);
  leave();
});
