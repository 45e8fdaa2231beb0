/*
 * Holds the Spanish text for running an app, sharing it through a temporary link, and setting up
 * and sending to Dev and Live on Railway. `es` returns it as a flat key-to-text object whose type
 * comes from the English table, with no logic of its own. Many entries are fragments meant to be
 * slotted into others, so a phrase's grammar, capital letter and final punctuation depend on the
 * sentence that receives it. Number-dependent entries carry `one` and `other` forms. Keys must
 * stay flat: `screens-main.card.open` is itself a text and also the prefix of
 * `screens-main.card.open.failed`, which nested objects could not express.
 */
import type { en } from "../en/screens-main";
import type { TranslationOf } from "../entry";

/**
 * Check fragments inside their host sentence before editing. `months` is twelve names split by
 * `|`, and "sept" has four letters, so fixed-width slicing would break; day 5, "sept" and 14:30
 * give "5 sept, 14:30", then "5 sept, 14:30 · por ti". `shapeStep` phrases are infinitives because
 * they follow "ha fallado al". `{detail}` directly follows a full stop, so a non-empty value needs
 * its own leading space. `setup.done` joins `{dev}` and `{live}` with "y", hence the lowercase "la
 * dirección de Live". Labels quoted in «» repeat button texts, such as `plan.continue`, and must
 * match them. Commands like `korvel save` stay untranslated.
 */
export const es = (): TranslationOf<typeof en> => ({
  "screens-main.start.refused":
    "Ya hay algo que responde en el puerto {port}, el que Korvel reserva para esta app, así que Korvel no ha iniciado nada. Korvel no puede saber si es tu app.",
  "screens-main.start.movedNowhere":
    "Korvel no ha encontrado ningún puerto libre para esta app, así que sigue con el que ya tenía.",
  "screens-main.start.moved":
    "Korvel ha pasado esta app a un puerto propio: {port}. Tu app lo recibe al iniciarse.",
  "screens-main.internet.aTemporaryLink": "Un enlace temporal",
  "screens-main.internet.temporaryMark.label": "termina al cerrar Korvel",
  "screens-main.internet.temporaryMark.says":
    "Un enlace temporal sirve para enseñar tu trabajo a alguien ahora mismo. Deja de funcionar en cuanto cierras Korvel, y cada vez es uno distinto.",
  "screens-main.internet.deployingMark.label": "también llamado «desplegar»",
  "screens-main.internet.deployingMark.says":
    "Otras herramientas lo llaman desplegar. Es lo que Korvel llama «poner tu app en internet»: enviar lo que hay en tu carpeta a Railway para que cualquiera que tenga la dirección pueda abrirla.",
  "screens-main.internet.anyoneCanOpenIt":
    "Cualquiera que tenga este enlace puede abrir tu app, sin contraseña.",
  "screens-main.internet.onlyYouKnow":
    "Korvel no puede ver lo que hay dentro de tu app, así que solo tú puedes decidir si deben verla otras personas.",
  "screens-main.internet.share.startFirst":
    "Inicia primero tu app: el enlace la abre mientras está en marcha en este ordenador.",
  "screens-main.internet.share.noLink.title": "Comparte un enlace temporal",
  "screens-main.internet.share.noLink.body":
    "Korvel puede dar a tu app un enlace temporal que otras personas pueden abrir. Cada vez es uno distinto y termina cuando cierras Korvel.",
  "screens-main.internet.share.noLink.action": "Crear un enlace temporal",
  "screens-main.internet.share.gettingReady.title": "Preparando tu enlace temporal",
  "screens-main.internet.share.gettingReady.body":
    "Korvel está descargando el pequeño programa que necesita para esto. Solo hace falta una vez.",
  "screens-main.internet.share.makingLink.title": "Creando tu enlace temporal",
  "screens-main.internet.share.makingLink.body":
    "Korvel ha pedido tu enlace temporal y está esperando a que llegue la dirección. Tarda unos segundos.",
  "screens-main.internet.share.makingLink.action": "Dejar de crear el enlace temporal",
  "screens-main.internet.share.live.title": "Tu enlace temporal está activo",
  "screens-main.internet.share.live.body":
    "Cualquiera a quien se lo envíes puede abrir tu app hasta que dejes de compartirla o cierres Korvel. La primera vez, dale unos segundos para que empiece a funcionar.",
  "screens-main.internet.share.live.action": "Dejar de compartir este enlace temporal",
  "screens-main.internet.share.couldNotJoinUp.title":
    "Tu enlace temporal no ha llegado a funcionar",
  "screens-main.internet.share.couldNotJoinUp.body":
    "Ha llegado una dirección, pero no se ha conectado con tu app, así que al abrirla habría aparecido una página de error. Korvel no te la ha dado para que nadie pierda el tiempo con ella. Esto falla de vez en cuando, y casi siempre se arregla creando otro enlace.",
  "screens-main.internet.share.couldNotJoinUp.action": "Reintentar el enlace temporal",
  "screens-main.internet.share.nothingGettingThrough.title":
    "Alguien ha abierto tu enlace temporal y tu app no ha respondido",
  "screens-main.internet.share.nothingGettingThrough.body":
    "El enlace funcionaba y la petición ha llegado a este ordenador, pero tu app no la ha respondido, así que esa persona ha visto una página de error. Korvel ha cerrado el enlace para que no le pase a nadie más. Comprueba que tu app sigue en marcha aquí y después crea otro.",
  "screens-main.internet.share.nothingGettingThrough.action": "Crear un enlace temporal nuevo",
  "screens-main.internet.share.nothingToShare.title": "Todavía no hay nada que compartir",
  "screens-main.internet.share.nothingToShare.body":
    "Tu app no está en marcha en este ordenador, así que un enlace temporal no tendría nada que abrir. Inicia primero tu app y después vuelve aquí.",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "Tu enlace temporal terminó al detenerse tu app",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "Tu app ha dejado de responder en este ordenador, así que el enlace ya no tenía nada que abrir. Korvel lo ha cerrado para que nadie se encuentre con una página de error.",
  "screens-main.internet.share.stoppedWithTheApp.action": "Crear un enlace temporal nuevo",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "Tu enlace temporal terminó al cambiar tu app de puerto",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    "Has elegido «Usar otro puerto», así que ahora tu app responde en otro lugar de este ordenador. El enlace temporal llevaba al de antes. Uno nuevo llevará al correcto.",
  "screens-main.internet.share.stoppedTheNumberMoved.action": "Crear un enlace temporal nuevo",
  "screens-main.internet.share.couldNotMakeOne.title":
    "Korvel no ha podido crear tu enlace temporal",
  "screens-main.internet.share.couldNotMakeOne.body":
    "No se ha compartido nada y no ha cambiado nada en este ordenador. Abajo está la respuesta recibida.",
  "screens-main.internet.share.couldNotMakeOne.action": "Reintentar el enlace temporal",
  "screens-main.internet.share.couldNotGetReady.title":
    "Korvel no ha podido descargar lo que necesita para los enlaces temporales",
  "screens-main.internet.share.couldNotGetReady.body":
    "No se ha compartido nada y el resto de Korvel sigue igual. Abajo está la respuesta recibida.",
  "screens-main.internet.share.couldNotGetReady.action": "Reintentar el enlace temporal",
  "screens-main.internet.live.short": "Compartiendo",
  "screens-main.internet.live.announced":
    "Estás compartiendo un enlace temporal. Cualquiera que lo tenga puede abrir tu app ahora mismo.",
  "screens-main.pattern.heading": "Dev y Live necesitan el patrón de Korvel",
  "screens-main.pattern.setupRefused":
    "Korvel todavía no ha podido preparar esto. Dev y Live necesitan antes el patrón de Korvel.",
  "screens-main.pattern.sendRefused":
    "Korvel no ha enviado esto a {name}. Dev y Live necesitan antes el patrón de Korvel.",
  "screens-main.pattern.localDataLive":
    "Korvel no ha enviado esto a Live: la versión que hay en Dev lleva un archivo con los datos propios de este ordenador {which}, y eso nunca sale a internet. Cuando tu asistente haya dejado de guardar ese archivo, envía primero la última versión a Dev.",
  "screens-main.pattern.localData":
    "Korvel no ha enviado esto a {name}: esta versión lleva un archivo con los datos propios de este ordenador {which}, y eso nunca sale a internet. Pide a tu asistente que lo arregle.",
  "screens-main.pattern.sendNeedsSetupAgain":
    "Dev y Live se prepararon antes de que esta app guardara datos. Pulsa «Volver a preparar Dev y Live» para que tengan dónde guardarlos.",
  "screens-main.pattern.liveNeedsSetupAgain":
    "Live recibe la versión que hay en Dev, y Dev se preparó antes de que esta app guardara datos. Pulsa «Volver a preparar Dev y Live», envía la última versión a Dev y después envíala a Live.",
  "screens-main.pattern.setUpAgain": "Volver a preparar Dev y Live",
  "screens-main.pattern.dataChangesWaiting": "Hay cambios en sus datos pendientes de aplicar",
  "screens-main.request.localDataFixDev":
    "Korvel no ha querido enviar a Dev porque la versión contiene archivos de datos locales ({files}). Los datos locales nunca salen a internet. Siguiendo {skill}: deja de guardar esos archivos (consérvalos en el disco y añádelos a .gitignore), guarda con korvel save y ejecuta korvel pattern. No borres ni cambies nunca mis datos locales. Dime con palabras sencillas qué has hecho.",
  "screens-main.request.localDataFixLive":
    "Korvel no ha querido enviar a Live porque la versión que hay en Dev contiene archivos de datos locales ({files}). Los datos locales nunca salen a internet. Siguiendo {skill}: deja de guardar esos archivos (consérvalos en el disco y añádelos a .gitignore), guarda con korvel save, ejecuta korvel pattern y después envía la última versión a Dev con korvel promote-dev. No borres ni cambies nunca mis datos locales. Dime con palabras sencillas qué has hecho.",
  "screens-main.send.step.shape": "Preparando Railway",
  "screens-main.send.step.send": "Enviando tu app",
  "screens-main.send.step.build": "Esperando a que se ponga en marcha",
  "screens-main.send.shapeStep.link": "conectar con el proyecto",
  "screens-main.send.shapeStep.plan": "comprobar qué cambiaría",
  "screens-main.send.shapeStep.apply": "hacer el cambio",
  "screens-main.send.done": "Enviado a {name}.",
  "screens-main.send.uploadStopped": "El envío a {name} se ha cortado antes de terminar.",
  "screens-main.send.couldNotSend": "Korvel no ha podido enviar esto a {name}.",
  "screens-main.send.needsSetupAgain":
    "Korvel no ha enviado esto a {name}. Dev y Live se prepararon antes de que esta app guardara datos. Pulsa «Volver a preparar Dev y Live» para que tengan dónde guardarlos.",
  "screens-main.send.setupChanged":
    "Korvel no ha enviado esto a {name}. En esta versión alguien ha cambiado cómo se preparan Dev y Live, y ejecutarlo entregaría tu clave de Railway. Vuelve a preparar Dev y Live, lee el plan y envía después la última versión a Dev.",
  "screens-main.send.filesElsewhere":
    "Korvel no ha enviado esto a {name}: de algunos archivos, esta versión solo lleva una nota de dónde están guardados, así que faltarían en internet: {files}",
  "screens-main.send.noSite": "{name} todavía no está preparado.",
  "screens-main.send.placeNotReady":
    "Korvel no ha podido enviar esto a {name}: el envío anterior todavía no ha terminado (Railway ha dicho: {status}).",
  "screens-main.send.timedOut":
    "Korvel ha enviado esto a {name} y ha dejado de esperar a que terminara. Lo último que ha dicho Railway: {status}.",
  "screens-main.send.shapeRefused":
    "Korvel no ha enviado esto a {name}: el archivo de configuración de esta app borraría algo de Railway, y pulsar un botón nunca borra nada. No ha cambiado nada. Railway ha dicho: {said}",
  "screens-main.send.shapeFailed":
    "Korvel no ha enviado esto a {name}: no ha podido preparar Railway porque ha fallado al {step}. No se ha enviado nada.{detail}",
  "screens-main.send.lostTrack":
    "Korvel ha enviado esto a {name}, pero después no ha podido comprobar cómo iba. Lo más probable es que siga en curso; vuelve a mirar en un minuto.",
  "screens-main.send.migrationFailed":
    "Korvel ha enviado esto a {name}, pero no ha terminado el paso que mantiene sus datos al día.",
  "screens-main.send.didNotFinish":
    "Korvel ha enviado esto a {name}, pero no ha terminado (Railway ha dicho: {status}).",
  "screens-main.send.unreadable":
    "Korvel ha enviado esto a {name}, pero Railway ha respondido algo que Korvel no reconoce: {status}.",
  "screens-main.send.seedFailed":
    "Korvel ha enviado esto a {name}, pero ha fallado un paso que Korvel no había pedido.",
  "screens-main.send.devHasNothing":
    "Live solo recibe la versión que hay en Dev, y en Dev todavía no hay ninguna. Envía primero a Dev.",
  "screens-main.send.devLastFailed":
    "El último envío a Dev no ha terminado, así que Dev no muestra lo que querías. Vuelve a enviar a Dev primero.",
  "screens-main.send.liveHasIt": "Live ya tiene la versión que hay en Dev.",
  "screens-main.send.nothingSaved":
    "Todavía no hay ninguna versión guardada de esta app que enviar a {name}.",
  "screens-main.send.alreadySending": "Ya hay algo de camino a {name}.",
  "screens-main.send.couldNotPrepare":
    "Korvel no ha podido preparar esta versión para enviarla a {name}. No se ha enviado nada.{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "Korvel no ha podido preparar esta versión para enviarla a {name}: no ha podido guardar primero como versión tus cambios sin guardar. No se ha enviado nada.",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "Korvel no ha podido preparar esta versión para enviarla a {name}: no ha podido hacer una copia limpia. No se ha enviado nada.",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "Korvel no ha podido preparar esta versión para enviarla a {name}: no ha podido comprobar si la copia contiene archivos de datos locales. No se ha enviado nada.",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "Korvel no ha podido preparar esta versión para enviarla a {name}: no ha podido leer su configuración de Railway. No se ha enviado nada.",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "Korvel no ha podido preparar esta versión para enviarla a {name}: no ha podido comprobar si esta app sigue el patrón de Korvel. No se ha enviado nada.",
  "screens-main.send.recorded.timedOut":
    "Korvel ha dejado de esperar a que terminara (Railway ha dicho {status}).",
  "screens-main.send.recorded.lostTrack":
    "Korvel le ha perdido la pista cuando todavía estaba en curso.",
  "screens-main.send.recorded.migrationFailed":
    "No ha terminado el paso que mantiene sus datos al día.",
  "screens-main.send.recorded.deployFailed": "No se ha iniciado (Railway ha dicho {status}).",
  "screens-main.send.recorded.unreadable":
    "Railway ha comunicado algo que Korvel no reconoce ({status}).",
  "screens-main.send.recorded.seedFailed": "No se han podido añadir sus datos de ejemplo.",
  "screens-main.send.recorded.other": "Tu asistente puede decirte por qué.",
  "screens-main.versions.months": "ene|feb|mar|abr|may|jun|jul|ago|sept|oct|nov|dic",
  "screens-main.versions.when.unreadable": "en una fecha que Korvel no ha podido leer",
  "screens-main.versions.when.today": "hoy, {clock}",
  "screens-main.versions.when.yesterday": "ayer, {clock}",
  "screens-main.versions.when.day": "{day} {month}, {clock}",
  "screens-main.versions.sentByOwner": "{when} · por ti",
  "screens-main.versions.sentByAssistant": "{when} · por tu asistente",
  "screens-main.versions.sameAsComputer": "La misma versión que en este ordenador",
  "screens-main.versions.sameAsDev": "La misma versión que en Dev",
  "screens-main.versions.behindComputer": {
    one: "{count} versión por detrás de este ordenador",
    other: "{count} versiones por detrás de este ordenador",
  },
  "screens-main.versions.behindDev": {
    one: "{count} versión por detrás de Dev",
    other: "{count} versiones por detrás de Dev",
  },
  "screens-main.versions.withBehind": {
    one: "{when} · {count} versión por detrás",
    other: "{when} · {count} versiones por detrás",
  },
  "screens-main.versions.unsavedNote": {
    one: "Tus cambios sin guardar en {count} archivo se guardan antes como versión y después se envían.",
    other:
      "Tus cambios sin guardar en {count} archivos se guardan antes como versión y después se envían.",
  },
  "screens-main.versions.liveRoad.label": "Enviar la versión de Dev a Live",
  "screens-main.versions.liveRoad.note": "Envía «{subject}»: exactamente lo que hay en Dev.",
  "screens-main.versions.liveRoad.devLastFailed":
    "El último envío a Dev no ha terminado. Vuelve a enviar a Dev primero: Live solo recibe una versión que funcione de verdad en Dev.",
  "screens-main.versions.liveRoad.liveHasIt": "Live ya tiene lo que hay en Dev.",
  "screens-main.versions.working.sending": "Enviando",
  "screens-main.versions.working.startedByOwner": "envío iniciado por ti",
  "screens-main.versions.working.startedByAssistant": "envío iniciado por tu asistente",
  "screens-main.versions.working.subjectStartedByOwner": "envío de «{subject}», iniciado por ti",
  "screens-main.versions.working.subjectStartedByAssistant":
    "envío de «{subject}», iniciado por tu asistente",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "Este ordenador",
  "screens-main.versions.byYou": "Tú",
  "screens-main.versions.byAssistant": "Tu asistente",
  "screens-main.versions.result.sent": "Enviado",
  "screens-main.versions.result.didNotFinish": "Sin terminar",
  "screens-main.versions.result.didNotFinishBecause": "Sin terminar: {why}",
  "screens-main.versions.noWhy": "Korvel no anotó el motivo.",
  "screens-main.card.working.queued": "en cola, a punto de empezar",
  "screens-main.card.working.initializing": "preparándose",
  "screens-main.card.working.building": "montando las piezas",
  "screens-main.card.working.goingOut": "publicándose",
  "screens-main.card.working.other": "en curso",
  "screens-main.card.failed.failed": "el último envío no ha terminado",
  "screens-main.card.failed.crashed": "el último envío se ha detenido solo a medias",
  "screens-main.card.who.local": "solo tú",
  "screens-main.card.who.dev": "quienes te ayudan",
  "screens-main.card.who.live": "tus clientes",
  "screens-main.card.notWiredYet": "Korvel todavía no puede comprobar esto.",
  "screens-main.card.chip.appRunning": "App en marcha",
  "screens-main.card.chip.appUp": "App activa",
  "screens-main.card.chip.appStopped": "App detenida",
  "screens-main.card.chip.noApp": "Sin app todavía",
  "screens-main.card.chip.appAsleep": "App en reposo",
  "screens-main.card.chip.appLook": "App: por revisar",
  "screens-main.card.chip.bookingsHere": "Con datos",
  "screens-main.card.chip.noBookings": "Sin datos todavía",
  "screens-main.card.chip.bookingsAsleep": "Datos en reposo",
  "screens-main.card.chip.bookingsLook": "Datos: por revisar",
  "screens-main.card.dot.appRunning": "La app está en marcha",
  "screens-main.card.dot.appNotRunning": "La app no está en marcha ahora mismo",
  "screens-main.card.dot.localBookings": "Los datos están aquí, en un archivo de este ordenador",
  "screens-main.card.dot.runningNow": "En marcha ahora",
  "screens-main.card.dot.notRunningNow": "No está en marcha ahora mismo",
  "screens-main.card.dot.appLive": "La app está publicada",
  "screens-main.card.dot.noApp": "Todavía no hay ninguna app aquí",
  "screens-main.card.dot.noBookings": "Todavía no hay datos aquí",
  "screens-main.card.dot.bookingsAsleep":
    "Los datos están en reposo. Las cuentas gratuitas descansan tras una semana sin uso; no se pierde nada.",
  "screens-main.card.dot.bookingsThere": "Los datos están aquí y Korvel puede leerlos",
  "screens-main.card.dot.working": "Korvel todavía está preparando esto — {what}",
  "screens-main.card.dot.couldNotCheckBookings":
    "Korvel no ha podido comprobar los datos de aquí: {why}",
  "screens-main.card.dot.railwayWaiting": "Railway espera algo de ti para poder seguir",
  "screens-main.card.dot.gone": "Aquí ya no hay nada",
  "screens-main.card.dot.neverSent": "Creado y listo; todavía no se ha enviado nada aquí",
  "screens-main.card.dot.asleep":
    "En reposo: las cuentas gratuitas descansan tras una semana sin uso",
  "screens-main.card.dot.waiting": "Espera algo de ti para poder seguir",
  "screens-main.card.dot.couldNotCheckPlace": "Korvel no ha podido comprobar este destino: {why}",
  "screens-main.card.dot.stillOnItsWay": "Todavía en camino — {what}",
  "screens-main.card.dot.up": "Activo y accesible",
  "screens-main.card.dot.nothingYet": "Todavía no hay nada aquí",
  "screens-main.card.line.runningNow": "en marcha ahora",
  "screens-main.card.line.notRunning": "no está en marcha ahora mismo",
  "screens-main.card.note.asleep": "ahora en reposo",
  "screens-main.card.note.working": "todavía en camino",
  "screens-main.card.note.failed": "sin terminar",
  "screens-main.card.note.waiting": "espera algo de ti",
  "screens-main.card.sent": "enviado {when}",
  "screens-main.card.sentWithNote": "enviado {when} · {note}",
  "screens-main.card.open": "Abrir",
  "screens-main.card.wake": "Despertar",
  "screens-main.card.open.notRunning": "Korvel no tiene tu app en marcha ahora mismo.",
  "screens-main.card.open.neverSent":
    "Todavía no se ha enviado nada a {name}. Envía primero una versión y después podrás abrirla.",
  "screens-main.card.open.noAddress": "Korvel no sabe la dirección de {name} y no va a adivinarla.",
  "screens-main.card.open.cannotWake": "Korvel todavía no puede despertar {name}.",
  "screens-main.card.couldNotCheck": "Korvel no ha podido comprobar {name}: {why}",
  "screens-main.card.open.working": "Korvel todavía está preparando {name}.",
  "screens-main.card.open.failed": "No hay nada abierto en {name}: {why}.",
  "screens-main.card.open.waiting":
    "Algo en Railway necesita tu atención para que {name} pueda seguir.",
  "screens-main.card.open.thereNoAddress":
    "Se ha enviado algo a {name}, pero Korvel no tiene su dirección y no va a adivinarla.",
  "screens-main.card.open.nothingSent": "Todavía no se ha enviado nada a {name}.",
  "screens-main.card.arrow.notSetUp": "sin preparar",
  "screens-main.card.arrow.unknown": "comprobando qué ha cambiado",
  "screens-main.card.arrow.upToDate": "al día",
  "screens-main.card.arrow.behind": "{count} por detrás",
  "screens-main.card.arrow.failed": "el último envío no ha terminado ({which})",
  "screens-main.card.sendTo": "Enviar a {name}",
  "screens-main.card.send.working":
    "Korvel ya está enviando a {name}. Railway dice que sigue {what}.",
  "screens-main.card.send.waiting":
    "Algo en Railway necesita tu atención para que {name} pueda seguir.",
  "screens-main.card.send.sending": "Korvel ya está enviando a {name}.",
  "screens-main.card.review.title": "Listo para enviar a {name}",
  "screens-main.card.review.summary": {
    one: "{count} cosa que has guardado",
    other: "{count} cosas que has guardado",
  },
  "screens-main.card.review.summaryWaiting": {
    one: "{count} cosa que has guardado · esperando a que {name} despierte",
    other: "{count} cosas que has guardado · esperando a que {name} despierte",
  },
  "screens-main.card.review.held":
    "{name} está en reposo porque nadie lo ha usado en una semana. Las cuentas gratuitas funcionan así, y tus datos siguen ahí. Tarda alrededor de un minuto en despertar, y después se podrá enviar.",
  "screens-main.card.review.nothingWhileAsleep":
    "No hay nada que mostrar mientras {name} está en reposo",
  "screens-main.card.review.whyUnknown":
    "Para saberlo, Korvel pregunta a {name} qué tiene ya, y no puede hacerlo mientras está en reposo. Lo comprobará en cuanto despierte y te lo mostrará antes de enviar nada. Los datos que ya hay se quedan como están, y su cambio va primero: si falla, la app no se envía.",
  "screens-main.card.review.nothingToChange": "nada que cambiar en los datos",
  "screens-main.card.log.open": "Ver lo que escribió Railway",
  "screens-main.card.log.title": "Lo que Railway escribió sobre {name}",
  "screens-main.card.log.empty": "Railway aún no ha escrito nada al respecto.",
  "screens-main.card.liveStoreLimit":
    "Live funciona a la vez que Dev, no en su lugar, así que los dos siguen costando. Los 5 dólares al mes cubren una parte, y lo que pase de ahí se suma a la factura.",
  "screens-main.setup.status.cliMissing":
    "Korvel todavía no encuentra la herramienta de línea de comandos de Railway en este ordenador. Hay que instalarla una vez antes de poder preparar Dev o Live.",
  "screens-main.setup.cliUnknown":
    "Korvel no ha podido saber si la herramienta de línea de comandos de Railway está instalada en este ordenador.",
  "screens-main.setup.cliMissing":
    "Korvel no ha encontrado la herramienta de línea de comandos de Railway en este ordenador.",
  "screens-main.setup.notConnected": "Railway todavía no está conectado.",
  "screens-main.setup.plainly.oldNode":
    "Korvel no ha podido preparar esto porque la versión de Node de este ordenador es demasiado antigua para leer el archivo que necesita Railway. Korvel usa para esto su propia versión, más nueva, y parece que todavía no está instalada.",
  "screens-main.setup.plainly.noPackage":
    "Korvel no ha podido preparar esto porque el archivo que ha escrito necesita un paquete que este ordenador todavía no tiene, y no se ha podido instalar. Comprueba que este ordenador tiene conexión a internet e inténtalo de nuevo.",
  "screens-main.setup.plainly.wrongKey":
    "La clave conectada aquí no tiene acceso a esta app en Railway; es probable que no sea la que la preparó. Korvel la ha desconectado para que puedas conectar la correcta e intentarlo de nuevo.",
  "screens-main.setup.noStartScript":
    "Korvel no ha encontrado por su cuenta ninguna forma de iniciar esta app. Añádele un script de inicio e inténtalo de nuevo.",
  "screens-main.setup.noWorkspace":
    "Tu cuenta de Railway no pertenece a ningún espacio de trabajo que Korvel pueda usar.",
  "screens-main.setup.manyWorkspaces":
    "Tu cuenta de Railway pertenece a más de un espacio de trabajo, y Korvel todavía no sabe cuál usar.",
  "screens-main.setup.couldNotFinish":
    "Korvel no ha podido terminar de preparar esto ({step}): {detail}",
  "screens-main.setup.done.devAddress": "La dirección de Dev es {address}",
  "screens-main.setup.done.devNoAddress": "Korvel no ha podido conseguir una dirección para Dev",
  "screens-main.setup.done.liveAddress": "la dirección de Live es {address}",
  "screens-main.setup.done.liveNoAddress": "Korvel no ha podido conseguir una dirección para Live",
  "screens-main.setup.done":
    "Dev y Live ya están creados en Railway. {dev} y {live}. Todavía no se ha enviado nada a ninguno de los dos.",
  "screens-main.setup.step.connection": "Comprobar tu clave de Railway",
  "screens-main.setup.step.scripts":
    "Leer cómo se inicia esta app y cómo mantiene sus datos al día",
  "screens-main.setup.step.writeIacFile": "Escribir el archivo de configuración de esta app",
  "screens-main.setup.step.installPackage": "Instalar lo que necesita ese archivo",
  "screens-main.setup.step.projectCreate": "Crear el proyecto de Railway",
  "screens-main.setup.step.linkLive": "Conectarlo con Live",
  "screens-main.setup.step.configApplyLive": "Preparar Live",
  "screens-main.setup.step.environmentNew": "Crear Dev",
  "screens-main.setup.step.linkDev": "Conectarlo con Dev",
  "screens-main.setup.step.configApplyDev": "Preparar Dev",
  "screens-main.setup.step.findPlaces": "Buscar Dev y Live",
  "screens-main.setup.step.services": "Buscar la app dentro de ellos",
  "screens-main.setup.step.domainLive": "Conseguir una dirección para Live",
  "screens-main.setup.step.domainDev": "Conseguir una dirección para Dev",
  "screens-main.setup.step.dataAddressDev": "Permitir a Korvel leer lo que guarda Dev",
  "screens-main.setup.planNotSafe":
    "El plan de Railway dice que se borraría algo, o Korvel no ha podido leerlo con claridad. Korvel nunca lo permite: si pulsas «Continuar y prepararlo», lo rechazará. Aun así, lee abajo lo que ha dicho Railway antes de seguir.",
  "screens-main.setup.placesRemain":
    "Dev y Live ya están creados para esta app; no se ha perdido nada. Conecta la clave con la que se crearon y volverán enseguida.",
  "screens-main.setup.unreachable":
    "Korvel tiene anotado un proyecto de Railway para esta app y ya no lo encuentra. O esta clave no puede verlo, o el proyecto ya no existe en Railway. Railway responde igual en los dos casos, así que Korvel no puede saber cuál es.",
  "screens-main.setup.unreachableAccount":
    "Korvel tiene anotado un proyecto de Railway para esta app y ya no lo encuentra. O esta clave no puede verlo, o el proyecto ya no existe en Railway. Railway responde igual en los dos casos, así que Korvel no puede saber cuál es. Railway dice que esta clave es de {account}. Si no es la cuenta con la que se preparó esta app, esa es la causa probable; si lo es, lo más probable es que el proyecto ya no exista.",
  "screens-main.setup.againExplainer":
    "Al volver a prepararlo se crea un proyecto de Railway completamente nuevo para esta app, igual que la primera vez. Lo que ya está anotado se queda exactamente como está hasta que esto termine.",
  "screens-main.setup.stage.ready": "Preparativos",
  "screens-main.setup.stage.making": "Crear Dev y Live",
  "screens-main.setup.stage.addresses": "Conseguir sus direcciones",
  "screens-main.setup.headline.stopped": "Detenido",
  "screens-main.setup.headline.done": "Hecho",
  "screens-main.setup.headline.starting": "Empezando…",
  "screens-main.setup.headline.step": "Paso {step} de {total}",
  "screens-main.setup.stageCount": "{done} de {total}",
  "screens-main.home.setupTitle": "Preparación",
  "screens-main.home.couldNotDoThatNoWhy": "Korvel no ha podido hacerlo ni decir por qué.",
  "screens-main.home.couldNotDoThat": "Korvel no ha podido hacerlo. {message}",
  "screens-main.home.door.existing": "Korvel está leyendo lo que hay aquí",
  "screens-main.home.door.new": "Pide a tu asistente que cree la primera pantalla",
  "screens-main.home.openYourAppAt": "Abrir tu app en {address}",
  "screens-main.home.openAddress": "Abrir {address}",
  "screens-main.home.openIt": "Abrir",
  "screens-main.home.useADifferentPort": "Usar otro puerto",
  "screens-main.home.purpose.asked":
    "Petición enviada. Este paso se marca solo cuando tu asistente lo haya anotado.",
  "screens-main.home.purpose.couldNotReach":
    "Korvel no ha podido comunicarse con tu asistente: {message}",
  "screens-main.home.purpose.ask": "Pedírselo a tu asistente",
  "screens-main.home.purpose.startFirst": "Inicia primero tu asistente, a la derecha.",
  "screens-main.home.checklist.show": "Mostrar",
  "screens-main.home.checklist.hide": "Ocultar",
  "screens-main.home.checklist.title": "Tu app, paso a paso",
  "screens-main.home.install.settingUp": "Preparando…",
  "screens-main.home.install.short": "Instalar",
  "screens-main.home.install.working":
    "Descargando los componentes que necesita esta app. Tarda unos minutos.",
  "screens-main.home.install.label": "Instalar lo que necesita esta app",
  "screens-main.oti.who.local": "Solo tú",
  "screens-main.oti.who.dev": "Quienes te ayudan",
  "screens-main.oti.who.live": "Tus clientes",
  "screens-main.oti.buttonName": "{label} {name}",
  "screens-main.oti.history.title": "Historial de envíos",
  "screens-main.oti.history.about":
    "Todos los envíos, primero los más recientes. Se guardan en la carpeta .korvel de este proyecto, donde también los lee tu asistente.",
  "screens-main.oti.history.when": "Cuándo",
  "screens-main.oti.history.sent": "Envío",
  "screens-main.oti.history.version": "Versión",
  "screens-main.oti.history.by": "Quién",
  "screens-main.oti.history.result": "Resultado",
  "screens-main.oti.notNow": "Ahora no",
  "screens-main.oti.review.seeWhat": "Ver lo que se envía",
  "screens-main.oti.review.appKept": "La app — lo que has guardado",
  "screens-main.oti.review.bookingsUnchecked": "Los datos — sin comprobar todavía",
  "screens-main.oti.review.bookingsWillRun": "Los datos — lo que se ejecutará",
  "screens-main.oti.noAnswer": "Korvel ha esperado a Railway y no ha recibido respuesta.",
  "screens-main.oti.stepState.pending": "sin empezar",
  "screens-main.oti.stepState.active": "en curso",
  "screens-main.oti.stepState.done": "hecho",
  "screens-main.oti.stepState.failed": "con error",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "Korvel no ha podido preparar esto.",
  "screens-main.oti.couldNotFinishSetUp": "Korvel no ha podido terminar de preparar esto.",
  "screens-main.oti.assistantSent": "{done} Lo ha enviado tu asistente.",
  "screens-main.oti.assistantSendFailed": "El envío de tu asistente a {name} no ha terminado.",
  "screens-main.oti.assistantSendFailedBecause":
    "El envío de tu asistente a {name} no ha terminado: {why}",
  "screens-main.oti.plan.title": "Lo que crearía Railway",
  "screens-main.oti.plan.checking": "Comprobando lo que crearía Railway…",
  "screens-main.oti.plan.couldNotCheck": "Korvel no ha podido comprobar lo que crearía Railway.",
  "screens-main.oti.plan.haveRead": "He leído lo que ha dicho Railway arriba.",
  "screens-main.oti.plan.continue": "Continuar y prepararlo",
  "screens-main.oti.working": "Un momento…",
  "screens-main.oti.trySetUpAgain": "Volver a intentar prepararlo",
  "screens-main.oti.tryAgain": "Reintentar",
  "screens-main.oti.title": "En internet",
  "screens-main.oti.leftToRight": "Tu app avanza de izquierda a derecha.",
  "screens-main.oti.connect": "Conectar Railway",
  "screens-main.oti.checkingConnected": "Comprobando si Railway está conectado…",
  "screens-main.oti.connectedNothingMade":
    "Railway está conectado. Todavía no se ha creado nada para esta app.",
  "screens-main.oti.connectedHalfMade":
    "Railway está conectado. La creación de Dev y Live para esta app empezó, pero no terminó. Korvel sigue desde donde se quedó.",
  "screens-main.oti.checkingReady": "Comprobando si esta app está lista para Dev y Live…",
  "screens-main.oti.setUp": "Preparar Dev y Live",
  "screens-main.oti.checkingPlaces": "Comprobando Dev y Live…",
  "screens-main.oti.setUpAgain": "Volver a prepararlo",
  "screens-main.oti.copied": "Copiado.",
  "screens-main.oti.couldNotCopy":
    "Korvel no ha podido copiarlo. Puedes seleccionar la dirección de arriba y copiarla tú.",
  "screens-main.oti.copy": "Copiar",
  "screens-main.oti.visit": "Visitar",
});
