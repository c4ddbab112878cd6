import { StyleSheet, View } from "react-native";
import { LoadingComponent } from "@/ui/loading/LoadingComponent";
import { OzmiButton } from "@/ui/OzmiButton";
import { colors } from "@/ui/theme/colors";

type Props = { loading: boolean; failed: boolean; onRetry: () => void };

/** The foot of a dark list that pages as it scrolls: a spinner while a page is on its way, a button when it failed. */
export function PageFooter({ loading, failed, onRetry }: Props) {
  if (!loading && !failed) return null;
  return (
    <View style={styles.footer}>
      {loading ? (
        <LoadingComponent size="large" color={colors.white} />
      ) : (
        <OzmiButton text="Reintentar" color={colors.mint} isCourse onPress={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 140, alignItems: "center", justifyContent: "center" },
});
