/*
 * Renders short texts and checks what a reader gets: where `renderText` applies, which pictures
 * load by themselves and which links open. The in-app browser is mocked, so an opened address is
 * read back from the recorded calls.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { openBrowserAsync } from "expo-web-browser";
import { settings } from "@/backend/settings/settings";
import { Markdown } from "./Markdown";

jest.mock("expo-web-browser", () => ({ openBrowserAsync: jest.fn() }));

test("the text rule reaches bold text, lists and table cells, but not code", () => {
  const text = "**a[1]**\n\n- b[1]\n\n|c[1]|\n|-|\n|d[1]|\n\n`e[1]`\n\n```\nf[1]\n```";
  render(<Markdown text={text} renderText={(run) => run.replace("[1]", "①")} />);
  for (const shown of ["a①", "b①", "c①", "d①", "e[1]", "f[1]"]) expect(screen.getByText(shown)).toBeOnTheScreen();
});

// The browser mock is shared by the whole file, and the last test compares its full list of calls,
// so calls left over from an earlier test would make it fail.
beforeEach(() => jest.clearAllMocks());

test("a stranger's text loads pictures of the deployment's own hosts only, and the rest opens at a tap", () => {
  const { origin } = new URL(settings.hosts.ai);
  const own = `${origin}/a.png`;
  const foreign = "https://a.test/b.png?q=fiebre";
  // Some loaders would read "a.test" as the host of the last one.
  const text = `![rx](${own})\n\n![rx](${foreign})\n\n![rx](${origin}\\\\@a.test/c.png)`;
  render(<Markdown text={text} fromStrangers />);
  const sources = () => screen.getAllByLabelText("rx").map(({ props }) => props.source[0].uri);
  expect(sources()).toEqual([own, `${origin}/@a.test/c.png`]);
  fireEvent.press(screen.getByRole("link"));
  expect(openBrowserAsync).toHaveBeenLastCalledWith(foreign);

  // The same text without `fromStrangers` loads the foreign picture directly.
  screen.rerender(<Markdown text={text} />);
  expect(sources()).toContain(foreign);
});

test("only web links open", () => {
  render(<Markdown text="[uno](javascript:alert(1)) [dos](ozmi://wizard) [tres](https://a.test)" />);
  for (const link of screen.getAllByRole("link")) fireEvent.press(link);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([["https://a.test"]]);
});
