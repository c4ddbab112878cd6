import { useRef } from "react";
import type { View } from "react-native";

/** In window coordinates. */
export type Point = { x: number; y: number };

function holds(zone: View, { x, y }: Point): Promise<boolean> {
  return new Promise((resolve) =>
    zone.measureInWindow((left, top, width, height) =>
      resolve(x >= left && x <= left + width && y >= top && y <= top + height),
    ),
  );
}

/** Numbered views to drop on. They are measured at the release, so no scrolling or new layout can have moved them. */
export function useDropZones() {
  const zones = useRef(new Map<number, View>());
  return {
    /** For a view that is not `collapsable`. */
    zoneRef: (position: number) => (zone: View | null) => {
      if (zone) zones.current.set(position, zone);
      else zones.current.delete(position);
    },
    /** The first zone under the point, edges included. */
    async zoneAt(point: Point): Promise<number | null> {
      const hits = await Promise.all(
        [...zones.current].map(async ([position, zone]) => ((await holds(zone, point)) ? [position] : [])),
      );
      return hits.flat().sort((a, b) => a - b)[0] ?? null;
    },
  };
}
