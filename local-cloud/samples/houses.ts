/*
 * Stores the five sample houses, each with its member and pictures. The member is written twice:
 * as an object inside the `House` record and as a `MemberModel` that the house refers to by id.
 * Both copies come from the same object, which keeps them equal. Picture names carry details such
 * as the emblem and the main colour, so a change to the data changes the file names too.
 */
import type { Cloud } from "../cloud";
import { file } from "./builders/files";
import { ids } from "./ids";

/**
 * `member` is read by position: title, name, year of birth, year of death and phrase. The first
 * colour of `theme` also goes into the name of the crest.
 */
const HOUSES = [
  {
    id: ids.house.curatio,
    name: "Casa Curatio",
    emblem: "heart",
    theme: ["#a3203f", "#f6c9d2", "#ff7b93"],
    moto: "Curar a veces, acompañar siempre",
    description: "La casa de quienes alivian el sufrimiento y ponen la empatía en el centro de cada decisión.",
    member: ["dra", "Amalia Orvañanos", "1871", "1954", "Antes de tomar el pulso, toma la mano."],
  },
  {
    id: ids.house.vitalis,
    name: "Casa Vitalis",
    emblem: "lungs",
    theme: ["#12794f", "#bdf0cf", "#4fd98f"],
    moto: "La mejor cura llega antes que la enfermedad",
    description: "La casa de quienes creen en la prevención y en los hábitos que dan más vida a los años.",
    member: ["dr", "Leandro Urquiaga", "1858", "1937", "Un pozo limpio salva más vidas que cien recetas."],
  },
  {
    id: ids.house.salutis,
    name: "Casa Salutis",
    emblem: "brain",
    theme: ["#5b34b5", "#2d1a63", "#b79bff"],
    moto: "Mente serena, cuerpo fuerte",
    description: "La casa de quienes buscan el equilibrio entre cuerpo y mente, y se cuidan para poder cuidar.",
    member: ["dra", "Celia Montenegro", "1889", "1972", "Hay heridas que solo aparecen cuando se escucha."],
  },
  {
    id: ids.house.therapeia,
    name: "Casa Therapeia",
    emblem: "medicine",
    theme: ["#b4600f", "#ffd98a", "#ffa53d"],
    moto: "De la evidencia nace la esperanza",
    description: "La casa de quienes investigan y convierten cada hallazgo en un tratamiento mejor.",
    member: ["dr", "Fermín Aldecoa", "1866", "1948", "Todo remedio fue primero una buena pregunta."],
  },
  {
    id: ids.house.scientia,
    name: "Casa Scientia",
    emblem: "dna",
    theme: ["#1553b8", "#0c2a5e", "#52c8ff"],
    moto: "Saber para servir, enseñar para trascender",
    description: "La casa de quienes nunca dejan de aprender y comparten todo lo que saben.",
    member: ["dra", "Eugenia Larrañaga", "1880", "1966", "El conocimiento que no se enseña se marchita."],
  },
];

export function addHouses(cloud: Cloud) {
  // `emblem` and the raw `member` list are taken out here so that spreading `house` does not store
  // them.
  for (const { emblem, member, ...house } of HOUSES) {
    // `title` ends up in the name of the bust, as in "bust-dra.webp", and not as a field of the
    // member.
    const [title, name, birthdate, deathdate, phrase] = member;
    const folder = `casas/${house.id}`;
    const figure = {
      name,
      birthdate,
      deathdate,
      phrase,
      img: file(cloud, `${folder}/bust-${title}.webp`),
      signature: file(cloud, `${folder}/signature.webp`),
    };
    // The inner `put` runs while the fields are being built, so the member is stored before its
    // house and its id, such as "casa-curatio-miembro", is at hand. `slice(1)` drops the "#" of
    // the colour, which gives "crest-heart-a3203f.webp".
    cloud.records.put("House", {
      ...house,
      type: "House",
      houseImg: file(cloud, `${folder}/crest-${emblem}-${house.theme[0]?.slice(1)}.webp`),
      member: figure,
      memberModelID: cloud.records.put("MemberModel", { id: `${house.id}-miembro`, ...figure }).id,
    });
  }
}
