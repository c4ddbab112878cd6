/** What the system shows when the app first asks. */
export const PERMISSION_TEXTS = {
  calendar: "Ozmi añade a tu calendario las sesiones y entregas de tu diplomado que elijas.",
  camera: "Ozmi usa la cámara para que fotografíes documentos y los agregues a tus cuadernos.",
  microphone: "Ozmi usa el micrófono para que dictes tus preguntas al asistente.",
  photos: "Ozmi accede a tus fotos para que elijas tu imagen de perfil, portadas y documentos.",
  savePhotos: "Ozmi guarda en tu galería las infografías que elijas.",
  tracking: "Con tu permiso, Ozmi mide qué anuncios te trajeron a la app para mostrarte otros más relevantes.",
};
