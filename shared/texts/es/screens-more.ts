/*
 * Supplies the Spanish wording for a set of Korvel screens, from saved history, branches and pull
 * requests to the requests handed to the assistant. Calling the one exported function builds a
 * flat table keyed by dotted names, where an entry is either a plain string or a pair of singular
 * and plural forms. Nothing is filled in here: names in braces such as {count} or {branch} stay in
 * the text as they are, for the code that displays it to replace. The English table is imported
 * only as a type, so it serves as a compile-time reference and this import loads no English text
 * at runtime.
 */
import type { en } from "../en/screens-more";
import type { TranslationOf } from "../entry";

/**
 * The return type is derived from the English table, so keys are checked against it at compile
 * time; change both together. Keep brace names unchanged when rewording, since they are matched as
 * text, not translated. Plural entries carry their own agreement: with a count of 1,
 * "screens-more.advanced.changed" reads "Ha cambiado 1 fila.", with 3 "Han cambiado 3 filas." The
 * fixAction entries are lowercase infinitives because they fit {action} in
 * "screens-more.request.fix", giving "Korvel ha intentado sincronizar con GitHub en este
 * proyecto". Commands inside the requests, such as korvel merge-done, are literal and must stay
 * untranslated. Each call builds a new object.
 */
export const es = (): TranslationOf<typeof en> => ({
  "screens-more.common.cancel": "Cancelar",
  "screens-more.common.settings": "Ajustes",
  "screens-more.common.title": "Título",
  "screens-more.common.description": "Descripción",
  "screens-more.history.savesAre":
    "Sirven para deshacer, no son una copia de seguridad. Korvel guarda uno de vez en cuando mientras trabajas, nunca salen de este ordenador y nadie más los ve.",
  "screens-more.history.pointsAre":
    "Los puntos que has decidido guardar. Cada uno forma parte de tu trabajo para siempre y va adonde vaya la carpeta.",
  "screens-more.history.changesLoading": "Mirando qué ha cambiado…",
  "screens-more.history.changesNone": "Aquí no ha cambiado nada.",
  "screens-more.history.how.added": "nuevo",
  "screens-more.history.how.removed": "quitado",
  "screens-more.history.how.renamed": "movido",
  "screens-more.history.how.changed": "cambiado",
  "screens-more.history.leftOut":
    "Korvel los ha dejado fuera, como hará siempre, para que se queden en este ordenador: {names}",
  "screens-more.history.leftOutMore":
    "Korvel los ha dejado fuera, como hará siempre, para que se queden en este ordenador: {names} y {more} más",
  "screens-more.history.kept": "Guardado como {sha}, en {copy}.",
  "screens-more.history.movedTo":
    "Ahora trabajas en {current}. Lo que no habías guardado todavía ha venido contigo.",
  "screens-more.history.movedFrom":
    "Ahora trabajas en {current}. Lo que no habías guardado todavía ha venido contigo, y {from} está exactamente como lo dejaste.",
  "screens-more.view.checking": "Comprobando esta carpeta…",
  "screens-more.view.noneUploaded":
    "Ninguna de estas versiones se ha subido todavía a ningún sitio.",
  "screens-more.view.upDown": "Por subir: {ahead}. Por descargar: {behind}.",
  "screens-more.view.checkpointsLoading": "Buscando tus puntos de restauración…",
  "screens-more.view.checkpointsNone":
    "Esta carpeta todavía no tiene puntos de restauración, así que no hay nada a lo que volver.",
  "screens-more.view.savedLoading": "Buscando tus versiones guardadas…",
  "screens-more.view.savedFailed":
    "Korvel no ha podido leer la lista de versiones guardadas de esta carpeta.",
  "screens-more.view.savedNone":
    "Todavía no se ha guardado nada en el historial. Tu trabajo aparecerá aquí la primera vez que se guarde.",
  "screens-more.rows.savesStay": "se pierden si se pierde este ordenador",
  "screens-more.rows.pointsTravel": "van con la carpeta",
  "screens-more.rows.files": { one: "{count} archivo", other: "{count} archivos" },
  "screens-more.rows.leftOut": "{count} sin incluir",
  "screens-more.rows.newest": "los {cap} más recientes",
  "screens-more.rows.newestSays":
    "Korvel lee los {cap} más recientes, así que puede haber más de los que ves aquí.",
  "screens-more.rows.noneUploaded": "nada subido",
  "screens-more.rows.notUploaded": "{count} sin subir",
  "screens-more.rows.toDownload": "{count} por descargar",
  "screens-more.place.whereYouAreWorking": "Dónde estás trabajando",
  "screens-more.place.pointsYouKept": "Puntos que has guardado",
  "screens-more.place.whatKorvelSaved": "Lo que ha guardado Korvel mientras trabajabas",
  "screens-more.place.youAreHere": "Estás aquí",
  "screens-more.place.theOneInUse": "estás aquí",
  "screens-more.place.workInThisOne": "Trabajar en esta",
  "screens-more.place.workingInIt": "Trabajando en ella",
  "screens-more.place.workInNamed": "Trabajar en {name}",
  "screens-more.place.workInThisOneNamed": "Trabajar en esta: {name}",
  "screens-more.place.workHereStaysHere":
    "Lo que guardes en una copia se queda en esa copia. Korvel no puede volver a unir dos copias de tu trabajo.",
  "screens-more.place.loading": "Mirando las copias de tu trabajo…",
  "screens-more.place.failed": "Korvel no ha podido leer las copias de tu trabajo en esta carpeta.",
  "screens-more.place.noCurrent":
    "Korvel no sabe en qué copia de tu trabajo estás, así que no guardará nada aquí.",
  "screens-more.place.youAreWorkingIn": "Estás trabajando en {name}.",
  "screens-more.place.copies": {
    one: "{count} copia de tu trabajo",
    other: "{count} copias de tu trabajo",
  },
  "screens-more.place.nothingKept": "Todavía no has guardado nada en esta",
  "screens-more.place.lastKept": {
    one: "Guardado por última vez: {when} · {count} punto",
    other: "Guardado por última vez: {when} · {count} puntos",
  },
  "screens-more.place.savesLid": {
    one: "Korvel ha guardado tu trabajo {count} vez mientras trabajabas",
    other: "Korvel ha guardado tu trabajo {count} veces mientras trabajabas",
  },
  "screens-more.keep.started":
    "Korvel ha empezado a guardar un historial de tu trabajo en esta carpeta, así que desde ahora siempre hay algo a lo que volver.",
  "screens-more.keep.inside":
    "Esta carpeta está dentro de otra más grande que ya guarda un historial de tu trabajo. Korvel la ha dejado como está: un segundo historial dentro del primero sería difícil de deshacer.",
  "screens-more.keep.couldNotTell":
    "Korvel no ha podido averiguar si esta carpeta ya guarda un historial de tu trabajo, así que no ha empezado ninguno.",
  "screens-more.keep.couldNotStart":
    "Korvel ha intentado empezar a guardar aquí un historial de tu trabajo y no ha podido.",
  "screens-more.files.line": "Línea {from}",
  "screens-more.files.lines": "Líneas {from}–{to}",
  "screens-more.files.changed": "Cambios en {files}",
  "screens-more.files.cutShort": "recortado",
  "screens-more.files.cutShortSays": "Había más contenido del que Korvel muestra aquí.",
  "screens-more.files.changes": "Cambios",
  "screens-more.files.find": "Buscar un archivo…",
  "screens-more.files.findLabel": "Buscar un archivo",
  "screens-more.files.treeLabel": "Archivos de esta versión",
  "screens-more.files.noMatch": "Ningún archivo coincide.",
  "screens-more.files.pick": "Elige un archivo para ver qué ha cambiado en él.",
  "screens-more.files.wasCalled": "antes {name}",
  "screens-more.files.howToShow": "Cómo mostrar los cambios",
  "screens-more.files.unified": "Unificada",
  "screens-more.files.sideBySide": "En paralelo",
  "screens-more.line.you": "Tú",
  "screens-more.line.assistant": "Tu asistente",
  "screens-more.line.korvel": "Guardado por Korvel",
  "screens-more.line.someone": "Alguien",
  "screens-more.line.unsaved": {
    one: "{count} archivo cambiado desde la última versión",
    other: "{count} archivos cambiados desde la última versión",
  },
  "screens-more.line.unsavedFirst": {
    one: "{count} archivo todavía sin guardar",
    other: "{count} archivos todavía sin guardar",
  },
  "screens-more.line.goBackLine": {
    one: "Todos los archivos vuelven a estar como en esa versión, y eso se guarda como una versión nueva al principio de la lista. No se borra nada posterior: la versión más reciente sigue en la lista y puedes volver a ella de la misma manera.",
    other:
      "Todos los archivos vuelven a estar como en esa versión, y eso se guarda como una versión nueva al principio de la lista. No se borra nada posterior: las {count} versiones más recientes siguen en la lista y puedes volver a ellas de la misma manera.",
  },
  "screens-more.line.goBackUnsaved": {
    one: "Antes se guarda como versión {count} archivo que tenías sin guardar.",
    other: "Antes se guardan como versión {count} archivos que tenías sin guardar.",
  },
  "screens-more.line.goBackQuestion": "¿Volver a «{title}»?",
  "screens-more.line.renameOffer":
    "La rama principal de este proyecto se llama master. Korvel usa main.",
  "screens-more.line.renameHasRemote":
    "La rama principal de este proyecto se llama master y está conectada a una copia en línea con el mismo nombre. Cambia el nombre primero allí; después, Korvel lo cambiará aquí.",
  "screens-more.line.titleEmpty": "Ponle un título a la versión.",
  "screens-more.line.titleLong":
    "El título puede tener hasta {most} caracteres; pon el resto en la descripción.",
  "screens-more.versions.heading": "Versiones",
  "screens-more.versions.rename": "Cambiar el nombre a main",
  "screens-more.versions.hideChanges": "Ocultar los cambios",
  "screens-more.versions.seeChanges": "Ver los cambios",
  "screens-more.versions.saveThem": "Guardarlos como versión",
  "screens-more.versions.titlePlaceholder": "Añadir un filtro por estado a la lista de pedidos",
  "screens-more.versions.descriptionPlaceholder": "Qué ha cambiado y por qué.",
  "screens-more.versions.save": "Guardar",
  "screens-more.versions.nothingSaved": "Todavía no se ha guardado nada en esta carpeta.",
  "screens-more.versions.showOlder": "Mostrar versiones anteriores",
  "screens-more.versions.olderFurther": "Hay versiones más antiguas que no caben en esta lista.",
  "screens-more.versions.notOnGitHub": "Todavía no está en GitHub",
  "screens-more.versions.goBackToThis": "Volver a esta",
  "screens-more.versions.goBack": "Volver",
  "screens-more.team.journey.branch": "Rama",
  "screens-more.team.journey.pr": "Pull request",
  "screens-more.team.journey.review": "Revisión",
  "screens-more.team.journey.merged": "Fusionada",
  "screens-more.team.journeyLabel": "En qué punto está esta rama",
  "screens-more.team.sub.notCreated": "Sin crear todavía",
  "screens-more.team.sub.waiting": "En espera",
  "screens-more.team.sub.changes": "Cambios pedidos",
  "screens-more.team.sub.approved": "Aprobada",
  "screens-more.team.sub.ready": "Lista",
  "screens-more.team.sub.into": "En {branch}",
  "screens-more.team.sub.conflicts": "Conflictos con {branch}",
  "screens-more.team.sub.approval": "Falta aprobación",
  "screens-more.team.sub.waitingGitHub": "Esperando a GitHub",
  "screens-more.team.sub.behind": "Por detrás de {branch}",
  "screens-more.team.bringMainIn": "Traer lo último de {branch}",
  "screens-more.team.prNone.say": "¿Te gusta cómo queda? Crea una pull request",
  "screens-more.team.prNone.small":
    "Tu equipo la revisa en GitHub antes de que se fusione en {branch}.",
  "screens-more.team.createPr": "Crear pull request",
  "screens-more.team.prWaiting.say": "Esperando la revisión de tu equipo",
  "screens-more.team.prWaiting.small":
    "Puedes seguir trabajando; las versiones nuevas se añaden a la misma pull request.",
  "screens-more.team.openGitHub": "Abrir en GitHub",
  "screens-more.team.prChanges.say": "{by} ha pedido un cambio",
  "screens-more.team.prChanges.small": "«{said}»",
  "screens-more.team.askAssistant": "Pedírselo a tu asistente",
  "screens-more.team.prApproved.ready": "Lista para fusionar",
  "screens-more.team.prApproved.by": "Aprobada por {by}",
  "screens-more.team.prApproved.allows": "GitHub permite fusionarla en {branch}.",
  "screens-more.team.prApproved.puts": "Al fusionar, {branch} pasa a {main} para todo el equipo.",
  "screens-more.team.merge": "Fusionar",
  "screens-more.team.prMerged.say": "Fusionada en {branch}",
  "screens-more.team.prMerged.small": "Empieza tu siguiente trabajo en una rama nueva.",
  "screens-more.team.newBranch": "Nueva rama",
  "screens-more.team.fixing.say": "Tu asistente está arreglando el conflicto…",
  "screens-more.team.fixing.small":
    "Síguelo en el panel del asistente. Fusiona, comprueba que la app se inicia y guarda.",
  "screens-more.team.cancelMerge": "Cancelar la fusión",
  "screens-more.team.conflict.say": {
    one: "Conflicto de fusión en {count} archivo",
    other: "Conflicto de fusión en {count} archivos",
  },
  "screens-more.team.conflict.small":
    "Las mismas líneas tienen cambios tuyos y de {person}. Se conservan las dos versiones.",
  "screens-more.team.refused.say":
    "GitHub solo acepta cambios en {branch} mediante una pull request",
  "screens-more.team.refused.small":
    "Tus versiones están a salvo. Muévelas a una rama nueva y después crea una pull request.",
  "screens-more.team.moveVersions": "Mover mis versiones a una rama nueva",
  "screens-more.team.connectShare": "Conecta GitHub para compartir esta app",
  "screens-more.team.connectGitHub": "Conectar GitHub",
  "screens-more.team.notOnGitHub.say": "Esta app todavía no está en GitHub",
  "screens-more.team.notOnGitHub.small": "Compártela con tu equipo y ten una copia a salvo.",
  "screens-more.team.putOnGitHub": "Ponerla en GitHub",
  "screens-more.team.other.say": "Esta app se comparte fuera de GitHub",
  "screens-more.team.other.small":
    "Al sincronizar se traen los cambios; las pull requests necesitan GitHub.",
  "screens-more.team.connectSync": "Conecta GitHub para sincronizar",
  "screens-more.team.needsGitHub":
    "Korvel necesita tu cuenta de GitHub para enviar y traer el trabajo de tu equipo.",
  "screens-more.team.main.say": "{branch} es lo que comparte todo el equipo",
  "screens-more.team.main.small": "Crea una rama para cambiar algo.",
  "screens-more.team.main.smallBehind": {
    one: "Crea una rama para cambiar algo. Hay {count} versión nueva de tu equipo por traer.",
    other: "Crea una rama para cambiar algo. Hay {count} versiones nuevas de tu equipo por traer.",
  },
  "screens-more.team.syncOff.notOnGitHub": "Esta app todavía no está en GitHub.",
  "screens-more.team.fix.ask": "Pedir a tu asistente que lo arregle",
  "screens-more.team.fix.start": "Iniciar Claude y pedirle que lo arregle",
  "screens-more.team.pill.none": "Sin pull request",
  "screens-more.team.pill.review": "En revisión",
  "screens-more.team.notOnGitHubCount": "{count} sin enviar a GitHub",
  "screens-more.team.sent": {
    one: "{count} enviada a GitHub",
    other: "{count} enviadas a GitHub",
  },
  "screens-more.team.broughtIn": "{count} desde GitHub",
  "screens-more.team.upToDate": "Todo está al día.",
  "screens-more.team.synced": "Versiones sincronizadas: {parts}.",
  "screens-more.team.startAsk": "Iniciar Claude y pedírselo",
  "screens-more.team.saveBlocked": "Termina o cancela la fusión antes de guardar.",
  "screens-more.team.conflictFiles": "Archivos con un conflicto de fusión",
  "screens-more.ask.starting":
    "Claude se está iniciando con tu petición. Si te pide confirmar que confías en esta carpeta, di que sí.",
  "screens-more.ask.asked": "Petición enviada. Síguela en el panel del asistente.",
  "screens-more.ask.asksItself":
    "Parece que tu asistente espera una respuesta tuya. Respóndele en el panel del asistente y vuelve a intentarlo.",
  "screens-more.ask.holdsDraft":
    "Has empezado a escribirle algo a tu asistente. Envíalo o bórralo en el panel del asistente y vuelve a intentarlo.",
  "screens-more.sync.toSend": "{count} por enviar",
  "screens-more.sync.toBringIn": "{count} por traer",
  "screens-more.sync.label": "Sincronizar",
  "screens-more.sync.labelCounts": "Sincronizar: {counts}",
  "screens-more.sync.syncing": "Sincronizando…",
  "screens-more.branch.label": "Rama: {name}",
  "screens-more.branch.labelNone": "Rama: ninguna",
  "screens-more.branch.none": "ninguna rama",
  "screens-more.branch.reading": "Leyendo tus ramas…",
  "screens-more.branch.yours": "Tuyas",
  "screens-more.branch.team": "De tu equipo",
  "screens-more.branch.shared": "Compartidas",
  "screens-more.branch.new": "Nueva rama…",
  "screens-more.pr.wrote":
    "Tu asistente ha escrito esto a partir de tus versiones; cambia lo que quieras.",
  "screens-more.pr.reviews": "Tu equipo la revisa en GitHub.",
  "screens-more.pr.writeIt": "Escríbelo por mí",
  "screens-more.pr.startWrite": "Iniciar Claude y pedirle que lo escriba",
  "screens-more.pr.assistantWrote": "Tu asistente ha escrito:",
  "screens-more.pr.useThis": "Usar esto",
  "screens-more.pr.keepMine": "Conservar lo mío",
  "screens-more.newBranch.fresh":
    "Parte de lo último de {branch}, así que empiezas con el trabajo de todo el equipo.",
  "screens-more.newBranch.move":
    "Tus versiones van contigo. Después pulsa «Sincronizar» y crea una pull request.",
  "screens-more.newBranch.nameLabel": "Nombre de la rama",
  "screens-more.newBranch.placeholder": "horario-de-apertura",
  "screens-more.newBranch.rule": "Letras minúsculas sin tilde ni ñ, números y guiones.",
  "screens-more.newBranch.create": "Crear rama",
  "screens-more.put.private": "Privada: solo pueden verla las personas que invites en GitHub.",
  "screens-more.put.name": "Nombre en GitHub",
  "screens-more.put.owner": "Propietario",
  "screens-more.put.rule": "Solo letras sin tilde ni ñ, números, puntos, guiones y guiones bajos.",
  "screens-more.put.putting": "Poniéndola en GitHub…",
  "screens-more.pattern.first": "Tu app tiene que seguir antes el patrón de Korvel.",
  "screens-more.pattern.noData": "Esta app no guarda datos.",
  "screens-more.pattern.adaptRunning": "Pedir a tu asistente que la adapte",
  "screens-more.pattern.adaptStart": "Iniciar Claude y pedirle que la adapte",
  "screens-more.pattern.checkFailedFallback":
    "Algo en esta carpeta ha impedido la comprobación. Tu asistente puede averiguar qué es.",
  "screens-more.pattern.saidNothing": "nada",
  "screens-more.pattern.done": "(hecho)",
  "screens-more.pattern.notYet": "(todavía no)",
  "screens-more.pattern.cannotReach": "Korvel no ha podido comunicarse con tu asistente: {error}",
  "screens-more.advanced.whatTheBoxIs":
    "Escribe aquí una instrucción y pulsa «Ejecutar». Tu asistente también puede escribir una, y la verás aparecer antes de que se ejecute.",
  "screens-more.advanced.notAtPlace": "Esto se ejecuta en este ordenador, no en {place}.",
  "screens-more.advanced.whatRunCanDo":
    "Esto puede cambiar o borrar lo que tu app ha guardado, y Korvel no puede deshacerlo.",
  "screens-more.advanced.run": "Ejecutar",
  "screens-more.advanced.nothingYet":
    "Todavía no se ha ejecutado nada. El resultado aparecerá aquí.",
  "screens-more.advanced.running": "Ejecutando…",
  "screens-more.advanced.empty": "El resultado está vacío.",
  "screens-more.advanced.firstMore":
    "Estas son las primeras {count}. Hay más de las que Korvel muestra a la vez.",
  "screens-more.advanced.rows": {
    one: "El resultado tiene {count} fila.",
    other: "El resultado tiene {count} filas.",
  },
  "screens-more.advanced.ranNothing": "Se ha ejecutado. No ha devuelto nada y no ha cambiado nada.",
  "screens-more.advanced.changed": {
    one: "Ha cambiado {count} fila.",
    other: "Han cambiado {count} filas.",
  },
  "screens-more.advanced.nothingToRun": "No hay nada que ejecutar en el cuadro.",
  "screens-more.advanced.several":
    "Hay más de una instrucción. Korvel las ejecuta de una en una; no se ha ejecutado nada.",
  "screens-more.advanced.tooLong":
    "Es más largo de lo que admite el cuadro. No se ha ejecutado nada.",
  "screens-more.advanced.unknownColumn":
    "Se ha pedido a Korvel que ordene esto por algo que esta tabla no tiene.",
  "screens-more.first.title": "El hogar de tu app",
  "screens-more.first.intro":
    "Crea una app hablando con un asistente, ponla en marcha en este ordenador y llévala a internet cuando esté lista. No necesitas ninguna cuenta para empezar.",
  "screens-more.first.new.title": "Empezar algo nuevo",
  "screens-more.first.new.body":
    "Elige una carpeta y di para qué es. Tu asistente crea la primera versión mientras miras.",
  "screens-more.first.existing.title": "Abrir una app que ya tienes",
  "screens-more.first.existing.body":
    "Indica a Korvel en qué carpeta está tu app. Korvel lee lo que hay, deja tu app como está y añade una carpeta de instrucciones para tu asistente.",
  "screens-more.first.existing.button": "Elegir una carpeta…",
  "screens-more.first.github.title": "Abrir una app de GitHub",
  "screens-more.first.github.body":
    "Tu app, o la de alguien de tu equipo, ya está en GitHub. Korvel la copia en este ordenador y la abre aquí, lista para trabajar en equipo.",
  "screens-more.first.github.button": "Abrir desde GitHub…",
  "screens-more.first.check":
    "Korvel comprobará qué tiene este ordenador. No se instala nada sin preguntarte antes.",
  "screens-more.request.conflictLatest":
    "Al traer lo último de {into}, de {person}, ha quedado un conflicto de fusión en {files}. Tu lado ha guardado {mine}; el otro lado ({them}) ha guardado {theirs}. Conserva lo que quería hacer cada lado, quita todas las marcas de conflicto, comprueba que la app sigue iniciándose y después ejecuta korvel merge-done.",
  "screens-more.request.conflictBranch":
    "Al traer {from} a {into} ha quedado un conflicto de fusión en {files}. Tu lado ha guardado {mine}; el otro lado ({them}) ha guardado {theirs}. Conserva lo que quería hacer cada lado, quita todas las marcas de conflicto, comprueba que la app sigue iniciándose y después ejecuta korvel merge-done.",
  "screens-more.request.change":
    '{by} ha pedido un cambio en la pull request de {branch}: "{said}". Haz el cambio, guárdalo con korvel save y después ejecuta korvel sync.',
  "screens-more.request.fix":
    'Korvel ha intentado {action} en este proyecto y ha fallado. Korvel ha dicho: "{why}". git/GitHub ha dicho: "{detail}". Averigua por qué y arréglalo en este proyecto con los comandos korvel que se describen en {skill} (nunca uses git push --force, reset --hard ni rebase, ni cambies ajustes de GitHub; si para arreglarlo hago falta yo —volver a conectar GitHub, pedir acceso, un ajuste que solo yo puedo cambiar—, di exactamente eso). Después ejecuta korvel team-status y dime con palabras sencillas qué has arreglado o qué tengo que hacer.',
  "screens-more.request.fixAction.sync": "sincronizar con GitHub",
  "screens-more.request.fixAction.syncOn": "sincronizar la rama {branch} con GitHub",
  "screens-more.request.fixAction.putOnGitHub": "poner esta app en GitHub",
  "screens-more.request.fixAction.newBranch": "empezar una rama nueva",
  "screens-more.request.fixAction.switch": "cambiar de rama",
  "screens-more.request.fixAction.move": "mover las versiones a una rama nueva",
  "screens-more.request.fixAction.moveOn":
    "mover las versiones de la rama {branch} a una rama nueva",
  "screens-more.request.fixAction.createPr": "crear una pull request",
  "screens-more.request.fixAction.createPrOn": "crear una pull request para la rama {branch}",
  "screens-more.request.fixAction.mergePr": "fusionar la pull request",
  "screens-more.request.fixAction.mergePrOn": "fusionar la pull request de la rama {branch}",
  "screens-more.request.fixAction.finishMerge": "terminar la fusión",
  "screens-more.request.fixAction.finishMergeOn": "terminar la fusión en la rama {branch}",
  "screens-more.request.fixAction.abortMerge": "cancelar la fusión",
  "screens-more.request.fixAction.abortMergeOn": "cancelar la fusión en la rama {branch}",
  "screens-more.request.fixAction.openFromGitHub": "abrir una app de GitHub",
  "screens-more.request.prDraft":
    'Escribe el título y la descripción de una pull request para la rama {branch} a partir de sus versiones (korvel versions) y después ejecuta korvel pr-draft "<título>" "<descripción>".',
  "screens-more.request.adaptAny":
    "Por favor, adapta esta app al patrón de Korvel. Korvel reconoce apps de Node y de Python: elige Node o Python, lo que mejor le vaya a esta app, y sigue esa receta en {skill}.",
  "screens-more.request.adaptStack":
    "Por favor, adapta esta app de {stack} al patrón de Korvel siguiendo la receta de {recipe} en {skill}.",
  "screens-more.request.adaptFound": "Lo que ha encontrado Korvel: {list}",
  "screens-more.request.adaptRules":
    "Reglas: conserva los datos locales actuales de la app; registra las tablas actuales como primer cambio registrado si aún no hay ninguno; no guardes nunca el archivo de datos local en git; no envíes nunca datos locales a internet. Guarda con `korvel save`, después ejecuta `korvel pattern` y dime con palabras sencillas qué ha cambiado y si tengo que hacer algo.",
  "screens-more.request.checkFailed":
    'Korvel no ha podido comprobar si esta app sigue el patrón de Korvel. La comprobación ha dicho: "{said}". Averigua por qué y arréglalo en este proyecto (la receta está en {skill}); no borres ni cambies nunca mis datos locales. Después ejecuta `korvel pattern` y dime con palabras sencillas qué has arreglado o qué tengo que hacer.',
});
