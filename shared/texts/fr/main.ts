/*
 * Supplies the French wording for the application's "main.*" messages as one flat object, keyed by
 * dotted message name. Both imports are type-only, so they vanish when compiled and this module
 * loads neither the English texts nor the entry module at run time; English serves purely as the
 * type that the French object is declared against. Nothing is formatted here: names in braces,
 * such as {folder} or {files}, sit in ordinary string literals and stay as literal text until a
 * caller replaces them. A placeholder name is therefore part of the contract with that caller and
 * must stay untranslated, while the words around it may be reordered freely.
 */
import type { en } from "../en/main";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new object, so changing one result does not affect another. Some entries are
 * fragments for other sentences, so their spacing and punctuation matter.
 * "main.request.sendFix.version" starts with a space because {place}{which} has none between: with
 * place "Dev" and version "12", using it for {which} gives "vers Dev (version « 12 ») et", whereas
 * trimming it would give "Dev(version". An empty {which} leaves no double space. Likewise,
 * "main.python.needs" keeps its full stop because {needs} opens a longer message. Keys ending in
 * .win and .linux differ from their base text only in saying "PC" or "ordinateur" instead of
 * "Mac", so edit all three together.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "main.sql.empty": "La requête est vide",
  "main.sql.oneStatement": "Une seule instruction peut être envoyée à la fois",
  "main.sql.selectOnly":
    "Korvel ne fait que lire : seules les requêtes SELECT et WITH sont autorisées",
  "main.sql.writeKeyword":
    "Korvel ne fait que lire : cette requête contient un mot-clé qui modifie les données",
  "main.git.notInstalled": "Git ne semble pas installé sur cet ordinateur.",
  "main.git.strangeFile":
    "Korvel ne touche pas aux versions de ce dossier : « {file} » n’est pas tel que git le crée et pourrait mener à d’autres fichiers de cet ordinateur. L’app elle-même peut toujours être lancée.",
  "main.git.anotherAccount":
    "Les versions de cette app iraient dans « {folder} », où elles appartiennent à un autre compte de cet ordinateur. Déplacez l’app dans un dossier à vous, et Korvel y conservera ses versions.",
  "main.git.anotherHistory":
    "D’après ce dossier, ses versions sont dans « {folder} », mais les versions qui s’y trouvent ne sont pas les siennes. Korvel ne touche ni à l’un ni à l’autre. Pour repartir de zéro ici, supprimez le fichier « .git » de ce dossier.",
  "main.git.laidOutLikeGit":
    "« {folder} » est organisé comme un espace de stockage de git et non comme une app. Korvel n’en conserve donc aucune version.",
  "main.probe.programsUnreadable":
    "Korvel n’a pas pu lire la liste des programmes installés sur cet ordinateur.",
  "main.vault.noEncryption":
    "Le chiffrement du système n’est pas disponible ; vos identifiants ne seront pas enregistrés",
  "main.vault.unreadable":
    "Korvel ne peut pas ouvrir vos connexions enregistrées. Les réglages montrent pourquoi et permettent de les effacer.",
  "main.vault.needsVisualCpp":
    "Il manque à ce PC un composant dont Korvel a besoin pour garder vos identifiants en sécurité. Ouvrez un terminal, exécutez cette commande, puis réessayez : {command}",
  "main.vault.locked":
    "Korvel ne peut pas lire vos connexions enregistrées pour le moment, car le trousseau qui les protège ne s’est pas ouvert. Réessayez, et saisissez son mot de passe s’il vous est demandé.",
  "main.leadsElsewhere":
    "« {name} », dans ce dossier, mène ailleurs sur cet ordinateur ou n’est pas ce dont Korvel a besoin à cet endroit. Demandez à votre assistant de le remplacer par un fichier ou un dossier ordinaire, puis réessayez.",
  "main.noRoom":
    "Il n’y a pas assez de place sur le disque pour cela. Libérez de la place, puis réessayez.",
  "main.notWritable":
    "Rien ne peut y être modifié : le dossier ou son disque est protégé en écriture.",
  "main.assistant.notFound":
    "Korvel n’a pas trouvé {name} sur cet ordinateur. Installez-le d’abord, ou choisissez un autre assistant.",
  "main.move.button.move": "Placer dans Applications",
  "main.move.button.notNow": "Pas maintenant",
  "main.move.message": "Placer Korvel dans votre dossier Applications ?",
  "main.move.detail":
    "Korvel ne peut se mettre à jour que depuis ce dossier. Il se rouvrira aussitôt.",
  "main.start.newVersion":
    "Korvel {version} démarre pour la première fois. Cela peut prendre un instant.",
  "main.start.cannotSave":
    "Korvel n’a pas pu démarrer, car il ne peut rien enregistrer dans {folder} : le disque est plein, ou l’écriture dans ce dossier est impossible.",
  "main.python.needs": "Cette app a besoin de Python 3.10 ou plus récent sur cet ordinateur.",
  "main.python.needsSentence":
    "{needs} Korvel n’installe pas Python lui-même — votre assistant peut vous dire comment l’obtenir.",
  "main.run.pythonPackagesMissing":
    "Les composants de cette app ne sont pas encore installés sur cet ordinateur. Cliquez sur « Tout préparer pour moi » sous « Préparer cet ordinateur », puis démarrez-la à nouveau.",
  "main.run.pythonCannotStart":
    "Korvel n’a pas pu démarrer cette app : elle n’indique pas encore comment démarrer sur le port que Korvel lui donne. L’étape « Suivre la structure Korvel » dit ce qui manque.",
  "main.run.pythonNoPort":
    "Korvel n’a pas trouvé de port libre sur cet ordinateur pour cette app : il ne l’a donc pas démarrée. Fermez un programme que vous n’utilisez pas et réessayez.",
  "main.noSuchProject": "Korvel n’a plus de trace de ce projet.",
  "main.scaffold.folderGone":
    "Le dossier {folder} n’est plus sur cet ordinateur — il a peut-être été déplacé, renommé ou supprimé.",
  "main.ipc.notAProject":
    "Korvel ne regarde que dans les dossiers que vous avez ajoutés comme projets, et celui-ci n’en fait pas partie.",
  "main.ipc.start.folderGone":
    "Korvel n’a pas pu démarrer cette app. Le dossier {folder} n’est plus sur cet ordinateur — il a peut-être été déplacé, renommé ou supprimé.",
  "main.ipc.start.noPackageFile":
    "Korvel n’a pas pu démarrer cette app : ce dossier ne contient plus de package.json. C’est le fichier qui indique comment démarrer une app.",
  "main.ipc.start.packageUnreadable":
    "Korvel n’a pas pu démarrer cette app : son package.json n’est pas lisible comme fichier de réglages. Ce qui y a été écrit n’est pas du JSON valide.",
  "main.ipc.start.noScripts":
    "Korvel n’a pas pu démarrer cette app : son package.json n’indique plus aucune façon de la démarrer.",
  "main.ipc.start.noRunnable":
    "Korvel n’a pas pu démarrer cette app : son package.json ne contient aucun script que Korvel sache exécuter.",
  "main.ipc.start.procfile":
    "Cette app démarre avec la ligne {line} de son Procfile, pas avec un script nommé {script}.",
  "main.ipc.railwayWhichProject":
    "Korvel doit savoir à quel projet appartient cette connexion à Railway.",
  "main.ipc.session.folderGone":
    "Korvel n’a pas pu ouvrir de session ici. Le dossier {folder} n’est plus sur cet ordinateur — il a peut-être été déplacé, renommé ou supprimé.",
  "main.ipc.session.notAFolder":
    "Korvel n’a pas pu ouvrir de session ici. {folder} est un fichier, pas un dossier.",
  "main.ipc.railwayNeedsProject": "Pour connecter Railway, Korvel a besoin d’un projet ouvert.",
  "main.ipc.tokenRefused":
    "{provider} n’a pas accepté ce jeton d’accès. Vérifiez que vous l’avez copié en entier, et qu’il n’est ni annulé ni expiré.",
  "main.ipc.githubSignInOff":
    "La connexion avec GitHub n’est pas disponible dans cette copie de Korvel. Collez plutôt un jeton.",
  "main.ipc.badLink": "Ce lien n’a pas pu être ouvert : ce n’est pas une adresse web valide.",
  "main.ipc.notWebLink": "Korvel n’ouvre que des liens web, et celui-ci n’en est pas un.",
  "main.ipc.nothingToStart":
    "Korvel n’a plus de projet portant cet identifiant : il n’y a donc rien à démarrer.",
  "main.ipc.scriptGone":
    "Ce projet n’a plus de script nommé {script}. Son package.json a peut-être changé depuis la dernière vérification de Korvel.",
  "main.ipc.nothingToInstall":
    "Korvel n’a plus de projet portant cet identifiant : il n’y a donc rien à installer.",
  "main.ipc.nothingToInstallNow": "Cette app n’a rien à installer pour le moment.",
  "main.ipc.noSuchCheckpoint": "Ce point de restauration n’existe pas.",
  "main.store.unreadable":
    "Korvel ne peut pas ouvrir votre liste de projets. Les réglages montrent pourquoi et permettent de l’effacer.",
  "main.store.folderInUse": "Un autre projet utilise déjà ce dossier (« {folder} ») : {name}",
  "main.db.binaryData": "(données binaires, {bytes} octets)",
  "main.pattern.unknown":
    "Korvel reconnaît les apps Node et Python. Demandez à votre assistant d’adapter cette app à l’un des deux.",
  "main.pattern.noDbFile.ok":
    "Aucun fichier de données n’est enregistré dans l’historique de l’app.",
  "main.pattern.noDbFile.fail":
    "Un fichier de données est enregistré dans l’historique de l’app : il serait donc envoyé vers Dev et Live.",
  "main.pattern.recognised.node": "Korvel reconnaît une app Node.",
  "main.pattern.recognised.python": "Korvel reconnaît une app Python.",
  "main.pattern.recognised.noPackageList":
    "C’est une app Python, et elle n’indique pas de quels composants elle a besoin.",
  "main.pattern.recognised.fail":
    "Korvel reconnaît les apps Node et Python. Cette app n’est encore ni l’une ni l’autre.",
  "main.pattern.starts.ok": "L’app indique comment la démarrer.",
  "main.pattern.starts.fail": "L’app n’indique pas comment la démarrer.",
  "main.pattern.starts.failOnline":
    "L’app indique comment la démarrer sur cet ordinateur, mais pas sur Dev et Live.",
  "main.pattern.starts.failWindowsAnd":
    "La ligne de démarrage de l’app relie deux étapes par « && », ce que Windows ne sait pas exécuter.",
  "main.pattern.starts.failWindowsHost":
    "La ligne de démarrage de l’app utilise « $HOST », qui a un autre sens sous Windows.",
  "main.pattern.port.ok": "L’app démarre sur le port que Korvel lui donne.",
  "main.pattern.port.notFixed": "Sur Dev et Live, l’app ne demande aucun port fixe.",
  "main.pattern.port.failFixed":
    "L’app démarre toujours sur le même port fixe : Korvel ne peut donc pas choisir où elle fonctionne.",
  "main.pattern.port.failNotGiven":
    "L’app ne démarre pas sur le port que Korvel lui donne : Korvel ne peut donc pas choisir où elle fonctionne.",
  "main.pattern.runtime.nodeOk": "Korvel peut obtenir la version de Node dont cette app a besoin.",
  "main.pattern.runtime.nodeFail":
    "Korvel n’a pas encore la version de Node dont cette app a besoin.",
  "main.pattern.runtime.pythonOk": "Python 3.10 ou plus récent est sur cet ordinateur.",
  "main.pattern.runtime.pythonFail":
    "Python 3.10 ou plus récent n’est pas sur cet ordinateur. Korvel ne l’installe pas pour vous.",
  "main.pattern.databaseUrl.ok": "L’app trouve ses données grâce au réglage que Korvel lui donne.",
  "main.pattern.databaseUrl.fail":
    "L’app n’utilise pas le réglage que Korvel lui donne pour savoir où conserver ses données.",
  "main.pattern.databaseUrl.failOtherWay":
    "L’app ne trouve pas ses données comme Korvel en a besoin.",
  "main.pattern.localSqlite.ok":
    "Sur cet ordinateur, l’app conserve ses données dans un fichier local.",
  "main.pattern.localSqlite.fail":
    "Sur cet ordinateur, l’app n’est pas prévue pour conserver ses données dans un fichier local.",
  "main.pattern.localSqlite.failOtherWay":
    "Sur cet ordinateur, l’app ne conserve pas ses données dans un fichier local comme Korvel en a besoin.",
  "main.pattern.migrations.ok":
    "Les modifications de la base de données sont notées étape par étape.",
  "main.pattern.migrations.fail":
    "Les modifications de la base de données ne sont pas notées étape par étape.",
  "main.pattern.migrations.failOtherWay":
    "Les modifications de la base de données ne sont pas notées comme Korvel en a besoin.",
  "main.pattern.migrateCommand.ok":
    "L’app a une commande unique qui applique les modifications notées.",
  "main.pattern.migrateCommand.fail":
    "L’app n’a pas de commande unique qui applique les modifications notées.",
  "main.pattern.migrateCommand.failOtherWay":
    "L’app n’applique pas les modifications notées comme Korvel en a besoin.",
  "main.pattern.postgres.ok": "L’app peut utiliser la base de données que Dev et Live lui donnent.",
  "main.pattern.postgres.fail":
    "L’app ne peut pas encore utiliser la base de données que Dev et Live lui donnent.",
  "main.diff.notMadeOfWords": "Ce fichier n’est pas du texte : il n’y a donc rien à afficher.",
  "main.diff.thereWasMore": "Ce fichier est plus long que ce que Korvel affiche ici.",
  "main.keeping.notOnASafeCopy":
    "Korvel n’a pas pu savoir de quelle copie de votre travail il s’agit : il n’a donc rien conservé.",
  "main.keeping.nothingToKeep":
    "Il n’y a rien à conserver : rien n’a changé depuis le dernier point que vous avez conservé.",
  "main.keeping.nameAlreadyUsed": "Une copie de votre travail porte déjà ce nom.",
  "main.keeping.notAName":
    "Le nom d’une copie de votre travail ne peut contenir que des lettres minuscules sans accent, des chiffres et des tirets.",
  "main.keeping.noSuchCopy": "Aucune copie de votre travail ne porte ce nom.",
  "main.keeping.alreadyInThatCopy": "Vous travaillez déjà dans cette copie de votre travail.",
  "main.keeping.repositoryInTheWay":
    "Cela mettrait des fichiers à la place d’un dossier qui a son propre historique : {names}. Renommez-le ou sortez-le d’abord de ce dossier.",
  "main.keeping.changedInTheWay":
    "Cela écraserait du travail qui n’est dans aucune version : {files}. Enregistrez-le ou annulez-le d’abord.",
  "main.keeping.ignoredInTheWay":
    "Cela écraserait un fichier qui n’est dans aucune version : {files}. Renommez-le ou sortez-le d’abord de ce dossier.",
  "main.checkpoints.unsafeFolder":
    "Korvel ne peut pas conserver de points de restauration pour ce dossier en toute sécurité.",
  "main.checkpoints.couldNotCheck": "Korvel n’a pas pu vérifier ce qui a changé dans ce dossier.",
  "main.checkpoints.couldNotList":
    "Korvel n’a pas pu lire les points de restauration de ce dossier.",
  "main.checkpoints.couldNotCreate":
    "Korvel n’a pas pu enregistrer de point de restauration pour ce dossier.",
  "main.checkpoints.couldNotPreview":
    "Korvel n’a pas pu déterminer ce qu’un retour en arrière changerait.",
  "main.checkpoints.restoreNothingChanged":
    "Korvel n’a pas pu revenir en arrière. Rien n’a changé.",
  "main.checkpoints.restoreHalfway":
    "Korvel n’a pas pu terminer le retour en arrière. Un point de restauration de l’état juste avant a été conservé.",
  "main.checkpoints.nothingToRename":
    "Il n’y a rien à renommer : cette branche ne s’appelle pas master.",
  "main.checkpoints.notInThisLine":
    "Cette version ne fait pas partie de la branche sur laquelle vous travaillez.",
  "main.checkpoints.alreadyLooksLikeThat":
    "Votre travail est déjà exactement identique à cette version.",
  "main.checkpoints.couldNotReadCopies":
    "Korvel n’a pas pu lire les copies de votre travail dans ce dossier.",
  "main.checkpoints.couldNotMakeCopy":
    "Korvel n’a pas pu créer de copie de votre travail pour y faire des essais.",
  "main.checkpoints.couldNotMove": "Korvel n’a pas pu déplacer votre travail dans cette copie.",
  "main.checkpoints.couldNotKeep": "Korvel n’a pas pu conserver ce point.",
  "main.checkpoints.couldNotReadVersions": "Korvel n’a pas pu lire les versions de ce dossier.",
  "main.checkpoints.noSuchVersion": "Cette version n’existe pas.",
  "main.checkpoints.couldNotGoBack": "Korvel n’a pas pu revenir à cette version.",
  "main.checkpoints.couldNotStopTracking":
    "Korvel n’a pas pu retirer ces dossiers de l’historique.",
  "main.checkpoints.couldNotRename": "Korvel n’a pas pu renommer cette branche en main.",
  "main.checkpoints.couldNotKeepSave":
    "Korvel n’a pas pu conserver cet enregistrement comme point.",
  "main.checkpoints.couldNotSeeChanges":
    "Korvel n’a pas pu déterminer ce qui a changé dans ce dossier.",
  "main.checkpoints.couldNotSeeVersionChanges":
    "Korvel n’a pas pu déterminer ce qui a changé dans cette version.",
  "main.checkpoints.mergeInProgress":
    "Une fusion est en cours. Corrigez-la ou annulez-la dans « Versions » avant d’enregistrer.",
  "main.checkpoints.renameHasRemote":
    "Ce dossier est relié à une autre copie en ligne, dont la branche principale s’appelle aussi master. Renommez-la d’abord là-bas, puis ici.",
  "main.team.teammateDataFile":
    "Les versions d’une personne de votre équipe contiennent un fichier de données local ({files}). Korvel préfère ne pas le récupérer, car il remplacerait les données de cet ordinateur. Demandez à cette personne de ne plus l’enregistrer, puis cliquez à nouveau sur « Synchroniser ».",
  "main.team.sentVersionsHoldData":
    "Certaines versions enregistrées contiennent un fichier de données local ({files}). Korvel préfère ne pas les envoyer à GitHub. Demandez à votre assistant comment le retirer de ces versions.",
  "main.team.offline": "GitHub est injoignable. Votre travail est en sécurité sur ce Mac.",
  "main.team.offline.win": "GitHub est injoignable. Votre travail est en sécurité sur ce PC.",
  "main.team.offline.linux":
    "GitHub est injoignable. Votre travail est en sécurité sur cet ordinateur.",
  "main.team.auth": "Connectez à nouveau GitHub.",
  "main.team.noAccess":
    "Votre compte GitHub n’a pas accès à cette app sur GitHub. Demandez à son propriétaire de vous ajouter.",
  "main.team.moved":
    "GitHub ne conserve plus cette app à l’adresse enregistrée. Demandez à votre assistant d’y mettre la nouvelle.",
  "main.team.unsafeSettings":
    "Korvel ne peut pas synchroniser cette app en toute sécurité : ses réglages demandent à git d’exécuter un programme ou de se connecter autrement.",
  "main.team.onlyGithub": "Korvel n’envoie qu’à GitHub.",
  "main.team.noMergeGoingOn": "Il n’y a aucune fusion à terminer.",
  "main.team.saveBeforeMerging":
    "Enregistrez vos modifications avant de récupérer le travail des autres.",
  "main.team.overwrittenByMerge":
    "Cette fusion écraserait un fichier que vous avez modifié : {files}. Enregistrez ou annulez d’abord cette modification.",
  "main.team.badBranchName": "« {name} » ne peut pas servir de nom de branche.",
  "main.team.noBranchHere": "Il n’y a pas encore de branche nommée « {name} » sur ce Mac.",
  "main.team.noBranchHere.win": "Il n’y a pas encore de branche nommée « {name} » sur ce PC.",
  "main.team.noBranchHere.linux":
    "Il n’y a pas encore de branche nommée « {name} » sur cet ordinateur.",
  "main.team.noBranchOnGithub": "Il n’y a pas encore de branche nommée « {name} » sur GitHub.",
  "main.team.badGithubAddress": "Cette adresse GitHub ne peut pas être utilisée.",
  "main.team.alreadyHasAddress": "Cette app a déjà une adresse GitHub.",
  "main.team.branchExists": "Il y a déjà une branche nommée « {name} ».",
  "main.team.saveBeforeSwitching": "Enregistrez vos modifications avant de changer de branche.",
  "main.team.folderExists": "Il y a déjà un dossier de ce nom à cet endroit.",
  "main.team.mergeAlreadyGoing": "Une fusion est déjà en cours. Terminez-la ou annulez-la d’abord.",
  "main.team.stillInConflict": "Des fichiers sont encore en conflit : {files}",
  "main.team.markersStill": "Il reste des marques de conflit dans : {files}",
  "main.team.finishTheMergeFirst": "Une fusion est en cours. Terminez-la ou annulez-la d’abord.",
  "main.team.notOnGithubYet": "Cette app n’est pas encore sur GitHub.",
  "main.team.alreadyOnGithub": "Cette app est déjà reliée à une adresse en ligne.",
  "main.team.connectGithubFirst": "Connectez d’abord GitHub.",
  "main.team.startVersionsFirst":
    "Enregistrez une première version de cette app avant de la mettre sur GitHub.",
  "main.team.notFromTheSharedBranch":
    "Une pull request se crée à partir d’une branche, pas de {main}. Créez d’abord une nouvelle branche.",
  "main.team.nothingNewOnBranch":
    "Il n’y a encore rien de nouveau sur cette branche. Modifiez d’abord quelque chose.",
  "main.team.noOpenPullRequest": "Cette branche n’a pas de pull request ouverte.",
  "main.team.githubDidNotTakeIt": "GitHub n’a pas accepté les versions de cette app. Réessayez.",
  "main.team.notAGithubName": "Ce nom ne peut pas être utilisé sur GitHub.",
  "main.team.onlyOnABranch": "Korvel ne peut synchroniser que si vous êtes sur une branche.",
  "main.team.githubRulesSayNotYet":
    "Les règles de cette app sur GitHub ne permettent pas encore la fusion.",
  "main.team.mainTakesOnlyPullRequests":
    "GitHub n’accepte les modifications de {main} que par une pull request.",
  "main.team.syncBeforeMerging":
    "Synchronisez d’abord, pour que GitHub ait vos dernières versions, puis fusionnez.",
  "main.team.changedSinceReviewed":
    "Cette branche a changé sur GitHub depuis sa relecture. Synchronisez pour récupérer ces changements, puis fusionnez.",
  "main.team.gitDidNotFinish": "Korvel n’a pas pu aller au bout. Réessayez dans un instant.",
  "main.team.chooseFolder": "Choisissez un dossier de ce Mac où la placer.",
  "main.team.chooseFolder.win": "Choisissez un dossier de ce PC où la placer.",
  "main.team.chooseFolder.linux": "Choisissez un dossier de cet ordinateur où la placer.",
  "main.team.githubDidNotMerge": "GitHub n’a pas fusionné cette pull request.",
  "main.team.mergedSyncToBringIn":
    "Fusion dans {main} terminée sur GitHub. Synchronisez {main} pour la récupérer.",
  "main.team.mergedInto": "Fusion dans {main} terminée.",
  "main.team.mergedOnGithubThen": "Fusion dans {main} terminée sur GitHub. {then}",
  "main.team.syncToBringIn": "Synchronisez {main} pour la récupérer.",
  "main.team.teammateSending":
    "Une personne de votre équipe envoie au même moment. Cliquez à nouveau sur « Synchroniser ».",
  "main.team.syncStopped": "La synchronisation s’est arrêtée. Réessayez dans un instant.",
  "main.team.unknownProblem":
    "Korvel n’a pas pu vérifier GitHub. Votre travail est en sécurité sur ce Mac.",
  "main.team.unknownProblem.win":
    "Korvel n’a pas pu vérifier GitHub. Votre travail est en sécurité sur ce PC.",
  "main.team.unknownProblem.linux":
    "Korvel n’a pas pu vérifier GitHub. Votre travail est en sécurité sur cet ordinateur.",
  "main.team.aTeammate": "une personne de votre équipe",
  "main.team.yourOtherCopy": "une autre copie de votre travail",
  "main.team.pr.conflicts":
    "Elle est en conflit avec main. Synchronisez avec main pour corriger cela.",
  "main.team.pr.needsApproval":
    "GitHub demande une approbation avant la fusion. C’est une règle que votre équipe a fixée sur GitHub.",
  "main.team.pr.waiting":
    "GitHub attend encore quelque chose avant la fusion (une vérification ou une autre approbation).",
  "main.team.pr.behind":
    "main a avancé depuis la création de cette pull request. Synchronisez avec main, puis fusionnez.",
  "main.provider.hint.401":
    "Korvel n’est plus connecté à {label}. Reconnectez ce compte dans « Réglages ».",
  "main.provider.hint.403": "Ce jeton {label} n’a pas l’autorisation de lire cela.",
  "main.provider.hint.404": "Cet élément de {label} n’existe plus. Il a peut-être été supprimé.",
  "main.provider.hint.429": "{label} a reçu trop de demandes. Attendez une minute, puis réessayez.",
  "main.provider.hint.5xx":
    "{label} rencontre un problème en ce moment. Cela vient de chez eux, pas de vous.",
  "main.provider.hint.2xx":
    "{label} a donné une réponse que Korvel n’attendait pas. En général, c’est passager.",
  "main.provider.hint.other":
    "{label} n’a pas pu traiter cette demande. Si cela continue, reconnectez {label} dans « Réglages ».",
  "main.provider.hintWithTheirWords": "{hint} {label} a répondu : {said}",
  "main.provider.unreachable":
    "Impossible de joindre {label}. Vérifiez votre connexion Internet et réessayez.",
  "main.provider.unreadable":
    "{label} a renvoyé quelque chose d’inattendu. Si vous utilisez le Wi-Fi d’un hôtel ou d’un lieu public, une page de connexion intercepte peut-être les échanges.",
  "main.provider.railwayUnreadable":
    "Railway a renvoyé une réponse que Korvel n’a pas pu lire comme du JSON.",
  "main.provider.connectFirst":
    "Connectez d’abord {label} — ouvrez « Réglages » et ajoutez votre jeton d’accès.",
  "main.github.signInCancelled":
    "La connexion à GitHub a été annulée. Aucun compte n’a été connecté.",
  "main.github.codeExpired":
    "Le code GitHub a expiré avant d’être approuvé. Recommencez pour en obtenir un nouveau.",
  "main.github.signInMisconfigured":
    "GitHub n’a pas pu terminer la connexion ({error}). En général, cela vient d’un mauvais réglage de Korvel, pas de ce que vous avez fait.",
  "main.github.signInTimedOut":
    "La connexion à GitHub a attendu trop longtemps votre accord. Recommencez pour obtenir un nouveau code.",
  "main.github.signInNotWaiting":
    "Cette connexion à GitHub n’est plus en attente. Recommencez pour obtenir un nouveau code.",
  "main.railway.connectFirst":
    "Connectez d’abord Railway — collez une clé de compte ou d’espace de travail créée sur railway.com/account/tokens.",
  "main.railway.keyRefused":
    "Railway n’a pas accepté cette clé. Vérifiez que vous l’avez copiée en entier, et qu’elle n’est ni annulée ni expirée.",
  "main.railway.keyRefusedSaid": "Railway n’a pas accepté cette clé. Railway a répondu : {said}",
  "main.railway.incompleteSignIn":
    "Railway n’a pas donné d’identifiants complets pour cet emplacement.",
  "main.setup.projectUnchecked":
    "La dernière fois, Korvel a créé un projet Railway pour cette app, et il n’a pas pu vérifier s’il existe toujours. Il s’est arrêté plutôt que de risquer d’en créer un deuxième. Réessayez dans un instant.",
  "main.setup.projectNotWrittenDown":
    "Korvel a créé le projet Railway, mais n’a pas pu le noter. Il s’est arrêté plutôt que de risquer d’en créer un deuxième. {detail}",
  "main.setup.accountUnreadable":
    "Korvel n’a pas pu lire ce que Railway a répondu sur votre compte.",
  "main.setup.patternUnchecked":
    "Korvel n’a pas pu vérifier si cette app suit la structure Korvel : il n’a donc rien configuré. {detail}",
  "main.setup.patternNotFollowed":
    "Cette app ne suit plus la structure Korvel : Korvel n’a donc rien configuré. Dev et Live ont d’abord besoin de la structure Korvel.",
  "main.setup.environmentsMissing":
    "Railway n’a pas signalé les deux emplacements que Korvel vient de créer (« production » et « dev »).",
  "main.setup.liveAddressUnreadable":
    "Korvel n’a pas pu lire ce que Railway a répondu sur l’adresse de Live.",
  "main.setup.devAddressUnreadable":
    "Korvel n’a pas pu lire ce que Railway a répondu sur l’adresse de Dev.",
  "main.setup.managerMissing":
    "Korvel n’a pas trouvé {manager} sur cet ordinateur pour installer ce qu’il lui faut.",
  "main.setup.couldNotInstall": "Korvel n’a pas pu installer ce qu’il faut.",
  "main.share.cannotHere": "Korvel ne peut pas encore préparer cela sur cet ordinateur.",
  "main.share.couldNotGetIt": "Korvel n’a pas pu obtenir ce qu’il lui faut pour cela.",
  "main.share.stoppedBySignal": "le partage a été arrêté ({signal})",
  "main.share.stoppedWithCode": "le partage s’est arrêté ({code})",
  "main.share.stoppedNoAnswer": "le partage s’est arrêté (sans réponse)",
  "main.share.notTheFile":
    "Le fichier reçu n’était pas celui que Korvel attendait : il a été supprimé.",
  "main.share.notSomewhereToAsk": "Korvel ne télécharge rien depuis cette adresse.",
  "main.share.offline": "Korvel n’a pas pu accéder à Internet.",
  "main.share.answeredWith": "Korvel a demandé le fichier et a reçu la réponse {status}.",
  "main.share.webPage": "C’est une page web qui a répondu, pas le fichier.",
  "main.share.unsafePath":
    "Le fichier reçu a essayé d’écrire à un endroit interdit : Korvel l’a supprimé.",
  "main.share.unreadable": "Le fichier reçu était illisible : Korvel l’a supprimé.",
  "main.share.partway": "Le fichier reçu est incomplet.",
  "main.share.notWhatExpected": "Le fichier reçu ne contenait pas ce que Korvel attendait.",
  "main.iac.throughALink":
    "Korvel n’a pas écrit la configuration Railway de cette app : son dossier .railway, ou un fichier qu’il contient, renvoie ailleurs sur cet ordinateur. Demandez à votre assistant de le remplacer par un dossier ordinaire, puis réessayez.",
  "main.live.noLiveInformation": "Cette app n’a pas de données Live que Korvel puisse ouvrir.",
  "main.place.noDatabase": "Korvel ne trouve aucune base de données à cet emplacement.",
  "main.send.recordUnreadable":
    "Korvel ne peut pas lire son relevé de ce qui a été envoyé vers Dev et Live. Le prochain envoi vers Dev en commencera un nouveau et gardera l’ancien à côté.",
  "main.send.linkFailed":
    "Korvel n’a pas pu mettre {name} dans la copie qu’il envoie : rien n’a donc été envoyé. {detail}",
  "main.request.sendFix.version": " (version « {version} »)",
  "main.request.sendFix.own":
    "Korvel a essayé d’envoyer cette app vers {place}{which} et n’a pas pu préparer cette version : rien n’a donc été envoyé. Cet échec vient de Korvel lui-même, pas de l’app. Korvel a dit : « {said} ». Ne modifiez pas l’app pour cela. Examinez le problème ({lookWith}), puis expliquez-moi avec des mots simples ce qui s’est passé, ce que je peux faire, et si je dois cliquer à nouveau sur « Envoyer vers {place} ».",
  "main.request.sendFix.failed":
    "Korvel a essayé d’envoyer cette app vers {place}{which} et cela a échoué. Railway/Korvel a dit : « {said} ». Trouvez pourquoi et corrigez-le dans ce projet ({lookWith}), puis dites-moi avec des mots simples ce que vous avez corrigé ou ce que je dois faire, et si je dois cliquer à nouveau sur « Envoyer vers {place} ».",
  "main.request.sendFix.lookWith":
    "utilisez korvel pattern, korvel deployments et les guides {promoteSkill} et {patternSkill} ; ne touchez jamais directement à Live",
});
