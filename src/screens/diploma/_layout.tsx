export { DiplomasLayout as default } from "@/features/diplomas/DiplomaLayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
