export { TalyxDocumentModal as default } from "@/features/ai/sources/viewer/TalyxDocumentModal";
