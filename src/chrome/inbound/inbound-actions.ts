import { createAction } from "@reduxjs/toolkit";
import type { InboundTask } from "./inbound-records.ts";

export const inboundTaskAdd = createAction<{ task: InboundTask }>("INBOUND_TASK_ADD");
