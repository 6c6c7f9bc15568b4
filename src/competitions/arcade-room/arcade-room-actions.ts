import { createAction } from "@reduxjs/toolkit";
import type { UserBalances } from "#core/data/player-records.ts";
import type { ArcadeSubmissionRecord } from "./arcade-room-records.ts";

export const submitScoreSuccess = createAction<{ submission: ArcadeSubmissionRecord; user: UserBalances }>(
  "arcadeRoom/submitScoreSuccess",
);
