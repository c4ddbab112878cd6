/*
 * Presents the study tools as a row of labelled icons above a video. It takes no props and keeps
 * no state, so it looks the same wherever it is placed. The icons are plain views that react to no
 * press. The still comes with the app's assets, while the video's address is built from a fixed
 * name.
 */
import still from "@assets/images/video_thumbnails/qia.jpg";
import Ionicons from "@expo/vector-icons/Ionicons";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { getStreamUrl } from "@/backend/storage/addresses";
import { OzmiVideo } from "@/features/media/player/OzmiVideo";
import { GradientText } from "@/ui/GradientText";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

/**
 * Pairs of label and icon name, read by position. The label is also the React key, so it must not
 * occur twice.
 */
const TOOLS = [
  ["Likes", "heart-outline"],
  ["Comentarios", "chatbubble-outline"],
  ["Notas", "pencil"],
  ["Flashcards", "flash-outline"],
  ["Evaluación", "newspaper-outline"],
  ["Preguntas", "help"],
] as const;

export function QIAPreview() {
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <Text style={[textStyles.label, styles.eyebrow]}>Nuevas herramientas de estudio</Text>
        <GradientText role="heading" text="Aprendizaje Interactivo" style={textStyles.title} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tools}>
        {TOOLS.map(([label, icon]) => (
          <View key={label} style={styles.tool}>
            <View style={styles.ring}>
              <Ionicons name={icon} size={20} color={colors.white} />
            </View>
            <Text style={[textStyles.body, styles.label]}>{label}</Text>
          </View>
        ))}
      </ScrollView>
      <OzmiVideo video={getStreamUrl("qia")} isBanner videoAcive time={1.6} thumbnailImg={still} />
    </View>
  );
}

/**
 * Six tools of 80 points and 12 of padding at either end make 504, wider than a phone held
 * upright, which is why the row scrolls sideways. The ring's radius is half its side, so it is a
 * circle.
 */
const styles = StyleSheet.create({
  card: { gap: 20, marginBottom: 40 },
  heading: { alignItems: "center", gap: 6 },
  eyebrow: { fontSize: 11, letterSpacing: 1.4, textTransform: "uppercase" },
  tools: { paddingHorizontal: 12 },
  tool: { width: 80, alignItems: "center", gap: 8 },
  ring: {
    width: 46,
    height: 46,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 23,
    borderColor: colors.white,
  },
  label: { fontSize: 12 },
});
