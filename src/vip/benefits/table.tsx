/*
 * Lays out the comparison for the levels of one page: a header with a badge for each, then the
 * benefit rows, then the link to the partner apps. Header and rows walk through the same list of
 * levels, which keeps their cells in the same order. Both compare each level's key with the
 * player's status to find the own column.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import colours from "../badges/status-colours.module.css";
import { VipBadge } from "../badges/vip-badge.tsx";
import { VipUntil } from "../badges/vip-until.tsx";
import type { VipLevelRecord } from "../vip-records.ts";
import { VipSelectors } from "../vip-selectors.ts";
import { BenefitRow } from "./benefit-row.tsx";
import { PartnerApps } from "./partner-apps.tsx";
import classes from "./table.module.css";
import { VIP_BENEFIT_KEYS } from "./vip-benefits.ts";

/**
 * The levels are those of the open page only. If the player's level is on another page, no column
 * here is lit.
 */
export type TableProps = { levels: readonly VipLevelRecord[]; vipStatus: VipStatusKey };

/** One column for each level, one row for each benefit. The player's own column is lit. */
export const Table = ({ levels, vipStatus }: TableProps) => (
  <>
    <HeaderRow levels={levels} vipStatus={vipStatus} />
    <div className={classes.body}>
      {VIP_BENEFIT_KEYS.map((benefitKey, index) => (
        <BenefitRow
          key={benefitKey}
          levels={levels}
          vipStatus={vipStatus}
          benefitKey={benefitKey}
          index={index}
        />
      ))}
      <PartnerApps />
    </div>
  </>
);

/**
 * The first cell stands above the benefits' names. VIPs read there how long their status lasts,
 * others a plain title. For a VIP whose end date or previous status is unknown, VipUntil draws
 * nothing and the cell stays empty.
 */
function HeaderRow({ levels, vipStatus }: TableProps) {
  const isVip = useAppSelector(VipSelectors.isVip);
  return (
    <div className={classes.header}>
      <div className={classes.label}>
        {isVip ? <VipUntil /> : <div className={classes.title}>{t("vip.status.title")}</div>}
      </div>
      {levels.map(({ key }) => (
        <div key={key} className={colours[key]}>
          <div className={classes[key === vipStatus ? "own-level" : "level"]}>
            <VipBadge status={key} shine />
          </div>
        </div>
      ))}
    </div>
  );
}
