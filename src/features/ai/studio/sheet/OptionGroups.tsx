/*
 * Draws the option groups for flashcards and for infographics as sets of radio buttons. Both work
 * the same way: each list of options becomes a row of choices, the chosen one is found by
 * comparing with the choices passed in, and a tap reports the new value upwards. Nothing is stored
 * here, so a tap shows only once the parent passes changed choices back.
 */
import type { PropsWithChildren } from "react";
import { Pressable, type PressableProps, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "@/ui/theme/colors";
import { fonts } from "@/ui/theme/fonts";
import { textStyles } from "@/ui/theme/text";
import { Icon } from "../../Icon";
import { aiCard, aiColors, overline } from "../../look";
import {
  type Choices,
  FLASHCARD_COUNTS,
  FLASHCARD_DIFFICULTIES,
  INFOGRAPHIC_ASPECT_RATIOS,
  INFOGRAPHIC_COLOR_SCHEMES,
  INFOGRAPHIC_TEMPLATES,
} from "../options";

/**
 * A tap sends just the field it changes, such as { count }, so the receiver must merge it into the
 * choices it holds instead of replacing them.
 */
export type OptionsProps = { choices: Choices; onChoose: (choice: Partial<Choices>) => void };

export function FlashcardOptions({ choices, onChoose }: OptionsProps) {
  return (
    <>
      <Group label="Cantidad de flashcards">
        {FLASHCARD_COUNTS.map((count) => {
          // If the current count is not among those offered, no button is marked.
          const isChosen = count === choices.count;
          // These buttons share the width of one row equally, however many counts there are.
          return (
            <Choice
              key={count}
              label={String(count)}
              isChosen={isChosen}
              onPress={() => onChoose({ count })}
              style={[styles.equal, isChosen && styles.filled]}
            >
              <Text style={[textStyles.strong, isChosen && styles.onFill]}>{count}</Text>
            </Choice>
          );
        })}
      </Group>
      <Group label="Nivel de dificultad">
        {FLASHCARD_DIFFICULTIES.map(({ id, name, description }) => {
          const isChosen = id === choices.difficulty;
          // The label given to the button stands in for the texts inside it, so the description is
          // passed as a hint for screen readers as well. The chosen level also gets a check icon,
          // so colour is not its only mark.
          return (
            <Choice
              key={id}
              label={name}
              accessibilityHint={description}
              isChosen={isChosen}
              onPress={() => onChoose({ difficulty: id })}
              style={[styles.wide, isChosen && styles.tinted]}
            >
              <View style={styles.texts}>
                <Text style={[textStyles.strong, isChosen && styles.accent]}>{name}</Text>
                <Text style={textStyles.caption}>{description}</Text>
              </View>
              {isChosen && <Icon name="check-circle" size={20} />}
            </Choice>
          );
        })}
      </Group>
    </>
  );
}

export function InfographicOptions({ choices, onChoose }: OptionsProps) {
  return (
    <>
      <Group label="Estilo">
        {INFOGRAPHIC_TEMPLATES.map(({ id, name, description, icon }) => {
          const isChosen = id === choices.template;
          // The icon takes its colour as a prop and does not follow the text style, so it has to
          // switch to black on the filled button separately.
          return (
            <Choice
              key={id}
              label={name}
              accessibilityHint={description}
              isChosen={isChosen}
              onPress={() => onChoose({ template: id })}
              style={[styles.half, isChosen && styles.filled]}
            >
              <Icon name={icon} size={18} color={isChosen ? colors.black : colors.textMuted} />
              <Text style={[textStyles.label, isChosen && styles.onFill]}>{name}</Text>
            </Choice>
          );
        })}
      </Group>
      <Group label="Formato">
        {INFOGRAPHIC_ASPECT_RATIOS.map(({ id, name }) => {
          const isChosen = id === choices.aspectRatio;
          // Both the id and the name are on the button, so the spoken label joins the two.
          return (
            <Choice
              key={id}
              label={`${id} ${name}`}
              isChosen={isChosen}
              onPress={() => onChoose({ aspectRatio: id })}
              style={[styles.third, isChosen && styles.filled]}
            >
              <Text style={[textStyles.strong, isChosen && styles.onFill]}>{id}</Text>
              <Text style={[styles.name, isChosen && styles.onFill]}>{name}</Text>
            </Choice>
          );
        })}
      </Group>
      <Group label="Color">
        {INFOGRAPHIC_COLOR_SCHEMES.map(({ id, name, hex }) => {
          const isChosen = id === choices.colorScheme;
          // The chosen scheme is marked by border and name in its own colour. The accent fill of
          // the other groups would put a second colour behind the swatch.
          return (
            <Choice
              key={id}
              label={name}
              isChosen={isChosen}
              onPress={() => onChoose({ colorScheme: id })}
              style={[styles.third, isChosen && { borderColor: hex }]}
            >
              <View style={[styles.swatch, { backgroundColor: hex }]} />
              <Text style={[styles.name, isChosen && { color: hex }]}>{name}</Text>
            </Choice>
          );
        })}
      </Group>
    </>
  );
}

/**
 * The label is used twice, as the visible heading and as the name that a screen reader gives the
 * radio group.
 */
function Group({ label, children }: PropsWithChildren<{ label: string }>) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.group}>
      <Text style={overline}>{label}</Text>
      <View style={styles.choices}>{children}</View>
    </View>
  );
}

/**
 * Pressable also accepts a function as its style, which could not be merged into the array below,
 * so the type is narrowed to plain styles.
 */
type ChoiceProps = Omit<PressableProps, "style"> & { label: string; isChosen: boolean; style: StyleProp<ViewStyle> };

/**
 * The style is taken out of the props and set after them, so the base look is kept and the
 * caller's style is laid over it. In the array the later entry wins: the half-width style's gap of
 * 8 replaces the base gap of 3. The children arrive with the remaining props.
 */
function Choice({ label, isChosen, style, ...props }: ChoiceProps) {
  return (
    <Pressable role="radio" aria-label={label} aria-checked={isChosen} {...props} style={[styles.choice, style]} />
  );
}

/**
 * The basis sets how many fit in a row and growth fills what is left. Three at 30% leave 10% for
 * two gaps of 8, which is enough from a width of 160; a fourth wraps. At 45% two fit, and a lone
 * last button stretches over its whole row.
 */
const styles = StyleSheet.create({
  group: { gap: 10 },
  choices: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  choice: {
    ...aiCard,
    minHeight: 46,
    alignItems: "center",
    justifyContent: "center",
    gap: 3,
    padding: 8,
    borderRadius: 14,
  },
  equal: { flex: 1 },
  third: { flexGrow: 1, flexBasis: "30%" },
  half: { flexGrow: 1, flexBasis: "45%", flexDirection: "row", gap: 8 },
  wide: { width: "100%", flexDirection: "row", paddingHorizontal: 14, paddingVertical: 12 },
  filled: { borderColor: aiColors.accent, backgroundColor: aiColors.accent },
  onFill: { color: colors.black },
  tinted: { borderColor: aiColors.accentLine, backgroundColor: aiColors.accentTint },
  accent: { color: aiColors.accent },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: fonts.medium, fontSize: 11, color: colors.textMuted },
  swatch: { width: 22, height: 22, borderRadius: 11 },
});
