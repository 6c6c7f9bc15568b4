/** Offers, and what happens among friends and in the team. */
export type NotificationChannel = "marketing" | "community";
