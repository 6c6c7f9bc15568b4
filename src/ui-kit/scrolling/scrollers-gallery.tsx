/*
 * Shows strips that scroll sideways, and the content of a screen above a footer, each in a scene
 * of its own. The same twenty cards fill them all.
 */
import { Scene } from "#gallery/specimens.tsx";
import { BatchDeleteFooter } from "../lists/batch-delete-footer.tsx";
import { ScrollableWrapper } from "./scrollable-wrapper.tsx";
import { Scroller } from "./scroller.tsx";
import classes from "./scrollers-gallery.module.css";

/**
 * `Array.from` takes the string apart letter by letter. No letter comes twice, so each can be a
 * key.
 */
const cards = Array.from("ABCDEFGHIJKLMNOPQRST", (letter) => (
  <div key={letter} className={classes.card}>
    {letter}
  </div>
));

export default function ScrollersGallery() {
  // Two of the strips start 60 pixels in, and `events` starts at its beginning.
  return (
    <>
      {(["lobby", "events", "slot-tour"] as const).map((look) => (
        <Scene key={look}>
          <ScrollableWrapper styleCSS={look} initialScrollLeft={look === "events" ? 0 : 60}>
            {cards}
          </ScrollableWrapper>
        </Scene>
      ))}
      <Scene>
        <Scroller>{cards}</Scroller>
        <BatchDeleteFooter selectedItemsLength={1} onAction={() => {}} />
      </Scene>
      <Scene>
        <Scroller styleCSS="scroller-with-extra-top-bar">{cards}</Scroller>
        <BatchDeleteFooter selectedItemsLength={12} onAction={() => {}} origin="friends-list" />
      </Scene>
    </>
  );
}
