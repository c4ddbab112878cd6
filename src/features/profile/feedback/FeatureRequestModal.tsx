import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, TextInput, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useNavigate } from "@/navigation/useNavigate";
import { CloseButton } from "@/ui/CloseButton";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { feedbackStyles } from "./look";
import { SheetGradient } from "./SheetGradient";
import { KINDS, useFeatureRequest } from "./useFeatureRequest";

const MAX_LENGTH = 5000;
const TIPS = [
  "Qué categoría o función necesitas.",
  "Cuándo la usarías: clase, guardia, examen o consulta.",
  "Qué contenido esperas encontrar.",
];

export function FeatureRequestModal() {
  const close = useNavigate().close;
  const { kind, chooseKind, text, setText, sending, handleSubmit } = useFeatureRequest(close);
  const { bottom } = useSafeAreaInsets();

  return (
    <SheetGradient>
      <KeyboardAwareScrollView
        bottomOffset={110}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        <View style={styles.top}>
          <Text style={feedbackStyles.kicker}>Sugerencias</Text>
          <CloseButton hitSlop={12} onPress={close} />
        </View>
        <Text role="heading" style={[textStyles.title, styles.black]}>
          ¿Qué deberíamos construir en Ozmi?
        </Text>
        <Text style={[textStyles.label, styles.black, styles.paragraph]}>
          Escribe una idea concreta. Puede ser una categoría nueva, una mejora o algo que no está funcionando.
        </Text>
        <Tips />
        <KindChips chosen={kind} onChoose={chooseKind} />
        <TextInput
          aria-label="Tu sugerencia"
          multiline
          maxLength={MAX_LENGTH}
          value={text}
          onChangeText={setText}
          placeholder="Ej. Una categoría de ECG con casos rápidos, niveles y explicación paso a paso."
          placeholderTextColor={colors.textMuted}
          keyboardAppearance="dark"
          style={[feedbackStyles.dark, feedbackStyles.input, styles.field]}
        />
        <Text style={[textStyles.label, styles.counter]}>
          {text.length}/{MAX_LENGTH}
        </Text>
        <OzmiButton
          text="Proponer mi idea"
          marginTop={0}
          loading={sending}
          style={styles.send}
          onPress={handleSubmit}
        />
      </KeyboardAwareScrollView>
    </SheetGradient>
  );
}

function Tips() {
  return (
    <View style={[feedbackStyles.dark, styles.tips]}>
      <Text style={textStyles.strong}>Incluye si puedes:</Text>
      {TIPS.map((tip) => (
        <View key={tip} style={styles.tip}>
          <Ionicons name="checkmark" size={18} color={colors.mint} />
          <Text style={[textStyles.body, styles.tipText]}>{tip}</Text>
        </View>
      ))}
    </View>
  );
}

function KindChips({ chosen, onChoose }: { chosen: string; onChoose: (kind: string) => void }) {
  return (
    <View role="radiogroup" style={styles.chips}>
      {KINDS.map((kind) => (
        <Pressable
          key={kind}
          role="radio"
          aria-label={kind}
          aria-checked={kind === chosen}
          onPress={() => onChoose(kind)}
          style={[feedbackStyles.dark, styles.chip, kind === chosen && styles.chosenChip]}
        >
          <Text style={[textStyles.label, styles.chipText, kind === chosen && styles.black]}>{kind}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: 20 },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginBottom: -8 },
  black: { color: colors.black },
  paragraph: { lineHeight: 20 },
  tips: { gap: 8, padding: 16, borderRadius: 16 },
  tip: { flexDirection: "row", gap: 8 },
  tipText: { flex: 1, fontSize: 13, lineHeight: 18 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  chip: { paddingHorizontal: 11, paddingVertical: 10, borderRadius: 20 },
  chosenChip: { backgroundColor: colors.mint },
  chipText: { fontSize: 13 },
  field: { height: 150, padding: 16, paddingTop: 16, borderRadius: 16, textAlignVertical: "top" },
  counter: { marginTop: -6, fontSize: 12, textAlign: "right" },
  send: { minHeight: 50, borderRadius: 14 },
});
