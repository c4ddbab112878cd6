/*
 * Creates the 120 members whose addresses the sample comments use. Names come from arithmetic on
 * the index alone, so `memberEmail` can give an address without reading the store, and it matches
 * the record that `addCommunity` writes. The other details are drawn from a generator seeded with
 * a fixed word.
 */
import type { Cloud } from "../cloud";
import { seededRandom } from "../pictures/random";
import { slug } from "./builders/slug";
import { daysAgo } from "./builders/time";
import { avatarOf } from "./builders/users";
import { ids } from "./ids";

/** Women and men in turn. */
const NAMES =
  "Sofía Alejandro Daniela Carlos Fernanda Luis Gabriela Jorge Isabel Ricardo Andrea Pablo Regina Óscar Lorena Samuel Carolina Felipe Jimena Rodrigo Patricia Nicolás".split(
    " ",
  );
const SURNAMES =
  "Aguirre Bustos Cárdenas Delgado Espinosa Figueroa Guzmán Herrera Iturbe Jaramillo Lemus Maldonado Noriega Orozco Pacheco Quintero Rosales Salcedo Trejo Urrutia Velasco Yáñez Zepeda".split(
    " ",
  );
/**
 * Repeated entries are weights: México takes three picks in ten.
 */
const COUNTRIES = [
  "México",
  "México",
  "México",
  "Colombia",
  "Perú",
  "Argentina",
  "Chile",
  "Ecuador",
  "España",
  "Guatemala",
];
const GRADES = ["Estudiante", "Licenciatura", "Residente", "Residente", "Especialidad"];
const AREAS = ["Medicina general", "Cirugía general", "Medicina interna", "Pediatría", "Urgencias", "Cardiología"];

export const COMMUNITY_SIZE = 120;

function nameOf(index: number) {
  // With 22 names and 23 surnames, a pair comes back only after 506 members, so 120 stay distinct.
  // Index 25 gives name 3 and surname 125 % 23 = 10, Carlos Lemus.
  return { first_name: NAMES[index % NAMES.length], last_name: SURNAMES[(index * 5) % SURNAMES.length] };
}

/** One of the people who comment, keep playlists and fill the rankings. They cannot sign in. */
export function memberEmail(index: number) {
  const { first_name, last_name } = nameOf(index % COMMUNITY_SIZE);
  return `${slug(`${first_name} ${last_name}`)}@comunidad.ozmi.example`;
}

/** The last member gave no name and no grade. */
export const NAMELESS_MEMBER = COMMUNITY_SIZE - 1;

export function addCommunity(cloud: Cloud, now: Date) {
  const random = seededRandom("comunidad");
  for (let index = 0; index < COMMUNITY_SIZE; index++) {
    const mail = memberEmail(index);
    // Holds because `NAMES` has an even length; an odd one would break the match after the first
    // lap.
    const isWoman = index % 2 === 0;
    // Picks share one sequence, so adding or moving one changes the values drawn after it.
    const profile = {
      ...nameOf(index),
      gender: isWoman ? "Femenino" : "Masculino",
      country: random.pick(COUNTRIES),
      academic_grade: random.pick(GRADES),
      study_area: random.pick(AREAS),
      photo: index % 5 === 4 ? null : avatarOf(cloud, mail, isWoman ? "dra" : "dr"),
      houseID: index % 9 === 8 ? null : random.pick(Object.values(ids.house)),
    };
    cloud.records.put("User", {
      mail,
      type: "User",
      createdAt: daysAgo(now, 300 + index),
      ...(index !== NAMELESS_MEMBER && profile),
    });
  }
}
