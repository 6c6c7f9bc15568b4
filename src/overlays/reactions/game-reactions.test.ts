/*
 * Checks what the running game and the highlighted lobby game put on the screen. Single actions
 * are covered by the table of before and after. The two tests below it replay several actions in a
 * row, because the instant deal and the highlight also depend on fields that earlier actions have
 * set.
 */
import { expect, it } from "vitest";
import { UnlimitedMaxbetError } from "#game/bridge/game-wrapper-errors.ts";
import type { PopupData } from "../ui-records.ts";
import { open, overlay, popup, reduce, testReactions } from "./reactions-fixture.ts";

const gameId = 4;
/**
 * The cast lets an object with just a reference pass as a purchase.
 */
const purchase = { reference: "R1" } as PopupData["purchase-success"]["purchase"];

// A new big win replaces the last: step 2 with 900 gives way to step 1 with 500. The outro clears
// the game's own popups but leaves vip-level-up. In the last case the outro must keep the
// inactivity warning away, although the reaction to WRAPPER_INACTIVITY has no condition for that.
testReactions({
  "the running game": [
    [[], "gamePlay/enterError", {}, [popup("game-load-error")]],
    [[], "WRAPPER_ERROR_RESOURCE", undefined, [popup("game-load-error")]],
    [[], "WRAPPER_ERROR_LOADING", undefined, [popup("game-load-error")]],
    [[], "gamePlay/openGameSessionShow", { gameId }, [popup("resume-game-session", { gameId })]],
    [[popup("resume-game-session", { gameId })], "gamePlay/openGameSessionClose", { gameId }, []],
    [
      [popup("resume-game-session", { gameId })],
      "gamePlay/openGameSessionClose",
      { gameId, shouldDisplayInformationPopup: true },
      [popup("closed-game-session-information")],
    ],
    [[], "WRAPPER_WAITING_FOR_SERVER", { isWaiting: true }, [popup("waiting-for-server")]],
    [[popup("waiting-for-server")], "WRAPPER_WAITING_FOR_SERVER", { isWaiting: false }, []],
    [[], "WRAPPER_INACTIVITY", undefined, [popup("game-inactivity-warning")]],
    [[popup("waiting-for-server")], "WRAPPER_DISCONNECTED", undefined, [popup("error-game-connection")]],
    [[], "WRAPPER_ERROR_UNKNOWN", undefined, [popup("game-general-error")]],
    [[], "WRAPPER_ERROR", { error: new Error("lost") }, [popup("game-general-error")]],
    [
      [],
      "WRAPPER_ERROR",
      { error: new UnlimitedMaxbetError("ostrevo", 500) },
      [popup("unlimited-maxbet-error", { currentBet: 500 })],
    ],
    [[], "SHOW_BIG_WIN", { step: 2, win: 900 }, [overlay("big-win", { step: 2, win: 900 })]],
    [
      [overlay("big-win", { step: 2, win: 900 })],
      "SHOW_BIG_WIN",
      { step: 1, win: 500 },
      [overlay("big-win", { step: 1, win: 500 })],
    ],
    [
      [overlay("big-win", { step: 2, win: 900 }), overlay("slot-tours-completed")],
      "gamePlay/leaveStart",
      { gameId },
      [],
    ],
    [
      [
        overlay("game-intro", { gameId }),
        popup("waiting-for-server"),
        popup("sorvak-disconnected"),
        popup("vip-level-up"),
        popup("game-leave-confirmation", { gameTitle: "Reels" }),
      ],
      "GAME_OUTRO_SHOW",
      { gameId },
      [overlay("game-outro", { gameId }), popup("vip-level-up")],
    ],
    [[overlay("game-outro", { gameId })], "GAME_OUTRO_HIDE", { gameId }, []],
    [
      [overlay("game-outro", { gameId })],
      "WRAPPER_INACTIVITY",
      undefined,
      [overlay("game-outro", { gameId })],
    ],
  ],
});

it("offers the instant deal once for each run out of credits", () => {
  const deal = popup("shop-hot-deal", { shopType: "INSTANT_DEAL" });
  // Reuses the deal's own payload, so that the hide action names exactly the popup that was
  // opened.
  const close = { type: "POPUP_HIDE", payload: deal.payload };
  const outOfCredits = { type: "WRAPPER_OUT_OF_CREDITS" };
  expect(open(outOfCredits)).toEqual(open(deal));
  // The first action has used up the offer, so after closing it a second one opens nothing.
  expect(open(outOfCredits, close, outOfCredits)).toEqual([]);
  const fresh = ["gamePlay/enter", "RESET_SHOW_INSTANT_DEAL_POPUP"].map((type) => ({ type }));
  const won = { type: "SHOW_BIG_WIN", payload: { step: 1, win: 1 } };
  const bought = { type: "SHOP_PURCHASE_SUCCESS", payload: { purchase, origin: "shop-piggy-bank" } };
  // Each of the four events must make the deal available again. A big win opens an overlay of its
  // own, so the check asks only that the deal is among what is open. The event type as message
  // tells which one failed.
  for (const event of [...fresh, won, bought]) {
    expect(open(outOfCredits, close, event, outOfCredits), event.type).toContainEqual(deal.payload);
  }
});

it("shows the highlighted game in a popup, unless the lobby itself points at it", () => {
  const show = (gameId: number, enforceHighlight: boolean) => ({
    type: "HIGHLIGHT_GAME_SHOW",
    payload: { gameId, enforceHighlight },
  });
  const resume = popup("resume-game-session", { gameId: 4 });
  const highlight = popup("highlight-game");
  expect(open(resume, show(4, false))).toEqual(open(highlight));
  // The same game is now pointed at by the lobby, so its popup has to go.
  expect(open(show(4, false), show(4, true))).toEqual([]);
  // Game 5 is another game, so the popup stays although the state now holds 5.
  expect(open(show(4, false), show(5, true))).toEqual(open(highlight));
  expect(reduce(show(4, false), show(5, true)).get("highlightGame").gameId).toBe(5);
  const hidden = reduce(show(4, false), { type: "HIGHLIGHT_GAME_HIDE" });
  expect(hidden.get("popups").size).toBe(0);
  expect(hidden.get("highlightGame")).toEqual({});
});
