import type { Wire } from "#core/start/wiring.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { updateAvailabilities } from "./availabilities-thunks.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";

export const wireShop: Wire = (dispatch) => {
  CountdownRegistry.onComplete("AVAILABILITIES", () => dispatch(updateAvailabilities()));
  CountdownRegistry.onComplete("VOUCHERS", () => dispatch(UserVouchers.updateTime()));
};
