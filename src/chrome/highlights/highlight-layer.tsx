import classes from "./highlight-layer.module.css";

const ID = "highlightPortal";

/** The layer into which every highlight lifts its element. The page has one. */
export const HighlightLayer = () => <div id={ID} className={classes["highlight-portal"]} />;

export const getHighlightLayer = () => document.getElementById(ID);
