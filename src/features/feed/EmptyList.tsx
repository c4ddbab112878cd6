import { StyleSheet, Text, View } from "react-native";
import { LoadFailure } from "@/ui/loading/LoadFailure";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { colors } from "@/ui/theme/colors";
import { textStyles } from "@/ui/theme/text";

type Props = {
  loading?: boolean;
  failed: boolean;
  /** What is said of a failure, and of a list that has nothing in it. */
  failure?: string;
  nothing?: string;
  onRetry: () => void;
};

/** Says why a catalog list shows no items. */
export function EmptyList({
  loading,
  failed,
  failure = "No pudimos cargar esta lista.",
  nothing = "Aún no hay contenido en esta lista.",
  onRetry,
}: Props) {
  if (failed && !loading) return <LoadFailure inList message={failure} onRetry={onRetry} />;
  return (
    <View style={styles.notice}>
      {loading ? (
        <LoadingComponent size="large" color={colors.white} />
      ) : (
        <Text style={[textStyles.body, styles.text]}>{nothing}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { padding: 32 },
  text: { textAlign: "center", color: colors.textMuted },
});
