/*
 * Shows the welcome while the chat is empty and the list of messages afterwards, with a ChatHeader
 * on top of both. Messages, their extra data and the streaming flag come from the chat context,
 * the document names from the documents context. Suggested and follow-up questions both leave
 * through onAsk, while a tapped reference opens its own route from here.
 */
import { FlatList, ScrollView, StyleSheet, Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { textStyles } from "@/ui/theme/text";
import { aiColors, overline } from "../look";
import { RoundButton } from "../RoundButton";
import { useTalyxDocuments } from "../sources/state/TalyxDocumentsContext";
import type { AnswerHandlers } from "./answer/AnswerCard";
import type { OnRefPress } from "./answer/renderTextWithRefs";
import { ChatHeader } from "./ChatHeader";
import { ChatMessage } from "./ChatMessage";
import { ChatWelcome } from "./ChatWelcome";
import { referenceParams } from "./references/referenceSheet";
import { useTalyxChat } from "./state/TalyxChatContext";
import type { Question } from "./suggestedQuestions";

type Props = Pick<AnswerHandlers, "onListenPress"> & {
  questions: Question[];
  /** Lets the end scroll clear of the composer. */
  bottomSpace: number;
  onAsk: (question: string) => void;
  /**
   * Called when the user starts to drag; the chat screen uses it to dismiss the keyboard.
   */
  onDrag: () => void;
};

/** The messages, or the welcome while there are none. It never scrolls by itself. */
export function Conversation({ questions, bottomSpace, onAsk, onListenPress, onDrag }: Props) {
  const navigate = useNavigate();
  const { messages, messageData, isStreaming, clearChat } = useTalyxChat();
  const names = useTalyxDocuments().activeDocuments.map(({ name }) => name);
  // Shared by the ScrollView and the FlatList so that both states scroll alike. "handled" lets a
  // button take a tap while the keyboard is open; otherwise the first tap would only close the
  // keyboard.
  const scrolling = {
    keyboardShouldPersistTaps: "handled",
    onScrollBeginDrag: onDrag,
    showsVerticalScrollIndicator: false,
    contentContainerStyle: { ...styles.content, paddingBottom: bottomSpace },
  } as const;

  // The index counts from 0, although the marker in the text counts from 1. The whole list goes
  // along with it, not just the tapped reference.
  const openReference: OnRefPress = (references, index) =>
    navigate.open({ pathname: "/talyx-reference", params: referenceParams(references, index) });

  // This return must stay below the hooks, since React needs them to run in the same order whether
  // or not there are messages.
  if (messages.length === 0) {
    return (
      <ScrollView {...scrolling}>
        <ChatHeader activeDocumentNames={names} isStreaming={isStreaming} />
        <ChatWelcome questions={questions} onAsk={onAsk} />
      </ScrollView>
    );
  }

  // Built as an element, not as an inline component, which React would take for a new type on each
  // render and mount again, replaying the header's entrance. The clear button appears from the
  // second message on.
  const header = (
    <>
      <ChatHeader compact activeDocumentNames={names} isStreaming={isStreaming} />
      <View style={styles.toolbar}>
        <View style={styles.titles}>
          <Text style={overline}>Conversación</Text>
          <Text role="heading" style={[textStyles.strong, styles.title]}>
            Tus preguntas y respuestas
          </Text>
        </View>
        {messages.length > 1 && (
          <RoundButton icon="broom" label="Limpiar chat" color={aiColors.textSoft} onPress={clearChat} />
        )}
      </View>
    </>
  );

  // A windowSize of 7 keeps the visible screen and about three more on either side mounted. Only
  // the last row can count as streaming: with six messages that is index 5, and the earlier
  // answers stay in their finished look.
  return (
    <FlatList
      {...scrolling}
      data={messages}
      keyExtractor={({ id }) => id}
      initialNumToRender={4}
      windowSize={7}
      scrollEventThrottle={100}
      ListHeaderComponent={header}
      renderItem={({ item, index }) => (
        <ChatMessage
          item={item}
          metadata={messageData[item.id]}
          index={index}
          isStreaming={isStreaming && index === messages.length - 1}
          onFollowupPress={onAsk}
          onListenPress={onListenPress}
          onRefPress={openReference}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 8 },
  toolbar: { flexDirection: "row", alignItems: "center", paddingTop: 16 },
  titles: { flex: 1, gap: 2 },
  title: { fontSize: 17 },
});
