import classes from "./coins-and-friends.module.css";

/** What friends bring: bonuses. */
export const CoinsAndFriends = () => <div className={classes.picture} />;
