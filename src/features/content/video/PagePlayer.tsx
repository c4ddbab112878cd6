/*
 * Chooses what stands at the head of a video page: a gate, a notice that there is no video, a
 * plain player, or a player with video and audio tabs. The checks run in that order, so a guest
 * meets the gate even when the item has no stream. The same conditions, together with the chosen
 * tab, decide whether the screen may rotate.
 */
import { useIsFocused } from "expo-router";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import { OzmiVideo } from "@/features/media/player/OzmiVideo";
import { VideoUnavailable } from "@/features/media/player/VideoUnavailable";
import { Event } from "@/platform/analytics";
import { portraitUp, unlockScreenOrientation } from "@/platform/orientation";
import { useUser } from "@/session/UserContext";
import { SegmentedTabControl } from "@/ui/SegmentedTabControl";
import { OzmiBlur } from "@/ui/SignInGate";
import type { VideoDetail } from "./useVideoDetail";
import { VIDEO_KINDS } from "./videoKinds";

const TABS = [
  { id: "video", name: "Video" },
  { id: "audio", name: "Audio" },
] as const;

/** The head of the page: the player, or the gate for a user who may not play yet. */
export function PagePlayer({ detail }: { detail: VideoDetail }) {
  const { kind, item, stream, webPath, viewedProduct } = detail;
  const { userIsLogged, userDataCompleted } = useUser();
  // Signing in is not enough: a user whose data is incomplete stays behind the gate too.
  const gated = !userIsLogged || !userDataCompleted;
  const [tab, setTab] = useState<"video" | "audio">("video");
  // Called before the early returns, as hooks must be, which also means that the gate and the
  // notice hold the screen in portrait.
  useMayTurn(!gated && Boolean(stream) && tab === "video");

  if (gated) return <OzmiBlur productType={kind} />;
  if (!stream) return <VideoUnavailable />;

  // `time` resumes at the stored minute, and is undefined when there is no viewing record.
  const playback = { url: webPath, viewedProduct, time: viewedProduct?.current_minute, rotateVideo: true };
  // Of the three kinds only Webinar has an audio mode, so Surgery and Talk end here without tabs.
  if (!VIDEO_KINDS[kind].hasAudioMode) return <OzmiVideo {...playback} videoView="video" video={stream} />;

  // `||` and not `??`, so that an empty address also counts as no artwork.
  const artwork = getStaticUrlImg(item.banner_mobile_img?.key) || undefined;
  const metadata = { title: item.title ?? undefined, artist: item.doctor ?? undefined, artwork };
  // Only the change to audio is reported; going back to video just sets the tab.
  const choose = (chosen: typeof tab) => {
    setTab(chosen);
    if (chosen === "audio") Event("audio_mode", kind, item.id);
  };
  return (
    <>
      <OzmiVideo
        {...playback}
        videoView="video"
        video={{ uri: stream, metadata }}
        audioMode={tab === "audio"}
        audioImage={artwork}
        audioTitle={item.title}
        audioSubtitle={item.doctor}
      />
      <SegmentedTabControl tabs={TABS} activeTab={tab} onChange={choose} style={styles.tabs} />
    </>
  );
}

/** The screen follows the device only while there is a picture to fill it with. */
function useMayTurn(mayTurn: boolean) {
  // An unfocused screen leaves the orientation alone, since another screen may have set it. On
  // regaining focus the effect runs again and restores the mode that fits the current tab.
  const focused = useIsFocused();
  useEffect(() => {
    if (focused) void (mayTurn ? unlockScreenOrientation() : portraitUp());
  }, [focused, mayTurn]);
}

const styles = StyleSheet.create({ tabs: { marginHorizontal: 16, marginTop: 12 } });
