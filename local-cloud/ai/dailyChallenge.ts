/*
 * Serves a clinical case for a date, computed from the date and the user's interests alone, so the
 * same request gets the same case again. topicOfDay chooses the topic, dailyCase places the right
 * answer among the wrong ones, and the endpoint changes the result for the variant in force.
 */
import { z } from "zod";
import { DAY_MS, sleep } from "../../src/lib/time";
import { mentions, plainWords } from "../text";
import { aiPath } from "./protocol";
import type { Option } from "./topics/topic";
import { TOPICS, topicAt } from "./topics/topics";

const WORKING_MS = 400;

const FURTHER_OPTIONS: Option[] = [
  ["Dar de alta con cita abierta", "El cuadro necesita una decisión ahora."],
  ["Solicitar marcadores tumorales", "No guardan relación con este cuadro."],
  ["Indicar reposo y vitaminas", "No modifican la evolución."],
  ["Referir a rehabilitación", "No resuelve el problema agudo."],
  ["Repetir la valoración en un mes", "La espera pone en riesgo al paciente."],
];

/** Every other day is about one of the user's interests, if any topic is; the days between go round the others. */
function topicOfDay(day: number, interests: string[]) {
  // The word "medicina" is passed over because it would tie together specialties that share
  // nothing else; "Medicina interna" counts by "interna".
  const liked = TOPICS.filter(({ specialty, stems }) =>
    mentions(interests.join(" "), `${stems} ${plainWords(specialty).find((word) => word !== "medicina")}`),
  );
  const others = TOPICS.filter((topic) => !liked.includes(topic));
  if (liked.length === 0 || others.length === 0) return topicAt(day);
  // Halving the day moves each list on by one at each of its turns: days 20 and 22 take liked
  // topics 10 and 11, and day 21 takes number 10 of the others.
  return topicAt(Math.floor(day / 2), day % 2 ? others : liked);
}

export function dailyCase(date: string, interests: string[], moreOptions: Option[] = []) {
  // A date without a time is parsed as midnight UTC, so the division gives a whole number.
  const day = Date.parse(date) / DAY_MS;
  const { specialty, challenge } = topicOfDay(day, interests);
  // The first option is the right one, and added options land among the wrong ones.
  const [right, ...wrong] = [...challenge.options, ...moreOptions];
  const id = `daily-${date}`;
  // With four options, days 0 to 3 give places 0, 1, 2, 3 and days 4 to 7 give 1, 2, 3, 0, so the
  // pattern shifts every four days. Added options do not widen the range.
  const place = (day + Math.floor(day / 4)) % challenge.options.length;
  const items = wrong
    .toSpliced(place, 0, right)
    .map(([answer, explanation], index) => ({ id_a: `${id}-${index}`, answer, explanation }));
  return {
    id,
    specialty,
    case: challenge.case,
    question: challenge.question,
    rightAnswer: right[0],
    answers: { items },
  };
}

const request = z.object({ date: z.iso.date(), interests: z.array(z.string()).default([]) });

export const dailyChallenge = aiPath(request, async ({ date, interests }, { variant }) => {
  await sleep(WORKING_MS);
  // A field set to undefined is dropped from the JSON, so these variants send a case without it.
  const challenge = {
    ...dailyCase(date, interests, variant === "nine-options" ? FURTHER_OPTIONS : []),
    ...(variant === "no-specialty" && { specialty: undefined }),
    ...(variant === "no-question" && { question: undefined }),
  };
  return Response.json({ dailyChallenge: variant === "empty" ? null : challenge });
});
