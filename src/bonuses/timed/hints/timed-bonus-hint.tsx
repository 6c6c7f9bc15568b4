/*
 * Draws one hint as a box with a figure, a headline, a text and a button. The caller picks the
 * type; the hook supplies the words and the action, and the table below the component supplies the
 * figure.
 */
import type { ReactNode } from "react";
import { CoinsAndFriends } from "#friends/coins-and-friends.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import type { TimedBonusBoxType } from "./timed-bonus-box-selectors.ts";
import classes from "./timed-bonus-hint.module.css";
import { useTimedBonusHint } from "./use-timed-bonus-hint.tsx";

export function TimedBonusHint({ boxType }: { boxType: TimedBonusBoxType }) {
  const { headline, text, button, act } = useTimedBonusHint(boxType);
  return (
    <div className={classes.box}>
      {figures[boxType]}
      <div className={classes.text}>
        <h2>{headline}</h2>
        <p>{text}</p>
      </div>
      <Button styleCSS={boxType === "facebook" ? "medium-fb" : "medium"} onAction={act}>
        {button}
      </Button>
    </div>
  );
}

const faster = <div className={classes["faster-bonus"]} />;
/**
 * The Record type asks for a figure for every hint type, so a new type won't compile until it has
 * one here. Both waiting time hints share one element.
 */
const figures: Record<TimedBonusBoxType, ReactNode> = {
  facebook: <div className={classes["fan-page"]} />,
  hotDeal: <div className={classes["hot-deal"]} />,
  team: <div className={classes.team} />,
  shortenWaitingTimeNoVIP: faster,
  shortenWaitingTimeVIP: faster,
  moreFriendsBonusNoVIP: <CoinsAndFriends />,
  moreFriendsBonusVIP: <CoinsAndFriends />,
  invite: <CoinsAndFriends />,
  inactiveFriends: (
    <div className={classes["reminder-bell"]}>
      <CoinsAndFriends />
    </div>
  ),
};
