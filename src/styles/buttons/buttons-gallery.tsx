/*
 * Shows the looks of the button sheets, text buttons apart from icon buttons. Each group merges
 * its class maps into one, and the function inside `Specimens` finds the class by the key that it
 * is given. A text button also looks up its label's class, and stays without text if `labels` has
 * none.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import big from "./big.module.css";
import text from "./button-text.module.css";
import green from "./green.module.css";
import medium from "./medium.module.css";
import mediumBorderless from "./medium-borderless.module.css";
import micro from "./micro.module.css";
import mini from "./mini.module.css";
import round from "./round.module.css";
import roundSmaller from "./round-smaller.module.css";
import small from "./small.module.css";

/**
 * If two sheets had the same key, the one spread later would win and hide the other's look.
 */
const frames = { ...small, ...big, ...medium, ...mediumBorderless, ...green };
const icons = { ...round, ...roundSmaller, ...mini, ...micro };

/** Some frames have no label of their own name. */
const labels: Partial<Record<keyof typeof frames, string>> = {
  ...text,
  "small-inactive": text.small,
  "big-inactive": text.big,
  "medium-inactive": text.medium,
};

export default function ButtonsGallery() {
  return (
    <>
      <Specimens title="Text buttons" of={frames}>
        {(look) => (
          <button type="button" className={frames[look]}>
            {labels[look] && <span className={labels[look]}>{t("common.claim")}</span>}
          </button>
        )}
      </Specimens>
      <Specimens title="Icon buttons" of={icons}>
        {(look) => <button type="button" className={icons[look]} />}
      </Specimens>
    </>
  );
}
