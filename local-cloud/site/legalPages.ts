/*
 * Builds the Spanish privacy notice and terms of use as page data. Nothing is rendered here: the
 * site's routes hand the result to `pageResponse`. The support address is the one input, and it
 * appears in the rights section of the notice and the contact section of the terms, so both follow
 * the settings.
 */
import type { Page } from "./page";

/**
 * The keys are path segments, served under both the product's site and the legal site, so renaming
 * one moves its page. The order inside `content` is the order on the page. The texts are plain:
 * markup in them would be escaped and shown as typed.
 */
export function legalPages(supportEmail: string): Record<string, Page> {
  return {
    "aviso-de-privacidad": {
      kicker: "Legal",
      title: "Aviso de privacidad",
      content: [
        "En Ozmi tratamos tus datos personales solo para ofrecerte educación médica a tu medida.",
        [
          "Datos que recabamos",
          "Nombre, correo, fecha de nacimiento, país, grado académico, especialidad, cédula profesional y tu avance en cursos, casos y videos.",
        ],
        [
          "Para qué los usamos",
          "Para crear tu cuenta, recomendarte contenido, emitir tus constancias y, si lo permites, enviarte recordatorios.",
        ],
        [
          "Documentos y OzmiIA",
          "Los documentos que subes a un cuaderno se usan para responder tus preguntas. No subas datos que identifiquen a un paciente.",
        ],
        [
          "Tus derechos",
          `Puedes acceder a tus datos, rectificarlos, cancelarlos u oponerte a su uso en ${supportEmail}.`,
        ],
        ["Cambios a este aviso", "Si este aviso cambia, te pediremos que lo aceptes de nuevo al abrir la aplicación."],
      ],
    },
    "terminos-y-condiciones": {
      kicker: "Legal",
      title: "Términos y condiciones",
      content: [
        "Al crear una cuenta en Ozmi aceptas estos términos.",
        [
          "Uso educativo",
          "El contenido está dirigido a profesionales y estudiantes de la salud. No sustituye el juicio clínico ni las guías de tu institución.",
        ],
        ["Tu cuenta", "La cuenta es personal. Eres responsable de tu contraseña y de que tus datos sean verdaderos."],
        ["Comunidad", "Comenta con respeto y sin datos de pacientes. Podemos retirar los comentarios que se reporten."],
        [
          "Descargas y constancias",
          "Las descargas son para tu estudio personal. Las constancias se emiten a tu nombre al aprobar la evaluación.",
        ],
        ["Contacto", `Escríbenos a ${supportEmail}.`],
      ],
    },
  };
}
