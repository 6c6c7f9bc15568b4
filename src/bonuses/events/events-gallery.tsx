/*
 * Lays out the event cards side by side with made-up data, so that their looks can be compared
 * without a server. The promotions cover both listed bonus types, the fallback and a shorter
 * interval; the rooms go through four phases. All times are set from the moment the module loads,
 * so the countdowns start out with time left.
 */
import { arcadeRoomOf } from "#competitions/arcade-room/arcade-room-fixture.ts";
import type { ArcadeRoomPhase } from "#competitions/arcade-room/arcade-room-records.ts";
import { Scene } from "#gallery/specimens.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { ScrollableWrapper } from "#ui-kit/scrolling/scrollable-wrapper.tsx";
import { BonusPromotionType } from "../promotion-records.ts";
import { ArcadeRoomEventCard } from "./arcade-room-event-card.tsx";
import { BonusPromotionEventCard } from "./bonus-promotion-event-card.tsx";
import classes from "./events.module.css";
import { MysteryEventCard } from "./mystery-event-card.tsx";

/**
 * Milliseconds, as a mystery's expiresAt wants them; promotions take the ISO string from dateIn.
 */
const inHours = (hours: number) => Date.now() + hours * 3_600_000;
const dateIn = (hours: number) => new Date(inHours(hours)).toISOString();

/**
 * STARTED stands for the default look, since the room's card has no case of its own for it.
 */
const phases: ArcadeRoomPhase[] = ["PUBLISHED", "STARTED", "PROCESSING", "FINALISED"];
/**
 * Has no bonusType yet: each card below adds its own to a copy.
 */
const promotion = {
  id: 1,
  key: "",
  state: "active",
  priority: 1,
  percentage: 50,
  type: BonusPromotionType.CREDITS,
  endingAt: dateIn(5),
  imageUrl: "/pictures/promotions/1/event@2x.webp",
};

/**
 * The mystery is marked as seen, because its card would otherwise show no time. The rooms take
 * their index as id, 0 to 3, and index + 9 for the picture, which gives 9 to 12.
 */
const EventsGallery = () => (
  <Scene>
    <Background styleCSS="events">
      <div className={classes.list}>
        <ScrollableWrapper styleCSS="events">
          {["level_up", "team_mission", "timed"].map((bonusType) => (
            <BonusPromotionEventCard key={bonusType} promotion={{ ...promotion, bonusType }} />
          ))}
          <BonusPromotionEventCard
            promotion={{ ...promotion, bonusType: "timed", type: BonusPromotionType.INTERVAL_REDUCTION }}
          />
          <MysteryEventCard
            mystery={{
              id: 1,
              gameId: 2,
              priority: 1,
              voucherId: 1,
              expiresAt: inHours(50),
              wasVoucherSeen: true,
            }}
          />
          {phases.map((state, index) => (
            <ArcadeRoomEventCard
              key={state}
              arcadeRoom={arcadeRoomOf(2, {
                id: index,
                state,
                skyscraperImageUrl: `/pictures/games/${index + 9}/event@2x.webp`,
              })}
            />
          ))}
        </ScrollableWrapper>
      </div>
    </Background>
  </Scene>
);

export default EventsGallery;
