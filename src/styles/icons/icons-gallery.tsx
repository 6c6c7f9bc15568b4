/*
 * Shows the icon sheets: VIP badges and points, level stars, lobby features, coins, counters,
 * loaders and arrows. Each section gives a class map to `Specimens`, and its function turns a key
 * into the small piece of markup that the sheet styles. Where a look depends on its surroundings,
 * a class of the gallery's own sheet provides them, such as a field, a page or a target. Nothing
 * here reads the store; the amounts and texts are fixed samples.
 */
import { Specimens } from "#gallery/specimens.tsx";
import vipPoints from "#vip/badges/vip-points-badge.module.css";
import coinIcon from "./coin-icon.module.css";
import credits from "./credits.module.css";
import directionArrow from "./direction-arrow.module.css";
import classes from "./icons-gallery.module.css";
import indicator from "./indicator-icon.module.css";
import loader from "./loader-content.module.css";
import counter from "./notifications-counter.module.css";
import vipBadge from "./vip-badge.module.css";
import xpStar from "./xp-star.module.css";

/**
 * Some keys need markup of their own. The VIP badge `none` reads "No VIP" in the first section and
 * has no second `span` in the section with the shine, as that element carries it. Counters are
 * tried with 1, 27 and 150, so that one, two and three digits are seen, each on an `arcade-room`
 * icon. `loader-page` gets a whole page and a line of text, other loaders just a room.
 */
export default function IconsGallery() {
  return (
    <>
      <Specimens title="VIP statuses" of={vipBadge}>
        {(look) => (
          <span className={vipBadge[look]}>
            <span>{look === "none" ? "No VIP" : look}</span>
          </span>
        )}
      </Specimens>
      <Specimens title="VIP statuses with their shine" of={vipBadge}>
        {(look) => (
          <span className={vipBadge[look]}>
            <span>{look}</span>
            {look !== "none" && <span />}
          </span>
        )}
      </Specimens>
      <Specimens title="VIP points" of={vipPoints}>
        {(look) => (
          <span className={vipPoints[look]}>
            <span>{look === "none" ? "–" : "+1250"}</span>
          </span>
        )}
      </Specimens>
      <Specimens title="Level stars" of={xpStar}>
        {(look) => <span className={xpStar[look]} />}
      </Specimens>
      <Specimens title="Features of the lobby" of={indicator}>
        {(look) => <div className={indicator[look]} />}
      </Specimens>
      <Specimens title="Coins before an amount" of={coinIcon}>
        {(look) => <span className={coinIcon[look]}>1,250,000</span>}
      </Specimens>
      <Specimens title="The field of the credits" of={credits}>
        {(look) => (
          <div className={classes.field}>
            <div className={credits[look]}>1,250,000</div>
          </div>
        )}
      </Specimens>
      <Specimens title="Counters" of={counter}>
        {(look) => (
          <div className={classes.counted}>
            {[1, 27, 150].map((count) => (
              <div key={count} className={indicator["arcade-room"]}>
                <span className={counter[look]}>{count}</span>
              </div>
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="Loaders" of={loader}>
        {(look) => (
          <div className={look === "loader-page" ? classes.page : classes.room}>
            <div className={loader[look]} />
            {look === "loader-page" && <p>The game is being loaded</p>}
          </div>
        )}
      </Specimens>
      <Specimens title="Arrows that point at something" of={directionArrow}>
        {(look) => (
          <div className={classes.wide}>
            <div className={classes.target}>
              <div className={directionArrow[look]}>
                <div>Choose the game that you want to play first</div>
              </div>
            </div>
          </div>
        )}
      </Specimens>
    </>
  );
}
