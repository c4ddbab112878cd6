/*
 * Draws two equally wide buttons side by side, one for a document and one for an image, and passes
 * each press to the callback given by the parent. Nothing is picked here and no state is held.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, View } from "react-native";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";

type Props = { onDocument: () => void; onImage: () => void };

export function PickButtons({ onDocument, onImage }: Props) {
  return (
    <View style={styles.row}>
      <PickButton text="Documento" glyph="document-outline" onPress={onDocument} />
      <PickButton text="Imagen" glyph="image-outline" onPress={onImage} />
    </View>
  );
}

type ButtonProps = { text: string; glyph: "document-outline" | "image-outline"; onPress: () => void };

/**
 * `glyph` is taken out to become an icon element, while the text and press handler reach
 * OzmiButton through the spread.
 */
function PickButton({ glyph, ...button }: ButtonProps) {
  return (
    <OzmiButton
      {...button}
      isCourse
      fontSize={14}
      color={colors.raised}
      letterColor={colors.white}
      icon={<Ionicons name={glyph} size={18} color={colors.white} />}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  button: { flex: 1, minHeight: 48, paddingHorizontal: 8 },
});
