/** A lesson's id, or a record that has one. */
export type LessonRef = string | { id?: string | null } | null | undefined;

interface Outline<Lesson> {
  lessons?: { items: readonly (Lesson | null)[] } | null;
  subModules?: { items: readonly Outline<Lesson>[] } | null;
}

interface LessonNavigation<Lesson, Module> {
  previousLesson: Lesson | null;
  currentLesson: Lesson | null;
  nextLesson: Lesson | null;
  /** The top-level module that holds `currentLesson`. */
  newCurrentModule: Module | null;
}

export const lessonIdOf = (lesson: LessonRef) => (typeof lesson === "string" ? lesson : lesson?.id);

/** A module's own lessons, then those of its lectures. */
export function lessonsOf<Lesson>({ lessons, subModules }: Outline<Lesson>): Lesson[] {
  const own = (lessons?.items ?? []).filter((lesson) => lesson !== null);
  return [...own, ...(subModules?.items ?? []).flatMap(lessonsOf)];
}

type Holder = Outline<{ id: string }>;

/** The ids of a program's lessons, in the order in which they are taken. */
export const lessonOrder = (modules: readonly Holder[] | null | undefined) =>
  (modules ?? []).flatMap(lessonsOf).map(({ id }) => id);

export const holdsLesson = (module: Holder, lessonId: string) => lessonOrder([module]).includes(lessonId);

/** Where a user who stands on a lesson goes on: at the first from there that is not over, or else at the last. */
export function lessonToTake(
  order: readonly string[],
  standsOn: string | null,
  isOver: (lessonId: string) => boolean,
): string | null {
  const place = standsOn === null ? -1 : order.indexOf(standsOn);
  if (place < 0) return standsOn;
  return order.slice(place).find((id) => !isOver(id)) ?? order.at(-1) ?? null;
}

/** A lesson's neighbours, which may lie in other modules. All null for a lesson that the modules do not hold. */
export function getCurrentLessonData<Lesson extends { id: string }, Module>(
  lesson: LessonRef,
  modules: readonly (Module & Outline<Lesson>)[] | null | undefined,
): LessonNavigation<Lesson, Module> {
  const order = (modules ?? []).flatMap((top) => lessonsOf<Lesson>(top).map((entry) => ({ entry, top })));
  const place = order.findIndex(({ entry }) => entry.id === lessonIdOf(lesson));
  const at = (offset: number) => (place < 0 ? undefined : order[place + offset]);
  return {
    previousLesson: at(-1)?.entry ?? null,
    currentLesson: at(0)?.entry ?? null,
    nextLesson: at(1)?.entry ?? null,
    newCurrentModule: at(0)?.top ?? null,
  };
}
