import Feather from "@expo/vector-icons/Feather";
import FontAwesome from "@expo/vector-icons/FontAwesome";
import Fontisto from "@expo/vector-icons/Fontisto";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";

const LOOK = { size: 40, color: "white", "aria-hidden": true };

/** The icon of a kind of item, given by the backend's name for the kind or by the downloads' short word. */
export function getProductIcon(kind: string | null | undefined) {
  switch (kind) {
    case "Webinar":
    case "webinar":
      return <FontAwesome name="university" {...LOOK} />;
    case "Talk":
    case "pm":
      return <Fontisto name="doctor" {...LOOK} />;
    case "Quiz":
    case "dx":
      return <FontAwesome name="stethoscope" {...LOOK} />;
    case "Course":
    case "courses":
      return <Ionicons name="school-sharp" {...LOOK} />;
    case "Surgery":
    case "qx":
      return <Fontisto name="surgical-knife" {...LOOK} />;
    case "Lesson":
      return <MaterialCommunityIcons name="chair-school" {...LOOK} />;
    default:
      return <Feather name="book-open" {...LOOK} />;
  }
}
