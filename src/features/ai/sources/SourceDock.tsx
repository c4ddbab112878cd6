/*
 * Floats a strip with three ways to add a source above the bottom edge, with the last error and a
 * progress label stacked over it. State and actions come from the sources context, so the dock
 * itself holds nothing. A press starts a pick there, and its progress and outcome return through
 * the same context as the loading flag and the error.
 */
import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { Icon, type IconName } from "../Icon";
import { aiCard, aiColors, overline } from "../look";
import { FLOATING_ERROR, TalyxDismissibleError } from "../TalyxDismissibleError";
import { useTalyxDocuments } from "./state/TalyxDocumentsContext";

/** The ways to add a source, under whatever went wrong with the last one. */
export function SourceDock({ bottom }: { bottom: number }) {
  // The flag turns on after something has been chosen, not at the press. From then on it disables
  // all three buttons together, whichever of them began the pick.
  const { isLoading, error, clearError, pickFromCamera, pickFromGallery, pickAndExtractDocument } = useTalyxDocuments();
  return (
    <View style={[styles.dock, { bottom }]}>
      <TalyxDismissibleError message={error} onClose={clearError} containerStyle={FLOATING_ERROR} />
      {isLoading && (
        <View role="status" style={styles.status}>
          <View style={styles.dot} />
          <Text style={styles.label}>Procesando fuente</Text>
        </View>
      )}
      <View style={styles.strip}>
        <SourceQuickAction icon="camera-outline" label="FOTO" disabled={isLoading} onPress={pickFromCamera} />
        <View style={styles.divider} />
        <SourceQuickAction
          icon="image-multiple-outline"
          label="GALERÍA"
          highlight
          disabled={isLoading}
          onPress={pickFromGallery}
        />
        <View style={styles.divider} />
        <SourceQuickAction
          icon="file-document-outline"
          label="ARCHIVO"
          disabled={isLoading}
          onPress={pickAndExtractDocument}
        />
        {isLoading && (
          <View style={[StyleSheet.absoluteFill, styles.cover]}>
            <ActivityIndicator size="small" color={aiColors.accent} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The picks are async, yet fit a callback that returns nothing: a pick puts its failures in the
 * context's error, so no caller here waits for it.
 */
type ActionProps = { icon: IconName; label: string; highlight?: boolean; disabled: boolean; onPress: () => void };

/**
 * Calling `onPress` without arguments keeps the press event from reaching the action as a
 * parameter.
 */
function SourceQuickAction({ icon, label, highlight = false, disabled, onPress }: ActionProps) {
  return (
    <ScalePressable
      aria-label={label}
      disabled={disabled}
      pressedScale={0.96}
      pressedOpacity={0.55}
      onPress={() => onPress()}
      style={styles.action}
    >
      <Icon name={icon} size={22} color={highlight ? aiColors.accent : colors.white} />
      <Text style={styles.label}>{label}</Text>
    </ScalePressable>
  );
}

/**
 * `box-none` lets touches on the dock's empty parts through to the list behind, while its children
 * still take theirs. The strip's hidden overflow trims the loading cover to the rounded corners.
 */
const styles = StyleSheet.create({
  dock: { position: "absolute", left: 16, right: 16, gap: 8, pointerEvents: "box-none" },
  status: {
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: aiColors.panel,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: aiColors.accent },
  label: { ...overline, fontSize: 10, color: aiColors.textSoft },
  strip: { ...aiCard, flexDirection: "row", borderRadius: 22, overflow: "hidden", backgroundColor: aiColors.panel },
  action: { flex: 1, alignItems: "center", gap: 5, paddingVertical: 12 },
  divider: { width: StyleSheet.hairlineWidth, marginVertical: 16, backgroundColor: colors.hairline },
  cover: { alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0,0,0,0.8)" },
});
