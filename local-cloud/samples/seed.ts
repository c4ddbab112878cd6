/*
 * Fills a cloud with all the sample records by running the function of each feature in turn. They
 * share the cloud and one `now`, and later ones build on what earlier ones stored: playlists, for
 * example, pick from the surgeries, talks and articles. During the run the records' id maker is
 * swapped for a counter.
 */
import { randomUUID } from "node:crypto";
import type { Cloud } from "../cloud";
import { addActivity } from "./activity";
import { addApplicants } from "./applicants";
import { addArticles } from "./catalog/articles";
import { addCourses } from "./catalog/courses";
import { addOpenPrograms } from "./catalog/diplomaPrograms";
import { addDiplomas } from "./catalog/diplomas";
import { addInteractiveVideos } from "./catalog/interactiveVideos";
import { addQuizzes } from "./catalog/quizzes";
import { addSurgeries } from "./catalog/surgeries";
import { addTalks, addWebinars } from "./catalog/talks";
import { addCommentThreads } from "./comments";
import { addCommunity } from "./community";
import { addDocuments } from "./documents";
import { addEnrolments } from "./enrolments";
import { addGames } from "./games/games";
import { addHouses } from "./houses";
import { addLeaderboards } from "./leaderboards";
import { addMedals } from "./medals";
import { addNotebooks } from "./notebooks";
import { addNotes } from "./notes";
import { addLanguages, addOrganisations } from "./organisations";
import { addPlaylists } from "./playlists";
import { addStudent } from "./student";
import { addTags } from "./tags";
import { addTeachers } from "./teachers";
import { addAccounts } from "./users";

/** One entry for each feature, in the order in which they depend on each other. */
const SAMPLES: ((cloud: Cloud, now: Date) => void | Promise<void>)[] = [
  addLanguages,
  addOrganisations,
  addTags,
  addTeachers,
  addHouses,
  addAccounts,
  addCommunity,
  addMedals,
  addLeaderboards,
  addDocuments,
  addSurgeries,
  addTalks,
  addWebinars,
  addInteractiveVideos,
  addArticles,
  addQuizzes,
  addCourses,
  addDiplomas,
  addOpenPrograms,
  addApplicants,
  addStudent,
  addGames,
  addPlaylists,
  addCommentThreads,
  addNotebooks,
  addActivity,
  addNotes,
  addEnrolments,
];

export async function seed(cloud: Cloud, now: Date): Promise<void> {
  // A list's order can depend on the ids of its records, so they are the same at every reset.
  let made = 0;
  // Gives `sample-1`, `sample-2` and so on, starting again at 1 in every call. A new sample that
  // draws an id shifts the numbers of those after it.
  cloud.records.makeId = () => `sample-${++made}`;
  // Awaited one by one: side by side, the steps could run before the records they need exist, and
  // the counter would depend on timing.
  for (const addSamples of SAMPLES) await addSamples(cloud, now);
  // Records made after seeding get random ids, which can't clash with the counted ones.
  cloud.records.makeId = randomUUID;
}
