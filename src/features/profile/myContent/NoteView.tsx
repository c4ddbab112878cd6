/*
 * Shows the notes section: a strip of cards and, under it, the chosen note with a text preview and
 * its flashcards. The hook useMyNotes owns the paging, the selection and the reading of note
 * bodies; the components here only choose what to draw from it. While the chosen note's body is
 * being read, a spinner stands in place of the note. Pressing the preview goes back to the hook,
 * which opens the note or reads its body again.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { NoteEntry } from "@/backend/notes/savedNotes";
import { Flashcards } from "@/features/media/flashcards/Flashcards";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { getProductTitle } from "./noteLabels";
import { NoteCardPlaceholders, ProductNoteCards } from "./ProductNoteCards";
import { PALE, sectionStyles } from "./sectionStyles";
import { useMyNotes } from "./useMyNotes";

export function NoteView() {
  // What remains in `cards` after this destructuring is passed whole to ProductNoteCards, so a
  // field that the strip needs must not be taken out here.
  const { loading, loadingSelectedNote, handleModalNoteSnapPress, ...cards } = useMyNotes();
  const { notes, hasMore, selectedNote } = cards;
  // The hook also reports hasMore after a failed read. A first read that fails therefore does not
  // claim that there are no notes: the strip appears with just its loading tile, which tries
  // again.
  const empty = !loading && notes.length === 0 && !hasMore;

  return (
    <View style={styles.section}>
      <Text role="heading" style={sectionStyles.heading}>
        Mis Notas:
      </Text>
      {loading && <NoteCardPlaceholders />}
      {empty && <Text style={sectionStyles.message}>No tienes notas</Text>}
      {!loading && !empty && <ProductNoteCards {...cards} />}
      {loadingSelectedNote && (
        <View style={styles.waiting}>
          <LoadingComponent size="large" />
        </View>
      )}
      {selectedNote && !loadingSelectedNote && <SelectedNote note={selectedNote} onOpen={handleModalNoteSnapPress} />}
    </View>
  );
}

type Props = { note: NoteEntry; onOpen: () => void };

/**
 * The label is null when the linked item is absent or of another kind, and the line is then left
 * out. Keying Flashcards by note remounts it on a new selection, so state kept for one note's deck
 * does not carry over to the next.
 */
function SelectedNote({ note, onOpen }: Props) {
  const label = getProductTitle(note);
  return (
    <View style={styles.selected}>
      {label && (
        <Text style={styles.prose}>
          <Text style={styles.strong}>{label.type}:</Text> {label.title}
        </Text>
      )}
      <NotePreview note={note} onOpen={onOpen} />
      {note.flashCards.length === 0 ? (
        <Text style={[styles.prose, styles.centred]}>No hay Flash Cards guardadas</Text>
      ) : (
        <View style={styles.cards}>
          <Flashcards key={note.id} flashCards={note.flashCards} isQIA isProfile hideSaveFlashCardButton />
        </View>
      )}
    </View>
  );
}

/**
 * Missing content here means that the reading has ended without a body, since the parent hides the
 * note while it is being read. The texts then invite a retry, but the press handler stays the
 * same: the hook checks the content itself and picks between opening and reading again.
 */
function NotePreview({ note: { content }, onOpen }: Props) {
  return (
    <View style={[styles.previewRoom, sectionStyles.ruled]}>
      <Pressable
        role="button"
        aria-label={content ? "Abrir la nota" : "Volver a leer la nota"}
        onPress={onOpen}
        style={({ pressed }) => [styles.preview, pressed && styles.pressed]}
      >
        <Text style={[styles.strong, styles.title]}>{content ? content.title : "No pudimos leer esta nota."}</Text>
        <Text numberOfLines={10} style={styles.prose}>
          {content ? content.summary : "Toca para intentarlo de nuevo."}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 32 },
  waiting: { height: 240, justifyContent: "center" },
  selected: { gap: 16, paddingHorizontal: 20, paddingTop: 18 },
  prose: { fontFamily: fonts.light, fontSize: 14, lineHeight: 21, color: colors.black },
  strong: { fontFamily: fonts.bold, color: colors.black },
  title: { fontSize: 16 },
  centred: { textAlign: "center" },
  cards: { height: 340 },
  previewRoom: { paddingBottom: 18 },
  preview: { gap: 8, padding: 18, borderRadius: 16, backgroundColor: PALE },
  pressed: { opacity: 0.8 },
});
