// Renders the drawings of ./pictures into assets/images. `npm run artwork -- brand` renders only pictures/brand.ts.
import { mkdir, readdir } from "node:fs/promises";
import path from "node:path";
import { pathToFileURL } from "node:url";
import sharp from "sharp";
import type { Picture } from "./picture";

const SETS = path.join(__dirname, "pictures");
const IMAGES = path.join(__dirname, "../../assets/images");
const SVG_DENSITY = 72;

async function render({ file, width, svg, opaque }: Picture) {
  const target = path.join(IMAGES, file);
  await mkdir(path.dirname(target), { recursive: true });
  const drawing = Buffer.from(svg);
  const drawn = await sharp(drawing).metadata();
  // An SVG is rasterised at its own size times density / 72, so the density is scaled until the
  // drawing comes out at the wanted width: one 100 wide, asked for at 400, is read at 288. The
  // resize then only evens out rounding instead of enlarging pixels.
  let image = sharp(drawing, { density: (SVG_DENSITY * width) / drawn.width }).resize({ width });
  // Without a background option, sharp blends whatever is transparent onto black.
  if (opaque) image = image.flatten();
  if (file.endsWith(".png")) image = image.png({ compressionLevel: 9, adaptiveFiltering: true });
  if (file.endsWith(".webp")) image = image.webp({ quality: 90 });
  const { size } = await image.toFile(target);
  console.log(`${file} (${Math.ceil(size / 1024)} kB)`);
}

async function main(asked: string[]) {
  const files = asked.length > 0 ? asked.map((name) => `${name}.ts`) : await readdir(SETS);
  for (const file of files) {
    const set: { pictures: Picture[] } = await import(pathToFileURL(path.join(SETS, file)).href);
    // Sets go one after the other; only the pictures within a set are rendered side by side.
    await Promise.all(set.pictures.map(render));
  }
}

void main(process.argv.slice(2));
