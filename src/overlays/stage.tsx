import { TooltipContainer } from "#chrome/tooltips/tooltip-container.tsx";
import { Popups } from "#popups/popups.tsx";
import { DialogLayer } from "#ui-kit/dialogs/dialog-layer.tsx";
import { Overlays } from "./overlays.tsx";

/** All that lies over the page. */
const Stage = () => (
  <>
    <Overlays />
    <Popups />
    <TooltipContainer />
    <DialogLayer />
  </>
);

export default Stage;
