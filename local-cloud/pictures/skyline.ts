/*
 * Paints a city in the 200 × 200 box from back to front: sky, sun, hills, a row of random towers,
 * then the landmark. Sky, hills and landmark are fixed for each city, while the random source
 * shapes only the towers. The sky gradient has a fixed id, so a document should hold one skyline.
 */
import type { Random } from "./random";
import { box, fill, mirrored, mix, oval, repeat } from "./svg";

const NIGHT = "#1b1740";
const LAMP = "#ffe3a1";

const CAPITAL = {
  sky: ["#5b4bb7", "#ffb38a"],
  hills: "M0 128L38 98L50 104L92 130L140 92L152 90L200 126V200H0Z",
  landmark:
    mirrored(fill("M100 70H95V76H97L96 156H90V168H82V180H72V200H100Z", NIGHT)) +
    mirrored(fill("M100 70H97L98 58Q88 54 87 42Q96 46 100 54Z", "#ffd34e")) +
    fill(oval(100, 50, 2.4), "#ffd34e"),
};

/**
 * Keys are lower case and must match a whole word. Mirrored halves that reach x = 101 overlap
 * their copies, which leaves no seam down the middle.
 */
const CITIES = new Map([
  [
    "monterrey",
    {
      sky: ["#2f7fd1", "#ffe0b0"],
      hills: "M0 132L44 96L70 58L80 66Q96 96 116 70L128 52L138 66L146 62L200 122V200H0Z",
      landmark: fill(box(150, 108, 9, 92), "#e4572e"),
    },
  ],
  [
    "guadalajara",
    {
      sky: ["#c2477f", "#ffd08a"],
      hills: "M0 134Q50 108 100 130T200 124V200H0Z",
      landmark: mirrored(
        fill("M66 108L77 54L88 108Z", "#ffd34e"),
        fill("M101 200H62V134H65V108H89V138L101 128Z", NIGHT),
        fill(box(74, 114, 6, 14, 3), LAMP),
        fill("M101 200H92V178Q92 168 101 168Z", LAMP),
      ),
    },
  ],
]);

function tower(x: number, random: Random) {
  const height = random.between(30, 74);
  // Three windows to a row, one row per 8 units: a tower 50 high gets 6 rows, or 18 windows.
  // Random opacity leaves some nearly dark.
  const lights = repeat(Math.floor(height / 8) * 3, (index) =>
    fill(
      box(x + 2.5 + (index % 3) * 4.5, 204 - height + Math.floor(index / 3) * 8, 2.2, 3.4),
      LAMP,
      random.between(0, 0.8),
    ),
  );
  return fill(box(x, 200 - height, 16, height), mix(NIGHT, "#6d5bb0", random.between(0.25, 0.6))) + lights;
}

/** A city at dusk: "monterrey", "guadalajara" or, for any other key, the capital. */
export function skyline(words: string[], random: Random) {
  // The first word that names a known city wins.
  const { sky, hills, landmark } = words.map((word) => CITIES.get(word)).find(Boolean) ?? CAPITAL;
  // The second colour is reached at 70% of the height and stays the same below that.
  const stops = sky.map((colour, index) => `<stop offset="${index * 0.7}" stop-color="${colour}"/>`).join("");
  // Twelve towers, 16 wide and 17 apart, run from x = -2 to 201 and so span the whole box.
  return [
    `<linearGradient id="sky" x2="0" y2="1">${stops}</linearGradient>`,
    fill(box(0, 0, 200, 200), "url(#sky)"),
    fill(oval(36, 92, 18), "#fff3d0", 0.9),
    fill(hills, "#4b3f8f", 0.62),
    repeat(12, (index) => tower(index * 17 - 2, random)),
    landmark,
  ].join("");
}
