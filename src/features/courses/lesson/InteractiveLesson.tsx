import { DownloadButton } from "@/features/actions/DownloadButton";
import { Heart } from "@/features/actions/Likes";
import { useLike } from "@/features/actions/useLike";
import { Flashcards } from "@/features/media/flashcards/Flashcards";
import { railEntries } from "@/features/media/interactiveVideo/railEntries";
import { Template } from "@/features/media/interactiveVideo/Template";
import { ProductInfo } from "@/features/media/panels/ProductInfo";
import { QIAShare } from "@/features/media/panels/QIAShare";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { subtitleLesson } from "../lessonLabels";
import { useCourse } from "../state/CourseProvider";
import type { Lesson } from "../state/course";
import { LessonList } from "../syllabus/LessonList";
import type { LessonNote } from "./useLessonNote";
import type { LessonPlayback } from "./useLessonPlayback";

type Props = { lesson: Lesson; playback: LessonPlayback; note: LessonNote };

export function InteractiveLesson({ lesson, playback, note }: Props) {
  const { course, place } = useCourse();
  const { openPlaylistMenu } = useModalNavigation();
  // Held here, since the rails come and go.
  const like = useLike(course);

  return (
    <Template
      {...playback}
      isCourse
      url={`/curso/${course.id}`}
      chapters={lesson.chaptersModel.items}
      quizId={lesson.quizID}
      leftElements={[
        railEntries.inline(
          <DownloadButton
            product={lesson}
            course={course}
            currentModuleIndex={place.moduleIndex}
            pathDownload="courses/"
            isQIA
          />,
        ),
        railEntries.info(
          <ProductInfo
            type="Lesson"
            element={lesson}
            title={lesson.title}
            firstText={subtitleLesson(course, lesson, place)}
            description={lesson.description}
            teachers={lesson.teachers.items}
            list={<LessonList isQIA />}
          />,
        ),
        railEntries.inline(<Heart like={like} size={15} isQIA />),
        railEntries.comments(lesson.id, lesson.__typename),
      ]}
      rightElements={[
        railEntries.help(),
        railEntries.flashcards(<Flashcards {...note.cards} isQIA />),
        railEntries.note(note.openEditor),
        railEntries.inline(
          <QIAShare
            product={lesson}
            type="Lesson"
            size={15}
            productToShare={course}
            handlePlaylistSnapPress={() => openPlaylistMenu(lesson.id, "Lesson")}
          />,
        ),
      ]}
    />
  );
}
