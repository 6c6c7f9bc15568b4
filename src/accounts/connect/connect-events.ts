import { Emitter } from "#core/utils/emitter.ts";

export const connectEvents = new Emitter<{
  /** The device has an account again, and the start can go on. */
  LOGIN_PAGE_PASSED: [];
}>();
