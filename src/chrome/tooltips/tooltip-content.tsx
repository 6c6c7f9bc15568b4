/*
 * Turns a registered tooltip into the bubble that shows it. The type of the registration selects
 * the branch and, with it, the shape of its data. Tooltips with markup, a sheet or store data of
 * their own go to a component; those with a single sentence go through the local label helper.
 * Types without a case fall through to plainTexts, which maps them straight to a text key. The
 * registered alignment is handed on wherever the bubble can be turned.
 */
import type { ReactElement } from "react";
import { SPACE } from "#core/constants.ts";
import { phrase, t } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import { getHelpForBenefit } from "#core/i18n/text-builders.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { MissionOverviewPoints } from "#teams/missions/mission-overview-points.tsx";
import { SupportId } from "#ui-kit/badges/support-id.tsx";
import { DailyBonusTooltip } from "./contents/daily-bonus-tooltip.tsx";
import { FriendsListTooltip } from "./contents/friends-list-tooltip.tsx";
import { GameStartButton } from "./contents/game-start-button.tsx";
import { GameTitleBarXpTooltip } from "./contents/game-title-bar-xp-tooltip.tsx";
import { HighrollerLevelProgressTooltip } from "./contents/highroller-level-progress-tooltip.tsx";
import { HighrollerLevelsXpTooltip } from "./contents/highroller-levels-xp-tooltip.tsx";
import { LobbyTeamUnlockedTooltip } from "./contents/lobby-team-unlocked-tooltip.tsx";
import { LobbyTimedBonusButtonTooltip } from "./contents/lobby-timed-bonus-button-tooltip.tsx";
import { MissionLobbyIndicator } from "./contents/mission-lobby-indicator.tsx";
import { MissionOverviewGoals } from "./contents/mission-overview-goals.tsx";
import { NameInputRequiredTooltip } from "./contents/name-input-required-tooltip.tsx";
import { PartnerAppsTooltip } from "./contents/partner-apps-tooltip.tsx";
import { PiggyBankTooltip } from "./contents/piggy-bank-tooltip.tsx";
import { SlotTourGoalTooltip } from "./contents/slot-tour-goal-tooltip.tsx";
import { SpecialTourTooltip } from "./contents/special-tour-tooltip.tsx";
import { TeamLeagueFirstContributionTooltip } from "./contents/team-league-first-contribution-tooltip.tsx";
import { TeamLeaguePointsTooltip } from "./contents/team-league-points-tooltip.tsx";
import { VipLevelTooltip } from "./contents/vip-level-tooltip.tsx";
import { Label } from "./label.tsx";
import type { TooltipRegistration, TooltipType } from "./tooltip-records.ts";

/**
 * Tooltips that need nothing but a fixed text: adding one takes an entry here and no case below.
 * The satisfies clause rejects keys that are no tooltip type and values that are no plain text
 * key, while "as const" keeps the exact keys for the lookup in the default branch. A type that has
 * a case below would never reach its entry here.
 */
const plainTexts = {
  MYSTERY: "game.tooltip.mysteryBonus.description",
  VIP_BONUS_READY: "lobby.tooltip.vip.monthlyBonus",
  AGE_GATE_INVALID: "pages.ageGate.error.description",
  SHOP_NEW_LEVEL: "shop.tooltip.newLevel",
  PREFERENCES_PROFILE_FRIEND_APPEARANCE: "overlays.preferences.account.userProfile.tooltip.appearance",
  PARTNER_APPS_VIP: "overlays.partnerApps.vipBox.tooltip",
  PARTNER_APPS_MOBILE_ONLY: "overlays.partnerApps.infoTextBrowser",
  PARTNER_APPS_TITLE: "overlays.partnerApps.infoText",
  AVATAR_DROPS: "overlays.avatars.drop.tooltip",
  TEAM_MISSIONS_CREATE_TEAM_FOR_FREE: "overlays.teamMissionsNoMember.create.free.tooltip",
  TEAM_MISSIONS_MEMBERS_MEMBER_COUNT: "overlays.teamMissionsOverview.team.size.tooltip",
  TEAM_MISSIONS_MEMBERS_USER_LEVEL: "overlays.teamMissionsOverview.team.memberLevels.tooltip",
  TEAM_MISSIONS_MEMBERS_ACTIVITY: "overlays.teamMissionsOverview.team.activity.tooltip",
  TEAM_MISSIONS_MEMBERS_MISSION_POINTS: "overlays.teamMissionsOverview.team.missionPoints.tooltip",
  TEAM_MISSIONS_BONUS_PERCENTAGE: "overlays.teamMissionsOverview.mission.ranking.share.tooltip",
  TEAM_LEAGUES_SEASON_BONUS: "overlays.teamLeagues.divisionOverview.bonus.tooltip",
  VIP_LEVEL_CASHBACK: "vip.benefit.cashback.help",
  ARCADE_REWARD_POOL: "overlays.ArcadeRoom.rewardpool.tooltip",
  PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE: "browserPayment.tooltipCountry",
  PURCHASE_PAYMENT_DETAILS_REASON_FOR_DATA_COLLECTION: "browserPayment.tooltipInfo",
} as const satisfies { [Type in TooltipType]?: PlainTextKey };

/** What a tooltip says, in its bubble. */
export function TooltipContent({ tooltip }: { tooltip: TooltipRegistration }): ReactElement {
  // Only the alignment is taken out; the tooltip stays whole, so that each case narrows its data
  // along with its type.
  const { alignment: labelAlignment } = tooltip;
  // Gives no sheet, so these texts get Label's default look.
  const label = (text: string) => <Label styleCSS={labelAlignment}>{text}</Label>;
  switch (tooltip.type) {
    case "GAME_START_BUTTON":
      return <GameStartButton labelAlignment={labelAlignment} />;
    case "GAME_MAX_BET_BUTTON":
      return label(t("game.maxBet.tooltip"));
    case "GAME_TITLE_BAR_XP":
      return <GameTitleBarXpTooltip labelAlignment={labelAlignment} />;
    // This arrow bubble and the next have a fixed direction, so the registered alignment is not
    // passed.
    case "LOBBY_TIMED_BONUS_BUTTON":
      return <LobbyTimedBonusButtonTooltip />;
    case "LOBBY_TEAM_UNLOCKED":
      return <LobbyTeamUnlockedTooltip />;
    // Two types share one component, which picks its text by the type it is given.
    case "TEAM_MISSIONS_FIRST_CONTRIBUTION":
    case "TEAM_MISSIONS_MISSION_FAILED":
      return <MissionLobbyIndicator type={tooltip.type} labelAlignment={labelAlignment} />;
    case "TEAM_LEAGUE_FIRST_CONTRIBUTION":
      return <TeamLeagueFirstContributionTooltip labelAlignment={labelAlignment} />;
    // The component finds the goal in the store and draws nothing if the current game has none.
    case "SLOT_TOUR_GOAL":
      return <SlotTourGoalTooltip labelAlignment={labelAlignment} />;
    // The warning consists of two phrases, joined here with a space between them.
    case "VIP_DOWNGRADE_WARNING":
      return label(t("lobby.tooltip.vip.warning.part1") + SPACE + t("lobby.tooltip.vip.warning.part2"));
    case "HIGHROLLER_LEVEL_PROGRESS":
      return <HighrollerLevelProgressTooltip data={tooltip.data} labelAlignment={labelAlignment} />;

    // The data goes to the translation whole, as the values for the placeholders; its field names
    // must therefore match those in the text.
    case "FRIENDS_LIST_INACTIVE_POKED":
      return (
        <FriendsListTooltip
          labelAlignment={labelAlignment}
          description={t("overlays.friends.inactive.tooltip.pokedFriend", tooltip.data)}
        />
      );
    // The level comes with the registration, so the bubble can describe a level other than the
    // player's own.
    case "VIP_LEVEL_BENEFITS":
      return (
        <VipLevelTooltip
          immutableVipLevel={tooltip.data.vipLevel}
          isCurrentLevel={tooltip.data.isCurrentLevel}
          labelAlignment={labelAlignment}
        />
      );
    // The four share one component, which gets the type to tell them apart and the id of the bonus
    // from the data.
    case "DAILY_BONUS_XP":
    case "DAILY_BONUS_LOGIN_STREAK":
    case "DAILY_BONUS_FRIENDS":
    case "DAILY_BONUS_VIP":
      return (
        <DailyBonusTooltip
          type={tooltip.type}
          bonusId={tooltip.data.bonusId}
          labelAlignment={labelAlignment}
        />
      );
    case "DAILY_BONUS_PARTNER_APPS":
      return <PartnerAppsTooltip labelAlignment={labelAlignment} />;
    // Unlike the case above, this text has placeholders, filled from the registered data.
    case "PARTNER_APPS_DAILY_BONUS":
      return label(t("overlays.partnerApps.dailyBonusBox.tooltip", tooltip.data));
    // The message is made by whoever registers the tooltip and is shown as it comes, without a
    // translation here.
    case "TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR":
      return (
        <NameInputRequiredTooltip labelAlignment={labelAlignment} description={tooltip.data.description} />
      );
    // The alignment comes after the spread, so it wins over a field of the same name in the data.
    case "TEAM_MISSIONS_MISSION_OVERVIEW_GOALS":
      return <MissionOverviewGoals {...tooltip.data} labelAlignment={labelAlignment} />;
    case "TEAM_MISSIONS_MISSION_OVERVIEW_MEMBER_LEFT":
      return label(t("overlays.teamMissionsOverview.mission.ranking.memberLeft.tooltip", tooltip.data));
    // The data calls the level teamLevel, while the component takes it as level.
    case "TEAM_MISSIONS_POINTS":
      return (
        <MissionOverviewPoints
          labelAlignment={labelAlignment}
          level={tooltip.data.teamLevel}
          maxPoints={tooltip.data.maxPoints}
        />
      );
    // The id is a component in the middle of a sentence, so the phrase's supportId token is
    // replaced with an element and not with text. TooltipContainer listens for touches on the
    // blocker alone for this type, so that a touch inside the bubble leaves it open and the id can
    // be copied.
    case "TERMS_AND_CONDITIONS_SUPPORT_ID":
      return (
        <Label styleCSS={labelAlignment}>
          <p>
            {replaceTokensWithComponents(phrase("termsAndConditions.tooltip.description"), {
              supportId: {
                component: SupportId,
                props: { id: tooltip.data.supportId, shouldUseBrackets: true },
              },
            })}
          </p>
        </Label>
      );
    // This case and the next differ only in their text; both use the piggy bank's bubble.
    case "PIGGY_BANK_FILL_LEVEL":
      return (
        <PiggyBankTooltip
          labelAlignment={labelAlignment}
          description={t("overlays.piggyBank.tooltip.tutorial")}
        />
      );
    case "PIGGY_BANK_NEW_LEVEL":
      return (
        <PiggyBankTooltip
          labelAlignment={labelAlignment}
          description={t("overlays.piggyBank.tooltip.newShopLevel")}
        />
      );
    // The description is already finished text, so it does not pass through t.
    case "TEAM_OVERVIEW_ACCESSIBILITY":
      return label(tooltip.data.description);
    // The number in this text comes from the player's level in the store, not from the
    // registration.
    case "TEAM_LEAGUES_POINTS":
      return <TeamLeaguePointsTooltip labelAlignment={labelAlignment} />;
    case "SPECIAL_TOUR":
      return <SpecialTourTooltip labelAlignment={labelAlignment} />;
    case "ARCADE_LEADERBOARD_RANK":
      return label(t("overlays.ArcadeRoom.leaderboard.subheader", tooltip.data));
    // The registration carries only the benefit's key; the help text is looked up when the bubble
    // is drawn.
    case "VIP_LEVEL_BENEFIT_EXPLANATION":
      return label(getHelpForBenefit(tooltip.data.benefitKey));
    case "HIGHROLLER_LEVELS_XP_POPUP":
      return <HighrollerLevelsXpTooltip labelAlignment={labelAlignment} />;

    // Only types without a case are left here, and the lookup compiles only while plainTexts has
    // an entry for each of them. A new tooltip type without a case or an entry is thus a type
    // error on this line. MYSTERY, for example, shows the text under
    // game.tooltip.mysteryBonus.description.
    default:
      return label(t(plainTexts[tooltip.type]));
  }
}
