import { useAppSelector } from "#core/store/hooks.ts";
import { PiggyBankIcon } from "#ui-kit/badges/piggy-bank-icon.tsx";
import { selectIsPiggyBankFilling } from "../ui-shop-state.ts";
import classes from "./saving-piggy-bank.module.css";

/** Comes onto the bar below a game while a bet fills it. */
export const SavingPiggyBank = () => (
  <div className={classes[useAppSelector(selectIsPiggyBankFilling) ? "out" : "hidden"]}>
    <PiggyBankIcon />
  </div>
);
