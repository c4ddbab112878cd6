import { type ExpoCalendar, getCalendars, getDefaultCalendarSync, requestCalendarPermissions } from "expo-calendar";
import { Platform } from "react-native";
import type { Appointment } from "@/lib/iCalendar";

/** Android has no default calendar; an account's primary one comes closest. */
async function ownCalendar(): Promise<ExpoCalendar | undefined> {
  if (Platform.OS === "ios") return getDefaultCalendarSync();
  const writable = (await getCalendars()).filter((calendar) => calendar.allowsModifications);
  return writable.find((calendar) => calendar.isPrimary) ?? writable[0];
}

/** Rejects when the user refuses, the device has no calendar to write in, or the write fails. */
export async function addToCalendar(appointment: Appointment): Promise<void> {
  const writeOnly = true;
  if (!(await requestCalendarPermissions(writeOnly)).granted) throw new Error("The calendar permission was refused");
  const calendar = await ownCalendar();
  if (!calendar) throw new Error("The device has no calendar that takes events");
  await calendar.createEvent(appointment);
}
