/*
 * Summarises the daily challenge as a card in the home feed. The shared context supplies the case
 * and its result, and from them the card takes one of four faces: loading, failed, open or
 * answered. The faces share one pressable shell, which leads to the same place whichever is drawn;
 * a signed-out user gets no card.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { useDailyChallenge } from "@/features/gamification/daily/DailyChallengeContext";
import { withAlpha } from "@/lib/colors";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";

/**
 * The const assertion keeps the icon names literal, as the icon component's name type requires,
 * and the keys are the only actions that the foot accepts.
 */
const ACTIONS = {
  loading: { icon: "sparkles", text: "Abriendo reto" },
  failed: { icon: "refresh", text: "Reintentar" },
  open: { icon: "flash", text: "Ver Reto del Día" },
} as const;

const PILL_GRADIENT = [withAlpha(colors.mint, 0.14), withAlpha(colors.sky, 0.1)] as const;

/** Mirrors the state of today's case. Answering, and trying a failed load again, are done in the sheet that it opens. */
export function DailyChallengeCard() {
  const { userIsLogged } = useUser();
  const { dailyCaseData, loading, answered, wasCorrect, totalAnswered, totalCorrect } = useDailyChallenge();
  // This device has counted none when the case was answered on another one.
  const totals = totalAnswered > 0 ? `${totalCorrect}/${totalAnswered}` : undefined;

  // Placed after the hooks, which must run in the same order whether or not the user is signed in.
  if (!userIsLogged) return null;
  // Loading is tested with the missing case, and it wins: the loading face shows even if a case is
  // already held. No case and no loading means a failure. Past this point the case exists, which
  // the reads of its question and specialty rely on.
  if (loading || !dailyCaseData) {
    return (
      <Card pending>
        <CaseHeader />
        <Text numberOfLines={2} style={styles.body}>
          {loading ? "Generando el caso clínico de hoy..." : "No pudimos cargar el caso de hoy."}
        </Text>
        <Foot action={loading ? "loading" : "failed"} />
      </Card>
    );
  }
  // An answered case trades the call to action for a verdict and shortens the question to one
  // line. With 3 right out of 5, the answered header shows "3/5" and the open foot "3/5
  // correctos"; without totals both are left out. Anything but true counts as incorrect.
  return (
    <Card>
      {answered ? (
        <ResultHeader correct={wasCorrect === true} totals={totals} />
      ) : (
        <CaseHeader specialty={dailyCaseData.specialty} />
      )}
      <Text numberOfLines={answered ? 1 : 2} style={styles.body}>
        {dailyCaseData.question}
      </Text>
      {answered ? (
        <Text style={textStyles.caption}>Toca para ver detalles</Text>
      ) : (
        <Foot action="open" note={totals && `${totals} correctos`} />
      )}
    </Card>
  );
}

/**
 * A pending card changes only its border colour. It stays pressable, since after a failed load the
 * press is the way to the sheet where it can be tried again.
 */
function Card({ pending = false, children }: { pending?: boolean; children: ReactNode }) {
  const { openDailyChallenge } = useModalNavigation();
  function open() {
    haptic("light");
    openDailyChallenge();
  }
  return (
    <ScalePressable
      aria-label="Reto del Día"
      pressedScale={0.98}
      pressedOpacity={0.7}
      onPress={open}
      style={[styles.card, pending && styles.pending]}
    >
      {children}
    </ScalePressable>
  );
}

/**
 * The loading and failed faces pass no specialty. The double negation turns a missing or empty one
 * into false, so no empty badge is drawn.
 */
function CaseHeader({ specialty }: { specialty?: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.tile}>
        <MaterialCommunityIcons name="head-question" size={19} color={colors.mint} />
      </View>
      <Text style={[styles.title, styles.grow]}>Reto del Día</Text>
      {!!specialty && (
        <View style={styles.badge}>
          <Text numberOfLines={1} style={styles.specialty}>
            {specialty}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * One colour, mint or coral, drives the icon, the verdict and the tile behind the icon. The tint
 * has to follow the tile style in the list, or that style's mint background would win.
 */
function ResultHeader({ correct, totals }: { correct: boolean; totals?: string }) {
  const color = correct ? colors.mint : colors.coral;
  return (
    <View style={styles.row}>
      <View style={[styles.tile, { backgroundColor: withAlpha(color, 0.1) }]}>
        <Ionicons name={correct ? "checkmark-circle" : "close-circle"} size={20} color={color} />
      </View>
      <View style={styles.grow}>
        <Text style={styles.caption}>RETO DEL DÍA</Text>
        <Text style={[styles.title, { color }]}>{correct ? "¡Correcto!" : "Incorrecto"}</Text>
      </View>
      {totals && (
        <View style={styles.score}>
          <Ionicons name="flame" size={14} color={colors.mint} />
          <Text style={textStyles.label}>{totals}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * The pill only looks like a button: the press belongs to the whole card. Space between the two
 * ends pushes the note to the far side, and without a note the pill stays at the start.
 */
function Foot({ action, note }: { action: keyof typeof ACTIONS; note?: string }) {
  const { icon, text } = ACTIONS[action];
  return (
    <View style={[styles.row, styles.spread]}>
      <LinearGradient colors={PILL_GRADIENT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.pill}>
        <Ionicons name={icon} size={14} color={colors.mint} />
        <Text style={styles.action}>{text}</Text>
      </LinearGradient>
      {note && <Text style={textStyles.caption}>{note}</Text>}
    </View>
  );
}

/**
 * A badge is at most 140 wide and its text one line, so a long specialty is cut short rather than
 * squeezing out the title, which grows into the remaining width.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 20,
    marginBottom: 16,
    padding: 18,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.08)",
    backgroundColor: "rgba(255,255,255,0.04)",
  },
  pending: { borderColor: withAlpha(colors.mint, 0.16) },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  spread: { justifyContent: "space-between" },
  grow: { flex: 1 },
  tile: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    backgroundColor: withAlpha(colors.mint, 0.1),
  },
  title: { ...textStyles.strong, fontSize: 16 },
  caption: { fontFamily: fonts.medium, fontSize: 10, letterSpacing: 1.2, color: colors.textMuted },
  badge: {
    maxWidth: 140,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: withAlpha(colors.mint, 0.1),
  },
  specialty: { fontFamily: fonts.medium, fontSize: 11, color: colors.mint },
  body: { ...textStyles.body, fontSize: 14, lineHeight: 20, color: "rgba(255,255,255,0.8)" },
  score: { flexDirection: "row", alignItems: "center", gap: 4 },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: withAlpha(colors.mint, 0.3),
  },
  action: { fontFamily: fonts.bold, fontSize: 13, color: colors.mint },
});
