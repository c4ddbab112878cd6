export { DiplomaLayout as default } from "@/features/diplomas/DiplomaLayout";
