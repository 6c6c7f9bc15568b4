/** The piggy bank: each bet puts a little into it, and a small price opens it. */
import type { PiggyBankRecord } from "#shop/shop-records.ts";
import type { Player } from "../people/players.ts";
import type { World } from "../world.ts";
import { type Customer, growthFor, priceTag } from "./prices.ts";

const EUROS = 3.99;
const MAX_CREDITS = 2_000_000;
const MINIMUM_PERCENT = 10;
/** With the highest bet. */
const SPINS_UNTIL_FULL = 150;

const maxCreditsFor = (world: Pick<World, "settings">, player: Player) =>
  growthFor({ world, player }) * MAX_CREDITS;

/** A purchase that the player has left keeps it locked. */
export function piggyBankFor(customer: Customer): PiggyBankRecord {
  const { world, player } = customer;
  const { id, savedCredits } = player.piggyBank;
  const opened = world.purchases.of(player, "opened").find(({ good }) => good.piggyBankId === id);
  return {
    id,
    identifier: "piggy_bank_4",
    savedCredits,
    maxCredits: maxCreditsFor(world, player),
    ...priceTag(EUROS, customer),
    enabled: !opened,
    requiredMinimumFillPercentage: MINIMUM_PERCENT,
    purchaseReferenceInInitiatedState: opened?.record.reference,
  };
}

export const isFullEnough = ({ savedCredits, maxCredits }: PiggyBankRecord) =>
  100 * savedCredits >= MINIMUM_PERCENT * maxCredits;

/** Gives the event that tells it; nothing once it is full. */
export function savePartOfBet(world: Pick<World, "settings">, player: Player, shareOfHighestBet: number) {
  const { piggyBank } = player;
  const maxCredits = maxCreditsFor(world, player);
  const before = piggyBank.savedCredits;
  if (before >= maxCredits) return undefined;
  // Who bets little gets on as well.
  const part = (maxCredits * Math.sqrt(shareOfHighestBet)) / SPINS_UNTIL_FULL;
  piggyBank.savedCredits = Math.min(maxCredits, before + Math.ceil(part));
  return piggyBank.savedCredits === maxCredits
    ? { event: "piggy_bank_full", payload: {} }
    : { event: "game_event_aggregator_updated", payload: { targetType: "PiggyBank" } };
}
