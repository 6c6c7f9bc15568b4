import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { PageThunks } from "./page-thunks.ts";
import { TermsForm } from "./terms-form.tsx";

/** Asks somebody who has no account yet. However it closes, whoever waits for the answer hears of it. */
export default function TermsAndConditionsOverlay() {
  const dispatch = useAppDispatch();
  useEffect(() => PageThunks.leaveTerms, []);
  return (
    <>
      <TermsForm onAccept={() => dispatch(PageThunks.acceptTermsBeforeLogin())} />
      <CloseButton
        styleCSS="overlay"
        onAction={() => dispatch(UiActions.hideOverlay("terms-and-conditions"))}
      />
    </>
  );
}
