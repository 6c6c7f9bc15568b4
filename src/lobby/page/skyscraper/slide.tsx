/*
 * Chooses the component for a slide by its type. A game feature is drawn from its data alone, any
 * other slide gets the whole record and its key.
 */
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import { EventSlide } from "./event-slide.tsx";
import { GameFeatureSlide } from "./game-feature-slide.tsx";

/** By this name a slide stays itself when others come and go. */
export function keyOfSlide({ type, data }: SkyscraperSlide) {
  switch (type) {
    // These two carry no id in their key, so a second slide of the same type would share it.
    case "slot-battle":
    case "spin-off":
      return type;
    case "in-app-survey":
      return `${type}-${data.survey.id}`;
    case "announcement-content":
      return `${type}-${data.bonusRecipeId}`;
    default:
      return `${type}-${data.id}`;
  }
}

export const Slide = ({ slide }: { slide: SkyscraperSlide }) =>
  slide.type === "game-feature" ? (
    <GameFeatureSlide gameFeature={slide.data} />
  ) : (
    <EventSlide event={slide} slideKey={keyOfSlide(slide)} />
  );
