// @vitest-environment jsdom
import type { ReactNode } from "react";
import { expect, it } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { someLevelUp, withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { withGameInPlay } from "#game/screens/game-in-play-fixture.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withProgress } from "#ui-kit/player-fixture.ts";
import LevelUp from "./level-up.tsx";
import NewShopLevel from "./new-shop-level.tsx";
import PrestigeGemEarned from "./prestige-gem-earned.tsx";

// The cases compare English texts, so the language has to be ready before anything is rendered.
// The await at the top level holds back the tests below until then.
await I18n.initialize("en");

/** The player bets the highest bet, which was the given one before the level-up. */
const inGame = (previousMaxBet: number, isPlayingMaxBet: boolean) => (state: RootState) =>
  withGameInPlay({ isPlayingMaxBet, levelId: someLevelUp.userLevelId })(state).update("level", (level) => ({
    ...level,
    previous: { [someLevelUp.userLevelId - 1]: { maxBet: previousMaxBet } },
  }));
/**
 * Game 7 opens at level 1010, so a case needs that level in its bonus as well for the slot to
 * show.
 */
const withUnlockedGame = (state: RootState) =>
  withGameInPlay()(state).update("game", (game) => ({
    ...game,
    listEntries: {
      7: { gameId: 7, minLevelId: 1010, launchDate: "", priority: 0, tags: ["supports_canvas"] },
    },
  }));

/**
 * Label, credits and tickets in the order in which they are rendered. Nothing stands between the
 * label and the credits, so this also checks that no struck-out base is shown.
 */
const levelBonus = ["Level Bonus", "75,000", "6"];
/**
 * The checkbox offers the last bet of the running game, while the box for a new max bet asks
 * another selector. That is why the two may show different amounts in one case.
 */
const placeMaxBet = "Place MaxBet 200,000";

// Each case names what differs from the sample bonus, a change to the state, and the texts in the
// order of the page.
it.each<[string, Partial<BonusRecord<"level_up">>, (state: RootState) => RootState, string[]]>([
  [
    "in the lobby",
    {},
    (state) => state,
    ["57", "Congratulations!", "You’ve reached a new level!", ...levelBonus, "Collect"],
  ],
  [
    "that raises the bet of a player who has bet the most",
    {},
    inGame(500_000, true),
    ["New MaxBet", "1,000,000", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "that leaves the bet of a player who has bet the most",
    {},
    inGame(1_000_000, true),
    [...levelBonus, "Collect"],
  ],
  [
    "that leaves the bet of a player who has bet less",
    {},
    inGame(1_000_000, false),
    [...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a slot",
    { userLevelId: 1010 },
    withUnlockedGame,
    ["Slot unlocked", "Midnight Bazaar", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a milestone, which outshines a slot",
    { userLevelId: 1010, milestoneCredits: 900 },
    withUnlockedGame,
    ["Milestone Bonus", "900", ...levelBonus, "Collect", placeMaxBet],
  ],
  [
    "with a gem",
    { userLevelId: 1999 },
    (state) => state,
    ["1", "Congratulations!", "You earned a Prestige Gem!", ...levelBonus, "Collect"],
  ],
])("celebrates a level %s", (_, bonus, change, texts) => {
  // The case changes the state first and the bonus is put in after that, so the bonus is added to
  // the state that the case has set up.
  const { page } = show(
    <WithState change={(state) => withBonuses({ ...someLevelUp, ...bonus })(change(state))}>
      <LevelUp bonusId={someLevelUp.id} overlayType="level-up" isInEnterTransition={false} />
    </WithState>,
  );
  // The texts are joined without gaps and tied to the end of the page only. A case may thus leave
  // out the headline, but nothing unexpected may stand between its texts or after them: one that
  // ends in "Collect" proves that no checkbox is offered. Only dots and exclamation marks are
  // escaped, so other special signs in a text would be read as a pattern.
  expect(page.textContent).toMatch(new RegExp(`${texts.join("").replaceAll(/[.!]/g, "\\$&")}$`));
});

it("celebrates each level with what it has brought, when the player has reached others since", () => {
  // The gem comes with 1999, the shop boundary is 2000, and the player has already reached 2001.
  // The three screens must each show their own level, not the latest.
  const [before, gem, shop, now] = [1998, 1999, 2000, 2001];
  // The bonus belongs to 1999 though the game in play is at 2001. The max bets of 100 for 1998 and
  // 200 for 1999 differ, so the text reveals which level's bet was used.
  const reachedAll = (state: RootState) =>
    withBonuses({ ...someLevelUp, userLevelId: gem })(withGameInPlay({ levelId: now })(state))
      .update("ui", (ui) => ui.set("fakeLevelId", before))
      .update("level", (level) => ({
        ...level,
        previous: { [before]: { maxBet: 100 }, [gem]: { maxBet: 200 } },
      }));
  // Each call mounts a page of its own and leaves it again, so that one celebration does not
  // linger while the next is read.
  const texts = (celebration: ReactNode, change: (state: RootState) => RootState) => {
    const { page, leave } = show(<WithState change={change}>{celebration}</WithState>);
    const text = page.textContent;
    leave();
    return text;
  };
  const levelUp = <LevelUp bonusId={someLevelUp.id} overlayType="level-up" isInEnterTransition={false} />;
  expect(texts(levelUp, reachedAll)).toContain(["New MaxBet", "200", ...levelBonus, "Collect"].join(""));
  // Level 1999 is below the one that the player has now, so its max bet is shown as news but not
  // offered.
  expect(texts(levelUp, reachedAll)).not.toContain("Place MaxBet");
  // The star of the new level precedes that of the previous one in the markup, so the text has to
  // open with 1999.
  expect(texts(<PrestigeGemEarned />, reachedAll)).toMatch(/^1999/);

  // Of these boundaries 12 and 2000 are not above 2001, and the greater one counts.
  const application = { ...settingsFixture.application, shopBoundaries: `12,${shop},2400` };
  const withShopLevel = (state: RootState) =>
    withProgress(
      now,
      0,
    )(state).set("settings", mapApiSettings({ ...settingsFixture, application }, "browser"));
  // The star shows level 2000 as a lone 2. The check for a non-digit after it rules out a longer
  // number.
  expect(texts(<NewShopLevel />, withShopLevel)).toMatch(/^2\D/);
});
