/** The app's one way to the game in the frame, whichever supplier has made it. */
import { GameWrapperNetworkEvents } from "#device/network-events.ts";
import type { GameFrameAdapter, GameFrameAdapterClass } from "./game-frame-adapter.ts";
import { gameWrapperEvents } from "./game-wrapper-events.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";
import { gameWindowOf } from "./slot-frame.ts";
import { isSoundMessage, playSoundMessage } from "./sound-proxy.ts";
import { hasUncollectedCredits } from "./uncollected-credits.ts";

/** Time for the game to tell its own server that it ends. */
const CLOSING_DELAY_MS = 500;

/** What the game that is entered may do. New limits change it, so that they hold however far the game has come. */
let start: GameWrapperStart | undefined;
/** Nothing until it is known where the game lies. */
let game: GameFrameAdapter | undefined;
/** The folder of the game's package, with a slash at its end. */
let baseDir = "";

function receive(message: MessageEvent<unknown>) {
  const sender = gameWindowOf(message);
  if (!sender) return;
  if (isSoundMessage(message.data)) playSoundMessage(message.data, baseDir);
  else game?.receive(message.data, sender);
}

export const GameWrapper = {
  on: gameWrapperEvents.on,
  once: gameWrapperEvents.once,
  off: gameWrapperEvents.off,

  /** Once, when the app starts. */
  initialize() {
    GameWrapperNetworkEvents.on("ONLINE", () => game?.reconnect());
    GameWrapperNetworkEvents.on("OFFLINE", () => game?.lockUserInterface?.());
  },

  /** A game is entered; the game server has yet to say where it lies. */
  start(newStart: GameWrapperStart) {
    start = newStart;
    game = undefined;
    window.addEventListener("message", receive);
  },
  /** Before the frame gets the game's address. Without an adapter nobody speaks with the game. */
  setImplementation(Adapter: GameFrameAdapterClass | undefined) {
    if (start && Adapter) game = new Adapter(start);
  },
  setBaseDir(newBaseDir: string) {
    baseDir = newBaseDir;
  },
  removeMessageListener: () => window.removeEventListener("message", receive),
  /** GAME_CLOSE tells when the game may be taken away. */
  doStop() {
    game?.doStop();
    setTimeout(() => gameWrapperEvents.emit("GAME_CLOSE"), CLOSING_DELAY_MS);
  },
  reconnect: () => game?.reconnect(),
  /** Nothing while the game in play has its server. */
  getConnectionLoss: () => game?.connectionLoss,
  getContentWindow: () => game?.getContentWindow(),
  hasUncollectedCredits,

  setBet: (totalBet: number, silent = false) => game?.setBet(totalBet, silent),
  setMaxBet(totalBet: number) {
    if (totalBet <= 0) return;
    if (start) start.desiredMaxBet = totalBet;
    game?.setMaxBet(totalBet);
  },
  setMinBet(totalBet: number) {
    if (start) start.desiredMinBet = totalBet;
    game?.setMinBet?.(totalBet);
  },
  setBetSteps: (totalBets: readonly number[]) => game?.setBetSteps?.(totalBets),
  refreshBalance: () => game?.refreshBalance?.(),

  startSpin: () => game?.startSpin?.(),
  startAutoplay: (isFast = false) => game?.startAutoplay?.(isFast),
  stopAutoplay: () => game?.stopAutoplay(),
  /** While the player holds the spin button. */
  enableTurboSpin: () => game?.enableTurboSpin?.(),
  disableTurboSpin: () => game?.disableTurboSpin?.(),
  collect: () => game?.collect?.(),
  gamble: () => game?.gamble?.(),
  changeGambleSetting: (isOn: boolean) => game?.changeGambleSetting?.(isOn),

  togglePaytable: () => game?.togglePaytable(),
  paytableBack: () => game?.paytableBack?.(),
  paytableNext: () => game?.paytableNext?.(),
  toggleGameMenu: () => game?.toggleGameMenu?.(),
  openRulesPage: () => game?.openRulesPage?.(),

  toggleSound: (isOn: boolean) => game?.toggleSound(isOn),
  onAppPause() {
    game?.onAppPause();
    game?.stopAutoplay();
  },
  pauseRendering: () => game?.pauseRendering(),
  resumeRendering: () => game?.resumeRendering(),
};
