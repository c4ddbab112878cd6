/*
 * Draws the card at the top of the chat, with the brand, a badge while an answer is streaming, and
 * pills for the active documents. It keeps no state and follows its props alone. The first pill
 * counts the documents, the next ones name some of them, and a last one counts those left unnamed.
 */
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../Icon";
import { aiCard, aiColors, overline } from "../look";

/**
 * With five active documents the pills read "5 fuentes activas", three names and "+2 más". With
 * exactly three there is no remainder pill.
 */
const NAMED_SOURCES = 3;

/**
 * Zero gets a sentence of its own and one needs the Spanish singular; other counts take the
 * plural.
 */
function sourcesLabel(count: number): string {
  if (count === 0) return "Sin fuentes activas";
  return count === 1 ? "1 fuente activa" : `${count} fuentes activas`;
}

type Props = { activeDocumentNames: string[]; isStreaming: boolean; compact?: boolean };

/**
 * Conversation sets compact once there are messages, which drops the tagline and leaves the rest
 * as it is. The name pills are keyed by position because two documents may share a name.
 */
export function ChatHeader({ activeDocumentNames: names, isStreaming, compact = false }: Props) {
  return (
    <Animated.View entering={FadeInDown.duration(320)} style={styles.card}>
      <View style={styles.brandRow}>
        <View style={styles.dot} />
        <Text style={styles.brand}>OZMIIA</Text>
        {isStreaming && (
          <View style={[styles.pill, styles.live]}>
            <View style={styles.dot} />
            <Text style={[styles.pillText, styles.liveText]}>En vivo</Text>
          </View>
        )}
      </View>
      {!compact && <Text style={textStyles.strong}>Busca en +40 millones de fuentes médicas</Text>}
      <View style={styles.pills}>
        <StatusPill
          icon="file-document-multiple-outline"
          label={sourcesLabel(names.length)}
          accent={names.length > 0}
        />
        {names.slice(0, NAMED_SOURCES).map((name, index) => (
          <StatusPill key={index} icon="file-document-outline" label={name} />
        ))}
        {names.length > NAMED_SOURCES && <StatusPill label={`+${names.length - NAMED_SOURCES} más`} />}
      </View>
    </Animated.View>
  );
}

/**
 * Icon and text share one colour, black on the accent fill and soft otherwise. The remainder pill
 * passes no icon, so the icon is left out rather than drawn empty.
 */
function StatusPill({ icon, label, accent = false }: { icon?: IconName; label: string; accent?: boolean }) {
  const color = accent ? colors.black : aiColors.textSoft;
  return (
    <View style={[styles.pill, accent && styles.accent]}>
      {icon && <Icon name={icon} size={14} color={color} />}
      <Text numberOfLines={1} style={[styles.pillText, { color }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The brand takes the free width and so pushes the live badge to the right edge. A pill is never
 * wider than its row and its text may shrink, so a long document name is cut on one line instead
 * of running out of the card.
 */
const styles = StyleSheet.create({
  card: { ...aiCard, gap: 8, paddingHorizontal: 14, paddingTop: 10, paddingBottom: 14 },
  brandRow: { minHeight: 26, flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: aiColors.accent },
  brand: { ...overline, flex: 1, color: aiColors.accent },
  live: { backgroundColor: aiColors.accentTint },
  liveText: { color: aiColors.accent },
  pills: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  pill: {
    maxWidth: "100%",
    minHeight: 26,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 13,
    backgroundColor: aiColors.pressed,
  },
  accent: { backgroundColor: aiColors.accent },
  pillText: { ...textStyles.label, flexShrink: 1, fontSize: 12 },
});
