import { memo, useState } from "react";
import { View } from "react-native";
import { settledLength } from "@/lib/markdown";
import { keepsLayout } from "@/platform/keepsLayout";
import { Markdown } from "./Markdown";
import { defaultStyles, type MarkdownStyles, type TextRule } from "./markdownLook";

type Look = { styles?: MarkdownStyles; renderText?: TextRule };

const SettledMarkdown = memo(Markdown);

const NOTHING_SETTLED: { texts: string[]; length: number } = { texts: [], length: 0 };

/**
 * Markdown whose text only ever grows at its end. The blocks that are complete are set aside and never read or drawn
 * again, so a new piece costs the same however much stands before it.
 */
export function GrowingMarkdown({ text, styles, renderText }: Look & { text: string }) {
  const [settled, setSettled] = useState(NOTHING_SETTLED);
  const tail = text.slice(settled.length);
  const length = settledLength(tail);
  if (length > 0) setSettled({ texts: [...settled.texts, tail.slice(0, length)], length: settled.length + length });

  return (
    <View style={[defaultStyles.blocks, styles?.blocks]}>
      {settled.length > 0 && (
        <View style={keepsLayout}>
          <Settled texts={settled.texts} styles={styles} renderText={renderText} />
        </View>
      )}
      <Markdown text={tail} styles={styles} renderText={renderText} />
    </View>
  );
}

function Settled({ texts, styles, renderText }: Look & { texts: string[] }) {
  return (
    <View style={[defaultStyles.blocks, styles?.blocks]}>
      {texts.map((text, index) => (
        <SettledMarkdown key={index} text={text} styles={styles} renderText={renderText} />
      ))}
    </View>
  );
}
