/** What a season of the team league leads to: who climbs a rung, who stays, who falls. */
import { TEAM_LEAGUE_TIER_ORDER } from "#teams/team-contest-records.ts";
import { DIVISION_SIZE } from "./team-list.ts";
import type { Team } from "./teams.ts";

/** So many of each division go up, and as many down. */
const MOVING = 3;
const LAST_RUNG = TEAM_LEAGUE_TIER_ORDER.length - 1;

/** A team's place in the table of its division. */
export interface Place {
  team: Team;
  /** The same for teams with as many points. */
  rank: number;
  points: number;
}

export interface FinalPlace extends Place {
  result: "promotion" | "stay" | "relegation";
  /** The team owes it to a place that had become free. */
  lucky: boolean;
  nextTierKey: string | undefined;
}

/** Counted from the top. Whoever hasn't won a point falls twice as far. */
function nextRungOf({ points }: Place, position: number, rung: number) {
  if (!points) return Math.min(LAST_RUNG, rung + 2);
  if (position <= MOVING) return Math.max(0, rung - 1);
  return position > DIVISION_SIZE - MOVING ? Math.min(LAST_RUNG, rung + 1) : rung;
}

/**
 * Takes the tables of all rungs, from the top down. A place that stays free is filled by luck: in turns by the best of
 * those who would fall, and by the best of the rung below who have just missed their promotion.
 */
export function judge(tables: readonly (readonly Place[])[]): FinalPlace[][] {
  const places = tables.flatMap((table, rung) =>
    table.map((place, index) => ({ ...place, rung, next: nextRungOf(place, index + 1, rung), lucky: false })),
  );
  tables.forEach((_, rung) => {
    const saved = places.filter((each) => each.rung === rung && each.next === rung + 1 && each.points);
    const lifted = places.filter((each) => each.rung === rung + 1 && each.next === rung + 1 && each.points);
    const free = DIVISION_SIZE - places.filter(({ next }) => next === rung).length;
    const candidates = rung % 2 ? [...saved, ...lifted] : [...lifted, ...saved];
    for (const place of candidates.slice(0, Math.max(0, free)))
      Object.assign(place, { next: rung, lucky: true });
  });
  return tables.map((_, rung) =>
    places
      .filter((place) => place.rung === rung)
      .map(({ rung, next, ...place }) => ({
        ...place,
        result: next < rung ? "promotion" : next > rung ? "relegation" : "stay",
        nextTierKey: TEAM_LEAGUE_TIER_ORDER[next],
      })),
  );
}
