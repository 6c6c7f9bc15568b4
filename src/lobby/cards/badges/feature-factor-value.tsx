import { abbreviateNumber } from "#core/i18n/formats.ts";

/** How many times as much a boost brings, as "2×". */
export const FeatureFactorValue = ({ factorValue }: { factorValue: number }) => (
  <span>
    {abbreviateNumber(factorValue, 2)}
    <small>×</small>
  </span>
);
