/*
 * Presents the assigned house by name and picture, with confetti above the page. From here the
 * user either opens HouseNewFeature over the screen or goes back to HOME.
 */
import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { getStaticUrlImg } from "@/backend/storage/addresses";
import type { House } from "@/backend/user/profileRecords";
import { HOME } from "@/navigation/routes";
import { useNavigate } from "@/navigation/useNavigate";
import { lazySkia } from "@/platform/lazySkia";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { HouseNewFeature } from "../house/cards/HouseNewFeature";
import { SurveyButton, SurveyLink, SurveyPage } from "./SurveyPage";

/**
 * The dynamic import keeps the confetti module from loading together with this screen. The promise
 * gives the component itself, because the module has a named export and no default one.
 */
const HouseConfetti = lazySkia(() => import("./HouseConfetti").then((module) => module.HouseConfetti));

export function HouseResult({ house }: { house: House }) {
  const navigate = useNavigate();
  // HouseNewFeature is mounted only while this is true, so it starts with fresh state each time it
  // is opened.
  const [presenting, setPresenting] = useState(false);
  // The house may have no image, and the picture is drawn only when this gives a non-empty
  // address.
  const picture = getStaticUrlImg(house.houseImg?.key);

  // The sky comes after the page so that it is drawn on top, and its pointerEvents of none lets
  // touches reach the buttons below. An empty theme is passed as undefined, which leaves the
  // colours to the confetti library instead of giving it an empty list.
  return (
    <>
      <SurveyPage>
        <View style={styles.house}>
          <Text style={styles.lead}>Tu casa es:</Text>
          <Text role="heading" style={styles.name}>
            {house.name}
          </Text>
          {!!picture && <Image source={picture} contentFit="contain" style={styles.picture} />}
        </View>
        <SurveyButton text="Conocer más" onPress={() => setPresenting(true)} />
        <SurveyLink text="Volver al menu" onPress={() => navigate.backTo(HOME)} />
      </SurveyPage>
      <View aria-hidden style={styles.sky}>
        <HouseConfetti colors={house.theme?.length ? house.theme : undefined} />
      </View>
      {presenting && <HouseNewFeature isVisible closeModal={() => setPresenting(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  house: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 8, paddingBottom: 24 },
  lead: { ...textStyles.body, fontSize: 20, color: colors.textMuted },
  name: { ...textStyles.title, fontSize: 36, textAlign: "center" },
  picture: { width: 270, height: 270, marginTop: 20 },
  sky: { position: "absolute", inset: 0, overflow: "hidden", pointerEvents: "none" },
});
