import counter from "#styles/icons/notifications-counter.module.css";
import type { Looks } from "#styles/looks.ts";

type NotificationCounterProps = Pick<Looks<typeof counter>, "styles"> & { count?: number };

/** How many things are new. Nothing shows when there are none. */
export const NotificationCounter = ({ count, styles = counter }: NotificationCounterProps) =>
  count ? <span className={styles.counter}>{count}</span> : null;
