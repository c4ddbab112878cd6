/*
 * Maps each run to a nested Text whose style comes from the MarkdownLook context laid over the
 * defaults. Runs with an address open in the in-app browser; the others pass through renderText
 * when one is given, unless they are code.
 */
import { use } from "react";
import { Text, type TextProps } from "react-native";
import type { Run } from "@/lib/markdown";
import { openInAppBrowser } from "@/platform/links";
import { defaultStyles, MarkdownLook } from "./markdownLook";

const MARKS = ["strong", "em", "strike", "code"] as const;

/** One line-wrapped text made of marked runs. */
export function MarkdownRuns({ runs, style, ...props }: TextProps & { runs: readonly Run[] }) {
  const { styles, renderText } = use(MarkdownLook);
  return (
    <Text {...props} style={[defaultStyles.body, styles.body, style]}>
      {runs.map((run, index) => {
        // Each override follows its own default, because the later style wins.
        const marks = MARKS.filter((mark) => run[mark]).map((mark) => [defaultStyles[mark], styles[mark]]);
        // Only undefined means no link, so a run with an empty href still takes this branch.
        if (run.href !== undefined) {
          const linkStyle = [marks, defaultStyles.link, styles.link];
          return (
            <Text key={index} role="link" onPress={() => openInAppBrowser(run.href)} style={linkStyle}>
              {run.text}
            </Text>
          );
        }
        return (
          <Text key={index} style={marks}>
            {renderText && !run.code ? renderText(run.text) : run.text}
          </Text>
        );
      })}
    </Text>
  );
}
