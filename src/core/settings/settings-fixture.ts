import type { ApiSettings } from "./settings-records.ts";

/** What a server must say at least; for tests. */
export const settingsFixture: ApiSettings = {
  application: { friendLimit: 50 },
  userNameValidation: {},
  teamNameValidation: {},
  teamMissions: { minLevel: 5 },
  slotTour: { maximumSpendableTicketSteps: [5, 10], minimumUserLevel: 3 },
  screenshotPinwall: { maxScreenshotsPerUser: 20 },
  highroller: { level1SpinLimit: 10, level2SpinLimit: 20, level3SpinLimit: 30 },
};
