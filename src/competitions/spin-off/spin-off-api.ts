import { path, sendRequest } from "#core/api/request.ts";
import type { ApiSpinOff } from "#core/data/competition-records.ts";

export const spinOffApi = {
  /** None or one. */
  fetchSpinOffs: () => sendRequest<{ spinOffs: ApiSpinOff[] }>("GET", path`v2/spin_offs`),
};
