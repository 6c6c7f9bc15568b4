/*
 * Draws the outro of game 2 once for each row of a table, so that its boxes can be seen side by
 * side. A row names a box type and, where the box needs more than that, a change of the state. For
 * each row a lobby state is built, the box type is set in it, and the row's change is applied
 * last. The result goes into a WithState of its own, so no row sees the state of another.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { someTimedBonus, withBonuses } from "#bonuses/bonus-fixture.ts";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { mapApiTeam } from "#teams/team-records.ts";
import { teamOf } from "#teams/teams-fixture.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { GameOutroBoxType } from "../game-outro-records.ts";
import GameOutro from "./game-outro.tsx";

type Change = (state: RootState) => RootState;

const pictures = (gameId: number) => ({
  iconSquareUrl: `/pictures/games/${gameId}/square@2x.webp`,
  loadingImageUrl: `/pictures/games/${gameId}/scene@2x.webp`,
});

const withReminders: Change = (state) =>
  state.update("notifications", (notifications) =>
    notifications.update("local", ({ subscriptions }) => ({
      subscriptions: subscriptions.add("dailyBonus"),
    })),
  );
const whileAsked: Change = (state) =>
  state.update("gameOutro", (outro) => outro.set("notificationTutorialIsLoading", true));
const onAnIphone: Change = (state) => state.update("system", (system) => ({ ...system, platform: "ios" }));

const theme = (name: string) => `/pictures/themes/1/${name}@2x.webp`;
const withPromotion: Change = (state) =>
  state.set("shopPromotion", {
    current: {
      id: 1,
      key: "golden_autumn",
      type: "credits",
      boxBackgroundImageUrl: theme("shop"),
      shopBackgroundLogoImageUrl: theme("logo"),
    },
  });

/**
 * The id 7 has to be the same in both places: the list holds nothing but ids, and the team itself
 * lies in the map under its id.
 */
const withTeam: Change = (state) =>
  state.update("teams", (teams) => ({
    ...teams,
    suitableIds: [7],
    entities: new Map([[7, mapApiTeam(teamOf(7, { name: "Die Walzenkönige" }))]]),
  }));
const withPoints = withArcadeRoom(arcadeRoomOf(2, { rewardPoolCredits: 25_000_000 }), {
  points: new Map([[2, 300]]),
});

/**
 * Rows may share a box type, but then their changes need different function names, because the two
 * together make the React key. A row without a change gets the default arrow, which the language
 * names after its variable: the keys are "NOTIFICATION change" and "NOTIFICATION withReminders".
 */
const moments: readonly [boxType: GameOutroBoxType | undefined, change?: Change][] = [
  [undefined],
  ["LOGIN", withPlayer({ levelId: 9 })],
  ["LOGIN", onAnIphone],
  ["NOTIFICATION"],
  ["NOTIFICATION", withReminders],
  ["NOTIFICATION_DAILY"],
  ["NOTIFICATION_DAILY", withReminders],
  ["NOTIFICATION_TUTORIAL"],
  ["NOTIFICATION_TUTORIAL", whileAsked],
  ["NOTIFICATION_TUTORIAL", withReminders],
  ["RATE_ME_REMINDER"],
  ["SHOP_PROMOTION", withPromotion],
  ["UNLOCKED_GAME"],
  ["TEAM_SUGGESTION", withTeam],
  ["ARCADE_ROOM", withPoints],
  ["VIDEO_ADS", withBonuses(someTimedBonus)],
];

/**
 * Game 2 is the one being left and game 5 the unlocked one, so the lobby has to hold both.
 */
const leaving = (boxType: GameOutroBoxType | undefined): RootState =>
  lobbyOf([2, 5].map((id) => gameOf(id, pictures(id))))
    .set("level", { emailConnectBonusCredits: 50_000 })
    .update("gameOutro", (outro) => outro.set("boxType", boxType).set("unlockedGameId", 5));

export default function OutroGallery() {
  return moments.map(([boxType, change = (state) => state]) => (
    <WithState key={`${boxType} ${change.name}`} change={() => change(leaving(boxType))}>
      <Scene>
        <GameOutro gameId={2} overlayType="game-outro" isInEnterTransition={false} />
      </Scene>
    </WithState>
  ));
}
