/*
 * Joins the month view to a list of the lessons that end on one day. The class lessons become
 * events, and the same events feed both the dots of the month and the rows below it, so the two
 * agree. A tap on a day comes back through `setDay`, which renders both again. A tap on a row
 * opens that event in a modal.
 */
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useMaster } from "../program/MasterContext";
import type { DiplomaClass } from "../program/progressRecord";
import { useFocusTime } from "../useFocusTime";
import { type CalendarEvent, eventTypeColor, eventTypeLabel } from "./calendarEvent";
import { calendarEvents, createMarkedDates, getEventsForDate, localDay } from "./classEvents";
import { MonthCalendar } from "./MonthCalendar";

/** A month of a class's lessons, over the list of those that end on the chosen day. */
export function OzmiCalendar({ classes }: { classes?: DiplomaClass["classLessons"] }) {
  // Stays undefined until a day is tapped, so that the view follows today instead of fixing the
  // date of the first render.
  const [chosen, setDay] = useState<string>();
  const today = localDay(useFocusTime());
  // If nothing is chosen and today goes from 2030-05-31 to 2030-06-01, the day moves too, and the
  // calendar's key goes from 2030-05 to 2030-06, which mounts it afresh on June. A chosen day
  // outlives that, as its state is held here and not in the calendar.
  const day = chosen ?? today;
  const events = calendarEvents(classes);
  // Events may share an id, so the rows are keyed by their place in this list.
  const listed = getEventsForDate(events, day);

  return (
    <View>
      {/* It would stay on the month that it opened with. */}
      <MonthCalendar key={today.slice(0, 7)} day={day} marks={createMarkedDates(events, day)} onChoose={setDay} />
      <View style={styles.list}>
        <Text role="heading" style={textStyles.strong}>{`Eventos para ${day}`}</Text>
        {listed.length === 0 && <Text style={styles.empty}>Sin actividades programadas</Text>}
        {listed.map((event, place) => (
          <EventRow key={place} event={event} />
        ))}
      </View>
    </View>
  );
}

function EventRow({ event }: { event: CalendarEvent }) {
  const { programId } = useMaster();
  const { openCalendarEvent } = useModalNavigation();
  const { title, type, startDate, endDate, startTime, endTime } = event;
  const color = eventTypeColor(type);
  // A lesson within one day shows its span, as "10:00 - 11:00". One from 2030-05-01 to 2030-05-05
  // at 23:59 shows "Termina: 23:59", and a further line, "Desde: 2030-05-01", since the list's
  // heading names just the end day.
  const oneDay = startDate === endDate;
  const time = oneDay ? `${startTime} - ${endTime}` : `Termina: ${endTime}`;
  return (
    <Pressable
      role="button"
      aria-label={`${eventTypeLabel(type)}: ${title}, ${time}`}
      onPress={() => openCalendarEvent(event, programId ?? undefined)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.bar, { backgroundColor: color }]} />
      <View style={styles.texts}>
        <Text style={textStyles.label}>{title}</Text>
        <Text style={textStyles.caption}>{time}</Text>
        {!oneDay && <Text style={textStyles.caption}>{`Desde: ${startDate}`}</Text>}
      </View>
      <Text style={[textStyles.label, styles.type, { color }]}>{eventTypeLabel(type)}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, marginTop: 20, paddingHorizontal: 16 },
  empty: { ...textStyles.body, paddingVertical: 20, color: colors.textMuted, textAlign: "center" },
  row: { flexDirection: "row", gap: 12, padding: 12, borderRadius: 12, backgroundColor: colors.surface },
  pressed: { opacity: 0.7 },
  bar: { width: 4, borderRadius: 2 },
  texts: { flex: 1, gap: 4 },
  type: { fontSize: 12 },
});
