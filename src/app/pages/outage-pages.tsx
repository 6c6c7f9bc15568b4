/** The pages for what passes by itself: they go on as soon as it has. */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";
import { useRetry } from "./use-retry.ts";

/**
 * Shared by the four pages below, which differ in their texts and in how long they first wait.
 */
interface OutagePageProps {
  title: string;
  buttonText?: string;
  /**
   * The least wait before the first attempt by itself. `useRetry` doubles it with each finished
   * attempt, caps it at 300 seconds and then stretches it by a random factor from 1 to 1.5.
   */
  firstWaitSeconds: number;
  children: ReactNode;
}

function OutagePage({ title, buttonText, firstWaitSeconds, children }: OutagePageProps) {
  const { retry, isTrying } = useRetry(firstWaitSeconds);
  // A press and the timer run the same `retry`, so the button shows the loading style for either.
  const button = (
    <Button styleCSS={isTrying ? "big-loading" : "big"} onAction={retry}>
      {buttonText ?? t("warning.retry")}
    </Button>
  );
  return (
    <MessagePage title={title} button={button}>
      {children}
    </MessagePage>
  );
}

export const ServerDown = () => (
  <OutagePage title={t("error.title")} firstWaitSeconds={5}>
    <p>
      <Markup text="warning.serverDown" />
    </p>
  </OutagePage>
);

/**
 * From 30 the waits grow to 60, 120 and 240 seconds before the random stretch; the next would be
 * 480 and is held at 300.
 */
export const Maintenance = () => (
  <OutagePage title={t("error.title")} firstWaitSeconds={30}>
    <p>
      <Markup text="warning.maintenance" />
    </p>
  </OutagePage>
);

/** Goes on at once when there is a network again. */
export const ClientOffline = () => (
  <OutagePage title={t("popups.offline.title")} firstWaitSeconds={0.5}>
    <p>{t("popups.offline.description")}</p>
  </OutagePage>
);

export const OverloadError = () => (
  <OutagePage title={t("overloadError.title")} buttonText={t("overloadError.reload")} firstWaitSeconds={60}>
    <p>{t("overloadError.description")}</p>
    <p>{t("overloadError.note")}</p>
  </OutagePage>
);
