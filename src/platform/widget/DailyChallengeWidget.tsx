/*
 * Lays out the daily challenge for the home screen in a small, a medium and a large form, the last
 * of which also serves any other family. The inputs are first reduced to one of three states,
 * unanswered, right or wrong, which decides the accent colour, the symbol and the wording.
 * Builders inside the function then make the recurring pieces, and each layout arranges them with
 * its own sizes and line limits. Only the large layout contains a `Link`; in the other two the
 * call to answer is plain text.
 */
import { HStack, Image, type ImageProps, Link, Spacer, Text, VStack } from "@expo/ui/swift-ui";
import {
  background,
  clipShape,
  containerBackground,
  font,
  foregroundStyle,
  frame,
  lineLimit,
  padding,
} from "@expo/ui/swift-ui/modifiers";
import type { WidgetEnvironment } from "expo-widgets";

/**
 * Any field may be missing, as in the empty snapshot that `registerHomeWidget` sends. Without
 * `answered` the case counts as new, a missing total as 0, and a missing specialty leaves out its
 * pill.
 */
export type WidgetInputs = {
  specialty?: string;
  question?: string;
  answered?: boolean;
  wasCorrect?: boolean;
  totalCorrect?: number;
  totalAnswered?: number;
};

/**
 * Includes `undefined`, with which `call` leaves out its first symbol.
 */
type Glyph = ImageProps["systemName"];
/**
 * Covers plain colours as well as gradients such as `CALL`.
 */
type Ink = Parameters<typeof foregroundStyle>[0];

/**
 * The build turns this function into a text, which the widget's own process runs. It can reach nothing outside itself
 * but the SwiftUI views and modifiers: hence its size, and no spreads, for which the build would import a helper.
 */
export function DailyChallengeWidget(inputs: WidgetInputs, environment: WidgetEnvironment) {
  "widget";
  const MINT = "#00D4AA";
  const WHITE = "#FFFFFF";
  // The last two digits of these three whites are their opacity: B3 is about 70%, 80 about 50% and
  // 4D about 30%.
  const SOFT = "#FFFFFFB3";
  const MUTED = "#FFFFFF80";
  const FAINT = "#FFFFFF4D";
  // Runs from left to right at mid-height.
  const CALL: Ink = {
    type: "linearGradient",
    colors: [MINT, "#00E4C0"],
    startPoint: { x: 0, y: 0.5 },
    endPoint: { x: 1, y: 0.5 },
  };

  const answered = inputs.answered === true;
  // An answer without `wasCorrect` counts as wrong. Before an answer this is false, so `accent`
  // stays mint.
  const wrong = answered && !inputs.wasCorrect;
  const accent = wrong ? "#FD6C6C" : MINT;
  const seal = wrong ? "xmark.seal.fill" : "checkmark.seal.fill";
  const verdict = wrong ? "Incorrecto" : "Correcto";
  const totals = `${inputs.totalCorrect ?? 0}/${inputs.totalAnswered ?? 0}`;
  // Once answered, the totals show even as `0/0`. Before that they wait until `totalAnswered` is
  // above 0.
  const hasTotals = answered || (inputs.totalAnswered ?? 0) > 0;
  // Goes on the outermost view of each layout, since iOS expects a widget to declare its
  // background in this way.
  const ground = [containerBackground("#0D0D0D", "widget")];

  const glyph = (name: Glyph, size: number, color = MINT) => <Image systemName={name} size={size} color={color} />;
  const words = (text: string, size: number, ink: Ink, weight: "bold" | "heavy" | "medium" = "bold") => (
    <Text modifiers={[font({ size, weight, design: "rounded" }), foregroundStyle(ink), lineLimit(1)]}>{text}</Text>
  );
  const mark = (size: number) => glyph(answered ? seal : "stethoscope", size, accent);
  const heading = (caption: string) => (
    <HStack spacing={4}>
      {mark(12)}
      {words(caption, 10, MUTED, "heavy")}
    </HStack>
  );
  const headline = (resultSize: number, newSize: number) =>
    answered ? words(verdict, resultSize, accent) : words("Nuevo Caso", newSize, WHITE);
  // The only text here that may take more than one line. Each layout sets the limit, and the
  // system cuts off what goes beyond it.
  const question = (size: number, lines: number, ink = SOFT) => (
    <Text modifiers={[font({ size }), foregroundStyle(ink), lineLimit(lines)]}>{inputs.question ?? ""}</Text>
  );
  // The unit is set one point smaller than the score: 12 gives 11.
  const score = (text: string, size: number, ink: Ink, unit?: string) => (
    <HStack spacing={4}>
      {glyph("flame.fill", size)}
      {words(text, size, ink)}
      {unit ? words(unit, size - 1, FAINT, "medium") : null}
    </HStack>
  );
  const call = (before: Glyph, text: string, ink: Ink, after: Glyph) => (
    <HStack spacing={4}>
      {before ? glyph(before, 11) : null}
      {words(text, 13, ink)}
      {glyph(after, 10)}
    </HStack>
  );
  // The order matters: the padding comes first so that the background covers it too, and the clip
  // comes last so that it rounds that background.
  const capsule = (horizontal: number, vertical: number) => [
    padding({ horizontal, vertical }),
    background("#00D4AA1A"),
    clipShape("capsule"),
  ];
  // Null once answered or without a specialty, so a layout can place it without a check of its
  // own.
  const pill =
    !answered && inputs.specialty ? (
      <HStack modifiers={capsule(8, 3)}>{words(inputs.specialty, 10, MINT)}</HStack>
    ) : null;
  const button = (symbol: Glyph, text: string) => (
    <Link destination="ozmi://(modals)/daily-challenge">
      <HStack spacing={6} modifiers={capsule(14, 9)}>
        {glyph(symbol, 14)}
        {words(text, 14, MINT)}
      </HStack>
    </Link>
  );

  // The verdict takes the place of the pill, and an answered question turns fainter and a point
  // smaller. Totals show here only after an answer, whatever `hasTotals` says.
  if (environment.widgetFamily === "systemSmall") {
    return (
      <VStack alignment="leading" spacing={6} modifiers={ground}>
        <HStack>
          {heading("CASO DEL DIA")}
          <Spacer />
        </HStack>
        {answered ? words(verdict, 20, accent) : pill}
        {answered ? question(11, 2, MUTED) : question(12, 2)}
        <Spacer />
        {answered ? score(totals, 12, WHITE, "correctos") : call(undefined, "Responder", CALL, "chevron.right")}
      </VStack>
    );
  }

  // The left column stops at 120 points, which leaves the rest of the width to the question. The
  // last `Spacer` pushes both columns to the leading edge.
  if (environment.widgetFamily === "systemMedium") {
    return (
      <HStack alignment="top" spacing={14} modifiers={ground}>
        <VStack alignment="leading" spacing={6} modifiers={[frame({ maxWidth: 120, alignment: "leading" })]}>
          {heading(answered ? "RESULTADO" : "CASO DEL DIA")}
          {headline(22, 17)}
          {pill}
          <Spacer />
          {hasTotals ? score(totals, 12, answered ? WHITE : FAINT) : null}
        </VStack>
        <VStack alignment="leading" spacing={6}>
          {question(13, answered ? 4 : 3)}
          <Spacer />
          {answered
            ? call(undefined, "Ver detalles", MINT, "arrow.right")
            : call("bolt.fill", "Responder ahora", CALL, "chevron.right")}
        </VStack>
        <Spacer />
      </HStack>
    );
  }

  // Reached by every family but the two above. The totals appear in one place at most: at the top
  // after an answer, otherwise at the bottom if `hasTotals` allows it.
  return (
    <VStack alignment="leading" spacing={14} modifiers={ground}>
      <HStack spacing={10}>
        {mark(26)}
        <VStack alignment="leading" spacing={2}>
          {words("CASO DEL DIA", 11, MUTED, "heavy")}
          {headline(22, 20)}
        </VStack>
        <Spacer />
        {answered ? (
          <VStack alignment="trailing" spacing={2}>
            {score(totals, 15, WHITE)}
            {words("correctos", 10, FAINT, "medium")}
          </VStack>
        ) : (
          pill
        )}
      </HStack>
      {question(15, answered ? 6 : 8)}
      <Spacer />
      <HStack>
        {answered ? button("arrow.right.circle.fill", "Ver detalles del caso") : button("bolt.fill", "Responder caso")}
        <Spacer />
        {!answered && hasTotals ? score(`${totals} correctos`, 12, FAINT) : null}
      </HStack>
    </VStack>
  );
}
