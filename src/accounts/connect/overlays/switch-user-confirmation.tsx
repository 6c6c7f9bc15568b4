/*
 * Asks whether to go over to the account that a login already belongs to. It shows that account's
 * user and credits along with what a guest would lose, and leaves each decision to the handlers
 * passed in. It dispatches nothing itself, so the caller must see to it that the view changes
 * after a choice.
 */
import { phrase, t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { UserWithCredits } from "#ui-kit/amounts/user-with-credits.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { GuestLoss } from "../guest-loss.tsx";
import type { SwitchUserPropsRecord } from "../profiles-records.ts";
import { BoxContent, Content } from "./common-connect.tsx";
import classes from "./switch-user-confirmation.module.css";

interface SwitchUserConfirmationProps {
  switchUserProps: SwitchUserPropsRecord;
  onConfirm: () => void;
  onDecline: () => void;
  onShowSupport: () => void;
}

/** The login leads to another account: the player recognises it, and goes there or stays. */
export const SwitchUserConfirmation = ({
  switchUserProps,
  onConfirm,
  onDecline,
  onShowSupport,
}: SwitchUserConfirmationProps) => (
  <Content>
    <BoxContent>
      <p className={classes.description}>
        <Markup {...describe(switchUserProps)} />
      </p>
      <UserWithCredits userId={switchUserProps.user.id} credits={switchUserProps.user.credits} />
      <GuestLoss />
      <p>{t("overlays.account.login.existingEmail.hint")}</p>
      <Button onAction={onConfirm}>{t("common.yes")}</Button>
      <TextClick onAction={onDecline}>{t("common.cancel")}</TextClick>
    </BoxContent>
    <p className={classes.help}>
      {t("overlays.account.login.registerHelp.left")}
      <TextClick onAction={onShowSupport}>{t("overlays.account.login.registerHelp.button")}</TextClick>
      {t("overlays.account.login.registerHelp.right")}
    </p>
  </Content>
);

/**
 * Picks the sentence by the kind of profile. The result is spread into Markup as its props, so
 * each branch has to return a phrase.
 */
function describe({ profile, email = "" }: SwitchUserPropsRecord) {
  switch (profile.type) {
    case "email":
      return phrase("overlays.account.login.existingEmail.info", { email: profile.email });
    case "apple":
      // The address comes from the record beside the profile here, whereas the e-mail case takes
      // it from the profile itself.
      return phrase("overlays.account.login.existingAppleId.info", { email });
    case "google":
      return phrase("overlays.account.login.existingGoogle.info");
    // Takes in each type not named above, so a newly added service would be announced as Facebook
    // until it has its own case.
    default:
      return phrase("overlays.account.login.existingFacebook.info");
  }
}
