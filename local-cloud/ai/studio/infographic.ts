/*
 * Draws a one-page poster on the topic of the user's notes and returns it as an image in JSON. The
 * template chooses the text, the ratio and colour scheme choose the look, posterSvg lays it out,
 * and sharp turns the SVG into a PNG. The request path then varies how that image is packed.
 */
import { randomUUID } from "node:crypto";
import sharp from "sharp";
import { z } from "zod";
import { sleep } from "../../../src/lib/time";
import { aiPath } from "../protocol";
import { topicOfSources } from "../sources";
import type { Topic } from "../topics/topic";
import { inSentence, studyNotes } from "../topics/topics";
import { type Poster, posterSvg } from "./poster";

const WORKING_MS = 2000;

const SIZES = {
  "9:16": { width: 1152, height: 2048 },
  "3:4": { width: 1296, height: 1728 },
  "1:1": { width: 1536, height: 1536 },
  "4:3": { width: 1728, height: 1296 },
  "16:9": { width: 2048, height: 1152 },
};

const COLOURS = {
  green: "#4ade80",
  blue: "#60a5fa",
  purple: "#c084fc",
  red: "#f87171",
  teal: "#2dd4bf",
  orange: "#fb923c",
};

const request = z.object({
  noteContent: z.string().min(1),
  template: z.enum(["sections", "timeline", "comparison", "stats"]).default("sections"),
  colorScheme: z.enum(["green", "blue", "purple", "red", "teal", "orange"]).default("green"),
  aspectRatio: z.enum(["9:16", "3:4", "1:1", "4:3", "16:9"]).default("1:1"),
});
type Request = z.infer<typeof request>;

type Content = Pick<Poster, "kicker" | "panels" | "look">;

const TEMPLATES: Record<Request["template"], (topic: Topic) => Content> = {
  sections: (topic) => ({ kicker: "Lo esencial", panels: studyNotes(topic) }),
  // Leaves out the first study note and numbers the rest as steps.
  timeline: (topic) => ({ kicker: "Paso a paso", panels: studyNotes(topic).slice(1), look: "steps" }),
  // Each figure is a pair of value and meaning, so the value becomes the large heading.
  stats: ({ figures }) => ({ kicker: "Cifras clave", panels: figures, look: "figures" }),
  comparison: ({ challenge: { case: story, question, options } }) => ({
    kicker: "Opciones frente a frente",
    panels: [
      ["La respuesta", options[0].join(". ")],
      ["El error frecuente", options[1].join(". ")],
      ["El caso", `${story} ${question}`],
    ],
  }),
};

export async function drawInfographic({ noteContent, template, colorScheme, aspectRatio }: Request) {
  const topic = topicOfSources(noteContent);
  const content = TEMPLATES[template](topic);
  const size = SIZES[aspectRatio];
  // The timeline needs one column because its connecting line runs straight down. Other tall
  // posters stack too, except the comparison, which keeps its two answers side by side. A 3:4
  // "stats" poster gets one column, a 1:1 poster two.
  const isStacked = template === "timeline" || (size.width < size.height && template !== "comparison");
  const svg = posterSvg({
    ...content,
    size,
    colour: COLOURS[colorScheme],
    title: topic.name,
    columns: isStacked ? 1 : 2,
  });
  const png = await sharp(Buffer.from(svg)).png().toBuffer();
  return { png, description: `${content.kicker}: ${inSentence(topic)}. ${topic.facts.definition}` };
}

export const infographic = aiPath(request, async (asked, { variant }) => {
  // Drawing and pause run together, so the answer takes as long as the slower one and not their
  // sum.
  const [{ png, description }] = await Promise.all([drawInfographic(asked), sleep(WORKING_MS)]);
  // A JPEG goes out as a data URL that names its own type, which is why mimeType is left out for
  // it; a PNG is bare base64.
  const image =
    variant === "jpeg"
      ? `data:image/jpeg;base64,${(await sharp(png).jpeg().toBuffer()).toString("base64")}`
      : png.toString("base64");
  return Response.json({
    infographicId: `infographic_${randomUUID()}`,
    image: variant === "no-image" ? undefined : image,
    mimeType: variant === "jpeg" ? undefined : "image/png",
    description: variant === "no-description" ? undefined : description,
    template: asked.template,
  });
});
