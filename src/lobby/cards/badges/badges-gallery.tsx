/*
 * Shows the badges of the lobby in the gallery, most of them on a card with the default picture,
 * the carousel's on a slide. The tables of specimens are keyed by a description, and Specimens
 * hands such a key to the render function, which looks up the element or the look that belongs to
 * it. The boosts have no id, so they are drawn without a countdown key.
 */
import type { ReactNode } from "react";
import { Specimens } from "#gallery/specimens.tsx";
import { DefaultImage } from "../decorations/default-image.tsx";
import classes from "./badges-gallery.module.css";
import { BetaLabel } from "./beta-label.tsx";
import { FavouriteBadge } from "./favourite-badge.tsx";
import { FeaturedBadges } from "./featured-badges.tsx";
import { ArcadeRoomIcon, MissionBadge, MysteryLobbyBadge, SlotTourBadge } from "./game-mode-marks.tsx";
import jackpotLooks from "./jackpot-badge.module.css";
import { JackpotBadge } from "./jackpot-badge.tsx";
import { RightSide } from "./right-side.tsx";

/**
 * The key "mission" is also compared in the render function below, to give one card a set heart.
 * If it is renamed here alone, no heart is set.
 */
const modes = {
  "arcade room": <ArcadeRoomIcon />,
  mission: <MissionBadge />,
  mystery: <MysteryLobbyBadge />,
  "slot tour": <SlotTourBadge />,
};

/**
 * The end is worked out once, when the module loads, as hours times 3,600,000 milliseconds from
 * then.
 */
const boost = (hoursLeft: number) => ({
  xpFactor: 2,
  maxbetFactor: 1.5,
  endingAt: new Date(Date.now() + 3_600_000 * hoursLeft).toISOString(),
});

/**
 * 5.1 hours and 73 hours lie a little above five hours and three days, which leaves some room
 * before the time drops below the labelled value. A timeoutDelay of 0 turns the badges at once and
 * 1 after four seconds; without it they don't turn by themselves.
 */
const boosts = {
  "turns, 5 hours left": <FeaturedBadges gameFeature={{ ...boost(5.1), timeoutDelay: 0 }} styleCSS="lobby" />,
  "turns, 3 days left": <FeaturedBadges gameFeature={{ ...boost(73), timeoutDelay: 1 }} styleCSS="lobby" />,
  "turns, half an hour left": (
    <FeaturedBadges gameFeature={{ ...boost(0.5), timeoutDelay: 0 }} styleCSS="lobby" />
  ),
  "9 hours left": <FeaturedBadges gameFeature={boost(9)} styleCSS="default" />,
  "of a winner": <FeaturedBadges gameFeature={{ maxbetFactor: 2 }} styleCSS="default" />,
};

const Card = ({ children }: { children: ReactNode }) => (
  <div className={classes.card}>
    <DefaultImage />
    {children}
  </div>
);

/**
 * For the carousel, the factors are written both in the table and in the render function, and the
 * ones drawn come from the function, so change them together.
 */
export default function BadgesGallery() {
  return (
    <>
      <Specimens title="How a game can be played today" of={modes}>
        {(mode) => (
          <Card>
            <RightSide>{modes[mode]}</RightSide>
            <FavouriteBadge id={mode} isFavourite={mode === "mission"} onToggleFavourite={() => {}} />
          </Card>
        )}
      </Specimens>
      <Specimens title="What it brings more" of={boosts}>
        {(look) => (
          <Card>
            <RightSide>{boosts[look]}</RightSide>
          </Card>
        )}
      </Specimens>
      <Specimens
        title="On the carousel"
        of={{ both: { xpFactor: 2, maxbetFactor: 3 }, one: { xpFactor: 1.25 } }}
      >
        {(which) => (
          <div className={classes.slide}>
            <RightSide styleCSS="skyscraper">
              <FeaturedBadges
                gameFeature={which === "both" ? { xpFactor: 2, maxbetFactor: 3 } : { xpFactor: 1.25 }}
                styleCSS="skyscraper"
              />
            </RightSide>
          </div>
        )}
      </Specimens>
      <Specimens title="Jackpots" of={jackpotLooks}>
        {(look) => (
          <Card>
            <JackpotBadge styleCSS={look} />
          </Card>
        )}
      </Specimens>
      <Specimens title="Not finished yet" of={{ beta: "" }}>
        {() => (
          <Card>
            <BetaLabel />
          </Card>
        )}
      </Specimens>
    </>
  );
}
