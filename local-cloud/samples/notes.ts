import type { Cloud } from "../cloud";
import { subOf } from "../identity/ids";
import { accounts } from "./accounts";
import { addJson, file } from "./builders/files";
import { daysAgo } from "./builders/time";
import { ids } from "./ids";

type Item = { productType: string; productID: string; title: string };

const NOTES_OF_EACH_KIND = 14;
/** Counted from 0: the fourth note has lost its body, and the eleventh is the first that is read only when chosen. */
const BODY_MISSING = 3;
const WITH_CARDS = [0, 1, 10];

const SUMMARIES = [
  "Repasar las indicaciones y las contraindicaciones antes de la próxima guardia.",
  "Lo decisivo es reconocer a tiempo al paciente que se va a complicar.",
  "Comentar con el adscrito cómo se adapta este manejo al protocolo del hospital.",
];

/** Items of the four kinds in turn. None is named in `ids`, so that journeys find those without a note. */
function notedItems({ records }: Cloud): Item[] {
  const named = Object.values(ids).flatMap((group) => Object.values(group));
  const lessons = records.all("Lesson").filter(({ id }) => id.startsWith("curso-"));
  const kinds = Object.entries({
    Lesson: lessons,
    Surgery: records.all("Surgery", { status: 1 }),
    Talk: records.all("Talk", { status: 1 }),
    Webinar: records.all("Product", { type: "Webinar", status: 1 }),
  }).map(([productType, items]) =>
    items
      .filter(({ id }) => !named.some((name) => id.startsWith(name)))
      .map(({ id, title }) => ({ productType, productID: id, title: title ?? "" })),
  );
  return Array.from({ length: NOTES_OF_EACH_KIND }, (_, turn) => kinds.flatMap((items) => items[turn] ?? [])).flat();
}

/** The notes of `accounts.complete`: more than one page of them. */
export function addNotes(cloud: Cloud, now: Date) {
  const userId = accounts.complete.email;
  const cards = cloud.records.all("FlashCard").slice(0, 3);
  for (const [index, { title, ...item }] of notedItems(cloud).entries()) {
    const id = `nota-${index + 1}`;
    const key = `users/${subOf(userId)}/notes/${item.productType}/${item.productID}/note.json`;
    const content = {
      title,
      body: `Apuntes sobre «${title}».`,
      keyIdeas: [{ value: "Confirmar el diagnóstico antes de tratar." }],
      summary: SUMMARIES[index % SUMMARIES.length],
      images: {},
    };
    const note = index === BODY_MISSING ? file(cloud, key) : addJson(cloud, key, content);
    cloud.records.put("UserNotes", { id, userId, ...item, note, createdAt: daysAgo(now, 120 - index * 2) });
    if (!WITH_CARDS.includes(index)) continue;
    for (const card of cards) cloud.records.put("FlashCardNote", { flashCardID: card.id, userNotesID: id });
  }
}
