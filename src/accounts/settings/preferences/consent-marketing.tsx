/*
 * Shows whether marketing consent is given and one button to change it. It holds no state and
 * reads no store: the caller passes the answer and decides what the button does in either case.
 */
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./consent-marketing.module.css";

type ConsentMarketingProps = {
  title: string;
  hasAcceptedLatestMarketingConsent: boolean;
  onAction: () => void;
};

/** Whether the player gets personal offers, and the way to change that. */
export function ConsentMarketing({
  title,
  hasAcceptedLatestMarketingConsent,
  onAction,
}: ConsentMarketingProps) {
  // One word picks the CSS class and both texts, so they can't disagree. With true, the title key
  // is "overlays.preferences.marketing.subscribed.title".
  const look = hasAcceptedLatestMarketingConsent ? "subscribed" : "unsubscribed";
  return (
    <div>
      <div className={classes.header}>
        <h3>{title}</h3>
        <div className={classes[look]}>{t(`overlays.preferences.marketing.${look}.title`)}</div>
      </div>
      <div className={classes.row}>
        <p>{t(`overlays.preferences.marketing.${look}.description`)}</p>
        <TouchClick styleCSS="round-marketing-consent" onAction={onAction} />
      </div>
    </div>
  );
}
