/** The app's one way to the game in the frame, whichever supplier has made it. */

/** What every supplier's games can be told, each in its own language. */
export interface GameFrameAdapter {
  /** The game draws nothing while something lies over it. Only a change is told. */
  pauseRendering(): void;
  resumeRendering(): void;
  onAppPause(): void;
  stopAutoplay(): void;
  /** Asks a game that has lost its server to try again. */
  reconnect(): void;
  /** Settles when the game has closed its session. */
  stop(): Promise<void>;
  toggleSound(isOn: boolean): void;
  changeGambleSetting(isOn: boolean): void;
}

/** That of the game in the frame; nothing before the first one. */
let adapter: GameFrameAdapter | undefined;

export const GameWrapper = {
  setAdapter(newAdapter: GameFrameAdapter) {
    adapter = newAdapter;
  },
  pauseRendering: () => adapter?.pauseRendering(),
  resumeRendering: () => adapter?.resumeRendering(),
  onAppPause: () => adapter?.onAppPause(),
  stopAutoplay: () => adapter?.stopAutoplay(),
  reconnect: () => adapter?.reconnect(),
  stop: async () => adapter?.stop(),
  toggleSound: (isOn: boolean) => adapter?.toggleSound(isOn),
  changeGambleSetting: (isOn: boolean) => adapter?.changeGambleSetting(isOn),
};
