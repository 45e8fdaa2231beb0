/*
 * Supplies the Spanish wording for the screens that show an app's stored data and the notes in its
 * folder. Calling `es` yields one flat object from message key to text, and no lookup, plural
 * choice or placeholder filling happens here. Both imports are type-only, so they vanish at
 * compile time: the English module shapes the return type but is not loaded at run time by this
 * import. Plain entries are strings, while entries whose wording depends on a number are objects
 * with `one` and `other` forms. Names in braces, such as `{query}` or `{size}`, mark where the
 * caller's values belong.
 */
import type { en } from "../en/screens-data";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a fresh object, so changing one result does not affect another. The return type
 * derives from the English table, so keys and entry shapes should be changed there and here
 * together. Keep brace names exactly as written, because they are matched as text, not translated:
 * `{count} nota` with 1 reads "1 nota", and `{count} notas` with 3 reads "3 notas". `{holds}` and
 * `{purpose}` end a sentence after a colon, so their values must read well there. The hint in
 * `empty.elsewhere` quotes «En internet», which is the title text in the Spanish screens-main
 * table; rename both together.
 */
export const es = (): TranslationOf<typeof en> => ({
  "screens-data.heading": "Tus datos",
  "screens-data.screen.what": "Lo que tu app recuerda.",
  "screens-data.empty.looking.title": "Buscando lo que recuerda tu app",
  "screens-data.empty.looking.body": "Korvel está comprobando este proyecto. Tarda un momento.",
  "screens-data.empty.couldNotLook.title": "Korvel no ha podido mirar esta vez",
  "screens-data.empty.couldNotLook.body":
    "A tu app no le pasa nada. Korvel lo intentará de nuevo la próxima vez que abras esto.",
  "screens-data.empty.title.noProject": "Korvel ha perdido la pista de este proyecto",
  "screens-data.empty.title.folderUnavailable": "Korvel no encuentra la carpeta de este proyecto",
  "screens-data.empty.title.none": "Tu app todavía no tiene nada que recordar",
  "screens-data.empty.title.settingUnreadable":
    "Korvel no ha podido averiguar dónde guarda tu app los datos",
  "screens-data.empty.title.unsupportedKind":
    "Korvel no puede leer el lugar donde tu app guarda los datos",
  "screens-data.empty.title.inMemory": "Tu app lo olvida todo cuando se detiene",
  "screens-data.empty.title.outsideProject": "Tu app guarda sus datos fuera de esta carpeta",
  "screens-data.empty.title.sqlite": "Tu app guarda sus datos en un archivo de esta carpeta",
  "screens-data.empty.title.postgres": "Tu app guarda sus datos en este ordenador",
  "screens-data.empty.setUp": "Preparar Dev o Live",
  "screens-data.empty.elsewhere":
    "Si tu app guarda sus datos en Dev o Live y no en este ordenador, prepara uno de los dos desde «En internet» y aparecerán aquí.",
  "screens-data.empty.ownStore":
    "Korvel no crea ningún lugar para guardar datos. Lo hace tu app, la primera vez que funciona.",
  "screens-data.source.sqlite": "Guardado en un archivo dentro de la carpeta de tu app",
  "screens-data.source.postgres": "Guardado en este ordenador",
  "screens-data.source.unknown": "Guardado donde lo ponga tu app",
  "screens-data.source.local": "En este ordenador",
  "screens-data.switch.label": "Qué datos quieres ver",
  "screens-data.picked.loading": "Leyendo lo que ha guardado tu app…",
  "screens-data.picked.unavailable": "No hay nada que ver hasta que Korvel pueda leer esto.",
  "screens-data.picked.noTables": "Tu app todavía no ha creado ningún lugar para guardar datos.",
  "screens-data.picked.pick": "Elige una tabla para ver lo que contiene.",
  "screens-data.list.name": "Lo que guarda tu app",
  "screens-data.list.advanced": "Avanzado",
  "screens-data.list.advancedUnder": "Escribir una instrucción",
  "screens-data.list.resize": "Cambiar el ancho de la lista de tablas",
  "screens-data.list.reading": "Leyendo…",
  "screens-data.live.checking": "Comprobando Live…",
  "screens-data.live.open": "Abrir Live",
  "screens-data.live.keepOpen": "Mantener abierto más tiempo",
  "screens-data.live.closeNow": "Cerrar ahora",
  "screens-data.rows.refresh": "Actualizar",
  "screens-data.rows.refreshing": "Actualizando…",
  "screens-data.rows.bigOne": "Si es grande, puede tardar un momento.",
  "screens-data.rows.noMatch": "Ninguna fila coincide con estos filtros.",
  "screens-data.rows.loadingMore": "Cargando más…",
  "screens-data.change.noKey":
    "Esta tabla no tiene clave, así que Korvel no puede saber qué fila cambiar.",
  "screens-data.change.rowGone":
    "Esa fila ya no está; se ha cambiado o quitado. Actualiza para ver la tabla como está ahora.",
  "screens-data.change.unknownColumn":
    "Esta tabla ya no tiene esa columna. Actualiza para verla como está ahora.",
  "screens-data.change.refused": "El lugar donde tu app guarda sus datos no ha aceptado ese valor.",
  "screens-data.notes.heading": "Notas",
  "screens-data.notes.what": "Las notas de tu carpeta, las tuyas y las de tu asistente.",
  "screens-data.notes.resize": "Cambiar el ancho de la lista de notas",
  "screens-data.notes.search": "Buscar en tus notas",
  "screens-data.notes.matches": "Notas que coinciden",
  "screens-data.notes.tree": "Tus notas",
  "screens-data.notes.list.loading": "Buscando en tu carpeta…",
  "screens-data.notes.list.failed": "Korvel no ha podido buscar en tu carpeta.",
  "screens-data.notes.list.empty": "Tu asistente todavía no ha escrito ninguna nota aquí.",
  "screens-data.notes.list.truncated":
    "En esta carpeta hay más notas de las que Korvel muestra a la vez, así que solo ves las primeras.",
  "screens-data.notes.search.loading": "Buscando en el contenido de tus notas…",
  "screens-data.notes.search.failed": "Korvel no ha podido buscar en tus notas.",
  "screens-data.notes.search.none": "Ninguna nota tiene «{query}» en el nombre ni en el contenido.",
  "screens-data.notes.search.notEverything":
    "Korvel no ha podido mirar dentro de todas las notas, así que puede haber alguna que se le haya escapado.",
  "screens-data.notes.search.partial":
    "Korvel no ha llegado a abrir todas las notas, así que puede que falte alguna.",
  "screens-data.notes.match.both": "También aparece en el contenido de la nota",
  "screens-data.notes.match.contents": "Aparece en el contenido de la nota",
  "screens-data.notes.link.noNote":
    "Korvel no ha encontrado esa nota en tu carpeta; puede que tu asistente la haya renombrado o quitado.",
  "screens-data.notes.link.couldNotCheck": "Korvel no ha podido comprobar si esa nota sigue ahí.",
  "screens-data.notes.folderCount": { one: "{count} nota", other: "{count} notas" },
  "screens-data.notes.open.none": "Elige una nota a la izquierda para leerla.",
  "screens-data.notes.open.loading": "Abriendo esta nota…",
  "screens-data.notes.open.failed": "Korvel no ha podido abrir esta nota.",
  "screens-data.notes.open.missing":
    "Esta nota ya no está. Puede que se acabe de renombrar o quitar.",
  "screens-data.notes.open.unreadable": "Korvel no ha podido abrir esta nota de forma segura.",
  "screens-data.notes.open.tooLarge":
    "Esta nota es demasiado grande para abrirla en Korvel ({size}).",
  "screens-data.notes.open.split": "Pide a tu asistente que la divida en notas más pequeñas.",
  "screens-data.size.bytes": { one: "{count} byte", other: "{count} bytes" },
  "screens-data.appNotes.unreadable":
    "Korvel no ha podido leer la nota que tu asistente lleva sobre esta app, así que no se muestra nada de ella.",
  "screens-data.appNotes.purpose": "Tu asistente dice que esta app es para: {purpose}",
  "screens-data.appNotes.address":
    "Tu asistente dice que tu app está en {address}. Korvel ha preguntado a esa dirección y algo ha respondido, pero no puede saber si es tu app.",
  "screens-data.appNotes.published":
    "Tu asistente dice que tu app ya está en internet, en {address}. Korvel no ha comprobado esa dirección.",
  "screens-data.appNotes.table": "Tu asistente dice: {holds}",
});
