import { announce } from "./announce.web";
import { type Notice, shownNotices } from "./notices/shownNotices";
import type * as Phone from "./notifications";

// A notification is a notice drawn in the page: it needs no permission, and arrives only while the page is open.

/** No push message reaches a browser, so a journey sends this event in place of a tap on one. */
const TAP_EVENT = "ozmi-notification-tap";
const dailyTimers = new Map<string, number>();

export const showNotificationsInForeground: typeof Phone.showNotificationsInForeground = () => {};
export const ensureNotificationPermission: typeof Phone.ensureNotificationPermission = async () => true;
export const hasNotificationPermission: typeof Phone.hasNotificationPermission = async () => true;
export const createDefaultChannel: typeof Phone.createDefaultChannel = async () => {};
export const getDevicePushToken: typeof Phone.getDevicePushToken = async () => null;

const posted = new WeakSet<Notice>();

function show(content: Phone.NotificationContent): Notice {
  announce("notification", { action: "post", ...content });
  const { title, body, data } = content;
  const notice = { title, body, onPress: () => window.dispatchEvent(new CustomEvent(TAP_EVENT, { detail: data })) };
  shownNotices.add(notice);
  return notice;
}

export const postNotification: typeof Phone.postNotification = async (content) => void posted.add(show(content));

export const removePostedNotifications: typeof Phone.removePostedNotifications = async () => {
  for (const { id, item } of shownNotices.get()) if (posted.has(item)) shownNotices.remove(id);
};

export const scheduleDaily: typeof Phone.scheduleDaily = async (id, content, time) => {
  const waitForNext = () => {
    const next = new Date();
    next.setHours(time.hour, time.minute, 0, 0);
    if (next.getTime() <= Date.now()) next.setDate(next.getDate() + 1);
    const timer = window.setTimeout(() => {
      show(content);
      waitForNext();
    }, next.getTime() - Date.now());
    dailyTimers.set(id, timer);
  };

  window.clearTimeout(dailyTimers.get(id));
  waitForNext();
  announce("notification", { action: "schedule", id, ...content, ...time });
};

export const cancelScheduled: typeof Phone.cancelScheduled = async (id) => {
  window.clearTimeout(dailyTimers.get(id));
  dailyTimers.delete(id);
  announce("notification", { action: "cancel", id });
};

export const hasFollowedTap: typeof Phone.hasFollowedTap = () => false;

export const onNotificationTap: typeof Phone.onNotificationTap = (listener) => {
  const hear = (event: Event) => listener(event instanceof CustomEvent ? event.detail : undefined);
  window.addEventListener(TAP_EVENT, hear);
  return () => window.removeEventListener(TAP_EVENT, hear);
};
