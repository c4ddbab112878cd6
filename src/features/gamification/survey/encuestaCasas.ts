/*
 * Holds the survey's questions and works out which house the answers point to. Each answer carries
 * the name of the house it votes for, the screen collects those names, and winningHouse counts
 * them. The result is a name and not a record, so the caller still has to find the house that
 * bears it.
 */
import { pickRandom } from "@/lib/random";

/**
 * The position of an answer decides its house. A missing or extra answer fails the type check, but
 * two answers in the wrong order compile and vote for each other's house.
 */
type Answers = [curatio: string, vitalis: string, salutis: string, therapeia: string, scientia: string];

/** The names must be those of the backend's houses, letter for letter. */
function question(Pregunta: string, [curatio, vitalis, salutis, therapeia, scientia]: Answers) {
  const Respuestas = [
    { Respuesta: curatio, Casa: "Casa Curatio" },
    { Respuesta: vitalis, Casa: "Casa Vitalis" },
    { Respuesta: salutis, Casa: "Casa Salutis" },
    { Respuesta: therapeia, Casa: "Casa Therapeia" },
    { Respuesta: scientia, Casa: "Casa Scientia" },
  ];
  return { Pregunta, Respuestas };
}

/**
 * The survey asks these in list order and takes its length from here, so a question can be added
 * without other changes. Question texts must differ from each other, and so must the answers
 * within a question, because the screen uses them as React keys.
 */
export const encuestaCasas = [
  question("¿Qué es lo que más te motiva en tu práctica profesional?", [
    "Aliviar el sufrimiento y acompañar a cada paciente",
    "Ayudar a que las personas vivan sanas y no lleguen a enfermar",
    "Cuidar el equilibrio entre el cuerpo y la mente",
    "Encontrar tratamientos nuevos y más eficaces",
    "Aprender cada día y compartir lo que sé",
  ]),
  question("Cuando enfrentas un desafío, ¿cuál es tu enfoque principal?", [
    "Escucho y me pongo en el lugar de quien lo padece",
    "Busco la causa para evitar que vuelva a ocurrir",
    "Conservo la calma y me adapto sin descuidarme",
    "Pruebo soluciones nuevas respaldadas por la evidencia",
    "Lo estudio a fondo y lo discuto con mis colegas",
  ]),
  question("¿Qué lema resuena más contigo?", [
    "«Sedare dolorem»: aliviar el dolor",
    "«Praestat cautela quam medela»: más vale prevenir que curar",
    "«Mens sana in corpore sano»: mente sana en cuerpo sano",
    "«Per experientiam ad remedium»: por la experiencia, al remedio",
    "«Docendo discimus»: enseñando aprendemos",
  ]),
  question("¿Qué actividad te resulta más gratificante?", [
    "Dar consuelo a un paciente y a su familia",
    "Organizar una campaña de prevención en mi comunidad",
    "Guiar a alguien hasta que recupera su bienestar emocional",
    "Participar en un ensayo clínico",
    "Impartir una clase o presentar una sesión académica",
  ]),
  question("¿Cuál es tu principal aportación a un equipo multidisciplinario?", [
    "Recordar que detrás de cada caso hay una persona",
    "Promover hábitos saludables y anticipar los riesgos",
    "Sostener el ánimo y el autocuidado del equipo",
    "Proponer terapias innovadoras y medir sus resultados",
    "Mantener a todos al día con el conocimiento más reciente",
  ]),
];

/** The house chosen most often; a tie is settled by chance. */
export function winningHouse(chosen: readonly string[], random?: () => number): string | undefined {
  // Counts the whole list again for each name, which costs little with one entry per question.
  const votes = (house: string) => chosen.filter((other) => other === house).length;
  // With no answers this is -Infinity and tied is empty, so pickRandom has nothing to choose from.
  const most = Math.max(...chosen.map(votes));
  // The set lists each house once. For Curatio, Curatio, Vitalis, Vitalis, Salutis the highest
  // count is 2, so Curatio and Vitalis remain and chance decides between them.
  const tied = [...new Set(chosen)].filter((house) => votes(house) === most);
  return pickRandom(tied, random);
}
