import { UploadScreen } from "@/features/diplomas/upload/UploadScreen";
import { useRouteParams } from "@/navigation/useRouteParams";

export default function DiplomaUpload() {
  return <UploadScreen itemId={useRouteParams<"/diploma/[id]/upload">().id ?? ""} />;
}
