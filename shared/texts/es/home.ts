/*
 * Supplies the Spanish wording for the home area, as a function that builds the whole table when
 * called. The English table is imported only as a type, so it sets the keys and the kind of each
 * entry without being loaded at run time from here. The compiler therefore rejects a missing key,
 * an unknown key, or a plain string where English has plural forms. Names in braces, such as
 * {count} or {error}, are left unfilled in the returned texts. Several entries are pieces of a
 * sentence that fit into the braces of another entry, so their wording has to agree across keys.
 */
import type { en } from "../en/home";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new table. The type checks keys and kinds but not the text, so a misspelt
 * {code} still compiles; keep brace names exactly as in English. Pieces must fit their frame:
 * "home.request.fix.start" with a {ran} of 'el script "dev"' and a {how} of "la app se ha detenido
 * con un error" reads as one sentence, which is why those pieces start in lower case and lack a
 * full stop. "home.asked.times" instead puts {asked} first, so the "home.asked" sentences keep
 * theirs. Texts quoting «Iniciar mi app» or «Usar otro puerto» must change together with the
 * "home.header" labels.
 */
export const es = (): TranslationOf<typeof en> => ({
  "home.request.purpose":
    "Por favor, anota para qué sirve esta app y quién la usa, como propósito en {notes}. Sigue {skill} y escribe solo lo que sepas que es cierto.",
  "home.request.needsPython":
    "Mi app es una app de Python y Korvel dice que este ordenador no tiene Python 3.10 o posterior. Por favor, comprueba qué python3 encuentra mi shell de inicio de sesión y después explícame paso a paso cómo puedo instalar yo Python 3.10 o posterior (por ejemplo, desde python.org o con Homebrew). No lo instales sin preguntarme y dime cuándo debería verlo Korvel.",
  "home.request.needsPython.win":
    "Mi app es una app de Python y Korvel dice que este ordenador no tiene Python 3.10 o posterior. Por favor, comprueba qué Python encuentran el lanzador py y PowerShell y después explícame paso a paso cómo puedo instalar yo Python 3.10 o posterior (por ejemplo, desde python.org, marcando la casilla del instalador que permite a otros programas encontrar python.exe). No lo instales sin preguntarme y dime cuándo debería verlo Korvel.",
  "home.request.fix.packages":
    "No se han podido preparar los paquetes de mi app: la instalación se ha detenido con un error (código de salida {code}). Por favor, ejecútala tú para ver el error completo, busca la causa, arréglala en este proyecto y avísame cuando pueda volver a intentarlo.",
  "home.request.fix.start": "Mi app no se ha iniciado: Korvel ha ejecutado {ran} y {how}.",
  "home.request.fix.hasRun": "Mi app se ha detenido: Korvel ha ejecutado {ran} y {how}.",
  "home.request.fix.ranScript": 'el script "{script}"',
  "home.request.fix.ranPython": "la línea web: del Procfile",
  "home.request.fix.howCrashed": "la app se ha cerrado de golpe (código de salida {code})",
  "home.request.fix.howZero":
    "la app se ha detenido sola antes de estar en marcha (código de salida 0)",
  "home.request.fix.howZeroAfterRun": "la app se ha detenido sola (código de salida 0)",
  "home.request.fix.howError": "la app se ha detenido con un error",
  "home.request.fix.howErrorCode": "la app se ha detenido con un error (código de salida {code})",
  "home.request.fix.said": 'Lo último que ha mostrado es: "{line}".',
  "home.request.fix.node": "Korvel ha usado Node {version}, así que usa tú también esa versión.",
  "home.request.fix.pleaseScript":
    "Por favor, ejecuta tú el mismo script para ver el error completo, busca la causa, arréglala en este proyecto y avísame cuando la app se inicie.",
  "home.request.fix.pleaseLine":
    "Por favor, ejecuta tú la misma línea para ver el error completo, busca la causa, arréglala en este proyecto y avísame cuando la app se inicie.",
  "home.request.fix.leaveSettings": "No cambies ajustes fuera de este proyecto, como {file}.",
  "home.trouble.heading": "Tu app se ha detenido mientras se iniciaba",
  "home.trouble.crashed":
    "Se ha cerrado de golpe antes de poder decir por qué. Tu asistente puede averiguar qué ha pasado y arreglarlo.",
  "home.trouble.stoppedOnItsOwn":
    "Se ha detenido sola antes de estar en marcha. Tu asistente puede averiguar qué ha pasado y arreglarlo.",
  "home.trouble.hasRun.heading": "Tu app se ha detenido",
  "home.trouble.hasRun.crashed":
    "Se ha cerrado de golpe. Tu asistente puede averiguar qué ha pasado y arreglarlo.",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "Se ha detenido sola. Tu asistente puede averiguar qué ha pasado y arreglarlo.",
  "home.trouble.error":
    "Se ha detenido con un error. Tu asistente puede averiguar qué ha pasado y arreglarlo.",
  "home.trouble.lacksPackages": "Necesita paquetes que aún no están en este ordenador.",
  "home.trouble.claudeStarting":
    "Claude se está iniciando con tu petición. Si te pide confirmar que confías en esta carpeta, di que sí.",
  "home.trouble.asked":
    "Petición enviada. Tu asistente está en ello: pulsa «Iniciar mi app» cuando te diga que está arreglado.",
  "home.trouble.startClaude": "Iniciar Claude y pedirle que lo arregle",
  "home.trouble.askAssistant": "Pedir a tu asistente que lo arregle",
  "home.trouble.showPrinted": "Ver lo que ha mostrado",
  "home.trouble.hidePrinted": "Ocultar lo que ha mostrado",
  "home.trouble.printedNothing": "No ha mostrado nada.",
  "home.needsPython.body":
    "Korvel no instala Python. Tu asistente puede explicarte paso a paso cómo conseguirlo.",
  "home.needsPython.ask": "Preguntar a tu asistente cómo conseguirlo",
  "home.needsPython.startClaude": "Iniciar Claude y preguntarle cómo conseguirlo",
  "home.needsPython.couldNotReach": "Korvel no ha podido comunicarse con tu asistente: {error}",
  "home.scaffold.refusedOne":
    "Korvel no ha tocado {names}: ese nombre de tu carpeta es de otra carpeta o lleva a otro lugar de este ordenador.",
  "home.scaffold.refusedMany":
    "Korvel no ha tocado {names}: esos nombres de tu carpeta son de otras carpetas o llevan a otro lugar de este ordenador.",
  "home.scaffold.upToDate": "Las instrucciones de tu asistente ya estaban aquí y están al día.",
  "home.scaffold.refreshed":
    "Korvel ha puesto al día las instrucciones de tu asistente (archivos: {count}).",
  "home.scaffold.added":
    "Korvel ha añadido una carpeta de instrucciones para tu asistente (archivos: {count}). Lo que cambies en ella se respeta.",
  "home.scaffold.failed": "Korvel no ha podido añadir su carpeta de instrucciones: {error}",
  "home.status.running": "En marcha en este ordenador",
  "home.status.starting": "Iniciando…",
  "home.status.silent": "No responde",
  "home.status.stopped": "Detenida",
  "home.status.checking": "Revisando esta carpeta…",
  "home.status.nothingBuilt": "Todavía no hay nada creado",
  "home.status.notRunning": "Sin iniciar",
  "home.status.needsPython": "Necesita Python",
  "home.status.notSetUp": "Sin preparar",
  "home.status.notReady": "Todavía no se puede iniciar",
  "home.pill.unfold": "Hay más información sobre esto. Pulsa para verla.",
  "home.pill.fold": "Pulsa para volver a ocultarla.",
  "home.header.stop": "Detener",
  "home.header.start": "Iniciar mi app",
  "home.header.open": "Abrir en tu navegador",
  "home.header.differentPort": "Usar otro puerto",
  "home.header.short.start": "Iniciar",
  "home.header.short.open": "Abrir",
  "home.header.short.stop": "Detener",
  "home.header.short.differentPort": "Cambiar puerto",
  "home.preview.covered.heading": "Sigue aquí, solo que no se ve",
  "home.preview.covered.body":
    "Lo que había en esta pantalla vuelve en cuanto cierres lo que tiene encima.",
  "home.preview.box.theirApp": "Tu app",
  "home.preview.box.aPage": "La página de esta dirección",
  "home.preview.stoppedAnswering.heading": "Tu app ha dejado de responder",
  "home.preview.stoppedAnswering.body":
    "Esa dirección no ha respondido. Puede que la app se haya detenido o que se esté iniciando otra vez.",
  "home.preview.nothingAnswering.heading": "Esa dirección no responde",
  "home.preview.nothingAnswering.body":
    "Hace un momento algo respondía en la dirección de este proyecto y ha dejado de hacerlo. No lo inició Korvel, así que no puede volver a ponerlo en marcha.",
  "home.preview.waitingApp.heading": "Esperando a que responda tu app",
  "home.preview.waitingApp.body":
    "Hay algo en esa dirección, pero todavía no ha enviado ninguna página. Korvel sigue preguntando.",
  "home.preview.waitingPage.heading": "Esperando una página de esa dirección",
  "home.preview.waitingPage.body":
    "Algo en este ordenador ocupa el puerto de este proyecto, pero no ha enviado ninguna página. No lo inició Korvel.",
  "home.preview.starting.heading": "Iniciando tu app",
  "home.preview.starting.body": "Aparecerá aquí en cuanto diga en qué dirección está.",
  "home.preview.nothingToStart.heading": "Aquí no hay nada que iniciar",
  "home.preview.nothingToStart.body":
    "Korvel ya no encuentra en esta carpeta nada que pueda poner en marcha. No se perdió nada cuando tu app se detuvo.",
  "home.preview.somethingAnswering.heading": "Tu app no está en marcha, pero algo responde",
  "home.preview.somethingAnswering.body":
    "No lo inició Korvel, así que arriba te ofrece «Usar otro puerto». No se perdió nada cuando tu app se detuvo.",
  "home.preview.portTaken.body":
    "No lo inició Korvel, así que arriba te ofrece «Usar otro puerto».",
  "home.preview.notRunning.heading": "Tu app no está en marcha",
  "home.preview.notRunning.body":
    "Pulsa «Iniciar mi app», arriba, para volver a verla en esta pantalla. No se perdió nada cuando se detuvo.",
  "home.preview.empty.heading": "Tu app aparecerá aquí",
  "home.preview.empty.body":
    "Cuéntale a tu asistente, con tus palabras, para qué es tu app. Tu asistente la crea y tú miras. No se instala nada en este ordenador sin preguntar.",
  "home.preview.example.booking": "Una página de reservas para mi barbería",
  "home.preview.example.jobs": "Una lista de trabajos que pueda ir marcando",
  "home.preview.example.quote": "Una calculadora de presupuestos",
  "home.preview.example.signup": "Un formulario de inscripción que me avise por correo",
  "home.tryAgain": "Reintentar",
  "home.progress.none": "Ninguno de los {total} pasos está hecho todavía",
  "home.progress.all": "Los {total} pasos están hechos",
  "home.progress.some": "Pasos hechos: {done} de {total}",
  "home.checklist.computer.title": "Prepara este ordenador",
  "home.checklist.purpose.title": "Di para qué es tu app",
  "home.checklist.build.title": "Crea tu primera pantalla",
  "home.checklist.pattern.title": "Sigue el patrón de Korvel",
  "home.checklist.run.title": "Pon en marcha tu app",
  "home.checklist.data.title": "Añade un lugar para guardar datos",
  "home.checklist.dev.title": "Envía tu app a Dev",
  "home.checklist.live.title": "Envía tu app a Live",
  "home.checklist.computer.unknown": "Korvel no ha podido comprobar lo que tiene este ordenador.",
  "home.checklist.purpose.unknown":
    "Korvel no ha podido leer lo que tu asistente ha anotado sobre tu app.",
  "home.checklist.build.unknown": "Korvel no ha podido mirar qué hay en esta carpeta.",
  "home.checklist.pattern.unknown": "Korvel no ha podido comprobar cómo está hecha tu app.",
  "home.checklist.run.unknown": "Korvel no ha podido saber si tu app está en marcha.",
  "home.checklist.data.unknown": "Korvel no ha podido buscar los datos que guarda tu app.",
  "home.checklist.dev.unknown": "Korvel no ha podido comprobar qué hay en Dev.",
  "home.checklist.live.unknown": "Korvel no ha podido comprobar qué hay en Live.",
  "home.checklist.computer.checking": "Korvel está comprobando lo que ya tiene este ordenador.",
  "home.checklist.purpose.checking":
    "Korvel está comprobando si tu asistente ha anotado para qué es tu app.",
  "home.checklist.build.checking": "Korvel está comprobando si ya hay una app aquí.",
  "home.checklist.pattern.checking": "Korvel está comprobando cómo está hecha tu app.",
  "home.checklist.run.checking": "Korvel está comprobando si tu app está en marcha.",
  "home.checklist.data.checking": "Korvel está comprobando si tu app ya guarda datos.",
  "home.checklist.dev.checking": "Korvel está comprobando qué hay en Dev.",
  "home.checklist.live.checking": "Korvel está comprobando qué hay en Live.",
  "home.checklist.computer.done":
    "Este ordenador tiene lo que tu app necesita. No hay que instalar nada más.",
  "home.checklist.purpose.done": "Tu asistente ha anotado para qué es tu app y quién la usará.",
  "home.checklist.build.done": "Tu app ya tiene su primera pantalla.",
  "home.checklist.pattern.done":
    "Tu app está hecha de forma que Korvel puede ponerla en marcha, guardar sus datos y enviarla a Dev y Live.",
  "home.checklist.run.done": "Tu app ya ha funcionado en este ordenador.",
  "home.checklist.data.done": "Tu app tiene dónde guardar lo que recuerda.",
  "home.checklist.dev.done": "Tu app está en Dev, para ti y para quienes te ayudan.",
  "home.checklist.live.done": "Tu app está en Live y tus clientes pueden usarla.",
  "home.checklist.computer.todo":
    "Korvel descarga el único programa que toda app necesita y lo guarda solo para su propio uso.",
  "home.checklist.purpose.todo": "Cuéntale a tu asistente para qué es tu app y quién la usará.",
  "home.checklist.build.todo": "Pide a tu asistente la primera pantalla de tu app.",
  "home.checklist.pattern.todo":
    "Korvel necesita que tu app siga su patrón para poder guardar datos y enviarla a Dev y Live.",
  "home.checklist.run.todo": "Mira cómo funciona en este ordenador antes que nadie.",
  "home.checklist.data.todo":
    "Clientes, reservas, trabajos: lo que tu app necesite recordar. Pídeselo a tu asistente.",
  "home.checklist.dev.todo":
    "Mírala en internet con quienes te ayudan, antes que tus clientes. Envíala desde «En internet».",
  "home.checklist.live.todo":
    "La versión que usan tus clientes. Recibe lo que hay en Dev, desde «En internet».",
  "home.setup.working": "Preparando…",
  "home.setup.starting": "Korvel está empezando.",
  "home.setup.couldNotAsk":
    "Korvel no ha podido comprobarlo en este ordenador. No ha cambiado nada en él y a tu app no le pasa nada.",
  "home.setup.git.offer":
    "Tu app puede funcionar en este ordenador. Todavía falta Git, el programa gratuito con el que Korvel guarda tus puntos de restauración. Korvel puede pedírselo a este Mac: tu Mac mostrará una ventana suya y, si la aceptas, lo descargará.",
  "home.setup.git.offer.win":
    "Tu app puede funcionar en este ordenador. Todavía falta Git, el programa gratuito con el que Korvel guarda tus puntos de restauración. Korvel puede instalarlo por ti con winget, el instalador que Windows ya incluye: puede que Windows te pida permiso en una ventana suya y, si lo aceptas, Git se instalará.",
  "home.setup.git.notOursToFetch":
    "Tu app puede funcionar en este ordenador. Falta Git, el programa gratuito con el que Korvel guarda tus puntos de restauración, y Korvel no puede descargarlo en este tipo de ordenador.",
  "home.setup.git.notOursToFetch.win":
    "Tu app puede funcionar en este ordenador. Falta Git, el programa gratuito con el que Korvel guarda tus puntos de restauración, y este PC no tiene winget, el instalador al que Korvel se lo pediría. Descarga Git de git-scm.com con el botón de abajo y después vuelve aquí.",
  "home.setup.git.unknown":
    "Korvel no ha podido averiguar si este ordenador tiene Git, así que no te dirá ni que sí ni que no.",
  "home.setup.git.asking":
    "Korvel ha pedido Git a este Mac. En un momento, tu Mac mostrará una ventana. Es de tu Mac, no de Korvel, y la descarga empieza cuando la aceptas.",
  "home.setup.git.asking.win":
    "Korvel ha pedido a Windows que instale Git. Puede que Windows muestre una ventana para pedirte permiso. Es de Windows, no de Korvel, y la instalación solo termina si la aceptas. Puede tardar unos minutos.",
  "home.setup.git.arrived":
    "Git ya está aquí. Korvel no se ha conformado con la palabra de tu Mac: ha ejecutado Git y ha obtenido respuesta, así que a partir de ahora tu trabajo se puede guardar.",
  "home.setup.git.arrived.win":
    "Git ya está aquí. Korvel no se ha conformado con la palabra del instalador: ha ejecutado Git y ha obtenido respuesta, así que a partir de ahora tu trabajo se puede guardar.",
  "home.setup.git.notFinished":
    "Korvel lo ha pedido, ha vuelto a mirar y Git sigue sin funcionar aquí. Puede que tu Mac no haya terminado. Korvel no llega a saber qué ha pasado con esa ventana, así que no te dirá que ha funcionado.",
  "home.setup.git.notFinished.win":
    "Korvel lo ha pedido, ha vuelto a mirar y Git sigue sin funcionar aquí. Puede que la instalación no haya terminado o que se haya cerrado la ventana del permiso. Korvel no te dirá que ha funcionado hasta que Git responda.",
  "home.setup.git.couldNotAsk":
    "Korvel no ha podido pedir Git a este Mac, así que no ha aparecido nada en tu pantalla.",
  "home.setup.git.couldNotAsk.win":
    "Korvel no ha podido pedir a Windows que instale Git, así que no se ha instalado nada. También puedes descargar Git de git-scm.com.",
  "home.setup.git.wasAlreadyHere":
    "Git ya estaba en este ordenador. Korvel lo ha comprobado antes de pedirlo, así que no ha aparecido nada en tu pantalla.",
  "home.setup.git.noGitBash":
    "Este ordenador tiene Git, pero no Git Bash, la ventana que viene con Git para Windows y en la que Korvel ejecuta tu asistente. Se añade al instalar Git para Windows: descárgalo con el botón de abajo y después vuelve aquí.",
  "home.setup.git.andParts":
    "Tu app puede funcionar en este ordenador. Todavía faltan dos cosas: Git, con el que Korvel guarda tus puntos de restauración, y los componentes de tu app.",
  "home.setup.partsMissing":
    "Tu app puede funcionar en este ordenador. Todavía faltan los componentes de tu app; el botón de abajo los descarga.",
  "home.setup.python.needed":
    "Esta app funciona con Python 3.10 o posterior, y este ordenador todavía no lo tiene. Korvel no instala Python; tu asistente puede explicarte cómo conseguirlo.",
  "home.setup.packages.offer":
    "Python está en este ordenador. Los paquetes de esta app todavía no están preparados. Korvel puede prepararlos dentro de la carpeta de la app, sin cambiar nada más en este ordenador.",
  "home.setup.packages.settingUp":
    "Korvel está preparando los paquetes de esta app. En la pestaña «Preparación» puedes ver lo que hace.",
  "home.setup.python.ready":
    "Listo. Python está en este ordenador y los paquetes de esta app están preparados.",
  "home.setup.button.setThisUp": "Prepáralo por mí",
  "home.setup.button.getGit": "Descargar Git",
  "home.setup.button.getGit.win": "Instalar Git",
  "home.setup.button.gitDownload": "Abrir la página de descarga de Git",
  "home.setup.button.newerCopy": "Preparar una copia más nueva",
  "home.setup.button.setUpAgain": "Volver a prepararlo",
  "home.setup.button.lookAgain": "Volver a mirar",
  "home.setup.checking":
    "Korvel está mirando lo que ya tiene este ordenador. La primera vez tarda un momento.",
  "home.setup.theirsReady":
    "Listo. Este ordenador ya tiene lo que tu app necesita para funcionar (se llama Node, versión {version}), así que Korvel no tiene que descargar nada.",
  "home.setup.oursReady":
    "Listo. Korvel tiene su propia copia de ese programa (Node {version}). No has tenido que instalar nada y no ha cambiado nada más en este ordenador.",
  "home.setup.theirsTooOld":
    "Este ordenador tiene una versión antigua del programa con el que funciona tu app (Node {version}). Las apps de hoy esperan la {minimum} o una posterior. Korvel puede tener su propia copia más nueva, que solo se usa dentro de Korvel, y dejar lo que ya tienes exactamente como está.",
  "home.setup.none":
    "Todavía no está preparado. Casi todo el mundo empieza así y no hay ningún problema. Tu app necesita un programa gratuito para poder funcionar, y Korvel puede descargarlo y guardarlo aparte.",
  "home.setup.theirsUnreadable":
    "Algo en este ordenador ha respondido cuando Korvel ha preguntado con qué funciona tu app, pero no ha dicho qué versión es. Korvel no va a adivinarla.",
  "home.setup.oursUnreadable":
    "La copia de Korvel está en este ordenador, pero no ha respondido cuando Korvel le ha preguntado qué es. Korvel no la dará por buena. Lo más seguro es volver a prepararla.",
  "home.setup.downloadingSoFar":
    "Korvel lo está descargando de nodejs.org: {received} hasta ahora. Esta es la parte lenta; el archivo ocupa unos 50\u00a0MB.",
  "home.setup.downloadingOf":
    "Korvel lo está descargando de nodejs.org: {received} de {total}. Esta es la parte lenta.",
  "home.setup.verifying":
    "Korvel está comprobando, byte a byte, que el archivo recibido es el oficial, con la lista que publica nodejs.org. Todavía no se ha abierto ni ejecutado nada.",
  "home.setup.unpacking":
    "El archivo es el correcto. Korvel lo está colocando en una carpeta que solo usa Korvel.",
  "home.setup.alreadyRunning": "Esto ya está en curso, así que Korvel no lo empezará otra vez.",
  "home.setup.checksumFailed":
    "El archivo recibido no es el que publicó nodejs.org: su huella no coincide. Korvel lo ha borrado y no ha preparado nada. No se ha abierto ni ejecutado nada de ese archivo.",
  "home.setup.checksumMissing":
    "nodejs.org no ha publicado la huella del archivo que pidió Korvel, así que no había forma de comprobar que fuera el correcto. Korvel ha preferido parar antes que abrir algo que no podía verificar.",
  "home.setup.notAnArchive":
    "Ha llegado una página web en lugar del archivo. Ocurre con el wifi de hoteles, aeropuertos y algunas oficinas: retienen la conexión y muestran antes una página de acceso. Inicia sesión en la red e inténtalo de nuevo.",
  "home.setup.archiveUnreadable":
    "La huella del archivo era la oficial, pero Korvel no ha podido entender lo que había dentro. No ha preparado nada, para no dejarte con media copia.",
  "home.setup.unsafeArchive":
    "El archivo contenía algo que se habría escrito fuera de la carpeta de Korvel, así que Korvel lo ha rechazado y no ha preparado nada. Esto no ocurre con un archivo auténtico de nodejs.org.",
  "home.setup.redirectedAway":
    "A mitad de la descarga, la conexión se ha desviado a un sitio que no es nodejs.org. Korvel solo acepta este archivo de allí, así que ha parado. En la red de una oficina o un centro educativo, puede que algo intermedio esté modificando las conexiones.",
  "home.setup.networkFailed":
    "La conexión se ha cortado antes de que llegara todo el archivo. No ha cambiado nada en este ordenador. Comprueba la conexión a internet e inténtalo de nuevo.",
  "home.setup.versionUnavailable":
    "nodejs.org no publica la versión que pide esta app, así que no había nada que descargar. No ha cambiado nada en este ordenador.",
  "home.setup.diskFull":
    "Este ordenador se ha quedado sin espacio mientras se guardaba el archivo. Hacen falta unos 250\u00a0MB libres. Korvel ha borrado lo que ya había escrito.",
  "home.setup.diskNotWritable":
    "Korvel no ha tenido permiso para escribir en su propia carpeta de este ordenador. Suele deberse a un ajuste de permisos o a un disco de solo lectura.",
  "home.setup.unsupported.windows":
    "Korvel todavía no puede preparar esto por ti en Windows: el archivo que ofrece nodejs.org está empaquetado de una forma que Korvel no puede abrir. Si instalas una copia por tu cuenta, Korvel la usará sin problema.",
  "home.setup.unsupported.mac":
    "Korvel todavía no puede preparar esto por ti en este Mac: el archivo que ofrece nodejs.org está empaquetado de una forma que Korvel no puede abrir. Si instalas una copia por tu cuenta, Korvel la usará sin problema.",
  "home.setup.unsupported.linux":
    "Korvel todavía no puede preparar esto por ti en este ordenador con Linux: el archivo que ofrece nodejs.org está empaquetado de una forma que Korvel no puede abrir. Si instalas una copia por tu cuenta, Korvel la usará sin problema.",
  "home.setup.unsupported.other":
    "Korvel todavía no puede preparar esto por ti en este tipo de ordenador: el archivo que ofrece nodejs.org está empaquetado de una forma que Korvel no puede abrir. Si instalas una copia por tu cuenta, Korvel la usará sin problema.",
  "home.setup.unknown":
    "Korvel no ha podido saber cómo ha ido, así que no te dirá que ha funcionado. No se ha añadido a este ordenador nada que Korvel pueda garantizar.",
  "home.assistant.heading": "Tu asistente",
  "home.assistant.dismiss": "Ocultar",
  "home.assistant.newSession": "Nueva sesión",
  "home.launcher.intro":
    "Elige el asistente que ya usas. Funciona aquí, con tu propia cuenta: Korvel nunca ve tu acceso ni paga lo que consumes.",
  "home.launcher.claude": "Empezar con Claude",
  "home.launcher.codex": "Empezar con Codex",
  "home.launcher.gemini": "Empezar con Gemini",
  "home.launcher.other": "Uso otro: escribiré yo el comando",
  "home.strip.noCheckpoint":
    "Korvel todavía no ha guardado ningún punto de restauración de esta carpeta",
  "home.strip.nothingChanged": "No ha cambiado nada desde tu último punto de restauración",
  "home.strip.filesChanged": {
    one: "{count} archivo cambiado desde tu último punto de restauración",
    other: "{count} archivos cambiados desde tu último punto de restauración",
  },
  "home.strip.endedOtherOpen": "Esta ha terminado · hay otra sesión abierta",
  "home.strip.noAssistant": "Ningún asistente en marcha",
  "home.strip.aSession": "Una sesión tuya",
  "home.strip.theApp": "Tu app",
  "home.strip.active": "{name} · Trabajando",
  "home.strip.quiet": "{name} · En reposo",
  "home.asked.times": "{asked} Ya van {times} veces.",
  "home.asked.screenshot": "Tu asistente ha pedido una imagen del navegador.",
  "home.asked.read": "Tu asistente ha pedido a Korvel que lea la página del navegador.",
  "home.asked.logs": "Tu asistente ha preguntado qué mensajes ha dado la página.",
  "home.asked.network": "Tu asistente ha preguntado qué ha cargado la página.",
  "home.asked.go": "Tu asistente ha pedido al navegador que abra otra página.",
  "home.asked.reload": "Tu asistente ha pedido al navegador que vuelva a cargar la página.",
  "home.asked.back": "Tu asistente ha pedido al navegador que vuelva a la página anterior.",
  "home.asked.forward": "Tu asistente ha pedido al navegador que vaya a la página siguiente.",
  "home.asked.size": "Tu asistente ha pedido a Korvel que cambie el tamaño del navegador.",
  "home.asked.click": "Tu asistente ha pedido a Korvel que pulse algo en la página.",
  "home.asked.type": "Tu asistente ha pedido a Korvel que escriba algo en la página.",
  "home.asked.eval": "Tu asistente ha pedido a Korvel que ejecute algo en la página.",
  "home.asked.tabs": "Tu asistente ha preguntado qué pestañas tiene abiertas el navegador.",
  "home.asked.tab-open": "Tu asistente ha pedido al navegador que abra una pestaña nueva.",
  "home.asked.tab": "Tu asistente ha pedido al navegador que muestre otra pestaña.",
  "home.asked.tab-close": "Tu asistente ha pedido al navegador que cierre una pestaña.",
  "home.asked.tables": "Tu asistente ha preguntado qué ha guardado tu app.",
  "home.asked.table": "Tu asistente ha pedido a Korvel que abra una de las tablas de tu app.",
  "home.asked.sql":
    "Tu asistente ha pedido a Korvel que escriba algo en «Avanzado». No pasa nada hasta que se ejecute.",
  "home.asked.run":
    "Tu asistente ha pedido a Korvel que ejecute lo que hay en «Avanzado». Eso puede cambiar o borrar lo que tu app ha guardado.",
  "home.asked.safecopy":
    "Tu asistente ha pedido a Korvel que haga una copia de tu trabajo para probar cosas.",
  "home.asked.keep":
    "Tu asistente ha pedido a Korvel que guarde tu trabajo como un punto al que puedas volver.",
  "home.asked.changed":
    "Tu asistente ha preguntado qué ha cambiado desde el último punto que guardaste.",
  "home.asked.places": "Tu asistente ha preguntado qué hay preparado de verdad en Dev y Live.",
  "home.asked.promote-dev": "Tu asistente ha pedido a Korvel que envíe tu app a Dev.",
  "home.asked.promote-live":
    "Tu asistente ha pedido a Korvel que envíe tu app a Live, donde están tus clientes.",
  "home.asked.live-status": "Tu asistente ha preguntado si los datos de Live están abiertos.",
  "home.asked.live-open":
    "Tu asistente ha pedido a Korvel que abra los datos de Live, donde están tus clientes. Korvel los cierra cuando dejan de usarse.",
  "home.asked.live-close": "Tu asistente ha pedido a Korvel que vuelva a cerrar los datos de Live.",
  "home.asked.sentWhere": "Tu asistente ha preguntado qué se ha enviado a Dev y Live.",
  "home.asked.save": "Tu asistente ha pedido a Korvel que guarde el trabajo como una versión.",
  "home.asked.versions": "Tu asistente ha pedido la lista de versiones.",
  "home.asked.go-back": "Tu asistente ha pedido a Korvel que vuelva a una versión anterior.",
  "home.asked.filter": "Tu asistente ha pedido a Korvel que filtre la tabla en «Tus datos».",
  "home.asked.team-status": "Tu asistente ha preguntado cómo va esta app con tu equipo en GitHub.",
  "home.asked.branches": "Tu asistente ha pedido la lista de ramas.",
  "home.asked.sync": "Tu asistente ha pedido a Korvel que sincronice esta rama con GitHub.",
  "home.asked.branch": "Tu asistente ha pedido a Korvel que empiece una rama nueva.",
  "home.asked.switch": "Tu asistente ha pedido a Korvel que cambie a otra rama.",
  "home.asked.move-to-branch":
    "Tu asistente ha pedido a Korvel que mueva tus versiones a una rama nueva.",
  "home.asked.pr": "Tu asistente ha pedido a Korvel que cree una pull request en GitHub.",
  "home.asked.pr-status": "Tu asistente ha preguntado cómo va la pull request.",
  "home.asked.merge-pr": "Tu asistente ha pedido a GitHub que fusione la pull request.",
  "home.asked.merge-done": "Tu asistente ha pedido a Korvel que termine la fusión, ya arreglada.",
  "home.asked.merge-abort": "Tu asistente ha pedido a Korvel que cancele la fusión.",
  "home.asked.pr-draft":
    "Tu asistente ha pedido a Korvel que rellene la pull request para que tú la revises.",
  "home.asked.put-on-github":
    "Tu asistente ha pedido a Korvel que ponga esta app en GitHub, como app privada.",
  "home.asked.pattern": "Tu asistente ha preguntado si esta app sigue el patrón de Korvel.",
  "home.wizard.github.title": "Conectar GitHub",
  "home.wizard.github.whatFor":
    "Guarda todas las versiones de tu código para que no se pierda nada.",
  "home.wizard.github.linkLabel": "Abrir la página de tokens de GitHub",
  "home.wizard.github.instructions":
    "Haz clic en «Generate new token», marca «repo» y «read:user» y copia el token.",
  "home.wizard.railway.title": "Conectar Railway",
  "home.wizard.railway.whatFor": "Donde funciona tu app, en Dev y Live.",
  "home.wizard.railway.linkLabel": "Abrir la página de claves de Railway",
  "home.wizard.railway.instructions": "Crea allí una clave nueva y cópiala.",
  "home.wizard.more": "Qué puede hacer Korvel con {name}",
  "home.wizard.pasteToken": "Pega aquí tu token",
  "home.wizard.pasteKey": "Pega aquí tu clave",
  "home.wizard.pasteAria": "Pégalo aquí",
  "home.wizard.checking": "Comprobando…",
  "home.wizard.connect": "Conectar",
  "home.wizard.device.open": "Abre GitHub",
  "home.wizard.device.enter": "{open} e introduce {code}",
  "home.wizard.device.waiting": "Esperando a que lo apruebes…",
  "home.wizard.signIn": "Iniciar sesión con GitHub",
  "home.wizard.orPaste": "O pega un token de GitHub",
  "home.wizard.encrypted": "Se guarda cifrado en este ordenador.",
  "home.wizard.cannotRead": "Korvel no puede leer sus conexiones guardadas: {error}",
  "home.wizard.loading": "Cargando…",
  "home.wizard.allConnected": "Todo conectado.",
  "home.wizard.step": "Paso {n} de {total}",
  "home.wizard.back": "Atrás",
  "home.wizard.skip": "No lo uso",
  "home.wizard.skipFinish": "No lo uso — terminar",
  "home.can.github.will":
    "Korvel lee el historial de tu app y la lista de lo que tienes en GitHub. A petición tuya o de tu asistente, también pone allí tu app, envía tus versiones y crea y fusiona pull requests.",
  "home.can.github.wont":
    "No envía a GitHub nada que no se le haya pedido y nunca borra allí apps ni ramas.",
  "home.can.railway.will":
    "Korvel puede crear un proyecto de Railway por ti, crear Dev y Live dentro, poner allí tu app cuando se lo pidas y dar a los datos de Dev una dirección pública para poder mostrártelos. Los de Live solo se abren mientras los miras.",
  "home.can.railway.wont":
    "Lo único que quita de tu cuenta de Railway es la dirección pública que abrió para Live, cuando has terminado con ella. Nunca pide a Railway que borre nada más.",
});
