/*
 * Tells a blocked player the reason, the end of the block and the id to quote, as far as the
 * server has sent them, and offers a way to write to support.
 */
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { formatDate, formatTime } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { selectUserBlockedErrorData } from "../bootup-state.ts";
import { MessagePage } from "./message-page.tsx";
import classes from "./user-blocked.module.css";

export default function UserBlocked() {
  const dispatch = useAppDispatch();
  // Without any data the page still renders: the reason and the id are left out, and the block
  // reads as permanent.
  const { reason, blockedUntil, supportId } = useAppSelector(selectUserBlockedErrorData) ?? {};
  // Stays undefined or empty when no date was sent, which below selects the words for a permanent
  // block.
  const end = blockedUntil && new Date(blockedUntil);
  const button = (
    <Button styleCSS="medium" onAction={() => dispatch(contactSupport("BLOCKED", { blockReason: reason }))}>
      {t("block.inquiry")}
    </Button>
  );
  return (
    <MessagePage title={t("block.title")} button={button}>
      <dl className={classes.description}>
        {reason && (
          <>
            <dt>{t("block.reason")}</dt>
            <dd>{reason}</dd>
          </>
        )}
        <dt>{t("block.end")}</dt>
        <dd>{end ? `${formatDate(end)} ${formatTime(end)}` : t("block.permanent")}</dd>
        {supportId && (
          <>
            <dt>{t("block.userId")}</dt>
            <dd>{supportId}</dd>
          </>
        )}
      </dl>
      <div className={classes["support-info"]}>{t("block.information")}</div>
    </MessagePage>
  );
}
