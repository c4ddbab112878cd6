import { useFonts } from "expo-font";
import { useEffect, useState } from "react";
import { warnAs } from "@/lib/log";
import { preparePlatform } from "@/platform/prepare";
import { fontFiles } from "@/ui/theme/fonts";

/** True once the first frame can be drawn. What fails to load is done without rather than waited for. */
export function useStartupResources(): boolean {
  const [fontsLoaded, fontError] = useFonts(fontFiles);
  const [prepared, setPrepared] = useState(false);

  useEffect(() => {
    preparePlatform()
      .catch(warnAs("[startup] the platform could not be prepared"))
      .then(() => setPrepared(true));
  }, []);

  return prepared && (fontsLoaded || fontError !== null);
}
