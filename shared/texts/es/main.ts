/*
 * Supplies the Spanish wording for messages under "main.", covering git versions, app start-up,
 * the pattern checks, GitHub syncing, Railway set-up and sending to Dev and Live. It is a flat
 * table of dotted keys to plain strings, with no lookup, plural handling or substitution done
 * here. Names in braces such as {file} or {label} stay in the returned text, so whoever reads an
 * entry has to fill them in. Some entries are pieces that slot into others, so a change to one can
 * break the grammar of the sentence around it. Both imports are type-only and vanish at build
 * time, so loading this table doesn't load the English one.
 */
import type { en } from "../en/main";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a fresh object. Keep keys and brace names exactly as they are when rewording;
 * only the Spanish around them is free to change. A placeholder may occur twice in one string, as
 * {label} does in "main.provider.hint.5xx", so filling just the first leaves a raw brace. Where
 * ".win" and ".linux" variants exist, the unsuffixed key says "este Mac", so edit all three
 * together. The sendFix texts write {place}{which} with no space between, so the version fragment
 * starts with its own: "Dev" and version "7" give `Dev (versión "7")`, while an empty {which}
 * leaves no double space.
 */
export const es = (): TranslationOf<typeof en> => ({
  "main.sql.empty": "La consulta está vacía",
  "main.sql.oneStatement": "Solo se puede enviar una instrucción a la vez",
  "main.sql.selectOnly": "Korvel solo lee: únicamente se permiten consultas SELECT y WITH",
  "main.sql.writeKeyword": "Korvel solo lee: esta consulta contiene una palabra que modifica datos",
  "main.git.notInstalled": "Parece que Git no está instalado en este ordenador.",
  "main.git.strangeFile":
    "Korvel no toca las versiones de esta carpeta: «{file}» no está como lo deja git y podría llevar a otros archivos de este ordenador. La app se puede seguir iniciando.",
  "main.git.anotherAccount":
    "Las versiones de esta app irían a «{folder}», donde pertenecen a otra cuenta de este ordenador. Mueve la app a una carpeta tuya y Korvel guardará allí sus versiones.",
  "main.git.anotherHistory":
    "Según esta carpeta, sus versiones están en «{folder}», pero las versiones que hay allí no son suyas. Korvel no toca ninguna de las dos. Para empezar de nuevo aquí, borra el archivo «.git» de esta carpeta.",
  "main.git.laidOutLikeGit":
    "«{folder}» está organizada como un almacén de git y no como una app, así que Korvel no guarda versiones de ella.",
  "main.probe.programsUnreadable":
    "Korvel no ha podido leer la lista de programas instalados en este ordenador.",
  "main.vault.noEncryption":
    "El cifrado del sistema no está disponible; no se guardarán tus datos de acceso",
  "main.vault.unreadable":
    "Korvel no puede abrir tus conexiones guardadas. En Ajustes verás por qué y podrás borrarlas.",
  "main.vault.needsVisualCpp":
    "A este PC le falta un componente que Korvel necesita para guardar tu sesión de forma segura. Abre un terminal, ejecuta este comando y vuelve a intentarlo: {command}",
  "main.vault.locked":
    "Korvel no puede leer ahora tus conexiones guardadas, porque el llavero que las protege no se ha abierto. Inténtalo de nuevo y escribe su contraseña si se te pide.",
  "main.leadsElsewhere":
    "«{name}», en esta carpeta, lleva a otro lugar de este ordenador o no es lo que Korvel necesita ahí. Pide a tu asistente que ponga en su lugar un archivo o una carpeta normal e inténtalo de nuevo.",
  "main.noRoom":
    "No hay espacio suficiente en el disco para esto. Libera espacio e inténtalo de nuevo.",
  "main.notWritable":
    "Ahí no se puede cambiar nada: la carpeta o su disco están protegidos contra escritura.",
  "main.assistant.notFound":
    "Korvel no ha encontrado {name} en este ordenador. Instálalo primero o elige otro asistente.",
  "main.move.button.move": "Mover a Aplicaciones",
  "main.move.button.notNow": "Ahora no",
  "main.move.message": "¿Mover Korvel a tu carpeta Aplicaciones?",
  "main.move.detail": "Korvel solo puede actualizarse desde allí. Volverá a abrirse enseguida.",
  "main.start.newVersion":
    "Korvel {version} se está abriendo por primera vez. Puede tardar un momento.",
  "main.start.cannotSave":
    "Korvel no ha podido iniciarse porque no puede guardar nada en {folder}: el disco está lleno o no se puede escribir en la carpeta.",
  "main.python.needs": "Esta app necesita Python 3.10 o posterior en este ordenador.",
  "main.python.needsSentence":
    "{needs} Korvel no instala Python; tu asistente puede explicarte cómo conseguirlo.",
  "main.run.pythonPackagesMissing":
    "Los paquetes de esta app todavía no están preparados en este ordenador. Pulsa «Prepáralo por mí» en «Prepara este ordenador» y después vuelve a iniciarla.",
  "main.run.pythonCannotStart":
    "Korvel no ha podido iniciar esta app porque todavía no dice cómo iniciarse en el puerto que Korvel le da. El paso del patrón de Korvel dice qué falta.",
  "main.run.pythonNoPort":
    "Korvel no ha encontrado ningún puerto libre en este ordenador para esta app, así que no la ha iniciado. Cierra algo que no estés usando e inténtalo de nuevo.",
  "main.noSuchProject": "Korvel ya no encuentra este proyecto en su lista.",
  "main.scaffold.folderGone":
    "La carpeta {folder} ya no está en este ordenador; puede que se haya movido, renombrado o borrado.",
  "main.ipc.notAProject":
    "Korvel solo mira dentro de las carpetas que has añadido como proyecto, y esta no es una de ellas.",
  "main.ipc.start.folderGone":
    "Korvel no ha podido iniciar esta app. La carpeta {folder} ya no está en este ordenador; puede que se haya movido, renombrado o borrado.",
  "main.ipc.start.noPackageFile":
    "Korvel no ha podido iniciar esta app porque en esta carpeta ya no hay ningún package.json. Es el archivo que dice cómo se inicia una app.",
  "main.ipc.start.packageUnreadable":
    "Korvel no ha podido iniciar esta app porque no ha podido leer su package.json como archivo de ajustes. Algo ha escrito en él contenido que no es JSON válido.",
  "main.ipc.start.noScripts":
    "Korvel no ha podido iniciar esta app porque su package.json ya no indica ninguna forma de iniciarla.",
  "main.ipc.start.noRunnable":
    "Korvel no ha podido iniciar esta app porque su package.json no tiene ningún script que Korvel pueda ejecutar.",
  "main.ipc.start.procfile":
    "Esta app se inicia desde la línea {line} de su Procfile, no desde algo llamado {script}.",
  "main.ipc.railwayWhichProject":
    "Korvel necesita saber a qué proyecto pertenece esta conexión con Railway.",
  "main.ipc.session.folderGone":
    "Korvel no ha podido abrir una sesión aquí. La carpeta {folder} ya no está en este ordenador; puede que se haya movido, renombrado o borrado.",
  "main.ipc.session.notAFolder":
    "Korvel no ha podido abrir una sesión aquí. {folder} es un archivo, no una carpeta.",
  "main.ipc.railwayNeedsProject": "Korvel necesita un proyecto abierto al que conectar Railway.",
  "main.ipc.tokenRefused":
    "{provider} no ha aceptado ese token de acceso. Comprueba que lo has copiado entero y que no está cancelado ni caducado.",
  "main.ipc.githubSignInOff":
    "El inicio de sesión con GitHub no está configurado en esta copia. Pega un token en su lugar.",
  "main.ipc.badLink": "No se ha podido abrir ese enlace porque no es una dirección web válida.",
  "main.ipc.notWebLink": "Korvel solo abre enlaces web, y ese no lo es.",
  "main.ipc.nothingToStart":
    "Korvel ya no tiene ningún proyecto con ese identificador, así que no hay nada que iniciar.",
  "main.ipc.scriptGone":
    "Este proyecto ya no tiene ningún script llamado {script}. Puede que su package.json haya cambiado desde la última vez que Korvel lo miró.",
  "main.ipc.nothingToInstall":
    "Korvel ya no tiene ningún proyecto con ese identificador, así que no hay nada que instalar.",
  "main.ipc.nothingToInstallNow": "Esta app no tiene nada que instalar ahora mismo.",
  "main.ipc.noSuchCheckpoint": "Ese punto de restauración no existe.",
  "main.store.unreadable":
    "Korvel no puede abrir tu lista de proyectos. En Ajustes verás por qué y podrás borrarla.",
  "main.store.folderInUse": "Otro proyecto ya usa esta carpeta («{folder}»): {name}",
  "main.db.binaryData": "(datos binarios, {bytes} bytes)",
  "main.pattern.unknown":
    "Korvel reconoce apps de Node y de Python. Pide a tu asistente que adapte esta app a una de las dos.",
  "main.pattern.noDbFile.ok": "No hay ningún archivo de datos guardado en el historial de la app.",
  "main.pattern.noDbFile.fail":
    "Hay un archivo de datos guardado en el historial de la app, así que se enviaría a Dev y Live.",
  "main.pattern.recognised.node": "Korvel reconoce que es una app de Node.",
  "main.pattern.recognised.python": "Korvel reconoce que es una app de Python.",
  "main.pattern.recognised.noPackageList": "Es una app de Python, y no dice qué paquetes necesita.",
  "main.pattern.recognised.fail":
    "Korvel reconoce apps de Node y de Python. Esta todavía no es ninguna de las dos.",
  "main.pattern.starts.ok": "La app dice cómo iniciarla.",
  "main.pattern.starts.fail": "La app no dice cómo iniciarla.",
  "main.pattern.starts.failOnline":
    "La app dice cómo iniciarla en este ordenador, pero no en Dev y Live.",
  "main.pattern.starts.failWindowsAnd":
    "La línea de inicio de la app une dos pasos con «&&», y Windows no puede ejecutarlo.",
  "main.pattern.starts.failWindowsHost":
    "La línea de inicio de la app usa «$HOST», que en Windows significa otra cosa.",
  "main.pattern.port.ok": "La app se inicia en el puerto que Korvel le da.",
  "main.pattern.port.notFixed": "En Dev y Live, la app no pide ningún puerto fijo.",
  "main.pattern.port.failFixed":
    "La app se inicia siempre en el mismo puerto fijo, así que Korvel no puede elegir dónde funciona.",
  "main.pattern.port.failNotGiven":
    "La app no se inicia en el puerto que Korvel le da, así que Korvel no puede elegir dónde funciona.",
  "main.pattern.runtime.nodeOk": "Korvel puede obtener el Node que esta app necesita.",
  "main.pattern.runtime.nodeFail": "Korvel todavía no tiene el Node que esta app necesita.",
  "main.pattern.runtime.pythonOk": "Este ordenador tiene Python 3.10 o posterior.",
  "main.pattern.runtime.pythonFail":
    "Este ordenador no tiene Python 3.10 o posterior. Korvel no lo instala por ti.",
  "main.pattern.databaseUrl.ok": "La app encuentra sus datos con el ajuste que Korvel le da.",
  "main.pattern.databaseUrl.fail":
    "La app no usa el ajuste que Korvel le da para saber dónde guardar sus datos.",
  "main.pattern.databaseUrl.failOtherWay": "La app no encuentra sus datos como Korvel necesita.",
  "main.pattern.localSqlite.ok": "En este ordenador, la app guarda sus datos en un archivo local.",
  "main.pattern.localSqlite.fail":
    "En este ordenador, la app no está preparada para guardar sus datos en un archivo local.",
  "main.pattern.localSqlite.failOtherWay":
    "En este ordenador, la app no guarda sus datos en un archivo local como Korvel necesita.",
  "main.pattern.migrations.ok":
    "Los cambios en la forma de guardar los datos quedan registrados paso a paso.",
  "main.pattern.migrations.fail":
    "Los cambios en la forma de guardar los datos no quedan registrados paso a paso.",
  "main.pattern.migrations.failOtherWay":
    "Los cambios en la forma de guardar los datos no quedan registrados como Korvel necesita.",
  "main.pattern.migrateCommand.ok":
    "La app tiene un único comando que aplica esos cambios registrados.",
  "main.pattern.migrateCommand.fail":
    "La app no tiene un único comando que aplique esos cambios registrados.",
  "main.pattern.migrateCommand.failOtherWay":
    "La app no aplica los cambios registrados como Korvel necesita.",
  "main.pattern.postgres.ok": "La app puede usar el almacenamiento que le dan Dev y Live.",
  "main.pattern.postgres.fail":
    "La app todavía no puede usar el almacenamiento que le dan Dev y Live.",
  "main.diff.notMadeOfWords": "Este archivo no contiene texto, así que no hay nada que mostrar.",
  "main.diff.thereWasMore": "Este archivo tenía más contenido del que Korvel muestra aquí.",
  "main.keeping.notOnASafeCopy":
    "Korvel no ha podido averiguar qué copia de tu trabajo es esta, así que no ha guardado nada.",
  "main.keeping.nothingToKeep":
    "No hay nada que guardar: no ha cambiado nada desde el último punto que guardaste.",
  "main.keeping.nameAlreadyUsed": "Ya hay una copia de tu trabajo con ese nombre.",
  "main.keeping.notAName":
    "El nombre de una copia de tu trabajo solo puede llevar minúsculas sin tilde ni ñ, números y guiones.",
  "main.keeping.noSuchCopy": "No hay ninguna copia de tu trabajo con ese nombre.",
  "main.keeping.alreadyInThatCopy": "Ya estás trabajando en esa copia de tu trabajo.",
  "main.keeping.repositoryInTheWay":
    "Esto pondría archivos donde hay una carpeta con un historial propio: {names}. Antes, cámbiale el nombre o sácala de esta carpeta.",
  "main.keeping.changedInTheWay":
    "Esto sobrescribiría trabajo que no está en ninguna versión: {files}. Antes, guárdalo o deshazlo.",
  "main.keeping.ignoredInTheWay":
    "Esto sobrescribiría un archivo que no está en ninguna versión: {files}. Antes, cámbiale el nombre o sácalo de esta carpeta.",
  "main.checkpoints.unsafeFolder":
    "Korvel no puede guardar puntos de restauración de esta carpeta de forma segura.",
  "main.checkpoints.couldNotCheck": "Korvel no ha podido comprobar si hay cambios en esta carpeta.",
  "main.checkpoints.couldNotList":
    "Korvel no ha podido leer los puntos de restauración de esta carpeta.",
  "main.checkpoints.couldNotCreate":
    "Korvel no ha podido guardar un punto de restauración de esta carpeta.",
  "main.checkpoints.couldNotPreview":
    "Korvel no ha podido averiguar qué cambiaría al volver atrás.",
  "main.checkpoints.restoreNothingChanged":
    "Korvel no ha podido volver atrás. No ha cambiado nada.",
  "main.checkpoints.restoreHalfway":
    "Korvel no ha podido terminar de volver atrás. Se ha guardado un punto de restauración con todo como estaba justo antes.",
  "main.checkpoints.nothingToRename": "No hay nada que renombrar: esta rama no se llama master.",
  "main.checkpoints.notInThisLine": "Esa versión no está en la rama en la que trabajas.",
  "main.checkpoints.alreadyLooksLikeThat": "Tu trabajo ya está exactamente como en esa versión.",
  "main.checkpoints.couldNotReadCopies":
    "Korvel no ha podido leer las copias de tu trabajo en esta carpeta.",
  "main.checkpoints.couldNotMakeCopy":
    "Korvel no ha podido hacer una copia de tu trabajo para probar cosas.",
  "main.checkpoints.couldNotMove": "Korvel no ha podido pasar tu trabajo a esa copia.",
  "main.checkpoints.couldNotKeep": "Korvel no ha podido guardar este punto.",
  "main.checkpoints.couldNotReadVersions":
    "Korvel no ha podido leer las versiones de esta carpeta.",
  "main.checkpoints.noSuchVersion": "Esa versión no existe.",
  "main.checkpoints.couldNotGoBack": "Korvel no ha podido volver a esa versión.",
  "main.checkpoints.couldNotStopTracking": "Korvel no ha podido sacar esas carpetas del historial.",
  "main.checkpoints.couldNotRename": "Korvel no ha podido cambiar el nombre de esta rama a main.",
  "main.checkpoints.couldNotKeepSave": "Korvel no ha podido guardar esto como un punto.",
  "main.checkpoints.couldNotSeeChanges":
    "Korvel no ha podido averiguar qué ha cambiado en esta carpeta.",
  "main.checkpoints.couldNotSeeVersionChanges":
    "Korvel no ha podido averiguar qué cambió en esta versión.",
  "main.checkpoints.mergeInProgress":
    "Hay una fusión en curso. Arréglala o cancélala en «Versiones» antes de guardar.",
  "main.checkpoints.renameHasRemote":
    "Esta carpeta está conectada a otra copia en línea, cuya rama también se llama master. Cambia el nombre primero allí y después aquí.",
  "main.team.teammateDataFile":
    "Las versiones de alguien de tu equipo incluyen un archivo de datos local ({files}). Korvel no lo traerá, porque sustituiría los datos de este ordenador. Pide que deje de guardarlo y después vuelve a pulsar «Sincronizar».",
  "main.team.sentVersionsHoldData":
    "Algunas versiones guardadas incluyen un archivo de datos local ({files}). Korvel no las enviará a GitHub. Pregunta a tu asistente cómo quitarlo de esas versiones.",
  "main.team.offline": "No se puede acceder a GitHub. Tu trabajo está a salvo en este Mac.",
  "main.team.offline.win": "No se puede acceder a GitHub. Tu trabajo está a salvo en este PC.",
  "main.team.offline.linux":
    "No se puede acceder a GitHub. Tu trabajo está a salvo en este ordenador.",
  "main.team.auth": "Vuelve a conectar GitHub.",
  "main.team.noAccess":
    "Tu cuenta de GitHub no puede ver esta app en GitHub. Pide a su propietario que te añada.",
  "main.team.moved":
    "GitHub ya no tiene esta app en la dirección que está puesta. Pide a tu asistente que ponga la nueva.",
  "main.team.unsafeSettings":
    "Korvel no puede sincronizar esta app de forma segura: sus ajustes piden a git que ejecute algo o que cambie su forma de conectarse.",
  "main.team.onlyGithub": "Korvel solo envía a GitHub.",
  "main.team.noMergeGoingOn": "No hay ninguna fusión que terminar.",
  "main.team.saveBeforeMerging": "Guarda tus cambios antes de traer otros.",
  "main.team.overwrittenByMerge":
    "Esta fusión sobrescribiría archivos que has cambiado: {files}. Guarda o deshaz antes esos cambios.",
  "main.team.badBranchName": "«{name}» no sirve como nombre de rama.",
  "main.team.noBranchHere": "Todavía no hay ninguna rama llamada «{name}» en este Mac.",
  "main.team.noBranchHere.win": "Todavía no hay ninguna rama llamada «{name}» en este PC.",
  "main.team.noBranchHere.linux": "Todavía no hay ninguna rama llamada «{name}» en este ordenador.",
  "main.team.noBranchOnGithub": "Todavía no hay ninguna rama llamada «{name}» en GitHub.",
  "main.team.badGithubAddress": "Esa dirección de GitHub no se puede usar.",
  "main.team.alreadyHasAddress": "Esta app ya tiene una dirección de GitHub.",
  "main.team.branchExists": "Ya hay una rama llamada «{name}».",
  "main.team.saveBeforeSwitching": "Guarda tus cambios antes de cambiar de rama.",
  "main.team.folderExists": "Ya hay una carpeta con ese nombre ahí.",
  "main.team.mergeAlreadyGoing": "Ya hay una fusión en curso. Termínala o cancélala antes.",
  "main.team.stillInConflict": "Algunos archivos siguen marcados con conflictos: {files}",
  "main.team.markersStill": "Todavía quedan marcas de conflicto en: {files}",
  "main.team.finishTheMergeFirst": "Hay una fusión en curso. Termínala o cancélala antes.",
  "main.team.notOnGithubYet": "Esta app todavía no está en GitHub.",
  "main.team.alreadyOnGithub": "Esta app ya está conectada a una dirección en línea.",
  "main.team.connectGithubFirst": "Conecta primero GitHub.",
  "main.team.startVersionsFirst":
    "Guarda una primera versión de esta app antes de ponerla en GitHub.",
  "main.team.notFromTheSharedBranch":
    "Las pull requests se crean desde una rama, no desde {main}. Crea antes una rama nueva.",
  "main.team.nothingNewOnBranch": "Todavía no hay nada nuevo en esta rama. Cambia algo primero.",
  "main.team.noOpenPullRequest": "Esta rama no tiene ninguna pull request abierta.",
  "main.team.githubDidNotTakeIt":
    "GitHub no ha aceptado las versiones de esta app. Inténtalo de nuevo.",
  "main.team.notAGithubName": "Ese nombre no se puede usar en GitHub.",
  "main.team.onlyOnABranch": "Korvel solo puede sincronizar mientras estás en una rama.",
  "main.team.githubRulesSayNotYet":
    "Las reglas de GitHub para esta app todavía no permiten fusionar.",
  "main.team.mainTakesOnlyPullRequests":
    "GitHub solo acepta cambios en {main} mediante una pull request.",
  "main.team.syncBeforeMerging":
    "Sincroniza primero, para que GitHub tenga tus últimas versiones, y después fusiona.",
  "main.team.changedSinceReviewed":
    "Esta rama ha cambiado en GitHub desde que se revisó. Sincroniza para traer los cambios y después fusiona.",
  "main.team.gitDidNotFinish": "Korvel no ha podido terminarlo. Inténtalo de nuevo en un momento.",
  "main.team.chooseFolder": "Elige una carpeta de este Mac donde guardarla.",
  "main.team.chooseFolder.win": "Elige una carpeta de este PC donde guardarla.",
  "main.team.chooseFolder.linux": "Elige una carpeta de este ordenador donde guardarla.",
  "main.team.githubDidNotMerge": "GitHub no ha hecho la fusión.",
  "main.team.mergedSyncToBringIn":
    "Se ha fusionado en {main} en GitHub. Sincroniza {main} para traer los cambios.",
  "main.team.mergedInto": "Se ha fusionado en {main}.",
  "main.team.mergedOnGithubThen": "Se ha fusionado en {main} en GitHub. {then}",
  "main.team.syncToBringIn": "Sincroniza {main} para traer los cambios.",
  "main.team.teammateSending":
    "Alguien de tu equipo está enviando en este mismo momento. Vuelve a pulsar «Sincronizar».",
  "main.team.syncStopped": "La sincronización se ha detenido. Inténtalo de nuevo en un momento.",
  "main.team.unknownProblem":
    "Korvel no ha podido consultar GitHub. Tu trabajo está a salvo en este Mac.",
  "main.team.unknownProblem.win":
    "Korvel no ha podido consultar GitHub. Tu trabajo está a salvo en este PC.",
  "main.team.unknownProblem.linux":
    "Korvel no ha podido consultar GitHub. Tu trabajo está a salvo en este ordenador.",
  "main.team.aTeammate": "alguien de tu equipo",
  "main.team.yourOtherCopy": "otra copia de tu trabajo",
  "main.team.pr.conflicts": "Tiene conflictos con main. Sincroniza con main para arreglarlos.",
  "main.team.pr.needsApproval":
    "GitHub necesita una aprobación antes de la fusión. Es una regla que tu equipo puso en GitHub.",
  "main.team.pr.waiting":
    "GitHub está esperando algo antes de la fusión (una comprobación u otra aprobación).",
  "main.team.pr.behind":
    "main ha avanzado desde que se creó. Sincroniza con main y después fusiona.",
  "main.provider.hint.401":
    "Korvel ya no tiene la sesión iniciada en {label}. Vuelve a conectarlo en «Ajustes».",
  "main.provider.hint.403": "Este token de {label} no tiene permiso para leer eso.",
  "main.provider.hint.404": "Ese elemento de {label} ya no existe. Puede que se haya borrado.",
  "main.provider.hint.429":
    "{label} ha recibido demasiadas peticiones. Espera un minuto e inténtalo de nuevo.",
  "main.provider.hint.5xx": "{label} tiene problemas ahora mismo. El fallo es de {label}, no tuyo.",
  "main.provider.hint.2xx":
    "{label} ha respondido algo que Korvel no esperaba. Suele ser pasajero.",
  "main.provider.hint.other":
    "{label} no ha podido atender esa petición. Si sigue ocurriendo, vuelve a conectar {label} en «Ajustes».",
  "main.provider.hintWithTheirWords": "{hint} {label} ha dicho: {said}",
  "main.provider.unreachable":
    "No se ha podido acceder a {label}. Comprueba tu conexión a internet e inténtalo de nuevo.",
  "main.provider.unreadable":
    "{label} ha devuelto algo inesperado. Si usas el wifi de un hotel o de un lugar público, puede que una página de acceso esté interceptando la conexión.",
  "main.provider.railwayUnreadable":
    "Railway ha devuelto algo que Korvel no ha podido leer como JSON.",
  "main.provider.connectFirst":
    "Conecta primero {label}: abre «Ajustes» y añade tu token de acceso.",
  "main.github.signInCancelled":
    "Se ha cancelado el inicio de sesión con GitHub. No se ha conectado nada.",
  "main.github.codeExpired":
    "El código de GitHub ha caducado antes de aprobarse. Empieza otra vez para obtener uno nuevo.",
  "main.github.signInMisconfigured":
    "GitHub no ha podido completar el inicio de sesión ({error}). Suele significar que Korvel está mal configurado, no que hayas hecho algo mal.",
  "main.github.signInTimedOut":
    "Se ha agotado el tiempo para aprobar el inicio de sesión con GitHub. Empieza otra vez para obtener un código nuevo.",
  "main.github.signInNotWaiting":
    "Ese inicio de sesión con GitHub ya no está a la espera. Empieza otra vez para obtener un código nuevo.",
  "main.railway.connectFirst":
    "Conecta primero Railway: pega una clave de cuenta o de espacio de trabajo de railway.com/account/tokens.",
  "main.railway.keyRefused":
    "Railway no ha aceptado esa clave. Comprueba que la has copiado entera y que no está cancelada ni caducada.",
  "main.railway.keyRefusedSaid": "Railway no ha aceptado esa clave. Railway ha dicho: {said}",
  "main.railway.incompleteSignIn": "Railway no ha devuelto un acceso completo para este destino.",
  "main.setup.projectUnchecked":
    "La última vez, Korvel creó un proyecto de Railway para esta app, y ahora no ha podido comprobar si sigue ahí. Ha parado para no arriesgarse a crear otro. Inténtalo de nuevo en un momento.",
  "main.setup.projectNotWrittenDown":
    "Korvel ha creado el proyecto de Railway, pero no ha podido anotarlo. Ha parado para no arriesgarse a crear otro. {detail}",
  "main.setup.accountUnreadable":
    "Korvel no ha podido leer lo que Railway ha dicho sobre tu cuenta.",
  "main.setup.patternUnchecked":
    "Korvel no ha podido comprobar si esta app sigue el patrón de Korvel, así que no ha preparado nada. {detail}",
  "main.setup.patternNotFollowed":
    "Esta app ya no sigue el patrón de Korvel, así que Korvel no ha preparado nada. Dev y Live necesitan antes el patrón de Korvel.",
  "main.setup.environmentsMissing":
    "Railway no ha mencionado los dos destinos que Korvel acaba de crear («production» y «dev»).",
  "main.setup.liveAddressUnreadable":
    "Korvel no ha podido leer lo que Railway ha dicho sobre la dirección de Live.",
  "main.setup.devAddressUnreadable":
    "Korvel no ha podido leer lo que Railway ha dicho sobre la dirección de Dev.",
  "main.setup.managerMissing":
    "Korvel no ha encontrado {manager} en este ordenador para instalar lo que necesita.",
  "main.setup.couldNotInstall": "Korvel no ha podido instalarlo.",
  "main.share.cannotHere": "Korvel todavía no puede preparar esto en este ordenador.",
  "main.share.couldNotGetIt": "Korvel no ha podido conseguir lo que necesita para esto.",
  "main.share.stoppedBySignal": "algo lo ha detenido ({signal})",
  "main.share.stoppedWithCode": "se ha detenido ({code})",
  "main.share.stoppedNoAnswer": "se ha detenido (sin respuesta)",
  "main.share.notTheFile":
    "Lo que ha llegado no era el archivo que Korvel esperaba, así que lo ha descartado.",
  "main.share.notSomewhereToAsk": "Korvel no descarga nada de esa dirección.",
  "main.share.offline": "Korvel no ha podido conectarse a internet.",
  "main.share.answeredWith": "Korvel lo ha pedido y la respuesta ha sido {status}.",
  "main.share.webPage": "Ha respondido una página web en lugar del archivo.",
  "main.share.unsafePath":
    "Lo que ha llegado ha intentado escribir donde no está permitido, así que Korvel lo ha descartado.",
  "main.share.unreadable":
    "No se ha podido leer lo que ha llegado, así que Korvel lo ha descartado.",
  "main.share.partway": "Lo que ha llegado se ha cortado a medias.",
  "main.share.notWhatExpected": "Lo que ha llegado no contenía lo que Korvel esperaba.",
  "main.iac.throughALink":
    "Korvel no ha escrito la configuración de Railway de esta app: su carpeta .railway, o un archivo que hay dentro, lleva a otro lugar de este ordenador. Pide a tu asistente que la sustituya por una carpeta normal e inténtalo de nuevo.",
  "main.live.noLiveInformation": "Esta app no tiene datos en Live que Korvel pueda abrir.",
  "main.place.noDatabase":
    "Este destino no tiene ninguna base de datos que Korvel pueda encontrar.",
  "main.send.recordUnreadable":
    "Korvel no puede leer su registro de lo que se envió a Dev y Live. El próximo envío a Dev empezará uno nuevo y conservará el anterior al lado.",
  "main.send.linkFailed":
    "Korvel no ha podido poner {name} en la copia desde la que envía, así que no se ha enviado nada. {detail}",
  "main.request.sendFix.version": ' (versión "{version}")',
  "main.request.sendFix.own":
    'Korvel ha intentado enviar esta app a {place}{which} y no ha podido preparar esta versión, así que no se ha enviado nada. El fallo es de Korvel, no de la app. Korvel ha dicho: "{said}". No cambies la app por esto. Investígalo ({lookWith}) y después explícame con palabras sencillas qué ha fallado, qué puedo hacer y si debo volver a pulsar "Enviar a {place}".',
  "main.request.sendFix.failed":
    'Korvel ha intentado enviar esta app a {place}{which} y ha fallado. Railway/Korvel ha dicho: "{said}". Averigua por qué y arréglalo en este proyecto ({lookWith}); después dime con palabras sencillas qué has arreglado o qué tengo que hacer, y si debo volver a pulsar "Enviar a {place}".',
  "main.request.sendFix.lookWith":
    "usa korvel pattern, korvel deployments y las skills {promoteSkill} y {patternSkill}; no toques nunca Live directamente",
});
