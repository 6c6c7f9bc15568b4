import { createAction } from "@reduxjs/toolkit";

export const notificationsPermissionDenied = createAction("NOTIFICATIONS_PERMISSION_DENIED");
