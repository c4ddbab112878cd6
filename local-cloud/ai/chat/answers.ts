/*
 * Supplies the Markdown texts of the chat, some fixed and some filled in from a topic's facts,
 * challenge or figures. The bracketed numbers are positions in the list of references that
 * chatAnswer sends along, so a change to the order or length of those lists has to be matched
 * here. Quotes from the user's own sources are built apart and appended to an answer.
 */
import { sentencesOf } from "../sources";
import type { Topic } from "../topics/topic";
import { inSentence, TOPICS } from "../topics/topics";

const LONGEST_QUOTE = 200;

export const GREETING =
  "¡Hola! Soy OzmiIA. Pregúntame por un diagnóstico o un tratamiento, o agrega tus apuntes como fuente y los repasamos juntos.";

export const OFF_SCRIPT = `Ante cualquier problema clínico conviene seguir el mismo orden:

1. **Descarta lo que amenaza la vida** con los signos vitales y el estado de conciencia [1].
2. **Interroga y explora** hasta tener dos o tres hipótesis.
3. **Pide solo los estudios** que puedan cambiar tu conducta, y revalora [2, 3].

Esta versión de muestra responde con guiones. Conoce a fondo estos temas: ${TOPICS.map(inSentence).join(", ")}.`;

/**
 * LINK is filled in by chatAnswer with a link of the running cloud. Four references go with this
 * text, so [9] has no entry to point to.
 */
export const EVERY_ELEMENT = `# Lesión renal aguda

## Cómo reconocerla

Se define por el **alza de la creatinina** o por la *oliguria* [1]. La causa prerrenal es la más frecuente [2, 3], y los biomarcadores nuevos siguen en estudio [9].

### Primeros pasos

1. Valora el estado de volumen.
2. Suspende los nefrotóxicos:
   - antiinflamatorios
   - aminoglucósidos
3. Descarta una obstrucción.

> La hiperpotasemia con cambios en el electrocardiograma no puede esperar.

| Índice | Prerrenal | Necrosis tubular |
| --- | --- | --- |
| Sodio urinario | < 20 mEq/L | > 40 mEq/L |
| FENa | < 1 % | > 2 % |

---

La \`FENa\` se calcula así:

\`\`\`
FENa = 100 × (Na orina × Cr plasma) / (Na plasma × Cr orina)
\`\`\`

Lee más en la [guía completa](LINK).`;

/**
 * Each topic takes four numbers, as referencesOn gives four entries: the second topic cites [5]
 * and [6, 7], and 8 goes uncited. The six topics must be the ones that longBibliography takes.
 */
export const READING_LIST = `Esta es una bibliografía para empezar:

${TOPICS.slice(0, 6)
  .map(
    ({ name }, index) =>
      `- **${name}**: la guía [${index * 4 + 1}] y dos lecturas de repaso [${index * 4 + 2}, ${index * 4 + 3}].`,
  )
  .join("\n")}`;

export function overviewOf({ name, facts }: Topic): string {
  return `## ${name}

${facts.definition} [1]

- **Cuadro clínico.** ${facts.presentation}
- **Diagnóstico.** ${facts.diagnosis} [2, 3]
- **Tratamiento.** ${facts.treatment} [1]

> **Datos de alarma.** ${facts.warning}`;
}

export function workedCase({ name, challenge }: Topic): string {
  // The right answer is the first option of a challenge; dailyCase relies on the same order.
  const [[answer, explanation]] = challenge.options;
  return `## Un caso de ${name.toLowerCase()}

${challenge.case} *${challenge.question}*

**${answer}.** ${explanation} [1]`;
}

export function keyFigures({ name, figures }: Topic): string {
  // Each pair becomes a table row, so neither part may contain a pipe, which would open another
  // cell.
  const rows = figures.map(([value, meaning]) => `| **${value}** | ${meaning} |`);
  return `## ${name} en cifras\n\n| Cifra | Qué indica |\n| --- | --- |\n${rows.join("\n")}\n\nTomadas de la guía y de la revisión [1, 2].`;
}

/** Names each source that came with the question and quotes its first sentence. */
export function quoteSources(context: string): string {
  // The lookahead splits before each header line and leaves the header in its own part. Text ahead
  // of the first header becomes a source without a name, and an empty context leaves no sources.
  const sources = context.split(/^(?=--- .* ---$)/m).filter((source) => source.trim());
  const quotes = sources.map((source) => {
    const [header = "", name] = /^--- (.*) ---$/m.exec(source) ?? [];
    // A source in which no sentence is found is quoted from its start, without the header line.
    const quote = sentencesOf(source)[0] ?? source.replace(header, "").trim();
    return `- ${name ? `**${name}**: ` : ""}«${quote.slice(0, LONGEST_QUOTE)}»`;
  });
  return quotes.length > 0 ? `\n\n### Según tus fuentes\n\n${quotes.join("\n")}` : "";
}
