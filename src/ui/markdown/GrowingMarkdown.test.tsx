/*
 * Checks two promises of GrowingMarkdown: text that arrives in pieces ends up drawn like text
 * given whole, and a new piece costs no more after a long text than after a short one. Cost is
 * counted in characters handed to parseMarkdown, so the speed of the machine plays no part.
 */
import { render, screen } from "@testing-library/react-native";
import * as markdown from "@/lib/markdown";
import { GrowingMarkdown } from "./GrowingMarkdown";
import { Markdown } from "./Markdown";

/**
 * The blank line at the end keeps repeated copies apart, so that each begins with a heading of its
 * own.
 */
const SECTION = `## Dosis

Primer renglón
y segundo.

1. Uno

2. Dos
   - anidado

\`\`\`
a

b
\`\`\`

| A | B |
| --- | --- |
| 1 | 2 |

> Cita

`;

afterEach(() => jest.restoreAllMocks());

const shownTexts = () => screen.getAllByText(/\S/).map(({ props }) => props.children);

test("text that arrives a character at a time is drawn as it would be whole", () => {
  const text = SECTION.repeat(2);
  render(<Markdown text={text} />);
  const whole = shownTexts();

  render(<GrowingMarkdown text="" />);
  for (let length = 1; length <= text.length; length++)
    screen.rerender(<GrowingMarkdown text={text.slice(0, length)} />);
  expect(shownTexts()).toEqual(whole);
  // Guards the comparison above: if nothing were ever set aside, a single Markdown would show the
  // same texts and pass.
  expect(screen.UNSAFE_getAllByType(Markdown).length).toBeGreaterThan(10);
});

test.each([
  ["sections", SECTION],
  ["one list", "- Un punto más de una lista que no acaba.\n"],
])("a piece after 20,000 characters of %s costs no more than twice one at the start", (_, unit) => {
  // Leaves room for the 1,000 characters that are added after the first 20,000.
  const text = unit.repeat(Math.ceil(21_000 / unit.length));
  const parse = jest.spyOn(markdown, "parseMarkdown");

  function charactersRead(from: number) {
    render(<GrowingMarkdown text={text.slice(0, from)} />);
    // Forgets the reading done at mount, so only the 50 pieces of 20 characters count.
    parse.mockClear();
    for (let added = 20; added <= 1000; added += 20)
      screen.rerender(<GrowingMarkdown text={text.slice(0, from + added)} />);
    return parse.mock.calls.reduce((sum, [read]) => sum + read.length, 0);
  }

  const atStart = charactersRead(0);
  // Shows that the spy sees the reading at all. With 0 here, the limit below would mean nothing.
  expect(atStart).toBeGreaterThan(1000);
  expect(charactersRead(20_000)).toBeLessThan(2 * atStart);
});
