/*
 * Draws one high-roller bundle as a framed card in the strip, and opens its overlay on a touch. Of
 * the whole record only the id is used: it travels with the overlay's name, so the overlay can
 * tell which bundle was chosen. The card's text is the same for each bundle.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import type { HighrollerBundleRecord } from "#vip/highroller/highroller-bundles-state.ts";
import { GameSpacer } from "../../cards/decorations/game-spacer.tsx";
import classes from "./highroller-bundle-card.module.css";

/** Leads to games whose higher bets are unlocked together. */
export function HighrollerBundleCard({
  highrollerBundle: { id },
}: {
  highrollerBundle: HighrollerBundleRecord;
}) {
  const dispatch = useAppDispatch();
  return (
    <GameSpacer>
      <TouchClick
        nodeName="div"
        onAction={() => dispatch(UiActions.showOverlay("highroller-bundle", { highrollerBundleId: id }))}
        sound="button"
        preventMouseMoveClicks
      >
        <GoldenFrame>
          <div className={classes.card}>
            <span>{t("lobby.filter.highrollers")}</span>
          </div>
        </GoldenFrame>
      </TouchClick>
    </GameSpacer>
  );
}
