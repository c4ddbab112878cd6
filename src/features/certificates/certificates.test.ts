/*
 * Runs certificate creation from the template's download to the written file, with storage
 * signing, the backend and `fetch` replaced. The PDF library is real, and spies on its page
 * methods record each text and rectangle, so layout is checked from the drawing calls and not by
 * parsing the output. The last test covers the choice of the name to print.
 */
import { PDFDocument, PDFPage } from "@cantoo/pdf-lib";
import { create as createQrCode } from "qrcode";
import { loadCurrentUserCertificateName } from "@/backend/certifications/certifications";
import { graphqlWithAuthFallback } from "@/backend/graphql/authFallback";
import { settings } from "@/backend/settings/settings";
import { cacheDirectory, readBase64 } from "@/platform/files/fileSystem";
import { createCertificationPdfNative } from "./createCertificationPdf";

// A missing key is returned as it is, so a template without key or address ends up with nothing to
// download.
jest.mock("@/backend/storage/objects", () => ({ getStaticUrlPdf: async (key?: string) => key && `https://s3/${key}` }));
jest.mock("@/backend/graphql/authFallback", () => ({ graphqlWithAuthFallback: jest.fn() }));
jest.mock("@/backend/identity/currentUser", () => ({ getUserEmail: async () => "ana@example.com" }));

/**
 * The date is built from local parts, so it reads back as 5 March in whatever zone the tests run.
 * The spaces around the name check the trimming.
 */
const CERTIFICATION = {
  id: "c1",
  username: " Ana Ruiz ",
  grade: "85",
  identification: "1234567",
  createdAt: new Date(2025, 2, 5, 12).toISOString(),
};
const WHITE = { red: 1, green: 1, blue: 1 };
const BLACK = { red: 0, green: 0, blue: 0 };

/**
 * These spies still call the real methods, so a complete PDF is produced as well.
 */
const drawText = jest.spyOn(PDFPage.prototype, "drawText");
const drawRectangle = jest.spyOn(PDFPage.prototype, "drawRectangle");
/**
 * Each width is measured with the font and size of its own call, which lets the tests check
 * fitting and alignment.
 */
const texts = () =>
  drawText.mock.calls.map(([text, { font, size = 0, ...options } = {}]) => ({
    ...options,
    text,
    size,
    width: font?.widthOfTextAtSize(text, size) ?? 0,
  }));

beforeEach(async () => {
  jest.clearAllMocks();
  const template = await PDFDocument.create();
  // The crop box starts at (10, 20), so positions measured from it differ from those measured from
  // the page's origin.
  template.addPage([842, 700]).setCropBox(10, 20, 800, 600);
  const bytes = await template.save();
  const serve = async (address: string) => {
    // Every other address answers 403, as an expired one would.
    const status = address === "https://s3/template.pdf" ? 200 : 403;
    return { ok: status === 200, status, arrayBuffer: async () => bytes };
  };
  jest.spyOn(globalThis, "fetch").mockImplementation(jest.fn().mockImplementation(serve));
});

test("a template without valid fields gets the fixed layout, in white and without a QR code", async () => {
  // "x" is not a known field key, so the list has no valid entry and counts as absent.
  const uri = await createCertificationPdfNative("template.pdf", CERTIFICATION, { certificate_fields: [{ key: "x" }] });

  expect(uri).toBe(`${cacheDirectory}Certificado_c1.pdf`);
  expect((await PDFDocument.load(await readBase64(uri ?? ""))).getPageCount()).toBe(1);
  expect(texts()).toMatchObject([
    { text: "Ana Ruiz", y: 330, size: 30, color: WHITE },
    { text: "Cédula Profesional: 1234567", y: 140, size: 10 },
    { text: "05/03/2025", x: 675, y: 610 },
    { text: "85%", x: 977, y: 293 },
    { text: "ID.c1", y: 120 },
  ]);
  expect(drawRectangle).not.toHaveBeenCalled();
});

test("configured fields are placed from the crop box, fitted, and skipped when off or empty", async () => {
  const username = "María de los Ángeles Łucja Dvořák中 Fernández de Castro y Villaseñor";
  await createCertificationPdfNative(
    { key: "template.pdf" },
    { ...CERTIFICATION, username, grade: "" },
    {
      certificate_fontColor: "0f0",
      certificate_fields: [
        { key: "name", x: 100, y: 300, size: 40, align: "left" },
        { key: "date", x: "700", y: 50, align: "right", color: "zzz" },
        { key: "grade" },
        { key: "id", enabled: false },
      ],
    },
  );

  const [name, date, ...others] = texts();
  // Accented letters such as "á" and "ñ" are kept, "Ł" and "ř" lose their marks, and a character
  // without a Latin equivalent is dropped.
  const printed = username.replace("Ł", "L").replace("ř", "r").replace("中", "");
  // The crop box offset is added: 100 + 10 and 300 + 20.
  expect(name).toMatchObject({ text: printed, x: 110, y: 320, color: { red: 0, green: 1 } });
  // The room to the right of x is 842 - 100, less a margin of 5% of the page width, 42.1. The name
  // shrinks until it fills exactly that.
  expect(name?.width).toBeCloseTo(842 - 100 - 42.1);
  // The size falls back to 16, and "zzz" is not hexadecimal, so the font colour of the settings
  // does not apply and the text is white.
  expect(date).toMatchObject({ text: "5 de marzo de 2025", size: 16, color: WHITE });
  // The text "700" is read as a number and moved to 710, where a right-aligned text ends.
  expect(date?.x).toBeCloseTo(710 - (date?.width ?? 0));
  // The grade is empty and the id is switched off.
  expect(others).toEqual([]);
});

test("the QR code is black on white, upright, and holds the verification address", async () => {
  const certificate_fields = [{ key: "qr", x: 40, y: 40, size: 120 }];
  await createCertificationPdfNative("template.pdf", CERTIFICATION, { certificate_fields });

  const { modules } = createQrCode(`${settings.hosts.site}/verificacion/c1`, { errorCorrectionLevel: "M" });
  // The side of 120 includes a quiet margin one cell wide on each edge, hence the 2.
  const cell = 120 / (modules.size + 2);
  const [ground, ...cells] = drawRectangle.mock.calls.map(([options]) => options);
  const drawn = Array<number>(modules.size ** 2).fill(0);
  for (const { x = 0, y = 0 } of cells.map((options) => options ?? {})) {
    // Turns a position back into a row and column. The ground's top edge is at 60 + 120 = 180, and
    // a rectangle is placed by its lower edge, so the first row lies two cells below the top: one
    // of margin and its own height. The first column lies one cell in from 50.
    const [row, column] = [Math.round((180 - y) / cell) - 2, Math.round((x - 50) / cell) - 1];
    drawn[row * modules.size + column] = 1;
  }
  // The ground has to come first, or it would cover the cells.
  expect([ground, cells[0]]).toMatchObject([{ x: 50, y: 60, width: 120, color: WHITE }, { color: BLACK }]);
  // Equality also proves that no light module was drawn and that the code is not mirrored or
  // turned.
  expect(drawn).toEqual([...modules.data]);
});

test("an expired address is signed again; a refusal that stays is reported; no template draws nothing", async () => {
  const url = "https://s3/expired";
  // The address is refused, but the key beside it yields a fresh one that works.
  expect(await createCertificationPdfNative({ key: "template.pdf", url }, CERTIFICATION)).not.toBeNull();
  // A bare address brings no key to sign again, so the 403 stands.
  await expect(createCertificationPdfNative(url, CERTIFICATION)).rejects.toThrow(
    "No se pudo descargar plantilla PDF: 403",
  );
  expect(await createCertificationPdfNative({}, CERTIFICATION)).toBeNull();
});

// In order: the record wins and its "NULL" is left out; the session's nested values fill in for a
// missing record; a failed request falls back to the user; and a placeholder word alone gives "".
test.each([
  [{ first_name: " Ana ", last_name: "NULL" }, null, "Ana"],
  [null, { data: { name: { value: "Luis" }, family_name: { value: "Mora" } } }, "Luis Mora"],
  [new Error("offline"), { first_name: "Eva" }, "Eva"],
  [null, { data: { name: { value: "undefined" } } }, ""],
])("the name to print for the record %j and the user %j is %j", async (record, user, name) => {
  jest.mocked(graphqlWithAuthFallback).mockImplementation(async () => {
    if (record instanceof Error) throw record;
    return { data: { getUser: record } };
  });
  expect(await loadCurrentUserCertificateName(user)).toBe(name);
});
