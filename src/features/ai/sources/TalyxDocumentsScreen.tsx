/*
 * Shows the notebook's sources as a scrolling list of cards, with a heading and the use-all switch
 * on top and the dock for adding more floating over the end. Documents, selection and actions all
 * come from the sources context. The screen turns the selection into a flag for each card and
 * supplies the one action that the context lacks, opening a document in the viewer. Changes made
 * from a card or the dock come back through the context and redraw the list.
 */
import { FlatList, Pressable, StyleSheet, Text, View } from "react-native";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { useNavigate } from "@/navigation/useNavigate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { EmptySlot } from "../EmptySlot";
import { aiCard, aiColors } from "../look";
import { DocumentItem } from "./DocumentItem";
import { SourceDock } from "./SourceDock";
import { isChosen, usesAllSources } from "./state/sourceRules";
import { documentsSlot } from "./state/sourceSlots";
import { useTalyxDocuments } from "./state/TalyxDocumentsContext";
import { TickBox } from "./TickBox";

/**
 * Leaves a gap of 8 above the tab bar. The list's bottom padding adds 130 to this, so that the
 * last card can be scrolled clear of the dock; a taller dock needs more.
 */
const DOCK_BOTTOM = TAB_BAR_HEIGHT + 8;
const USE_ALL = "Usar todos los documentos listos";

export function TalyxDocumentsScreen() {
  const navigate = useNavigate();
  const sources = useTalyxDocuments();
  const { documents, toggleDocumentSelection, removeDocument, dismissDocumentError } = sources;

  // Kept as an element rather than a function, since a function made during render would be a new
  // component type each time and would remount the header.
  const header = (
    <View style={styles.header}>
      <Text role="heading" style={textStyles.heading}>
        Fuentes
      </Text>
      <Text style={[textStyles.body, styles.intro]}>
        Sube PDF, DOCX o imagenes para enriquecer las respuestas de OzmiIA.
      </Text>
      {documents.length > 0 && <SelectionRow />}
    </View>
  );

  // Only the id travels with the route, not the document.
  const openDocument = (id: string) => navigate.open({ pathname: "/talyx-document-viewer", params: { id } });

  return (
    <View style={styles.pane}>
      <FlatList
        data={documents}
        keyExtractor={({ id }) => id}
        initialNumToRender={6}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListHeaderComponent={header}
        ListEmptyComponent={
          <EmptySlot
            kind={documentsSlot}
            icon="file-document-plus-outline"
            title="Sin documentos"
            hint="Tus archivos quedaran disponibles como contexto para Chat y Studio."
          />
        }
        renderItem={({ item }) => (
          <DocumentItem
            doc={item}
            isSelected={isChosen(sources, item.id)}
            onOpen={openDocument}
            onToggle={toggleDocumentSelection}
            onRemove={removeDocument}
            onDismissError={dismissDocumentError}
          />
        )}
      />
      <SourceDock bottom={DOCK_BOTTOM} />
    </View>
  );
}

/**
 * Reads the context itself, so it takes no props. It is shown only when there is at least one
 * source of any status.
 */
function SelectionRow() {
  const sources = useTalyxDocuments();
  const { readyDocuments, toggleUseAll } = sources;
  const usesAll = usesAllSources(sources);
  // Only ready sources are counted. With four sources of which three are ready, use-all shows 3,
  // although `isChosen` holds for all four.
  const count = readyDocuments.filter(({ id }) => isChosen(sources, id)).length;
  return (
    <>
      <Pressable
        role="checkbox"
        aria-label={USE_ALL}
        aria-checked={usesAll}
        onPress={toggleUseAll}
        style={styles.allRow}
      >
        <TickBox isTicked={usesAll} />
        <Text style={[textStyles.label, styles.allRowText]}>{USE_ALL}</Text>
        <Text style={[textStyles.strong, styles.count]}>{count}</Text>
      </Pressable>
      <Text style={textStyles.caption}>
        {usesAll
          ? 'Toca un documento para cambiar a "solo este".'
          : "Selección manual activa. Puedes combinar varias fuentes."}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1 },
  list: { gap: 10, paddingHorizontal: 16, paddingTop: 12, paddingBottom: DOCK_BOTTOM + 130 },
  header: { gap: 6, paddingBottom: 4 },
  intro: { fontSize: 14, lineHeight: 20, color: colors.textMuted },
  allRow: { ...aiCard, flexDirection: "row", alignItems: "center", gap: 12, marginTop: 8, padding: 14 },
  allRowText: { flex: 1 },
  count: { color: aiColors.accent },
});
