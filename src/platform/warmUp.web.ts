import Feather from "@expo/vector-icons/Feather";
import FontAwesome from "@expo/vector-icons/FontAwesome";
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import type * as Phone from "./warmUp";

export const warmUpPlatform: typeof Phone.warmUpPlatform = async () => {
  // A set is otherwise fetched for its first icon, which may be drawn when the network has gone.
  const iconSets = [Feather, FontAwesome, Fontisto, Ionicons, MaterialCommunityIcons, MaterialIcons];
  await Promise.all(iconSets.map((icons) => icons.loadFont()));
};
