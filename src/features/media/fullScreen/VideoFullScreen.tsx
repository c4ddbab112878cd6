/*
 * Plays one video over the whole screen in landscape and brings the device back to portrait on the
 * way out. Focus drives the orientation, while the back arrow starts a separate leaving sequence:
 * the player gives way to a loading view, the screen turns, and only then does navigation happen.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useIsFocused } from "expo-router";
import { StatusBar } from "expo-status-bar";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { sleep } from "@/lib/time";
import { useNavigate } from "@/navigation/useNavigate";
import { lockLandscape, portraitUp } from "@/platform/orientation";
import { LoadingView } from "@/ui/loading/LoadingView";
import { colors } from "@/ui/theme/colors";
import { OzmiVideo } from "../player/OzmiVideo";
import { VideoUnavailable } from "../player/VideoUnavailable";
import type { FullScreenInputs } from "./fullScreenInputs";

/** Lets the screen start to turn before the one beneath comes into view. */
const TURN_MS = 50;

export function VideoFullScreen({ video, url, viewedProduct }: FullScreenInputs) {
  const navigate = useNavigate();
  const focused = useIsFocused();
  const insets = useSafeAreaInsets();
  // Goes from false to true once and is not set back, since the screen is on its way out.
  const [leaving, setLeaving] = useState(false);

  // The system's back button, and what a notification opens over the video, skip the leaving state.
  useEffect(() => {
    // The cleanup runs on a loss of focus and on unmount, so each lock to landscape is followed by
    // a return to portrait, whichever way the user left.
    if (!focused) return;
    void lockLandscape();
    return () => void portraitUp();
  }, [focused]);

  useEffect(() => {
    if (!leaving) return;
    // The steps are chained because navigating first would show the screen beneath while it is
    // still in landscape.
    void portraitUp()
      .then(() => sleep(TURN_MS))
      .then(() => navigate.backOr("/(tabs)/downloads"));
  }, [leaving, navigate]);

  // The back arrow sits outside the choice between player and notice, so a missing video can still
  // be left.
  return (
    <View style={[styles.page, { paddingLeft: insets.left, paddingRight: insets.right }]}>
      <StatusBar hidden />
      {leaving ? (
        <LoadingView size="large" color={colors.white} />
      ) : (
        <View style={styles.page}>
          {video ? (
            <OzmiVideo
              video={video}
              VideoFullScreen
              videoView="video"
              url={url}
              viewedProduct={viewedProduct}
              time={viewedProduct?.current_minute ?? 0}
            />
          ) : (
            <VideoUnavailable fullScreen />
          )}
          <Pressable
            role="button"
            aria-label="Volver"
            hitSlop={10}
            onPress={() => setLeaving(true)}
            style={styles.back}
          >
            <Ionicons name="arrow-back" size={24} color={colors.white} />
          </Pressable>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  back: { position: "absolute", top: 20, left: 15, padding: 10, borderRadius: 22, backgroundColor: "rgba(0,0,0,0.5)" },
});
