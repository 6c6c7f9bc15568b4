/*
 * Formats an amount of credits and hands it to `CoinIcon`.
 */
import { formatCredits, formatCreditsInMio } from "#core/i18n/formats.ts";
import { CoinIcon, type CoinLook } from "./coin-icon.tsx";

type CreditsWithCoinProps = {
  credits: number;
  styleCSS?: CoinLook;
  /** Writes large amounts in millions. */
  formatCreditsInMio?: boolean;
};

/**
 * The prop is renamed to `isCompact` because it would otherwise hide the imported function of that
 * name.
 */
export const CreditsWithCoin = ({
  credits,
  styleCSS = "small-coin",
  formatCreditsInMio: isCompact = false,
}: CreditsWithCoinProps) => (
  <CoinIcon styleCSS={styleCSS}>{isCompact ? formatCreditsInMio(credits) : formatCredits(credits)}</CoinIcon>
);
