/*
 * Shows a modal that presents the house in three swipeable cards under a page indicator. `page` is
 * the one source for both the pager and the dots, and `turnTo` changes it. The entrance is driven
 * by two shared values that an effect sets off after mounting. The backdrop, the top button, the
 * last card's button and the system's back request all end in `close`, which leaves it to the
 * parent to take the modal away.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useEffect, useState } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { haptic } from "@/platform/haptics";
import { Modal } from "@/platform/Modal";
import { useUser } from "@/session/UserContext";
import { Pager } from "@/ui/Pager";
import { colors } from "@/ui/theme/colors";
import { houseColors } from "../houseLook";
import { PageIndicator } from "./PageIndicator";
import { MemberCard, MottoCard, WelcomeCard } from "./PresentationCards";

/** What the top bar and the tallest card need. A short screen gives up its top margin for it. */
const ROOM_NEEDED = 560;

type Props = { isVisible: boolean; closeModal: () => void };

/** Presents the user's house in three cards. Mount it for each opening, so that it starts on the first. */
export function HouseNewFeature({ isVisible, closeModal }: Props) {
  const { data } = useUser().user;
  const { height } = useWindowDimensions();
  const [page, setPage] = useState(0);
  const opacity = useSharedValue(0);
  const scale = useSharedValue(0.92);
  const entrance = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: scale.get() }] }));

  // The shared values are stable, so this runs on mounting and not again when a page turns. Hiding
  // and showing through `isVisible` alone would not replay it.
  useEffect(() => {
    opacity.set(withTiming(1, { duration: 300, easing: Easing.out(Easing.cubic) }));
    scale.set(withSpring(1, { mass: 1, damping: 20, stiffness: 200 }));
  }, [opacity, scale]);

  function close() {
    haptic("light");
    closeModal();
  }

  function turnTo(next: number) {
    haptic("selection");
    setPage(next);
  }

  const house = data.house.value;
  // Must stay below the hooks, which have to run in the same order on each render, with or without
  // a house.
  if (!house) return null;
  // Themes without colours fall back to black here, not to the pale defaults of the house card,
  // since `main` colours text on white cards.
  const [main, accent] = houseColors(house, [colors.black, colors.black, colors.black]);
  const card = { house, main, accent };
  // Takes 22% of the height, but less when the cards need the room, with 24 points as the floor
  // for the second term. A height of 800 gives min(176, 240) = 176, 700 gives min(154, 140) = 140,
  // and 560 gives min(123.2, 24) = 24.
  const marginTop = Math.min(height * 0.22, Math.max(24, height - ROOM_NEEDED));

  // The dismissing pressable comes first and fills the scroll content, so it lies behind the cards
  // and receives the touches that miss them.
  return (
    <Modal visible={isVisible} transparent statusBarTranslucent animationType="none" onRequestClose={close}>
      <ScrollView alwaysBounceVertical={false} style={styles.backdrop} contentContainerStyle={styles.room}>
        <Pressable role="button" aria-label="Descartar presentación" onPress={close} style={StyleSheet.absoluteFill} />
        <Animated.View style={[styles.area, { marginTop }, entrance]}>
          <View style={styles.topBar}>
            <PageIndicator page={page} count={3} color={main} />
            <Pressable role="button" aria-label="Cerrar" hitSlop={10} onPress={close} style={styles.close}>
              <Ionicons name="close" size={18} color={colors.white} />
            </Pressable>
          </View>
          <Pager index={page} onIndexChange={turnTo}>
            <WelcomeCard {...card} gender={data.gender.value} />
            <MemberCard {...card} />
            <MottoCard {...card} onClose={close} />
          </Pager>
        </Animated.View>
      </ScrollView>
    </Modal>
  );
}

/**
 * `box-none` on the area and the top bar lets touches on their empty parts fall through to the
 * dismissing pressable, while their children still take their own.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: "rgba(0,0,0,0.85)" },
  room: { flexGrow: 1, paddingBottom: 24 },
  area: { gap: 12, pointerEvents: "box-none" },
  topBar: { height: 32, alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  close: { position: "absolute", right: 24, padding: 7, borderRadius: 16, backgroundColor: "rgba(255,255,255,0.18)" },
});
