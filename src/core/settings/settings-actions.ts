import { createAction } from "@reduxjs/toolkit";
import type { SettingsRecord } from "#core/data/settings-records.ts";

export const settingsReceive = createAction<{ settings: SettingsRecord }>("SETTINGS_RECEIVE");
