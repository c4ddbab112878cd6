/*
 * Issues the certificate after a pass and then lets the learner open it. The page has two states,
 * chosen by whether a certification exists: first the learner's name is loaded and the
 * certification is created on the backend, then a PDF is built from it on demand and opened in its
 * own route. The new certification is handed up through onCertified and comes back as a prop,
 * which switches the page over. Both actions go through useSingleRun, whose busy flag disables
 * their buttons meanwhile.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import {
  type Certification,
  createGameCertification,
  loadCurrentUserCertificateName,
} from "@/backend/certifications/certifications";
import { ANALYTICS_KRV_EVENTS, type PartnerEvent } from "@/backend/games/partnerEvents";
import { certificateRoute } from "@/features/certificates/certificateRoute";
import { MINI_COLORS } from "@/features/interactive-kit/colors";
import { chapterFields, firstText } from "@/features/interactive-kit/content";
import type { MiniGameProps } from "@/features/interactive-kit/contract";
import { gameStyles } from "@/features/interactive-kit/gameStyles";
import { playMiniGameHaptic } from "@/features/interactive-kit/haptics";
import { PrimaryButton } from "@/features/interactive-kit/PrimaryButton";
import { useNavigate } from "@/navigation/useNavigate";
import { useRequest } from "@/ui/useRequest";
import { useSingleRun } from "@/ui/useSingleRun";
import { SummaryCard, summaryStyles } from "../SummaryCard";
import { buildCertificatePdfUri, readCertificateDesign } from "./certificatePdf";

const NO_NAME = "No encontramos tu nombre y apellido en tu perfil. Actualiza tus datos para generar el certificado.";
const NOT_CREATED = "No pudimos generar tu certificado. Vuelve a intentarlo.";

type Props = {
  chapter: MiniGameProps;
  /**
   * Sent when the certification is created, and used later as the fallback when the issued record
   * has no grade.
   */
  grade: number;
  attempt: number;
  /**
   * Null until one has been issued; the owner keeps it, not this page.
   */
  certification: Certification | null;
  onCertified: (certification: Certification) => void;
};

/** The learner cannot continue until the certification exists. */
export function CertificatePage(props: Props) {
  const trophy = (
    <Text aria-hidden style={styles.trophy}>
      🏆
    </Text>
  );
  // Issued gets the certification a second time as its own prop, because the check narrows that
  // one value and not the spread props.
  return (
    <SummaryCard
      emblem={trophy}
      title="¡Felicidades!"
      subtitle="Has aprobado la evaluación. Genera tu certificado a continuación."
    >
      {props.certification ? <Issued {...props} certification={props.certification} /> : <NotIssued {...props} />}
    </SummaryCard>
  );
}

/**
 * Shared by creating and opening, which differ in the event they send. The analytics call is not
 * awaited, so a slow one does not hold up the learner. An issued grade of 0 or none gives way to
 * the grade of this page.
 */
function celebrate({ chapter, grade }: Props, event: PartnerEvent, issued: Certification) {
  void chapter.fireAnalyticsEvent(event, `Calificación ${issued.grade || grade}`, `Certificado ${issued.id}`);
  playMiniGameHaptic("success");
}

function NotIssued(props: Props) {
  const { chapter, grade, attempt, onCertified } = props;
  const { outcome } = useRequest(() => loadCurrentUserCertificateName(chapter.userData));
  const loading = outcome.status === "loading";
  // Empty while loading, after a failed load and when the profile has no name. In these cases the
  // button stays disabled, so no certification is requested without a name.
  const name = outcome.status === "loaded" ? outcome.value : "";
  const [failed, setFailed] = useState(false);

  const { busy: generating, run: generateCertificate } = useSingleRun(async () => {
    // Clears the message of an earlier try, so that it does not linger while a new one runs.
    setFailed(false);
    const gameId = chapter.productData.productId;
    // The user's own source goes before the one in the chapter's settings.
    const origin = firstText(chapter.userData.extSource, chapter.settings.extSource);
    // A rejected request becomes null and so takes the same path as an empty reply: the error is
    // shown and the button can be pressed again.
    const issued = await createGameCertification(gameId, grade, name, attempt, origin).catch(() => null);
    if (!issued) return setFailed(true);
    // Stored before celebrating, so the certification reaches the parent first. This component may
    // then be replaced by Issued, but celebrate works on the props captured here and does not need
    // it mounted.
    onCertified(issued);
    celebrate(props, ANALYTICS_KRV_EVENTS.FINALIZACION_DEL_CURSO, issued);
  });
  const idleLabel = loading ? "Obteniendo datos..." : "Generar certificado";

  return (
    <>
      <View style={summaryStyles.box}>
        <Text style={[summaryStyles.caption, summaryStyles.centred]}>Nombre en certificado</Text>
        <Text style={styles.name}>{loading ? "Obteniendo nombre de tu perfil..." : name || "No disponible"}</Text>
        {(failed || (!loading && !name)) && (
          <Text role="alert" style={summaryStyles.error}>
            {failed ? NOT_CREATED : NO_NAME}
          </Text>
        )}
      </View>
      <PrimaryButton
        label={generating ? "Generando..." : idleLabel}
        tone="green"
        disabled={generating || !name}
        onPress={generateCertificate}
      />
    </>
  );
}

/**
 * The intersection type makes certification non-null here, so its id and name can be read without
 * a check.
 */
function Issued(props: Props & { certification: Certification }) {
  const navigate = useNavigate();
  const { chapter, grade, certification } = props;
  const { busy: opening, run: openCertificate } = useSingleRun(async () => {
    // The design is read on press, from the chapter's own fields and the template already resolved
    // for the game.
    const design = readCertificateDesign(chapterFields(chapter), chapter.resolvedCertificateTemplate);
    // The issued record supplies the data for the PDF, with its grade filled in from the page when
    // it has none: an issued 0 and a page grade of 90 print 90.
    const uri = await buildCertificatePdfUri(design, { ...certification, grade: certification.grade || grade });
    // Without a file there is nothing to open, so neither the download event nor the navigation
    // happens.
    if (!uri) return;
    celebrate(props, ANALYTICS_KRV_EVENTS.DESCARGA_CERTIFICADO, certification);
    navigate.open(certificateRoute(uri, design.title));
  });

  return (
    <>
      <View style={summaryStyles.box}>
        <Text style={[summaryStyles.caption, summaryStyles.centred]}>Certificado generado</Text>
        <Text style={styles.id}>ID {certification.id}</Text>
        {certification.username ? <Text style={styles.name}>{certification.username}</Text> : null}
      </View>
      <View style={gameStyles.optionStack}>
        <PrimaryButton
          label={opening ? "Preparando certificado..." : "Ver certificado"}
          tone="dark"
          disabled={opening}
          onPress={openCertificate}
        />
        <PrimaryButton onPress={chapter.onNextClick} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  trophy: { fontSize: 60, lineHeight: 74, textAlign: "center" },
  name: { fontSize: 18, lineHeight: 24, fontWeight: "800", textAlign: "center", color: MINI_COLORS.ink },
  id: { fontSize: 12, textAlign: "center", color: MINI_COLORS.muted },
});
