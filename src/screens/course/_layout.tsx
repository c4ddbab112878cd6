export { CourseLayout as default } from "@/features/courses/CourseLayouts";
export { ScreenFailure as ErrorBoundary } from "@/shell/boundaries";
