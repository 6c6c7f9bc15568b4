/*
 * Shows stars, prestige gems and XP bars for chosen levels. Most of the components take the level
 * as a prop, but LevelStarXpBar reads it from the store, so its examples each sit in a WithState
 * of their own. GrowingBar drives an XpBar with a timer, so that its movement can be seen too.
 */
import { useEffect, useState } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import { withProgress } from "../player-fixture.ts";
import { LevelBadge } from "./level-badge.tsx";
import { LevelStar } from "./level-star.tsx";
import { LevelStarPrestige } from "./level-star-prestige.tsx";
import { LevelStarXpBar } from "./level-star-xp-bar.tsx";
import classes from "./levels-gallery.module.css";
import gems from "./prestige-gem.module.css";
import { PrestigeGem } from "./prestige-gem.tsx";
import rows from "./prestige-stars.module.css";
import { PrestigeStars } from "./prestige-stars.tsx";
import { ProfileStarIcon } from "./profile-star-icon.tsx";
import { XpBar } from "./xp-bar.tsx";

/**
 * Only the keys are used, as looks of LevelStar.
 */
const stars = { big: "", small: "", "small-top-bar": "" } as const;
/**
 * Level 0 shows the star without a number.
 */
const levels = [0, 7, 42, 888, 1000, 1998];

/** Grows while one looks at it. */
function GrowingBar({ styleCSS }: { styleCSS: "top-bar" | "slot-ui" }) {
  const [progress, setProgress] = useState(5);
  useEffect(() => {
    // Runs through 5, 35, 65, 95 and then 25, so the bar also falls back, as when a new level
    // begins. The updater function is needed because the effect runs once, and a `progress` read
    // here would stay 5.
    const timer = setInterval(() => setProgress((before) => (before + 30) % 100), 2000);
    // Without this the timer would go on after the bar is gone.
    return () => clearInterval(timer);
  }, []);
  return <XpBar styleCSS={styleCSS} progress={progress} />;
}

export default function LevelsGallery() {
  // The levels for "With prestige gems" stand there twice: `of` supplies the names, and the second
  // object turns the name back into a level, so both must be changed together. In "The way to the
  // next level", the first bar shows the surrounding state, and the next three have levels 7, 999
  // and 1500 with progress 10, 50 and 90.
  return (
    <>
      <Specimens title="A player's level" of={stars}>
        {(look) => (
          <div className={classes.row}>
            {levels.map((levelId) => (
              <LevelStar key={levelId} levelId={levelId} styleCSS={look} />
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="With prestige gems" of={{ "none yet": 1500, two: 3400, five: 6000 }}>
        {(look) => (
          <div className={classes.place}>
            <LevelStarPrestige levelId={{ "none yet": 1500, two: 3400, five: 6000 }[look]} />
          </div>
        )}
      </Specimens>
      <Specimens title="Prestige gems" of={gems}>
        {(look) => <PrestigeGem styleCSS={look} levelId={3400} />}
      </Specimens>
      <Specimens title="Gems in a row" of={rows}>
        {(look) => (
          <div className={classes["gem-row"]}>
            <PrestigeStars styleCSS={look} levelId={5000} />
          </div>
        )}
      </Specimens>
      <Specimens title="The way to the next level" of={{ "top-bar": 0, "slot-ui": 0 }}>
        {(look) => (
          <div className={classes.bars}>
            <LevelStarXpBar progressBarCSS={look} />
            {[7, 999, 1500].map((levelId, index) => (
              <WithState key={levelId} change={withProgress(levelId, 10 + 40 * index)}>
                <LevelStarXpBar progressBarCSS={look} />
              </WithState>
            ))}
            <GrowingBar styleCSS={look} />
          </div>
        )}
      </Specimens>
      <Specimens title="The level that unlocks a game" of={{ left: 0, right: 0 }}>
        {(look) => (
          <div className={classes.card}>
            <LevelBadge minLevelId={125} type={look} />
          </div>
        )}
      </Specimens>
      <Specimens title="The player's profile" of={{ small: 0 }}>
        {() => (
          <>
            <ProfileStarIcon styleCSS="small" />
            <ProfileStarIcon styleCSS="small" isLegendary />
          </>
        )}
      </Specimens>
    </>
  );
}
