/*
 * Passes the certificate's `uri` and title from the route to its modal, with no fallback for
 * either.
 */
import { GameCertificateModal } from "@/features/certificates/GameCertificateModal";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function GameCertificateRoute() {
  const { uri, title } = useRouteParams<"/(modals)/game-certificate">();
  return <GameCertificateModal uri={uri} title={title} />;
}
