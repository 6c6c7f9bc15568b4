/** A game in its frame, played by a test. */
import { vi } from "vitest";
import type { Supplier } from "#lobby/state/game-records.ts";
import { chooseAdapter } from "./choose-adapter.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { gameWrapperEvents } from "./game-wrapper-events.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";

/**
 * Limits that a test starts from; what it passes as `changes` wins over them.
 */
const limits: GameWrapperStart = {
  desiredMaxBet: 1000,
  desiredMinBet: 10,
  desiredBet: 100,
  defaultBet: 100,
  isMaxBetWarningDisabled: false,
  isSoundEnabled: true,
  minimumBigWinMultiplier: 10,
  uiType: "classic",
  shouldNotSetInitialBetSilently: false,
  savedLogItemCountSetting: 0,
};

/** `story` tells in order what the game was told (`< …`) and what the app has heard of it. */
export function putGameIntoFrame(changes: Partial<GameWrapperStart> = {}, supplier: Supplier = "brassmoor") {
  const start = { ...limits, ...changes };
  document.body.innerHTML = '<iframe id="slot"></iframe>';
  const frame = document.querySelector("iframe")?.contentWindow as Window;
  const story: string[] = [];
  // Nothing reaches the frame itself. Objects are written as JSON, so that texts and objects can
  // be compared in one story.
  vi.spyOn(frame, "postMessage").mockImplementation((message) => {
    story.push(`< ${typeof message === "string" ? message : JSON.stringify(message)}`);
  });
  // Listeners don't run, as the spy takes the place of `emit`. A balance of 7 is told as
  // `CREDITS_UPDATE 7`.
  vi.spyOn(gameWrapperEvents, "emit").mockImplementation((name, ...values) => {
    story.push([name, ...values.map((value) => JSON.stringify(value))].join(" "));
  });

  GameWrapper.start(start);
  GameWrapper.setImplementation(chooseAdapter(start.uiType, supplier));
  return {
    frame,
    /** Gives what follows from the messages. */
    say(...messages: (string | object)[]) {
      // Emptied in place, because both spies go on writing into this same array.
      story.length = 0;
      for (const message of messages) {
        // Objects go out as JSON text, except for `tessaline_play`, whose messages stay objects.
        const isPostedAsItIs = typeof message === "string" || supplier === "tessaline_play";
        const data = isPostedAsItIs ? message : JSON.stringify(message);
        // The source has to be the frame, since messages from other windows are not heard.
        window.dispatchEvent(new MessageEvent("message", { data, source: frame }));
      }
      // A copy, which the next call can't empty.
      return [...story];
    },
    /** Gives what the game is told. */
    hear(command: () => void) {
      story.length = 0;
      command();
      return [...story];
    },
  };
}
