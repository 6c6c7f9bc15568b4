/*
 * Shows the intro and the popups of a game session as they look in one fixed moment, without a
 * game that really runs. `loading` builds a whole store state from fixtures, and `WithState` puts
 * it under the scenes, so the components read it through their usual selectors. A second, inner
 * `WithState` shows the same intro again with the changes of `forHighrollers`. What a popup
 * doesn't read from the state, it gets as props in `popups`, and these have to name the same game
 * and version as the state.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import GameIntro from "./intro/game-intro.tsx";
import ReportGameErrorPopup from "./trouble/report-game-error-popup.tsx";
import UnlimitedMaxbetErrorPopup from "./trouble/unlimited-maxbet-error-popup.tsx";
import WaitingForServerPopup from "./trouble/waiting-for-server-popup.tsx";
import ResumeGameSessionPopup from "./unfinished/resume-game-session-popup.tsx";

/** With the pictures of the local game server. */
const game = gameOf(2, {
  title: "Captain Teapot",
  slogan: "Full steam to the Sugar Isles.",
  iconSquareUrl: "/pictures/games/2/square@2x.webp",
  loadingImageUrl: "/pictures/games/2/scene@2x.webp",
  loadingLeftTitle: "Free Games",
  loadingLeftText: "Three stars anywhere start ten free games.",
  loadingRightTitle: "Wild",
  loadingRightText: "The golden frame stands for every symbol but the star.",
});

/**
 * Both goals of the tour are copies of this one. The second overrides `gameId` with 3, so game 2
 * has goal number 1 and the next goal lies in another game.
 */
const goal = {
  gameId: 2,
  type: "win_more",
  amountRequired: 750_000,
  amountCollected: 0,
  completed: false,
} as const;

/** The game is part of a slot tour, a new season of the league has begun, and loading takes long. */
const loading = (): RootState => {
  // `application` is taken apart from the rest so that a single value in it can be replaced. With
  // a delay of 0 seconds, nothing that waits for it has to be waited for in the gallery.
  const { application, ...settings } = mapApiSettings(settingsFixture, "browser");
  // The numbers belong together: `gamePlay` names game 2 and version 1, and `gameVersions` holds
  // the version with id 1 under key 2. The popup for error reports looks up the same pair and
  // finds "4.2.0"; with another id it would leave out its line with title and version.
  return lobbyOf([game])
    .set("settings", { ...settings, application: { ...application, gameLoadingReportErrorDelaySeconds: 0 } })
    .set("level", { leaguePointsDivisor: 50_000 })
    .update("teamLeague", (league) =>
      league.update("current", (current) => ({ ...current, season: { state: "active" as const } })),
    )
    .update("slotTours", (tours) => ({
      ...tours,
      current: {
        id: 1,
        slotTourId: 1,
        expiresAt: "",
        currentBonusAmount: 0,
        goals: [
          { ...goal, number: 1 },
          { ...goal, gameId: 3, number: 2 },
        ],
      },
    }))
    .update("gamePlay", (play) => ({
      ...play,
      gameId: 2,
      gameVersionId: 1,
      gameSessionData: { gameMode: "slot-tour" as const },
    }))
    .update("gameWrapper", (wrapper) => ({
      ...wrapper,
      gameState: { name: "Loading" as const, loadingProgress: 40 },
    }))
    .set("gameVersions", {
      2: [
        {
          id: 1,
          slotClientVersion: "4.2.0",
          buildUrl: "",
          supplier: "brassmoor",
          uiType: "classic",
          index: 0,
          state: "active",
        },
      ],
    });
};

/**
 * Starts from a fresh `loading()` and not from the state around it, so a change made in an outer
 * `WithState` alone wouldn't arrive here.
 */
const forHighrollers = () =>
  loading()
    .set("featureFlags", { highrollerBundles: true, highrollerLevels: true })
    .update("uiLobby", (lobby) => ({ ...lobby, isLobbyModeHighroller: true }));

/**
 * Keyed by popup type. The elements are made once, when the module loads, but they read the store
 * only when they are rendered, and so see the state of the `WithState` around them.
 */
const popups = {
  "resume-game-session": (
    <ResumeGameSessionPopup gameId={2} popupType="resume-game-session" isInEnterTransition={false} />
  ),
  "error-game-session-already-exists": (
    <ResumeGameSessionPopup
      gameId={2}
      popupType="error-game-session-already-exists"
      isInEnterTransition={false}
    />
  ),
  "waiting-for-server": <WaitingForServerPopup popupType="waiting-for-server" isInEnterTransition={false} />,
  "unlimited-maxbet-error": (
    <UnlimitedMaxbetErrorPopup
      currentBet={75_000}
      popupType="unlimited-maxbet-error"
      isInEnterTransition={false}
    />
  ),
  "report-game-error": (
    <ReportGameErrorPopup
      gameId={2}
      gameVersionId={1}
      popupType="report-game-error"
      isInEnterTransition={false}
    />
  ),
};

/**
 * The popups stand outside the inner `WithState` and are therefore shown in the usual lobby mode.
 */
const SessionGallery = () => (
  <WithState change={loading}>
    <Scene>
      <GameIntro gameId={2} overlayType="game-intro" isInEnterTransition={false} />
    </Scene>
    <WithState change={forHighrollers}>
      <Scene>
        <GameIntro gameId={2} overlayType="game-intro" isInEnterTransition={false} />
      </Scene>
    </WithState>
    <Specimens title="Popups of a game session" of={popups}>
      {(type) => popups[type]}
    </Specimens>
  </WithState>
);

export default SessionGallery;
