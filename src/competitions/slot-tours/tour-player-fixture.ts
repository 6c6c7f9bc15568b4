/** A player who may go on slot tours, and a server that gives no answer but those of the test. */
import { beforeEach, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { UserSlotTourRecord } from "../competition-records.ts";
import { goalOf, reached, tourBonusOf, userTourOf } from "./slot-tours-fixture.ts";

const { minimumUserLevel } = settingsFixture.slotTour;
export const lost = new ApiError("lost", 0);

export const requests = {
  fetchCurrentTour: vi.spyOn(ApiClient, "fetchCurrentTour"),
  fetchBonuses: vi.spyOn(ApiClient, "fetchBonuses"),
  startStandardTour: vi.spyOn(ApiClient, "startStandardTour"),
  startSpecialTour: vi.spyOn(ApiClient, "startSpecialTour"),
  endTour: vi.spyOn(ApiClient, "endTour"),
  claimBonus: vi.spyOn(ApiClient, "claimBonus"),
  fetchTourById: vi.spyOn(ApiClient, "fetchTourById"),
  fetchGame: vi.spyOn(ApiClient, "fetchGame"),
};
beforeEach(() => {
  for (const request of Object.values(requests)) request.mockReset().mockRejectedValue(lost);
});

export const serverKnows = (userSlotTour?: UserSlotTourRecord) =>
  requests.fetchCurrentTour.mockResolvedValue({ userSlotTour });

/** `open` gives what is open, by the names that the slot tours have for it. */
export function play(...changes: ((state: RootState) => RootState)[]) {
  const { store, changeState } = createFreeStore((state) =>
    [withPlayer({ id: 1, levelId: minimumUserLevel, tickets: 12 }), ...changes].reduce(
      (next, change) => change(next),
      state.update("settings", () => mapApiSettings(settingsFixture, "browser")),
    ),
  );
  const open = () => {
    const ui = selectUi(store.getState());
    return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type.replace("slot-tours-", ""));
  };
  return { store, changeState, open };
}

/** Into the game of a goal. */
export const playingGoal = (goalNumber: number, tourId = 70) => [
  GamePlayActions.enter({
    gameId: 10 + goalNumber,
    gameVersionId: 1,
    gameStartOrigin: "slotTour",
    credits: 0,
    dateString: "20300507",
    highrollerLevel: 0,
  }),
  GamePlayActions.gameSessionOpened({
    gameId: 10 + goalNumber,
    gameSessionData: { gameMode: "slot-tour" },
  }),
  GamePlayActions.sessionParameterReceive({
    embedUrl: "",
    biggestWin: 0,
    gameExternalId: "",
    gameSessionParameters: { goalNumber, tourId },
  }),
];

/** Until so many hours after the beginning of all time, which is when the vouchers are judged. */
export const voucherFor = (id: number, tourId: number, hours: number) => ({
  id,
  voucherId: id,
  state: VoucherState.ASSIGNED,
  expiresAt: hours * 3_600_000,
  target: { id: tourId, type: VoucherTarget.SLOT_TOUR },
});
export const withVouchers =
  (...vouchers: ReturnType<typeof voucherFor>[]) =>
  (state: RootState) =>
    state.set("vouchers", {
      entities: new Map(vouchers.map((voucher) => [voucher.id, voucher])),
      updatedAt: 0,
    });

/** The bonus of a tour that is over, and a tour that goes on. */
export const bonus = tourBonusOf(goalOf(1, reached));
export const running = userTourOf(goalOf(1));
