import { useState } from "react";
import { type DiplomaLesson, getDiplomadoLesson } from "@/backend/diplomas/programs";
import { initViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { getStreamUrl } from "@/backend/storage/addresses";
import { getFlashCardImages } from "@/backend/storage/recordImages";
import { Flashcards } from "@/features/media/flashcards/Flashcards";
import { railEntries } from "@/features/media/interactiveVideo/railEntries";
import { Template } from "@/features/media/interactiveVideo/Template";
import { ProductInfo } from "@/features/media/panels/ProductInfo";
import { twoDigits } from "@/lib/time";
import { useNavigate } from "@/navigation/useNavigate";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { OzmiLoadingView } from "@/ui/loading/OzmiLoadingView";
import { useRequest } from "@/ui/useRequest";
import { LessonGate } from "./LessonGate";
import { lessonNumber, lessonWebPath } from "./lessonRules";

/** A lesson in the interactive player. */
export function DiplomadoQIAScreen({ itemId, lessonId }: { itemId: string; lessonId?: string }) {
  if (!lessonId) return <LoadFailure message="No se pudo abrir esta lección." />;
  return (
    <LessonGate itemId={itemId} lessonId={lessonId}>
      <Loader itemId={itemId} lessonId={lessonId} />
    </LessonGate>
  );
}

const fetchData = (id: string) => Promise.all([getDiplomadoLesson(id), initViewedProductByUser(id, "Lesson")]);

function Loader({ itemId, lessonId }: { itemId: string; lessonId: string }) {
  const { outcome, retry } = useRequest(() => fetchData(lessonId), lessonId);
  if (outcome.status === "loading") return <OzmiLoadingView />;
  const [lesson, record] = outcome.status === "loaded" ? outcome.value : [null, null];
  // Without its record the lesson could be watched to the end and stay unfinished.
  if (!lesson || !record) return <LoadFailure message="No se pudo cargar la lección interactiva." onRetry={retry} />;
  if (!lesson.video) return <LoadFailure message="Esta lección no tiene video interactivo disponible." />;
  return <Player itemId={itemId} lesson={lesson} record={record} />;
}

function Player({ itemId, lesson, record }: { itemId: string; lesson: DiplomaLesson; record: ViewedProduct }) {
  const navigate = useNavigate();
  const [viewedProduct, setViewedProduct] = useState(record);
  const { id, title, description, duration } = lesson;
  const chapter = `Cap. ${twoDigits(lessonNumber(lesson))}`;
  const firstText = duration === null ? chapter : `${chapter} / ${duration} min. `;
  // The button for the next lesson is on the lesson's page.
  const goBack = () => navigate.backOr({ pathname: "/diploma/[id]/lesson", params: { id: itemId, lessonId: id } });

  return (
    <Template
      video={getStreamUrl(lesson.video?.id)}
      url={lessonWebPath(id)}
      chapters={lesson.chaptersModel.items}
      quizId={lesson.quizID}
      time={viewedProduct.current_minute}
      viewedProduct={viewedProduct}
      setViewedProduct={setViewedProduct}
      goBack={goBack}
      handleNextLesson={goBack}
      leftElements={[
        railEntries.info(
          <ProductInfo type="Lesson" element={lesson} title={title} firstText={firstText} description={description} />,
        ),
        railEntries.comments(id, lesson.__typename),
      ]}
      rightElements={[
        railEntries.help(),
        railEntries.flashcards(
          <Flashcards
            isQIA
            hideSaveFlashCardButton
            productID={id}
            productType="Lesson"
            productTitle={title}
            flashCards={getFlashCardImages(lesson.flashCards)}
          />,
        ),
      ]}
    />
  );
}
