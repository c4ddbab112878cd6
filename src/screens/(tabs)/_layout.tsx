export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
export { TabLayout as default } from "@/shell/tabs/TabLayout";
