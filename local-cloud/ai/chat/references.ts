/*
 * Makes up the references that accompany a chat answer, either four on one topic or a long list
 * over several. The answers cite them by position, so their order and number are part of what the
 * texts rely on.
 */
import type { Cloud } from "../../cloud";
import { outsideLink } from "../../site/links";
import type { Topic } from "../topics/topic";
import { inSentence, studyNotes, TOPICS } from "../topics/topics";

/** Four invented references, from a complete one to a bare title. */
export function referencesOn(cloud: Cloud, topic: Topic): object[] {
  const guideline = `Diagnóstico y tratamiento de ${inSentence(topic)}`;
  const review = `${topic.name}: revisión de la evidencia`;
  const figures = topic.figures.map(([value, meaning]) => `${meaning}: ${value}.`).join(" ");
  // The entries differ in shape: the year is a number or a string, the authors may be an empty
  // list or absent, and the last two have no url or abstract. Topic answers cite the first three.
  return [
    {
      title: guideline,
      journal: "Guía de práctica clínica",
      year: 2024,
      authors: [],
      url: outsideLink(cloud, guideline),
      abstract: `${topic.facts.definition} ${topic.facts.treatment}`,
    },
    {
      title: review,
      journal: "Cuadernos de Clínica del Altiplano",
      year: "2023",
      authors: ["Arteaga Solís M", "Becerril Ponce J", "Cifuentes Lara R"],
      url: outsideLink(cloud, review),
      abstract: [
        ...studyNotes(topic).map(([heading, text]) => `${heading}. ${text}`),
        `Cifras clave. ${figures}`,
        `Caso ilustrativo. ${topic.challenge.case} ${topic.challenge.options[0].join(". ")}`,
      ].join("\n\n"),
    },
    { title: `Manual de ${topic.specialty} para el médico interno`, year: 2022, authors: ["Urrutia Campos E"] },
    { title: `Apuntes de guardia: ${inSentence(topic)}` },
  ];
}

/** More than the twenty that have a circled digit. */
export function longBibliography(cloud: Cloud): object[] {
  // Six topics with four entries each make 24, in the order that READING_LIST counts on.
  return TOPICS.slice(0, 6).flatMap((topic) => referencesOn(cloud, topic));
}
