/*
 * Shows the screen on which a user or a guest applies to a program. `useApplication` holds the
 * form, the current view and the requests, and this screen only picks what to draw for each view:
 * the form, the code sent by mail, or the thanks. The form object outlives the form view, which is
 * why the code view can still read the email from it.
 */
import type { UseFormReturn } from "react-hook-form";
import { resendCode } from "@/backend/identity/signUp";
import { useUser } from "@/session/UserContext";
import { OzmiButton } from "@/ui/OzmiButton";
import { useMaster } from "../program/MasterContext";
import { ProgramFailure, ProgramSkeleton } from "../program/ProgramGate";
import { Badge } from "./Badge";
import { CombinedUserForm, PhoneField, useSignUpFilled } from "./CombinedUserForm";
import { ConfirmationCodeForm } from "./ConfirmationCodeForm";
import { Heading, Page, Paragraph } from "./Page";
import { StepList } from "./StepList";
import { useApplication } from "./useApplication";
import type { ApplicationValues } from "./useNewAccount";

export function ApplicationScreen({ itemId }: { itemId: string }) {
  const { outcome, reload, form, view, isLoading, apply, confirm } = useApplication(itemId);
  const { currentDiplomado: program } = useMaster();
  const { userIsLogged } = useUser();

  // The failure comes first: a failed load can leave no program, and the skeleton would then hide
  // the message and its retry.
  if (outcome.status === "failed") return <ProgramFailure message={outcome.message} onRetry={reload} />;
  // The page stays up while the record of a user who has just signed in loads.
  if (!program) return <ProgramSkeleton />;
  // The steps are listed only for a signed-in user of a program that reviews its applications. The
  // email is read when resend is pressed, not when the view is drawn.
  return (
    <Page>
      <Heading>Aplicación</Heading>
      {userIsLogged && program.settings.reviewAplicationRequired && <StepList current={1} />}
      {view === "form" && <FormPart form={form} isLoading={isLoading} onApply={apply} />}
      {view === "confirm-code" && (
        <ConfirmationCodeForm
          isLoading={isLoading}
          onSubmit={confirm}
          onResend={() => resendCode(form.getValues("email"))}
        />
      )}
      {view === "success" && <SuccessScreen />}
    </Page>
  );
}

type FormProps = { form: UseFormReturn<ApplicationValues>; isLoading: boolean; onApply: () => void };

/**
 * A signed-in user has an account already, so only the optional phone is asked and the button is
 * enabled from the start. A guest gets the full form, and the button waits for `filled`.
 */
function FormPart({ form, isLoading, onApply }: FormProps) {
  const { userIsLogged } = useUser();
  // Called for signed-in users too, because a hook may not be conditional; the button ignores the
  // result for them.
  const filled = useSignUpFilled(form.control);
  return (
    <>
      {userIsLogged ? (
        <PhoneField control={form.control} editable={!isLoading} />
      ) : (
        <CombinedUserForm form={form} fieldsDisabled={isLoading} />
      )}
      <OzmiButton uppercase text="Aplicar" disabled={!userIsLogged && !filled} loading={isLoading} onPress={onApply} />
    </>
  );
}

function SuccessScreen() {
  return (
    <>
      <Badge kind="done" />
      <Heading small>¡Aplicación Enviada!</Heading>
      <Paragraph>
        Tu aplicación ha sido enviada exitosamente. Recibirás una respuesta pronto a través de tu correo electrónico.
      </Paragraph>
      <Paragraph>Gracias por tu interés en nuestro diplomado.</Paragraph>
    </>
  );
}
