import { path, sendRequest } from "#core/api/request.ts";
import type { ApiAvailability } from "#core/data/shop-records.ts";

export const shopApi = {
  fetchAvailabilities: () =>
    sendRequest<{ availabilities: ApiAvailability[] }>("GET", path`v2/availabilities`),

  deletePaymentDetails: () => sendRequest("DELETE", path`v2/payment_details`),
};
