import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { StyleSheet, Text, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { profileStyles } from "../look";
import { ProfileRow, ProfileText } from "./layout";

const DETAILS = [
  { field: "country", icon: "map" },
  { field: "gender", icon: "account" },
  { field: "institute", icon: "office-building" },
  { field: "email", icon: "email" },
  { field: "birthdate", icon: "cake-variant" },
] as const;

type Props = { handleDefaultModalSnapPress: () => void };

export function EditData({ handleDefaultModalSnapPress }: Props) {
  const { data } = useUser().user;
  const button = (
    <OzmiButton
      text="Editar Perfil"
      color={colors.mist}
      fontSize={13}
      marginTop={0}
      icon={<MaterialCommunityIcons name="pencil" size={14} color={colors.black} />}
      style={styles.button}
      onPress={handleDefaultModalSnapPress}
    />
  );

  return (
    <ProfileRow left={button}>
      <ProfileText lines={4}>
        {DETAILS.map(({ field, icon }) => (
          <View key={field} style={styles.detail}>
            <MaterialCommunityIcons name={icon} size={10} color={colors.black} />
            <Text style={[profileStyles.heavy, styles.value]}>{data[field].value}</Text>
          </View>
        ))}
      </ProfileText>
    </ProfileRow>
  );
}

const styles = StyleSheet.create({
  button: { gap: 5, paddingHorizontal: 6, borderRadius: 12 },
  detail: { flexDirection: "row", alignItems: "center", gap: 6 },
  value: { flex: 1, fontSize: 10 },
});
