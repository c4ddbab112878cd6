import Feather from "@expo/vector-icons/Feather";
import FontAwesome from "@expo/vector-icons/FontAwesome";
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { ignore } from "@/lib/errors";
import { showChosenIcon } from "./browserIcon.web";
import { loadEntries } from "./files/fileDatabase.web";
import { cacheDirectory, removeEntry } from "./files/fileSystem";
import type * as Phone from "./prepare";

const ICON_SETS = [Feather, FontAwesome, Fontisto, Ionicons, MaterialCommunityIcons, MaterialIcons];

export const preparePlatform: typeof Phone.preparePlatform = async () => {
  // A set is otherwise fetched for its first icon, which may be drawn when the network has gone.
  for (const icons of ICON_SETS) icons.loadFont().catch(ignore);
  try {
    await loadEntries();
    // No system empties a browser's cache folder for us.
    removeEntry(`${cacheDirectory}scratch`);
    showChosenIcon();
  } catch (error) {
    console.warn("[platform] storage is unavailable; files will last for this visit only", { error });
  }
};
