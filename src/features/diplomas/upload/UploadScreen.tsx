/*
 * Puts the upload form behind the program gate and the admission check, and swaps it for a
 * confirmation once the files are stored. The gate supplies the program, and useUploads supplies
 * the list and the outcome that decides which of the two is shown.
 */
import { useState } from "react";
import type { Program } from "@/backend/diplomas/programs";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { Badge } from "../application/Badge";
import { Heading, Page, Paragraph } from "../application/Page";
import { AdmittedOnly } from "../program/AdmittedOnly";
import { detailRoute } from "../program/diplomaRoutes";
import { useMaster } from "../program/MasterContext";
import { ProgramGate } from "../program/ProgramGate";
import { UploadForm } from "./UploadForm";
import { useUploads } from "./useUploads";

export function UploadScreen() {
  return <ProgramGate>{(program) => <Documents program={program} />}</ProgramGate>;
}

function Documents({ program: { id, settings } }: { program: Program }) {
  const { applicationStatus } = useMaster();
  // A send would put even an enrolled user back under review. Once it is done, its confirmation stays.
  const [askedFor, setAskedFor] = useState(false);
  // Setting state during render makes React render again at once, before the children; the test of
  // `askedFor` keeps that from looping.
  if (applicationStatus === "documents" && !askedFor) setAskedFor(true);
  const list = useUploads();
  const navigate = useNavigate();
  const leave = () => navigate.backOr(detailRoute(id));

  // An "overtaken" outcome withdraws admission even though `askedFor` stays true, whereas "stored"
  // keeps it and leads to the confirmation.
  return (
    <AdmittedOnly itemId={id} admitted={askedFor && list.outcome !== "overtaken"}>
      <Page>
        {list.outcome === "stored" ? (
          <>
            <Badge kind="done" />
            <Heading>¡Archivos Enviados!</Heading>
            <Paragraph>Tus archivos han sido enviados exitosamente. Recibirás una confirmación pronto.</Paragraph>
            <OzmiButton uppercase text="Volver" onPress={leave} />
          </>
        ) : (
          <UploadForm requiredDocuments={settings.requiredDocuments} list={list} />
        )}
      </Page>
    </AdmittedOnly>
  );
}
