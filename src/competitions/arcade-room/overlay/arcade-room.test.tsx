// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import { arcadeRoomOf, withArcadeRoom } from "../arcade-room-fixture.ts";
import type { ArcadeRoomRecord } from "../arcade-room-records.ts";
import { ArcadeRoomThunks } from "../arcade-room-thunks.ts";
import { wireArcadeRooms } from "../arcade-room-wiring.ts";
import ArcadeRoom from "./arcade-room.tsx";

// The tests look for English words on the page, so the texts must be loaded before the first one
// runs.
await I18n.initialize("en-US");
// Hands each address straight back, so no image cache is needed.
vi.mock("#device/images/use-cached-url.ts", () => ({ useCachedUrl: (url?: string) => url }));

const ROOM_ID = 2;
const ME = 1;
/**
 * Reads the clock at the moment of the call. Under the fake timers that is the advanced time, so a
 * later call gives a later date.
 */
const inSeconds = (seconds: number) => new Date(Date.now() + 1000 * seconds).toISOString();

/**
 * What the faked server knows. The mocks read it at each call, so a test changes it first and then
 * has the data fetched again.
 */
const server = {
  points: 0,
  submissions: [] as { id: number; arcadeRoomId: number; arcadePoints: number; rank?: number }[],
};

beforeEach(() => {
  // The clock is faked before a test computes any date, so dates and timers run on the same time.
  vi.useFakeTimers();
  // The object is shared by the tests, so what one has set must not reach the next.
  Object.assign(server, { points: 0, submissions: [] });
  vi.spyOn(UserProfileThunks, "fetchUserProfileIfNeeded").mockReturnValue(async () => {});
  vi.spyOn(ApiClient, "fetchArcadeRoomRewardPool").mockResolvedValue({ credits: 850_000 });
  // An implementation and not a fixed value, so that points set later in a test are seen.
  vi.spyOn(ApiClient, "fetchArcadeRoomUserPoints").mockImplementation(async () => ({
    arcadePoints: server.points,
  }));
  vi.spyOn(ApiClient, "fetchArcadeRoomUserSubmissions").mockImplementation(async () => ({
    submissions: server.submissions,
  }));
  vi.spyOn(ApiClient, "fetchArcadeRoomLeaderboard").mockImplementation(async (arcadeRoomId, page) => ({
    leaderboard: {
      arcadeRoomId,
      leaderboardEntries: Array.from({ length: page === 1 ? 20 : 5 }, (_, index) => {
        // The first page holds ranks 1 to 20, the second 21 to 25: on page 2, index 0 gives 20 * 1
        // + 0 + 1 = 21. That makes up the 25 submissions stated below.
        const rank = 20 * (page - 1) + index + 1;
        return { id: rank, userId: 2, rank, arcadePoints: 5000 - rank, bonusCredits: rank === 1 ? 9000 : 0 };
      }),
      submissionCount: 25,
      totalCount: 25,
    },
  }));
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

/**
 * Advances the fake clock and lets promises settle on the way, inside act so that React has
 * rendered before the next check. Passing 0 seconds only settles what is already due.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(1000 * seconds));

/**
 * Builds a new store with one room, a player holding 5 tickets and one game, shows the overlay and
 * waits for its first fetches. What the server should answer on entry has to be set before this is
 * called.
 */
async function enter(room: Partial<ArcadeRoomRecord> = {}) {
  const { store } = createFreeStore(() =>
    withArcadeRoom(arcadeRoomOf(ROOM_ID, room))(
      withProfiles(somePlayers)(
        withPlayer({ id: ME, tickets: 5 })(lobbyOf([gameOf(ROOM_ID, { title: "Honey Heist" })])),
      ),
    ),
  );
  wireArcadeRooms(store.dispatch);
  const { page } = show(
    <Provider store={store}>
      <ArcadeRoom overlayType="arcade-room" isInEnterTransition={false} arcadeRoomId={ROOM_ID} />
    </Provider>,
  );
  await pass(0);
  const press = async (label: string) => {
    const buttons = [...page.querySelectorAll<HTMLElement>("button, [role=button]")];
    // Takes the first button whose text begins with the label. If there is none, nothing is
    // pressed and the check that follows has to notice.
    act(() => buttons.find(({ textContent }) => textContent?.startsWith(label))?.click());
    await pass(0.1);
  };
  return { ...store, page, press };
}

it("stays open through all phases of its room, and is right in each", async () => {
  vi.spyOn(ApiClient, "fetchArcadeRooms").mockResolvedValue({
    arcadeRooms: [
      arcadeRoomOf(ROOM_ID, {
        state: "PUBLISHED",
        startsAt: inSeconds(10),
        endsAt: inSeconds(100),
        retiresAt: inSeconds(1000),
      }),
    ],
  });
  const { dispatch, page } = await enter({ state: "PUBLISHED", startsAt: inSeconds(10) });
  await act(() => dispatch(ArcadeRoomThunks.fetchArcadeRooms()));
  const submission = { id: 30, arcadeRoomId: ROOM_ID, arcadePoints: 600 };

  // The steps build on each other and can't be reordered, as each goes on from the clock and store
  // the last one left. One second in, 9 of the 10 until the start remain; after 9 more the room is
  // open, with 90 of its 100 seconds left.
  const phases: [name: string, begin: () => unknown, shown: string[], hidden: string[]][] = [
    ["announced", () => pass(1), ["How to Play", "starting in: 00:00:09"], ["Honey Heist"]],
    [
      "open",
      () => pass(9),
      ["Reward Pool", "850,000", "Honey Heist", "Earn Arcade Points", "Remaining time: 00:01:30", "Submit"],
      ["How to Play", "Submitted Points"],
    ],
    [
      "open, with points",
      () => dispatch(ArcadeRoomThunks.updateArcadePoints({ arcadeRoomId: ROOM_ID, arcadePoints: 600 })),
      ["Submit your Arcade Points now", "Your Arcade Points: 600"],
      [],
    ],
    [
      "open for longer than was said",
      () => {
        // Made at second 10, so the end moves from second 100 to 110. After 91 more seconds the
        // clock is at 101, past the old end, with 9 seconds to go.
        const room = arcadeRoomOf(ROOM_ID, { endsAt: inSeconds(100), retiresAt: inSeconds(1000) });
        vi.mocked(ApiClient.fetchArcadeRooms).mockResolvedValue({ arcadeRooms: [room] });
        return pass(91);
      },
      ["Remaining time: 00:00:09", "Your Arcade Points: 600"],
      ["Calculating"],
    ],
    [
      "closed",
      async () => {
        // The submission is fetched while the room is open; 91 more seconds then carry the clock
        // past the new end.
        server.submissions = [submission];
        await dispatch(ArcadeRoomThunks.fetchArcadeRoomUserSubmissions(ROOM_ID));
        await pass(91);
      },
      ["The Arcade Room is closed!", "Calculating leaderboard", "Submitted Points: 600"],
      ["Your Arcade Points", "Remaining time"],
    ],
    [
      "ranked",
      async () => {
        // The same submission, now with a rank, as the row needs one to say "3 of 25".
        server.submissions = [{ ...submission, rank: 3 }];
        await dispatch(ArcadeRoomThunks.updateFinalisedArcadeRoom({ arcadeRoomId: ROOM_ID }));
        await pass(0);
      },
      ["Leaderboard", "Honey Heist", "3 of 25", "1.", "Top Bonus: 9,000", "show more"],
      ["Calculating", "Submitted Points"],
    ],
    ["gone", () => pass(1000), [], ["Leaderboard", "Honey Heist"]],
  ];
  for (const [name, begin, shown, hidden] of phases) {
    await act(async () => void (await begin()));
    const text = page.textContent;
    const missing = shown.filter((words) => !text.includes(words));
    // Name, missing words and wrong words are compared in one object, so a failure tells at once
    // which phase broke and on which words.
    expect({ name, missing, wrong: hidden.filter((words) => text.includes(words)) }).toEqual({
      name,
      missing: [],
      wrong: [],
    });
  }
});

it("asks before it spends tickets, and offers some to who has too few", async () => {
  server.points = 300;
  // The cost equals the 5 tickets held, which is just enough: the question comes up and not the
  // shop.
  const { press, getState, dispatch } = await enter({ submissionTicketCost: 5 });
  await press("Submit");
  expect(popupTypesAsList(getState()).toArray()).toEqual(["arcade-submit-score"]);
  dispatch({ type: "UI_HIDE_ALL", payload: { closeGamePopups: true } });

  // One ticket more than the player has, so the shop's offer opens in place of the question.
  const poor = await enter({ submissionTicketCost: 6 });
  await poor.press("Submit");
  expect(popupTypesAsList(poor.getState()).toArray()).toEqual(["shop-hot-deal"]);
});

it("says when the room's news can't be had, and asks for them again", async () => {
  // Only the first request fails. The retry meets the usual mock again and gets the 300 points.
  vi.mocked(ApiClient.fetchArcadeRoomUserPoints).mockRejectedValueOnce(new ApiError("", 503));
  server.points = 300;
  const { page, press } = await enter();
  expect(page.textContent).not.toContain("Your Arcade Points");
  await press("Try again");
  expect(page.textContent).toContain("Your Arcade Points: 300");
});

it("shows the results page after page, with a reward under each place that has won one", async () => {
  // Two places, but the bonus below names submission 31 only, so just one row may offer a reward.
  server.submissions = [
    { id: 31, arcadeRoomId: ROOM_ID, arcadePoints: 900, rank: 2 },
    { id: 30, arcadeRoomId: ROOM_ID, arcadePoints: 1, rank: 25 },
  ];
  const { page, dispatch } = await enter({ state: "FINALISED" });
  const bonus = {
    ...{ id: 1, type: "arcade_room", claimState: "CLAIMABLE", credits: 7000, gameId: ROOM_ID, rank: 2 },
    ...{ arcadeRoomId: ROOM_ID, arcadeRoomUserSubmissionId: 31, arcadePoints: 900, submissionCount: 25 },
  } as BonusRecord;
  act(() => void dispatch(bonusReceive({ bonus })));
  // The parent's text is taken because the reward hangs below the row, not in it.
  const rows = () =>
    [...page.querySelectorAll("[class*=entry_row]")].map((row) => `${row.parentElement?.textContent}`);
  expect(rows().filter((row) => row.includes("Collect"))).toEqual([expect.stringMatching(/^2 of 25.*7,000/)]);
  // Two rows of the player's own and 20 from the first page.
  expect(rows()).toHaveLength(22);
  const more = page.querySelector<HTMLElement>("[class*=micro-add]");
  act(() => more?.click());
  // The second click comes while the page is still being fetched and must not add anything: 22
  // rows and the 5 of the second page make 27.
  act(() => more?.click());
  await pass(0.1);
  expect(rows()).toHaveLength(27);
  expect(page.textContent).not.toContain("show more");
});
