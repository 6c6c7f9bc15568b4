/*
 * Fills an overlay with the top division of the season, which the elite stair of the ladder opens.
 * The division's id comes from the current season and its record from the store; Loaded is given
 * the thunk that fetches it, and the overview is drawn once the record is there. No rank or team
 * id is passed on, so neither a row nor a bonus band is highlighted.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import { isLegendary } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { selectCurrentLeague, selectLeagueDivision } from "../team-league-state.ts";
import { TeamLeagueThunks } from "../team-league-thunks.ts";
import { DivisionOverview } from "./division-overview.tsx";
import classes from "./elite-division.module.css";

/** The best teams of the season, for those who aren't among them. */
export default function EliteDivision() {
  const dispatch = useAppDispatch();
  // The id is read from the season on each render, so the lookup below follows when the store
  // moves on to another season.
  const { topDivisionId } = useAppSelector(selectCurrentLeague).season;
  // Undefined as long as the store has no such record. The children test this again in spite of
  // isKnown, because the JSX inside Loaded is evaluated here, before Loaded decides whether to
  // show it.
  const division = useAppSelector(selectLeagueDivision(topDivisionId));
  return (
    <Background styleCSS="league">
      <TitleBar
        currencyType="credits"
        onClose={() => dispatch(UiActions.hideOverlay("team-leagues-elite-division"))}
      >
        {t("overlays.teamLeagues.eliteDivision.headline")}
      </TitleBar>
      <Loaded
        isKnown={division !== undefined}
        load={() => dispatch(TeamLeagueThunks.fetchTopDivision())}
        asksAnew
      >
        {division && (
          <DivisionOverview division={division} tierKey="elite">
            <EliteNote />
          </DivisionOverview>
        )}
      </Loaded>
    </Background>
  );
}

/** The bonuses are those of the player's own level. */
function EliteNote() {
  // The level is used for the star within the note only; the credits in the bonus table come from
  // the division record.
  const levelId = useAppSelector(selectCurrentUserLevel);
  // The const assertion keeps a literal type instead of a plain string, so the result can be used
  // as the name of a class.
  const look = `elite-info${addLegendaryPostfix(useAppSelector(isLegendary))}` as const;
  return (
    <p className={classes[look]}>
      <Markup
        text="overlays.teamLeagues.eliteDivision.note"
        spans={{ levelStar: () => <LevelStar levelId={levelId} styleCSS="small" /> }}
      />
    </p>
  );
}
