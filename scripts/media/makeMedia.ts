// Records the sample videos in local-cloud/media. They are committed, so only `npm run media` needs ffmpeg.
import path from "node:path";
import { CLIP_SECONDS, type Clip, MEDIA_FOLDER } from "../../local-cloud/video/clips";
import { encode, type Film, packAsHls } from "./encode";
import { featureFilms } from "./featureFilms";
import { lessonFilm } from "./lessonFilms";

/**
 * The Record type makes the compiler demand a film for every clip name, and the keys become file
 * names. A slide's number is the second at which it starts; the starts must ascend and should stay
 * below the clip's length, or the slide is never shown.
 */
const CLIPS: Record<Clip, Film> = {
  surgery: lessonFilm(
    CLIP_SECONDS.surgery,
    [
      [0, "Anatomía y abordaje", "liver", ["Posición del paciente", "Referencias anatómicas", "Exposición del campo"]],
      [
        30,
        "Disección",
        "gallbladder",
        ["Tracción y contratracción", "Identificar antes de cortar", "Control vascular"],
      ],
      [65, "Revisión y cierre", "bowel", ["Hemostasia", "Recuento de material", "Cierre por planos"]],
    ],
    true,
  ),
  lecture: lessonFilm(CLIP_SECONDS.lecture, [
    [0, "El problema clínico", "heart", ["A quién afecta", "Cómo se presenta", "Datos de alarma"]],
    [30, "El diagnóstico", "brain", ["Historia y exploración", "Qué estudio pedir", "Diagnóstico diferencial"]],
    [65, "El tratamiento", "medicine", ["Primera línea", "Seguimiento", "Cuándo referir"]],
  ]),
  lesson: lessonFilm(CLIP_SECONDS.lesson, [
    [0, "Conceptos clave", "ecg", ["Observa con método", "Compara con lo normal", "Interpreta en contexto"]],
    [10, "Para llevar", "stethoscope", ["Trata al paciente", "Reevalúa siempre"]],
  ]),
  brief: lessonFilm(CLIP_SECONDS.brief, [
    [0, "Lo que aprenderás", "lungs", ["Lecciones breves", "Casos comentados", "Evaluación final"]],
  ]),
};

/**
 * Kept out of CLIPS because it is only encoded, without an HLS version. Its three slides last five
 * seconds each.
 */
const PITCH = lessonFilm(15, [
  [0, "Mira y aprende", "heart", ["Cirugías en video", "Pláticas y sesiones"]],
  [5, "Ponte a prueba", "brain", ["Casos clínicos", "Un reto cada día"]],
  [10, "Llega más lejos", "dna", ["Cursos con certificado", "Diplomados en línea"]],
]);

/**
 * Packing reads the finished MP4, so the encoding must be awaited first. The MP4 stays beside the
 * playlist made from it.
 */
async function recordClip(name: string, film: Film) {
  const file = path.join(MEDIA_FOLDER, "clips", `${name}.mp4`);
  await encode(film, file);
  packAsHls(file);
}

// The films are encoded side by side, each by its own ffmpeg process. Nothing catches a rejection,
// so one failed film makes Node end with an error.
void Promise.all([
  ...Object.entries(CLIPS).map(([name, film]) => recordClip(name, film)),
  encode(PITCH, path.join(MEDIA_FOLDER, "videos/Pitch.mov")),
  ...Object.entries(featureFilms()).map(([name, film]) =>
    encode(film, path.join(MEDIA_FOLDER, `videos/AI/${name}.mp4`)),
  ),
]);
