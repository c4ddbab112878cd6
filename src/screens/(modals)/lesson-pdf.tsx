/*
 * Gathers the three parameters that can point to a PDF into one `source`, and leaves the choice
 * between them to the modal.
 */
import { LessonPdfModal } from "@/features/courses/lessonPdf/LessonPdfModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function LessonPdfRoute() {
  const { s3Keys, s3Key, url, title } = useRouteParams<"/(modals)/lesson-pdf">();
  return <LessonPdfModal source={{ s3Keys, s3Key, url }} title={title} />;
}
