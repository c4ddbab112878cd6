/*
 * Draws the widget in its different sizes and states, and compares each drawing, flattened to one
 * line of text, with the expected one. `draw` evaluates the function's text in a new context that
 * holds only names for the views, simple functions for the modifiers and `element` for the JSX
 * calls. `element` turns a view into a list of its symbol, link, children and line limit, so
 * nested views end up as one flat list in reading order.
 */
import { runInNewContext } from "node:vm";
import { DailyChallengeWidget, type WidgetInputs } from "./DailyChallengeWidget";

// The widget takes its views and modifiers from the context that `draw` builds, so these modules
// can be empty.
jest.mock("@expo/ui/swift-ui", () => ({}));
jest.mock("@expo/ui/swift-ui/modifiers", () => ({}));

const VIEWS = ["HStack", "Image", "Link", "Spacer", "Text", "VStack"];
const MODIFIERS = ["background", "clipShape", "containerBackground", "font", "foregroundStyle", "frame", "padding"];

type Props = { children?: unknown; systemName?: string; destination?: string; modifiers?: unknown[] };

/** A view is the words, symbols and links in it. The question is followed by its limit of lines. */
function element(_type: string, { children, systemName, destination, modifiers = [] }: Props) {
  // `lineLimit` gives back its number and the other modifiers their names, so the one number found
  // is the limit.
  const lines = children === "¿Dx?" && modifiers.find((modifier) => typeof modifier === "number");
  // Several children arrive as a list of views that are lists themselves, hence two levels. Views
  // left out as `null` and empty texts are dropped.
  return [systemName, destination, children, lines].flat(2).filter(Boolean);
}

/** Runs the compiled text as the widget host does: with nothing in reach but what SwiftUI offers. */
function draw(widgetFamily: string, inputs: WidgetInputs): string {
  const host = {
    ...Object.fromEntries(VIEWS.map((name) => [name, name])),
    ...Object.fromEntries(MODIFIERS.map((name) => [name, () => name])),
    lineLimit: (lines: number) => lines,
    _jsx: element,
    _jsxs: element,
  };
  // The parentheses make the text an expression that can be called. A name that it reaches for and
  // `host` lacks throws a ReferenceError, which fails the test.
  return runInNewContext(`(${DailyChallengeWidget})`, host)(inputs, { widgetFamily }).join(" | ");
}

const open = { specialty: "Urología", question: "¿Dx?", totalCorrect: 3, totalAnswered: 5 };
const right = { ...open, answered: true, wasCorrect: true };
const wrong = { ...right, wasCorrect: false };
const LINK = "ozmi://(modals)/daily-challenge";

// The number after `¿Dx?` is its line limit, such as 3 in the medium size before an answer and 4
// after it. The last case has no inputs and a family without a layout of its own, so it gets the
// large layout with no question, specialty or totals.
test.each([
  ["systemSmall", open, "stethoscope | CASO DEL DIA | Urología | ¿Dx? | 2 | Responder | chevron.right"],
  ["systemSmall", wrong, "xmark.seal.fill | CASO DEL DIA | Incorrecto | ¿Dx? | 2 | flame.fill | 3/5 | correctos"],
  [
    "systemMedium",
    open,
    "stethoscope | CASO DEL DIA | Nuevo Caso | Urología | flame.fill | 3/5 | ¿Dx? | 3 | bolt.fill | Responder ahora | chevron.right",
  ],
  [
    "systemMedium",
    right,
    "checkmark.seal.fill | RESULTADO | Correcto | flame.fill | 3/5 | ¿Dx? | 4 | Ver detalles | arrow.right",
  ],
  [
    "systemLarge",
    open,
    `stethoscope | CASO DEL DIA | Nuevo Caso | Urología | ¿Dx? | 8 | ${LINK} | bolt.fill | Responder caso | flame.fill | 3/5 correctos`,
  ],
  [
    "systemLarge",
    right,
    `checkmark.seal.fill | CASO DEL DIA | Correcto | flame.fill | 3/5 | correctos | ¿Dx? | 6 | ${LINK} | arrow.right.circle.fill | Ver detalles del caso`,
  ],
  ["systemExtraLarge", {}, `stethoscope | CASO DEL DIA | Nuevo Caso | ${LINK} | bolt.fill | Responder caso`],
])("%s with %j", (family, inputs, expected) => {
  expect(draw(family, inputs)).toBe(expected);
});
