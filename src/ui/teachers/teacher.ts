import { present } from "@/lib/lists";

/** The fields that the rows draw; each document selects its own share of them. */
export type Teacher = {
  name?: string | null;
  medical_id?: string | null;
  about_author?: string | null;
  avatar?: { key?: string | null; url?: string | null } | null;
};

export type TeacherLinks = readonly ({ teacher?: Teacher | null } | null)[] | null | undefined;

/** A link outlives a deleted teacher, and then leads nowhere. */
export function linkedTeachers(links: TeacherLinks): Teacher[] {
  return present(present(links).map((link) => link.teacher));
}
