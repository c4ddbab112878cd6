import { StyleSheet, Text, View } from "react-native";
import type { StorageReference } from "@/backend/storage/addresses";
import { loadJsonContentFromS3 } from "@/backend/storage/objects";
import { HtmlView } from "@/platform/html/HtmlView";
import { LoadingView } from "@/ui/loading/LoadingView";
import { referencesTheme } from "@/ui/richText/richTextTheme";
import { serialize } from "@/ui/richText/serialize";
import { readSlateDocument, type SlateNode } from "@/ui/richText/slate";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";
import { useRequest } from "@/ui/useRequest";

/** Kept for as long as the record that refers to them, so that reopening a panel downloads nothing. */
const documents = new WeakMap<StorageReference, SlateNode[]>();

async function loadDocument(reference: StorageReference): Promise<SlateNode[]> {
  const document = documents.get(reference) ?? readSlateDocument(await loadJsonContentFromS3(reference));
  if (document) documents.set(reference, document);
  return document ?? [];
}

/** The editor stores an empty paragraph where nothing was written. */
const isBlank = (node: SlateNode): boolean =>
  "text" in node ? node.text === "" : node.type === "paragraph" && node.children.every(isBlank);

/** The text lines up with the title, and a list leaves room for its numbers only. */
const MARGINS =
  "<style>body { margin: 0; } ol, ul { margin: 0; padding-left: 22px; } li { margin-bottom: 6px; }</style>";

type Props = { reference?: StorageReference | null; isDark?: boolean; isQIA?: boolean };

/** An item's bibliography. It draws nothing when there is none, or it cannot be read. */
export function References({ reference, isDark = true, isQIA = false }: Props) {
  const { outcome } = useRequest(async () => (reference ? loadDocument(reference) : []), reference?.key);

  if (!reference) return null;
  if (outcome.status === "loading") {
    return (
      <View style={styles.waiting}>
        <LoadingView color={colors.white} />
      </View>
    );
  }
  if (outcome.status === "failed" || outcome.value.every(isBlank)) return null;

  const html = serialize({ children: outcome.value }, referencesTheme(isDark, isQIA));
  return (
    <View style={[styles.block, { backgroundColor: isQIA ? colors.raised : colors.black }]}>
      <Text role="heading" style={[textStyles.strong, styles.title]}>
        Referencias
      </Text>
      <HtmlView html={MARGINS + html} label="Referencias" autoHeight />
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { height: 80 },
  block: { marginTop: 16, marginBottom: 40 },
  title: { marginBottom: 10, fontSize: 16 },
});
