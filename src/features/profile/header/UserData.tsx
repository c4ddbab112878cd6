import { StyleSheet, Text } from "react-native";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { profileStyles } from "../look";
import { ProfileRow, ProfileText } from "./layout";

export function UserData() {
  const { data, avg } = useUser().user;
  const grade = data.academic_grade.value;
  const credentials = (
    <ProfileText lines={2}>
      <Text style={[profileStyles.heavy, styles.grade]}>{grade}</Text>
      {grade ? (
        <Text style={[profileStyles.light, styles.licence]}>
          Cédula profesional / ID médico / ID de estudiante: {data.professionalLicense.value}
        </Text>
      ) : null}
    </ProfileText>
  );

  return (
    <ProfileRow left={credentials}>
      <ProfileText lines={1}>
        <Text style={[profileStyles.heavy, styles.completeness, avg === 100 && styles.complete]}>
          Perfil {avg}% completado.
        </Text>
      </ProfileText>
    </ProfileRow>
  );
}

const styles = StyleSheet.create({
  grade: { fontSize: 12, textAlign: "center" },
  licence: { fontSize: 10, lineHeight: 14, textAlign: "center" },
  completeness: { alignSelf: "flex-start", fontSize: 10, color: colors.error },
  // Mint cannot be read on white.
  complete: {
    overflow: "hidden",
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 11,
    backgroundColor: colors.surface,
    color: colors.mint,
  },
});
