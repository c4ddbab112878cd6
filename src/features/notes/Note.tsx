import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, Text, TextInput, View } from "react-native";
import type { UserNote } from "@/backend/notes/userNotes";
import { useStore } from "@/lib/store";
import { onBackground, onForeground } from "@/platform/appState";
import { growsWithText } from "@/platform/growsWithText";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { showToast } from "@/ui/toast/toast";
import { KeyIdeas } from "./KeyIdeas";
import { NoteActions } from "./NoteActions";
import { NoteImages } from "./NoteImages";
import type { NoteItem } from "./noteKeeper";
import { type ImageSide, withoutImage } from "./noteRules";
import { noteStyles } from "./noteStyles";
import { useNote } from "./useNote";

const TEXT_FIELDS = {
  title: { label: "Título", placeholder: "Escribe un título...", minHeight: 40 },
  body: {
    label: "Notas / Apuntes",
    placeholder: "¿Cuáles son las ideas completas que se abordan durante la lección?",
    minHeight: 80,
  },
  summary: {
    label: "Resumen",
    placeholder: "Cuáles son las ideas principales para repasar rápido después de la lección?",
    minHeight: 80,
  },
};

type Props = NoteItem & {
  /** Receives every saved note. */
  setNote?: (note: UserNote) => void;
};

/** The Cornell note on one item. It saves whenever a field is left, and however the sheet is closed. */
export function Note({ setNote, ...item }: Props) {
  const note = useNote(item);
  const { values, focused, status, saves } = useStore(note);
  const shown = { ...values, ...focused };
  const [newIdea, setNewIdea] = useState("");
  const loading = status === "loading" && item.productID !== "";

  function send(onlyEdits: boolean) {
    note.save({ onlyEdits }).then(
      (saved) => {
        if (!saved) return;
        showToast("¡Nota guardada!", { duration: "short" });
        setNote?.(saved);
      },
      () => showToast("Error al guardar la nota.", { duration: "short" }),
    );
  }
  const save = () => send(false);

  function leave() {
    note.focus(null);
    save();
  }

  // On a phone, neither closing the sheet nor leaving the app takes the focus from the field.
  const halfTyped = useRef("");
  const finish = useEffectEvent((isClosing: boolean) => {
    const { keyIdeas } = note.get().values;
    halfTyped.current = newIdea;
    if (newIdea !== "" || keyIdeas.some(({ value }) => value === "")) {
      note.change({ keyIdeas: [...keyIdeas, { value: newIdea }].filter(({ value }) => value !== "") });
      setNewIdea("");
    }
    if (isClosing) note.restoreIfEmptied();
    else note.focus(null);
    send(true);
  });
  const goOn = useEffectEvent(() => {
    // A half-typed idea was saved in case the system would end the app. It goes back into its field, and only once: an
    // iPhone also returns from its notifications, for which the app was not put away.
    const idea = halfTyped.current;
    halfTyped.current = "";
    const { keyIdeas } = note.get().values;
    if (idea !== "" && keyIdeas.at(-1)?.value === idea) {
      note.change({ keyIdeas: keyIdeas.slice(0, -1) });
      setNewIdea(idea);
    }
    // Another device may have written on meanwhile.
    if (item.productID !== "") void note.load();
  });
  useEffect(() => onBackground(() => finish(false)), []);
  useEffect(() => onForeground(() => goOn()), []);
  useEffect(() => () => finish(true), []);

  function removeImage(cardId: string, side: ImageSide) {
    note.change({ images: withoutImage(note.get().values.images, cardId, side) });
    save();
  }

  function textField(name: keyof typeof TEXT_FIELDS) {
    const { label, placeholder, minHeight } = TEXT_FIELDS[name];
    return (
      <View style={noteStyles.section}>
        <Text style={noteStyles.heading}>{label}</Text>
        <TextInput
          aria-label={label}
          multiline
          placeholder={placeholder}
          placeholderTextColor={colors.grey}
          value={shown[name]}
          onFocus={() => note.focus(name)}
          onChangeText={(text) => note.type(name, text)}
          onBlur={leave}
          textAlignVertical="top"
          style={[noteStyles.text, noteStyles.field, styles.multiline, { minHeight }, growsWithText]}
        />
      </View>
    );
  }

  return (
    <>
      <SheetHeader title="Mis Notas" color={colors.black} />
      <NoteActions values={values} loading={loading} saving={saves > 0} save={save} />
      <View style={styles.form}>
        {loading ? (
          <LoadingComponent size="large" />
        ) : (
          <>
            {status === "unread" && (
              <Text role="alert" style={[noteStyles.text, styles.unread]}>
                No se pudo cargar tu nota. Lo que escribas se añadirá a lo que ya tenías.
              </Text>
            )}
            {textField("title")}
            {textField("body")}
            <KeyIdeas
              ideas={shown.keyIdeas}
              newIdea={newIdea}
              setNewIdea={setNewIdea}
              onChange={(keyIdeas) => note.type("keyIdeas", keyIdeas)}
              onFocus={() => note.focus("keyIdeas")}
              onLeave={leave}
            />
            {textField("summary")}
            <NoteImages images={values.images} onRemove={removeImage} />
          </>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  unread: { color: colors.error },
  form: { gap: 22, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 48 },
  multiline: { maxHeight: 100, lineHeight: 20 },
});
