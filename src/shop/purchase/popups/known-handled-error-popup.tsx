/*
 * Tells the player that the shop can't sell, with a general text chosen by the kind of error and
 * the raw reason below it. Its button hides the popup and hands back the same data it was opened
 * with.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { UNAVAILABLE_CURRENCY } from "../purchase-errors.ts";
import classes from "./known-handled-error-popup.module.css";

/** The store can't sell now. It says why in its own words, which help those whom the player asks. */
export default function KnownHandledErrorPopup(props: PopupProps<"known-handled-error">) {
  const { errorMessage, shopType } = props;
  const dispatch = useAppDispatch();
  // Only the beginning is compared, so the message may go on with details. Without a message this
  // is undefined, and the general error text is shown.
  const isForGood = errorMessage?.startsWith(UNAVAILABLE_CURRENCY);
  return (
    <PopupTemplate
      styleCSS="popup-red-error"
      titleKey="error.title"
      message={
        <>
          {t(isForGood ? "overlays.shop.error.noStore" : "overlays.shop.error")}
          {errorMessage && <span className={classes.reason}>{errorMessage}</span>}
        </>
      }
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("known-handled-error", { errorMessage, shopType }))}
    />
  );
}
