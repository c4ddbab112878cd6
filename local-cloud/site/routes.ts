/*
 * Serves the product's web site from the local cloud: legal texts, a landing page, store and
 * outside links, certificate checks and pages for shared items. Each route is registered through
 * one helper, which runs the answer as a recorded operation. Fixed pages come from constants, the
 * others from the cloud's records at the time of the call, and what cannot be found gets the
 * shared 404 page.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { ozmiProducts } from "../../src/backend/catalog/ozmiProducts";
import { isPresent } from "../../src/lib/lists";
import type { Cloud } from "../cloud";
import { type Routes, routesAt } from "../http";
import { serveOperation } from "../operation";
import { searchRecords } from "../search/searchRecords";
import { legalPages } from "./legalPages";
import { notFoundPage, pageResponse } from "./page";

const LOGO = join(__dirname, "../../assets/images/logos/LogoOzmi4.png");
const ABOUT = "Cirugías en video, cursos, casos clínicos y diplomados para médicos y estudiantes de medicina.";

function verificationPage({ records }: Cloud, id: string): Response {
  const certification = records.get("Certification", id);
  if (!certification) return notFoundPage("No encontramos este certificado");
  const { username, productID, certificationUserCourseId, grade, createdAt } = certification;
  // A certificate may name its course directly or through its UserCourse record. The id is then
  // tried as a Product first and as a Course second.
  const courseId = productID ?? records.get("UserCourse", certificationUserCourseId ?? "")?.userCourseCourseId ?? "";
  const program = records.get("Product", courseId) ?? records.get("Course", courseId);
  const facts = {
    "Otorgado a": username,
    Programa: program?.title,
    Calificación: grade,
    "Fecha de emisión": new Date(createdAt).toLocaleDateString("es-MX", { dateStyle: "long" }),
    Folio: id,
  };
  // A fact without a value is dropped together with its heading: if no program is found, the page
  // has no "Programa" section.
  const content = Object.entries(facts).flatMap(([name, value]): [string, string][] =>
    isPresent(value) ? [[name, String(value)]] : [],
  );
  return pageResponse({ kicker: "Verificación", title: "Certificado válido", content });
}

/** Where a share link leads in a browser. */
function itemPage(cloud: Cloud, path: string, id: string): Response {
  // The kind's path has to match as well as the id, so an id under the wrong kind is not found.
  const item = searchRecords(cloud).find((record) => ozmiProducts[record.type].path === path && record.id === id);
  // A missing item gives undefined here, so it ends in the same 404 as an unpublished one.
  if (item?.status !== 1) return notFoundPage();
  return pageResponse({
    kicker: item.specialty ?? "Ozmi",
    title: item.title ?? "Ozmi",
    picture: item.feed_mobile_img?.url,
    content: [item.doctor, item.description, "Ábrelo en la aplicación para verlo completo."].filter(isPresent),
  });
}

/** The product's web site and the site of its legal texts. */
export function siteRoutes(cloud: Cloud): Routes {
  const routes = routesAt(cloud.origin);
  const { site, legalSite } = cloud.settings.hosts;

  function page(base: string, path: string, answer: (parameters: Record<string, string>) => Response) {
    // Just the path of the base is used: a base ending in "/cloud/site" and "/logo.png" give
    // "/cloud/site/logo.png".
    routes.get(new URL(base).pathname + path, (c) =>
      serveOperation(cloud, c, { name: "page", key: c.req.path }, () => answer(c.req.param())),
    );
  }

  for (const [name, legalPage] of Object.entries(legalPages(cloud.settings.supportEmail))) {
    for (const base of [site, legalSite]) page(base, `/${name}`, () => pageResponse(legalPage));
  }
  for (const path of ["", "/", "/inicio/"]) {
    page(site, path, () => pageResponse({ kicker: "Educación médica", title: "Aprende a tu ritmo", content: [ABOUT] }));
  }
  page(site, "/tienda/:system", ({ system }) =>
    pageResponse({
      kicker: system === "ios" ? "Tienda de iOS" : "Tienda de Android",
      title: "Ozmi",
      content: [ABOUT, ["Novedades", "Actualiza para tener las últimas funciones y correcciones."]],
    }),
  );
  page(site, "/enlace/:title", ({ title = "" }) =>
    pageResponse({ kicker: "Enlace externo", title, content: ["Aquí se abriría el sitio al que lleva este enlace."] }),
  );
  page(site, "/logo.png", () => new Response(readFileSync(LOGO), { headers: { "content-type": "image/png" } }));
  page(site, "/verificacion/:id", ({ id = "" }) => verificationPage(cloud, id));
  // This pattern also fits "/verificacion/x" and "/enlace/x", so it has to come after them. The
  // catch-all below must stay last for the same reason.
  page(site, "/:kind/:id", ({ kind, id = "" }) => itemPage(cloud, `/${kind}/`, id));
  page(site, "/*", () => notFoundPage());
  return routes;
}
