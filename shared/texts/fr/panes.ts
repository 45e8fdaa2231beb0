/*
 * Builds a flat table of French texts, from dotted key to wording, covering how the app runs,
 * where its data lives, table rows, filters and git history. Both imports are type-only and vanish
 * at compile time, so the English texts serve here purely as the shape that the French table is
 * checked against. An entry is either one string or an object of plural forms, and names in braces
 * are slots for values put in later. Some entries are fragments meant to sit inside others, so
 * their case, articles and punctuation have to fit the sentence around them.
 */
import type { en } from "../en/panes";
import type { TranslationOf } from "../entry";

/**
 * Each call returns a fresh object, so changing one result leaves others alone. Keep slot names
 * exactly: row counts use {n} while table totals use {count}. French plural rules put 0 and 1
 * under "one", which is why 0 rows would read "0 ligne"; the "Others" entries write a literal 1 in
 * "one", so that form fits only a count of exactly 1. Filter conditions are lower-case predicates
 * because they follow a column name: column "prix", condition "est supérieur à" and value "10"
 * give "prix est supérieur à 10" through chipValue, while "est vide" needs just the two-slot chip.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "panes.run.title": "Votre app",
  "panes.run.runningAddress": "Votre app fonctionne sur cet ordinateur. Ouvrez-la pour la voir.",
  "panes.run.starting":
    "Démarrage… Korvel attend que votre app dise qu’elle est prête. Le panneau d’à côté montre ce qu’elle fait.",
  "panes.run.runningNoAddress":
    "Votre app fonctionne, mais elle n’a pas affiché d’adresse que Korvel reconnaisse : il ne peut donc pas vous dire où regarder. Le panneau d’à côté montre tout ce qu’elle a dit.",
  "panes.run.stopped": "Vous avez arrêté votre app. Elle ne fonctionne plus sur cet ordinateur.",
  "panes.run.finished":
    "Votre app s’est arrêtée d’elle-même et ne fonctionne plus. Certaines apps exécutent une tâche, puis s’arrêtent. Si la vôtre devait continuer, le panneau d’à côté montre ce qu’elle a dit.",
  "panes.run.neverStarted":
    "Votre app s’est arrêtée dès son démarrage : elle n’a jamais vraiment fonctionné. Le panneau d’à côté montre ce qu’elle a dit en s’arrêtant — la raison s’y trouve.",
  "panes.run.crashed":
    "Votre app s’est arrêtée d’elle-même à cause d’une erreur (code {code}). Le panneau d’à côté montre ce qu’elle a affiché juste avant.",
  "panes.run.checkFailed":
    "Korvel n’a pas pu voir comment ce projet démarre. Votre app n’a aucun problème — Korvel n’a simplement pas réussi à la lire cette fois.",
  "panes.run.cannotStartYet":
    "Cette app n’indique pas encore comment démarrer sur le port que Korvel lui donne. L’étape « Suivre la structure Korvel » montre ce qui manque.",
  "panes.run.needsPackages":
    "Les composants de cette app ne sont pas encore installés sur cet ordinateur. « Tout préparer pour moi », sous « Préparer cet ordinateur », s’en charge ; elle pourra ensuite démarrer.",
  "panes.run.checking": "Vérification du démarrage de ce projet…",
  "panes.run.noProject":
    "Korvel n’a plus de trace de ce projet : il n’y a donc rien à démarrer ici.",
  "panes.run.noFolder":
    "Korvel ne trouve plus le dossier de ce projet : il n’y a donc rien à démarrer. Il a peut-être été déplacé, renommé ou supprimé.",
  "panes.run.noPackageFile":
    "Il n’y a pas encore d’app dans ce dossier. Une app a un fichier nommé package.json qui indique comment la démarrer, et ce dossier n’en a pas. Demandez à votre assistant de créer quelque chose ici, et votre app apparaîtra.",
  "panes.run.packageFileUnreadable":
    "Ce dossier a un package.json, mais Korvel n’a pas pu le comprendre — quelque chose n’y est pas valide. Korvel préfère ne pas deviner comment démarrer votre app.",
  "panes.run.noScripts":
    "Ce projet a un package.json, mais il n’indique aucune façon de démarrer l’app. Korvel préfère ne pas en inventer une.",
  "panes.run.noRunnableScript":
    "Ce projet indique des façons de le démarrer ({names}), mais aucune ne porte un nom que Korvel accepte d’exécuter.",
  "panes.run.notStarted":
    "Votre app est à l’arrêt sur cet ordinateur. Démarrez-la et Korvel vous montrera où elle se trouve.",
  "panes.local.named.both": "{database} sur {host}",
  "panes.local.named.host": "la base qui se trouve sur {host}",
  "panes.local.named.none": "la base indiquée par ce projet",
  "panes.local.kind.other": "un format que Korvel ne reconnaît pas",
  "panes.local.target.noProject":
    "Korvel n’a plus de trace de ce projet : il ne peut donc pas chercher où il conserve ses données.",
  "panes.local.target.folderUnavailable":
    "Korvel ne trouve plus le dossier de ce projet : il n’a donc pas pu chercher où il conserve ses données. Le dossier a peut-être été déplacé, renommé ou supprimé.",
  "panes.local.target.none":
    "Votre app n’a pas encore commencé à conserver des données. C’est normal — la plupart des apps créent l’endroit prévu pour cela la première fois qu’elles fonctionnent, et il apparaîtra ici à ce moment-là.",
  "panes.local.target.settingUnreadable":
    "Ce projet note dans {origin} l’adresse où il conserve ses données, mais Korvel n’a pas pu comprendre ce qu’elle désigne, et préfère ne pas le deviner.",
  "panes.local.target.unsupportedKind":
    "Ce projet conserve ses données dans {kind}. Korvel ne sait pas encore les lire : il lit Postgres et SQLite. Indiqué dans {origin}.",
  "panes.local.target.inMemory":
    "L’endroit où ce projet conserve ses données (indiqué dans {origin}) n’existe que pendant que l’app fonctionne et disparaît quand elle s’arrête : il n’y a donc rien à regarder ici.",
  "panes.local.target.outsideProject":
    "Ce projet conserve ses données en dehors de son propre dossier. Korvel n’ouvre que les fichiers du dossier que vous avez ajouté : il ne les a donc pas ouvertes.",
  "panes.local.target.outsideProjectNamed":
    "Ce projet conserve ses données en dehors de son propre dossier, comme l’indique {origin}. Korvel n’ouvre que les fichiers du dossier que vous avez ajouté : il ne les a donc pas ouvertes.",
  "panes.local.target.sqliteFound":
    "Il y a dans ce dossier un fichier où une app conserve des données ({file}). Rien dans votre projet ne le mentionne : Korvel lit donc celui qu’il a trouvé.",
  "panes.local.target.sqliteFoundOthers": {
    one: "Il y a dans ce dossier un fichier où une app conserve des données ({file}). Rien dans votre projet ne le mentionne : Korvel lit donc celui qu’il a trouvé. Il y a aussi 1 autre fichier du même genre, que Korvel ne lit pas.",
    other:
      "Il y a dans ce dossier un fichier où une app conserve des données ({file}). Rien dans votre projet ne le mentionne : Korvel lit donc celui qu’il a trouvé. Il y a aussi {count} autres fichiers du même genre, que Korvel ne lit pas.",
  },
  "panes.local.target.sqliteNamed":
    "Votre app conserve ses données dans un fichier de ce dossier ({file}), indiqué dans {origin}.",
  "panes.local.target.sqliteNamedOthers": {
    one: "Votre app conserve ses données dans un fichier de ce dossier ({file}), indiqué dans {origin}. Il y a aussi 1 autre fichier du même genre, que Korvel ne lit pas.",
    other:
      "Votre app conserve ses données dans un fichier de ce dossier ({file}), indiqué dans {origin}. Il y a aussi {count} autres fichiers du même genre, que Korvel ne lit pas.",
  },
  "panes.local.target.postgres":
    "Votre app conserve ses données sur cet ordinateur, dans Postgres — {where}. Indiqué dans {origin}.",
  "panes.local.failure.nothingToOpen": "Il n’y a rien ici que Korvel puisse ouvrir.",
  "panes.local.failure.fileMissing":
    "Le fichier où ce projet conserve ses données ({file}) n’est pas là. Il n’a peut-être pas encore été créé, ou il a été supprimé.",
  "panes.local.failure.filePermissionDenied":
    "Korvel n’a pas le droit de lire ce fichier du dossier ({file}). Votre ordinateur l’a refusé.",
  "panes.local.failure.notADatabase":
    "Le fichier indiqué par ce projet ({file}) n’est pas un fichier que Korvel sait lire.",
  "panes.local.failure.journalNamesFile":
    "Korvel n’a pas ouvert {file} : le fichier {journal}, placé à côté, supprimerait un autre fichier de votre ordinateur. Retirez {journal} avant de lancer cette app.",
  "panes.local.failure.serverUnreachable":
    "La base de données de votre app n’a pas répondu. En général, c’est qu’elle est à l’arrêt — démarrer votre app la démarre souvent aussi.",
  "panes.local.failure.serverUnreachableAt":
    "La base de données de votre app n’a pas répondu à l’adresse {address}. En général, c’est qu’elle est à l’arrêt — démarrer votre app la démarre souvent aussi.",
  "panes.local.failure.signInRejected":
    "La base de données de votre app a refusé les identifiants enregistrés dans ce projet.",
  "panes.local.failure.signInRejectedFor":
    "La base de données de votre app a refusé les identifiants enregistrés dans ce projet pour {database}.",
  "panes.local.failure.databaseMissing":
    "La base de données indiquée par ce projet n’existe pas encore sur ce serveur.",
  "panes.local.failure.databaseMissingNamed":
    "La base de données indiquée par ce projet ({database}) n’existe pas encore sur ce serveur.",
  "panes.local.failure.accountNotAllowed":
    "Ce serveur a laissé entrer Korvel, mais ne le laisse rien lire. Le compte enregistré dans ce projet n’en a pas l’autorisation.",
  "panes.local.failure.accountNotAllowedNamed":
    "Ce serveur a laissé entrer Korvel, mais ne le laisse pas lire {database}. Le compte enregistré dans ce projet n’en a pas l’autorisation.",
  "panes.local.failure.tableGone":
    "Cette table était là il y a un instant, et n’y est plus. Votre app vient peut-être de la modifier.",
  "panes.local.failure.cannotOpen":
    "Korvel n’a pas pu ouvrir la base de données de votre app, et ne sait pas pourquoi.",
  "panes.local.failure.queryFailed":
    "Korvel n’a pas pu lire cela dans la base de données de votre app.",
  "panes.local.failure.valueNotTaken":
    "Cela ne convient pas à « {column} », qui attend une valeur comme {example}.",
  "panes.failure.unknownColumn": "Korvel devait trier selon une colonne que cette table n’a pas.",
  "panes.local.failure.severalStatements":
    "Il y avait plus d’une instruction, et Korvel les exécute une par une. Rien n’a été exécuté.",
  "panes.local.failure.nothingToRun": "Il n’y avait rien à exécuter.",
  "panes.local.failure.statementTooLong":
    "L’instruction était trop longue pour Korvel. Rien n’a été exécuté.",
  "panes.detail.said": "{sentence} Réponse reçue : {detail}",
  "panes.notAnswered": "Korvel n’a pas encore lu ces données.",
  "panes.yourData.needsPattern": "Vos données ont besoin de la structure Korvel",
  "panes.yourData.keepsNoData": "Cette app ne conserve aucune donnée.",
  "panes.place.failure.notSetUp": "Personne n’a encore configuré cet emplacement.",
  "panes.place.failure.cliMissing":
    "L’outil en ligne de commande de Railway n’est pas installé sur cet ordinateur : Korvel n’a donc pas pu accéder à ces données.",
  "panes.place.failure.cliUnknown":
    "Korvel n’a pas pu savoir si l’outil en ligne de commande de Railway est installé sur cet ordinateur.",
  "panes.place.failure.cannotOpen":
    "Korvel n’a pas pu accéder à ces données, et ne sait pas pourquoi.",
  "panes.place.failure.livePrivate":
    "Les données de Live sont privées. Ouvrez-les pour les regarder — Korvel les refermera quand vous aurez terminé.",
  "panes.place.failure.railwayRefused":
    "Railway a refusé la connexion de Korvel. Cela vient de Railway — votre app et ses données n’ont aucun problème.",
  "panes.place.failure.serverUnreachable":
    "La base de données n’a pas répondu. Elle est peut-être en train de démarrer — réessayez dans un instant.",
  "panes.place.failure.signInRejected":
    "La base de données a refusé les identifiants que Railway a créés pour elle.",
  "panes.place.failure.databaseMissing": "Ce que Korvel pensait trouver là n’y est pas.",
  "panes.place.failure.accountNotAllowed":
    "Korvel a atteint la base de données, mais n’a pas le droit de la lire.",
  "panes.place.failure.tableGone": "Cette table était là il y a un instant, et n’y est plus.",
  "panes.place.failure.queryFailed": "Korvel n’a pas pu lire cela.",
  "panes.place.failure.nothingToOpen": "Vos données ont d’abord besoin de la structure Korvel.",
  "panes.place.sourceNote": "Conservé sur {place}, chez Railway",
  "panes.live.opening.headline": "Ouverture de Live…",
  "panes.live.opening.detail": "Cela prend quelques secondes.",
  "panes.live.failed.headline": "Korvel n’a pas pu ouvrir Live.",
  "panes.live.failed.detail": "{failure} Rien n’est resté ouvert — réessayez dans un instant.",
  "panes.live.couldNotOpen.headline": "Korvel n’a pas pu ouvrir Live.",
  "panes.live.couldNotOpen.detail": "Rien n’est resté ouvert. Réessayez dans un instant.",
  "panes.live.closed.headline": "Les données de Live sont privées.",
  "panes.live.closed.detail":
    "Ouvrez-les pour les regarder — Korvel les refermera quand vous aurez terminé.",
  "panes.live.open.headline": "Live est accessible depuis Internet.",
  "panes.live.closingNow": "Fermeture en cours.",
  "panes.live.closesIn": {
    one: "Fermeture dans {count} minute, sauf si vous continuez à l’utiliser.",
    other: "Fermeture dans {count} minutes, sauf si vous continuez à l’utiliser.",
  },
  "panes.table.reading": "Lecture de cette table…",
  "panes.table.failed": "Korvel n’a pas pu lire cette table.",
  "panes.table.isEmpty": "Cette table est vide.",
  "panes.table.soFarFetching": {
    one: "{count} ligne pour l’instant, et Korvel en lit d’autres.",
    other: "{count} lignes pour l’instant, et Korvel en lit d’autres.",
  },
  "panes.table.soFarMore": {
    one: "{count} ligne pour l’instant. Faites défiler pour voir la suite.",
    other: "{count} lignes pour l’instant. Faites défiler pour voir la suite.",
  },
  "panes.table.total": {
    one: "{count} ligne au total.",
    other: "{count} lignes au total.",
  },
  "panes.table.nothingAdded": "Rien n’a encore été ajouté ici.",
  "panes.table.rangeMore": "Lignes {first} à {last}, et il y en a d’autres.",
  "panes.table.rangeEnd": "Lignes {first} à {last}. C’est la fin.",
  "panes.table.pageEmpty": "Il n’y a plus rien sur cette page.",
  "panes.rows.count": {
    one: "{n} ligne",
    other: "{n} lignes",
  },
  "panes.rows.noneMatch": "Aucune ligne ne correspond",
  "panes.rows.match": {
    one: "{n} ligne correspond",
    other: "{n} lignes correspondent",
  },
  "panes.filter.is": "est",
  "panes.filter.isNot": "n’est pas",
  "panes.filter.isEmpty": "est vide",
  "panes.filter.isNotEmpty": "n’est pas vide",
  "panes.filter.moreThan": "est supérieur à",
  "panes.filter.lessThan": "est inférieur à",
  "panes.filter.after": "est après",
  "panes.filter.before": "est avant",
  "panes.filter.contains": "contient",
  "panes.filter.startsWith": "commence par",
  "panes.filter.chip": "{column} {condition}",
  "panes.filter.chipValue": "{column} {condition} {value}",
  "panes.sort.by": "Trier par {column}",
  "panes.sort.ascending": "Trié par {column}, de A à Z. Inverser l’ordre",
  "panes.sort.descending": "Trié par {column}, de Z à A. Inverser l’ordre",
  "panes.cell.yes": "Oui",
  "panes.cell.no": "Non",
  "panes.git.folderBelongsToAnotherAccount":
    "Ce dossier appartient à un autre compte de cet ordinateur : Korvel ne peut donc pas lire l’historique de votre travail.",
  "panes.git.notARepo":
    "Ce dossier ne conserve pas encore l’historique de votre travail : il n’y a donc rien à afficher ici.",
  "panes.git.developerToolsMissing":
    "Git est sur cet ordinateur, mais ne peut pas encore fonctionner. Sur un Mac, il fait partie d’un téléchargement gratuit d’Apple, les Command Line Tools, qui n’est pas encore installé.",
  "panes.git.unsafeFolder":
    "Korvel préfère ne pas travailler avec ce dossier, à cause de la façon dont le dossier lui-même est configuré. Réessayer n’y changera rien.",
  "panes.git.cannotRunGit":
    "Korvel n’a pas pu lancer git ici. Soit git n’est pas installé sur cet ordinateur, soit ce dossier a été déplacé ou supprimé.",
  "panes.git.unreadable": "Korvel n’a pas pu lire l’historique de ce dossier.",
  "panes.git.clean": "Tout est enregistré dans l’historique.",
  "panes.git.conflicted": {
    one: "{count} fichier a des modifications qui se contredisent. Il faut régler cela avant toute autre chose.",
    other:
      "{count} fichiers ont des modifications qui se contredisent. Il faut régler cela avant toute autre chose.",
  },
  "panes.git.unsavedChanges":
    "Il y a ici des modifications qui ne sont pas encore enregistrées dans l’historique.",
  "panes.git.changed": {
    one: "{count} fichier modifié depuis le dernier enregistrement.",
    other: "{count} fichiers modifiés depuis le dernier enregistrement.",
  },
});
