import { type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { growsWithText } from "@/platform/growsWithText";
import { submitsOnEnter } from "@/platform/submitsOnEnter";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { Icon, type IconName } from "../Icon";
import { aiColors } from "../look";
import { GeminiWaveOrb } from "../wave/GeminiWaveOrb";
import { GEMINI_WAVE_HEIGHT } from "../wave/waveMotion";
import { RecordingRow, TranscribingRow } from "./VoiceRows";

export type ComposerHandle = { blur: () => void };

type Props = {
  /** The field's text. The caller empties it when it accepts a send. */
  preguntar: string;
  setPreguntar: (text: string) => void;
  sendMessageByUser?: (text: string) => void;
  /** An answer is being produced. */
  isLoading?: boolean;
  /** Both starts and stops a recording. Without it there is no microphone. */
  onMicPress?: () => void;
  placeholder?: string;
  canAskOverride?: boolean;
  isRecording?: boolean;
  /** The recording is being transcribed. */
  isVoiceBusy?: boolean;
  recordingDurationMs?: number;
  meteringLevel?: number;
  onCancelRecording?: () => void;
  ref?: Ref<ComposerHandle>;
};

export function IAInput({ isRecording = false, isVoiceBusy = false, ...props }: Props) {
  const { recordingDurationMs = 0, meteringLevel = 0, onMicPress, onCancelRecording } = props;
  return (
    <View style={styles.composer}>
      <VoiceWave isOpen={isRecording} level={meteringLevel} />
      <View style={styles.box}>
        {isRecording ? (
          <RecordingRow durationMs={recordingDurationMs} onCancel={onCancelRecording} onStop={onMicPress} />
        ) : isVoiceBusy ? (
          <TranscribingRow />
        ) : (
          <InputRow {...props} />
        )}
      </View>
    </View>
  );
}

function VoiceWave({ isOpen, level }: { isOpen: boolean; level: number }) {
  const opened = useSharedValue(0);
  useEffect(() => {
    const timing = isOpen
      ? { duration: 400, easing: Easing.out(Easing.cubic) }
      : { duration: 280, easing: Easing.in(Easing.quad) };
    opened.set(withTiming(isOpen ? 1 : 0, timing));
  }, [opened, isOpen]);
  const opening = useAnimatedStyle(() => ({ height: GEMINI_WAVE_HEIGHT * opened.get(), opacity: opened.get() }));
  return (
    <Animated.View style={[styles.wave, opening]}>
      <GeminiWaveOrb level={level} active={isOpen} />
    </Animated.View>
  );
}

function InputRow({
  preguntar,
  setPreguntar,
  sendMessageByUser,
  onMicPress,
  isLoading = false,
  canAskOverride: canAsk = true,
  placeholder = "Pregunta a OzmiIA sobre diagnóstico, guías o tus fuentes...",
  ref,
}: Props) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ blur: () => field.current?.blur() }));
  const isReady = canAsk && !isLoading;

  function send(submitted?: string) {
    const text = (submitted ?? preguntar).trim();
    if (isReady && text) sendMessageByUser?.(text);
  }

  return (
    <View style={styles.row}>
      {onMicPress && <ComposerButton icon="microphone" label="Dictar" isEnabled={isReady} onPress={onMicPress} />}
      <TextInput
        ref={field}
        aria-label="Pregunta"
        value={preguntar}
        onChangeText={setPreguntar}
        placeholder={placeholder}
        placeholderTextColor={aiColors.textFaint}
        readOnly={isLoading}
        multiline
        autoCorrect
        enterKeyHint="send"
        keyboardAppearance="dark"
        {...submitsOnEnter(send)}
        style={[styles.field, growsWithText, !canAsk && styles.dimmed]}
      />
      <ComposerButton
        icon="arrow-up"
        label="Enviar"
        isEnabled={isReady && preguntar.trim() !== ""}
        isBusy={isLoading}
        onPress={send}
      />
    </View>
  );
}

type ButtonProps = { icon: IconName; label: string; isEnabled: boolean; isBusy?: boolean; onPress: () => void };

function ComposerButton({ icon, label, isEnabled, isBusy = false, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={isBusy}
      disabled={!isEnabled}
      hitSlop={10}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, isEnabled && styles.enabled, pressed && styles.pressed]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={aiColors.glow} />
      ) : (
        <Icon name={icon} size={20} color={isEnabled ? colors.black : aiColors.textFaint} />
      )}
    </Pressable>
  );
}

const LINE_HEIGHT = 20;
const FIELD_PADDING = 4;

const styles = StyleSheet.create({
  composer: { marginHorizontal: 12, pointerEvents: "box-none" },
  wave: { overflow: "hidden", pointerEvents: "none" },
  box: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 28,
    borderCurve: "continuous",
    borderWidth: 1,
    borderColor: "rgba(122,240,219,0.22)",
    backgroundColor: aiColors.panel,
  },
  row: { flexDirection: "row", alignItems: "flex-end", gap: 6 },
  field: {
    flex: 1,
    minHeight: LINE_HEIGHT + 2 * FIELD_PADDING,
    maxHeight: 4 * LINE_HEIGHT + 2 * FIELD_PADDING,
    marginVertical: 10,
    paddingHorizontal: 0,
    paddingTop: FIELD_PADDING,
    paddingBottom: FIELD_PADDING,
    fontFamily: fonts.light,
    fontSize: 14,
    lineHeight: LINE_HEIGHT,
    color: colors.white,
    outlineWidth: 0,
    outlineStyle: "solid",
  },
  dimmed: { color: colors.textMuted },
  button: {
    width: 34,
    height: 34,
    marginBottom: 7,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 17,
    backgroundColor: "rgba(255,255,255,0.1)",
  },
  enabled: { backgroundColor: aiColors.glow },
  pressed: { opacity: 0.75 },
});
