/*
 * Draws the overlay in which two games compete for points. The battle and its details reach the
 * store separately, so the background and the badge appear as soon as the battle is there, while
 * the loader holds the middle until the details are ready too. From then on one pair of records
 * feeds both opponents, the text between them and the part about voting.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "../../competition-records.ts";
import { useRepeated } from "../../use-repeated.ts";
import {
  areSlotBattleDetailsReady,
  selectCurrentSlotBattle,
  selectSlotBattleDetails,
  selectSlotBattleLeadingSide,
} from "../slot-battle-selectors.ts";
import { SlotBattleThunks } from "../slot-battle-thunks.ts";
import { BattleText } from "./battle-text.tsx";
import { MixedBackground } from "./mixed-background.tsx";
import { Opponent } from "./opponent.tsx";
import classes from "./slot-battle.module.css";
import { StatusBadge } from "./status-badge.tsx";
import { VoteBars } from "./vote-bars.tsx";
import { VoteInfo } from "./vote-info.tsx";

const LOOK_AGAIN_MS = 10_000;

/** Two games against each other: players vote for one of them, and play it. */
export default function SlotBattle() {
  const dispatch = useAppDispatch();
  const battle = useAppSelector(selectCurrentSlotBattle);
  const details = useAppSelector(selectSlotBattleDetails);
  // Having details isn't enough: a new fetch sets the status back to INITIALIZING but leaves the
  // old details in the store.
  const areDetailsReady = useAppSelector(areSlotBattleDetailsReady);
  // Brings back a battle or points that failed to load. Nothing else in this component asks again,
  // so the loader could stay up.
  useRepeated(LOOK_AGAIN_MS, () => dispatch(SlotBattleThunks.followSlotBattle()));
  return (
    <Background styleCSS="grey">
      {battle && <MixedBackground leftGameId={battle.leftGameId} rightGameId={battle.rightGameId} />}
      {battle && <StatusBadge battle={battle} />}
      {battle && details && areDetailsReady ? <Ring battle={battle} details={details} /> : <LoaderContent />}
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(UiActions.hideOverlay("slot-battle"))}
      />
    </Background>
  );
}

interface RingProps {
  battle: SlotBattleRecord;
  details: SlotBattleDetailsRecord;
}

function Ring({ battle, details }: RingProps) {
  const { state, leftGameId, rightGameId } = battle;
  const { settings } = details;
  const leadingSide = useAppSelector(selectSlotBattleLeadingSide);
  // The side picks the field: "right" reads battle.rightGameId, and the title comes from that
  // game. Without a leader, or when the game isn't in the store, the title is undefined. The inner
  // state is the store's and hides the battle's phase of the same name.
  const winnerTitle = useAppSelector(
    (state) => leadingSide && selectGameById(battle[`${leadingSide}GameId`])(state)?.title,
  );
  return (
    <div className={classes["content-container"]}>
      <div className={classes.ring}>
        <Opponent
          side="left"
          gameId={leftGameId}
          isDominant={leadingSide === "left"}
          state={state}
          settings={settings}
        />
        <BattleText state={state} settings={settings} winnerTitle={winnerTitle} />
        <Opponent
          side="right"
          gameId={rightGameId}
          isDominant={leadingSide === "right"}
          state={state}
          settings={settings}
        />
      </div>
      {state !== "processing" && (
        <>
          <VoteBars details={details} />
          <VoteInfo battle={battle} details={details} />
        </>
      )}
    </div>
  );
}
