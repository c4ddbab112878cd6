/*
 * Draws a modular course as one accordion section per module, with its lessons and, if it has one,
 * its quiz. A lesson press goes back to the caller's `handleLesson` with both indexes. A quiz
 * press is handled here: it records the module in the shared course state and then opens the quiz
 * route.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { Pressable, StyleSheet, Text, View } from "react-native";
import { twoDigits } from "@/lib/time";
import { useNavigate } from "@/navigation/useNavigate";
import { AccordionSection } from "@/ui/accordion/AccordionSection";
import { useAccordion } from "@/ui/accordion/useAccordion";
import { colors } from "@/ui/theme/colors";
import { courseRoute } from "../courseRoutes";
import { chapterLine } from "../lessonLabels";
import { useCourse } from "../state/CourseProvider";
import type { Module } from "../state/course";
import { moduleEntryOf, moduleFinished } from "../state/progress";
import { LessonListItem } from "./LessonListItem";
import { rowStyles } from "./rowStyles";

type Props = { handleLesson: (lessonIndex: number, moduleIndex: number) => void; isQIA: boolean };

/** A module goes by its place in the list, as its progress entry does, and not by its `position`. */
export function ModulesList({ handleLesson, isQIA }: Props) {
  const { course } = useCourse();
  const section = useAccordion();
  const look = rowStyles(isQIA);
  // Indexes start at 0 and the numbers shown at 1. Modules and lessons share this tile, and lesson
  // numbers start again in each module.
  const numberTile = (index: number) => (
    <View style={look.tile}>
      <Text style={look.title}>{twoDigits(index + 1)}</Text>
    </View>
  );

  return (
    <View style={styles.list}>
      {course.modules.items.map(({ id, title, lessons, quiz }, moduleIndex) => {
        const name = `Módulo ${twoDigits(moduleIndex + 1)}:`;
        // Open state is looked up by module id, while progress and navigation use the index. The
        // same object feeds the section and picks the chevron, so the two agree.
        const state = section(id);
        // The label falls back to an empty text for a null title, which would otherwise be read
        // out as "null".
        return (
          <AccordionSection
            key={id}
            {...state}
            label={`${name} ${title ?? ""}`}
            style={[styles.module, !isQIA && styles.filled]}
            headerStyle={look.row}
            header={
              <>
                {numberTile(moduleIndex)}
                <View style={look.texts}>
                  <Text style={look.title}>{name}</Text>
                  <Text style={look.line}>{title}</Text>
                </View>
                <Ionicons name={state.open ? "chevron-up" : "chevron-down"} size={18} color={colors.textMuted} />
              </>
            }
          >
            <View style={styles.content}>
              {lessons.items.map((lesson, lessonIndex) => (
                <LessonListItem
                  key={lesson.id}
                  title={lesson.title}
                  line={chapterLine(lesson, lessonIndex)}
                  lessonId={lesson.id}
                  leading={numberTile(lessonIndex)}
                  isQIA={isQIA}
                  onPress={() => handleLesson(lessonIndex, moduleIndex)}
                />
              ))}
              {quiz && <QuizListItem quiz={quiz} moduleId={id} moduleIndex={moduleIndex} isQIA={isQIA} />}
            </View>
          </AccordionSection>
        );
      })}
    </View>
  );
}

type QuizProps = { quiz: NonNullable<Module["quiz"]>; moduleId: string; moduleIndex: number; isQIA: boolean };

/**
 * Stays visible but grey and disabled until the module's lessons are finished, so the user can see
 * that a quiz is waiting.
 */
function QuizListItem({ quiz, moduleId, moduleIndex, isQIA }: QuizProps) {
  const navigate = useNavigate();
  const { course, userLessons, setModuleQuizIndex } = useCourse();
  // Found by id, so it doesn't depend on the order of the entries.
  const entry = moduleEntryOf(userLessons, moduleId);
  // Without an entry, as when no progress is loaded, the quiz stays locked. A module with no
  // lessons has it open, because `moduleFinished` is true of an empty list.
  const unlocked = entry !== undefined && moduleFinished(entry);
  const color = unlocked ? colors.white : colors.grey;
  const look = rowStyles(isQIA);
  // The route carries the course id but no module, so the index has to be set before the screen
  // opens.
  const open = () => {
    setModuleQuizIndex(moduleIndex);
    navigate.open(courseRoute(course.id, "quiz"));
  };
  // `color` comes last in the title's styles, or the white of `look.title` would hide the locked
  // state.
  return (
    <Pressable
      role="button"
      aria-label={quiz.title ?? undefined}
      disabled={!unlocked}
      onPress={open}
      style={({ pressed }) => [look.row, pressed && look.pressed]}
    >
      <View style={[look.tile, { borderColor: color }]}>
        <Ionicons name="pencil" size={isQIA ? 14 : 18} color={color} />
      </View>
      <Text style={[look.title, look.texts, { color }]}>{quiz.title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  module: { borderRadius: 14 },
  filled: { backgroundColor: "rgb(29,29,29)" },
  content: { gap: 6, paddingHorizontal: 8, paddingBottom: 8 },
});
