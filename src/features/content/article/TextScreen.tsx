/*
 * Loads an article and shows it in a dark or light theme, either as a screen with a header or
 * inside a sheet. The theme is held here because it colours the background, the bar, the failure
 * message and the page alike. The two containers differ in where the theme button goes: into the
 * stack's header, or into a SheetBar that also holds the way out.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Stack, useIsFocused } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useUser } from "@/session/UserContext";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { SheetBar } from "../SheetBar";
import { ArticlePage } from "./ArticlePage";
import { loadArticle } from "./loadArticle";

type Props = { itemId: string; inSheet?: boolean };

/** The article reader. */
export function TextScreen({ itemId, inSheet = false }: Props) {
  const { offlineMode } = useUser();
  const focused = useIsFocused();
  const { outcome, retry } = useRequest(() => loadArticle(itemId, offlineMode), itemId);
  // Kept in this component only, so a newly mounted reader starts dark again.
  const [isDark, setDark] = useState(true);
  const backgroundColor = isDark ? colors.surface : colors.white;
  const color = isDark ? colors.white : colors.black;

  // A function rather than an element, because headerRight expects something to call. The sheet
  // has no such option and calls it directly.
  const themeToggle = () => (
    <Pressable
      role="button"
      aria-label={isDark ? "Tema claro" : "Tema oscuro"}
      hitSlop={8}
      onPress={() => setDark(!isDark)}
      style={styles.toggle}
    >
      <Ionicons name={isDark ? "sunny" : "moon"} size={24} color={color} />
    </Pressable>
  );

  // Loading is ruled out first, so a missing value after that means failure. The message then
  // depends on the connection: offline, the article is described as unavailable rather than as
  // failed.
  function content() {
    if (outcome.status === "loading") return <LoadingView backgroundColor={colors.black} color="white" showText />;
    const reading = loadedValue(outcome);
    if (reading) return <ArticlePage reading={reading} isDark={isDark} inSheet={inSheet} />;
    const message = offlineMode ? "Este artículo no está disponible sin conexión." : "No se pudo cargar el artículo.";
    return <LoadFailure message={message} onRetry={retry} darkMode={isDark} />;
  }

  // The status bar is set only while this screen has focus. A reader left mounted beneath another
  // screen would otherwise keep imposing its own style. In a sheet neither the header nor the
  // status bar is touched.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      {inSheet ? (
        <SheetBar color={color}>{themeToggle()}</SheetBar>
      ) : (
        <>
          <Stack.Screen options={{ headerStyle: { backgroundColor }, headerRight: themeToggle }} />
          {focused && <StatusBar style={isDark ? "light" : "dark"} />}
        </>
      )}
      {content()}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, toggle: { paddingHorizontal: 8 } });
