/*
 * Draws the bonus popups, painted titles and stories side by side from made-up data. One function
 * fills a store state with bonuses, recipes, announcements and games, and the popups then find
 * their data there by id, as they do in the app. The ids in the lists of popups and stories
 * therefore have to match the records above them. Popups and titles are shown as specimens, while
 * each story gets a scene of its own.
 */
import { OrderedMap } from "immutable";
import type { ReactNode } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import type { BonusRecord } from "../bonus-records.ts";
import type { AnnouncementRecord, BonusRecipeRecord, StoryRecord } from "../promotion-records.ts";
import AnnouncementContentPopup from "./announcements/announcement-content-popup.tsx";
import AnnouncementPopup from "./announcements/announcement-popup.tsx";
import ArcadeRoomBonusPopup from "./arcade-room-bonus-popup.tsx";
import BonusClaimSuccessPopup from "./bonus-claim-success-popup.tsx";
import BonusClaimSuccessVipPopup from "./bonus-claim-success-vip-popup.tsx";
import headlines from "./bonus-headline.module.css";
import { BonusHeadline } from "./bonus-headline.tsx";
import CompensationBonusPopup from "./compensation-bonus-popup.tsx";
import ConsentBonusPopup from "./consent-bonus-popup.tsx";
import ReactivationBonusPopup from "./reactivation-bonus-popup.tsx";
import RecipeBonusAlreadyClaimedPopup from "./recipe-bonus-already-claimed-popup.tsx";
import RecipeBonusPopup from "./recipe-bonus-popup.tsx";
import AnnouncementStoryPopup from "./stories/announcement-story-popup.tsx";
import BonusRecipeStoryPopup from "./stories/bonus-recipe-story-popup.tsx";
import SurveyBonusPopup from "./survey-bonus-popup.tsx";
import SynchronisationBonusPopup from "./synchronisation-bonus-popup.tsx";
import WelcomeBonusPopup from "./welcome-bonus-popup.tsx";

const picture = (gameId: number, kind: string) => `/pictures/games/${gameId}/${kind}@2x.webp`;

/**
 * The const assertion keeps "CLAIMABLE" as a literal type. As a plain string it wouldn't fit a
 * BonusRecord.
 */
const common = { claimState: "CLAIMABLE", credits: 25_000 } as const;
const win = { credits: 10_000, wonAt: "2026-05-04T10:00:00Z" };
/**
 * Cuts the ids from the head of the player list, so friends(2) are the first two. A count beyond
 * the end of the list gives just as many as there are.
 */
const friends = (count: number) => somePlayers.slice(0, count).map(({ userId }) => ({ userId }));
/**
 * Not among the bonuses of the store: the popup for a bonus had before receives the whole record
 * as a prop.
 */
const claimed: BonusRecord = {
  ...common,
  id: 20,
  type: "recipe",
  bonusRecipeId: 1,
  levelXp: 50,
  tickets: 2,
  claimedAt: "2026-05-04T10:00:00Z",
};
/**
 * Each id may stand here once, as the list becomes a map by id and a later record would replace an
 * earlier one. Records with hasClaimFailed or "CLAIMING" show the popups in those states from the
 * start.
 */
const bonuses: BonusRecord[] = [
  { ...common, id: 1, type: "welcome", credits: 100_000 },
  { ...common, id: 2, type: "compensation" },
  { ...common, id: 3, type: "in_app_survey", levelXp: 20, tickets: 1, hasClaimFailed: true },
  { ...common, id: 4, type: "consent", claimState: "CLAIMING" },
  { ...common, id: 5, type: "recipe", bonusRecipeId: 1, levelXp: 50, tickets: 2 },
  { ...common, id: 6, type: "recipe", bonusRecipeId: 2, tickets: 2, hasClaimFailed: true },
  { ...common, id: 7, type: "reactivation", pokersAsFriends: friends(1) },
  { ...common, id: 8, type: "reactivation", pokersAsFriends: friends(2) },
  { ...common, id: 9, type: "reactivation", pokersAsFriends: friends(9), hasClaimFailed: true },
  {
    ...common,
    id: 10,
    type: "synchronisation",
    wins: [
      { ...win, gameId: 1 },
      { ...win, gameId: 2 },
      { ...win, gameId: 3 },
    ],
  },
  {
    ...common,
    id: 11,
    type: "arcade_room",
    gameId: 8,
    arcadeRoomId: 1,
    arcadeRoomUserSubmissionId: 1,
    arcadePoints: 4200,
    rank: 3,
    submissionCount: 250,
  },
  { ...common, id: 12, type: "vip", credits: 1_250_000 },
  { ...common, id: 13, type: "recipe", bonusRecipeId: 2 },
];

/**
 * Three pictures, all with the same button text. The same story serves the second recipe and the
 * announcement.
 */
const story: StoryRecord = {
  id: 1,
  overlays: [1, 2, 3].map((id) => ({ id, buttonText: "Next", imageUrl: picture(id, "scene") })),
};
/**
 * Points to recipe 1, which gives the title and description. Bonus 5 is the only one in the store
 * with that recipe, so its reward is the one shown.
 */
const invitation = {
  bonusRecipeId: 1,
  type: "skyscraper",
  priority: 1,
  imageUrl: picture(8, "slide"),
} as const;
/**
 * The first has texts and no story, the second a story and no texts. Bonuses 5, 6 and 13 refer to
 * them by bonusRecipeId: 5 to the first, 6 and 13 to the second.
 */
const recipes: BonusRecipeRecord[] = [
  { id: 1, title: "A present for you!", description: "Thank you for playing with us.", state: "active" },
  { id: 2, state: "active", story },
];
const news: AnnouncementRecord = {
  id: 1,
  priority: 1,
  secondsUntilOffline: 60,
  loadedAt: 0,
  imageUrl: picture(36, "slide"),
  story,
  firstLine: "A new slot has opened",
  secondLine: "Come in and look around!",
  buttonLabel: "To the slot",
};

/**
 * Entities are kept in a Map with the record's id as key. With equal ids the last one wins.
 */
const byId = <Thing extends { id: number }>(things: readonly Thing[]) =>
  new Map(things.map((thing) => [thing.id, thing]));

/**
 * Works from the inside out: first the player, then the profiles of the friends, then the bonuses
 * and the rest. The bonuses keep the order of their list through the OrderedMap. Recipes are
 * replaced as a whole, while announcements and games keep their other fields. The second
 * announcement is a copy of the first without footer and first line but with a close button; its
 * empty firstLine counts as missing.
 */
const withBonuses = (state: RootState) =>
  withProfiles(somePlayers)(withPlayer({ id: 3, levelId: 12, vipLevelKey: "gold" })(state))
    .setIn(["bonuses", "entities"], OrderedMap(bonuses.map((bonus) => [bonus.id, bonus])))
    .set("bonusRecipes", { entities: byId(recipes) })
    .update("announcements", (announcements) => ({
      ...announcements,
      popup: byId([news, { ...news, id: 2, hideFooter: true, showCloseButton: true, firstLine: "" }]),
    }))
    .update("game", (game) => ({
      ...game,
      entities: Object.fromEntries(
        [1, 2, 3, 8].map((id) => [id, gameOf(id, { iconSquareUrl: picture(id, "square") })]),
      ),
    }));

/**
 * The two fields that come with every popup's own data. The type parameter keeps the name as a
 * literal, so that the result fits the props of just that popup.
 */
const open = <Type extends string>(popupType: Type) => ({ popupType, isInEnterTransition: false });
const success = { ...open("bonus-claim-success"), bonusId: 5 };

/**
 * Functions instead of finished elements, so that a popup is made only when its name is drawn. The
 * keys serve as names of the specimens and have to be unique.
 */
const popups: Record<string, () => ReactNode> = {
  welcome: () => <WelcomeBonusPopup />,
  compensation: () => (
    <CompensationBonusPopup {...open("compensation-bonus")} bonusId={2} footerType="LOGIN_REMINDER" />
  ),
  "survey, after a failure": () => <SurveyBonusPopup {...open("survey-bonus")} bonusId={3} />,
  "consent, while it is claimed": () => <ConsentBonusPopup {...open("consent-bonus")} bonusId={4} />,
  recipe: () => <RecipeBonusPopup {...open("recipe-bonus")} bonusId={5} />,
  "recipe, had before": () => (
    <RecipeBonusAlreadyClaimedPopup
      {...open("recipe-bonus-already-claimed")}
      bonusId={20}
      bonusType="recipe"
      bonus={claimed}
    />
  ),
  // The id 5 in success only picks the look here. The origin is handed in to the footer and the
  // closing action.
  claimed: () => <BonusClaimSuccessPopup {...success} rateMeOrigin="RECIPE_BONUS" />,
  "claimed by a VIP": () => <BonusClaimSuccessVipPopup {...open("bonus-claim-success-vip")} bonusId={12} />,
  "one friend": () => <ReactivationBonusPopup {...open("reactivation-bonus")} bonusId={7} friendId={1} />,
  "two friends": () => <ReactivationBonusPopup {...open("reactivation-bonus")} bonusId={8} friendId={2} />,
  "many friends": () => <ReactivationBonusPopup {...open("reactivation-bonus")} bonusId={9} friendId={1} />,
  synchronisation: () => <SynchronisationBonusPopup {...open("synchronisation-bonus")} bonusId={10} />,
  "arcade room": () => <ArcadeRoomBonusPopup {...open("arcade-room-bonus")} bonusId={11} />,
  announcement: () => <AnnouncementPopup {...open("announcement")} announcementId={1} />,
  "announcement, bare": () => <AnnouncementPopup {...open("announcement")} announcementId={2} />,
  // The invitation's fields are spread as props, since this popup takes its picture and recipe id
  // from them and not from an announcement in the store.
  invitation: () => <AnnouncementContentPopup {...open("announcement-content")} {...invitation} />,
};

const stories: Record<string, () => ReactNode> = {
  news: () => (
    <AnnouncementStoryPopup {...open("announcement-story")} announcementId={1} announcementType="popup" />
  ),
  // Bonuses 13 and 6 share recipe 2 and so the same story. They differ in that the claim of 6 has
  // failed before.
  bonus: () => <BonusRecipeStoryPopup {...open("bonus-recipe-story")} bonusId={13} />,
  "bonus, after a failure": () => <BonusRecipeStoryPopup {...open("bonus-recipe-story")} bonusId={6} />,
};

/**
 * The keys of the stylesheet serve as the list of titles, so a class added there appears here by
 * itself. Looking up a popup by name may give undefined as far as the types know, hence the
 * optional call.
 */
export default function BonusPopupsGallery() {
  return (
    <WithState change={withBonuses}>
      <Specimens title="Popups that bring something" of={popups}>
        {(name) => popups[name]?.()}
      </Specimens>
      <Specimens title="Painted titles" of={headlines}>
        {(look) => <BonusHeadline styleCSS={look} />}
      </Specimens>
      {Object.entries(stories).map(([name, draw]) => (
        <Scene key={name}>{draw()}</Scene>
      ))}
    </WithState>
  );
}
