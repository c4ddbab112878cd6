import { type ComponentType, useEffect, useState } from "react";
import { warnAs } from "@/lib/log";
import { loadSkia } from "./skiaRuntime";

/**
 * A component that draws with Skia, loaded when it is first shown:
 * `const Waves = lazySkia(() => import("./WavesCanvas").then((module) => module.WavesCanvas))`.
 * Nothing else may import that module, since Skia cannot be evaluated in a browser before its engine has loaded.
 * `Placeholder` stands in until then, and for good if loading fails.
 */
export function lazySkia<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Placeholder?: ComponentType<Props>,
): ComponentType<Props> {
  let cached: ComponentType<Props> | undefined;

  return function LazySkia(props: Props) {
    const [Loaded, setLoaded] = useState(() => cached);

    useEffect(() => {
      if (Loaded) return;
      loadSkia()
        .then(load)
        .then((component) => {
          cached = component;
          setLoaded(() => component);
        })
        .catch(warnAs("[skia] could not be loaded"));
    }, [Loaded]);

    const Shown = Loaded ?? Placeholder;
    return Shown ? <Shown {...props} /> : null;
  };
}
