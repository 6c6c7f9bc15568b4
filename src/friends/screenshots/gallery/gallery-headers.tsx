/*
 * Holds the texts that stand above the gallery's pictures, one header for each tab, and the
 * message that takes the place of an empty list. They keep no state: the words come from
 * translation keys, the pinwall's maximum from the settings and its current amount from the
 * gallery.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import classes from "./gallery-headers.module.css";

export const MyDeviceHeader = () => (
  <header className={classes.header}>
    <h1>{t("overlays.screenshotPinwall.localImages.header")}</h1>
    <p>{t("overlays.screenshotPinwall.localImages.subHeader1")}</p>
    <p>{t("overlays.screenshotPinwall.localImages.subHeader2.upvotes")}</p>
  </header>
);

/** The amount isn't known before the server has told it. */
export function PinwallHeader({ currentScreenshotAmount }: { currentScreenshotAmount?: number }) {
  // Only undefined counts as unknown, so an amount of 0 is shown as a number. Until then a
  // no-break space keeps the line from collapsing, and the header doesn't jump when the text
  // arrives.
  const { maxScreenshotsPerUser } = useAppSelector(selectSettings).screenshotPinwall;
  return (
    <header className={classes.header}>
      <h1 className={classes.plate}>{t("overlays.screenshotPinwall.pinwall.header.uppercase")}</h1>
      <p>
        {currentScreenshotAmount === undefined
          ? "\u00a0"
          : t("overlays.screenshotPinwall.pinwall.subHeader", {
              current: currentScreenshotAmount,
              total: maxScreenshotsPerUser,
            })}
      </p>
    </header>
  );
}

/** Tells how pictures get here. */
export const EmptyGallery = () => (
  <div className={classes.empty}>
    <h2>{t("overlays.screenshotPinwall.localImages.empty.body1")}</h2>
    <p>
      <Markup
        text="overlays.screenshotPinwall.localImages.empty.body2"
        spans={{ buttonIcon: () => <IconSolid key="camera" styleCSS="camera" /> }}
      />
    </p>
    <p>
      <Markup
        text="overlays.screenshotPinwall.localImages.empty.body3"
        spans={{
          // The icons are handed over as functions, each with a fixed key, which React needs to
          // tell elements apart within a list.
          pinIcon: () => <IconSolid key="pin" styleCSS="pin" />,
          likeIcon: () => <IconSolid key="like" styleCSS="like" />,
        }}
      />
    </p>
  </div>
);
