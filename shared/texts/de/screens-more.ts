/*
 * Supplies the German wording for one group of screens as a flat table from dotted keys to text,
 * covering history, branches, pull requests, sync, a command box, the first-run page and the
 * requests written for the assistant. The table is built inside a function, so nothing is created
 * until it is called, and each call returns a new object. An entry is either one string or a pair
 * of `one` and `other` forms for a counted noun. Names in braces are left in the text as slots;
 * nothing here fills them or picks a plural form. The English table is imported as a type alone,
 * so no English text is loaded at run time through this import.
 */
import type { en } from "../en/screens-more";
import type { TranslationOf } from "../entry";

/**
 * The return type derives from the English table, so keys are shared identifiers and stay
 * untranslated, as do slot names: with `from` 3 and `to` 7, "Zeilen {from}–{to}" reads "Zeilen
 * 3–7". A `one` form may drop `{count}`, as `goBackLine` does, since its sentence already speaks
 * of a single version. The `fixAction` entries are infinitive phrases without a full stop because
 * they fit the `{action}` slot of `request.fix`, after "Korvel wollte in diesem Projekt"; those
 * ending in `On` also need `{branch}`. Commands such as `korvel merge-done` are literal and must
 * not be translated. German quotation marks don't end a string, but the straight ones in `prDraft`
 * require single-quoted delimiters.
 */
export const de = (): TranslationOf<typeof en> => ({
  "screens-more.common.cancel": "Abbrechen",
  "screens-more.common.settings": "Einstellungen",
  "screens-more.common.title": "Titel",
  "screens-more.common.description": "Beschreibung",
  "screens-more.history.savesAre":
    "Zum Rückgängigmachen gedacht, nicht als Backup. Korvel legt sie an, während Sie arbeiten. Sie verlassen diesen Computer nie, und niemand sonst bekommt sie zu sehen.",
  "screens-more.history.pointsAre":
    "Die Stände, die Sie festhalten wollten. Jeder gehört dauerhaft zu Ihrer Arbeit und wandert mit dem Ordner überallhin mit.",
  "screens-more.history.changesLoading": "Korvel sieht nach, was sich geändert hat…",
  "screens-more.history.changesNone": "Hier hat sich nichts geändert.",
  "screens-more.history.how.added": "neu",
  "screens-more.history.how.removed": "entfernt",
  "screens-more.history.how.renamed": "verschoben",
  "screens-more.history.how.changed": "geändert",
  "screens-more.history.leftOut":
    "Diese Dateien lässt Korvel immer weg, sie bleiben also auf diesem Computer: {names}",
  "screens-more.history.leftOutMore":
    "Diese Dateien lässt Korvel immer weg, sie bleiben also auf diesem Computer: {names} und {more} weitere",
  "screens-more.history.kept": "Festgehalten als {sha}, in {copy}.",
  "screens-more.history.movedTo":
    "Sie arbeiten jetzt in {current}. Was Sie noch nicht festgehalten hatten, ist mitgekommen.",
  "screens-more.history.movedFrom":
    "Sie arbeiten jetzt in {current}. Was Sie noch nicht festgehalten hatten, ist mitgekommen, und {from} ist genau so, wie Sie es verlassen haben.",
  "screens-more.view.checking": "Dieser Ordner wird geprüft…",
  "screens-more.view.noneUploaded": "Keine dieser Versionen wurde bisher hochgeladen.",
  "screens-more.view.upDown": "{ahead} noch nicht hochgeladen, {behind} zum Herunterladen bereit.",
  "screens-more.view.checkpointsLoading": "Ihre Wiederherstellungspunkte werden gesucht…",
  "screens-more.view.checkpointsNone":
    "Für diesen Ordner gibt es noch keine Wiederherstellungspunkte, also nichts, wohin Sie zurückkehren könnten.",
  "screens-more.view.savedLoading": "Ihre gespeicherten Versionen werden gesucht…",
  "screens-more.view.savedFailed":
    "Korvel konnte die Liste der gespeicherten Versionen dieses Ordners nicht lesen.",
  "screens-more.view.savedNone":
    "Im Verlauf ist noch nichts gespeichert. Sobald Ihre Arbeit zum ersten Mal gespeichert wird, erscheint sie hier.",
  "screens-more.rows.savesStay": "gehen mit diesem Computer verloren",
  "screens-more.rows.pointsTravel": "wandern mit dem Ordner mit",
  "screens-more.rows.files": { one: "{count} Datei", other: "{count} Dateien" },
  "screens-more.rows.leftOut": "{count} weggelassen",
  "screens-more.rows.newest": "neueste {cap}",
  "screens-more.rows.newestSays":
    "Korvel liest die neuesten {cap} davon. Es kann also mehr geben, als Sie hier sehen.",
  "screens-more.rows.noneUploaded": "nichts hochgeladen",
  "screens-more.rows.notUploaded": "{count} nicht hochgeladen",
  "screens-more.rows.toDownload": "{count} herunterzuladen",
  "screens-more.place.whereYouAreWorking": "Wo Sie arbeiten",
  "screens-more.place.pointsYouKept": "Stände, die Sie festgehalten haben",
  "screens-more.place.whatKorvelSaved": "Was Korvel gespeichert hat, während Sie gearbeitet haben",
  "screens-more.place.youAreHere": "Sie sind hier",
  "screens-more.place.theOneInUse": "Sie sind hier",
  "screens-more.place.workInThisOne": "Hier weiterarbeiten",
  "screens-more.place.workingInIt": "Sie arbeiten hier",
  "screens-more.place.workInNamed": "In {name} arbeiten",
  "screens-more.place.workInThisOneNamed": "Hier weiterarbeiten: {name}",
  "screens-more.place.workHereStaysHere":
    "Was Sie in einer Kopie festhalten, bleibt in dieser Kopie. Korvel kann zwei Kopien Ihrer Arbeit nicht wieder zusammenfügen.",
  "screens-more.place.loading": "Die Kopien Ihrer Arbeit werden gelesen…",
  "screens-more.place.failed":
    "Korvel konnte die Kopien Ihrer Arbeit in diesem Ordner nicht lesen.",
  "screens-more.place.noCurrent":
    "Korvel kann nicht erkennen, in welcher Kopie Ihrer Arbeit Sie sind, und hält deshalb hier nichts fest.",
  "screens-more.place.youAreWorkingIn": "Sie arbeiten in {name}.",
  "screens-more.place.copies": {
    one: "{count} Kopie Ihrer Arbeit",
    other: "{count} Kopien Ihrer Arbeit",
  },
  "screens-more.place.nothingKept": "Hier ist noch nichts festgehalten",
  "screens-more.place.lastKept": {
    one: "Zuletzt festgehalten {when} · {count} Stand",
    other: "Zuletzt festgehalten {when} · {count} Stände",
  },
  "screens-more.place.savesLid": {
    one: "Korvel hat Ihre Arbeit nebenbei {count}-mal gespeichert",
    other: "Korvel hat Ihre Arbeit nebenbei {count}-mal gespeichert",
  },
  "screens-more.keep.started":
    "Korvel führt ab jetzt einen Verlauf Ihrer Arbeit in diesem Ordner. So gibt es immer etwas, wohin Sie zurückkehren können.",
  "screens-more.keep.inside":
    "Dieser Ordner liegt in einem größeren Ordner, für den es schon einen Verlauf Ihrer Arbeit gibt. Korvel hat ihn in Ruhe gelassen und darin keinen zweiten begonnen, denn zwei Verläufe ineinander wären später kaum zu entwirren.",
  "screens-more.keep.couldNotTell":
    "Korvel konnte nicht herausfinden, ob es für diesen Ordner schon einen Verlauf Ihrer Arbeit gibt, und hat deshalb keinen begonnen.",
  "screens-more.keep.couldNotStart":
    "Korvel wollte hier einen Verlauf Ihrer Arbeit beginnen, aber es ging nicht.",
  "screens-more.files.line": "Zeile {from}",
  "screens-more.files.lines": "Zeilen {from}–{to}",
  "screens-more.files.changed": "{files} geändert",
  "screens-more.files.cutShort": "gekürzt",
  "screens-more.files.cutShortSays": "Es gibt mehr davon, als Korvel hier zeigt.",
  "screens-more.files.changes": "Änderungen",
  "screens-more.files.find": "Datei suchen…",
  "screens-more.files.findLabel": "Datei suchen",
  "screens-more.files.treeLabel": "Dateien in dieser Version",
  "screens-more.files.noMatch": "Keine Datei passt dazu.",
  "screens-more.files.pick": "Wählen Sie eine Datei aus, um zu sehen, was sich darin geändert hat.",
  "screens-more.files.wasCalled": "hieß {name}",
  "screens-more.files.howToShow": "Wie die Änderungen angezeigt werden",
  "screens-more.files.unified": "Untereinander",
  "screens-more.files.sideBySide": "Nebeneinander",
  "screens-more.line.you": "Sie",
  "screens-more.line.assistant": "Ihr Assistent",
  "screens-more.line.korvel": "Von Korvel gespeichert",
  "screens-more.line.someone": "Jemand",
  "screens-more.line.unsaved": {
    one: "{count} Datei seit der letzten Version geändert",
    other: "{count} Dateien seit der letzten Version geändert",
  },
  "screens-more.line.unsavedFirst": {
    one: "{count} Datei noch nicht gespeichert",
    other: "{count} Dateien noch nicht gespeichert",
  },
  "screens-more.line.goBackLine": {
    one: "Jede Datei wird wieder so, wie sie in dieser Version war. Das ergibt eine neue Version ganz oben im Verlauf. Spätere Versionen werden nicht gelöscht: Die neuere Version bleibt im Verlauf, und Sie können auf demselben Weg zu ihr zurückkehren.",
    other:
      "Jede Datei wird wieder so, wie sie in dieser Version war. Das ergibt eine neue Version ganz oben im Verlauf. Spätere Versionen werden nicht gelöscht: Die {count} neueren Versionen bleiben im Verlauf, und Sie können auf demselben Weg zu ihnen zurückkehren.",
  },
  "screens-more.line.goBackUnsaved": {
    one: "Ihre {count} nicht gespeicherte Datei wird zuerst als Version gespeichert.",
    other: "Ihre {count} nicht gespeicherten Dateien werden zuerst als Version gespeichert.",
  },
  "screens-more.line.goBackQuestion": "Zu „{title}“ zurückkehren?",
  "screens-more.line.renameOffer":
    "Der Haupt-Branch dieses Projekts heißt master. Korvel verwendet main.",
  "screens-more.line.renameHasRemote":
    "Der Haupt-Branch dieses Projekts heißt master und ist mit einer gleichnamigen Kopie im Internet verbunden. Benennen Sie ihn zuerst dort um, dann benennt Korvel ihn hier um.",
  "screens-more.line.titleEmpty": "Geben Sie der Version einen Titel.",
  "screens-more.line.titleLong":
    "Der Titel darf höchstens {most} Zeichen lang sein. Der Rest gehört in die Beschreibung.",
  "screens-more.versions.heading": "Versionen",
  "screens-more.versions.rename": "In main umbenennen",
  "screens-more.versions.hideChanges": "Änderungen ausblenden",
  "screens-more.versions.seeChanges": "Änderungen ansehen",
  "screens-more.versions.saveThem": "Als Version speichern",
  "screens-more.versions.titlePlaceholder": "Statusfilter für die Bestellliste hinzufügen",
  "screens-more.versions.descriptionPlaceholder": "Was sich geändert hat und warum.",
  "screens-more.versions.save": "Speichern",
  "screens-more.versions.nothingSaved": "In diesem Ordner wurde noch nichts gespeichert.",
  "screens-more.versions.showOlder": "Ältere Versionen anzeigen",
  "screens-more.versions.olderFurther": "Es gibt noch ältere Versionen, als diese Liste zeigt.",
  "screens-more.versions.notOnGitHub": "Noch nicht auf GitHub",
  "screens-more.versions.goBackToThis": "Hierher zurückkehren",
  "screens-more.versions.goBack": "Zurückkehren",
  "screens-more.team.journey.branch": "Branch",
  "screens-more.team.journey.pr": "Pull Request",
  "screens-more.team.journey.review": "Prüfung",
  "screens-more.team.journey.merged": "Zusammengeführt",
  "screens-more.team.journeyLabel": "Wo dieser Branch steht",
  "screens-more.team.sub.notCreated": "Noch nicht erstellt",
  "screens-more.team.sub.waiting": "Steht noch aus",
  "screens-more.team.sub.changes": "Zu ändern",
  "screens-more.team.sub.approved": "Genehmigt",
  "screens-more.team.sub.ready": "Bereit",
  "screens-more.team.sub.into": "In {branch}",
  "screens-more.team.sub.conflicts": "Konflikt mit {branch}",
  "screens-more.team.sub.approval": "Zu genehmigen",
  "screens-more.team.sub.waitingGitHub": "Wartet auf GitHub",
  "screens-more.team.sub.behind": "Hinter {branch} zurück",
  "screens-more.team.bringMainIn": "Neuestes aus {branch} holen",
  "screens-more.team.prNone.say": "Zufrieden damit? Erstellen Sie einen Pull Request",
  "screens-more.team.prNone.small":
    "Ihr Team prüft ihn auf GitHub, bevor er in {branch} zusammengeführt wird.",
  "screens-more.team.createPr": "Pull Request erstellen",
  "screens-more.team.prWaiting.say": "Ihr Team muss das noch prüfen",
  "screens-more.team.prWaiting.small":
    "Sie können weiterarbeiten. Neue Versionen kommen in denselben Pull Request.",
  "screens-more.team.openGitHub": "Auf GitHub öffnen",
  "screens-more.team.prChanges.say": "{by} bittet um eine Änderung",
  "screens-more.team.prChanges.small": "„{said}“",
  "screens-more.team.askAssistant": "Assistenten beauftragen",
  "screens-more.team.prApproved.ready": "Bereit zum Zusammenführen",
  "screens-more.team.prApproved.by": "Genehmigt von {by}",
  "screens-more.team.prApproved.allows": "GitHub erlaubt das Zusammenführen in {branch}.",
  "screens-more.team.prApproved.puts": "Beim Zusammenführen kommt {branch} für alle in {main}.",
  "screens-more.team.merge": "Zusammenführen",
  "screens-more.team.prMerged.say": "In {branch} zusammengeführt",
  "screens-more.team.prMerged.small": "Beginnen Sie Ihre nächste Arbeit in einem neuen Branch.",
  "screens-more.team.newBranch": "Neuer Branch",
  "screens-more.team.fixing.say": "Ihr Assistent behebt den Konflikt…",
  "screens-more.team.fixing.small":
    "Er führt zusammen, prüft, ob die App startet, und speichert. Im Assistentenbereich können Sie zusehen.",
  "screens-more.team.cancelMerge": "Zusammenführung abbrechen",
  "screens-more.team.conflict.say": {
    one: "Konflikt in {count} Datei",
    other: "Konflikte in {count} Dateien",
  },
  "screens-more.team.conflict.small":
    "Sie und {person} haben dieselben Zeilen geändert. Beide Fassungen sind erhalten.",
  "screens-more.team.refused.say":
    "GitHub nimmt Änderungen an {branch} nur über einen Pull Request an",
  "screens-more.team.refused.small":
    "Ihre Versionen sind sicher. Verschieben Sie sie in einen neuen Branch, und erstellen Sie dann einen Pull Request.",
  "screens-more.team.moveVersions": "Meine Versionen in einen neuen Branch verschieben",
  "screens-more.team.connectShare": "Verbinden Sie GitHub, um diese App zu teilen",
  "screens-more.team.connectGitHub": "GitHub verbinden",
  "screens-more.team.notOnGitHub.say": "Diese App ist noch nicht auf GitHub",
  "screens-more.team.notOnGitHub.small":
    "Teilen Sie sie mit Ihrem Team, und bewahren Sie dort eine sichere Kopie auf.",
  "screens-more.team.putOnGitHub": "Auf GitHub ablegen",
  "screens-more.team.other.say": "Diese App wird nicht über GitHub geteilt, sondern anderswo",
  "screens-more.team.other.small":
    "Beim Synchronisieren werden Änderungen geholt. Für Pull Requests brauchen Sie GitHub.",
  "screens-more.team.connectSync": "Verbinden Sie GitHub, um zu synchronisieren",
  "screens-more.team.needsGitHub":
    "Korvel braucht Ihr GitHub-Konto, um die Arbeit Ihres Teams zu senden und zu holen.",
  "screens-more.team.main.say": "{branch} gehört dem ganzen Team",
  "screens-more.team.main.small": "Erstellen Sie einen Branch, um etwas zu ändern.",
  "screens-more.team.main.smallBehind": {
    one: "Erstellen Sie einen Branch, um etwas zu ändern. {count} neue Version von Ihrem Team liegt zum Holen bereit.",
    other:
      "Erstellen Sie einen Branch, um etwas zu ändern. {count} neue Versionen von Ihrem Team liegen zum Holen bereit.",
  },
  "screens-more.team.syncOff.notOnGitHub": "Diese App ist noch nicht auf GitHub.",
  "screens-more.team.fix.ask": "Vom Assistenten beheben lassen",
  "screens-more.team.fix.start": "Claude starten und den Fehler beheben lassen",
  "screens-more.team.pill.none": "Kein Pull Request",
  "screens-more.team.pill.review": "In Prüfung",
  "screens-more.team.notOnGitHubCount": "{count} noch nicht auf GitHub",
  "screens-more.team.sent": {
    one: "{count} Version an GitHub gesendet",
    other: "{count} Versionen an GitHub gesendet",
  },
  "screens-more.team.broughtIn": "{count} geholt",
  "screens-more.team.upToDate": "Alles ist aktuell.",
  "screens-more.team.synced": "Synchronisiert: {parts}.",
  "screens-more.team.startAsk": "Claude starten und beauftragen",
  "screens-more.team.saveBlocked":
    "Schließen Sie die Zusammenführung ab, oder brechen Sie sie ab, bevor Sie speichern.",
  "screens-more.team.conflictFiles": "Dateien mit einem Konflikt",
  "screens-more.ask.starting":
    "Claude startet mit Ihrem Auftrag. Falls Claude fragt, ob Sie diesem Ordner vertrauen, antworten Sie mit Ja.",
  "screens-more.ask.asked":
    "Ihr Assistent hat den Auftrag. Im Assistentenbereich können Sie zusehen.",
  "screens-more.ask.asksItself":
    "Ihr Assistent wartet offenbar auf eine Antwort von Ihnen. Antworten Sie im Assistentenbereich, und versuchen Sie es dann erneut.",
  "screens-more.ask.holdsDraft":
    "Sie haben angefangen, Ihrem Assistenten etwas zu schreiben. Senden oder löschen Sie es im Assistentenbereich, und versuchen Sie es dann erneut.",
  "screens-more.sync.toSend": "{count} zu senden",
  "screens-more.sync.toBringIn": "{count} zu holen",
  "screens-more.sync.label": "Synchronisieren",
  "screens-more.sync.labelCounts": "Synchronisieren: {counts}",
  "screens-more.sync.syncing": "Wird synchronisiert…",
  "screens-more.branch.label": "Branch: {name}",
  "screens-more.branch.labelNone": "Branch: keiner",
  "screens-more.branch.none": "kein Branch",
  "screens-more.branch.reading": "Ihre Branches werden gelesen…",
  "screens-more.branch.yours": "Ihre eigenen",
  "screens-more.branch.team": "Ihr Team",
  "screens-more.branch.shared": "Gemeinsam",
  "screens-more.branch.new": "Neuer Branch…",
  "screens-more.pr.wrote":
    "Das hat Ihr Assistent anhand Ihrer Versionen geschrieben. Ändern Sie daran, was Sie möchten.",
  "screens-more.pr.reviews": "Ihr Team prüft ihn auf GitHub.",
  "screens-more.pr.writeIt": "Für mich schreiben",
  "screens-more.pr.startWrite": "Claude starten und den Text schreiben lassen",
  "screens-more.pr.assistantWrote": "Ihr Assistent hat geschrieben:",
  "screens-more.pr.useThis": "Das verwenden",
  "screens-more.pr.keepMine": "Meins behalten",
  "screens-more.newBranch.fresh":
    "Beginnt mit dem Neuesten aus {branch}. So starten Sie mit der Arbeit von allen.",
  "screens-more.newBranch.move":
    "Ihre Versionen kommen mit. Klicken Sie danach auf „Synchronisieren“, und erstellen Sie einen Pull Request.",
  "screens-more.newBranch.nameLabel": "Name des Branches",
  "screens-more.newBranch.placeholder": "neue-preisliste",
  "screens-more.newBranch.rule": "Kleinbuchstaben (ohne ä, ö, ü, ß), Ziffern und Bindestriche.",
  "screens-more.newBranch.create": "Branch erstellen",
  "screens-more.put.private":
    "Privat: Nur Personen, die Sie auf GitHub einladen, können sie sehen.",
  "screens-more.put.name": "Name auf GitHub",
  "screens-more.put.owner": "Eigentümer",
  "screens-more.put.rule":
    "Nur Buchstaben (ohne ä, ö, ü, ß), Ziffern, Punkte, Binde- und Unterstriche.",
  "screens-more.put.putting": "Wird auf GitHub abgelegt…",
  "screens-more.pattern.first": "Ihre App muss zuerst dem Korvel-Muster folgen.",
  "screens-more.pattern.noData": "Diese App speichert keine Daten.",
  "screens-more.pattern.adaptRunning": "Vom Assistenten anpassen lassen",
  "screens-more.pattern.adaptStart": "Claude starten und die App anpassen lassen",
  "screens-more.pattern.checkFailedFallback":
    "Etwas in diesem Ordner hat die Prüfung gestoppt. Ihr Assistent kann herausfinden, was.",
  "screens-more.pattern.saidNothing": "nichts",
  "screens-more.pattern.done": "(erledigt)",
  "screens-more.pattern.notYet": "(noch nicht)",
  "screens-more.pattern.cannotReach": "Korvel konnte Ihren Assistenten nicht erreichen: {error}",
  "screens-more.advanced.whatTheBoxIs":
    "Schreiben Sie hier einen Befehl, und klicken Sie auf „Ausführen“. Auch Ihr Assistent kann hier einen schreiben. Sie sehen ihn, bevor er ausgeführt wird.",
  "screens-more.advanced.notAtPlace": "Das läuft auf diesem Computer, nicht auf {place}.",
  "screens-more.advanced.whatRunCanDo":
    "Das kann ändern oder löschen, was Ihre App gespeichert hat, und Korvel kann es nicht rückgängig machen.",
  "screens-more.advanced.run": "Ausführen",
  "screens-more.advanced.nothingYet":
    "Es wurde noch nichts ausgeführt. Das Ergebnis erscheint hier.",
  "screens-more.advanced.running": "Wird ausgeführt…",
  "screens-more.advanced.empty": "Das Ergebnis ist leer.",
  "screens-more.advanced.firstMore":
    "Hier sind die ersten {count}. Es gibt mehr, als Korvel auf einmal zeigt.",
  "screens-more.advanced.rows": {
    one: "Ergebnis: {count} Zeile.",
    other: "Ergebnis: {count} Zeilen.",
  },
  "screens-more.advanced.ranNothing":
    "Das wurde ausgeführt. Es gibt kein Ergebnis, und es wurde nichts geändert.",
  "screens-more.advanced.changed": {
    one: "Damit wurde {count} Zeile geändert.",
    other: "Damit wurden {count} Zeilen geändert.",
  },
  "screens-more.advanced.nothingToRun": "Im Feld steht nichts, was sich ausführen ließe.",
  "screens-more.advanced.several":
    "Das ist mehr als ein Befehl. Korvel führt immer nur einen auf einmal aus. Es wurde nichts ausgeführt.",
  "screens-more.advanced.tooLong":
    "Das ist länger, als in dieses Feld passt. Es wurde nichts ausgeführt.",
  "screens-more.advanced.unknownColumn":
    "Korvel sollte hier nach etwas sortieren, das es in dieser Tabelle nicht gibt.",
  "screens-more.first.title": "Hier ist Ihre App zu Hause",
  "screens-more.first.intro":
    "Bauen Sie eine App im Gespräch mit einem Assistenten, lassen Sie sie auf diesem Computer laufen, und stellen Sie sie ins Internet, wenn sie fertig ist. Zum Anfangen brauchen Sie kein Konto.",
  "screens-more.first.new.title": "Etwas Neues beginnen",
  "screens-more.first.new.body":
    "Wählen Sie einen Ordner dafür, und sagen Sie, wofür die App gedacht ist. Ihr Assistent baut die erste Version, und Sie schauen zu.",
  "screens-more.first.existing.title": "Eine vorhandene App öffnen",
  "screens-more.first.existing.body":
    "Zeigen Sie Korvel den Ordner, in dem Ihre App liegt. Es liest, was da ist, lässt Ihre App, wie sie ist, und fügt einen Ordner mit Anweisungen für Ihren Assistenten hinzu.",
  "screens-more.first.existing.button": "Ordner auswählen…",
  "screens-more.first.github.title": "Eine App von GitHub öffnen",
  "screens-more.first.github.body":
    "Ihre App oder die eines Teammitglieds ist schon auf GitHub. Korvel kopiert sie auf diesen Computer und öffnet sie hier, bereit zum gemeinsamen Arbeiten.",
  "screens-more.first.github.button": "Von GitHub öffnen…",
  "screens-more.first.check":
    "Korvel prüft, was auf diesem Computer vorhanden ist. Ohne Ihre Zustimmung wird nichts installiert.",
  "screens-more.request.conflictLatest":
    "Beim Holen des Neuesten aus {into} ({person}) ist ein Konflikt in {files} entstanden. Unsere Seite hat gespeichert: {mine}. Die andere Seite ({them}) hat gespeichert: {theirs}. Bewahren Sie, was jede Seite erreichen wollte, entfernen Sie alle Konfliktmarkierungen, prüfen Sie, ob die App noch startet, und führen Sie dann korvel merge-done aus.",
  "screens-more.request.conflictBranch":
    "Beim Zusammenführen von {from} in {into} ist ein Konflikt in {files} entstanden. Unsere Seite hat gespeichert: {mine}. Die andere Seite ({them}) hat gespeichert: {theirs}. Bewahren Sie, was jede Seite erreichen wollte, entfernen Sie alle Konfliktmarkierungen, prüfen Sie, ob die App noch startet, und führen Sie dann korvel merge-done aus.",
  "screens-more.request.change":
    "{by} bittet im Pull Request für {branch} um eine Änderung: „{said}“. Nehmen Sie die Änderung vor, speichern Sie sie mit korvel save, und führen Sie dann korvel sync aus.",
  "screens-more.request.fix":
    "Korvel wollte in diesem Projekt {action}, und das ist fehlgeschlagen. Korvel meldet: „{why}“. git/GitHub meldet: „{detail}“. Finden Sie heraus, warum, und beheben Sie es in diesem Projekt mit den korvel-Befehlen, die in {skill} beschrieben sind (nie git push --force, reset --hard oder rebase, nie die Einstellungen auf GitHub ändern; wenn Sie mich dafür brauchen, etwa um GitHub neu zu verbinden, um Zugriff zu bitten oder eine Einstellung zu ändern, die nur ich ändern kann, sagen Sie genau das). Führen Sie dann korvel team-status aus, und sagen Sie mir in einfachen Worten, was Sie behoben haben oder was ich tun muss.",
  "screens-more.request.fixAction.sync": "mit GitHub synchronisieren",
  "screens-more.request.fixAction.syncOn": "den Branch {branch} mit GitHub synchronisieren",
  "screens-more.request.fixAction.putOnGitHub": "diese App auf GitHub ablegen",
  "screens-more.request.fixAction.newBranch": "einen neuen Branch beginnen",
  "screens-more.request.fixAction.switch": "den Branch wechseln",
  "screens-more.request.fixAction.move": "die Versionen in einen neuen Branch verschieben",
  "screens-more.request.fixAction.moveOn":
    "die Versionen aus dem Branch {branch} in einen neuen Branch verschieben",
  "screens-more.request.fixAction.createPr": "einen Pull Request erstellen",
  "screens-more.request.fixAction.createPrOn":
    "einen Pull Request für den Branch {branch} erstellen",
  "screens-more.request.fixAction.mergePr": "den Pull Request zusammenführen",
  "screens-more.request.fixAction.mergePrOn":
    "den Pull Request für den Branch {branch} zusammenführen",
  "screens-more.request.fixAction.finishMerge": "die Zusammenführung abschließen",
  "screens-more.request.fixAction.finishMergeOn":
    "die Zusammenführung im Branch {branch} abschließen",
  "screens-more.request.fixAction.abortMerge": "die Zusammenführung abbrechen",
  "screens-more.request.fixAction.abortMergeOn": "die Zusammenführung im Branch {branch} abbrechen",
  "screens-more.request.fixAction.openFromGitHub": "eine App von GitHub öffnen",
  "screens-more.request.prDraft":
    'Schreiben Sie anhand der Versionen des Branches {branch} (korvel versions) einen Titel und eine Beschreibung für seinen Pull Request, und führen Sie dann korvel pr-draft "<Titel>" "<Beschreibung>" aus.',
  "screens-more.request.adaptAny":
    "Bitte passen Sie diese App an das Korvel-Muster an. Korvel erkennt Node- und Python-Apps: Wählen Sie Node oder Python, je nachdem, was zu dieser App passt, und folgen Sie dem Rezept dafür in {skill}.",
  "screens-more.request.adaptStack":
    "Bitte passen Sie diese {stack}-App an das Korvel-Muster an, und folgen Sie dabei dem Rezept für {recipe} in {skill}.",
  "screens-more.request.adaptFound": "Das hat Korvel gefunden: {list}",
  "screens-more.request.adaptRules":
    "Regeln: Bewahren Sie die vorhandenen lokalen Daten der App; halten Sie die jetzigen Tabellen als erste Änderung fest, wenn noch keine festgehalten ist; nehmen Sie die lokale Datendatei nie in einen Commit auf; senden Sie lokale Daten nie ins Internet. Speichern Sie mit `korvel save`, führen Sie dann `korvel pattern` aus, und sagen Sie mir in einfachen Worten, was sich geändert hat und was ich tun muss.",
  "screens-more.request.checkFailed":
    "Korvel konnte nicht prüfen, ob diese App dem Korvel-Muster folgt. Die Prüfung meldet: „{said}“. Finden Sie heraus, warum, und beheben Sie es in diesem Projekt (das Rezept steht in {skill}); löschen oder ändern Sie nie meine lokalen Daten. Führen Sie dann `korvel pattern` aus, und sagen Sie mir in einfachen Worten, was Sie behoben haben oder was ich tun muss.",
});
