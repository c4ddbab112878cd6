/*
 * Sets up the native stack around the categories grid. The navigator calls back with each route,
 * and the route's name and parameters decide its header and gestures. Parameters arrive untyped,
 * so a title is taken from them only after a check.
 */
import { type NativeStackNavigationOptions, Stack } from "expo-router";
import { StyleSheet, Text, View } from "react-native";
import { isRecord } from "@/lib/json";
import { backHeader } from "@/navigation/headers";
import { BetaTag } from "@/ui/BetaTag";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { CATALOG_TITLES, isCatalogType } from "../catalogTypes";

const header = {
  ...backHeader({ background: colors.ink }),
  headerTitleStyle: { fontFamily: fonts.bold, fontSize: 17 },
};

/**
 * A filter route with type "talks" is titled "Pláticas Médicas"; an unlisted type gets an empty
 * title. Parameters that are not a record count as none. A name outside the three listed ones gets
 * neither a header nor the back swipe.
 */
function screenOptions(name: string, params: unknown): NativeStackNavigationOptions {
  const { type, title } = isRecord(params) ? params : {};
  if (name === "filter") return { ...header, title: isCatalogType(type) ? CATALOG_TITLES[type] : "" };
  if (name === "calculators") return { ...header, headerTitle: () => <CalculatorsTitle /> };
  if (name === "calculator-detail") return { ...header, title: typeof title === "string" ? title : "Calculadora" };
  return { headerShown: false, gestureEnabled: false };
}

export function CategoriesLayout() {
  return (
    <Stack
      screenOptions={({ route }) => ({ contentStyle: styles.content, ...screenOptions(route.name, route.params) })}
    />
  );
}

function CalculatorsTitle() {
  return (
    <View style={styles.titleRow}>
      <Text role="heading" style={styles.title}>
        Calculadoras Médicas
      </Text>
      <BetaTag />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { backgroundColor: colors.ink },
  titleRow: { flexDirection: "row", alignItems: "center", gap: 8 },
  title: { flexShrink: 1, color: "white", fontFamily: fonts.bold, fontSize: 17 },
});
