/*
 * Lays out the text buttons, icon buttons, bars and button rows of the app for viewing.
 * `Specimens` takes an object whose keys name the variants, and a function that draws the variant
 * for a key. Text and icon buttons use the very objects that define their looks, so a new look
 * turns up here by itself, while bars, long labels and rows are listed by hand.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import cardButtonText from "#styles/event-card/button-text.module.css";
import card from "#styles/event-card/event-card.module.css";
import cardButton from "#styles/event-card/scalable-medium-button.module.css";
import { BoxedBigButton } from "./boxed-big-button.tsx";
import { Button, buttonFrames } from "./button.tsx";
import { ButtonBar } from "./button-bar.tsx";
import rows from "./button-row.module.css";
import { TextClick } from "./text-click.tsx";
import { iconButtons, TouchClick } from "./touch-click.tsx";

/**
 * A long amount, enlarged, to show how much room a bar leaves beside its button. It is plain text,
 * so it needs no player in a store.
 */
const reward = <span style={{ fontSize: "1.8em" }}>1,234,567,890</span>;

/**
 * The key is both the specimen's name and the way to its element, so a new bar needs nothing but
 * an entry here. "big, loading" is checked as well, which shows that loading wins, and the bars
 * called "alone" have no children and therefore no display.
 */
const bars = {
  big: <ButtonBar label={t("common.claim")}>{reward}</ButtonBar>,
  "big, loading": (
    <ButtonBar label={t("common.claim")} loading checked>
      {reward}
    </ButtonBar>
  ),
  "big, checked": (
    <ButtonBar label={t("common.claim")} checked>
      {reward}
    </ButtonBar>
  ),
  "big, alone": <ButtonBar label={t("dailyBonus.continue")} />,
  medium: (
    <ButtonBar label={t("common.claim")} buttonType="medium" buttonBarDisplayCSS="left">
      {reward}
    </ButtonBar>
  ),
  "medium, loading": (
    <ButtonBar label={t("common.claim")} buttonType="medium" loading>
      {reward}
    </ButtonBar>
  ),
  "medium, alone": <ButtonBar label={t("dailyBonus.continue")} buttonType="medium" />,
  BoxedBigButton: <BoxedBigButton>{t("dailyBonus.remindMe")}</BoxedBigButton>,
};

export default function ButtonsGallery() {
  // Where `of` has `true` as its values, only the keys are used. The long labels repeat one long
  // text in four looks, to show how each frame copes with it.
  return (
    <>
      <Specimens title="Text buttons" of={buttonFrames}>
        {(look) => <Button styleCSS={look}>{t("common.claim")}</Button>}
      </Specimens>
      <Specimens title="Long labels" of={{ small: true, medium: true, "medium-search": true, big: true }}>
        {(look) => (
          <Button styleCSS={look}>{t("overlays.teamMissionsNoMember.create.leaveGame.button")}</Button>
        )}
      </Specimens>
      <Specimens title="Icon buttons" of={iconButtons}>
        {(look) => <TouchClick styleCSS={look} />}
      </Specimens>
      <Specimens title="Button bars" of={bars}>
        {(name) => bars[name]}
      </Specimens>
      <Specimens title="On a card" of={{ "scalable-medium-button": true }}>
        {() => (
          <div className={card.container}>
            <div className={cardButton.container}>
              <div className={cardButton.button}>
                <TouchClick nodeName="div">
                  <span className={cardButtonText.medium}>{t("skyscraper.featured.play.button")}</span>
                </TouchClick>
              </div>
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="Button rows" of={{ "btn-row": true, "btn-row-popup": true }}>
        {(look) => (
          <div className={rows[look]}>
            <Button>{t("common.yes")}</Button>
            <span className={rows["text-link"]}>
              <TextClick>{t("common.cancel")}</TextClick>
            </span>
          </div>
        )}
      </Specimens>
    </>
  );
}
