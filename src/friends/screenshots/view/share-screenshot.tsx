/*
 * Offers a screenshot's link for sharing, either with one button that hands it to `ShareService`
 * or with the row of browser buttons. `selectByPlatform` chooses between them once, when the
 * module loads, and both ways send the same message.
 */
import { t } from "#core/i18n/i18n.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { ShareService } from "#device/share-service.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { BrowserShareButtons } from "../../share/browser-share-buttons.tsx";

type ShareScreenshotProps = { shareUrl: string };

const ShareOnPhone = ({ shareUrl }: ShareScreenshotProps) => (
  <TouchClick
    styleCSS="round-share-android"
    onAction={() => ShareService.share(t("email.nativeShare.message"), shareUrl)}
  />
);

const ShareInBrowser = ({ shareUrl }: ShareScreenshotProps) => (
  <BrowserShareButtons inviteLink={shareUrl} shareMessage={t("email.nativeShare.message")} />
);

/** Leads others to the picture. */
export const ShareScreenshot = selectByPlatform(ShareOnPhone, ShareInBrowser, ShareInBrowser);
