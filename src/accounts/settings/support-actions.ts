/*
 * Defines the action that tells which kind of support e-mail was chosen.
 */
import { createAction } from "@reduxjs/toolkit";
import type { SupportEmailType } from "#core/i18n/text-builders.ts";

export const supportContacted = createAction<{ type: SupportEmailType }>("CONTACT_SUPPORT");
