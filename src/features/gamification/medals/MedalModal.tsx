/*
 * Presents a medal as a two-sided card over a dimmed backdrop, the picture and threshold on the
 * front and the description on the back. Both faces stay mounted, one on top of the other, and
 * share one angle that a spring drives between 0 and 180. A turned flag goes along with it and
 * decides which face takes touches and is read aloud. The backdrop, either close button and the
 * system's back action all end in closeModal.
 */
import medalsPicture from "@assets/images/Medal/medals.png";
import Ionicons from "@expo/vector-icons/Ionicons";
import { Image } from "expo-image";
import { type ReactNode, useState } from "react";
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import type { MedalItem } from "@/backend/user/profileRecords";
import { Modal } from "@/platform/Modal";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MedalPicture } from "./MedalPicture";

const CARD_HEIGHT = 460;
/**
 * Damping that just avoids overshoot would be twice the square root of 110, about 21, so at 15 the
 * card swings slightly past its end before settling.
 */
const TURN = { mass: 1, stiffness: 110, damping: 15 };

type Props = { isVisible: boolean; closeModal: () => void; item: MedalItem };

/**
 * The card comes after the backdrop so that it lies on top, and touches on it do not close the
 * modal.
 */
export function MedalModal({ isVisible, closeModal, item }: Props) {
  return (
    <Modal visible={isVisible} transparent statusBarTranslucent animationType="fade" onRequestClose={closeModal}>
      <Pressable role="button" aria-label="Descartar medalla" onPress={closeModal} style={styles.backdrop} />
      <TurningCard medal={item} onClose={closeModal} />
    </Modal>
  );
}

function TurningCard({ medal, onClose }: { medal: MedalItem; onClose: () => void }) {
  const { height } = useWindowDimensions();
  const [turned, setTurned] = useState(false);
  const angle = useSharedValue(0);

  // The flag flips at once while the angle follows, so the coming face is active before the spring
  // ends. The second turn goes back to 0 rather than on to 360.
  function turnOver() {
    angle.set(withSpring(turned ? 0 : 180, TURN));
    setTurned(!turned);
  }

  const face = { angle, onTurn: turnOver, onClose };
  const title = (
    <View>
      <Text style={styles.kind}>Medalla</Text>
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
        {medal.name}
      </Text>
    </View>
  );

  // Sits a quarter down the window, but higher where 460 plus a margin of 16 would not fit. A
  // height of 800 gives min(200, 324) = 200, 600 gives min(150, 124) = 124, and 400 gives 0, since
  // the top must not be negative.
  return (
    <View style={[styles.card, { top: Math.min(height * 0.25, Math.max(0, height - CARD_HEIGHT - 16)) }]}>
      <Face {...face} offset={0} isUp={!turned}>
        {title}
        <MedalPicture medal={medal} size={250} />
        <View>
          <Text style={styles.congratulations}>¡Muchas felicidades!</Text>
          <Text style={styles.prose}>Para obtener esta medalla viste más de</Text>
          <Text style={[styles.prose, styles.threshold]}>{`${medal.finishedTotalContent ?? 0} contenidos`}</Text>
        </View>
      </Face>
      <Face {...face} offset={180} isUp={turned}>
        <View style={styles.stripe}>
          <Image source={medalsPicture} contentFit="contain" style={styles.medals} />
        </View>
        <View style={styles.story}>
          {title}
          <Text style={[styles.prose, styles.description]}>{medal.description}</Text>
        </View>
      </Face>
    </View>
  );
}

type FaceProps = {
  angle: SharedValue<number>;
  /** How far this face is turned from the front, in degrees. */
  offset: number;
  isUp: boolean;
  onTurn: () => void;
  onClose: () => void;
  children: ReactNode;
};

function Face({ angle, offset, isUp, onTurn, onClose, children }: FaceProps) {
  // At angle 0 the faces stand at 0 and -180 degrees, at 180 they stand at 180 and 0, so just one
  // looks forward at rest. Perspective comes first so that it applies to the rotation.
  const turn = useAnimatedStyle(() => ({
    transform: [{ perspective: 1000 }, { rotateY: `${angle.get() - offset}deg` }],
  }));
  // A hidden back side is merely not drawn. The later face would still lie over the first and
  // catch its touches, hence the style without pointer events for the face that is down.
  return (
    <Animated.View aria-hidden={!isUp} style={[styles.face, !isUp && styles.down, turn]}>
      {/* Around the pressable, since nothing scrolls inside one on a phone. */}
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.room}>
        <Pressable role="button" accessibilityHint="Voltea la medalla" onPress={onTurn} style={styles.content}>
          {children}
        </Pressable>
      </ScrollView>
      <Pressable role="button" aria-label="Cerrar" hitSlop={12} onPress={onClose} style={styles.close}>
        <Ionicons name="close" size={26} color="#8A0000" />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: "absolute", inset: 0, backgroundColor: "rgba(0,0,0,0.5)" },
  card: { position: "absolute", alignSelf: "center", width: 310, height: CARD_HEIGHT },
  face: {
    position: "absolute",
    inset: 0,
    borderRadius: 24,
    overflow: "hidden",
    backfaceVisibility: "hidden",
    backgroundColor: colors.mist,
  },
  down: { pointerEvents: "none" },
  room: { flexGrow: 1 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "space-between", paddingVertical: 22 },
  close: { position: "absolute", top: 12, right: 12 },
  kind: { fontFamily: fonts.display, fontSize: 18, lineHeight: 20, textAlign: "center", color: colors.grey },
  name: { maxWidth: 270, fontFamily: fonts.display, fontSize: 40, textAlign: "center", color: colors.black },
  congratulations: { fontFamily: fonts.display, fontSize: 24, textAlign: "center", color: colors.black },
  prose: { fontFamily: fonts.light, fontSize: 14, lineHeight: 21, textAlign: "center", color: colors.black },
  threshold: { fontFamily: fonts.bold, fontSize: 16 },
  stripe: { alignSelf: "stretch", alignItems: "center", marginTop: 26, paddingVertical: 8, backgroundColor: "white" },
  medals: { width: 260, height: 100 },
  story: { flexGrow: 1, justifyContent: "center", gap: 12, paddingHorizontal: 26, paddingBottom: 20 },
  description: { fontSize: 16, lineHeight: 24 },
});
