/*
 * Puts the end of the VIP term into a sentence, chosen by whether the player is in the first
 * level. It reads all it needs from the store, so a parent passes at most a look. The outer div
 * sets the colours of the current status, the inner one the look.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { LookOf } from "#styles/looks.ts";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import colours from "./status-colours.module.css";
import classes from "./vip-until.module.css";

/** How long the player keeps the VIP status without buying anything, and what comes then. */
export function VipUntil({ styleCSS = "plain" }: { styleCSS?: LookOf<typeof classes> }) {
  const date = useAppSelector((state) => {
    // A missing end stays falsy instead of being formatted, and the check below relies on that.
    const end = VipSelectors.endOfVipDate(state);
    return end && formatDate(end);
  });
  const status = useAppSelector(selectCurrentStatus);
  const previous = useAppSelector(VipSelectors.previousStatus);
  const isInFirstLevel = useAppSelector(VipSelectors.isInFirstLevel);
  // The sentence needs both values, so nothing is drawn until they are there. This return has to
  // stay below the hooks, which React must meet in the same order on each render.
  if (!date || !previous) return null;
  return (
    <div className={colours[status]}>
      <div className={classes[styleCSS]}>
        {isInFirstLevel
          ? t("vip.points.status.bronze.hint", { date })
          : t("vip.points.status.silver.hint", {
              date,
              vipStatusCurrent: getTitleForVipStatus(status),
              vipStatusPrevious: getTitleForVipStatus(previous),
            })}
      </div>
    </div>
  );
}
