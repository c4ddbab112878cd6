import type { TextInputProps } from "react-native";

/** Makes the return key of a multi-line input submit, in place of breaking the line. The input keeps the focus. */
export function submitsOnEnter(onSubmit: (text?: string) => void): TextInputProps {
  return { submitBehavior: "submit", onSubmitEditing: (event) => onSubmit(event.nativeEvent.text) };
}
