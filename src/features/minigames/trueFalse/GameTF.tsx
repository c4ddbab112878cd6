/*
 * Puts all true-or-false statements on one scrolling page and lets the learner go on once each has
 * a choice. The statements come from the settings, while `useChoices` holds the choices by
 * statement id. Each card gets its own choice and reports a new one back through `choose`, so the
 * cards and the bar read from the same map.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { StyleSheet, Text, View } from "react-native";
import { ContinueBar } from "@/features/interactive-kit/ContinueBar";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { firstText } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { GameTitle } from "@/features/interactive-kit/GameTitle";
import { MiniGameShell } from "@/features/interactive-kit/MiniGameShell";
import { ReviewBanner } from "@/features/interactive-kit/ReviewBanner";
import { Reminder } from "./Reminder";
import { StatementCard } from "./StatementCard";
import { readStatementList } from "./statements";
import { useChoices } from "./useChoices";

export function GameTF({ settings, reviewMode, onNextClick, setChapterCustomData }: MiniGameProps) {
  const statements = readStatementList(settings);
  const { choices, choose } = useChoices(statements, reviewMode, setChapterCustomData);
  // Comparing sizes is enough because ids are distinct and a map holds one entry for each:
  // changing an answer doesn't raise the size. With 3 statements, the bar waits for the third
  // different id. An empty list needs no choice at all, so it doesn't hold the learner up.
  const allAnswered = choices.size === statements.length;

  return (
    <MiniGameShell backgroundColor={settings.backgroundColor || "#F9FAFB"}>
      <ReviewBanner visible={reviewMode} />
      <GameTitle title="Selecciona Verdadero o Falso" subtitle={firstText(settings.title)} />
      {statements.map((statement) => (
        <StatementCard
          key={statement.id}
          statement={statement}
          choice={choices.get(statement.id)}
          disabled={reviewMode}
          onChoose={(choice) => choose(statement, choice)}
        />
      ))}
      <Reminder text={firstText(settings.reminder)} />
      {!allAnswered && statements.length > 2 && (
        <View style={styles.hint}>
          <Text style={styles.hintText}>Haz scroll para ver más</Text>
          <Ionicons aria-hidden name="chevron-down" size={18} color={MINI_COLORS.muted} />
        </View>
      )}
      <ContinueBar visible={allAnswered} onContinue={onNextClick} />
    </MiniGameShell>
  );
}

const styles = StyleSheet.create({
  hint: { alignItems: "center" },
  hintText: { fontSize: 14, fontWeight: "700", color: MINI_COLORS.muted },
});
