/** Offers that take turns: by themselves, one after the other, or on command. */
import type { ApiAvailability } from "#shop/shop-records.ts";
import { hasReached } from "./first-levels.ts";
import type { Player } from "./people/players.ts";

export interface Turn<Offer> {
  /** Each time that an offer comes, it is another one for the app. */
  id: number;
  offer: Offer;
  /** Milliseconds. */
  startingAt: number;
  endingAt: number;
}

interface Rules<Offer> {
  offers: readonly Offer[];
  hours: number;
  targetType: string;
  /** Availabilities of all kinds share one row of ids. */
  firstAvailabilityId: number;
  comeByThemselves: () => boolean;
}

const HOUR_MS = 3_600_000;

export function createTurns<Offer>(rules: Rules<Offer>) {
  const { offers, targetType, firstAvailabilityId, comeByThemselves } = rules;
  const duration = rules.hours * HOUR_MS;
  const started: Turn<Offer>[] = [];

  function regularTurn(): Turn<Offer>[] {
    const id = Math.floor(Date.now() / duration);
    const offer = offers[id % offers.length];
    return offer ? [{ id, offer, startingAt: id * duration, endingAt: (id + 1) * duration }] : [];
  }

  /** Those that go on now, the newest first. */
  const turnsFor = (player: Player) => {
    const isMet = comeByThemselves() && hasReached(player, "offers");
    return [...started.toReversed(), ...(isMet ? regularTurn() : [])].filter(
      ({ endingAt }) => Date.now() < endingAt,
    );
  };

  return {
    start(offer: Offer, seconds: number) {
      const startingAt = Date.now();
      started.push({ id: started.length + 1, offer, startingAt, endingAt: startingAt + 1000 * seconds });
    },

    currentFor: turnsFor,

    availabilitiesFor: (player: Player): ApiAvailability[] =>
      turnsFor(player).map(({ id, startingAt, endingAt }) => ({
        id: firstAvailabilityId + id,
        startingAt: new Date(startingAt).toISOString(),
        endingAt: new Date(endingAt).toISOString(),
        targetId: id,
        targetType,
        targetUpdatedAt: new Date(startingAt).toISOString(),
      })),
  };
}
