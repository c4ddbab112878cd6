export { UploadScreen as default } from "@/features/diplomas/upload/UploadScreen";
