/*
 * Feeds messages and connection states into the realtime handlers and checks what reaches a real
 * store or the API client. One store, one list of actions and the module's own memory of a lost
 * line serve all the tests, so each test clears what it counts, and the connection state passes
 * from one to the next.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { errorMaintenance, errorMultipleSessions } from "#core/errors/error-actions.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import {
  selectHasActiveSorvakConnection,
  selectHasTrackedSorvakDisconnection,
} from "#core/realtime/sorvak-state.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { piggyBankFill } from "#shop/shop-actions.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import {
  handleRealtimeMessage,
  setRealtimeConnectionStatus,
  setRealtimeDispatch,
} from "./realtime-events.ts";

/**
 * The rejections stand for a server that gives no answer. The tests need only the calls, and
 * `catchUp` swallows such failures.
 */
const fetchBonuses = vi.spyOn(ApiClient, "fetchBonuses").mockRejectedValue(new ApiError("lost", 0));

const fetchVipStatus = vi.spyOn(ApiClient, "fetchVipStatus").mockRejectedValue(new ApiError("lost", 0));
vi.spyOn(ApiClient, "fetchVipLevels").mockRejectedValue(new ApiError("lost", 0));

const actions: string[] = [];
/**
 * Notes the type of each action that passes, before the reducers see it.
 */
const store = createAppStore([
  () => (next) => (action) => {
    actions.push((action as { type: string }).type);
    return next(action);
  },
]);
// The handlers dispatch through a module variable that is unset until this call, so it must
// precede every test.
setRealtimeDispatch(store.dispatch);
store.dispatch(BootupSlice.actions.complete());

// The check follows in the same turn, so it sees only what `sessionEnds` dispatches at once;
// feature reactions wait for an import. `toString` is looked up bare and exists on every object's
// prototype, yet must find nothing. With a null payload the name stays `server_error`, which has
// no entry.
it.each([
  { event: "server_error", payload: { message: "maintenance" }, expected: [errorMaintenance.type] },
  {
    event: "server_error",
    payload: { message: "multiple_sessions" },
    expected: [errorMultipleSessions.type],
  },
  { event: "server_error", payload: { message: "constructor" }, expected: [] },
  { event: "purchase_confirmed", payload: {}, expected: [] },
  { event: "toString", payload: {}, expected: [] },
  { event: "server_error", payload: null, expected: [] },
])("reacts to $event $payload with $expected", ({ event, payload, expected }) => {
  actions.length = 0;
  handleRealtimeMessage({ event, payload });
  expect(actions).toEqual(expected);
});

it("knows what has grown by the event's subject", async () => {
  actions.length = 0;
  // The subject becomes part of the looked-up name, as in `game_event_aggregator_updated
  // PiggyBank`. Only that one leads to an action here; `Mission` adds none.
  handleRealtimeMessage({ event: "game_event_aggregator_updated", payload: { target_type: "Mission" } });
  handleRealtimeMessage({ event: "game_event_aggregator_updated", payload: { target_type: "PiggyBank" } });
  await vi.dynamicImportSettled();
  expect(actions).toEqual([piggyBankFill.type]);
});

it("remembers an error until the channel is open again", () => {
  const known = () => [
    selectHasActiveSorvakConnection(store.getState()),
    selectHasTrackedSorvakDisconnection(store.getState()),
  ];
  const after = (status: "OPEN" | "ERROR" | "DISCONNECTED") => {
    setRealtimeConnectionStatus(status);
    return known();
  };
  // The pair is active connection, then remembered error. This start value holds only as long as
  // no earlier test has set a status on the shared store.
  expect(known()).toEqual([false, false]);
  expect(after("ERROR")).toEqual([false, true]);
  expect(after("DISCONNECTED")).toEqual([false, true]);
  expect(after("OPEN")).toEqual([true, false]);
});

it("asks for the bonuses and the VIP status that were told while the line was lost", async () => {
  // Pins the random delay of `catchUp` to its lower end; otherwise it could last up to 20 seconds,
  // longer than `vi.waitFor` waits.
  vi.spyOn(Math, "random").mockReturnValue(0);
  fetchBonuses.mockClear();
  fetchVipStatus.mockClear();
  setRealtimeConnectionStatus("OPEN");
  // Losing the line only marks it as lost. The questions go out with the next `OPEN`, which is why
  // nothing may have been fetched in between.
  setRealtimeConnectionStatus("DISCONNECTED");
  await vi.dynamicImportSettled();
  expect(fetchBonuses).not.toHaveBeenCalled();
  setRealtimeConnectionStatus("OPEN");
  await vi.waitFor(() => expect(fetchBonuses).toHaveBeenCalledTimes(1));
  await vi.waitFor(() => expect(fetchVipStatus).toHaveBeenCalledTimes(1));
});

it("tells the developers, and not the player, when nothing answers the question that an event has led to", async () => {
  const lost = new ApiError("lost", 0);
  const log = vi.spyOn(ErrorHandler, "log");
  // The rejection travels from the reaction through `Promise.all` to the catch in
  // `handleRealtimeMessage`, which logs this very error object.
  vi.spyOn(VipThunks, "fetchLevelsAndStatus").mockReturnValue(() => Promise.reject(lost));
  handleRealtimeMessage({ event: "vip_updated", payload: {} });
  await vi.waitFor(() => expect(log).toHaveBeenCalledWith(lost));
});
