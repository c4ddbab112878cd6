/*
 * Lists the lessons coming up in the user's classes, each as a row that opens its lesson. The
 * class lessons come from MasterContext and pass through upcomingEvents together with the time
 * from useFocusTime, so the list is worked out anew on each render and nothing is stored here. A
 * press on a row hands the event's lesson id back to the context's selectLesson, along with the
 * navigate function it needs.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { type UpcomingEvent, upcomingEvents } from "../calendar/classEvents";
import { CARD_COLOR, diplomaColors } from "../look";
import { useMaster } from "../program/MasterContext";
import { useFocusTime } from "../useFocusTime";
import { LessonTypeIcon } from "./LessonTypeIcon";

/**
 * No time zone is given, so dates are shown in the device's own. In Spanish, a Tuesday 5 March at
 * 09:30 reads much like "mar, 5 mar, 09:30".
 */
const DATE = { weekday: "short", month: "short", day: "numeric", hour: "2-digit", minute: "2-digit" } as const;

export function UpcomingSection() {
  const navigate = useNavigate();
  const { classes, selectLesson } = useMaster();
  // Before there are classes, upcomingEvents is called with undefined, and its result must still
  // be a list, since its length is read below.
  const events = upcomingEvents(classes?.classLessons, useFocusTime());
  return (
    <View style={styles.section}>
      <Text role="heading" style={textStyles.heading}>
        Próximos Eventos
      </Text>
      {events.length === 0 && <Text style={styles.empty}>No upcoming events in the next 7 days</Text>}
      {events.map((event, place) => (
        <EventRow key={place} event={event} onPress={() => selectLesson(navigate, event.lessonId)} />
      ))}
    </View>
  );
}

/**
 * Keeps no state of its own, so the list can key its rows by position: when an event drops out,
 * the rows below just take new props.
 */
function EventRow({ event, onPress }: { event: UpcomingEvent; onPress: () => void }) {
  // Formatted once, so that the label and the visible date agree. The label stands in for the
  // texts inside the row, so the description is not part of what a screen reader announces.
  const date = event.date.toLocaleString("es-ES", DATE);
  return (
    <Pressable
      role="button"
      aria-label={`Próximo evento: ${event.title}, ${date}`}
      onPress={onPress}
      style={styles.row}
    >
      <LessonTypeIcon type={event.type} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text numberOfLines={1} style={styles.title}>
            {event.title}
          </Text>
          {event.type ? <Text style={styles.badge}>{event.type}</Text> : null}
        </View>
        <Text numberOfLines={2} style={styles.description}>
          {event.description}
        </Text>
        <Text style={styles.date}>{date}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, marginTop: 32, marginBottom: 20, paddingHorizontal: 16 },
  empty: { ...textStyles.body, paddingVertical: 20, color: colors.textMuted, textAlign: "center" },
  row: { flexDirection: "row", gap: 12, padding: 14, borderRadius: 12, backgroundColor: CARD_COLOR },
  texts: { flex: 1, gap: 6 },
  heading: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { ...textStyles.strong, flex: 1, fontSize: 14 },
  badge: {
    ...textStyles.label,
    paddingHorizontal: 8,
    paddingVertical: 3,
    overflow: "hidden",
    borderRadius: 8,
    backgroundColor: colors.hairline,
    fontSize: 10,
    textTransform: "capitalize",
  },
  description: { ...textStyles.caption, lineHeight: 17 },
  date: { ...textStyles.label, fontSize: 12, color: diplomaColors.cyan },
});
