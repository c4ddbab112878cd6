type Route = { name: string; params?: object; state?: State };
type State = { key?: string; routes: Route[] };

interface RouterStore {
  getStateForHref(address: string): State;
  navigationRef: { current: { getRootState(): State; dispatch(action: object): void } };
}

interface Fiber {
  memoizedProps?: { value?: unknown };
  child?: Fiber;
  sibling?: Fiber;
}

/**
 * Opens a screen over the one in front, as the app's own moves do: with any parameter. It runs in the page, and finds
 * the router where React keeps it, since the app takes no such request from outside.
 */
export function openOver(address: string): void {
  function findStore(fiber: Fiber | undefined): RouterStore | undefined {
    for (let current = fiber; current; current = current.sibling) {
      const value = current.memoizedProps?.value;
      if (typeof value === "object" && value && "getStateForHref" in value) return value as RouterStore;
      const found = findStore(current.child);
      if (found) return found;
    }
    return undefined;
  }

  /** The screens inside one travel in its parameters. */
  const paramsOf = ({ params, state }: Route): object => {
    const inner = state?.routes.at(-1);
    return { ...params, ...(inner && { screen: inner.name, params: paramsOf(inner) }) };
  };

  const container = Object.entries(document.querySelector("#root") ?? {}).find(([name]) =>
    /^__reactContainer/.test(name),
  );
  const store = findStore(container?.[1]);
  const stack = store?.navigationRef.current.getRootState().routes[0]?.state;
  const route = store?.getStateForHref(address).routes[0]?.state?.routes[0];
  if (!store || !stack || !route) throw new Error(`${address} could not be opened`);
  const payload = { name: route.name, params: paramsOf(route) };
  store.navigationRef.current.dispatch({ type: "NAVIGATE", target: stack.key, payload });
}
