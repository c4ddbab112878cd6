/*
 * Draws one month in Spanish, with dots under the marked days, and reports a tapped day as its
 * date string. The locale is registered and made the default when the module loads, so it is in
 * place before a calendar here first renders. The component holds no state: the chosen day and the
 * marks come from the parent, while the library's calendar keeps the month in view and passes it
 * to the custom header with a function that moves it.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { Calendar, type CalendarProps, LocaleConfig } from "react-native-calendars";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MEASURED } from "@/ui/theme/text";
import { CALENDAR_ACCENT } from "./calendarEvent";

/**
 * Sunday comes first because the library starts its weeks there by default. The header prints the
 * list in this order, so a different first day set on the calendar would leave the names over the
 * wrong columns.
 */
const WEEKDAYS = ["Dom.", "Lun.", "Mar.", "Mié.", "Jue.", "Vie.", "Sáb."];

// biome-ignore format: one list to a line
LocaleConfig.locales.es = {
  monthNames: ["Enero", "Febrero", "Marzo", "Abril", "Mayo", "Junio", "Julio", "Agosto", "Septiembre", "Octubre", "Noviembre", "Diciembre"],
  monthNamesShort: ["Ene.", "Feb.", "Mar.", "Abr.", "May.", "Jun.", "Jul.", "Ago.", "Sep.", "Oct.", "Nov.", "Dic."],
  dayNames: ["Domingo", "Lunes", "Martes", "Miércoles", "Jueves", "Viernes", "Sábado"],
  dayNamesShort: WEEKDAYS,
  today: "Hoy",
};
LocaleConfig.defaultLocale = "es";

const THEME: CalendarProps["theme"] = {
  calendarBackground: colors.black,
  dayTextColor: colors.white,
  todayTextColor: CALENDAR_ACCENT,
  textDisabledColor: "#555",
  selectedDayBackgroundColor: CALENDAR_ACCENT,
  selectedDayTextColor: colors.black,
  textDayFontFamily: fonts.light,
  textDayFontWeight: "normal",
  textDayFontSize: 15,
};

type HeaderProps = { month: { toString: (format: string) => string }; addMonth: (count: number) => void };

/** The library's own header is one nameless slider to a screen reader. */
function MonthHeader({ month, addMonth }: HeaderProps) {
  // The step is an offset in months from the one in view, -1 for back and 1 for forward. Each
  // arrow carries a label because its icon says nothing to a screen reader.
  const arrow = (label: string, icon: "chevron-back" | "chevron-forward", step: number) => (
    <Pressable role="button" aria-label={label} onPress={() => addMonth(step)} style={styles.arrow}>
      <Ionicons name={icon} size={20} color={CALENDAR_ACCENT} />
    </Pressable>
  );
  return (
    <>
      <View style={styles.row}>
        {arrow("Mes anterior", "chevron-back", -1)}
        <Text style={[styles.text, styles.month]}>{month.toString("MMMM yyyy")}</Text>
        {arrow("Mes siguiente", "chevron-forward", 1)}
      </View>
      <View style={styles.row}>
        {WEEKDAYS.map((name) => (
          <Text key={name} maxFontSizeMultiplier={MEASURED} style={styles.text}>
            {name}
          </Text>
        ))}
      </View>
    </>
  );
}

type Props = { day: string; marks: CalendarProps["markedDates"]; onChoose: (day: string) => void };

/**
 * `current` decides which month shows, not which day looks selected. The highlight comes from
 * `marks`, so these must have an entry for the chosen day even when nothing happens on it.
 */
export function MonthCalendar({ day, marks, onChoose }: Props) {
  return (
    <Calendar
      current={day}
      markingType="multi-dot"
      markedDates={marks}
      theme={THEME}
      customHeader={MonthHeader}
      onDayPress={({ dateString }) => onChoose(dateString)}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", marginVertical: 4 },
  arrow: { padding: 14 },
  text: { flex: 1, textAlign: "center", fontFamily: fonts.medium, fontSize: 12, color: CALENDAR_ACCENT },
  month: { fontFamily: fonts.bold, fontSize: 16 },
});
