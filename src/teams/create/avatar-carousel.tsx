/*
 * Shows the team pictures as an endless slider and stores the middle one as the team's choice. A
 * tap only moves the slider; the choice is dispatched when the slide changes, so taps, swipes and
 * arrows share one path.
 */
import { useRef } from "react";
import type { Swiper } from "swiper";
import { useAppDispatch } from "#core/store/hooks.ts";
import classes from "#ui-kit/avatars/avatar-carousel.module.css";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Slider } from "#ui-kit/scrolling/slider.tsx";
import { TeamAvatarImage } from "../identity/team-avatar-image.tsx";
import { teamEditAvatarReceive } from "../teams-actions.ts";

const VISIBLE_PICTURES = 5;
/** The ring needs as many on each side of the visible ones. */
const MIN_RING_LENGTH = 3 * VISIBLE_PICTURES;

type AvatarCarouselProps = { avatars: ReadonlyMap<string, string>; avatarKey: string };

/** A ring of pictures. The one in the middle is the chosen one. */
export function AvatarCarousel({ avatars, avatarKey }: AvatarCarouselProps) {
  const dispatch = useAppDispatch();
  const slider = useRef<Swiper>(null);
  const pictures = [...avatars];
  const isWide = pictures.length > VISIBLE_PICTURES;
  // Repeats the pictures until the ring is long enough: 6 pictures need ceil(15 / 6) = 3 rounds,
  // so 18 slides. With 5 or fewer, a single round is shown one picture at a time.
  const rounds = isWide ? Math.ceil(MIN_RING_LENGTH / pictures.length) : 1;
  // The round is part of `id`, because the same picture occurs once per round and React needs
  // distinct keys.
  const ring = Array.from({ length: rounds }, (_, round) =>
    pictures.map(([key, avatarUrl]) => ({ id: `${round} ${key}`, key, avatarUrl })),
  ).flat();
  /** One step towards the picture, the shorter way round. */
  const approach = (index: number) => () => {
    // Steps forward from the middle slide, never negative thanks to the added length. In a ring of
    // 18, from 16 to 1 is (1 - 16 + 18) % 18 = 3, so next; from 1 to 16 is 15, more than 9, so
    // previous.
    const distance = (index - (slider.current?.realIndex ?? 0) + ring.length) % ring.length;
    if (distance === 0) return;
    if (distance <= ring.length / 2) slider.current?.slideNext();
    else slider.current?.slidePrev();
  };
  return (
    <div className={classes.box}>
      <Slider
        className={classes["avatar-carousel"]}
        slidesPerView={isWide ? VISIBLE_PICTURES : 1}
        initialSlide={pictures.findIndex(([key]) => key === avatarKey)}
        centeredSlides
        loop
        speed={200}
        withNavigation
        onSwiper={(swiper) => {
          slider.current = swiper;
        }}
        onSlideChange={({ realIndex }) => {
          // `realIndex` counts within `ring`, so it can point at any round; `key` leads back to
          // the picture.
          const chosen = ring[realIndex];
          if (chosen) dispatch(teamEditAvatarReceive({ avatarKey: chosen.key }));
        }}
      >
        {ring.map(({ id, avatarUrl }, index) => (
          <TouchClick key={id} nodeName="div" preventMouseMoveClicks onAction={approach(index)}>
            <div className={classes["image-container"]}>
              <TeamAvatarImage avatarUrl={avatarUrl} />
            </div>
          </TouchClick>
        ))}
      </Slider>
    </div>
  );
}
