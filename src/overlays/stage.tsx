import { useEffect } from "react";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { TooltipContainer } from "#chrome/tooltips/tooltip-container.tsx";
import { preloadPictures } from "#device/images/preload-pictures.ts";
import { Popups } from "#popups/popups.tsx";
import { FlyingCoins } from "#ui-kit/balance/flying-coins.tsx";
import { DialogLayer } from "#ui-kit/dialogs/dialog-layer.tsx";
import { Overlays } from "./overlays.tsx";
import { Layer } from "./screens/covers.tsx";

/** All that lies over the page. */
function Stage() {
  useEffect(preloadOfflineMessages, []);
  return (
    <>
      <Layer name="overlay">
        <Overlays />
      </Layer>
      <Layer name="popup">
        <Popups />
      </Layer>
      <TooltipContainer />
      <FlyingCoins />
      <DialogLayer />
    </>
  );
}

/** What tells of a lost network can't be fetched any more when it shows. */
const preloadOfflineMessages = () =>
  preloadPictures(pictureUrl("bg-yellow-no-connection"), pictureUrl("bg-red-error"), pictureUrl("btn-small"));

export default Stage;
