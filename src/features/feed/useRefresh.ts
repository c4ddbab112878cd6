import { useState } from "react";

/** The props of a pull-to-refresh control for a reload that never fails. */
export function useRefresh(reload: () => Promise<void>) {
  const [refreshing, setRefreshing] = useState(false);

  async function onRefresh() {
    if (refreshing) return;
    setRefreshing(true);
    await reload();
    setRefreshing(false);
  }

  return { refreshing, onRefresh };
}
