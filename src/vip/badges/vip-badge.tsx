/*
 * Draws a VIP status as a badge, styled by the class named after the status and filled with its
 * title or the caller's own content.
 */
import type { ReactNode } from "react";
import { getLetterSpacingStyleForVipStatus, getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "#styles/icons/vip-badge.module.css";
import type { Looks } from "#styles/looks.ts";

type VipBadgeProps = Pick<Looks<typeof classes>, "styles"> & {
  status: VipStatusKey;
  /**
   * Adds an empty span for the styles to fill; the status "none" never gets it.
   */
  shine?: boolean;
  /** In place of the status's title. */
  children?: ReactNode;
  /**
   * Unless set, only the status's own title is spaced, not the caller's children.
   */
  shouldUseLetterSpacing?: boolean;
};

export function VipBadge({
  status,
  styles = classes,
  shine = false,
  children,
  shouldUseLetterSpacing = !children,
}: VipBadgeProps) {
  const hasTabletLayout = useAppSelector(selectHasTabletLayout);
  // This is false when spacing is off, and is turned into undefined below, as false is no valid
  // style.
  const spacing = shouldUseLetterSpacing && getLetterSpacingStyleForVipStatus(status, hasTabletLayout);
  return (
    <span className={styles[status]}>
      <span style={spacing || undefined}>{children ?? getTitleForVipStatus(status)}</span>
      {shine && status !== "none" && <span />}
    </span>
  );
}
