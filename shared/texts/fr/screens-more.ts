/*
 * Supplies the French wording for a set of app screens as one flat table, from dotted keys to
 * text. Most entries are plain strings, while those whose wording depends on a number hold a `one`
 * and an `other` form. Names in braces such as `{count}` or `{branch}` are left in the text as
 * they stand, since nothing here fills them in or picks a plural form; that falls to whoever reads
 * the table. The English table is imported as a type only, so it shapes the check on this one at
 * compile time and adds no runtime dependency on the English file.
 */
import type { en } from "../en/screens-more";
import type { TranslationOf } from "../entry";

/**
 * Builds a new object on each call, so two calls give equal text but different identities.
 * Translate around brace names, never inside them: `{count} fichiers` with 3 reads "3 fichiers",
 * but a renamed slot would no longer match its value. Some entries are fragments that must fit
 * another sentence: the `fixAction` texts open with "de" or "d’" because `request.fix` says
 * "Korvel a essayé {action}", giving "Korvel a essayé de changer de branche dans ce projet".
 * Commands quoted in the `request` texts, such as `korvel merge-done`, stay untranslated because
 * they are meant to be run literally. `savesLid` repeats one sentence since "fois" is invariable.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "screens-more.common.cancel": "Annuler",
  "screens-more.common.settings": "Réglages",
  "screens-more.common.title": "Titre",
  "screens-more.common.description": "Description",
  "screens-more.history.savesAre":
    "Un bouton d’annulation, pas une sauvegarde de secours. Korvel crée ces points pendant que vous travaillez ; ils ne quittent jamais cet ordinateur, et personne d’autre ne les voit.",
  "screens-more.history.pointsAre":
    "Les points que vous avez choisi de conserver. Chacun fait définitivement partie de votre travail, et ils suivent le dossier partout.",
  "screens-more.history.changesLoading": "Examen de ce qui a changé…",
  "screens-more.history.changesNone": "Rien n’a changé ici.",
  "screens-more.history.how.added": "nouveau",
  "screens-more.history.how.removed": "retiré",
  "screens-more.history.how.renamed": "déplacé",
  "screens-more.history.how.changed": "modifié",
  "screens-more.history.leftOut":
    "Korvel laisse toujours ces fichiers de côté ; ils restent sur cet ordinateur : {names}",
  "screens-more.history.leftOutMore":
    "Korvel laisse toujours ces fichiers de côté ; ils restent sur cet ordinateur : {names}, et {more} de plus",
  "screens-more.history.kept": "Conservé sous {sha}, dans {copy}.",
  "screens-more.history.movedTo":
    "Vous travaillez maintenant dans {current}. Ce que vous n’aviez pas encore conservé vous a suivi.",
  "screens-more.history.movedFrom":
    "Vous travaillez maintenant dans {current}. Ce que vous n’aviez pas encore conservé vous a suivi, et {from} est exactement comme vous l’avez laissé.",
  "screens-more.view.checking": "Vérification de ce dossier…",
  "screens-more.view.noneUploaded": "Aucune de ces versions n’a encore été envoyée.",
  "screens-more.view.upDown": "Enregistrements à envoyer : {ahead}. À télécharger : {behind}.",
  "screens-more.view.checkpointsLoading": "Recherche de vos points de restauration…",
  "screens-more.view.checkpointsNone":
    "Ce dossier n’a pas encore de point de restauration : il n’y a donc rien à quoi revenir.",
  "screens-more.view.savedLoading": "Recherche de vos versions enregistrées…",
  "screens-more.view.savedFailed":
    "Korvel n’a pas pu lire la liste des versions enregistrées de ce dossier.",
  "screens-more.view.savedNone":
    "Rien n’a encore été enregistré dans l’historique. Votre travail apparaîtra ici dès son premier enregistrement.",
  "screens-more.rows.savesStay": "perdus si cet ordinateur l’est",
  "screens-more.rows.pointsTravel": "ils suivent le dossier",
  "screens-more.rows.files": {
    one: "{count} fichier",
    other: "{count} fichiers",
  },
  "screens-more.rows.leftOut": "{count} non inclus",
  "screens-more.rows.newest": "les {cap} plus récents",
  "screens-more.rows.newestSays":
    "Korvel lit les {cap} plus récents : il y en a peut-être plus que ce que vous voyez ici.",
  "screens-more.rows.noneUploaded": "rien d’envoyé",
  "screens-more.rows.notUploaded": "{count} à envoyer",
  "screens-more.rows.toDownload": "{count} à télécharger",
  "screens-more.place.whereYouAreWorking": "Là où vous travaillez",
  "screens-more.place.pointsYouKept": "Points que vous avez conservés",
  "screens-more.place.whatKorvelSaved": "Ce que Korvel a enregistré pendant que vous travailliez",
  "screens-more.place.youAreHere": "Vous êtes ici",
  "screens-more.place.theOneInUse": "vous êtes ici",
  "screens-more.place.workInThisOne": "Travailler dans cette copie",
  "screens-more.place.workingInIt": "Vous y travaillez",
  "screens-more.place.workInNamed": "Travailler dans {name}",
  "screens-more.place.workInThisOneNamed": "Travailler dans cette copie : {name}",
  "screens-more.place.workHereStaysHere":
    "Ce que vous conservez dans une copie reste dans cette copie. Korvel ne peut pas réunir deux copies de votre travail.",
  "screens-more.place.loading": "Examen des copies de votre travail…",
  "screens-more.place.failed":
    "Korvel n’a pas pu lire les copies de votre travail dans ce dossier.",
  "screens-more.place.noCurrent":
    "Korvel ne peut pas savoir dans quelle copie de votre travail vous êtes : il ne conservera donc rien ici.",
  "screens-more.place.youAreWorkingIn": "Vous travaillez dans {name}.",
  "screens-more.place.copies": {
    one: "{count} copie de votre travail",
    other: "{count} copies de votre travail",
  },
  "screens-more.place.nothingKept": "Rien n’a encore été conservé dans cette copie",
  "screens-more.place.lastKept": {
    one: "Dernier point conservé {when} · {count} point",
    other: "Dernier point conservé {when} · {count} points",
  },
  "screens-more.place.savesLid": {
    one: "Korvel a enregistré votre travail {count} fois pendant que vous travailliez",
    other: "Korvel a enregistré votre travail {count} fois pendant que vous travailliez",
  },
  "screens-more.keep.started":
    "Korvel a commencé à conserver l’historique de votre travail dans ce dossier. Désormais, il y a toujours une version à laquelle revenir.",
  "screens-more.keep.inside":
    "Ce dossier se trouve dans un dossier plus grand qui conserve déjà l’historique de votre travail. Korvel n’y a pas touché : un deuxième historique à l’intérieur du premier serait difficile à démêler.",
  "screens-more.keep.couldNotTell":
    "Korvel n’a pas pu savoir si ce dossier conserve déjà l’historique de votre travail : il n’en a donc pas commencé.",
  "screens-more.keep.couldNotStart":
    "Korvel a essayé de commencer à conserver ici l’historique de votre travail, sans y parvenir.",
  "screens-more.files.line": "Ligne {from}",
  "screens-more.files.lines": "Lignes {from}–{to}",
  "screens-more.files.changed": "Modifications dans {files}",
  "screens-more.files.cutShort": "abrégé",
  "screens-more.files.cutShortSays": "Il y en avait plus que ce que Korvel affiche ici.",
  "screens-more.files.changes": "Modifications",
  "screens-more.files.find": "Rechercher un fichier…",
  "screens-more.files.findLabel": "Rechercher un fichier",
  "screens-more.files.treeLabel": "Fichiers de cette version",
  "screens-more.files.noMatch": "Aucun fichier ne correspond.",
  "screens-more.files.pick": "Choisissez un fichier pour voir ce qui y a changé.",
  "screens-more.files.wasCalled": "s’appelait {name}",
  "screens-more.files.howToShow": "Présentation des modifications",
  "screens-more.files.unified": "À la suite",
  "screens-more.files.sideBySide": "Côte à côte",
  "screens-more.line.you": "Vous",
  "screens-more.line.assistant": "Votre assistant",
  "screens-more.line.korvel": "Enregistrée par Korvel",
  "screens-more.line.someone": "Quelqu’un",
  "screens-more.line.unsaved": {
    one: "{count} fichier modifié depuis la dernière version",
    other: "{count} fichiers modifiés depuis la dernière version",
  },
  "screens-more.line.unsavedFirst": {
    one: "{count} fichier pas encore enregistré",
    other: "{count} fichiers pas encore enregistrés",
  },
  "screens-more.line.goBackLine": {
    one: "Chaque fichier redevient ce qu’il était dans cette version, sous la forme d’une nouvelle version en haut de la liste. Rien n’est supprimé : la version plus récente reste dans la liste, et vous pouvez y revenir de la même façon.",
    other:
      "Chaque fichier redevient ce qu’il était dans cette version, sous la forme d’une nouvelle version en haut de la liste. Rien n’est supprimé : les {count} versions plus récentes restent dans la liste, et vous pouvez y revenir de la même façon.",
  },
  "screens-more.line.goBackUnsaved": {
    one: "{count} fichier non enregistré est d’abord enregistré comme version.",
    other: "{count} fichiers non enregistrés sont d’abord enregistrés comme version.",
  },
  "screens-more.line.goBackQuestion": "Revenir à « {title} » ?",
  "screens-more.line.renameOffer":
    "La branche principale de ce projet s’appelle master. Korvel utilise main.",
  "screens-more.line.renameHasRemote":
    "La branche principale de ce projet s’appelle master, et elle est reliée à une copie en ligne du même nom. Renommez-la d’abord là-bas ; Korvel la renommera ensuite ici.",
  "screens-more.line.titleEmpty": "Donnez un titre à la version.",
  "screens-more.line.titleLong":
    "Limitez le titre à {most} caractères — mettez le reste dans la description.",
  "screens-more.versions.heading": "Versions",
  "screens-more.versions.rename": "La renommer en main",
  "screens-more.versions.hideChanges": "Masquer les modifications",
  "screens-more.versions.seeChanges": "Voir les modifications",
  "screens-more.versions.saveThem": "Enregistrer comme version",
  "screens-more.versions.titlePlaceholder": "Ajouter un filtre par état à la liste des commandes",
  "screens-more.versions.descriptionPlaceholder": "Ce qui a changé, et pourquoi.",
  "screens-more.versions.save": "Enregistrer",
  "screens-more.versions.nothingSaved": "Rien n’a encore été enregistré dans ce dossier.",
  "screens-more.versions.showOlder": "Afficher les versions plus anciennes",
  "screens-more.versions.olderFurther":
    "Il existe des versions plus anciennes que celles de cette liste.",
  "screens-more.versions.notOnGitHub": "Pas encore sur GitHub",
  "screens-more.versions.goBackToThis": "Revenir à cette version",
  "screens-more.versions.goBack": "Revenir",
  "screens-more.team.journey.branch": "Branche",
  "screens-more.team.journey.pr": "Pull request",
  "screens-more.team.journey.review": "Relecture",
  "screens-more.team.journey.merged": "Fusionnée",
  "screens-more.team.journeyLabel": "Où en est cette branche",
  "screens-more.team.sub.notCreated": "Pas encore créée",
  "screens-more.team.sub.waiting": "En attente",
  "screens-more.team.sub.changes": "Modifications demandées",
  "screens-more.team.sub.approved": "Approuvée",
  "screens-more.team.sub.ready": "Prête",
  "screens-more.team.sub.into": "Dans {branch}",
  "screens-more.team.sub.conflicts": "En conflit avec {branch}",
  "screens-more.team.sub.approval": "Approbation nécessaire",
  "screens-more.team.sub.waitingGitHub": "En attente de GitHub",
  "screens-more.team.sub.behind": "En retard sur {branch}",
  "screens-more.team.bringMainIn": "Récupérer les nouveautés de {branch}",
  "screens-more.team.prNone.say": "Le résultat vous convient ? Créez une pull request",
  "screens-more.team.prNone.small":
    "Votre équipe la relit sur GitHub avant la fusion dans {branch}.",
  "screens-more.team.createPr": "Créer une pull request",
  "screens-more.team.prWaiting.say": "En attente de la relecture de votre équipe",
  "screens-more.team.prWaiting.small":
    "Vous pouvez continuer à travailler ; les nouvelles versions rejoignent la même pull request.",
  "screens-more.team.openGitHub": "Ouvrir sur GitHub",
  "screens-more.team.prChanges.say": "{by} a demandé une modification",
  "screens-more.team.prChanges.small": "« {said} »",
  "screens-more.team.askAssistant": "Demander à votre assistant",
  "screens-more.team.prApproved.ready": "Prête pour la fusion",
  "screens-more.team.prApproved.by": "Approuvée par {by}",
  "screens-more.team.prApproved.allows": "GitHub permet la fusion dans {branch}.",
  "screens-more.team.prApproved.puts": "La fusion met {branch} dans {main} pour tout le monde.",
  "screens-more.team.merge": "Fusionner",
  "screens-more.team.prMerged.say": "Fusionnée dans {branch}",
  "screens-more.team.prMerged.small":
    "Commencez la suite de votre travail sur une nouvelle branche.",
  "screens-more.team.newBranch": "Nouvelle branche",
  "screens-more.team.fixing.say": "Votre assistant corrige le conflit…",
  "screens-more.team.fixing.small":
    "Suivez-le dans le panneau de l’assistant. Il fusionne, vérifie que l’app démarre, puis enregistre.",
  "screens-more.team.cancelMerge": "Annuler la fusion",
  "screens-more.team.conflict.say": {
    one: "Conflit de fusion dans {count} fichier",
    other: "Conflit de fusion dans {count} fichiers",
  },
  "screens-more.team.conflict.small":
    "Vous et {person} avez modifié les mêmes lignes. Les deux versions sont conservées.",
  "screens-more.team.refused.say":
    "GitHub n’accepte les modifications de {branch} que par une pull request",
  "screens-more.team.refused.small":
    "Vos versions sont en sécurité. Déplacez-les vers une nouvelle branche, puis créez une pull request.",
  "screens-more.team.moveVersions": "Déplacer mes versions vers une nouvelle branche",
  "screens-more.team.connectShare": "Connectez GitHub pour partager cette app",
  "screens-more.team.connectGitHub": "Connecter GitHub",
  "screens-more.team.notOnGitHub.say": "Cette app n’est pas encore sur GitHub",
  "screens-more.team.notOnGitHub.small":
    "Partagez-la avec votre équipe, et gardez-en une copie en sécurité.",
  "screens-more.team.putOnGitHub": "Mettre sur GitHub",
  "screens-more.team.other.say": "Cette app est partagée ailleurs que sur GitHub",
  "screens-more.team.other.small":
    "« Synchroniser » récupère les modifications ; les pull requests ont besoin de GitHub.",
  "screens-more.team.connectSync": "Connectez GitHub pour synchroniser",
  "screens-more.team.needsGitHub":
    "Korvel a besoin de votre compte GitHub pour envoyer votre travail et récupérer celui de votre équipe.",
  "screens-more.team.main.say": "{branch} est ce que toute l’équipe partage",
  "screens-more.team.main.small": "Créez une branche pour modifier quelque chose.",
  "screens-more.team.main.smallBehind": {
    one: "Créez une branche pour modifier quelque chose. {count} nouvelle version de votre équipe à récupérer.",
    other:
      "Créez une branche pour modifier quelque chose. {count} nouvelles versions de votre équipe à récupérer.",
  },
  "screens-more.team.syncOff.notOnGitHub": "Cette app n’est pas encore sur GitHub.",
  "screens-more.team.fix.ask": "Demander à votre assistant de corriger",
  "screens-more.team.fix.start": "Démarrer Claude et lui demander de corriger",
  "screens-more.team.pill.none": "Sans pull request",
  "screens-more.team.pill.review": "En relecture",
  "screens-more.team.notOnGitHubCount": "{count} pas encore sur GitHub",
  "screens-more.team.sent": {
    one: "{count} version envoyée à GitHub",
    other: "{count} versions envoyées à GitHub",
  },
  "screens-more.team.broughtIn": "versions récupérées : {count}",
  "screens-more.team.upToDate": "Tout est à jour.",
  "screens-more.team.synced": "Synchronisation terminée — {parts}.",
  "screens-more.team.startAsk": "Démarrer Claude et lui demander",
  "screens-more.team.saveBlocked": "Terminez ou annulez la fusion avant d’enregistrer.",
  "screens-more.team.conflictFiles": "Fichiers en conflit de fusion",
  "screens-more.ask.starting":
    "Claude démarre avec votre demande. S’il vous demande si ce dossier est digne de confiance, répondez oui.",
  "screens-more.ask.asked": "C’est demandé. Suivez-le dans le panneau de l’assistant.",
  "screens-more.ask.asksItself":
    "Votre assistant semble attendre une réponse de votre part. Répondez-lui dans le panneau de l’assistant, puis réessayez.",
  "screens-more.ask.holdsDraft":
    "Vous avez commencé à écrire quelque chose à votre assistant. Envoyez-le ou effacez-le dans le panneau de l’assistant, puis réessayez.",
  "screens-more.sync.toSend": "{count} à envoyer",
  "screens-more.sync.toBringIn": "{count} à récupérer",
  "screens-more.sync.label": "Synchroniser",
  "screens-more.sync.labelCounts": "Synchroniser : {counts}",
  "screens-more.sync.syncing": "Synchronisation…",
  "screens-more.branch.label": "Branche : {name}",
  "screens-more.branch.labelNone": "Branche : aucune",
  "screens-more.branch.none": "aucune branche",
  "screens-more.branch.reading": "Lecture de vos branches…",
  "screens-more.branch.yours": "Les vôtres",
  "screens-more.branch.team": "Votre équipe",
  "screens-more.branch.shared": "Partagées",
  "screens-more.branch.new": "Nouvelle branche…",
  "screens-more.pr.wrote":
    "Votre assistant a écrit ceci d’après vos versions ; modifiez ce que vous voulez.",
  "screens-more.pr.reviews": "Votre équipe la relit sur GitHub.",
  "screens-more.pr.writeIt": "L’écrire pour moi",
  "screens-more.pr.startWrite": "Démarrer Claude et lui demander de l’écrire",
  "screens-more.pr.assistantWrote": "Votre assistant a écrit :",
  "screens-more.pr.useThis": "Utiliser ce texte",
  "screens-more.pr.keepMine": "Garder le mien",
  "screens-more.newBranch.fresh":
    "Part de la dernière version de {branch} : vous commencez avec le travail de tout le monde.",
  "screens-more.newBranch.move":
    "Vos versions vous suivent. Cliquez ensuite sur « Synchroniser », puis créez une pull request.",
  "screens-more.newBranch.nameLabel": "Nom de la branche",
  "screens-more.newBranch.placeholder": "horaires-ouverture",
  "screens-more.newBranch.rule": "Lettres minuscules sans accent, chiffres et tirets.",
  "screens-more.newBranch.create": "Créer la branche",
  "screens-more.put.private":
    "Privée : seules les personnes que vous invitez sur GitHub peuvent la voir.",
  "screens-more.put.name": "Nom sur GitHub",
  "screens-more.put.owner": "Propriétaire",
  "screens-more.put.rule":
    "Uniquement des lettres sans accent, des chiffres, des points, des tirets et des tirets bas.",
  "screens-more.put.putting": "Envoi vers GitHub…",
  "screens-more.pattern.first": "Votre app doit d’abord suivre la structure Korvel.",
  "screens-more.pattern.noData": "Cette app ne conserve aucune donnée.",
  "screens-more.pattern.adaptRunning": "Demander à votre assistant de l’adapter",
  "screens-more.pattern.adaptStart": "Démarrer Claude et lui demander de l’adapter",
  "screens-more.pattern.checkFailedFallback":
    "Quelque chose dans ce dossier a arrêté la vérification. Votre assistant peut trouver quoi.",
  "screens-more.pattern.saidNothing": "rien",
  "screens-more.pattern.done": "(fait)",
  "screens-more.pattern.notYet": "(pas encore)",
  "screens-more.pattern.cannotReach": "Korvel n’a pas pu joindre votre assistant : {error}",
  "screens-more.advanced.whatTheBoxIs":
    "Écrivez une instruction ici et cliquez sur « Exécuter ». Votre assistant peut aussi en écrire une ici : vous la verrez apparaître avant son exécution.",
  "screens-more.advanced.notAtPlace": "Cela s’exécute sur cet ordinateur, pas sur {place}.",
  "screens-more.advanced.whatRunCanDo":
    "Cela peut modifier ou supprimer ce que votre app a conservé, et Korvel ne peut pas l’annuler.",
  "screens-more.advanced.run": "Exécuter",
  "screens-more.advanced.nothingYet": "Rien n’a encore été exécuté. Le résultat s’affichera ici.",
  "screens-more.advanced.running": "Exécution…",
  "screens-more.advanced.empty": "Le résultat est vide.",
  "screens-more.advanced.firstMore":
    "Voici les {count} premières lignes. Il y en a plus que Korvel n’en affiche à la fois.",
  "screens-more.advanced.rows": {
    one: "Résultat : {count} ligne.",
    other: "Résultat : {count} lignes.",
  },
  "screens-more.advanced.ranNothing":
    "Instruction exécutée. Il n’y a pas de résultat, et rien n’a changé.",
  "screens-more.advanced.changed": {
    one: "Instruction exécutée : {count} ligne modifiée.",
    other: "Instruction exécutée : {count} lignes modifiées.",
  },
  "screens-more.advanced.nothingToRun": "Il n’y a rien à exécuter ici.",
  "screens-more.advanced.several":
    "Il y a plus d’une instruction. Korvel les exécute une par une — rien n’a été exécuté.",
  "screens-more.advanced.tooLong": "Cette instruction est trop longue. Rien n’a été exécuté.",
  "screens-more.advanced.unknownColumn":
    "Korvel devait trier selon une colonne que cette table n’a pas.",
  "screens-more.first.title": "Là où vit votre app",
  "screens-more.first.intro":
    "Créez une app en parlant à un assistant, faites-la fonctionner sur cet ordinateur, et mettez-la sur Internet quand elle est prête. Aucun compte n’est nécessaire pour commencer.",
  "screens-more.first.new.title": "Créer une nouvelle app",
  "screens-more.first.new.body":
    "Choisissez un dossier et dites à quoi servira votre app. Votre assistant crée la première version sous vos yeux.",
  "screens-more.first.existing.title": "Ouvrir une app existante",
  "screens-more.first.existing.body":
    "Montrez à Korvel le dossier de votre app. Il lit ce qui s’y trouve, laisse votre app telle quelle et ajoute un dossier d’instructions pour votre assistant.",
  "screens-more.first.existing.button": "Choisir un dossier…",
  "screens-more.first.github.title": "Ouvrir une app depuis GitHub",
  "screens-more.first.github.body":
    "Votre app, ou celle d’une personne de votre équipe, est déjà sur GitHub. Korvel la copie sur cet ordinateur et l’ouvre ici, prête pour travailler ensemble.",
  "screens-more.first.github.button": "Ouvrir depuis GitHub…",
  "screens-more.first.check":
    "Korvel vérifiera ce dont cet ordinateur dispose déjà. Rien n’est installé sans votre accord.",
  "screens-more.request.conflictLatest":
    "La récupération des dernières versions de la branche {into} (par {person}) a laissé un conflit de fusion dans {files}. Notre côté a enregistré {mine} ; l’autre côté ({them}) a enregistré {theirs} — gardez l’intention de chaque côté, retirez toutes les marques de conflit, vérifiez que l’app démarre toujours, puis exécutez korvel merge-done.",
  "screens-more.request.conflictBranch":
    "La récupération de la branche {from} dans la branche {into} a laissé un conflit de fusion dans {files}. Notre côté a enregistré {mine} ; l’autre côté ({them}) a enregistré {theirs} — gardez l’intention de chaque côté, retirez toutes les marques de conflit, vérifiez que l’app démarre toujours, puis exécutez korvel merge-done.",
  "screens-more.request.change":
    "{by} a demandé une modification sur la pull request de la branche {branch} : « {said} ». Faites cette modification, enregistrez-la avec korvel save, puis exécutez korvel sync.",
  "screens-more.request.fix":
    "Korvel a essayé {action} dans ce projet et cela a échoué. Korvel a dit : « {why} ». git/GitHub a dit : « {detail} ». Trouvez pourquoi et corrigez-le dans ce projet avec les commandes korvel décrites dans {skill} (jamais de git push --force, reset --hard ni rebase, et ne modifiez jamais les réglages de GitHub ; si la correction dépend de moi — reconnecter GitHub, demander un accès, changer un réglage auquel vous n’avez pas accès — dites-le précisément), puis exécutez korvel team-status et dites-moi avec des mots simples ce que vous avez corrigé ou ce que je dois faire.",
  "screens-more.request.fixAction.sync": "de synchroniser avec GitHub",
  "screens-more.request.fixAction.syncOn": "de synchroniser la branche {branch} avec GitHub",
  "screens-more.request.fixAction.putOnGitHub": "de mettre cette app sur GitHub",
  "screens-more.request.fixAction.newBranch": "de créer une nouvelle branche",
  "screens-more.request.fixAction.switch": "de changer de branche",
  "screens-more.request.fixAction.move": "de déplacer les versions vers une nouvelle branche",
  "screens-more.request.fixAction.moveOn":
    "de déplacer les versions de la branche {branch} vers une nouvelle branche",
  "screens-more.request.fixAction.createPr": "de créer une pull request",
  "screens-more.request.fixAction.createPrOn": "de créer une pull request pour la branche {branch}",
  "screens-more.request.fixAction.mergePr": "de fusionner la pull request",
  "screens-more.request.fixAction.mergePrOn": "de fusionner la pull request de la branche {branch}",
  "screens-more.request.fixAction.finishMerge": "de terminer la fusion",
  "screens-more.request.fixAction.finishMergeOn": "de terminer la fusion sur la branche {branch}",
  "screens-more.request.fixAction.abortMerge": "d’annuler la fusion",
  "screens-more.request.fixAction.abortMergeOn": "d’annuler la fusion sur la branche {branch}",
  "screens-more.request.fixAction.openFromGitHub": "d’ouvrir une app depuis GitHub",
  "screens-more.request.prDraft":
    'Écrivez le titre et la description d’une pull request pour la branche {branch} d’après ses versions (korvel versions), puis exécutez korvel pr-draft "<titre>" "<description>".',
  "screens-more.request.adaptAny":
    "Merci d’adapter cette app à la structure Korvel. Korvel reconnaît les apps Node et Python : choisissez Node ou Python, selon ce qui convient le mieux à cette app, et suivez la recette correspondante dans {skill}.",
  "screens-more.request.adaptStack":
    "Merci d’adapter cette app {stack} à la structure Korvel, en suivant la recette {recipe} dans {skill}.",
  "screens-more.request.adaptFound": "Ce que Korvel a trouvé : {list}",
  "screens-more.request.adaptRules":
    "Règles : gardez les données locales actuelles de l’app ; notez les tables actuelles comme première modification de la base si aucune n’est encore notée ; n’ajoutez jamais le fichier de données local à un commit ; ne mettez jamais de données locales en ligne. Enregistrez avec `korvel save`, puis exécutez `korvel pattern` et dites-moi avec des mots simples ce qui a changé et ce que je dois faire.",
  "screens-more.request.checkFailed":
    "Korvel n’a pas pu vérifier si cette app suit la structure Korvel. La vérification a dit : « {said} ». Trouvez pourquoi et corrigez-le dans ce projet (la recette est dans {skill}) ; ne supprimez et ne modifiez jamais mes données locales. Exécutez ensuite `korvel pattern` et dites-moi avec des mots simples ce que vous avez corrigé ou ce que je dois faire.",
});
