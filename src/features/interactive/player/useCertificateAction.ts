import { type Certification, loadCertificationByProductIDAndUserID } from "@/backend/certifications/certifications";
import type { InteractiveGame } from "@/backend/games/gameCatalogue";
import { certificateRoute } from "@/features/certificates/certificateRoute";
import { createCertificationPdfNative } from "@/features/certificates/createCertificationPdf";
import { firstText } from "@/features/interactive-kit/content";
import type { ResolvedCertificateTemplate } from "@/features/interactive-kit/contract";
import { warn } from "@/lib/log";
import type { Navigate } from "@/navigation/useNavigate";
import { useNavigate } from "@/navigation/useNavigate";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { useSingleRun } from "@/ui/useSingleRun";

export interface CertificateAction {
  /** The user holds a certification, and the game has a template to draw it on. */
  ready: boolean;
  downloading: boolean;
  download: () => void;
}

async function showCertificate(
  game: InteractiveGame,
  found: ResolvedCertificateTemplate,
  held: Certification,
  navigate: Navigate,
) {
  const { template, settings } = found;
  try {
    const uri = await createCertificationPdfNative(template, held, settings);
    const title = firstText(settings.certificateTitle, settings.title, game.title, "Certificado Ozmi");
    if (uri) navigate.open(certificateRoute(uri, title));
  } catch (error) {
    warn("[InteractiveGameScreen] the certificate could not be drawn", { error });
  }
}

/**
 * Looks again when `finished` changes, since the final evaluation may just have earned the certification. One that is
 * known already stays at hand meanwhile, and if that fails.
 */
export function useCertificateAction(
  game: InteractiveGame,
  template: ResolvedCertificateTemplate | null,
  finished: boolean,
): CertificateAction {
  const navigate = useNavigate();
  const { outcome } = useRequest(() => loadCertificationByProductIDAndUserID(game.id), "", { refreshKey: finished });
  const certification = loadedValue(outcome);
  const { busy, run } = useSingleRun(async () => {
    if (certification && template) await showCertificate(game, template, certification, navigate);
  });

  return { ready: certification !== null && template !== null, downloading: busy, download: run };
}
