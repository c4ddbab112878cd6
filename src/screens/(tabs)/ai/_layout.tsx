export { AILayout as default } from "@/features/ai/hub/AILayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
