/*
 * Three chapters to explore: two grids of cards and a room picture with objects to find. The grids
 * are plain data, while the room takes its positions from `placeInRoom`, so the indicators follow
 * the scene's own layout instead of repeating coordinates. Similar content is spelled with
 * different field names and text formats on purpose of coverage, and `satisfies` still checks the
 * shape of each chapter.
 */
import { placeInRoom } from "../../../pictures/gameScenes";
import { art, type SampleChapter } from "../gameRecords";

/**
 * Cards come under `grid_array` with an id. Their texts break lines in three ways: a real line
 * break, a `<br>` tag, and a backslash followed by an n. Two cards have a picture and two a
 * colour.
 */
export const gridOfFour = {
  type: "GameGrid",
  title: "Estudios en urgencias",
  settings: {
    title: "Cuatro estudios",
    subtitle: "Qué aporta cada uno ante un dolor torácico",
    grid_array: [
      {
        id: "ecg",
        title: "Electrocardiograma",
        image: art("ecg", "square"),
        text: "## Qué buscar\n- Elevación o descenso del **segmento ST**\n- Ondas T invertidas\n\n> Repítelo a los 15 minutos si el dolor sigue.",
      },
      {
        id: "troponina",
        title: "Troponina",
        color: "bg-red-100",
        description: "Se mide al llegar.<br>Se repite una o dos horas después.",
      },
      {
        id: "eco",
        label: "Ecocardiograma",
        color: "bg-blue-800",
        content: "Muestra qué pared no se contrae.\\nTambién las complicaciones mecánicas.",
      },
      {
        id: "placa",
        title: "Radiografía de tórax",
        img: art("radiograph", "square"),
        text: "Descarta un neumotórax, pero *nunca* debe retrasar la reperfusión.",
      },
    ],
  },
} satisfies SampleChapter;

/**
 * The odd number of cards leaves one over in rows of two. They sit under `items_array` and have no
 * id, and the second has neither picture nor colour.
 */
export const gridOfFive = {
  type: "GameGrid",
  title: "Lo que también mata",
  settings: {
    title: "Diagnósticos que no pueden esperar",
    backgroundColor: "bg-slate-100",
    items_array: [
      { title: "Disección aórtica", image: art("vessel", "square"), text: "Dolor desgarrante y pulsos asimétricos." },
      { title: "Neumotórax a tensión", text: "Un hemitórax sin ruidos, con hipotensión." },
      { title: "Embolia pulmonar", image: art("lungs", "square"), text: "Disnea súbita, taquicardia e hipoxemia." },
      {
        title: "Taponamiento cardiaco",
        color: "bg-amber-100",
        text: "Hipotensión, yugulares llenas y ruidos apagados.",
      },
      { title: "Rotura esofágica", image: art("stomach", "square"), text: "Dolor tras un vómito intenso." },
    ],
  },
} satisfies SampleChapter;

/**
 * Builds a storage key from the motif, so "ecg" becomes `juegos/ecg-cutout.webp`. Nothing here
 * checks that a picture exists under it.
 */
const cutout = (motif: string) => ({ key: `juegos/${motif}-cutout.webp` });
/**
 * Keeps the keys and turns the numbers into strings, so a share of 40 becomes "40%".
 */
const inPercent = (place: Record<string, number>) =>
  Object.fromEntries(Object.entries(place).map(([side, share]) => [side, `${share}%`]));

/**
 * The position comes in three forms: spread into the indicator itself, as percent strings under
 * `posicion`, and as numbers under `position`. The second indicator has no id and keeps its texts
 * inside `info`. The motif given to `cutout` must be the one given to `placeInRoom`, or the
 * picture would land on another object's spot.
 */
export const hiddenObjects = {
  type: "GameInteractiveImage",
  title: "La sala de choque",
  settings: {
    title: "¿Qué necesitas a la mano?",
    bg_image: { key: "juegos/room.webp" },
    indicators_array: [
      {
        id: "monitor",
        title: "Monitor",
        description: "La **fibrilación ventricular** es más frecuente en la primera hora.",
        details: ["Ritmo continuo", "Saturación de oxígeno", "Presión cada cinco minutos"],
        image: cutout("ecg"),
        ...placeInRoom("ecg"),
      },
      {
        imagen: cutout("stethoscope"),
        posicion: inPercent(placeInRoom("stethoscope")),
        info: {
          titulo: "Estetoscopio",
          descripcion: "Un soplo nuevo anuncia una complicación mecánica.",
          detalles: ["Estertores", { text: "Tercer ruido" }],
        },
      },
      {
        id: "aspirina",
        nombre: "Aspirina",
        descripcion: "De 150 a 300 mg, masticada, en cuanto sospeches el infarto.",
        img: cutout("medicine"),
        position: placeInRoom("medicine"),
      },
      // Without an image of its own, nothing gives it away.
      { id: "placa", label: "Radiografía", text: "Busca un mediastino ancho.", ...placeInRoom("radiograph") },
    ],
  },
} satisfies SampleChapter;
