import type { ReactNode } from "react";
import classes from "./warning-with-info.module.css";

type WarningWithInfoProps = { message: ReactNode; styles?: Pick<typeof classes, "warning"> };

/** A line that warns, among other things. */
export const WarningWithInfo = ({ message, styles = classes }: WarningWithInfoProps) => (
  <div className={styles.warning}>{message}</div>
);
