/*
 * Shows the piggy bank with an error message, without a way to unlock it.
 */
import { t } from "#core/i18n/i18n.ts";
import { PiggyWithBackground } from "./piggy-with-background.tsx";
import { WarningInfo } from "./warning-info.tsx";

export const PiggyBankError = () => (
  <PiggyWithBackground>
    <WarningInfo message={t("overlays.piggyBank.error")} />
  </PiggyWithBackground>
);
