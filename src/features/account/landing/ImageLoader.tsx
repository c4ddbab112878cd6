/*
 * Runs a slideshow: a timer moves an index through the pictures, and each one starts transparent
 * and fades in once its image has loaded. The caller's props are spread last, so they can replace
 * the source, the size and even the load handler that starts the fade.
 */
import intro from "@assets/images/first/intro.png";
import intro2 from "@assets/images/first/intro2.png";
import intro3 from "@assets/images/first/intro3.png";
import intro4 from "@assets/images/first/intro4.png";
import intro5 from "@assets/images/first/intro5.png";
import { Image, type ImageProps } from "expo-image";
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { useWindowDimensions } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

const PICTURES = [intro, intro2, intro3, intro4, intro5];
const STAY_MS = 3000;
const FADE_MS = 1000;

/** Shows the intro pictures in turn, for as long as its screen is in front. */
export function ImageLoader(props: ImageProps) {
  const [index, setIndex] = useState(0);
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) return;
    // With five pictures, index 4 is followed by (4 + 1) % 5 = 0.
    const timer = setInterval(() => setIndex((shown) => (shown + 1) % PICTURES.length), STAY_MS);
    return () => clearInterval(timer);
  }, [focused]);
  // The key mounts a new picture for each index; without it the opacity would stay at 1 and later
  // pictures would appear without a fade.
  return <FadingPicture key={index} source={PICTURES[index]} {...props} />;
}

function FadingPicture(props: ImageProps) {
  const { width, height } = useWindowDimensions();
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View aria-hidden style={fade}>
      <Image
        contentFit="cover"
        style={{ width, height: height / 3 }}
        onLoad={() => opacity.set(withTiming(1, { duration: FADE_MS }))}
        {...props}
      />
    </Animated.View>
  );
}
