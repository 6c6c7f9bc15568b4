/** Each channel has one id, so that the device can hold one reminder of it at most: a newer one takes its place. */
export const REMINDER_IDS = {
  timedBonus: 0,
  dailyBonus: 1,
  userUnblock: 2,
  spinOff: 3,
  vipBonus: 4,
  vipDowngradeWarning: 5,
} as const;

export type ReminderChannel = keyof typeof REMINDER_IDS;

/** What the phone shows, and when. The pictures are in the app's shell. */
export interface Reminder {
  at: Date;
  title: string;
  text: string;
  icon: string;
  attachment?: string;
}

/** A channel that has nothing new keeps the reminder that it has; `null` takes that away. */
export type ReminderPlan = Record<ReminderChannel, Reminder | null | undefined>;
