import { useEffect, useState } from "react";
import { StyleSheet, Text, TextInput, View } from "react-native";
import { useStore } from "@/lib/store";
import { growsWithText } from "@/platform/growsWithText";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { SheetHeader } from "@/ui/SheetHeader";
import { colors } from "@/ui/theme/colors";
import { KeyIdeas } from "./KeyIdeas";
import { NoteActions } from "./NoteActions";
import { NoteImages } from "./NoteImages";
import { createNoteDraft, type NoteSubject } from "./noteDraft";
import { type ImageSide, withoutImage } from "./noteRules";
import { noteStyles } from "./noteStyles";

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

/** The Cornell note on one item. It saves whenever a field is left; its inputs are read once. */
export function Note(subject: NoteSubject) {
  const [draft] = useState(() => createNoteDraft(subject));
  const { values, loading, saves } = useStore(draft);
  useEffect(() => void draft.load(), [draft]);

  function removeImage(cardId: string, side: ImageSide) {
    draft.change({ images: withoutImage(draft.get().values.images, cardId, side) });
    void draft.save();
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
          value={values[name]}
          onChangeText={(text) => draft.change({ [name]: text })}
          onBlur={draft.save}
          textAlignVertical="top"
          style={[noteStyles.text, noteStyles.field, styles.multiline, { minHeight }, growsWithText]}
        />
      </View>
    );
  }

  return (
    <>
      <SheetHeader title="Mis Notas" color={colors.black} />
      <NoteActions values={values} loading={loading} saving={saves > 0} save={draft.save} />
      <View style={styles.form}>
        {loading ? (
          <LoadingComponent size="large" />
        ) : (
          <>
            {textField("title")}
            {textField("body")}
            <KeyIdeas ideas={values.keyIdeas} onChange={(keyIdeas) => draft.change({ keyIdeas })} save={draft.save} />
            {textField("summary")}
            <NoteImages images={values.images} onRemove={removeImage} />
          </>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: 22, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 48 },
  multiline: { maxHeight: 100, lineHeight: 20 },
});
