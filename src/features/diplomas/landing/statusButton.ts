import { colors } from "@/ui/theme/colors";
import { diplomaColors } from "../look";
import { isEnrolled } from "../program/progressRecord";

interface StatusContent {
  /** Read aloud in place of the clock, when that shows. */
  label: string;
  clock?: boolean;
  color: string;
  /** Absent when there is nothing left to do. */
  route?: "application" | "pending" | "upload";
  params?: { step: string };
}

const waitingAt = (step: number): StatusContent => ({
  label: "Ver el estado de mi solicitud",
  clock: true,
  color: diplomaColors.waiting,
  route: "pending",
  params: { step: String(step) },
});

export function statusContent(status: string): StatusContent {
  if (status === "applied") return waitingAt(2);
  if (status === "documents") return { label: "Subir documentos", color: "#b3ffe4", route: "upload" };
  if (status === "pending") return waitingAt(5);
  if (isEnrolled(status)) return { label: "Registrado", color: colors.white };
  return { label: "Aplicar", color: colors.white, route: "application" };
}
