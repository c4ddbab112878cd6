/*
 * Builds the long sales page of a program, with a button that floats over it until the page has
 * scrolled far enough, and then moves along with it. The content above the questions is measured
 * on layout, and from that height, the window height and the scroll offset follows how far the
 * button is shifted. The questions are loaded separately and join below once they are there.
 */
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import Animated, { useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Program } from "@/backend/diplomas/programs";
import { useRequest } from "@/ui/useRequest";
import { GradientLanding } from "../header/GradientLanding";
import { FAQQuestions } from "./FAQQuestions";
import { loadFaqs } from "./faqs";
import { ModulesCard } from "./ModulesCard";
import { SellingPoints } from "./SellingPoints";
import { StatusButtonContent } from "./StatusButtonContent";
import { chooseSellingPoints } from "./sellingPointList";

/**
 * Used for the height of the empty dock, for finding its top and for the scroll offset at which
 * the button docks, so the three change together.
 */
const DOCK_HEIGHT = 80;

/** Presents a program to someone who is not enrolled in it. */
export function HomeScreenComponent({ program }: { program: Program }) {
  const { settings } = program;
  // The key of the questions also identifies the request, so a program with another key loads its
  // own.
  const { outcome } = useRequest(() => loadFaqs(settings.faqs?.key), settings.faqs?.key);
  // While loading, and after a failure, the list is empty and the section is left out.
  const faqs = outcome.status === "loaded" ? outcome.value : [];
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // The button waits for this. With 0 in its place and a window of 800, docksAt would be -640 and
  // the button would start 640 too high. The questions lie outside the measured view, so their
  // arrival does not move the dock.
  const [dockTop, setDockTop] = useState<number>();

  // A shared value, so that scrolling moves the button without rendering the page again.
  const offset = useSharedValue(0);
  const followScroll = useAnimatedScrollHandler((event) => offset.set(event.contentOffset.y));
  // Past this offset the button has reached its dock, and moves with the page.
  const docksAt = (dockTop ?? 0) - height + 2 * DOCK_HEIGHT;
  // With a dock top of 3000 and a window of 800, docksAt is 2360. At offset 2000 the button stays
  // put, and at 2400 it has moved up by 40, as much as the page has since.
  const docking = useAnimatedStyle(() => ({ transform: [{ translateY: -Math.max(0, offset.get() - docksAt) }] }));

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        onScroll={followScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + 30 }}
      >
        <View onLayout={({ nativeEvent }) => setDockTop(nativeEvent.layout.height - DOCK_HEIGHT)}>
          <Presentation program={program} />
          <View style={styles.dock} />
        </View>
        {faqs.length > 0 && <FAQQuestions title="Preguntas frecuentes" items={faqs} />}
      </Animated.ScrollView>
      {dockTop !== undefined && (
        <Animated.View style={[styles.floating, docking]}>
          <StatusButtonContent />
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The measured part of the page. Only the first module starts open, and an empty title in the
 * settings falls back to the Spanish text, as `||` also passes over empty strings.
 */
function Presentation({ program }: { program: Program }) {
  const { settings } = program;
  // Only the first teacher is presented; without one the whole section is dropped.
  const teacher = program.teachers.items[0]?.teacher;
  return (
    <>
      <GradientLanding
        startGradient
        headerBorder
        headerText="Diplomado en linea"
        title={program.title}
        subtitle={program.subtitle}
        description={program.desc}
        image={settings.presentation}
      />
      <SellingPoints sellingArray={chooseSellingPoints(settings.sellingPoints)} />
      <GradientLanding title="Programa de estudios" markdown={settings.summary} />
      <View style={styles.modules}>
        {program.modules.items.map((module, index) => (
          <ModulesCard key={module.id} index={index} product={module} isOpen={index === 0} />
        ))}
      </View>
      <GradientLanding
        startGradient
        title={settings.structureTitle || "Una estructura pensada para ti"}
        markdown={settings.structure}
        image={settings.bodyImg}
      />
      {teacher && (
        <GradientLanding
          startGradient
          title={settings.authorTitle || "Tus profesores"}
          subtitle="Aprende con los mejores"
          markdown={teacher.about_author}
          image={teacher.avatar}
        />
      )}
    </>
  );
}

/**
 * `overflow: "hidden"` cuts off the button once it has moved past the top of the page. The dock is
 * blank space in the scrolled content, and a left of 30% with a width of 40% centres the button.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  modules: { marginBottom: 50 },
  dock: { height: DOCK_HEIGHT, marginTop: 80 },
  floating: { position: "absolute", bottom: 50, left: "30%", width: "40%", height: 40 },
});
