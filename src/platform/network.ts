import NetInfo from "@react-native-community/netinfo";

/** Reports the current state, then every change of it. An unknown state counts as offline. Returns the unsubscriber. */
export function onReachabilityChange(listener: (connected: boolean) => void): () => void {
  let last: boolean | undefined;
  return NetInfo.addEventListener((state) => {
    // The monitor also reports a new signal strength or carrier.
    const connected = state.isConnected === true;
    if (connected === last) return;
    last = connected;
    listener(connected);
  });
}
