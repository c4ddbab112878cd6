/*
 * Turns feed collections into a carousel of slides with a row of dots beneath. Banner makes the
 * draw, shows a skeleton while a collection it was given loads, and renders nothing when the draw
 * is empty. Slides then holds the position: the carousel reports the index it snapped to, and that
 * index decides which slide counts as in view and which dot is wide.
 */
import { useIsFocused } from "expo-router";
import { useMemo, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Carousel } from "react-native-reanimated-carousel";
import { Skeleton } from "@/ui/loading/Skeleton";
import type { FeedCollection } from "../state/feedState";
import { Slide } from "./Slide";
import { type BannerItem, type BannerSlide, mixedSlides, surgerySlides } from "./slides";

type Props = {
  /** Shows surgeries only. Without it, `surgery` is where the academic session comes from. */
  isQx?: boolean;
  surgery: FeedCollection<BannerItem>;
  course?: FeedCollection<BannerItem>;
  talk?: FeedCollection<BannerItem>;
  lowPowerMode?: boolean;
};

export function Banner({ isQx = false, surgery, course, talk, lowPowerMode = false }: Props) {
  // The draw is random, so it must be made once for each set of collections.
  const slides = useMemo(
    () =>
      isQx
        ? surgerySlides(surgery.data, lowPowerMode ? 2 : 4, Math.random)
        : mixedSlides(surgery.data, course?.data ?? [], talk?.data ?? [], Math.random),
    [isQx, surgery, course, talk, lowPowerMode],
  );

  // These returns stay below useMemo, because hooks must run in the same order on every render. A
  // collection that was not passed counts as loaded.
  if (surgery.loading || course?.loading || talk?.loading) return <BannerSkeleton />;
  if (slides.length === 0) return null;
  // The ids form the key, so a draw with other items or another order mounts Slides afresh and its
  // index starts at 0. Otherwise an index of 3 could outlive a change to two slides, and no dot
  // would be marked.
  return <Slides key={slides.map(({ item }) => item.id).join()} slides={slides} lowPowerMode={lowPowerMode} />;
}

function Slides({ slides, lowPowerMode }: { slides: BannerSlide[]; lowPowerMode: boolean }) {
  const { width } = useWindowDimensions();
  const focused = useIsFocused();
  const [inView, setInView] = useState(0);
  const several = slides.length > 1;

  // The pan starts after 30 points sideways and gives up after 8 up or down, so a mostly vertical
  // drag does not move the carousel.
  return (
    <View role="region" aria-label="Destacados">
      <Carousel
        data={slides}
        itemSize={width}
        style={{ width, height: lowPowerMode ? 420 : 500 }}
        loop={several}
        autoplay={several && focused && !lowPowerMode}
        autoplayInterval={5000}
        onConfigurePanGesture={(pan) => pan.activeOffsetX([-30, 30]).failOffsetY([-8, 8])}
        onSnapToItem={setInView}
        renderItem={({ item, index }) => <Slide slide={item} inView={index === inView} lowPowerMode={lowPowerMode} />}
      />
      <View style={styles.dots}>
        {slides.map(({ item }, index) => (
          <View key={item.id} style={[styles.dot, index === inView && styles.currentDot]} />
        ))}
      </View>
    </View>
  );
}

function BannerSkeleton() {
  return (
    <View style={styles.skeleton}>
      <Skeleton height={300} radius={0} />
      <Skeleton height={12} width="25%" />
      <Skeleton height={28} width="60%" />
      <Skeleton height={10} width="50%" />
      <Skeleton height={10} width="70%" />
      <View style={styles.skeletonButtons}>
        <Skeleton height={44} width="48%" radius={22} />
        <Skeleton height={44} width="48%" radius={22} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", justifyContent: "center", gap: 6, paddingTop: 8, paddingBottom: 24 },
  dot: { width: 8, height: 3, borderRadius: 2, backgroundColor: "rgba(255,255,255,0.25)" },
  currentDot: { width: 28, backgroundColor: "white" },
  skeleton: { alignItems: "center", gap: 12, paddingBottom: 24 },
  skeletonButtons: {
    alignSelf: "stretch",
    flexDirection: "row",
    justifyContent: "space-between",
    paddingHorizontal: 20,
  },
});
