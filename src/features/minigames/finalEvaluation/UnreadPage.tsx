/*
 * Stands in for the intro when the earlier attempts could not be read, and offers to read them
 * again, since the number of the next attempt depends on them.
 */
import { Text } from "react-native";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import type { QuestionSet } from "./questionSet";
import { Emblem, SummaryCard, summaryStyles } from "./SummaryCard";

export function UnreadPage({ set, onRetry }: { set: QuestionSet; onRetry: () => void }) {
  return (
    <SummaryCard emblem={<Emblem good={false} text="!" />} title={set.title}>
      <Text role="alert" style={summaryStyles.error}>
        No pudimos consultar tus intentos anteriores. Revisa tu conexión y vuelve a intentarlo.
      </Text>
      <PrimaryButton label="Reintentar" onPress={onRetry} />
    </SummaryCard>
  );
}
