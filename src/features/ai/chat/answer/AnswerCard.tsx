/*
 * Draws one answer as a card: its text, then references, videos and follow-up questions, each only
 * if there are some. The text lives in a component of its own that reads the live content, which
 * keeps the lists around it out of the redraws while pieces stream in. Taps on chips and
 * references leave through the handlers; only copying is done here.
 */
import { Pressable, StyleSheet, Text, View } from "react-native";
import type { TalyxReference } from "@/backend/ai/references";
import { copyText } from "@/platform/clipboard";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { Icon, type IconName } from "../../Icon";
import { aiCard, aiColors, overline } from "../../look";
import type { AnswerData, TalyxChatMessage } from "../../storage/chatRecords";
import { TalyxThinkingOrb } from "../../wave/TalyxThinkingOrb";
import { TalyxReferenceCards } from "../references/TalyxReferenceCards";
import { useMessageContent } from "../state/liveText";
import { VideoSuggestions } from "../videos/VideoSuggestions";
import { ANSWER_PADDING, AnswerSection } from "./AnswerSection";
import { markdownStyles } from "./markdownStyles";
import { type OnRefPress, renderTextWithRefs } from "./renderTextWithRefs";
import { TalyxStreamingMarkdown } from "./TalyxStreamingMarkdown";

/**
 * ChatMessage and Conversation build their own props on this type, so a handler added here must be
 * passed all the way down from Conversation.
 */
export interface AnswerHandlers {
  onFollowupPress: (question: string) => void;
  /**
   * The content is the text on show at the moment of the tap, which may still be growing.
   */
  onListenPress: (messageId: string, content: string) => void;
  onRefPress: OnRefPress;
}

type Props = AnswerHandlers & { item: TalyxChatMessage; metadata: AnswerData | undefined; isStreaming: boolean };

export function AnswerCard({ item, metadata, isStreaming, onFollowupPress, onListenPress, onRefPress }: Props) {
  // Covers both a message without metadata and metadata that lacks one of the lists. The defaults
  // replace undefined only, not null.
  const { references = [], videos = [], followups = [] } = metadata ?? {};
  return (
    <View role="article" aria-label="Respuesta" aria-busy={isStreaming} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.dot} />
        <Text style={styles.name}>OzmiIA</Text>
      </View>
      <AnswerText {...{ item, references, isStreaming, onListenPress, onRefPress }} />
      {references.length > 0 && <TalyxReferenceCards refs={references} onRefPress={onRefPress} />}
      {videos.length > 0 && <VideoSuggestions item={videos} />}
      {followups.length > 0 && (
        <AnswerSection icon="compass-outline" title="Sigue explorando">
          {followups.map((question, index) => (
            <Chip key={index} icon="arrow-right" text={question} onPress={() => onFollowupPress(question)} />
          ))}
        </AnswerSection>
      )}
    </View>
  );
}

/**
 * References come in already defaulted to a list, which is why metadata itself is left out.
 */
type TextProps = Omit<Props, "metadata" | "onFollowupPress"> & { references: TalyxReference[] };

/** The only part of the chat that a streamed piece redraws. */
function AnswerText({ item, references, isStreaming, onListenPress, onRefPress }: TextProps) {
  const content = useMessageContent(item);
  // Without references there is nothing to link to, so no rule is passed and a marker such as [1]
  // stays plain text.
  const renderText =
    references.length > 0 ? (text: string) => renderTextWithRefs(text, references, onRefPress) : undefined;
  // There are three cases. Empty content shows the orb while streaming and nothing once streaming
  // is over. With the first piece of text the two chips take the orb's place, so listening and
  // copying work before the answer is complete and take the text so far.
  return (
    <>
      <TalyxStreamingMarkdown {...{ content, markdownStyles, renderText, isStreaming }} />
      {content ? (
        <View style={styles.row}>
          <Chip icon="volume-high" text="Escuchar" onPress={() => onListenPress(item.id, content)} />
          <Chip icon="content-copy" text="Copiar" onPress={() => copyText(content)} />
        </View>
      ) : (
        isStreaming && <TalyxThinkingOrb />
      )}
    </>
  );
}

/**
 * Serves both the actions under the text and the follow-up questions. Its text may shrink, so a
 * long question wraps inside the card.
 */
function Chip({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={text}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <Icon name={icon} size={15} />
      <Text style={styles.chipText}>{text}</Text>
    </Pressable>
  );
}

/**
 * The padding is a shared constant because the sideways lists inside must undo exactly this much
 * to reach the card's edge. Hiding the overflow then clips them to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { ...aiCard, gap: 12, padding: ANSWER_PADDING, borderRadius: 22, overflow: "hidden" },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: aiColors.accent },
  name: { ...overline, color: colors.textMuted },
  chip: {
    ...aiCard,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 16,
  },
  pressed: { backgroundColor: aiColors.pressed },
  chipText: { ...textStyles.label, flexShrink: 1, fontSize: 13, lineHeight: 18, color: aiColors.textSoft },
});
