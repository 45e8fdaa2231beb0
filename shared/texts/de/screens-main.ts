/*
 * Supplies the German wording for the main screen: starting the app, sharing a temporary link,
 * setting up Dev and Live on Railway, sending versions there, and the history of those transfers.
 * Many entries are building blocks, not finished sentences, so one text is often meant to be
 * placed inside another through a placeholder. The function only returns a newly built object,
 * leaving substitution and the choice between "one" and "other" to whoever reads it. The English
 * table is imported as a type alone, which checks the shape during compilation without loading the
 * English strings.
 */
import type { en } from "../en/screens-main";
import type { TranslationOf } from "../entry";

/**
 * Punctuation and grammar depend on nesting. {detail} directly follows a full stop, so a non-empty
 * value needs its own leading space. "Verbinden" completes "es scheiterte beim {step}", and the
 * failed-card reasons have no full stop because "{why}." adds one. Months are one string of twelve
 * names split by "|", January first; keep count and order. Day 3 with "Jan." and clock 14:05 gives
 * "3. Jan., 14:05". Labels quoted inside other texts, such as „Dev und Live neu einrichten“,
 * „Anderen Port verwenden“ and „Weiter — jetzt einrichten“, must change together with their own
 * entries. Commands like korvel save stay untranslated, since they are typed literally.
 */
export const de = (): TranslationOf<typeof en> => ({
  "screens-main.start.refused":
    "Auf Port {port}, den Korvel für diese App freihält, antwortet schon etwas. Korvel hat deshalb nichts gestartet. Ob es Ihre App ist, kann Korvel nicht erkennen.",
  "screens-main.start.movedNowhere":
    "Korvel hat für diese App keinen freien Port gefunden und deshalb den bisherigen behalten.",
  "screens-main.start.moved":
    "Korvel hat dieser App einen eigenen Port gegeben: {port}. Ihre App bekommt ihn beim Starten.",
  "screens-main.internet.aTemporaryLink": "Ein temporärer Link",
  "screens-main.internet.temporaryMark.label": "endet, wenn Sie Korvel schließen",
  "screens-main.internet.temporaryMark.says":
    "Mit einem temporären Link zeigen Sie jemandem sofort Ihre Arbeit. Er funktioniert nicht mehr, sobald Sie Korvel schließen, und Sie bekommen jedes Mal einen anderen.",
  "screens-main.internet.deployingMark.label": "heißt auch „Deployment“",
  "screens-main.internet.deployingMark.says":
    "Andere Programme nennen das „Deployment“. Bei Korvel heißt es einfach, die App ins Internet zu stellen: Was in Ihrem Ordner liegt, geht an Railway, und jeder mit der Adresse kann die App öffnen.",
  "screens-main.internet.anyoneCanOpenIt":
    "Jeder mit diesem Link kann Ihre App öffnen und braucht dafür kein Passwort.",
  "screens-main.internet.onlyYouKnow":
    "Korvel kann nicht sehen, was in Ihrer App steckt. Ob andere sie sehen sollen, können also nur Sie entscheiden.",
  "screens-main.internet.share.startFirst":
    "Starten Sie zuerst Ihre App. Der Link öffnet sie, solange sie auf diesem Computer läuft.",
  "screens-main.internet.share.noLink.title": "Temporären Link teilen",
  "screens-main.internet.share.noLink.body":
    "Korvel kann Ihrer App einen temporären Link geben, den andere öffnen können. Sie bekommen jedes Mal einen anderen, und er endet, wenn Sie Korvel schließen.",
  "screens-main.internet.share.noLink.action": "Temporären Link erstellen",
  "screens-main.internet.share.gettingReady.title": "Ihr temporärer Link wird vorbereitet",
  "screens-main.internet.share.gettingReady.body":
    "Korvel holt das kleine Programm, das es dafür braucht. Das passiert nur dieses eine Mal.",
  "screens-main.internet.share.makingLink.title": "Ihr temporärer Link wird erstellt",
  "screens-main.internet.share.makingLink.body":
    "Korvel hat Ihren temporären Link angefragt und wartet auf die Adresse. Das dauert ein paar Sekunden.",
  "screens-main.internet.share.makingLink.action": "Erstellen abbrechen",
  "screens-main.internet.share.live.title": "Ihr temporärer Link ist aktiv",
  "screens-main.internet.share.live.body":
    "Alle, denen Sie ihn schicken, können Ihre App öffnen, bis Sie das Teilen beenden oder Korvel schließen. Beim ersten Mal dauert es ein paar Sekunden, bis er funktioniert.",
  "screens-main.internet.share.live.action": "Teilen beenden",
  "screens-main.internet.share.couldNotJoinUp.title": "Ihr temporärer Link hat nie funktioniert",
  "screens-main.internet.share.couldNotJoinUp.body":
    "Es kam eine Adresse zurück, aber sie wurde nie mit Ihrer App verbunden. Wer sie geöffnet hätte, hätte statt Ihrer App eine Fehlerseite gesehen. Korvel zeigt Ihnen die Adresse deshalb nicht, damit niemand seine Zeit damit verschwendet. Das kommt ab und zu vor, und ein neuer Link funktioniert fast immer.",
  "screens-main.internet.share.couldNotJoinUp.action": "Link erneut erstellen",
  "screens-main.internet.share.nothingGettingThrough.title":
    "Jemand hat Ihren temporären Link geöffnet, aber Ihre App hat nicht geantwortet",
  "screens-main.internet.share.nothingGettingThrough.body":
    "Der Link selbst hat funktioniert, und eine Anfrage kam auf diesem Computer an. Ihre App hat aber nicht geantwortet, deshalb war nur eine Fehlerseite zu sehen. Korvel hat den Link beendet, damit das nicht auch der nächsten Person passiert. Prüfen Sie, ob Ihre App hier noch läuft, und erstellen Sie dann einen neuen.",
  "screens-main.internet.share.nothingGettingThrough.action": "Neuen temporären Link erstellen",
  "screens-main.internet.share.nothingToShare.title": "Es gibt noch nichts zu teilen",
  "screens-main.internet.share.nothingToShare.body":
    "Ihre App läuft nicht auf diesem Computer, ein temporärer Link hätte also nichts zu öffnen. Starten Sie zuerst Ihre App, und kommen Sie dann zurück.",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "Ihr temporärer Link endete, als Ihre App beendet wurde",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "Ihre App hat auf diesem Computer nicht mehr geantwortet, der Link hatte also nichts mehr zu öffnen. Korvel hat ihn beendet, damit niemand eine Seite sieht, auf der steht, dass etwas kaputt ist.",
  "screens-main.internet.share.stoppedWithTheApp.action": "Neuen temporären Link erstellen",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "Ihr temporärer Link endete, als Ihre App umzog",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    "Sie haben „Anderen Port verwenden“ gewählt, deshalb antwortet Ihre App auf diesem Computer jetzt an einer anderen Stelle. Der temporäre Link verwies noch auf die alte. Ein neuer verweist auf die richtige.",
  "screens-main.internet.share.stoppedTheNumberMoved.action": "Neuen temporären Link erstellen",
  "screens-main.internet.share.couldNotMakeOne.title":
    "Korvel konnte Ihren temporären Link nicht erstellen",
  "screens-main.internet.share.couldNotMakeOne.body":
    "Es wurde nichts geteilt, und auf diesem Computer hat sich nichts geändert. Die Antwort steht unten.",
  "screens-main.internet.share.couldNotMakeOne.action": "Link erneut erstellen",
  "screens-main.internet.share.couldNotGetReady.title":
    "Korvel konnte nicht holen, was es für temporäre Links braucht",
  "screens-main.internet.share.couldNotGetReady.body":
    "Es wurde nichts geteilt, und alles andere in Korvel funktioniert wie gewohnt. Die Antwort steht unten.",
  "screens-main.internet.share.couldNotGetReady.action": "Link erneut erstellen",
  "screens-main.internet.live.short": "Wird geteilt",
  "screens-main.internet.live.announced":
    "Ein temporärer Link wird geteilt. Jeder mit diesem Link kann Ihre App gerade öffnen.",
  "screens-main.pattern.heading": "Dev und Live brauchen das Korvel-Muster",
  "screens-main.pattern.setupRefused":
    "Korvel konnte das noch nicht einrichten. Dev und Live brauchen zuerst das Korvel-Muster.",
  "screens-main.pattern.sendRefused":
    "Korvel hat das nicht an {name} gesendet. Dev und Live brauchen zuerst das Korvel-Muster.",
  "screens-main.pattern.localDataLive":
    "Korvel hat das nicht an Live gesendet: Zur Version auf Dev gehört eine Datei mit den eigenen Daten dieses Computers {which}, und die kommen nie ins Internet. Senden Sie zuerst die neueste Version an Dev, sobald Ihr Assistent diese Datei nicht mehr speichert.",
  "screens-main.pattern.localData":
    "Korvel hat das nicht an {name} gesendet: Zu dieser Version gehört eine Datei mit den eigenen Daten dieses Computers {which}, und die kommen nie ins Internet. Lassen Sie das von Ihrem Assistenten beheben.",
  "screens-main.pattern.sendNeedsSetupAgain":
    "Dev und Live wurden eingerichtet, bevor diese App Daten gespeichert hat. Wählen Sie „Dev und Live neu einrichten“, damit sie einen Platz dafür bekommen.",
  "screens-main.pattern.liveNeedsSetupAgain":
    "Live übernimmt die Version, die auf Dev läuft, und Dev wurde eingerichtet, bevor diese App Daten gespeichert hat. Wählen Sie „Dev und Live neu einrichten“, senden Sie die neueste Version an Dev und danach an Live.",
  "screens-main.pattern.setUpAgain": "Dev und Live neu einrichten",
  "screens-main.pattern.dataChangesWaiting":
    "Änderungen an den Daten der App warten darauf, angewendet zu werden",
  "screens-main.request.localDataFixDev":
    "Korvel hat sich geweigert, an Dev zu senden, weil die Version lokale Datendateien enthält ({files}). Lokale Daten kommen nie ins Internet. Folgen Sie {skill}: Speichern Sie diese Dateien nicht mehr mit (lassen Sie sie auf der Festplatte, und tragen Sie sie in .gitignore ein), speichern Sie mit korvel save, und führen Sie korvel pattern aus. Löschen oder ändern Sie nie meine lokalen Daten. Sagen Sie mir in einfachen Worten, was Sie getan haben.",
  "screens-main.request.localDataFixLive":
    "Korvel hat sich geweigert, an Live zu senden, weil die Version, die auf Dev läuft, lokale Datendateien enthält ({files}). Lokale Daten kommen nie ins Internet. Folgen Sie {skill}: Speichern Sie diese Dateien nicht mehr mit (lassen Sie sie auf der Festplatte, und tragen Sie sie in .gitignore ein), speichern Sie mit korvel save, führen Sie korvel pattern aus, und senden Sie dann mit korvel promote-dev die neueste Version an Dev. Löschen oder ändern Sie nie meine lokalen Daten. Sagen Sie mir in einfachen Worten, was Sie getan haben.",
  "screens-main.send.step.shape": "Railway wird vorbereitet",
  "screens-main.send.step.send": "Ihre App wird gesendet",
  "screens-main.send.step.build": "Warten, bis die App läuft",
  "screens-main.send.shapeStep.link": "Verbinden",
  "screens-main.send.shapeStep.plan": "Prüfen der Änderungen",
  "screens-main.send.shapeStep.apply": "Anwenden der Änderungen",
  "screens-main.send.done": "An {name} gesendet.",
  "screens-main.send.uploadStopped": "Das Hochladen auf {name} brach ab, bevor es fertig war.",
  "screens-main.send.couldNotSend": "Korvel konnte das nicht an {name} senden.",
  "screens-main.send.needsSetupAgain":
    "Korvel hat das nicht an {name} gesendet. Dev und Live wurden eingerichtet, bevor diese App Daten gespeichert hat. Wählen Sie „Dev und Live neu einrichten“, damit sie einen Platz dafür bekommen.",
  "screens-main.send.setupChanged":
    "Korvel hat das nicht an {name} gesendet. In dieser Version hat jemand geändert, wie Dev und Live eingerichtet werden. Damit käme Ihr Schlüssel für Railway in fremde Hände. Richten Sie Dev und Live neu ein, lesen Sie den Plan und senden Sie dann die neueste Version an Dev.",
  "screens-main.send.filesElsewhere":
    "Korvel hat das nicht an {name} gesendet: Von einigen Dateien enthält diese Version nur einen Vermerk, wo sie liegen. Im Internet würden sie fehlen: {files}",
  "screens-main.send.noSite": "{name} ist noch nicht eingerichtet.",
  "screens-main.send.placeNotReady":
    "Korvel konnte das nicht an {name} senden, weil die letzte Übertragung dorthin noch nicht fertig ist (Railway meldet: {status}).",
  "screens-main.send.timedOut":
    "Korvel hat das an {name} gesendet, aber nicht länger gewartet, bis es fertig ist. Zuletzt meldete Railway: {status}.",
  "screens-main.send.shapeRefused":
    "Korvel hat das nicht an {name} gesendet: Die Einrichtungsdatei dieser App würde etwas von Railway entfernen, und ein einzelner Klick entfernt nie etwas. Es wurde nichts geändert. Railway meldet: {said}",
  "screens-main.send.shapeFailed":
    "Korvel hat das nicht an {name} gesendet: Railway ließ sich vorher nicht vorbereiten, es scheiterte beim {step}. Es wurde nichts gesendet.{detail}",
  "screens-main.send.lostTrack":
    "Korvel hat das an {name} gesendet und konnte danach nicht mehr nachsehen. Höchstwahrscheinlich läuft es noch. Schauen Sie in einer Minute wieder nach.",
  "screens-main.send.migrationFailed":
    "Korvel hat das an {name} gesendet, aber der Schritt, der die Daten der App auf den neuesten Stand bringt, wurde nicht fertig.",
  "screens-main.send.didNotFinish":
    "Korvel hat das an {name} gesendet, aber es wurde nicht fertig (Railway meldet: {status}).",
  "screens-main.send.unreadable":
    "Korvel hat das an {name} gesendet, aber Railway hat etwas geantwortet, das Korvel nicht kennt: {status}.",
  "screens-main.send.seedFailed":
    "Korvel hat das an {name} gesendet, aber ein Schritt ist fehlgeschlagen, den es gar nicht verlangt hat.",
  "screens-main.send.devHasNothing":
    "Live übernimmt nur die Version, die auf Dev ist, und dort ist noch keine. Senden Sie zuerst an Dev.",
  "screens-main.send.devLastFailed":
    "Die letzte Übertragung an Dev wurde nicht fertig. Dev zeigt deshalb nicht, was es zeigen soll. Senden Sie zuerst noch einmal an Dev.",
  "screens-main.send.liveHasIt": "Live hat schon die Version, die auf Dev ist.",
  "screens-main.send.nothingSaved":
    "Es gibt noch keine gespeicherte Version dieser App, die an {name} gesendet werden könnte.",
  "screens-main.send.alreadySending": "Es ist schon etwas auf dem Weg zu {name}.",
  "screens-main.send.couldNotPrepare":
    "Korvel konnte diese Version nicht für {name} vorbereiten. Es wurde nichts gesendet.{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "Korvel konnte diese Version nicht für {name} vorbereiten: Ihre nicht gespeicherten Änderungen ließen sich vorher nicht als Version speichern. Es wurde nichts gesendet.",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "Korvel konnte diese Version nicht für {name} vorbereiten: Es ließ sich keine saubere Kopie davon anlegen. Es wurde nichts gesendet.",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "Korvel konnte diese Version nicht für {name} vorbereiten: Die Kopie ließ sich nicht auf lokale Datendateien prüfen. Es wurde nichts gesendet.",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "Korvel konnte diese Version nicht für {name} vorbereiten: Die Railway-Einrichtung dieser Version ließ sich nicht lesen. Es wurde nichts gesendet.",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "Korvel konnte diese Version nicht für {name} vorbereiten: Es ließ sich nicht prüfen, ob diese App dem Korvel-Muster folgt. Es wurde nichts gesendet.",
  "screens-main.send.recorded.timedOut":
    "Korvel hat nicht länger gewartet, bis es fertig ist (Railway meldete {status}).",
  "screens-main.send.recorded.lostTrack":
    "Korvel hat es aus den Augen verloren, während es noch lief.",
  "screens-main.send.recorded.migrationFailed":
    "Der Schritt, der die Daten auf den neuesten Stand bringt, wurde nicht fertig.",
  "screens-main.send.recorded.deployFailed":
    "Die App ist nicht gestartet (Railway meldete {status}).",
  "screens-main.send.recorded.unreadable":
    "Railway hat etwas gemeldet, das Korvel nicht kennt ({status}).",
  "screens-main.send.recorded.seedFailed": "Die Beispieldaten ließen sich nicht hinzufügen.",
  "screens-main.send.recorded.other": "Ihr Assistent kann Ihnen sagen, warum.",
  "screens-main.versions.months": "Jan.|Feb.|März|Apr.|Mai|Juni|Juli|Aug.|Sept.|Okt.|Nov.|Dez.",
  "screens-main.versions.when.unreadable": "zu einer Zeit, die Korvel nicht lesen konnte",
  "screens-main.versions.when.today": "heute, {clock}",
  "screens-main.versions.when.yesterday": "gestern, {clock}",
  "screens-main.versions.when.day": "{day}. {month}, {clock}",
  "screens-main.versions.sentByOwner": "{when} · von Ihnen",
  "screens-main.versions.sentByAssistant": "{when} · von Ihrem Assistenten",
  "screens-main.versions.sameAsComputer": "Dieselbe Version wie auf diesem Computer",
  "screens-main.versions.sameAsDev": "Dieselbe Version wie auf Dev",
  "screens-main.versions.behindComputer": {
    one: "{count} Version älter als auf diesem Computer",
    other: "{count} Versionen älter als auf diesem Computer",
  },
  "screens-main.versions.behindDev": {
    one: "{count} Version älter als auf Dev",
    other: "{count} Versionen älter als auf Dev",
  },
  "screens-main.versions.withBehind": {
    one: "{when} · {count} Version zurück",
    other: "{when} · {count} Versionen zurück",
  },
  "screens-main.versions.unsavedNote": {
    one: "Ihre nicht gespeicherten Änderungen in {count} Datei werden zuerst als Version gespeichert und dann gesendet.",
    other:
      "Ihre nicht gespeicherten Änderungen in {count} Dateien werden zuerst als Version gespeichert und dann gesendet.",
  },
  "screens-main.versions.liveRoad.label": "Version von Dev an Live senden",
  "screens-main.versions.liveRoad.note": "Sendet „{subject}“, genau das, was auf Dev ist.",
  "screens-main.versions.liveRoad.devLastFailed":
    "Die letzte Übertragung an Dev wurde nicht fertig. Senden Sie zuerst noch einmal an Dev. Live übernimmt nur eine Version, die auf Dev wirklich läuft.",
  "screens-main.versions.liveRoad.liveHasIt": "Live hat schon, was auf Dev ist.",
  "screens-main.versions.working.sending": "Wird gesendet",
  "screens-main.versions.working.startedByOwner": "wird gesendet, von Ihnen gestartet",
  "screens-main.versions.working.startedByAssistant":
    "wird gesendet, von Ihrem Assistenten gestartet",
  "screens-main.versions.working.subjectStartedByOwner":
    "„{subject}“ wird gesendet, von Ihnen gestartet",
  "screens-main.versions.working.subjectStartedByAssistant":
    "„{subject}“ wird gesendet, von Ihrem Assistenten gestartet",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "Dieser Computer",
  "screens-main.versions.byYou": "Sie",
  "screens-main.versions.byAssistant": "Ihr Assistent",
  "screens-main.versions.result.sent": "Gesendet",
  "screens-main.versions.result.didNotFinish": "Nicht fertig geworden",
  "screens-main.versions.result.didNotFinishBecause": "Nicht fertig geworden: {why}",
  "screens-main.versions.noWhy": "Korvel hat nicht notiert, warum.",
  "screens-main.card.working.queued": "steht an und beginnt gleich",
  "screens-main.card.working.initializing": "wird eingerichtet",
  "screens-main.card.working.building": "wird zusammengebaut",
  "screens-main.card.working.goingOut": "geht gerade online",
  "screens-main.card.working.other": "läuft noch",
  "screens-main.card.failed.failed": "die letzte Übertragung wurde nicht fertig",
  "screens-main.card.failed.crashed": "die letzte Übertragung brach mittendrin von selbst ab",
  "screens-main.card.who.local": "nur Sie",
  "screens-main.card.who.dev": "wer Ihnen hilft",
  "screens-main.card.who.live": "Ihre Kunden",
  "screens-main.card.notWiredYet": "Korvel kann das noch nicht prüfen.",
  "screens-main.card.chip.appRunning": "App läuft",
  "screens-main.card.chip.appUp": "App online",
  "screens-main.card.chip.appStopped": "App gestoppt",
  "screens-main.card.chip.noApp": "Noch keine App",
  "screens-main.card.chip.appAsleep": "App schläft",
  "screens-main.card.chip.appLook": "App: nicht geprüft",
  "screens-main.card.chip.bookingsHere": "Daten vorhanden",
  "screens-main.card.chip.noBookings": "Noch keine Daten",
  "screens-main.card.chip.bookingsAsleep": "Daten schlafen",
  "screens-main.card.chip.bookingsLook": "Daten: nicht geprüft",
  "screens-main.card.dot.appRunning": "Die App läuft",
  "screens-main.card.dot.appNotRunning": "Die App läuft gerade nicht",
  "screens-main.card.dot.localBookings": "Die Daten sind hier, in einer Datei auf diesem Computer",
  "screens-main.card.dot.runningNow": "Läuft gerade",
  "screens-main.card.dot.notRunningNow": "Läuft gerade nicht",
  "screens-main.card.dot.appLive": "Die App ist online",
  "screens-main.card.dot.noApp": "Hier ist noch keine App",
  "screens-main.card.dot.noBookings": "Hier sind noch keine Daten",
  "screens-main.card.dot.bookingsAsleep":
    "Die Daten schlafen. Kostenlose Konten ruhen nach einer Woche ohne Nutzung. Es geht nichts verloren.",
  "screens-main.card.dot.bookingsThere": "Die Daten sind hier, und Korvel kann sie lesen",
  "screens-main.card.dot.working": "Korvel bereitet das noch vor — {what}",
  "screens-main.card.dot.couldNotCheckBookings": "Korvel konnte die Daten hier nicht prüfen: {why}",
  "screens-main.card.dot.railwayWaiting": "Railway wartet auf Sie, bevor es hier weitergehen kann",
  "screens-main.card.dot.gone": "Hier ist nichts mehr",
  "screens-main.card.dot.neverSent": "Angelegt und bereit, aber noch nichts hierher gesendet",
  "screens-main.card.dot.asleep":
    "Schläft, denn kostenlose Konten ruhen nach einer Woche ohne Nutzung",
  "screens-main.card.dot.waiting": "Wartet auf Sie, bevor es weitergehen kann",
  "screens-main.card.dot.couldNotCheckPlace": "Korvel konnte hier nicht nachsehen: {why}",
  "screens-main.card.dot.stillOnItsWay": "Noch unterwegs — {what}",
  "screens-main.card.dot.up": "Online und erreichbar",
  "screens-main.card.dot.nothingYet": "Hier ist noch nichts",
  "screens-main.card.line.runningNow": "läuft gerade",
  "screens-main.card.line.notRunning": "läuft gerade nicht",
  "screens-main.card.note.asleep": "schläft gerade",
  "screens-main.card.note.working": "noch unterwegs",
  "screens-main.card.note.failed": "nicht fertig geworden",
  "screens-main.card.note.waiting": "wartet auf Sie",
  "screens-main.card.sent": "gesendet {when}",
  "screens-main.card.sentWithNote": "gesendet {when} · {note}",
  "screens-main.card.open": "Öffnen",
  "screens-main.card.wake": "Aufwecken",
  "screens-main.card.open.notRunning": "Korvel führt Ihre App gerade nicht aus.",
  "screens-main.card.open.neverSent":
    "An {name} wurde noch nichts gesendet. Senden Sie zuerst an {name}, dann können Sie es öffnen.",
  "screens-main.card.open.noAddress":
    "Korvel kennt die Adresse von {name} nicht und stellt keine Vermutungen an.",
  "screens-main.card.open.cannotWake": "Korvel kann {name} noch nicht aufwecken.",
  "screens-main.card.couldNotCheck": "Korvel konnte {name} nicht prüfen: {why}",
  "screens-main.card.open.working": "Korvel bereitet {name} noch vor.",
  "screens-main.card.open.failed": "Auf {name} ist nichts offen: {why}.",
  "screens-main.card.open.waiting":
    "Railway braucht etwas von Ihnen, bevor es mit {name} weitergehen kann.",
  "screens-main.card.open.thereNoAddress":
    "An {name} wurde etwas gesendet, aber Korvel hat keine Adresse dafür und stellt keine Vermutungen an.",
  "screens-main.card.open.nothingSent": "An {name} wurde noch nichts gesendet.",
  "screens-main.card.arrow.notSetUp": "nicht eingerichtet",
  "screens-main.card.arrow.unknown": "Änderungen werden geprüft",
  "screens-main.card.arrow.upToDate": "aktuell",
  "screens-main.card.arrow.behind": "{count} zurück",
  "screens-main.card.arrow.failed": "die letzte Übertragung wurde nicht fertig ({which})",
  "screens-main.card.sendTo": "An {name} senden",
  "screens-main.card.send.working": "Korvel sendet schon an {name}. Railway meldet: {what}.",
  "screens-main.card.send.waiting":
    "Etwas auf Railway braucht Ihre Aufmerksamkeit, bevor es mit {name} weitergehen kann.",
  "screens-main.card.send.sending": "Korvel sendet schon an {name}.",
  "screens-main.card.review.title": "Bereit zum Senden an {name}",
  "screens-main.card.review.summary": {
    one: "{count} festgehaltener Stand",
    other: "{count} festgehaltene Stände",
  },
  "screens-main.card.review.summaryWaiting": {
    one: "{count} festgehaltener Stand · wartet, bis {name} aufwacht",
    other: "{count} festgehaltene Stände · warten, bis {name} aufwacht",
  },
  "screens-main.card.review.held":
    "{name} ist nach einer Woche ohne Nutzung eingeschlafen. Das ist bei kostenlosen Konten so, und Ihre Daten sind noch da. Das Aufwecken dauert etwa eine Minute, danach kann gesendet werden.",
  "screens-main.card.review.nothingWhileAsleep":
    "Solange {name} schläft, gibt es nichts anzuzeigen",
  "screens-main.card.review.whyUnknown":
    "Um das herauszufinden, fragt Korvel {name}, was schon da ist. Das geht nicht, solange {name} schläft. Sobald {name} aufwacht, prüft Korvel es und zeigt es Ihnen, bevor etwas gesendet wird. Vorhandene Daten bleiben, wie sie sind, und die Änderung an den Daten kommt zuerst: Wenn sie fehlschlägt, wird die App nicht gesendet.",
  "screens-main.card.review.nothingToChange": "an den Daten ist nichts zu ändern",
  "screens-main.card.log.open": "Aufzeichnungen von Railway lesen",
  "screens-main.card.log.title": "Was Railway zu {name} geschrieben hat",
  "screens-main.card.log.empty": "Railway hat dazu noch nichts geschrieben.",
  "screens-main.card.liveStoreLimit":
    "Live läuft neben Dev, nicht an seiner Stelle, deshalb kosten beide weiter. Die 5 $ im Monat decken einen Teil davon. Was darüber hinausgeht, kommt auf die Rechnung.",
  "screens-main.setup.status.cliMissing":
    "Korvel hat das Befehlszeilenprogramm von Railway auf diesem Computer noch nicht gefunden. Es muss einmal installiert werden, bevor Dev oder Live eingerichtet werden kann.",
  "screens-main.setup.cliUnknown":
    "Korvel konnte nicht feststellen, ob das Befehlszeilenprogramm von Railway auf diesem Computer installiert ist.",
  "screens-main.setup.cliMissing":
    "Korvel hat das Befehlszeilenprogramm von Railway auf diesem Computer nicht gefunden.",
  "screens-main.setup.notConnected": "Railway ist noch nicht verbunden.",
  "screens-main.setup.plainly.oldNode":
    "Korvel konnte das nicht einrichten, weil die Version von Node auf diesem Computer zu alt ist, um die Datei zu lesen, die Railway braucht. Korvel hat dafür eine eigene, neuere. Offenbar ist sie noch nicht installiert.",
  "screens-main.setup.plainly.noPackage":
    "Korvel konnte das nicht einrichten, weil die Datei, die es geschrieben hat, ein Paket braucht, das auf diesem Computer noch fehlt, und es ließ sich nicht installieren. Prüfen Sie, ob dieser Computer das Internet erreicht, und versuchen Sie es dann erneut.",
  "screens-main.setup.plainly.wrongKey":
    "Mit dem verbundenen Schlüssel ist diese App auf Railway nicht erreichbar. Wahrscheinlich ist es nicht der, mit dem sie eingerichtet wurde. Korvel hat ihn getrennt, damit Sie den richtigen verbinden und es erneut versuchen können.",
  "screens-main.setup.noStartScript":
    "Korvel konnte nicht selbst herausfinden, wie diese App startet. Fügen Sie ihr ein Startskript hinzu, und versuchen Sie es dann erneut.",
  "screens-main.setup.noWorkspace":
    "Ihr Railway-Konto gehört zu keinem Workspace, den Korvel verwenden könnte.",
  "screens-main.setup.manyWorkspaces":
    "Ihr Railway-Konto gehört zu mehreren Workspaces, und Korvel weiß noch nicht, welchen es verwenden soll.",
  "screens-main.setup.couldNotFinish":
    "Korvel konnte das Einrichten nicht abschließen ({step}): {detail}",
  "screens-main.setup.done.devAddress": "Dev hat die Adresse {address}",
  "screens-main.setup.done.devNoAddress": "Korvel konnte für Dev keine Adresse bekommen",
  "screens-main.setup.done.liveAddress": "Live hat die Adresse {address}",
  "screens-main.setup.done.liveNoAddress": "Korvel konnte für Live keine Adresse bekommen",
  "screens-main.setup.done":
    "Dev und Live sind jetzt auf Railway angelegt. {dev}, und {live}. An beide wurde noch nichts gesendet.",
  "screens-main.setup.step.connection": "Ihren Railway-Schlüssel prüfen",
  "screens-main.setup.step.scripts": "Lesen, wie diese App startet und ihre Daten aktuell hält",
  "screens-main.setup.step.writeIacFile": "Die Einrichtungsdatei dieser App schreiben",
  "screens-main.setup.step.installPackage": "Installieren, was diese Datei braucht",
  "screens-main.setup.step.projectCreate": "Das Railway-Projekt anlegen",
  "screens-main.setup.step.linkLive": "Live damit verbinden",
  "screens-main.setup.step.configApplyLive": "Live einrichten",
  "screens-main.setup.step.environmentNew": "Dev anlegen",
  "screens-main.setup.step.linkDev": "Dev damit verbinden",
  "screens-main.setup.step.configApplyDev": "Dev einrichten",
  "screens-main.setup.step.findPlaces": "Dev und Live finden",
  "screens-main.setup.step.services": "Die App darin finden",
  "screens-main.setup.step.domainLive": "Eine Adresse für Live holen",
  "screens-main.setup.step.domainDev": "Eine Adresse für Dev holen",
  "screens-main.setup.step.dataAddressDev": "Korvel die Daten von Dev lesen lassen",
  "screens-main.setup.planNotSafe":
    "Laut dem Plan von Railway würde etwas entfernt, oder Korvel konnte ihn nicht eindeutig lesen. Korvel lässt das nie zu, ein Klick auf „Weiter — jetzt einrichten“ würde abgelehnt. Lesen Sie trotzdem erst, was Railway unten meldet, bevor Sie weitermachen.",
  "screens-main.setup.placesRemain":
    "Dev und Live sind für diese App schon angelegt, es ist nichts verloren. Verbinden Sie den Schlüssel, mit dem sie angelegt wurden, dann sind sie sofort wieder da.",
  "screens-main.setup.unreachable":
    "Korvel hat sich für diese App ein Railway-Projekt notiert und findet es nicht mehr. Entweder kann dieser Schlüssel es nicht sehen, oder das Projekt gibt es auf Railway nicht mehr. Railway antwortet in beiden Fällen gleich, deshalb kann Korvel das allein nicht unterscheiden.",
  "screens-main.setup.unreachableAccount":
    "Korvel hat sich für diese App ein Railway-Projekt notiert und findet es nicht mehr. Entweder kann dieser Schlüssel es nicht sehen, oder das Projekt gibt es auf Railway nicht mehr. Railway antwortet in beiden Fällen gleich, deshalb kann Korvel das allein nicht unterscheiden. Laut Railway gehört dieser Schlüssel zu {account}. Wenn diese App unter einem anderen Konto eingerichtet wurde, ist das wahrscheinlich die Ursache. Wenn es dasselbe ist, gibt es höchstwahrscheinlich das Projekt nicht mehr.",
  "screens-main.setup.againExplainer":
    "Wenn Sie neu einrichten, entsteht für diese App ein ganz neues Railway-Projekt, genau wie beim ersten Mal. Was schon notiert ist, bleibt genau so, bis das abgeschlossen ist.",
  "screens-main.setup.stage.ready": "Vorbereiten",
  "screens-main.setup.stage.making": "Dev und Live anlegen",
  "screens-main.setup.stage.addresses": "Adressen für beide holen",
  "screens-main.setup.headline.stopped": "Gestoppt",
  "screens-main.setup.headline.done": "Fertig",
  "screens-main.setup.headline.starting": "Startet…",
  "screens-main.setup.headline.step": "Schritt {step} von {total}",
  "screens-main.setup.stageCount": "{done} von {total}",
  "screens-main.home.setupTitle": "Einrichtung",
  "screens-main.home.couldNotDoThatNoWhy":
    "Das konnte Korvel nicht erledigen, und es kann nicht sagen, warum.",
  "screens-main.home.couldNotDoThat": "Das konnte Korvel nicht erledigen. {message}",
  "screens-main.home.door.existing": "Korvel liest, was hier liegt",
  "screens-main.home.door.new": "Lassen Sie Ihren Assistenten die erste Seite bauen",
  "screens-main.home.openYourAppAt": "Ihre App unter {address} öffnen",
  "screens-main.home.openAddress": "{address} öffnen",
  "screens-main.home.openIt": "Öffnen",
  "screens-main.home.useADifferentPort": "Anderen Port verwenden",
  "screens-main.home.purpose.asked":
    "Ihr Assistent hat den Auftrag. Dieser Schritt hakt sich selbst ab, sobald er es notiert hat.",
  "screens-main.home.purpose.couldNotReach":
    "Korvel konnte Ihren Assistenten nicht erreichen: {message}",
  "screens-main.home.purpose.ask": "Assistenten beauftragen",
  "screens-main.home.purpose.startFirst": "Starten Sie zuerst rechts Ihren Assistenten.",
  "screens-main.home.checklist.show": "Anzeigen",
  "screens-main.home.checklist.hide": "Ausblenden",
  "screens-main.home.checklist.title": "So entsteht Ihre App",
  "screens-main.home.install.settingUp": "Wird eingerichtet…",
  "screens-main.home.install.short": "Installieren",
  "screens-main.home.install.working":
    "Korvel holt die Bausteine, die diese App braucht. Das dauert ein paar Minuten.",
  "screens-main.home.install.label": "Installieren, was diese App braucht",
  "screens-main.oti.who.local": "Nur Sie",
  "screens-main.oti.who.dev": "Wer Ihnen hilft",
  "screens-main.oti.who.live": "Ihre Kunden",
  "screens-main.oti.buttonName": "{label}: {name}",
  "screens-main.oti.history.title": "Übertragungen",
  "screens-main.oti.history.about":
    "Alle Übertragungen, die neueste zuerst. Sie stehen im Ordner .korvel dieses Projekts, wo auch Ihr Assistent sie liest.",
  "screens-main.oti.history.when": "Wann",
  "screens-main.oti.history.sent": "Gesendet",
  "screens-main.oti.history.version": "Version",
  "screens-main.oti.history.by": "Wer",
  "screens-main.oti.history.result": "Ergebnis",
  "screens-main.oti.notNow": "Jetzt nicht",
  "screens-main.oti.review.seeWhat": "Ansehen, was gesendet wird",
  "screens-main.oti.review.appKept": "Die App — festgehaltene Stände",
  "screens-main.oti.review.bookingsUnchecked": "Die Daten — noch nicht geprüft",
  "screens-main.oti.review.bookingsWillRun": "Die Daten — was ausgeführt wird",
  "screens-main.oti.noAnswer": "Korvel hat auf Railway gewartet und keine Antwort bekommen.",
  "screens-main.oti.stepState.pending": "noch nicht begonnen",
  "screens-main.oti.stepState.active": "läuft gerade",
  "screens-main.oti.stepState.done": "erledigt",
  "screens-main.oti.stepState.failed": "fehlgeschlagen",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "Korvel konnte das nicht einrichten.",
  "screens-main.oti.couldNotFinishSetUp": "Korvel konnte das Einrichten nicht abschließen.",
  "screens-main.oti.assistantSent": "{done} Das hat Ihr Assistent erledigt.",
  "screens-main.oti.assistantSendFailed":
    "Die Übertragung Ihres Assistenten an {name} wurde nicht fertig.",
  "screens-main.oti.assistantSendFailedBecause":
    "Die Übertragung Ihres Assistenten an {name} wurde nicht fertig: {why}",
  "screens-main.oti.plan.title": "Was Railway anlegen würde",
  "screens-main.oti.plan.checking": "Korvel prüft, was Railway anlegen würde…",
  "screens-main.oti.plan.couldNotCheck": "Korvel konnte nicht prüfen, was Railway anlegen würde.",
  "screens-main.oti.plan.haveRead": "Ich habe gelesen, was Railway oben meldet.",
  "screens-main.oti.plan.continue": "Weiter — jetzt einrichten",
  "screens-main.oti.working": "In Arbeit…",
  "screens-main.oti.trySetUpAgain": "Einrichten erneut versuchen",
  "screens-main.oti.tryAgain": "Erneut versuchen",
  "screens-main.oti.title": "Im Internet",
  "screens-main.oti.leftToRight": "Ihre App wandert von links nach rechts.",
  "screens-main.oti.connect": "Railway verbinden",
  "screens-main.oti.checkingConnected": "Korvel prüft, ob Railway verbunden ist…",
  "screens-main.oti.connectedNothingMade":
    "Railway ist verbunden. Für diese App wurde noch nichts angelegt.",
  "screens-main.oti.connectedHalfMade":
    "Railway ist verbunden. Dev und Live für diese App wurden begonnen, aber nicht fertig eingerichtet. Korvel macht dort weiter, wo es aufgehört hat.",
  "screens-main.oti.checkingReady": "Korvel prüft, ob diese App für Dev und Live bereit ist…",
  "screens-main.oti.setUp": "Dev und Live einrichten",
  "screens-main.oti.checkingPlaces": "Dev und Live werden geprüft…",
  "screens-main.oti.setUpAgain": "Neu einrichten",
  "screens-main.oti.copied": "Kopiert.",
  "screens-main.oti.couldNotCopy":
    "Korvel konnte das nicht kopieren. Sie können die Adresse oben markieren und selbst kopieren.",
  "screens-main.oti.copy": "Kopieren",
  "screens-main.oti.visit": "Besuchen",
});
