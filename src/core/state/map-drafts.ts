/** Lets the toolkit's reducers change the maps and sets in their draft of a slice. Tests load it, too. */
import { enableMapSet } from "immer";

enableMapSet();
