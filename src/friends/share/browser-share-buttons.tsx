/*
 * Draws a row of buttons that copy a link or share it by email, Facebook or X. Copying is handled
 * here and remembered for the button's look and text; the other three go through `shareOn`.
 */
import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { writeToClipboard } from "#device/clipboard.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./browser-share-buttons.module.css";
import { shareOn } from "./share-on-page.ts";

type BrowserShareButtonsProps = { inviteLink?: string; shareMessage: string };

/** What a browser has in the place of a share sheet. */
export function BrowserShareButtons({ inviteLink, shareMessage }: BrowserShareButtonsProps) {
  const [copied, setCopied] = useState(false);
  // Without a link there is nothing to share, so the whole row is left out. The hook above has to
  // run before this return.
  if (!inviteLink) return null;
  // The button changes to "copied" once the clipboard has taken the link. A refusal is swallowed,
  // and the button stays as it was.
  const copy = () =>
    writeToClipboard(inviteLink).then(
      () => setCopied(true),
      () => {},
    );
  // Returns a handler and shares nothing yet: `share("x")` runs during the render, the function it
  // gives back on a tap.
  const share = (target: Parameters<typeof shareOn>[0]) => () => shareOn(target, shareMessage, inviteLink);
  return (
    <div className={classes.row}>
      <ShareButton look={copied ? "copy-done" : "copy"} onAction={copy}>
        {t(copied ? "popups.share.copied" : "popups.share.copy")}
      </ShareButton>
      <ShareButton look="email" onAction={share("email")}>
        {t("popups.login.email")}
      </ShareButton>
      <ShareButton look="facebook" onAction={share("facebook")}>
        Facebook
      </ShareButton>
      <ShareButton look="x" onAction={share("x")}>
        X
      </ShareButton>
    </div>
  );
}

type ShareButtonProps = {
  look: "copy" | "copy-done" | "email" | "facebook" | "x";
  onAction: () => void;
  children: ReactNode;
};

const ShareButton = ({ look, onAction, children }: ShareButtonProps) => (
  <TouchClick nodeName="div" onAction={onAction}>
    <div className={classes[look]} />
    {children}
  </TouchClick>
);
