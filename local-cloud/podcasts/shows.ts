/**
 * Holds the fixed Spanish texts of three podcast shows in one nested list, with no logic of its
 * own. An episode is a pair whose first text is the title and whose second is the description;
 * both are plain strings, so the type checker can't notice a swapped pair. Neither shows nor
 * episodes carry an id or a date, which leaves position as the only thing that tells them apart or
 * orders them. Inserting or removing a show therefore shifts the index of those after it, and a
 * new episode belongs at the front of its list, where it moves the others down by one.
 */
type Episode = [title: string, description: string];

/** In the order of the show ids in the settings, newest episode first. */
export const SHOWS: { name: string; episodes: Episode[] }[] = [
  {
    name: "Voces del quirófano",
    episodes: [
      [
        "La visión crítica de seguridad en la vesícula difícil",
        "Cuándo seguir, cuándo hacer una colecistectomía subtotal y cuándo pedir ayuda.",
      ],
      [
        "Apendicitis: ¿antibiótico o bisturí?",
        "Qué pacientes pueden evitar la cirugía y cómo explicarles el riesgo de recurrencia.",
      ],
      ["Hernia inguinal: elegir la técnica", "Abierta, TEP o TAPP según el paciente y la experiencia del equipo."],
      ["Mi primera laparoscopia", "Tres residentes cuentan lo que les habría gustado saber antes."],
      ["Fuga de anastomosis de colon", "Las señales tempranas que aparecen antes que la fiebre."],
      ["Tiroides y nervio laríngeo recurrente", "Referencias anatómicas y el papel del neuromonitoreo."],
      ["La lista de verificación en el quirófano", "Dos minutos que cambian la cultura de un equipo."],
      ["Suturas: el material sí importa", "Absorbibles, monofilamentos y barbadas, tejido por tejido."],
      ["Cirugía bariátrica más allá del peso", "Remisión de la diabetes y seguimiento nutricional."],
      ["Trauma de hígado sin operar", "Criterios para el manejo conservador y la embolización."],
      ["Recuperación acelerada tras cirugía de abdomen", "Menos ayuno, menos sondas y levantarse el mismo día."],
      ["Hablar con la familia tras la cirugía", "Cómo comunicar una complicación con claridad y empatía."],
    ],
  },
  {
    name: "Noche de guardia",
    episodes: [
      [
        "Dolor torácico e infarto: los primeros diez minutos",
        "Electrocardiograma, troponina y los diagnósticos que no pueden esperar.",
      ],
      ["La primera hora de la sepsis", "Lactato, cultivos, antibiótico y líquidos, en ese orden de ideas."],
      ["Cetoacidosis diabética sin tropiezos", "Por qué el potasio va antes que la insulina."],
      ["Código ictus", "De la puerta a la tomografía y de la tomografía a la reperfusión."],
      ["Crisis de asma en urgencias", "Cómo reconocer al paciente que se está agotando."],
      ["Arritmias a las tres de la mañana", "Estable o inestable, ancho o estrecho, regular o irregular."],
      ["Hiperpotasemia y lesión renal", "Estabilizar la membrana, redistribuir y eliminar."],
      ["Fiebre en pediatría", "El lactante que se ve bien y el que solo lo parece."],
      ["Cefalea e hipertensión en el embarazo", "Reconocer la preeclampsia con datos de severidad."],
      ["Entregar la guardia", "Un relevo ordenado también salva vidas."],
    ],
  },
  {
    name: "Evidencia en corto",
    episodes: [
      [
        "Cuatro pilares para el corazón que falla",
        "El tratamiento de la insuficiencia cardiaca con fracción de expulsión reducida.",
      ],
      ["Antibióticos: más corto suele ser mejor", "Lo que sabemos de la duración en neumonía e infección urinaria."],
      ["Leer evidencia: el número necesario a tratar", "Del riesgo relativo a lo que le importa al paciente."],
      ["Proteger el riñón en la diabetes", "Albuminuria, filtrado glomerular y los fármacos que frenan el daño."],
      ["Tamizaje de cáncer: beneficios y daños", "Sobrediagnóstico y sesgo de adelanto, explicados con ejemplos."],
      ["Dolor lumbar sin imagen", "Las banderas rojas que sí justifican un estudio."],
      ["Vacunas en el adulto", "Las oportunidades que se pierden en cada consulta."],
      ["Trombosis: cuánto tiempo anticoagular", "Provocada, no provocada y el riesgo de sangrado."],
      ["Artrosis de rodilla y ejercicio", "El tratamiento más eficaz es también el menos recetado."],
      ["Genética para el médico general", "Cuándo la historia familiar amerita una referencia."],
    ],
  },
];
