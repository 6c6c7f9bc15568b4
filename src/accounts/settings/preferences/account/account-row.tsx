import type { ReactNode } from "react";
import classes from "./account-row.module.css";

/** One thing about the account, with its control at the end. */
export const AccountRow = ({ children, control }: { children: ReactNode; control?: ReactNode }) => (
  <div className={classes.row}>
    <div className={classes.text}>{children}</div>
    {control}
  </div>
);
