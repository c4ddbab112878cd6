/*
 * Shows one module of a program with its lessons and lectures, and below them a strip of the other
 * modules. ProgramGate supplies the program; the module comes from the route or, if that names
 * none, from the shared context. Users without access see the same page with locked lessons and a
 * floating status button.
 */
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Program } from "@/backend/diplomas/programs";
import { twoDigits } from "@/lib/time";
import { useNavigate } from "@/navigation/useNavigate";
import { textStyles } from "@/ui/theme/text";
import { GradientLanding } from "../header/GradientLanding";
import { StatusButtonContent } from "../landing/StatusButtonContent";
import { AdmittedOnly } from "../program/AdmittedOnly";
import { useMaster } from "../program/MasterContext";
import { ProgramGate } from "../program/ProgramGate";
import { ScrollPage } from "../ScrollPage";
import { LessonCard } from "./LessonCard";
import { SquareRoundCard } from "./SquareRoundCard";

type Place = { moduleId?: string; scrollToTop: boolean };

export function ModuleIndexScreen(place: Place) {
  return <ProgramGate>{(program) => <ModulePage program={program} {...place} />}</ProgramGate>;
}

function ModulePage({ program, moduleId, scrollToTop }: Place & { program: Program }) {
  const navigate = useNavigate();
  const { currentModule, userHasAccess, selectModule } = useMaster();
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  const modules = program.modules.items;
  // The route comes first, so that a page keeps its module while others open over it.
  const module = moduleId ? modules.find(({ id }) => id === moduleId) : currentModule;

  // Waits until the page is mounted, as the ref is empty before that.
  useEffect(() => {
    if (!scrollToTop || !page.current) return;
    page.current.scrollTo({ y: 0, animated: false });
    // Takes the flag back once it is used. Left set, it would not change on the next request to
    // scroll, and the effect would not run again.
    navigate.setParams({ scrollToTop: "false" });
  }, [scrollToTop, navigate]);

  // With no module to show, AdmittedOnly looks for news and then leads to the program's first
  // page. Hooks belong above this return, since they must run in the same order on every render.
  if (!module) return <AdmittedOnly itemId={program.id} admitted={false} />;
  // The module's own lessons come first, and this order sets the numbers on the cards. Two lessons
  // and three lectures read as 5 clases.
  const items = [...module.lessons.items, ...module.subModules.items];

  // The strip numbers modules by their place in the whole program: on the second of three it shows
  // the first and third, not 1 and 2.
  return (
    <View style={styles.screen}>
      <ScrollPage ref={page} foot={100}>
        <GradientLanding startGradient headerText="Módulo " title={module.title} count={`${items.length} clases`} />
        {items.map((item, index) => (
          <LessonCard key={item.id} parentIndex={index} item={item} isOpen={index === 0} />
        ))}
        <Text role="heading" style={styles.heading}>
          Otros Modulos
        </Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {modules.map(
            (other, index) =>
              other.id !== module.id && (
                <SquareRoundCard
                  key={other.id}
                  number={twoDigits(index + 1)}
                  title={other.title}
                  actionButton={() => selectModule(navigate, other)}
                />
              ),
          )}
        </ScrollView>
      </ScrollPage>
      {!userHasAccess && (
        <View style={[styles.floating, { bottom: Math.max(30, bottom + 8) }]}>
          <StatusButtonContent />
        </View>
      )}
    </View>
  );
}

/**
 * 30% on the left and a width of 40% centre the button. Its distance from the bottom is at least
 * 30, and a safe area of 34 raises it to 42.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  heading: { ...textStyles.heading, marginTop: 25, marginBottom: 14, paddingHorizontal: 20 },
  strip: { gap: 12, paddingHorizontal: 20 },
  floating: { position: "absolute", left: "30%", width: "40%", height: 40 },
});
