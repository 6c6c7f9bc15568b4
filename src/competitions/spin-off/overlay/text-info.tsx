/*
 * Chooses the headline and the description for the phase and the terms of a contest. While the
 * result is being counted, two fixed paragraphs ask for patience; otherwise the text names the
 * winner or, failing that, lists the offer. Both `getResult` and `getOffer` return sentences that
 * are joined by spaces. Headline and offer share `warnsInHeadline`, so that they agree on where
 * the warning about the loser goes.
 */
import { SPACE } from "#core/constants.ts";
import { formatCredits, formatFactorToPercent } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { getGameFeatureDescription } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { SpinOffRecord } from "../../competition-records.ts";
import { SpinOffSelectors } from "../spin-off-selectors.ts";
import classes from "./text-info.module.css";

/** What the contest offers, and who has won it. */
export function TextInfo({ spinOff }: { spinOff: SpinOffRecord }) {
  const winner = useAppSelector(SpinOffSelectors.winnerResult);
  // A winner that the app doesn't know has no title. The headline still announces the results, but
  // the description falls back to the offer.
  const winnerTitle = useAppSelector((state) => winner && selectGameById(winner.gameId)(state)?.title);
  return (
    <div className={classes.box}>
      <h1>{getHeadline(spinOff, winner !== undefined)}</h1>
      {spinOff.state === "preliminary_ended" ? (
        <>
          <p>{t("overlays.spinOff.preliminaryEnded.calculated")}</p>
          <p>{t("overlays.spinOff.preliminaryEnded.patience")}</p>
        </>
      ) : (
        <p>
          {winner && winnerTitle
            ? getResult(spinOff, winnerTitle, winner.score).join(SPACE)
            : getOffer(spinOff).join(SPACE)}
        </p>
      )}
    </div>
  );
}

/**
 * A missing factor counts as 1, which is no boost.
 */
const hasGameFeatures = (spinOff: SpinOffRecord) =>
  [
    spinOff.participatingMaxbetFactor,
    spinOff.participatingXpFactor,
    spinOff.winningMaxbetFactor,
    spinOff.winningXpFactor,
  ].some((factor = 1) => factor > 1);

/**
 * The first match wins. The phase and the winner go before the terms, and a bonus goes before the
 * warning, so a contest with both announces the bonus.
 */
function getHeadline(spinOff: SpinOffRecord, hasWinner: boolean) {
  if (spinOff.state === "preliminary_ended") return t("overlays.slotbattle.evaluation.winner");
  if (hasWinner) return t("overlays.spinOff.results.heading");
  if (spinOff.awardsBonus) return t("overlays.spinOff.ongoing.headline");
  if (warnsInHeadline(spinOff)) return t("overlays.spinOff.ongoing.headline.deactivated");
  return t("overlays.spinOff.ongoing.heading");
}

/** Otherwise the description warns. */
const warnsInHeadline = (spinOff: SpinOffRecord) =>
  spinOff.kickoutLosingGame && !spinOff.awardsBonus && hasGameFeatures(spinOff);

const getResult = ({ awardsBonus }: SpinOffRecord, slotname: string, spins: number) => [
  t("overlays.spinOff.results.winner", { slotname, amount: formatCredits(spins) }),
  ...(awardsBonus ? [t("overlays.spinOff.completed.description")] : []),
];

/**
 * Builds up to three sentences: the boost for all games, the prize for the winner and the warning.
 * Terms that don't apply yield an empty value and are filtered out, so no stray spaces arise when
 * the rest is joined.
 */
function getOffer(spinOff: SpinOffRecord) {
  const { winningXpFactor = 1, winningMaxbetFactor = 1, kickoutLosingGame } = spinOff;
  const prize = getGameFeatureDescription(winningXpFactor, winningMaxbetFactor);
  return [
    getBoostForAll(spinOff),
    prize && `${t("overlays.spinOff.ongoing.winner")}${SPACE}${prize}.`,
    kickoutLosingGame && !warnsInHeadline(spinOff) && t("overlays.spinOff.ongoing.headline.deactivated"),
  ].filter(Boolean);
}

/** Of two boosts only the greater attraction is told. */
function getBoostForAll({ participatingMaxbetFactor = 1, participatingXpFactor = 1 }: SpinOffRecord) {
  // MaxBet goes first whenever it is above 1, even if the XP factor is higher: with 1.5 and 2, the
  // player reads about MaxBet.
  const [boost, factor] =
    participatingMaxbetFactor > 1
      ? (["maxbet", participatingMaxbetFactor] as const)
      : (["xp", participatingXpFactor] as const);
  if (factor <= 1) return undefined;
  // A factor of exactly 2 has a wording of its own; others are told as a percentage, such as +50%
  // for 1.5.
  return factor === 2
    ? t(`overlays.spinOff.ongoing.featured.${boost}.double`)
    : t(`overlays.spinOff.ongoing.featured.${boost}`, { percent: formatFactorToPercent(factor) });
}
