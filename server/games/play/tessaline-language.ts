/** Tells the app in the words of the Tessaline games what happens, and does what it asks for. */
import type { TessalineEvent, TessalineNotice } from "#game/bridge/tessaline-messages.ts";
import { betsBetween, LOWEST_BET } from "../../lobby/bet-ladder.ts";
import { LINES } from "../slot-machine.ts";
import { events } from "./events.ts";
import type { Game } from "./game.ts";
import type { Paytable } from "./paytable.ts";
import { switchSound } from "./sounds.ts";

/** This language has no word for a lost line, so the game itself looks again and again. */
const RECONNECT_AFTER_MS = 2000;

const tell = (message: TessalineEvent | TessalineNotice) => window.parent.postMessage(message, "*");

/** Also those that the player's next levels will allow: the app finds its limits among the bets that it was told. */
const betsPerLine = betsBetween(LOWEST_BET, 1e12).map((bet) => bet / LINES.length);

/** It counts in hundredths. */
const inHundredths = (balance?: number) =>
  balance === undefined ? undefined : { total: { amount: 100 * balance } };

/** From the first moment on, so that the app hears how the loading goes. */
export function speakTessaline() {
  events.on("LOADING", (percentage) => tell({ event: "loadingProgress", params: { percentage } }));
  events.on("DISCONNECTED", () => void setTimeout(() => events.emit("RECONNECT"), RECONNECT_AFTER_MS));
  events.on("INCOMPLETE", () => tell({ event: "systemMessageShown", params: { type: "fileMissing" } }));
  events.on("DISMISSED", () => tell({ event: "systemMessageShown", params: { type: "sessionExpired" } }));
}

export function obeyTessaline(game: Game, paytable: Paytable) {
  const { bets } = game;
  const tellBet = () => tell({ event: "betChanged", params: { bet: bets.bet } });
  let isInBonusGame = false;

  events.on("OPEN", ({ balance }) => {
    tell({ event: "betInfo", params: { betsPerLine } });
    tell({ event: "betMultiplier", params: { betMultiplier: LINES.length } });
    tellBet();
    tell({ event: "updateBalance", params: inHundredths(balance) });
    tell({ name: "gameLoadingEnded" });
  });
  events.on("BET", tellBet);
  events.on("AUTOPLAY", (isOn) => tell({ event: isOn ? "autoplayStarted" : "autoplayEnded" }));
  events.on("REFUSED", () => tell({ name: "openCashier" }));

  events.on("SPIN", () => {
    tell({ name: "spinStarted" });
    tell({ name: "gameRoundStarted", betAmount: bets.bet });
  });
  events.on("BALANCE", (balance) => tell({ event: "updateBalance", params: inHundredths(balance) }));
  events.on("WIN", (winAmount) => tell({ name: "resultShown", betAmount: bets.bet, winAmount }));

  events.on("FREE_GAMES_WON", () => {
    if (!isInBonusGame) tell({ name: "bonusGameStarted" });
    isInBonusGame = true;
  });
  events.on("FREE_GAME_SPIN", () => tell({ name: "freeSpinStarted" }));
  events.on("FREE_GAME_PLAYED", () => tell({ name: "freeSpinEnded" }));
  events.on("FREE_GAMES_OVER", () => {
    isInBonusGame = false;
    tell({ name: "bonusGameEnded" });
  });
  for (const end of ["READY", "FREE_GAMES_OVER"] as const) {
    events.on(end, ({ balance }) => {
      tell({ event: "updateBalance", name: "post_updateBalance", params: inHundredths(balance) });
      tell({ name: "gameRoundEnded", amount: balance });
    });
  }

  const deeds: Record<string, (params: Record<string, number>) => void> = {
    setBet: ({ betPerLine = 0 }) => game.changeBets(() => bets.choose(betPerLine * LINES.length)),
    setMaxBet: ({ maxBetPerLine = 0 }) =>
      game.changeBets(() => bets.limit({ maxBet: maxBetPerLine * LINES.length })),
    setMinBet: ({ minBetPerLine = 0 }) =>
      game.changeBets(() => bets.limit({ minBet: minBetPerLine * LINES.length })),
    togglePaytable: () => paytable.toggle(),
    // The rules are all that this game could have in a menu.
    toggleMenu: () => paytable.toggle(1),
    paytablePreviousPage: () => paytable.turn(-1),
    paytableNextPage: () => paytable.turn(1),
    hidePaytableButton: () => document.querySelector(".info")?.remove(),
    closeSession: () => events.emit("END"),
  };
  return (message: unknown) => {
    const { name, event, type, params } = Object(typeof message === "string" ? parse(message) : message);
    if (event === "setVolume") {
      switchSound("effects", !params.muted);
      switchSound("music", !params.muted);
    } else if (type === "Tilt") game.setAutoplay(false);
    else if (type === "RefreshBalance") events.emit("RECONNECT");
    else if (Object.hasOwn(deeds, name)) deeds[name]?.(params ?? {});
  };
}

/** One command is a bare word. */
const parse = (text: string) => (text.startsWith("{") ? JSON.parse(text) : {});
