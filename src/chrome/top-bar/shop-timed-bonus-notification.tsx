import classes from "./shop-timed-bonus-notification.module.css";

/** The shop has a gift for the player. */
export const ShopTimedBonusNotification = () => <div className={classes.gifts} />;
