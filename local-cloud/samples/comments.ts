/*
 * Writes the sample discussions under surgeries, talks, webinars, articles, a lesson, a quiz case
 * and a forum lesson. A local helper turns a list of texts into dated rows by community members,
 * and the threads differ by length and offset. The items are read from the store when the function
 * starts, so they must have been added before. The forum comes last and is the one place with
 * replies, built from the ids of the comments just added.
 */
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addComments, addReply, type CommentRow } from "./builders/activity";
import { daysAgo } from "./builders/time";
import { memberEmail, NAMELESS_MEMBER } from "./community";
import { caseId, diplomaLessons, ids, lessonId } from "./ids";

const ON_SURGERY = [
  "Qué limpia la disección. Se entiende muy bien cada plano.",
  "Me sirvió mucho para repasar antes de entrar a quirófano.",
  "¿En qué casos deja drenaje?",
  "La narración de los puntos de riesgo vale oro para los residentes.",
  "En mi hospital lo hacemos de forma parecida, aunque con menos instrumental.",
  "Excelente exposición. Ojalá suban también un caso complicado.",
  "¿Cuál es su criterio para el alta temprana?",
];

const ON_LECTURE = [
  "Muy claro y al grano. Gracias por compartirlo.",
  "Lo revisamos en la sesión de residentes y dio para una buena discusión.",
  "¿Cambia algo el enfoque en el adulto mayor frágil?",
  "Justo lo que necesitaba antes del examen.",
  "Me quedo con el resumen final, muy útil para la consulta.",
  "Sería muy bueno tener una segunda parte con más casos.",
  "Ayer tuve un paciente así en la guardia. Ahora lo entiendo mejor.",
];

const ON_HEART_FAILURE = [
  "¿Con qué cifra de potasio suspende la espironolactona?",
  "Empezar los cuatro fármacos a dosis bajas me cambió la práctica.",
  "Importante recordar las 36 horas de espera al cambiar del IECA al sacubitrilo con valsartán.",
  "¿El inhibidor de SGLT2 también se indica sin diabetes?",
  "Sí, el beneficio es independiente de la diabetes.",
  "En el primer nivel el reto es conseguir el ecocardiograma a tiempo.",
  "Buen punto el de buscar deficiencia de hierro en todos.",
  "¿Cada cuánto revisa la creatinina durante la titulación?",
];

/**
 * Total length of the long thread: 55 generated rows and one by the nameless member.
 */
const LONG_THREAD = 56;
const COMMENTED_PER_KIND = 12;

/**
 * With a count of 5, `thread` dates its rows 0.18, 0.36, 0.54, 0.72 and 0.9 days back. The offset
 * picks the first text and, times 7, the first author, so neighbouring items start with different
 * people. Both wrap round: texts by the remainder here, members inside `memberEmail`.
 */
export function addCommentThreads(cloud: Cloud, now: Date) {
  /** Newest first, and all within the last day, so that none is older than its item. */
  const thread = (texts: string[], count: number, offset: number) =>
    Array.from(
      { length: count },
      (_, index): CommentRow => [
        memberEmail(offset * 7 + index),
        texts[(offset + index) % texts.length] ?? "",
        daysAgo(now, (0.9 * (index + 1)) / count),
      ],
    );

  const kinds = [
    ["Surgery", cloud.records.all("Surgery"), ON_SURGERY],
    ["Talk", cloud.records.all("Talk"), ON_LECTURE],
    ["Webinar", cloud.records.all("Product", { type: "Webinar" }), ON_LECTURE],
    ["Article", cloud.records.all("Article"), ON_LECTURE],
  ] as const;
  for (const [kind, items, texts] of kinds) {
    // Skipped talks still use up a place, so the lengths and authors of the others do not shift.
    for (const [place, { id }] of items.slice(0, COMMENTED_PER_KIND).entries()) {
      // The plain talk gets its own long thread below and the quiet one stays without comments.
      // Elsewhere the length runs 5, 4, 3, 2 and starts over at place 4.
      if (id !== ids.talk.plain && id !== ids.talk.quiet)
        addComments(cloud, kind, id, thread(texts, 5 - (place % 4), place));
    }
  }
  // The fifteen texts repeat to fill 55 rows, the oldest at 0.9 days. The nameless member's row at
  // 0.95 is older still, so appending it keeps the order newest first.
  addComments(cloud, "Talk", ids.talk.plain, [
    ...thread([...ON_HEART_FAILURE, ...ON_LECTURE], LONG_THREAD - 1, 0),
    [memberEmail(NAMELESS_MEMBER), "Gracias, doctora.", daysAgo(now, 0.95)],
  ]);
  addComments(cloud, "Lesson", lessonId(ids.course.flat, 1), thread(ON_LECTURE, 2, 3));
  addComments(cloud, "Case", caseId(ids.quiz.fiveCases, 1), thread(ON_LECTURE, 1, 6));
  // The comment belongs to the case but this count sits on the quiz, so keep it equal to the rows
  // added just above.
  cloud.records.update("Quiz", ids.quiz.fiveCases, { number_of_comments: 1 });
  addForum(cloud, now);
}

function addForum(cloud: Cloud, now: Date) {
  // The first record returned is taken as the question, so that row must stay first, although it
  // is the older of the two.
  const [question] = addComments(cloud, "Lesson", diplomaLessons.forum, [
    [
      memberEmail(2),
      "Si tras treinta minutos no logro la visión crítica, pido ayuda. ¿Ustedes se ponen un límite?",
      daysAgo(now, 0.8),
    ],
    [memberEmail(5), "La colangiografía me ha sacado de dudas más de una vez.", daysAgo(now, 0.5)],
  ]);
  if (!question) return;
  // Ages fall from 0.8 for the question to 0.7 here and 0.6 for the reply to this answer, so
  // nothing predates what it responds to.
  const answer = addReply(cloud, question.id, [
    accounts.second.email,
    "Más que el reloj, me guía dejar de avanzar en la disección.",
    daysAgo(now, 0.7),
  ]);
  addReply(cloud, answer.id, [memberEmail(2), "Buen criterio. Lo voy a comentar con mi equipo.", daysAgo(now, 0.6)]);
}
