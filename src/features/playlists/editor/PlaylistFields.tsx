/*
 * Renders the part of the playlist editor above the entries: cover, title, description and
 * visibility. Every value comes from the form state passed in, and every edit goes back through
 * its `change` or image handlers, so nothing is stored here. Error messages are looked up by field
 * name in the form's `errors`.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, TextInput, type TextInputProps, useWindowDimensions, View } from "react-native";
import { FieldError } from "@/ui/FieldError";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import type { PlaylistFormState } from "./usePlaylistForm";

export function PlaylistFields({ form }: { form: PlaylistFormState }) {
  const { width, height } = useWindowDimensions();
  // A window of 844 by 390 gets two columns and one of 390 by 844 a single one; a square window
  // counts as portrait. The hook renders again when the device is turned.
  const landscape = width > height;
  // `change` takes a partial update, so each input below sends just its own key and leaves the
  // other values alone.
  const { values, change, errors } = form;

  return (
    <View style={[styles.fields, landscape && styles.sideBySide]}>
      <View style={landscape && styles.half}>
        <CoverBox form={form} />
        <FieldError name="photo" errors={errors} style={styles.centred} />
        <Underlined
          placeholder="Nombre de la playlist"
          value={values.title}
          onChangeText={(title) => change({ title })}
          style={textStyles.heading}
        />
        <FieldError name="title" errors={errors} style={styles.centred} />
        <Underlined
          placeholder="Escribe una descripción aquí..."
          value={values.description}
          onChangeText={(description) => change({ description })}
          style={styles.description}
        />
      </View>
      <View style={[styles.middle, landscape && styles.half]}>
        <Pressable
          role="button"
          aria-label={values.isPublic ? "Pública" : "Privada"}
          accessibilityHint="Cambia la visibilidad de la playlist"
          onPress={() => change({ isPublic: !values.isPublic })}
          style={styles.visibility}
        >
          <Ionicons name={values.isPublic ? "lock-open" : "lock-closed"} size={16} color={colors.white} />
          <Text style={textStyles.label}>{values.isPublic ? "Pública" : "Privada"}</Text>
        </Pressable>
      </View>
    </View>
  );
}

function CoverBox({ form: { preview, picking, handleImageChange, removeImage } }: { form: PlaylistFormState }) {
  // Settled before the spinner is considered: while `picking` holds, either content gives way to
  // the spinner, and it returns if the user cancels.
  const content = preview ? (
    <Image source={preview} accessibilityLabel="Portada" style={styles.box} />
  ) : (
    <Text style={[textStyles.caption, styles.centred]}>Seleccionar imagen</Text>
  );
  // The remove button sits beside the picking button and not inside it. A Pressable is a single
  // accessibility element, so a screen reader might not reach a button nested in it.
  return (
    <View style={styles.cover}>
      <Pressable role="button" aria-label="Seleccionar imagen" onPress={handleImageChange} style={styles.box}>
        {picking ? <LoadingComponent color={colors.white} /> : content}
      </Pressable>
      {!!preview && (
        <Pressable role="button" aria-label="Quitar imagen" hitSlop={10} onPress={removeImage} style={styles.remove}>
          <Ionicons name="close-circle" size={22} color={colors.error} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The placeholder doubles as the accessible name, since it vanishes from view once something is
 * typed. Props spread after the defaults can replace them, but `styles.input` comes last, so its
 * centring and underline win over the caller's style.
 */
function Underlined({ style, ...input }: TextInputProps) {
  return (
    <TextInput
      aria-label={input.placeholder}
      placeholderTextColor={colors.grey}
      returnKeyType="done"
      {...input}
      style={[style, styles.input]}
    />
  );
}

/**
 * The cover's padding of 10 around a box of 100 makes a square of 120. The 22-wide remove icon is
 * pinned to that square's corner, so it overlaps the box by 12 and sticks out by 10.
 */
const styles = StyleSheet.create({
  fields: { gap: 18, paddingHorizontal: 24, paddingBottom: 18 },
  sideBySide: { flexDirection: "row" },
  half: { flex: 1 },
  middle: { alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
  cover: { alignSelf: "center", padding: 10 },
  box: {
    width: 100,
    height: 100,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
    backgroundColor: colors.raised,
  },
  remove: { position: "absolute", top: 0, right: 0, borderRadius: 12, backgroundColor: colors.surface },
  input: {
    minHeight: 46,
    marginTop: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey,
    textAlign: "center",
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  description: { ...textStyles.body, fontSize: 14 },
  visibility: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 18,
    borderRadius: 20,
    backgroundColor: colors.raised,
  },
});
