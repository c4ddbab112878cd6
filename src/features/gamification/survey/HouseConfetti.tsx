/*
 * Shoots 200 flakes towards the right centre as soon as it is mounted, spread over a quarter turn,
 * and fades them out at the end.
 */
import { CannonConfetti } from "react-native-fast-confetti";

/**
 * Negative coordinates put the origin just outside the top left corner, so the flakes fly in from
 * beyond the edge.
 */
const CORNER = { x: -10, y: -20 };

export function HouseConfetti({ colors }: { colors: string[] | undefined }) {
  return (
    <CannonConfetti autoplay fadeOutOnEnd gravity={1.5} colors={colors}>
      <CannonConfetti.Origin
        position={CORNER}
        target="center-right"
        count={200}
        spread={Math.PI / 2}
        initialSpeed={1.2}
      >
        <CannonConfetti.Flake width={8} height={14} radius={2} />
      </CannonConfetti.Origin>
    </CannonConfetti>
  );
}
