/*
 * Draws the body of a room's overlay from its record and the store: reward pool, game card, a line
 * of advice and the scores. Title, unsubmitted points and past submissions are read through
 * selectors, so the view follows the store. While the state is STARTED, a countdown and a submit
 * row are shown, and the button there starts a submission. In other states a footer text takes the
 * countdown's place and the submit row is gone.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { selectGameById } from "#lobby/state/game-state.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { type ArcadeRoomRecord, getCountdownKey } from "../arcade-room-records.ts";
import { selectPointsForArcadeRoom, selectSubmissionsForArcadeRoom } from "../arcade-room-state.ts";
import { ArcadeSubmission } from "../submit-points-thunks.ts";
import { ArcadePoints } from "./arcade-points.tsx";
import classes from "./arcade-room-event.module.css";
import { ArcadeRoomGame } from "./arcade-room-game.tsx";

/** While the room is open, the way from the game to the leaderboard; then what waits to be ranked. */
export function ArcadeRoomEvent({ room }: { room: ArcadeRoomRecord }) {
  // A pool of 0 hides its box. The double negation below matters, since React would print a bare 0
  // but leaves out false.
  const { id, gameId, rewardPoolCredits } = room;
  const isOpen = room.state === "STARTED";
  const title = useAppSelector(selectGameById(gameId))?.title;
  // The selector yields a translation key, a plain string, so new points cause a render here only
  // when they lead to another key.
  const body = useAppSelector((state) => selectBody(state, room));
  // The fallback stands outside the selector on purpose: a new empty array made inside it would
  // look like a changed value each time.
  const submissions = useAppSelector(selectSubmissionsForArcadeRoom(id)) ?? [];
  return (
    <div className={classes.event}>
      {!!rewardPoolCredits && <RewardPool value={rewardPoolCredits} />}
      <div className={classes.game}>
        <ArcadeRoomGame gameId={gameId} isOpen={isOpen} />
        <div className={classes.description}>
          <h1>{title}</h1>
          <p>{t(body)}</p>
          <small>{isOpen ? <RemainingTime room={room} /> : t("overlays.ArcadeRoom.processing.footer")}</small>
        </div>
      </div>
      <div className={classes.scores}>
        {isOpen && <UnsubmittedPoints room={room} />}
        {submissions.map((submission) => (
          <div key={submission.id} className={classes.submitted}>
            {t("overlays.ArcadeRoom.scoresubmitted")} <ArcadePoints value={submission.arcadePoints} />
          </div>
        ))}
      </div>
    </div>
  );
}

/**
 * The order of the checks decides. PROCESSING wins over everything, and a submission wins over
 * open points: with one submission and 600 new points the text is still the one for a submitted
 * score. Only without submissions do the points choose between the last two keys.
 */
function selectBody(state: RootState, { id, state: phase }: ArcadeRoomRecord) {
  if (phase === "PROCESSING") return "overlays.ArcadeRoom.processing.body";
  if (selectSubmissionsForArcadeRoom(id)(state)?.length) return "overlays.ArcadeRoom.scoresubmitted.body";
  return selectPointsForArcadeRoom(id)(state)
    ? "overlays.ArcadeRoom.withpoints.body"
    : "overlays.ArcadeRoom.nopoints.body";
}

const RewardPool = ({ value }: { value: number }) => (
  <div className={classes["reward-pool"]}>
    <div className={classes["reward-title"]}>
      {t("overlays.ArcadeRoom.rewardpool")}
      <TooltipPosition type="ARCADE_REWARD_POOL">
        <span className={classes.questionmark} />
      </TooltipPosition>
    </div>
    <CreditsWithCoin credits={value} styleCSS="xs-coin" />
  </div>
);

/**
 * The seconds are worked out anew from the end time at each render, so a room whose end is moved
 * counts towards the new one.
 */
const RemainingTime = ({ room }: { room: ArcadeRoomRecord }) => (
  <KeyedCountdown
    countdownKey={getCountdownKey(room)}
    secondsRemaining={calculateSecondsUntil(room.endsAt, true)}
    translation={{ key: "overlays.ArcadeRoom.remainingTime", token: "time" }}
  />
);

function UnsubmittedPoints({ room }: { room: ArcadeRoomRecord }) {
  const { id, isSubmitting, submissionTicketCost } = room;
  const dispatch = useAppDispatch();
  // With 0 points the button takes its inactive style, but a submission under way comes first and
  // shows the loading style whatever the points are.
  const points = useAppSelector(selectPointsForArcadeRoom(id));
  return (
    <div className={classes["with-button"]}>
      {t("overlays.ArcadeRoom.ArcadePoints")} <ArcadePoints value={points} />
      <Button
        styleCSS={isSubmitting ? "small-loading" : points ? "small" : "small-inactive"}
        onAction={() => dispatch(ArcadeSubmission.start(id))}
      >
        {t("overlays.ArcadeRoom.tutorial.ruleTwo.header")}{" "}
        <TicketAmount styleCSS="noble" value={submissionTicketCost} />
      </Button>
    </div>
  );
}
