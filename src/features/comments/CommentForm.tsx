/*
 * Takes the text of a comment, either new or being edited, and hands it to the caller's
 * handleSubmit_. The submit label selects the mode: "Comentar" gives a round send button inside
 * the line, "Actualizar" gives word buttons below it and takes focus on opening. A submission
 * checks length first, then sign-in, and only then empties the input and waits for the reply. The
 * text comes back if the reply is false.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from "react-native";
import { SIGN_IN } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { growsWithText } from "@/platform/growsWithText";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { TextAction } from "./TextAction";

/**
 * Compared with the string's length, which counts UTF-16 units, so one emoji takes two or more of
 * the 300. The message under the input spells out the same number and has to change with it.
 */
const MAX_LENGTH = 300;
/**
 * The input's height follows from this and PADDING: one line needs 19 + 2 * 8 = 35, and it stops
 * growing at four lines, 4 * 19 + 2 * 8 = 92.
 */
const LINE_HEIGHT = 19;
const PADDING = 8;
const ACCENT = "#00ffd0";

type Props = {
  /** Resolves to whether the text was stored. If not, it comes back into the input. */
  handleSubmit_: (text: string) => Promise<boolean>;
  /**
   * Also decides the layout, through isNew below, so a new label needs a look at that comparison
   * as well as at the text shown.
   */
  submitLabel: "Comentar" | "Actualizar";
  handleCancel?: () => void;
  initialText?: string;
  /** Keeps the input read-only, under a spinner, while a request runs. */
  locksWhileSending?: boolean;
};

export function CommentForm({ handleSubmit_, submitLabel, handleCancel, initialText = "", locksWhileSending }: Props) {
  const navigate = useNavigate();
  const { userIsLogged } = useUser();
  // initialText is read on mount only. A later change of the prop, such as a live edit of the same
  // comment, does not overwrite what the user is typing.
  const [text, setText] = useState(initialText);
  // Set by a press on submit, so the length message does not appear while the user is still
  // typing. It shows only while the text is also too long: cutting 301 characters to 300 hides it
  // at once, without another press.
  const [refused, setRefused] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const tooLong = text.length > MAX_LENGTH;
  const disabled = text === "" || isLoading;
  const isNew = submitLabel === "Comentar";

  // The order matters. A text that is too long, or a user who is not signed in, returns before the
  // input is cleared, so nothing typed is lost. Clearing before the request also disables the
  // button, since text is then empty, and a second press cannot send the same comment twice.
  async function submit() {
    setRefused(tooLong);
    if (tooLong) return;
    if (!userIsLogged) return navigate.open(SIGN_IN);
    setText("");
    setIsLoading(Boolean(locksWhileSending));
    const stored = await handleSubmit_(text);
    setIsLoading(false);
    // With an unlocked input the user may have typed more during the request. If "hola" fails
    // after "adiós" was typed, the input holds "hola", a line break and "adiós"; if nothing was
    // typed, it holds just "hola".
    if (!stored) setText((typedSince) => (typedSince ? `${text}\n${typedSince}` : text));
  }

  return (
    <View style={styles.form}>
      <View style={styles.line}>
        <TextInput
          aria-label={isNew ? "Comentario" : "Editar comentario"}
          multiline
          autoFocus={!isNew}
          readOnly={isLoading}
          value={text}
          onChangeText={setText}
          placeholder="Agrega un comentario..."
          placeholderTextColor={colors.grey}
          keyboardAppearance="dark"
          style={[textStyles.body, styles.input, growsWithText]}
        />
        {isNew && (
          <Pressable
            role="button"
            aria-label={submitLabel}
            disabled={disabled}
            hitSlop={6}
            onPress={submit}
            style={[styles.send, !disabled && styles.ready]}
          >
            {isLoading ? (
              <ActivityIndicator color={colors.white} />
            ) : (
              <Ionicons name="send" size={16} color={disabled ? colors.grey : colors.black} />
            )}
          </Pressable>
        )}
      </View>
      {refused && tooLong && <Text style={textStyles.fieldError}>El límite para comentar es de 300 caracteres</Text>}
      {!isNew && (
        <View style={styles.buttons}>
          {handleCancel && <TextAction label="Cancelar" onPress={handleCancel} style={styles.capitals} />}
          <TextAction
            label={submitLabel}
            disabled={disabled}
            onPress={submit}
            style={[styles.capitals, !disabled && styles.accent]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 4 },
  line: { flexDirection: "row", alignItems: "flex-end", gap: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: LINE_HEIGHT + 2 * PADDING,
    maxHeight: 4 * LINE_HEIGHT + 2 * PADDING,
    paddingHorizontal: 12,
    paddingTop: PADDING,
    paddingBottom: PADDING,
    borderRadius: 17,
    fontSize: 14,
    lineHeight: LINE_HEIGHT,
    backgroundColor: "rgba(255,255,255,0.1)",
  },
  send: { width: 34, height: 34, borderRadius: 17, alignItems: "center", justifyContent: "center" },
  ready: { backgroundColor: ACCENT },
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 20 },
  capitals: { textTransform: "uppercase" },
  accent: { color: ACCENT },
});
