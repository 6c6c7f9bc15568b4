import { SPACE } from "#core/constants.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { BoldText } from "#ui-kit/amounts/bold-text.tsx";
import { Nowrap } from "#ui-kit/badges/nowrap.tsx";

type BenefitAppendixProps = {
  vipPoints: number;
  tickets?: number | null;
  /** Makes the numbers stand out. */
  isBold?: boolean;
};

/** What comes with a purchase besides that for which it is made. */
export const BenefitAppendix = ({ vipPoints, tickets, isBold = false }: BenefitAppendixProps) => (
  <>
    <PlusNumber value={vipPoints} isBold={isBold} />
    {SPACE}
    {t(`vip.purchase.vippoints.${numberOf(vipPoints)}`)}
    {!!tickets && (
      <>
        <PlusNumber value={tickets} isBold={isBold} />
        {SPACE}
        {t(`common.slotTours.tickets.${numberOf(tickets)}`)}
      </>
    )}
  </>
);

/** The same line where only text can stand. */
export const getVipPointsText = (vipPoints: number) =>
  `+ ${formatCredits(vipPoints)} ${t(`vip.purchase.vippoints.${numberOf(vipPoints)}`)}`;

const numberOf = (value: number) => (value === 1 ? "singular" : "plural");

function PlusNumber({ value, isBold }: { value: number; isBold: boolean }) {
  const number = <Nowrap content={`${SPACE}+${SPACE}${formatCredits(value)}`} />;
  return isBold ? <BoldText>{number}</BoldText> : number;
}
