import { useState } from "react";
import type { Program } from "@/backend/diplomas/programs";
import { Redirect } from "@/navigation/Redirect";
import { useNavigate } from "@/navigation/useNavigate";
import { OzmiButton } from "@/ui/OzmiButton";
import { Badge } from "../application/Badge";
import { Heading, Page, Paragraph } from "../application/Page";
import { detailRoute } from "../program/diplomaRoutes";
import { useMaster } from "../program/MasterContext";
import { ProgramGate } from "../program/ProgramGate";
import { UploadForm } from "./UploadForm";
import { useUploads } from "./useUploads";

export function UploadScreen({ itemId }: { itemId: string }) {
  return <ProgramGate itemId={itemId}>{(program) => <Documents program={program} />}</ProgramGate>;
}

function Documents({ program: { id, settings } }: { program: Program }) {
  const { applicationStatus } = useMaster();
  // A link can bring anyone here, and a send would put even an enrolled user back under review.
  const [askedFor] = useState(applicationStatus === "documents");
  const list = useUploads();
  const navigate = useNavigate();
  const leave = () => navigate.backOr(detailRoute(id));

  if (!askedFor || list.outcome === "overtaken") return <Redirect href={detailRoute(id)} />;
  return (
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
  );
}
