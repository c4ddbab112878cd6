/*
 * A vertical scrolling page whose content ends clear of the device's bottom inset, with its scroll
 * view open to the caller through `ref`.
 */
import type { PropsWithChildren, Ref } from "react";
import { ScrollView } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

type Props = PropsWithChildren<{ ref?: Ref<ScrollView> /** The room left under the content. */; foot?: number }>;

export function ScrollPage({ ref, foot = 32, children }: Props) {
  // The two add up: an inset of 34 with the default foot leaves 66.
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView ref={ref} showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom + foot }}>
      {children}
    </ScrollView>
  );
}
