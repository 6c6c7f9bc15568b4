/*
 * Shows the big win at each step and the newcomer's lottery win, each on a screen of its own, all
 * under one state with a game in play.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import classes from "../in-game-page-gallery.module.css";
import BigWin from "./big-win.tsx";
import NewcomerLotteryBonusNew from "./newcomer-lottery-bonus.tsx";

const shown = { isInEnterTransition: false };
/**
 * The win grows tenfold with the step: step 0 shows 12,500, step 1 shows 125,000 and step 5 shows
 * 1,250,000,000.
 */
const celebrations = [
  ...[1, 2, 3, 4, 5, 0].map((step) => (
    <BigWin key={step} {...shown} overlayType="big-win" step={step} win={12_500 * 10 ** step} />
  )),
  <NewcomerLotteryBonusNew key="newcomer" {...shown} overlayType="newcomer-lottery-bonus" win={25_000} />,
];

export default function CelebrationsGallery() {
  return (
    <WithState change={withGameInPlay()}>
      {celebrations.map((celebration) => (
        <div
          key={celebration.key}
          className={classes.screen}
          style={{ backgroundImage: `url(${pictureUrl("bg-events")})` }}
        >
          {celebration}
        </div>
      ))}
    </WithState>
  );
}
