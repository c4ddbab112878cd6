import { Image } from "expo-image";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import type { SuggestedVideo } from "@/backend/ai/suggestedVideos";
import { productRoute } from "@/navigation/productRoutes";
import { useNavigate } from "@/navigation/useNavigate";
import { haptic } from "@/platform/haptics";
import { useUser } from "@/session/UserContext";
import { textStyles } from "@/ui/theme/text";
import { useRequest } from "@/ui/useRequest";
import { aiColors } from "../../look";
import { type PressSpring, SpringPressable } from "../../SpringPressable";
import { ANSWER_PADDING, AnswerSection } from "../answer/AnswerSection";
import { loadVideoCards, type VideoCard } from "./videoCards";

const FIRM = { stiffness: 950, damping: 61 };
const SPRING: PressSpring = { scale: 0.97, press: FIRM, release: FIRM };

/** The catalog videos that an answer suggests. It shows once all of them have been looked up. */
export function VideoSuggestions({ item }: { item: SuggestedVideo[] }) {
  const navigate = useNavigate();
  const { userIsLogged } = useUser();
  const videos = userIsLogged ? item : [];
  const { outcome } = useRequest(() => loadVideoCards(videos), JSON.stringify(videos));

  function open({ kind, id }: VideoCard) {
    haptic("light");
    navigate.open(productRoute(kind, id));
  }

  if (outcome.status !== "loaded" || outcome.value.length === 0) return null;

  return (
    <AnswerSection icon="play-circle-outline" title="Sugerencias y Referencias">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.cards}
      >
        {outcome.value.map((card, index) => (
          <SpringPressable
            key={index}
            spring={SPRING}
            aria-label={`Video: ${card.title}`}
            onPress={() => open(card)}
            style={styles.card}
          >
            <View style={styles.frame}>
              {card.picture ? <Image source={card.picture} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
            </View>
            <Text numberOfLines={1} style={[textStyles.label, styles.title]}>
              {card.title}
            </Text>
          </SpringPressable>
        ))}
      </ScrollView>
    </AnswerSection>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: -ANSWER_PADDING },
  cards: { gap: 10, paddingHorizontal: ANSWER_PADDING },
  card: { width: 200, gap: 6 },
  frame: {
    aspectRatio: 16 / 9,
    borderRadius: 12,
    borderCurve: "continuous",
    overflow: "hidden",
    backgroundColor: aiColors.pressed,
  },
  title: { fontSize: 13 },
});
