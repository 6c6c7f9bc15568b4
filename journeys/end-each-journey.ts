/** Runs anew for each file of journeys; what `player.ts` says at its top would count for the first file only. */
import { afterEach } from "vitest";
import { endJourney, tellWhatIsSeen } from "./player.ts";

afterEach(async ({ task }) => {
  if (task.result?.state === "fail") await tellWhatIsSeen();
  await endJourney();
});
