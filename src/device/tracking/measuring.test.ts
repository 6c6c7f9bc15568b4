/** What leaves the device, as the development build tells it. Each journey begins with a new start of the app. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { SystemPropertiesRecord, TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import { type GoogleConsents, NOTHING } from "./google-consents-records.ts";

const GIVEN = { analytics_storage: true, ad_storage: true, ad_user_data: true, ad_personalization: true };

let reports: string[] = [];
beforeEach(() => {
  // Modules can keep state between tests. Clearing the registry makes the next import a new start,
  // which is why start() and the tests import them dynamically.
  vi.resetModules();
  reports = [];
  vi.spyOn(console, "log").mockImplementation((text: string) => {
    // Only the three services count here: "[AdService] consent: false" begins with "[AdS", not
    // "[Adj", and is left out.
    if (/^\[(Goo|Adj|Fac)/.test(text)) reports.push(text.trim());
  });
});
afterEach(() => void vi.restoreAllMocks());

async function start(whenAnswered: () => Promise<unknown>) {
  const { createAppStore } = await import("#app/store/store.ts");
  const { BootupSlice } = await import("#core/start/bootup-state.ts");
  const { systemPropertiesReceive } = await import("#core/system/system-actions.ts");
  const { UiActions } = await import("#overlays/ui-thunks.ts");
  const { currentUserReceive } = await import("#profile/current-user-actions.ts");
  const { analyticsMiddleware } = await import("./analytics-middleware.ts");
  const { ConsentService } = await import("./consent-service.ts");
  const { googleConsentsReceive } = await import("./google-consents-actions.ts");
  const { Measuring } = await import("./measuring-thunks.ts");
  // Has to be in place before startMeasuring, which asks at once where no answer is known. The
  // service comes from the same registry as the thunks, otherwise the spy would sit on another
  // copy.
  vi.spyOn(ConsentService, "whenAnswered").mockImplementation(whenAnswered);
  const { dispatch } = createAppStore([analyticsMiddleware]);
  const user = { id: 7, externalId: "player-7", supportId: "Q7", levelId: 1, credits: 0, tickets: 0 };
  // Without an externalId followGoogleConsents would neither identify the player nor start
  // attribution.
  dispatch(currentUserReceive({ user, userDevice: {} }));
  dispatch(BootupSlice.actions.complete());
  return {
    /** An iPhone's answer. */
    updateTracking(trackingAuthorizationStatus: TrackingAuthorizationStatus) {
      const properties = { platform: "ios", trackingAuthorizationStatus } as SystemPropertiesRecord;
      dispatch(systemPropertiesReceive({ properties }));
      // Reads the status from the state, so it has to run after the properties have come in.
      dispatch(Measuring.followGoogleConsents());
    },
    // Stands for an answer from an earlier start: it only reaches the state, and following it is
    // left to startMeasuring.
    restoreConsents: (consents: GoogleConsents) => dispatch(googleConsentsReceive({ consents })),
    startMeasuring: () => dispatch(Measuring.startMeasuring()),
    async changeConsents(answer: unknown) {
      vi.spyOn(ConsentService, "change").mockResolvedValue(answer);
      await dispatch(Measuring.changeGoogleConsents());
    },
    open: () => dispatch(UiActions.showPopup("xp")),
    close: () => dispatch(UiActions.hidePopup("xp")),
  };
}

/**
 * "[GoogleAnalytics] view:page:lobby" splits into an empty part and "page:lobby". Any other report
 * has no second part and adds nothing.
 */
const views = () => reports.flatMap((report) => report.split("[GoogleAnalytics] view:")[1] ?? []);

it("measures only between the player's consent and its withdrawal", async () => {
  // Becomes the promise's resolve as soon as whenAnswered is called, so it has an effect only
  // after startMeasuring.
  let answer = (_: unknown) => {};
  const app = await start(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  // Awaiting it here would hang, as it settles only with the answer below.
  const measuring = app.startMeasuring();
  app.open();
  // The bootup, the lobby and the popup have been seen by now, but their views are held back.
  expect(reports).toEqual(["[Facebook] disableAutoTrackings"]);

  answer(GIVEN);
  await measuring;
  app.close();
  // What was held back comes first and in order; the last lobby is from closing the popup after
  // the answer.
  expect(views()).toEqual(["page:bootup", "page:lobby", "popup:xp", "page:lobby"]);
  expect(reports).toContain("[GoogleAnalytics] identify externalId:player-7");
  expect(reports).toContain("[Facebook] enableAutoTrackings");

  await app.changeConsents(NOTHING);
  expect(reports).toContain("[Facebook] disableAutoTrackings");
  reports = [];
  app.open();
  expect(reports).toEqual([]);

  await app.changeConsents(GIVEN);
  app.close();
  // The popup opened during the withdrawal is lost for good: a new yes counts only from then on.
  expect(views()).toEqual(["page:lobby"]);
});

it("tells of campaigns once the system's own question is answered, too", async () => {
  const app = await start(async () => GIVEN);
  const { AttributionService } = await import("./attribution-service.ts");
  // With the system's question open, mayAdvertise gives undefined, so attribution neither starts
  // nor stops and the first open waits.
  app.updateTracking("NotDetermined");
  await app.startMeasuring();
  AttributionService.trackFirstOpen();
  const told = () => reports.filter((report) => report.startsWith("[Adjust] track"));
  expect(told()).toEqual([]);
  app.updateTracking("Authorized");
  expect(told()).toEqual(["[Adjust] trackFirstOpen"]);
  app.updateTracking("Denied");
  AttributionService.trackLevelUp(12);
  // A denial stops attribution: the level-up is dropped, and the first open remains the only one
  // told.
  expect(told()).toHaveLength(1);
});

it.each([
  ["", NOTHING],
  [", whatever they said when they were asked", GIVEN],
])("measures nothing where nobody asks players%s", async (_, consents) => {
  const app = await start(async () => GIVEN);
  const { ConsentService } = await import("./consent-service.ts");
  vi.spyOn(ConsentService, "isThere").mockReturnValue(false);
  // The second row restores a full yes, which selectConsents has to overrule with NOTHING.
  app.restoreConsents(consents);
  await app.startMeasuring();
  app.open();
  // Exactly one line, because startMeasuring follows the consents once and returns without asking.
  expect(reports).toEqual(["[Facebook] disableAutoTrackings"]);
});

it.each([
  ["refuses", async () => NOTHING],
  ["never answers", () => new Promise(() => {})],
  ["answers in an unknown form", async () => ({ analytics_storage: "yes" })],
  ["can't be asked", () => Promise.reject(new Error("no service"))],
])("measures nothing of a player who %s", async (_, whenAnswered) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const app = await start(whenAnswered);
  // Not awaited, since one of the rows never settles.
  app.startMeasuring();
  // A timer fires after the promise callbacks already queued, so a given answer or a failure has
  // been handled before the popup opens.
  await new Promise((resolve) => setTimeout(resolve));
  app.open();
  app.close();
  // Facebook is told no at the start and once more after a refusal, so its lines are filtered out
  // instead of counted.
  expect(reports.filter((report) => report !== "[Facebook] disableAutoTrackings")).toEqual([]);
});
