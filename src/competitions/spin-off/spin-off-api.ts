import { path, sendRequest } from "#core/api/request.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiSpinOff, SpinOffResult } from "../competition-records.ts";

export const spinOffApi = {
  /** None or one. */
  fetchSpinOffs: () => sendRequest("GET", path`v2/spin_offs`, {}, { spinOffs: isList<ApiSpinOff> }),
  /** Refused with 404 once the server has forgotten the contest. */
  fetchSpinOffLiveResult: (spinOffId: number) =>
    sendRequest(
      "GET",
      path`v2/spin_offs/${spinOffId}/live_result`,
      {},
      { spinOff: isRecordOf<{ games: SpinOffResult[] }> },
    ),
};
