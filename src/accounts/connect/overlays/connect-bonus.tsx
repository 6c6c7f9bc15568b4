/*
 * Shows the reward for a newly connected Apple, e-mail or Google login and lets the player claim
 * it. The overlay type picks the title and the e-mail note, while useClaim supplies the bonus and
 * the handlers for both the close button and the claim bar.
 */
import { useClaim } from "#bonuses/popups/use-claim.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { useWayBack } from "../use-way-back.ts";
import { BoxContent, CommonConnect, Content, EmailNote, Welcome } from "./common-connect.tsx";

type ConnectBonusOverlay = "apple-connect-bonus" | "email-connect-bonus" | "google-connect-bonus";

/**
 * The const assertion keeps each value a literal text key, which a plain string would lose. A new
 * member of ConnectBonusOverlay needs an entry here too, or the lookup by overlayType no longer
 * compiles.
 */
const titles = {
  "apple-connect-bonus": "popups.login.apple",
  "email-connect-bonus": "overlays.loginEmail.title",
  "google-connect-bonus": "popups.login.google",
} as const;

/** Thanks the player for the login that is connected now. The claim closes it, however that ends. */
export default function ConnectBonus({ overlayType, bonusId }: OverlayProps<ConnectBonusOverlay>) {
  // The bonus may be absent: then no reward is drawn and the bar doesn't show as loading.
  const { bonus, controls } = useClaim(bonusId, UiActions.hideOverlay(overlayType, { bonusId }));
  useWayBack();
  return (
    <CommonConnect title={t(titles[overlayType])} onClose={controls.onActionCloseBtn}>
      <Content>
        <BoxContent>
          <Welcome />
          <h2>
            <Markup text="overlays.connectBonus.description" />
          </h2>
          {overlayType === "email-connect-bonus" && <EmailNote />}
        </BoxContent>
        <ButtonBar
          label={t("common.claim")}
          loading={bonus?.claimState === "CLAIMING"}
          onAction={controls.onAction}
        >
          {bonus && <BonusReward credits={bonus.credits} />}
        </ButtonBar>
      </Content>
    </CommonConnect>
  );
}
