/*
 * Draws one forum message and, by calling itself, the answers below it. The messages come from the
 * parent, and only the view state is kept here: what is unfolded, whether the reply field shows,
 * and its draft. An answer at any depth goes up through the same onAnswer with the message it
 * belongs to, and returns as a new child in the props.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { instantOf } from "../../calendar/classEvents";
import { bodyStyles } from "../bodyStyles";
import { ForumInput } from "./ForumInput";
import { DEEPEST_LEVEL, type Message } from "./forumMessages";

/**
 * `as const` keeps the literal types that toLocaleString's options ask for.
 */
const DATE = { day: "2-digit", month: "2-digit", year: "2-digit", hour: "2-digit", minute: "2-digit" } as const;

type Props = {
  message: Message;
  /** Whether it starts with its answers showing. */
  reOpened: boolean;
  /** Resolves to whether the answer was stored. */
  onAnswer: (text: string, parent: Message) => Promise<boolean>;
};

/**
 * Levels 0 and 1 get the reply pencil and level 2 does not, which ends the nesting at
 * DEEPEST_LEVEL.
 */
export function ForumMessage({ message, reOpened, onAnswer }: Props) {
  // Read only on mounting. Folding unmounts the answers, so they start afresh from `reOpened` at
  // each unfolding.
  const [open, setOpen] = useState(reOpened);
  // Passed to the answers as their `reOpened`. It starts true under a top message, so the whole
  // tree shows at first.
  const [answersOpen, setAnswersOpen] = useState(reOpened);
  const [replying, setReplying] = useState(false);
  // Held here and not in the input, so that closing the reply field and opening it again keeps the
  // text. Folding a message above this one still discards it.
  const draft = useState("");
  const { author, children: answers } = message;
  // A message without answers gets neither the fold control nor the "Ver" line.
  const unfolded = open && answers.length > 0;
  // One answer gives "Ver 1 respuesta", three give "Ver 3 respuestas".
  const seeAnswers = `Ver ${answers.length} respuesta${answers.length === 1 ? "" : "s"}`;

  // After the first fold answersOpen stays false. Unfolding then shows the direct answers with
  // their own answers folded, so a long thread opens one level at a time.
  function handleOpen() {
    setOpen(!open);
    setAnswersOpen(false);
  }

  // Hides the reply field only once the answer is stored. ForumInput empties the draft after this
  // resolves, which works although the field is gone, because the draft lives here. If the answers
  // are folded, a new one only raises the count in the "Ver" line.
  async function sendNewAnswer(text: string) {
    const stored = await onAnswer(text, message);
    if (stored) setReplying(false);
    return stored;
  }

  return (
    <View role="article" style={styles.message}>
      <View style={styles.header}>
        <Text numberOfLines={1} style={styles.author}>
          {author}
        </Text>
        <Text style={textStyles.caption}>{instantOf(message.date)?.toLocaleString("es-ES", DATE)}</Text>
      </View>
      <View style={styles.thread}>
        <Text style={styles.text}>{message.message}</Text>
        <View style={styles.controls}>
          {message.level < DEEPEST_LEVEL && (
            <Control
              icon="pencil"
              label={author ? `Responder a ${author}` : "Responder"}
              onPress={() => setReplying(!replying)}
            />
          )}
          {unfolded && <Control icon="chevron-up" label="Ocultar respuestas" onPress={handleOpen} />}
        </View>
        {unfolded &&
          answers.map((answer) => (
            <ForumMessage key={answer.id} message={answer} reOpened={answersOpen} onAnswer={onAnswer} />
          ))}
        {replying && (
          <ForumInput label="Respuesta" draft={draft} onSend={sendNewAnswer} onClose={() => setReplying(false)} />
        )}
        {!open && answers.length > 0 && (
          <Pressable role="button" aria-label={seeAnswers} hitSlop={8} onPress={handleOpen}>
            <Text style={[textStyles.label, bodyStyles.accent]}>{seeAnswers}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * Shows only an icon, so the label is all that a screen reader has to go by.
 */
function Control({ icon, label, onPress }: { icon: "pencil" | "chevron-up"; label: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={label} hitSlop={6} onPress={onPress} style={styles.control}>
      <Ionicons name={icon} size={15} color={colors.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  message: { gap: 6 },
  header: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  author: { ...textStyles.strong, flex: 1, fontSize: 13 },
  thread: { gap: 8, marginLeft: 4, paddingLeft: 14, borderLeftWidth: 1, borderLeftColor: colors.raised },
  text: { ...textStyles.body, fontSize: 14, lineHeight: 20 },
  controls: { flexDirection: "row", gap: 12 },
  control: { padding: 8, borderRadius: 16, backgroundColor: colors.surface },
});
