import { use, useRef, useState } from "react";
import { Keyboard } from "react-native";
import { ignore } from "@/lib/errors";
import { useNavigate } from "@/navigation/useNavigate";
import type { ComposerHandle } from "../composer/IAInput";
import { useTalyxAudioInput } from "../composer/useTalyxAudioInput";
import { TalyxDocumentTextContext } from "../sources/state/TalyxDocumentsContext";
import { useTalyxChat } from "./state/TalyxChatContext";

/** Joins the composer to the chat, the sources and the microphone. */
export function useTalyxChatController() {
  const navigate = useNavigate();
  const { isStreaming, error, canSend, sendMessage, ensureMessageTTS, showError, clearError } = useTalyxChat();
  const sourceText = use(TalyxDocumentTextContext);
  const voiceInput = useTalyxAudioInput();
  const [inputText, setInputText] = useState("");
  const inputRef = useRef<ComposerHandle>(null);
  const isPreparingAudio = useRef(false);

  function dismissKeyboard() {
    Keyboard.dismiss();
    inputRef.current?.blur();
  }

  /** Whether the question was taken. */
  function handleSend(question: string): boolean {
    if (!question.trim() || !canSend()) return false;
    setInputText("");
    dismissKeyboard();
    void sendMessage(question, sourceText);
    return true;
  }

  function handleTranscript(heard: string) {
    const transcript = heard.trim();
    if (!transcript) showError(null, "No se detectó voz en la grabación. Inténtalo de nuevo.");
    else if (!handleSend(transcript)) setInputText((typed) => `${typed.trim()} ${transcript}`.trim());
  }

  // The voice input keeps its own failures, for the banner.
  function handleMicPress() {
    if (voiceInput.isRecording) {
      voiceInput.stopRecordingAndTranscribe().then(handleTranscript, ignore);
      return;
    }
    dismissKeyboard();
    voiceInput.startRecording().catch(ignore);
  }

  function handleListenPress(messageId: string, content: string) {
    if (isPreparingAudio.current) return;
    isPreparingAudio.current = true;
    ensureMessageTTS(messageId, content)
      .then(({ uri, truncated }) => {
        const subtitle = truncated ? "Audio recortado por limite del proveedor" : "Texto a voz";
        navigate.open({ pathname: "/(modals)/talyx-audio", params: { uri, title: "Respuesta de OzmiIA", subtitle } });
      })
      .catch((failure) => showError(failure, "No pudimos preparar el audio de esta respuesta. Inténtalo de nuevo."))
      .finally(() => {
        isPreparingAudio.current = false;
      });
  }

  return {
    isStreaming,
    error: voiceInput.error ?? error,
    dismissError: voiceInput.error ? voiceInput.clearError : clearError,
    inputText,
    setInputText,
    inputRef,
    voiceInput,
    dismissKeyboard,
    handleSend,
    handleMicPress,
    handleCancelRecording: () => void voiceInput.cancelRecording().catch(ignore),
    handleListenPress,
  };
}
