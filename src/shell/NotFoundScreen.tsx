import { Link, Stack } from "expo-router";
import { StyleSheet, Text, View } from "react-native";

export function NotFoundScreen() {
  return (
    <View style={styles.screen}>
      <Stack.Screen options={{ title: "Oops!" }} />
      <Text style={styles.message}>Esta pantalla no existe.</Text>
      <Link href="/" style={styles.link}>
        Ir al inicio
      </Link>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "black" },
  message: { color: "white", fontSize: 18 },
  link: { marginTop: 15, color: "#00eace", fontSize: 16 },
});
