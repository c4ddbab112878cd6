import SystemPicker from "@react-native-community/datetimepicker";
import { useState } from "react";
import { Platform } from "react-native";
import { DialogView } from "../dialogHost/DialogView";
import { DateTimeField } from "./DateTimeField";

type Props = {
  mode: "date" | "time";
  /** The dialog's name, such as "Fecha de nacimiento". */
  title: string;
  value: Date;
  onPick: (value: Date) => void;
  onDismiss: () => void;
};

/** A dialog that is open while it is mounted, and answers once. Times are on a 24-hour clock. */
export function DateTimePicker({ mode, title, value, onPick, onDismiss }: Props) {
  // Held from the start: a caller that makes its `value` while drawing would reset Android's dialog at each redraw.
  const [draft, setDraft] = useState(value);

  if (Platform.OS === "android") {
    return (
      <SystemPicker
        mode={mode}
        is24Hour
        value={draft}
        onValueChange={(_event, date) => onPick(date)}
        onDismiss={onDismiss}
      />
    );
  }

  // iOS and the browser offer only a control that reports every step, so the dialog around it is ours.
  const buttons = [
    { text: "Cancelar", style: "cancel" as const, onPress: onDismiss },
    { text: "Aceptar", onPress: () => onPick(draft) },
  ];
  return (
    <DialogView dialog={{ title, buttons, cancelable: true }} close={() => true}>
      <DateTimeField mode={mode} label={title} value={draft} onChange={setDraft} />
    </DialogView>
  );
}
