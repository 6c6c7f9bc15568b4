/** Purchases, from the opening to the delivery. What was paid is delivered once, however often the app asks. */
import { randomUUID } from "node:crypto";
import type { ServerInfo } from "#core/api/server-errors.ts";
import type { PurchasableType } from "#shop/purchase/purchase-records.ts";
import type { purchasesApi } from "#shop/purchase/purchases-api.ts";
import { type ApiPurchase, VoucherState } from "#shop/shop-records.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { findGood, findPointsGood, type Good } from "./goods.ts";
import { customerOf } from "./prices.ts";
import { holdToLimit } from "./purchase-limits.ts";
import { rewardPurchase } from "./vip.ts";

/**
 * The methods below change these objects in place, so whoever holds one sees its new state. The
 * usual way is "opened", "paid", "completed". A "cancelled" or "failed" one can still become
 * "paid" when its money arrives, but no method here leads out of "completed".
 */
interface Purchase {
  record: ApiPurchase;
  /**
   * Kept for the delivery, which credits from the good and not from the record: the record has no
   * `piggyBankId`, for one.
   */
  good: Good;
  /** Of a payment that the store has reported by itself. */
  receipt?: string;
  /** Of a payment that the player confirms at the bank. */
  bankToken?: string;
  /** One that is "pending" waits for `confirmPayment`. One that is "paid" can only be delivered. */
  state: "opened" | "pending" | "paid" | "completed" | "cancelled" | "failed";
}

type Trouble = ServerInfo & { step: "open" | "pay" | "deliver" };

/** The refusals of an opening, and of a completion whose payment is in order or isn't. */
const troubles = {
  "above-limit": { step: "open", type: "above_limit", leftToSpend: "3.50", limit: limitOf("support") },
  "above-limit-of-guests": {
    step: "open",
    type: "above_limit",
    leftToSpend: "3.50",
    limit: limitOf("default_unregistered"),
  },
  "another-in-progress": { step: "open", type: "purchase_in_progress" },
  "email-required": { step: "open", type: "email_required" },
  "not-redeemable": { step: "open", type: "not_redeemable" },
  "piggy-bank-too-empty": { step: "open", type: "spin_cost_too_high", fillPercentageNeeded: 30 },
  "card-invalid": { step: "pay", type: "card_invalid" },
  "card-refused": { step: "pay", type: "refused" },
  "detail-invalid": { step: "pay", type: "invalid_payment_detail" },
  "payment-failed": { step: "pay", paymentError: true },
  "retry-later": { step: "deliver", retryLater: true },
  undeliverable: { step: "deliver" },
} as const satisfies Record<string, Trouble>;

export type PurchaseTrouble = keyof typeof troubles;

/**
 * It has to be a hoisted function declaration, because `troubles` above calls it while the module
 * loads; a const arrow function wouldn't be ready by then.
 */
function limitOf(type: string) {
  return { amount: 20, currency: "EUR", type };
}

const PAYMENT_METHODS = { paymentMethods: [{ type: "scheme", name: "Cards" }] };

/** Who has paid may be a higher VIP by then, which `changeStatus` makes felt elsewhere. */
export function createPurchases(changeStatus: (player: Player) => void) {
  const purchases: Purchase[] = [];
  let ahead: PurchaseTrouble[] = [];

  // Refuses with the first queued trouble of this step and leaves those of other steps waiting.
  // With "retry-later" and "card-refused" queued, a payment meets "card-refused", and
  // "retry-later" stays for the delivery.
  function stumble(at: "open" | "pay" | "deliver") {
    const next = ahead.find((trouble) => troubles[trouble].step === at);
    if (!next) return;
    // Taken out before `refuse`, as nothing after that call is reached. Just one entry goes, so a
    // trouble that was queued twice is met twice.
    ahead = ahead.toSpliced(ahead.indexOf(next), 1);
    // The wider type allows for troubles without a `type`, such as "retry-later". What remains is
    // sent along: for "piggy-bank-too-empty" that is `fillPercentageNeeded: 30`.
    const { step, type, ...info }: Trouble = troubles[next];
    refuse(422, type, info);
  }

  return {
    disputes: [] as unknown[],

    trouble(trouble: PurchaseTrouble, times = 1) {
      // With "card-refused" and 2, the next two payments are refused and the third goes through,
      // if nothing else is queued.
      ahead.push(...Array<PurchaseTrouble>(times).fill(trouble));
    },

    /** The store may report the same payment again. */
    openPaid(player: Player, good: Good, receipt: string) {
      // The receipt alone decides, whatever the state: a payment that is reported again after its
      // delivery finds the completed purchase and opens no second one.
      const known = purchases.find((purchase) => purchase.receipt === receipt);
      if (known) return known;
      // Goes through the normal opening, so a queued "open" trouble refuses here too. No receipt
      // is stored then, and the next report of the payment starts afresh.
      const purchase = this.open(player, "coinpack", good);
      // Changes the object that `open` has already put into the list, which is how the next search
      // by receipt can find it.
      return Object.assign(purchase, { receipt, state: "paid" } as const);
    },

    open({ user, vouchers }: Player, type: PurchasableType, good: Good, userVoucherId?: number) {
      // Comes first, so that a refused opening leaves no purchase behind.
      stumble("open");
      const { identifier, gameId, amount, currency, credits, tickets, vipPoints } = good;
      // The amount for the payment form is in hundredths and has to be rounded: 100 * 4.35 gives
      // 434.99999999999994, which becomes 435. Voucher ids start at 1, so without a
      // `userVoucherId` no voucher is found.
      const record: ApiPurchase = {
        reference: randomUUID(),
        purchasableType: type,
        userId: user.id,
        identifier,
        gameId,
        amount,
        currency,
        credits,
        tickets,
        vipPoints,
        createdAt: new Date().toISOString(),
        // For the payment form of the browser.
        adyenAmount: Math.round(100 * amount),
        adyenPaymentMethods: PAYMENT_METHODS,
        userVoucher: vouchers.find(({ id }) => id === userVoucherId),
      };
      const purchase: Purchase = { record, good, state: "opened" };
      // Added at the end, since `confirmNewest` takes the last match for the newest.
      purchases.push(purchase);
      return purchase;
    },

    find: (reference: string) =>
      purchases.find(({ record }) => record.reference === reference) ?? refuse(404, "unprocessable_purchase"),

    /** A payment comes in, perhaps for a purchase that had been given up. */
    pay(purchase: Purchase) {
      // Back in "paid", a completed purchase would be credited a second time by `deliver`. As this
      // comes before `stumble`, a repeated payment uses up no queued trouble either.
      if (purchase.state === "completed") return;
      stumble("pay");
      purchase.state = "paid";
    },

    /** To whoever completes it: the app has asked a player who didn't open it. */
    deliver(purchase: Purchase, player: Player) {
      const { good, record } = purchase;
      // Only this branch credits anything. A completed purchase passes both branches and gets the
      // same record again with the present balance, so the app may repeat its request.
      if (purchase.state === "paid") {
        // While the state is still "paid": after a refusal the purchase stays among the confirmed
        // ones and can be delivered later.
        stumble("deliver");
        purchase.state = "completed";
        // The state is set before this count, so the purchase counts itself: a player's first own
        // purchase gets rank 1, the second rank 2.
        record.completedRank = this.of(player, "completed").length;
        credit(player, good);
        // After `credit`, which may have raised the VIP level.
        changeStatus(player);
        // This is the very object in the player's list of vouchers, so it is used up there too.
        // Until the delivery it stays as it was, even if the purchase is given up.
        if (record.userVoucher) record.userVoucher.state = VoucherState.USED;
      } else if (purchase.state !== "completed") {
        refuse(422, purchase.state === "pending" ? "pending" : "unprocessable_purchase");
      }
      const { credits, tickets } = player.user;
      return { purchase: record, user: { credits, tickets } };
    },

    give(reference: string, player: Player, state: "cancelled" | "failed") {
      const purchase = this.find(reference);
      // A paid purchase can't be given up, or its delivery would be lost. A second cancellation is
      // refused as well, since the state has left "opened".
      if (purchase.state !== "opened" || purchase.record.userId !== player.user.id) {
        refuse(422, "unprocessable_purchase");
      }
      purchase.state = state;
    },

    of: ({ user }: Player, state: Purchase["state"]) =>
      purchases.filter((purchase) => purchase.record.userId === user.id && purchase.state === state),

    /** A payment reaches the server without the app. */
    confirmNewest(player?: Player) {
      // Purchases that were given up count too, so a late payment can revive them. Without a
      // player, the newest of all players is taken; if there is none, nothing happens.
      const newest = purchases.findLast(
        ({ record, state }) => state !== "completed" && (!player || record.userId === player.user.id),
      );
      if (newest) this.pay(newest);
    },
  };
}

function credit(player: Player, { credits = 0, tickets = 0, vipPoints, gameId, piggyBankId }: Good) {
  player.user.credits += credits;
  player.user.tickets += tickets;
  // The credits also feed the monthly bonus: 1000 bought credits bring 50 at a cash back of 5
  // percent.
  rewardPurchase(player, vipPoints, credits);
  // The bank that was bought makes way for the next one, which starts empty: after id 3 comes id
  // 4.
  if (piggyBankId) player.piggyBank = { id: piggyBankId + 1, savedCredits: 0 };
  if (!gameId) return;
  // Spreading the old entry keeps what is known of the game. For a game without one, spreading
  // undefined adds nothing.
  player.games.set(gameId, { ...player.games.get(gameId), gameId, unlocked: "permanently" });
}

export const purchaseOperations: Operations = {
  "POST v2/purchases"(call): AnswerOf<typeof purchasesApi.openPurchase> {
    const { world, player, body } = call;
    const type = body.purchasableType as PurchasableType;
    const good =
      findGood(customerOf(call), type, Number(body.purchasableId)) ?? refuse(422, "not_redeemable");
    // Has to come before `open`, which puts the purchase into the list.
    holdToLimit(call, good);
    const userVoucherId = body.userVoucherId === undefined ? undefined : Number(body.userVoucherId);
    return { purchase: world.purchases.open(player, type, good, userVoucherId).record };
  },

  "POST v2/purchases/:reference/complete"({
    world,
    player,
    params,
    body,
  }): AnswerOf<typeof purchasesApi.completePurchase> {
    const purchase = world.purchases.find(`${params.reference}`);
    // Without a receipt, only a purchase that has been paid in another way, or is already
    // completed, gets past `deliver`.
    if (body.receipt) world.purchases.pay(purchase);
    return world.purchases.deliver(purchase, player);
  },

  "POST v2/purchases/:reference/cancel"({ world, player, params }) {
    world.purchases.give(`${params.reference}`, player, "cancelled");
  },

  "POST v2/purchases/:reference/fail"({ world, player, params }) {
    world.purchases.give(`${params.reference}`, player, "failed");
  },

  "GET v2/purchases/confirmed": ({
    world,
    player,
  }): AnswerOf<typeof purchasesApi.fetchConfirmedPurchases> => ({
    purchases: world.purchases.of(player, "paid").map(({ record }) => record),
  }),

  "GET v2/purchases/:reference": ({
    world,
    params,
  }): AnswerOf<typeof purchasesApi.fetchPurchaseByReference> => ({
    purchase: world.purchases.find(`${params.reference}`).record,
  }),

  "GET v2/unlocked_games": ({ player }): AnswerOf<typeof purchasesApi.fetchUnlockedGames> => ({
    unlockedGameIds: [...player.games.values()]
      .filter(({ unlocked }) => unlocked === "permanently")
      .map(({ gameId }) => gameId),
  }),

  "POST v2/purchase_disputes": ({ world, body }) => {
    world.purchases.disputes.push(body);
  },

  /** Paid in the store, with what the store itself gives its customers. */
  "POST v2/google_play_points_purchases"({
    world,
    player,
    body,
  }): AnswerOf<typeof purchasesApi.createGooglePlayPointsPurchase> {
    const good = findPointsGood(`${body.productId}`) ?? refuse(422, "purchase_refused");
    // Opened as paid but not yet credited: it is listed under the confirmed purchases until the
    // app completes it.
    return { purchase: world.purchases.openPaid(player, good, `${body.receipt}`).record };
  },
};
