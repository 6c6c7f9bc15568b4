/*
 * Shows what a submission costs and, once confirmed, hands the room over to
 * `ArcadeSubmission.submit`. Cost, state and points are read live from the store, so the popup
 * needs nothing but the room's id. It goes away in three ways: by its close button, by the
 * confirmation, or by itself as soon as the room is no longer "STARTED".
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectArcadeRoomById, selectPointsForArcadeRoom } from "../arcade-room-state.ts";
import { ArcadeSubmission } from "../submit-points-thunks.ts";
import { ArcadePoints } from "./arcade-points.tsx";
import classes from "./submit-shell.module.css";

/** Asks before tickets are spent on a place on the leaderboard. */
export default function ArcadeSubmitScorePopup({ arcadeRoomId }: PopupProps<"arcade-submit-score">) {
  const dispatch = useAppDispatch();
  const room = useAppSelector(selectArcadeRoomById(arcadeRoomId));
  const points = useAppSelector(selectPointsForArcadeRoom(arcadeRoomId));
  const { submissionTicketCost = 0 } = room ?? {};
  const hide = () => dispatch(UiActions.hidePopup("arcade-submit-score", { arcadeRoomId }));
  const isOpen = room?.state === "STARTED";
  // A room that has gone from the store counts as not open either, since its state is then
  // undefined. The popup is hidden in an effect because nothing may be dispatched while rendering.
  useEffect(() => {
    if (!isOpen) dispatch(UiActions.hidePopup("arcade-submit-score", { arcadeRoomId }));
  }, [dispatch, isOpen, arcadeRoomId]);
  // Hides first, so the button is gone while the answer is awaited and can't be pressed twice.
  const submit = () => {
    hide();
    dispatch(ArcadeSubmission.submit(arcadeRoomId));
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonTextKey="popups.ArcadeRoom.submit.btn"
      onAction={submit}
      onActionCloseBtn={hide}
    >
      <h2>
        {t("overlays.ArcadeRoom.ArcadePoints")} <ArcadePoints value={points} />
      </h2>
      <p>
        {submissionTicketCost === 1
          ? t("popups.ArcadeRoom.submit.body.singular")
          : t("popups.ArcadeRoom.submit.body", { number: submissionTicketCost })}
      </p>
    </PopupShellNew>
  );
}
