/*
 * Turns an hour and a minute into the Date that the platform's picker works with, and its answer
 * back into two numbers.
 */
import { DateTimePicker } from "@/platform/dateTime/DateTimePicker";

type Props = {
  visible: boolean;
  currentHour?: number;
  currentMinute?: number;
  onSave: (hour: number, minute: number) => void;
  onCancel: () => void;
};

export function TimePickerModal({ visible, currentHour = 8, currentMinute = 0, onSave, onCancel }: Props) {
  if (!visible) return null;
  // Today's date is only a carrier, since just hours and minutes are read back. setHours returns a
  // timestamp, hence the outer Date.
  const value = new Date(new Date().setHours(currentHour, currentMinute, 0, 0));
  return (
    <DateTimePicker
      key={`${currentHour}:${currentMinute}`}
      mode="time"
      title="Hora del reto diario"
      value={value}
      onPick={(time) => onSave(time.getHours(), time.getMinutes())}
      onDismiss={onCancel}
    />
  );
}
