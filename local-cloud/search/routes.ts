/*
 * Answers batched searches and recommendations over HTTP in the shape that Algolia's clients
 * expect. A call first has its credentials checked; then each entry of the batch is validated with
 * zod, resolved to an index and filtered. Searches are matched and paged, recommendations are
 * ranked around one item. Bad input and unknown names travel as thrown errors to the shared
 * handler, which turns them into JSON refusals.
 */
import { ZodError, z } from "zod";
import { parseJson } from "../../src/lib/json";
import type { Cloud } from "../cloud";
import { type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { parseFilters, SearchError } from "./filters";
import { matchQuery, relatedTo } from "./ranking";
import { type SearchRecord, searchRecords } from "./searchRecords";

const query = z.object({
  indexName: z.string(),
  query: z.string().default(""),
  filters: z.string().optional(),
  page: z.int().nonnegative().default(0),
  hitsPerPage: z.int().positive().default(20),
});

const recommendation = z.object({
  indexName: z.string(),
  objectID: z.string(),
  maxRecommendations: z.int().positive().default(30),
  queryParameters: z.object({ filters: z.string().optional() }).optional(),
});

const refusal = (status: number, message: string) => Response.json({ message, status }, { status });

function openIndex(cloud: Cloud, name: string): SearchRecord[] {
  // The second dash-separated piece of the bucket name is the prefix of the index names: a bucket
  // "a-produ-b" gives "produ_allProducts".
  const environment = cloud.settings.aws.bucket.split("-")[1];
  if (name === `${environment}_articlesAndAllProducts`) return searchRecords(cloud);
  if (name === `${environment}_allProducts`) return searchRecords(cloud).filter(({ type }) => type !== "Article");
  throw new SearchError(404, `Index ${name} does not exist`);
}

function search(cloud: Cloud, request: unknown) {
  const { indexName, query: text, filters, page, hitsPerPage } = query.parse(request);
  // Filters apply before paging, and the totals count what was found, not what the page holds.
  // Pages start at 0: with 5 found and 2 per page, page 1 holds positions 2 and 3 and `nbPages` is
  // 3. A page past the end has empty hits.
  const found = matchQuery(openIndex(cloud, indexName).filter(parseFilters(filters)), text);
  return {
    hits: found.slice(page * hitsPerPage, (page + 1) * hitsPerPage),
    nbHits: found.length,
    nbPages: Math.ceil(found.length / hitsPerPage),
    page,
    hitsPerPage,
    index: indexName,
    query: text,
    params: "",
    exhaustiveNbHits: true,
    processingTimeMS: 1,
  };
}

function recommend(cloud: Cloud, request: unknown) {
  const { indexName, objectID, maxRecommendations, queryParameters } = recommendation.parse(request);
  const index = openIndex(cloud, indexName);
  // Looked up before filtering, so an item that the filters would drop can still be asked about.
  const item = index.find((record) => record.objectID === objectID);
  if (!item) throw new SearchError(404, "ObjectID does not exist");
  const playlistIds = cloud.records.all("PlaylistProduct", { productID: item.id }).map((entry) => entry.playlistID);
  const candidates = index.filter(parseFilters(queryParameters?.filters));
  const hits = relatedTo(item, candidates, playlistIds).slice(0, maxRecommendations);
  return { hits, nbHits: hits.length, index: indexName, processingTimeMS: 1 };
}

export function searchRoutes(cloud: Cloud): Routes {
  const { host, applicationId, searchKey } = cloud.settings.search;
  const routes = routesAt(`${host}/1/indexes`);

  function post(path: string, name: string, answerOne: (cloud: Cloud, request: unknown) => object) {
    routes.post(`/:all/${path}`, async (c) => {
      const body = parseJson(await c.req.text());
      const refuse = ({ status = 500, message = "Internal error" }) => refusal(status, message);
      // A browser's client sends its credentials in the address, the others in headers.
      const credential = (key: string) => c.req.header(key) ?? c.req.query(key);

      return serveOperation(cloud, c, { name, body, refuse }, () => {
        if (credential("x-algolia-application-id") !== applicationId || credential("x-algolia-api-key") !== searchKey) {
          return refusal(403, "Invalid Application-ID or API key");
        }
        try {
          const { requests } = z.object({ requests: z.array(z.unknown()) }).parse(body);
          // Results keep the order of the requests. One entry that throws refuses the whole batch.
          return Response.json({ results: requests.map((request) => answerOne(cloud, request)) });
        } catch (error) {
          if (error instanceof SearchError) return refusal(error.status, error.message);
          if (error instanceof ZodError) return refusal(400, z.prettifyError(error));
          // Anything else is left to `serveOperation`, so that an unexpected failure does not pass
          // for a bad request.
          throw error;
        }
      });
    });
  }

  post("queries", "search", search);
  post("recommendations", "recommendations", recommend);
  return routes;
}
