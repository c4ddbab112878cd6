import SystemPicker from "@react-native-community/datetimepicker";

type Props = { mode: "date" | "time"; label: string; value: Date; onChange: (value: Date) => void };

/** The wheels inside the picker's dialog on iOS. */
export function DateTimeField({ mode, label, value, onChange }: Props) {
  return (
    <SystemPicker
      aria-label={label}
      mode={mode}
      display="spinner"
      themeVariant="dark"
      // iOS takes the kind of clock from the locale, and Spain's has 24 hours.
      locale="es-ES"
      value={value}
      onValueChange={(_event, date) => onChange(date)}
      style={{ alignSelf: "center" }}
    />
  );
}
