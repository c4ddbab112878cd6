import { useRef } from "react";
import type { View } from "react-native";
import { type KeyboardAwareScrollViewRef, KeyboardController } from "react-native-keyboard-controller";

const MARGIN = 16;

/** Scrolls a page to one of the views in its column. Give each its ref. */
export function useBringIntoView() {
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  const column = useRef<View>(null);

  async function bringIntoView(view: View | null | undefined) {
    // The page scrolls by itself while the keyboard leaves, which would undo a scroll begun any sooner.
    await KeyboardController.dismiss();
    if (!column.current) return;
    view?.measureLayout(column.current, (_, top) => page.current?.scrollTo({ y: top - MARGIN, animated: true }));
  }

  return { page, column, bringIntoView };
}
