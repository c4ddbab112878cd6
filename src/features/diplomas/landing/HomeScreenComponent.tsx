/*
 * Fills a single GradientLanding with a program's texts and picture, inside a scroll view so that
 * a long description stays within reach.
 */
import { ScrollView } from "react-native";
import type { Program } from "@/backend/diplomas/programs";
import { GradientLanding } from "../header/GradientLanding";

/** Presents a program to someone who is not enrolled in it. */
export function HomeScreenComponent({ program }: { program: Program }) {
  return (
    <ScrollView>
      <GradientLanding
        startGradient
        headerBorder
        headerText="Diplomado en linea"
        title={program.title}
        subtitle={program.subtitle}
        description={program.desc}
        image={program.settings.presentation}
      />
    </ScrollView>
  );
}
