import { overviewOf } from "../ai/chat/answers";
import { extrasOn } from "../ai/chat/medisearch";
import { caseOn } from "../ai/patient/cases";
import { audioOf, PODCAST } from "../ai/speech";
import { makeFlashcards } from "../ai/studio/flashcards";
import { drawInfographic } from "../ai/studio/infographic";
import { appendicitis } from "../ai/topics/appendicitis";
import type { Topic } from "../ai/topics/topic";
import { inSentence, studyNotes, TOPICS, topicAt } from "../ai/topics/topics";
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { addJson } from "./builders/files";
import { slug } from "./builders/slug";
import { daysAgo } from "./builders/time";
import { ids } from "./ids";

const MORE_THAN_A_PAGE = 54;

const notesOn = (topic: Topic) => [topic.name, ...studyNotes(topic).map((note) => note.join("\n"))].join("\n\n");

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

function podcast(cloud: Cloud, folder: string, createdAt: number) {
  const id = "podcast_sample";
  const segments = PODCAST.map((recording, index) => {
    const audioS3Key = `${folder}/podcasts/${id}_${id}_${index}.mp3`;
    cloud.objects.put(`public/${audioS3Key}`, () => audioOf(recording), { contentType: "audio/mpeg" });
    return { id: `${id}_${index}`, speaker: recording.speaker, text: recording.text, audioS3Key };
  });
  const script = PODCAST.map(({ speaker, text }) => `${speaker}: ${text}`).join("\n\n");
  return {
    id,
    title: appendicitis.name,
    script,
    transcript: script,
    duration: "short",
    hasAudio: true,
    segments,
    createdAt,
  };
}

function infographic(cloud: Cloud, folder: string, createdAt: number) {
  const id = "infographic_sample";
  const imageS3Key = `${folder}/images/${id}.png`;
  const draw = () =>
    drawInfographic({
      noteContent: notesOn(appendicitis),
      template: "sections",
      colorScheme: "teal",
      aspectRatio: "1:1",
    });
  cloud.objects.put(`public/${imageS3Key}`, async () => (await draw()).png, { contentType: "image/png" });
  const description = appendicitis.facts.definition;
  return { id, title: appendicitis.name, description, imageS3Key, mimeType: "image/png", createdAt };
}

function flashcardSet(createdAt: number) {
  const asked = { count: 5, difficulty: "intermediate" } as const;
  const flashcards = makeFlashcards({ ...asked, noteContent: notesOn(appendicitis) });
  return { id: "flashcards_sample", flashcards, ...asked, createdAt };
}

function savedCase(time: number) {
  const rawCaseData = caseOn(appendicitis, "medium", "case_sample", time);
  const { config, patient } = rawCaseData;
  const described = { patientName: patient.name, patientAge: patient.age, patientSex: patient.sex };
  const turns = [
    { role: "user", content: "¿Qué le trae a consulta?" },
    { role: "assistant", content: patient.chiefComplaint },
  ];
  return {
    sessionId: "patient_sample",
    createdAt: time,
    updatedAt: time,
    currentCase: { ...rawCaseData, ...config, ...described, chiefComplaint: patient.chiefComplaint, rawCaseData },
    chatHistory: turns.map((turn, index) => ({ ...turn, id: `pmsg_${time + index}`, timestamp: time + index })),
  };
}

export function addNotebooks(cloud: Cloud, now: Date) {
  const add = (id: string, userID: string, name: string, days: number, more = {}) =>
    cloud.records.put("TalyxNotebook", { id, userID, name, createdAt: daysAgo(now, days), isArchived: false, ...more });

  const { email } = accounts.complete;
  const folder = `talyx/${email}/${ids.notebook.full}`;
  const slot = (name: string, value: unknown) => addJson(cloud, `${folder}/${name}.json`, value);
  const time = Date.parse(daysAgo(now, 1));
  add(ids.notebook.full, email, "Urgencias", 2, {
    documentsCount: 5,
    chatData: slot("chat", chatOn(cloud, appendicitis, time)),
    documentsData: slot("documents", sources(time)),
    selectedDocsData: slot("selectedDocs", { selectedIds: [`doc_${appendicitis.id}`], useAll: false }),
    flashcardsData: slot("flashcards", [flashcardSet(time)]),
    podcastsData: slot("podcasts", [podcast(cloud, folder, time)]),
    infographicsData: slot("infographics", [infographic(cloud, folder, time)]),
    virtualPatientData: slot("virtualPatient", { currentSession: null, savedCases: [savedCase(time)] }),
  });
  add(ids.notebook.empty, email, "Farmacología", 9);
  add(ids.notebook.archived, email, "Borradores", 30, { isArchived: true });

  for (let week = 1; week <= MORE_THAN_A_PAGE; week++) {
    const name = `Semana ${week}: ${topicAt(week).specialty}`;
    add(`nb_week_${week}`, accounts.second.email, name, 7 * (MORE_THAN_A_PAGE + 1 - week));
  }
}
