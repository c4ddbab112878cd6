/*
 * Puts the teachers under a heading in one raised card, with a round avatar for each, in the order
 * of the array. It takes the teachers themselves, so a caller that holds links has to resolve them
 * first.
 */
import { StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { AVATAR_SIZE, TeacherRow } from "./TeacherRow";
import type { Teacher } from "./teacher";

/** The speakers of a course, as one card. */
export function TeachersList({ teachers }: { teachers: readonly Teacher[] }) {
  // Otherwise the heading would stand above an empty card.
  if (teachers.length === 0) return null;
  return (
    <View style={styles.block}>
      <Text role="heading" style={textStyles.heading}>
        Sobre los ponentes:
      </Text>
      <View style={styles.card}>
        {teachers.map((teacher, index) => (
          <TeacherRow key={index} teacher={teacher} avatarRadius={AVATAR_SIZE / 2} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: 20, gap: 12 },
  card: { paddingHorizontal: 16, paddingVertical: 6, borderRadius: 16, backgroundColor: colors.raised },
});
