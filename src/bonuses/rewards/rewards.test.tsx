// @vitest-environment jsdom
import { OrderedMap } from "immutable";
import { expect, it } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { BonusRecord } from "../bonus-records.ts";
import { BonusPopupHooks } from "./bonus-popup-hooks.ts";
import { ExtendBonusReward } from "./extend-bonus-reward.tsx";

// The translations must be loaded before the first render, because the rows are compared with
// English text.
await I18n.initialize("en");

const NEW_AVATAR = "New Avatar available!";
const LEGENDARY = 1005;

// A row is read as plain text, so neighbours run together: levelXp 20 and tickets 3 become "203".
// The avatar adds nothing to that, as its headline is dropped beside credits and experience.
it.each([
  { reward: { credits: 500 }, rows: ["500"] },
  { reward: { credits: 500, tickets: 3 }, rows: ["500", "3"] },
  { reward: { credits: 500, levelXp: 20, tickets: 3, hasAvatar: true }, rows: ["500", "203"] },
  { reward: { credits: 0, levelXp: 20, tickets: 0 }, rows: ["20"] },
  { reward: { levelXp: 20 }, levelId: LEGENDARY, rows: ["20", ""] },
  { reward: { levelXp: 20, hasAvatar: true }, rows: ["20", NEW_AVATAR] },
  { reward: { tickets: 3, hasAvatar: true }, rows: ["3"] },
  { reward: { hasAvatar: true }, rows: [NEW_AVATAR] },
])("shows $reward in the rows $rows", ({ reward, levelId = 7, rows }) => {
  const { page } = show(
    <WithState change={withPlayer({ levelId })}>
      <ExtendBonusReward {...reward} />
    </WithState>,
  );
  // The children of the outer box are the rows. Comparing the whole list also checks their number,
  // so an empty second row differs from a missing one.
  expect([...(page.firstElementChild?.children ?? [])].map((row) => row.textContent)).toEqual(rows);
});

/**
 * Hooks need a component to run in; this one prints both class names, the rays first. Its id 1 has
 * to match the bonus put into the store below.
 */
const Looks = () => Object.values(BonusPopupHooks.useSelectPopupShellStylesByBonusId(1)).join(" ");

// The first case holds that credits alone get no legendary postfix, even on level 1005.
it.each([
  { amounts: { credits: 5 }, levelId: LEGENDARY, looks: "popup-rays-coins coins-inside" },
  { amounts: { credits: 0, levelXp: 5 }, levelId: 7, looks: "popup-rays-stars stars-inside" },
  {
    amounts: { credits: 5, levelXp: 5 },
    levelId: LEGENDARY,
    looks: "popup-rays-coins-and-stars-legendary coins-and-stars-inside-legendary",
  },
])("fills the popup's rays with what a bonus of $amounts brings", ({ amounts, levelId, looks }) => {
  const bonus: BonusRecord = { id: 1, type: "compensation", claimState: "CLAIMABLE", ...amounts };
  const { page } = show(
    <WithState
      change={(state) =>
        withPlayer({ levelId })(state).setIn(["bonuses", "entities"], OrderedMap([[1, bonus]]))
      }
    >
      <Looks />
    </WithState>,
  );
  expect(page.textContent).toBe(looks);
});
