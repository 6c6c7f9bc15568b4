// @vitest-environment jsdom
import { expect, it } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { someTimedBonus, withBonuses } from "../bonus-fixture.ts";
import type { BonusClaimState } from "../bonus-records.ts";
import { BonusPromotionEventCard } from "./bonus-promotion-event-card.tsx";
import { promotionOf } from "./promotion-fixture.ts";

// The tests compare English texts, so these must be loaded before the first card is rendered.
await I18n.initialize("en");

// "timed" has no entry in the card's table of ways, so the claim state alone decides on the text.
// Both states other than CLAIMABLE must give the same neutral words.
it.each<[BonusClaimState, string]>([
  ["CLAIMABLE", "Claim Bonus"],
  ["UNCLAIMABLE", "Time Bonus"],
  ["CLAIMED", "Time Bonus"],
])("offers the claim of a time bonus only while there is one: %s", (claimState, button) => {
  const { page } = show(
    <WithState change={withBonuses({ ...someTimedBonus, claimState })}>
      <BonusPromotionEventCard promotion={promotionOf("timed", 50)} />
    </WithState>,
  );
  expect(page.querySelector("[role=button]")?.textContent).toBe(button);
});
