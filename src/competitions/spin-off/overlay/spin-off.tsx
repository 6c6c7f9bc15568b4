/*
 * Puts the overlay together and keeps it current while it is open. The contest comes from the
 * store, a repeated thunk follows it there, and each change flows down through `Contest` to the
 * texts and the bins. Without a contest, the background and the close button remain, so the player
 * can still leave.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import type { SpinOffRecord } from "../../competition-records.ts";
import { useRepeated } from "../../use-repeated.ts";
import { SpinOffSelectors, selectSpinOff } from "../spin-off-selectors.ts";
import { SpinOffSlideImage } from "../spin-off-slide-image.tsx";
import { SpinOffThunks } from "../spin-off-thunks.ts";
import { BarBin } from "./bar-bin.tsx";
import { CustomBackground } from "./custom-background.tsx";
import classes from "./spin-off.module.css";
import { TextInfo } from "./text-info.tsx";

const LOOK_AGAIN_MS = 10_000;

/** How much each game of the contest is played, and in the end which one has won. */
export default function SpinOff() {
  const dispatch = useAppDispatch();
  const spinOff = useAppSelector(selectSpinOff);
  // Asks again every ten seconds, which lets an open overlay move on to the next phase.
  useRepeated(LOOK_AGAIN_MS, () => dispatch(SpinOffThunks.followSpinOff()));
  return (
    <>
      <CustomBackground spinOff={spinOff} />
      {spinOff && <Contest key={spinOff.id} spinOff={spinOff} />}
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(UiActions.hideOverlay("spin-off"))}
      />
    </>
  );
}

/**
 * The countdown belongs to the running phase; the footer itself stays in the other phases, but
 * empty. The key of the parent is the contest's id, so another contest mounts this afresh instead
 * of inheriting state.
 */
const Contest = ({ spinOff }: { spinOff: SpinOffRecord }) => (
  <div className={classes.contest}>
    <div className={classes.header}>
      <SpinOffSlideImage styleCSS="overlay" />
      <TextInfo spinOff={spinOff} />
    </div>
    <Bins spinOff={spinOff} />
    <div className={classes.footer}>
      {spinOff.state === "started" && (
        <KeyedCountdown
          countdownKey="SPIN_OFF_UNTIL_ENDED"
          secondsRemaining={calculateSecondsUntil(spinOff.endsAt, true)}
          styleCSS="spin-off-overlay"
          translation={{ key: "overlays.spinOff.ongoing.remainingTime", token: "time" }}
        />
      )}
    </div>
  </div>
);

/** While the contest runs, each game keeps its place. Its end puts them in their order, up to the winner. */
function Bins({ spinOff }: { spinOff: SpinOffRecord }) {
  // The ranking runs upwards, so its first entry is the lowest score and its last the highest. It
  // supplies both extremes in every phase, even while the bins stand in the order of the results.
  // Scores of 500, 1,000 and 250 rank as 250, 500, 1,000, which gives a high score of 1,000 and a
  // low one of 250. An empty ranking gives 0 for both.
  const ranking = useAppSelector(SpinOffSelectors.ranking);
  const results = spinOff.state === "ended" ? ranking : spinOff.results;
  return (
    <div className={classes.vote}>
      {results.map(({ gameId, score }) => (
        <BarBin
          key={gameId}
          spinOff={spinOff}
          gameId={gameId}
          score={score}
          highScore={ranking.at(-1)?.score ?? 0}
          lowScore={ranking[0]?.score ?? 0}
        />
      ))}
    </div>
  );
}
