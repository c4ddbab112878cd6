import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from "react-native";
import { KeyboardStickyView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { CloseButton } from "@/ui/CloseButton";
import { FaceIcon, type Mood } from "@/ui/FaceIcon";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { feedbackStyles } from "./look";
import { SheetGradient } from "./SheetGradient";
import { useGeneralReview } from "./useGeneralReview";

const FACES: { value: number; mood: Mood; label: string }[] = [
  { value: 1, mood: "sad_xl", label: "Mala" },
  { value: 2, mood: "normal", label: "Regular" },
  { value: 3, mood: "happy", label: "Buena" },
  { value: 4, mood: "happy_xl", label: "Excelente" },
];
const PLACEHOLDER = "Deja un comentario...";

export function GeneralReviewModal() {
  const close = useNavigate().close;
  const { question, rating, setRating, comment, setComment, sending, handleSubmit } = useGeneralReview(close);
  const { bottom } = useSafeAreaInsets();

  return (
    <SheetGradient>
      <View style={styles.close}>
        <CloseButton background="transparent" onPress={close} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={feedbackStyles.kicker}>Ayúdanos a mejorar</Text>
        <Text role="heading" style={[textStyles.heading, styles.question]}>
          {question}
        </Text>
        <View role="radiogroup" style={styles.faces}>
          {FACES.map(({ value, mood, label }) => (
            <Pressable
              key={value}
              role="radio"
              aria-label={label}
              aria-checked={value === rating}
              onPress={() => setRating(value)}
              style={styles.face}
            >
              <FaceIcon type={mood} size={35} backgroundColor={value === rating ? colors.mint : undefined} />
            </Pressable>
          ))}
        </View>
      </ScrollView>
      <KeyboardStickyView offset={{ opened: bottom }}>
        <View style={[feedbackStyles.dark, styles.bar, { paddingBottom: bottom + 10 }]}>
          <TextInput
            aria-label={PLACEHOLDER}
            placeholder={PLACEHOLDER}
            placeholderTextColor={colors.grey}
            value={comment}
            onChangeText={setComment}
            returnKeyType="send"
            keyboardAppearance="dark"
            onSubmitEditing={() => handleSubmit()}
            style={[feedbackStyles.input, styles.field]}
          />
          <Pressable role="button" aria-label="Enviar" aria-busy={sending} hitSlop={8} onPress={() => handleSubmit()}>
            <Ionicons name="arrow-up-circle" size={35} color={sending ? colors.grey : colors.white} />
          </Pressable>
        </View>
      </KeyboardStickyView>
    </SheetGradient>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 16, padding: 10 },
  close: { alignSelf: "flex-end", margin: 10 },
  question: { paddingHorizontal: 20, textAlign: "center", color: colors.black },
  // The chosen face is mint, which would be lost on the gradient.
  faces: { flexDirection: "row", gap: 12, padding: 8, borderRadius: 34, backgroundColor: "rgba(255,255,255,0.9)" },
  face: { padding: 8 },
  bar: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 20, paddingTop: 10 },
  field: { flex: 1, minWidth: 0, height: 40 },
});
