/** The shell's plugins for services that are no part of the game. A shell may lack any of them. */

export interface AnalyticsPlugin {
  initialize(): void;
  trackView(name: string): void;
  identify(externalId: string): void;
  trackEvent(name: string, data?: object): void;
  /** "GRANTED" or "DENIED" for ANALYTICS_STORAGE, AD_STORAGE, AD_USER_DATA and AD_PERSONALIZATION. */
  setConsentModes(modes: Record<string, string>): void;
  /** Also for what the service notes by itself. */
  setEnabled(isEnabled: boolean): void;
}

export interface AttributionPlugin {
  /** Some phones have an advertising id that any app may read. */
  readOpenAdvertisingId(): void;
  /** Goes along with every report. */
  addGlobalCallbackParameter(name: string, value: string): void;
  start(options: {
    appToken: string;
    environment: "production";
    /** Each time, whether that has worked or not. */
    onSessionTracked: () => void;
  }): void;
  trackEvent(event: { token: string; revenue?: number; currency?: string }): void;
  setEnabled(isEnabled: boolean): void;
}

/** Both give what the player has answered, by the names of Google's consent mode, such as `ad_storage: true`. */
export interface ConsentPlugin {
  whenAnswered(): Promise<unknown>;
  change(): Promise<unknown>;
}

/** Keeps the service's inbox, too. */
export interface PushPlugin {
  register(options: {
    appKey: string;
    debugLogsEnabled: boolean;
    /** Names of functions on the page. */
    inboxBadgeCallback: string;
    messageResponseCallback: string;
    inappMessagingEnabled: boolean;
    inboxEnabled: boolean;
    ios: Record<string, boolean>;
    android: Record<string, boolean | string>;
    foregroundNotificationsEnabled: boolean;
  }): void;
  setExternalId(id: string): void;
  setUser(id: string): void;
  setSubscription(isOn: boolean): void;
  openInbox(): void;
}

/** Short films of an ad network, for which players are rewarded. Failures tell an `errorEnum`. */
export interface VideoAdsPlugin {
  initialize(gameId: string, options: { isTest: boolean }): Promise<void>;
  /** Whether the network may use what it knows of the player. */
  setConsent(isGiven: boolean): void;
  /** Settles when the player has watched the film to its end. */
  show(trackingId: string, placementId: string): Promise<void>;
}
