import type { LookOf } from "#styles/looks.ts";
import classes from "./game-info.module.css";

type GameInfoProps = {
  /** Its side of the scene. */
  styleCSS: Extract<LookOf<typeof classes>, "left" | "right">;
  title?: string | null;
  text?: string | null;
  imageUrl?: string | null;
};

/** One of the things that make the game worth playing. */
export const GameInfo = ({ styleCSS, title, text, imageUrl }: GameInfoProps) => (
  <div className={classes[styleCSS]}>
    {imageUrl && <img src={imageUrl} alt="" draggable={false} />}
    <h2>{title}</h2>
    <p>{text}</p>
  </div>
);
