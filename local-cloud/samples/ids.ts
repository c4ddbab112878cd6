/** The samples that journeys and other sample files refer to. Plain data, like the accounts. */
export const ids = {
  surgery: {
    /** The newest, and the free one. Version 1. */
    plain: "qx-colecistectomia",
    /** Version 2, with timed questions, chapters and flash cards. */
    interactive: "qx-apendicectomia",
    /** Version 2, with none of them. */
    interactiveBare: "qx-traqueostomia",
    noTeachers: "qx-lipoma",
    noDoctor: "qx-quiste-pilonidal",
    noCover: "qx-fistulotomia",
    noBanner: "qx-hidrocelectomia",
    noThumbnail: "qx-pterigion",
    noVideo: "qx-tunel-del-carpo",
    missingStream: "qx-safenectomia",
    downloadWithoutLength: "qx-hemorroidectomia",
    unpublished: "qx-borrador",
  },
  talk: {
    /** Version 1, with 56 comments. */
    plain: "platica-insuficiencia-cardiaca",
    interactive: "platica-codigo-ictus",
    /** Version 1, without comments. */
    quiet: "platica-asma",
    unpublished: "platica-borrador",
  },
  webinar: { plain: "sesion-sepsis", interactive: "sesion-dolor-toracico", unpublished: "sesion-borrador" },
  article: {
    /** Version 1, kept in the record, with every kind of node and mark. */
    inline: "articulo-apendicitis",
    /** Version 1, kept in storage, without a cover. */
    stored: "articulo-hiponatremia",
    translated: "articulo-fibrilacion-auricular",
    untranslated: "articulo-neumonia",
    /** Its source holds no HTML. */
    unconvertible: "articulo-gota",
    /** Its abstract is the word "nulo". */
    noAbstract: "articulo-migrana",
    unpublished: "articulo-borrador",
  },
  quiz: { fiveCases: "dx-abdomen-agudo", oneCase: "dx-ojo-rojo", noCases: "dx-genetica", unpublished: "dx-borrador" },
  course: {
    /** Five lessons, a quiz of five questions, and a certificate that asks for the licence. */
    flat: "curso-ecg",
    /** Three modules of two lessons. The third has no quiz. */
    modular: "curso-urgencias",
    /** Version 2: its first lesson has chapters, a timed question and flash cards. */
    interactive: "curso-ictus",
    /** Twelve lessons, and no trailer, subtitle, quiz or template. */
    bare: "curso-semiologia",
    unpublished: "curso-borrador",
  },
  diploma: {
    featured: "diploma-laparoscopia",
    activeClass: "generacion-actual",
    closedClass: "generacion-anterior",
    /** Takes anyone without review. Its modules hold their lessons themselves. */
    open: "diploma-urgencias",
    /** The one that the feeds' banner advertises. */
    advertised: "diploma-enfermeria",
    /** Has no modules. */
    empty: "diploma-nefrologia",
    unpublished: "diploma-borrador",
  },
  game: {
    /** The most liked, with every chapter type. */
    showcase: "juego-codigo-infarto",
    /** These four are short: a cover, one chapter and the evaluation. */
    placedCertificate: "juego-dolor-toracico",
    fixedCertificate: "juego-diez-minutos",
    noTemplate: "juego-riesgo-cardiovascular",
    partner: "juego-primer-contacto",
    /** Without pictures, subtitle or specialty. */
    bare: "juego-repaso-express",
    noModules: "juego-arritmias",
    unpublished: "juego-borrador",
  },
  /** Of the complete account. The full one is the newest, and so the one that opens. */
  notebook: { full: "nb_full", empty: "nb_empty", archived: "nb_archived" },
  playlist: {
    /** These four belong to `accounts.complete`. */
    allKinds: "playlist-guardia",
    private: "playlist-pendientes",
    empty: "playlist-vacia",
    noCover: "playlist-sin-portada",
    /** These two belong to `accounts.second`. The odd one holds an unknown kind and a deleted item. */
    ofSecond: "playlist-quirofano",
    odd: "playlist-archivo",
  },
  house: {
    curatio: "casa-curatio",
    vitalis: "casa-vitalis",
    salutis: "casa-salutis",
    therapeia: "casa-therapeia",
    scientia: "casa-scientia",
  },
  leaderboard: { global: "ranking-historico", monthly: "ranking-mensual" },
} as const;

/** Modules, sub-modules and lessons count from 1 within their parent. */
export const moduleId = (parentId: string, number: number) => `${parentId}-m${number}`;
export const lessonId = (parentId: string, number: number) => `${parentId}-l${number}`;

const featuredLesson = (module: number, lecture: number, lesson: number) =>
  lessonId(moduleId(moduleId(ids.diploma.featured, module), lecture), lesson);

/** The lessons of the featured diploma, in their order. */
export const diplomaLessons = {
  firstVideo: featuredLesson(1, 1, 1),
  reading: featuredLesson(1, 1, 2),
  pdf: featuredLesson(1, 1, 3),
  pastSession: featuredLesson(1, 1, 4),
  gradedAssignment: featuredLesson(1, 1, 5),
  video: featuredLesson(1, 2, 1),
  openAssignment: featuredLesson(1, 2, 2),
  overdueAssignment: featuredLesson(1, 2, 3),
  interactive: featuredLesson(2, 1, 1),
  quiz: featuredLesson(2, 1, 2),
  futureSession: featuredLesson(2, 1, 3),
  runningSession: featuredLesson(2, 2, 1),
  forum: featuredLesson(2, 2, 2),
};

/** The evaluation of a course or module, or the timed questions of a video. */
export const quizId = (ownerId: string) => `${ownerId}-quiz`;
export const caseId = (quiz: string, number: number) => `${quiz}-c${number}`;

/** Storage keys, below "public/". */
export const pdfKeys = { onePage: "documentos/lista-de-verificacion.pdf", long: "documentos/manual-de-guardia.pdf" };
