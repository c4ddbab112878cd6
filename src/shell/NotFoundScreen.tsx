/*
 * Tells the user that the screen does not exist and offers a link to the start. The link goes
 * through backTo(HOME), and the title is set from inside the screen, so no layout has to list this
 * route.
 */
import { Stack } from "expo-router";
import { StyleSheet, Text, View } from "react-native";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";

export function NotFoundScreen() {
  const navigate = useNavigate();
  return (
    <View style={styles.screen}>
      <Stack.Screen options={{ title: "Oops!" }} />
      <Text style={styles.message}>Esta pantalla no existe.</Text>
      <Text role="link" onPress={() => navigate.backTo(HOME)} style={styles.link}>
        Ir al inicio
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "black" },
  message: { color: "white", fontSize: 18 },
  link: { marginTop: 15, color: "#00eace", fontSize: 16 },
});
