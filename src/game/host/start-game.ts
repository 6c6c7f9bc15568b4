/** Runs on the page in the game's frame, and starts the game whose folder the page's address names. */
import "./game-script.ts";
import { readScriptAddress } from "./host-address.ts";

const address = readScriptAddress(new URL(location.href));
if (address) {
  const script = document.createElement("script");
  script.src = address;
  script.onload = () =>
    window.SLOT?.start({
      container: {
        container: "container",
        fullscreen: "fullscreen",
        cheat_container: "d_cheat",
        audio_container: "splayer",
      },
    });
  document.body.append(script);
}
