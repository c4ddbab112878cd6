import { UploadScreen } from "@/features/diplomas/upload/UploadScreen";

export default function DiplomaUpload() {
  return <UploadScreen />;
}
