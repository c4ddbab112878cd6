export { QuizCourseScreen as default } from "@/features/courses/evaluation/QuizCourseScreen";
