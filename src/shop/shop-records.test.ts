/*
 * Checks how the `mapApi…` functions turn the server's answers into records. They are called
 * directly with small literals, without a store, and the cases centre on values that are missing,
 * null, empty or written as text.
 */
import { expect, it } from "vitest";
import { DisplayFactor } from "#core/system/system-records.ts";
import { MAX_DATE_STRING } from "#core/time/time-constants.ts";
import {
  mapApiAvailability,
  mapApiPurchase,
  mapApiPurchaseLimit,
  mapApiShopPromotion,
  mapApiUserVoucher,
} from "./shop-records.ts";

// The promotion has only an `x2` picture. The standard display takes it; the high one gets
// `undefined` and not a picture of another size.
it.each([
  [DisplayFactor.Standard, "shop@2x"],
  [DisplayFactor.High, undefined],
])("takes the pictures of a promotion that there are for a display of factor %s", (factor, url) => {
  const promotion = mapApiShopPromotion(
    {
      shopPromotion: {
        id: 1,
        key: "spring",
        type: "theme",
        shopBackgroundImageUrlVersions: { x2: "shop@2x" },
      },
      availability: { endingAt: "2030-01-01" },
    },
    factor,
  );
  expect(promotion).toMatchObject({ shopBackgroundImageUrl: url, boxBackgroundImageUrl: undefined });
  expect(promotion.endingAt).toBe("2030-01-01");
});

const voucher = {
  id: 8,
  state: "ASSIGNED",
  voucherId: 2,
  expiresAt: "2030-01-01T00:00:00+01:00",
  target: { id: 3, type: "SlotTour" },
} as const;

it("keeps all that is said of a purchase, but of its voucher only the id", () => {
  const purchase = {
    reference: "r-1",
    identifier: "coins-1",
    purchasableType: "coinpack",
    userId: 1,
    amount: 4.99,
    currency: "EUR",
    createdAt: "2030-01-01",
    campaign: "spring",
  };
  expect(mapApiPurchase({ ...purchase, userVoucher: voucher })).toEqual({ ...purchase, userVoucherId: 8 });
  // `toEqual` passes over keys that are `undefined`, so the `userVoucherId: undefined` which the
  // mapping leaves behind doesn't count as a difference.
  expect(mapApiPurchase({ ...purchase, userVoucher: null })).toEqual(purchase);
});

it("reads the end of a voucher as a moment", () => {
  // Midnight at +01:00 is 23:00 UTC on the day before. `Date.UTC` counts months from 0, so 11 is
  // December.
  expect(mapApiUserVoucher(voucher).expiresAt).toBe(Date.UTC(2029, 11, 31, 23));
});

// An empty text becomes 0 because `Number("")` is 0.
it.each([
  ["12.50", 12.5],
  ["", 0],
  [30, 30],
])("reads a limit of %j", (amount, limit) => {
  expect(mapApiPurchaseLimit({ amount, currency: "EUR", type: "support" }).amount).toBe(limit);
});

// Null and a missing end both become the latest date, while a null start stays null.
it.each([
  ["2030-01-01", "2030-01-01"],
  [null, MAX_DATE_STRING],
  [undefined, MAX_DATE_STRING],
])("lets an availability that ends at %s end at %s", (endingAt, end) => {
  const availability = mapApiAvailability({
    id: 1,
    startingAt: null,
    endingAt,
    targetId: 2,
    targetType: "GameFeature",
  });
  expect(availability).toMatchObject({ startingAt: null, endingAt: end });
});
