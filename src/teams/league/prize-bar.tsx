import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { getLaunchPrize } from "./launch-prize.ts";
import classes from "./prize-bar.module.css";

/** What there is to win in the league's first seasons. */
export const PrizeBar = () => (
  <div className={classes.bar}>
    <p>
      <Markup
        text="overlays.teamLeagues.ladderOverview.text.launchPhase.countdown2"
        values={{ value: getLaunchPrize() }}
      />
    </p>
    <PrizeButton />
  </div>
);

/** To the page that tells of the prizes, if there is one. */
export function PrizeButton() {
  const url = useAppSelector((state) => selectSettings(state).application.teamLeagueLaunchPrizeUrl);
  return url && <TouchClick styleCSS="round-gift" onAction={() => UrlOpener.openExternalURL(url)} />;
}
