/*
 * Shows one notice whose type picks its title and text, and turns it red for "cancelled" only. The
 * OK button hides the popup with the same type that it was opened with, and changes nothing about
 * the payment itself.
 */
import {
  getPurchaseProcessingBrowserText,
  getPurchaseProcessingBrowserTitle,
} from "#core/i18n/text-builders.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";

/** A payment that takes a while, or that the player has called off at the bank. */
export default function PurchaseProcessingBrowserPopup({ type }: PopupProps<"purchase-processing-browser">) {
  const dispatch = useAppDispatch();
  return (
    <PopupTemplate
      styleCSS={type === "cancelled" ? "popup-red-error" : undefined}
      titleKey={getPurchaseProcessingBrowserTitle(type)}
      messageKey={getPurchaseProcessingBrowserText(type)}
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("purchase-processing-browser", { type }))}
    />
  );
}
