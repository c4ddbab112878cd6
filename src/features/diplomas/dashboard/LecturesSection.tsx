/*
 * Frames the lessons of a module, with a strip of lecture chips above them when the module has
 * lectures. The selection is owned by the parent: a chip reports its index, and the new index
 * comes back as a prop that moves the highlight, the heading and the strip. The lessons themselves
 * arrive as children, so this code doesn't depend on how they are drawn.
 */
import type { PropsWithChildren } from "react";
import { Pressable, ScrollView, StyleSheet, Text } from "react-native";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { CARD_COLOR } from "../look";
import { calculateLectureProgress, type Lecture } from "./dashboardRules";
import { ModuleBlock } from "./ModuleBlock";
import { useStrip } from "./useStrip";

/**
 * Given both to the strip hook and to the chip's style. The two must stay equal, or the hook would
 * reckon with a width that the chips don't have.
 */
const CHIP_WIDTH = 200;

type Props = PropsWithChildren<{
  title: string | null;
  /** None in a module that holds its lessons itself. */
  lectures: readonly Lecture[];
  /**
   * A position in `lectures`, not an id. It may point at nothing, as it does when the list is
   * empty.
   */
  selectedLectureIndex: number;
  onLectureSelect: (index: number) => void;
  onContinueLearning: () => void;
}>;

export function LecturesSection(props: Props) {
  const { title, lectures, selectedLectureIndex, onLectureSelect, onContinueLearning, children } = props;
  const strip = useStrip(selectedLectureIndex, CHIP_WIDTH);
  // Undefined when the index has no lecture, and then no chip is highlighted and no heading is
  // drawn. The chips compare against this object by identity, which works because both come from
  // the same array.
  const selected = lectures[selectedLectureIndex];
  return (
    <ModuleBlock title={title} onContinueLearning={onContinueLearning}>
      {lectures.length > 0 && (
        <ScrollView {...strip}>
          {lectures.map((lecture, index) => (
            <Chip
              key={lecture.id}
              lecture={lecture}
              selected={lecture === selected}
              onPress={() => onLectureSelect(index)}
            />
          ))}
        </ScrollView>
      )}
      {selected && (
        <Text role="heading" style={styles.heading}>
          {selected.title}
        </Text>
      )}
      {children}
    </ModuleBlock>
  );
}

function Chip({ lecture, selected, onPress }: { lecture: Lecture; selected: boolean; onPress: () => void }) {
  // With 3 lessons done out of 8, the chip shows "3/8" and is read out as "3 de 8" after its
  // title, or after "Tema" if it has none.
  const done = calculateLectureProgress(lecture);
  const total = lecture.lessons.items.length;
  return (
    <Pressable
      role="tab"
      aria-label={`${lecture.title ?? "Tema"}, ${done} de ${total}`}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.chip, selected && styles.selectedChip]}
    >
      <Text numberOfLines={1} style={[styles.title, selected && styles.selectedTitle]}>
        {lecture.title}
      </Text>
      <Text style={styles.count}>{`${done}/${total}`}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  heading: { ...textStyles.strong, paddingHorizontal: 16, fontSize: 17 },
  chip: {
    width: CHIP_WIDTH,
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: CARD_COLOR,
  },
  selectedChip: { backgroundColor: colors.white },
  title: { ...textStyles.label, flex: 1, fontSize: 13, color: "#d3d3d3" },
  selectedTitle: { color: colors.black },
  count: { ...textStyles.label, fontSize: 12, color: colors.grey },
});
