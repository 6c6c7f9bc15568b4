import { path, sendRequest } from "#core/api/request.ts";
import type { ApiSpinOff, SpinOffResult } from "#core/data/competition-records.ts";

export const spinOffApi = {
  /** None or one. */
  fetchSpinOffs: () => sendRequest<{ spinOffs: ApiSpinOff[] }>("GET", path`v2/spin_offs`),
  /** Refused with 404 once the server has forgotten the contest. */
  fetchSpinOffLiveResult: (spinOffId: number) =>
    sendRequest<{ spinOff: { games: SpinOffResult[] } }>("GET", path`v2/spin_offs/${spinOffId}/live_result`),
};
