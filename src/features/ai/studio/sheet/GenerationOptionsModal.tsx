/*
 * Shows a sheet at the bottom of the screen where the user sets options before generating
 * flashcards or an infographic. It keeps no state: the choices come in as props, changes go out
 * through the option groups, and the parent decides when it is visible. Confirming calls onConfirm
 * alone, so closing the sheet afterwards is up to the parent.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { aiColors } from "../../look";
import { RoundButton } from "../../RoundButton";
import { GenerateButton } from "../GenerateButton";
import type { StudioTab } from "../state/TalyxStudioContext";
import { FlashcardOptions, InfographicOptions, type OptionsProps } from "./OptionGroups";

type Props = OptionsProps & { visible: boolean; tab: StudioTab; onClose: () => void; onConfirm: () => void };

/**
 * What is left after the named props is the choices and their callback, handed on whole to the
 * option groups.
 */
export function GenerationOptionsModal({ visible, tab, onClose, onConfirm, ...options }: Props) {
  // The modal also draws beneath the navigation bar, so the inset is added to the padding to keep
  // the button above it.
  const { bottom } = useSafeAreaInsets();
  // Any other tab, podcasts included, gets the infographic options.
  const isFlashcards = tab === "flashcards";
  const title = isFlashcards ? "Opciones de flashcards" : "Opciones de infografía";
  // The backdrop comes before the card, so the card lies over it and only taps outside the card
  // dismiss the sheet. The system's back action and the close button lead to the same onClose.
  return (
    <Modal
      visible={visible}
      aria-label={title}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Pressable
          role="button"
          aria-label="Descartar opciones"
          onPress={() => onClose()}
          style={StyleSheet.absoluteFill}
        />
        <View style={[styles.card, { paddingBottom: bottom + 16 }]}>
          <View style={styles.header}>
            <Text role="heading" style={[textStyles.heading, styles.title]}>
              {title}
            </Text>
            <RoundButton icon="close" label="Cerrar" size={32} hitSlop={12} onPress={onClose} />
          </View>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
            {isFlashcards ? <FlashcardOptions {...options} /> : <InfographicOptions {...options} />}
          </ScrollView>
          <GenerateButton
            label={isFlashcards ? `Generar ${options.choices.count} flashcards` : "Generar infografía"}
            onPress={onConfirm}
          />
        </View>
      </View>
    </Modal>
  );
}

/**
 * The height limit leaves part of the backdrop free to tap, while long options scroll between the
 * header and the button. The title may shrink, so a long one wraps instead of pushing the close
 * button out.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end", backgroundColor: colors.scrim },
  card: {
    maxHeight: "85%",
    gap: 16,
    padding: 16,
    paddingTop: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: aiColors.panel,
  },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  title: { flexShrink: 1 },
  body: { gap: 20, paddingBottom: 6 },
});
