/*
 * Frames a product carousel in the profile's white card, under a heading that also names the
 * region for screen readers.
 */
import type { ComponentProps } from "react";
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { OzmiCarrousel } from "@/ui/cards/OzmiCarrousel";
import { profileStyles } from "../look";

export type Products = ComponentProps<typeof OzmiCarrousel>["products"];

type Props = { title: string; products: Products; showProgressBar?: boolean; style?: StyleProp<ViewStyle> };

/**
 * Whatever is not title or style goes on to the carousel after its defaults, while the caller's
 * style comes last on the card and so can override its padding or radius.
 */
export function CarouselCard({ title, style, ...carousel }: Props) {
  return (
    <View role="region" aria-label={title} style={[profileStyles.card, styles.card, style]}>
      <Text role="heading" style={[profileStyles.heavy, styles.title]}>
        {title}
      </Text>
      <OzmiCarrousel noDataText="Aquí encontrarás tus contenidos recién vistos." showPlayButton {...carousel} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 40, borderRadius: 40 },
  title: { marginBottom: 20, fontSize: 22 },
});
