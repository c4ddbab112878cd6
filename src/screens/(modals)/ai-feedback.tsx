/*
 * Opens the AI feedback modal with the route's question, answer and score, each an empty string
 * when missing.
 */
import { AIFeedbackModal } from "@/features/ai/chat/AIFeedbackModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function AIFeedbackRoute() {
  const { question = "", answer = "", tempScore = "" } = useRouteParams<"/(modals)/ai-feedback">();
  // Another `tempScore` remounts the modal, so its state starts afresh.
  return <AIFeedbackModal key={tempScore} question={question} answer={answer} tempScore={tempScore} />;
}
