import { StyleSheet, Text } from "react-native";
import { useUser } from "@/session/UserContext";
import { profileStyles } from "../look";
import { ProfileRow, ProfileText } from "./layout";
import { OzmiImagePicker } from "./OzmiImagePicker";

export function InitialPresentation() {
  const { name, study_area, interests } = useUser().user.data;
  return (
    <ProfileRow left={<OzmiImagePicker />}>
      <ProfileText lines={4}>
        <Text role="heading" style={[profileStyles.heavy, styles.greeting]}>
          Hola, {name.value}
        </Text>
        <Text style={[profileStyles.light, styles.line]}>
          <Text style={profileStyles.heavy}>Especialidad: </Text>
          {study_area.value}
        </Text>
        <Text numberOfLines={4} style={[profileStyles.light, styles.line]}>
          <Text style={profileStyles.heavy}>Interés: </Text>
          {interests.value.map((interest) => interest.name).join(", ")}
        </Text>
      </ProfileText>
    </ProfileRow>
  );
}

const styles = StyleSheet.create({
  greeting: { fontSize: 24 },
  line: { fontSize: 13, lineHeight: 18 },
});
