/*
 * Checks that an appointment reaches the user's own calendar and that a refused permission
 * rejects. iOS is handed that calendar as its default, while Android has to pick it from a list.
 */
import { permission } from "@testing/device/calendar";
import { Platform } from "react-native";
import { addToCalendar } from "./calendar";

const device = jest.requireMock<Record<string, jest.Mock>>("expo-calendar");
const appointment = { title: "Sesión", notes: "", startDate: new Date(0), endDate: new Date(1) };
const calendar = (traits: object) => ({ createEvent: jest.fn(), ...traits });

test("an event goes into the user's own calendar, and nowhere without permission", async () => {
  const own = calendar({ allowsModifications: true, isPrimary: true });
  // Each of these meets half of Android's rule: primary but read-only, or writable but not
  // primary. `own` comes last, so taking the first writable one would fail.
  const others = [calendar({ allowsModifications: false, isPrimary: true }), calendar({ allowsModifications: true })];
  if (Platform.OS === "ios") device.getDefaultCalendarSync?.mockReturnValue(own);
  else device.getCalendars?.mockResolvedValue([...others, own]);

  permission.reset(false);
  await expect(addToCalendar(appointment)).rejects.toThrow("refused");
  permission.setInSettings(true);
  await addToCalendar(appointment);
  // The single recorded call also shows that the refused attempt wrote nothing.
  expect(own.createEvent.mock.calls).toEqual([[appointment]]);
});
