import { Layer } from "#overlays/screens/covers.tsx";
import classes from "./highlight-layer.module.css";

const ID = "highlightPortal";

/** The layer into which every highlight lifts its element. The page has one. */
export const HighlightLayer = () => (
  <Layer name="highlight">
    <div id={ID} className={classes["highlight-portal"]} />
  </Layer>
);

export const getHighlightLayer = () => document.getElementById(ID);
