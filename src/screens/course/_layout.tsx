export { CourseLayout as default } from "@/features/courses/CourseLayouts";
