/*
 * Tells the user what a generation would draw on and, in a separate notice, what to mind while one
 * runs. The banner depends only on the names it is given: their number picks the sentence, the
 * icon and the colour, and the first few appear as chips. Neither component keeps any state.
 */
import { StyleSheet, Text, View } from "react-native";
import { fonts } from "@/ui/theme/fonts";
import { Icon } from "../Icon";
import { aiCard, aiColors } from "../look";

const ORANGE = "#ffa726";
/**
 * Further names are only counted: five sources give three chips and "+2 más".
 */
const NAMED_SOURCES = 3;

/**
 * Zero asks for a selection, and one needs its own singular wording.
 */
function readiness(count: number): string {
  if (count === 0) return "Selecciona al menos una fuente lista en Fuentes para activar Studio";
  return count === 1 ? "1 fuente lista para generar" : `${count} fuentes listas para generar`;
}

/** What a job would be made from. */
export function SourceBanner({ names }: { names: string[] }) {
  // With no names the banner turns orange and shows the request alone, without a row of chips.
  const isReady = names.length > 0;
  const color = isReady ? aiColors.accent : ORANGE;
  return (
    <>
      <View style={styles.row}>
        <Icon name={isReady ? "check-circle-outline" : "information-outline"} size={16} color={color} />
        <Text style={[styles.text, { color }]}>{readiness(names.length)}</Text>
      </View>
      {isReady && (
        <View style={styles.chips}>
          {names.slice(0, NAMED_SOURCES).map((name, index) => (
            <View key={index} style={[styles.chip, styles.shrinking]}>
              <Icon name="file-document-outline" size={13} color={aiColors.textFaint} />
              <Text numberOfLines={1} style={[styles.chipText, styles.shrinking]}>
                {name}
              </Text>
            </View>
          ))}
          {names.length > NAMED_SOURCES && (
            <View style={styles.chip}>
              <Text style={styles.chipText}>{`+${names.length - NAMED_SOURCES} más`}</Text>
            </View>
          )}
        </View>
      )}
    </>
  );
}

/**
 * Takes no props, so the caller decides when it shows. The status role presents it as a live
 * message to assistive technology.
 */
export function StayOpenWarning() {
  return (
    <View role="status" style={[styles.row, styles.warning]}>
      <Icon name="alert-outline" size={16} color="#ffd166" />
      <Text style={[styles.text, styles.warningText]}>
        Mantén Ozmi abierta y no bloquees el teléfono durante la generación. Si la app pasa a segundo plano, la conexión
        puede interrumpirse.
      </Text>
    </View>
  );
}

/**
 * Chips with names may shrink and cut their text to one line, while the "+N" chip keeps its width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 2 },
  text: { flex: 1, fontFamily: fonts.medium, fontSize: 13, lineHeight: 18 },
  chips: { flexDirection: "row", gap: 6 },
  chip: { ...aiCard, flexDirection: "row", alignItems: "center", gap: 4, paddingHorizontal: 8, paddingVertical: 5 },
  shrinking: { flexShrink: 1 },
  chipText: { fontFamily: fonts.medium, fontSize: 11, color: aiColors.textSoft },
  warning: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 14, backgroundColor: "rgba(255,209,102,0.1)" },
  warningText: { fontSize: 12, lineHeight: 16, color: "#ffe29a" },
});
