/** Contests between games. All go through the same phases, and a crowd plays along that never logs in. */

export interface ContestSeconds {
  announced: number;
  running: number;
  /** The result isn't known yet. */
  counting: number;
  /** The result is there to be looked at. */
  decided: number;
}

type ContestPhase = keyof ContestSeconds;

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

interface Rules<Details> {
  usual: ContestSeconds;
  comeByThemselves(): boolean;
  /** What the contest of this number is about. */
  prepare(id: number): Details;
  onPhase(contest: NumberedContest & Details): void;
}

interface NumberedContest {
  id: number;
  contest: Contest;
}

/** For contests of which there is one at a time. */
export function createContests<Details extends object>(rules: Rules<Details>) {
  let count = 0;
  let current: (NumberedContest & Details) | undefined;

  function stop() {
    current?.contest.stop();
    current = undefined;
  }

  /** In place of one that runs. Unless it is announced, it begins now. */
  function start(seconds: Partial<ContestSeconds> = {}) {
    stop();
    count += 1;
    const contest = runContest({ ...rules.usual, announced: 0, ...seconds }, (phase) => {
      if (phase === "over") stop();
      else rules.onPhase(started);
    });
    const started = { id: count, contest, ...rules.prepare(count) };
    current = started;
  }

  return {
    start,
    stop,
    /** The first one runs when the first player comes; each other is announced when the one before has gone. */
    current() {
      if (!current && rules.comeByThemselves()) start({ announced: count && rules.usual.announced });
      return current;
    },
    /** Doesn't begin one. */
    currentIn: (phase: ContestPhase) => (current?.contest.phase === phase ? current : undefined),
  };
}

/** What the crowd has done by now, beginning with an hour's worth: nobody wants to look at an empty scale. */
export function countCrowd(perMinute: number, { startsAt, endsAt }: Pick<Contest, "startsAt" | "endsAt">) {
  const minutes = (Math.min(Date.now(), endsAt) - startsAt) / 60_000;
  return Math.floor(perMinute * (60 + Math.max(0, minutes)));
}
