/*
 * Plays a podcast client over HTTP: it gets a token, lists a show's episodes, then follows an
 * image link and a page link from the first one. Refusals are checked before the successful path.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { testCloud } from "../testing/testCloud";

const cloud = testCloud();

test("trades the right credentials for a token, and the token for episodes whose links answer", async () => {
  const { accountsHost, apiHost, clientId, clientSecret, showIds } = cloud.settings.podcasts;
  const token = async (secret: string) => {
    const headers = { Authorization: `Basic ${btoa(`${clientId}:${secret}`)}` };
    const body = new URLSearchParams({ grant_type: "client_credentials" });
    return (await fetch(`${accountsHost}/api/token`, { method: "POST", headers, body })).json();
  };
  const episodes = async (Authorization: string) =>
    (
      await fetch(`${apiHost}/v1/shows/${showIds[0]}/episodes?limit=10&market=MX`, { headers: { Authorization } })
    ).json();

  // Error shapes differ: the token route gives a bare code, the episode route an object with a
  // status.
  assert.equal((await token("wrong")).error, "invalid_client");
  assert.equal((await episodes("Bearer guess")).error.status, 401);
  const { token_type, access_token } = await token(clientSecret);
  const { items } = await episodes(`${token_type} ${access_token}`);
  // The limit is only a ceiling, so the first show needs at least ten episodes.
  assert.equal(items.length, 10);
  assert.equal((await fetch(items[0].images[1].url)).status, 200);
  assert.ok((await (await fetch(items[0].external_urls.spotify)).text()).includes(items[0].name));
});
