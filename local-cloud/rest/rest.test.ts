/*
 * Calls the local REST APIs through the Amplify client, and once with a bare `fetch`, then
 * compares the answers, the stored records and the request log. Both tests share one cloud, and
 * the first one leaves the user signed in.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { post } from "aws-amplify/api";
import { REST_APIS } from "../../src/backend/clientSetup/createBackendConfig";
import { DOCTOR, testCloud } from "../testing/testCloud";

const cloud = testCloud();

async function call(api: keyof typeof REST_APIS, path: string, body: Record<string, string>) {
  return (await post({ apiName: REST_APIS[api], path, options: { body } }).response).body.json();
}

test("counts likes on the record of the item's kind, for guests and users, and never below zero", async () => {
  await cloud.controls.putRecord("Product", { id: "w", type: "Webinar", likes: 1 });
  const like = (operation: string) => call("statistics", "/like", { id: "w", type: "Webinar", operation });
  // From 1 like, the first call gives 0 and the second stays at 0. Without the floor it would
  // reach -1, and the two likes below would end at 1 instead of 2.
  await like("-");
  await like("-");
  await cloud.signIn();
  // Sent together to show that neither update overwrites the other.
  await Promise.all([like("+"), like("+")]);

  assert.equal((await cloud.controls.record("Product", "w"))?.likes, 2);
  const callers = (await cloud.controls.requests("/like")).map(({ caller }) => caller);
  // A partial match: the log may hold more callers, and each caller more fields, than are listed
  // here.
  assert.partialDeepStrictEqual(callers, [{ kind: "guest" }, { kind: "user", email: DOCTOR.email }]);
  await assert.rejects(like("*"));
  // Unsigned and without a body: the status is 403 and not 400 because the caller is checked
  // before the body.
  assert.equal((await fetch(`${cloud.settings.aws.rest.statistics}/like`, { method: "POST" })).status, 403);
});

test("turns an article's HTML into a rich-text document", async () => {
  const html_content = `<div><h2>Dosis</h2> Suelto <b>y <i>marcado</i></b>
    <ol type="a"> <li>A &amp; <a href="https://x.example">B</a></li> </ol><script>x()</script><img src="a.png"></div>`;
  const link = { type: "link", url: "https://x.example", children: [{ text: "B" }] };
  // `article_id` is not in the route's schema; zod drops unknown keys, so the call still passes.
  assert.deepEqual(await call("master", "/translateHtmlContent", { html_content, article_id: "a" }), {
    slate_content: [
      { type: "heading-two", children: [{ text: "Dosis" }] },
      {
        type: "paragraph",
        children: [{ text: " Suelto " }, { text: "y ", bold: true }, { text: "marcado", bold: true, italic: true }],
      },
      { type: "lettered-list", children: [{ type: "list-item", children: [{ text: "A & " }, link] }] },
      { type: "image", url: "a.png", children: [{ text: "" }] },
    ],
  });
});
