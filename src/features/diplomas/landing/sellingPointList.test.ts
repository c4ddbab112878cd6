import { readProgramSettings } from "@/backend/diplomas/programSettings";
import { chooseSellingPoints, sellingPoints } from "./sellingPointList";

const pointsOf = (settings: object) => chooseSellingPoints(readProgramSettings(JSON.stringify(settings)).sellingPoints);

test("a text is read block by block, with its icon names looked up", () => {
  const text = `[{ icon: < PiCertificate />,\n title: "Aval" }, { icon: "Otro", description: 'Sin icono' },
    { icon: 'TfiWorld', subtitle: "L'avenir" }, { price: 3 }]`;
  expect(pointsOf({ sellingPoints: "", sellingPonts: text })).toEqual([
    { icon: { glyph: "PiCertificate" }, title: "Aval", description: "" },
    { icon: null, title: "", description: "Sin icono" },
    { icon: { glyph: "TfiWorld" }, title: "L", description: "" },
  ]);
});

test("a list keeps its icons as texts, and loses what cannot be drawn", () => {
  expect(pointsOf({ sellingPoints: [null, { icon: "TfiWorld", title: "Aval", description: {} }] })).toEqual([
    { icon: "TfiWorld", title: "Aval", description: "" },
  ]);
});

test.each([[undefined], ["sin bloques"], ["{ price: 3 }"], [[]], [7]])("%j gives the default points", (setting) => {
  expect(pointsOf({ sellingPoints: setting })).toBe(sellingPoints);
});
