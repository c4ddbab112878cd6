import { type StyleProp, View, type ViewStyle } from "react-native";
import { parseMarkdown } from "@/lib/markdown";
import { MarkdownBlocks } from "./MarkdownBlock";
import { defaultStyles, MarkdownLook, type MarkdownProps, type MarkdownStyles } from "./markdownLook";

const NO_STYLES: MarkdownStyles = {};

type Props = MarkdownProps & { style?: StyleProp<ViewStyle> };

/** White on dark unless `styles` says otherwise. Only web links open, in the in-app browser. */
export function Markdown({ text, styles = NO_STYLES, renderText, fromStrangers, style }: Props) {
  return (
    <MarkdownLook value={{ styles, renderText, fromStrangers }}>
      <View style={[defaultStyles.blocks, styles.blocks, style]}>
        <MarkdownBlocks blocks={parseMarkdown(text)} />
      </View>
    </MarkdownLook>
  );
}
