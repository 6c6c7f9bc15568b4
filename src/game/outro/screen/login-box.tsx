/*
 * Asks a guest to connect an account. LoginBox chooses the texts by level and bonus, and
 * ConnectButtons offers Apple and Google where the device can use them, with email as the way that
 * is there on every device. The buttons only dispatch: the box learns of the result from
 * isGuestAccount in the store and tells useHideWhenOver when the player is no guest any more.
 */
import { startEmailVerificationInGameOutro } from "#accounts/connect/email-connect-thunks.ts";
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { startAppleConnect, startGoogleConnect } from "#accounts/connect/provider-connect-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { BetLimits } from "#game/session/bets/bet-limits.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { countConnectButtons } from "#ui-kit/popups/footers/count-connect-buttons.ts";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./login-box.module.css";
import { useHideWhenOver } from "./use-hide-when-over.ts";

/** From here on there is more to lose than a bonus is worth. */
const LEVEL_WORTH_KEEPING = 10;

/** Asks a guest to register: beginners for the bonus, others to keep what they have. */
export function LoginBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const credits = useAppSelector(BetLimits.selectRegisterBonusCredits);
  const isBeginner = useAppSelector(selectCurrentUserLevel) < LEVEL_WORTH_KEEPING;
  // Looks at the account rather than at the buttons, so it doesn't matter which way the player
  // took to connect.
  useHideWhenOver(!useAppSelector(isGuestAccount), gameId);

  // The bonus is named only if the level is below 10 and there are credits to give. Level 9 with
  // 50,000 credits leads to "bonusTeaser"; level 9 with 0 credits, or level 10 with any amount,
  // leads to "secureAccount". The value is part of the text keys, so a new reason needs its own
  // texts.
  const reason = isBeginner && credits ? "bonusTeaser" : "secureAccount";
  return (
    <MessageBox styleCSS="box-with-coins" title={t(`overlays.gameOutro.loginBox.${reason}.title`)}>
      <h3>
        {reason === "bonusTeaser" ? (
          <Markup
            text="overlays.gameOutro.loginBox.bonusTeaser.description"
            spans={{ credits: () => <CreditsWithCoin styleCSS="medium-coin" credits={credits} /> }}
          />
        ) : (
          t("overlays.gameOutro.loginBox.secureAccount.description")
        )}
      </h3>
      <ConnectButtons gameId={gameId} />
      <div className={classes["text-link"]}>
        <TextClick onAction={() => dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER" }))}>
          {t("overlays.gameOutro.loginBox.whyConnect")}
        </TextClick>
      </div>
    </MessageBox>
  );
}

/**
 * Email has no condition, so the row is never empty. It is also the only way that is given the
 * gameId.
 */
function ConnectButtons({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const { isCapableOfAppleLogin, isCapableOfGoogleLogin } = useAppSelector(
    DeviceCapabilities.loginCapabilities,
  );
  // Email isn't counted. With Google alone the count is 1, and "or" stands between it and email.
  // With Apple and Google it is 2, which takes the wide row without the word. With neither, email
  // stands alone.
  const count = countConnectButtons(isCapableOfAppleLogin, isCapableOfGoogleLogin);
  return (
    <div className={classes[count > 1 ? "button-container-wide" : "button-container"]}>
      {isCapableOfAppleLogin && (
        <TouchClick styleCSS="round-apple" onAction={() => dispatch(startAppleConnect())} />
      )}
      {isCapableOfGoogleLogin && (
        <TouchClick styleCSS="round-google" onAction={() => dispatch(startGoogleConnect())} />
      )}
      {count === 1 && t("common.or")}
      <TouchClick
        styleCSS="round-email"
        onAction={() => dispatch(startEmailVerificationInGameOutro(gameId))}
      />
    </div>
  );
}
