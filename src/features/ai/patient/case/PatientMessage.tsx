/*
 * Draws one message of the interview: the user's question as plain text on the right, the
 * patient's reply as Markdown on the left. A reply passes through three looks: typing dots while
 * nothing has arrived, the growing text while it streams, and then the finished text, folded if it
 * is long.
 */
import { memo, useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import Animated, { FadeInDown } from "react-native-reanimated";
import { Markdown } from "@/ui/markdown/Markdown";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useMessageContent } from "../../chat/state/liveText";
import { Icon } from "../../Icon";
import { aiCard, aiColors, overline } from "../../look";
import type { TalyxChatMessage } from "../../storage/chatRecords";
import { signal } from "../caseTables";
import { collapsedReply } from "../caseTexts";
import { patientMarkdown, patientStyles } from "../look";
import { TypingDots } from "./TypingDots";

type Props = { item: TalyxChatMessage; isStreaming: boolean };

/**
 * Memoised so that a reply growing at the end of the list doesn't redraw the other rows. This
 * works as long as unchanged messages keep the same item object.
 */
export const PatientMessage = memo(function PatientMessage({ item, isStreaming }: Props) {
  return (
    <Animated.View entering={FadeInDown.duration(200)} style={styles.message}>
      {item.role === "user" ? (
        <View style={[styles.bubble, styles.question]}>
          <Text selectable style={styles.questionText}>
            {item.content}
          </Text>
        </View>
      ) : (
        <Reply item={item} isStreaming={isStreaming} />
      )}
    </Animated.View>
  );
});

function Reply({ item, isStreaming }: Props) {
  // The reply's text is read through this hook and not from item.content, so what follows has to
  // use text.
  const text = useMessageContent(item);
  // Starts folded, but this has no effect until there is an opening to fold to.
  const [collapsed, setCollapsed] = useState(true);
  // Null while streaming, so the text is seen whole as it grows and has no toggle. Once finished,
  // a reply of 300 characters shows its first 260 and "Leer más", while one of 200 gives null
  // again and stays whole. A finished reply without text is drawn as a single space.
  const opening = isStreaming ? null : collapsedReply(text);

  return (
    <View
      role="article"
      aria-label="Respuesta del paciente"
      aria-busy={isStreaming}
      style={[styles.bubble, styles.reply]}
    >
      <View style={styles.labelRow}>
        <View style={[styles.dot, { backgroundColor: signal.amber }]} />
        <Text style={styles.label}>Paciente</Text>
        {isStreaming && text !== "" && <View style={[styles.dot, { backgroundColor: aiColors.accent }]} />}
      </View>
      {isStreaming && text === "" ? (
        <TypingDots />
      ) : (
        <Markdown fromStrangers text={(collapsed && opening) || text || " "} styles={patientMarkdown} />
      )}
      {opening !== null && (
        <Pressable role="button" hitSlop={10} onPress={() => setCollapsed(!collapsed)} style={styles.labelRow}>
          <Text style={styles.toggle}>{collapsed ? "Leer más" : "Menos"}</Text>
          <Icon name={collapsed ? "chevron-down" : "chevron-up"} size={16} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { paddingTop: 12 },
  bubble: { maxWidth: "88%", paddingHorizontal: 14, paddingVertical: 10, borderRadius: 18 },
  question: { alignSelf: "flex-end", borderBottomRightRadius: 6, backgroundColor: aiColors.accent },
  questionText: { ...textStyles.label, fontSize: 15, lineHeight: 21, color: colors.black },
  reply: { ...aiCard, alignSelf: "flex-start", gap: 6, borderBottomLeftRadius: 6 },
  labelRow: { ...patientStyles.row, gap: 6, alignSelf: "flex-start" },
  label: { ...overline, fontSize: 10, color: signal.amber },
  dot: { width: 6, height: 6, borderRadius: 3 },
  toggle: { ...textStyles.label, fontSize: 13, color: aiColors.accent },
});
