import { Slot } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { AIDemo } from "../showcase/AIDemo";

export function AILayout() {
  const { userIsLogged } = useUser();
  return <View style={styles.tab}>{userIsLogged ? <Slot /> : <AIDemo />}</View>;
}

const styles = StyleSheet.create({ tab: { flex: 1, backgroundColor: colors.black } });
