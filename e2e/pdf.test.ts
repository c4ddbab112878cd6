import { expect } from "@playwright/test";
import { pdfKeys } from "../local-cloud/samples/ids";
import { test } from "./support/fixtures";
import { firstPageTexts, paintedPage, pdfViewer } from "./support/pdf";

const lessonPdf = (params: Record<string, string>) => `/lesson-pdf?${new URLSearchParams(params)}`;

test("a long PDF paints only the pages near the reader, and follows the window's width", async ({ app, page }) => {
  await app.open();
  await app.openOver(lessonPdf({ s3Key: pdfKeys.long, title: "</script><script>document.body.remove()</script>" }));
  const viewer = pdfViewer(app);
  await expect(paintedPage(app, 1)).toBeVisible();
  await expect(viewer.getByRole("status")).toHaveText("1 / 10");
  await expect(paintedPage(app, 10)).toHaveCount(0);

  await page.setViewportSize({ width: 700, height: 600 });
  await expect.poll(async () => (await viewer.getByRole("img").first().boundingBox())?.height).toBeGreaterThan(700);

  await viewer.locator("html").evaluate((root) => root.scrollTo(0, root.scrollHeight));
  await expect(viewer.getByRole("status")).toHaveText("10 / 10");
  await expect(paintedPage(app, 10)).toBeVisible();
  await expect(paintedPage(app, 1)).toHaveCount(0);

  // Zoomed in, an iPhone takes the height of what it shows for the window's.
  await viewer.getByRole("img", { name: "Página 2", exact: true }).evaluate((second) => {
    Object.defineProperty(window, "innerHeight", { value: 100 });
    window.scrollBy(0, second.getBoundingClientRect().top - 450);
  });
  await expect(paintedPage(app, 2)).toBeVisible();
});

test("the first key that gives a PDF is shown and shared, and its file outlasts a reload", async ({ app, page }) => {
  await app.open();
  await app.openOver(
    lessonPdf({ s3Keys: JSON.stringify(["no-existe.pdf", pdfKeys.onePage]), title: "Clase 1: Lista" }),
  );
  await expect(app.text("Clase 1 Lista")).toBeVisible();
  await expect(paintedPage(app, 1)).toBeVisible();

  const download = page.waitForEvent("download");
  await app.button("Guardar o compartir PDF").click();
  expect(await firstPageTexts(await (await download).path())).toContain("Lista de verificación quirúrgica");

  const uri = String(app.events("share")[0]?.uri);
  await app.open();
  await app.openOver(`/game-certificate?${new URLSearchParams({ uri })}`);
  await expect(paintedPage(app, 1)).toBeVisible();
  await app.button("Descargar certificado").click();
  await expect.poll(() => app.events("share")[1]).toMatchObject({ uri, dialogTitle: "Descargar certificado" });
});

test("a refusal shows the server's answer, and a retry starts over", async ({ app, cloud }) => {
  await app.open();
  await app.openOver(lessonPdf({ s3Key: "tarde.pdf" }));
  await expect(app.text(/^NoSuchKey: /)).toBeVisible();
  await expect(app.text("Respuesta del servidor")).toBeVisible();
  await expect(app.button("Guardar o compartir PDF")).toBeDisabled();

  await cloud.putObject("public/tarde.pdf", "<html>Mantenimiento</html>");
  await app.button("Reintentar").click();
  await expect(app.text("No se encontró un PDF válido en las rutas probadas.")).toBeVisible();
  await expect(app.text("<html>Mantenimiento</html>")).toBeVisible();

  await cloud.putObject("public/tarde.pdf", "%PDF y nada más");
  await app.button("Reintentar").click();
  await expect(pdfViewer(app).getByText("Invalid PDF structure.")).toBeVisible();

  await app.button("Cerrar").click();
  await app.expectPath("/");
});
