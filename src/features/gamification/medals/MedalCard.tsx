/*
 * Shows a medal as a pressable card in one of three states: locked, new or claimed. Locked cards
 * hide the name, blur the picture and cannot be pressed. Pressing another opens the medal's modal,
 * and for a new one also claims it; a successful claim marks the medal in the profile, from where
 * the card is rendered anew without its badge.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import type { MedalItem } from "@/backend/user/profileRecords";
import { ScalePressable } from "@/ui/press/ScalePressable";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { MedalModal } from "./MedalModal";
import { MedalPicture } from "./MedalPicture";
import { useMedalClaim } from "./useMedals";

type Props = {
  medal: MedalItem;
  /** Locked: the user has not finished enough items for it. */
  isBlur: boolean;
  version: "large" | "small";
};

export function MedalCard({ medal, isBlur, version }: Props) {
  const [isOpen, setOpen] = useState(false);
  const claim = useMedalClaim(medal);
  // Earned but not yet claimed. Until a claim succeeds the medal stays new, so the next press
  // tries again.
  const isNew = !medal.haveMedal && !isBlur;
  const small = version === "small";

  // Opens first and does not wait for the claim, so a slow or failed request does not hold back
  // the modal.
  function open() {
    setOpen(true);
    if (isNew) claim();
  }

  // The modal is mounted only while open, so each opening starts on the medal's front.
  return (
    <>
      <ScalePressable
        aria-label={isBlur ? "Medalla bloqueada" : `Medalla ${medal.name ?? ""}${isNew ? ", nueva" : ""}`}
        disabled={isBlur}
        pressedScale={0.96}
        onPress={open}
        style={[styles.card, small ? styles.small : styles.large]}
      >
        <MedalPicture medal={medal} size={80} blurred={isBlur} />
        {!small && <Text style={styles.kind}>Medalla</Text>}
        <Text numberOfLines={2} style={[styles.name, small && styles.smallName]}>
          {isBlur ? "???" : medal.name}
        </Text>
        {isNew && (
          <View style={styles.badge}>
            <Text style={[styles.badgeText, small && styles.smallBadgeText]}>Nueva</Text>
          </View>
        )}
      </ScalePressable>
      {isOpen && <MedalModal isVisible item={medal} closeModal={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center", paddingHorizontal: 4, paddingBottom: 10, borderRadius: 16 },
  large: { flexGrow: 1, paddingTop: 18, backgroundColor: colors.white, boxShadow: "0 1px 6px rgba(0,0,0,0.12)" },
  small: { width: 96, paddingTop: 12, backgroundColor: colors.black },
  kind: { marginTop: 6, fontFamily: fonts.display, fontSize: 13, lineHeight: 15, color: colors.grey },
  name: { fontFamily: fonts.display, fontSize: 19, lineHeight: 22, textAlign: "center", color: colors.black },
  smallName: { marginTop: 6, fontSize: 16, color: colors.white },
  badge: {
    position: "absolute",
    top: 5,
    paddingHorizontal: 9,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: "#00E591",
  },
  badgeText: { fontFamily: fonts.bold, fontSize: 11, color: colors.black },
  smallBadgeText: { fontSize: 9 },
});
