import { getProductByType, type ListedProduct } from "../catalog/catalogLists";
import { productByTypeAndStatus } from "../generated/operations/catalog";
import { getMaster, getMasterLesson, getModuleDiplomaByUser } from "../generated/operations/diplomas";
import { queryGraphQLData } from "../graphql/authMode";
import { getClient } from "../graphql/client";
import type { ItemOf, RecordOf } from "../graphql/typedDocument";
import { getUserEmail } from "../identity/currentUser";
import { withOwnProgress } from "../progress/viewedProducts";
import { withImageUrl } from "../storage/addresses";
import { readProgramSettings } from "./programSettings";

const LISTED_PROGRAMS = 50;

export type Program = ReturnType<typeof readProgram>;
/** A top-level module. Its `subModules` are its lectures. */
export type ProgramModule = ItemOf<Program["modules"]>;
/** A lesson as the program's outline names it. */
export type ProgramLesson = ItemOf<ProgramModule["lessons"]>;
export type DiplomaLesson = RecordOf<typeof getMasterLesson>;

function readProgram({ settings, desktop_img, teachers, ...program }: RecordOf<typeof getMaster>) {
  const items = teachers.items.map(({ teacher }) => ({
    teacher: teacher && { ...teacher, avatar: withImageUrl(teacher.avatar) },
  }));
  return {
    ...program,
    settings: readProgramSettings(settings),
    desktop_img: withImageUrl(desktop_img),
    teachers: { items },
  };
}

/** The newest published programs. A failure rejects. */
export async function getAllDiplomados(): Promise<ListedProduct[]> {
  const page = await getProductByType({
    query: productByTypeAndStatus,
    rootField: "productByTypeAndStatus",
    type: "Master",
    status: 1,
    sortDirection: "DESC",
    limit: LISTED_PROGRAMS,
  });
  return page.data;
}

/** Null when there is no such program or the read fails. */
export async function getDiplomado(id: string): Promise<Program | null> {
  try {
    const { getProduct } = (await queryGraphQLData(getMaster, { id })).data;
    return getProduct && readProgram(getProduct);
  } catch {
    return null;
  }
}

type ModuleLesson = ItemOf<RecordOf<typeof getModuleDiplomaByUser>["lessons"]>;

/** A module whose lessons carry the signed-in user's progress. Null when there is none; a failure rejects. */
export async function fetchModuleAndUserViews(id: string) {
  const userID = await getUserEmail();
  const { data } = await getClient().graphql({ query: getModuleDiplomaByUser, variables: { id, userID } });
  const module = data.getModule;
  const withOwnWork = ({ items }: { items: readonly ModuleLesson[] }) => ({
    items: items.map((lesson) => ({
      ...lesson,
      viewedProducts: { items: withOwnProgress(userID, lesson.id, lesson.viewedProducts.items) },
    })),
  });
  return (
    module && {
      ...module,
      lessons: withOwnWork(module.lessons),
      subModules: {
        items: module.subModules.items.map((lecture) => ({ ...lecture, lessons: withOwnWork(lecture.lessons) })),
      },
    }
  );
}

/** Null when there is no such lesson. A failure rejects. */
export async function getDiplomadoLesson(id: string): Promise<DiplomaLesson | null> {
  return (await getClient().graphql({ query: getMasterLesson, variables: { id } })).data.getLesson;
}
