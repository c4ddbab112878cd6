/*
 * Fills the surgery catalog from one long table, then bends a few entries into special cases such
 * as a missing video, cover or doctor. The rows hold just catalog data; what sets an entry apart
 * is kept in a separate map, found by the item's id when the surgery is added. An ordinary row has
 * no entry there and is added unchanged. Missing teachers cannot be expressed as a field, so those
 * links are deleted at the end. `addInteractiveVideos` later updates some of these surgeries, so
 * this has to run before it.
 */
import type { Cloud } from "../../cloud";
import { NO_LENGTH } from "../../video/clips";
import { type CatalogRow, catalogItem } from "../builders/catalogItem";
import { addVideo } from "../builders/files";
import { addSurgery } from "../builders/videos";
import { ids } from "../ids";
import { sponsorLink } from "../organisations";

/**
 * Short access to the fixed surgery ids. A row names one as its fifth item when other code must
 * find it again, either the map in `addSurgeries` or interactiveVideos.ts. The remaining rows stop
 * after the description and cannot be singled out this way.
 */
const { surgery } = ids;

// biome-ignore format: one surgery to a line, newest first
const SURGERIES: CatalogRow[] = [
  ["Colecistectomía laparoscópica", ["lozano", "villasenor"], "gallbladder-operated", "Técnica de cuatro puertos en colelitiasis sintomática, con la visión crítica de seguridad paso a paso y las maniobras para evitar una lesión de la vía biliar.", surgery.plain],
  ["Apendicectomía laparoscópica", ["lozano", "pizarro"], "bowel-operated", "Del neumoperitoneo a la extracción de la pieza en una apendicitis aguda no complicada, con preguntas durante el procedimiento.", surgery.interactive],
  ["Reemplazo valvular aórtico", "quiroga", "heart", "Implante de una prótesis biológica por estenosis aórtica grave: canulación, protección miocárdica y descalcificación del anillo."],
  ["Nefrectomía parcial laparoscópica", "ugalde", "kidney-operated", "Resección de un tumor renal de 3 cm con control del hilio y renorrafia en dos planos."],
  ["Artroplastia total de rodilla", "bermejo", "knee", "Cortes óseos, balance de ligamentos y cementación en una gonartrosis con deformidad en varo."],
  ["Clipaje de aneurisma cerebral", "alcantara", "brain", "Abordaje pterional y disección del valle silviano para excluir un aneurisma de la arteria cerebral media."],
  ["Histerectomía total laparoscópica", "ferrer", "uterus-operated", "Identificación del uréter, sellado de las arterias uterinas y cierre de la cúpula en miomatosis sintomática."],
  ["Tiroidectomía total", "carranza", "thyroid", "Disección capsular con neuromonitoreo del nervio laríngeo recurrente y preservación de las paratiroides."],
  ["Manga gástrica", "villasenor", "stomach-operated", "Liberación de la curvatura mayor y engrapado sobre sonda de calibración en obesidad grado III."],
  ["Facoemulsificación de catarata", "zamudio", "eye", "Capsulorrexis, fractura del núcleo e implante de un lente intraocular plegable."],
  ["Lobectomía pulmonar por VATS", "quiroga", "lungs-operated", "Lobectomía superior derecha con disección ganglionar mediastinal en un adenocarcinoma temprano."],
  ["Endarterectomía carotídea", "olmedo", "vessel", "Extracción de la placa y cierre con parche en una estenosis sintomática del 80 %."],
  ["Hepatectomía izquierda", "villasenor", "liver-operated", "Control del pedículo, ecografía intraoperatoria y transección del parénquima con presión venosa central baja."],
  ["Microdiscectomía lumbar", "alcantara", "spine", "Descompresión de la raíz S1 por una hernia L5-S1 con ciática persistente."],
  ["Plastia inguinal TAPP", "lozano", "instruments", "Anatomía del orificio miopectíneo y colocación de la malla en el espacio preperitoneal."],
  ["Artroplastia total de cadera", "bermejo", "hip", "Prótesis no cementada por vía posterior: orientación de la copa y prueba de estabilidad."],
  ["Procedimiento de Whipple", "villasenor", "pancreas-operated", "Pancreatoduodenectomía por un tumor de la cabeza del páncreas, con sus tres anastomosis."],
  ["Cesárea segmentaria", "ferrer", "uterus", "Incisión de Joel-Cohen, extracción fetal y prevención activa de la hemorragia posparto."],
  ["Revascularización coronaria", "quiroga", "heart", "Puente de arteria mamaria interna a la descendente anterior y dos injertos venosos."],
  ["Funduplicatura de Nissen", "lozano", "stomach-operated", "Cierre de los pilares y valva corta y holgada de 360° para el reflujo refractario."],
  ["Hemicolectomía derecha", "villasenor", "bowel-operated", "Abordaje de medial a lateral con anastomosis ileocólica intracorpórea."],
  ["Reconstrucción de ligamento cruzado", "bermejo", "knee", "Reconstrucción anatómica del cruzado anterior con injerto de isquiotibiales."],
  ["Trasplante renal de donante vivo", "ugalde", "kidney", "Anastomosis a los vasos ilíacos externos y reimplante ureteral extravesical."],
  ["Vitrectomía pars plana", "zamudio", "eye", "Reparación de un desprendimiento de retina con endoláser y taponamiento con gas."],
  ["Reparación endovascular de aorta", "olmedo", "vessel", "Planeación y despliegue de una endoprótesis bifurcada en un aneurisma infrarrenal."],
  ["Drenaje de hematoma subdural", "alcantara", "brain", "Evacuación de un hematoma crónico por dos trépanos, con drenaje cerrado."],
  ["Miomectomía laparoscópica", "ferrer", "uterus-operated", "Enucleación de un mioma intramural y sutura del lecho por planos."],
  ["Paratiroidectomía selectiva", "carranza", "thyroid", "Resección de un adenoma guiada por la medición intraoperatoria de paratohormona."],
  ["Bypass gástrico en Y de Roux", "villasenor", "stomach-operated", "Reservorio, medición de las asas y cierre de las brechas mesentéricas."],
  ["Plastia de válvula mitral", "quiroga", "heart", "Neocuerdas y anuloplastia para un prolapso de la valva posterior."],
  ["Exploración de la vía biliar", "lozano", "gallbladder-operated", "Colangiografía y extracción transcística de litos en un solo tiempo."],
  ["Clavo cefalomedular de fémur", "bermejo", "hip", "Reducción cerrada y fijación de una fractura intertrocantérica."],
  ["Ureteroscopia flexible con láser", "ugalde", "kidney", "Pulverización de un lito calicial de 12 mm y colocación de catéter doble J."],
  ["Sigmoidectomía laparoscópica", "villasenor", "bowel-operated", "Resección electiva por enfermedad diverticular, con prueba de fuga de la anastomosis."],
  ["Fístula arteriovenosa", "olmedo", "vessel", "Acceso radiocefálico para hemodiálisis, del mapeo venoso al frémito."],
  ["Discectomía cervical anterior", "alcantara", "spine", "Descompresión y fusión C5-C6 con caja intersomática."],
  ["Salpingectomía por embarazo ectópico", "ferrer", "uterus-operated", "Control del sangrado y resección de la trompa en un embarazo ampular roto."],
  ["Decorticación pleural", "quiroga", "lungs-operated", "Liberación videoasistida del pulmón atrapado por un empiema."],
  ["Trabeculectomía", "zamudio", "eye", "Cirugía filtrante con mitomicina C para un glaucoma no controlado."],
  ["Esplenectomía laparoscópica", "lozano", "instruments", "Abordaje lateral y búsqueda de bazos accesorios en trombocitopenia inmune."],
  ["Sutura de menisco", "bermejo", "knee", "Reparación artroscópica de una rotura en asa de cubo."],
  ["Pancreatectomía distal", "villasenor", "pancreas-operated", "Resección de una neoplasia quística con preservación del bazo."],
  ["Pieloplastia laparoscópica", "ugalde", "kidney-operated", "Técnica desmembrada para una estenosis de la unión ureteropiélica."],
  ["Hemitiroidectomía", "carranza", "thyroid", "Lobectomía e istmectomía por un nódulo de citología indeterminada."],
  ["Miotomía de Heller", "lozano", "stomach-operated", "Miotomía esofagogástrica con funduplicatura parcial en acalasia."],
  ["Derivación ventriculoperitoneal", "alcantara", "brain", "Punción ventricular, tunelización y elección de la válvula en hidrocefalia."],
  ["Cierre de comunicación interauricular", "quiroga", "heart", "Parche de pericardio autólogo a través de una minitoracotomía derecha."],
  ["Cistectomía de ovario", "ferrer", "uterus-operated", "Resección de un endometrioma cuidando la reserva ovárica."],
  ["Derivación femoropoplítea", "olmedo", "vessel", "Injerto de safena invertida en isquemia crónica que amenaza la extremidad."],
  ["Resección anterior baja", "villasenor", "bowel-operated", "Escisión total del mesorrecto con ileostomía de protección."],
  ["Plastia de pared abdominal", "lozano", "suture", "Reparación retromuscular con malla de una hernia incisional."],
  ["Osteosíntesis de meseta tibial", "bermejo", "knee", "Elevación de la superficie articular y fijación con placa lateral."],
  ["Nefrolitotomía percutánea", "ugalde", "kidney", "Punción calicial guiada y fragmentación de un lito coraliforme."],
  ["Trasplante de córnea", "zamudio", "eye", "Queratoplastia penetrante en un queratocono avanzado."],
  ["Resección de meningioma", "alcantara", "brain", "Craneotomía guiada por neuronavegación para un tumor de la convexidad."],
  ["Bulectomía y pleurodesis", "quiroga", "lungs-operated", "Tratamiento videoasistido del neumotórax espontáneo recurrente."],
  ["Parche de Graham", "lozano", "stomach-operated", "Cierre con epiplón de una úlcera duodenal perforada."],
  ["Histeroscopia quirúrgica", "ferrer", "uterus", "Resección de un mioma submucoso con vigilancia del balance de líquidos."],
  ["Disección selectiva de cuello", "carranza", "scalpel", "Niveles II a IV, con preservación del nervio accesorio."],
  ["Destechamiento de quiste hepático", "villasenor", "liver-operated", "Fenestración amplia de un quiste simple sintomático."],
  ["Embolectomía femoral", "olmedo", "vessel", "Extracción con catéter de balón en una isquemia arterial aguda."],
  ["Fijación transpedicular lumbar", "alcantara", "spine", "Puntos de entrada y trayectorias en una espondilolistesis L4-L5."],
  ["Colecistectomía subtotal", "lozano", "gallbladder-operated", "La salida segura cuando la inflamación impide reconocer la anatomía."],
  ["Suprarrenalectomía laparoscópica", "ugalde", "kidney-operated", "Control temprano de la vena suprarrenal en un feocromocitoma."],
  ["Cierre de ileostomía", "villasenor", "bowel", "Liberación del estoma y anastomosis laterolateral mecánica."],
  ["Hemiartroplastia de cadera", "bermejo", "hip", "Prótesis cementada para una fractura desplazada del cuello femoral."],
  ["Ventana pericárdica", "quiroga", "heart", "Drenaje subxifoideo de un derrame con datos de taponamiento."],
  ["Laparotomía de control de daños", ["lozano", "pizarro"], "lamp", "Empaquetamiento, control de la contaminación y cierre temporal en trauma."],
  ["Traqueostomía abierta", "carranza", "thyroid", "Referencias anatómicas y colocación segura de la cánula.", surgery.interactiveBare],
  ["Resección de lipoma", "lozano", "scalpel", "Cirugía menor con anestesia local y cierre intradérmico.", surgery.noTeachers],
  ["Resección de quiste pilonidal", "lozano", "suture", "Escisión y cierre fuera de la línea media.", surgery.noDoctor],
  ["Hemorroidectomía cerrada", "villasenor", "scalpel", "Resección de tres paquetes conservando puentes de mucosa.", surgery.downloadWithoutLength],
  ["Hidrocelectomía", "ugalde", "scalpel", "Eversión de la túnica vaginal por vía escrotal.", surgery.noBanner],
  ["Resección de pterigión", "zamudio", "eye", "Autoinjerto de conjuntiva para reducir la recurrencia.", surgery.noThumbnail],
  ["Safenectomía", "olmedo", "vessel", "Ligadura del cayado y fleboextracción de la safena mayor.", surgery.missingStream],
  ["Liberación del túnel del carpo", "bermejo", "neuron", "Sección del ligamento transverso con una incisión mínima.", surgery.noVideo],
  ["Fistulotomía anal", "villasenor", "scalpel", "Identificación del trayecto de una fístula interesfintérica baja.", surgery.noCover],
  ["Esofagectomía de mínima invasión", "villasenor", "stomach-operated", "Tiempos abdominal y torácico, con ascenso gástrico.", surgery.unpublished],
];

/**
 * Works in three steps whose order matters: prepare the special cases, add the surgeries, then
 * remove the teacher links of one of them. The first step already writes to the cloud, because two
 * special cases need a video record of their own. `surgery.interactive` gets no special treatment
 * here: its version, quiz and sponsor link come from `addInteractiveVideos`. The same goes for the
 * references of `surgery.noTeachers` and `surgery.noDoctor`, which are set there after these
 * records exist.
 */
export function addSurgeries(cloud: Cloud, now: Date) {
  // Maps a surgery id to the fields in which it departs from an ordinary one. A key takes effect
  // only if a row of `SURGERIES` has that id; otherwise it is passed over without an error. Three
  // entries differ in how the video is lacking: `noVideo` has no id at all, `missingStream` points
  // to a record that holds nothing but its own id, and `downloadWithoutLength` has a video made
  // with `NO_LENGTH`. `null` states that a field is empty, which is not the same as leaving it out
  // of the entry. The type follows the third parameter of `addSurgery`, so a change there is
  // checked here.
  const differences: Record<string, Parameters<typeof addSurgery>[2]> = {
    [surgery.plain]: { isFree: 1, enterprise_link: sponsorLink(cloud) },
    [surgery.interactiveBare]: { version: 2, reference: null },
    [surgery.noDoctor]: { doctor: null },
    [surgery.downloadWithoutLength]: { videoID: addVideo(cloud, "surgery", NO_LENGTH) },
    [surgery.noBanner]: { banner_mobile_img: null },
    [surgery.noThumbnail]: { square_thumbnail: null },
    [surgery.missingStream]: { videoID: cloud.records.put("videoObject", { id: "retirado" }).id },
    [surgery.noVideo]: { videoID: null },
    [surgery.noCover]: { feed_mobile_img: null },
    [surgery.unpublished]: { status: 0 },
  };
  // `place` is the row's index, so the table's order, newest first, is what `catalogItem`
  // receives: 0 for "Colecistectomía laparoscópica", 1 for "Apendicectomía laparoscópica".
  // Inserting a row shifts the place of those below it. Append or insert with that in mind, since
  // the special cases near the end move too, though their fixed ids keep them linked to the map.
  for (const [place, row] of SURGERIES.entries()) {
    // The item is needed before the lookup below, because many rows have no id of their own and
    // `item.id` is the one value that exists for both kinds.
    const item = catalogItem("qx", now, place, row);
    // For most rows the lookup gives `undefined`, so `addSurgery` gets no differences. "Manga
    // gástrica", at place 8, is such a row. "Liberación del túnel del carpo" carries
    // `surgery.noVideo` and so passes `{ videoID: null }`.
    addSurgery(cloud, item, differences[item.id]);
  }
  // The row of this surgery names "lozano", so the item is built like the others and its teacher
  // links are taken away afterwards. The loop has to come after the surgeries are added, or links
  // stored later would remain. Setting `doctor` to null, as for `surgery.noDoctor`, is a separate
  // case: that one changes a field of the surgery and leaves `TeacherProduct` alone. The filter
  // keeps the links of other surgeries by the same teacher.
  for (const { id } of cloud.records.all("TeacherProduct", { productID: surgery.noTeachers })) {
    // Deletes by the id of the link record, not by the product or the teacher, so one call is
    // needed for each link found. With no links the loop does nothing.
    cloud.records.delete("TeacherProduct", id);
  }
}
