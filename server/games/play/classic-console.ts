/** The controls that a classic game draws itself. */
import { button, element, icon } from "./elements.ts";
import { events } from "./events.ts";
import type { Game } from "./game.ts";
import { credits, say, shortCredits } from "./package.ts";
import type { Paytable } from "./paytable.ts";

/**
 * Builds the controls and keeps them in step with the game through events. A touch only calls the
 * game, the bets or the paytable; texts and disabled buttons change when the matching event comes
 * back. What the controls show hangs on two helpers: one locks the bet buttons for as long as a
 * round lasts, the other swaps the spin button for the collect button during a gamble.
 */
export function createConsole(game: Game, paytable: Paytable) {
  const { bets } = game;
  const bet = element("output");
  const message = element("output", "message");
  const less = button("less", icon("less"), () => bets.move(-1));
  const more = button("more", icon("more"), () => bets.move(1));
  const max = button("wide", say("max"), () => bets.choose(bets.highest, true));
  const info = button("info", icon("info"), () => paytable.toggle());
  const autoplay = button("autoplay", icon("autoplay"), () => game.setAutoplay(!game.isAutoplay));
  const gamble = button("golden", "×2", () => game.want("gamble"));
  const spin = button("spin", icon("spin"), () => game.want("spin"));
  const collect = button("collect", say("collect"), () => game.want("collect"));

  // Holds from SPIN or FREE_GAMES_WON until READY or FREE_GAMES_OVER, so pauses between free games
  // do not unlock the bet buttons.
  let isBusy = false;
  const showBet = () => {
    bet.textContent = shortCredits(bets.bet);
    info.disabled = isBusy;
    // A button that could not move the bet any further is disabled even between rounds: at the
    // lowest bet this one, at the highest both others.
    less.disabled = isBusy || bets.bet === bets.lowest;
    more.disabled = isBusy || bets.bet === bets.highest;
    max.disabled = more.disabled;
  };
  const setBusy = (value: boolean) => {
    isBusy = value;
    showBet();
  };
  // Called with (true) for a first offer, (false, true) while the coin flies and (true, true) when
  // a won stake can be risked again. Spin and collect take turns, so one of them is hidden at a
  // time.
  const setGamble = (isOffered: boolean, isRunning = false) => {
    gamble.disabled = !isOffered;
    spin.hidden = isRunning;
    collect.hidden = !isRunning;
  };
  showBet();
  setGamble(false);

  events.on("BET", showBet);
  events.on("BETS", showBet);
  events.on("AUTOPLAY", (isOn) => autoplay.classList.toggle("on", isOn));
  events.on("SPIN", () => {
    setBusy(true);
    message.textContent = say("goodLuck");
  });
  events.on("WIN", (win) => {
    message.textContent = say("win", { number: credits(win) });
  });
  for (const end of ["READY", "FREE_GAMES_OVER"] as const) {
    events.on(end, ({ win }) => {
      setBusy(false);
      setGamble(false);
      message.textContent = win ? say("win", { number: credits(win) }) : say("placeBet");
    });
  }
  // After a refused bet the game sends READY first, which writes the invitation to bet; this text
  // comes later and replaces it.
  events.on("REFUSED", () => {
    message.textContent = say("outOfCredits");
  });
  // Those that the last visit has left come without a spin.
  events.on("FREE_GAMES_WON", () => setBusy(true));
  // The event carries the count from before the spin: with 0 of 10 played, the first game is shown
  // as 1.
  events.on("FREE_GAME_SPIN", ({ played, won }) => {
    message.textContent = say("freeGame", { x: played + 1, y: won });
  });
  events.on("FREE_GAME_PLAYED", ({ totalWin }) => {
    message.textContent = say("featureWin", { number: credits(totalWin) });
  });
  events.on("GAMBLE_OFFER", () => setGamble(true));
  events.on("GAMBLE_START", () => setGamble(false, true));
  events.on("GAMBLE_WON", ({ win, isLastStep }) => {
    setGamble(!isLastStep, true);
    message.textContent = say("win", { number: credits(win) });
  });
  events.on("GAMBLE_LOST", () => {
    message.textContent = "";
  });

  return element(
    "div",
    "console",
    element("div", "bets", less, element("div", "bet", element("small", "", say("bet")), bet), more, max),
    message,
    element("div", "actions", info, autoplay, gamble),
    spin,
    collect,
  );
}
