/*
 * Supplies the German wording for running an app, reading its local or hosted data, filtering and
 * sorting table rows, and showing the Git history state. The whole table sits inside a function,
 * so importing the module builds nothing, and each call returns a fresh object with no state
 * shared between calls. Both imports are type-only and vanish at runtime, so the English table
 * serves here purely as the shape to check against, not as a fallback text. Values are either a
 * plain string or a pair of "one" and "other" forms for wording that depends on a number. Names in
 * braces are left unfilled here.
 */
import type { en } from "../en/panes";
import type { TranslationOf } from "../entry";

/**
 * Keep brace names exactly as they are, since they are plain text here: row counts use {n}, while
 * most other plurals use {count}. Some entries are fragments that must fit a larger sentence. The
 * kind fallback is in the dative so it can follow "speichert seine Daten in", and filter
 * conditions carry their own verb, so column "Preis", condition "ist größer als" and value 5 read
 * "Preis ist größer als 5". The live failure detail puts {failure} before another sentence, so
 * that value needs its own full stop. The "one" forms about further database files write 1
 * literally, whereas "other" takes {count}.
 */
export const de = (): TranslationOf<typeof en> => ({
  "panes.run.title": "Ihre App",
  "panes.run.runningAddress":
    "Ihre App läuft auf diesem Computer. Öffnen Sie sie, um sie anzusehen.",
  "panes.run.starting":
    "Startet… Korvel wartet, bis Ihre App meldet, dass sie bereit ist. Im Bereich daneben sehen Sie, was sie gerade tut.",
  "panes.run.runningNoAddress":
    "Ihre App läuft, hat aber keine Adresse ausgegeben, die Korvel erkennt. Korvel kann Ihnen deshalb nicht sagen, wo sie zu sehen ist. Im Bereich daneben steht alles, was sie ausgegeben hat.",
  "panes.run.stopped": "Sie haben Ihre App gestoppt. Sie läuft auf diesem Computer nicht mehr.",
  "panes.run.finished":
    "Ihre App hat sich von selbst beendet und läuft nicht mehr. Manche Apps erledigen nach dem Start eine Aufgabe und beenden sich dann. Falls sie weiterlaufen sollte, steht im Bereich daneben, was sie ausgegeben hat.",
  "panes.run.neverStarted":
    "Ihre App hat sich gleich beim Start beendet und ist nie richtig gelaufen. Im Bereich daneben steht, was sie zuletzt ausgegeben hat. Dort finden Sie den Grund.",
  "panes.run.crashed":
    "Ihre App ist von selbst mit einem Fehler abgebrochen (Code {code}). Im Bereich daneben steht, was sie vorher ausgegeben hat.",
  "panes.run.checkFailed":
    "Korvel konnte nicht nachsehen, wie dieses Projekt startet. Mit Ihrer App ist alles in Ordnung, Korvel konnte sie diesmal nur nicht lesen.",
  "panes.run.cannotStartYet":
    "Diese App gibt noch nicht an, wie sie auf dem Port startet, den Korvel ihr gibt. Was fehlt, steht im Schritt „Dem Korvel-Muster folgen“.",
  "panes.run.needsPackages":
    "Die Pakete dieser App sind auf diesem Computer noch nicht eingerichtet. Das erledigt „Für mich einrichten“ unter „Diesen Computer einrichten“. Danach kann sie starten.",
  "panes.run.checking": "Korvel sieht nach, wie dieses Projekt startet…",
  "panes.run.noProject":
    "Korvel kennt dieses Projekt nicht mehr, es gibt hier also nichts zu starten.",
  "panes.run.noFolder":
    "Korvel findet den Ordner dieses Projekts nicht mehr, es gibt also nichts zu starten. Vielleicht wurde er verschoben, umbenannt oder gelöscht.",
  "panes.run.noPackageFile":
    "In diesem Ordner ist noch keine App. Zu einer App gehört eine Datei namens package.json, in der steht, wie sie startet, und die fehlt hier. Bitten Sie Ihren KI-Assistenten, hier etwas zu bauen, dann erscheint es.",
  "panes.run.packageFileUnreadable":
    "In diesem Ordner liegt eine package.json, aber Korvel wird nicht schlau daraus, weil etwas darin nicht gültig ist. Korvel stellt keine Vermutungen darüber an, wie Ihre App startet.",
  "panes.run.noScripts":
    "Dieses Projekt hat eine package.json, aber darin steht nicht, wie man die App startet. Korvel denkt sich nichts aus.",
  "panes.run.noRunnableScript":
    "Dieses Projekt nennt Wege, es zu starten ({names}), aber keiner davon hat einen Namen, den Korvel ausführen würde.",
  "panes.run.notStarted":
    "Ihre App läuft nicht auf diesem Computer. Starten Sie sie, dann zeigt Ihnen Korvel, wo sie zu finden ist.",
  "panes.local.named.both": "{database} auf {host}",
  "panes.local.named.host": "die Datenbank auf {host}",
  "panes.local.named.none": "die Datenbank, auf die dieses Projekt verweist",
  "panes.local.kind.other": "einer Form, die Korvel nicht kennt",
  "panes.local.target.noProject":
    "Korvel kennt dieses Projekt nicht mehr und kann deshalb nicht nachsehen, wo es seine Daten speichert.",
  "panes.local.target.folderUnavailable":
    "Korvel findet den Ordner dieses Projekts nicht mehr und konnte deshalb nicht nachsehen, wo es seine Daten speichert. Vielleicht wurde der Ordner verschoben, umbenannt oder gelöscht.",
  "panes.local.target.none":
    "Ihre App hat noch nicht angefangen, Daten zu speichern. Das ist normal: Die meisten Apps legen beim ersten Start einen Platz dafür an. Sobald Ihre das tut, erscheint er hier.",
  "panes.local.target.settingUnreadable":
    "Dieses Projekt nennt in {origin} eine Adresse für seine Daten, aber Korvel konnte nicht feststellen, worauf sie verweist, und stellt keine Vermutungen an.",
  "panes.local.target.unsupportedKind":
    "Dieses Projekt speichert seine Daten in {kind}. Das kann Korvel noch nicht lesen, nur Postgres und SQLite. Gefunden in {origin}.",
  "panes.local.target.inMemory":
    "Der Platz, an dem dieses Projekt seine Daten speichert (genannt in {origin}), besteht nur, solange die App läuft, und wird verworfen, wenn sie beendet wird. Hier gibt es also nichts anzusehen.",
  "panes.local.target.outsideProject":
    "Dieses Projekt speichert seine Daten außerhalb seines eigenen Ordners. Korvel öffnet nur Dateien in dem Ordner, den Sie hinzugefügt haben, und hat diese deshalb nicht geöffnet.",
  "panes.local.target.outsideProjectNamed":
    "Dieses Projekt speichert seine Daten außerhalb seines eigenen Ordners, so steht es in {origin}. Korvel öffnet nur Dateien in dem Ordner, den Sie hinzugefügt haben, und hat diese deshalb nicht geöffnet.",
  "panes.local.target.sqliteFound":
    "In diesem Ordner liegt eine Datei, in der eine App Daten speichert ({file}). Nichts in Ihrem Projekt nennt sie, deshalb liest Korvel die, die es gefunden hat.",
  "panes.local.target.sqliteFoundOthers": {
    one: "In diesem Ordner liegt eine Datei, in der eine App Daten speichert ({file}). Nichts in Ihrem Projekt nennt sie, deshalb liest Korvel die, die es gefunden hat. Hier liegt noch 1 weitere Datei dieser Art, Korvel liest aber diese.",
    other:
      "In diesem Ordner liegt eine Datei, in der eine App Daten speichert ({file}). Nichts in Ihrem Projekt nennt sie, deshalb liest Korvel die, die es gefunden hat. Hier liegen noch {count} weitere Dateien dieser Art, Korvel liest aber diese.",
  },
  "panes.local.target.sqliteNamed":
    "Ihre App speichert ihre Daten in einer Datei in diesem Ordner ({file}), so steht es in {origin}.",
  "panes.local.target.sqliteNamedOthers": {
    one: "Ihre App speichert ihre Daten in einer Datei in diesem Ordner ({file}), so steht es in {origin}. Hier liegt noch 1 weitere Datei dieser Art, Korvel liest aber diese.",
    other:
      "Ihre App speichert ihre Daten in einer Datei in diesem Ordner ({file}), so steht es in {origin}. Hier liegen noch {count} weitere Dateien dieser Art, Korvel liest aber diese.",
  },
  "panes.local.target.postgres":
    "Ihre App speichert ihre Daten auf diesem Computer in Postgres: {where}. Gefunden in {origin}.",
  "panes.local.failure.nothingToOpen": "Hier gibt es für Korvel nichts zu öffnen.",
  "panes.local.failure.fileMissing":
    "Die Datei, in der dieses Projekt seine Daten speichert ({file}), ist nicht da. Vielleicht wurde sie noch nicht angelegt oder schon gelöscht.",
  "panes.local.failure.filePermissionDenied":
    "Korvel darf die Datei in diesem Ordner nicht lesen ({file}). Ihr Computer hat es abgelehnt.",
  "panes.local.failure.notADatabase":
    "Die Datei, auf die dieses Projekt verweist ({file}), kann Korvel nicht lesen.",
  "panes.local.failure.journalNamesFile":
    "Korvel hat {file} nicht geöffnet: Die Datei {journal} daneben würde eine andere Datei auf Ihrem Computer löschen. Entfernen Sie {journal}, bevor Sie diese App starten.",
  "panes.local.failure.serverUnreachable":
    "Die Datenbank Ihrer App hat nicht geantwortet. Meist läuft sie nicht. Oft startet sie zusammen mit Ihrer App.",
  "panes.local.failure.serverUnreachableAt":
    "Die Datenbank Ihrer App hat unter {address} nicht geantwortet. Meist läuft sie nicht. Oft startet sie zusammen mit Ihrer App.",
  "panes.local.failure.signInRejected":
    "Die Datenbank Ihrer App hat die Anmeldedaten abgelehnt, die in diesem Projekt gespeichert sind.",
  "panes.local.failure.signInRejectedFor":
    "Die Datenbank Ihrer App hat die Anmeldedaten abgelehnt, die in diesem Projekt für {database} gespeichert sind.",
  "panes.local.failure.databaseMissing":
    "Die Datenbank, die dieses Projekt nennt, gibt es auf diesem Server noch nicht.",
  "panes.local.failure.databaseMissingNamed":
    "Die Datenbank, die dieses Projekt nennt ({database}), gibt es auf diesem Server noch nicht.",
  "panes.local.failure.accountNotAllowed":
    "Dieser Server hat Korvel hereingelassen, lässt es aber nichts lesen. Das Konto, das in diesem Projekt gespeichert ist, hat keine Berechtigung dafür.",
  "panes.local.failure.accountNotAllowedNamed":
    "Dieser Server hat Korvel hereingelassen, lässt es aber {database} nicht lesen. Das Konto, das in diesem Projekt gespeichert ist, hat keine Berechtigung dafür.",
  "panes.local.failure.tableGone":
    "Diese Tabelle war eben noch da und ist jetzt weg. Vielleicht hat Ihre App sie gerade geändert.",
  "panes.local.failure.cannotOpen":
    "Korvel konnte die Datenbank Ihrer App nicht öffnen und weiß nicht, warum.",
  "panes.local.failure.queryFailed": "Korvel konnte das nicht aus der Datenbank Ihrer App lesen.",
  "panes.local.failure.valueNotTaken":
    "Das passt nicht in „{column}“. Dort stehen Werte wie {example}.",
  "panes.failure.unknownColumn":
    "Korvel sollte hier nach etwas sortieren, das es in dieser Tabelle nicht gibt.",
  "panes.local.failure.severalStatements":
    "Das war mehr als ein Befehl, und Korvel führt immer nur einen auf einmal aus. Es wurde nichts ausgeführt.",
  "panes.local.failure.nothingToRun": "Es gab nichts auszuführen.",
  "panes.local.failure.statementTooLong":
    "Das war länger, als Korvel annimmt. Es wurde nichts ausgeführt.",
  "panes.detail.said": "{sentence} Die Meldung dazu: {detail}",
  "panes.notAnswered": "Das hat Korvel noch nicht gelesen.",
  "panes.yourData.needsPattern": "Ihre Daten brauchen das Korvel-Muster",
  "panes.yourData.keepsNoData": "Diese App speichert keine Daten.",
  "panes.place.failure.notSetUp": "Das hat noch niemand eingerichtet.",
  "panes.place.failure.cliMissing":
    "Das Befehlszeilenprogramm von Railway ist auf diesem Computer nicht installiert. Korvel konnte deshalb nicht darauf zugreifen.",
  "panes.place.failure.cliUnknown":
    "Korvel konnte nicht feststellen, ob das Befehlszeilenprogramm von Railway auf diesem Computer installiert ist.",
  "panes.place.failure.cannotOpen":
    "Korvel konnte gerade nicht darauf zugreifen und weiß nicht, warum.",
  "panes.place.failure.livePrivate":
    "Die Daten von Live sind privat. Öffnen Sie sie, um sie anzusehen. Korvel schließt sie wieder, wenn Sie fertig sind.",
  "panes.place.failure.railwayRefused":
    "Railway hat Korvels Verbindung gerade abgelehnt. Das liegt an Railway. Mit Ihrer App und ihren Daten ist alles in Ordnung.",
  "panes.place.failure.serverUnreachable":
    "Es kam gerade keine Antwort. Vielleicht startet noch etwas. Versuchen Sie es gleich noch einmal.",
  "panes.place.failure.signInRejected":
    "Die Anmeldedaten, die Railway dafür erstellt hat, wurden abgelehnt.",
  "panes.place.failure.databaseMissing": "Was Korvel dort erwartet hat, ist nicht da.",
  "panes.place.failure.accountNotAllowed": "Korvel kam bis dorthin, darf dort aber nichts lesen.",
  "panes.place.failure.tableGone": "Diese Tabelle war eben noch da und ist jetzt weg.",
  "panes.place.failure.queryFailed": "Korvel konnte das nicht lesen.",
  "panes.place.failure.nothingToOpen": "Ihre Daten brauchen zuerst das Korvel-Muster.",
  "panes.place.sourceNote": "Gespeichert auf {place}, bei Railway",
  "panes.live.opening.headline": "Live wird geöffnet…",
  "panes.live.opening.detail": "Das dauert ein paar Sekunden.",
  "panes.live.failed.headline": "Korvel konnte Live nicht öffnen.",
  "panes.live.failed.detail":
    "{failure} Es ist nichts offen geblieben. Versuchen Sie es gleich noch einmal.",
  "panes.live.couldNotOpen.headline": "Korvel konnte Live gerade nicht öffnen.",
  "panes.live.couldNotOpen.detail":
    "Es ist nichts offen geblieben. Versuchen Sie es gleich noch einmal.",
  "panes.live.closed.headline": "Die Daten von Live sind privat.",
  "panes.live.closed.detail":
    "Öffnen Sie sie, um sie anzusehen. Korvel schließt sie wieder, wenn Sie fertig sind.",
  "panes.live.open.headline": "Live ist zum Internet hin offen.",
  "panes.live.closingNow": "Es wird gerade geschlossen.",
  "panes.live.closesIn": {
    one: "Schließt sich in {count} Minute, wenn Sie es nicht weiter benutzen.",
    other: "Schließt sich in {count} Minuten, wenn Sie es nicht weiter benutzen.",
  },
  "panes.table.reading": "Diese Tabelle wird gelesen…",
  "panes.table.failed": "Korvel konnte diese Tabelle gerade nicht lesen.",
  "panes.table.isEmpty": "Diese Tabelle ist leer.",
  "panes.table.soFarFetching": {
    one: "Bisher {count} Zeile, Korvel liest weitere.",
    other: "Bisher {count} Zeilen, Korvel liest weitere.",
  },
  "panes.table.soFarMore": {
    one: "Bisher {count} Zeile. Scrollen Sie nach unten, um mehr zu sehen.",
    other: "Bisher {count} Zeilen. Scrollen Sie nach unten, um mehr zu sehen.",
  },
  "panes.table.total": { one: "Insgesamt {count} Zeile.", other: "Insgesamt {count} Zeilen." },
  "panes.table.nothingAdded": "Hier wurde noch nichts hinzugefügt.",
  "panes.table.rangeMore": "Zeilen {first}–{last}, und es gibt noch mehr.",
  "panes.table.rangeEnd": "Zeilen {first}–{last}. Das ist das Ende.",
  "panes.table.pageEmpty": "Auf dieser Seite ist nichts mehr.",
  "panes.rows.count": { one: "{n} Zeile", other: "{n} Zeilen" },
  "panes.rows.noneMatch": "Keine Zeile passt",
  "panes.rows.match": { one: "{n} Zeile passt", other: "{n} Zeilen passen" },
  "panes.filter.is": "ist",
  "panes.filter.isNot": "ist nicht",
  "panes.filter.isEmpty": "ist leer",
  "panes.filter.isNotEmpty": "ist nicht leer",
  "panes.filter.moreThan": "ist größer als",
  "panes.filter.lessThan": "ist kleiner als",
  "panes.filter.after": "ist nach",
  "panes.filter.before": "ist vor",
  "panes.filter.contains": "enthält",
  "panes.filter.startsWith": "beginnt mit",
  "panes.filter.chip": "{column} {condition}",
  "panes.filter.chipValue": "{column} {condition} {value}",
  "panes.sort.by": "Nach {column} sortieren",
  "panes.sort.ascending": "Nach {column} sortiert, A zuerst. Umkehren",
  "panes.sort.descending": "Nach {column} sortiert, Z zuerst. Umkehren",
  "panes.cell.yes": "Ja",
  "panes.cell.no": "Nein",
  "panes.git.folderBelongsToAnotherAccount":
    "Dieser Ordner gehört einem anderen Konto auf diesem Computer. Korvel kann den Verlauf Ihrer Arbeit darin deshalb nicht lesen.",
  "panes.git.notARepo":
    "Für diesen Ordner gibt es noch keinen Verlauf Ihrer Arbeit, hier ist also nichts anzuzeigen.",
  "panes.git.developerToolsMissing":
    "Git ist auf diesem Computer, kann aber noch nicht laufen. Auf einem Mac gehört es zu einem kostenlosen Download von Apple, den Command Line Tools, und die sind noch nicht installiert.",
  "panes.git.unsafeFolder":
    "Korvel arbeitet nicht mit diesem Ordner, weil er selbst ungewöhnlich eingerichtet ist. Ein neuer Versuch ändert daran nichts.",
  "panes.git.cannotRunGit":
    "Korvel konnte Git hier nicht starten. Entweder ist Git auf diesem Computer nicht installiert, oder dieser Ordner wurde verschoben oder gelöscht.",
  "panes.git.unreadable": "Korvel konnte den Verlauf dieses Ordners gerade nicht lesen.",
  "panes.git.clean": "Alles ist im Verlauf gespeichert.",
  "panes.git.conflicted": {
    one: "{count} Datei hat Änderungen, die sich widersprechen und erst geklärt werden müssen, bevor es weitergehen kann.",
    other:
      "{count} Dateien haben Änderungen, die sich widersprechen und erst geklärt werden müssen, bevor es weitergehen kann.",
  },
  "panes.git.unsavedChanges":
    "Hier gibt es Änderungen, die noch nicht im Verlauf gespeichert sind.",
  "panes.git.changed": {
    one: "{count} Datei seit dem letzten Speichern geändert.",
    other: "{count} Dateien seit dem letzten Speichern geändert.",
  },
});
