/*
 * Builds the French table for the main screens: starting the app, temporary links, sending
 * versions to Dev and Live, the version history, the place cards and the Railway setup. Many
 * sentences are assembled in layers: a step, reason or time is worded by one entry, then dropped
 * into a slot of another, so editing a fragment changes each sentence that receives it. Failure
 * texts keep apart what was not sent, what was sent but did not finish, and what can no longer be
 * followed, and that difference tells the reader whether to retry or wait. Type-only imports check
 * the shape against the English table.
 */
import type { en } from "../en/screens-main";
import type { TranslationOf } from "../entry";

/**
 * Fragments must fit their host: shapeStep.link in shapeFailed gives "a échoué au moment de relier
 * l’app". There {detail} touches the full stop, so a non-empty value needs its own leading space.
 * In setup.done, {dev} opens a sentence and {live} follows "et", hence the capital in one and not
 * the other. The months form one string of twelve parts split by bars, January first; reordering
 * them would misname dates. Day 3, "mars" and "14:05" give "le 3 mars à 14:05", and card.sent then
 * gives "envoyée le 3 mars à 14:05". Button names quoted inside sentences must match the buttons’
 * own entries.
 */
export const fr = (): TranslationOf<typeof en> => ({
  "screens-main.start.refused":
    "Quelque chose répond déjà sur le port {port}, celui que Korvel réserve à cette app : Korvel n’a donc rien démarré. Il ne peut pas savoir si c’est votre app.",
  "screens-main.start.movedNowhere":
    "Korvel n’a pas trouvé de port libre pour cette app : elle garde donc celui qu’elle avait.",
  "screens-main.start.moved":
    "Korvel a donné à cette app son propre port : {port}. Votre app le reçoit à son démarrage.",
  "screens-main.internet.aTemporaryLink": "Un lien temporaire",
  "screens-main.internet.temporaryMark.label": "s’arrête quand Korvel se ferme",
  "screens-main.internet.temporaryMark.says":
    "Un lien temporaire sert à montrer votre travail à quelqu’un tout de suite. Il cesse de fonctionner dès que vous fermez Korvel, et il est différent à chaque fois.",
  "screens-main.internet.deployingMark.label": "aussi appelé déploiement",
  "screens-main.internet.deployingMark.says":
    "D’autres outils parlent de déploiement. C’est ce que Korvel appelle mettre votre app sur Internet : envoyer à Railway ce qui se trouve dans votre dossier, pour que toute personne ayant l’adresse puisse l’ouvrir.",
  "screens-main.internet.anyoneCanOpenIt":
    "Toute personne ayant ce lien peut ouvrir votre app, sans mot de passe.",
  "screens-main.internet.onlyYouKnow":
    "Korvel ne voit pas ce que contient votre app : c’est à vous de décider si d’autres personnes doivent la voir.",
  "screens-main.internet.share.startFirst":
    "Démarrez d’abord votre app — le lien l’ouvre pendant qu’elle fonctionne sur cet ordinateur.",
  "screens-main.internet.share.noLink.title": "Partager un lien temporaire",
  "screens-main.internet.share.noLink.body":
    "Korvel peut donner à votre app un lien temporaire que d’autres personnes peuvent ouvrir. Il est différent à chaque fois, et s’arrête quand vous fermez Korvel.",
  "screens-main.internet.share.noLink.action": "Créer un lien temporaire",
  "screens-main.internet.share.gettingReady.title": "Préparation de votre lien temporaire",
  "screens-main.internet.share.gettingReady.body":
    "Korvel télécharge le petit programme dont il a besoin pour cela. Cela n’arrive qu’une seule fois.",
  "screens-main.internet.share.makingLink.title": "Création de votre lien temporaire",
  "screens-main.internet.share.makingLink.body":
    "Korvel a demandé votre lien temporaire et attend l’adresse. Cela prend quelques secondes.",
  "screens-main.internet.share.makingLink.action": "Arrêter la création du lien temporaire",
  "screens-main.internet.share.live.title": "Votre lien temporaire fonctionne",
  "screens-main.internet.share.live.body":
    "Toute personne à qui vous l’envoyez peut ouvrir votre app, jusqu’à ce que vous arrêtiez le partage ou fermiez Korvel. La première fois, laissez-lui quelques secondes pour se mettre en route.",
  "screens-main.internet.share.live.action": "Arrêter le partage de ce lien temporaire",
  "screens-main.internet.share.couldNotJoinUp.title": "Votre lien temporaire n’a jamais fonctionné",
  "screens-main.internet.share.couldNotJoinUp.body":
    "Une adresse est bien arrivée, mais elle n’a jamais été reliée à votre app : l’ouvrir aurait affiché une page d’erreur. Korvel ne vous l’a pas donnée, pour ne faire perdre de temps à personne. Cela arrive de temps en temps, et en créer un autre suffit presque toujours.",
  "screens-main.internet.share.couldNotJoinUp.action": "Réessayer de créer un lien temporaire",
  "screens-main.internet.share.nothingGettingThrough.title":
    "Quelqu’un a ouvert votre lien temporaire et votre app n’a pas répondu",
  "screens-main.internet.share.nothingGettingThrough.body":
    "Le lien lui-même fonctionnait et la demande est arrivée jusqu’à cet ordinateur, mais votre app n’a pas répondu : la personne a donc vu une page d’erreur. Korvel a arrêté le lien pour que cela n’arrive pas à la suivante. Vérifiez que votre app fonctionne toujours ici, puis créez un autre lien.",
  "screens-main.internet.share.nothingGettingThrough.action": "Créer un nouveau lien temporaire",
  "screens-main.internet.share.nothingToShare.title": "Il n’y a encore rien à partager",
  "screens-main.internet.share.nothingToShare.body":
    "Votre app est à l’arrêt sur cet ordinateur : un lien temporaire n’aurait rien à ouvrir. Démarrez d’abord votre app, puis revenez ici.",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "Votre lien temporaire s’est arrêté avec votre app",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "Votre app a cessé de répondre sur cet ordinateur : le lien n’avait plus rien à ouvrir. Korvel l’a arrêté plutôt que de laisser les gens devant une page d’erreur.",
  "screens-main.internet.share.stoppedWithTheApp.action": "Créer un nouveau lien temporaire",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "Votre lien temporaire s’est arrêté quand votre app a changé de port",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    "Vous avez choisi « Utiliser un autre port » : votre app répond donc maintenant ailleurs sur cet ordinateur. Le lien temporaire pointait vers l’ancien port. Un nouveau lien pointera vers le bon.",
  "screens-main.internet.share.stoppedTheNumberMoved.action": "Créer un nouveau lien temporaire",
  "screens-main.internet.share.couldNotMakeOne.title":
    "Korvel n’a pas pu créer votre lien temporaire",
  "screens-main.internet.share.couldNotMakeOne.body":
    "Rien n’a été partagé, et rien n’a changé sur cet ordinateur. La réponse reçue est ci-dessous.",
  "screens-main.internet.share.couldNotMakeOne.action": "Réessayer de créer un lien temporaire",
  "screens-main.internet.share.couldNotGetReady.title":
    "Korvel n’a pas pu télécharger ce qu’il lui faut pour les liens temporaires",
  "screens-main.internet.share.couldNotGetReady.body":
    "Rien n’a été partagé, et le reste de Korvel fonctionne normalement. La réponse reçue est ci-dessous.",
  "screens-main.internet.share.couldNotGetReady.action": "Réessayer de créer un lien temporaire",
  "screens-main.internet.live.short": "En partage",
  "screens-main.internet.live.announced":
    "Un lien temporaire est partagé. Toute personne qui l’a peut ouvrir votre app en ce moment.",
  "screens-main.pattern.heading": "Dev et Live ont besoin de la structure Korvel",
  "screens-main.pattern.setupRefused":
    "Korvel n’a pas encore pu configurer Dev et Live. Ils ont d’abord besoin de la structure Korvel.",
  "screens-main.pattern.sendRefused":
    "Korvel n’a rien envoyé vers {name}. Dev et Live ont d’abord besoin de la structure Korvel.",
  "screens-main.pattern.localDataLive":
    "Korvel n’a rien envoyé vers Live : la version de Dev contient un fichier {which} avec les données de cet ordinateur, qui ne sont jamais mises en ligne. Envoyez d’abord la dernière version vers Dev, une fois que votre assistant n’enregistre plus ce fichier.",
  "screens-main.pattern.localData":
    "Korvel n’a rien envoyé vers {name} : cette version contient un fichier {which} avec les données de cet ordinateur, qui ne sont jamais mises en ligne. Demandez à votre assistant de corriger cela.",
  "screens-main.pattern.sendNeedsSetupAgain":
    "Dev et Live ont été configurés avant que cette app conserve des données. Configurez à nouveau Dev et Live pour qu’ils aient un endroit où les conserver.",
  "screens-main.pattern.liveNeedsSetupAgain":
    "Live reprend la version de Dev, et Dev a été configuré avant que cette app conserve des données. Cliquez sur « Configurer à nouveau Dev et Live », envoyez la dernière version vers Dev, puis envoyez-la vers Live.",
  "screens-main.pattern.setUpAgain": "Configurer à nouveau Dev et Live",
  "screens-main.pattern.dataChangesWaiting":
    "Des modifications de la base de données attendent d’être appliquées",
  "screens-main.request.localDataFixDev":
    "Korvel a refusé d’envoyer vers Dev parce que la version contient des fichiers de données locaux ({files}). Les données locales ne sont jamais mises en ligne. En suivant {skill} : cessez d’enregistrer ces fichiers (gardez-les sur le disque, ajoutez-les à .gitignore), enregistrez avec korvel save, exécutez korvel pattern. Ne supprimez et ne modifiez jamais mes données locales. Dites-moi avec des mots simples ce que vous avez fait.",
  "screens-main.request.localDataFixLive":
    "Korvel a refusé d’envoyer vers Live parce que la version de Dev contient des fichiers de données locaux ({files}). Les données locales ne sont jamais mises en ligne. En suivant {skill} : cessez d’enregistrer ces fichiers (gardez-les sur le disque, ajoutez-les à .gitignore), enregistrez avec korvel save, exécutez korvel pattern, puis envoyez la dernière version vers Dev avec korvel promote-dev. Ne supprimez et ne modifiez jamais mes données locales. Dites-moi avec des mots simples ce que vous avez fait.",
  "screens-main.send.step.shape": "Préparation de Railway",
  "screens-main.send.step.send": "Envoi de votre app",
  "screens-main.send.step.build": "Attente de la mise en route",
  "screens-main.send.shapeStep.link": "au moment de relier l’app",
  "screens-main.send.shapeStep.plan": "au moment de vérifier ce qui changerait",
  "screens-main.send.shapeStep.apply": "au moment d’appliquer les changements",
  "screens-main.send.done": "Envoyé vers {name}.",
  "screens-main.send.uploadStopped": "L’envoi vers {name} s’est interrompu avant la fin.",
  "screens-main.send.couldNotSend": "Korvel n’a pas pu envoyer cette version vers {name}.",
  "screens-main.send.needsSetupAgain":
    "Korvel n’a rien envoyé vers {name}. Dev et Live ont été configurés avant que cette app conserve des données. Cliquez sur « Configurer à nouveau Dev et Live » pour qu’ils aient un endroit où les conserver.",
  "screens-main.send.setupChanged":
    "Korvel n’a rien envoyé vers {name}. Dans cette version, quelqu’un a modifié la configuration de Dev et Live, et l’exécuter livrerait votre clé Railway. Configurez à nouveau Dev et Live, lisez le plan, puis envoyez la dernière version vers Dev.",
  "screens-main.send.filesElsewhere":
    "Korvel n’a rien envoyé vers {name} : pour certains fichiers, cette version ne contient qu’une note indiquant où ils se trouvent. Ils manqueraient en ligne : {files}",
  "screens-main.send.noSite": "{name} n’est pas encore configuré.",
  "screens-main.send.placeNotReady":
    "Korvel n’a pas pu envoyer cette version vers {name} — l’envoi précédent n’est pas encore terminé (réponse de Railway : {status}).",
  "screens-main.send.timedOut":
    "Korvel a commencé à envoyer cette version vers {name}, mais a cessé d’attendre la fin de l’envoi. Dernière réponse de Railway : {status}.",
  "screens-main.send.shapeRefused":
    "Korvel n’a rien envoyé vers {name} : le fichier de configuration de cette app retirerait quelque chose de Railway, et un simple clic ne retire jamais rien. Rien n’a changé. Réponse de Railway : {said}",
  "screens-main.send.shapeFailed":
    "Korvel n’a pas pu envoyer cette version vers {name} : la préparation de Railway a échoué {step}. Rien n’a été envoyé.{detail}",
  "screens-main.send.lostTrack":
    "Korvel a commencé à envoyer cette version vers {name}, puis n’a plus pu suivre l’envoi. Il est très probablement encore en cours — regardez à nouveau dans une minute.",
  "screens-main.send.migrationFailed":
    "Korvel a envoyé cette version vers {name}, mais l’étape qui tient les données à jour n’a pas abouti.",
  "screens-main.send.didNotFinish":
    "Korvel a commencé à envoyer cette version vers {name}, mais l’envoi n’a pas abouti (réponse de Railway : {status}).",
  "screens-main.send.unreadable":
    "Korvel a envoyé cette version vers {name}, mais Railway a donné une réponse que Korvel ne reconnaît pas : {status}.",
  "screens-main.send.seedFailed":
    "Korvel a envoyé cette version vers {name}, mais une étape qu’il n’avait pas demandée a échoué.",
  "screens-main.send.devHasNothing":
    "Live ne reprend que la version de Dev, et Dev n’en a pas encore. Envoyez d’abord vers Dev.",
  "screens-main.send.devLastFailed":
    "Le dernier envoi vers Dev n’a pas abouti : Dev ne montre donc pas ce que vous vouliez. Envoyez d’abord à nouveau vers Dev.",
  "screens-main.send.liveHasIt": "Live a déjà la version de Dev.",
  "screens-main.send.nothingSaved":
    "Cette app n’a pas encore de version enregistrée à envoyer vers {name}.",
  "screens-main.send.alreadySending": "Un envoi est déjà en route vers {name}.",
  "screens-main.send.couldNotPrepare":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name}. Rien n’a été envoyé.{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name} : il n’a pas pu enregistrer d’abord vos dernières modifications comme version. Rien n’a été envoyé.",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name} : il n’a pas pu en faire une copie propre. Rien n’a été envoyé.",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name} : il n’a pas pu vérifier si la copie contient des fichiers de données locaux. Rien n’a été envoyé.",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name} : il n’a pas pu lire la configuration Railway de cette version. Rien n’a été envoyé.",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "Korvel n’a pas pu préparer cette version pour l’envoyer vers {name} : il n’a pas pu vérifier si cette app suit la structure Korvel. Rien n’a été envoyé.",
  "screens-main.send.recorded.timedOut":
    "Korvel a cessé d’en attendre la fin (réponse de Railway : {status}).",
  "screens-main.send.recorded.lostTrack":
    "Korvel l’a perdu de vue alors qu’il était encore en cours.",
  "screens-main.send.recorded.migrationFailed":
    "L’étape qui tient les données à jour n’a pas abouti.",
  "screens-main.send.recorded.deployFailed":
    "L’app n’a pas démarré (réponse de Railway : {status}).",
  "screens-main.send.recorded.unreadable":
    "Railway a signalé quelque chose que Korvel ne reconnaît pas ({status}).",
  "screens-main.send.recorded.seedFailed": "Les données d’exemple n’ont pas pu être ajoutées.",
  "screens-main.send.recorded.other": "Votre assistant peut vous dire pourquoi.",
  "screens-main.versions.months": "janv.|févr.|mars|avr.|mai|juin|juil.|août|sept.|oct.|nov.|déc.",
  "screens-main.versions.when.unreadable": "à une date que Korvel n’a pas pu lire",
  "screens-main.versions.when.today": "aujourd’hui à {clock}",
  "screens-main.versions.when.yesterday": "hier à {clock}",
  "screens-main.versions.when.day": "le {day} {month} à {clock}",
  "screens-main.versions.sentByOwner": "{when} · par vous",
  "screens-main.versions.sentByAssistant": "{when} · par votre assistant",
  "screens-main.versions.sameAsComputer": "Même version que cet ordinateur",
  "screens-main.versions.sameAsDev": "Même version que Dev",
  "screens-main.versions.behindComputer": {
    one: "{count} version de retard par rapport à cet ordinateur",
    other: "{count} versions de retard par rapport à cet ordinateur",
  },
  "screens-main.versions.behindDev": {
    one: "{count} version de retard par rapport à Dev",
    other: "{count} versions de retard par rapport à Dev",
  },
  "screens-main.versions.withBehind": {
    one: "{when} · {count} version de retard",
    other: "{when} · {count} versions de retard",
  },
  "screens-main.versions.unsavedNote": {
    one: "Vos modifications non enregistrées dans {count} fichier sont d’abord enregistrées comme version, puis envoyées.",
    other:
      "Vos modifications non enregistrées dans {count} fichiers sont d’abord enregistrées comme version, puis envoyées.",
  },
  "screens-main.versions.liveRoad.label": "Envoyer la version de Dev vers Live",
  "screens-main.versions.liveRoad.note": "Envoie « {subject} » — exactement ce qu’a Dev.",
  "screens-main.versions.liveRoad.devLastFailed":
    "Le dernier envoi vers Dev n’a pas abouti. Envoyez d’abord à nouveau vers Dev — Live ne reprend qu’une version qui fonctionne vraiment sur Dev.",
  "screens-main.versions.liveRoad.liveHasIt": "Live a déjà ce qu’a Dev.",
  "screens-main.versions.working.sending": "Envoi",
  "screens-main.versions.working.startedByOwner": "envoi lancé par vous",
  "screens-main.versions.working.startedByAssistant": "envoi lancé par votre assistant",
  "screens-main.versions.working.subjectStartedByOwner": "envoi de « {subject} », lancé par vous",
  "screens-main.versions.working.subjectStartedByAssistant":
    "envoi de « {subject} », lancé par votre assistant",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "Cet ordinateur",
  "screens-main.versions.byYou": "Vous",
  "screens-main.versions.byAssistant": "Votre assistant",
  "screens-main.versions.result.sent": "Envoyé",
  "screens-main.versions.result.didNotFinish": "N’a pas abouti",
  "screens-main.versions.result.didNotFinishBecause": "N’a pas abouti : {why}",
  "screens-main.versions.noWhy": "Korvel n’a pas noté pourquoi.",
  "screens-main.card.working.queued": "en file d’attente, sur le point de commencer",
  "screens-main.card.working.initializing": "en préparation",
  "screens-main.card.working.building": "en cours d’assemblage",
  "screens-main.card.working.goingOut": "en cours de mise en ligne",
  "screens-main.card.working.other": "en cours",
  "screens-main.card.failed.failed": "le dernier envoi n’a pas abouti",
  "screens-main.card.failed.crashed": "le dernier envoi s’est arrêté de lui-même en cours de route",
  "screens-main.card.who.local": "vous uniquement",
  "screens-main.card.who.dev": "qui vous aide",
  "screens-main.card.who.live": "vos clients",
  "screens-main.card.notWiredYet": "Korvel ne peut pas encore le vérifier.",
  "screens-main.card.chip.appRunning": "App démarrée",
  "screens-main.card.chip.appUp": "App en ligne",
  "screens-main.card.chip.appStopped": "App arrêtée",
  "screens-main.card.chip.noApp": "Pas encore d’app",
  "screens-main.card.chip.appAsleep": "App en veille",
  "screens-main.card.chip.appLook": "App : à vérifier",
  "screens-main.card.chip.bookingsHere": "Données présentes",
  "screens-main.card.chip.noBookings": "Pas encore de données",
  "screens-main.card.chip.bookingsAsleep": "Données en veille",
  "screens-main.card.chip.bookingsLook": "Données : à vérifier",
  "screens-main.card.dot.appRunning": "L’app fonctionne",
  "screens-main.card.dot.appNotRunning": "L’app est à l’arrêt en ce moment",
  "screens-main.card.dot.localBookings": "Les données sont ici, dans un fichier de cet ordinateur",
  "screens-main.card.dot.runningNow": "Fonctionne en ce moment",
  "screens-main.card.dot.notRunningNow": "À l’arrêt en ce moment",
  "screens-main.card.dot.appLive": "L’app est en ligne",
  "screens-main.card.dot.noApp": "Pas encore d’app ici",
  "screens-main.card.dot.noBookings": "Pas encore de données ici",
  "screens-main.card.dot.bookingsAsleep":
    "Les données sont en veille. C’est le cas des comptes gratuits après une semaine sans utilisation ; rien n’est perdu.",
  "screens-main.card.dot.bookingsThere": "Les données sont là, et Korvel peut les lire",
  "screens-main.card.dot.working": "Korvel prépare encore cet emplacement — {what}",
  "screens-main.card.dot.couldNotCheckBookings":
    "Korvel n’a pas pu vérifier les données ici : {why}",
  "screens-main.card.dot.railwayWaiting":
    "Railway attend une action de votre part avant de continuer",
  "screens-main.card.dot.gone": "Il n’y a plus rien ici",
  "screens-main.card.dot.neverSent": "Créé et prêt, mais rien n’a encore été envoyé ici",
  "screens-main.card.dot.asleep":
    "En veille — c’est le cas des comptes gratuits après une semaine sans utilisation",
  "screens-main.card.dot.waiting": "Attend une action de votre part avant de continuer",
  "screens-main.card.dot.couldNotCheckPlace": "Korvel n’a pas pu vérifier cet emplacement : {why}",
  "screens-main.card.dot.stillOnItsWay": "Encore en route — {what}",
  "screens-main.card.dot.up": "En ligne et accessible",
  "screens-main.card.dot.nothingYet": "Rien ici pour l’instant",
  "screens-main.card.line.runningNow": "fonctionne en ce moment",
  "screens-main.card.line.notRunning": "à l’arrêt en ce moment",
  "screens-main.card.note.asleep": "en veille",
  "screens-main.card.note.working": "encore en route",
  "screens-main.card.note.failed": "n’a pas abouti",
  "screens-main.card.note.waiting": "attend une action de votre part",
  "screens-main.card.sent": "envoyée {when}",
  "screens-main.card.sentWithNote": "envoyée {when} · {note}",
  "screens-main.card.open": "Ouvrir",
  "screens-main.card.wake": "Réveiller",
  "screens-main.card.open.notRunning": "Votre app est à l’arrêt en ce moment.",
  "screens-main.card.open.neverSent":
    "Rien n’a encore été envoyé vers {name} — envoyez-y d’abord une version, et vous pourrez l’ouvrir.",
  "screens-main.card.open.noAddress":
    "Korvel ne connaît pas l’adresse de {name}, et préfère ne pas la deviner.",
  "screens-main.card.open.cannotWake": "Korvel ne peut pas encore réveiller {name}.",
  "screens-main.card.couldNotCheck": "Korvel n’a pas pu vérifier {name} : {why}",
  "screens-main.card.open.working": "Korvel prépare encore {name}.",
  "screens-main.card.open.failed": "Rien n’est ouvert sur {name} — {why}.",
  "screens-main.card.open.waiting":
    "Railway attend une action de votre part avant que {name} puisse continuer.",
  "screens-main.card.open.thereNoAddress":
    "Quelque chose a été envoyé vers {name}, mais Korvel n’a pas son adresse, et préfère ne pas la deviner.",
  "screens-main.card.open.nothingSent": "Rien n’a encore été envoyé vers {name}.",
  "screens-main.card.arrow.notSetUp": "pas configuré",
  "screens-main.card.arrow.unknown": "vérification de ce qui a changé",
  "screens-main.card.arrow.upToDate": "à jour",
  "screens-main.card.arrow.behind": "{count} de retard",
  "screens-main.card.arrow.failed": "le dernier envoi n’a pas abouti ({which})",
  "screens-main.card.sendTo": "Envoyer vers {name}",
  "screens-main.card.send.working":
    "Korvel envoie déjà vers {name} — état donné par Railway : {what}.",
  "screens-main.card.send.waiting":
    "Railway demande votre attention avant que {name} puisse continuer.",
  "screens-main.card.send.sending": "Korvel envoie déjà vers {name}.",
  "screens-main.card.review.title": "Prêt à envoyer vers {name}",
  "screens-main.card.review.summary": {
    one: "{count} élément conservé",
    other: "{count} éléments conservés",
  },
  "screens-main.card.review.summaryWaiting": {
    one: "{count} élément conservé · en attente du réveil de {name}",
    other: "{count} éléments conservés · en attente du réveil de {name}",
  },
  "screens-main.card.review.held":
    "{name} s’est mis en veille après une semaine sans utilisation — c’est le cas des comptes gratuits, et vos données sont toujours là. Le réveil prend environ une minute, puis l’envoi pourra se faire.",
  "screens-main.card.review.nothingWhileAsleep": "Rien à afficher pendant que {name} est en veille",
  "screens-main.card.review.whyUnknown":
    "Pour le savoir, Korvel demande à {name} ce qu’il a déjà, et c’est impossible pendant sa veille. Il vérifie dès le réveil, et vous montre le résultat avant tout envoi. Les données déjà là restent telles quelles, et leur modification passe en premier : si elle échoue, l’app n’est pas envoyée.",
  "screens-main.card.review.nothingToChange": "rien à modifier dans les données",
  "screens-main.card.log.open": "Lire le journal de Railway",
  "screens-main.card.log.title": "Ce que Railway a écrit sur {name}",
  "screens-main.card.log.empty": "Railway n’a encore rien écrit à ce sujet.",
  "screens-main.card.liveStoreLimit":
    "Live fonctionne en plus de Dev, pas à sa place : les deux continuent donc de coûter. Les 5 $ par mois en couvrent une partie, et le reste s’ajoute à la facture.",
  "screens-main.setup.status.cliMissing":
    "Korvel n’a pas encore trouvé l’outil en ligne de commande de Railway sur cet ordinateur. Il faut l’installer une fois avant de configurer Dev ou Live.",
  "screens-main.setup.cliUnknown":
    "Korvel n’a pas pu savoir si l’outil en ligne de commande de Railway est installé sur cet ordinateur.",
  "screens-main.setup.cliMissing":
    "Korvel n’a pas trouvé l’outil en ligne de commande de Railway sur cet ordinateur.",
  "screens-main.setup.notConnected": "Railway n’est pas encore connecté.",
  "screens-main.setup.plainly.oldNode":
    "Korvel n’a pas pu configurer Dev et Live : la version de Node de cet ordinateur est trop ancienne pour lire le fichier dont Railway a besoin. Korvel garde pour cela sa propre version, plus récente — elle ne semble pas encore installée.",
  "screens-main.setup.plainly.noPackage":
    "Korvel n’a pas pu configurer Dev et Live : le fichier qu’il a écrit a besoin d’un composant que cet ordinateur n’a pas encore, et l’installation n’a pas fonctionné. Vérifiez que cet ordinateur a accès à Internet, puis réessayez.",
  "screens-main.setup.plainly.wrongKey":
    "La clé connectée ici n’a pas accès à cette app sur Railway — ce n’est probablement pas celle qui l’a configurée. Korvel l’a déconnectée : vous pouvez connecter la bonne et réessayer.",
  "screens-main.setup.noStartScript":
    "Korvel n’a pas trouvé de quoi démarrer cette app. Ajoutez-lui un script de démarrage, puis réessayez.",
  "screens-main.setup.noWorkspace":
    "Votre compte Railway n’appartient à aucun espace de travail que Korvel puisse utiliser.",
  "screens-main.setup.manyWorkspaces":
    "Votre compte Railway appartient à plusieurs espaces de travail, et Korvel ne sait pas encore lequel utiliser.",
  "screens-main.setup.couldNotFinish":
    "Korvel n’a pas pu finir de configurer Dev et Live ({step}) : {detail}",
  "screens-main.setup.done.devAddress": "L’adresse de Dev est {address}",
  "screens-main.setup.done.devNoAddress": "Korvel n’a pas pu obtenir d’adresse pour Dev",
  "screens-main.setup.done.liveAddress": "l’adresse de Live est {address}",
  "screens-main.setup.done.liveNoAddress": "Korvel n’a pas pu obtenir d’adresse pour Live",
  "screens-main.setup.done":
    "Dev et Live existent maintenant sur Railway. {dev}, et {live}. Rien n’y a encore été envoyé.",
  "screens-main.setup.step.connection": "Vérification de votre clé Railway",
  "screens-main.setup.step.scripts":
    "Lecture de la façon dont l’app démarre et tient ses données à jour",
  "screens-main.setup.step.writeIacFile": "Écriture du fichier de configuration que l’app gardera",
  "screens-main.setup.step.installPackage": "Installation de ce dont ce fichier a besoin",
  "screens-main.setup.step.projectCreate": "Création du projet Railway",
  "screens-main.setup.step.linkLive": "Rattachement de Live à ce projet",
  "screens-main.setup.step.configApplyLive": "Configuration de Live",
  "screens-main.setup.step.environmentNew": "Création de Dev",
  "screens-main.setup.step.linkDev": "Rattachement de Dev à ce projet",
  "screens-main.setup.step.configApplyDev": "Configuration de Dev",
  "screens-main.setup.step.findPlaces": "Recherche de Dev et Live",
  "screens-main.setup.step.services": "Recherche de l’app dans les deux",
  "screens-main.setup.step.domainLive": "Création de l’adresse de Live",
  "screens-main.setup.step.domainDev": "Création de l’adresse de Dev",
  "screens-main.setup.step.dataAddressDev": "Accès de Korvel aux données de Dev",
  "screens-main.setup.planNotSafe":
    "Le plan de Railway indique que quelque chose serait retiré, ou Korvel n’a pas pu le lire clairement. Korvel ne permet jamais cela — cliquer sur « Continuer — tout configurer » serait refusé — mais lisez ce que Railway a dit ci-dessous avant d’aller plus loin.",
  "screens-main.setup.placesRemain":
    "Dev et Live existent déjà pour cette app — rien n’est perdu. Connectez la clé qui les a créés, et ils reviennent aussitôt.",
  "screens-main.setup.unreachable":
    "Korvel a noté un projet Railway pour cette app, et ne le trouve plus. Soit cette clé ne peut pas le voir, soit le projet lui-même n’existe plus sur Railway — Railway donne la même réponse dans les deux cas, et Korvel ne peut pas les distinguer seul.",
  "screens-main.setup.unreachableAccount":
    "Korvel a noté un projet Railway pour cette app, et ne le trouve plus. Soit cette clé ne peut pas le voir, soit le projet lui-même n’existe plus sur Railway — Railway donne la même réponse dans les deux cas, et Korvel ne peut pas les distinguer seul. D’après Railway, cette clé appartient à {account}. Si ce n’est pas le compte avec lequel cette app a été configurée, la cause est sans doute là ; si c’est bien lui, c’est sans doute le projet lui-même qui n’existe plus.",
  "screens-main.setup.againExplainer":
    "Configurer à nouveau crée un tout nouveau projet Railway pour cette app, comme la première fois. Ce qui est déjà noté reste exactement tel quel tant que ce n’est pas terminé.",
  "screens-main.setup.stage.ready": "Préparation",
  "screens-main.setup.stage.making": "Création de Dev et Live",
  "screens-main.setup.stage.addresses": "Création de leurs adresses",
  "screens-main.setup.headline.stopped": "Arrêté",
  "screens-main.setup.headline.done": "Terminé",
  "screens-main.setup.headline.starting": "Démarrage…",
  "screens-main.setup.headline.step": "Étape {step} sur {total}",
  "screens-main.setup.stageCount": "{done} sur {total}",
  "screens-main.home.setupTitle": "Préparation",
  "screens-main.home.couldNotDoThatNoWhy":
    "Korvel n’a pas pu le faire, et n’a pas pu dire pourquoi.",
  "screens-main.home.couldNotDoThat": "Korvel n’a pas pu le faire. {message}",
  "screens-main.home.door.existing": "Korvel lit ce qui se trouve ici",
  "screens-main.home.door.new": "Demandez à votre assistant de créer le premier écran",
  "screens-main.home.openYourAppAt": "Ouvrir votre app à l’adresse {address}",
  "screens-main.home.openAddress": "Ouvrir {address}",
  "screens-main.home.openIt": "Ouvrir",
  "screens-main.home.useADifferentPort": "Utiliser un autre port",
  "screens-main.home.purpose.asked":
    "C’est demandé. Cette étape se coche toute seule dès que votre assistant l’a noté.",
  "screens-main.home.purpose.couldNotReach":
    "Korvel n’a pas pu joindre votre assistant : {message}",
  "screens-main.home.purpose.ask": "Demander à votre assistant",
  "screens-main.home.purpose.startFirst": "Démarrez d’abord votre assistant, à droite.",
  "screens-main.home.checklist.show": "Afficher",
  "screens-main.home.checklist.hide": "Masquer",
  "screens-main.home.checklist.title": "Votre app, étape par étape",
  "screens-main.home.install.settingUp": "Installation…",
  "screens-main.home.install.short": "Installer",
  "screens-main.home.install.working":
    "Installation des composants de cette app. Cela prend quelques minutes.",
  "screens-main.home.install.label": "Installer les composants de l’app",
  "screens-main.oti.who.local": "Vous uniquement",
  "screens-main.oti.who.dev": "Qui vous aide",
  "screens-main.oti.who.live": "Vos clients",
  "screens-main.oti.buttonName": "{label} {name}",
  "screens-main.oti.history.title": "Historique des envois",
  "screens-main.oti.history.about":
    "Tous les envois, du plus récent au plus ancien. Ils sont conservés dans le dossier .korvel de ce projet, où votre assistant les lit aussi.",
  "screens-main.oti.history.when": "Quand",
  "screens-main.oti.history.sent": "Envoi",
  "screens-main.oti.history.version": "Version",
  "screens-main.oti.history.by": "Par",
  "screens-main.oti.history.result": "Résultat",
  "screens-main.oti.notNow": "Pas maintenant",
  "screens-main.oti.review.seeWhat": "Voir ce qui part",
  "screens-main.oti.review.appKept": "L’app — ce que vous avez conservé",
  "screens-main.oti.review.bookingsUnchecked": "Les données — pas encore vérifiées",
  "screens-main.oti.review.bookingsWillRun": "Les données — ce qui sera exécuté",
  "screens-main.oti.noAnswer": "Korvel a attendu Railway et n’a pas eu de réponse.",
  "screens-main.oti.stepState.pending": "pas encore commencé",
  "screens-main.oti.stepState.active": "en cours",
  "screens-main.oti.stepState.done": "terminé",
  "screens-main.oti.stepState.failed": "échec",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "Korvel n’a pas pu configurer Dev et Live.",
  "screens-main.oti.couldNotFinishSetUp": "Korvel n’a pas pu finir de configurer Dev et Live.",
  "screens-main.oti.assistantSent": "{done} C’est votre assistant qui a envoyé cette version.",
  "screens-main.oti.assistantSendFailed": "L’envoi de votre assistant vers {name} n’a pas abouti.",
  "screens-main.oti.assistantSendFailedBecause":
    "L’envoi de votre assistant vers {name} n’a pas abouti : {why}",
  "screens-main.oti.plan.title": "Ce que Railway créerait",
  "screens-main.oti.plan.checking": "Vérification de ce que Railway créerait…",
  "screens-main.oti.plan.couldNotCheck": "Korvel n’a pas pu vérifier ce que Railway créerait.",
  "screens-main.oti.plan.haveRead": "J’ai lu ce que Railway a dit ci-dessus.",
  "screens-main.oti.plan.continue": "Continuer — tout configurer",
  "screens-main.oti.working": "En cours…",
  "screens-main.oti.trySetUpAgain": "Réessayer la configuration",
  "screens-main.oti.tryAgain": "Réessayer",
  "screens-main.oti.title": "Sur Internet",
  "screens-main.oti.leftToRight": "Votre app avance de gauche à droite.",
  "screens-main.oti.connect": "Connecter Railway",
  "screens-main.oti.checkingConnected": "Vérification de la connexion à Railway…",
  "screens-main.oti.connectedNothingMade":
    "Railway est connecté. Rien n’a encore été créé pour cette app.",
  "screens-main.oti.connectedHalfMade":
    "Railway est connecté. La création de Dev et Live pour cette app a commencé, mais n’est pas terminée. Korvel reprend là où il s’est arrêté.",
  "screens-main.oti.checkingReady": "Korvel vérifie si cette app est prête pour Dev et Live…",
  "screens-main.oti.setUp": "Configurer Dev et Live",
  "screens-main.oti.checkingPlaces": "Vérification de Dev et Live…",
  "screens-main.oti.setUpAgain": "Configurer à nouveau",
  "screens-main.oti.copied": "Copié.",
  "screens-main.oti.couldNotCopy":
    "Korvel n’a pas pu copier l’adresse. Vous pouvez la sélectionner ci-dessus et la copier vous-même.",
  "screens-main.oti.copy": "Copier",
  "screens-main.oti.visit": "Ouvrir",
});
