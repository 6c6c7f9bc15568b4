/*
 * Draws a headline and, below it, three pictures with a text each, in the fixed order of the
 * array. It holds no state; the caller chooses only the look of the row.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { LookOf } from "#styles/looks.ts";
import classes from "./what-teams-do.module.css";

/**
 * The number that ends each text key: "league" gives `screen1.text2`.
 */
const deeds = { missions: 1, league: 2, bonus: 3 } as const;

/** One sentence that three pictures end: what a player can do as part of a team. */
export const WhatTeamsDo = ({
  styleCSS,
}: {
  /**
   * Accepts only class names of the stylesheet that end in "tutorial".
   */
  styleCSS: Extract<LookOf<typeof classes>, `${string}tutorial`>;
}) => (
  <>
    <h1 className={classes.headline}>{t("overlays.teamMissionsNoMember.tutorial.screen1.headline")}</h1>
    <div className={classes[styleCSS]}>
      {(["missions", "league", "bonus"] as const).map((deed) => (
        <div key={deed}>
          <div className={classes[deed]} />
          <p>
            <Markup text={`overlays.teamMissionsNoMember.tutorial.screen1.text${deeds[deed]}`} />
          </p>
        </div>
      ))}
    </div>
  </>
);
