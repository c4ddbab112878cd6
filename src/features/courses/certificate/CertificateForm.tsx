/*
 * Asks for the name to print, and for an identification where the course needs one, then has the
 * certificate generated and tries to show it. A press trims the fields, validates them, saves
 * through the course provider and opens the result. Once saving succeeds the fields lock and the
 * same button leads back to the course. Errors thrown on the way end in a single handler that logs
 * them and shows a toast.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { View } from "react-native";
import { extractGraphQLError } from "@/backend/graphql/extractGraphQLError";
import { warn } from "@/lib/log";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { FormInput } from "@/ui/profileFields/FormInput";
import { colors } from "@/ui/theme/colors";
import { showErrorToast, showSuccessToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { goBackToCourse } from "../courseRoutes";
import { useCourse } from "../state/CourseProvider";
import { getModularCourseGrade } from "../state/progress";
import { showCertificate } from "./showCertificate";

type Values = { certificateName: string; identification: string };

/**
 * `||` lets an empty extracted message fall through to the general text as well.
 */
function reportFailure(error: unknown) {
  warn("[Certificate] failed to generate certificate", { error });
  showErrorToast(extractGraphQLError(error) || "Error al procesar tu solicitud, intentalo más tarde.", colors.error);
}

export function CertificateForm() {
  const navigate = useNavigate();
  const { course, userLessons, saveCertification } = useCourse();
  const { control, handleSubmit, getValues, setValue } = useForm<Values>({
    defaultValues: { certificateName: "", identification: "" },
  });
  const [generated, setGenerated] = useState(false);
  const needsIdentification = course.needsIdentification === 1;
  // Undefined without modules, and that absence decides below whether a grade is sent.
  const modules = userLessons?.modules;

  async function onSubmit({ certificateName, identification }: Values) {
    // Spreading `false` or `undefined` adds nothing, so optional keys are left out entirely and
    // not sent as empty values. A modular grade of 90 goes out as the string "90".
    const certification = await saveCertification({
      username: certificateName,
      ...(needsIdentification && { identification }),
      // The evaluation of a course without modules has stored its grade already.
      ...(modules && { grade: String(getModularCourseGrade(modules)) }),
    });
    // An empty result is a failure without an exception. Returning here leaves `generated` false,
    // so the form stays editable and the user can try again.
    if (!certification) return showErrorToast("No se pudo generar el certificado, intentalo más tarde.", colors.error);
    // Set before showing, because the certificate exists from here on: if it cannot be shown, the
    // button must not offer to generate it again.
    setGenerated(true);
    // A true result means that the certificate was shown, so the toast pointing to the course
    // button is needed only otherwise.
    if (await showCertificate(course, certification, navigate)) return;
    showSuccessToast("¡Certificado generado! Descárgalo desde el botón del curso.", {
      duration: "long",
      background: "rgb(0,200,150)",
    });
  }
  // Trimming has to come before `handleSubmit`, which validates the stored values: "  Ana " is
  // submitted as "Ana", and "   " becomes empty and fails the required check. The promise is
  // returned so that `busy` can cover the whole submission.
  const { busy, run } = useSingleRun(() => {
    // Blanks alone would pass as filled in, and print as nothing.
    for (const name of ["certificateName", "identification"] as const) setValue(name, getValues(name).trim());
    return handleSubmit(onSubmit)().catch(reportFailure);
  });

  return (
    <View>
      <FormInput
        control={control}
        name="certificateName"
        required
        label="Nombre"
        placeholder="Nombre en el certificado"
        autoCapitalize="words"
        editable={!generated}
        leftIcon={<Ionicons name="person-outline" size={18} color={colors.grey} />}
      />
      {needsIdentification && (
        <FormInput
          control={control}
          name="identification"
          required
          label="Cédula profesional"
          editable={!generated}
          leftIcon={<Ionicons name="id-card-outline" size={18} color={colors.grey} />}
        />
      )}
      <OzmiButton
        text={generated ? "Regresar al curso" : "Generar Certificado"}
        color={colors.mint}
        loading={busy}
        onPress={generated ? () => goBackToCourse(course.id, navigate) : run}
      />
    </View>
  );
}
