import { Image } from "expo-image";
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { NoteContent } from "@/backend/notes/noteContent";
import { showConfirm } from "@/platform/dialogs";
import { colors } from "@/ui/theme/colors";
import type { ImageSide } from "./noteRules";
import { noteStyles } from "./noteStyles";

const SIDES = ["frontImg", "backImg"] as const;

type Props = { images: NoteContent["images"]; onRemove: (cardId: string, side: ImageSide) => void };

/** The pictures that saved flash cards brought into the note. */
export function NoteImages({ images, onRemove }: Props) {
  const pictures = Object.entries(images).flatMap(([cardId, entry]) =>
    SIDES.flatMap((side) => (entry[side] ? { ...entry[side], cardId, side } : [])),
  );
  const askToRemove = (cardId: string, side: ImageSide) =>
    showConfirm("Eliminar", "¿Quieres eliminar esta imagen de tus notas?", {
      text: "OK",
      onPress: () => onRemove(cardId, side),
    });

  return (
    <View style={noteStyles.section}>
      <Text style={noteStyles.heading}>Imágenes</Text>
      <Text style={noteStyles.hint}>
        {pictures.length > 0 ? "Mantén presionado la imagen para eliminarla." : "No hay imágenes guardadas"}
      </Text>
      <View style={styles.grid}>
        {pictures.map(({ url, name, cardId, side }) => (
          <Pressable
            key={cardId + side}
            role="button"
            aria-label={name}
            onLongPress={() => askToRemove(cardId, side)}
            style={styles.tile}
          >
            <Image source={{ uri: url }} contentFit="cover" style={styles.picture} />
            <Text numberOfLines={1} style={noteStyles.hint}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 14 },
  tile: { width: 100, alignItems: "center", gap: 4 },
  picture: { width: 100, height: 100, borderRadius: 10, backgroundColor: colors.mist },
});
