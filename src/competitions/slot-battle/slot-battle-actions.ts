/*
 * The events from which the reducer builds the battle's state. Those that receive something carry
 * a record from the server; the others have no payload and act on what the store already holds.
 */
import { createAction } from "@reduxjs/toolkit";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "../competition-records.ts";

export const slotBattleReceive = createAction<{ slotBattle: SlotBattleRecord }>("SLOT_BATTLE_RECEIVE");
export const slotBattleReset = createAction("SLOT_BATTLE_RESET");
export const slotBattleDetailsFetchStart = createAction("SLOT_BATTLE_DETAILS_FETCH_START");
export const slotBattleDetailsReceive = createAction<{ slotBattleDetails: SlotBattleDetailsRecord }>(
  "SLOT_BATTLE_DETAILS_RECEIVE",
);
export const slotBattleNotifyStarted = createAction("SLOT_BATTLE_NOTIFY_STARTED");
export const slotBattleNotifyEnded = createAction("SLOT_BATTLE_NOTIFY_ENDED");
/**
 * Only raises a flag; the result itself comes with a later slotBattleReceive.
 */
export const slotBattleNotifyFinalised = createAction("SLOT_BATTLE_NOTIFY_FINALISED");
/** The last hour has begun. */
export const slotBattleTimerShow = createAction("SLOT_BATTLE_TIMER_SHOW");
