import { StyleSheet } from "react-native";
import { HtmlView } from "@/platform/html/HtmlView";
import { articleTheme } from "./richTextTheme";
import { generateHtml, serialize } from "./serialize";
import type { SlateNode } from "./slate";

type Props = {
  content: SlateNode[];
  isDark: boolean;
  /** The background of the text in the dark look. */
  color?: string;
  /** Called with false once the page has loaded, to hide the caller's spinner. */
  setVisible?: (visible: false) => void;
};

/** The body of an article or a text lesson. It is as tall as its content and scrolls with the screen. */
export function MainContent({ content, isDark, color, setVisible }: Props) {
  const html = generateHtml(serialize({ children: content }, articleTheme(isDark)), isDark, color);
  return <HtmlView html={html} label="Contenido" autoHeight onLoad={() => setVisible?.(false)} style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { width: "100%" },
});
