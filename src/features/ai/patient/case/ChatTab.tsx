/*
 * Shows the interview with the patient as a message list with a composer docked at the bottom.
 * Typed text and dictated text both go out through one send function, which hands them to the
 * patient context; questions and replies come back as chatHistory, and the list jumps to its end
 * as they grow. One keyboard offset goes to both the dock and the list's footer, so the two have
 * to be kept in step.
 */
import { useRef, useState } from "react";
import { FlatList, Keyboard, Pressable, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ignore } from "@/lib/errors";
import { TAB_BAR_HEIGHT } from "@/navigation/tabBar";
import { haptic } from "@/platform/haptics";
import { ComposerDock } from "../../composer/ComposerDock";
import { IAInput } from "../../composer/IAInput";
import { useKeyboardDockOffset } from "../../composer/keyboardDock";
import { useTalyxAudioInput } from "../../composer/useTalyxAudioInput";
import { EmptyNotice } from "../../EmptyNotice";
import { patientStyles } from "../look";
import { useTalyxPatient } from "../state/TalyxPatientContext";
import { PatientMessage } from "./PatientMessage";

const KEYBOARD_GAP = 6;
/**
 * Added to the keyboard offset as the height of the list's footer, so the last message can scroll
 * clear of the composer. A composer that grows taller needs more room here.
 */
const COMPOSER_ROOM = 110;

export function ChatTab() {
  const { chatHistory, isLoading, isStreaming, sendPatientMessage, receiveDictation } = useTalyxPatient();
  const voice = useTalyxAudioInput();
  const [typed, setTyped] = useState("");
  const list = useRef<FlatList>(null);
  // The bottom inset counts as at least 12: an inset of 0 gives 12, one of 34 stays 34.
  const baseOffset = Math.max(useSafeAreaInsets().bottom, 12);
  const distance = useKeyboardDockOffset(baseOffset, KEYBOARD_GAP, TAB_BAR_HEIGHT);
  // While either flag is set, send drops what it gets and the input is told it may not ask.
  const isBusy = isLoading || isStreaming;

  // Blank text, and text sent while a reply is loading or streaming, is dropped before the field
  // is cleared, so a refused question stays typed. The text itself goes on untrimmed, and the call
  // is not awaited.
  function send(text: string) {
    if (!text.trim() || isBusy) return;
    haptic("medium");
    setTyped("");
    void sendPatientMessage(text);
  }

  // The voice input keeps its own failures, for the banner.
  const toggleRecording = () =>
    voice.isRecording
      ? receiveDictation(voice.stopRecordingAndTranscribe(), send)
      : voice.startRecording().catch(ignore);

  return (
    <View style={patientStyles.fill}>
      <FlatList
        ref={list}
        data={chatHistory}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <PatientMessage item={item} isStreaming={isStreaming && index === chatHistory.length - 1} />
        )}
        ListEmptyComponent={
          <EmptyNotice
            icon="chat-processing-outline"
            title="Comienza a interrogar al paciente."
            hint="Explora síntomas, antecedentes y evolución."
          />
        }
        ListFooterComponent={
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={Keyboard.dismiss}
            style={{ height: distance + COMPOSER_ROOM }}
          />
        }
        onContentSizeChange={(_, height) => {
          // Aiming at the full content height lands at the end, past any real offset. There is no
          // animation because streamed text changes the height again and again. An empty list is
          // left alone, so its notice doesn't move.
          if (chatHistory.length > 0) list.current?.scrollToOffset({ offset: height, animated: false });
        }}
        onScrollBeginDrag={Keyboard.dismiss}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
      <ComposerDock
        isRecording={voice.isRecording}
        distance={distance}
        restingDistance={baseOffset + TAB_BAR_HEIGHT}
        error={voice.error}
        onCloseError={voice.clearError}
      >
        <IAInput
          preguntar={typed}
          setPreguntar={setTyped}
          sendMessageByUser={send}
          placeholder="Pregunta al paciente…"
          canAskOverride={!isBusy}
          isLoading={isBusy}
          isRecording={voice.isRecording}
          isVoiceBusy={voice.isSubmitting}
          recordingDurationMs={voice.durationMillis}
          meteringLevel={voice.metering}
          onMicPress={toggleRecording}
          onCancelRecording={() => voice.cancelRecording().catch(ignore)}
        />
      </ComposerDock>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16 },
});
