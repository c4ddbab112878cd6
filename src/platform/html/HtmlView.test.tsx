/*
 * Tests `HtmlView` through the props of the web view it renders: messages are sent as the page
 * would send them, requests are put to its load filter, and its process is made to end. Messages
 * carry a key that the view writes into the page's script, and `send` reads it back from there.
 */
import { changeAppState } from "@testing/device/appState";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { openBrowserAsync } from "expo-web-browser";
import { Linking, PixelRatio } from "react-native";
import { HtmlView } from "./HtmlView";

jest.mock("expo-web-browser", () => ({ openBrowserAsync: jest.fn() }));

const page = () => screen.getByLabelText("Artículo");
const ownKey = () => /var key = "(.+?)"/.exec(page().props.source.html)?.[1];
/**
 * `key` comes last, so it wins over one in the message. Passing another key imitates a sender that
 * does not know the page's own.
 */
const send = (message: object, key = ownKey()) =>
  fireEvent(page(), "message", { nativeEvent: { data: JSON.stringify({ ...message, key }) } });

beforeEach(() => {
  jest.clearAllMocks();
  render(<HtmlView html="<p>Hola</p>" label="Artículo" autoHeight />);
});

test("the view follows the page's height and opens only its web, mail and phone links", () => {
  send({ type: "height", height: 420 });
  // A height that is not a number must leave the 420 in place.
  send({ type: "height", height: "tall" });
  send({ type: "link", address: "javascript:alert(1)" });
  send({ type: "link", address: "https://example.com/a" });
  send({ type: "link", address: "mailto:a@example.com" });
  send({ type: "link", address: "tel:911" });

  expect(screen.root).toHaveStyle({ height: 420 });
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([["https://example.com/a"]]);
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([["mailto:a@example.com"], ["tel:911"]]);
});

test("a page that does not zoom has the size of text that the user reads at", () => {
  // A font scale of 2, for example, has to give 200%.
  expect(page().props.source.html).toContain(`-webkit-text-size-adjust: ${100 * PixelRatio.getFontScale()}%`);
});

test("an embedded page can open nothing", () => {
  for (const key of ["", "undefined", "x"]) send({ type: "link", address: "tel:911" }, key);
  expect(Linking.openURL).not.toHaveBeenCalled();
});

// The second address has "about:blank" merely in its query, so searching the text for it would not
// do. The third shows that a frame inside the page may load another site.
test.each([
  ["about:blank", true, true],
  ["https://evil.test/?about:blank", true, false],
  ["https://video.test/embed", false, true],
])("a request for %s (top frame: %s) may load: %s", (url, isTopFrame, allowed) => {
  expect(page().props.onShouldStartLoadWithRequest({ url, isTopFrame })).toBe(allowed);
});

test.each(["onContentProcessDidTerminate", "onRenderProcessGone"])(
  "after %s a page opens again, once",
  async (event) => {
    const first = page();
    // Kept from the first view, so the last call below comes from a view already replaced and must
    // not open the page yet again.
    const end = first.props[event];
    changeAppState("background");
    await act(async () => end());
    // In the background the ended page stays as it is, and it is replaced once the app is active.
    expect(page() === first).toBe(true);
    await act(async () => changeAppState("active"));
    const reopened = page();
    expect(reopened === first).toBe(false);
    // iOS also reports the end of a view that has been replaced.
    await act(async () => end());
    expect(reopened === page()).toBe(true);
  },
);
