export { AuthLayout as default } from "@/shell/AuthLayout";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
