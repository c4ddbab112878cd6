type Listener = (event: unknown) => void;

/** A player that plays nothing. A test moves it on by setting its fields and calling `emit`. */
export function createIdlePlayer() {
  const listeners = new Map<string, Set<Listener>>();
  return {
    playing: false,
    status: "idle",
    isLoaded: false,
    currentTime: 0,
    duration: 0,
    playbackRate: 1,
    play: jest.fn(),
    pause: jest.fn(),
    replay: jest.fn(),
    replace: jest.fn(),
    replaceAsync: jest.fn(async () => {}),
    seekBy: jest.fn(),
    seekTo: jest.fn(async () => {}),
    setPlaybackRate: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    clearLockScreenControls: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
    addListener(name: string, listener: Listener) {
      listeners.set(name, (listeners.get(name) ?? new Set()).add(listener));
      return { remove: () => listeners.get(name)?.delete(listener) };
    },
    emit(name: string, event?: unknown) {
      for (const listener of listeners.get(name) ?? []) listener(event);
    },
  };
}
