/*
 * Shows the components for players' pictures, tiers and the logo side by side, each in its looks.
 * Each Specimens takes an object in `of` and hands its keys one at a time to the function inside,
 * which draws that variant. WithState surrounds the whole page, because UserProfile and
 * UserProfileImage get only an id here and look up the rest in the store.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import { somePlayers, withProfiles } from "../player-fixture.ts";
import { Slider } from "../scrolling/slider.tsx";
import carousel from "./avatar-carousel.module.css";
import classes from "./avatars-gallery.module.css";
import { ImageBubbleGroup } from "./image-bubble-group.tsx";
import line from "./image-bubble-group-line.module.css";
import logo from "./logo.module.css";
import { Logo } from "./logo.tsx";
import figure from "./new-avatar-figure.module.css";
import { NewAvatarFigure } from "./new-avatar-figure.tsx";
import { TierTitle } from "./tier-title.tsx";
import { UserProfile } from "./user-profile.tsx";
import { UserProfileImage } from "./user-profile-image.tsx";

/**
 * Taken from the same players that withProfiles puts into the state, so a profile can be found for
 * each id in this list.
 */
const userIds = somePlayers.map(({ userId }) => userId);
/**
 * Only the keys count: they are handed on as styleCSS, and the zeros are never read here.
 */
const sizes = { default: 0, smaller: 0, "extra-small": 0 };
/**
 * Here the values count too. "standard" is no look of UserProfileImage, so it maps to undefined,
 * which makes the picture fall back to its ring.
 */
const rings = { standard: undefined, simple: "simple", transparent: "transparent" } as const;
/**
 * "elite" has no medal in TierDivider, so its two titles, for divider 1 and 2, look alike.
 */
const tiers = { novice: 0, apprentice: 0, challenger: 0, master: 0, champion: 0, hero: 0, elite: 0 };

export default function AvatarsGallery() {
  // Under "Pictures" the ids 1, 2 and 6 give the levels 500, 1000 and 3000, which affect the
  // standard ring alone, as a given look overrules the level. Under "Several players" the keys
  // arrive as strings, hence Number(count); 0 shows the group without anyone.
  return (
    <WithState change={withProfiles(somePlayers)}>
      <Specimens title="Players" of={sizes}>
        {(look) => (
          <div className={classes.players}>
            {userIds.slice(0, 6).map((userId) => (
              <UserProfile key={userId} userId={userId} styleCSS={look} showLevelStar />
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="Pictures" of={rings}>
        {(look) => (
          <div className={classes.pictures}>
            {[1, 2, 6].map((userId) => (
              <UserProfileImage
                key={userId}
                imageData={{ kind: "UserIdData", userId }}
                styleCSS={rings[look]}
                levelId={userId * 500}
              />
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="Several players" of={{ 0: 0, 1: 0, 2: 0, 3: 0, 4: 0, 5: 0, 6: 0, 7: 0, 8: 0, 9: 0 }}>
        {(count) => <ImageBubbleGroup userIds={userIds.slice(0, Number(count))} />}
      </Specimens>
      <Specimens title="Several players in a line" of={line}>
        {(look) => (
          <div className={line[look]}>
            {userIds.slice(0, 7).map((userId) => (
              <UserProfileImage key={userId} imageData={{ kind: "UserIdData", userId }} />
            ))}
          </div>
        )}
      </Specimens>
      <Specimens title="Choosing an avatar" of={{ carousel: 0 }}>
        {() => (
          <div className={`${classes.carousel} ${carousel.box}`}>
            <Slider
              className={carousel["avatar-carousel"]}
              slidesPerView={5}
              centeredSlides
              loop
              speed={200}
              withNavigation
            >
              {userIds.map((userId) => (
                <div key={userId} className={carousel["image-container"]}>
                  <UserProfileImage imageData={{ kind: "UserIdData", userId }} />
                </div>
              ))}
            </Slider>
          </div>
        )}
      </Specimens>
      <Specimens title="A new avatar" of={figure}>
        {(look) => <NewAvatarFigure styleCSS={look} />}
      </Specimens>
      <Specimens title="Tiers of the team league" of={tiers}>
        {(tierName) => (
          <>
            <TierTitle tierName={tierName} divider={1} />
            <TierTitle tierName={tierName} divider={2} />
          </>
        )}
      </Specimens>
      <Specimens title="The game's name" of={logo}>
        {(look) => <Logo styleCSS={look} />}
      </Specimens>
    </WithState>
  );
}
