/*
 * Shows the position in a row of pages as dots, of which the current one is stretched and
 * coloured. Screen readers get the row as a single image with a label.
 */
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, withSpring } from "react-native-reanimated";

type Props = { page: number; count: number; color: string };

export function PageIndicator({ page, count, color }: Props) {
  // `page` counts from 0, the spoken label from 1: page 0 of 3 reads "Tarjeta 1 de 3".
  return (
    <View accessible role="img" aria-label={`Tarjeta ${page + 1} de ${count}`} style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <PageDot key={index} isCurrent={index === page} color={color} />
      ))}
    </View>
  );
}

function PageDot({ isCurrent, color }: { isCurrent: boolean; color: string }) {
  // A change of `isCurrent` makes the width spring between 6 and 20 points. The colour is a plain
  // style and switches at once.
  const stretch = useAnimatedStyle(() => ({
    width: withSpring(isCurrent ? 20 : 6, { mass: 1, damping: 15, stiffness: 200 }),
  }));
  return <Animated.View style={[styles.dot, { backgroundColor: isCurrent ? color : "#D1D1D1" }, stretch]} />;
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", gap: 6 },
  dot: { height: 6, borderRadius: 3 },
});
