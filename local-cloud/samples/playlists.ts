/*
 * Stores the sample playlists. They all pass through the inner `add`, whose counter dates them, so
 * the order of the calls decides which is newer. Most come from crossing the topics with the
 * angles; the others are picked by hand for special cases such as a private, an empty or a
 * coverless playlist. Entries are looked up among stored records, so the talks, surgeries and
 * articles must be added first.
 */
import type { NewRecords } from "../../src/backend/generated/records";
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addPlaylist, type PlaylistEntry } from "./builders/activity";
import { picture, type Subject } from "./builders/files";
import { slug } from "./builders/slug";
import { daysAgo } from "./builders/time";
import { memberEmail } from "./community";
import { ids, lessonId, moduleId } from "./ids";

/**
 * The name goes into titles and ids, the specialty selects the entries, and the subject selects
 * the cover.
 */
const TOPICS: [name: string, specialty: string, subject: Subject][] = [
  ["cardiología", "Cardiología", "heart"],
  ["neurología", "Neurología", "brain"],
  ["neumología", "Neumología", "lungs"],
  ["ortopedia", "Traumatología y Ortopedia", "knee"],
  ["infectología", "Infectología", "microbe"],
  ["ginecología", "Ginecología y Obstetricia", "uterus"],
  ["urología", "Urología", "kidney"],
  ["cirugía digestiva", "Cirugía digestiva", "liver"],
  ["oftalmología", "Oftalmología", "eye"],
  ["medicina interna", "Medicina interna", "medicine"],
  ["pediatría", "Pediatría", "stethoscope"],
];

const ANGLES = [
  ["Lo esencial de", "Los temas que todo médico debería dominar."],
  ["Mi rotación de", "Lo que voy viendo durante la rotación."],
  ["Repaso de", "Para la semana antes del examen."],
  ["Sesiones de", "Material para discutir con los residentes."],
  ["Favoritos de", "Lo que siempre vuelvo a ver."],
] as const;

const ALL_KINDS: PlaylistEntry[] = [
  ["Surgery", ids.surgery.plain],
  ["Talk", ids.talk.plain],
  ["Webinar", ids.webinar.plain],
  ["Course", ids.course.flat],
  ["Lesson", lessonId(moduleId(ids.course.modular, 2), 1)],
  ["Quiz", ids.quiz.fiveCases],
  ["Article", ids.article.inline],
];

/**
 * Takes up to three records of each kind, so nine at most, with talks first, then surgeries, then
 * articles. A specialty without any gives an empty list.
 */
function entriesOf(cloud: Cloud, specialty: string): PlaylistEntry[] {
  return (["Talk", "Surgery", "Article"] as const).flatMap((kind) =>
    cloud.records
      .all(kind, { specialty, status: 1 })
      .slice(0, 3)
      .map(({ id }): PlaylistEntry => [kind, id]),
  );
}

export function addPlaylists(cloud: Cloud, now: Date) {
  const [mariana, diego] = [accounts.complete.email, accounts.second.email];
  // Read by `add` for the date and by the loop below to pick an owner.
  let place = 0;
  /** Each one is older than the one before. */
  function add(
    id: string,
    title: string,
    userId: string,
    subject: Subject | null,
    entries: PlaylistEntry[],
    more?: Partial<NewRecords["Playlist"]>,
  ) {
    // A null subject makes no picture and leaves the thumbnail null.
    const thumbnail_img = subject && picture(cloud, id, subject, "square", { label: "Playlist", title });
    // The first playlist is 0.5 days old, the next 1.5, then 2.5. `more` comes last, so a caller
    // can set the status or override a field.
    addPlaylist(cloud, { id, title, userId, thumbnail_img, createdAt: daysAgo(now, 0.5 + place++), ...more }, entries);
  }

  const { playlist } = ids;
  add(playlist.allKinds, "Para mi próxima guardia", mariana, "ecg", ALL_KINDS, {
    description: "Lo que repaso antes de cada noche en urgencias.",
  });
  add(playlist.ofSecond, "Antes de entrar a quirófano", diego, "lamp", entriesOf(cloud, "Cirugía general"), {
    description: "Los procedimientos que más verás en el internado.",
  });
  add(playlist.private, "Pendientes por ver", mariana, "book", entriesOf(cloud, "Neurocirugía"), { status: 0 });

  // Looked up once for each topic, then reused in all five rounds.
  const topics = TOPICS.map(([name, specialty, subject]) => ({ name, subject, entries: entriesOf(cloud, specialty) }));
  for (const round of ANGLES.keys()) {
    for (const [index, { name, subject, entries }] of topics.entries()) {
      // The sum shifts the angles by one in each round: topic 0 gets angle 0, then 1, up to 4. A
      // topic thus meets each angle once in the five rounds, which keeps the 55 titles, and the
      // ids made from them, from repeating the same pair. The remainder is always a valid index,
      // so the fallback only satisfies the type checker.
      const [opening, description] = ANGLES[(round + index) % ANGLES.length] ?? ANGLES[0];
      const title = `${opening} ${name}`;
      // The first eight topics of the second round are hers. Of these, indexes 3 and 7 get status
      // 0 below.
      const isHers = round === 1 && index < 8;
      // `place` is 3 when the loop starts and grows with each `add`, so the number passed on
      // differs every time.
      const owner = isHers ? mariana : memberEmail(place);
      add(`playlist-${slug(title)}`, title, owner, subject, entries, {
        description,
        status: isHers && index % 4 === 3 ? 0 : 1,
      });
    }
  }

  add(playlist.noCover, "Tórax y corazón", mariana, null, entriesOf(cloud, "Cirugía cardiotorácica"));
  add("playlist-cirugia-menor", "Cirugía menor", memberEmail(3), null, [["Surgery", ids.surgery.noThumbnail]]);
  add(playlist.empty, "Ideas para la tesis", mariana, null, []);
  add(playlist.odd, "Archivo", diego, null, [
    ["Podcast", "episodio-retirado"],
    ["Talk", "platica-retirada"],
    ["Talk", ids.talk.quiet],
  ]);
}
