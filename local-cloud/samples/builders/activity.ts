/*
 * Writes what users do with the catalogue: progress, enrolments, comments and playlists. The
 * functions fill in defaults and spread the caller's fields last, or build the records from short
 * rows. Several also read or update records that exist already, so users' statistics, lessons and
 * commented items have to be stored before these calls.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";

/** Also counts a finished item in the user's statistics, as the API would. */
export function addProgress(cloud: Cloud, progress: NewRecords["ViewedProduct"]) {
  const [stats] = cloud.records.all("UserStats", { userID: progress.userId });
  // A user without statistics still gets the progress record, just no count. Calling twice for one
  // finished item counts it twice.
  if (stats && progress.finished) {
    cloud.records.update("UserStats", stats.id, { finishedTotalContent: (stats.finishedTotalContent ?? 0) + 1 });
  }
  return cloud.records.put("ViewedProduct", { type: "ViewedProduct", views: 1, finished: false, ...progress });
}

/** Enrols a user in a course without modules, with its first `finishedLessons` done. */
export function addEnrolment(
  cloud: Cloud,
  email: string,
  courseID: string,
  finishedLessons: number,
  more?: Partial<NewRecords["UserCourse"]>,
) {
  // Sorted by position, because the indexes below serve as lesson numbers and decide which lessons
  // are finished.
  const lessons = cloud.records.all("Lesson", { courseID }).sort((a, b) => (a.position ?? 0) - (b.position ?? 0));
  // The current lesson is a zero-based index stored as text and capped at the last one: with 3
  // lessons, 1 finished gives "1" and 3 finished give "2".
  return cloud.records.put("UserCourse", {
    userCourseUserId: email,
    userCourseCourseId: courseID,
    current_lesson: String(Math.min(finishedLessons, lessons.length - 1)),
    current_minute: "0",
    lessons: lessons.map(({ id }, index) => ({
      id: String(index),
      lessonId: id,
      current_minute: "0",
      finished: index < finishedLessons,
    })),
    ...more,
  });
}

/**
 * Maps a comment's product type to the record type that holds the counter; webinars are stored as
 * products.
 */
const COMMENTED_RECORDS = {
  Surgery: "Surgery",
  Talk: "Talk",
  Webinar: "Product",
  Article: "Article",
  Lesson: "Lesson",
  Case: "Case",
} as const;

export type CommentRow = [email: string, content: string, createdAt: string];

/** Adds the comments and sets the item's counter. */
export function addComments(
  cloud: Cloud,
  productType: keyof typeof COMMENTED_RECORDS,
  productID: string,
  rows: CommentRow[],
) {
  // Replaces the counter instead of adding to it, so pass all of an item's comments in one call.
  // Replies added with `addReply` leave it unchanged.
  cloud.records.update(COMMENTED_RECORDS[productType], productID, { number_of_comments: rows.length });
  return rows.map((row) => putComment(cloud, { productID, productType }, row));
}

export function addReply(cloud: Cloud, parentCommentID: string, row: CommentRow) {
  // A reply treats its parent comment as the product it belongs to, and names it again in
  // `parentCommentID`.
  return putComment(cloud, { productID: parentCommentID, productType: "Comment", parentCommentID }, row);
}

function putComment(
  cloud: Cloud,
  place: Pick<NewRecords["Comment"], "productID" | "productType" | "parentCommentID">,
  [userId, content, createdAt]: CommentRow,
) {
  return cloud.records.put("Comment", {
    ...place,
    userId,
    content,
    createdAt,
    type: "Comment",
    status: 1,
    totalReports: 0,
  });
}

export type PlaylistEntry = [productType: string, productID: string];

export function addPlaylist(cloud: Cloud, playlist: NewRecords["Playlist"], entries: PlaylistEntry[]) {
  // The stored record's id links the entries, so the playlist has to be written before them.
  const { id: playlistID } = cloud.records.put("Playlist", { type: "Playlist", status: 1, likes: 0, ...playlist });
  for (const [position, [productType, productID]] of entries.entries()) {
    cloud.records.put("PlaylistProduct", { playlistID, productType, productID, position });
  }
}
