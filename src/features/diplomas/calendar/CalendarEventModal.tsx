/*
 * Shows one calendar event in a sheet, with a way to its lesson and a button that adds it to the
 * device's calendar. The event arrives as a string, which `readEventData` turns into an event or
 * nothing, and the rest of the sheet depends on that result. Without an event there is only an
 * empty title and a prompt to select one.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { warn } from "@/lib/log";
import { useNavigate } from "@/navigation/useNavigate";
import { addToCalendar } from "@/platform/calendar";
import { showAlert } from "@/platform/dialogs";
import { OzmiButton } from "@/ui/OzmiButton";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { type CalendarEvent, eventTypeColor, eventTypeLabel } from "./calendarEvent";
import { appointmentOf, readEventData } from "./eventData";

/**
 * The conversion by `appointmentOf` sits inside the `try` too, so a failure there ends in the same
 * alert as a failure of the calendar. Nothing is passed on to the caller: the user sees the alert
 * and the log keeps the cause.
 */
async function saveEvent(event: CalendarEvent) {
  try {
    await addToCalendar(appointmentOf(event));
    showAlert("Éxito", "¡Evento añadido a tu calendario!");
  } catch (error) {
    warn("[calendar] the event could not be added", { error });
    showAlert("Error", "No se pudo añadir el evento a tu calendario.");
  }
}

type Props = { eventData?: string; programId?: string };

export function CalendarEventModal({ eventData, programId }: Props) {
  // Read again on each render from the string, so the sheet holds no copy that could fall behind
  // the prop.
  const event = readEventData(eventData);
  return (
    <View style={styles.sheet}>
      <SheetHeader title={event?.title ?? ""}>
        {event && <LessonButton programId={programId} lessonId={event.lessonId} />}
      </SheetHeader>
      {event ? (
        <EventDetails event={event} />
      ) : (
        <Text style={styles.empty}>Selecciona un evento para ver detalles</Text>
      )}
    </View>
  );
}

function LessonButton({ programId, lessonId }: { programId?: string; lessonId: string | null }) {
  const navigate = useNavigate();
  // The lesson's route needs both ids. If either is missing or empty there is no handler, and the
  // same value disables the button, so the two cannot disagree.
  const open =
    programId && lessonId
      ? () => navigate.replace({ pathname: "/diploma/[id]/lesson/[lessonId]", params: { id: programId, lessonId } })
      : undefined;
  return <OzmiButton text="Ir a lección" isCourse fontSize={13} marginTop={0} disabled={!open} onPress={open} />;
}

function EventDetails({ event }: { event: CalendarEvent }) {
  const { bottom } = useSafeAreaInsets();
  // `saveEvent` returns only after its alert call, and `save.busy` drives the button's loading
  // state meanwhile.
  const save = useSingleRun(saveEvent);
  // Only the deadline is optional and parsed here; the other dates and times are shown as they
  // come. The deadline is written the Spanish way, day first, and its day is that of the device's
  // time zone.
  const { deadline } = event;
  // One colour per type of event serves the button's letters and, with "33" added as an alpha of
  // 51/255 or 20%, its background. This needs a colour of # and six hex digits.
  const color = eventTypeColor(event.type);

  return (
    <ScrollView contentContainerStyle={[styles.details, { paddingBottom: bottom + 20 }]}>
      <Detail name="Tipo" value={eventTypeLabel(event.type)} />
      <Detail name="Fecha inicio" value={event.startDate} />
      <Detail name="Fecha fin" value={event.endDate} />
      <Detail name="Horario" value={`${event.startTime} - ${event.endTime}`} />
      {deadline && <Detail name="Fecha límite" value={new Date(deadline).toLocaleDateString("es-ES")} />}
      <Detail name="Descripción" value={event.description} />
      <OzmiButton
        text="Añadir al Calendario"
        color={`${color}33`}
        letterColor={color}
        loading={save.busy}
        onPress={() => save.run(event)}
      />
    </ScrollView>
  );
}

/**
 * The name is a text nested in the text, so a long value runs on from it and wraps under it as one
 * paragraph instead of forming a second column.
 */
function Detail({ name, value }: { name: string; value: string }) {
  return (
    <Text style={styles.detail}>
      <Text style={styles.name}>{name}: </Text>
      {value}
    </Text>
  );
}

/**
 * `sheet` fills the height it is given, which lets the details scroll beneath a header that stays
 * put.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.surface },
  empty: { ...textStyles.body, padding: 32, color: colors.textMuted, textAlign: "center" },
  details: { gap: 10, paddingHorizontal: 16 },
  detail: { ...textStyles.body, lineHeight: 21 },
  name: { fontFamily: fonts.medium, color: colors.textMuted },
});
