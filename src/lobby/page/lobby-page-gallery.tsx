/*
 * Renders pieces of the lobby in fixed states, with made-up data instead of what a running game
 * would hold. Records at the top hold the data under readable names. The page gives a record to a
 * Specimens block, whose render function gets a name back and looks up what to draw under it. The
 * jackpot strips also need a store, so WithState builds one from the same games that go in as the
 * prop. Callbacks are stubs, though the slides and the fan page keep their real actions.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { arcadeRoomOf } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { t } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import type { LinkedSeriesName } from "../state/game-records.ts";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import type { LobbyGame } from "../state/lobby-records.ts";
import { TimedBonusButton } from "./footer/timed-bonus-button.tsx";
import { TimedBonusProgress } from "./footer/timed-bonus-progress.tsx";
import { Divider } from "./list/divider.tsx";
import { EmptyList } from "./list/empty-list.tsx";
import { GameListComponent } from "./list/game-list.tsx";
import { GetMoreSlotsButton } from "./list/get-more-slots-button.tsx";
import { Placeholder } from "./list/placeholder.tsx";
import classes from "./lobby-page-gallery.module.css";
import { type EventOfSlide, EventSlide } from "./skyscraper/event-slide.tsx";
import { FanPageSlide } from "./skyscraper/fan-page-slide.tsx";

/**
 * The pieces ask for callbacks; this one lets their calls pass without effect.
 */
const nothing = () => {};
const picture = (gameId: number, kind = "slide") => `/pictures/games/${gameId}/${kind}@2x.webp`;

/**
 * The three battles below spread this and differ in their state alone. The end is reckoned once,
 * when the module loads, and lies 3,600,000 ms or one hour ahead of that moment.
 */
const battle = {
  id: 1,
  leftGameId: 1,
  rightGameId: 2,
  endsAt: Date.now() + 3_600_000,
  skyscraperImageUrl: picture(1),
};
/**
 * A key serves twice: as the specimen's name and as the slideKey that goes into the picture's
 * cache path, so keys must stay distinct. The won battle has no winning picture and so shows the
 * common one. The survey has no picture at all, which brings up the fallback ground.
 */
const events: Record<string, EventOfSlide> = {
  "battle to come": { type: "slot-battle", data: { ...battle, state: "published" } },
  battle: { type: "slot-battle", data: { ...battle, state: "active" } },
  "battle won": { type: "slot-battle", data: { ...battle, state: "finalised" } },
  "arcade room": { type: "arcade-room", data: arcadeRoomOf(8, { skyscraperImageUrl: picture(8) }) },
  "survey without a picture": {
    type: "in-app-survey",
    data: {
      survey: { id: 1, surveyUrl: "" },
      voucher: { id: 1, state: "SEEN", voucherId: 1, expiresAt: 0, target: { id: 1, type: "" } },
    },
  },
  "slot tour": {
    type: "slot-tour",
    data: { id: 1, title: "", ticketCost: 1, expiresAt: 0, voucherId: 1, skyscraperImageUrl: picture(36) },
  },
};

/**
 * Ids count from 1 and picture numbers from 5: a series of 3 has the games 1, 2, 3 with the
 * pictures 5, 6, 7. The mode and the big icon come after the spread, so they win over whatever the
 * fixture sets.
 */
const series = (length: number, linkedSeriesName: LinkedSeriesName): LobbyGame[] =>
  Array.from({ length }, (_, index) => ({
    ...gameOf(index + 1, {
      linkedSeriesName,
      iconSquareUrl: picture(index + 5, "square"),
      iconPortraitUrl: picture(index + 5, "portrait"),
    }),
    gameMode: "default",
    bigIcon: true,
  }));

/**
 * The key repeats the length as a string, since names are what the render function below gets.
 * Keep the two in step, or a strip stands under the wrong number.
 */
const seriesOf: Record<string, LobbyGame[]> = {
  "1": series(1, "harborVault"),
  "2": series(2, "prismVault"),
  "3": series(3, "runeVault"),
  "4": series(4, "prismVault"),
  "5": series(5, "emberVault"),
  "6": series(6, "harborVault"),
};

/**
 * These elements are made once, when the module loads, and picked by name further down.
 */
const pieces = {
  more: <GetMoreSlotsButton onAction={nothing} />,
  "more on the way": <GetMoreSlotsButton onAction={nothing} isLoading />,
  "more that hasn't come": <GetMoreSlotsButton onAction={nothing} hasFailed />,
  section: <Divider label="Recently played" />,
  "last place": <Placeholder styleCSS="coming-soon" />,
  "no favourites": <EmptyList filter="favourites" isInFlow />,
};

/**
 * Seconds that are left. The name "nearly there" is also compared in the render function below,
 * where it makes the bonus claimable, so a new name has to go into both places.
 */
const waits = { "just begun": 3500, halfway: 1800, "nearly there": 100 };

export default function LobbyPageGallery() {
  return (
    <>
      <Specimens title="Slides of the carousel" of={events}>
        {(name) => {
          // The record takes any string as a key, so the type checker wants the guard before the
          // slide is drawn.
          const event = events[name];
          return <div className={classes.slide}>{event && <EventSlide event={event} slideKey={name} />}</div>;
        }}
      </Specimens>
      <Specimens title="Without events" of={{ "fan page": true }}>
        {() => (
          <div className={classes.slide}>
            <FanPageSlide />
          </div>
        )}
      </Specimens>
      <Specimens title="Series of jackpots" of={seriesOf}>
        {(length) => {
          // A length without a series falls back to an empty list. The state and the prop get the
          // same array, so that cards and store agree on the games.
          const gameList = seriesOf[length] ?? [];
          return (
            <WithState change={(): RootState => lobbyOf(gameList)}>
              <div className={classes.strip}>
                <GameListComponent
                  gameList={gameList}
                  type="jackpot"
                  shouldShowMoreSlots={false}
                  onGameRender={nothing}
                />
              </div>
            </WithState>
          );
        }}
      </Specimens>
      <Specimens title="Around the cards" of={pieces}>
        {(name) => <div className={classes.strip}>{pieces[name]}</div>}
      </Specimens>
      <Specimens title={t("games.index.footer.bonus")} of={waits}>
        {(name) => (
          <div className={classes.bulbs}>
            <TimedBonusProgress
              bonus={undefined}
              isTimedBonusClaimable={name === "nearly there"}
              secondsRemaining={waits[name]}
              numberOfBulbs={20}
            />
          </div>
        )}
      </Specimens>
      <Specimens title={t("games.index.footer.notAvailable")} of={{ "no bonus": true }}>
        {() => (
          <div className={classes.bulbs}>
            <TimedBonusButton />
          </div>
        )}
      </Specimens>
    </>
  );
}
