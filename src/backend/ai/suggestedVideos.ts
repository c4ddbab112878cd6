import { getProduct, getSurgery, getTalk } from "../generated/operations/content";
import { getLesson } from "../generated/operations/courses";
import { type AuthMode, getClient } from "../graphql/client";
import { failureMentions } from "../graphql/failures";
import { isSignedIn } from "../identity/currentUser";

/** A catalog video that an answer suggests. `source` is a path in the AI service's corpus that starts with the kind. */
export interface SuggestedVideo {
  source: string;
  ozmiID: string;
}

export type SuggestedItem = NonNullable<Awaited<ReturnType<typeof getProductData>>>;

function isUnauthorizedError(error: unknown): boolean {
  return failureMentions(error, ["unauthorized", "authenticated"]);
}

async function readItem(type: string | undefined, id: string, authMode: AuthMode) {
  const { graphql } = getClient();
  const request = { variables: { id }, authMode };
  switch (type) {
    case "surgery":
    case "qx":
      return { type, data: (await graphql({ query: getSurgery, ...request })).data.getSurgery };
    case "talks":
      return { type, data: (await graphql({ query: getTalk, ...request })).data.getTalk };
    case "webinar":
      return { type, data: (await graphql({ query: getProduct, ...request })).data.getProduct };
    case "courses":
      return { type, data: (await graphql({ query: getLesson, ...request })).data.getLesson };
    default:
      return null;
  }
}

/** The record behind a suggestion: `data` is null for an unknown id, the whole result for an unknown kind or a failure. */
export async function getProductData(source: string, id: string) {
  const [kind, courseId] = source.split("/");
  const URLid = (kind === "courses" && courseId) || id;
  const modes: AuthMode[] = (await isSignedIn()) ? ["userPool", "iam"] : ["iam"];
  for (const mode of modes) {
    try {
      const item = await readItem(kind, id, mode);
      return item && { ...item, id, URLid };
    } catch (error) {
      if (!isUnauthorizedError(error)) return null;
    }
  }
  return null;
}
