/*
 * Fills one translated sentence with up to three links. The address of the terms comes with the
 * consents, the other two come from the settings. `Markup` hands each function in `spans` the
 * words it marks, so the translation decides what the links say.
 */
import type { ReactNode } from "react";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { ConsentTextLink } from "../consents/consent-text-link.tsx";
import { selectConsentTextUrls } from "../consents/consents-state.ts";

/** What the player agrees to, with the ways to read it. */
export function TermsText() {
  const { legalUrl, privacyPolicyUrl } = useAppSelector(selectSettings).application;
  // Stays undefined while no texts are known for this consent, and is passed on like that.
  const termsUrl = useAppSelector(selectConsentTextUrls("terms_and_conditions"))?.accept;
  return (
    <Markup
      text="termsAndConditions.consent.terms"
      spans={{
        // `linkTo` is a constant further down. That works because this runs when the component is
        // drawn, after the module has loaded.
        terms: (words) => <ConsentTextLink url={termsUrl}>{words}</ConsentTextLink>,
        privacy: linkTo(privacyPolicyUrl),
        cookie: linkTo(legalUrl),
      }}
    />
  );
}

/** A page that the server doesn't name has no link. */
const linkTo = (url: string | undefined) => (words: ReactNode) =>
  url ? <TextClick onAction={() => UrlOpener.openExternalURL(url)}>{words}</TextClick> : words;
