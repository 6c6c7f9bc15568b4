import { t } from "#core/i18n/i18n.ts";
import { PageThunks } from "./page-thunks.ts";
import { TermsForm } from "./terms-form.tsx";
import { useAnswer } from "./use-answer.ts";

/** Asks a new account for what the player must agree to, and for what the player may. */
export default function TermsAndConditions() {
  const { isSending, hasFailed, send } = useAnswer();
  return (
    <TermsForm
      isSending={isSending}
      hasFailed={hasFailed}
      onAccept={(given) => send(PageThunks.acceptConsents(given))}
    >
      {(question) => (
        <>
          {question("marketing", t("termsAndConditions.consent.marketing"))}
          {question("partner_sharing", t("termsAndConditions.partnerApps"))}
        </>
      )}
    </TermsForm>
  );
}
