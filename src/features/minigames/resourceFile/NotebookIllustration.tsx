/*
 * Draws a fixed picture from SVG shapes, with the repeated parts laid out by a small helper. Later
 * shapes cover earlier ones, so their order matters.
 */
import Svg, { Circle, G, Line, Rect } from "react-native-svg";

/**
 * Evenly spaced numbers: steps(4, 45, 90) gives 45, 135, 225 and 315.
 */
const steps = (count: number, from: number, step: number) =>
  Array.from({ length: count }, (_, index) => from + index * step);

/** A spiral notebook under a roll of tape. */
export function NotebookIllustration() {
  // The group is moved to the centre of the tape, so each tick turns around that point. Ticks run
  // from 35 to 42 out, inside the yellow ring between the radii 30 and 46.
  return (
    <Svg width={200} height={200} viewBox="0 0 200 200" aria-hidden>
      <Rect x={33} y={25} width={118} height={156} rx={10} fill="#9CA3AF" />
      <Rect x={26} y={18} width={118} height={156} rx={10} fill="#E5E7EB" stroke="#4B5563" strokeWidth={2} />
      {steps(8, 31, 18).map((y) => (
        <Rect key={y} x={17} y={y} width={20} height={6} rx={3} fill="#F9FAFB" stroke="#4B5563" strokeWidth={2} />
      ))}
      {steps(6, 46, 20).map((y) => (
        <Line key={y} x1={50} y1={y} x2={128} y2={y} stroke="#9CA3AF" strokeWidth={2.5} strokeLinecap="round" />
      ))}
      <G transform="translate(144 126)" stroke="#A16207" strokeWidth={2} strokeLinecap="round">
        <Circle r={46} fill="#FACC15" />
        <Circle r={30} fill="#FDE68A" />
        <Circle r={18} fill="#E5E7EB" />
        {steps(4, 45, 90).map((angle) => (
          <Line key={angle} y1={-35} y2={-42} transform={`rotate(${angle})`} />
        ))}
      </G>
    </Svg>
  );
}
