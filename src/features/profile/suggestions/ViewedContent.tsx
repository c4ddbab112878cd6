/*
 * Presents the recently viewed products as a carousel card with progress bars, and keeps no state
 * itself.
 */
import { StyleSheet } from "react-native";
import { CarouselCard, type Products } from "./CarouselCard";

export function ViewedContent({ viewedProducts }: { viewedProducts: Products }) {
  return <CarouselCard title="Continuar aprendiendo:" products={viewedProducts} showProgressBar style={styles.card} />;
}

const styles = StyleSheet.create({
  card: { marginVertical: 40 },
});
