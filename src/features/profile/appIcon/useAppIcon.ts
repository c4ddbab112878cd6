import { useState } from "react";
import { getAppIconName } from "@/platform/appIcons";
import { showAlert } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { useSingleRun } from "@/ui/useSingleRun";
import type { AppIconEntry } from "./appIcons";
import { failureMessage, setAlternateAppIconWithRetry } from "./switchIcon";

/** An icon that cannot be read counts as the main one. */
function readIconInUse(): string | null {
  try {
    return getAppIconName();
  } catch {
    return null;
  }
}

export function useAppIcon() {
  const [inUse, setInUse] = useState(readIconInUse);
  const [applying, setApplying] = useState<string | null>(null);

  const { run: choose } = useSingleRun(async ({ id, alternateName }: AppIconEntry) => {
    if (alternateName === inUse) return;
    setApplying(id);
    haptic("selection");
    await setAlternateAppIconWithRetry(alternateName).then(
      () => {
        setInUse(alternateName);
        haptic("success");
      },
      (error: unknown) => {
        haptic("error");
        showAlert("No se pudo cambiar el ícono", failureMessage(error) || "Inténtalo de nuevo.");
      },
    );
    setApplying(null);
  });

  return { inUse, applying, choose };
}
