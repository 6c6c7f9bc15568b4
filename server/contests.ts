/** Contests between games. All go through the same phases, and a crowd plays along that never logs in. */

export interface ContestSeconds {
  announced: number;
  running: number;
  /** The result isn't known yet. */
  counting: number;
  /** The result is there to be looked at. */
  decided: number;
}

export type ContestPhase = keyof ContestSeconds;

const PHASES = ["announced", "running", "counting", "decided"] as const;

export function runContest(seconds: ContestSeconds, onPhase: (phase: ContestPhase | "over") => void) {
  const begunAt = Date.now();
  const endOf = (phase: ContestPhase) =>
    begunAt + 1000 * PHASES.slice(0, PHASES.indexOf(phase) + 1).reduce((sum, each) => sum + seconds[each], 0);
  const contest = {
    phase: PHASES.find((phase) => seconds[phase] > 0) as ContestPhase | "over",
    startsAt: endOf("announced"),
    endsAt: endOf("running"),
    retiresAt: endOf("decided"),
    stop: () => timers.forEach(clearTimeout),
  };
  const timers = PHASES.map((phase, place) => {
    const enterNext = () => {
      contest.phase = PHASES[place + 1] ?? "over";
      onPhase(contest.phase);
    };
    return setTimeout(enterNext, endOf(phase) - begunAt).unref();
  });
  return contest;
}

export type Contest = ReturnType<typeof runContest>;

/** What the crowd has done by now, beginning with an hour's worth: nobody wants to look at an empty scale. */
export function countCrowd(perMinute: number, { startsAt, endsAt }: Pick<Contest, "startsAt" | "endsAt">) {
  const minutes = (Math.min(Date.now(), endsAt) - startsAt) / 60_000;
  return Math.floor(perMinute * (60 + Math.max(0, minutes)));
}
