/*
 * Starts a local cloud, seeds a few records and fetches its pages over HTTP, checking the status
 * and a fragment of the text for each address.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { testCloud } from "../testing/testCloud";
import { outsideLink } from "./links";

const cloud = testCloud();

test("answers every address that the app opens, and shows outside text as text", async () => {
  const { hosts, storePage } = cloud.settings;
  await cloud.controls.putRecord("Product", { id: "p", type: "Webinar", title: "Vía aérea", status: 1 });
  // Stored with status 0, the talk must answer 404 on its page, just as an unknown id does.
  await cloud.controls.putRecord("Talk", { id: "draft", title: "Borrador", status: 0 });
  // The markup in the name must come out escaped. In the pattern, `.*` does not cross a line
  // break, so the name and the title of product "p" must share a line.
  await cloud.controls.putRecord("Certification", { id: "c", userID: "u", username: "<b>Ana", productID: "p" });
  const cases: [string, number, RegExp][] = [
    [`${hosts.site}/aviso-de-privacidad`, 200, /<h1>Aviso de privacidad/],
    [`${hosts.legalSite}/terminos-y-condiciones`, 200, /<h1>Términos y condiciones/],
    [storePage.android, 200, /Tienda de Android/],
    [`${hosts.site}/verificacion/c`, 200, /&lt;b&gt;Ana.*Vía aérea/],
    [`${hosts.site}/verificacion/forged`, 404, /No encontramos este certificado/],
    [`${hosts.site}/sesiones-academicas/p`, 200, /<h1>Vía aérea/],
    [`${hosts.site}/pm/draft`, 404, /No encontramos/],
    [outsideLink(cloud, "Guía 1/2 <i>"), 200, /<h1>Guía 1\/2 &lt;i&gt;/],
  ];
  for (const [address, status, text] of cases) {
    const response = await fetch(address);
    // The address is the failure message, so a failing row names itself.
    assert.equal(response.status, status, address);
    assert.match(await response.text(), text);
  }
});
