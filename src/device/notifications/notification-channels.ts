/** What the server sends: offers, and what happens among friends and in the team. */
export type NotificationChannel = "marketing" | "community";

/** What the device reminds of by itself when the player wants it. */
export type LocalChannel = "dailyBonus" | "timedBonus" | "userUnblock";
