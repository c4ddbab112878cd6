import { openModal } from "@/navigation/modalRoutes";

/** Shows a certificate that has been drawn into a file. */
export function openCertificateSheet(uri: string, title: string): void {
  openModal("game-certificate", { uri, title });
}
