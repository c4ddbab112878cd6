import Ionicons from "@expo/vector-icons/Ionicons";
import { type ReactNode, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { CentredScroll } from "@/ui/CentredScroll";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { TimerBar } from "./TimerBar";

export const SHEET_INK = "#1734CF";
const SHEET_TINT = "#ADE0FD";

type Props = {
  title: string;
  subTitle?: string;
  description?: string;
  /** A second paragraph. */
  frase?: string;
  disclaimerText?: string;
  buttonText1?: string;
  button1Icon?: ReactNode;
  onButton1Press?: () => void;
  buttonText2?: string;
  button2Icon?: ReactNode;
  onButton2Press?: () => void;
  onClose: () => void;
  /** Milliseconds until `timesUpFunction` is called. */
  decisionTime?: number;
  timesUpFunction?: () => void;
};

/** A question over the landscape player. It is drawn in place, since a system window would turn the screen. */
export function HorizontalCustomModal(props: Props) {
  const { title, subTitle, description, frase, disclaimerText, decisionTime } = props;
  const [showsDisclaimer, setShowsDisclaimer] = useState(false);
  return (
    <View role="alertdialog" aria-label={title} aria-modal accessibilityViewIsModal style={styles.veil}>
      <CentredScroll>
        <View style={styles.card}>
          <Text style={styles.title}>{title}</Text>
          {subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
          {description ? <Text style={styles.paragraph}>{description}</Text> : null}
          {frase ? <Text style={styles.paragraph}>{frase}</Text> : null}
          <View style={styles.buttons}>
            <Choice text={props.buttonText1} icon={props.button1Icon} onPress={props.onButton1Press} />
            <Choice text={props.buttonText2} icon={props.button2Icon} onPress={props.onButton2Press} />
          </View>
          <Pressable
            role="button"
            aria-label="Cerrar"
            hitSlop={10}
            onPress={() => props.onClose()}
            style={styles.close}
          >
            <Ionicons name="close" size={24} color="red" />
          </Pressable>
          {disclaimerText ? (
            <View style={styles.disclaimer}>
              <Pressable
                role="button"
                aria-label="Aviso"
                aria-expanded={showsDisclaimer}
                hitSlop={10}
                onPress={() => setShowsDisclaimer(!showsDisclaimer)}
              >
                <Ionicons name="alert-circle-outline" size={20} color={SHEET_INK} />
              </Pressable>
              {showsDisclaimer && <Text style={styles.smallPrint}>*{disclaimerText}</Text>}
            </View>
          ) : null}
          {decisionTime ? (
            <TimerBar duration={decisionTime} color={SHEET_TINT} onComplete={props.timesUpFunction} />
          ) : null}
        </View>
      </CentredScroll>
    </View>
  );
}

function Choice({ text, icon, onPress }: { text?: string; icon?: ReactNode; onPress?: () => void }) {
  if (!text) return null;
  return (
    <Pressable
      role="button"
      aria-label={text}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.buttonText}>{text}</Text>
      {icon}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: "rgba(0,0,0,0.5)" },
  card: { width: "45%", minWidth: 290, gap: 10, padding: 20, borderRadius: 16, backgroundColor: colors.white },
  title: { marginHorizontal: 20, fontFamily: fonts.bold, fontSize: 18, textAlign: "center", color: colors.black },
  subTitle: { fontFamily: fonts.bold, fontSize: 14, textAlign: "center", color: colors.black },
  paragraph: { fontFamily: fonts.light, fontSize: 14, lineHeight: 20, textAlign: "center", color: colors.black },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 12, marginTop: 6 },
  button: {
    minHeight: 42,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: SHEET_TINT,
  },
  pressed: { opacity: 0.75 },
  buttonText: { fontFamily: fonts.bold, fontSize: 14, color: SHEET_INK },
  close: { position: "absolute", top: 10, right: 10 },
  disclaimer: { flexDirection: "row", alignItems: "center", gap: 8 },
  smallPrint: { flex: 1, fontFamily: fonts.light, fontSize: 11, color: colors.black },
});
