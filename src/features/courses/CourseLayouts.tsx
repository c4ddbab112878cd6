/*
 * Defines the navigation stacks of the course screens. The detail layout puts one CourseProvider
 * around its whole stack, so index, lesson, quiz and certificate share the state of the same
 * course, and wraps each screen in WithCourse.
 */
import { Stack } from "expo-router";
import { BackButton } from "@/navigation/BackButton";
import { backHeader, blackHeader, darkStack } from "@/navigation/headers";
import { useRouteParams } from "@/navigation/useRouteParams";
import { courseRoute } from "./courseRoutes";
import { CourseProvider, WithCourse } from "./state/CourseProvider";

export function CourseLayout() {
  return <Stack screenOptions={darkStack} />;
}

export function CourseDetailLayout() {
  const { id = "" } = useRouteParams<"/course/[id]">();
  // Inner screens go back to the course page when opened without a history, for example from a
  // link.
  const fallback = courseRoute(id);
  const inner = backHeader({ fallback });
  return (
    <CourseProvider itemId={id}>
      <Stack screenOptions={darkStack} screenLayout={({ children }) => <WithCourse>{children}</WithCourse>}>
        <Stack.Screen name="index" options={blackHeader} />
        <Stack.Screen
          name="lesson"
          options={{
            ...inner,
            // Not presented as a modal: on iOS that stays in front of whatever a link or a notification opens.
            animation: "slide_from_bottom",
            // Follows the spread of `inner`, so this downward arrow wins over a back button set
            // there.
            headerLeft: () => <BackButton icon="arrow-down" fallback={fallback} />,
          }}
        />
        <Stack.Screen name="quiz" options={inner} />
        <Stack.Screen name="certificate" options={inner} />
      </Stack>
    </CourseProvider>
  );
}
