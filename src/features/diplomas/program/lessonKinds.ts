interface LessonKind {
  name: string;
  /** Its look on the class's calendar, where other kinds are plain events. */
  event?: { label: string; color: string };
  /** It happens on the class's dates, wherever the user has got to. */
  onClassDates?: true;
  /** Its day among the upcoming events is the one it starts on. Anything else is due by its end. */
  happensAtStart?: true;
  /** The lesson's head has a button that plays it. */
  isVideo?: true;
  /** Its description is markdown. */
  hasMarkdown?: true;
  /** It is finished by moving on to the next lesson. */
  endsByMovingOn?: true;
}

const LessonTypes = {
  video: { name: "Video", event: { label: "Video", color: "#ff6b6b" }, isVideo: true },
  qia: { name: "Video interactivo", event: { label: "QIA", color: "#45b7d1" }, isVideo: true },
  assignment: {
    name: "Actividad",
    event: { label: "Tarea", color: "#4ecdc4" },
    onClassDates: true,
    hasMarkdown: true,
  },
  text: { name: "Lectura", endsByMovingOn: true },
  live: { name: "Sesión en vivo", onClassDates: true, happensAtStart: true },
  quiz: { name: "Cuestionario" },
  foro: { name: "Foro" },
  download: { name: "Lectura" },
} satisfies Record<string, LessonKind>;

/** The compiler asks for each kind's icon, its page and the rule of what is left to do in it. */
export type LessonType = keyof typeof LessonTypes;

export const isLessonType = (type: string | null | undefined): type is LessonType =>
  typeof type === "string" && Object.hasOwn(LessonTypes, type);

/** Empty for a type that the app does not know. */
export const lessonKind = (type: string | null | undefined): Partial<LessonKind> =>
  isLessonType(type) ? LessonTypes[type] : {};
