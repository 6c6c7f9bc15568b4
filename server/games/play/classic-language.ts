/** Tells the app in the words of the classic games what happens, and does what it asks for. */
import { events } from "./events.ts";
import type { Game } from "./game.ts";
import type { Paytable } from "./paytable.ts";
import { switchSound } from "./sounds.ts";

/**
 * Exchanges plain text messages of the form KEY:VALUE with the window around the game. One
 * function turns game events into messages and needs no game, so it can run before loading begins.
 * The other needs the game and the paytable, adds what depends on the bets, and returns the
 * handler that looks up an incoming key and runs its order. Values go out in upper case, so true
 * becomes TRUE; keys keep their case.
 */
const tell = (key: string, value: string | number | boolean = "") =>
  window.parent.postMessage(`${key}:${`${value}`.toUpperCase()}`, "*");

/** From the first moment on, so that the app hears how the loading goes. */
export function speakClassic() {
  tell("GAME_MODE", "LOADING");
  events.on("LOADING", (part) => tell("LOADING_PROGRESS", part));
  events.on("SPIN", () => tell("GAME_MODE", "SPINNING"));
  events.on("FREE_GAME_SPIN", () => tell("GAME_MODE", "SPINNING"));
  events.on("BALANCE", (balance) => tell("BALANCE", balance));
  events.on("WIN", (win) => tell("UNCOLLECTED_WIN", win));
  events.on("FREE_GAMES_WON", () => tell("GAME_MODE", "BONUS_GAME"));
  events.on("GAMBLE_START", () => tell("GAME_MODE", "GAMBLE"));
  events.on("AUTOPLAY", (isOn) => tell("AUTOPLAY", isOn));
  events.on("PAYTABLE", (isOpen) => tell("PAYTABLE", isOpen ? "MOVEIN" : "MOVEOUT"));
  events.on("WAITING", (isLate) => tell("WAITINGFORSERVER", isLate));
  events.on("DISCONNECTED", () => tell("ERROR_DESCRIPTION", "DISCONNECTED"));
  events.on("INCOMPLETE", () => tell("ERROR_DESCRIPTION", "RESOURCE"));
  events.on("DISMISSED", () => {
    tell("KICK_REASON", 1);
    tell("GAME_MODE", "ERROR");
  });
  // Without a win there is no new balance, so none is told here; a balance of 0 still is, because
  // only undefined is skipped. PAID follows READY and is left out for a win of 0.
  for (const end of ["READY", "FREE_GAMES_OVER"] as const) {
    events.on(end, ({ balance, win }) => {
      if (balance !== undefined) tell("BALANCE", balance);
      tell("GAME_MODE", "READY");
      if (win) tell("PAID", win);
    });
  }
}

export function obeyClassic(game: Game, paytable: Paytable) {
  const tellLimit = () => tell("MAXBET_ON_MAXLINES", game.bets.highest);
  events.on("OPEN", () => {
    tellLimit();
    tell("BET", game.bets.bet);
  });
  events.on("BET", ({ isByTouch }) => {
    tell("BET", game.bets.bet);
    if (isByTouch) tell("BASEBET_CHANGE_REQUESTED");
  });

  const orders: Record<string, (value: string) => void> = {
    // Like BET below, this goes through changeBets: an order that comes while the reels run waits
    // for the end of the round, and the new limit is told only once it holds.
    OVERRIDE_MAXBET: (value) =>
      game.changeBets((bets) => {
        bets.limit({ maxBet: Number(value) });
        tellLimit();
      }),
    BET: (value) => game.changeBets((bets) => bets.choose(Number.parseInt(value, 10))),
    PAYTABLE: () => paytable.toggle(),
    AUTOPLAYOFF: () => game.setAutoplay(false),
    // Only the exact word TRUE switches the sound on; any other value, even an empty one, switches
    // it off.
    SOUND: (value) => switchSound("effects", value === "TRUE"),
    MUSIC: (value) => switchSound("music", value === "TRUE"),
    MODAL_DIALOG: (value) => {
      document.body.inert = value === "OPENED";
    },
    BUTTON_CLICK: () => events.emit("RECONNECT"),
    doStop: () => events.emit("END"),
  };
  return (message: unknown) => {
    // "BET:50" gives the key BET and the value 50, while "doStop" gives an empty value. An object
    // turns into "[object Object]", which does not begin with a word character, so it matches
    // nothing and the key stays empty.
    const [, key = "", value = ""] = /^(\w+):?(.*)/.exec(`${message}`) ?? [];
    // Asking for own keys keeps inherited names such as toString from being taken for orders.
    if (Object.hasOwn(orders, key)) orders[key]?.(value);
  };
}
