/** Tells the app in the words of the branded games what happens, and does what the player does with the app's console. */
import type { BrandedEvent, BrandedMessage, BrandedState } from "#game/bridge/brassmoor-branded-messages.ts";
import { type FreeGames, LINES } from "../slot-machine.ts";
import { events } from "./events.ts";
import type { Game } from "./game.ts";
import type { Paytable } from "./paytable.ts";
import { switchSound } from "./sounds.ts";
import { setPaused } from "./time.ts";

/**
 * Everything told to the app goes through here, as JSON text and not as an object.
 */
const tell = (message: BrandedMessage) => window.parent.postMessage(JSON.stringify(message), "*");
const tellEvent = (event: BrandedEvent) => tell({ event });

/** The game fits itself to any screen, and its picture is as fine as the finest of them. */
const CORE_AREA = {
  coreAreaDesignedWidth: 3840,
  coreAreaDesignedHeight: 2160,
  coreAreaX: 0,
  coreAreaY: 0,
};

/** That of one line. */
const baseBetOf = (totalBet: number) => totalBet / LINES.length;

/** From the first moment on, so that the app hears how the loading goes. */
export function speakBranded() {
  events.on("LOADING", (value) => tellEvent({ name: "loadingProgress", value }));
  events.on("PAYTABLE", (isOpen) => tellEvent({ name: "paytable", value: isOpen ? "movein" : "moveout" }));
  events.on("WAITING", (isLate) =>
    tellEvent({ name: "waitingForServer", value: isLate ? "shown" : "hidden" }),
  );
  events.on("DISCONNECTED", () => tellEvent({ name: "disconnect" }));
  events.on("DISMISSED", () => tellEvent({ name: "kickedByServer", kickReason: 1 }));
  events.on("INCOMPLETE", () => tell({ error: { name: "resourceLoadingFailed" } }));
}

/**
 * Starts telling the app about this game at once, and gives back the function that takes the app's
 * messages. The listeners are added with each call, so a second call for the same game would tell
 * things twice.
 */
export function obeyBranded(game: Game, paytable: Paytable) {
  const { bets } = game;
  // What the app last heard about autoplay. A state mentions it only when it has changed: after
  // switching on, the next state carries `autoplay: true`, and those after it leave it out.
  let toldAutoplay = false;
  const tellState = (state: BrandedState) => {
    const { isAutoplay } = game;
    tell({ state: isAutoplay === toldAutoplay ? state : { ...state, autoplay: isAutoplay } });
    toldAutoplay = isAutoplay;
  };
  // The game reckons in total bets, the app's list in bets per line. With 10 lines, a total of 200
  // would be told as 20, and the multiplier gives the 200 back. The chosen bet itself is told as a
  // total.
  const tellBets = () =>
    tell({
      viewdata: {
        VDT_BASE_BETS: bets.choices.map(baseBetOf),
        VDT_BET_MULTIPLIER: LINES.length,
        VDT_TOTALBET: bets.bet,
      },
    });
  const showWin = (win: number) => {
    tellEvent({ name: "winFieldChanged", value: win });
    tell({ viewdata: { TARGETED_UPDATE_FOR: "credit_win#button", VDT_WIN: win } });
  };
  /** `canStart` tells whether the spin button may be used. */
  const showFreeGames = ({ played, won, totalWin }: FreeGames, canStart: boolean) =>
    tell({
      viewdata: {
        VDT_RULES: { VDR_VR_START: { active: canStart } },
        VDT_FSPLAYED: played,
        VDT_FSWON: won,
        VDT_FSTFW: totalWin,
      },
    });

  // The area and the configuration go out before the bets and the first state. Here `maxBet` is
  // that of one line, while `overrideMaxbet` below carries a total bet.
  events.on("OPEN", ({ balance }) => {
    const { bet, highest } = bets;
    tellEvent({ name: "coreAreaCreated", ...CORE_AREA });
    tell({
      config: {
        balance,
        totalBet: bet,
        baseBet: baseBetOf(bet),
        maxBet: baseBetOf(highest),
        supportsGamble: true,
      },
    });
    tellBets();
    tellState({ name: "Init", totalBet: bet });
  });
  // `Bets.limit` emits this before it corrects the bet, so the total told here can still be the
  // old one; the BET that follows brings the new one.
  events.on("BETS", () => {
    tellEvent({ name: "overrideMaxbet", value: bets.highest });
    tellBets();
  });
  events.on("BET", () => tell({ viewdata: { VDT_TOTALBET: bets.bet } }));
  events.on("SPIN", () => {
    tellEvent({ name: "winFieldChanged", value: 0 });
    tellState({ name: "Spinning", totalBet: bets.bet });
  });
  events.on("WIN", (win) => {
    tellState({ name: "WinAnimations", win });
    showWin(win);
  });
  events.on("READY", ({ balance, win }) => {
    tellState({ name: "BeforeSpin", balance, win, gamble: game.offersGamble });
    tellEvent({ name: "sessionSummary" });
  });

  // Games already played mean that more were won during free games; with 0 played, the free games
  // are only beginning.
  events.on("FREE_GAMES_WON", (freeGames) => {
    tellState({ name: freeGames.played ? "FreeGamesMore" : "FreeGamesStart" });
    showFreeGames(freeGames, true);
  });
  events.on("FREE_GAME_READY", (freeGames) => {
    tellState({ name: "FreeGamesBeforeSpin", gamble: game.offersGamble });
    showFreeGames(freeGames, false);
  });
  // The game now beginning is counted in: if the event says 3 played, the app hears 4.
  events.on("FREE_GAME_SPIN", (freeGames) => {
    tellState({ name: "FreeGamesSpinning" });
    showFreeGames({ ...freeGames, played: freeGames.played + 1 }, false);
  });
  events.on("FREE_GAME_PLAYED", (freeGames) => showFreeGames(freeGames, false));
  events.on("FREE_GAMES_OVER", ({ balance, win }) => {
    tellState({ name: "FreeGamesEnd", balance, win, gamble: game.offersGamble });
    tellEvent({ name: "sessionSummary" });
  });

  events.on("GAMBLE_OFFER", (win) => tellState({ name: "BeforeGamble", win }));
  events.on("GAMBLE_START", (win) => tellState({ name: "Gamble", win }));
  // A won step is told as the same state with the new win. Only the last possible step adds the
  // event about the limit.
  events.on("GAMBLE_WON", ({ win, isLastStep }) => {
    tellState({ name: "Gamble", win });
    if (isLastStep) tellEvent({ name: "gambleSteps", maxGambleWinReason: "limit" });
  });
  events.on("GAMBLE_LOST", () => tellEvent({ name: "gambleLoss" }));

  // Keyed by the names that the app sends. Changes of the bets are handed to the game as functions
  // instead of being made here directly. Those that take no value ignore it.
  const deeds: Record<string, (value: number) => void> = {
    bet: (value) => game.changeBets(() => bets.choose(value)),
    overrideMaxbet: (maxBet) => game.changeBets(() => bets.limit({ maxBet })),
    overrideMinbet: (minBet) => game.changeBets(() => bets.limit({ minBet })),
    autoplayOn: () => game.setAutoplay(true),
    autoplayOff: () => game.setAutoplay(false),
    collect: () => game.want("collect"),
    // Sends nothing by itself; the app finds the new value as `gamble` in the next state that
    // carries it, such as "BeforeSpin".
    gambleOn: () => {
      game.offersGamble = true;
    },
    gambleOff: () => {
      game.offersGamble = false;
    },
    paytable: () => paytable.toggle(),
    soundOn: () => switchSound("effects", true),
    soundOff: () => switchSound("effects", false),
    musicOn: () => switchSound("music", true),
    musicOff: () => switchSound("music", false),
    pauseRendering: () => setPaused(true),
    resumeRendering: () => setPaused(false),
    doStop: () => events.emit("END"),
    reconnect: () => events.emit("RECONNECT"),
    spin: () => game.want("spin"),
    gamble: () => game.want("gamble"),
    paytable_back: () => paytable.turn(-1),
    paytable_next: () => paytable.turn(1),
  };
  return (message: unknown) => {
    if (typeof message !== "string") return;
    // This message isn't JSON, so it has to be caught before the parsing, which would throw.
    if (message.startsWith("!RULESPAGE_OPEN")) return paytable.toggle(1);
    // The same name and value can come under either key; `action` goes first when both are there.
    const { action, console_action: touch } = JSON.parse(message);
    const { name, value } = action ?? touch;
    // Names without a deed are passed over, and so are inherited ones such as "toString".
    if (Object.hasOwn(deeds, name)) deeds[name]?.(value);
  };
}
