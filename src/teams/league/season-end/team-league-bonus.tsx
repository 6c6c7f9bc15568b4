/*
 * Shows the bonus for a finished season and lets the player claim it. The overlay finds the bonus
 * by its id and spreads the record over three parts: the result on top, the claim below it and the
 * season's table. Claiming dispatches a thunk; the claim part then follows claimState in the
 * store, from the claim button through its loading form to a button that closes the overlay.
 */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { BonusHooks } from "#bonuses/rewards/bonus-hooks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { findTeamAt } from "../league-division.ts";
import { selectLeagueDivision } from "../team-league-state.ts";
import { TeamLeagueThunks } from "../team-league-thunks.ts";
import { FinalRanking } from "./final-ranking.tsx";
import { NextSeasonHeadline } from "./next-season-headline.tsx";
import { SeasonFrame } from "./season-frame.tsx";
import { SeasonResultHeader } from "./season-result-header.tsx";
import classes from "./team-league-bonus.module.css";

type LeagueBonus = BonusRecord<"team_league">;

/** What the player gets for the team's place in the season that is over. */
export default function TeamLeagueBonus({ bonusId }: OverlayProps<"team-league-bonus">) {
  const dispatch = useAppDispatch();
  // The bonus may be absent or of another type. Then just the title bar is drawn, so that the
  // overlay can still be closed; the check also narrows the type for the spreads below.
  const bonus = BonusHooks.useSelectById(bonusId);
  // Serves both the title bar and the button shown after claiming. The bonusId goes along because
  // this overlay is opened for one particular bonus.
  const close = () => dispatch(UiActions.hideOverlay("team-league-bonus", { bonusId }));
  return (
    <Background styleCSS="league">
      <TitleBar currencyType="credits" onClose={close}>
        {t("overlays.teamLeagues.bonus.titleBar")}
      </TitleBar>
      {bonus?.type === "team_league" && (
        <SeasonFrame header={<Result {...bonus} />}>
          <Claim {...bonus} onNext={close} />
          <Ranking {...bonus} />
        </SeasonFrame>
      )}
    </Background>
  );
}

/**
 * The bonus names its season fields differently from SeasonResult, so three are renamed; the rest,
 * such as rank and lucky, pass through unchanged.
 */
const Result = ({ seasonName, seasonStartTime, seasonEndTime, ...bonus }: LeagueBonus) => (
  <SeasonResultHeader {...bonus} name={seasonName} startTime={seasonStartTime} endTime={seasonEndTime} />
);

function Claim({ id, claimState, credits, onNext }: LeagueBonus & { onNext: () => void }) {
  const dispatch = useAppDispatch();
  // A claimed bonus does not close the overlay: the player first sees when the next season starts
  // and leaves with the button.
  if (claimState === "CLAIMED") {
    return (
      <div className={classes.claim}>
        <NextSeasonHeadline />
        <Button styleCSS="medium" onAction={onNext}>
          {t("general.continue")}
        </Button>
      </div>
    );
  }
  // Every other claimState gets the claim button, and "CLAIMING" merely puts it into its loading
  // form.
  return (
    <div className={classes.claim}>
      <h2>{t("overlays.teamLeagues.divisionOverview.yourBonus")}</h2>
      <ButtonBar
        label={t("common.claim")}
        loading={claimState === "CLAIMING"}
        onAction={() => dispatch(BonusClaims.claimLeague(id))}
      >
        <BonusReward credits={credits} />
      </ButtonBar>
      <p>{t("overlays.teamLeagues.bonus.note")}</p>
    </div>
  );
}

/** Of the season that has brought the bonus. What is known of it may be from before the end. */
function Ranking({ divisionId, rank, teamName, currentTierKey }: LeagueBonus) {
  const dispatch = useAppDispatch();
  // The division is looked up by the bonus's own divisionId, as the team may be in another one by
  // now. Its own row is found by rank and name: if two teams share rank 4, the name decides, and
  // if neither has that name, the first of them is taken.
  const division = useAppSelector(selectLeagueDivision(divisionId));
  return (
    <div className={classes.ranking}>
      <Loaded
        isKnown={division !== undefined}
        load={() => dispatch(TeamLeagueThunks.fetchLeagueDivision(divisionId))}
        asksAnew
      >
        {division && (
          <FinalRanking
            division={division}
            tierKey={currentTierKey}
            ownTeamId={findTeamAt(rank, teamName, division)}
          />
        )}
      </Loaded>
    </div>
  );
}
