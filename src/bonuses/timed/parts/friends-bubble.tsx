/*
 * Shows how many friends of one kind there are and what they bring together. The state picks the
 * figure, the pair of texts and the look of the amount.
 */
import { t } from "#core/i18n/i18n.ts";
import { BonusWithText } from "./bonus-with-text.tsx";
import classes from "./friends-bubble.module.css";

interface FriendsBubbleProps {
  /** Active friends are in the bonus, the others will be when they play again. */
  state: "active" | "inactive";
  count: number;
  /**
   * For one friend: 3 friends at 500 each show 1500.
   */
  friendCredits: number;
}

const texts = {
  active: ["overlays.timedBonus.activeFriend", "overlays.timedBonus.activeFriends"],
  inactive: ["overlays.timedBonus.inactiveFriend", "overlays.timedBonus.inactiveFriends"],
} as const;

export function FriendsBubble({ state, count, friendCredits }: FriendsBubbleProps) {
  // The singular text takes no number; every count other than 1 goes into the plural.
  const [one, several] = texts[state];
  return (
    <div>
      <div className={classes[state]} />
      <BonusWithText
        text={count === 1 ? t(one) : t(several, { number: count })}
        bonusValue={count * friendCredits}
        active={state === "active"}
      />
    </div>
  );
}
