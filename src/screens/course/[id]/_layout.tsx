export { CourseDetailLayout as default } from "@/features/courses/CourseLayouts";
