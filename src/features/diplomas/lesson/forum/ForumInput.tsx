/*
 * A text field with a send button and, if asked for, a close button, used for new comments and for
 * answers. The text lives with the caller, and onSend says whether it was stored. While a send is
 * running, the field and both buttons are locked, and the field is emptied only on success.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from "react-native";
import { growsWithText } from "@/platform/growsWithText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { CARD_COLOR, diplomaColors } from "../../look";

/**
 * Counted in the field as typed, spaces included.
 */
const MAX_LENGTH = 500;

type Props = {
  /**
   * Names the field for screen readers and, in lower case, the send button, as in "Enviar
   * respuesta". "Respuesta" also takes the focus on mounting, since that input appears when the
   * user asks to reply, while the comment field is there from the start.
   */
  label: "Comentario" | "Respuesta";
  /** The text and its setter. Whoever can hide the input keeps what was typed. */
  draft: [string, (text: string) => void];
  /** Resolves to whether the text was stored. If not, it stays in the field. */
  onSend: (text: string) => Promise<boolean>;
  /** Without it there is no close button. */
  onClose?: () => void;
};

/**
 * Closing is blocked during a send, so the field cannot vanish before its outcome is known.
 */
export function ForumInput({ label, draft: [text, setText], onSend, onClose }: Props) {
  // The field is read-only until onSend resolves, so emptying it cannot wipe anything typed in the
  // meantime. On false the text stays for another try.
  const { busy: isSending, run: send } = useSingleRun(async () => {
    if (await onSend(text)) setText("");
  });
  // Trimming serves this check alone: a field of spaces cannot be sent, while " hola " goes to
  // onSend with its spaces.
  const disabled = isSending || text.trim() === "";

  return (
    <View style={styles.box}>
      <TextInput
        aria-label={label}
        multiline
        autoFocus={label === "Respuesta"}
        maxLength={MAX_LENGTH}
        readOnly={isSending}
        value={text}
        onChangeText={setText}
        placeholder="Agregar comentario..."
        placeholderTextColor={colors.grey}
        keyboardAppearance="dark"
        style={[styles.input, growsWithText]}
      />
      <View style={styles.buttons}>
        {onClose && (
          <Pressable
            role="button"
            aria-label="Cancelar respuesta"
            disabled={isSending}
            onPress={onClose}
            style={[styles.button, isSending && styles.dimmed]}
          >
            <Ionicons name="close" size={18} color={colors.white} />
          </Pressable>
        )}
        <Pressable
          role="button"
          aria-label={`Enviar ${label.toLowerCase()}`}
          disabled={disabled}
          onPress={() => send()}
          style={[styles.button, styles.send, disabled && styles.dimmed]}
        >
          {isSending ? (
            <ActivityIndicator color={colors.black} />
          ) : (
            <Ionicons name="send" size={16} color={colors.black} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 6, padding: 10, borderRadius: 14, backgroundColor: CARD_COLOR },
  input: { ...textStyles.body, minHeight: 44, maxHeight: 140, padding: 4, fontSize: 14, textAlignVertical: "top" },
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 10 },
  button: {
    width: 38,
    height: 38,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 19,
    backgroundColor: colors.raised,
  },
  send: { backgroundColor: diplomaColors.cyan },
  dimmed: { opacity: 0.4 },
});
