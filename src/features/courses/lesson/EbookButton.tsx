import { getStaticUrlPdf } from "@/backend/storage/objects";
import { openInAppBrowser } from "@/platform/links";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { showErrorToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";

export function EbookButton({ storageKey }: { storageKey: string }) {
  const { busy, run } = useSingleRun(async () => {
    const currentLessonEbook = await getStaticUrlPdf(storageKey);
    if (!(await openInAppBrowser(currentLessonEbook))) showErrorToast("No se pudo abrir el documento.", colors.error);
  });
  return <OzmiButton text="Descargar e-book" loading={busy} onPress={run} />;
}
