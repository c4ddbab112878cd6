/*
 * Holds the texts and pictures of the tutorial, which TutorialScreen shows in this order.
 */
import articles from "@assets/images/tutorial/articles.png";
import courses from "@assets/images/tutorial/courses.png";
import surgeries from "@assets/images/tutorial/surgeries.png";
import welcome from "@assets/images/tutorial/welcome.png";

/**
 * The length of the list sets the number of dots and which slide is last, so a slide can be added
 * here alone. Titles must differ, as they serve as keys, and the screen reserves three lines for
 * each text.
 */
export const SLIDES = [
  {
    title: "Bienvenido a Ozmi.",
    text: "Cursos en línea, cirugías en video, artículos científicos, pláticas médicas y más ...",
    picture: welcome,
  },
  {
    title: "Cirugías en Video",
    text: "Entra virtualmente al quirófano y aprende procedimientos quirúrgicos con cirujanos destacados.",
    picture: surgeries,
  },
  {
    title: "Cursos en línea",
    text: "Obtén habilidades nuevas para tu práctica profesional con tutores especializados.",
    picture: courses,
  },
  {
    title: "Artículos científicos",
    text: "Consulta artículos en español revisados por pares e indexados en PubMed, gratis.",
    picture: articles,
  },
];
