export { QxLayout as default } from "@/features/content/QxLayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
