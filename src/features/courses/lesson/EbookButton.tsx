import { getStaticUrlPdf } from "@/backend/storage/objects";
import { openInAppBrowser } from "@/platform/links";
import { OzmiButton } from "@/ui/OzmiButton";
import { loadedValue, useRequest } from "@/ui/useRequest";

const DAY_SECONDS = 86400;

export function EbookButton({ storageKey }: { storageKey: string }) {
  const { outcome } = useRequest(() => getStaticUrlPdf(storageKey, DAY_SECONDS), storageKey);
  const currentLessonEbook = loadedValue(outcome);
  const loadingEbook = currentLessonEbook === null;
  return (
    <OzmiButton text="Descargar e-book" loading={loadingEbook} onPress={() => openInAppBrowser(currentLessonEbook)} />
  );
}
