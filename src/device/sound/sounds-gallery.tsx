/*
 * Gallery page with buttons that play the app's sounds.
 */
import appSounds from "virtual:app-sounds";
import { Specimens } from "#gallery/specimens.tsx";
import round from "#styles/buttons/round.module.css";
import { SoundPlayer } from "./sound-player.ts";

// Without this call no touch would open the web player's speaker, and the buttons would stay
// silent.
SoundPlayer.initialize(false);

export default function SoundsGallery() {
  return (
    <Specimens title="Sounds" of={appSounds}>
      {(name) => (
        <button
          type="button"
          className={round["round-video"]}
          onClick={() => SoundPlayer.playAppSound(name)}
        />
      )}
    </Specimens>
  );
}
