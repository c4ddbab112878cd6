/*
 * Binds each kind's query to its root field and to the newest published items, leaving the caller
 * only the page size and token to choose. Webinars go through `getProductByType`, because they
 * share their query with other product types.
 */
import {
  coursesByStatus,
  productByTypeAndStatus,
  quizzesByStatus,
  surgeriesByStatus,
  talksByStatus,
} from "../generated/operations/catalog";
import { getProduct, getProductByType } from "./catalogLists";

/**
 * A null token, which marks a finished list, does not fit this type, so the caller has to stop
 * there itself.
 */
type Page = { limit: number; nextToken?: string };

const NEWEST = { status: 1, sortDirection: "DESC" } as const;

/** One page of each kind's published items, newest first. A failure rejects. */
export const publishedPages = {
  surgeries: (page: Page) =>
    getProduct({ query: surgeriesByStatus, rootField: "surgeriesByStatus", ...NEWEST, ...page }),
  courses: (page: Page) => getProduct({ query: coursesByStatus, rootField: "coursesByStatus", ...NEWEST, ...page }),
  talks: (page: Page) => getProduct({ query: talksByStatus, rootField: "talksByStatus", ...NEWEST, ...page }),
  quizzes: (page: Page) => getProduct({ query: quizzesByStatus, rootField: "quizzesByStatus", ...NEWEST, ...page }),
  webinars: (page: Page) =>
    getProductByType({
      query: productByTypeAndStatus,
      rootField: "productByTypeAndStatus",
      type: "Webinar",
      ...NEWEST,
      ...page,
    }),
};
