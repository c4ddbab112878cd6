/*
 * Shows one notebook feature as a small icon tile with a play badge and a label; a tap opens the
 * video screen with that feature's demo.
 */
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { StyleSheet, Text, View } from "react-native";
import { settings } from "@/backend/settings/settings";
import { useNavigate } from "@/navigation/useNavigate";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { type NOTEBOOK_FEATURES, TEAL } from "../../notebookFeatures";

/**
 * Takes its type from the feature list itself, so a change to the entries there is checked here as
 * well.
 */
export function FeatureChip({ feature: { label, icon, file } }: { feature: (typeof NOTEBOOK_FEATURES)[number] }) {
  const navigate = useNavigate();
  // The list stores just a file name. The host comes from the settings, so the media can move
  // without touching the list.
  const url = `${settings.hosts.promotionalMedia}/videos/AI/${file}`;
  // The label ignores the system text size and may shrink to 0.85 of its own, from 8 to 6.8
  // points, before it is cut off, since the chips share one narrow row. The hit slop widens the
  // small touch target by 6 points on each side.
  return (
    <ScalePressable
      aria-label={`Ver demo de ${label}`}
      hitSlop={6}
      pressedScale={0.93}
      pressedOpacity={0.55}
      onPress={() => navigate.open({ pathname: "/feature-video", params: { url, title: label } })}
      style={styles.chip}
    >
      <View style={styles.tile}>
        <MaterialCommunityIcons name={icon} size={18} color="rgba(255,255,255,0.85)" />
        <View style={styles.play}>
          <MaterialCommunityIcons name="play" size={9} color={colors.ink} />
        </View>
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.85}
        allowFontScaling={false}
        style={styles.label}
      >
        {label}
      </Text>
    </ScalePressable>
  );
}

/**
 * The badge hangs 4 points over the tile's corner, so the tile must not clip its overflow.
 */
const styles = StyleSheet.create({
  chip: { alignItems: "center", gap: 7 },
  tile: {
    width: 34,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 11,
    borderColor: colors.hairline,
    backgroundColor: "rgba(255,255,255,0.06)",
  },
  play: {
    position: "absolute",
    top: -4,
    right: -4,
    width: 12,
    height: 12,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    backgroundColor: TEAL,
  },
  label: { color: colors.textMuted, fontFamily: fonts.medium, fontSize: 8, textTransform: "uppercase" },
});
