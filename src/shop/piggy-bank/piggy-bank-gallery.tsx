/*
 * Shows the piggy bank in its various states as gallery scenes, built from fixed records.
 */
import { Scene } from "#gallery/specimens.tsx";
import type { PiggyBankRecord } from "../shop-records.ts";
import { PiggyBankError } from "./piggy-bank-error.tsx";
import PiggyBankFull from "./piggy-bank-full.tsx";
import { PiggyBankOverlay } from "./piggy-bank-overlay.tsx";

const half: PiggyBankRecord = {
  id: 1,
  identifier: "piggy_bank_4",
  amount: 3.99,
  currency: "EUR",
  vipPoints: 40,
  savedCredits: 980_000,
  maxCredits: 2_000_000,
  enabled: true,
  requiredMinimumFillPercentage: 10,
};
/**
 * 4000 of 2,000,000 is 0.2 percent and rounds down to 0, below the minimum of 10, so the offer is
 * missing.
 */
const almostEmpty = { ...half, savedCredits: 4000 };
/**
 * Eleven digits, enough for SavedCredits to choose its smaller setting.
 */
const full = { ...half, savedCredits: 60_000_000_000, maxCredits: 60_000_000_000 };
/**
 * The reference is what makes the unlock button appear.
 */
const locked = { ...half, enabled: false, purchaseReferenceInInitiatedState: "1" };

export default function PiggyBankGallery() {
  return (
    <>
      {[almostEmpty, half, full, locked].map((piggyBank) => (
        <Scene key={JSON.stringify(piggyBank)}>
          <PiggyBankOverlay piggyBank={piggyBank} />
        </Scene>
      ))}
      <Scene>
        <PiggyBankError />
      </Scene>
      <Scene>
        <PiggyBankFull />
      </Scene>
    </>
  );
}
