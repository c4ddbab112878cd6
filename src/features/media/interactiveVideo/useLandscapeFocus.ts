import { useIsFocused, useNavigation } from "expo-router";
import { useEffect, useState } from "react";
import { lockLandscape, portraitUp } from "@/platform/orientation";

type Navigator = { setOptions(options: object): void; getParent(): Navigator | undefined };

/** A back swipe on any enclosing navigator would take a drag of the slider or of a card for its own. */
function setChrome(screen: Navigator, shown: boolean) {
  screen.setOptions({ headerShown: shown, gestureEnabled: shown });
  for (let parent = screen.getParent(); parent; parent = parent.getParent()) {
    parent.setOptions({ gestureEnabled: shown });
  }
}

/** Holds the screen in landscape, without header or back swipe, while it has focus. True once it has turned. */
export function useLandscapeFocus(): boolean {
  const navigation = useNavigation<Navigator>();
  const focused = useIsFocused();
  const [ready, setReady] = useState(false);

  useEffect(() => {
    if (!focused) return;
    let wanted = true;
    setChrome(navigation, false);
    void lockLandscape().then(() => wanted && setReady(true));
    return () => {
      wanted = false;
      setReady(false);
      setChrome(navigation, true);
      void portraitUp();
    };
  }, [focused, navigation]);

  return ready;
}
