/*
 * Draws full-screen pages side by side for viewing, each in its own `Scene`, without the page
 * choice that `RootScreen` makes from the store. The pages get no props, so what they show comes
 * from the store and their own hooks.
 */
import Login from "#accounts/connect/login.tsx";
import AgeGate from "#accounts/terms/age-gate.tsx";
import TermsAndConditions from "#accounts/terms/terms-and-conditions.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { SessionOver } from "./bootup.tsx";
import { FirstPage } from "./first-page.tsx";
import { ClientOffline, Maintenance, OverloadError, ServerDown } from "./outage-pages.tsx";
import { RestartButton, UnexpectedError } from "./unexpected-error.tsx";
import UpdateRequired from "./update-required.tsx";
import UserBlocked from "./user-blocked.tsx";

/**
 * Builds by hand what `Bootup` shows when a start takes long, so the store needn't be in that
 * state.
 */
const LongStart = () => (
  <FirstPage>
    <RestartButton />
  </FirstPage>
);

const pages = [
  LongStart,
  Login,
  AgeGate,
  TermsAndConditions,
  ClientOffline,
  ServerDown,
  Maintenance,
  OverloadError,
  UpdateRequired,
  UserBlocked,
  UnexpectedError,
  SessionOver,
];

/** Every page that stands in the place of the lobby and the games. */
const PagesGallery = () =>
  pages.map((Page) => (
    <Scene key={Page.name}>
      <Page />
    </Scene>
  ));

export default PagesGallery;
