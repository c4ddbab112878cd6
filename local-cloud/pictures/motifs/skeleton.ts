/*
 * Draws a knee, a hip with a metal joint and a length of spine. Each motif opens with a red glow
 * behind the affected area and then stacks its parts from back to front. The bones have fixed
 * outlines, and only the spine computes positions, repeating one vertebra along a curve.
 */
import { COLOURS } from "../palettes";
import type { Motif } from "../pen";
import { box, fill, group, line, oval, repeat } from "../svg";

const { bone, cartilage, artery, fat, tissue, steel } = COLOURS;

/**
 * The crossed ligaments go between the lower and upper bones, so the upper one hides their top
 * ends. The kneecap follows the upper bone because it sits in front of it, and the side ligaments
 * come last to stay visible across the joint.
 */
export const knee: Motif = ({ solid, tube, glow, gloss }) => [
  glow(100, 104, 74, artery, 0.55),
  solid("M140 130C150 122 162 130 158 144C152 158 148 172 147 192Q141 197 135 192C136 170 138 150 140 130Z", bone, 6),
  solid(
    "M54 114C70 108 88 114 100 108C112 114 132 108 148 114C154 134 128 144 122 162C119 174 118 184 118 192Q100 200 82 192C82 180 81 170 78 160C72 144 48 134 54 114Z",
    bone,
    14,
  ),
  tube("M58 110Q74 117 90 111M112 111Q128 117 144 110", cartilage, 8),
  tube("M92 112L110 84M108 112L94 86", tissue, 7),
  solid(
    "M82 8Q100 0 118 8C118 34 122 50 136 64C152 80 152 104 130 105C114 106 110 92 100 92C90 92 86 106 70 105C48 104 50 80 64 64C78 50 82 34 82 8Z",
    bone,
    15,
  ),
  solid("M100 50C116 50 122 62 118 74C114 84 106 90 100 90C94 90 86 84 82 74C78 62 84 50 100 50Z", bone, 8),
  tube("M56 78C47 96 48 116 57 134M145 78C154 96 156 114 151 132", tissue, 5),
  gloss("M90 16C90 28 88 38 85 46", 2),
];

/**
 * The cartilage disc of radius 27 comes before the metal ball of 19, which leaves a rim showing
 * around it. The long rod is drawn over the bone at opacity 0.55, so it seems to sit inside, and
 * the solid neck then runs from the ball to that rod.
 */
export const hip: Motif = ({ solid, tube, ball, glow }) => [
  glow(92, 96, 70, artery, 0.5),
  solid(
    "M20 40C34 8 96 -2 122 22C132 36 112 52 110 68C112 88 96 104 86 118C84 140 70 158 50 156C30 152 34 132 16 122C10 110 20 102 36 102C52 98 54 84 46 72C36 62 16 58 20 40Z",
    bone,
    16,
  ),
  fill(oval(56, 130, 11, 14), "#1a1c30", 0.75),
  ball(88, 90, 27, cartilage),
  solid(
    "M116 104C126 100 130 88 144 88C162 92 162 114 156 130C150 150 150 172 150 194Q136 200 122 194C122 172 122 156 114 146C108 138 116 132 108 120Z",
    bone,
    12,
  ),
  line("M124 116C136 128 136 150 136 180", steel, 10, 0.55),
  tube("M92 93L122 114", steel, 13),
  ball(91, 92, 19, steel),
];

/**
 * The yellow cord precedes the vertebrae so that they cover it. The glow at y 126 is centred near
 * the one red disc, so highlighting another level means moving both.
 */
export const spine: Motif = ({ solid, tube, glow }) => [
  glow(96, 126, 60, artery, 0.5),
  tube("M118 8C128 60 104 130 124 192", fat, 9),
  repeat(6, (fromBottom) => {
    // Counts down from 5 to 0, painting the lowest vertebra first so that the one above overlaps
    // it.
    const i = 5 - fromBottom;
    // Vertebrae sit 31 units apart, from y 20 to 175, and grow from scale 0.88 to 1.055 going
    // down, while the sine and cosine bend and tilt the column. For i of 3 the origin is at y 113
    // and the disc below it is centred near 128, within the glow.
    return group(
      `translate(${88 - 7 * Math.sin(i * 1.1 - 1.7)} ${20 + i * 31}) rotate(${9 * Math.cos(i * 0.95 - 1.9)}) scale(${0.88 + i * 0.035})`,
      tube("M28 10C40 18 42 22 40 30", fat, 3),
      solid(box(-27, 9, 50, 13, 6), i === 3 ? artery : cartilage, 4),
      solid("M18 -7C32 -9 36 -16 42 -13C46 -6 58 -2 72 6C76 16 66 19 58 14C46 8 36 6 18 4Z", bone, 5),
      solid(
        "M-28 -12Q-2 -8 24 -12Q29 -10 25 -5Q22 1 25 7Q28 13 22 13Q-2 10 -27 13Q-33 12 -29 7Q-25 1 -29 -6Q-33 -11 -28 -12Z",
        bone,
        7,
      ),
    );
  }),
];
