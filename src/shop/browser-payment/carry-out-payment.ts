/** Has the game server carry out what the player has entered into the payment form. */
import { ApiClient } from "#core/api/api-client.ts";
import { hasTimedOut, isApiError } from "#core/api/request.ts";
import { findOut } from "#core/api/send-until-heard.ts";
import { wait } from "#core/time/wait.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import {
  isRefusal,
  PaymentRefusedError,
  StoreError,
  UnclearPaymentError,
} from "#shop/purchase/purchase-errors.ts";
import type { PaymentForm } from "./payment-form.ts";
import type { PaymentAnswer } from "./payments-api.ts";

interface Submission {
  purchaseReference: string;
  deviceId: number | undefined;
  /** What the form has made of the player's card. */
  data: unknown;
}

/** Gives whether it is paid, or whether the player has to confirm it on a page to which the browser is on its way. */
export async function carryOutPayment(
  submission: Submission,
  form: PaymentForm,
): Promise<"paid" | "elsewhere" | undefined> {
  const { action, resultCode } = await send(submission);
  if (action?.type === "redirect") {
    const address = checkAddress(action.url);
    if (action.method === "POST") form.handleAction(action);
    else (window.top ?? window).location.replace(address);
    return "elsewhere";
  }
  if (!resultCode) return undefined;
  if (resultCode === "Cancelled") throw new UserCancelledError();
  if (resultCode === "Refused") throw new PaymentRefusedError();
  if (!PAID.includes(resultCode)) throw new StoreError(resultCode, -1);
  return "paid";
}

/** The game server hears of the end of one that is pending, and says so when it is asked to deliver. */
const PAID = ["Authorised", "Received", "Pending"];

async function send({ purchaseReference, deviceId, data }: Submission): Promise<PaymentAnswer> {
  let silence: unknown;
  try {
    const answer = await ApiClient.makeAdyenPurchase(purchaseReference, deviceId, data);
    if (answer.action || answer.resultCode) return answer;
  } catch (error) {
    // After a broken line browsers send it again by themselves: then the first one has been taken.
    const isTaken = isApiError(error) && error.serverInfo.type === "unprocessable_purchase";
    if (isRefusal(error) && !isTaken) throw error;
    silence = error;
  }
  // Without an answer it may have gone through all the same, or be on its way still. Nobody shall pay twice.
  const isEnded = await findOut(silence, isGivenUp(purchaseReference));
  if (isEnded === undefined) throw new UnclearPaymentError();
  if (isEnded) throw new StoreError("The payment had no answer, and was given up", -1);
  // What has become of it, the game server says when it is asked to deliver.
  return { resultCode: "Received" };
}

const ATTEMPTS = 6;
const NEXT_ATTEMPT_MS = 5000;

/** From then on nothing can be paid. */
async function isGivenUp(purchaseReference: string) {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    try {
      await ApiClient.cancelPurchase(purchaseReference);
      return true;
    } catch (error) {
      if (isRefusal(error)) return false;
      if (hasTimedOut(error)) break;
      await wait(NEXT_ATTEMPT_MS);
    }
  }
  throw new UnclearPaymentError();
}

/** A bank's page is reached safely, or belongs to the local server that has sent this one. */
function checkAddress(address = "about:blank") {
  const { protocol, origin, href } = new URL(address, location.href);
  const isOwn = protocol === "http:" && origin === location.origin;
  if (protocol !== "https:" && !isOwn) throw new StoreError("The payment leads to an unsafe page", -1);
  return href;
}
