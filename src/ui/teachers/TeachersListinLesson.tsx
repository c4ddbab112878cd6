/*
 * Resolves a lesson's teacher links and draws a row for each teacher left, with avatar corners of
 * 10 points.
 */
import { View } from "react-native";
import { TeacherRow } from "./TeacherRow";
import { linkedTeachers, type TeacherLinks } from "./teacher";

export function TeachersListinLesson({ array }: { array: TeacherLinks }) {
  return (
    <View>
      {linkedTeachers(array).map((teacher, index) => (
        <TeacherRow key={index} teacher={teacher} avatarRadius={10} />
      ))}
    </View>
  );
}
