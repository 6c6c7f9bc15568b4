/*
 * Switches the overlay between the shop and the film of the breaking piggy bank. Without a payout,
 * the shop status picks the loader, the piggy bank or the error; during payment the film loads
 * alongside. Once there is a payout, only the film is left, without a close button.
 */
import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { ShopOverlayActions } from "../shop-overlay-thunks.ts";
import { selectShopStatus } from "../shop-state.ts";
import { PiggyBankShop } from "../variants/piggy-bank-shop-thunks.ts";
import { BreakingPiggyBank } from "./breaking-piggy-bank.tsx";
import { PiggyBankError } from "./piggy-bank-error.tsx";
import { PiggyBankOverlay } from "./piggy-bank-overlay.tsx";
import { PiggyWithBackground } from "./piggy-with-background.tsx";

/** The player's savings, and the way to get them. */
export default function PiggyBank() {
  const dispatch = useAppDispatch();
  const status = useAppSelector((state) => selectShopStatus(state, "PIGGY_BANK"));
  const piggyBank = useAppSelector((state) => state.get("shop").get("piggyBank"));
  const isBeingPaid = useAppSelector(
    (state) => state.get("uiShop").get("piggyBank").animationState === "render",
  );
  const payout = usePayout();
  // A payout means that the purchase is done, so the shop isn't set up again under the film.
  useEffect(() => {
    if (!payout) dispatch(PiggyBankShop.initializePiggyBankShop());
  }, [payout, dispatch]);

  const close = () => dispatch(ShopOverlayActions.hidePiggyBankOverlay());
  // The payout goes first because the store may hold the next piggy bank already: with 500 paid
  // out and 0 saved, this gives 500. Both amounts form the film's key, so a film loaded during
  // payment plays on if they match the payout, and is mounted anew if they differ.
  const credits = payout?.credits ?? piggyBank?.savedCredits ?? 0;
  const vipPoints = payout?.vipPoints ?? piggyBank?.vipPoints ?? 0;
  return (
    <>
      {!payout && (
        <>
          {status === "INITIALIZING" && (
            <PiggyWithBackground>
              <LoaderContent styleCSS="loader" />
            </PiggyWithBackground>
          )}
          {status === "READY" && piggyBank && <PiggyBankOverlay piggyBank={piggyBank} />}
          {(status === "ERROR" || (status === "READY" && !piggyBank)) && <PiggyBankError />}
          <CloseButton styleCSS="overlay" onAction={close} />
        </>
      )}
      {(payout || isBeingPaid) && (
        // What the player gets may differ from what was there when they began to pay.
        <BreakingPiggyBank
          key={`${credits} ${vipPoints}`}
          credits={credits}
          vipPoints={vipPoints}
          isPaid={!!payout}
        />
      )}
    </>
  );
}

/** Of the piggy bank that has been broken. It can be seen until the overlay has left. */
function usePayout() {
  const latest = useAppSelector((state) => state.get("uiShop").get("piggyBank").payout);
  // Starts from the store, so an overlay mounted after the payout shows the film from its first
  // render.
  const [payout, setPayout] = useState(latest);
  // Setting state while rendering makes React render again at once, and the comparison ends that
  // loop. An empty latest is ignored, which keeps the old payout when the store drops it.
  if (latest && latest !== payout) setPayout(latest);
  return payout;
}
