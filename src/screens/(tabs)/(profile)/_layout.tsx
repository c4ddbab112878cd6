export { ProfileLayout as default } from "@/features/account/tab/ProfileLayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
