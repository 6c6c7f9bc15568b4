import type { ReactNode } from "react";
import classes from "#styles/event-card/event-card.module.css";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";

interface EventCardProps {
  /** All mysteries look alike. */
  image: { url: string | null | undefined; cachePath: string } | "mystery";
  /** The button, and what lies over the picture. */
  children: ReactNode;
}

/** One of the things that the player can join now. */
export const EventCard = ({ image, children }: EventCardProps) => (
  <div className={classes.container}>
    {image === "mystery" ? (
      <div className={classes["card-mystery"]} />
    ) : (
      <div className={classes["card-image"]}>
        <CachedImage src={image.url ?? undefined} cachePath={image.cachePath} />
      </div>
    )}
    <div className={classes.footer} />
    {children}
  </div>
);
