/*
 * Fills the catalogue with sample courses in different shapes: a flat list of lessons, a course
 * split into modules, an interactive one with a timed question, short ones built from a table, and
 * a bare one. `addCourses` is the entry point and gives each course a distinct place. A catalogue
 * item is made before its course, since `addCourse` takes it. Chapters, flash cards and the
 * in-video question hang from a lesson through the id that `lessonId` derives, and the quizzes
 * draw on `CASES`.
 */
import type { Cloud } from "../../cloud";
import { CLIP_SECONDS, videoIdOf } from "../../video/clips";
import { type CatalogRow, catalogItem } from "../builders/catalogItem";
import { addCourse, type LessonRow, type ModuleRow } from "../builders/courses";
import { file } from "../builders/files";
import { addEvaluation, type CaseRow } from "../builders/quizzes";
import { addChapters, addFlashCards, addReferences } from "../builders/videos";
import { ids, lessonId, pdfKeys } from "../ids";
import { sponsorLink } from "../organisations";
import { CASES } from "./cases";

// biome-ignore format: one lesson to a line
const EMERGENCY_MODULES: ModuleRow[] = [
  { title: "Vía aérea y ventilación", quiz: CASES.lungs, lessons: [
    ["Valoración de la vía aérea", "thyroid", "Predictores de dificultad y maniobras básicas de apertura."],
    ["Insuficiencia respiratoria aguda", "lungs", "Del oxígeno convencional a la ventilación no invasiva."]] },
  { title: "Circulación", quiz: CASES.shock, lessons: [
    ["Los cuatro tipos de choque", "vessel", "Cómo distinguirlos a pie de cama y por dónde empezar."],
    ["Paro cardiaco", "ecg", "Compresiones de calidad, desfibrilación y causas reversibles."]] },
  { title: "Estado neurológico", lessons: [
    ["El paciente en coma", "brain", "Escala de Glasgow, pupilas y glucosa: los primeros tres datos."],
    ["Estado epiléptico", "neuron", "Qué administrar a los cinco, a los veinte y a los cuarenta minutos."]] },
];

// biome-ignore format: one course to two lines, newest first
const SHORT_COURSES: [row: CatalogRow, subtitle: string, lessons: string[], quiz?: CaseRow[]][] = [
  [["Suturas y nudos", "lozano", "suture", "Elige el material, toma bien los instrumentos y cierra una herida con buen resultado estético."],
    "Técnica básica para cerrar heridas", ["Materiales y agujas", "Nudos manuales e instrumentales", "Puntos simples y de colchonero", "Sutura intradérmica"]],
  [["Ventilación mecánica", "navarrete", "lungs", "Programa el ventilador con seguridad y entiende lo que dicen sus curvas."],
    "De los modos básicos al retiro", ["Mecánica respiratoria", "Programación inicial", "Curvas y asincronías", "Retiro del ventilador"], CASES.lungs],
  [["Exploración neurológica:", "echeverri", "brain", "Localiza la lesión con un martillo, una lámpara y diez minutos."],
    "Del signo a la lesión", ["Estado mental y lenguaje", "Nervios craneales", "Fuerza, reflejos y marcha"], CASES.stroke],
  [["Antibióticos desde cero", "arce", "microbe", "Un mapa de bacterias y fármacos para prescribir con criterio."],
    "Espectro, dosis y duración", ["Las bacterias que importan", "Betalactámicos", "Leer un antibiograma", "Desescalar y suspender"]],
  [["Imagen de tórax", "cifuentes", "radiograph", "Aprende a reconocer los patrones que verás en cada guardia."],
    "Radiografía y tomografía", ["Anatomía radiológica", "Consolidación y atelectasia", "Pleura y mediastino"]],
  [["Control prenatal", "ferrer", "uterus", "Qué preguntar, medir y solicitar en cada trimestre."],
    "El embarazo, consulta a consulta", ["La primera consulta", "Tamizajes por trimestre", "Datos de alarma"], CASES.pregnancy],
  [["Manejo de la insulina", "duarte", "pancreas", "Inicia, ajusta y simplifica esquemas en la consulta y en el hospital."],
    "Esquemas seguros y sencillos", ["Tipos de insulina", "Inicio de la insulina basal", "Crisis hiperglucémicas"], CASES.metabolism],
  [["Urgencias pediátricas", "solorzano", "stethoscope", "Reconoce en segundos al niño grave y actúa con orden."],
    "El niño grave en el primer contacto", ["Triángulo de evaluación", "Dificultad respiratoria", "Vómito y deshidratación"], CASES.children],
  [["Líquidos y electrolitos", "duarte", "kidney", "Sodio, potasio y equilibrio ácido-base, explicados con casos."],
    "Fisiología que se usa a diario", ["Soluciones intravenosas", "Trastornos del sodio", "Trastornos del potasio", "La gasometría"]],
  [["Exploración de la rodilla", "bermejo", "knee", "Maniobras para llegar al diagnóstico antes de pedir una resonancia."],
    "Ligamentos, meniscos y rótula", ["Inspección y derrame", "Pruebas de ligamentos", "Pruebas meniscales"]],
  [["Oftalmología de primer contacto", "zamudio", "eye", "Qué puedes tratar en tu consultorio y qué debes referir hoy."],
    "Lo esencial para el médico general", ["Agudeza visual y pupilas", "El ojo rojo", "Fondo de ojo"], CASES.eye],
  [["Medicina basada en evidencia", "duarte", "book", "Convierte una duda clínica en una búsqueda y una decisión."],
    "Leer, valorar y aplicar", ["La pregunta clínica", "Pruebas diagnósticas", "Ensayos y metaanálisis"]],
  [["Ecografía a pie de cama", "pizarro", "heart", "Cuatro ventanas para el paciente inestable.", ids.course.unpublished],
    "Primeros pasos", ["El transductor"]],
];

function addEcgCourse(cloud: Cloud, now: Date) {
  // The fixed id goes into the row as its fifth element, so that the flash cards and the video
  // address below can be derived from the same value.
  const { flat } = ids.course;
  const item = catalogItem("curso", now, 0, [
    "ECG en la guardia",
    ["beltran", "pizarro"],
    "ecg",
    "Un método de cinco pasos para interpretar cualquier electrocardiograma y reconocer los trazos que exigen actuar de inmediato.",
    flat,
  ]);
  // Lesson rows are title, subject, description and optional extra fields. The first lesson adds
  // an infographic and a reading list; the last sets `videoID` to null and gives a direct `url`
  // instead, built from the course's id.
  const lessons: LessonRow[] = [
    [
      "El trazo normal",
      "heart",
      "Ondas, intervalos y derivaciones: qué representa cada parte del registro.",
      { infographic: file(cloud, pdfKeys.long), reference: addReferences(cloud, item) },
    ],
    ["Frecuencia, ritmo y eje", "ecg", "Tres cálculos rápidos con los que empieza toda lectura."],
    ["Isquemia e infarto", "vessel", "Cómo localizar la arteria responsable a partir del segmento ST."],
    ["Taquiarritmias y bloqueos", "stethoscope", "Ancho o estrecho, regular o irregular: un árbol de decisión."],
    [
      "Electrolitos y fármacos",
      "medicine",
      "Las huellas del potasio, del calcio y del QT largo.",
      {
        videoID: null,
        url: `${cloud.settings.hosts.videoDownloads.production}/public/${videoIdOf("lesson", flat)}_640x360p.mp4`,
      },
    ],
  ];
  // No modules here: the lessons go straight under the course, with the five ECG cases as its
  // quiz. The last argument sets fields particular to this course.
  addCourse(
    cloud,
    item,
    { lessons, quiz: CASES.ecg },
    {
      subtitle: "Interpreta cualquier trazo en cinco pasos",
      level: "Básico",
      needsIdentification: 1,
      enterprise_link: sponsorLink(cloud),
    },
  );
  // The cards belong to lesson 1, not to the course, hence the `Lesson` product type. Their ids
  // extend the lesson's id with `-f1` and `-f2`. The second card has no pictures, so its image
  // fields stay undefined.
  addFlashCards(cloud, { productID: lessonId(flat, 1), productType: "Lesson" }, [
    {
      front: "¿Cuánto dura un intervalo PR normal?",
      back: "De 120 a 200 ms: de tres a cinco cuadros pequeños.",
      hidden: "PR normal: de 120 a 200 ms.",
      frontPicture: "ecg",
      backPicture: "heart",
    },
    { front: "¿Cuándo es ancho un QRS?", back: "Cuando mide 120 ms o más.", hidden: "QRS ancho: 120 ms o más." },
  ]);
}

function addStrokeCourse(cloud: Cloud, now: Date, place: number) {
  const { interactive } = ids.course;
  const item = catalogItem("curso", now, place, [
    "El ictus, minuto a minuto",
    "echeverri",
    "brain",
    "Acompaña a un paciente desde la puerta de urgencias hasta la reperfusión, y decide en cada paso.",
    interactive,
  ]);
  // Shared by the question, the chapters and the cards, so that the three attach to the same
  // lesson.
  const first = { productID: lessonId(interactive, 1), productType: "Lesson" };
  // `slice` keeps a one-element array, and the spread copies the case, so `time` 10 and `duration`
  // 20 stay out of `CASES.stroke`, which the course quiz uses whole further down.
  const timed = CASES.stroke.slice(0, 1).map((one) => ({ ...one, time: 10, duration: 20 }));
  // Has to run before the lessons are listed, as the first lesson carries the returned quiz id.
  // The evaluation folds the story into the question, so the case reads complete without its story
  // field.
  const quizID = addEvaluation(cloud, first.productID, "Preguntas del video", timed);
  const lessons: LessonRow[] = [
    ["Los primeros diez minutos", "brain", "Hora de inicio, glucosa y una escala: lo que no puede faltar.", { quizID }],
    ["Leer la tomografía", "radiograph", "Descartar la hemorragia y reconocer los signos tempranos."],
    ["Trombólisis y trombectomía", "vessel", "A quién, cuándo y con qué vigilancia."],
  ];
  // The three stroke cases make up the course quiz, so the first one appears both there and in the
  // video.
  addCourse(cloud, item, { lessons, quiz: CASES.stroke }, { version: 2, subtitle: "Un curso interactivo" });
  // The first chapter runs from 0 to 8 and the second from 8 to the length of the lesson clip, so
  // the start times have to stay below `CLIP_SECONDS.lesson`.
  addChapters(
    cloud,
    first,
    [
      [0, "En la puerta"],
      [8, "Exploración dirigida"],
    ],
    CLIP_SECONDS.lesson,
  );
  addFlashCards(cloud, first, [
    {
      front: "¿Qué prueba no puede faltar antes de la trombólisis?",
      back: "La glucosa capilar: la hipoglucemia imita un ictus.",
      hidden: "Medir la glucosa antes de la trombólisis.",
      frontPicture: "brain",
    },
    { front: "¿Qué hora cuenta como inicio?", back: "La última en que se vio bien al paciente." },
  ]);
}

// biome-ignore format: a plain list
const EXAMINATION = ["La entrevista", "Signos vitales", "Piel y faneras", "Cabeza y cuello", "Tórax", "Ruidos cardiacos", "Pulsos", "Abdomen", "Columna", "Extremidades", "Reflejos", "La nota clínica"];

function addBareCourse(cloud: Cloud, now: Date, place: number) {
  const item = catalogItem("curso", now, place, [
    "Semiología básica",
    "duarte",
    "stethoscope",
    "La exploración física de la cabeza a los pies, en doce lecciones breves.",
    ids.course.bare,
  ]);
  // Each title yields one lesson with the course's own subject; `Abdomen` gets the description
  // `Abdomen: qué buscar y cómo anotarlo.`
  const lessons = EXAMINATION.map((title): LessonRow => [title, item.subject, `${title}: qué buscar y cómo anotarlo.`]);
  // No quiz is passed, and the trailer and certificate template are set to null explicitly.
  addCourse(cloud, item, { lessons }, { trailerID: null, certificate_template: null });
}

/**
 * Places run without gaps or repeats: 0 for the ECG course, 1 for the modular one, then the short
 * courses, the stroke course and the bare course. A course added in between has to shift the ones
 * after it.
 */
export function addCourses(cloud: Cloud, now: Date) {
  addEcgCourse(cloud, now);
  const emergencies = catalogItem("curso", now, 1, [
    "El paciente crítico",
    ["pizarro", "navarrete"],
    "heart",
    "El abordaje ordenado de la vía aérea, la circulación y el estado neurológico durante la primera hora en urgencias.",
    ids.course.modular,
  ]);
  addCourse(cloud, emergencies, { modules: EMERGENCY_MODULES }, { subtitle: "La primera hora, paso a paso" });

  for (const [index, [row, subtitle, titles, quiz]] of SHORT_COURSES.entries()) {
    // Places 0 and 1 are taken above, so the 13 rows fill 2 to 14: `Suturas y nudos`, at index 0,
    // gets 2.
    const item = catalogItem("curso", now, index + 2, row);
    const lessons = titles.map(
      (title): LessonRow => [
        title,
        item.subject,
        `${title}: conceptos clave, errores frecuentes y un caso para practicar.`,
      ],
    );
    // `quiz` is undefined for rows that end after the lesson titles. `status` becomes 0 for the
    // row with the unpublished id and 1 for the others.
    addCourse(cloud, item, { lessons, quiz }, { subtitle, status: Number(item.id !== ids.course.unpublished) });
  }
  // Counting on from the table's length means that adding a row moves both courses along: with 13
  // rows they take 15 and 16.
  addStrokeCourse(cloud, now, SHORT_COURSES.length + 2);
  addBareCourse(cloud, now, SHORT_COURSES.length + 3);
}
