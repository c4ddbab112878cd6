import { loadAsync } from "expo-font";
import { ignore } from "@/lib/errors";
import { fontFiles } from "@/ui/theme/fonts";

// The first frame waits for the faces, so they are fetched while the router and the root layout are still being set up.
loadAsync(fontFiles).catch(ignore);
