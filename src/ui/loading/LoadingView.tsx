import { StyleSheet, View } from "react-native";
import { LoadingComponent, type LoadingProps } from "./LoadingComponent";

/** A spinner in the middle of whatever room its parent has. */
export function LoadingView({ backgroundColor, ...spinner }: LoadingProps & { backgroundColor?: string }) {
  return (
    <View style={[styles.fill, { backgroundColor }]}>
      <LoadingComponent {...spinner} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: "100%", height: "100%", flexShrink: 1, alignItems: "center", justifyContent: "center" },
});
