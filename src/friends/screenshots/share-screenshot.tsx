/*
 * Offers the link of a pinned picture to others, by the share service on a phone and by a row of
 * buttons elsewhere. The platform is asked once, when the module loads, so ShareScreenshot stays
 * the same component between renders.
 */
import { t } from "#core/i18n/i18n.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { ShareService } from "#device/share-service.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { BrowserShareButtons } from "../share/browser-share-buttons.tsx";

type ShareScreenshotProps = { shareUrl: string };

const ShareOnPhone = ({ shareUrl }: ShareScreenshotProps) => (
  <Button onAction={() => ShareService.share(t("email.nativeShare.message"), shareUrl)}>
    {t("popups.share.copy")}
  </Button>
);

const ShareInBrowser = ({ shareUrl }: ShareScreenshotProps) => (
  <BrowserShareButtons inviteLink={shareUrl} shareMessage={t("email.nativeShare.message")} />
);

/** Leads others to the picture. */
export const ShareScreenshot = selectByPlatform(ShareOnPhone, ShareInBrowser, ShareInBrowser);
