/*
 * Frames the ladder overview as an overlay of its own, with a title bar that shows credits and
 * closes it.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { LadderOverview } from "./ladder-overview.tsx";

/** The league for players without a team. */
export default function LeagueLadderOverlay() {
  // The overlay is hidden under the name "league-ladder-overview", which is not this component's
  // name.
  const dispatch = useAppDispatch();
  return (
    <Background styleCSS="league">
      <TitleBar
        currencyType="credits"
        onClose={() => dispatch(UiActions.hideOverlay("league-ladder-overview"))}
      >
        {t("lobby.footer.teamLeague")}
      </TitleBar>
      <LadderOverview />
    </Background>
  );
}
