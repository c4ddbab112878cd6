/*
 * Puts the chat pane together: a glow behind, the conversation, and the composer docked over its
 * lower end. The controller hook supplies the state and the handlers, which this screen only hands
 * out. The dock's distance from the bottom goes to both the dock and the conversation, so the two
 * move together when the keyboard opens.
 */
import { LinearGradient } from "expo-linear-gradient";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { ComposerDock } from "../composer/ComposerDock";
import { IAInput } from "../composer/IAInput";
import { useKeyboardDockOffset } from "../composer/keyboardDock";
import { Conversation } from "./Conversation";
import { pickRandomQuestions } from "./suggestedQuestions";
import { useTalyxChatController } from "./useTalyxChatController";

/**
 * Space between the keyboard and the dock above it.
 */
const KEYBOARD_GAP = 6;
/**
 * Height kept free for the dock itself, on top of its distance. With a distance of 85 the list
 * ends in 176 + 85 = 261 of padding; once the keyboard lifts the dock to 256, it is 432.
 */
const COMPOSER_ROOM = 176;

export function TalyxChatScreen() {
  const { inputRef, voiceInput, ...chat } = useTalyxChatController();
  // The function is passed, not called, so React runs it once on mount. Calling it on each render
  // would swap the suggestions while the user types.
  const [questions] = useState(pickRandomQuestions);
  const baseOffset = useSafeAreaInsets().bottom + 15;
  const distance = useKeyboardDockOffset(baseOffset, KEYBOARD_GAP, TAB_BAR_HEIGHT);

  return (
    <View style={styles.pane}>
      <LinearGradient colors={["rgba(0,234,206,0)", "rgba(0,234,206,0.07)", "rgba(0,234,206,0)"]} style={styles.glow} />
      <Conversation
        questions={questions}
        bottomSpace={COMPOSER_ROOM + distance}
        onAsk={chat.handleSend}
        onListenPress={chat.handleListenPress}
        onDrag={chat.dismissKeyboard}
      />
      <ComposerDock
        isRecording={voiceInput.isRecording}
        distance={distance}
        restingDistance={baseOffset + TAB_BAR_HEIGHT}
        error={chat.error}
        onCloseError={chat.dismissError}
      >
        <IAInput
          ref={inputRef}
          preguntar={chat.inputText}
          setPreguntar={chat.setInputText}
          sendMessageByUser={chat.handleSend}
          placeholder="Pregunta sobre cualquier tema médico..."
          isLoading={chat.isStreaming}
          isRecording={voiceInput.isRecording}
          isVoiceBusy={voiceInput.isSubmitting}
          recordingDurationMs={voiceInput.durationMillis}
          meteringLevel={voiceInput.metering}
          onMicPress={chat.handleMicPress}
          onCancelRecording={chat.handleCancelRecording}
        />
      </ComposerDock>
    </View>
  );
}

/**
 * The glow comes first in the pane, so it lies behind the conversation, and it lets touches
 * through.
 */
const styles = StyleSheet.create({
  pane: { flex: 1 },
  glow: { position: "absolute", top: 0, left: 0, right: 0, height: 260, pointerEvents: "none" },
});
