/*
 * Asks for the confirmation code, one digit to a box, and hands it to the caller as a single
 * string. Each box holds one entry of `digits`, and `boxes` holds the matching inputs so that
 * typing moves the focus forward and Backspace moves it back. The code is derived from the digits
 * on every render, and the confirm button is enabled only when no box is empty.
 */
import { useRef, useState } from "react";
import { Pressable, StyleSheet, Text, TextInput, View } from "react-native";
import { fieldBox } from "@/features/account/forms/TextField";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useSingleRun } from "@/ui/useSingleRun";
import { Heading, Paragraph } from "./Page";

/**
 * Sets both the number of boxes and the length at which the code is complete.
 */
const CODE_LENGTH = 6;
const ACCENT = "#6A74E0";

type Props = { isLoading: boolean; onSubmit: (code: string) => void; onResend: () => Promise<void> };

export function ConfirmationCodeForm({ isLoading, onSubmit, onResend }: Props) {
  const [digits, setDigits] = useState(() => Array.from({ length: CODE_LENGTH }, () => ""));
  // Filled by the ref callbacks, by place. A ref and not state, since storing an input must not
  // cause a render.
  const boxes = useRef<(TextInput | null)[]>([]);
  // Gives the resend link its own busy flag, apart from `isLoading`, so that a resend does not put
  // the confirm button into its loading state.
  const resend = useSingleRun(onResend);
  const code = digits.join("");
  // An empty box adds nothing to the string, so the length falls short while any box is empty:
  // "1", "", "3" joins to "13".
  const complete = code.length === CODE_LENGTH;

  // Keeps the first digit found in the new text: "x7" gives "7", and text without a digit empties
  // the box.
  function type(place: number, text: string) {
    const digit = /\d/.exec(text)?.[0] ?? "";
    setDigits((held) => held.map((other, index) => (index === place ? digit : other)));
    // Erasing leaves the focus where it is. After the last box there is no next input, and the
    // optional call does nothing.
    if (digit) boxes.current[place + 1]?.focus();
  }

  return (
    <>
      <Heading small>Confirma tu correo</Heading>
      <Paragraph>
        Te hemos enviado un código a tu dirección de correo electrónico. Ingresa el código a continuación para confirmar
        tu cuenta.
      </Paragraph>
      <Text style={textStyles.label}>Código de confirmación</Text>
      <View style={styles.boxes}>
        {digits.map((digit, place) => (
          <TextInput
            key={place}
            ref={(box) => {
              // React passes null here when the input unmounts, hence the null in the type of
              // `boxes`.
              boxes.current[place] = box;
            }}
            aria-label={`Dígito ${place + 1}`}
            value={digit}
            inputMode="numeric"
            keyboardAppearance="dark"
            selectTextOnFocus
            onChangeText={(text) => type(place, text)}
            onKeyPress={(event) => {
              // A filled box is left to the normal erase, which comes back through `onChangeText`.
              // Only Backspace in an empty box steps back.
              if (event.nativeEvent.key !== "Backspace" || digit !== "") return;
              // A browser would go on to erase in the box that gets the focus.
              event.preventDefault();
              // Moves without erasing: the digit there is selected on focus, so the next key
              // replaces or removes it. In the first box the index is -1 and nothing happens.
              boxes.current[place - 1]?.focus();
            }}
            style={[styles.box, digit !== "" && styles.filled]}
          />
        ))}
      </View>
      <OzmiButton
        uppercase
        text="Confirmar"
        color={complete ? ACCENT : colors.grey}
        letterColor={colors.white}
        disabled={!complete}
        loading={isLoading}
        onPress={() => onSubmit(code)}
      />
      <Pressable
        role="button"
        aria-label="¿No recibiste el código? Reenviar"
        disabled={isLoading || resend.busy}
        hitSlop={12}
        onPress={() => resend.run()}
      >
        <Text style={styles.resend}>¿No recibiste el código? Reenviar</Text>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: "row", gap: 8 },
  box: { ...fieldBox, ...textStyles.heading, flex: 1, minWidth: 0, height: 56, padding: 0, textAlign: "center" },
  filled: { borderColor: ACCENT },
  resend: { ...textStyles.label, color: ACCENT, textAlign: "center" },
});
