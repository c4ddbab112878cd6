/*
 * Writes the appointment to an iCalendar file and hands that to the browser's downloads, with no
 * permission to ask for.
 */
import { randomUUID } from "expo-crypto";
import { toICalendar } from "@/lib/iCalendar";
import type * as Phone from "./calendar";
import { cacheDirectory, writeContent } from "./files/fileSystem";
import { saveToDownloads } from "./files/saveToDownloads.web";

export const addToCalendar: typeof Phone.addToCalendar = async (appointment) => {
  const path = `${cacheDirectory}evento.ics`;
  // A fresh `uid` makes each file a separate event, even for the same appointment.
  writeContent(path, toICalendar(appointment, { uid: randomUUID(), now: new Date() }));
  saveToDownloads(path);
};
