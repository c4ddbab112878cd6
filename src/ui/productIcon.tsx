/*
 * Picks a white icon by a kind string and returns it as an element of the given size. Matching is
 * exact, case included, which is why "Webinar" and "webinar" each have a label.
 */
import Feather from "@expo/vector-icons/Feather";
import FontAwesome from "@expo/vector-icons/FontAwesome";
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";

/** The icon of a kind of item, given by the backend's name for the kind or by the downloads' short word. */
export function getProductIcon(kind: string | null | undefined, size = 40) {
  // Screen readers skip the icon, so the kind has to be told by text near it if it matters.
  const look = { size, color: "white", "aria-hidden": true };
  switch (kind) {
    case "Webinar":
    case "webinar":
      return <FontAwesome name="university" {...look} />;
    case "Talk":
    case "pm":
      return <Fontisto name="doctor" {...look} />;
    case "Quiz":
    case "dx":
      return <FontAwesome name="stethoscope" {...look} />;
    case "Course":
    case "courses":
      return <Ionicons name="school-sharp" {...look} />;
    case "Surgery":
    case "qx":
      return <Fontisto name="surgical-knife" {...look} />;
    case "Lesson":
      return <MaterialCommunityIcons name="chair-school" {...look} />;
    // Null, undefined and unlisted kinds end here, so a caller gets an icon for whatever it
    // passes.
    default:
      return <Feather name="book-open" {...look} />;
  }
}
