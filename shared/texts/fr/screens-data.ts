/*
 * Builds the French table for the data screen and its notes: empty states, where data is kept,
 * opening and closing Live, failed row changes, note search and what the assistant wrote about the
 * app. The return type ties it to the English table through type-only imports, so nothing English
 * is loaded at run time on its account. Several families of keys share their last part, such as a
 * title and a body for one state, and the two are worded to be read together. The texts hold no
 * logic: which state applies, and what fills the braces, is settled by the caller.
 */
import type { en } from "../en/screens-data";
import type { TranslationOf } from "../entry";

/**
 * The folder count has a "many" form because French plural rules set whole millions apart, and a
 * number written with the word million takes "de": a {count} of "1 million" gives "1 million de
 * notes", where "other" would give "1 million notes". By the same rules 0 falls under "one",
 * giving "0 note". Texts drawn from the assistant's notes keep "d’après votre assistant" so that
 * {purpose}, {address} and {holds} read as its claims, not as checked facts; a shorter wording
 * must keep that, and the difference between an address that answered and one that was not
 * checked.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "screens-data.heading": "Vos données",
  "screens-data.screen.what": "Les données que votre app conserve.",
  "screens-data.empty.looking.title": "Recherche de ce que votre app conserve",
  "screens-data.empty.looking.body": "Korvel examine ce projet. Cela prend un instant.",
  "screens-data.empty.couldNotLook.title": "Korvel n’a pas pu vérifier cette fois",
  "screens-data.empty.couldNotLook.body":
    "Votre app n’a aucun problème. Korvel réessaiera la prochaine fois que vous ouvrirez cet écran.",
  "screens-data.empty.title.noProject": "Korvel n’a plus de trace de ce projet",
  "screens-data.empty.title.folderUnavailable": "Korvel ne trouve pas le dossier de ce projet",
  "screens-data.empty.title.none": "Votre app n’a encore rien à conserver",
  "screens-data.empty.title.settingUnreadable":
    "Korvel n’a pas pu savoir où votre app conserve ses données",
  "screens-data.empty.title.unsupportedKind": "Korvel ne peut pas lire les données de votre app",
  "screens-data.empty.title.inMemory": "Votre app oublie tout quand elle s’arrête",
  "screens-data.empty.title.outsideProject":
    "Votre app conserve ses données en dehors de ce dossier",
  "screens-data.empty.title.sqlite": "Votre app conserve ses données dans un fichier, ici",
  "screens-data.empty.title.postgres": "Votre app conserve ses données sur cet ordinateur",
  "screens-data.empty.setUp": "Configurer Dev ou Live",
  "screens-data.empty.elsewhere":
    "Si votre app conserve ses données sur Dev ou Live plutôt que sur cet ordinateur, configurez l’un des deux depuis « Sur Internet » et elles apparaîtront ici.",
  "screens-data.empty.ownStore":
    "Korvel ne crée pas d’endroit où conserver des données. Votre app s’en charge elle-même, la première fois qu’elle fonctionne.",
  "screens-data.source.sqlite": "Conservé dans un fichier du dossier de votre app",
  "screens-data.source.postgres": "Conservé sur cet ordinateur",
  "screens-data.source.unknown": "Conservé là où votre app le met",
  "screens-data.source.local": "Sur cet ordinateur",
  "screens-data.switch.label": "Données à afficher",
  "screens-data.picked.loading": "Lecture de ce que votre app a conservé…",
  "screens-data.picked.unavailable":
    "Il n’y a rien à regarder tant que Korvel ne peut pas lire ces données.",
  "screens-data.picked.noTables":
    "Votre app n’a pas encore créé d’endroit où conserver des données.",
  "screens-data.picked.pick": "Choisissez une table pour voir ce qu’elle contient.",
  "screens-data.list.name": "Ce que votre app conserve",
  "screens-data.list.advanced": "Avancé",
  "screens-data.list.advancedUnder": "Écrire une instruction vous-même",
  "screens-data.list.resize": "Élargir ou rétrécir la liste des tables",
  "screens-data.list.reading": "Lecture…",
  "screens-data.live.checking": "Vérification de Live…",
  "screens-data.live.open": "Ouvrir Live",
  "screens-data.live.keepOpen": "Garder ouvert plus longtemps",
  "screens-data.live.closeNow": "Fermer maintenant",
  "screens-data.rows.refresh": "Actualiser",
  "screens-data.rows.refreshing": "Actualisation…",
  "screens-data.rows.bigOne": "Une grande table peut prendre un instant.",
  "screens-data.rows.noMatch": "Aucune ligne ne correspond à ces filtres.",
  "screens-data.rows.loadingMore": "Chargement de la suite…",
  "screens-data.change.noKey":
    "Cette table n’a pas de clé : Korvel ne peut donc pas savoir quelle ligne modifier.",
  "screens-data.change.rowGone":
    "Cette ligne n’est plus là — elle a été modifiée ou supprimée. Actualisez pour voir la table telle qu’elle est maintenant.",
  "screens-data.change.unknownColumn":
    "Cette table n’a plus cette colonne. Actualisez pour la voir telle qu’elle est maintenant.",
  "screens-data.change.refused":
    "L’endroit où votre app conserve ses données n’a pas accepté cette valeur.",
  "screens-data.notes.heading": "Notes",
  "screens-data.notes.what": "Les notes de votre dossier, les vôtres et celles de votre assistant.",
  "screens-data.notes.resize": "Élargir ou rétrécir la liste des notes",
  "screens-data.notes.search": "Rechercher dans vos notes",
  "screens-data.notes.matches": "Notes trouvées",
  "screens-data.notes.tree": "Vos notes",
  "screens-data.notes.list.loading": "Examen de votre dossier…",
  "screens-data.notes.list.failed": "Korvel n’a pas pu parcourir votre dossier.",
  "screens-data.notes.list.empty": "Votre assistant n’a pas encore écrit de notes ici.",
  "screens-data.notes.list.truncated":
    "Ce dossier contient plus de notes que Korvel n’en affiche à la fois : seules les premières sont visibles.",
  "screens-data.notes.search.loading": "Recherche dans le texte de vos notes…",
  "screens-data.notes.search.failed": "Korvel n’a pas pu parcourir vos notes.",
  "screens-data.notes.search.none":
    "Aucune note ne contient « {query} », ni dans son nom ni dans son texte.",
  "screens-data.notes.search.notEverything":
    "Korvel n’a pas réussi à lire toutes les notes : il en reste peut-être une qu’il n’a pas vue.",
  "screens-data.notes.search.partial":
    "Korvel n’a pas ouvert toutes les notes : il y en a peut-être d’autres.",
  "screens-data.notes.match.both": "Trouvé aussi dans le texte de cette note",
  "screens-data.notes.match.contents": "Trouvé dans le texte de cette note",
  "screens-data.notes.link.noNote":
    "Korvel n’a pas trouvé cette note dans votre dossier — votre assistant l’a peut-être renommée ou supprimée.",
  "screens-data.notes.link.couldNotCheck":
    "Korvel n’a pas pu vérifier si cette note est toujours là.",
  "screens-data.notes.folderCount": {
    one: "{count} note",
    many: "{count} de notes",
    other: "{count} notes",
  },
  "screens-data.notes.open.none": "Choisissez une note à gauche pour la lire.",
  "screens-data.notes.open.loading": "Ouverture de cette note…",
  "screens-data.notes.open.failed": "Korvel n’a pas pu ouvrir cette note.",
  "screens-data.notes.open.missing":
    "Cette note n’est plus là. Elle vient peut-être d’être renommée ou supprimée.",
  "screens-data.notes.open.unreadable": "Korvel n’a pas pu ouvrir cette note en toute sécurité.",
  "screens-data.notes.open.tooLarge":
    "Cette note est trop longue pour que Korvel l’ouvre ici ({size}).",
  "screens-data.notes.open.split":
    "Demandez à votre assistant de la diviser en notes plus courtes.",
  "screens-data.size.bytes": {
    one: "{count} octet",
    other: "{count} octets",
  },
  "screens-data.appNotes.unreadable":
    "Korvel n’a pas pu lire la note que votre assistant tient sur cette app : rien n’en est donc affiché.",
  "screens-data.appNotes.purpose": "À quoi sert cette app, d’après votre assistant : {purpose}",
  "screens-data.appNotes.address":
    "D’après votre assistant, votre app se trouve à l’adresse {address}. Korvel a interrogé cette adresse et quelque chose a répondu, mais il ne peut pas savoir si c’est votre app.",
  "screens-data.appNotes.published":
    "D’après votre assistant, votre app est déjà sur Internet à l’adresse {address}. Korvel n’a pas vérifié cette adresse lui-même.",
  "screens-data.appNotes.table": "D’après votre assistant : {holds}",
});
