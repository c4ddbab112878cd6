/*
 * Shows lessons as cards, in one column or two, each with a single mark for its state: to resume,
 * blocked, completed or open. The grid takes the learner's position from the master context and
 * works out the blocking for each card, which then only draws what it is told. Taps go back to the
 * parent with the whole lesson. An empty list gives a message in place of the grid.
 */
import Feather from "@expo/vector-icons/Feather";
import { LinearGradient } from "expo-linear-gradient";
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CARD_COLOR, progressGradient, RIGHTWARDS, WIDE_WINDOW } from "../look";
import { lessonKind } from "../program/lessonKinds";
import { lessonOrder } from "../program/lessonOrder";
import { useMaster } from "../program/MasterContext";
import { type GridLesson, isCompleted, isLessonBlocked, percentageOf } from "./dashboardRules";
import { LessonTypeIcon } from "./LessonTypeIcon";

type Props = {
  lessons: readonly GridLesson[];
  onLessonClick: (lesson: GridLesson) => void;
};

export function LessonsGrid({ lessons, onLessonClick }: Props) {
  const { currentDiplomado, continueLearning } = useMaster();
  // The order is taken over the modules of the whole diploma, not just the lessons shown, because
  // whether a lesson is blocked is judged against the resumed one, which may be in another module.
  // It is built once here and shared by the cards.
  const order = lessonOrder(currentDiplomado?.modules.items);
  if (lessons.length === 0) {
    return (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>No lessons available</Text>
      </View>
    );
  }
  return (
    <View style={styles.grid}>
      {lessons.map((lesson) => (
        <GridCard
          key={lesson.id}
          lesson={lesson}
          resumes={lesson.id === continueLearning}
          isBlocked={isLessonBlocked(lesson, order, continueLearning)}
          onPress={() => onLessonClick(lesson)}
        />
      ))}
    </View>
  );
}

/** What a screen reader says in place of each mark. */
const SPOKEN = { resume: ", continuar", blocked: ", bloqueada", completed: ", completada", open: "" };

/**
 * `resumes` and `isBlocked` are separate because they drive different things: the first wins when
 * the mark is chosen, but the second alone disables the press, dims the card and hides the arrow.
 */
type CardProps = { lesson: GridLesson; resumes: boolean; isBlocked: boolean; onPress: () => void };

function GridCard({ lesson, resumes, isBlocked, onPress }: CardProps) {
  const isWide = useWindowDimensions().width > WIDE_WINDOW;
  // Used just for the strip along the top edge of the resumed card. At 40 the strip covers 40% of
  // the width, a value over 100 is held at 100%, and at 0 it isn't drawn.
  const percentage = percentageOf(lesson);
  // The first match wins, so a card has one mark. A lesson that is completed and also the one to
  // resume shows "Continuar", not the tick. The same key picks the words added to the spoken
  // label, which keeps sight and speech in step.
  const mark = resumes ? "resume" : isBlocked ? "blocked" : isCompleted(lesson) ? "completed" : "open";

  return (
    <Pressable
      role="button"
      aria-label={`${lesson.title ?? "Lección"}${SPOKEN[mark]}`}
      disabled={isBlocked}
      onPress={onPress}
      style={[styles.card, isWide && styles.half, resumes && styles.resumed, isBlocked && styles.blocked]}
    >
      {resumes && percentage > 0 && <View style={[styles.strip, { width: `${Math.min(100, percentage)}%` }]} />}
      <View style={[styles.line, styles.marks]}>
        {mark === "resume" && <Text style={styles.pill}>Continuar</Text>}
        {mark === "blocked" && <Feather name="lock" size={20} color={colors.grey} />}
        {mark === "completed" && (
          <LinearGradient colors={progressGradient} {...RIGHTWARDS} style={styles.check}>
            <Text style={textStyles.strong}>✓</Text>
          </LinearGradient>
        )}
        {mark === "open" && <LessonTypeIcon type={lesson.type} />}
        {!isBlocked && <Text style={styles.arrow}>↗</Text>}
      </View>
      <Text numberOfLines={1} style={textStyles.strong}>
        {lesson.title}
      </Text>
      <View style={styles.line}>
        <Text style={styles.type}>{lessonKind(lesson.type).name ?? "lesson"}</Text>
        <Text style={textStyles.caption}>{lesson.duration ?? "15 min"}</Text>
      </View>
    </Pressable>
  );
}

/**
 * The card always has a 2-point border in its own background colour, so resuming changes a colour
 * and not the size. The marks row is fixed at 32, the height of the tick and of the type icon, so
 * that cards line up whichever mark they show. Two halves of 48% leave 4% between them, which
 * `space-between` puts in the middle. The card clips its overflow, which keeps the strip inside
 * the rounded corners.
 */
const styles = StyleSheet.create({
  empty: { height: 200, alignItems: "center", justifyContent: "center" },
  emptyText: { ...textStyles.body, color: colors.textMuted },
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 12, paddingHorizontal: 16 },
  card: {
    width: "100%",
    gap: 8,
    padding: 14,
    overflow: "hidden",
    borderWidth: 2,
    borderColor: CARD_COLOR,
    borderRadius: 12,
    backgroundColor: CARD_COLOR,
  },
  half: { width: "48%" },
  resumed: { borderColor: "#CCCCCC" },
  blocked: { opacity: 0.5 },
  strip: { position: "absolute", top: 0, left: 0, height: 2, backgroundColor: colors.white },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  marks: { height: 32 },
  pill: {
    ...textStyles.strong,
    paddingHorizontal: 10,
    paddingVertical: 5,
    overflow: "hidden",
    borderRadius: 11,
    backgroundColor: colors.white,
    fontSize: 10,
    color: colors.black,
    textTransform: "uppercase",
  },
  check: { width: 32, height: 32, alignItems: "center", justifyContent: "center", borderRadius: 16 },
  arrow: { ...textStyles.label, fontSize: 16, color: colors.textMuted },
  type: { ...textStyles.caption, textTransform: "capitalize" },
});
