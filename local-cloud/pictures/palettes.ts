export interface Palette {
  /** The darkest tone: corners and shadows. */
  deep: string;
  /** The wash of the background. */
  wash: string;
  /** The light behind the subject and on its rim. */
  glow: string;
  /** A second light, from a corner. */
  spark: string;
}

export const PALETTES: readonly Palette[] = [
  { deep: "#02141c", wash: "#07606e", glow: "#2ff5d6", spark: "#1f7bff" },
  { deep: "#050b26", wash: "#16389c", glow: "#52c8ff", spark: "#8a5bff" },
  { deep: "#12062a", wash: "#4f21a0", glow: "#c58bff", spark: "#ff5fa8" },
  { deep: "#1c0514", wash: "#86174c", glow: "#ff8fa8", spark: "#ffa94d" },
  { deep: "#03160f", wash: "#0b6447", glow: "#6dffb0", spark: "#19c2d8" },
  { deep: "#0d0a24", wash: "#4a2a78", glow: "#ffb36b", spark: "#ff4f6d" },
  { deep: "#060f1d", wash: "#24496e", glow: "#9ddcff", spark: "#19e3c0" },
  { deep: "#080826", wash: "#2d2a9e", glow: "#7f9dff", spark: "#22e6d2" },
  { deep: "#02121f", wash: "#075a92", glow: "#3fe0ff", spark: "#3dffb5" },
];

export const COLOURS = {
  muscle: "#e5484f",
  artery: "#f43f48",
  vein: "#4a7df2",
  tissue: "#f7909a",
  mucosa: "#fbb19c",
  liver: "#bd4a40",
  fat: "#fbcd72",
  bile: "#52c46e",
  bone: "#f4e9d6",
  cartilage: "#9fdcf0",
  steel: "#c9d8e6",
  graphite: "#3b4a63",
  gold: "#f2b93d",
  white: "#ffffff",
};
