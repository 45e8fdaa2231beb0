/*
 * Supplies the German wording for the screen that shows what an app has stored and for the notes
 * kept in its folder. The texts cover the states a reader can meet there: still looking, nothing
 * found, unable to read, loaded, and a row change that was refused. Calling the function builds
 * and returns a new plain object, and nothing is cached or computed. The type-only imports tie its
 * shape to the English table at compile time and leave no runtime dependency on it. Placeholders
 * such as {query} and {size} come back untouched, to be replaced after the lookup.
 */
import type { en } from "../en/screens-data";
import type { TranslationOf } from "../entry";

/**
 * The return type is derived from the English table, so a change of keys there has to be carried
 * over here. The empty-state title suffixes, such as noProject, inMemory and outsideProject, also
 * occur in the panes texts under "panes.local.target", so keep both wordings consistent. The
 * quoted „Im Internet“ repeats the heading stored as "screens-main.oti.title"; renaming one alone
 * would send readers to a label they cannot find. The app-note texts attribute claims to the
 * assistant and state what Korvel itself checked, a distinction to preserve when rewording.
 * {purpose} and {holds} end their strings, so no full stop is added after them.
 */
export const de = (): TranslationOf<typeof en> => ({
  "screens-data.heading": "Ihre Daten",
  "screens-data.screen.what": "Was Ihre App sich merkt.",
  "screens-data.empty.looking.title": "Korvel sucht, was Ihre App sich merkt",
  "screens-data.empty.looking.body": "Korvel prüft dieses Projekt. Das dauert einen Moment.",
  "screens-data.empty.couldNotLook.title": "Korvel konnte diesmal nicht nachsehen",
  "screens-data.empty.couldNotLook.body":
    "Mit Ihrer App ist alles in Ordnung. Korvel versucht es wieder, wenn Sie das nächste Mal hierherkommen.",
  "screens-data.empty.title.noProject": "Korvel hat dieses Projekt aus den Augen verloren",
  "screens-data.empty.title.folderUnavailable": "Korvel findet den Ordner dieses Projekts nicht",
  "screens-data.empty.title.none": "Ihre App hat sich noch nichts gemerkt",
  "screens-data.empty.title.settingUnreadable":
    "Korvel konnte nicht feststellen, wo Ihre App ihre Daten speichert",
  "screens-data.empty.title.unsupportedKind":
    "Korvel kann nicht lesen, wo Ihre App ihre Daten speichert",
  "screens-data.empty.title.inMemory": "Ihre App vergisst alles, wenn sie beendet wird",
  "screens-data.empty.title.outsideProject":
    "Ihre App speichert ihre Daten außerhalb dieses Ordners",
  "screens-data.empty.title.sqlite": "Ihre App speichert ihre Daten hier in einer Datei",
  "screens-data.empty.title.postgres": "Ihre App speichert ihre Daten auf diesem Computer",
  "screens-data.empty.setUp": "Dev oder Live einrichten",
  "screens-data.empty.elsewhere":
    "Wenn Ihre App ihre Daten nicht auf diesem Computer, sondern auf Dev oder Live speichert, richten Sie eines davon unter „Im Internet“ ein. Dann erscheint es hier.",
  "screens-data.empty.ownStore":
    "Korvel legt selbst keinen Platz für Daten an. Das tut Ihre App, wenn sie zum ersten Mal läuft.",
  "screens-data.source.sqlite": "Gespeichert in einer Datei im Ordner Ihrer App",
  "screens-data.source.postgres": "Gespeichert auf diesem Computer",
  "screens-data.source.unknown": "Gespeichert, wo immer Ihre App es ablegt",
  "screens-data.source.local": "Auf diesem Computer",
  "screens-data.switch.label": "Wessen Daten Sie ansehen",
  "screens-data.picked.loading": "Korvel liest, was Ihre App gespeichert hat…",
  "screens-data.picked.unavailable":
    "Solange Korvel das nicht lesen kann, gibt es nichts zu sehen.",
  "screens-data.picked.noTables": "Ihre App hat noch keinen Platz für Daten angelegt.",
  "screens-data.picked.pick": "Wählen Sie eine Tabelle aus, um zu sehen, was darin steht.",
  "screens-data.list.name": "Was Ihre App speichert",
  "screens-data.list.advanced": "Erweitert",
  "screens-data.list.advancedUnder": "Selbst einen Befehl schreiben",
  "screens-data.list.resize": "Breite der Tabellenliste ändern",
  "screens-data.list.reading": "Wird gelesen…",
  "screens-data.live.checking": "Live wird geprüft…",
  "screens-data.live.open": "Live öffnen",
  "screens-data.live.keepOpen": "Länger offen lassen",
  "screens-data.live.closeNow": "Jetzt schließen",
  "screens-data.rows.refresh": "Aktualisieren",
  "screens-data.rows.refreshing": "Wird aktualisiert…",
  "screens-data.rows.bigOne": "Bei einer großen Tabelle kann das einen Moment dauern.",
  "screens-data.rows.noMatch": "Keine Zeile passt zu diesen Filtern.",
  "screens-data.rows.loadingMore": "Weitere werden geladen…",
  "screens-data.change.noKey":
    "Diese Tabelle hat keinen Schlüssel. Korvel kann deshalb nicht erkennen, welche Zeile geändert werden soll.",
  "screens-data.change.rowGone":
    "Diese Zeile gibt es nicht mehr, sie wurde geändert oder entfernt. Aktualisieren Sie, um die Tabelle zu sehen, wie sie jetzt ist.",
  "screens-data.change.unknownColumn":
    "Diese Tabelle hat diese Spalte nicht mehr. Aktualisieren Sie, um sie zu sehen, wie sie jetzt ist.",
  "screens-data.change.refused": "Wo Ihre App ihre Daten aufbewahrt, wurde das nicht angenommen.",
  "screens-data.notes.heading": "Notizen",
  "screens-data.notes.what": "Die Notizen in Ihrem Ordner, Ihre eigenen und die Ihres Assistenten.",
  "screens-data.notes.resize": "Breite der Notizenliste ändern",
  "screens-data.notes.search": "Notizen durchsuchen",
  "screens-data.notes.matches": "Passende Notizen",
  "screens-data.notes.tree": "Ihre Notizen",
  "screens-data.notes.list.loading": "Ihr Ordner wird durchsucht…",
  "screens-data.notes.list.failed": "Korvel konnte Ihren Ordner nicht durchsuchen.",
  "screens-data.notes.list.empty": "Ihr Assistent hat hier noch keine Notizen geschrieben.",
  "screens-data.notes.list.truncated":
    "In diesem Ordner sind mehr Notizen, als Korvel auf einmal auflistet. Zu sehen ist nur der erste Teil.",
  "screens-data.notes.search.loading": "Ihre Notizen werden durchsucht…",
  "screens-data.notes.search.failed": "Korvel konnte Ihre Notizen nicht durchsuchen.",
  "screens-data.notes.search.none": "Keine Notiz enthält „{query}“ im Namen oder im Text.",
  "screens-data.notes.search.notEverything":
    "Korvel konnte nicht in jede Notiz schauen. Vielleicht gibt es also eine, die es nicht erreicht hat.",
  "screens-data.notes.search.partial":
    "Korvel hat hier nicht jede Notiz geöffnet. Vielleicht sind das also nicht alle.",
  "screens-data.notes.match.both": "Auch im Text dieser Notiz gefunden",
  "screens-data.notes.match.contents": "Im Text dieser Notiz gefunden",
  "screens-data.notes.link.noNote":
    "Korvel konnte diese Notiz in Ihrem Ordner nicht finden. Vielleicht hat Ihr Assistent sie umbenannt oder entfernt.",
  "screens-data.notes.link.couldNotCheck":
    "Korvel konnte nicht prüfen, ob es diese Notiz noch gibt.",
  "screens-data.notes.folderCount": { one: "{count} Notiz", other: "{count} Notizen" },
  "screens-data.notes.open.none": "Wählen Sie links eine Notiz aus, um sie zu lesen.",
  "screens-data.notes.open.loading": "Diese Notiz wird geöffnet…",
  "screens-data.notes.open.failed": "Korvel konnte diese Notiz nicht öffnen.",
  "screens-data.notes.open.missing":
    "Diese Notiz gibt es nicht mehr. Vielleicht wurde sie gerade umbenannt oder entfernt.",
  "screens-data.notes.open.unreadable": "Korvel konnte diese Notiz nicht sicher öffnen.",
  "screens-data.notes.open.tooLarge":
    "Diese Notiz ist zu groß, um sie hier in Korvel zu öffnen ({size}).",
  "screens-data.notes.open.split":
    "Bitten Sie Ihren Assistenten, sie in kleinere Notizen aufzuteilen.",
  "screens-data.size.bytes": { one: "{count} Byte", other: "{count} Bytes" },
  "screens-data.appNotes.unreadable":
    "Korvel konnte die Notiz nicht lesen, die Ihr Assistent über diese App führt. Deshalb wird nichts daraus angezeigt.",
  "screens-data.appNotes.purpose": "Dafür ist diese App laut Ihrem Assistenten gedacht: {purpose}",
  "screens-data.appNotes.address":
    "Laut Ihrem Assistenten ist Ihre App unter {address} zu finden. Korvel hat dort angefragt und eine Antwort bekommen, kann aber nicht erkennen, ob sie von Ihrer App kam.",
  "screens-data.appNotes.published":
    "Laut Ihrem Assistenten ist Ihre App schon im Internet, unter {address}. Korvel hat diese Adresse nicht selbst geprüft.",
  "screens-data.appNotes.table": "Ihr Assistent sagt: {holds}",
});
