/** Tells the app in the words of the Ostrevo games what changes, and does what the player does with the app's console. */
import type { GameUpdate, OstrevoMessage } from "#game/bridge/ostrevo-messages.ts";
import type { FreeGames } from "../slot-machine.ts";
import { events } from "./events.ts";
import type { Game } from "./game.ts";
import type { Paytable } from "./paytable.ts";
import { switchSound } from "./sounds.ts";
import { setPaused } from "./time.ts";

/**
 * Exchanges JSON messages with the window around the game. Outgoing ones carry a MessageId, and
 * most are updates that hold only the fields that changed. The first function reports loading and
 * failures and needs no game; the second tells the course of the rounds and returns the handler
 * for incoming messages. That handler takes the Action, finds the deed of that name and gives it
 * the remaining fields. Turbo and the free games' running total are remembered here between
 * events.
 */
const tell = (message: OstrevoMessage) => window.parent.postMessage(JSON.stringify(message), "*");

/** From the first moment on, so that the app hears how the loading goes. */
export function speakOstrevo() {
  // The game counts in percent, the message in fractions: 38 becomes 0.38.
  events.on("LOADING", (part) => tell({ MessageId: "LoadingProgress", Progress: part / 100 }));
  events.on("DISCONNECTED", () => tell({ MessageId: "ConnectionStatus", ConnectionStatus: "Disconnected" }));
  for (const end of ["INCOMPLETE", "DISMISSED"] as const) {
    events.on(end, () => tell({ MessageId: "GameExit" }));
  }
}

export function obeyOstrevo(game: Game, paytable: Paytable) {
  const { bets } = game;
  const update = (values: GameUpdate) => tell({ MessageId: "GameUpdate", ...values });
  const tellBet = () => update({ BetUpdate: { SelectedBet: bets.bet } });
  // This language has no word for it.
  game.offersGamble = false;
  let isTurbo = false;
  // The total up to the last free game told, from which the win of a single game is worked out.
  let freeGamesWin = 0;

  // The balance and the bet go first, so that the app has both when it hears that loading is
  // complete.
  events.on("OPEN", ({ balance }) => {
    update({ Balance: balance, SpinButtonMode: "Start", UIUpdate: { ControlsVisible: true } });
    tellBet();
    tell({ MessageId: "LoadingCompleted" });
  });
  events.on("BET", tellBet);
  events.on("AUTOPLAY", (AutoSpinOn) => update({ UIUpdate: { AutoSpinOn } }));
  // The event comes just before the reels are started, so the turbo wish is put off by a timeout;
  // playRound has already forgotten older wishes by then and does not drop it.
  events.on("SPIN", () => {
    update({ SlotState: "Spinning", SpinningBet: bets.bet, UIUpdate: { SpinEnabled: false } });
    // As a touch of the spin button does, once the reels turn.
    if (isTurbo) setTimeout(() => game.want("spin"));
  });
  events.on("BALANCE", (Balance) => update({ Balance }));
  events.on("WIN", (win) =>
    update({
      SlotState: "PrimarySpinGains",
      PrimarySpinGains: win,
      LineWinGains: win,
      AccumulatedSpinGains: win,
    }),
  );

  // With 10 won and 3 played, 7 remain.
  const tellFreeGames = ({ played, won }: FreeGames) =>
    update({
      FreeSpinsUpdate: { InFreeSpins: true, TotalFreeSpins: won, RemainingFreeSpins: won - played },
    });
  // Begins with what has already been won, since a feature may be resumed. When more games are won
  // on the way, the total is already the same and nothing shifts.
  events.on("FREE_GAMES_WON", (freeGames) => {
    freeGamesWin = freeGames.totalWin;
    tellFreeGames(freeGames);
  });
  events.on("FREE_GAME_READY", () => update({ SlotState: "SpinReady" }));
  events.on("FREE_GAME_SPIN", (freeGames) => {
    tellFreeGames(freeGames);
    update({ SlotState: "Spinning", SpinningBet: 0 });
  });
  // The event brings the running total: if it rises from 120 to 150, this game is told as a win of
  // 30.
  events.on("FREE_GAME_PLAYED", ({ totalWin }) => {
    update({
      PrimarySpinGains: totalWin - freeGamesWin,
      UIUpdate: { FeatureWinPanelAmount: totalWin },
    });
    freeGamesWin = totalWin;
  });
  // Only closes the feature; the loop below also listens to this event and closes the round.
  events.on("FREE_GAMES_OVER", () => update({ FreeSpinsUpdate: { InFreeSpins: false } }));
  for (const end of ["READY", "FREE_GAMES_OVER"] as const) {
    // An undefined balance vanishes in JSON.stringify, so a round without a win sends no Balance
    // field.
    events.on(end, ({ balance }) =>
      update({ Balance: balance, SlotState: "SpinReady", UIUpdate: { SpinEnabled: true } }),
    );
  }

  // A type that ends in Rendering stops or resumes the game's time; any other type switches
  // effects and music together.
  const switchPart = (type: string, isOn: boolean) => {
    if (type.endsWith("Rendering")) return setPaused(!isOn);
    switchSound("effects", isOn);
    switchSound("music", isOn);
  };
  const deeds: Record<string, (values: { BetSteps: number[]; SelectedBet: number; type: string }) => void> = {
    SetBetSteps: ({ BetSteps, SelectedBet }) =>
      game.changeBets(() => {
        // Steps of 10, 50 and 200 give limits of 10 and 200. An empty list is skipped, as Math.min
        // of nothing is Infinity. The limits are set before the bet is chosen, so that the choice
        // meets the new ones.
        if (BetSteps.length) bets.limit({ minBet: Math.min(...BetSteps), maxBet: Math.max(...BetSteps) });
        bets.choose(SelectedBet);
      }),
    Spin: () => game.want("spin"),
    TriggerActionOfBlockingDialog: () => game.want("spin"),
    AutoSpinStart: () => game.setAutoplay(true),
    StopAutomaticSpinMechanisms: () => game.setAutoplay(false),
    // Takes effect with the next SPIN event; reels that already turn are not hurried.
    TurboSpinOn: () => {
      isTurbo = true;
    },
    TurboSpinOff: () => {
      isTurbo = false;
    },
    Info: () => paytable.toggle(),
    PauseGame: ({ type }) => switchPart(type, false),
    ResumeGame: ({ type }) => switchPart(type, true),
    Reconnect: () => events.emit("RECONNECT"),
    Exit: () => events.emit("END"),
  };
  return (message: unknown) => {
    if (typeof message !== "string") return;
    const { Action, ...values } = JSON.parse(message);
    // An unknown Action is ignored, and so are inherited names such as toString.
    if (Object.hasOwn(deeds, Action)) deeds[Action]?.(values);
  };
}
