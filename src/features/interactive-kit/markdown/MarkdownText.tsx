import { type StyleProp, Text, type TextStyle } from "react-native";
import { MINI_COLORS } from "../colors";
import { gameStyles } from "../gameStyles";
import { plainMarkdown } from "./gameMarkdown";

type Props = {
  children: string;
  /** Dark text for a light ground; false for white text. */
  dark?: boolean;
  styleColor?: string;
  style?: StyleProp<TextStyle>;
};

/** Light markdown as one run of text in one style. */
export function MarkdownText({ children, dark = true, styleColor, style }: Props) {
  if (!children) return null;
  const color = styleColor || (dark ? MINI_COLORS.ink : "#FFFFFF");
  return <Text style={[gameStyles.richText, { color }, style]}>{plainMarkdown(children)}</Text>;
}
