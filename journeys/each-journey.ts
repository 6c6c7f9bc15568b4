/** Runs anew for each file of journeys; what `player.ts` says at its top would count for the first file only. */
import { afterEach, beforeEach } from "vitest";
import { bringLuck, endJourney, tellWhatIsSeen } from "./player.ts";

// A win by chance would have to be collected before anything else comes.
beforeEach(() => bringLuck("none"));

afterEach(async ({ task }) => {
  if (task.result?.state === "fail") await tellWhatIsSeen();
  await endJourney();
});
