import type { CaseRow } from "../builders/quizzes";

/** Clinical cases by topic. Catalogue quizzes, evaluations and timed questions all draw on them. */
// biome-ignore format: one option to a line
export const CASES = {
  abdomen: [
    { story: "Hombre de 23 años con dolor periumbilical de 14 horas que migró a la fosa ilíaca derecha. Tiene anorexia, 38 °C, rebote positivo y 14 500 leucocitos.", question: "¿Cuál es el diagnóstico más probable?", right: 1, options: [
      ["Gastroenteritis aguda", "Predominarían la diarrea y el vómito, sin irritación peritoneal localizada."],
      ["Apendicitis aguda", "El dolor migratorio con anorexia, fiebre, rebote y leucocitosis es su presentación clásica."],
      ["Cólico ureteral", "Causa dolor intermitente que baja del flanco a la ingle, sin rebote."],
      ["Diverticulitis del sigmoides", "Es rara a esta edad y suele doler en la fosa ilíaca izquierda."]] },
    { story: "Mujer de 46 años con diez horas de dolor en el hipocondrio derecho tras una comida grasosa. Tiene fiebre y signo de Murphy, sin ictericia.", question: "¿Qué estudio de imagen solicitas primero?", right: 0, options: [
      ["Ultrasonido abdominal", "Muestra los litos, el grosor de la pared y el líquido perivesicular, sin radiación."],
      ["Tomografía con contraste", "Se reserva para las complicaciones o la duda diagnóstica."],
      ["Radiografía de abdomen", "La mayoría de los litos biliares no son radiopacos."],
      ["Colangiografía endoscópica", "Es un procedimiento terapéutico para la obstrucción del colédoco."]] },
    { story: "Hombre de 51 años con dolor epigástrico irradiado a la espalda y vómito. La lipasa está seis veces por encima de lo normal. No tiene fiebre.", question: "¿Cuál es el tratamiento inicial?", right: 2, options: [
      ["Antibiótico profiláctico", "No previene la infección de la necrosis ni reduce la mortalidad."],
      ["Laparotomía exploradora", "La cirugía temprana empeora el pronóstico de la pancreatitis."],
      ["Hidratación y analgesia", "La reposición guiada por metas y el control del dolor son la base del manejo."],
      ["Nutrición parenteral", "Se prefiere la vía oral o enteral en cuanto se tolere."]] },
    { story: "Mujer de 68 años, histerectomizada, con dolor cólico, distensión y vómito. No canaliza gases desde ayer y la radiografía muestra niveles hidroaéreos en el intestino delgado.", question: "¿Cuál es la causa más probable de la obstrucción?", right: 3, options: [
      ["Vólvulo del sigmoides", "Dilata el colon y dibuja la imagen en grano de café."],
      ["Íleo biliar", "Es poco frecuente y suele acompañarse de aire en la vía biliar."],
      ["Intususcepción", "Es rara en el adulto y obliga a buscar un tumor."],
      ["Adherencias", "Son la primera causa de obstrucción del intestino delgado tras una cirugía abdominal."]] },
    { story: "Hombre de 60 años que toma naproxeno a diario. Presenta dolor epigástrico súbito, abdomen en tabla y aire libre subdiafragmático.", question: "Tras reanimarlo e iniciar antibiótico, ¿qué sigue?", right: 0, options: [
      ["Cirugía urgente", "Una perforación con peritonitis generalizada exige controlar el foco sin demora."],
      ["Endoscopia alta", "La insuflación puede agravar la perforación."],
      ["Observación por 24 horas", "Cada hora de retraso aumenta la mortalidad."],
      ["Serie con bario", "El bario libre en el peritoneo causa una peritonitis química grave."]] },
  ],
  ecg: [
    { story: "Hombre de 58 años con una hora de dolor torácico opresivo. El ECG muestra elevación del ST en DII, DIII y aVF.", question: "¿Qué cara del corazón está afectada?", right: 0, options: [
      ["Inferior", "DII, DIII y aVF miran la cara inferior, que casi siempre irriga la coronaria derecha."],
      ["Anterior", "Se observa en V3 y V4."],
      ["Lateral", "Se observa en DI, aVL, V5 y V6."]] },
    { story: "Mujer de 74 años con palpitaciones. El trazo tiene QRS estrechos, intervalos RR totalmente irregulares y ninguna onda P.", question: "¿Cuál es el ritmo?", right: 1, options: [
      ["Taquicardia sinusal", "Sería regular, con una onda P antes de cada QRS."],
      ["Fibrilación auricular", "La ausencia de ondas P con RR irregulares la define."],
      ["Aleteo auricular", "Mostraría ondas en dientes de sierra."]] },
    { story: "Hombre de 81 años con síncope. Las ondas P van a 80 por minuto y los QRS a 34, sin relación entre ambos.", question: "¿Qué trastorno de la conducción tiene?", right: 2, options: [
      ["Bloqueo AV de primer grado", "Solo prolonga el PR: todas las P conducen."],
      ["Bloqueo AV Mobitz I", "El PR se alarga hasta que una P no conduce."],
      ["Bloqueo AV completo", "La disociación con un escape lento indica marcapasos."]] },
    { story: "Paciente que faltó a dos sesiones de hemodiálisis. El ECG muestra ondas T picudas y un QRS ancho.", question: "¿Qué administras primero?", right: 0, options: [
      ["Gluconato de calcio", "Estabiliza en minutos la membrana del miocardio frente a la hiperpotasemia."],
      ["Amiodarona", "No corrige la causa y puede deprimir más la conducción."],
      ["Resina de intercambio", "Tarda horas en actuar."]] },
    { story: "Mujer de 27 años, estable, con una taquicardia regular de QRS estrecho a 190 por minuto que no cede con maniobras vagales.", question: "¿Cuál es el siguiente paso?", right: 1, options: [
      ["Desfibrilación", "Se reserva para los ritmos desfibrilables sin pulso."],
      ["Adenosina intravenosa", "Un bolo rápido de 6 mg interrumpe la mayoría de las reentradas nodales."],
      ["Atropina", "Aceleraría la conducción por el nodo."]] },
  ],
  stroke: [
    { story: "Mujer de 69 años con hemiparesia derecha y afasia desde hace 50 minutos.", question: "¿Qué debes medir antes de trombolizar?", right: 0, options: [
      ["Glucosa capilar", "La hipoglucemia imita un ictus y se descarta en segundos."],
      ["Dímero D", "No cambia la decisión de reperfundir."],
      ["Perfil de lípidos", "Sirve para la prevención secundaria y puede esperar."]] },
    { story: "Hombre de 72 años con un déficit focal súbito, glucosa normal y presión de 165/90 mmHg.", question: "¿Qué imagen descarta primero una hemorragia?", right: 1, options: [
      ["Ultrasonido carotídeo", "No muestra el parénquima cerebral."],
      ["Tomografía simple de cráneo", "Es rápida y muy sensible para la sangre aguda."],
      ["Radiografía de cráneo", "No tiene utilidad en el ictus."]] },
    { story: "Paciente con un infarto cerebral discapacitante, sin hemorragia ni contraindicaciones.", question: "¿Cuál es la ventana habitual para la trombólisis?", right: 2, options: [
      ["1 hora", "Es la meta entre la llegada y el inicio del fármaco."],
      ["12 horas", "Fuera de la ventana habitual se necesita imagen avanzada."],
      ["4.5 horas", "Se cuenta desde la última vez que se le vio bien."]] },
  ],
  lungs: [
    { story: "Joven con trauma de tórax, hipotensión, ingurgitación yugular y hemitórax derecho timpánico y sin ruidos.", question: "¿Qué haces de inmediato?", right: 1, options: [
      ["Radiografía de tórax", "El neumotórax a tensión es un diagnóstico clínico."],
      ["Descompresión pleural", "Libera la presión y restablece el retorno venoso; después se coloca la sonda."],
      ["Intubación", "La presión positiva lo agravaría."]] },
    { story: "Hombre de 70 años con EPOC exacerbada, despierto, con pH de 7.28 y PaCO₂ de 66 mmHg pese al tratamiento inicial.", question: "¿Qué soporte respiratorio eliges?", right: 0, options: [
      ["Ventilación no invasiva", "Reduce la intubación y la mortalidad en la acidosis hipercápnica."],
      ["Mascarilla con reservorio", "El exceso de oxígeno empeora la hipercapnia."],
      ["Traqueostomía", "No tiene lugar en el manejo inicial."]] },
    { story: "Mujer de 55 años con disnea súbita, taquicardia y una pierna edematosa, ocho días después de una artroplastia. Está normotensa.", question: "¿Qué estudio confirma tu sospecha?", right: 2, options: [
      ["Dímero D", "Con probabilidad alta, un valor normal no basta para descartarla."],
      ["Espirometría", "No evalúa la circulación pulmonar."],
      ["Angiotomografía pulmonar", "Es el estudio de elección en la tromboembolia con probabilidad alta."]] },
  ],
  shock: [
    { story: "Mujer de 30 años con urticaria, sibilancias e hipotensión minutos después de recibir ceftriaxona.", question: "¿Cuál es el primer fármaco?", right: 0, options: [
      ["Adrenalina intramuscular", "Se aplica de inmediato en la cara lateral del muslo."],
      ["Hidrocortisona", "Tarda horas y no revierte el choque."],
      ["Difenhidramina", "Solo alivia los síntomas de la piel."]] },
    { story: "Hombre de 66 años con pielonefritis. Tras 30 mL/kg de cristaloides su presión arterial media es de 56 mmHg.", question: "¿Qué vasopresor inicias?", right: 1, options: [
      ["Dopamina", "Provoca más arritmias."],
      ["Noradrenalina", "Es el de primera línea en el choque séptico, con una meta de 65 mmHg."],
      ["Fenilefrina", "Puede reducir el gasto cardiaco."]] },
    { story: "Un paciente se desploma en la sala de espera. No tiene pulso y el monitor muestra fibrilación ventricular.", question: "Además de las compresiones, ¿qué es prioritario?", right: 2, options: [
      ["Intubar", "No debe retrasar la descarga."],
      ["Bicarbonato", "No se usa de rutina en el paro."],
      ["Desfibrilar", "La supervivencia cae con cada minuto sin descarga."]] },
  ],
  children: [
    { story: "Niño de dos años con tos perruna, disfonía y estridor solo al llorar. Satura 98 %.", question: "¿Qué tratamiento indicas?", right: 1, options: [
      ["Amoxicilina", "El crup es viral."],
      ["Dexametasona en dosis única", "Acorta el cuadro y reduce las reconsultas, incluso en el crup leve."],
      ["Salbutamol", "No actúa sobre el edema subglótico."]] },
    { story: "Lactante de cinco semanas con vómito en proyectil, no biliar, después de cada toma. Queda con hambre.", question: "¿Qué alteración esperas encontrar?", right: 0, options: [
      ["Alcalosis hipoclorémica", "La estenosis del píloro hace perder ácido clorhídrico; se corrige antes de operar."],
      ["Acidosis con hiperpotasemia", "Sugeriría una hiperplasia suprarrenal congénita."],
      ["Alcalosis respiratoria", "No se explica por el vómito."]] },
  ],
  pregnancy: [
    { story: "Primigesta de 35 semanas con cefalea intensa, fosfenos y presión de 168/112 mmHg.", question: "¿Qué fármaco previene las convulsiones?", right: 2, options: [
      ["Diazepam", "Es menos eficaz y deprime al recién nacido."],
      ["Fenitoína", "Es inferior al magnesio para prevenir la eclampsia."],
      ["Sulfato de magnesio", "Reduce a la mitad el riesgo de eclampsia; se acompaña de un antihipertensivo."]] },
    { story: "Puérpera con sangrado abundante tras un parto gemelar. El útero está blando y la placenta salió completa.", question: "¿Cuál es la causa más probable?", right: 0, options: [
      ["Atonía uterina", "Es la primera causa de hemorragia posparto; se trata con masaje y oxitocina."],
      ["Desgarro cervical", "Sangra con un útero bien contraído."],
      ["Inversión uterina", "El fondo no se palparía en el abdomen."]] },
  ],
  metabolism: [
    { story: "Joven con diabetes tipo 1, glucosa de 480 mg/dL, pH de 7.12, cetonemia y potasio de 2.9 mEq/L. Ya recibe líquidos.", question: "¿Qué sigue?", right: 1, options: [
      ["Insulina en bolo", "Bajaría aún más el potasio, con riesgo de arritmia."],
      ["Reponer potasio", "La insulina espera hasta que el potasio alcance un nivel seguro."],
      ["Bicarbonato", "No aporta beneficio con este pH."]] },
    { story: "Mujer de 42 años con fatiga, estreñimiento e intolerancia al frío. Tiene TSH de 28 mUI/L y T4 libre baja.", question: "¿Cuál es el tratamiento?", right: 0, options: [
      ["Levotiroxina", "Se ajusta con la TSH a las seis u ocho semanas."],
      ["Metimazol", "Trata el hipertiroidismo."],
      ["Yodo radiactivo", "Destruiría más tejido tiroideo."]] },
  ],
  eye: [
    { story: "Mujer de 64 años con dolor ocular intenso, halos y vómito. El ojo está rojo y duro, con la pupila media y fija.", question: "¿Cuál es el diagnóstico?", right: 1, options: [
      ["Conjuntivitis bacteriana", "No altera la pupila ni la presión ocular."],
      ["Cierre angular agudo", "Es una urgencia: hay que bajar la presión intraocular de inmediato."],
      ["Uveítis anterior", "Suele cursar con miosis."]] },
  ],
} satisfies Record<string, CaseRow[]>;
