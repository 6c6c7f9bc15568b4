/*
 * Shows the small parts that are laid on or around a card, without any store, since they take all
 * they need as props. The states are ready-made elements, the stickers come from the class names
 * of their style sheet, and two titles try out both the placeholder and the header.
 */
import type { ReactNode } from "react";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import badges from "../badges/badges-gallery.module.css";
import { DefaultImage } from "./default-image.tsx";
import decorationLooks from "./game-card-decoration.module.css";
import { GameCardDecoration } from "./game-card-decoration.tsx";
import { GameCardGlow } from "./game-card-glow.tsx";
import { GameCardIcon } from "./game-card-icon.tsx";
import { GameInfoHeader } from "./game-info-header.tsx";
import { GrayScale } from "./gray-scale.tsx";
import { Placeholder } from "./placeholder.tsx";

/**
 * The icon comes after the image in each grey state, so that it lies over it, and the glow comes
 * before the image.
 */
const states = {
  "can't run here": (
    <GrayScale>
      <DefaultImage />
      <GameCardIcon />
    </GrayScale>
  ),
  "out of the contest": (
    <GrayScale>
      <DefaultImage />
      <GameCardIcon styleCSS="removed" />
    </GrayScale>
  ),
  "being played": (
    <>
      <GameCardGlow />
      <DefaultImage />
    </>
  ),
};

/**
 * The titles have 14 and 50 characters, on either side of the header's limit of 40, so both of its
 * headline looks appear.
 */
const titles = {
  short: "Crab Orchestra",
  long: "The Extraordinarily Long Journey of Captain Teapot",
};

/**
 * Gives the decorations a card's room to fill, as they have no game card around them here.
 */
const Card = ({ children }: { children: ReactNode }) => <div className={badges.card}>{children}</div>;

/**
 * A class added to the sticker style sheet turns up here by itself, as its keys are the list of
 * specimens.
 */
export default function DecorationsGallery() {
  return (
    <>
      <Specimens title="Games in a special state" of={states}>
        {(state) => <Card>{states[state]}</Card>}
      </Specimens>
      <Specimens title="Stickers" of={decorationLooks}>
        {(look) => (
          <Card>
            <DefaultImage />
            <GameCardDecoration styleCSS={look} />
          </Card>
        )}
      </Specimens>
      <Specimens title="Until the picture is there" of={titles}>
        {(length) => (
          <div className={badges.slide}>
            <Placeholder title={titles[length]} />
          </div>
        )}
      </Specimens>
      {Object.values(titles).map((title) => (
        <Scene key={title}>
          <GameInfoHeader title={title} slogan="Full steam to the Sugar Isles." />
        </Scene>
      ))}
    </>
  );
}
