/*
 * Reads single catalogue items by id, each through its own generated query, and unwraps the record
 * from the answer. Articles and quizzes leave the choice of authorization to `queryGraphQLData`,
 * while surgeries, talks and webinars go straight to the client with the mode their caller passes.
 */
import { getArticle, getProduct, getQuiz, getSurgery, getTalk } from "../generated/operations/content";
import { queryGraphQLData } from "../graphql/authMode";
import { type AuthMode, getClient } from "../graphql/client";
import type { RecordOf } from "../graphql/typedDocument";

export type StoredArticle = RecordOf<typeof getArticle>;
/**
 * A field that not all three records share can be read only after narrowing.
 */
export type VideoItem = RecordOf<typeof getSurgery> | RecordOf<typeof getTalk> | RecordOf<typeof getProduct>;

// Each gives one published item, or null for an unknown id. A failure rejects.

export const readArticle = async (id: string) => (await queryGraphQLData(getArticle, { id })).data.getArticle;

export const readQuiz = async (id: string) => (await queryGraphQLData(getQuiz, { id })).data.getQuiz;

export const fetchSurgery = async (id: string, authMode: AuthMode) =>
  (await getClient().graphql({ query: getSurgery, variables: { id }, authMode })).data.getSurgery;

export const fetchTalk = async (id: string, authMode: AuthMode) =>
  (await getClient().graphql({ query: getTalk, variables: { id }, authMode })).data.getTalk;

/**
 * The id is the only variable: the product's type is not compared with "Webinar" here.
 */
export const fetchWebinar = async (id: string, authMode: AuthMode) =>
  (await getClient().graphql({ query: getProduct, variables: { id }, authMode })).data.getProduct;
