/*
 * Lays out the rules as columns, each built from one entry of a constant table.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./arcade-room-info-rules.module.css";

/**
 * The picture name serves both as React key and as class name, so it must be unique and have a
 * class in the style sheet. The constant assertion keeps the texts as literal types.
 */
const rules = [
  {
    title: "overlays.ArcadeRoom.tutorial.ruleOne.header",
    body: "overlays.ArcadeRoom.nopoints.body",
    picture: "slot",
  },
  {
    title: "overlays.ArcadeRoom.tutorial.ruleTwo.header",
    body: "overlays.ArcadeRoom.tutorial.ruleTwo.body",
    picture: "watch",
  },
  {
    title: "overlays.ArcadeRoom.tutorial.ruleThree.header",
    body: "overlays.ArcadeRoom.tutorial.ruleThree.body",
    picture: "coins",
  },
] as const;

/** Spin, submit, win. */
export const ArcadeRoomInfoRules = () => (
  <div className={classes.rules}>
    <h1>{t("overlays.ArcadeRoom.tutorial.header")}</h1>
    <div className={classes.columns}>
      {rules.map(({ title, body, picture }) => (
        <div key={picture}>
          <h2>{t(title)}</h2>
          <div className={classes[picture]} />
          <p>{t(body)}</p>
        </div>
      ))}
    </div>
  </div>
);
