import {
  type coursesByStatus,
  type productByTypeAndStatus,
  type quizzesByStatus,
  surgeriesByIsFree,
  type surgeriesByStatus,
  type talksByStatus,
} from "../generated/operations/catalog";
import type { ModelSortDirection } from "../generated/types";
import { authModeFor, queryGraphQLData } from "../graphql/authMode";
import { getClient } from "../graphql/client";
import { type Page, type PagedResult, type PageToken, readPage } from "../graphql/paging";
import type { ItemOf, RecordOf, TypedDocument } from "../graphql/typedDocument";
import { isSignedIn } from "../identity/currentUser";
import { type CatalogPictures, loadImages, type WithCatalogImages } from "../storage/recordImages";

type Listed<Document> = WithCatalogImages<ItemOf<RecordOf<Document>>>;

export type ListedSurgery = Listed<typeof surgeriesByStatus>;
export type ListedTalk = Listed<typeof talksByStatus>;
export type ListedCourse = Listed<typeof coursesByStatus>;
export type ListedQuiz = Listed<typeof quizzesByStatus>;
/** A webinar or a diploma program. */
export type ListedProduct = Listed<typeof productByTypeAndStatus>;
export type FreeSurgery = Listed<typeof surgeriesByIsFree>;

interface Paging {
  sortDirection: ModelSortDirection;
  limit: number;
  nextToken?: PageToken;
}

/** `Key` is the variables that select the list within its index. */
interface ListRequest<Root extends string, Item, Key, Filter> extends Paging {
  query: TypedDocument<Record<Root, Page<Item>>, Key & Paging & { filter?: NoInfer<Filter> | null }>;
  rootField: NoInfer<Root>;
  status: number;
  filter?: Filter | null;
}

type ByStatus = { status: number };
type ByType = { type: string; statusCreatedAt: { beginsWith: { status: number } } };

async function readList<Root extends string, Item extends CatalogPictures, Key, Filter>(
  signedIn: boolean,
  { query, rootField, sortDirection, limit, filter, nextToken }: ListRequest<Root, Item, Key, Filter>,
  key: NoInfer<Key>,
): Promise<PagedResult<WithCatalogImages<Item>>> {
  const page = await readPage(nextToken, async (token) => {
    const variables = { ...key, sortDirection, limit, filter, nextToken: token };
    return (await getClient().graphql({ query, variables, authMode: authModeFor(signedIn) })).data[rootField];
  });
  return { ...page, data: loadImages(page.data) };
}

/** One page of surgeries, courses, talks or quizzes. A failure rejects. */
export async function getProduct<Root extends string, Item extends CatalogPictures, Filter = never>(
  request: ListRequest<Root, Item, ByStatus, Filter>,
) {
  return getNewProduct(await isSignedIn(), { filter: null, ...request });
}

/** As `getProduct`, for a caller that knows whether a user is signed in. */
function getNewProduct<Root extends string, Item extends CatalogPictures, Filter = never>(
  signedIn: boolean,
  request: ListRequest<Root, Item, ByStatus, Filter>,
) {
  return readList<Root, Item, ByStatus, Filter>(signedIn, request, { status: request.status });
}

/** One page of the generic products of a type, such as "Webinar". A failure rejects. */
export async function getProductByType<Root extends string, Item extends CatalogPictures, Filter = never>(
  request: ListRequest<Root, Item, ByType, Filter> & { type: string },
) {
  const key = { type: request.type, statusCreatedAt: { beginsWith: { status: request.status } } };
  return readList<Root, Item, ByType, Filter>(await isSignedIn(), { filter: null, ...request }, key);
}

/** The newest free surgery in a list of its own, which is empty when there is none or the read fails. */
export async function getFreeSurgery(): Promise<FreeSurgery[]> {
  try {
    const { data } = await queryGraphQLData(surgeriesByIsFree, { isFree: 1, sortDirection: "DESC", limit: 1 });
    return loadImages(data.surgeriesByIsFree.items);
  } catch {
    return [];
  }
}
