/*
 * Builds the jobs that the download store runs, for videos, lessons, articles and quizzes. A job
 * names its place, its listing and its failure message, and its `transfer` writes the files and
 * reports back through setProduct. Videos and lessons fill a folder with JSON text, a video and
 * perhaps a picture, while articles and quizzes become a single JSON file. A step fails by
 * throwing, except for pictures.
 */
import { getStaticUrlImg, getVideoDownloadUrl } from "@/backend/storage/addresses";
import { articleDateLine } from "@/lib/articleDate";
import { textOf } from "@/lib/looseValues";
import { sleep } from "@/lib/time";
import { downloadFile, downloadWithProgress } from "@/platform/files/download";
import { createCourseDir, createIdDirectory, createLocalDirectory, writeFile } from "@/platform/files/localFiles";
import type { SlateNode } from "@/ui/richText/slate";
import { filesIn } from "./downloadFiles";
import { type Downloadable, type DownloadKind, isModular, lessonPlace } from "./downloadItem";
import type { DownloadJob, Transfer } from "./downloadStore";

const FAILURE = "No se pudo descargar el contenido en estos momentos , intentelo más tarde.";
const QUIZ_FAILURE = "No se pudo descargar el contenido en estos momentos, intentelo más tarde.";
const STEP_MS = 1000;

/**
 * ".../courses/c1/0-3" gives ".../courses/c1". The path must not end in a slash, or only that
 * slash would be cut.
 */
const parentOf = (path: string) => path.slice(0, path.lastIndexOf("/"));

/** Keeps a download that was removed meanwhile from putting its files back. */
function stopIfRemoved({ signal }: Transfer): void {
  if (signal.aborted) throw new Error("The download was removed");
}

async function writeJson(transfer: Transfer, path: string, value: object): Promise<void> {
  // Checked right before the write, since the removal may have come during an earlier wait.
  stopIfRemoved(transfer);
  await writeFile(path, JSON.stringify(value));
}

/** The stored picture's path, or undefined when it could not be had: a video plays without it. */
async function fetchPicture({ signal }: Transfer, picture: Downloadable["square_thumbnail"], path: string) {
  if (!picture?.key) return undefined;
  // An abort ends up as null here too, so in a lesson's job it is the next check for removal that
  // stops the work.
  const stored = await downloadFile(getStaticUrlImg(picture.key), path, signal).catch(() => null);
  return stored?.uri;
}

async function fetchVideo(transfer: Transfer, { video }: Downloadable): Promise<string> {
  if (!video) throw new Error("The item has no video");
  stopIfRemoved(transfer);
  let shown = 0;
  const { uri } = await downloadWithProgress(
    getVideoDownloadUrl(video.id),
    filesIn(transfer.path).video,
    ({ totalBytesWritten, totalBytesExpectedToWrite }) => {
      // Whole percents spare redraws. The last is held back, since a progress of 1 reads as ready to play.
      const percent = Math.min(99, Math.floor((100 * totalBytesWritten) / totalBytesExpectedToWrite));
      // With 1 MB of 4 MB written, `percent` is 25 and the entry gets 0.25; later calls are passed
      // over until it reaches 26. A full count is capped at 99 and gives 0.99.
      if (percent !== shown) transfer.setProduct({ progress: percent / 100 });
      shown = percent;
    },
    { signal: transfer.signal, inBackground: true },
  );
  return uri;
}

/** The content is in memory already; the steps only let the user see that something is being saved. */
async function storeInSteps(transfer: Transfer, kind: DownloadKind, value: object): Promise<void> {
  // The entry shows 0.25, 0.5 and 0.75 after one, two and three seconds, and the file is written
  // after the fourth.
  for (const progress of [0.25, 0.5, 0.75]) {
    await sleep(STEP_MS);
    stopIfRemoved(transfer);
    transfer.setProduct({ progress });
  }
  await sleep(STEP_MS);
  await createLocalDirectory(kind);
  // For these kinds `transfer.path` is the file itself, not a folder. writeJson checks for removal
  // once more after the last wait.
  await writeJson(transfer, transfer.path, value);
}

/**
 * `subtitle` is loosely typed because a lesson passes its duration, which may be a number.
 */
const listing = ({ title }: Downloadable, subtitle: unknown) => ({
  title: title ?? "",
  subtitle: textOf(subtitle) ?? undefined,
  failureMessage: FAILURE,
});

export function videoJob(product: Downloadable, kind: DownloadKind): DownloadJob {
  return {
    ...listing(product, product.doctor),
    place: { kind, id: product.id },
    async transfer(transfer) {
      const { text, image } = filesIn(await createIdDirectory(`${kind}/`, product.id));
      await writeJson(transfer, text, { article_data: { title: product.title, author: product.doctor } });
      transfer.setProduct({ video: await fetchVideo(transfer, product) });
      // The picture comes after the video here, so a failed one costs nothing but the image.
      transfer.setProduct({ image: await fetchPicture(transfer, product.square_thumbnail, image) });
    },
  };
}

export function lessonJob(course: Downloadable, lesson: Downloadable, moduleIndex: number): DownloadJob {
  return {
    ...listing(lesson, lesson.duration),
    place: lessonPlace(course, lesson, moduleIndex),
    courseTitle: course.title ?? "",
    async transfer(transfer) {
      // Takes the same position, module index and modular flag as lessonPlace, so that the folder
      // written matches the listed place. In a modular course, position 3 of module 0 gives "0-3".
      const folder = await createCourseDir("courses/", course.id, `${lesson.position}`, moduleIndex, isModular(course));
      const files = filesIn(folder);
      await writeJson(transfer, files.text, { article_data: { title: lesson.title, duration: lesson.duration } });
      transfer.setProduct({ image: await fetchPicture(transfer, lesson.thumbnail_img, files.image) });

      const courseFiles = filesIn(parentOf(folder));
      // Each lesson writes its course's text and picture again, so whichever is downloaded first
      // provides them.
      await writeJson(transfer, courseFiles.text, { title: course.title });
      const image = await fetchPicture(transfer, course.square_thumbnail, courseFiles.image);
      // The second argument aims the update at the course instead of the lesson. If the picture
      // failed, the image key is left out rather than passed as undefined.
      transfer.setProduct({ title: course.title ?? "", ...(image && { image }) }, { kind: "courses", id: course.id });

      // The video comes last, so a lesson cut off earlier has a folder without one.
      transfer.setProduct({ video: await fetchVideo(transfer, lesson) });
    },
  };
}

/** Without `content`, as when the article's text could not be had, the download fails. */
export function articleJob(article: Downloadable, content: SlateNode[] | null | undefined): DownloadJob {
  const { title, version, abstract, author, subtitle } = article;
  const date = articleDateLine(article);
  // Spreading `false` adds nothing, so only version 1 articles store a subtitle.
  const article_data = { title, version, abstract, author, date, ...(version === 1 && { subtitle }) };
  return {
    ...listing(article, author),
    place: { kind: "articles", id: article.id },
    async transfer(transfer) {
      // Thrown inside the transfer, so that it fails as a download does. An empty array passes.
      if (!content) throw new Error("The article has no text");
      await storeInSteps(transfer, "articles", { article_data, main_content: content });
    },
  };
}

/**
 * The failure message follows the spread in order to replace the one from `listing`.
 */
export function quizJob(quiz: Downloadable): DownloadJob {
  return {
    ...listing(quiz, quiz.author),
    place: { kind: "dx", id: quiz.id },
    failureMessage: QUIZ_FAILURE,
    transfer: (transfer) => storeInSteps(transfer, "dx", { main_data: quiz }),
  };
}
