/*
 * Lays out the rewards of a bonus in one or two rows. MainReward fills the first row with credits,
 * else experience, else the avatar, else tickets, and the second row takes what is left. The two
 * rows decide separately what they show, so a change to the precedence has to be made in both, or
 * a reward appears twice or not at all.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { isLegendary as selectIsLegendary } from "#overlays/ui-selectors.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { RewardBox } from "#ui-kit/amounts/reward-box.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { XpAmount } from "#ui-kit/amounts/xp-amount.tsx";
import classes from "./extend-bonus-reward.module.css";
import { RecipeBonusAvatar, type RewardAmounts } from "./recipe-bonus-avatar.tsx";

type ExtendBonusRewardProps = RewardAmounts & { hasAvatar?: boolean };

/** All that a bonus brings: the greatest first, and the rest in a second row. */
export function ExtendBonusReward({ hasAvatar = false, ...amounts }: ExtendBonusRewardProps) {
  const isLegendary = useAppSelector(selectIsLegendary);
  const { credits, levelXp, tickets } = amounts;
  // Experience alone keeps the room of a second row on a legendary level.
  const hasSecondRow = credits
    ? levelXp || tickets || hasAvatar
    : levelXp && (tickets || hasAvatar || isLegendary);
  // hasSecondRow may be the number 0, as when there are no credits and levelXp is 0. The ternary
  // keeps React from printing that 0, which && would do. Experience goes into the second row only
  // beside credits, since otherwise it already fills the first.
  return (
    <div className={classes.box}>
      <div className={classes["first-row"]}>
        <MainReward {...amounts} hasAvatar={hasAvatar} isLegendary={isLegendary} />
      </div>
      {hasSecondRow ? (
        <div className={classes["second-row"]}>
          {credits && levelXp ? (
            <RewardBox styleCSS="xp">
              <XpAmount value={levelXp} isLegendary={isLegendary} />
            </RewardBox>
          ) : null}
          <TicketsBox tickets={tickets} />
          {hasAvatar && <RecipeBonusAvatar styleCSS="appendix" {...amounts} />}
        </div>
      ) : null}
    </div>
  );
}

type MainRewardProps = RewardAmounts & { hasAvatar: boolean; isLegendary: boolean };

function MainReward({ credits, levelXp, tickets, hasAvatar, isLegendary }: MainRewardProps) {
  // Credits of 0 fall through, so credits 0 with levelXp 20 shows the experience here.
  if (credits) return <CreditsWithCoin credits={credits} styleCSS="xs-coin" />;
  if (levelXp) return <XpAmount value={levelXp} isLegendary={isLegendary} />;
  if (!hasAvatar) return tickets ? <TicketAmount value={tickets} styleCSS="noble" /> : null;
  // The avatar gets no amounts here, so its figure stays unboxed, and its text gives way when
  // tickets share the row.
  return (
    <>
      <RecipeBonusAvatar styleCSS="new-avatar" avatarFigureCSS="regular" shouldRenderText={!tickets} />
      <TicketsBox tickets={tickets} />
    </>
  );
}

/**
 * Absent or zero tickets leave no empty box behind.
 */
const TicketsBox = ({ tickets }: Pick<RewardAmounts, "tickets">) =>
  tickets ? (
    <RewardBox styleCSS="tickets">
      <TicketAmount value={tickets} styleCSS="noble" />
    </RewardBox>
  ) : null;
