import { useEffect, useState } from "react";
import type { PiggyBankRecord } from "#core/data/shop-records.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LoaderContent } from "#ui-kit/status/loader-content.tsx";
import { ShopOverlayActions } from "../shop-overlay-thunks.ts";
import { selectShopStatus } from "../shop-state.ts";
import { PiggyBankShop } from "../variants/piggy-bank-shop-thunks.ts";
import { BrokenPiggyBank } from "./broken-piggy-bank.tsx";
import { PiggyBankError } from "./piggy-bank-error.tsx";
import { PiggyBankOverlay } from "./piggy-bank-overlay.tsx";
import { PiggyWithBackground } from "./piggy-with-background.tsx";

/** The player's savings, and the way to get them. */
export default function PiggyBank() {
  const dispatch = useAppDispatch();
  const status = useAppSelector((state) => selectShopStatus(state, "PIGGY_BANK"));
  const piggyBank = useAppSelector((state) => state.get("shop").get("piggyBank"));
  const broken = useBrokenPiggyBank(piggyBank);
  useEffect(() => void dispatch(PiggyBankShop.initializePiggyBankShop()), [dispatch]);

  const close = () => dispatch(ShopOverlayActions.hidePiggyBankOverlay());
  if (broken) return <BrokenPiggyBank {...broken} onFinished={close} />;
  return (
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
  );
}

/** The one that was paid for. Its successor is there a moment later, and all but empty. */
function useBrokenPiggyBank(piggyBank: PiggyBankRecord | null) {
  const isBroken = useAppSelector((state) => state.get("uiShop").get("piggyBank").animationState === "show");
  const [intact, setIntact] = useState<PiggyBankRecord | null>(null);
  if (!isBroken && piggyBank !== intact) setIntact(piggyBank);
  return isBroken && intact;
}
