/*
 * Stores the sample medals and gives two of them to `accounts.complete`. A row of the table
 * becomes a Medal record whose id is built from its threshold, and the links in the second loop
 * are built from the same thresholds, so both loops must use `medalId`.
 */
import type { Cloud } from "../cloud";
import { accounts } from "./accounts";
import { file } from "./builders/files";

/**
 * The threshold also makes the record's id, so no two rows may share one.
 */
const MEDALS: [threshold: number, name: string, look: string, description: string][] = [
  [1, "Aspirante", "bronze-book", "Toda carrera empieza con una primera lección. Ya diste ese paso."],
  [3, "Interno", "bronze-stethoscope", "Empiezas a hacer del estudio un hábito, guardia tras guardia."],
  [5, "Residente", "silver-scalpel", "Tu constancia ya se nota: cada caso afina tu criterio."],
  [10, "Adscrito", "silver-lungs", "Dominas lo esencial y sigues buscando más."],
  [25, "Especialista", "gold-heart", "Tu conocimiento es profundo y tus pacientes lo agradecen."],
  [50, "Maestro", "gold-brain", "Has aprendido tanto que ya es hora de enseñar."],
  [100, "Eminencia", "platinum-dna", "Pocos llegan hasta aquí. Eres referencia para toda la comunidad."],
];

/**
 * A threshold of 3 gives `medalla-3`.
 */
const medalId = (threshold: number) => `medalla-${threshold}`;

export function addMedals(cloud: Cloud) {
  for (const [threshold, name, look, description] of MEDALS) {
    // The image path takes its folder from the threshold: the second row's is
    // `medals/3/bronze-stethoscope.webp`.
    cloud.records.put("Medal", {
      id: medalId(threshold),
      type: "Medals",
      name,
      description,
      finishedTotalContent: threshold,
      img: file(cloud, `medals/${threshold}/${look}.webp`),
    });
  }
  // She has finished six items, so the third medal waits for her to claim it.
  for (const threshold of [1, 3])
    cloud.records.put("UserMedal", { userId: accounts.complete.email, medalId: medalId(threshold) });
}
