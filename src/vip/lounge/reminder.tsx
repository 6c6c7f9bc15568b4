import { ReminderBar } from "#bonuses/timed/reminder-bar.tsx";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { getCurrentVipPointsText, getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { VipUntil } from "../badges/vip-until.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import classes from "./reminder.module.css";
import { ReminderText } from "./reminder-text.tsx";

/** Until when the status holds, and what matters most now. */
export function Reminder({ isInLastLevel }: { isInLastLevel: boolean }) {
  const isAboutToExpire = useAppSelector((state) => state.get("vip").get("isAboutToExpire"));
  const hasNoCashBack = useAppSelector(
    (state) => VipSelectors.selectCurrentLevel(state)?.cashBackPercent === 0,
  );
  return (
    <div className={classes.reminder}>
      {!isAboutToExpire && <Title withPoints={isInLastLevel} />}
      <VipUntil styleCSS={isAboutToExpire ? "icon-warning" : "icon-info"} />
      <div className={classes.bar}>
        <ReminderBar styleCSS="vip">
          <ReminderText />
        </ReminderBar>
        {hasNoCashBack && (
          <TooltipPosition type="VIP_LEVEL_CASHBACK">
            <span className={classes.questionmark} />
          </TooltipPosition>
        )}
      </div>
    </div>
  );
}

function Title({ withPoints }: { withPoints: boolean }) {
  const vipCurrentTitle = getTitleForVipStatus(useAppSelector(selectCurrentStatus));
  const points = useAppSelector((state) => state.get("vip").get("status")?.points ?? 0);
  return (
    <h2>
      {t("overlays.profile.vip.congratulations", { vipCurrentTitle })}
      {withPoints && ` ${getCurrentVipPointsText(points)}.`}
    </h2>
  );
}
