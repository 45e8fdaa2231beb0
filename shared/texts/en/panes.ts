/**
 * Maps flat dotted keys to the English sentences for an app's run state, its stored information,
 * tables, filters and git history. An entry is either one string or a one/other pair chosen by a
 * number, and words in braces are slots the caller fills by exact name, so renaming a slot breaks
 * its caller. Some entries are pieces of others: "is more than" fits {condition} in the filter
 * chip, giving "price is more than 5", and panes.detail.said wraps a finished {sentence}. The one
 * form may spell out "1" instead of using {count}. The as const keeps every string a readonly
 * literal type.
 */
export const en = {
  "panes.run.title": "Your app",
  "panes.run.runningAddress": "Your app is running on this computer. Open it to see it.",
  "panes.run.starting":
    "Starting… Korvel is waiting for your app to say it is ready. The panel beside this shows what it is doing.",
  "panes.run.runningNoAddress":
    "Your app is running, but it has not printed an address Korvel recognises, so Korvel cannot tell you where to look. The panel beside this shows everything it has said.",
  "panes.run.stopped": "You stopped your app. It is not running on this computer any more.",
  "panes.run.finished":
    "Your app finished on its own and is no longer running. Some ways of starting an app do a job and then stop — if you expected it to keep running, the panel beside this shows what it said.",
  "panes.run.neverStarted":
    "Your app stopped the moment it started, so it never really ran. The panel beside this shows what it said on the way out — that is where the reason will be.",
  "panes.run.crashed":
    "Your app stopped on its own with an error (code {code}). The panel beside this shows what it printed before it did.",
  "panes.run.checkFailed":
    "Korvel could not look at this project to see how it starts. Nothing is wrong with your app — Korvel just could not read it this time.",
  "panes.run.cannotStartYet":
    "This app does not yet say how to start on the port Korvel gives it. The Korvel pattern step shows what is missing.",
  "panes.run.needsPackages":
    "This app’s packages are not set up on this computer yet. “Set this up for me” under “Set up this computer” does it; then it can start.",
  "panes.run.checking": "Looking at how this project starts…",
  "panes.run.noProject":
    "Korvel no longer has a record of this project, so there is nothing here to start.",
  "panes.run.noFolder":
    "Korvel can't find this project's folder any more, so there is nothing to start. It may have been moved, renamed or deleted.",
  "panes.run.noPackageFile":
    "There is no app in this folder yet. An app keeps a file called package.json that says how to start it, and this folder does not have one. Ask your AI assistant to build something here and it will appear.",
  "panes.run.packageFileUnreadable":
    "This folder has a package.json, but Korvel could not make sense of it — something in it is not valid. Korvel will not guess at how to start your app.",
  "panes.run.noScripts":
    "This project has a package.json, but it does not list any way to start the app. Korvel will not invent one.",
  "panes.run.noRunnableScript":
    "This project lists ways to start it ({names}), but none of them is named in a way Korvel is willing to run.",
  "panes.run.notStarted":
    "Your app is not running on this computer. Start it and Korvel will show you where it is.",
  "panes.local.named.both": "{database} on {host}",
  "panes.local.named.host": "the one on {host}",
  "panes.local.named.none": "the one this project points at",
  "panes.local.kind.other": "a kind Korvel does not recognise",
  "panes.local.target.noProject":
    "Korvel no longer has a record of this project, so it cannot look for where it keeps information.",
  "panes.local.target.folderUnavailable":
    "Korvel can't find this project's folder any more, so it could not look for where it keeps information. The folder may have been moved, renamed or deleted.",
  "panes.local.target.none":
    "Your app has not started keeping information yet. That is normal — most apps make somewhere for it the first time they run, and it will appear here when yours does.",
  "panes.local.target.settingUnreadable":
    "This project saves an address in {origin} for where it keeps information, but Korvel could not work out what it points at, and will not guess.",
  "panes.local.target.unsupportedKind":
    "This project keeps its information in {kind}, which Korvel cannot read yet. It can read Postgres and SQLite. Found in {origin}.",
  "panes.local.target.inMemory":
    "Where this project keeps its information (named in {origin}) lives only while the app is running and is thrown away when it stops, so there is nothing here to look at.",
  "panes.local.target.outsideProject":
    "This project keeps its information somewhere outside its own folder. Korvel only opens files inside the folder you added, so it has not opened this one.",
  "panes.local.target.outsideProjectNamed":
    "This project keeps its information somewhere outside its own folder in {origin}. Korvel only opens files inside the folder you added, so it has not opened this one.",
  "panes.local.target.sqliteFound":
    "There is a file in this folder that an app keeps information in ({file}). Nothing in your project names it, so Korvel is reading the one it found.",
  "panes.local.target.sqliteFoundOthers": {
    one: "There is a file in this folder that an app keeps information in ({file}). Nothing in your project names it, so Korvel is reading the one it found. There is 1 other file like it here too; Korvel is reading this one.",
    other:
      "There is a file in this folder that an app keeps information in ({file}). Nothing in your project names it, so Korvel is reading the one it found. There are {count} other files like it here too; Korvel is reading this one.",
  },
  "panes.local.target.sqliteNamed":
    "Your app keeps its information in a file in this folder ({file}), named in {origin}.",
  "panes.local.target.sqliteNamedOthers": {
    one: "Your app keeps its information in a file in this folder ({file}), named in {origin}. There is 1 other file like it here too; Korvel is reading this one.",
    other:
      "Your app keeps its information in a file in this folder ({file}), named in {origin}. There are {count} other files like it here too; Korvel is reading this one.",
  },
  "panes.local.target.postgres":
    "Your app keeps its information on this computer, in Postgres — {where}. Found in {origin}.",
  "panes.local.failure.nothingToOpen": "There is nothing here for Korvel to open.",
  "panes.local.failure.fileMissing":
    "The file this project keeps its information in ({file}) is not there. It may not have been created yet, or it may have been deleted.",
  "panes.local.failure.filePermissionDenied":
    "Korvel is not allowed to read the file in this folder ({file}). Your computer refused it.",
  "panes.local.failure.notADatabase":
    "The file this project points at ({file}) is not one that Korvel knows how to read.",
  "panes.local.failure.journalNamesFile":
    "Korvel has not opened {file}: the file {journal} beside it would delete another file on your computer. Remove {journal} before you start this app.",
  "panes.local.failure.serverUnreachable":
    "Where your app keeps its information did not answer. It is usually not running — starting your app often starts it too.",
  "panes.local.failure.serverUnreachableAt":
    "Where your app keeps its information did not answer at {address}. It is usually not running — starting your app often starts it too.",
  "panes.local.failure.signInRejected":
    "Where your app keeps its information refused the sign-in details saved in this project.",
  "panes.local.failure.signInRejectedFor":
    "Where your app keeps its information refused the sign-in details saved in this project for {database}.",
  "panes.local.failure.databaseMissing":
    "The place this project names does not exist on that server yet.",
  "panes.local.failure.databaseMissingNamed":
    "The place this project names ({database}) does not exist on that server yet.",
  "panes.local.failure.accountNotAllowed":
    "That server let Korvel in but will not let it read. The account saved in this project does not have permission.",
  "panes.local.failure.accountNotAllowedNamed":
    "That server let Korvel in but will not let it read {database}. The account saved in this project does not have permission.",
  "panes.local.failure.tableGone":
    "That table was there a moment ago and is not there now. Your app may have just changed it.",
  "panes.local.failure.cannotOpen":
    "Korvel could not open where your app keeps its information, and cannot tell why.",
  "panes.local.failure.queryFailed":
    "Korvel could not read that from where your app keeps its information.",
  "panes.local.failure.valueNotTaken":
    "That does not fit in “{column}”, which takes values such as {example}.",
  "panes.failure.unknownColumn":
    "Korvel was asked to put this in order by something this table does not have.",
  "panes.local.failure.severalStatements":
    "That was more than one instruction, and Korvel runs one at a time. Nothing has been run.",
  "panes.local.failure.nothingToRun": "There was nothing to run.",
  "panes.local.failure.statementTooLong":
    "That was longer than Korvel will carry. Nothing has been run.",
  "panes.detail.said": "{sentence} It said: {detail}",
  "panes.notAnswered": "Korvel has not read this yet.",
  "panes.yourData.needsPattern": "Your data needs the Korvel pattern",
  "panes.yourData.keepsNoData": "This app keeps no data.",
  "panes.place.failure.notSetUp": "Nobody has set this up yet.",
  "panes.place.failure.cliMissing":
    "Railway's own command-line tool is not installed on this computer, so Korvel could not reach this.",
  "panes.place.failure.cliUnknown":
    "Korvel could not tell whether Railway's own command-line tool is installed on this computer.",
  "panes.place.failure.cannotOpen": "Korvel could not reach this just now, and cannot tell why.",
  "panes.place.failure.livePrivate":
    "Live's information is private. Open it to look — Korvel will close it again when you're done.",
  "panes.place.failure.railwayRefused":
    "Railway refused Korvel's connection just now. This is on Railway's side — nothing is wrong with your app or what it keeps.",
  "panes.place.failure.serverUnreachable":
    "It did not answer just now. It may be starting up — try again in a moment.",
  "panes.place.failure.signInRejected": "It refused the sign-in Railway generated for it.",
  "panes.place.failure.databaseMissing": "What Korvel expected to find there is not there.",
  "panes.place.failure.accountNotAllowed": "Korvel reached it but is not allowed to read it.",
  "panes.place.failure.tableGone": "That table was there a moment ago and is not there now.",
  "panes.place.failure.queryFailed": "Korvel could not read that.",
  "panes.place.failure.nothingToOpen": "Your data needs the Korvel pattern first.",
  "panes.place.sourceNote": "Kept in {place}, on Railway",
  "panes.live.opening.headline": "Opening Live…",
  "panes.live.opening.detail": "This takes a few seconds.",
  "panes.live.failed.headline": "Korvel could not open Live.",
  "panes.live.failed.detail": "{failure} Nothing was left open — try again in a moment.",
  "panes.live.couldNotOpen.headline": "Korvel could not open Live just now.",
  "panes.live.couldNotOpen.detail": "Nothing was left open. Try again in a moment.",
  "panes.live.closed.headline": "Live's information is private.",
  "panes.live.closed.detail": "Open it to look — Korvel will close it again when you're done.",
  "panes.live.open.headline": "Live is open to the internet.",
  "panes.live.closingNow": "It is closing now.",
  "panes.live.closesIn": {
    one: "It closes in {count} minute unless you keep using it.",
    other: "It closes in {count} minutes unless you keep using it.",
  },
  "panes.table.reading": "Reading this table…",
  "panes.table.failed": "Korvel could not read this table just now.",
  "panes.table.isEmpty": "This table is empty.",
  "panes.table.soFarFetching": {
    one: "{count} row so far, and Korvel is reading more.",
    other: "{count} rows so far, and Korvel is reading more.",
  },
  "panes.table.soFarMore": {
    one: "{count} row so far. Scroll down for more.",
    other: "{count} rows so far. Scroll down for more.",
  },
  "panes.table.total": { one: "{count} row in total.", other: "{count} rows in total." },
  "panes.table.nothingAdded": "Nothing has been added here yet.",
  "panes.table.rangeMore": "Rows {first}–{last}, and there are more.",
  "panes.table.rangeEnd": "Rows {first}–{last}. This is the end.",
  "panes.table.pageEmpty": "There is nothing on this page any more.",
  "panes.rows.count": { one: "{n} row", other: "{n} rows" },
  "panes.rows.noneMatch": "No rows match",
  "panes.rows.match": { one: "{n} row matches", other: "{n} rows match" },
  "panes.filter.is": "is",
  "panes.filter.isNot": "is not",
  "panes.filter.isEmpty": "is empty",
  "panes.filter.isNotEmpty": "is not empty",
  "panes.filter.moreThan": "is more than",
  "panes.filter.lessThan": "is less than",
  "panes.filter.after": "is after",
  "panes.filter.before": "is before",
  "panes.filter.contains": "contains",
  "panes.filter.startsWith": "starts with",
  "panes.filter.chip": "{column} {condition}",
  "panes.filter.chipValue": "{column} {condition} {value}",
  "panes.sort.by": "Sort by {column}",
  "panes.sort.ascending": "Sorted by {column}, A first. Turn it round",
  "panes.sort.descending": "Sorted by {column}, Z first. Turn it round",
  "panes.cell.yes": "Yes",
  "panes.cell.no": "No",
  "panes.git.folderBelongsToAnotherAccount":
    "This folder belongs to a different account on this computer, so Korvel cannot read the history of your work in it.",
  "panes.git.notARepo":
    "This folder is not keeping a history of your work yet, so there is nothing to show here.",
  "panes.git.developerToolsMissing":
    "Git is on this computer but cannot run yet. On a Mac it comes with a free Apple download called the Command Line Tools, which is not installed yet.",
  "panes.git.unsafeFolder":
    "Korvel will not work with this folder, because of the way the folder itself is set up. Trying again will not change that.",
  "panes.git.cannotRunGit":
    "Korvel could not start git here. Either git is not installed on this computer, or this folder has been moved or deleted.",
  "panes.git.unreadable": "Korvel couldn't read this folder's history just now.",
  "panes.git.clean": "Everything is saved to history.",
  "panes.git.conflicted": {
    one: "{count} file has changes that clash and need sorting out before anything else can happen.",
    other:
      "{count} files have changes that clash and need sorting out before anything else can happen.",
  },
  "panes.git.unsavedChanges": "There are changes here that have not been saved to history yet.",
  "panes.git.changed": {
    one: "{count} file changed since the last save.",
    other: "{count} files changed since the last save.",
  },
} as const;
