/*
 * Shows the popups of a browser payment in the gallery, fed from a prepared store state.
 * `withDetails` makes the state change that `WithState` applies, and the popups inside look up
 * their purchase there by its reference. The details popups appear twice, without and with saved
 * details, so that both beginnings of the form can be compared.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import type { PaymentDetailsRecord, PurchaseRecord } from "../shop-records.ts";
import PaymentDetailsPopup from "./details-form/payment-details-popup.tsx";
import PurchaseProcessingBrowserPopup from "./purchase-processing-browser-popup.tsx";

const purchaseOf = (reference: string, what: Partial<PurchaseRecord>): PurchaseRecord => ({
  reference,
  identifier: reference,
  purchasableType: "coinpack",
  userId: 1,
  createdAt: "",
  amount: 49.99,
  currency: "EUR",
  vipPoints: 500,
  ...what,
});
/**
 * Each key is also the purchase's reference and its key in `continuablePurchases`, so a popup that
 * is given "coins" finds the right record. The `gameId` 7 has to match the entity that
 * `withDetails` puts into the game state.
 */
const purchases = {
  coins: purchaseOf("coins", { credits: 16_000_000 }),
  "coins and tickets": purchaseOf("coins and tickets", { credits: 2_000_000_000, tickets: 60 }),
  "a game": purchaseOf("a game", { gameId: 7 }),
};
const product = { identifier: "coins", id: 1 };

const withDetails = (paymentDetails?: PaymentDetailsRecord) => (state: RootState) =>
  state
    .update("shop", (shop) =>
      shop
        .set("paymentDetails", paymentDetails)
        .set(
          "continuablePurchases",
          Map(Object.entries(purchases).map(([name, purchase]) => [name, { purchase, type: "INCOMPLETE" }])),
        ),
    )
    .update("game", (games) => ({
      ...games,
      entities: {
        7: { ...gameOf(7), title: "Captain Teapot", iconSquareUrl: "/pictures/games/2/square@2x.webp" },
      },
    }));

const DetailsPopups = () => (
  <Specimens title="Before the payment" of={purchases}>
    {(name) => (
      <PaymentDetailsPopup
        popupType="purchase-payment-details"
        isInEnterTransition={false}
        product={product}
        purchaseReference={name}
        gameId={purchases[name].gameId ?? undefined}
      />
    )}
  </Specimens>
);

const results = { cancelled: 0, pending: 0 };
/**
 * The two codes name different countries on purpose of the layout: Bosnia and Herzegovina beside
 * the calling code of Vatican City, which at seven digits is the longest in the list.
 */
const saved = { countryCode: "BA", countryCallingCode: "VA-3906698", phoneNumber: "151******78" };

const BrowserPaymentGallery = () => (
  <>
    <WithState change={withDetails()}>
      <DetailsPopups />
    </WithState>
    <WithState change={withDetails(saved)}>
      <DetailsPopups />
      <Specimens title="Confirmed elsewhere" of={results}>
        {(type) => (
          <PurchaseProcessingBrowserPopup
            popupType="purchase-processing-browser"
            isInEnterTransition={false}
            type={type}
          />
        )}
      </Specimens>
    </WithState>
  </>
);

export default BrowserPaymentGallery;
