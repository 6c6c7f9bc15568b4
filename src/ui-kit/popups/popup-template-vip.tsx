import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "#styles/popups/popup-template-vip.module.css";
import { PopupShellNew, type PopupShellProps } from "./popup-shell-new.tsx";

type PopupTemplateVipProps = Omit<PopupShellProps, "styleCSS" | "styles" | "sideDecorationCSS"> & {
  status?: VipStatusKey;
  styles?: Partial<typeof classes>;
};

/** A popup for VIPs. Its headings and rules (`h4`, `h5`, `hr`) wear the colours of a VIP status. */
export const PopupTemplateVip = ({ status, styles, children, ...shell }: PopupTemplateVipProps) => (
  <PopupShellNew {...shell} styles={styles} styleCSS="popup-vip">
    <div className={status && (styles?.[status] ?? classes[status])}>{children}</div>
  </PopupShellNew>
);
