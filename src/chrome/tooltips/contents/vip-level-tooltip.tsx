/*
 * Shows the benefits of one VIP level, with a link that opens the VIP lounge at its benefits. The
 * level arrives as a prop and is not read from the store; only the link needs the store, to
 * dispatch.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { getVipBenefitText, getVipLevelBenefits } from "#vip/benefits/vip-benefits.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./vip-level-tooltip.module.css";

type VipLevelTooltipProps = {
  immutableVipLevel: VipLevelRecord;
  isCurrentLevel: boolean;
  labelAlignment: TooltipAlignment;
};

/**
 * The caller decides whether this is the player's own level. If not, the title names the level
 * through its key; the list is built the same way in both cases.
 */
export function VipLevelTooltip({
  immutableVipLevel: level,
  isCurrentLevel,
  labelAlignment,
}: VipLevelTooltipProps) {
  const dispatch = useAppDispatch();
  // The benefit itself serves as the React key, so a level must not list the same one twice.
  return (
    <Label styleCSS={labelAlignment}>
      <h2>
        {isCurrentLevel
          ? t("vip.shop.status.tooltip.title")
          : t("vip.shop.nextstatus.tooltip.title", { vipLevel: getTitleForVipStatus(level.key) })}
      </h2>
      <ul className={classes.benefits}>
        {getVipLevelBenefits(level).map((benefit) => (
          <li key={benefit}>
            <Markup {...getVipBenefitText(level, benefit)} />
          </li>
        ))}
      </ul>
      <div className={classes["show-more"]}>
        <TouchClick nodeName="span" onAction={() => dispatch(VipThunks.showLoungeOverlay("benefits"))}>
          {t("overlays.friends.showMore")}
        </TouchClick>
      </div>
    </Label>
  );
}
