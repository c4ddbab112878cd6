import { type ErrorBoundaryProps, useRoute } from "expo-router";
import { useEffect } from "react";
import { useNavigate } from "@/navigation/useNavigate";
import { reportDrawFailure } from "@/ui/loading/drawFailure";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";

/** Stands in for a screen, or a layout with its headers, that threw while it was drawn. All around it lives on. */
export function ScreenFailure({ error, retry }: ErrorBoundaryProps) {
  const { back } = useNavigate();
  const { name } = useRoute();
  useEffect(() => reportDrawFailure(name, error), [name, error]);
  return (
    <LoadFailure message="No pudimos mostrar esta pantalla." onRetry={retry}>
      <OzmiButton text="Volver" color="transparent" letterColor={colors.white} isCourse marginTop={0} onPress={back} />
    </LoadFailure>
  );
}

/** The same for what lies above every screen, such as a provider. Another try starts the app from what is stored. */
export function AppFailure({ error, retry }: ErrorBoundaryProps) {
  useEffect(() => reportDrawFailure("root", error), [error]);
  return <LoadFailure message="Algo salió mal en Ozmi." onRetry={retry} />;
}
