/*
 * Draws one dialog as a card with its texts, an optional text field, the caller's children and the
 * buttons. Buttons, the field's submit key, the backdrop and the layer's close request all close
 * it through `choose`, which calls `close` first and runs the button's handler only if that
 * returns true. The typed text is held here and passed to that handler.
 */
import { type ReactNode, useState } from "react";
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { DialogLayer } from "./DialogLayer";
import type { Dialog, DialogButton } from "./waitingDialogs";

type Props = {
  dialog: Dialog;
  /** Drawn between the texts and the buttons. */
  children?: ReactNode;
  /** False when the dialog was closed already, as by the first half of a double tap. */
  close: () => boolean;
};

const LONGEST_LABEL_IN_A_ROW = 14;

export function DialogView({ dialog, close, children }: Props) {
  const { title, message, buttons, defaultValue, isMenu, cancelable } = dialog;
  // `defaultValue` is read on mount only. `DialogHost` keys this view by the entry's id, so the
  // next dialog starts with its own text.
  const [text, setText] = useState(defaultValue ?? "");
  const insets = useSafeAreaInsets();

  // Closing comes before the handler, so a second tap gets false and runs nothing. An undefined
  // button closes the dialog without running a handler.
  const choose = (button: DialogButton | undefined) => {
    if (close()) button?.onPress?.(text);
  };
  const cancel = buttons.find((button) => button.style === "cancel");
  const actions = buttons.filter((button) => button !== cancel);
  // A dismissal counts as pressing the cancel button. Without one, a cancelable dialog closes and
  // runs no handler, and a lone button is pressed on the user's behalf. Two plain buttons in a
  // dialog that is not cancelable leave it open, so the user has to choose.
  const dismiss = () => {
    if (cancel || cancelable || buttons.length === 1) choose(cancel ?? (cancelable ? undefined : buttons[0]));
  };

  // "Cancelar" and "Aceptar" have 8 and 7 characters and share a row; a single label of 15 would
  // stack both buttons.
  const inRow = buttons.length === 2 && buttons.every((button) => button.text.length <= LONGEST_LABEL_IN_A_ROW);
  // Cancel comes first in a row but last in a column.
  const ordered = !cancel ? actions : inRow ? [cancel, ...actions] : [...actions, cancel];

  // The backdrop takes presses only when `cancelable` is set, while the layer's close request
  // always reaches `dismiss`. The field depends on `defaultValue` being defined, so an empty text
  // still shows it. Submitting it chooses the first button that is not cancel.
  return (
    <DialogLayer label={title} onRequestClose={dismiss}>
      <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
        {cancelable && <Pressable aria-hidden tabIndex={-1} onPress={dismiss} style={StyleSheet.absoluteFill} />}
        <View style={[styles.card, isMenu && [styles.menu, { marginBottom: insets.bottom + 12 }]]}>
          <ScrollView contentContainerStyle={styles.texts} keyboardShouldPersistTaps="handled">
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {message ? <Text style={styles.message}>{message}</Text> : null}
            {defaultValue !== undefined && (
              <TextInput
                aria-label={message ?? title}
                autoFocus
                selectTextOnFocus
                value={text}
                onChangeText={setText}
                onSubmitEditing={() => choose(actions[0])}
                selectionColor={ACCENT}
                style={styles.field}
              />
            )}
          </ScrollView>
          {children}
          <View style={[styles.buttons, inRow && styles.row]}>
            {ordered.map((button, index) => (
              <Pressable
                key={index}
                role="button"
                aria-label={button.text}
                onPress={() => choose(button)}
                style={({ pressed }) => [styles.button, inRow && styles.half, pressed && styles.pressed]}
              >
                <Text style={[styles.label, styles[button.style ?? "default"]]}>{button.text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </KeyboardAvoidingView>
    </DialogLayer>
  );
}

const ACCENT = "rgb(0,255,209)";

/**
 * `default`, `cancel` and `destructive` are looked up by a button's `style`, so their names must
 * match its values. In `menu`, the automatic top margin pushes the card to the bottom of the
 * window.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0,0,0,0.62)" },
  card: {
    width: "82%",
    maxWidth: 320,
    maxHeight: "86%",
    borderRadius: 24,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(255,255,255,0.12)",
    backgroundColor: "#1c1d21",
    boxShadow: "0 18px 48px rgba(0,0,0,0.55)",
  },
  menu: { width: "94%", maxWidth: 420, marginTop: "auto" },
  texts: { padding: 20, gap: 8 },
  title: { color: "white", fontSize: 17, lineHeight: 22, fontWeight: "700", textAlign: "center" },
  message: { color: "#c4c6cc", fontSize: 14, lineHeight: 20, textAlign: "center" },
  field: {
    marginTop: 8,
    paddingHorizontal: 12,
    height: 44,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: ACCENT,
    outlineWidth: 0,
    outlineStyle: "solid",
    backgroundColor: "#0e0f11",
    color: "white",
    fontSize: 16,
  },
  buttons: { paddingHorizontal: 14, paddingBottom: 14, gap: 8 },
  row: { flexDirection: "row" },
  button: {
    minHeight: 46,
    paddingHorizontal: 10,
    borderRadius: 14,
    justifyContent: "center",
    backgroundColor: "rgba(255,255,255,0.08)",
  },
  half: { flex: 1 },
  pressed: { backgroundColor: "rgba(255,255,255,0.18)" },
  label: { fontSize: 16, fontWeight: "600", textAlign: "center" },
  default: { color: ACCENT },
  cancel: { color: "white" },
  destructive: { color: "#ff6b81" },
});
