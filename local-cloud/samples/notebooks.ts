/*
 * Stores the sample notebooks of two accounts. The first account gets a full notebook, one with no
 * content and an archived one; the second gets a long run of weekly ones. The parts of the full
 * notebook are written as JSON files in one folder, and its record keeps what `addJson` returns
 * for each part. Creation times are counted back from `now`.
 */
import { overviewOf } from "../ai/chat/answers";
import { extrasOn } from "../ai/chat/medisearch";
import { appendicitis } from "../ai/topics/appendicitis";
import type { Topic } from "../ai/topics/topic";
import { inSentence, TOPICS, topicAt } from "../ai/topics/topics";
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addJson } from "./builders/files";
import { slug } from "./builders/slug";
import { daysAgo } from "./builders/time";
import { ids } from "./ids";
import { savedPatientCases } from "./patientCases";
import { notesOn, sampleFlashcardSets, sampleInfographics, samplePodcasts } from "./studio";

const MORE_THAN_A_PAGE = 54;

/**
 * `messages` and `history` hold the same two turns, the first with ids and times added. The key in
 * `messageData` must equal the id of the answer, which is at index 1 and so is `msg_${time + 1}`.
 */
function chatOn(cloud: Cloud, topic: Topic, time: number) {
  const history = [
    { role: "user", content: `Resúmeme ${inSentence(topic)}` },
    { role: "assistant", content: overviewOf(topic) },
  ];
  return {
    messages: history.map((turn, index) => ({ ...turn, id: `msg_${time + index}`, timestamp: time + index })),
    history,
    messageData: { [`msg_${time + 1}`]: extrasOn(cloud, topic) },
  };
}

/** Five that are ready and one that failed. Their files stayed on the device that added them. */
function sources(createdAt: number) {
  const pdf = { type: "application/pdf", fileType: "pdf", uri: null, createdAt };
  // The five taken here must agree with `documentsCount`, which leaves out the failed one. The
  // notebook selects `doc_${appendicitis.id}`, so that topic has to be among them.
  const ready = TOPICS.slice(0, 5).map((topic) => ({
    ...pdf,
    id: `doc_${topic.id}`,
    name: `${slug(topic.name)}.pdf`,
    extractedText: notesOn(topic),
    status: "ready",
    error: null,
  }));
  const error = "No pudimos procesar el archivo. Inténtalo otra vez en unos momentos.";
  return [
    ...ready,
    { ...pdf, id: "doc_failed", name: "escaneo-borroso.pdf", extractedText: "", status: "error", error },
  ];
}

export function addNotebooks(cloud: Cloud, now: Date) {
  // `more` is spread last, so that the archived notebook can override `isArchived`.
  const add = (id: string, userID: string, name: string, days: number, more = {}) =>
    cloud.records.put("TalyxNotebook", { id, userID, name, createdAt: daysAgo(now, days), isArchived: false, ...more });

  const { email } = accounts.complete;
  const folder = `talyx/${email}/${ids.notebook.full}`;
  const slot = (name: string, value: unknown) => addJson(cloud, `${folder}/${name}.json`, value);
  // The chat, the documents and the newest patient case all count from this moment, one day before
  // `now`, in milliseconds.
  const time = Date.parse(daysAgo(now, 1));
  add(ids.notebook.full, email, "Urgencias", 2, {
    documentsCount: 5,
    chatData: slot("chat", chatOn(cloud, appendicitis, time)),
    documentsData: slot("documents", sources(time)),
    selectedDocsData: slot("selectedDocs", { selectedIds: [`doc_${appendicitis.id}`], useAll: false }),
    flashcardsData: slot("flashcards", sampleFlashcardSets(now)),
    podcastsData: slot("podcasts", samplePodcasts(cloud, folder, now)),
    infographicsData: slot("infographics", sampleInfographics(cloud, folder, now)),
    virtualPatientData: slot("virtualPatient", { currentSession: null, savedCases: savedPatientCases(time) }),
  });
  add(ids.notebook.empty, email, "Farmacología", 9);
  add(ids.notebook.archived, email, "Borradores", 30, { isArchived: true });

  for (let week = 1; week <= MORE_THAN_A_PAGE; week++) {
    const name = `Semana ${week}: ${topicAt(week).specialty}`;
    // Later weeks are newer: week 1 is 7 × 54 = 378 days old, and week 54 is 7 days old.
    add(`nb_week_${week}`, accounts.second.email, name, 7 * (MORE_THAN_A_PAGE + 1 - week));
  }
}
