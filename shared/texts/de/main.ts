/*
 * Supplies the German wording for messages whose keys begin with "main.", as one flat table from
 * key to sentence. Nothing is computed or filled in here: slots in braces such as {folder} or
 * {label} leave this table as literal text, so their names must survive any rewording. Some
 * entries are built to sit inside others, for instance through {needs}, {hint}, {then} or {which},
 * so a change to one sentence can break the grammar of another. Both imports are type-only and
 * vanish at compile time, so loading this table does not pull in the English one; English serves
 * purely as the compile-time reference for the shape.
 */
import type { en } from "../en/main";
import type { TranslationOf } from "../entry";

/**
 * Being a function, it builds nothing until called and returns a fresh object each time, so
 * callers share no state. The return annotation makes the compiler check the literal against the
 * type derived from the English table. Fragments carry their own spacing:
 * "main.request.sendFix.version" starts with a space because its host sentence has none before
 * {which}, so version 3 gives "diese App (Version „3“) an", and an empty {which} leaves no double
 * space. A slot may occur twice, as {label} does in "main.provider.hint.5xx", so filling just the
 * first would leave braces visible. Keys ending in .win or .linux sit beside a base key and repeat
 * its slots.
 */
export const de = (): TranslationOf<typeof en> => ({
  "main.sql.empty": "Die Abfrage ist leer",
  "main.sql.oneStatement": "Es kann immer nur ein Befehl auf einmal gesendet werden",
  "main.sql.selectOnly": "Korvel liest nur: Erlaubt sind allein Abfragen mit SELECT und WITH",
  "main.sql.writeKeyword": "Korvel liest nur: Diese Abfrage enthält einen Befehl, der Daten ändert",
  "main.git.notInstalled": "Git ist auf diesem Computer offenbar nicht installiert.",
  "main.git.strangeFile":
    "Korvel lässt die Versionen in diesem Ordner unberührt: „{file}“ stammt so nicht von Git und könnte zu anderen Dateien auf diesem Computer führen. Die App selbst können Sie weiter starten.",
  "main.git.anotherAccount":
    "Die Versionen dieser App kämen nach „{folder}“, wo sie einem anderen Konto auf diesem Computer gehören. Verschieben Sie die App in einen eigenen Ordner, dann bewahrt Korvel ihre Versionen dort auf.",
  "main.git.anotherHistory":
    "Laut diesem Ordner liegen seine Versionen in „{folder}“, aber die Versionen dort gehören nicht zu ihm. Korvel lässt beide unberührt. Um hier neu zu beginnen, löschen Sie die Datei „.git“ in diesem Ordner.",
  "main.git.laidOutLikeGit":
    "„{folder}“ ist aufgebaut wie ein Speicher von Git und nicht wie eine App. Deshalb bewahrt Korvel davon keine Versionen auf.",
  "main.probe.programsUnreadable":
    "Korvel konnte die Liste der installierten Programme auf diesem Computer nicht lesen.",
  "main.vault.noEncryption":
    "Dieser Computer kann Ihre Anmeldung gerade nicht verschlüsselt aufbewahren. Korvel hat sie deshalb nicht gespeichert.",
  "main.vault.unreadable":
    "Korvel kann Ihre gespeicherten Verbindungen nicht öffnen. Die Einstellungen zeigen den Grund und können sie löschen.",
  "main.vault.needsVisualCpp":
    "Diesem PC fehlt ein Baustein, den Korvel braucht, um Ihre Anmeldung sicher aufzubewahren. Führen Sie in einem Terminal diesen Befehl aus und versuchen Sie es dann noch einmal: {command}",
  "main.vault.locked":
    "Korvel kann Ihre gespeicherten Verbindungen gerade nicht lesen, weil sich der Schlüsselbund, der sie schützt, nicht geöffnet hat. Versuchen Sie es erneut und geben Sie sein Passwort ein, wenn Sie danach gefragt werden.",
  "main.leadsElsewhere":
    "„{name}“ in diesem Ordner führt an einen anderen Ort auf diesem Computer oder ist nicht das, was Korvel dort braucht. Bitten Sie Ihren Assistenten, das durch eine gewöhnliche Datei oder einen gewöhnlichen Ordner zu ersetzen, und versuchen Sie es dann erneut.",
  "main.noRoom":
    "Dafür ist auf der Festplatte nicht genug Platz. Schaffen Sie Platz und versuchen Sie es erneut.",
  "main.notWritable":
    "Dort lässt sich nichts ändern: Der Ordner oder sein Datenträger ist schreibgeschützt.",
  "main.assistant.notFound":
    "Korvel konnte {name} auf diesem Computer nicht finden. Installieren Sie es zuerst oder wählen Sie einen anderen Assistenten.",
  "main.move.button.move": "In „Programme“ bewegen",
  "main.move.button.notNow": "Jetzt nicht",
  "main.move.message": "Korvel in den Ordner „Programme“ bewegen?",
  "main.move.detail":
    "Nur von dort aus kann Korvel sich selbst aktualisieren. Es öffnet sich gleich danach wieder.",
  "main.start.newVersion": "Korvel {version} startet zum ersten Mal. Das kann einen Moment dauern.",
  "main.start.cannotSave":
    "Korvel konnte nicht starten, weil es in {folder} nichts speichern kann: Der Datenträger ist voll oder der Ordner ist schreibgeschützt.",
  "main.python.needs": "Diese App braucht Python 3.10 oder neuer auf diesem Computer.",
  "main.python.needsSentence":
    "{needs} Korvel installiert Python nicht selbst. Ihr Assistent kann Ihnen erklären, wie Sie es bekommen.",
  "main.run.pythonPackagesMissing":
    "Die Pakete dieser App sind auf diesem Computer noch nicht eingerichtet. Klicken Sie unter „Diesen Computer einrichten“ auf „Für mich einrichten“, und starten Sie die App dann noch einmal.",
  "main.run.pythonCannotStart":
    "Korvel konnte diese App nicht starten, weil sie noch nicht angibt, wie sie auf dem Port startet, den Korvel ihr gibt. Was fehlt, steht im Schritt „Dem Korvel-Muster folgen“.",
  "main.run.pythonNoPort":
    "Korvel hat auf diesem Computer keinen freien Port für diese App gefunden und sie deshalb nicht gestartet. Schließen Sie etwas, das Sie nicht brauchen, und versuchen Sie es erneut.",
  "main.noSuchProject": "Korvel kennt dieses Projekt nicht mehr.",
  "main.scaffold.folderGone":
    "Der Ordner {folder} ist nicht mehr auf diesem Computer. Vielleicht wurde er verschoben, umbenannt oder gelöscht.",
  "main.ipc.notAProject":
    "Korvel schaut nur in Ordner, die Sie als Projekt hinzugefügt haben, und dieser gehört nicht dazu.",
  "main.ipc.start.folderGone":
    "Korvel konnte diese App nicht starten. Der Ordner {folder} ist nicht mehr auf diesem Computer. Vielleicht wurde er verschoben, umbenannt oder gelöscht.",
  "main.ipc.start.noPackageFile":
    "Korvel konnte diese App nicht starten, weil in diesem Ordner keine package.json mehr liegt. In dieser Datei steht, wie eine App gestartet wird.",
  "main.ipc.start.packageUnreadable":
    "Korvel konnte diese App nicht starten, weil sich ihre package.json nicht als Einstellungsdatei lesen ließ. Darin steht etwas, das kein gültiges JSON ist.",
  "main.ipc.start.noScripts":
    "Korvel konnte diese App nicht starten, weil in ihrer package.json nicht mehr steht, wie man sie startet.",
  "main.ipc.start.noRunnable":
    "Korvel konnte diese App nicht starten, weil ihre package.json kein Skript enthält, das Korvel ausführen kann.",
  "main.ipc.start.procfile":
    "Diese App startet mit der Zeile {line} in ihrem Procfile, nicht mit etwas namens {script}.",
  "main.ipc.railwayWhichProject":
    "Korvel muss wissen, zu welchem Projekt diese Verbindung mit Railway gehört.",
  "main.ipc.session.folderGone":
    "Korvel konnte hier keine Sitzung öffnen. Der Ordner {folder} ist nicht mehr auf diesem Computer. Vielleicht wurde er verschoben, umbenannt oder gelöscht.",
  "main.ipc.session.notAFolder":
    "Korvel konnte hier keine Sitzung öffnen. {folder} ist eine Datei, kein Ordner.",
  "main.ipc.railwayNeedsProject": "Um Railway zu verbinden, braucht Korvel ein geöffnetes Projekt.",
  "main.ipc.tokenRefused":
    "{provider} hat dieses Zugriffstoken nicht angenommen. Prüfen Sie, ob Sie es vollständig kopiert haben und ob es nicht widerrufen wurde oder abgelaufen ist.",
  "main.ipc.githubSignInOff":
    "Die Anmeldung mit GitHub ist in dieser Version nicht eingerichtet. Fügen Sie stattdessen ein Token ein.",
  "main.ipc.badLink": "Dieser Link ließ sich nicht öffnen, weil er keine gültige Webadresse ist.",
  "main.ipc.notWebLink": "Korvel öffnet nur Weblinks, und dieser Link ist keiner.",
  "main.ipc.nothingToStart":
    "Korvel hat kein Projekt mit dieser Kennung mehr, es gibt also nichts zu starten.",
  "main.ipc.scriptGone":
    "Dieses Projekt hat kein Skript namens {script} mehr. Vielleicht hat sich seine package.json geändert, seit Korvel zuletzt nachgesehen hat.",
  "main.ipc.nothingToInstall":
    "Korvel hat kein Projekt mit dieser Kennung mehr, es gibt also nichts zu installieren.",
  "main.ipc.nothingToInstallNow": "Für diese App gibt es gerade nichts zu installieren.",
  "main.ipc.noSuchCheckpoint": "Diesen Wiederherstellungspunkt gibt es nicht.",
  "main.store.unreadable":
    "Korvel kann Ihre Projektliste nicht öffnen. Die Einstellungen zeigen den Grund und können sie löschen.",
  "main.store.folderInUse":
    "Ein anderes Projekt verwendet diesen Ordner schon („{folder}“): {name}",
  "main.db.binaryData": "(Binärdaten, {bytes} Bytes)",
  "main.pattern.unknown":
    "Korvel erkennt Node- und Python-Apps. Bitten Sie Ihren Assistenten, diese App auf Node oder Python umzustellen.",
  "main.pattern.noDbFile.ok": "Im Verlauf der App ist keine Datendatei gespeichert.",
  "main.pattern.noDbFile.fail":
    "Im Verlauf der App ist eine Datendatei gespeichert, die dadurch an Dev und Live gesendet würde.",
  "main.pattern.recognised.node": "Korvel erkennt dies als Node-App.",
  "main.pattern.recognised.python": "Korvel erkennt dies als Python-App.",
  "main.pattern.recognised.noPackageList":
    "Das ist eine Python-App, und sie gibt nicht an, welche Pakete sie braucht.",
  "main.pattern.recognised.fail":
    "Korvel erkennt Node- und Python-Apps. Diese App ist noch keine von beiden.",
  "main.pattern.starts.ok": "Die App gibt an, wie man sie startet.",
  "main.pattern.starts.fail": "Die App gibt nicht an, wie man sie startet.",
  "main.pattern.starts.failOnline":
    "Die App gibt an, wie man sie auf diesem Computer startet, aber nicht, wie auf Dev und Live.",
  "main.pattern.starts.failWindowsAnd":
    "Die Startzeile der App verbindet zwei Schritte mit „&&“, und das kann Windows nicht ausführen.",
  "main.pattern.starts.failWindowsHost":
    "Die Startzeile der App verwendet „$HOST“, und das bedeutet unter Windows etwas anderes.",
  "main.pattern.port.ok": "Die App startet auf dem Port, den Korvel ihr gibt.",
  "main.pattern.port.notFixed": "Auf Dev und Live verlangt die App keinen festen Port.",
  "main.pattern.port.failFixed":
    "Die App startet immer auf demselben festen Port. Korvel kann deshalb nicht bestimmen, wo sie läuft.",
  "main.pattern.port.failNotGiven":
    "Die App startet nicht auf dem Port, den Korvel ihr gibt. Korvel kann deshalb nicht bestimmen, wo sie läuft.",
  "main.pattern.runtime.nodeOk": "Korvel kann die Version von Node holen, die diese App braucht.",
  "main.pattern.runtime.nodeFail":
    "Korvel hat die Version von Node, die diese App braucht, noch nicht.",
  "main.pattern.runtime.pythonOk": "Python 3.10 oder neuer ist auf diesem Computer.",
  "main.pattern.runtime.pythonFail":
    "Python 3.10 oder neuer fehlt auf diesem Computer. Korvel installiert es nicht für Sie.",
  "main.pattern.databaseUrl.ok":
    "Die App findet ihre Daten über die Einstellung, die Korvel ihr gibt.",
  "main.pattern.databaseUrl.fail":
    "Die App richtet sich nicht nach der Einstellung, mit der Korvel ihr sagt, wo ihre Daten liegen.",
  "main.pattern.databaseUrl.failOtherWay":
    "Die App findet ihre Daten nicht so, wie Korvel es braucht.",
  "main.pattern.localSqlite.ok":
    "Auf diesem Computer speichert die App ihre Daten in einer lokalen Datei.",
  "main.pattern.localSqlite.fail":
    "Die App ist nicht dafür eingerichtet, ihre Daten auf diesem Computer in einer lokalen Datei zu speichern.",
  "main.pattern.localSqlite.failOtherWay":
    "Auf diesem Computer speichert die App ihre Daten nicht so in einer lokalen Datei, wie Korvel es braucht.",
  "main.pattern.migrations.ok":
    "Änderungen daran, wie Daten gespeichert werden, sind Schritt für Schritt festgehalten.",
  "main.pattern.migrations.fail":
    "Änderungen daran, wie Daten gespeichert werden, sind nicht Schritt für Schritt festgehalten.",
  "main.pattern.migrations.failOtherWay":
    "Änderungen daran, wie Daten gespeichert werden, sind nicht so festgehalten, wie Korvel es braucht.",
  "main.pattern.migrateCommand.ok":
    "Die App hat einen Befehl, der diese festgehaltenen Änderungen anwendet.",
  "main.pattern.migrateCommand.fail":
    "Die App hat keinen einzelnen Befehl, der diese festgehaltenen Änderungen anwendet.",
  "main.pattern.migrateCommand.failOtherWay":
    "Die App wendet festgehaltene Änderungen nicht so an, wie Korvel es braucht.",
  "main.pattern.postgres.ok": "Die App kann den Speicher verwenden, den Dev und Live ihr geben.",
  "main.pattern.postgres.fail":
    "Die App kann den Speicher, den Dev und Live ihr geben, noch nicht verwenden.",
  "main.diff.notMadeOfWords": "Diese Datei besteht nicht aus Text, es gibt also nichts anzuzeigen.",
  "main.diff.thereWasMore": "Diese Datei enthält mehr, als Korvel hier zeigt.",
  "main.keeping.notOnASafeCopy":
    "Korvel konnte nicht feststellen, welche Kopie Ihrer Arbeit das ist, und hat deshalb nichts festgehalten.",
  "main.keeping.nothingToKeep":
    "Es gibt nichts festzuhalten: Seit dem letzten festgehaltenen Stand hat sich nichts geändert.",
  "main.keeping.nameAlreadyUsed": "Es gibt schon eine Kopie Ihrer Arbeit mit diesem Namen.",
  "main.keeping.notAName":
    "Der Name einer Kopie Ihrer Arbeit darf nur aus Kleinbuchstaben (ohne ä, ö, ü, ß), Ziffern und Bindestrichen bestehen.",
  "main.keeping.noSuchCopy": "Es gibt keine Kopie Ihrer Arbeit mit diesem Namen.",
  "main.keeping.alreadyInThatCopy": "Sie arbeiten schon in dieser Kopie Ihrer Arbeit.",
  "main.keeping.repositoryInTheWay":
    "Dabei kämen Dateien an die Stelle eines Ordners, der einen eigenen Verlauf hat: {names}. Benennen Sie ihn zuerst um, oder verschieben Sie ihn aus diesem Ordner.",
  "main.keeping.changedInTheWay":
    "Dabei würde Arbeit überschrieben, die in keiner Version enthalten ist: {files}. Speichern Sie sie zuerst, oder machen Sie sie rückgängig.",
  "main.keeping.ignoredInTheWay":
    "Dabei würde eine Datei überschrieben, die in keiner Version enthalten ist: {files}. Benennen Sie sie zuerst um, oder verschieben Sie sie aus diesem Ordner.",
  "main.checkpoints.unsafeFolder":
    "Korvel kann für diesen Ordner keine Wiederherstellungspunkte sicher anlegen.",
  "main.checkpoints.couldNotCheck":
    "Korvel konnte nicht prüfen, ob sich in diesem Ordner etwas geändert hat.",
  "main.checkpoints.couldNotList":
    "Korvel konnte die Wiederherstellungspunkte dieses Ordners nicht lesen.",
  "main.checkpoints.couldNotCreate":
    "Korvel konnte für diesen Ordner keinen Wiederherstellungspunkt speichern.",
  "main.checkpoints.couldNotPreview":
    "Korvel konnte nicht feststellen, was sich durch das Zurückkehren ändern würde.",
  "main.checkpoints.restoreNothingChanged":
    "Korvel konnte nicht zurückkehren. Es wurde nichts geändert.",
  "main.checkpoints.restoreHalfway":
    "Korvel konnte das Zurückkehren nicht abschließen. Der Stand von kurz davor ist als Wiederherstellungspunkt erhalten.",
  "main.checkpoints.nothingToRename":
    "Es gibt nichts umzubenennen: Dieser Branch heißt nicht master.",
  "main.checkpoints.notInThisLine":
    "Diese Version gehört nicht zu dem Branch, in dem Sie arbeiten.",
  "main.checkpoints.alreadyLooksLikeThat":
    "Ihre Arbeit sieht schon genau so aus wie in dieser Version.",
  "main.checkpoints.couldNotReadCopies":
    "Korvel konnte die Kopien Ihrer Arbeit in diesem Ordner nicht lesen.",
  "main.checkpoints.couldNotMakeCopy":
    "Korvel konnte keine Kopie Ihrer Arbeit zum Ausprobieren anlegen.",
  "main.checkpoints.couldNotMove": "Korvel konnte Ihre Arbeit nicht in diese Kopie verschieben.",
  "main.checkpoints.couldNotKeep": "Korvel konnte diesen Stand nicht festhalten.",
  "main.checkpoints.couldNotReadVersions":
    "Korvel konnte die Versionen in diesem Ordner nicht lesen.",
  "main.checkpoints.noSuchVersion": "Diese Version gibt es nicht.",
  "main.checkpoints.couldNotGoBack": "Korvel konnte nicht zu dieser Version zurückkehren.",
  "main.checkpoints.couldNotStopTracking":
    "Korvel konnte diese Ordner nicht aus dem Verlauf nehmen.",
  "main.checkpoints.couldNotRename": "Korvel konnte diesen Branch nicht in main umbenennen.",
  "main.checkpoints.couldNotKeepSave":
    "Korvel konnte diesen Wiederherstellungspunkt nicht als Stand festhalten.",
  "main.checkpoints.couldNotSeeChanges":
    "Korvel konnte nicht feststellen, was sich in diesem Ordner geändert hat.",
  "main.checkpoints.couldNotSeeVersionChanges":
    "Korvel konnte nicht feststellen, was sich in dieser Version geändert hat.",
  "main.checkpoints.mergeInProgress":
    "Es läuft gerade eine Zusammenführung. Bringen Sie sie unter „Versionen“ in Ordnung, oder brechen Sie sie dort ab, bevor Sie speichern.",
  "main.checkpoints.renameHasRemote":
    "Dieser Ordner ist mit einer weiteren Kopie im Internet verbunden, deren Branch auch master heißt. Benennen Sie ihn zuerst dort um, dann hier.",
  "main.team.teammateDataFile":
    "Die Versionen eines Teammitglieds enthalten eine lokale Datendatei ({files}). Korvel holt sie nicht, weil sie die Daten dieses Computers ersetzen würde. Bitten Sie das Teammitglied, die Datei nicht mehr zu speichern, und klicken Sie dann wieder auf „Synchronisieren“.",
  "main.team.sentVersionsHoldData":
    "Einige gespeicherte Versionen enthalten eine lokale Datendatei ({files}). Korvel sendet sie nicht an GitHub. Fragen Sie Ihren Assistenten, wie sie sich aus diesen Versionen entfernen lässt.",
  "main.team.offline": "GitHub ist nicht erreichbar. Ihre Arbeit liegt sicher auf diesem Computer.",
  "main.team.offline.win": "GitHub ist nicht erreichbar. Ihre Arbeit liegt sicher auf diesem PC.",
  "main.team.offline.linux":
    "GitHub ist nicht erreichbar. Ihre Arbeit liegt sicher auf diesem Computer.",
  "main.team.auth": "Verbinden Sie GitHub noch einmal.",
  "main.team.noAccess":
    "Ihr GitHub-Konto kann diese App auf GitHub nicht sehen. Bitten Sie die Person, der sie gehört, Sie hinzuzufügen.",
  "main.team.moved":
    "GitHub führt diese App nicht mehr unter der eingetragenen Adresse. Bitten Sie Ihren Assistenten, die neue einzutragen.",
  "main.team.unsafeSettings":
    "Korvel kann diese App nicht sicher synchronisieren: In ihren Einstellungen steht, dass Git etwas ausführen oder sich anders verbinden soll.",
  "main.team.onlyGithub": "Korvel sendet nur an GitHub.",
  "main.team.noMergeGoingOn": "Es gibt keine Zusammenführung, die abgeschlossen werden müsste.",
  "main.team.saveBeforeMerging":
    "Speichern Sie Ihre Änderungen, bevor Sie die Arbeit anderer holen.",
  "main.team.overwrittenByMerge":
    "Diese Zusammenführung würde eine Datei überschreiben, die Sie geändert haben: {files}. Speichern Sie diese Änderung zuerst, oder machen Sie sie rückgängig.",
  "main.team.badBranchName": "„{name}“ ist als Name für einen Branch nicht möglich.",
  "main.team.noBranchHere": "Auf diesem Computer gibt es noch keinen Branch namens „{name}“.",
  "main.team.noBranchHere.win": "Auf diesem PC gibt es noch keinen Branch namens „{name}“.",
  "main.team.noBranchHere.linux": "Auf diesem Computer gibt es noch keinen Branch namens „{name}“.",
  "main.team.noBranchOnGithub": "Auf GitHub gibt es noch keinen Branch namens „{name}“.",
  "main.team.badGithubAddress": "Diese GitHub-Adresse lässt sich nicht verwenden.",
  "main.team.alreadyHasAddress": "Diese App hat schon eine GitHub-Adresse.",
  "main.team.branchExists": "Es gibt schon einen Branch namens „{name}“.",
  "main.team.saveBeforeSwitching": "Speichern Sie Ihre Änderungen, bevor Sie den Branch wechseln.",
  "main.team.folderExists": "Dort gibt es schon einen Ordner mit diesem Namen.",
  "main.team.mergeAlreadyGoing":
    "Es läuft schon eine Zusammenführung. Schließen Sie sie zuerst ab, oder brechen Sie sie ab.",
  "main.team.stillInConflict": "In einigen Dateien besteht noch ein Konflikt: {files}",
  "main.team.markersStill": "Hier stehen noch Konfliktmarkierungen: {files}",
  "main.team.finishTheMergeFirst":
    "Es läuft gerade eine Zusammenführung. Schließen Sie sie zuerst ab, oder brechen Sie sie ab.",
  "main.team.notOnGithubYet": "Diese App ist noch nicht auf GitHub.",
  "main.team.alreadyOnGithub": "Diese App ist schon mit einer Adresse im Internet verbunden.",
  "main.team.connectGithubFirst": "Verbinden Sie zuerst GitHub.",
  "main.team.startVersionsFirst":
    "Speichern Sie eine erste Version dieser App, bevor Sie sie auf GitHub ablegen.",
  "main.team.notFromTheSharedBranch":
    "Pull Requests entstehen aus einem eigenen Branch, nicht aus {main}. Erstellen Sie zuerst einen neuen Branch.",
  "main.team.nothingNewOnBranch":
    "Auf diesem Branch gibt es noch nichts Neues. Ändern Sie zuerst etwas.",
  "main.team.noOpenPullRequest": "Dieser Branch hat keinen offenen Pull Request.",
  "main.team.githubDidNotTakeIt":
    "GitHub hat die Versionen dieser App nicht angenommen. Versuchen Sie es erneut.",
  "main.team.notAGithubName": "Dieser Name ist auf GitHub nicht möglich.",
  "main.team.onlyOnABranch":
    "Korvel kann nur synchronisieren, solange Sie in einem Branch arbeiten.",
  "main.team.githubRulesSayNotYet":
    "Die Regeln dieser App auf GitHub erlauben die Zusammenführung noch nicht.",
  "main.team.mainTakesOnlyPullRequests":
    "GitHub nimmt Änderungen an {main} nur über einen Pull Request an.",
  "main.team.syncBeforeMerging":
    "Synchronisieren Sie zuerst, damit GitHub Ihre neuesten Versionen hat. Führen Sie dann zusammen.",
  "main.team.changedSinceReviewed":
    "Dieser Branch hat sich auf GitHub geändert, seit er geprüft wurde. Synchronisieren Sie, um die Änderungen zu holen, und führen Sie dann zusammen.",
  "main.team.gitDidNotFinish":
    "Korvel konnte das nicht abschließen. Versuchen Sie es gleich noch einmal.",
  "main.team.chooseFolder": "Wählen Sie einen Ordner auf diesem Computer, in den die App soll.",
  "main.team.chooseFolder.win": "Wählen Sie einen Ordner auf diesem PC, in den die App soll.",
  "main.team.chooseFolder.linux":
    "Wählen Sie einen Ordner auf diesem Computer, in den die App soll.",
  "main.team.githubDidNotMerge": "GitHub hat den Pull Request nicht zusammengeführt.",
  "main.team.mergedSyncToBringIn":
    "Auf GitHub in {main} zusammengeführt. Synchronisieren Sie {main}, um die Änderungen zu holen.",
  "main.team.mergedInto": "In {main} zusammengeführt.",
  "main.team.mergedOnGithubThen": "Auf GitHub in {main} zusammengeführt. {then}",
  "main.team.syncToBringIn": "Synchronisieren Sie {main}, um die Änderungen zu holen.",
  "main.team.teammateSending":
    "Ein Teammitglied sendet gerade im selben Moment. Klicken Sie noch einmal auf „Synchronisieren“.",
  "main.team.syncStopped":
    "Das Synchronisieren wurde unterbrochen. Versuchen Sie es gleich noch einmal.",
  "main.team.unknownProblem":
    "Korvel konnte GitHub gerade nicht prüfen. Ihre Arbeit liegt sicher auf diesem Computer.",
  "main.team.unknownProblem.win":
    "Korvel konnte GitHub gerade nicht prüfen. Ihre Arbeit liegt sicher auf diesem PC.",
  "main.team.unknownProblem.linux":
    "Korvel konnte GitHub gerade nicht prüfen. Ihre Arbeit liegt sicher auf diesem Computer.",
  "main.team.aTeammate": "ein Teammitglied",
  "main.team.yourOtherCopy": "eine andere Kopie Ihrer Arbeit",
  "main.team.pr.conflicts":
    "Es gibt einen Konflikt mit main. Synchronisieren Sie mit main, um ihn zu beheben.",
  "main.team.pr.needsApproval":
    "GitHub verlangt eine Genehmigung, bevor zusammengeführt werden kann. Diese Regel hat Ihr Team auf GitHub festgelegt.",
  "main.team.pr.waiting":
    "GitHub wartet noch auf etwas, bevor zusammengeführt werden kann (eine Prüfung oder eine weitere Genehmigung).",
  "main.team.pr.behind":
    "main ist inzwischen weiter. Synchronisieren Sie mit main, und führen Sie dann zusammen.",
  "main.provider.hint.401":
    "Korvel ist nicht mehr bei {label} angemeldet. Verbinden Sie es in den Einstellungen neu.",
  "main.provider.hint.403": "Dieses Token von {label} hat nicht die Berechtigung, das zu lesen.",
  "main.provider.hint.404": "Das gibt es bei {label} nicht mehr. Vielleicht wurde es gelöscht.",
  "main.provider.hint.429":
    "{label} hat zu viele Anfragen bekommen. Warten Sie eine Minute, und versuchen Sie es erneut.",
  "main.provider.hint.5xx":
    "{label} hat gerade Schwierigkeiten. Das liegt an {label}, nicht an Ihnen.",
  "main.provider.hint.2xx":
    "{label} hat anders geantwortet, als Korvel erwartet hat. Meist geht das von selbst vorbei.",
  "main.provider.hint.other":
    "{label} konnte diese Anfrage nicht bearbeiten. Wenn das öfter passiert, verbinden Sie {label} in den Einstellungen neu.",
  "main.provider.hintWithTheirWords": "{hint} {label} meldet: {said}",
  "main.provider.unreachable":
    "{label} ist nicht erreichbar. Prüfen Sie Ihre Internetverbindung, und versuchen Sie es erneut.",
  "main.provider.unreadable":
    "Von {label} kam etwas Unerwartetes zurück. Im WLAN eines Hotels oder an öffentlichen Orten kann eine Anmeldeseite dazwischenstehen.",
  "main.provider.railwayUnreadable":
    "Von Railway kam etwas zurück, das Korvel nicht als JSON lesen konnte.",
  "main.provider.connectFirst":
    "Verbinden Sie zuerst {label}: Öffnen Sie die Einstellungen, und fügen Sie Ihr Zugriffstoken hinzu.",
  "main.github.signInCancelled":
    "Die Anmeldung bei GitHub wurde abgebrochen. Es wurde nichts verbunden.",
  "main.github.codeExpired":
    "Der Code von GitHub ist abgelaufen, bevor er bestätigt wurde. Fangen Sie noch einmal an, um einen neuen zu bekommen.",
  "main.github.signInMisconfigured":
    "GitHub konnte die Anmeldung nicht abschließen ({error}). Meist liegt das daran, wie Korvel eingerichtet ist, und nicht an Ihnen.",
  "main.github.signInTimedOut":
    "Die Anmeldung bei GitHub hat zu lange auf die Bestätigung gewartet. Fangen Sie noch einmal an, um einen neuen Code zu bekommen.",
  "main.github.signInNotWaiting":
    "Diese Anmeldung bei GitHub wartet nicht mehr. Fangen Sie noch einmal an, um einen neuen Code zu bekommen.",
  "main.railway.connectFirst":
    "Verbinden Sie zuerst Railway: Fügen Sie einen Konto- oder Workspace-Schlüssel von railway.com/account/tokens ein.",
  "main.railway.keyRefused":
    "Railway hat diesen Schlüssel nicht angenommen. Prüfen Sie, ob Sie ihn vollständig kopiert haben und ob er nicht widerrufen wurde oder abgelaufen ist.",
  "main.railway.keyRefusedSaid":
    "Railway hat diesen Schlüssel nicht angenommen. Railway meldet: {said}",
  "main.railway.incompleteSignIn":
    "Railway hat hierfür keine vollständigen Anmeldedaten geliefert.",
  "main.setup.projectUnchecked":
    "Korvel hat für diese App beim letzten Mal ein Railway-Projekt angelegt und konnte nicht prüfen, ob es noch da ist. Es hat lieber abgebrochen, als vielleicht ein zweites anzulegen. Versuchen Sie es gleich noch einmal.",
  "main.setup.projectNotWrittenDown":
    "Korvel hat das Railway-Projekt angelegt, konnte es sich aber nicht notieren. Es hat lieber abgebrochen, als vielleicht ein zweites anzulegen. {detail}",
  "main.setup.accountUnreadable":
    "Korvel konnte nicht lesen, was Railway über Ihr Konto gemeldet hat.",
  "main.setup.patternUnchecked":
    "Korvel konnte nicht prüfen, ob diese App dem Korvel-Muster folgt, und hat deshalb nichts eingerichtet. {detail}",
  "main.setup.patternNotFollowed":
    "Diese App folgt dem Korvel-Muster nicht mehr, deshalb hat Korvel nichts eingerichtet. Dev und Live brauchen zuerst das Korvel-Muster.",
  "main.setup.environmentsMissing":
    "Railway hat nicht beide Umgebungen gemeldet, die Korvel gerade angelegt hat („production“ und „dev“).",
  "main.setup.liveAddressUnreadable":
    "Korvel konnte nicht lesen, was Railway über die Adresse von Live gemeldet hat.",
  "main.setup.devAddressUnreadable":
    "Korvel konnte nicht lesen, was Railway über die Adresse von Dev gemeldet hat.",
  "main.setup.managerMissing":
    "Korvel konnte {manager} auf diesem Computer nicht finden, um damit zu installieren, was es braucht.",
  "main.setup.couldNotInstall": "Korvel konnte das nicht installieren.",
  "main.share.cannotHere": "Auf diesem Computer kann Korvel das noch nicht einrichten.",
  "main.share.couldNotGetIt": "Korvel konnte nicht holen, was es dafür braucht.",
  "main.share.stoppedBySignal": "es wurde beendet ({signal})",
  "main.share.stoppedWithCode": "es hat sich beendet ({code})",
  "main.share.stoppedNoAnswer": "es hat sich beendet (keine Antwort)",
  "main.share.notTheFile":
    "Was ankam, war nicht die Datei, die Korvel erwartet hat. Sie wurde deshalb verworfen.",
  "main.share.notSomewhereToAsk": "Von dieser Adresse lädt Korvel nichts herunter.",
  "main.share.offline": "Korvel konnte das Internet gerade nicht erreichen.",
  "main.share.answeredWith": "Korvel hat danach gefragt und die Antwort {status} bekommen.",
  "main.share.webPage": "Statt der Datei kam eine Webseite zurück.",
  "main.share.unsafePath":
    "Was ankam, wollte an eine Stelle schreiben, die nicht erlaubt ist. Korvel hat es deshalb verworfen.",
  "main.share.unreadable": "Was ankam, ließ sich nicht lesen. Korvel hat es deshalb verworfen.",
  "main.share.partway": "Was ankam, brach mittendrin ab.",
  "main.share.notWhatExpected": "Was ankam, enthielt nicht, was Korvel erwartet hat.",
  "main.iac.throughALink":
    "Korvel hat die Railway-Einrichtung dieser App nicht geschrieben: Der Ordner .railway oder eine Datei darin verweist auf eine andere Stelle auf diesem Computer. Bitten Sie Ihren Assistenten, das durch einen gewöhnlichen Ordner zu ersetzen, und versuchen Sie es dann erneut.",
  "main.live.noLiveInformation": "Diese App hat auf Live keine Daten, die Korvel öffnen könnte.",
  "main.place.noDatabase": "Korvel findet hier keine Datenbank.",
  "main.send.recordUnreadable":
    "Korvel kann seine Aufzeichnung darüber, was an Dev und Live gesendet wurde, nicht lesen. Mit dem nächsten Senden an Dev beginnt eine neue, und die alte bleibt daneben erhalten.",
  "main.send.linkFailed":
    "Korvel konnte {name} nicht in die Kopie legen, aus der es sendet. Es wurde also nichts gesendet. {detail}",
  "main.request.sendFix.version": " (Version „{version}“)",
  "main.request.sendFix.own":
    "Korvel wollte diese App{which} an {place} senden und konnte diese Version nicht vorbereiten. Es wurde also nichts gesendet. Der Fehler liegt bei Korvel selbst, nicht bei der App. Korvel meldet: „{said}“. Ändern Sie die App deswegen nicht. Gehen Sie der Sache nach ({lookWith}), und erklären Sie mir dann in einfachen Worten, was schiefgegangen ist, was ich tun kann und ob ich noch einmal auf „An {place} senden“ klicken soll.",
  "main.request.sendFix.failed":
    "Korvel wollte diese App{which} an {place} senden, und das ist fehlgeschlagen. Railway/Korvel meldet: „{said}“. Finden Sie heraus, warum, und beheben Sie es in diesem Projekt ({lookWith}). Sagen Sie mir dann in einfachen Worten, was Sie behoben haben oder was ich tun muss und ob ich noch einmal auf „An {place} senden“ klicken soll.",
  "main.request.sendFix.lookWith":
    "verwenden Sie korvel pattern, korvel deployments und die Skills {promoteSkill} und {patternSkill}; greifen Sie nie direkt auf Live zu",
});
