import { Children, type ReactNode, useEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";

type Props = {
  index: number;
  /** Called once for each page that a swipe brings in, never for a change of `index`. */
  onIndexChange: (index: number) => void;
  /** Give it `flex: 1` or a height for pages that scroll; otherwise it is as tall as its tallest page. */
  style?: StyleProp<ViewStyle>;
  /** One child for each page. */
  children: ReactNode;
};

export function Pager({ index, onIndexChange, style, children }: Props) {
  const pages = Children.toArray(children);
  const window = useWindowDimensions();
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const width = measuredWidth || window.width;
  const scroller = useRef<ScrollView>(null);
  const laidOutWidth = useRef(0);
  const knownIndex = useRef(index);
  /** While the pager scrolls by itself, the pages that it passes are not the user's choice. */
  const steering = useRef(index !== 0);

  useEffect(() => {
    if (index === knownIndex.current) return;
    knownIndex.current = index;
    steering.current = true;
    scroller.current?.scrollTo({ x: index * width, animated: true });
  }, [index, width]);

  // Browsers do not say when a swipe has come to rest, so the page is read from the offset as it moves.
  const follow = ({ contentOffset, layoutMeasurement }: NativeScrollEvent) => {
    // A browser reports a scroll once more after it ends, and reads 0 if the pager has left the page by then.
    if (layoutMeasurement.width === 0) return;
    const nearest = Math.min(pages.length - 1, Math.max(0, Math.round(contentOffset.x / width)));
    if (nearest === knownIndex.current) steering.current = false;
    else if (!steering.current) {
      knownIndex.current = nearest;
      onIndexChange(nearest);
    }
  };

  const keepPageInView = (contentWidth: number) => {
    if (contentWidth === laidOutWidth.current) return;
    laidOutWidth.current = contentWidth;
    scroller.current?.scrollTo({ x: knownIndex.current * width, animated: false });
  };

  const yieldToFinger = () => {
    steering.current = false;
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={(event) => follow(event.nativeEvent)}
      onScrollBeginDrag={yieldToFinger}
      onTouchMove={yieldToFinger}
      onLayout={(event) => setMeasuredWidth(event.nativeEvent.layout.width)}
      onContentSizeChange={keepPageInView}
      style={[styles.pager, style]}
    >
      {pages.map((page, position) => (
        <View key={position} aria-hidden={position !== index} style={[styles.page, { width }]}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pager: { width: "100%" },
  page: { flexGrow: 1, flexShrink: 1 },
});
