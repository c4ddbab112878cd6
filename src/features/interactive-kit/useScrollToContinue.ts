import { type RefObject, useLayoutEffect, useRef } from "react";
import type { ScrollView, ScrollViewProps } from "react-native";

/** Enough for the bar and a verdict above it, yet too little to carry off what the learner is reading. */
const FURTHEST = 220;

/** On a small screen the Continue bar comes up below the fold, with nothing to hint at it: the page then moves up. */
export function useScrollToContinue(page: RefObject<ScrollView | null>) {
  const offset = useRef(0);
  const opened = useRef(false);
  const due = useRef(false);

  // Runs after the effects of the page's children, so a bar that is there from the start moves nothing.
  useLayoutEffect(() => {
    opened.current = true;
  }, []);

  const scrollProps: ScrollViewProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onContentSizeChange: () => {
      if (due.current) page.current?.scrollTo({ y: offset.current + FURTHEST });
      due.current = false;
    },
  };
  const announce = () => {
    due.current = opened.current;
  };
  return { scrollProps, announce };
}
