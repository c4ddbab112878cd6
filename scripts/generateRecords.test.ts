/*
 * Checks the standard GraphQL documents, both as the generated modules export them and as
 * generatedDocuments builds them. The first test ties the two together and validates each text
 * against the schema, so the later ones can use either. Those pin down order, exact layout,
 * variables, line breaking and depth of selection on a few telling records.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { parse, validate } from "graphql";
import * as mutations from "../src/backend/generated/documents/mutations";
import * as queries from "../src/backend/generated/documents/queries";
import { buildApiSchema } from "../src/backend/schema/apiSchema";
import { generatedDocuments } from "../src/backend/schema/documents";

/**
 * Makes each run of spaces and line breaks one space, so that a comparison does not depend on
 * indentation.
 */
const words = (text: string) => text.trim().split(/\s+/).join(" ");
/**
 * Cuts before the first ") {", which closes the variables: "query GetVodAsset($id: ID!) {" gives
 * "query GetVodAsset($id: ID!". The expected headers therefore have no closing bracket.
 */
const header = (text: string) => words(text.slice(0, text.indexOf(") {")));

test("all 433 standard documents are exported and fit the served schema", () => {
  const schema = buildApiSchema();
  const sets = generatedDocuments();
  // Strict deepEqual also compares prototypes, so the module namespaces are spread into plain
  // objects. It ignores the order of keys, which the next test covers.
  assert.deepEqual([{ ...mutations }, { ...queries }], [sets.mutations, sets.queries]);
  assert.deepEqual([Object.keys(sets.mutations).length, Object.keys(sets.queries).length], [188, 245]);
  for (const [name, text] of Object.entries({ ...sets.mutations, ...sets.queries })) {
    // The name is the assertion's message, and so tells which document failed.
    assert.deepEqual(validate(schema, parse(text)), [], name);
  }
});

test("the sets go record by record, after the two custom mutations", () => {
  const sets = generatedDocuments();
  // Object.keys keeps the order of insertion. The first five names show the start of the set and
  // the step from one record to the next, and the last name shows where it ends.
  const ends = (set: object) => [...Object.keys(set).slice(0, 5), Object.keys(set).at(-1)].join(" ");
  assert.equal(
    ends(sets.mutations),
    "upTotalReport increaseViewedProduct createUserCourse updateUserCourse deleteUserCourse deleteVideoObject",
  );
  assert.equal(
    ends(sets.queries),
    "getUserCourse listUserCourses userCourseByUserAndCourse userCourseByUserAndUpdatedAt getCertification listVideoObjects",
  );
});

test("documents equal texts that were written out by hand", () => {
  // Here whitespace counts, including the line break at either end. The linked translations are a
  // page whose items would be a level deeper, so only nextToken and __typename are selected.
  assert.equal(
    mutations.createLanguage,
    `
  mutation CreateLanguage(
    $input: CreateLanguageInput!
    $condition: ModelLanguageConditionInput
  ) {
    createLanguage(input: $input, condition: $condition) {
      id
      name
      createdAt
      updatedAt
      translations {
        nextToken
        __typename
      }
      __typename
    }
  }
`,
  );
  assert.equal(
    queries.getVodAsset,
    `
  query GetVodAsset($id: ID!) {
    getVodAsset(id: $id) {
      id
      title
      description
      createdAt
      updatedAt
      video {
        id
        createdAt
        updatedAt
        __typename
      }
      __typename
    }
  }
`,
  );
  // In a query by index, the first key is a plain value, while the second takes a condition such
  // as a range.
  assert.equal(
    queries.translationByContent,
    `
  query TranslationByContent(
    $contentID: ID
    $languageID: ModelIDKeyConditionInput
    $sortDirection: ModelSortDirection
    $filter: ModelTranslationFilterInput
    $limit: Int
    $nextToken: String
  ) {
    translationByContent(
      contentID: $contentID
      languageID: $languageID
      sortDirection: $sortDirection
      filter: $filter
      limit: $limit
      nextToken: $nextToken
    ) {
      items {
        id
        contentID
        languageID
        translationText
        translationJson
        createdAt
        updatedAt
        __typename
      }
      nextToken
      __typename
    }
  }
`,
  );
});

test("variables follow each record's key and its own spelling", () => {
  // Both pieces are shared because their order differs: a list has the sort direction after the
  // page, a query by index has it before the filter.
  const page = "$limit: Int $nextToken: String";
  const direction = "$sortDirection: ModelSortDirection";
  // A key of three fields shows the difference: getUserChatbot takes userID, chatbotID and date
  // one by one, while listUserChatbots folds the last two into chatbotIDDate. A space after the
  // opening bracket means that the variables are broken over lines; commas mean that they share
  // one.
  const cases: [string, string][] = [
    [mutations.upTotalReport, "mutation UpTotalReport($id: ID"],
    [
      mutations.deleteVodAsset,
      "mutation DeleteVodAsset( $input: DeleteVodAssetInput! $condition: ModelvodAssetConditionInput",
    ],
    [queries.getUserChatbot, "query GetUserChatbot($userID: String!, $chatbotID: ID!, $date: String!"],
    [queries.listHouses, `query ListHouses( $id: ID $filter: ModelHouseFilterInput ${page} ${direction}`],
    [
      queries.listUserChatbots,
      "query ListUserChatbots( $userID: String $chatbotIDDate: ModelUserChatbotPrimaryCompositeKeyConditionInput " +
        `$filter: ModelUserChatbotFilterInput ${page} ${direction}`,
    ],
    [
      queries.certificationByProductAndUser,
      "query CertificationByProductAndUser( $productID: ID " +
        "$userIDCreatedAt: ModelCertificationByProductCompositeKeyConditionInput " +
        `${direction} $filter: ModelCertificationFilterInput ${page}`,
    ],
  ];
  for (const [text, expected] of cases) assert.equal(header(text), expected);
});

test("a line of 80 characters stays whole, and one of 81 is broken", () => {
  // The indent and "listTeacherProducts(filter: " take 32 characters, the dots 46 and " {" the
  // last 2, which makes 80. The playlist name is one letter longer with the same arguments, so its
  // line would have 81 and ends at the bracket instead.
  assert.match(queries.listTeacherProducts, /^ {4}listTeacherProducts\(filter: .{46} \{$/m);
  assert.match(queries.listPlaylistProducts, /^ {4}listPlaylistProducts\($/m);
});

test("a selection stops at the scalars of what a record holds or links to", () => {
  const member = "member { phrase birthdate deathdate name __typename }";
  // aboutAuthorID is in the list because it is a scalar; records that a teacher links to in turn
  // are not followed.
  const teachers =
    "teachers { id name about_author medical_id createdAt type isHighlight aboutAuthorID updatedAt __typename }";
  assert.ok(words(queries.getHouse).includes(member));
  assert.ok(words(queries.getCourse).includes(teachers));
  assert.ok(words(mutations.increaseViewedProduct).includes("quizResult { grade __typename }"));
  assert.ok(words(queries.listTeacherLessons).includes("items { id createdAt updatedAt __typename }"));
});
