/*
 * Supplies the Spanish wording for the run, local data, Railway-hosted data, table, filter and git
 * messages, as a flat map from dotted key to text. The only logic is a function that builds and
 * returns that map; choosing a key, filling the braces and picking a plural form are left to the
 * caller. Both imports are type-only, so they vanish at compile time and the English texts serve
 * here purely as a type to check against. Entries are either one string or a `one`/`other` pair
 * for wording that changes with a number. Some entries are whole sentences, while others are
 * fragments meant to sit inside another entry.
 */
import type { en } from "../en/panes";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new object; the parentheses make the braces an object literal, not a function
 * body. Keep names in braces exactly: row counts use `{n}`, table totals `{count}`. Word order may
 * change, names may not. In `sqliteFoundOthers` and `sqliteNamedOthers`, the number leaves out the
 * file being read: 3 others gives "Hay 3 archivos más", while `one` has a literal 1. Filter
 * conditions stay lowercase without a full stop because they fit mid-phrase: edad, "es mayor que"
 * and 30 in `chipValue` read "edad es mayor que 30". Text put into `{failure}` or `{sentence}`
 * needs its own full stop, since another sentence follows directly.
 */
export const es = (): TranslationOf<typeof en> => ({
  "panes.run.title": "Tu app",
  "panes.run.runningAddress": "Tu app está en marcha en este ordenador. Ábrela para verla.",
  "panes.run.starting":
    "Iniciando… Korvel espera a que tu app diga que está lista. El panel de al lado muestra lo que está haciendo.",
  "panes.run.runningNoAddress":
    "Tu app está en marcha, pero no ha mostrado ninguna dirección que Korvel reconozca, así que Korvel no puede decirte dónde mirar. El panel de al lado muestra todo lo que ha dicho.",
  "panes.run.stopped": "Has detenido tu app. Ya no está en marcha en este ordenador.",
  "panes.run.finished":
    "Tu app ha terminado sola y ya no está en marcha. Algunas apps hacen una tarea al iniciarse y se detienen. Si esperabas que siguiera en marcha, el panel de al lado muestra lo que ha dicho.",
  "panes.run.neverStarted":
    "Tu app se ha detenido nada más iniciarse, así que no ha llegado a funcionar. El panel de al lado muestra lo último que ha dicho; ahí estará el motivo.",
  "panes.run.crashed":
    "Tu app se ha detenido sola con un error (código {code}). El panel de al lado muestra lo que ha dicho antes.",
  "panes.run.checkFailed":
    "Korvel no ha podido mirar cómo se inicia este proyecto. A tu app no le pasa nada: es solo que Korvel no ha podido leerlo esta vez.",
  "panes.run.cannotStartYet":
    "Esta app todavía no dice cómo iniciarse en el puerto que Korvel le da. El paso del patrón de Korvel muestra qué falta.",
  "panes.run.needsPackages":
    "Los paquetes de esta app todavía no están preparados en este ordenador. Pulsa «Prepáralo por mí» en «Prepara este ordenador» y después podrá iniciarse.",
  "panes.run.checking": "Mirando cómo se inicia este proyecto…",
  "panes.run.noProject":
    "Korvel ya no encuentra este proyecto en su lista, así que aquí no hay nada que iniciar.",
  "panes.run.noFolder":
    "Korvel ya no encuentra la carpeta de este proyecto, así que no hay nada que iniciar. Puede que se haya movido, renombrado o borrado.",
  "panes.run.noPackageFile":
    "Todavía no hay ninguna app en esta carpeta. Las apps tienen un archivo llamado package.json que dice cómo iniciarlas, y aquí no está. Pide a tu asistente de IA que cree algo y aparecerá.",
  "panes.run.packageFileUnreadable":
    "Esta carpeta tiene un package.json, pero Korvel no ha podido entenderlo porque contiene algo que no es válido. Korvel no va a adivinar cómo se inicia tu app.",
  "panes.run.noScripts":
    "Este proyecto tiene un package.json, pero no indica ninguna forma de iniciar la app. Korvel no va a inventarse una.",
  "panes.run.noRunnableScript":
    "Este proyecto indica formas de iniciarlo ({names}), pero Korvel no ejecuta scripts con esos nombres.",
  "panes.run.notStarted":
    "Tu app no está en marcha en este ordenador. Iníciala y Korvel te mostrará dónde está.",
  "panes.local.named.both": "{database} en {host}",
  "panes.local.named.host": "la base de datos de {host}",
  "panes.local.named.none": "la base de datos que indica este proyecto",
  "panes.local.kind.other": "un tipo de base de datos que Korvel no reconoce",
  "panes.local.target.noProject":
    "Korvel ya no encuentra este proyecto en su lista, así que no puede buscar dónde guarda sus datos.",
  "panes.local.target.folderUnavailable":
    "Korvel ya no encuentra la carpeta de este proyecto, así que no ha podido buscar dónde guarda sus datos. Puede que la carpeta se haya movido, renombrado o borrado.",
  "panes.local.target.none":
    "Tu app todavía no ha empezado a guardar datos. Es normal: la mayoría de las apps crean un lugar para ellos la primera vez que funcionan. Cuando la tuya lo haga, aparecerá aquí.",
  "panes.local.target.settingUnreadable":
    "Este proyecto tiene en {origin} la dirección donde guarda sus datos, pero Korvel no ha podido averiguar adónde lleva y no va a adivinarlo.",
  "panes.local.target.unsupportedKind":
    "Según {origin}, este proyecto guarda sus datos en {kind}, y todavía no se pueden ver aquí. Korvel puede leer Postgres y SQLite.",
  "panes.local.target.inMemory":
    "El lugar donde este proyecto guarda sus datos (lo indica {origin}) solo existe mientras la app está en marcha y desaparece cuando se detiene, así que aquí no hay nada que ver.",
  "panes.local.target.outsideProject":
    "Este proyecto guarda sus datos fuera de su propia carpeta. Korvel solo abre archivos dentro de la carpeta que añadiste, así que no ha abierto este.",
  "panes.local.target.outsideProjectNamed":
    "Este proyecto guarda sus datos fuera de su propia carpeta, según {origin}. Korvel solo abre archivos dentro de la carpeta que añadiste, así que no ha abierto este.",
  "panes.local.target.sqliteFound":
    "En esta carpeta hay un archivo donde una app guarda datos ({file}). Tu proyecto no lo menciona, así que Korvel lee el que ha encontrado.",
  "panes.local.target.sqliteFoundOthers": {
    one: "En esta carpeta hay un archivo donde una app guarda datos ({file}). Tu proyecto no lo menciona, así que Korvel lee el que ha encontrado. Hay 1 archivo más de ese tipo, que Korvel no lee.",
    other:
      "En esta carpeta hay un archivo donde una app guarda datos ({file}). Tu proyecto no lo menciona, así que Korvel lee el que ha encontrado. Hay {count} archivos más de ese tipo, que Korvel no lee.",
  },
  "panes.local.target.sqliteNamed":
    "Tu app guarda sus datos en un archivo de esta carpeta ({file}), según {origin}.",
  "panes.local.target.sqliteNamedOthers": {
    one: "Tu app guarda sus datos en un archivo de esta carpeta ({file}), según {origin}. Hay 1 archivo más de ese tipo, que Korvel no lee.",
    other:
      "Tu app guarda sus datos en un archivo de esta carpeta ({file}), según {origin}. Hay {count} archivos más de ese tipo, que Korvel no lee.",
  },
  "panes.local.target.postgres":
    "Según {origin}, tu app guarda sus datos en este ordenador, en Postgres: {where}.",
  "panes.local.failure.nothingToOpen": "Aquí no hay nada que Korvel pueda abrir.",
  "panes.local.failure.fileMissing":
    "El archivo en el que este proyecto guarda sus datos ({file}) no está. Puede que todavía no se haya creado o que se haya borrado.",
  "panes.local.failure.filePermissionDenied":
    "Korvel no tiene permiso para leer el archivo de esta carpeta ({file}). Tu ordenador se lo ha denegado.",
  "panes.local.failure.notADatabase":
    "El archivo que indica este proyecto ({file}) no es de un tipo que Korvel sepa leer.",
  "panes.local.failure.journalNamesFile":
    "Korvel no ha abierto {file}: el archivo {journal}, que está al lado, borraría otro archivo de tu ordenador. Quita {journal} antes de iniciar esta app.",
  "panes.local.failure.serverUnreachable":
    "La base de datos de tu app no ha respondido. Lo normal es que no esté en marcha; muchas veces se inicia al iniciar tu app.",
  "panes.local.failure.serverUnreachableAt":
    "La base de datos de tu app no ha respondido en {address}. Lo normal es que no esté en marcha; muchas veces se inicia al iniciar tu app.",
  "panes.local.failure.signInRejected":
    "La base de datos de tu app ha rechazado los datos de acceso guardados en este proyecto.",
  "panes.local.failure.signInRejectedFor":
    "La base de datos de tu app ha rechazado los datos de acceso guardados en este proyecto para {database}.",
  "panes.local.failure.databaseMissing":
    "La base de datos que indica este proyecto todavía no existe en ese servidor.",
  "panes.local.failure.databaseMissingNamed":
    "La base de datos que indica este proyecto ({database}) todavía no existe en ese servidor.",
  "panes.local.failure.accountNotAllowed":
    "Ese servidor ha dejado entrar a Korvel, pero no le deja leer. La cuenta guardada en este proyecto no tiene permiso.",
  "panes.local.failure.accountNotAllowedNamed":
    "Ese servidor ha dejado entrar a Korvel, pero no le deja leer {database}. La cuenta guardada en este proyecto no tiene permiso.",
  "panes.local.failure.tableGone":
    "Esa tabla estaba ahí hace un momento y ya no está. Puede que tu app acabe de cambiarla.",
  "panes.local.failure.cannotOpen":
    "Korvel no ha podido abrir la base de datos de tu app y no sabe por qué.",
  "panes.local.failure.queryFailed": "Korvel no ha podido leer eso de la base de datos de tu app.",
  "panes.local.failure.valueNotTaken":
    "Eso no encaja en «{column}», que admite valores como {example}.",
  "panes.failure.unknownColumn":
    "Se ha pedido a Korvel que ordene esto por algo que esta tabla no tiene.",
  "panes.local.failure.severalStatements":
    "Había más de una instrucción, y Korvel las ejecuta de una en una. No se ha ejecutado nada.",
  "panes.local.failure.nothingToRun": "No había nada que ejecutar.",
  "panes.local.failure.statementTooLong":
    "Era más largo de lo que Korvel admite. No se ha ejecutado nada.",
  "panes.detail.said": "{sentence} Ha dicho: {detail}",
  "panes.notAnswered": "Korvel todavía no ha leído esto.",
  "panes.yourData.needsPattern": "Tus datos necesitan el patrón de Korvel",
  "panes.yourData.keepsNoData": "Esta app no guarda datos.",
  "panes.place.failure.notSetUp": "Nadie ha preparado esto todavía.",
  "panes.place.failure.cliMissing":
    "La herramienta de línea de comandos de Railway no está instalada en este ordenador, así que Korvel no ha podido acceder a esto.",
  "panes.place.failure.cliUnknown":
    "Korvel no ha podido saber si la herramienta de línea de comandos de Railway está instalada en este ordenador.",
  "panes.place.failure.cannotOpen": "Korvel no ha podido acceder a esto y no sabe por qué.",
  "panes.place.failure.livePrivate":
    "Los datos de Live son privados. Ábrelos para verlos; Korvel volverá a cerrarlos cuando termines.",
  "panes.place.failure.railwayRefused":
    "Railway ha rechazado la conexión de Korvel. El problema es de Railway: tu app y sus datos están bien.",
  "panes.place.failure.serverUnreachable":
    "No ha respondido. Puede que se esté iniciando; inténtalo de nuevo en un momento.",
  "panes.place.failure.signInRejected": "Ha rechazado el acceso que generó Railway.",
  "panes.place.failure.databaseMissing": "Lo que Korvel esperaba encontrar ahí no está.",
  "panes.place.failure.accountNotAllowed":
    "Korvel ha llegado hasta ahí, pero no tiene permiso para leer.",
  "panes.place.failure.tableGone": "Esa tabla estaba ahí hace un momento y ya no está.",
  "panes.place.failure.queryFailed": "Korvel no ha podido leer eso.",
  "panes.place.failure.nothingToOpen": "Tus datos necesitan antes el patrón de Korvel.",
  "panes.place.sourceNote": "Guardado en {place}, en Railway",
  "panes.live.opening.headline": "Abriendo Live…",
  "panes.live.opening.detail": "Tarda unos segundos.",
  "panes.live.failed.headline": "Korvel no ha podido abrir Live.",
  "panes.live.failed.detail":
    "{failure} No ha quedado nada abierto; inténtalo de nuevo en un momento.",
  "panes.live.couldNotOpen.headline": "Korvel no ha podido abrir Live en este momento.",
  "panes.live.couldNotOpen.detail": "No ha quedado nada abierto. Inténtalo de nuevo en un momento.",
  "panes.live.closed.headline": "Los datos de Live son privados.",
  "panes.live.closed.detail": "Ábrelos para verlos; Korvel volverá a cerrarlos cuando termines.",
  "panes.live.open.headline": "Live está abierto a internet.",
  "panes.live.closingNow": "Se está cerrando.",
  "panes.live.closesIn": {
    one: "Se cierra en {count} minuto si no lo sigues usando.",
    other: "Se cierra en {count} minutos si no lo sigues usando.",
  },
  "panes.table.reading": "Leyendo esta tabla…",
  "panes.table.failed": "Korvel no ha podido leer esta tabla.",
  "panes.table.isEmpty": "Esta tabla está vacía.",
  "panes.table.soFarFetching": {
    one: "{count} fila hasta ahora; Korvel está leyendo más.",
    other: "{count} filas hasta ahora; Korvel está leyendo más.",
  },
  "panes.table.soFarMore": {
    one: "{count} fila hasta ahora. Desplázate hacia abajo para ver más.",
    other: "{count} filas hasta ahora. Desplázate hacia abajo para ver más.",
  },
  "panes.table.total": { one: "{count} fila en total.", other: "{count} filas en total." },
  "panes.table.nothingAdded": "Todavía no se ha añadido nada aquí.",
  "panes.table.rangeMore": "Filas {first}–{last}, y hay más.",
  "panes.table.rangeEnd": "Filas {first}–{last}. No hay más.",
  "panes.table.pageEmpty": "Ya no hay nada en esta página.",
  "panes.rows.count": { one: "{n} fila", other: "{n} filas" },
  "panes.rows.noneMatch": "Ninguna fila coincide",
  "panes.rows.match": { one: "{n} fila coincide", other: "{n} filas coinciden" },
  "panes.filter.is": "es",
  "panes.filter.isNot": "no es",
  "panes.filter.isEmpty": "sin valor",
  "panes.filter.isNotEmpty": "con algún valor",
  "panes.filter.moreThan": "es mayor que",
  "panes.filter.lessThan": "es menor que",
  "panes.filter.after": "es posterior a",
  "panes.filter.before": "es anterior a",
  "panes.filter.contains": "contiene",
  "panes.filter.startsWith": "empieza por",
  "panes.filter.chip": "{column} {condition}",
  "panes.filter.chipValue": "{column} {condition} {value}",
  "panes.sort.by": "Ordenar por {column}",
  "panes.sort.ascending": "Ordenado por {column}, de la A a la Z. Invertir el orden",
  "panes.sort.descending": "Ordenado por {column}, de la Z a la A. Invertir el orden",
  "panes.cell.yes": "Sí",
  "panes.cell.no": "No",
  "panes.git.folderBelongsToAnotherAccount":
    "Esta carpeta pertenece a otra cuenta de este ordenador, así que Korvel no puede leer el historial de tu trabajo en ella.",
  "panes.git.notARepo":
    "Esta carpeta todavía no guarda un historial de tu trabajo, así que aquí no hay nada que mostrar.",
  "panes.git.developerToolsMissing":
    "Git está en este ordenador, pero todavía no puede funcionar. En un Mac viene con una descarga gratuita de Apple, las herramientas de línea de comandos (Command Line Tools), que todavía no está instalada.",
  "panes.git.unsafeFolder":
    "Korvel no va a trabajar con esta carpeta por la forma en que está configurada. Volver a intentarlo no cambiará nada.",
  "panes.git.cannotRunGit":
    "Korvel no ha podido iniciar git aquí. O git no está instalado en este ordenador, o esta carpeta se ha movido o borrado.",
  "panes.git.unreadable": "Korvel no ha podido leer el historial de esta carpeta.",
  "panes.git.clean": "Todo está guardado en el historial.",
  "panes.git.conflicted": {
    one: "{count} archivo tiene cambios que chocan y hay que resolverlos antes de seguir.",
    other: "{count} archivos tienen cambios que chocan y hay que resolverlos antes de seguir.",
  },
  "panes.git.unsavedChanges": "Aquí hay cambios que todavía no se han guardado en el historial.",
  "panes.git.changed": {
    one: "{count} archivo cambiado desde la última vez que se guardó.",
    other: "{count} archivos cambiados desde la última vez que se guardó.",
  },
});
