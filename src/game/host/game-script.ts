/** What the script of a game package puts on its page. */
export interface GameScript {
  /** Ids of the page's elements. */
  start(elements: {
    container: { container: string; fullscreen: string; cheat_container: string; audio_container: string };
  }): void;
  pauseRendering?(): void;
  resumeRendering?(): void;
}

declare global {
  interface Window {
    SLOT?: GameScript;
  }
}
