/*
 * Builds courses, diplomas and games from nested rows of modules and lessons. `addCourse` and
 * `addProgram` are the entry points; both go through `addModules`, which calls itself for
 * submodules and `addLessons` for lessons, while a course without modules calls `addLessons`
 * directly. Ids derive from the parent's id and the place in the list, so reordering rows changes
 * which id a lesson or module gets. Quizzes are stored before the record that refers to them.
 */
import type { NewRecords } from "../../../src/backend/generated/records";
import type { Cloud } from "../../cloud";
import { lessonId, moduleId } from "../ids";
import { teacherId } from "../teachers";
import { authorOf, type CatalogItem, linkTeachers, listing } from "./catalogItem";
import { addVideo, picture, type Subject } from "./files";
import { addCertificateTemplate } from "./pdf";
import { addEvaluation, type CaseRow } from "./quizzes";
import { productFields } from "./videos";

/** A lesson has a 16-second video unless `more` gives it another `type` or `videoID`. */
export type LessonRow = [title: string, subject: Subject, description: string, more?: Partial<NewRecords["Lesson"]>];

/**
 * Lessons, submodules and a quiz are independent of each other, so a module may have any mix of
 * them.
 */
export interface ModuleRow {
  title: string;
  lessons?: LessonRow[];
  subModules?: ModuleRow[];
  quiz?: CaseRow[];
  more?: Partial<NewRecords["Module"]>;
}

function addLessons(
  cloud: Cloud,
  item: CatalogItem,
  parent: { courseID?: string; moduleID?: string },
  rows: LessonRow[],
) {
  for (const [position, [title, subject, description, more]] of rows.entries()) {
    // Ids count from 1 while `position` counts from 0: the first lesson has number 1 in its id and
    // position 0.
    const id = lessonId(parent.moduleID ?? item.id, position + 1);
    const type = more?.type ?? "video";
    // The duration depends on the title's length and lies between 8 and 18: a title of 10
    // characters gives 8 + 70 % 11 = 12. Fields in `more` come last and replace any of these.
    cloud.records.put("Lesson", {
      ...parent,
      id,
      title,
      description,
      position,
      type,
      duration: 8 + ((title.length * 7) % 11),
      number_of_comments: 0,
      thumbnail_img: picture(cloud, id, subject, "wide"),
      videoID: type === "video" || type === "qia" ? addVideo(cloud, "lesson", id) : undefined,
      ...more,
    });
    // Teachers take turns: with three of them, the lesson at position 4 goes to the second, as 4 %
    // 3 is 1.
    const teacher = item.teachers[position % item.teachers.length] ?? item.teachers[0];
    cloud.records.put("TeacherLesson", { lessonID: id, teacherID: teacherId(teacher) });
  }
}

/** `parent` is the course, the product (a diploma or a game) or the module that holds them. */
function addModules(
  cloud: Cloud,
  item: CatalogItem,
  parent: { courseID?: string; productID?: string; parentModuleID?: string },
  rows: ModuleRow[],
) {
  for (const [position, { title, lessons = [], subModules = [], quiz, more }] of rows.entries()) {
    const id = moduleId(parent.parentModuleID ?? item.id, position + 1);
    // Stored first, because the module record needs the evaluation's id.
    const moduleQuizId = quiz && addEvaluation(cloud, id, `Evaluación: ${title}`, quiz);
    cloud.records.put("Module", { ...parent, id, title, position, moduleQuizId, ...more });
    // Passing on `courseID` lets `addCourse` find these lessons by course; in a diploma or game it
    // is undefined.
    addLessons(cloud, item, { courseID: parent.courseID, moduleID: id }, lessons);
    // A submodule refers only to the module above it, and its id builds on that module's id.
    addModules(cloud, item, { parentModuleID: id }, subModules);
  }
}

export type Syllabus = { lessons: LessonRow[]; quiz?: CaseRow[] } | { modules: ModuleRow[] };

export function addCourse(cloud: Cloud, item: CatalogItem, syllabus: Syllabus, more?: Partial<NewRecords["Course"]>) {
  const { id: courseID, subject } = item;
  const isModular = "modules" in syllabus;
  if (isModular) addModules(cloud, item, { courseID }, syllabus.modules);
  else addLessons(cloud, item, { courseID }, syllabus.lessons);
  // In a modular course the quizzes belong to the modules, so the course itself has none.
  const quiz = isModular ? undefined : syllabus.quiz;
  // Read back from the store, so this has to come after the lessons are added; the lesson count
  // and total duration below depend on it.
  const lessons = cloud.records.all("Lesson", { courseID });
  const banner = picture(cloud, courseID, subject, "banner");
  return cloud.records.put("Course", {
    ...listing(cloud, item),
    productId: courseID,
    type: "Course",
    courseType: isModular ? "modular" : "single",
    version: 1,
    author: authorOf(item),
    description: item.description,
    level: "Intermedio",
    needsIdentification: 0,
    total_lessons: lessons.length,
    duration: lessons.reduce((minutes, lesson) => minutes + (lesson.duration ?? 0), 0),
    img: banner,
    phone_img: banner,
    desktop_img: picture(cloud, courseID, subject, "wide"),
    trailerID: addVideo(cloud, "brief", courseID),
    certificate_template: addCertificateTemplate(cloud, `${courseID}/certificado.pdf`, item.title),
    courseQuizId: quiz && addEvaluation(cloud, courseID, `Evaluación: ${item.title}`, quiz),
    ...more,
  });
}

/** A product made of modules: a diploma ("Master") or a game ("InteractiveGame"). */
export function addProgram(
  cloud: Cloud,
  item: CatalogItem,
  type: string,
  modules: ModuleRow[],
  more?: Partial<NewRecords["Product"]>,
) {
  // The item's `type` also serves as the product type in the teacher links, which keeps the two
  // equal.
  linkTeachers(cloud, item, type);
  addModules(cloud, item, { productID: item.id }, modules);
  return cloud.records.put("Product", { ...productFields(cloud, item, type), ...more });
}
