import { useState } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { AppThunk } from "#core/store/root-state.ts";

/** Sends what the player has agreed to. When the server can't take it, the player may try again. */
export function useAnswer() {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<"OPEN" | "SENDING" | "FAILED">("OPEN");
  const send = async (answer: AppThunk<Promise<void>>) => {
    setStatus("SENDING");
    await dispatch(answer).catch(() => setStatus("FAILED"));
  };
  return { isSending: status === "SENDING", hasFailed: status === "FAILED", send };
}
