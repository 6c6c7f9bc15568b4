import { createAction } from "@reduxjs/toolkit";
import type { SystemPropertiesRecord } from "./system-records.ts";

export const systemPropertiesReceive = createAction<{ properties: SystemPropertiesRecord }>(
  "SYSTEM_PROPERTIES_RECEIVE",
);
