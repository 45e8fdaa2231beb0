/*
 * Holds the German wording for the keys that start with "home.", as a function that builds the
 * whole table each time it is called. The catalogue calls it when German is first requested and
 * merges the result with the other areas. The English table is imported only as a type, so it sets
 * the shape to follow without being loaded at run time from here. Keys ending in ".win" carry the
 * Windows wording of the key without that ending. Button names quoted inside longer texts, such as
 * „App starten“ and „Anderen Port verwenden“, repeat the "home.header" labels, so both places have
 * to change together.
 */
import type { en } from "../en/home";
import type { TranslationOf } from "../entry";

/**
 * Names in braces are slots and must stay spelled as they are; with done 3 and total 8,
 * "home.progress.some" reads "3 von 8 Schritten erledigt". Some entries are fragments shaped to
 * fit a slot: "home.request.fix.start" needs an object for {ran} and a main clause for {how},
 * giving "Korvel hat das Skript „dev“ ausgeführt, und die App ist abgestürzt (Exit-Code 1)." In
 * "home.asked.times" {asked} takes a full sentence, and the dot after {times} makes the ordinal,
 * as in "das 3. Mal". "home.strip.filesChanged" has two forms because German says "1 Datei" but "2
 * Dateien".
 */
export const de = (): TranslationOf<typeof en> => ({
  "home.request.purpose":
    "Bitte halten Sie als Zweck in {notes} fest, wofür diese App gedacht ist und wer sie benutzt. Folgen Sie dabei {skill}, und schreiben Sie nur, was Sie sicher wissen.",
  "home.request.needsPython":
    "Meine App ist eine Python-App, und Korvel sagt, dass auf diesem Computer Python 3.10 oder neuer fehlt. Bitte prüfen Sie, welches python3 meine Login-Shell findet, und erklären Sie mir dann Schritt für Schritt, wie ich Python 3.10 oder neuer selbst installieren kann (zum Beispiel von python.org oder mit Homebrew). Installieren Sie es nicht, ohne mich zu fragen, und sagen Sie mir, ab wann Korvel es finden sollte.",
  "home.request.needsPython.win":
    "Meine App ist eine Python-App, und Korvel sagt, dass auf diesem Computer Python 3.10 oder neuer fehlt. Bitte prüfen Sie, welches Python der Launcher py und PowerShell finden, und erklären Sie mir dann Schritt für Schritt, wie ich Python 3.10 oder neuer selbst installieren kann (zum Beispiel von python.org, mit dem Häkchen im Installationsprogramm, durch das andere Programme python.exe finden). Installieren Sie es nicht, ohne mich zu fragen, und sagen Sie mir, ab wann Korvel es finden sollte.",
  "home.request.fix.packages":
    "Die Pakete meiner App ließen sich nicht einrichten: Die Installation ist mit einem Fehler abgebrochen (Exit-Code {code}). Bitte führen Sie sie selbst aus, um den ganzen Fehler zu sehen, finden Sie die Ursache, beheben Sie sie in diesem Projekt, und sagen Sie mir, wann ich es noch einmal versuchen kann.",
  "home.request.fix.start": "Meine App startet nicht: Korvel hat {ran} ausgeführt, und {how}.",
  "home.request.fix.hasRun": "Meine App hat sich beendet: Korvel hat {ran} ausgeführt, und {how}.",
  "home.request.fix.ranScript": "das Skript „{script}“",
  "home.request.fix.ranPython": "die Zeile web: aus dem Procfile",
  "home.request.fix.howCrashed": "die App ist abgestürzt (Exit-Code {code})",
  "home.request.fix.howZero":
    "die App hat sich von selbst beendet, bevor sie richtig lief (Exit-Code 0)",
  "home.request.fix.howZeroAfterRun": "die App hat sich von selbst beendet (Exit-Code 0)",
  "home.request.fix.howError": "die App ist mit einem Fehler abgebrochen",
  "home.request.fix.howErrorCode": "die App ist mit einem Fehler abgebrochen (Exit-Code {code})",
  "home.request.fix.said": "Zuletzt hat sie ausgegeben: „{line}“.",
  "home.request.fix.node":
    "Korvel hat sie mit Node {version} ausgeführt. Verwenden Sie bitte dieselbe Version, wenn Sie sie ausführen.",
  "home.request.fix.pleaseScript":
    "Bitte führen Sie dasselbe Skript selbst aus, um den ganzen Fehler zu sehen, finden Sie die Ursache, beheben Sie sie in diesem Projekt, und sagen Sie mir, wenn die App startet.",
  "home.request.fix.pleaseLine":
    "Bitte führen Sie dieselbe Zeile selbst aus, um den ganzen Fehler zu sehen, finden Sie die Ursache, beheben Sie sie in diesem Projekt, und sagen Sie mir, wenn die App startet.",
  "home.request.fix.leaveSettings":
    "Ändern Sie keine Einstellungen außerhalb dieses Projekts, zum Beispiel in {file}.",
  "home.trouble.heading": "Ihre App hat sich beim Starten beendet",
  "home.trouble.crashed":
    "Sie ist abgestürzt, bevor sie den Grund nennen konnte. Ihr Assistent kann herausfinden, was schiefgegangen ist, und es beheben.",
  "home.trouble.stoppedOnItsOwn":
    "Sie hat sich von selbst beendet, bevor sie richtig lief. Ihr Assistent kann herausfinden, was schiefgegangen ist, und es beheben.",
  "home.trouble.hasRun.heading": "Ihre App hat sich beendet",
  "home.trouble.hasRun.crashed":
    "Sie ist abgestürzt. Ihr Assistent kann herausfinden, was schiefgegangen ist, und es beheben.",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "Sie hat sich von selbst beendet. Ihr Assistent kann herausfinden, was schiefgegangen ist, und es beheben.",
  "home.trouble.error":
    "Sie ist mit einem Fehler abgebrochen. Ihr Assistent kann herausfinden, was schiefgegangen ist, und es beheben.",
  "home.trouble.lacksPackages": "Sie braucht Pakete, die noch nicht auf diesem Computer sind.",
  "home.trouble.claudeStarting":
    "Claude startet mit Ihrem Auftrag. Falls Claude fragt, ob Sie diesem Ordner vertrauen, antworten Sie mit Ja.",
  "home.trouble.asked":
    "Ihr Assistent hat den Auftrag. Klicken Sie wieder auf „App starten“, sobald er sagt, dass der Fehler behoben ist.",
  "home.trouble.startClaude": "Claude starten und den Fehler beheben lassen",
  "home.trouble.askAssistant": "Vom Assistenten beheben lassen",
  "home.trouble.showPrinted": "Ausgabe anzeigen",
  "home.trouble.hidePrinted": "Ausgabe ausblenden",
  "home.trouble.printedNothing": "Es gab keine Ausgabe.",
  "home.needsPython.body":
    "Korvel installiert Python nicht selbst. Ihr Assistent kann Ihnen Schritt für Schritt erklären, wie Sie es bekommen.",
  "home.needsPython.ask": "Assistenten fragen, wie das geht",
  "home.needsPython.startClaude": "Claude starten und fragen, wie das geht",
  "home.needsPython.couldNotReach": "Korvel konnte Ihren Assistenten nicht erreichen: {error}",
  "home.scaffold.refusedOne":
    "Korvel hat {names} nicht angerührt: Dieser Name gehört in Ihrem Ordner zu einem anderen Ordner oder verweist auf eine andere Stelle auf diesem Computer.",
  "home.scaffold.refusedMany":
    "Korvel hat Folgendes nicht angerührt: {names}. Diese Namen gehören in Ihrem Ordner zu anderen Ordnern oder verweisen auf andere Stellen auf diesem Computer.",
  "home.scaffold.upToDate":
    "Die Anweisungen für Ihren Assistenten waren schon da und sind aktuell.",
  "home.scaffold.refreshed":
    "Korvel hat {count} seiner Anweisungsdateien für Ihren Assistenten aktualisiert.",
  "home.scaffold.added":
    "Korvel hat einen Ordner mit Anweisungen für Ihren Assistenten hinzugefügt (Dateien: {count}). Was Sie darin ändern, bleibt erhalten.",
  "home.scaffold.failed": "Korvel konnte seinen Anweisungsordner nicht hinzufügen: {error}",
  "home.status.running": "Läuft auf diesem Computer",
  "home.status.starting": "Startet…",
  "home.status.silent": "Antwortet nicht",
  "home.status.stopped": "Gestoppt",
  "home.status.checking": "Ordner wird geprüft…",
  "home.status.nothingBuilt": "Noch nichts gebaut",
  "home.status.notRunning": "Läuft nicht",
  "home.status.needsPython": "Braucht Python",
  "home.status.notSetUp": "Noch nicht eingerichtet",
  "home.status.notReady": "Noch nicht startbereit",
  "home.pill.unfold": "Dazu gibt es mehr zu lesen. Klicken, um es anzuzeigen.",
  "home.pill.fold": "Klicken, um es wieder einzuklappen.",
  "home.header.stop": "Stoppen",
  "home.header.start": "App starten",
  "home.header.open": "Im Browser öffnen",
  "home.header.differentPort": "Anderen Port verwenden",
  "home.header.short.start": "Starten",
  "home.header.short.open": "Öffnen",
  "home.header.short.stop": "Stoppen",
  "home.header.short.differentPort": "Port ändern",
  "home.preview.covered.heading": "Noch da, nur gerade verdeckt",
  "home.preview.covered.body":
    "Was hier zu sehen war, kommt zurück, sobald Sie schließen, was darüber liegt.",
  "home.preview.box.theirApp": "Ihre App",
  "home.preview.box.aPage": "Die Seite unter dieser Adresse",
  "home.preview.stoppedAnswering.heading": "Ihre App antwortet nicht mehr",
  "home.preview.stoppedAnswering.body":
    "Von dieser Adresse kam gerade nichts zurück. Vielleicht wurde die App gestoppt, vielleicht startet sie gerade neu.",
  "home.preview.nothingAnswering.heading": "Unter dieser Adresse antwortet nichts",
  "home.preview.nothingAnswering.body":
    "Eben hat unter der Adresse dieses Projekts noch etwas geantwortet, jetzt ist es still. Korvel hat es nicht gestartet und kann es deshalb nicht zurückholen.",
  "home.preview.waitingApp.heading": "Warten auf eine Antwort Ihrer App",
  "home.preview.waitingApp.body":
    "Unter dieser Adresse ist etwas, aber es hat noch keine Seite geschickt. Korvel fragt weiter nach.",
  "home.preview.waitingPage.heading": "Warten auf eine Seite von dieser Adresse",
  "home.preview.waitingPage.body":
    "Etwas auf diesem Computer belegt den Port dieses Projekts, hat aber noch keine Seite geschickt. Korvel hat es nicht gestartet.",
  "home.preview.starting.heading": "Ihre App startet",
  "home.preview.starting.body": "Sie erscheint hier, sobald sie meldet, wo sie läuft.",
  "home.preview.nothingToStart.heading": "Hier gibt es nichts zu starten",
  "home.preview.nothingToStart.body":
    "Korvel findet in diesem Ordner nichts mehr, was es ausführen könnte. Beim Beenden Ihrer App ging nichts verloren.",
  "home.preview.somethingAnswering.heading": "Ihre App läuft nicht, aber etwas anderes antwortet",
  "home.preview.somethingAnswering.body":
    "Korvel hat nicht gestartet, was dort läuft. Deshalb bietet es oben „Anderen Port verwenden“ an. Beim Beenden Ihrer App ging nichts verloren.",
  "home.preview.portTaken.body":
    "Korvel hat nicht gestartet, was dort läuft. Deshalb bietet es oben „Anderen Port verwenden“ an.",
  "home.preview.notRunning.heading": "Ihre App läuft nicht",
  "home.preview.notRunning.body":
    "Mit „App starten“ oben holen Sie sie hierher zurück. Beim Beenden ging nichts verloren.",
  "home.preview.empty.heading": "Hier erscheint Ihre App",
  "home.preview.empty.body":
    "Sagen Sie Ihrem Assistenten in eigenen Worten, wofür Ihre App gedacht ist. Er baut, Sie schauen zu. Auf diesem Computer wird nichts ungefragt installiert.",
  "home.preview.example.booking": "Eine Buchungsseite für meinen Friseursalon",
  "home.preview.example.jobs": "Eine Auftragsliste zum Abhaken",
  "home.preview.example.quote": "Ein Angebotsrechner",
  "home.preview.example.signup": "Ein Anmeldeformular, das mir E-Mails schickt",
  "home.tryAgain": "Erneut versuchen",
  "home.progress.none": "Noch keiner der {total} Schritte erledigt",
  "home.progress.all": "Alle {total} Schritte erledigt",
  "home.progress.some": "{done} von {total} Schritten erledigt",
  "home.checklist.computer.title": "Diesen Computer einrichten",
  "home.checklist.purpose.title": "Sagen, wofür Ihre App gedacht ist",
  "home.checklist.build.title": "Die erste Seite bauen",
  "home.checklist.pattern.title": "Dem Korvel-Muster folgen",
  "home.checklist.run.title": "Ihre App laufen lassen",
  "home.checklist.data.title": "Einen Platz für Daten anlegen",
  "home.checklist.dev.title": "An Dev senden",
  "home.checklist.live.title": "An Live senden",
  "home.checklist.computer.unknown":
    "Korvel konnte nicht prüfen, was auf diesem Computer vorhanden ist.",
  "home.checklist.purpose.unknown":
    "Korvel konnte nicht lesen, was Ihr Assistent über Ihre App notiert hat.",
  "home.checklist.build.unknown":
    "Korvel konnte nicht in diesen Ordner schauen, um zu sehen, was darin liegt.",
  "home.checklist.pattern.unknown": "Korvel konnte nicht prüfen, wie Ihre App aufgebaut ist.",
  "home.checklist.run.unknown": "Korvel konnte nicht feststellen, ob Ihre App läuft.",
  "home.checklist.data.unknown":
    "Korvel konnte nicht nach den Daten suchen, die Ihre App speichert.",
  "home.checklist.dev.unknown": "Korvel konnte nicht prüfen, was auf Dev ist.",
  "home.checklist.live.unknown": "Korvel konnte nicht prüfen, was auf Live ist.",
  "home.checklist.computer.checking": "Korvel prüft, was auf diesem Computer schon vorhanden ist.",
  "home.checklist.purpose.checking":
    "Korvel prüft, ob Ihr Assistent notiert hat, wofür Ihre App gedacht ist.",
  "home.checklist.build.checking": "Korvel prüft, ob es hier schon eine App gibt.",
  "home.checklist.pattern.checking": "Korvel prüft, wie Ihre App aufgebaut ist.",
  "home.checklist.run.checking": "Korvel prüft, ob Ihre App läuft.",
  "home.checklist.data.checking": "Korvel prüft, ob Ihre App schon Daten speichert.",
  "home.checklist.dev.checking": "Korvel prüft, was auf Dev ist.",
  "home.checklist.live.checking": "Korvel prüft, was auf Live ist.",
  "home.checklist.computer.done":
    "Dieser Computer hat alles, was Ihre App braucht. Sie müssen nichts weiter installieren.",
  "home.checklist.purpose.done":
    "Ihr Assistent hat notiert, wofür Ihre App gedacht ist und wer sie benutzen wird.",
  "home.checklist.build.done": "Ihre App hat ihre erste Seite.",
  "home.checklist.pattern.done":
    "Ihre App ist so aufgebaut, dass Korvel sie ausführen, ihre Daten speichern und sie an Dev und Live senden kann.",
  "home.checklist.run.done": "Ihre App ist auf diesem Computer gelaufen.",
  "home.checklist.data.done": "Ihre App hat einen Platz für das, was sie sich merkt.",
  "home.checklist.dev.done": "Ihre App ist auf Dev, für Sie und alle, die Ihnen helfen.",
  "home.checklist.live.done": "Ihre App ist auf Live, und Ihre Kunden können sie benutzen.",
  "home.checklist.computer.todo":
    "Korvel holt das eine Programm, das jede App braucht, und nutzt es nur selbst.",
  "home.checklist.purpose.todo":
    "Sagen Sie Ihrem Assistenten, wofür Ihre App gedacht ist und wer sie benutzen wird.",
  "home.checklist.build.todo": "Bitten Sie Ihren Assistenten um die erste Seite Ihrer App.",
  "home.checklist.pattern.todo":
    "Ihre App muss so aufgebaut sein, wie Korvel es braucht, bevor es Daten speichern und sie an Dev und Live senden kann.",
  "home.checklist.run.todo":
    "Sehen Sie auf diesem Computer, wie sie funktioniert, bevor andere sie sehen.",
  "home.checklist.data.todo":
    "Kunden, Buchungen, Aufträge: alles, was Ihre App sich merken soll. Bitten Sie Ihren Assistenten darum.",
  "home.checklist.dev.todo":
    "Sehen Sie sich Ihre App auf Dev im Internet an, zusammen mit allen, die Ihnen helfen, und vor Ihren Kunden. Senden können Sie sie unter „Im Internet“.",
  "home.checklist.live.todo":
    "Die Version, die Ihre Kunden benutzen. Sie kommt von Dev. Senden können Sie sie unter „Im Internet“.",
  "home.setup.working": "Wird eingerichtet…",
  "home.setup.starting": "Korvel fängt gerade damit an.",
  "home.setup.couldNotAsk":
    "Korvel konnte das auf diesem Computer gerade nicht abfragen. Es hat sich nichts geändert, und mit Ihrer App ist alles in Ordnung.",
  "home.setup.git.offer":
    "Dieser Computer kann Ihre App ausführen. Was noch fehlt, ist Git, das kostenlose Programm, mit dem Korvel Ihre Wiederherstellungspunkte anlegt. Korvel kann diesen Mac darum bitten: Ihr Mac zeigt dann ein eigenes Fenster, und sobald Sie dort zustimmen, wird Git geladen.",
  "home.setup.git.offer.win":
    "Dieser Computer kann Ihre App ausführen. Was noch fehlt, ist Git, das kostenlose Programm, mit dem Korvel Ihre Wiederherstellungspunkte anlegt. Korvel kann es für Sie mit winget installieren, dem Installationsprogramm, das Windows schon hat: Windows fragt Sie vielleicht in einem eigenen Fenster um Erlaubnis, und sobald Sie dort zustimmen, wird Git installiert.",
  "home.setup.git.notOursToFetch":
    "Dieser Computer kann Ihre App ausführen. Was fehlt, ist Git, das kostenlose Programm, mit dem Korvel Ihre Wiederherstellungspunkte anlegt. Auf dieser Art von Computer kann Korvel es nicht selbst holen.",
  "home.setup.git.notOursToFetch.win":
    "Dieser Computer kann Ihre App ausführen. Was fehlt, ist Git, das kostenlose Programm, mit dem Korvel Ihre Wiederherstellungspunkte anlegt. Auch winget, das Installationsprogramm, das Korvel darum bitten würde, ist nicht auf diesem PC. Laden Sie Git mit der Schaltfläche unten von git-scm.com, und kommen Sie dann hierher zurück.",
  "home.setup.git.unknown":
    "Korvel konnte nicht herausfinden, ob dieser Computer Git hat, und behauptet deshalb weder das eine noch das andere.",
  "home.setup.git.asking":
    "Korvel hat diesen Mac um Git gebeten. Gleich zeigt Ihr Mac ein eigenes Fenster. Es kommt von Ihrem Mac, nicht von Korvel, und sobald Sie dort zustimmen, beginnt der Download.",
  "home.setup.git.asking.win":
    "Korvel hat Windows gebeten, Git zu installieren. Vielleicht fragt Windows Sie in einem eigenen Fenster um Erlaubnis. Es kommt von Windows, nicht von Korvel, und erst wenn Sie dort zustimmen, kann die Installation abgeschlossen werden. Das kann ein paar Minuten dauern.",
  "home.setup.git.arrived":
    "Git ist da. Korvel hat sich dabei nicht auf Ihren Mac verlassen, sondern Git selbst ausgeführt und eine Antwort bekommen. Ab jetzt kann Korvel Ihre Arbeit also festhalten.",
  "home.setup.git.arrived.win":
    "Git ist da. Korvel hat sich dabei nicht auf das Installationsprogramm verlassen, sondern Git selbst ausgeführt und eine Antwort bekommen. Ab jetzt kann Korvel Ihre Arbeit also festhalten.",
  "home.setup.git.notFinished":
    "Korvel hat darum gebeten und dann noch einmal nachgesehen, aber Git läuft hier noch nicht. Vielleicht ist Ihr Mac noch nicht fertig. Korvel erfährt nie, was in diesem Fenster geschehen ist, und sagt Ihnen deshalb nicht, dass es geklappt hat.",
  "home.setup.git.notFinished.win":
    "Korvel hat darum gebeten und dann noch einmal nachgesehen, aber Git läuft hier noch nicht. Vielleicht ist die Installation noch nicht fertig, oder das Fenster mit der Frage um Erlaubnis wurde geschlossen. Korvel sagt Ihnen erst, dass es geklappt hat, wenn Git antwortet.",
  "home.setup.git.couldNotAsk":
    "Korvel konnte diesen Mac gar nicht erst um Git bitten. Auf Ihrem Bildschirm ist deshalb nichts erschienen.",
  "home.setup.git.couldNotAsk.win":
    "Korvel konnte Windows nicht bitten, Git zu installieren. Es wurde also nichts installiert. Sie können Git stattdessen von git-scm.com laden.",
  "home.setup.git.wasAlreadyHere":
    "Git war schon auf diesem Computer. Korvel hat nachgesehen, bevor es darum gebeten hat. Auf Ihrem Bildschirm ist deshalb nichts erschienen.",
  "home.setup.git.noGitBash":
    "Dieser Computer hat Git, aber nicht Git Bash, das Fenster aus Git für Windows, in dem Korvel Ihren Assistenten ausführt. Mit Git für Windows kommt es dazu: Laden Sie es mit der Schaltfläche unten, und kommen Sie dann hierher zurück.",
  "home.setup.git.andParts":
    "Dieser Computer kann Ihre App ausführen. Zwei Dinge fehlen noch: Git, mit dem Korvel Ihre Wiederherstellungspunkte anlegt, und die Bausteine Ihrer App.",
  "home.setup.partsMissing":
    "Dieser Computer kann Ihre App ausführen. Die Bausteine Ihrer App fehlen noch. Die Schaltfläche unten holt sie.",
  "home.setup.python.needed":
    "Diese App braucht Python 3.10 oder neuer, und das fehlt auf diesem Computer noch. Korvel installiert Python nicht selbst. Ihr Assistent kann Ihnen erklären, wie Sie es bekommen.",
  "home.setup.packages.offer":
    "Python ist auf diesem Computer. Die Pakete dieser App sind noch nicht eingerichtet. Korvel kann sie im Ordner dieser App einrichten, sonst ändert sich auf diesem Computer nichts.",
  "home.setup.packages.settingUp":
    "Korvel richtet die Pakete dieser App ein. Im Tab „Einrichtung“ sehen Sie, was es gerade tut.",
  "home.setup.python.ready":
    "Bereit. Python ist auf diesem Computer, und die Pakete dieser App sind eingerichtet.",
  "home.setup.button.setThisUp": "Für mich einrichten",
  "home.setup.button.getGit": "Git für mich holen",
  "home.setup.button.getGit.win": "Git installieren",
  "home.setup.button.gitDownload": "Download-Seite von Git öffnen",
  "home.setup.button.newerCopy": "Neuere Kopie einrichten",
  "home.setup.button.setUpAgain": "Neu einrichten",
  "home.setup.button.lookAgain": "Noch einmal nachsehen",
  "home.setup.checking":
    "Korvel sieht nach, was auf diesem Computer schon vorhanden ist. Beim ersten Mal dauert das einen Moment.",
  "home.setup.theirsReady":
    "Bereit. Dieser Computer hat schon, was Ihre App zum Laufen braucht (es heißt Node, Version {version}). Korvel muss also nichts holen.",
  "home.setup.oursReady":
    "Bereit. Korvel hat für Sie eine eigene Kopie dieses Programms (Node {version}). Sie mussten nichts installieren, und sonst wurde auf diesem Computer nichts geändert.",
  "home.setup.theirsTooOld":
    "Dieser Computer hat eine ältere Version des Programms, mit dem Ihre App läuft (Node {version}). Heutige Apps erwarten {minimum} oder neuer. Korvel kann eine eigene, neuere Kopie bereithalten, die nur in Korvel verwendet wird. Was Sie schon haben, bleibt genau so, wie es ist.",
  "home.setup.none":
    "Noch nicht eingerichtet. So fangen fast alle an, und hier ist nichts verkehrt. Damit Ihre App überhaupt laufen kann, braucht sie ein kostenloses Programm als Grundlage. Korvel kann es holen und nur selbst nutzen.",
  "home.setup.theirsUnreadable":
    "Als Korvel gefragt hat, womit Ihre App läuft, hat etwas auf diesem Computer geantwortet, aber nicht verraten, welche Version es ist. Korvel stellt keine Vermutungen an.",
  "home.setup.oursUnreadable":
    "Korvels eigene Kopie ist auf diesem Computer, hat aber auf die Frage nach ihrer Version nicht geantwortet. Korvel nennt sie deshalb nicht bereit. Am sichersten ist es, sie neu einzurichten.",
  "home.setup.downloadingSoFar":
    "Korvel lädt es von nodejs.org: bisher {received}. Das ist der langsame Teil, die Datei ist etwa 50 MB groß.",
  "home.setup.downloadingOf":
    "Korvel lädt es von nodejs.org: {received} von {total}. Das ist der langsame Teil.",
  "home.setup.verifying":
    "Korvel prüft anhand der Liste, die nodejs.org veröffentlicht, Byte für Byte, ob die Datei die offizielle ist. Bisher wurde nichts geöffnet oder ausgeführt.",
  "home.setup.unpacking":
    "Es ist die richtige Datei. Sie kommt jetzt an ihren Platz, in einen Ordner, der nur Korvel gehört.",
  "home.setup.alreadyRunning": "Das läuft schon. Korvel fängt nicht noch ein zweites Mal damit an.",
  "home.setup.checksumFailed":
    "Die Datei ist nicht die, die nodejs.org veröffentlicht hat: Der Fingerabdruck stimmt nicht. Korvel hat sie gelöscht und nichts eingerichtet. Nichts daraus wurde geöffnet, und nichts daraus wurde ausgeführt.",
  "home.setup.checksumMissing":
    "nodejs.org hat für die Datei, die Korvel laden wollte, keinen Fingerabdruck veröffentlicht. Es ließ sich also nicht prüfen, ob es die richtige ist. Korvel hat lieber abgebrochen, als etwas Ungeprüftes zu öffnen.",
  "home.setup.notAnArchive":
    "Statt der Datei kam eine Webseite zurück. Das passiert im WLAN mancher Hotels, Flughäfen und Büros: Es hält die Verbindung an und zeigt zuerst eine Anmeldeseite. Melden Sie sich im Netzwerk an, und versuchen Sie es dann erneut.",
  "home.setup.archiveUnreadable":
    "Der offizielle Fingerabdruck der Datei stimmte, aber Korvel konnte mit ihrem Inhalt nichts anfangen. Es hat lieber nichts eingerichtet, als Ihnen eine halbe Kopie zu hinterlassen.",
  "home.setup.unsafeArchive":
    "Die Datei enthielt etwas, das außerhalb von Korvels eigenem Ordner gelandet wäre. Korvel hat sie deshalb abgelehnt und nichts eingerichtet. Bei einer echten Datei von nodejs.org kommt das nicht vor.",
  "home.setup.redirectedAway":
    "Der Download wurde unterwegs von nodejs.org an eine andere Stelle umgeleitet. Korvel nimmt diese Datei nur von dort an und hat deshalb abgebrochen. In einem Firmen- oder Schulnetz kann es sein, dass etwas dazwischen die Verbindungen umschreibt.",
  "home.setup.networkFailed":
    "Die Verbindung brach ab, bevor die ganze Datei da war. Auf diesem Computer wurde nichts geändert. Prüfen Sie die Internetverbindung, und versuchen Sie es erneut.",
  "home.setup.versionUnavailable":
    "nodejs.org bietet die Version, die diese App verlangt, nicht an. Es gab also nichts zu laden. Auf diesem Computer wurde nichts geändert.",
  "home.setup.diskFull":
    "Beim Speichern der Datei ging auf diesem Computer der Platz aus. Es werden etwa 250 MB freier Speicher gebraucht. Korvel hat wieder entfernt, was es schon geschrieben hatte.",
  "home.setup.diskNotWritable":
    "Korvel durfte auf diesem Computer nicht in seinen eigenen Ordner schreiben. Meist liegt das an den Zugriffsrechten oder an einem schreibgeschützten Laufwerk.",
  "home.setup.unsupported.windows":
    "Korvel kann das unter Windows noch nicht für Sie einrichten: Die Datei, die nodejs.org dafür anbietet, ist so verpackt, dass Korvel sie nicht öffnen kann. Wenn Sie selbst eine Kopie installieren, verwendet Korvel sie gern.",
  "home.setup.unsupported.mac":
    "Korvel kann das auf diesem Mac noch nicht für Sie einrichten: Die Datei, die nodejs.org dafür anbietet, ist so verpackt, dass Korvel sie nicht öffnen kann. Wenn Sie selbst eine Kopie installieren, verwendet Korvel sie gern.",
  "home.setup.unsupported.linux":
    "Korvel kann das auf diesem Linux-Computer noch nicht für Sie einrichten: Die Datei, die nodejs.org dafür anbietet, ist so verpackt, dass Korvel sie nicht öffnen kann. Wenn Sie selbst eine Kopie installieren, verwendet Korvel sie gern.",
  "home.setup.unsupported.other":
    "Korvel kann das auf dieser Art von Computer noch nicht für Sie einrichten: Die Datei, die nodejs.org dafür anbietet, ist so verpackt, dass Korvel sie nicht öffnen kann. Wenn Sie selbst eine Kopie installieren, verwendet Korvel sie gern.",
  "home.setup.unknown":
    "Korvel konnte nicht erkennen, wie das ausgegangen ist, und sagt Ihnen deshalb nicht, dass es geklappt hat. Auf diesem Computer ist nichts dazugekommen, wofür Korvel einstehen könnte.",
  "home.assistant.heading": "Ihr Assistent",
  "home.assistant.dismiss": "Ausblenden",
  "home.assistant.newSession": "Neue Sitzung",
  "home.launcher.intro":
    "Wählen Sie den Assistenten, den Sie schon benutzen. Er läuft hier mit Ihrem eigenen Konto. Korvel sieht Ihre Anmeldung nie und bezahlt nie für Ihre Nutzung.",
  "home.launcher.claude": "Mit Claude starten",
  "home.launcher.codex": "Mit Codex starten",
  "home.launcher.gemini": "Mit Gemini starten",
  "home.launcher.other": "Ich benutze etwas anderes und gebe den Befehl selbst ein",
  "home.strip.noCheckpoint":
    "Korvel hat für diesen Ordner noch keinen Wiederherstellungspunkt angelegt",
  "home.strip.nothingChanged": "Seit dem letzten Wiederherstellungspunkt hat sich nichts geändert",
  "home.strip.filesChanged": {
    one: "{count} Datei seit dem letzten Wiederherstellungspunkt geändert",
    other: "{count} Dateien seit dem letzten Wiederherstellungspunkt geändert",
  },
  "home.strip.endedOtherOpen": "Diese Sitzung ist beendet · eine andere ist noch offen",
  "home.strip.noAssistant": "Es läuft kein Assistent",
  "home.strip.aSession": "Ihre Sitzung",
  "home.strip.theApp": "Ihre App",
  "home.strip.active": "{name} · Aktiv",
  "home.strip.quiet": "{name} · Wartet",
  "home.asked.times": "{asked} Das ist jetzt das {times}. Mal.",
  "home.asked.screenshot": "Ihr Assistent hat um ein Bild vom Browser gebeten.",
  "home.asked.read": "Ihr Assistent hat Korvel gebeten, die Seite im Browser zu lesen.",
  "home.asked.logs": "Ihr Assistent hat gefragt, was die Seite gemeldet hat.",
  "home.asked.network": "Ihr Assistent hat gefragt, was die Seite geladen hat.",
  "home.asked.go": "Ihr Assistent hat Korvel gebeten, im Browser eine andere Seite zu öffnen.",
  "home.asked.reload": "Ihr Assistent hat Korvel gebeten, die Seite im Browser neu zu laden.",
  "home.asked.back": "Ihr Assistent hat Korvel gebeten, im Browser eine Seite zurückzugehen.",
  "home.asked.forward": "Ihr Assistent hat Korvel gebeten, im Browser eine Seite vorwärtszugehen.",
  "home.asked.size": "Ihr Assistent hat Korvel gebeten, die Größe des Browsers zu ändern.",
  "home.asked.click": "Ihr Assistent hat Korvel gebeten, auf der Seite etwas anzuklicken.",
  "home.asked.type": "Ihr Assistent hat Korvel gebeten, auf der Seite etwas einzugeben.",
  "home.asked.eval": "Ihr Assistent hat Korvel gebeten, auf der Seite etwas auszuführen.",
  "home.asked.tabs": "Ihr Assistent hat gefragt, welche Tabs im Browser offen sind.",
  "home.asked.tab-open": "Ihr Assistent hat Korvel gebeten, im Browser einen neuen Tab zu öffnen.",
  "home.asked.tab": "Ihr Assistent hat Korvel gebeten, im Browser einen anderen Tab zu zeigen.",
  "home.asked.tab-close": "Ihr Assistent hat Korvel gebeten, im Browser einen Tab zu schließen.",
  "home.asked.tables": "Ihr Assistent hat gefragt, was Ihre App gespeichert hat.",
  "home.asked.table": "Ihr Assistent hat Korvel gebeten, etwas zu öffnen, das Ihre App speichert.",
  "home.asked.sql":
    "Ihr Assistent hat Korvel gebeten, etwas in das Feld „Erweitert“ zu schreiben. Es passiert erst etwas, wenn es ausgeführt wird.",
  "home.asked.run":
    "Ihr Assistent hat Korvel gebeten, auszuführen, was im Feld „Erweitert“ steht. Das kann ändern oder löschen, was Ihre App gespeichert hat.",
  "home.asked.safecopy":
    "Ihr Assistent hat Korvel gebeten, eine Kopie Ihrer Arbeit anzulegen, um darin etwas auszuprobieren.",
  "home.asked.keep":
    "Ihr Assistent hat Korvel gebeten, Ihre Arbeit als Stand festzuhalten, zu dem Sie zurückkehren können.",
  "home.asked.changed":
    "Ihr Assistent hat gefragt, was sich seit dem letzten festgehaltenen Stand geändert hat.",
  "home.asked.places":
    "Ihr Assistent hat gefragt, was für Dev und Live tatsächlich eingerichtet ist.",
  "home.asked.promote-dev": "Ihr Assistent hat Korvel gebeten, Ihre App an Dev zu senden.",
  "home.asked.promote-live":
    "Ihr Assistent hat Korvel gebeten, Ihre App an Live zu senden, wo Ihre Kunden sind.",
  "home.asked.live-status": "Ihr Assistent hat gefragt, ob die Daten von Live offen sind.",
  "home.asked.live-open":
    "Ihr Assistent hat Korvel gebeten, die Daten von Live zu öffnen, wo Ihre Kunden sind. Korvel schließt sie wieder, wenn sie nicht mehr gebraucht werden.",
  "home.asked.live-close":
    "Ihr Assistent hat Korvel gebeten, die Daten von Live wieder zu schließen.",
  "home.asked.sentWhere": "Ihr Assistent hat gefragt, was an Dev und Live gesendet wurde.",
  "home.asked.save": "Ihr Assistent hat Korvel gebeten, seine Arbeit als Version zu speichern.",
  "home.asked.versions": "Ihr Assistent hat um die Liste der Versionen gebeten.",
  "home.asked.go-back":
    "Ihr Assistent hat Korvel gebeten, zu einer früheren Version zurückzukehren.",
  "home.asked.filter":
    "Ihr Assistent hat Korvel gebeten, die Tabelle unter „Ihre Daten“ zu filtern.",
  "home.asked.team-status":
    "Ihr Assistent hat gefragt, wie es auf GitHub um diese App und Ihr Team steht.",
  "home.asked.branches": "Ihr Assistent hat um die Liste der Branches gebeten.",
  "home.asked.sync":
    "Ihr Assistent hat Korvel gebeten, diesen Branch mit GitHub zu synchronisieren.",
  "home.asked.branch": "Ihr Assistent hat Korvel gebeten, einen neuen Branch zu beginnen.",
  "home.asked.switch": "Ihr Assistent hat Korvel gebeten, zu einem anderen Branch zu wechseln.",
  "home.asked.move-to-branch":
    "Ihr Assistent hat Korvel gebeten, Ihre Versionen in einen neuen Branch zu verschieben.",
  "home.asked.pr": "Ihr Assistent hat Korvel gebeten, auf GitHub einen Pull Request zu erstellen.",
  "home.asked.pr-status": "Ihr Assistent hat gefragt, wie es um den Pull Request steht.",
  "home.asked.merge-pr": "Ihr Assistent hat GitHub gebeten, den Pull Request zusammenzuführen.",
  "home.asked.merge-done":
    "Ihr Assistent hat Korvel gebeten, die Zusammenführung abzuschließen, die er in Ordnung gebracht hat.",
  "home.asked.merge-abort": "Ihr Assistent hat Korvel gebeten, die Zusammenführung abzubrechen.",
  "home.asked.pr-draft":
    "Ihr Assistent hat Korvel gebeten, den Pull Request auszufüllen, damit Sie ihn prüfen können.",
  "home.asked.put-on-github":
    "Ihr Assistent hat Korvel gebeten, diese App auf GitHub abzulegen, als private App.",
  "home.asked.pattern": "Ihr Assistent hat gefragt, ob diese App dem Korvel-Muster folgt.",
  "home.wizard.github.title": "GitHub verbinden",
  "home.wizard.github.whatFor": "Bewahrt jede Version Ihres Codes auf, damit nichts verloren geht.",
  "home.wizard.github.linkLabel": "Token-Seite von GitHub öffnen",
  "home.wizard.github.instructions":
    "Klicken Sie auf „Generate new token“, setzen Sie Häkchen bei „repo“ und „read:user“, und kopieren Sie das Token.",
  "home.wizard.railway.title": "Railway verbinden",
  "home.wizard.railway.whatFor": "Hier läuft Ihre App, auf Dev und auf Live.",
  "home.wizard.railway.linkLabel": "Schlüssel-Seite von Railway öffnen",
  "home.wizard.railway.instructions":
    "Erstellen Sie dort einen neuen Schlüssel, und kopieren Sie ihn.",
  "home.wizard.more": "Was Korvel mit {name} tun kann",
  "home.wizard.pasteToken": "Token hier einfügen",
  "home.wizard.pasteKey": "Schlüssel hier einfügen",
  "home.wizard.pasteAria": "Hier einfügen",
  "home.wizard.checking": "Wird geprüft…",
  "home.wizard.connect": "Verbinden",
  "home.wizard.device.open": "GitHub öffnen",
  "home.wizard.device.enter": "{open} und {code} eingeben",
  "home.wizard.device.waiting": "Warten auf Ihre Zustimmung…",
  "home.wizard.signIn": "Mit GitHub anmelden",
  "home.wizard.orPaste": "Oder stattdessen ein Token von GitHub einfügen",
  "home.wizard.encrypted": "Wird verschlüsselt auf diesem Computer aufbewahrt.",
  "home.wizard.cannotRead": "Korvel kann seine gespeicherten Verbindungen nicht lesen: {error}",
  "home.wizard.loading": "Wird geladen…",
  "home.wizard.allConnected": "Alles verbunden.",
  "home.wizard.step": "Schritt {n} von {total}",
  "home.wizard.back": "Zurück",
  "home.wizard.skip": "Das benutze ich nicht",
  "home.wizard.skipFinish": "Das benutze ich nicht — fertig",
  "home.can.github.will":
    "Korvel liest den Verlauf Ihrer App und die Liste dessen, was Sie auf GitHub haben. Wenn Sie oder Ihr Assistent es möchten, legt es dort auch Ihre App ab, sendet Ihre Versionen, erstellt Pull Requests und führt sie zusammen.",
  "home.can.github.wont":
    "Es sendet nie etwas an GitHub, worum niemand gebeten hat, und löscht dort nie eine App oder einen Branch.",
  "home.can.railway.will":
    "Korvel kann für Sie ein Railway-Projekt anlegen, darin Dev und Live erstellen, Ihre App dort ablegen, wenn Sie es möchten, und den Daten von Dev eine öffentliche Adresse geben, damit es sie Ihnen zeigen kann. Die von Live werden nur geöffnet, solange Sie sie ansehen.",
  "home.can.railway.wont":
    "Das Einzige, was es je aus Ihrem Railway-Konto entfernt, ist die öffentliche Adresse, die es für Live geöffnet hat, sobald Sie damit fertig sind. Es bittet Railway nie, etwas anderes zu löschen.",
});
