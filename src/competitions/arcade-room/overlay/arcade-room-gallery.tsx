/*
 * Shows the room overlay in the gallery, once for each moment of a room's life, and then its two
 * popups. Each scene gets its own state: a shared base of game, player, profiles and bonus, with
 * the room and the player's data for that moment laid on top. The scenes choose between
 * leaderboard and event view themselves and use only the frame, so the fetching done by the full
 * overlay is not involved.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import { arcadeRoomOf, withArcadeRoom } from "../arcade-room-fixture.ts";
import type { ArcadeRoomRecord } from "../arcade-room-records.ts";
import type { ArcadeRoomState } from "../arcade-room-state.ts";
import { ArcadeRoomFrame } from "./arcade-room.tsx";
import { ArcadeRoomEvent } from "./arcade-room-event.tsx";
import ArcadeRoomInfoPopup from "./arcade-room-info-popup.tsx";
import { ArcadeRoomLeaderboard } from "./arcade-room-leaderboard.tsx";
import ArcadeSubmitScorePopup from "./arcade-submit-score-popup.tsx";

const ROOM_ID = 3;
const ME = 3;

/**
 * Keyed by room, as the state expects. Only the first submission has a bonus below, so the ranked
 * scene shows one row with a claim button and one without.
 */
const submissions = new Map([
  [
    ROOM_ID,
    [
      { id: 2, arcadeRoomId: ROOM_ID, arcadePoints: 1250, rank: 3 },
      { id: 1, arcadeRoomId: ROOM_ID, arcadePoints: 80, rank: 41 },
    ],
  ],
]);
/**
 * Points and bonuses shrink with the rank: 12,500, 6,250, then 4,167 points, and 450,000, 225,000,
 * 150,000 and 112,500 credits. From the fifth row on there is no bonus, which shows the plain form
 * of a row.
 */
const leaderboard = {
  arcadeRoomId: ROOM_ID,
  leaderboardEntries: somePlayers.map(({ userId }, index) => ({
    id: index,
    userId,
    rank: index + 1,
    arcadePoints: Math.round(12_500 / (index + 1)),
    bonusCredits: index < 4 ? Math.round(450_000 / (index + 1)) : undefined,
  })),
  submissionCount: 250,
  totalCount: 250,
};

/**
 * Each moment gives changes to the room and, if needed, to the player's arcade state. An empty
 * object keeps the fixture's defaults.
 */
const moments: Record<string, [room: Partial<ArcadeRoomRecord>, player?: Partial<ArcadeRoomState>]> = {
  announced: [{ state: "PUBLISHED" }],
  open: [{}],
  "with points": [{}, { points: new Map([[ROOM_ID, 1_234_567]]) }],
  submitting: [{ isSubmitting: true }, { points: new Map([[ROOM_ID, 2000]]), submissions }],
  closed: [{ state: "PROCESSING", rewardPoolCredits: 0 }, { submissions }],
  ranked: [{ state: "FINALISED" }, { submissions, leaderboards: new Map([[ROOM_ID, leaderboard]]) }],
};

/**
 * The submission id must be that of a submission above, or no claim button appears. The credits
 * agree with third place in the leaderboard: 450,000 / 3 = 150,000.
 */
const bonus: BonusRecord<"arcade_room"> = {
  id: 1,
  type: "arcade_room",
  claimState: "CLAIMABLE",
  credits: 150_000,
  arcadeRoomId: ROOM_ID,
  arcadeRoomUserSubmissionId: 2,
  gameId: ROOM_ID,
  arcadePoints: 1250,
  rank: 3,
  submissionCount: 250,
};

const game = gameOf(ROOM_ID, { title: "Honey Heist", iconSquareUrl: "/pictures/games/3/square@2x.webp" });

/**
 * Applied from the inside out: the game first, then player, profiles and bonus. The scene's own
 * change comes last, so it works on a complete state.
 */
const inHouse = (change: (state: RootState) => RootState) => (state: RootState) =>
  change(
    withBonuses(bonus)(
      withProfiles(somePlayers)(
        withPlayer({ id: ME, tickets: 12 })(state.set("game", lobbyOf([game]).get("game"))),
      ),
    ),
  );

export default function ArcadeRoomGallery() {
  return (
    <>
      {Object.entries(moments).map(([title, [changes, player]]) => {
        // The moment's changes are spread last and so win over the pool given here. That is how
        // the closed scene gets a pool of 0 and shows no reward box.
        const room = arcadeRoomOf(ROOM_ID, { rewardPoolCredits: 850_000, ...changes });
        return (
          <WithState key={title} change={inHouse(withArcadeRoom(room, player))}>
            <Scene>
              <ArcadeRoomFrame room={room}>
                {room.state === "FINALISED" ? (
                  <ArcadeRoomLeaderboard room={room} />
                ) : (
                  <ArcadeRoomEvent room={room} />
                )}
              </ArcadeRoomFrame>
            </Scene>
          </WithState>
        );
      })}
      <WithState
        change={inHouse(withArcadeRoom(arcadeRoomOf(ROOM_ID), { points: new Map([[ROOM_ID, 1250]]) }))}
      >
        <Specimens title="Popups" of={{ submit: "", rules: "" }}>
          {(name) =>
            name === "submit" ? (
              <ArcadeSubmitScorePopup
                popupType="arcade-submit-score"
                isInEnterTransition={false}
                arcadeRoomId={ROOM_ID}
              />
            ) : (
              <ArcadeRoomInfoPopup />
            )
          }
        </Specimens>
      </WithState>
    </>
  );
}
