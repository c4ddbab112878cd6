import { StyleSheet, View } from "react-native";
import { getStaticConentFile } from "@/backend/storage/objects";
import { useRetryOnReturn } from "@/navigation/useOnReturn";
import { MainContent } from "@/ui/richText/MainContent";
import { readSlateDocument } from "@/ui/richText/slate";
import { loadedValue, useRequest } from "@/ui/useRequest";
import { BodyFailure, BodyLoading } from "./BodyStates";
import type { LessonBodyProps } from "./lessonBody";

/** Null when the lesson has no article, or it cannot be read. */
const fetchArticleFromS3 = async (key?: string) => readSlateDocument(await getStaticConentFile(key));

export function DiplomadoTextComponent({ productData }: LessonBodyProps) {
  const key = productData.s3_content?.key;
  const { outcome, retry } = useRequest(() => fetchArticleFromS3(key), key);
  const article = loadedValue(outcome);
  useRetryOnReturn(outcome.status !== "loading" && !article, retry);
  if (outcome.status === "loading") return <BodyLoading />;
  if (!article) return <BodyFailure message="Error al cargar el contenido." />;
  return (
    <View style={styles.article}>
      <MainContent content={article} isDark color="rgba(0, 0, 0, 1)" />
    </View>
  );
}

// An article brings its own margins.
const styles = StyleSheet.create({ article: { marginHorizontal: -20 } });
