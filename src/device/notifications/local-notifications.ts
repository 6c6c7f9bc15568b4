/** Reminders that the device shows by itself at their time, also when the app is closed. */
import { isRecordWith, isText } from "#core/utils/shapes.ts";
import { devicePlugins } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { REMINDER_IDS, type Reminder, type ReminderChannel } from "./reminder-records.ts";

/** A reminder as the device's plugin takes it. */
interface LocalNotification {
  id: number;
  title: string;
  text: string;
  trigger: { at: Date };
  icon: string;
  smallIcon: string;
  color: string;
  attachments?: string[];
  data: { channel: ReminderChannel };
  badge: number;
}

interface PlatformNotifications {
  /** Takes the place of an earlier one with that id. */
  add(notification: LocalNotification): void;
  cancel(id: number): void;
  cancelAll(): void;
  /** The handler gets each one that the player taps. */
  registerOpenEvent(handler: (notification: object) => void): void;
}

const native: PlatformNotifications = {
  add: (notification) => devicePlugins().localNotifications?.schedule([notification]),
  cancel: (id) => devicePlugins().localNotifications?.cancel([id]),
  cancelAll: () => devicePlugins().localNotifications?.cancelAll(),
  registerOpenEvent: (handler) => devicePlugins().localNotifications?.on("click", handler),
};

/** A page that is closed shows nothing. */
const browser: PlatformNotifications = {
  add: () => {},
  cancel: () => {},
  cancelAll: () => {},
  registerOpenEvent: () => {},
};

const development: PlatformNotifications = {
  add: (notification) => console.log(`[Local Notification] add: ${JSON.stringify(notification)}`),
  cancel: (id) => console.log(`[Local Notification] cancel id: ${id}`),
  cancelAll: () => console.log("[Local Notification] cancel all"),
  registerOpenEvent: () => {},
};

const platform = selectByPlatform(native, browser, development);

const isOfChannel = isRecordWith({ data: isRecordWith({ channel: isText }) });

/** The tap that starts the app comes before anybody listens. */
const earlyTaps: string[] = [];
let tellOfTap: (channel: string) => void = (channel) => earlyTaps.push(channel);

export const LocalNotifications = {
  /** As soon as the device is ready. */
  catchTaps: () =>
    platform.registerOpenEvent((notification) => {
      if (isOfChannel(notification)) tellOfTap(notification.data.channel);
    }),
  /** The listener hears the channel of each reminder that the player taps; an older app may have set it. */
  onOpened(listener: (channel: string) => void) {
    tellOfTap = listener;
    earlyTaps.splice(0).forEach(listener);
  },

  addLocalNotification(channel: ReminderChannel, { at, title, text, icon, attachment }: Reminder) {
    platform.add({
      id: REMINDER_IDS[channel],
      title,
      text,
      trigger: { at },
      icon,
      smallIcon: "res://small_icon",
      color: "#EE0000",
      ...(attachment && { attachments: [attachment] }),
      data: { channel },
      badge: 0,
    });
  },
  cancelLocalNotificationChannel: (channel: ReminderChannel) => platform.cancel(REMINDER_IDS[channel]),
  cancelAllLocalNotifications: platform.cancelAll,
};
