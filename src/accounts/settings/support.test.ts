/*
 * Sends mails through `contactSupport` and reads what reaches `shareWithEmail`: the body comes
 * first, the subject second. The store and the `mail` spy are shared, and nothing here clears the
 * spy. The first test compares the whole list of calls, so a test that sends mail can't be put
 * before it. The last test draws its own store and looks at the latest call alone.
 */
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { ShareService } from "#device/share-service.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { contactSupport } from "./support-thunks.ts";

vi.mock("#device/display.ts", () => ({ getDisplayProperties: () => ({}) }));
// The mails are expected in English though the player's locale is de-AT: the texts follow this
// call, and the locale shows up just in the "Language" line.
await I18n.initialize("en-US");
const mail = vi.spyOn(ShareService, "shareWithEmail").mockResolvedValue();

/**
 * The two locales differ so that mixing them up would show: de-AT must give "DE", and en-US must
 * give "EN".
 */
const { store } = createFreeStore((state) =>
  withPlayer({ supportId: "Q7" })(state).update("system", (system) => ({
    ...system,
    locale: "de-AT",
    deviceLocale: "en-US",
    appVersion: "1.2.0",
    platform: "android",
    model: "Phone 3",
    osVersion: "14",
  })),
);
const device = [
  "Support ID: Q7",
  "Language: DE",
  "Device-language: EN",
  "App Version: 1.2.0",
  "Platform: android",
  "Device Model: Phone 3",
  "OS Version: 14",
];

it("tells the support what they need to know", async () => {
  const purchase = { errorMessage: "-1002", purchasableType: "coinpack", typeOrOrigin: "shop" };
  await store.dispatch(contactSupport("PURCHASE_ERROR", { ...purchase, purchaseReference: "abc" }));
  // The empty message must leave no "Error:" line, and the reason belongs in the subject.
  await store.dispatch(contactSupport("BLOCKED", { blockReason: "spam", errorMessage: "" }));
  // Splitting at CRLF also checks the line ends: a bare line feed would stay inside its line and
  // fail the comparison.
  expect(mail.mock.calls.map(([body, subject]) => [subject, ...body.split("\r\n")])).toEqual([
    [
      "My purchase in Quillora",
      "Hello Quillora team, something went wrong with my purchase:",
      ...["", " ", "  Error: -1002", "", " ", " ", " --- "],
      ...["Purchaseable type: coinpack", "Shop type: shop", "Purchase reference: abc"],
      ...device,
    ],
    ["My Quillora account is blocked - spam", "", "", " ", " ", " --- ", ...device],
  ]);
});

it("shows the address where there is no mail program", async () => {
  // Rejects one time, then the spy resolves again for the next test. The thunk has to catch this,
  // or the `await` below would throw.
  mail.mockRejectedValueOnce("not available");
  await store.dispatch(contactSupport("HELP"));
  expect(popupTypesAsList(store.getState()).toArray()).toEqual(["error-no-email-client"]);
});

it("names the account of a player who is blocked, and not let in", async () => {
  // Hides the outer store, whose player has the ID Q7. Here there is no player's ID until the
  // bootup error brings one.
  const { store } = createFreeStore((state) => state);
  const supportLine = async () => {
    await store.dispatch(contactSupport("BLOCKED"));
    return mail.mock.lastCall?.[0].split("\r\n").find((line) => line.startsWith("Support ID"));
  };
  expect(await supportLine()).toBe("Support ID: ");
  store.dispatch(
    BootupSlice.actions.error({ errorType: "USER_BLOCKED", userBlockedData: { supportId: "Q9" } }),
  );
  expect(await supportLine()).toBe("Support ID: Q9");
});
