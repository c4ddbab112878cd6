import { useState } from "react";
import { addGeneralReview } from "@/backend/user/generalReview";
import { useRouteParams } from "@/navigation/useRouteParams";
import { useUser } from "@/session/UserContext";
import { colors } from "@/ui/theme/colors";
import { showToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";

const tell = (message: string, background: string) => showToast(message, { duration: 1000, background });

export function useGeneralReview(close: () => void) {
  const { context, message, path } = useRouteParams<"/(modals)/general-review">();
  const { email } = useUser();
  const [rating, setRating] = useState(0);
  const [comment, setComment] = useState("");

  const { busy: sending, run: handleSubmit } = useSingleRun(async () => {
    if (!email) {
      tell("Inicia sesión para enviar tu reseña.", colors.error);
      return close();
    }
    if (rating === 0) return tell("Por favor, selecciona una puntuación.", colors.error);
    const stored = await addGeneralReview(rating, comment, email, context, "movil", path);
    if (!stored) return tell("No pudimos enviar tu reseña. Intenta de nuevo.", colors.error);
    close();
    tell("¡Muchas gracias por tus comentarios!", colors.mint);
  });

  const question = message || "¿Qué tal ha sido tu experiencia Ozmi?";
  return { question, rating, setRating, comment, setComment, sending, handleSubmit };
}
