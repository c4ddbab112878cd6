/*
 * Draws five looping demonstrations as SVG, each returned as a Film for the encoder. A
 * demonstration builds its fixed parts once, when featureFilms is called, and gives demo a
 * callback that draws the moving parts from the time alone, so no frame depends on an earlier one.
 * demo adds the canvas, the headings and the closing fade. Most timing goes through share, which
 * turns a moment into progress between 0 and 1; appear and the typed paragraphs build on it.
 */
import { backdrop } from "../../local-cloud/pictures/backdrops";
import { lettering, type TextStyle, textWidth, wrap } from "../../local-cloud/pictures/lettering";
import { MOTIFS, type MotifName } from "../../local-cloud/pictures/motifs/motifs";
import { person } from "../../local-cloud/pictures/person";
import { seededRandom } from "../../local-cloud/pictures/random";
import { box, fill, group, line, oval, repeat } from "../../local-cloud/pictures/svg";
import { secondsToMinutesString } from "../../src/lib/time";
import type { Film } from "./encode";
import { penFor } from "./lessonFilms";

const SECONDS = 8;
const CARD = "#1b2230";
const MUTED = "#9aa7ba";

/**
 * Progress through a span, held at 0 before it and at 1 after it: from 2.6 with duration 0.7, time
 * 2.95 gives 0.5. The duration must not be zero, or the start itself would give NaN.
 */
const share = (time: number, from: number, duration: number) => Math.max(0, Math.min(1, (time - from) / duration));

function appear(time: number, from: number, ...parts: string[]) {
  // Eases out: halfway through the 0.45 seconds, 1 - 0.5³ = 0.875 is shown, which leaves the parts
  // 2 units below their final place. A negative start makes them partly visible in the first
  // frame.
  const shown = 1 - (1 - share(time, from, 0.45)) ** 3;
  return `<g opacity="${shown}" transform="translate(0 ${(1 - shown) * 16})">${parts.join("")}</g>`;
}

/** Wrapped text, of which only the first `typed` share has been written. */
function paragraph(text: string, x: number, y: number, width: number, style: TextStyle, typed = 1) {
  // The whole text is wrapped before it is cut. Wrapping only the typed part could move a word to
  // the next line while it is being written.
  const lines = wrap(text, width, (part) => textWidth(part, style)).join("\n");
  return lines
    .slice(0, Math.round(lines.length * typed))
    .split("\n")
    .map((part, index) => lettering(part, x, y + index * style.size * 1.45, style))
    .join("");
}

/**
 * Fits a motif into a rounded box, centred and scaled by the shorter side: a box of 312 by 250
 * gives 250 / 235, about 1.06. The clip cuts off whatever the backdrop or the motif draws beyond
 * the box.
 */
function illustration(motif: MotifName, x: number, y: number, width: number, height: number) {
  const pen = penFor(motif);
  // Brings the motif's point 100, 100 to the origin, so that the scale and the move applied next
  // work around that point.
  const subject = group("translate(-100 -100)", ...MOTIFS[motif].draw(pen));
  const placed = `translate(${x + width / 2} ${y + height / 2}) scale(${Math.min(width, height) / 235})`;
  return pen.clip(box(x, y, width, height, 22), group(placed, backdrop(pen), subject));
}

/** A looping demonstration in the 6:13 frame of the feature sheet. */
function demo(label: string, title: string, accent: string, still: string, moving: (time: number) => string): Film {
  // Built once and returned unchanged for every frame. The encoder compares background strings, so
  // it renders this layer a single time per film.
  const background =
    fill(box(0, 0, 360, 780), "#0b0f17") +
    lettering(label, 24, 62, { face: "bold", size: 13, tracking: 0.14, colour: accent }) +
    lettering(title, 24, 96, { face: "bold", size: 25 }) +
    still;
  return {
    size: { width: 360, height: 780 },
    seconds: SECONDS,
    framesPerSecond: 20,
    hasSound: false,
    background: () => background,
    // The moving layer fades out over the last 0.4 seconds, with opacity 0.5 at 7.8, so the jump
    // back to the start of the loop is less abrupt. The background stays.
    foreground: (time) => `<g opacity="${1 - share(time, SECONDS - 0.4, 0.4)}">${moving(time)}</g>`,
  };
}

function bubble(text: string, y: number, height: number, accent?: string) {
  // The accent decides the side as well as the colour: with one the bubble spans 84 to 336,
  // without one 24 to 276.
  const x = accent ? 84 : 24;
  return (
    fill(box(x, y, 252, height, 20), accent ?? CARD) +
    paragraph(text, x + 18, y + 31, 220, { size: 17, colour: accent ? "#0b0f17" : "#ffffff" })
  );
}

function chat(accent: string) {
  const answer =
    "Con adrenalina intramuscular en la cara lateral del muslo: 0.01 mg/kg, hasta 0.5 mg en el adulto [1]. Repítela a los 5 minutos si no hay respuesta y añade oxígeno y líquidos [2].";
  const composer =
    fill(box(24, 690, 312, 54, 27), CARD) +
    lettering("Pregunta lo que quieras", 46, 723, { size: 16, colour: MUTED }) +
    fill(oval(308, 717, 19), accent) +
    line("M308 725v-16m-7 7l7 -7l7 7", "#0b0f17", 2.5);
  const sources = ["[1] Manual de guardia, cap. 4", "[2] Mis apuntes de urgencias"];
  // The question is already there at the start, the answer is typed from 0.8 to 4.2 seconds, and
  // the sources follow at 4.4 and 4.8. A longer typing time would overlap them.
  return demo(
    "CHAT IA",
    "Urgencias",
    accent,
    composer,
    (time) =>
      appear(time, -0.2, bubble("¿Cómo se trata una anafilaxia?", 130, 76, accent)) +
      paragraph(answer, 24, 256, 312, { size: 20 }, share(time, 0.8, 3.4)) +
      sources
        .map((source, index) =>
          appear(
            time,
            4.4 + index * 0.4,
            fill(box(24, 500 + index * 66, 312, 54, 14), CARD),
            lettering(source, 42, 533 + index * 66, { size: 17, colour: accent }),
          ),
        )
        .join(""),
  );
}

function flashcards(accent: string) {
  const front =
    fill(box(30, 140, 300, 480, 28), CARD) +
    illustration("heart", 46, 156, 268, 280) +
    paragraph("¿Qué arteria irriga la cara inferior del corazón?", 180, 492, 256, {
      face: "bold",
      size: 22,
      centred: true,
    });
  const back =
    fill(box(30, 140, 300, 480, 28), accent) +
    paragraph("La coronaria derecha, en cerca del 80 % de las personas.", 180, 330, 240, {
      face: "bold",
      size: 26,
      colour: "#150c33",
      centred: true,
    });
  const dots = repeat(5, (index) => fill(oval(140 + index * 20, 660, 5), index ? CARD : accent));
  return demo(
    "FLASHCARDS",
    "Cardiología",
    accent,
    dots + lettering("Toca para voltear", 180, 716, { size: 16, colour: MUTED, centred: true }),
    (time) => {
      // Two half turns add up: the cosine falls from 1 to -1 between 2.6 and 3.3 seconds and is
      // back at 1 by 7.1, so the film ends on the side it began with. Its sign picks the side, its
      // size the card's width.
      const turn = Math.cos((share(time, 2.6, 0.7) + share(time, 6.4, 0.7)) * Math.PI);
      // The moves by 180 make the card narrow around its own centre, as it spans 30 to 330. The
      // floor of 0.01 keeps the scale from reaching zero when the card is edge-on.
      return group(
        `translate(180 0) scale(${Math.max(0.01, Math.abs(turn))} 1) translate(-180 0)`,
        turn > 0 ? front : back,
      );
    },
  );
}

function infographic(accent: string) {
  const steps = [
    ["Sospecha", "Tos, fiebre y disnea"],
    ["Confirma", "Infiltrado en la radiografía"],
    ["Estratifica", "CURB-65 y oximetría"],
    ["Trata", "Antibiótico temprano"],
  ] as const;
  return demo("INFOGRAFÍA", "Neumonía", accent, illustration("lungs", 24, 122, 312, 250), (time) =>
    steps
      .map(([step, detail], index) => {
        // Rows of 78 every 90 units leave gaps of 12, and the fourth ends at 738, inside the
        // height of 780. A fifth would not fit.
        const y = 390 + index * 90;
        return appear(
          time,
          0.3 + index,
          fill(box(24, y, 312, 78, 18), CARD),
          fill(oval(62, y + 39, 21), accent),
          lettering(String(index + 1), 62, y + 47, { face: "bold", size: 22, colour: "#0b0f17", centred: true }),
          lettering(step, 98, y + 33, { face: "bold", size: 19 }),
          lettering(detail, 98, y + 57, { size: 16, colour: MUTED }),
        );
      })
      .join(""),
  );
}

function patient(accent: string) {
  const face = penFor("paciente").clip(
    oval(74, 176, 50),
    group("translate(4 116) scale(.7)", person(["man", "patient"], seededRandom("paciente 4"), false)),
  );
  const vitals = [
    ["FC", "108"],
    ["TA", "150/90"],
    ["SpO2", "94 %"],
  ] as const;
  const still =
    face +
    lettering("Ramón, 58 años", 140, 170, { face: "bold", size: 20 }) +
    lettering("Llega a urgencias", 140, 196, { size: 16, colour: MUTED }) +
    vitals
      .map(
        ([name, value], index) =>
          fill(box(24 + index * 107, 246, 98, 72, 16), CARD) +
          lettering(name, 73 + index * 107, 272, { size: 13, colour: MUTED, centred: true }) +
          lettering(value, 73 + index * 107, 301, { face: "bold", size: 21, colour: accent, centred: true }),
      )
      .join("");
  // A beat is 78 units wide and returns to its baseline, so four of them join without a step and
  // fill the 312 units from 24 to 336.
  const trace = `M24 366${"h16q5 -9 10 0h6l3 6l6 -34l6 44l4 -16h7q7 -14 14 0h6".repeat(4)}`;
  // The trace's last argument grows from 0 towards 760 and starts over every four seconds, so the
  // line is redrawn twice in the film's eight.
  return demo(
    "CASO CLÍNICO",
    "Dolor torácico",
    accent,
    still,
    (time) =>
      line(trace, accent, 2.2, 1, `${(time % 4) * 190} 2000`) +
      appear(time, 0.4, bubble("Siento que algo me aplasta el pecho.", 412, 76)) +
      appear(time, 2, bubble("¿Desde cuándo? ¿Se corre a algún lado?", 500, 76, accent)) +
      appear(time, 3.6, bubble("Hace una hora, y me llega al brazo izquierdo.", 588, 76)) +
      appear(time, 5.2, bubble("Solicitar un ECG", 676, 50, accent)),
  );
}

function podcast(accent: string) {
  const still =
    illustration("microphone", 24, 126, 312, 312) +
    lettering("Sepsis: la primera hora", 180, 482, { face: "bold", size: 22, centred: true }) +
    fill(oval(180, 700, 36), accent) +
    line("M171 688v24m18 -24v24", "#0b0f17", 7) +
    line("M96 688l-13 12l13 12m-14 -24l-13 12l13 12M264 688l13 12l-13 12m14 -24l13 12l-13 12", "#ffffff", 3);
  return demo(
    "PODCAST",
    "Infectología",
    accent,
    still,
    (time) =>
      repeat(26, (bar) => {
        // Two waves of different speed are multiplied, which keeps the bars from moving in step.
        // The result lies between 4 and 36 and is drawn both above and below 558.
        const height = 4 + 32 * Math.abs(Math.sin(bar * 1.7 + time * 4) * Math.sin(bar * 0.43 - time * 1.9));
        // Playback advances one bar a second: at 3.5 seconds, bars 0 to 11 are coloured. The clock
        // below moves at the same pace, starting from 134 seconds.
        return line(`M${30 + bar * 12} ${558 - height}v${height * 2}`, bar < 8 + time ? accent : "#39445a", 6);
      }) + lettering(secondsToMinutesString(134 + Math.floor(time)), 26, 630, { size: 15, colour: MUTED }),
  );
}

/**
 * The keys become file names: makeMedia writes each film to videos/AI under its key.
 */
export const featureFilms = () => ({
  chat: chat("#00eace"),
  flashcards: flashcards("#b9a6ff"),
  infografias: infographic("#ffc36b"),
  paciente: patient("#ff7b7b"),
  podcast: podcast("#57c66b"),
});
