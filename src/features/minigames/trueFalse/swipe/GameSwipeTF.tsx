import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { chapterFields, firstText } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { Reminder } from "../Reminder";
import { readDeck } from "../statements";
import { useChoices } from "../useChoices";
import { deckStyles } from "./deckStyles";
import { SwipeRound } from "./SwipeRound";

export function GameSwipeTF({ settings, title, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const statements = readDeck(settings);
  const { choices, choose } = useChoices(statements, reviewMode, setChapterCustomData);
  const [index, setIndex] = useState(reviewMode ? statements.length : 0);
  const statement = statements[index];

  return (
    <MiniGameShell backgroundColor={settings.backgroundColor || "#D88E1F"}>
      <ReviewBanner visible={reviewMode} />
      <GameTitle title={firstText(chapterFields({ title, settings }).title)} titleStyle={styles.title} />
      {statement ? (
        <SwipeRound
          key={index}
          level={index + 1}
          statement={statement}
          choice={choices.get(statement.id)}
          cardsBehind={statements.length - index - 1}
          onAnswer={(choice) => choose(statement, choice)}
          onNext={() => setIndex(index + 1)}
        />
      ) : (
        <>
          <View style={deckStyles.deck}>
            <View style={deckStyles.card}>
              <Text style={styles.tick}>✓</Text>
              <Text style={deckStyles.text}>¡Listo! Has respondido todas las afirmaciones.</Text>
            </View>
          </View>
          <Reminder text={firstText(settings.reminder)} />
          <ContinueBar onContinue={onNextClick} />
        </>
      )}
    </MiniGameShell>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 22, textAlign: "center", color: "#FFFFFF" },
  tick: { fontSize: 64, fontWeight: "900", color: MINI_COLORS.green },
});
