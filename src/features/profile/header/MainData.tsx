import logo from "@assets/images/logos/mark.png";
import { Image } from "expo-image";
import { StyleSheet, Text, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { profileStyles } from "../look";
import { EditData } from "./EditData";
import { InitialPresentation } from "./InitialPresentation";
import { ProfileText } from "./layout";
import { UserData } from "./UserData";

type Props = { handleDefaultModalSnapPress: () => void };

/** The card that greets the user and shows the profile. */
export function MainData({ handleDefaultModalSnapPress }: Props) {
  const about = useUser().user.data.about.value;
  return (
    <View style={[profileStyles.card, styles.card]}>
      <View style={styles.facts}>
        <InitialPresentation />
        <UserData />
        <EditData handleDefaultModalSnapPress={handleDefaultModalSnapPress} />
      </View>
      <View style={styles.about}>
        <ProfileText lines={2}>
          <Text style={[profileStyles.light, styles.aboutText]}>{about}</Text>
        </ProfileText>
      </View>
      <View aria-hidden style={[profileStyles.card, styles.badge]}>
        <Image source={logo} contentFit="contain" style={styles.logo} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderBottomLeftRadius: 40, borderBottomRightRadius: 40 },
  facts: { gap: 16, padding: 20, paddingTop: 24, borderBottomWidth: 2, borderBottomColor: "rgb(223,229,232)" },
  about: { paddingHorizontal: 40, paddingTop: 20, paddingBottom: 14 },
  aboutText: { fontSize: 14, lineHeight: 20 },
  badge: {
    width: 40,
    height: 40,
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    marginBottom: -15,
    borderRadius: 20,
  },
  logo: { width: 20, height: 20 },
});
