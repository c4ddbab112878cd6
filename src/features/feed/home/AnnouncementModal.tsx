/*
 * Shows an announcement in a fading system modal over a dimmed backdrop, with a main action, a
 * cross to skip and a disc to close. It keeps no state: a press only calls back, and the modal
 * stays up until the parent turns its visibility off.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { haptic } from "@/platform/haptics";
import { Modal } from "@/platform/Modal";
import { CentredScroll } from "@/ui/CentredScroll";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";

type Props = {
  isVisible: boolean;
  title: string;
  description: string;
  frase: string;
  /**
   * Serves as both the visible text and the spoken label.
   */
  buttonText1: string;
  onButton1Press: () => void;
  /** Drawn as a cross; only a screen reader says it. */
  buttonText2: string;
  /**
   * Called without a haptic, unlike the other two presses.
   */
  onButton2Press: () => void;
  /**
   * Runs for the disc in the corner and for the system's own close request, such as the Android
   * back button.
   */
  onClose: () => void;
};

/**
 * Returns a handler, so calling it during render only wraps the action. The press event is dropped
 * on the way: the action receives no arguments.
 */
const withHaptic = (action: () => void) => () => {
  haptic("light");
  action();
};

/**
 * The rest pattern gathers both button texts and their handlers, so a prop added to the type also
 * lands in there unless it is named here.
 */
export function CustomModal({ isVisible, title, description, frase, onClose, ...buttons }: Props) {
  return (
    <Modal transparent statusBarTranslucent animationType="fade" visible={isVisible} onRequestClose={onClose}>
      <CentredScroll style={styles.backdrop}>
        <View style={styles.panel}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{description}</Text>
          <Text style={styles.text}>{frase}</Text>
          <View style={styles.buttons}>
            <Pressable
              role="button"
              aria-label={buttons.buttonText1}
              hitSlop={10}
              onPress={withHaptic(buttons.onButton1Press)}
              style={styles.action}
            >
              <Text style={styles.actionText}>{buttons.buttonText1}</Text>
              <Ionicons name="arrow-forward" size={18} color={colors.black} />
            </Pressable>
            <Pressable role="button" aria-label={buttons.buttonText2} hitSlop={10} onPress={buttons.onButton2Press}>
              <Ionicons name="close" size={22} color={colors.black} />
            </Pressable>
          </View>
          <Pressable role="button" aria-label="Cerrar" hitSlop={10} onPress={withHaptic(onClose)} style={styles.close}>
            <Ionicons name="close-circle" size={22} color={colors.grey} />
          </Pressable>
        </View>
      </CentredScroll>
    </Modal>
  );
}

/**
 * The top padding of 32 clears the closing disc, which starts at 10 and is 22 high, so the title
 * begins just below it.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: "rgba(0,0,0,0.5)" },
  panel: { width: "90%", gap: 14, padding: 24, paddingTop: 32, borderRadius: 20, backgroundColor: colors.white },
  title: { color: colors.black, fontFamily: fonts.bold, fontSize: 20, textAlign: "center" },
  text: { color: colors.ink, fontSize: 14, lineHeight: 20 },
  buttons: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginTop: 8 },
  action: { flexDirection: "row", alignItems: "center", gap: 6 },
  actionText: { color: colors.black, fontFamily: fonts.bold, fontSize: 15 },
  close: { position: "absolute", top: 10, right: 10 },
});
