/*
 * Draws one row of the chat: a user's message as a bubble on the right, any other role as an
 * AnswerCard. The row is memoised, so it is skipped while its props keep the same identity.
 */
import { memo } from "react";
import { StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import { keepsLayout } from "@/platform/keepsLayout";
import { textStyles } from "@/ui/theme/text";
import { aiColors } from "../look";
import type { AnswerData, TalyxChatMessage } from "../storage/chatRecords";
import { AnswerCard, type AnswerHandlers } from "./answer/AnswerCard";

type Props = AnswerHandlers & {
  item: TalyxChatMessage;
  /**
   * Undefined while nothing is stored for this message; AnswerCard then treats its lists as empty.
   */
  metadata: AnswerData | undefined;
  index: number;
  isStreaming: boolean;
};

/**
 * Rows enter 28 ms apart, capped at 180: row 3 waits 84 ms, and row 7 would wait 196 but gets 180.
 * Without the cap, row 50 would stay hidden for 1.4 seconds. The index serves this delay only, so
 * it is kept out of what goes on to AnswerCard.
 */
export const ChatMessage = memo(function ChatMessage({ index, ...props }: Props) {
  return (
    <Animated.View entering={FadeInDown.delay(Math.min(28 * index, 180)).duration(240)} style={keepsLayout}>
      <View style={styles.row}>
        {props.item.role === "user" ? (
          <View style={styles.question}>
            <Text selectable style={[textStyles.label, styles.questionText]}>
              {props.item.content}
            </Text>
          </View>
        ) : (
          <AnswerCard {...props} />
        )}
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  row: { paddingTop: 14 },
  question: {
    alignSelf: "flex-end",
    maxWidth: "86%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    borderBottomRightRadius: 6,
    borderWidth: 1,
    borderColor: aiColors.accentLine,
    backgroundColor: aiColors.accentTint,
  },
  questionText: { fontSize: 15, lineHeight: 21 },
});
