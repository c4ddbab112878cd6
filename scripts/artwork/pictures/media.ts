import { MINT, SKY } from "../logo";
import { glow, type Picture, svg } from "../picture";

// The middle stays empty for the play button.
const placeholder = svg(
  1280,
  720,
  `<rect width="1280" height="720" fill="#08141a"/>
   ${glow(260, 120, 620, SKY, 0.3)}${glow(1040, 640, 620, MINT, 0.24)}
   <path d="M0 360H170l34-44 40 44h44l30 62 52-220 48 270 30-112h62M770 360h80l36-56 44 56h60l24 40 38-140 36 170 24-70h168"
     fill="none" stroke="#fff" stroke-opacity=".22" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
);

export const pictures: Picture[] = [
  { file: "video_thumbnails/placeholder.webp", width: 1280, svg: placeholder, opaque: true },
];
