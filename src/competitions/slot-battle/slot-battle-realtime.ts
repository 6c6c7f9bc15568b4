import { news, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import type { SlotBattleThunks } from "./slot-battle-thunks.ts";

/** The lobby can do without the code. When that can't be had, the next login makes up for it. */
const run =
  (name: Extract<keyof typeof SlotBattleThunks, `notify${string}` | "refreshSlotBattle">) =>
  async (dispatch: AppDispatch) => {
    const code = await import("./slot-battle-thunks.ts").catch(() => undefined);
    if (code) await dispatch<unknown>(code.SlotBattleThunks[name]());
  };

export const slotBattleReactions: RealtimeReactions = {
  slotbattle_started: news("slotBattle", run("notifySlotBattleStarted")),
  slotbattle_ended: news("slotBattle", run("notifySlotBattleEnded")),
  slotbattle_finalised: news("slotBattle", run("notifySlotBattleFinalised")),
};
