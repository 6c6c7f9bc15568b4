import type { ComponentType } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Scroller } from "#ui-kit/status/scroller.tsx";
import type { TeamTabs } from "../team-records.ts";
import classes from "./tab-contents.module.css";

const Upcoming = () => (
  <Scroller>
    <h1 className={classes.upcoming}>{t("popups.comingSoon.title")}</h1>
  </Scroller>
);

/** What each tab of the own team shows, below the title bar. */
export const tabContents: Record<TeamTabs["member"], ComponentType> = {
  team: Upcoming,
  mission: Upcoming,
  league: Upcoming,
  "league-ladder-overview": Upcoming,
};
