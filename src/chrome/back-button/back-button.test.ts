// @vitest-environment jsdom
import { Map as ImmutableMap } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { Announcements } from "#bonuses/announcements/announcements-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectRateSkippedDate } from "#game/outro/rate-me-reminder-state.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { OVERLAY_PLACES } from "#overlays/overlay-places.ts";
import { POPUP_PLACES } from "#overlays/popup-places.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { forcedPageSet, overlayShow, popupShow } from "#overlays/ui-actions.ts";
import type { Page } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PaymentDetailsQuestion } from "#shop/browser-payment/ask-payment-details-thunks.ts";
import { cancelPayment } from "#shop/browser-payment/open-payment.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { teamMissionsNavigationTabChange } from "#teams/teams-actions.ts";
import { showMessageDialog, showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { selectTooltip } from "../tooltips/tooltip-state.ts";
import { TooltipActions } from "../tooltips/tooltip-thunks.ts";
import { handleBackButton } from "./back-button-thunks.ts";

// With the spy option the real code stays in place, but the exports can be mocked one by one. They
// are plain functions imported by name, not methods of an object that could be spied on directly.
vi.mock("#shop/browser-payment/open-payment.ts", { spy: true });
vi.mock("#device/app-restart-thunks.ts", { spy: true });

/** What was done besides opening and closing screens. */
const done: string[] = [];
/**
 * The note is taken when the thunk is dispatched, not when it is created, so a rule that builds an
 * action without its being dispatched leaves no trace. The casts let one helper stand in for
 * thunks with different results.
 */
const doInstead = (what: string) => (): AppThunk<never> => () => done.push(what) as never;

beforeEach(() => {
  // The list is emptied in place, because the mocks hold on to this same array.
  done.length = 0;
  vi.spyOn(Announcements, "setAsRead").mockImplementation(doInstead("read"));
  vi.spyOn(GameSessionThunks, "leave").mockImplementation(doInstead("leave the game"));
  // Going to the lobby is not replaced as a whole: the rows run the real thunk up to this call,
  // which is why they can also see its popup close.
  vi.spyOn(GameSessionThunks, "leaveAndFetchOpenSession").mockImplementation(doInstead("go to the lobby"));
  vi.spyOn(GameSessionThunks, "closeResumeableGameSession").mockImplementation(doInstead("end the session"));
  vi.spyOn(InGameThunks, "reconnect").mockImplementation(doInstead("reconnect"));
  vi.spyOn(PaymentDetailsQuestion, "closePopupAndRejectPaymentDetailsPromise").mockImplementation(
    doInstead("call the purchase off"),
  );
  vi.spyOn(ShopOverlayActions, "acknowledgePurchaseSuccess").mockImplementation(
    doInstead("show the purchase"),
  );
  vi.spyOn(ShopOverlayActions, "hideCoinpacks").mockImplementation(doInstead("leave the shop"));
  vi.spyOn(ShopOverlayActions, "hidePiggyBankOverlay").mockImplementation(doInstead("leave the piggy bank"));
  vi.mocked(appRestart).mockImplementation(doInstead("restart"));
  vi.spyOn(TeamUiThunks, "openMissionAfterTeamJoin").mockImplementation(doInstead("go on to the team"));
  // This one is called directly and not dispatched, so the mock takes the note itself instead of
  // returning a thunk. The same goes for cancelling the payment below.
  vi.spyOn(GameWrapper, "togglePaytable").mockImplementation(() => void done.push("close the paytable"));
  vi.mocked(cancelPayment).mockImplementation(() => void done.push("cancel the payment"));
});

type Change = (state: RootState) => RootState;

/**
 * Starts from a lobby with game 7, the id that the rows use, and applies the change before the
 * store exists. The page is then forced, so no login or game start has to be played through.
 */
function open(page: Page, change: Change = (state) => state) {
  const { store } = createFreeStore(() => change(lobbyOf([gameOf(7)])));
  store.dispatch(forcedPageSet({ forcedPage: page }));
  return store;
}

/**
 * The same news is stored under both types with id 1, so a row can ask for either one and the
 * close button alone decides the outcome.
 */
const withNews =
  (showCloseButton: boolean): Change =>
  (state) =>
    state.update("announcements", (announcements) => ({
      ...announcements,
      popup: new Map([[1, { id: 1, showCloseButton } as never]]),
      skyscraper: new Map([[1, { id: 1, showCloseButton } as never]]),
    }));
/**
 * Bonus 5 becomes the only one in the store. It can be claimed unless the row says otherwise,
 * because the given fields are spread last.
 */
const withBonus =
  (bonus: Partial<BonusRecord>): Change =>
  (state) =>
    state.update("bonuses", (bonuses) =>
      bonuses.set(
        "entities",
        ImmutableMap([[5, { id: 5, claimState: "CLAIMABLE", ...bonus } as BonusRecord]]),
      ),
    );
const inGame =
  (gameId: number): Change =>
  (state) =>
    state.update("gamePlay", (gamePlay) => ({ ...gamePlay, gameId }));
const withOffer: Change = (state) => state.update("gameOutro", (outro) => outro.set("boxType", "LOGIN"));
const afterAWhile: Change = (state) =>
  state.update("uiGamePlay", (ui) => ui.set("waitingForServerShowBackButton", true));

const betweenSpins: Change = (state) => state.update("uiGamePlay", (ui) => ui.set("pause", "quiet"));

/**
 * The outcome begins with "close" if the screen is gone, followed by the notes of the mocks,
 * joined with commas. "stay" means that it is still there and nothing was noted. A mocked thunk
 * that would also close its screen therefore shows its note alone, as in "read".
 */
type Row = [type: string, outcome: string, data?: object, change?: Change];

/**
 * Types with several rows show what the outcome hangs on. For example, "game-not-supported" about
 * game 7 simply closes in the lobby, but leads out of the game when 7 is the one in play. The
 * gifts at the end share two rows: they stay while the bonus can be claimed and close once a claim
 * has failed.
 */
const popupRows: Row[] = [
  ["announcement", "read", { announcementId: 1 }, withNews(true)],
  ["announcement", "stay", { announcementId: 1 }, withNews(false)],
  ["announcement-story", "read", { announcementId: 1, announcementType: "skyscraper" }, withNews(true)],
  ["announcement-story", "stay", { announcementId: 1, announcementType: "popup" }, withNews(false)],
  ["waiting-for-server", "stay"],
  ["waiting-for-server", "close, go to the lobby", {}, afterAWhile],
  ["sorvak-disconnected", "stay"],
  ["sorvak-disconnected", "close, go to the lobby", {}, afterAWhile],
  ["game-load-error", "close, go to the lobby"],
  ["game-general-error", "close, go to the lobby"],
  ["game-inactivity-warning", "close, go to the lobby"],
  ["resume-game-session", "end the session", { gameId: 7 }],
  ["error-game-connection", "reconnect"],
  ["error-game-session-already-exists", "close, leave the game", { gameId: 7 }],
  ["error-maintenance", "restart"],
  ["error-multiple-sessions", "restart"],
  ["error-unauthorized", "restart"],
  ["error-unexpected-restart", "restart"],
  ["purchase-payment-details", "call the purchase off"],
  ["purchase-payment-method", "cancel the payment"],
  ["highlight-game", "close"],
  ["highlight-game-highroller-levelup", "close", {}, betweenSpins],
  ["game-not-supported", "close", { gameId: 7 }],
  ["game-not-supported", "close, go to the lobby", { gameId: 7 }, inGame(7)],
  ["purchase-success", "show the purchase"],
  ["purchase-verifying", "stay"],
  ["purchase-google-play", "stay"],
  ["app-resume-loading", "stay"],
  ["terms-and-conditions", "stay"],
  ["offline", "stay"],
  ["welcome-bonus", "stay", {}, withBonus({ type: "welcome" })],
  ["welcome-bonus", "close", {}, withBonus({ type: "welcome", hasClaimFailed: true })],
  ...[
    "compensation-bonus",
    "survey-bonus",
    "synchronisation-bonus",
    "reactivation-bonus",
    "consent-bonus",
  ].flatMap((type): Row[] => [
    [type, "stay", { bonusId: 5 }, withBonus({})],
    [type, "close", { bonusId: 5 }, withBonus({ hasClaimFailed: true })],
  ]),
];

/**
 * The rows for "game-outro" belong together: an offer alone lets it close, but with game 7 still
 * in play it stays, offer or not. The intro is the other way round, as it needs a game in play
 * before there is anything to leave.
 */
const overlayRows: Row[] = [
  ["daily-bonus", "stay", { bonusId: 5 }, withBonus({ type: "daily" })],
  ["daily-bonus", "close", { bonusId: 5 }, withBonus({ type: "daily", claimState: "CLAIMED" })],
  ["daily-bonus", "close", { bonusId: 5 }, withBonus({ type: "daily", hasClaimFailed: true })],
  ["level-up", "stay", { bonusId: 5 }, withBonus({ type: "level_up" })],
  ["level-up", "close", { bonusId: 5 }, withBonus({ type: "level_up", hasClaimFailed: true })],
  ["shop", "leave the shop"],
  ["game-intro", "leave the game", { gameId: 7 }, inGame(7)],
  ["game-intro", "stay", { gameId: 7 }],
  ["game-outro", "stay", { gameId: 7 }],
  ["game-outro", "stay", { gameId: 7 }, (state) => withOffer(inGame(7)(state))],
  ["game-outro", "close", { gameId: 7 }, withOffer],
  ["team-overview-tabs", "close"],
  ["team-missions-invited", "close", { teamId: 3 }],
  ["team-missions-joined", "go on to the team", { teamId: 3 }],
  ["team-missions-created", "go on to the team"],
  ["piggy-bank", "leave the piggy bank"],
  ["big-win", "stay"],
  ["user-switch-loader", "stay"],
  ["team-mission-completed", "stay"],
  ["newcomer-lottery-bonus", "stay"],
  ["slot-tours-completed", "stay"],
];

/** All other screens are simply closed. */
const withOthers = (rows: Row[], types: readonly string[]): Row[] => [
  ...rows,
  ...types.filter((type) => !rows.some(([each]) => each === type)).map((type): Row => [type, "close"]),
];

/**
 * These are opened on the game page, the other popups in the lobby.
 */
const POPUPS_OF_GAMES = ["slot-battle-over", "highlight-game-highroller-levelup"];

// The types come from the table of places, so a new popup is tested without being added here. It
// is expected to close, and one that should do something else fails until it gets a row of its
// own.
it.each(withOthers(popupRows, Object.keys(POPUP_PLACES)))(
  "makes the popup %s %s",
  (type, outcome, data = {}, change) => {
    const store = open(POPUPS_OF_GAMES.includes(type) ? "GAME" : "LOBBY", change);
    store.dispatch(popupShow({ type, data } as never));
    // Without this check, a popup that was not shown at all would pass for one that was closed.
    expect(popup(store.getState())?.type).toBe(type);
    store.dispatch(handleBackButton());
    const after = popup(store.getState());
    // A popup that is gone after a note of "go to the lobby" gives "close, go to the lobby". If it
    // is still there and nothing was noted, the joined text is empty and becomes "stay".
    expect([...(after ? [] : ["close"]), ...done].join(", ") || "stay").toBe(outcome);
  },
);

// Works like the popups above, with the lobby as the page for each row. What a game in play
// changes comes from the row's own change of the state.
it.each(withOthers(overlayRows, Object.keys(OVERLAY_PLACES)))(
  "makes the overlay %s %s",
  (type, outcome, data = {}, change) => {
    const store = open("LOBBY", change);
    store.dispatch(overlayShow({ type, data } as never));
    expect(overlay(store.getState())?.type).toBe(type);
    store.dispatch(handleBackButton());
    const after = overlay(store.getState());
    expect([...(after ? [] : ["close"]), ...done].join(", ") || "stay").toBe(outcome);
  },
);

// With nothing open, the press is about the page itself. The outcome is the type of the popup that
// it opens or else the notes, so an empty text stands for a page where nothing happens.
it.each<[page: Page, outcome: string, change?: Change]>([
  ["LOBBY", "quit-app"],
  ["GAME", "game-leave-confirmation", inGame(7)],
  [
    "GAME",
    "close the paytable",
    (state) =>
      state.update("gameWrapper", (wrapper) => ({ ...wrapper, gameState: { name: "PaytableShown" } })),
  ],
  ["BOOTUP", ""],
  ["LOGIN", ""],
  ["TERMS_AND_CONDITIONS", ""],
])("does on the page %s alone: %s", (page, outcome, change) => {
  const store = open(page, change);
  store.dispatch(handleBackButton());
  // An opened popup hides any notes here, as they are read only when there is none.
  expect(selectUi(store.getState()).get("popups").first()?.type ?? done.join()).toBe(outcome);
});

it("goes back from the league's ladder to the league, and from there out of the team", () => {
  const store = open("LOBBY");
  const { dispatch, getState } = store;
  dispatch(UiActions.showOverlay("team-overview-tabs"));
  dispatch(teamMissionsNavigationTabChange({ target: "member", tab: "league-ladder-overview" }));
  dispatch(handleBackButton());
  // The first press changes the tab and leaves the overlay open; the second finds the league tab
  // and closes it.
  expect(getState().get("uiTeams").get("navigationTab").member).toBe("league");
  expect(overlay(getState())?.type).toBe("team-overview-tabs");
  dispatch(handleBackButton());
  expect(overlay(getState())).toBeUndefined();
});

it("takes no for an answer when a player has been asked to rate the app", () => {
  const { dispatch, getState } = open("LOBBY", (state) =>
    state.update("gameOutro", (outro) => outro.set("boxType", "RATE_ME_REMINDER")),
  );
  dispatch(UiActions.showOverlay("game-outro", { gameId: 7 }));
  dispatch(handleBackButton());
  expect(overlay(getState())).toBeUndefined();
  // Closing the outro runs the real thunk here, so the press must also leave the date of the
  // refusal in the state, not just take the overlay away.
  expect(selectRateSkippedDate(getState())).toBeDefined();
});

// Four presses clear four things in this order: the prompt, the message, the popup and the
// overlay. The tooltip doesn't cost a press of its own.
it("takes one thing away with each press, from the top, and the tooltips with the first", async () => {
  const { dispatch, getState } = open("LOBBY");
  dispatch(UiActions.showOverlay("events"));
  dispatch(UiActions.showPopup("xp"));
  dispatch(TooltipActions.show("SHOP_NEW_LEVEL"));
  // The handler is attached at once, so the rejection that the press causes is caught and turned
  // into its name.
  const name = showPromptDialog("Your name").catch((error: Error) => error.name);
  const notice = showMessageDialog("Done");
  const shown = () => [overlay(getState())?.type, popup(getState())?.type];

  dispatch(handleBackButton());
  expect(selectTooltip(getState()).get("forcedData")).toBeUndefined();
  // The prompt was asked first and is answered first, although the message was opened after it. If
  // the press went to the message instead, this would wait in vain.
  expect(await name).toBe("UserCancelledError");
  dispatch(handleBackButton());
  // A message can't be cancelled, so the press confirms it. Waiting for it proves that it was
  // resolved, since a rejection would throw here.
  await notice;
  // Both screens are still there after two presses, as an open dialog is dealt with before them.
  expect(shown()).toEqual(["events", "xp"]);
  dispatch(handleBackButton());
  expect(shown()).toEqual(["events", undefined]);
  dispatch(handleBackButton());
  expect(shown()).toEqual([undefined, undefined]);
});

it("changes nothing while a video ad is on the screen", () => {
  const { dispatch, getState } = open("LOBBY", (state) =>
    state.update("videoAds", (ads) => ({ ...ads, isShowing: true })),
  );
  dispatch(UiActions.showPopup("xp"));
  dispatch(TooltipActions.show("SHOP_NEW_LEVEL"));
  // Taken after the popup and the tooltip are up, so both would show a difference if the press
  // touched them.
  const before = getState();
  dispatch(handleBackButton());
  // This compares identity, not content: the press must return before it dispatches anything that
  // would make a new state, hiding the tooltips included.
  expect(getState()).toBe(before);
});
