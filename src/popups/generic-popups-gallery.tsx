/*
 * Draws each entry of `GENERIC_POPUPS` as its real popup, by way of `resolveGenericPopup`.
 */
import { Specimens } from "#gallery/specimens.tsx";
import type { PopupData, PopupType, UiEntry } from "#overlays/ui-records.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { GENERIC_POPUPS, resolveGenericPopup } from "./generic-popups.ts";

/**
 * Shared by all specimens; the angle brackets show how a title with markup characters is drawn.
 */
const data = {
  gameTitle: "Legend of the Emerald Dragon <Deluxe>",
  email: "support@quillora.example",
  requiredMinimumFillPercentage: 25,
};

const PopupsGallery = () => (
  <Specimens title="Generic popups" of={GENERIC_POPUPS}>
    {(type) => {
      const popup = { type, data } as UiEntry<PopupData, PopupType>;
      // Hands actions back undispatched, though handlers that call `Device` directly still run.
      const props = resolveGenericPopup(popup, (action: unknown) => action as never);
      return props && <PopupTemplate {...props} />;
    }}
  </Specimens>
);

export default PopupsGallery;
