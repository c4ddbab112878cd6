import type { Cloud } from "../../cloud";
import { seededRandom } from "../../pictures/random";
import { TEACHERS, type TeacherKey, teacherId } from "../teachers";
import { picture, type Subject } from "./files";
import { slug } from "./slug";
import { daysAgo } from "./time";

/** What every kind of catalogue item starts from. The first teacher gives it its author line and specialty. */
export interface CatalogItem {
  id: string;
  title: string;
  description: string;
  teachers: [TeacherKey, ...TeacherKey[]];
  subject: Subject;
  createdAt: string;
  likes: number;
}

export type CatalogRow = [
  title: string,
  teachers: TeacherKey | CatalogItem["teachers"],
  subject: Subject,
  description: string,
  id?: string,
];

/** Makes the item at a place in its list: the further down, the older. Likes differ within a list of up to 101. */
export function catalogItem(prefix: string, now: Date, place: number, row: CatalogRow): CatalogItem {
  const [title, teachers, subject, description, id = `${prefix}-${slug(title)}`] = row;
  return {
    id,
    title,
    description,
    subject,
    teachers: typeof teachers === "string" ? [teachers] : teachers,
    createdAt: daysAgo(now, 1 + place * 4),
    likes: 14 + ((place * 37 + prefix.length * 7 + 78) % 101) * 4,
  };
}

export const authorOf = (item: CatalogItem) => TEACHERS[item.teachers[0]].name;

export const specialtyOf = (item: CatalogItem) => TEACHERS[item.teachers[0]].specialty;

/** The fields that surgeries, talks, products, courses, quizzes and articles share. */
export function listing(cloud: Cloud, item: CatalogItem, label = specialtyOf(item)) {
  const { id, title, subject, createdAt, likes } = item;
  return {
    title,
    createdAt,
    publishedAt: createdAt,
    status: 1,
    specialty: specialtyOf(item),
    likes,
    views: Math.round(likes * seededRandom(id).between(4, 12)),
    number_of_comments: 0,
    feed_mobile_img: picture(cloud, id, subject, "portrait", { label, title }),
    feed_desktop_img: picture(cloud, id, subject, "wide"),
    square_thumbnail: picture(cloud, id, subject, "square"),
  };
}

export function linkTeachers(cloud: Cloud, item: CatalogItem, productType: string) {
  for (const key of item.teachers) {
    cloud.records.put("TeacherProduct", { teacherID: teacherId(key), productID: item.id, productType });
  }
}
