import { useEffect, useState } from "react";

/** How many of these moments, in milliseconds since the mount, have passed. */
export function useReveals(moments: readonly number[]): number {
  const [count, setCount] = useState(0);
  useEffect(() => {
    const timers = moments.map((moment, index) => setTimeout(() => setCount(index + 1), moment));
    return () => timers.forEach(clearTimeout);
  }, [moments]);
  return count;
}
