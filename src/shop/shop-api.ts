import { path, sendRequest } from "#core/api/request.ts";
import type { ApiAvailability, ApiUserVoucher } from "#core/data/shop-records.ts";

export const shopApi = {
  fetchAvailabilities: () =>
    sendRequest<{ availabilities: ApiAvailability[] }>("GET", path`v2/availabilities`),

  fetchUserVouchers: () => sendRequest<{ userVouchers: ApiUserVoucher[] }>("GET", path`v2/user_vouchers`),

  setVoucherSeen: (userVoucherId: number) =>
    sendRequest<{ userVoucher: ApiUserVoucher }>("POST", path`v2/user_vouchers/${userVoucherId}/seen`),

  deletePaymentDetails: () => sendRequest("DELETE", path`v2/payment_details`),
};
