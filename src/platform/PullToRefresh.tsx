import { RefreshControl, type RefreshControlProps } from "react-native";

/** The `refreshControl` of a ScrollView, FlatList or FlashList. */
export function PullToRefresh(props: RefreshControlProps) {
  return <RefreshControl tintColor="white" {...props} />;
}
