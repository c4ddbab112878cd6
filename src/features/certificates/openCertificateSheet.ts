import { router } from "expo-router";

/** Shows a certificate that has been drawn into a file. */
export function openCertificateSheet(uri: string, title?: string | null): void {
  router.push({ pathname: "/(modals)/game-certificate", params: title ? { uri, title } : { uri } });
}
