import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import { useSharedValue, withTiming } from "react-native-reanimated";

export type Side = "left" | "right";

const SLIDE = 200;

export type SidePanels = ReturnType<typeof useSidePanels>;

/** Which panel is open, which rail entry both of them hold, and where the panels and the video stand. */
export function useSidePanels() {
  const [activeSidebar, setActiveSidebar] = useState<Side | null>(null);
  const [indexTab, setIndexTab] = useState(0);
  const fadeAnim = useSharedValue(0);
  const opacityLeft = useSharedValue(0);
  const opacityRight = useSharedValue(0);
  const leftContainer = useSharedValue(-SLIDE);
  const rightContainer = useSharedValue(SLIDE);

  useEffect(() => {
    const to = (value: number) => withTiming(value, { duration: 300 });
    const left = activeSidebar === "left";
    const right = activeSidebar === "right";
    fadeAnim.set(to(left ? SLIDE : right ? -SLIDE : 0));
    opacityLeft.set(to(left ? 1 : 0));
    opacityRight.set(to(right ? 1 : 0));
    leftContainer.set(to(left ? 0 : -SLIDE));
    rightContainer.set(to(right ? 0 : SLIDE));
  }, [activeSidebar, fadeAnim, opacityLeft, opacityRight, leftContainer, rightContainer]);

  return {
    activeSidebar,
    containerOpen: activeSidebar !== null,
    indexTab,
    setIndexTab,
    // Named for where the video goes, which is away from the panel that opens.
    toRight: () => setActiveSidebar("left"),
    toLeft: () => setActiveSidebar("right"),
    toCenter: () => {
      // A closed panel stays mounted, so its field would keep the keyboard up, over a question too.
      Keyboard.dismiss();
      setActiveSidebar(null);
    },
    /** The video's sideways offset. */
    fadeAnim,
    opacityLeft,
    opacityRight,
    leftContainer,
    rightContainer,
  };
}
