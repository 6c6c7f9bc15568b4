/**
 * What a build is told of the world around it, from its environment. The README's table says what each setting means, and
 * what happens while it is empty.
 */
interface ImportMetaEnv {
  readonly VITE_SERVER_ADDRESS?: string;
  readonly VITE_REALTIME_ADDRESS?: string;
  readonly VITE_GAME_BUILDS_ADDRESS?: string;
  readonly VITE_ERROR_REPORT_ADDRESS?: string;

  readonly VITE_APP_STORE_ADDRESS?: string;
  readonly VITE_APP_STORE_HELP_ADDRESS?: string;
  readonly VITE_SUPPORT_ADDRESS?: string;
  readonly VITE_SUPPORT_EMAIL?: string;

  readonly VITE_SIGN_IN_ADDRESS?: string;
  readonly VITE_GOOGLE_CLIENT_ID?: string;
  readonly VITE_FACEBOOK_APP_ID?: string;
  readonly VITE_FACEBOOK_PAGE_ADDRESS?: string;
  readonly VITE_FACEBOOK_APP_PAGE_ADDRESS?: string;

  readonly VITE_PAYMENT_FORM_ADDRESS?: string;
  readonly VITE_PAYMENT_FORM_KEY?: string;
  readonly VITE_PAYMENT_FORM_ENVIRONMENT?: string;
  readonly VITE_HUAWEI_CONSUMPTION_CHALLENGE?: string;

  readonly VITE_CONSENT_SCRIPT_ADDRESS?: string;
  readonly VITE_ANALYTICS_SCRIPT_ADDRESS?: string;
  readonly VITE_ANALYTICS_MEASUREMENT_ID?: string;
  readonly VITE_ATTRIBUTION_APP_TOKEN?: string;
  readonly VITE_ATTRIBUTION_EVENT_TOKENS?: string;
  readonly VITE_PUSH_APP_KEY?: string;
  readonly VITE_PUSH_SENDER_NUMBER?: string;
  readonly VITE_PUSH_SCRIPT_ADDRESS?: string;
  readonly VITE_VIDEO_ADS_GAME_ID?: string;
}

/** Any other name is an error. */
interface ViteTypeOptions {
  strictImportMetaEnv: unknown;
}
