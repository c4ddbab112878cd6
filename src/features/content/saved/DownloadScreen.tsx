/*
 * Shows the downloads grouped by kind, or an empty state when there are none. The provider's data
 * passes through three stages: a loading view, then a filter that drops kinds without entries,
 * then either NoDownloads or one DownloadProducts per remaining kind.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDownloads } from "@/features/downloads/DownloadProvider";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { preloadWaves } from "@/ui/waves/WaveBand";
import { DownloadProducts } from "./DownloadProducts";
import { NoDownloads } from "./NoDownloads";

/**
 * The order here is the order on the page. `as const` keeps each kind a literal type, so that it
 * can index `products`.
 */
const SECTIONS = [
  ["courses", "Cursos"],
  ["qx", "Cirugías en Video"],
  ["pm", "Pláticas Médicas"],
  ["sa", "Sesiones académicas"],
  ["articles", "Artículos"],
  ["dx", "Casos Clínicos"],
] as const;

/** The tab "Guardado": everything that opens without network. */
export function DownloadScreen() {
  const { products, loading, loadingCourses } = useDownloads();
  // Stands above the early returns because hooks must run on every render; the empty state draws
  // its waves from the same module.
  useEffect(preloadWaves, []);
  // Both flags must clear first, or a user with downloads could see the empty state while they are
  // still being read.
  if (loading || loadingCourses) return <LoadingView backgroundColor={colors.black} color="white" size="large" />;

  const sections = SECTIONS.filter(([kind]) => Object.keys(products[kind]).length > 0);
  if (sections.length === 0) return <NoDownloads />;
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.page} contentContainerStyle={styles.content}>
      {sections.map(([kind, title]) => (
        <DownloadProducts key={kind} kind={kind} title={title} products={products[kind]} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.black },
  content: { gap: 28, padding: 16, paddingBottom: TAB_BAR_HEIGHT + 24 },
});
