/*
 * Shows one fixed alert saying that the data could not be changed.
 */
import { showAlert } from "@/platform/dialogs";

export function showSaveFailure(): void {
  showAlert(
    "No se pudo cambiar los datos, intenta más tarde, si persiste el error comunicate con nosotros por favor !!!",
  );
}
