/*
 * Tells the player that the number of friends who count for the bonus is reached. Whether it
 * applies is for the caller to decide.
 */
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "./max-friends-reached.module.css";

interface MaxFriendsReachedHintProps {
  /**
   * Read only for a VIP player, whose text names the level as well as the number.
   */
  currentVipStatus: VipStatusKey;
  currentMaxFriends: number;
  isVip: boolean;
}

export const MaxFriendsReachedHint = ({
  currentVipStatus,
  currentMaxFriends: number,
  isVip,
}: MaxFriendsReachedHintProps) => (
  <p className={classes.reached}>
    {isVip
      ? t("overlays.timedBonus.maxBonusFriends.hint.vip", {
          number,
          vipLevel: getTitleForVipStatus(currentVipStatus),
        })
      : t("overlays.timedBonus.maxBonusFriends.hint", { number })}
  </p>
);
