import Ionicons from "@expo/vector-icons/Ionicons";
import { View } from "react-native";
import { Calendar, type CalendarProps, LocaleConfig } from "react-native-calendars";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { CALENDAR_ACCENT } from "./calendarEvent";

// biome-ignore format: one list to a line
LocaleConfig.locales.es = {
  monthNames: ["Enero", "Febrero", "Marzo", "Abril", "Mayo", "Junio", "Julio", "Agosto", "Septiembre", "Octubre", "Noviembre", "Diciembre"],
  monthNamesShort: ["Ene.", "Feb.", "Mar.", "Abr.", "May.", "Jun.", "Jul.", "Ago.", "Sep.", "Oct.", "Nov.", "Dic."],
  dayNames: ["Domingo", "Lunes", "Martes", "Miércoles", "Jueves", "Viernes", "Sábado"],
  dayNamesShort: ["Dom.", "Lun.", "Mar.", "Mié.", "Jue.", "Vie.", "Sáb."],
  today: "Hoy",
};
LocaleConfig.defaultLocale = "es";

const THEME: CalendarProps["theme"] = {
  calendarBackground: colors.black,
  dayTextColor: colors.white,
  textSectionTitleColor: CALENDAR_ACCENT,
  todayTextColor: CALENDAR_ACCENT,
  monthTextColor: CALENDAR_ACCENT,
  textDisabledColor: "#555",
  selectedDayBackgroundColor: CALENDAR_ACCENT,
  selectedDayTextColor: colors.black,
  textDayFontFamily: fonts.light,
  textDayFontWeight: "normal",
  textDayFontSize: 15,
  textMonthFontFamily: fonts.bold,
  textMonthFontWeight: "normal",
  textDayHeaderFontFamily: fonts.medium,
  textDayHeaderFontSize: 12,
};

const renderArrow = (direction: "left" | "right") => (
  <View role="button" aria-label={direction === "left" ? "Mes anterior" : "Mes siguiente"}>
    <Ionicons name={direction === "left" ? "chevron-back" : "chevron-forward"} size={20} color={CALENDAR_ACCENT} />
  </View>
);

type Props = { day: string; marks: CalendarProps["markedDates"]; onChoose: (day: string) => void };

export function MonthCalendar({ day, marks, onChoose }: Props) {
  return (
    <Calendar
      current={day}
      markingType="multi-dot"
      markedDates={marks}
      theme={THEME}
      renderArrow={renderArrow}
      onDayPress={({ dateString }) => onChoose(dateString)}
    />
  );
}
