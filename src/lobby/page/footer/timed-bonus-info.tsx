import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";

/** A new player gets the first timed bonus so many seconds after the welcome bonus. */
const FIRST_WAIT_SECONDS = 120;

interface TimedBonusInfoProps {
  timedBonus: BonusRecord<"timed"> | undefined;
  secondsRemaining: number;
}

/** How long the next bonus will take. */
export function TimedBonusInfo({ timedBonus, secondsRemaining }: TimedBonusInfoProps) {
  const isWelcomed = useAppSelector((state) => BonusSelectors.welcome(state) !== undefined);
  if (timedBonus) return <CountdownView secondsRemaining={secondsRemaining} />;
  if (isWelcomed) return <CountdownView secondsRemaining={FIRST_WAIT_SECONDS} />;
  return <small>{t("games.index.footer.notAvailable")}</small>;
}
