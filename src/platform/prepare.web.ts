import Feather from "@expo/vector-icons/Feather";
import FontAwesome from "@expo/vector-icons/FontAwesome";
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { warn } from "@/lib/log";
import { showChosenIcon } from "./browserIcon.web";
import { loadEntries } from "./files/fileDatabase.web";
import { cacheDirectory, removeEntry } from "./files/fileSystem";
import type * as Phone from "./prepare";

export const warmUpPlatform: typeof Phone.warmUpPlatform = async () => {
  // A set is otherwise fetched for its first icon, which may be drawn when the network has gone.
  const iconSets = [Feather, FontAwesome, Fontisto, Ionicons, MaterialCommunityIcons, MaterialIcons];
  await Promise.all(iconSets.map((icons) => icons.loadFont()));
};

export const preparePlatform: typeof Phone.preparePlatform = async () => {
  try {
    await loadEntries();
    // No system empties a browser's cache folder for us.
    removeEntry(`${cacheDirectory}scratch`);
    showChosenIcon();
  } catch (error) {
    warn("[platform] storage is unavailable; files will last for this visit only", { error });
  }
};
