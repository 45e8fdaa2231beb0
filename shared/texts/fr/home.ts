/*
 * Supplies the French wording for the home screen: requests written for the user's assistant, app
 * status and failure messages, the setup steps, the checklist, and the GitHub and Railway
 * connection forms. Calling the exported function builds one flat object keyed by dotted message
 * names, and its return type ties that object to the English table. Both imports are type-only, so
 * they vanish at runtime and loading the French text does not load the English text through them.
 * Words in braces are slots for values, which this code leaves unfilled.
 */
import type { en } from "../en/home";
import type { TranslationOf } from "../entry";

/**
 * Each call returns a new object. Keep keys and brace names unchanged when rewording; only the
 * French around them is free to move. Some entries are sentence pieces: with ranScript as {ran}
 * and howCrashed as {how}, fix.start reads "Korvel a exécuté le script « dev » et l’app a planté
 * (code de sortie 1).", so pieces start in lower case and carry no full stop. Button names quoted
 * in body text, such as « Démarrer mon app » and « Utiliser un autre port », repeat the
 * home.header labels and must change with them. filesChanged holds one and other forms because
 * noun and participle both agree with the count.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "home.request.purpose":
    "Merci de noter à quoi sert cette app et qui l’utilise, comme « purpose » dans {notes} — suivez {skill}, et n’écrivez que ce que vous savez être vrai.",
  "home.request.needsPython":
    "Mon app est une app Python et Korvel dit que cet ordinateur n’a pas Python 3.10 ou plus récent. Vérifiez quel python3 trouve mon shell de connexion, puis expliquez-moi étape par étape comment installer moi-même Python 3.10 ou plus récent (par exemple depuis python.org ou avec Homebrew). Ne l’installez pas sans me demander, et dites-moi quand Korvel devrait le voir.",
  "home.request.needsPython.win":
    "Mon app est une app Python et Korvel dit que cet ordinateur n’a pas Python 3.10 ou plus récent. Vérifiez quel Python trouvent le lanceur py et PowerShell, puis expliquez-moi étape par étape comment installer moi-même Python 3.10 ou plus récent (par exemple depuis python.org, en cochant dans le programme d’installation la case qui permet aux autres programmes de trouver python.exe). Ne l’installez pas sans me demander, et dites-moi quand Korvel devrait le voir.",
  "home.request.fix.packages":
    "Les composants de mon app n’ont pas pu être installés : l’installation s’est arrêtée à cause d’une erreur (code de sortie {code}). Lancez-la vous-même pour voir l’erreur en entier, trouvez la cause, corrigez-la dans ce projet et dites-moi quand je peux réessayer.",
  "home.request.fix.start": "Mon app n’a pas démarré : Korvel a exécuté {ran} et {how}.",
  "home.request.fix.hasRun": "Mon app s’est arrêtée : Korvel a exécuté {ran} et {how}.",
  "home.request.fix.ranScript": "le script « {script} »",
  "home.request.fix.ranPython": "la ligne « web: » du Procfile",
  "home.request.fix.howCrashed": "l’app a planté (code de sortie {code})",
  "home.request.fix.howZero":
    "l’app s’est arrêtée d’elle-même avant d’être prête (code de sortie 0)",
  "home.request.fix.howZeroAfterRun": "l’app s’est arrêtée d’elle-même (code de sortie 0)",
  "home.request.fix.howError": "l’app s’est arrêtée à cause d’une erreur",
  "home.request.fix.howErrorCode":
    "l’app s’est arrêtée à cause d’une erreur (code de sortie {code})",
  "home.request.fix.said": "La dernière chose qu’elle a affichée : « {line} ».",
  "home.request.fix.node":
    "Korvel a utilisé Node {version} : prenez la même version pour vos essais.",
  "home.request.fix.pleaseScript":
    "Exécutez vous-même ce script pour voir l’erreur en entier, trouvez la cause, corrigez-la dans ce projet et dites-moi quand l’app démarre.",
  "home.request.fix.pleaseLine":
    "Exécutez vous-même cette ligne pour voir l’erreur en entier, trouvez la cause, corrigez-la dans ce projet et dites-moi quand l’app démarre.",
  "home.request.fix.leaveSettings":
    "Ne modifiez aucun réglage en dehors de ce projet, par exemple dans {file}.",
  "home.trouble.heading": "Votre app s’est arrêtée pendant son démarrage",
  "home.trouble.crashed":
    "Elle s’est arrêtée brutalement, sans pouvoir dire pourquoi. Votre assistant peut trouver la cause et la corriger.",
  "home.trouble.stoppedOnItsOwn":
    "Elle s’est arrêtée d’elle-même avant d’être prête. Votre assistant peut trouver la cause et la corriger.",
  "home.trouble.hasRun.heading": "Votre app s’est arrêtée",
  "home.trouble.hasRun.crashed":
    "Elle s’est arrêtée brutalement. Votre assistant peut trouver la cause et la corriger.",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "Elle s’est arrêtée d’elle-même. Votre assistant peut trouver la cause et la corriger.",
  "home.trouble.error":
    "Elle s’est arrêtée à cause d’une erreur. Votre assistant peut trouver la cause et la corriger.",
  "home.trouble.lacksPackages":
    "Elle a besoin de composants qui ne sont pas encore sur cet ordinateur.",
  "home.trouble.claudeStarting":
    "Claude démarre avec votre demande. S’il vous demande si ce dossier est digne de confiance, répondez oui.",
  "home.trouble.asked":
    "C’est demandé. Votre assistant s’en occupe — cliquez à nouveau sur « Démarrer mon app » quand il dit que c’est corrigé.",
  "home.trouble.startClaude": "Démarrer Claude et lui demander de corriger",
  "home.trouble.askAssistant": "Demander à votre assistant de corriger",
  "home.trouble.showPrinted": "Afficher ses messages",
  "home.trouble.hidePrinted": "Masquer ses messages",
  "home.trouble.printedNothing": "Elle n’a laissé aucun message.",
  "home.needsPython.body":
    "Korvel n’installe pas Python lui-même. Votre assistant peut vous expliquer, étape par étape, comment l’obtenir.",
  "home.needsPython.ask": "Demander à votre assistant comment l’obtenir",
  "home.needsPython.startClaude": "Démarrer Claude et lui demander comment l’obtenir",
  "home.needsPython.couldNotReach": "Korvel n’a pas pu joindre votre assistant : {error}",
  "home.scaffold.refusedOne":
    "Korvel n’a pas touché à {names} : dans votre dossier, ce nom est celui d’un autre dossier ou renvoie ailleurs sur cet ordinateur.",
  "home.scaffold.refusedMany":
    "Korvel n’a pas touché à ces éléments — {names} — car, dans votre dossier, leurs noms sont ceux d’autres dossiers ou renvoient ailleurs sur cet ordinateur.",
  "home.scaffold.upToDate":
    "Les instructions de votre assistant étaient déjà là, et elles sont à jour.",
  "home.scaffold.refreshed":
    "Korvel a actualisé ses instructions pour votre assistant (fichiers : {count}).",
  "home.scaffold.added":
    "Korvel a ajouté un dossier d’instructions pour votre assistant (fichiers : {count}). Ce que vous y modifiez reste à vous.",
  "home.scaffold.failed": "Korvel n’a pas pu ajouter son dossier d’instructions : {error}",
  "home.status.running": "Fonctionne sur cet ordinateur",
  "home.status.starting": "Démarrage…",
  "home.status.silent": "Ne répond pas",
  "home.status.stopped": "Arrêtée",
  "home.status.checking": "Examen de ce dossier…",
  "home.status.nothingBuilt": "Rien de créé pour l’instant",
  "home.status.notRunning": "À l’arrêt",
  "home.status.needsPython": "Python nécessaire",
  "home.status.notSetUp": "Pas encore préparée",
  "home.status.notReady": "Pas prête à démarrer",
  "home.pill.unfold": "Cliquez pour en savoir plus.",
  "home.pill.fold": "Cliquez pour replier.",
  "home.header.stop": "Arrêter",
  "home.header.start": "Démarrer mon app",
  "home.header.open": "Ouvrir dans votre navigateur",
  "home.header.differentPort": "Utiliser un autre port",
  "home.header.short.start": "Démarrer",
  "home.header.short.open": "Ouvrir",
  "home.header.short.stop": "Arrêter",
  "home.header.short.differentPort": "Changer de port",
  "home.preview.covered.heading": "Toujours là, juste derrière",
  "home.preview.covered.body":
    "Ce qui était sur cet écran revient dès que vous fermez ce qui le recouvre.",
  "home.preview.box.theirApp": "Votre app",
  "home.preview.box.aPage": "La page à cette adresse",
  "home.preview.stoppedAnswering.heading": "Votre app ne répond plus",
  "home.preview.stoppedAnswering.body":
    "Rien n’est revenu de cette adresse. Votre app a peut-être été arrêtée, ou elle est en train de redémarrer.",
  "home.preview.nothingAnswering.heading": "Rien ne répond à cette adresse",
  "home.preview.nothingAnswering.body":
    "Quelque chose répondait à l’adresse de ce projet il y a un instant, mais ne répond plus. Korvel ne l’avait pas démarré : il ne peut donc pas le remettre en route.",
  "home.preview.waitingApp.heading": "En attente d’une réponse de votre app",
  "home.preview.waitingApp.body":
    "Il y a quelque chose à cette adresse, mais aucune page n’est encore arrivée. Korvel continue de demander.",
  "home.preview.waitingPage.heading": "En attente d’une page à cette adresse",
  "home.preview.waitingPage.body":
    "Un programme de cet ordinateur occupe le port de ce projet, mais n’a pas renvoyé de page. Ce n’est pas Korvel qui l’a démarré.",
  "home.preview.starting.heading": "Votre app démarre",
  "home.preview.starting.body": "Elle apparaît ici dès qu’elle indique son adresse.",
  "home.preview.nothingToStart.heading": "Il n’y a rien à démarrer ici",
  "home.preview.nothingToStart.body":
    "Korvel ne trouve plus rien à faire fonctionner dans ce dossier. Rien n’a été perdu quand votre app s’est arrêtée.",
  "home.preview.somethingAnswering.heading": "Votre app est à l’arrêt, mais quelque chose répond",
  "home.preview.somethingAnswering.body":
    "Ce n’est pas Korvel qui l’a démarré : il vous propose donc « Utiliser un autre port », en haut. Rien n’a été perdu quand votre app s’est arrêtée.",
  "home.preview.portTaken.body":
    "Ce n’est pas Korvel qui l’a démarré : il vous propose donc « Utiliser un autre port », en haut.",
  "home.preview.notRunning.heading": "Votre app est à l’arrêt",
  "home.preview.notRunning.body":
    "« Démarrer mon app », en haut, la ramène sur cet écran. Rien n’a été perdu quand elle s’est arrêtée.",
  "home.preview.empty.heading": "Votre app apparaîtra ici",
  "home.preview.empty.body":
    "Dites à votre assistant à quoi sert votre app, avec vos mots. Il construit, vous regardez. Rien n’est installé sur cet ordinateur sans votre accord.",
  "home.preview.example.booking": "Une page de réservation pour mon salon de coiffure",
  "home.preview.example.jobs": "Une liste de tâches à cocher",
  "home.preview.example.quote": "Un calculateur de devis",
  "home.preview.example.signup": "Un formulaire d’inscription qui m’envoie un e-mail",
  "home.tryAgain": "Réessayer",
  "home.progress.none": "Aucune des {total} étapes n’est terminée",
  "home.progress.all": "Les {total} étapes sont terminées",
  "home.progress.some": "Étapes terminées : {done} sur {total}",
  "home.checklist.computer.title": "Préparer cet ordinateur",
  "home.checklist.purpose.title": "Dire à quoi sert votre app",
  "home.checklist.build.title": "Créer votre premier écran",
  "home.checklist.pattern.title": "Suivre la structure Korvel",
  "home.checklist.run.title": "Démarrer votre app",
  "home.checklist.data.title": "Prévoir où conserver les données",
  "home.checklist.dev.title": "Envoyer vers Dev",
  "home.checklist.live.title": "Envoyer vers Live",
  "home.checklist.computer.unknown":
    "Korvel n’a pas pu vérifier ce qui est installé sur cet ordinateur.",
  "home.checklist.purpose.unknown":
    "Korvel n’a pas pu lire ce que votre assistant a noté sur votre app.",
  "home.checklist.build.unknown": "Korvel n’a pas pu lire le contenu de ce dossier.",
  "home.checklist.pattern.unknown": "Korvel n’a pas pu vérifier comment votre app est construite.",
  "home.checklist.run.unknown": "Korvel n’a pas pu savoir si votre app fonctionne.",
  "home.checklist.data.unknown": "Korvel n’a pas pu chercher les données que votre app conserve.",
  "home.checklist.dev.unknown": "Korvel n’a pas pu vérifier ce que contient Dev.",
  "home.checklist.live.unknown": "Korvel n’a pas pu vérifier ce que contient Live.",
  "home.checklist.computer.checking": "Korvel vérifie ce qui est déjà installé sur cet ordinateur.",
  "home.checklist.purpose.checking":
    "Korvel vérifie si votre assistant a noté à quoi sert votre app.",
  "home.checklist.build.checking": "Korvel vérifie s’il y a déjà une app ici.",
  "home.checklist.pattern.checking": "Korvel vérifie comment votre app est construite.",
  "home.checklist.run.checking": "Korvel vérifie si votre app fonctionne.",
  "home.checklist.data.checking": "Korvel vérifie si votre app conserve déjà des données.",
  "home.checklist.dev.checking": "Korvel vérifie ce que contient Dev.",
  "home.checklist.live.checking": "Korvel vérifie ce que contient Live.",
  "home.checklist.computer.done":
    "Cet ordinateur a tout ce qu’il faut à votre app. Rien d’autre à installer.",
  "home.checklist.purpose.done":
    "Votre assistant a noté à quoi sert votre app et qui va l’utiliser.",
  "home.checklist.build.done": "Votre app a son premier écran.",
  "home.checklist.pattern.done":
    "Votre app est construite de façon que Korvel puisse la faire fonctionner, conserver ses données et l’envoyer vers Dev et Live.",
  "home.checklist.run.done": "Votre app a fonctionné sur cet ordinateur.",
  "home.checklist.data.done": "Votre app a un endroit où conserver ses données.",
  "home.checklist.dev.done": "Votre app est sur Dev, pour vous et les personnes qui vous aident.",
  "home.checklist.live.done": "Votre app est sur Live, et vos clients peuvent l’utiliser.",
  "home.checklist.computer.todo":
    "Korvel télécharge le seul programme dont toute app a besoin, et le range dans son propre dossier.",
  "home.checklist.purpose.todo":
    "Dites à votre assistant à quoi sert votre app et qui va l’utiliser.",
  "home.checklist.build.todo": "Demandez à votre assistant le premier écran de votre app.",
  "home.checklist.pattern.todo":
    "Votre app doit suivre la structure de Korvel pour qu’il puisse conserver des données et l’envoyer vers Dev et Live.",
  "home.checklist.run.todo": "Voyez-la fonctionner sur cet ordinateur avant tout le monde.",
  "home.checklist.data.todo":
    "Clients, réservations, tâches — tout ce que votre app doit retenir. Demandez à votre assistant.",
  "home.checklist.dev.todo":
    "Voyez-la sur Internet avec les personnes qui vous aident, avant vos clients. Envoyez-la depuis « Sur Internet ».",
  "home.checklist.live.todo":
    "La version que vos clients utilisent. Elle reprend celle de Dev, depuis « Sur Internet ».",
  "home.setup.working": "Préparation…",
  "home.setup.starting": "Korvel s’y met.",
  "home.setup.couldNotAsk":
    "Korvel n’a pas pu interroger cet ordinateur. Rien n’y a changé, et votre app n’a aucun problème.",
  "home.setup.git.offer":
    "Cet ordinateur peut faire fonctionner votre app. Il lui manque encore Git, le programme gratuit avec lequel Korvel conserve vos points de restauration. Korvel peut le demander à ce Mac : votre Mac affichera sa propre fenêtre, et il suffira d’y donner votre accord pour lancer le téléchargement.",
  "home.setup.git.offer.win":
    "Cet ordinateur peut faire fonctionner votre app. Il lui manque encore Git, le programme gratuit avec lequel Korvel conserve vos points de restauration. Korvel peut l’installer pour vous avec winget, le programme d’installation déjà présent dans Windows : Windows vous demandera peut-être votre autorisation dans sa propre fenêtre, et il suffira de la donner pour installer Git.",
  "home.setup.git.notOursToFetch":
    "Cet ordinateur peut faire fonctionner votre app. Il lui manque Git — le programme gratuit avec lequel Korvel conserve vos points de restauration — et Korvel ne peut pas l’installer sur ce type d’ordinateur.",
  "home.setup.git.notOursToFetch.win":
    "Cet ordinateur peut faire fonctionner votre app. Il lui manque Git — le programme gratuit avec lequel Korvel conserve vos points de restauration — et winget, le programme auquel Korvel le demanderait, n’est pas sur ce PC. Téléchargez Git depuis git-scm.com avec le bouton ci-dessous, puis revenez ici.",
  "home.setup.git.unknown":
    "Korvel n’a pas pu savoir si cet ordinateur a Git : il préfère donc ne rien affirmer.",
  "home.setup.git.asking":
    "Korvel a demandé Git à ce Mac. Votre Mac va afficher sa propre fenêtre dans un instant — elle vient de votre Mac, pas de Korvel, et il suffira d’y donner votre accord pour lancer le téléchargement.",
  "home.setup.git.asking.win":
    "Korvel a demandé à Windows d’installer Git. Windows affichera peut-être sa propre fenêtre pour vous demander votre autorisation — elle vient de Windows, pas de Korvel, et il suffira d’y donner votre accord pour que l’installation se termine. Cela peut prendre quelques minutes.",
  "home.setup.git.arrived":
    "Git est là. Korvel n’a pas cru votre Mac sur parole : il a essayé Git, et Git a répondu. Votre travail peut désormais être conservé.",
  "home.setup.git.arrived.win":
    "Git est là. Korvel n’a pas cru le programme d’installation sur parole : il a essayé Git, et Git a répondu. Votre travail peut désormais être conservé.",
  "home.setup.git.notFinished":
    "Korvel a fait la demande, puis a vérifié : Git ne fonctionne toujours pas ici. Votre Mac n’a peut-être pas terminé — Korvel ne sait jamais ce que cette fenêtre est devenue, il ne vous dira donc pas que c’est fait.",
  "home.setup.git.notFinished.win":
    "Korvel a fait la demande, puis a vérifié : Git ne fonctionne toujours pas ici. L’installation n’est peut-être pas terminée, ou la fenêtre d’autorisation a été fermée — Korvel ne vous dira pas que c’est fait tant que Git ne répond pas.",
  "home.setup.git.couldNotAsk":
    "Korvel n’a pas du tout pu demander Git à ce Mac : rien ne s’est donc affiché à l’écran.",
  "home.setup.git.couldNotAsk.win":
    "Korvel n’a pas pu demander à Windows d’installer Git : rien n’a donc été installé. Vous pouvez télécharger Git depuis git-scm.com.",
  "home.setup.git.wasAlreadyHere":
    "Git était déjà sur cet ordinateur. Korvel a vérifié avant de demander : rien ne s’est donc affiché à l’écran.",
  "home.setup.git.noGitBash":
    "Cet ordinateur a Git, mais pas Git Bash — la fenêtre fournie avec Git pour Windows, dans laquelle Korvel fait fonctionner votre assistant. Installez Git pour Windows pour l’ajouter : téléchargez-le avec le bouton ci-dessous, puis revenez ici.",
  "home.setup.git.andParts":
    "Cet ordinateur peut faire fonctionner votre app. Il manque encore deux choses : Git, avec lequel Korvel conserve vos points de restauration, et les composants de votre app.",
  "home.setup.partsMissing":
    "Cet ordinateur peut faire fonctionner votre app. Les composants de votre app ne sont pas encore là ; le bouton ci-dessous les installe.",
  "home.setup.python.needed":
    "Cette app a besoin de Python 3.10 ou plus récent, et cet ordinateur ne l’a pas encore. Korvel n’installe pas Python lui-même — votre assistant peut vous dire comment l’obtenir.",
  "home.setup.packages.offer":
    "Python est sur cet ordinateur. Les composants de cette app ne sont pas encore installés — Korvel peut les installer dans le dossier de l’app, sans rien changer d’autre sur cet ordinateur.",
  "home.setup.packages.settingUp":
    "Korvel installe les composants de cette app. L’onglet « Préparation » montre ce qu’il fait.",
  "home.setup.python.ready":
    "C’est prêt. Python est sur cet ordinateur et les composants de cette app sont installés.",
  "home.setup.button.setThisUp": "Tout préparer pour moi",
  "home.setup.button.getGit": "Obtenir Git",
  "home.setup.button.getGit.win": "Installer Git",
  "home.setup.button.gitDownload": "Ouvrir la page de téléchargement de Git",
  "home.setup.button.newerCopy": "Installer une copie plus récente",
  "home.setup.button.setUpAgain": "Réinstaller",
  "home.setup.button.lookAgain": "Vérifier à nouveau",
  "home.setup.checking":
    "Korvel vérifie ce qui est déjà installé sur cet ordinateur. Cela prend un instant la première fois.",
  "home.setup.theirsReady":
    "C’est prêt. Cet ordinateur a déjà ce qu’il faut pour faire fonctionner votre app (cela s’appelle Node, version {version}) : Korvel n’a rien à télécharger.",
  "home.setup.oursReady":
    "C’est prêt. Korvel garde pour vous sa propre copie de ce programme (Node {version}) — vous n’avez rien eu à installer, et rien d’autre n’a changé sur cet ordinateur.",
  "home.setup.theirsTooOld":
    "Cet ordinateur a une ancienne version du programme qui fait fonctionner votre app (Node {version}). Les apps d’aujourd’hui demandent {minimum} ou plus récent. Korvel peut garder sa propre copie, plus récente, utilisée uniquement dans Korvel, et laisser ce que vous avez déjà exactement tel quel.",
  "home.setup.none":
    "Pas encore préparé — presque tout le monde commence ainsi, et tout va bien. Pour fonctionner, votre app a besoin d’un programme gratuit. Korvel peut le télécharger et le ranger dans son propre dossier.",
  "home.setup.theirsUnreadable":
    "Un programme de cet ordinateur a répondu quand Korvel a demandé ce qui fait fonctionner votre app, mais n’a pas voulu dire sa version. Korvel préfère ne pas la deviner.",
  "home.setup.oursUnreadable":
    "La copie de Korvel est sur cet ordinateur, mais n’a pas répondu quand il l’a interrogée. Korvel ne dira pas qu’elle est prête. Le plus sûr est de la réinstaller.",
  "home.setup.downloadingSoFar":
    "Korvel le télécharge depuis nodejs.org : {received} pour l’instant. C’est l’étape la plus longue ; le fichier pèse environ 50 Mo.",
  "home.setup.downloadingOf":
    "Korvel le télécharge depuis nodejs.org : {received} sur {total}. C’est l’étape la plus longue.",
  "home.setup.verifying":
    "Korvel vérifie, octet par octet, que le fichier reçu est bien le fichier officiel, d’après la liste publiée par nodejs.org. Rien n’a encore été ouvert ni exécuté.",
  "home.setup.unpacking":
    "C’est bien le bon fichier. Korvel le met maintenant en place, dans un dossier qui n’appartient qu’à lui.",
  "home.setup.alreadyRunning": "C’est déjà en cours. Korvel ne le lancera pas une deuxième fois.",
  "home.setup.checksumFailed":
    "Le fichier reçu n’est pas celui que nodejs.org a publié : son empreinte ne correspond pas. Korvel l’a supprimé et n’a rien installé. Rien de ce fichier n’a été ouvert ni exécuté.",
  "home.setup.checksumMissing":
    "nodejs.org n’a pas publié d’empreinte pour le fichier demandé par Korvel : impossible donc de vérifier que c’était le bon. Korvel s’est arrêté plutôt que d’ouvrir un fichier qu’il ne pouvait pas contrôler.",
  "home.setup.notAnArchive":
    "C’est une page web qui est arrivée, pas le fichier. C’est courant avec le Wi-Fi des hôtels, des aéroports et de certains bureaux : il retient la connexion et affiche d’abord une page où s’identifier. Identifiez-vous sur le réseau, puis réessayez.",
  "home.setup.archiveUnreadable":
    "Le fichier correspondait bien à son empreinte officielle, mais Korvel n’a pas pu lire ce qu’il contenait. Il n’a rien installé, plutôt que de vous laisser une copie incomplète.",
  "home.setup.unsafeArchive":
    "Le fichier contenait un élément qui aurait été écrit en dehors du dossier de Korvel : Korvel l’a refusé et n’a rien installé. Cela n’arrive pas avec un vrai fichier de nodejs.org.",
  "home.setup.redirectedAway":
    "En cours de route, le téléchargement a été renvoyé ailleurs que sur nodejs.org. Korvel n’accepte ce fichier que de là : il s’est donc arrêté. Sur un réseau de bureau ou d’école, un équipement modifie peut-être les connexions.",
  "home.setup.networkFailed":
    "La connexion s’est interrompue avant l’arrivée du fichier complet. Rien n’a changé sur cet ordinateur. Vérifiez la connexion Internet et réessayez.",
  "home.setup.versionUnavailable":
    "nodejs.org ne publie pas la version que demande cette app : il n’y avait donc rien à télécharger. Rien n’a changé sur cet ordinateur.",
  "home.setup.diskFull":
    "Cet ordinateur a manqué de place pendant l’enregistrement du fichier. Il faut environ 250 Mo d’espace libre. Korvel a retiré ce qu’il avait déjà écrit.",
  "home.setup.diskNotWritable":
    "Korvel n’a pas eu le droit d’écrire dans son propre dossier sur cet ordinateur. C’est en général un réglage d’autorisation, ou un disque en lecture seule.",
  "home.setup.unsupported.windows":
    "Korvel ne peut pas encore installer cela pour vous sous Windows : le fichier que nodejs.org y propose est dans un format que Korvel ne sait pas ouvrir. Si vous l’installez vous-même, Korvel l’utilisera volontiers.",
  "home.setup.unsupported.mac":
    "Korvel ne peut pas encore installer cela pour vous sur ce Mac : le fichier que nodejs.org propose pour lui est dans un format que Korvel ne sait pas ouvrir. Si vous l’installez vous-même, Korvel l’utilisera volontiers.",
  "home.setup.unsupported.linux":
    "Korvel ne peut pas encore installer cela pour vous sur cet ordinateur Linux : le fichier que nodejs.org propose pour lui est dans un format que Korvel ne sait pas ouvrir. Si vous l’installez vous-même, Korvel l’utilisera volontiers.",
  "home.setup.unsupported.other":
    "Korvel ne peut pas encore installer cela pour vous sur ce type d’ordinateur : le fichier que nodejs.org propose pour lui est dans un format que Korvel ne sait pas ouvrir. Si vous l’installez vous-même, Korvel l’utilisera volontiers.",
  "home.setup.unknown":
    "Korvel n’a pas pu savoir comment cela s’est passé : il ne vous dira donc pas que c’est réussi. Rien n’a été ajouté à cet ordinateur dont Korvel puisse se porter garant.",
  "home.assistant.heading": "Votre assistant",
  "home.assistant.dismiss": "Fermer",
  "home.assistant.newSession": "Nouvelle session",
  "home.launcher.intro":
    "Choisissez l’assistant que vous utilisez déjà. Il fonctionne ici, avec votre propre compte — Korvel ne voit jamais vos identifiants et ne paie jamais votre utilisation.",
  "home.launcher.claude": "Démarrer avec Claude",
  "home.launcher.codex": "Démarrer avec Codex",
  "home.launcher.gemini": "Démarrer avec Gemini",
  "home.launcher.other": "J’utilise autre chose — je tape la commande moi-même",
  "home.strip.noCheckpoint":
    "Korvel n’a pas encore conservé de point de restauration pour ce dossier",
  "home.strip.nothingChanged": "Rien n’a changé depuis votre dernier point de restauration",
  "home.strip.filesChanged": {
    one: "{count} fichier modifié depuis votre dernier point de restauration",
    other: "{count} fichiers modifiés depuis votre dernier point de restauration",
  },
  "home.strip.endedOtherOpen": "Cette session est terminée · une autre est encore ouverte",
  "home.strip.noAssistant": "Aucun assistant démarré",
  "home.strip.aSession": "Une session ouverte par vous",
  "home.strip.theApp": "Votre app",
  "home.strip.active": "{name} · En activité",
  "home.strip.quiet": "{name} · Au repos",
  "home.asked.times": "{asked} Cela fait {times} fois.",
  "home.asked.screenshot": "Votre assistant a demandé une image du navigateur.",
  "home.asked.read":
    "Votre assistant a demandé à Korvel de lire la page ouverte dans le navigateur.",
  "home.asked.logs": "Votre assistant a demandé ce que la page a signalé.",
  "home.asked.network": "Votre assistant a demandé ce que la page a chargé.",
  "home.asked.go": "Votre assistant a demandé au navigateur d’ouvrir une autre page.",
  "home.asked.reload": "Votre assistant a demandé au navigateur de recharger la page.",
  "home.asked.back": "Votre assistant a demandé au navigateur de revenir à la page précédente.",
  "home.asked.forward": "Votre assistant a demandé au navigateur de passer à la page suivante.",
  "home.asked.size": "Votre assistant a demandé à Korvel de changer la taille du navigateur.",
  "home.asked.click": "Votre assistant a demandé à Korvel de cliquer sur un élément de la page.",
  "home.asked.type": "Votre assistant a demandé à Korvel de saisir du texte dans la page.",
  "home.asked.eval": "Votre assistant a demandé à Korvel d’exécuter quelque chose dans la page.",
  "home.asked.tabs": "Votre assistant a demandé quels onglets sont ouverts dans le navigateur.",
  "home.asked.tab-open": "Votre assistant a demandé au navigateur d’ouvrir un nouvel onglet.",
  "home.asked.tab": "Votre assistant a demandé au navigateur d’afficher un autre onglet.",
  "home.asked.tab-close": "Votre assistant a demandé au navigateur de fermer un onglet.",
  "home.asked.tables": "Votre assistant a demandé ce que votre app a conservé.",
  "home.asked.table": "Votre assistant a demandé à Korvel d’ouvrir une des tables de votre app.",
  "home.asked.sql":
    "Votre assistant a demandé à Korvel d’écrire quelque chose dans « Avancé ». Rien n’est fait tant que ce n’est pas exécuté.",
  "home.asked.run":
    "Votre assistant a demandé à Korvel d’exécuter ce qui se trouve dans « Avancé ». Cela peut modifier ou supprimer ce que votre app a conservé.",
  "home.asked.safecopy":
    "Votre assistant a demandé à Korvel de créer une copie de votre travail pour y faire des essais.",
  "home.asked.keep":
    "Votre assistant a demandé à Korvel de conserver votre travail comme un point auquel vous pourrez revenir.",
  "home.asked.changed":
    "Votre assistant a demandé ce qui a changé depuis le dernier point que vous avez conservé.",
  "home.asked.places":
    "Votre assistant a demandé ce qui est réellement configuré pour Dev et Live.",
  "home.asked.promote-dev": "Votre assistant a demandé à Korvel d’envoyer votre app vers Dev.",
  "home.asked.promote-live":
    "Votre assistant a demandé à Korvel d’envoyer votre app vers Live, là où sont vos clients.",
  "home.asked.live-status": "Votre assistant a demandé si les données de Live sont ouvertes.",
  "home.asked.live-open":
    "Votre assistant a demandé à Korvel d’ouvrir les données de Live, là où sont vos clients. Korvel les referme quand elles ne servent plus.",
  "home.asked.live-close": "Votre assistant a demandé à Korvel de refermer les données de Live.",
  "home.asked.sentWhere": "Votre assistant a demandé ce qui a été envoyé vers Dev et Live.",
  "home.asked.save": "Votre assistant a demandé à Korvel d’enregistrer son travail comme version.",
  "home.asked.versions": "Votre assistant a demandé la liste des versions.",
  "home.asked.go-back": "Votre assistant a demandé à Korvel de revenir à une version précédente.",
  "home.asked.filter":
    "Votre assistant a demandé à Korvel de filtrer la table dans « Vos données ».",
  "home.asked.team-status":
    "Votre assistant a demandé où en est cette app avec votre équipe sur GitHub.",
  "home.asked.branches": "Votre assistant a demandé la liste des branches.",
  "home.asked.sync":
    "Votre assistant a demandé à Korvel de synchroniser cette branche avec GitHub.",
  "home.asked.branch": "Votre assistant a demandé à Korvel de créer une nouvelle branche.",
  "home.asked.switch": "Votre assistant a demandé à Korvel de passer sur une autre branche.",
  "home.asked.move-to-branch":
    "Votre assistant a demandé à Korvel de déplacer vos versions vers une nouvelle branche.",
  "home.asked.pr": "Votre assistant a demandé à Korvel de créer une pull request sur GitHub.",
  "home.asked.pr-status": "Votre assistant a demandé où en est la pull request.",
  "home.asked.merge-pr": "Votre assistant a demandé à GitHub de fusionner la pull request.",
  "home.asked.merge-done":
    "Votre assistant a demandé à Korvel de terminer la fusion, maintenant corrigée.",
  "home.asked.merge-abort": "Votre assistant a demandé à Korvel d’annuler la fusion.",
  "home.asked.pr-draft":
    "Votre assistant a demandé à Korvel de remplir la pull request, que vous pourrez vérifier.",
  "home.asked.put-on-github":
    "Votre assistant a demandé à Korvel de mettre cette app sur GitHub, en tant qu’app privée.",
  "home.asked.pattern": "Votre assistant a demandé si cette app suit la structure Korvel.",
  "home.wizard.github.title": "Connecter GitHub",
  "home.wizard.github.whatFor": "Conserve chaque version de votre code, pour ne rien perdre.",
  "home.wizard.github.linkLabel": "Ouvrir la page des jetons de GitHub",
  "home.wizard.github.instructions":
    "Cliquez sur « Generate new token », cochez « repo » et « read:user », puis copiez le jeton.",
  "home.wizard.railway.title": "Connecter Railway",
  "home.wizard.railway.whatFor": "Là où votre app fonctionne, sur Dev et Live.",
  "home.wizard.railway.linkLabel": "Ouvrir la page des clés de Railway",
  "home.wizard.railway.instructions": "Créez-y une nouvelle clé, puis copiez-la.",
  "home.wizard.more": "Ce que Korvel peut faire avec {name}",
  "home.wizard.pasteToken": "Collez votre jeton ici",
  "home.wizard.pasteKey": "Collez votre clé ici",
  "home.wizard.pasteAria": "Coller ici",
  "home.wizard.checking": "Vérification…",
  "home.wizard.connect": "Connecter",
  "home.wizard.device.open": "Ouvrez GitHub",
  "home.wizard.device.enter": "{open} et saisissez {code}",
  "home.wizard.device.waiting": "En attente de votre accord sur GitHub…",
  "home.wizard.signIn": "Se connecter avec GitHub",
  "home.wizard.orPaste": "Ou coller un jeton de GitHub",
  "home.wizard.encrypted": "Conservé chiffré sur cet ordinateur.",
  "home.wizard.cannotRead": "Korvel ne peut pas lire ses connexions enregistrées : {error}",
  "home.wizard.loading": "Chargement…",
  "home.wizard.allConnected": "Tout est connecté.",
  "home.wizard.step": "Étape {n} sur {total}",
  "home.wizard.back": "Retour",
  "home.wizard.skip": "Je ne l’utilise pas",
  "home.wizard.skipFinish": "Je ne l’utilise pas — terminer",
  "home.can.github.will":
    "Korvel lit l’historique de votre app et la liste de ce que vous avez sur GitHub. Quand vous ou votre assistant le demandez, il y met aussi votre app, envoie vos versions, et crée et fusionne des pull requests.",
  "home.can.github.wont":
    "Il n’envoie jamais rien à GitHub sans qu’on le lui demande, et n’y supprime jamais d’app ni de branche.",
  "home.can.railway.will":
    "Korvel peut créer un projet Railway pour vous, y créer Dev et Live, y placer votre app quand vous le demandez, et donner aux données de Dev une adresse publique pour pouvoir vous les montrer. Celles de Live ne sont ouvertes que pendant que vous les regardez.",
  "home.can.railway.wont":
    "La seule chose qu’il retire de votre compte Railway est l’adresse publique ouverte pour Live, une fois que vous avez terminé. Il ne demande jamais à Railway de détruire autre chose.",
});
