/*
 * Draws the bar that floats over the chapter: exit, progress, points, and the review and
 * certificate buttons when they apply. It keeps no state, so what is shown follows from the props,
 * and taps go straight to the callbacks. Its pieces sit on `Glass`, which reads the blur target
 * from the context around the header.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { LinearGradient } from "expo-linear-gradient";
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ADVANCE_GRADIENT } from "@/features/interactive-kit/colors";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { Glass } from "./Glass";
import type { CertificateAction } from "./useCertificateAction";

/**
 * In percent of the track. It keeps a visible stub of the bar at the very start of a game.
 */
const SHORTEST_FILL = 7;
/**
 * Shared by the ribbon icon and the spinner that replaces it, so the button keeps its colour
 * during a download.
 */
const RIBBON = "#5BE8C2";

type Props = {
  /**
   * Expected between 0 and 100. Screen readers get this number as it is, so a new game reads as 0
   * although the drawn bar already has its shortest length.
   */
  progressPercent: number;
  points: number;
  reviewMode: boolean;
  onExit: () => void;
  /**
   * Left out when there is nothing to look back on, and the button is then not drawn at all.
   */
  onReview?: () => void;
  certificateAction: CertificateAction;
};

export function ProgressHeader({ progressPercent, points, reviewMode, onExit, onReview, certificateAction }: Props) {
  const { top } = useSafeAreaInsets();
  // `ready` decides whether the certificate button exists. `downloading` only disables it and
  // swaps its icon for the spinner, so a second tap cannot start another download.
  const { ready, downloading, download } = certificateAction;
  // Limits the drawn width alone: 0 becomes 7, 55 stays 55, and 120 becomes 100.
  const fill = Math.min(100, Math.max(SHORTEST_FILL, progressPercent));

  // The safe area's inset is added to a fixed 8, so an inset of 47 puts the row 55 from the top,
  // clear of the status bar or a notch.
  return (
    <View style={[styles.header, { paddingTop: top + 8 }]}>
      <View style={styles.row}>
        <ScalePressable aria-label="Salir del juego" hitSlop={10} pressedScale={0.92} onPress={onExit}>
          <Glass style={styles.exit}>
            <Text style={styles.label}>✕</Text>
          </Glass>
        </ScalePressable>

        <View
          accessible
          role="progressbar"
          aria-label="Progreso del juego"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={progressPercent}
          style={styles.progress}
        >
          <Glass style={styles.track}>
            <LinearGradient
              colors={ADVANCE_GRADIENT}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={[styles.fill, { width: `${fill}%` }]}
            >
              <View style={styles.shine} />
            </LinearGradient>
          </Glass>
        </View>

        <View accessible aria-label={`${points} puntos`}>
          <Glass style={styles.points}>
            <Text style={[styles.label, styles.star]}>★</Text>
            <Text style={styles.label}>{points}</Text>
          </Glass>
        </View>

        {onReview && (
          <ScalePressable aria-label="Ver lecciones completadas" hitSlop={10} pressedOpacity={0.6} onPress={onReview}>
            <Glass style={styles.disc}>
              <Ionicons name="time-outline" size={19} color={colors.white} style={styles.icon} />
            </Glass>
          </ScalePressable>
        )}

        {ready && (
          <ScalePressable
            aria-label="Descargar certificado"
            hitSlop={8}
            pressedOpacity={0.6}
            disabled={downloading}
            onPress={download}
          >
            <Glass tint="rgba(0,92,70,0.62)" style={styles.disc}>
              {downloading ? (
                <ActivityIndicator color={RIBBON} />
              ) : (
                <Ionicons name="ribbon" size={18} color={RIBBON} style={styles.icon} />
              )}
            </Glass>
          </ScalePressable>
        )}
      </View>

      {reviewMode && (
        <Glass tint="rgba(19,108,255,0.62)" style={styles.review}>
          <Text style={[styles.label, styles.reviewLabel]}>Modo revisión</Text>
        </Glass>
      )}
    </View>
  );
}

/**
 * The header is taken out of the layout, so the chapter keeps the full screen beneath it. With
 * `box-none` the header itself takes no touches: those on its padding reach the chapter, while its
 * children still respond. `track` overrides the centring of `Glass`, without which the fill would
 * grow from the middle instead of from the left.
 */
const styles = StyleSheet.create({
  header: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    gap: 8,
    paddingHorizontal: 14,
    paddingBottom: 8,
    pointerEvents: "box-none",
  },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  exit: { width: 38, height: 38 },
  disc: { width: 34, height: 34 },
  icon: { zIndex: 1 },
  label: { fontSize: 15, fontWeight: "800", color: colors.white },
  progress: { flex: 1 },
  track: { height: 16, justifyContent: "flex-start" },
  fill: { height: "100%", borderRadius: 8 },
  shine: { height: 3, marginTop: 2, marginHorizontal: 5, borderRadius: 2, backgroundColor: "rgba(255,255,255,0.45)" },
  points: { height: 32, gap: 5, paddingHorizontal: 11 },
  star: { color: "#FFD447" },
  review: { alignSelf: "center", height: 24, paddingHorizontal: 14 },
  reviewLabel: { fontSize: 12 },
});
