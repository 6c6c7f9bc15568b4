/** What the overlays of connecting are put together from. */
import type { ReactNode } from "react";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { userProfile } from "#profile/profile-selectors.ts";
import note from "#styles/labels/email-note.module.css";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import classes from "./common-connect.module.css";

interface CommonConnectProps {
  title: string;
  /** Without it, the content leads on. */
  onClose?: () => void;
  /**
   * Left out, it counts as false, and the content is there from the first render.
   */
  isInEnterTransition?: boolean;
  /**
   * Not mounted while the loader stands in for them, so their effects and local state begin only
   * when the transition is over.
   */
  children: ReactNode;
}

/** The overlay itself. Its content waits until the overlay stands still. */
export const CommonConnect = ({ title, onClose, isInEnterTransition, children }: CommonConnectProps) => (
  <Background>
    <TitleBar onClose={onClose}>{title}</TitleBar>
    {isInEnterTransition ? (
      <LoaderContent />
    ) : (
      <VerticallyCenteredBox styleCSS="with-title-bar">{children}</VerticallyCenteredBox>
    )}
  </Background>
);

/**
 * The outer column of an overlay. Buttons that belong below the box, such as the claim bar of the
 * bonus, go in here beside BoxContent.
 */
export const Content = ({ children }: { children: ReactNode }) => (
  <div className={classes.content}>{children}</div>
);

/**
 * Holds the message itself and is placed inside Content.
 */
export const BoxContent = ({ children }: { children: ReactNode }) => (
  <div className={classes.box}>{children}</div>
);

/** The player's face, and a welcome by name beside it. */
export function Welcome() {
  // Read from the store and not handed in, so an overlay can place this without props, but it
  // needs the store's Provider around it. Without a name the whole heading is left out and the
  // avatar stands alone.
  const { name, avatarUrl, levelId } = useAppSelector(userProfile);
  return (
    <>
      <div className={classes.avatar}>
        <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} levelId={levelId} />
      </div>
      {name && (
        <h1 className={classes["beside-avatar"]}>
          <Markup text="overlays.connectBonus.title" values={{ name }} />
        </h1>
      )}
    </>
  );
}

/** Where the address can be changed. */
export const EmailNote = () => (
  <p className={note.note}>
    <Markup text="overlays.loginEmail.note" spans={{ icon: () => <IconSolid styleCSS="setting-bright" /> }} />
  </p>
);
