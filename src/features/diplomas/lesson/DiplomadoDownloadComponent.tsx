import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Text, View } from "react-native";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { bodyStyles } from "./bodyStyles";
import { finishLessons, type LessonBodyProps } from "./lessonBody";
import { buildCandidateKeys } from "./lessonRules";

export function DiplomadoDownloadComponent(props: LessonBodyProps) {
  const navigate = useNavigate();
  const lesson = props.productData;

  function handleOpen() {
    finishLessons(props);
    navigate.open({
      pathname: "/(modals)/lesson-pdf",
      params: { s3Keys: JSON.stringify(buildCandidateKeys(lesson)), title: lesson.title || "Material" },
    });
  }

  return (
    <View style={bodyStyles.card}>
      <Text role="heading" style={textStyles.strong}>
        Material de la lección
      </Text>
      <Text style={bodyStyles.detail}>
        Abre el PDF dentro de la app. Desde el visor puedes compartirlo o guardarlo.
      </Text>
      <OzmiButton
        text="Abrir PDF"
        icon={<MaterialCommunityIcons name="file-pdf-box" size={22} color={colors.black} />}
        onPress={handleOpen}
      />
    </View>
  );
}
