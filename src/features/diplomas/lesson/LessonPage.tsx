import { useNavigation } from "expo-router";
import { type ComponentRef, useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { KeyboardAwareScrollView } from "react-native-keyboard-controller";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { DiplomaLesson } from "@/backend/diplomas/programs";
import type { ViewedProduct } from "@/backend/progress/viewedProducts";
import { getStreamUrl } from "@/backend/storage/addresses";
import { useNavigate } from "@/navigation/useNavigate";
import { GradientLanding } from "../header/GradientLanding";
import { lessonKind } from "../program/lessonKinds";
import { useMaster } from "../program/MasterContext";
import { useMoveOn } from "../program/useMoveOn";
import { useFocusTime } from "../useFocusTime";
import { LessonDynamicComponent } from "./LessonDynamicComponent";
import { LessonHeader } from "./LessonHeader";
import { classLessonOf, hasNothingLeft, isDone, lessonLabel, lessonWebPath } from "./lessonRules";
import { useLessonRecord } from "./useLessonRecord";

type Props = { itemId: string; data: DiplomaLesson; record: ViewedProduct };

export function LessonPage({ itemId, data, record }: Props) {
  const navigate = useNavigate();
  const { classes, updateCurrentUserLessonProgress } = useMaster();
  const progress = useLessonRecord(record);
  const { hasMarkdown, isVideo, onClassDates } = lessonKind(data.type);
  const { top, bottom } = useSafeAreaInsets();
  const classData = classLessonOf(classes, data.id);
  const now = useFocusTime();
  const isOver = isDone(progress.userData) || hasNothingLeft(data, classData, now);
  // Opening a lesson that is still locked, or was finished before, leaves the resume point alone. Finishing one counts.
  const isDoneHere = isDone(progress.userData) && !isDone(record) && !onClassDates;
  const standHere = useEffectEvent(() => updateCurrentUserLessonProgress(data.id));
  useEffect(() => {
    if (isDoneHere) standHere();
  }, [isDoneHere]);
  useMoveOn((lessonId) => lessonId === data.id && isOver);
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);

  // The page has a bar of its own; the stack's is the way back while there is no page.
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false });
    return () => navigation.setOptions({ headerShown: true });
  }, [navigation]);

  function handleoOnPressIcon() {
    if (data.type === "qia") {
      navigate.open({ pathname: "/diploma/[id]/qia", params: { id: itemId, productDataId: data.id } });
    } else if (data.video) {
      const { id, productType, current_minute } = progress.userData;
      const userData = JSON.stringify({ id, productType, current_minute });
      const video = getStreamUrl(data.video.id);
      const params = { video, title: data.title ?? "", url: lessonWebPath(data.id), userData };
      navigate.open({ pathname: "/video-fullscreen", params });
    }
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <KeyboardAwareScrollView
        ref={page}
        bottomOffset={80}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 40 }}
      >
        <LessonHeader itemId={itemId} data={data} isOver={isOver} {...progress} />
        <GradientLanding
          startGradient
          headerBorder
          headerText={lessonLabel(data)}
          title={data.title}
          {...(hasMarkdown ? { markdown: data.description } : { description: data.description })}
          icon={isVideo}
          onPressIcon={handleoOnPressIcon}
        />
        <View style={styles.body}>
          <LessonDynamicComponent
            {...progress}
            productData={data}
            classData={classData}
            scrollToTop={() => page.current?.scrollTo({ y: 0, animated: true })}
          />
        </View>
      </KeyboardAwareScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { paddingHorizontal: 20, paddingTop: 8 },
});
