/*
 * Seeds the local cloud with sample talks and webinars kept in two tables. A row holds a title,
 * one key or an array of keys, a picture motif, a description and, in a few rows, a fixed id. Both
 * functions follow the same path: the row and its position go through `catalogItem`, and the
 * resulting item goes to the builder for its kind together with a status. Position is an input, so
 * the order of the rows matters. The fixed ids let other sample code point at a row, as the
 * comment threads do with `ids.talk.plain` and `ids.talk.quiet`.
 */
import type { Cloud } from "../../cloud";
import { type CatalogRow, catalogItem } from "../builders/catalogItem";
import { addTalk, addWebinar } from "../builders/videos";
import { ids } from "../ids";

// biome-ignore format: one talk to a line, newest first
const TALKS: CatalogRow[] = [
  ["Insuficiencia cardiaca: los cuatro pilares", "beltran", "heart", "Cómo iniciar y titular en pocas semanas los cuatro fármacos que reducen la mortalidad con fracción de eyección reducida.", ids.talk.plain],
  ["Código ictus: cada minuto cuenta", ["echeverri", "cifuentes"], "brain", "Reconocimiento, imagen y reperfusión del infarto cerebral, de la puerta de urgencias a la sala de angiografía.", ids.talk.interactive],
  ["Asma: más allá del salbutamol", "navarrete", "lungs", "Por qué todo paciente con asma necesita un corticoide inhalado y cómo ajustar cada escalón.", ids.talk.quiet],
  ["Antibióticos: menos es más", "arce", "medicine", "Ciclos cortos, desescalada y paso temprano a la vía oral, con la evidencia que los respalda."],
  ["Diabetes tipo 2 en la consulta", "duarte", "pancreas", "Elegir el tratamiento según el riesgo cardiovascular, la función renal y el peso."],
  ["La radiografía de tórax en cinco pasos", "cifuentes", "radiograph", "Una lectura sistemática para no pasar por alto lo que se esconde detrás del corazón."],
  ["Fiebre en el lactante", "solorzano", "stethoscope", "A quién estudiar, a quién hospitalizar y a quién vigilar en casa."],
  ["Lesión renal aguda", "duarte", "kidney", "Del sedimento urinario a las indicaciones de diálisis urgente."],
  ["Preeclampsia: detectar a tiempo", "ferrer", "uterus", "Prevención con aspirina, criterios de gravedad y uso del sulfato de magnesio."],
  ["Taquicardias de QRS ancho", "beltran", "ecg", "Claves para reconocer una taquicardia ventricular y tratarla sin demora."],
  ["Vacunación del adulto", "arce", "microbe", "Qué vacunas ofrecer según la edad, el embarazo y la inmunosupresión."],
  ["Dolor neuropático", "echeverri", "neuron", "Cómo reconocerlo en la exploración y qué fármacos probar primero."],
  ["Hígado graso metabólico", "duarte", "liver", "Estratificar la fibrosis con el índice FIB-4 y saber cuándo referir."],
  ["Tromboembolia pulmonar", "navarrete", "vessel", "Probabilidad clínica, dímero D y tratamiento según el riesgo."],
  ["El nódulo tiroideo", "carranza", "thyroid", "Qué rasgos ecográficos justifican una biopsia y cuáles permiten vigilar."],
  ["Lumbalgia: señales de alarma", "bermejo", "spine", "Cuándo pedir imagen y cuándo basta con mantener al paciente activo."],
  ["Retinopatía diabética", "zamudio", "eye", "Tamizaje, clasificación y momento de referir al oftalmólogo."],
  ["Tamiz neonatal", "solorzano", "dna", "Qué detecta, cuándo tomarlo y cómo actuar ante un resultado anormal."],
  ["Hemorragia digestiva alta", "pizarro", "stomach", "Reanimación, transfusión restrictiva y momento de la endoscopia."],
  ["Anemia: un enfoque práctico", "duarte", "cells", "Del volumen corpuscular y los reticulocitos al diagnóstico."],
  ["Hipertensión resistente", "beltran", "stethoscope", "Descartar la mala adherencia, buscar causas secundarias y añadir el cuarto fármaco."],
  ["EPOC exacerbada", "navarrete", "lungs", "Oxígeno con meta, broncodilatadores, esteroide y ventilación no invasiva."],
  ["Cómo leer un ensayo clínico", "duarte", "book", "Sesgos, desenlaces y número necesario a tratar, sin fórmulas de más."],
  ["Comunicar malas noticias", "solorzano", "lecture", "Un método en seis pasos para las conversaciones más difíciles."],
  ["Delirium en el hospital", "echeverri", "brain", "Prevención, detección y manejo sin fármacos.", ids.talk.unpublished],
];

// biome-ignore format: one session to a line, newest first
const WEBINARS: CatalogRow[] = [
  ["Sepsis: la primera hora", ["arce", "pizarro"], "microbe", "Cultivos, antibiótico, líquidos y vasopresor: urgencias e infectología discuten qué va primero.", ids.webinar.plain],
  ["Dolor torácico en urgencias", ["beltran", "pizarro"], "ecg", "Tres pacientes, tres electrocardiogramas y las decisiones que no pueden esperar.", ids.webinar.interactive],
  ["Cirugía segura", "lozano", "lamp", "La lista de verificación y los factores humanos que evitan errores en el quirófano."],
  ["Comité de tumores: cáncer de colon", ["villasenor", "cifuentes"], "cells", "Estadificación y plan de tratamiento de cuatro casos, en sesión multidisciplinaria."],
  ["Ventilación protectora", "navarrete", "lungs", "Volumen corriente, presión meseta y decúbito prono en el síndrome de dificultad respiratoria."],
  ["Sesión anatomoclínica", "duarte", "lecture", "Fiebre y pérdida de peso en un hombre de 54 años: del diagnóstico diferencial a la biopsia."],
  ["Hemorragia obstétrica", "ferrer", "uterus", "Las cuatro causas, los uterotónicos y el trabajo en equipo de los primeros minutos."],
  ["Epilepsia: la primera crisis", "echeverri", "neuron", "Riesgo de recurrencia, estudios iniciales y cuándo empezar el tratamiento."],
  ["Pie diabético", ["olmedo", "arce"], "vessel", "Perfusión, infección y descarga: tres frentes para salvar una extremidad."],
  ["Fractura de cadera en el anciano", "bermejo", "hip", "Operar pronto, movilizar antes y prevenir la siguiente fractura."],
  ["Genómica para clínicos", "duarte", "dna", "Cuándo pedir un panel o un exoma y cómo explicar una variante incierta."],
  ["Trauma de tórax en imágenes", "cifuentes", "radiograph", "Neumotórax, hemotórax y contusión pulmonar, caso por caso."],
  ["Trasplante hepático", "villasenor", "liver", "Indicaciones y selección del receptor.", ids.webinar.unpublished],
];

/**
 * Goes through the 25 talks from top to bottom and returns nothing; the result is what `addTalk`
 * does to `cloud`. Run it before `addCommentThreads`, which reads the `Talk` records present at
 * the moment it is called and would find none of these otherwise.
 */
export function addTalks(cloud: Cloud, now: Date) {
  // `entries()` pairs a row with its position, from 0 for the heart failure talk to 24 for the
  // delirium one. A row inserted at the top moves every row below it one place down.
  for (const [place, row] of TALKS.entries()) {
    // One `now` serves the whole table, so the items are built against the same moment however
    // long the loop takes.
    const item = catalogItem("platica", now, place, row);
    // The comparison gives a boolean and `Number` turns it into 1 or 0. The delirium row carries
    // `ids.talk.unpublished` and gets 0, while the heart failure row has another id and gets 1.
    // Testing the id and not the place lets the unpublished row move within the table without
    // changing its status.
    addTalk(cloud, item, { status: Number(item.id !== ids.talk.unpublished) });
  }
}

/**
 * Repeats the steps of `addTalks` with another kind word, builder and unpublished id.
 * `addCommentThreads` looks these up as `Product` records of type `Webinar`, so they too have to
 * exist before it runs.
 */
export function addWebinars(cloud: Cloud, now: Date) {
  for (const [place, row] of WEBINARS.entries()) {
    // Places start again at 0 here, so the sepsis session has the same place as the heart failure
    // talk. The word `sesion` in place of `platica` tells `catalogItem` which table the row
    // belongs to.
    const item = catalogItem("sesion", now, place, row);
    // Of the thirteen sessions, the liver transplant one at the end gets 0 and the others 1. The
    // id has to come from `ids.webinar`, since a row of this table must match it.
    addWebinar(cloud, item, { status: Number(item.id !== ids.webinar.unpublished) });
  }
}
