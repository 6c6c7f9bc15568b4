/*
 * Turns a hint type into its words and the action behind its button. Most types have fixed texts
 * and open one overlay, popup or page. The two hints for players without VIP share a branch and
 * differ in headline and shop type, while the two for VIP players share one that takes its figures
 * from the next VIP level. Nothing is dispatched until the returned action is called.
 */
import type { ReactNode } from "react";
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { formatMinutesToHours } from "#core/i18n/formats.ts";
import { phrase, t } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import type { TimedBonusBoxType } from "./timed-bonus-box-selectors.ts";
import { VipLabelBadge } from "./vip-label-badge.tsx";

interface Hint {
  headline: string;
  /**
   * A node and not a string, because the upgrade hints set a badge into their sentence.
   */
  text: ReactNode;
  button: string;
  act: () => void;
}

/** What a hint says, and where it leads. */
export function useTimedBonusHint(boxType: TimedBonusBoxType): Hint {
  const dispatch = useAppDispatch();
  // Only the upgrade hints use it, but a hook has to run on every render, so it can't move into
  // their case.
  const nextVipLevel = useAppSelector(VipSelectors.nextLevel);

  // Every case returns and there is no default, so under strict checks a new hint type without a
  // case here is a compile error.
  switch (boxType) {
    case "facebook":
      return {
        headline: t("overlays.timedBonus.teaser.fanpage.headline"),
        text: t("overlays.timedBonus.teaser.fanpage.text"),
        button: t("overlays.facebook.title"),
        act: () => dispatch(HelpLinks.openFacebookFanPage()),
      };
    case "hotDeal":
      return {
        headline: t("overlays.timedBonus.teaser.hotDeal.headline"),
        text: t("overlays.timedBonus.teaser.hotDeal.text"),
        button: t("overlays.timedBonus.teaser.hotDeal.button"),
        act: () => dispatch(UiActions.showPopup("shop-hot-deal")),
      };
    case "invite":
      return {
        headline: t("overlays.timedBonus.teaser.friends.invite.headline"),
        text: t("overlays.timedBonus.teaser.friends.invite.subheadline"),
        button: t("common.invite"),
        act: () => dispatch(PlayerProfileThunks.showOverlayWithFriendsTab("find")),
      };
    case "inactiveFriends":
      return {
        headline: t("overlays.timedBonus.teaser.friends.reactivate.headline"),
        text: t("overlays.timedBonus.teaser.friends.reactivate.text"),
        button: t("common.letsgo"),
        // The same overlay as for "invite", opened at the tab of inactive friends.
        act: () => dispatch(PlayerProfileThunks.showOverlayWithFriendsTab("inactive")),
      };
    case "team":
      return {
        headline: t("overlays.timedBonus.teaser.team.headline"),
        text: t("overlays.timedBonus.teaser.team.text"),
        button: t("overlays.timedBonus.teaser.team.button"),
        act: () => dispatch(TeamUiThunks.showTeamOverlay("team")),
      };
    case "shortenWaitingTimeNoVIP":
    case "moreFriendsBonusNoVIP": {
      const isAboutTime = boxType === "shortenWaitingTimeNoVIP";
      // The popup is the one that "hotDeal" opens as well; here the shop type goes along to tell
      // which benefit the player came for.
      const shopType = isAboutTime ? "TIMED_BONUS_DEAL_TIME" : "TIMED_BONUS_DEAL_FRIENDS";
      return {
        headline: t(`overlays.timedBonus.teaser.vip.${isAboutTime ? "time" : "friends"}.headline`),
        text: t("overlays.timedBonus.teaser.vip.text"),
        button: t("overlays.timedBonus.teaser.vip.button"),
        act: () => dispatch(UiActions.showPopup("shop-hot-deal", { shopType })),
      };
    }
    case "shortenWaitingTimeVIP":
    case "moreFriendsBonusVIP": {
      // The fallbacks count only when there is no next level. The selector doesn't choose these
      // hints then, but a caller may pass the type directly. With a next level of 180 minutes and
      // 8 friends, the time hint formats 180 as hours and the other one shows 8.
      const { key = "none", timedBonusIntervalMinutes = 0, timedBonusMaxFriends = 0 } = nextVipLevel ?? {};
      return {
        headline:
          boxType === "shortenWaitingTimeVIP"
            ? t("overlays.timedBonus.teaser.vip.upgrade.time.headline", {
                hours: formatMinutesToHours(timedBonusIntervalMinutes),
              })
            : t("overlays.timedBonus.teaser.vip.upgrade.friends.headline", { number: timedBonusMaxFriends }),
        text: replaceTokensWithComponents(phrase("overlays.timedBonus.teaser.vip.upgrade.text"), {
          vipLevel: { component: VipLabelBadge, props: { nextVipLevelKey: key } },
        }),
        button: t("popups.tooLittleMoney.shop"),
        act: () => dispatch(ShopOverlayActions.showCoinpacks()),
      };
    }
  }
}
