import { StyleSheet, View } from "react-native";
import { safeWebAddress } from "@/lib/safeAddress";
import { PageFrame } from "./PageFrame";

/** Fills its parent with the page at a web address. Any other kind of address leaves it empty. */
export function WebPageView({ address, label }: { address: unknown; label: string }) {
  const uri = safeWebAddress(address);
  return <View style={styles.fill}>{uri ? <PageFrame source={{ uri }} label={label} scrolls /> : null}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
