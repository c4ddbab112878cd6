import { Slot } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { ProfileGate } from "@/ui/ProfileGate";
import { colors } from "@/ui/theme/colors";
import { AIDemo } from "../showcase/AIDemo";

export function AILayout() {
  const { userIsLogged } = useUser();
  return (
    <View style={styles.tab}>
      {userIsLogged ? (
        <Slot />
      ) : (
        // While a stored sign-in is being read, its user looks like a guest.
        <ProfileGate>
          <AIDemo />
        </ProfileGate>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1, backgroundColor: colors.black } });
