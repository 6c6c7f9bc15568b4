/*
 * Shows tooltips, labels with a button, the check icon and titles. Two class maps are first split,
 * because one key in each needs other markup than the rest. The functions inside `Specimens` then
 * look up the class by key, and both tooltip sections share the same `Hint`.
 */
import { Specimens } from "#gallery/specimens.tsx";
import mini from "../buttons/mini.module.css";
import round from "../buttons/round.module.css";
import boldText from "./bold-text.module.css";
import label from "./label.module.css";
import labelButton from "./label-button.module.css";
import classes from "./labels-gallery.module.css";
import title from "./title.module.css";

/**
 * The check icon is no pill but a mark inside one, so it is taken out here and shown within
 * `pills.default`.
 */
const { "check-icon": checkIcon, ...pills } = labelButton;
/**
 * `center` refers to the screen and not to an anchor, and its text sits in one more `div`.
 */
const { center, ...placements } = label;

/**
 * The button inside a pill follows from the pill's key: one that contains `mini` or `no-border`
 * gets `mini-edit`, any other `round-league`. So `default` gets the round button.
 */
export default function LabelsGallery() {
  return (
    <>
      <Specimens title="Tooltips, and the point that they are about" of={placements}>
        {(look) => (
          <div className={classes.room}>
            <div className={classes.anchor}>
              <div className={placements[look]}>
                <Hint />
              </div>
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="A tooltip in the middle of the screen" of={{ center }}>
        {() => (
          <div className={classes.screen}>
            <div className={center}>
              <div>
                <Hint />
              </div>
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="Labels with a button" of={pills}>
        {(look) => (
          <div className={pills[look]}>
            <span>Ladder overview</span>
            <button
              type="button"
              className={
                look.includes("mini") || look.includes("no-border")
                  ? mini["mini-edit"]
                  : round["round-league"]
              }
            />
          </div>
        )}
      </Specimens>
      <Specimens title="Done" of={{ "check-icon": checkIcon }}>
        {() => (
          <div className={pills.default}>
            <span>Ladder overview</span>
            <i className={checkIcon} />
          </div>
        )}
      </Specimens>
      <Specimens title="Titles" of={title}>
        {(look) => <h1 className={title[look]}>You have unlocked a new game</h1>}
      </Specimens>
    </>
  );
}

/**
 * May stand below its use, as the gallery's body runs only when it renders, after the whole module
 * has been evaluated.
 */
const Hint = () => (
  <p>
    Play five more times and the piggy bank is <span className={boldText.text}>full</span>
  </p>
);
