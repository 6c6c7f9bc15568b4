import { useEffect } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { goToLobby } from "#lobby/state/go-to-lobby-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { InGameThunks } from "../in-game/in-game-thunks.ts";
import { selectWaitingForServerShowBackButton } from "../ui-game-play-state.ts";

/** Most waits are over by then. */
const PATIENCE_MS = 8000;

/** The game, or the app itself, has lost its server and waits for it. Nobody has to wait for ever. */
export default function WaitingForServerPopup({
  popupType,
}: PopupProps<"waiting-for-server" | "sorvak-disconnected">) {
  const dispatch = useAppDispatch();
  const mayLeave = useAppSelector(selectWaitingForServerShowBackButton);
  useEffect(() => {
    // The next wait begins anew, also when this popup is still there.
    if (mayLeave) return;
    const timer = setTimeout(() => dispatch(InGameThunks.showWaitingForServerBackButton()), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [dispatch, mayLeave]);
  const leave = () => dispatch(goToLobby({ type: popupType, data: {} }));
  return (
    <PopupTemplate
      loader
      titleKey="popups.waitingForServer.title"
      messageKey="popups.waitingForServer.information"
      buttonTextKey="popups.waitingForServer.backToLobby"
      onAction={mayLeave ? leave : undefined}
    />
  );
}
