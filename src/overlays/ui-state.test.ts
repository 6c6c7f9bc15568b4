/*
 * Plays show and hide actions through `uiReducer` and compares what is left on the popup and
 * overlay stacks, with no store in between. Each run starts from the initial state, so the cases
 * share nothing and can stand in any order. The lists they expect read newest first, because
 * opening an entry puts it at the front of its stack.
 */
import { expect, it } from "vitest";
import { overlayHide, overlayShow, popupHide, popupShow, uiHideAll } from "./ui-actions.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import { uiReducer } from "./ui-state.ts";

const popup = forPopup(popupShow);
const closePopup = forPopup(popupHide);
const overlay = forOverlay(overlayShow);

/**
 * `Array.reduce` also hands over an index and the array, which `uiReducer` ignores since it takes
 * two parameters.
 */
const reduce = (...actions: { type: string }[]) =>
  actions.reduce(uiReducer, uiReducer(undefined, { type: "" }));
const typesIn = (stack: "popups" | "overlays", ...actions: { type: string }[]) =>
  reduce(...actions)
    .get(stack)
    .map(({ type }: { type: string }) => type)
    .toArray();

it("opens a screen once, however often it is asked for, and lets it keep its place", () => {
  const team = overlay("team", { teamId: 1 });
  // The second `team` has the same data by value, so the stack stays `[shop, team]` instead of
  // bringing it to the front.
  expect(typesIn("overlays", team, overlay("shop"), overlay("team", { teamId: 1 }))).toEqual([
    "shop",
    "team",
  ]);
  // Another `teamId` makes it another entry, so both stay open.
  expect(typesIn("overlays", team, overlay("team", { teamId: 2 }))).toEqual(["team", "team"]);
});

it("drops the popups of the moment as soon as anything else opens", () => {
  const open = [popup("xp"), popup("vip-level-up")];
  expect(typesIn("popups", ...open)).toEqual(["vip-level-up"]);
  // Opening an overlay clears the popup stack of passing types too, not only the overlay's own.
  expect(typesIn("popups", popup("vip-level-up"), popup("xp"), overlay("shop"))).toEqual(["vip-level-up"]);
  const register = popup("profile-connect", { type: "REGISTER" });
  const registerForShop = popup("profile-connect", { type: "REGISTER_SHOP" });
  // Both have the same type, so only comparing the payload shows which of them survived.
  expect(reduce(register, registerForShop).get("popups").toArray()).toEqual([registerForShop.payload]);
  // What comes by itself takes nothing from under the player's eyes.
  const levelUp = overlay("level-up", { bonusId: 1 });
  const news = popup("announcement", { announcementId: 1 });
  expect(typesIn("popups", popup("xp"), levelUp, popup("waiting-for-server"), news)).toEqual([
    "announcement",
    "waiting-for-server",
    "xp",
  ]);
});

it("doesn't speak of a game's troubles while the player leaves it", () => {
  const outro = overlay("game-outro", { gameId: 1 });
  const lost = popup("error-game-connection");
  expect(typesIn("popups", outro, popup("xp"), lost)).toEqual(["xp"]);
  // Once the outro is hidden, the same error gets through: what counts is the overlay stack at the
  // moment of showing.
  expect(typesIn("popups", outro, overlayHide(outro.payload), lost)).toEqual(["error-game-connection"]);
});

it("closes only what was opened with the same data, whatever its footer", () => {
  const thanks = popup("bonus-claim-success", {
    bonusId: 7,
    rateMeOrigin: undefined,
    footerType: "RATE_REMINDER",
  });
  // `rateMeOrigin: undefined` has to be repeated here, as a key without a value differs from a
  // missing key.
  const close = closePopup("bonus-claim-success", { bonusId: 7, rateMeOrigin: undefined });
  expect(typesIn("popups", thanks, close)).toEqual([]);
  const closeOther = closePopup("bonus-claim-success", { bonusId: 7, rateMeOrigin: "RECIPE_BONUS" });
  expect(typesIn("popups", thanks, closeOther)).toEqual(["bonus-claim-success"]);

  const instantDeal = popup("shop-hot-deal", { shopType: "INSTANT_DEAL" });
  // Closing without data is no wildcard: the popup with a `shopType` stays.
  expect(typesIn("popups", instantDeal, closePopup("shop-hot-deal"))).toEqual(["shop-hot-deal"]);
  expect(typesIn("popups", popup("shop-hot-deal"), closePopup("shop-hot-deal", {}))).toEqual([]);
});

it("closes the newest of two that differ in their footer only", () => {
  const older = popup("survey-bonus", { bonusId: 7, footerType: "RATE_REMINDER" });
  // Showing compares the footer too, so both get onto the stack. Hiding ignores it, so both match
  // and the first found, the newest, goes.
  const ui = reduce(older, popup("survey-bonus", { bonusId: 7 }), closePopup("survey-bonus", { bonusId: 7 }));
  expect(ui.get("popups").toArray()).toEqual([older.payload]);
});

it("clears the way for a game, but keeps what celebrates a level, and the intro of one that still loads", () => {
  // `xp` comes last because a popup opened after it could already have dropped it, and hiding all
  // would have nothing left to prove.
  const open = [
    overlay("level-up", { bonusId: 1 }),
    overlay("shop"),
    overlay("game-intro", { gameId: 1 }),
    overlay("team-level-up"),
    popup("vip-level-up"),
    popup("resume-game-session", { gameId: 1 }),
    popup("xp"),
  ];
  const back = uiHideAll({ closeGamePopups: false });
  const start = uiHideAll({ closeGamePopups: true });
  expect(typesIn("overlays", ...open, back)).toEqual(["team-level-up", "game-intro", "level-up"]);
  expect(typesIn("overlays", ...open, start)).toEqual(["team-level-up", "level-up"]);
  expect(typesIn("popups", ...open, back)).toEqual(["resume-game-session", "vip-level-up"]);
  expect(typesIn("popups", ...open, start)).toEqual(["vip-level-up"]);
});
