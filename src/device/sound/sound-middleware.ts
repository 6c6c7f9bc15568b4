/** Mutes, pauses and stops sounds as the app's life and the player's wish demand. */
import { isAction } from "@reduxjs/toolkit";
import { actionTable } from "#core/state/action-table.ts";
import type { AppMiddleware, RootState } from "#core/store/root-state.ts";
import {
  resetPreventDefaultAppResume,
  systemAppPause,
  systemAppResumeStart,
} from "#core/system/system-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { PreferencesSlice, selectPreference } from "#game/session/preferences-state.ts";
import { LocalGameFiles } from "../local-games/local-game-files.ts";
import { splashScreenHide, splashScreenShow } from "../splash-screen-actions.ts";
import { SoundPlayer } from "./sound-player.ts";

export const soundMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    if (isAction(action)) react(getState(), action);
    return result;
  };

const applySoundPreference = (state: RootState) =>
  selectPreference("soundEffects")(state) ? SoundPlayer.unmute() : SoundPlayer.mute();

const react = actionTable<RootState>((on) => {
  on(splashScreenShow, () => SoundPlayer.mute());
  on(splashScreenHide, applySoundPreference);
  on(systemAppPause, () => SoundPlayer.pause());
  on([resetPreventDefaultAppResume, systemAppResumeStart], () => SoundPlayer.resume());
  on(PreferencesSlice.actions.toggle, (state, { key }) => {
    if (key === "soundEffects") applySoundPreference(state);
  });

  on(GamePlayActions.enter, (state, { gameId }) => {
    // Until its frame was gone, the last game may have begun another sound.
    SoundPlayer.stopAllGameSounds();
    const version = state.get("localGame").get("versions").get(gameId);
    // Games that run from the network have no folder, and nothing to play in that of the last one.
    SoundPlayer.setLocalGamePath(version ? LocalGameFiles.getPath(version.folderName) : "");
  });
  // Whoever goes straight on to another game leaves this one without a farewell.
  on([GamePlayActions.leaveStart, GamePlayActions.leaveSuccess], () => SoundPlayer.stopAllGameSounds());
});
