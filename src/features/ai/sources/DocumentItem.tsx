/*
 * Draws one source as a card: a checkbox area that selects it, a dismissible error, and a row that
 * opens or removes it. The card keeps no state of its own. What it allows follows from the
 * document, since selecting needs a ready source and opening also needs a file address. Each
 * gesture passes the document's id to a callback from the parent, and the changed document then
 * comes back down as a prop.
 */
import { memo } from "react";
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from "react-native";
import { showConfirm } from "@/platform/dialogs";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../Icon";
import { aiCard, aiColors, overline } from "../look";
import { RoundButton } from "../RoundButton";
import type { TalyxDocument } from "../storage/sourceRecords";
import { TalyxDismissibleError } from "../TalyxDismissibleError";
import { describeSource, FILE_TYPES, previewOf, STATUS_BADGES } from "./sourceDisplay";
import { isReady } from "./state/sourceRules";
import { TickBox } from "./TickBox";

/**
 * Taking the id lets one function serve all rows, so the list needs no closure per item.
 */
type ById = (id: string) => void;
type Props = {
  doc: TalyxDocument;
  isSelected: boolean;
  onOpen: ById;
  onToggle: ById;
  onRemove: ById;
  onDismissError: ById;
};

/**
 * The props are compared shallowly, so the card is drawn again only when the document object, the
 * selection flag or a callback changes identity. An edit to a source must therefore make a new
 * object, as changing the old one in place would not show.
 */
export const DocumentItem = memo(function DocumentItem(props: Props) {
  const { doc, isSelected, onOpen, onToggle, onRemove, onDismissError } = props;
  const { id, name, error } = doc;
  const ready = isReady(doc);
  // In use-all mode every id counts as chosen, even that of a source still processing or failed.
  // Requiring readiness here keeps those unticked.
  const isTicked = ready && isSelected;
  // A source can be ready without an address, as one read from the cloud is: its text still
  // serves, but there is no file to open here.
  const canOpen = ready && Boolean(doc.uri);
  const { icon, open } = FILE_TYPES[doc.fileType];
  const openLabel = canOpen ? open : "Archivo no disponible";
  const openColor = canOpen ? aiColors.accent : aiColors.textFaint;

  // The source goes only when the dialog's own button is pressed; closing the dialog in another
  // way changes nothing.
  const confirmRemoval = () =>
    showConfirm("Eliminar documento", `¿Eliminar "${name}"?`, {
      text: "Eliminar",
      style: "destructive",
      onPress: () => onRemove(id),
    });

  return (
    <View role="group" aria-label={name} style={[styles.card, isTicked && styles.selected]}>
      <Pressable
        role="checkbox"
        aria-label={name}
        aria-checked={isTicked}
        disabled={!ready}
        onPress={() => onToggle(id)}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <TickBox isTicked={isTicked} isEnabled={ready} />
        <View style={styles.body}>
          <View style={styles.row}>
            <Icon name={icon} size={18} color={aiColors.textSoft} />
            <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
              {name}
            </Text>
            <StatusBadge status={doc.status} />
          </View>
          <Text style={textStyles.caption}>{describeSource(doc)}</Text>
          {!error && ready && (
            <Text numberOfLines={3} style={styles.preview}>
              {previewOf(doc)}
            </Text>
          )}
          {!error && doc.status === "processing" && (
            <Text numberOfLines={2} style={styles.preview}>
              OzmiIA esta extrayendo el contenido para usarlo como contexto.
            </Text>
          )}
        </View>
      </Pressable>
      <TalyxDismissibleError message={error} onClose={() => onDismissError(id)} containerStyle={styles.indented} />
      <View style={[styles.row, styles.indented, styles.actions]}>
        <Pressable
          role="button"
          aria-label={openLabel}
          disabled={!canOpen}
          hitSlop={8}
          onPress={() => onOpen(id)}
          style={({ pressed }) => [styles.row, styles.open, pressed && styles.dimmed]}
        >
          <Icon name="open-in-new" size={14} color={openColor} />
          <Text style={[textStyles.label, styles.openText, { color: openColor }]}>{openLabel}</Text>
        </Pressable>
        <RoundButton
          icon="trash-can-outline"
          label={`Eliminar ${name}`}
          size={30}
          color={colors.textMuted}
          onPress={confirmRemoval}
        />
      </View>
    </View>
  );
});

/**
 * The table has an entry for each status, so the lookup needs no default. One colour serves both
 * the label and the spinner, which shows only during processing.
 */
function StatusBadge({ status }: Pick<TalyxDocument, "status">) {
  const { label, color, backgroundColor } = STATUS_BADGES[status];
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      {status === "processing" && <ActivityIndicator size="small" color={color} style={styles.spinner} />}
      <Text style={[styles.badgeText, { color }]}>{label}</Text>
    </View>
  );
}

/**
 * `indented` lines the error and the buttons up with the text beside the tick box: 14 of padding +
 * 20 of box + 12 of gap = 46. A change to any of these has to be made in both places.
 */
const styles = StyleSheet.create({
  card: { ...aiCard, gap: 4, paddingBottom: 10, overflow: "hidden" },
  selected: { borderColor: aiColors.accentLine, backgroundColor: "rgba(0,234,206,0.06)" },
  choice: { flexDirection: "row", gap: 12, padding: 14, paddingBottom: 6 },
  pressed: { backgroundColor: aiColors.card },
  body: { flex: 1, gap: 5 },
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  name: { flex: 1, fontSize: 14 },
  preview: { ...textStyles.body, fontSize: 13, lineHeight: 18, color: "rgba(255,255,255,0.72)" },
  indented: { marginLeft: 46, marginRight: 14 },
  actions: { justifyContent: "space-between" },
  open: { flexShrink: 1, paddingVertical: 6 },
  dimmed: { opacity: 0.6 },
  openText: { flexShrink: 1, fontSize: 13 },
  badge: { minHeight: 20, flexDirection: "row", alignItems: "center", gap: 4, paddingHorizontal: 8, borderRadius: 10 },
  spinner: { width: 12, transform: [{ scale: 0.55 }] },
  badgeText: { ...overline, fontSize: 9, letterSpacing: 0.8 },
});
