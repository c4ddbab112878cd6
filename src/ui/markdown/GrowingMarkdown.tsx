import { memo, useState } from "react";
import { View } from "react-native";
import { settledLength } from "@/lib/markdown";
import { keepsLayout } from "@/platform/keepsLayout";
import { Markdown } from "./Markdown";
import { defaultStyles, type MarkdownProps } from "./markdownLook";

const SettledMarkdown = memo(Markdown);

const NOTHING_SETTLED: { texts: string[]; length: number } = { texts: [], length: 0 };

/**
 * Markdown whose text only ever grows at its end. The blocks that are complete are set aside and never read or drawn
 * again, so a new piece costs the same however much stands before it.
 */
export function GrowingMarkdown({ text, ...look }: MarkdownProps) {
  const [settled, setSettled] = useState(NOTHING_SETTLED);
  const tail = text.slice(settled.length);
  const length = settledLength(tail);
  if (length > 0) setSettled({ texts: [...settled.texts, tail.slice(0, length)], length: settled.length + length });

  return (
    <View style={[defaultStyles.blocks, look.styles?.blocks]}>
      {settled.length > 0 && (
        <View style={keepsLayout}>
          <Settled texts={settled.texts} {...look} />
        </View>
      )}
      <Markdown text={tail} {...look} />
    </View>
  );
}

function Settled({ texts, ...look }: Omit<MarkdownProps, "text"> & { texts: string[] }) {
  return (
    <View style={[defaultStyles.blocks, look.styles?.blocks]}>
      {texts.map((text, index) => (
        <SettledMarkdown key={index} text={text} {...look} />
      ))}
    </View>
  );
}
