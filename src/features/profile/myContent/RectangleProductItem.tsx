/*
 * Draws one course as a pressable row with its picture, title and subtitle. It keeps no state, and
 * leaves to the caller what a press does.
 */
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import type { EnrolledCourse } from "@/backend/user/userCourses";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { PALE } from "./sectionStyles";

export function RectangleProductItem({ item, onPress }: { item: EnrolledCourse["course"]; onPress: () => void }) {
  // A course without a thumbnail gets no picture, and the texts stretch over the freed width.
  // Title and subtitle are cut after two lines each.
  return (
    <ScalePressable aria-label={`Curso ${item.title ?? ""}`} pressedScale={0.95} onPress={onPress} style={styles.row}>
      {item.square_thumbnail && <Image source={item.square_thumbnail.url} style={styles.picture} />}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {item.title}
        </Text>
        <Text numberOfLines={2} style={styles.subtitle}>
          {item.subtitle}
        </Text>
      </View>
    </ScalePressable>
  );
}

/**
 * The height, radius and spacing match the placeholders in MyCourses, so change them together. The
 * height is a minimum, so larger text can still stretch the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 100,
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    marginHorizontal: 20,
    marginBottom: 10,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: PALE,
  },
  picture: { width: 68, height: 68, borderRadius: 10 },
  texts: { flex: 1, gap: 3 },
  title: { fontFamily: fonts.bold, fontSize: 16, color: colors.black },
  subtitle: { fontFamily: fonts.light, fontSize: 14, color: colors.black },
});
