/** The part of the app that buys, as a start of the app brings it up, and what a player does with it. */
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { onShowChange, popupHide } from "#overlays/ui-actions.ts";
import type { PopupEntry } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import { shopCoinpacksReceive } from "#shop/shop-actions.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { EarlierPurchases } from "./earlier-purchases-thunks.ts";
import type { StoreTransaction } from "./purchase-records.ts";
import { StorePurchaseFlow } from "./store-purchase-flow.ts";

/**
 * Entering and leaving use the same record, so that both speak of the same game.
 */
const GAME = {
  gameId: 1,
  gameStartOrigin: "lobby",
  credits: 0,
  dateString: "20300101",
  gameVersionId: 1,
  highrollerLevel: 0,
} as const;

/**
 * What differs between one start of the app and another. The rest, such as the phone's model and
 * the platform, is fixed in openApp.
 */
interface Start {
  deviceIdentifier: string;
  coinpack: CoinpackRecord;
  /** Takes what another account has paid. */
  isGreedy: boolean;
  /** Nobody waits for a closed app. */
  closed: Promise<void>;
  middleware: AppMiddleware;
}

/**
 * Brings the app up in a fixed order: stored values, login, player, dialogs, levels, then earlier
 * purchases. What it returns acts on this start's own store, though ApiClient, OpenDialogs and
 * FirstScreen are shared by all starts.
 */
export async function openApp({ deviceIdentifier, coinpack, isGreedy, closed, middleware }: Start) {
  const { dispatch, getState } = createAppStore([middleware, persistenceMiddleware]);
  // Comes before the login and before earlier purchases are settled, so that those steps find the
  // stored values in place.
  dispatch(restoreStoredState("beforeFirstScreen"));
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier, platform: "android", properties, locale: "en" } as const;
  const answer = await ApiClient.loginWithDeviceIdentifier(login);
  // Set before the levels are fetched and purchases are settled, so that their requests can carry
  // it.
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  dispatch(currentUserReceive(mapApiCurrentUser(answer)));

  // Answers each question as it appears, since no player is there to do it. When a change leaves
  // no question open, the optional call does nothing.
  const stopAnswering = OpenDialogs.subscribe(() => {
    const question = OpenDialogs.current();
    if (isGreedy) question?.confirm("");
    else question?.cancel();
  });
  // A closed app must stop answering, or it would also answer the questions of the next start.
  closed.then(stopAnswering);
  const popups = () => selectUi(getState()).get("popups").toArray();
  /** The screens follow when the work is done. */
  const draw = () => {
    // popups() gives an array taken before the loop, so changes made by the dispatches don't
    // disturb it.
    for (const popup of popups()) dispatch(onShowChange({ popup }));
  };
  // Whichever ends first counts. If the app is closed, the caller gets undefined while the work
  // itself runs on unheeded. The popups are drawn in either case, and a rejection of the work is
  // passed on afterwards.
  const untilClosed = <Result>(work: Promise<Result>) => Promise.race([work, closed]).finally(draw);
  await untilClosed(dispatch(VipThunks.fetchLevelsAndStatus()));
  FirstScreen.arrive();
  // Comes after the player is known and the first screen has arrived. The app is handed out once
  // this has ended, or once the app is closed.
  await untilClosed(dispatch(EarlierPurchases.settle()));

  // Shaped as a thunk, as the purchase flow wants it. It puts the one coinpack into the state and
  // also returns it, without asking the server.
  const fetchProducts = () => async () => {
    dispatch(shopCoinpacksReceive({ coinpacks: [coinpack] }));
    return [coinpack];
  };
  const app = {
    popups,
    // Read from the state at each call, so it shows the credits after the latest purchase.
    credits: () => selectCurrentUser(getState()).credits,
    openShop: () =>
      untilClosed(dispatch(StorePurchaseFlow.initialize(fetchProducts, { shopType: "COINPACKS" }))),
    buy: () =>
      untilClosed(dispatch(StorePurchaseFlow.purchase({ product: coinpack, origin: "shop-coinpack" }))),
    /** The purchases that the player is offered to complete. */
    offered: () =>
      popups().flatMap(({ type, data }) =>
        type === "purchase-continuable" && !data.hasFailed ? (data.purchaseReference ?? []) : [],
      ),
    // Takes a reference as offered() lists them.
    complete: (reference: string) =>
      untilClosed(dispatch(StorePurchaseFlow.resumeContinuablePurchase(reference))),
    // Looks for earlier purchases again in the running app, without a new start or login.
    comeBack: () => untilClosed(dispatch(EarlierPurchases.find())),
    playGame: (isPlaying: boolean) =>
      dispatch(isPlaying ? GamePlayActions.enter(GAME) : GamePlayActions.leaveSuccess(GAME)),
    closePopups() {
      for (const popup of popups()) dispatch(popupHide(popup));
    },
    /** Does what the popup says. */
    async follow(popup: PopupEntry) {
      // Hidden first, so that popups opened by the next step are not mixed up with this one. The
      // entry itself can still be read. Popups of other types are just closed.
      dispatch(popupHide(popup));
      if (popup.type !== "purchase-continuable") return;
      // A failed purchase leads back to the shop; otherwise the one named by the reference is
      // completed.
      if (popup.data.hasFailed) await app.openShop();
      else await app.complete(`${popup.data.purchaseReference}`);
    },
    // Not raced against the closing and followed by no drawing, unlike the player's own steps: the
    // caller gets what the dispatch returns.
    reportTransaction: (transaction: StoreTransaction) =>
      dispatch(StorePurchaseFlow.handleStoreTransaction(transaction)),
  };
  return app;
}
