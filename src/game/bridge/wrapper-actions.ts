import { createAction } from "@reduxjs/toolkit";

export const wrapperOutOfCredits = createAction("WRAPPER_OUT_OF_CREDITS");
