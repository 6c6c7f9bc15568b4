// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { profilesReceive } from "#accounts/connect/profiles-actions.ts";
import { selectEmailProfileNotificationChannels } from "#accounts/connect/profiles-state.ts";
import { createAppStore } from "#app/store/store.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { systemPropertiesReceive } from "#core/system/system-actions.ts";
import type { SystemPropertiesRecord } from "#core/system/system-records.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { selectLocalSubscriptions, selectPushSubscriptions } from "./notifications-state.ts";
import SubscribeNotificationsPopup from "./subscribe-notifications-popup.tsx";

// Both the texts that t() gives and the "Yes" on the button depend on the loaded language, so it
// has to be there before the first render.
await I18n.initialize("en");
vi.useFakeTimers();
vi.spyOn(console, "log").mockReturnValue();

/**
 * Local channels come first and push channels after them, the order in which the test joins the
 * two selectors below.
 */
const device = ["dailyBonus", "timedBonus", "community", "marketing"];

// Each row gives the popup, the platform, the key of the expected description and the channels
// that must be on afterwards. The browser row has no remote notifications, so only the e-mail
// channels are left to offer.
it.each([
  [
    "subscribe-notifications-all",
    "android",
    "subscribeEmailAndPushNotifications",
    [...device, "marketing", "community"],
  ],
  ["subscribe-notifications-all", "browser", "subscribeEmailNotifications", ["marketing", "community"]],
  ["subscribe-notifications-push-and-local", "android", "subscribeNotifications", device],
] as const)(
  "%s switches on all that there is on a device of the kind %s",
  async (popupType, platform, text, all) => {
    const store = createAppStore([]);
    const properties = { platform, capabilities: { remoteNotifications: platform === "android" } };
    store.dispatch(systemPropertiesReceive({ properties: properties as SystemPropertiesRecord }));
    const email = { id: 7, type: "email", email: "ada@example.com", notificationChannels: [] } as const;
    // An e-mail profile without channels is what leaves something to subscribe to by e-mail.
    store.dispatch(profilesReceive({ profiles: { email: { ...email, notificationChannels: [] } } }));
    const { page, leave } = show(
      <Provider store={store}>
        <SubscribeNotificationsPopup popupType={popupType} isInEnterTransition={false} />
      </Provider>,
    );
    expect(page.querySelector("p")?.textContent).toBe(t(`popups.${text}.description`));
    const buttons = [...page.querySelectorAll("button")];
    act(() => buttons.find((button) => button.textContent?.includes("Yes"))?.click());
    // The click only starts the subscribing, which goes on asynchronously. Half a second of fake
    // time lets it finish inside act.
    await act(() => vi.advanceTimersByTimeAsync(500));
    // The comparison minds the order: local, push, e-mail. On Android the full popup therefore
    // lists marketing and community twice, once for push and once for e-mail.
    expect([
      ...selectLocalSubscriptions(store.getState()),
      ...selectPushSubscriptions(store.getState()),
      ...selectEmailProfileNotificationChannels(store.getState()),
    ]).toEqual(all);
    leave();
  },
);
