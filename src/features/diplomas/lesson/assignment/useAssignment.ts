import { useState } from "react";
import { checkUser } from "@/backend/identity/currentUser";
import { getViewedProductByUser, type ViewedProduct } from "@/backend/progress/viewedProducts";
import { getFileData, uploadFileInS3 } from "@/backend/storage/objects";
import { warnAs } from "@/lib/log";
import { showConfirm } from "@/platform/dialogs";
import { colors } from "@/ui/theme/colors";
import { showToast } from "@/ui/toast/toast";
import { useSingleRun } from "@/ui/useSingleRun";
import { useMaster } from "../../program/MasterContext";
import type { Upload } from "../../upload/uploads";
import { useFocusTime } from "../../useFocusTime";
import { handIn, type LessonBodyProps } from "../lessonBody";
import { scheduleOf } from "../lessonRules";
import { AWAITING_GRADE, assignmentFileName } from "./assignmentRules";

const announce = (message: string, background: string) =>
  showToast(message, { duration: "long", position: "center", background });

async function readWork(uri: string, userId: string) {
  const content = await getFileData(uri);
  // It is stored in the area of whoever is signed in, where it could replace a fellow student's work.
  await checkUser(userId);
  return content;
}

/** Null on any failure. */
async function storeWork({ uri, name, type }: Upload, programId: string, { userId, productID }: ViewedProduct) {
  const content = await readWork(uri, userId).catch(warnAs("[assignment] the file could not be sent"));
  if (!content) return null;
  return uploadFileInS3(content, `diplomados/${programId}/users`, {
    level: "protected",
    suffix: assignmentFileName(productID, name),
    contentType: type,
    cacheControl: "max-age=86400",
  });
}

export function useAssignment(props: LessonBodyProps) {
  const { productData, userData, classData } = props;
  const { programId } = useMaster();
  const [files, setFiles] = useState<Upload[]>([]);
  const [replacing, setReplacing] = useState(false);
  // The page looks at the clock each minute, and each of the user's steps does too.
  const pageTime = useFocusTime();
  const [stepTime, setStepTime] = useState(0);
  const now = new Date(Math.max(pageTime.getTime(), stepTime));
  const { open: inTime, end: deadline } = scheduleOf(classData, now);

  function stillOpen(): boolean {
    const time = new Date();
    setStepTime(time.getTime());
    return scheduleOf(classData, time).open;
  }

  async function handleUpload() {
    const [file] = files;
    if (!stillOpen() || !file || !programId) return;
    // The office may have sent the work back since. What awaits its grade may be an earlier try, whose answer was lost.
    const isWanted = ({ finished, status }: Pick<ViewedProduct, "finished" | "status">) =>
      !finished || status === AWAITING_GRADE;
    // The upload replaces the earlier file, which may have been graded while this page stood open.
    const current = await getViewedProductByUser(productData.id);
    if (current && !isWanted(current)) return props.setUserData(current);
    const stored = await storeWork(file, programId, userData);
    const work = stored && { status: AWAITING_GRADE, files: [stored] };
    const record = work && (await handIn(props, (latest) => (isWanted(latest) ? work : null)));
    if (!record) return announce("Error al subir el archivo, intente de nuevo o contacte a soporte.", colors.error);
    setReplacing(false);
    setFiles([]);
    // Graded during the upload, which the page now shows.
    if (record.status !== AWAITING_GRADE) return;
    announce("Archivo subido con éxito", colors.mint);
  }

  const upload = useSingleRun(handleUpload);
  // An upload that began in time is seen through to its end.
  const open = inTime || upload.busy;
  const replaceable = open && userData.status === AWAITING_GRADE;

  return {
    open,
    deadline,
    files,
    canUpload: userData.finished ? replaceable && replacing : open,
    canReplace: replaceable && !replacing,
    upload,
    handleFilesChange: (chosen: Upload[]) => setFiles(stillOpen() ? chosen : []),
    askToReplace: () =>
      showConfirm(
        "Confirmación",
        "¿Deseas reemplazar el archivo anterior? Si lo haces, el archivo anterior será eliminado.",
        {
          text: "Sí",
          onPress: () => setReplacing(stillOpen()),
        },
      ),
  };
}
