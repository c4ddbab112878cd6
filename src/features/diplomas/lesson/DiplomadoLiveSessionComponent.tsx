import { Text, View } from "react-native";
import { safeWebAddress } from "@/lib/safeAddress";
import { openExternalLink } from "@/platform/links";
import { OzmiButton } from "@/ui/OzmiButton";
import { showUnexpectedFailure } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { useFocusTime } from "../useFocusTime";
import { bodyStyles } from "./bodyStyles";
import { finishLessons, type LessonBodyProps } from "./lessonBody";
import { LONG_DATE, scheduleOf } from "./lessonRules";

const CONCLUDED =
  "La sesión ha concluido. Agradecemos tu participación y te informamos que el video de la grabación estará disponible próximamente.";

export function DiplomadoLiveSessionComponent(props: LessonBodyProps) {
  const { start, upcoming, open } = scheduleOf(props.classData, useFocusTime());
  // The meeting is for the classes that have a date for it.
  const session = props.classData && props.productData.liveSession;
  const platform = session?.platform || "vivo";
  const url = safeWebAddress(session?.url);

  async function handleButtonRedirect() {
    if (await openExternalLink(url)) finishLessons(props);
    else showUnexpectedFailure();
  }
  const join = useSingleRun(handleButtonRedirect);

  return (
    <View style={bodyStyles.card}>
      <Text style={bodyStyles.paragraph}>
        {open ? `Únete a nosotros en nuestra próxima sesión en ${platform}.` : CONCLUDED}
      </Text>
      <Text style={bodyStyles.detail}>
        {start?.toLocaleString("es-ES", { ...LONG_DATE, timeZoneName: "short" }) ?? "Sin fecha"}
      </Text>
      {open && (
        <OzmiButton
          text={upcoming ? "Próximamente" : `Unirse a la reunión en ${platform}`}
          disabled={upcoming || !url}
          loading={join.busy}
          onPress={join.run}
        />
      )}
    </View>
  );
}
