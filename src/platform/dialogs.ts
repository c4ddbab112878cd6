import { Alert, Platform } from "react-native";
import { type DialogButton, waitingDialogs } from "./dialogHost/waitingDialogs";

export type AlertButton = { text: string; style?: DialogButton["style"]; onPress?: () => void };

const ANDROID_BUTTON_LIMIT = 3;

/**
 * The system's alert. Where the system has none, or none with this many buttons, the app draws it: a long list of
 * buttons then rises from the bottom as an action sheet. With `cancelable`, a tap outside closes it too.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: "OK" }],
  { cancelable = false }: { cancelable?: boolean } = {},
): void {
  const isMenu = buttons.length > ANDROID_BUTTON_LIMIT;
  if (Platform.OS === "ios" || (Platform.OS === "android" && !isMenu)) {
    Alert.alert(title, message, buttons, { cancelable, userInterfaceStyle: "dark" });
    return;
  }
  const withoutText = buttons.map((button) => ({ ...button, onPress: () => button.onPress?.() }));
  waitingDialogs.add({ title, message, buttons: withoutText, isMenu, cancelable: cancelable || isMenu });
}

/** "Cancelar", then the one button that goes ahead. */
export function showConfirm(title: string, message: string | undefined, action: AlertButton): void {
  showAlert(title, message, [{ text: "Cancelar", style: "cancel" }, action]);
}

type Prompt = { title: string; message?: string; defaultValue?: string; onSubmit: (text: string) => void };

/** An alert with one line of text to edit. Cancelling calls nothing. */
export function showPrompt({ title, message, defaultValue = "", onSubmit }: Prompt): void {
  const cancel = { text: "Cancelar", style: "cancel" } as const;
  const submit = { text: "OK", onPress: (text = "") => onSubmit(text) };
  if (Platform.OS === "ios") {
    Alert.prompt(title, message, [cancel, submit], "plain-text", defaultValue, "default", {
      userInterfaceStyle: "dark",
    });
    return;
  }
  waitingDialogs.add({ title, message, buttons: [cancel, submit], defaultValue });
}
