import { expect, it, vi } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { createFreeStore } from "#core/store/store-fixture.tsx";
import { ShareService } from "#device/share-service.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { contactSupport } from "./support-thunks.ts";

vi.mock("#device/display.ts", () => ({ getDisplayProperties: () => ({}) }));
await I18n.initialize("en-US");
const mail = vi.spyOn(ShareService, "shareWithEmail").mockResolvedValue();

const { store } = createFreeStore((state) =>
  withPlayer({ supportId: "Q7" })(state).update("system", (system) => ({
    ...system,
    ...{ locale: "de-AT", deviceLocale: "en-US", appVersion: "1.2.0", platform: "android" },
    ...{ model: "Phone 3", osVersion: "14" },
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
  await store.dispatch(contactSupport("BLOCKED", { blockReason: "spam", errorMessage: "" }));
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
  mail.mockRejectedValueOnce("not available");
  await store.dispatch(contactSupport("HELP"));
  expect(popupTypesAsList(store.getState()).toArray()).toEqual(["error-no-email-client"]);
});
