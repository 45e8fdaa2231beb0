/**
 * Holds the English wording for starting, sharing, setting up and sending an app, as flat keys
 * whose braces are filled by name and whose one/other pairs follow {count}. Many entries are
 * fragments built into larger ones, so their case and punctuation must suit the host:
 * shapeStep.link lands in shapeFailed as "while pointing at it", and setup.done joins a {dev} and
 * a {live} clause. Where {detail} directly follows a full stop, the filled text must bring its own
 * leading space or be empty. The months entry is one string split by bars, so its twelve names
 * must stay in calendar order.
 */
export const en = {
  "screens-main.start.refused":
    "Something is already answering on port {port}, the port Korvel keeps for this app, so Korvel started nothing. Korvel cannot tell whether it is your app.",
  "screens-main.start.movedNowhere":
    "Korvel could not find a free port for this app to answer on, so it has kept the port it already had.",
  "screens-main.start.moved":
    "Korvel has moved this app to a port of its own: {port}. Your app gets it when it starts.",
  "screens-main.internet.aTemporaryLink": "A temporary link",
  "screens-main.internet.temporaryMark.label": "ends when Korvel closes",
  "screens-main.internet.temporaryMark.says":
    "A temporary link is for showing somebody your work right now. It stops working the moment you close Korvel, and you get a different one each time.",
  "screens-main.internet.deployingMark.label": "also called deploying",
  "screens-main.internet.deployingMark.says":
    "Other tools call this deploying. It is the same thing Korvel calls putting your app on the internet: sending what is in your folder to Railway, so that anyone with the address can open it.",
  "screens-main.internet.anyoneCanOpenIt":
    "Anyone with this link can open your app, and they do not need a password.",
  "screens-main.internet.onlyYouKnow":
    "Korvel cannot see what is inside your app, so only you can decide whether other people should see it.",
  "screens-main.internet.share.startFirst":
    "Start your app first — the link opens it while it runs on this computer.",
  "screens-main.internet.share.noLink.title": "Share a temporary link",
  "screens-main.internet.share.noLink.body":
    "Korvel can give your app a temporary link other people can open. You get a different one every time, and it ends when you close Korvel.",
  "screens-main.internet.share.noLink.action": "Make a temporary link",
  "screens-main.internet.share.gettingReady.title": "Getting ready to make your temporary link",
  "screens-main.internet.share.gettingReady.body":
    "Korvel is fetching the small piece it needs for this. It happens once, and then never again.",
  "screens-main.internet.share.makingLink.title": "Making your temporary link",
  "screens-main.internet.share.makingLink.body":
    "Korvel has asked for your temporary link and is waiting for the address to come back. This takes a few seconds.",
  "screens-main.internet.share.makingLink.action": "Stop making the temporary link",
  "screens-main.internet.share.live.title": "Your temporary link is live",
  "screens-main.internet.share.live.body":
    "Anyone you send this to can open your app until you stop sharing or close Korvel. Give it a few seconds to start working the first time.",
  "screens-main.internet.share.live.action": "Stop sharing this temporary link",
  "screens-main.internet.share.couldNotJoinUp.title": "Your temporary link never started working",
  "screens-main.internet.share.couldNotJoinUp.body":
    "An address came back, but it was never joined up to your app, so opening it would have shown an error page rather than your app. Korvel has not given you the address, because sending it to somebody would have wasted their time. This one goes wrong now and then, and making another almost always works.",
  "screens-main.internet.share.couldNotJoinUp.action": "Try making a temporary link again",
  "screens-main.internet.share.nothingGettingThrough.title":
    "Somebody opened your temporary link and your app did not answer",
  "screens-main.internet.share.nothingGettingThrough.body":
    "The link itself was working and a request reached this computer, but your app did not answer it, so whoever opened the link saw an error page. Korvel ended the link rather than leave it doing that to the next person. Check your app is still running here, then make another.",
  "screens-main.internet.share.nothingGettingThrough.action": "Make a new temporary link",
  "screens-main.internet.share.nothingToShare.title": "There is nothing to share yet",
  "screens-main.internet.share.nothingToShare.body":
    "Your app is not running on this computer, so a temporary link would have nothing to open. Start your app first, then come back.",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "Your temporary link ended when your app stopped",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "Your app stopped answering on this computer, so the link had nothing left to open. Korvel ended it rather than leave people looking at a page saying it is broken.",
  "screens-main.internet.share.stoppedWithTheApp.action": "Make a new temporary link",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "Your temporary link ended when your app moved",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    'You chose "Use a different port", so your app answers somewhere else on this computer now. The temporary link was pointing at the old one. A new one will point at the right place.',
  "screens-main.internet.share.stoppedTheNumberMoved.action": "Make a new temporary link",
  "screens-main.internet.share.couldNotMakeOne.title": "Korvel could not make your temporary link",
  "screens-main.internet.share.couldNotMakeOne.body":
    "Nothing was shared, and nothing on this computer has changed. What came back is below.",
  "screens-main.internet.share.couldNotMakeOne.action": "Try making a temporary link again",
  "screens-main.internet.share.couldNotGetReady.title":
    "Korvel could not fetch what it needs for temporary links",
  "screens-main.internet.share.couldNotGetReady.body":
    "Nothing was shared, and the rest of Korvel is unaffected. What came back is below.",
  "screens-main.internet.share.couldNotGetReady.action": "Try making a temporary link again",
  "screens-main.internet.live.short": "Sharing",
  "screens-main.internet.live.announced":
    "Sharing a temporary link. Anyone with it can open your app right now.",
  "screens-main.pattern.heading": "Dev and Live need the Korvel pattern",
  "screens-main.pattern.setupRefused":
    "Korvel could not set this up yet. Dev and Live need the Korvel pattern first.",
  "screens-main.pattern.sendRefused":
    "Korvel did not send this to {name}. Dev and Live need the Korvel pattern first.",
  "screens-main.pattern.localDataLive":
    "Korvel did not send this to Live: the version Dev has carries a file that holds this computer’s own information {which}, and that never goes online. Send the latest version to Dev first, once your assistant has stopped saving that file.",
  "screens-main.pattern.localData":
    "Korvel did not send this to {name}: this version carries a file that holds this computer’s own information {which}, and that never goes online. Ask your assistant to fix it.",
  "screens-main.pattern.sendNeedsSetupAgain":
    "Dev and Live were set up before this app kept information. Set Dev and Live up again so they get somewhere to keep it.",
  "screens-main.pattern.liveNeedsSetupAgain":
    "Live takes the version Dev runs, and Dev was set up before this app kept information. Set Dev and Live up again, send the latest version to Dev, then send it to Live.",
  "screens-main.pattern.setUpAgain": "Set Dev and Live up again",
  "screens-main.pattern.dataChangesWaiting": "Changes to its data are waiting to be applied",
  "screens-main.request.localDataFixDev":
    "Korvel refused to send to Dev because the version holds local data files ({files}). Local data never goes online. Following {skill}: stop saving those files (keep them on disk, list them in .gitignore), save with korvel save, run korvel pattern. Never delete or change my local data. Tell me in plain words what you did.",
  "screens-main.request.localDataFixLive":
    "Korvel refused to send to Live because the version Dev runs holds local data files ({files}). Local data never goes online. Following {skill}: stop saving those files (keep them on disk, list them in .gitignore), save with korvel save, run korvel pattern, then send the latest version to Dev with korvel promote-dev. Never delete or change my local data. Tell me in plain words what you did.",
  "screens-main.send.step.shape": "Getting Railway ready",
  "screens-main.send.step.send": "Sending your app",
  "screens-main.send.step.build": "Waiting for it to come up",
  "screens-main.send.shapeStep.link": "pointing at it",
  "screens-main.send.shapeStep.plan": "checking what would change",
  "screens-main.send.shapeStep.apply": "making the change",
  "screens-main.send.done": "Sent to {name}.",
  "screens-main.send.uploadStopped": "The upload to {name} stopped before it finished.",
  "screens-main.send.couldNotSend": "Korvel could not send this to {name}.",
  "screens-main.send.needsSetupAgain":
    "Korvel did not send this to {name}. Dev and Live were set up before this app kept information. Set Dev and Live up again so they get somewhere to keep it.",
  "screens-main.send.setupChanged":
    "Korvel did not send this to {name}. In this version somebody has changed how Dev and Live are set up, and running that would hand over your key for Railway. Set Dev and Live up again, read the plan, then send the latest version to Dev.",
  "screens-main.send.filesElsewhere":
    "Korvel did not send this to {name}: this version holds only a note of where some of its files are kept, so they would be missing online: {files}",
  "screens-main.send.noSite": "{name} is not set up yet.",
  "screens-main.send.placeNotReady":
    "Korvel could not send this to {name} — the last time Korvel sent something there has not finished yet (Railway said: {status}).",
  "screens-main.send.timedOut":
    "Korvel sent this to {name} and gave up waiting for it to finish. Railway last said: {status}.",
  "screens-main.send.shapeRefused":
    "Korvel did not send this to {name}: this app's setup file would remove something from Railway, and a single press never removes anything. Nothing was changed. Railway said: {said}",
  "screens-main.send.shapeFailed":
    "Korvel did not send this to {name}: it could not get Railway ready first, while {step}. Nothing was sent.{detail}",
  "screens-main.send.lostTrack":
    "Korvel sent this to {name}, and then could not check on it. It is most likely still going — look again in a minute.",
  "screens-main.send.migrationFailed":
    "Korvel sent this to {name}, but the step that keeps its data up to date did not finish.",
  "screens-main.send.didNotFinish":
    "Korvel sent this to {name}, but it did not finish (Railway said: {status}).",
  "screens-main.send.unreadable":
    "Korvel sent this to {name}, but Railway said something back Korvel does not recognise: {status}.",
  "screens-main.send.seedFailed":
    "Korvel sent this to {name}, but a step it never asked for failed.",
  "screens-main.send.devHasNothing":
    "Live only takes the version Dev has, and Dev has none yet. Send to Dev first.",
  "screens-main.send.devLastFailed":
    "The last send to Dev did not finish, so Dev is not showing what you meant it to. Send to Dev again first.",
  "screens-main.send.liveHasIt": "Live already has the version Dev has.",
  "screens-main.send.nothingSaved": "There is no saved version of this app to send to {name} yet.",
  "screens-main.send.alreadySending": "Something is already on its way to {name}.",
  "screens-main.send.couldNotPrepare":
    "Korvel could not get this version ready to send to {name}. Nothing was sent.{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "Korvel could not get this version ready to send to {name}: it could not save your unsaved changes as a version first. Nothing was sent.",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "Korvel could not get this version ready to send to {name}: it could not make a clean copy of it. Nothing was sent.",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "Korvel could not get this version ready to send to {name}: it could not check the copy for local data files. Nothing was sent.",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "Korvel could not get this version ready to send to {name}: it could not read this version's Railway setup. Nothing was sent.",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "Korvel could not get this version ready to send to {name}: it could not check whether this app follows the Korvel pattern. Nothing was sent.",
  "screens-main.send.recorded.timedOut":
    "Korvel stopped waiting for it to finish (Railway said {status}).",
  "screens-main.send.recorded.lostTrack": "Korvel lost sight of it while it was still going.",
  "screens-main.send.recorded.migrationFailed":
    "The step that keeps its information up to date did not finish.",
  "screens-main.send.recorded.deployFailed": "It did not start (Railway said {status}).",
  "screens-main.send.recorded.unreadable":
    "Railway reported something Korvel does not recognise ({status}).",
  "screens-main.send.recorded.seedFailed": "Its sample information could not be added.",
  "screens-main.send.recorded.other": "Your assistant can tell you why.",
  "screens-main.versions.months": "Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec",
  "screens-main.versions.when.unreadable": "at a time Korvel could not read",
  "screens-main.versions.when.today": "today, {clock}",
  "screens-main.versions.when.yesterday": "yesterday, {clock}",
  "screens-main.versions.when.day": "{day} {month}, {clock}",
  "screens-main.versions.sentByOwner": "{when} · by you",
  "screens-main.versions.sentByAssistant": "{when} · by your assistant",
  "screens-main.versions.sameAsComputer": "Same version as this computer",
  "screens-main.versions.sameAsDev": "Same version as Dev",
  "screens-main.versions.behindComputer": {
    one: "{count} version behind this computer",
    other: "{count} versions behind this computer",
  },
  "screens-main.versions.behindDev": {
    one: "{count} version behind Dev",
    other: "{count} versions behind Dev",
  },
  "screens-main.versions.withBehind": {
    one: "{when} · {count} version behind",
    other: "{when} · {count} versions behind",
  },
  "screens-main.versions.unsavedNote": {
    one: "Your unsaved changes in {count} file are saved as a version first, then sent.",
    other: "Your unsaved changes in {count} files are saved as a version first, then sent.",
  },
  "screens-main.versions.liveRoad.label": "Send Dev's version to Live",
  "screens-main.versions.liveRoad.note": "Sends “{subject}” — exactly what Dev has.",
  "screens-main.versions.liveRoad.devLastFailed":
    "Dev's last send did not finish. Send to Dev again first — Live only takes a version Dev is really running.",
  "screens-main.versions.liveRoad.liveHasIt": "Live already has what Dev has.",
  "screens-main.versions.working.sending": "Sending",
  "screens-main.versions.working.startedByOwner": "sending, started by you",
  "screens-main.versions.working.startedByAssistant": "sending, started by your assistant",
  "screens-main.versions.working.subjectStartedByOwner": "sending “{subject}”, started by you",
  "screens-main.versions.working.subjectStartedByAssistant":
    "sending “{subject}”, started by your assistant",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "This computer",
  "screens-main.versions.byYou": "You",
  "screens-main.versions.byAssistant": "Your assistant",
  "screens-main.versions.result.sent": "Sent",
  "screens-main.versions.result.didNotFinish": "Did not finish",
  "screens-main.versions.result.didNotFinishBecause": "Did not finish: {why}",
  "screens-main.versions.noWhy": "Korvel did not write down why.",
  "screens-main.card.working.queued": "lined up and about to start",
  "screens-main.card.working.initializing": "getting set up",
  "screens-main.card.working.building": "putting the pieces together",
  "screens-main.card.working.goingOut": "on its way out",
  "screens-main.card.working.other": "in progress",
  "screens-main.card.failed.failed": "the last one did not finish",
  "screens-main.card.failed.crashed": "the last one stopped on its own partway through",
  "screens-main.card.who.local": "only you",
  "screens-main.card.who.dev": "people helping you",
  "screens-main.card.who.live": "your customers",
  "screens-main.card.notWiredYet": "Korvel cannot check this yet.",
  "screens-main.card.chip.appRunning": "App running",
  "screens-main.card.chip.appUp": "App up",
  "screens-main.card.chip.appStopped": "App stopped",
  "screens-main.card.chip.noApp": "No app yet",
  "screens-main.card.chip.appAsleep": "App asleep",
  "screens-main.card.chip.appLook": "App: look closer",
  "screens-main.card.chip.bookingsHere": "Bookings here",
  "screens-main.card.chip.noBookings": "No bookings yet",
  "screens-main.card.chip.bookingsAsleep": "Bookings asleep",
  "screens-main.card.chip.bookingsLook": "Bookings: look closer",
  "screens-main.card.dot.appRunning": "The app is running",
  "screens-main.card.dot.appNotRunning": "The app is not running right now",
  "screens-main.card.dot.localBookings": "The bookings are here, in a file on this computer",
  "screens-main.card.dot.runningNow": "Running now",
  "screens-main.card.dot.notRunningNow": "Not running right now",
  "screens-main.card.dot.appLive": "The app is live",
  "screens-main.card.dot.noApp": "No app here yet",
  "screens-main.card.dot.noBookings": "No bookings here yet",
  "screens-main.card.dot.bookingsAsleep":
    "The bookings are asleep. Free accounts rest after a week unused; nothing is lost.",
  "screens-main.card.dot.bookingsThere": "The bookings are here, and Korvel can read them",
  "screens-main.card.dot.working": "Korvel is still getting this ready — {what}",
  "screens-main.card.dot.couldNotCheckBookings": "Korvel could not check the bookings here: {why}",
  "screens-main.card.dot.railwayWaiting":
    "Railway is waiting on you before this can go any further",
  "screens-main.card.dot.gone": "There is nothing here any more",
  "screens-main.card.dot.neverSent": "Made and ready, with nothing sent here yet",
  "screens-main.card.dot.asleep": "Asleep — free accounts rest after a week unused",
  "screens-main.card.dot.waiting": "Waiting on you before this can go any further",
  "screens-main.card.dot.couldNotCheckPlace": "Korvel could not check this place: {why}",
  "screens-main.card.dot.stillOnItsWay": "Still on its way — {what}",
  "screens-main.card.dot.up": "Up and reachable",
  "screens-main.card.dot.nothingYet": "Nothing here yet",
  "screens-main.card.line.runningNow": "running now",
  "screens-main.card.line.notRunning": "not running right now",
  "screens-main.card.note.asleep": "asleep now",
  "screens-main.card.note.working": "still on its way",
  "screens-main.card.note.failed": "did not finish",
  "screens-main.card.note.waiting": "waiting on you",
  "screens-main.card.sent": "sent {when}",
  "screens-main.card.sentWithNote": "sent {when} · {note}",
  "screens-main.card.open": "Open",
  "screens-main.card.wake": "Wake it up",
  "screens-main.card.open.notRunning": "Korvel is not running your app right now.",
  "screens-main.card.open.neverSent":
    "Nothing has been sent to {name} yet — send to {name} first, then you can open it.",
  "screens-main.card.open.noAddress":
    "Korvel does not know {name}'s address, and will not guess at it.",
  "screens-main.card.open.cannotWake": "Korvel cannot wake {name} up yet.",
  "screens-main.card.couldNotCheck": "Korvel could not check {name}: {why}",
  "screens-main.card.open.working": "Korvel is still getting {name} ready.",
  "screens-main.card.open.failed": "Nothing is open at {name} — {why}.",
  "screens-main.card.open.waiting": "Something on Railway needs you before {name} can continue.",
  "screens-main.card.open.thereNoAddress":
    "Something has been sent to {name}, but Korvel does not have an address for it, and will not guess at one.",
  "screens-main.card.open.nothingSent": "Nothing has been sent to {name} yet.",
  "screens-main.card.arrow.notSetUp": "not set up",
  "screens-main.card.arrow.unknown": "checking what has changed",
  "screens-main.card.arrow.upToDate": "up to date",
  "screens-main.card.arrow.behind": "{count} behind",
  "screens-main.card.arrow.failed": "the last one did not finish ({which})",
  "screens-main.card.sendTo": "Send to {name}",
  "screens-main.card.send.working":
    "Korvel is already sending to {name} — Railway says it is still {what}.",
  "screens-main.card.send.waiting":
    "Something on Railway needs your attention before {name} can go any further.",
  "screens-main.card.send.sending": "Korvel is already sending to {name}.",
  "screens-main.card.review.title": "Ready to send to {name}",
  "screens-main.card.review.summary": {
    one: "{count} thing you kept",
    other: "{count} things you kept",
  },
  "screens-main.card.review.summaryWaiting": {
    one: "{count} thing you kept · waiting for {name} to wake up",
    other: "{count} things you kept · waiting for {name} to wake up",
  },
  "screens-main.card.review.held":
    "{name} went to sleep after a week of nobody using it — free accounts do that, and your bookings are still there. Waking it takes about a minute, and then this can send.",
  "screens-main.card.review.nothingWhileAsleep": "Nothing to show while {name} is asleep",
  "screens-main.card.review.whyUnknown":
    "Korvel works this out by asking {name} what it already has, and it cannot ask while {name} is asleep. It checks the moment {name} wakes up, and shows you before anything is sent. Bookings already there stay as they are, and the bookings change goes first: if that fails, the app is not sent.",
  "screens-main.card.review.nothingToChange": "nothing to change in the bookings",
  "screens-main.card.log.open": "See what Railway wrote",
  "screens-main.card.log.title": "What Railway wrote about {name}",
  "screens-main.card.log.empty": "Railway has written nothing about it yet.",
  "screens-main.card.liveStoreLimit":
    "Live runs alongside Dev, not instead of it, so both keep costing. The $5 a month covers some of that, and anything past it is added to the bill.",
  "screens-main.setup.status.cliMissing":
    "Korvel could not find Railway's own command-line helper on this computer yet. It needs to be installed once before Dev or Live can be set up.",
  "screens-main.setup.cliUnknown":
    "Korvel could not tell whether Railway's own command-line helper is installed on this computer.",
  "screens-main.setup.cliMissing":
    "Korvel could not find Railway's own command-line helper on this computer.",
  "screens-main.setup.notConnected": "Railway is not connected yet.",
  "screens-main.setup.plainly.oldNode":
    "Korvel could not set this up because the version of Node on this computer is too old to read the file Railway needs. Korvel keeps its own, newer one for this — it looks like that has not been installed yet.",
  "screens-main.setup.plainly.noPackage":
    "Korvel could not set this up because the file it wrote needs a package this computer does not have yet, and installing it did not work. Check that this computer can reach the internet, then try again.",
  "screens-main.setup.plainly.wrongKey":
    "The key connected here cannot reach this app on Railway — it is probably not the one that set it up. Korvel has disconnected it, so you can connect the right one and try again.",
  "screens-main.setup.noStartScript":
    "Korvel could not find a way to start this app on its own. Add a start script to it, then try again.",
  "screens-main.setup.noWorkspace":
    "Your Railway account does not belong to a workspace Korvel could use.",
  "screens-main.setup.manyWorkspaces":
    "Your Railway account belongs to more than one workspace, and Korvel does not yet know which one to use.",
  "screens-main.setup.couldNotFinish": "Korvel could not finish setting this up ({step}): {detail}",
  "screens-main.setup.done.devAddress": "Dev's address is {address}",
  "screens-main.setup.done.devNoAddress": "Korvel could not get Dev an address",
  "screens-main.setup.done.liveAddress": "Live's address is {address}",
  "screens-main.setup.done.liveNoAddress": "Korvel could not get Live an address",
  "screens-main.setup.done":
    "Dev and Live are both made on Railway now. {dev}, and {live}. Nothing has been sent to either one yet.",
  "screens-main.setup.step.connection": "Checking your Railway key",
  "screens-main.setup.step.scripts": "Reading how this app starts and keeps its data up to date",
  "screens-main.setup.step.writeIacFile": "Writing the setup file this app will keep",
  "screens-main.setup.step.installPackage": "Installing what that file needs",
  "screens-main.setup.step.projectCreate": "Making the Railway project",
  "screens-main.setup.step.linkLive": "Pointing Live at it",
  "screens-main.setup.step.configApplyLive": "Setting Live up",
  "screens-main.setup.step.environmentNew": "Making Dev",
  "screens-main.setup.step.linkDev": "Pointing Dev at it",
  "screens-main.setup.step.configApplyDev": "Setting Dev up",
  "screens-main.setup.step.findPlaces": "Finding Dev and Live",
  "screens-main.setup.step.services": "Finding the app inside them",
  "screens-main.setup.step.domainLive": "Getting Live an address",
  "screens-main.setup.step.domainDev": "Getting Dev an address",
  "screens-main.setup.step.dataAddressDev": "Letting Korvel read what Dev keeps",
  "screens-main.setup.planNotSafe":
    "Railway's own plan says something would be removed, or Korvel could not read it clearly. Korvel never allows that — pressing Continue would be refused — but read what Railway said below before going any further.",
  "screens-main.setup.placesRemain":
    "Dev and Live are already made for this app — nothing has been lost. Connect the key that made them and they come straight back.",
  "screens-main.setup.unreachable":
    "Korvel recorded a Railway project for this app, and cannot find it any more. Either this key cannot see it, or the project itself no longer exists on Railway — Railway answers the same way for both, so Korvel cannot tell which on its own.",
  "screens-main.setup.unreachableAccount":
    "Korvel recorded a Railway project for this app, and cannot find it any more. Either this key cannot see it, or the project itself no longer exists on Railway — Railway answers the same way for both, so Korvel cannot tell which on its own. Railway says this key belongs to {account}. If that is not the account this app was set up under, that is the likely cause; if it is, the project itself is most likely the one that is gone.",
  "screens-main.setup.againExplainer":
    "Setting it up again makes a brand new Railway project for this app, the same way setting it up the first time did. What is already recorded stays exactly as it is unless this finishes.",
  "screens-main.setup.stage.ready": "Getting ready",
  "screens-main.setup.stage.making": "Making Dev and Live",
  "screens-main.setup.stage.addresses": "Getting their addresses",
  "screens-main.setup.headline.stopped": "Stopped",
  "screens-main.setup.headline.done": "Done",
  "screens-main.setup.headline.starting": "Starting…",
  "screens-main.setup.headline.step": "Step {step} of {total}",
  "screens-main.setup.stageCount": "{done} of {total}",
  "screens-main.home.setupTitle": "Setting up",
  "screens-main.home.couldNotDoThatNoWhy": "Korvel could not do that, and could not say why.",
  "screens-main.home.couldNotDoThat": "Korvel could not do that. {message}",
  "screens-main.home.door.existing": "Korvel is reading what is here",
  "screens-main.home.door.new": "Ask your assistant to build the first screen",
  "screens-main.home.openYourAppAt": "Open your app at {address}",
  "screens-main.home.openAddress": "Open {address}",
  "screens-main.home.openIt": "Open it",
  "screens-main.home.useADifferentPort": "Use a different port",
  "screens-main.home.purpose.asked":
    "Asked. This step ticks itself once your assistant has written it down.",
  "screens-main.home.purpose.couldNotReach": "Korvel could not reach your assistant: {message}",
  "screens-main.home.purpose.ask": "Ask your assistant",
  "screens-main.home.purpose.startFirst": "Start your assistant on the right first.",
  "screens-main.home.checklist.show": "Show",
  "screens-main.home.checklist.hide": "Hide",
  "screens-main.home.checklist.title": "Your app, step by step",
  "screens-main.home.install.settingUp": "Setting up…",
  "screens-main.home.install.short": "Install",
  "screens-main.home.install.working":
    "Getting the parts this app needs. This takes a few minutes.",
  "screens-main.home.install.label": "Install what this app needs",
  "screens-main.oti.who.local": "Only you",
  "screens-main.oti.who.dev": "People helping you",
  "screens-main.oti.who.live": "Your customers",
  "screens-main.oti.buttonName": "{label} {name}",
  "screens-main.oti.history.title": "What went where",
  "screens-main.oti.history.about":
    "Every send, newest first. Kept in this project’s .korvel folder, where your assistant reads it too.",
  "screens-main.oti.history.when": "When",
  "screens-main.oti.history.sent": "Sent",
  "screens-main.oti.history.version": "Version",
  "screens-main.oti.history.by": "By",
  "screens-main.oti.history.result": "Result",
  "screens-main.oti.notNow": "Not now",
  "screens-main.oti.review.seeWhat": "See what is going",
  "screens-main.oti.review.appKept": "The app — things you kept",
  "screens-main.oti.review.bookingsUnchecked": "The bookings — not checked yet",
  "screens-main.oti.review.bookingsWillRun": "The bookings — what will run",
  "screens-main.oti.noAnswer": "Korvel waited for Railway and did not hear back.",
  "screens-main.oti.stepState.pending": "not started yet",
  "screens-main.oti.stepState.active": "in progress",
  "screens-main.oti.stepState.done": "done",
  "screens-main.oti.stepState.failed": "failed",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "Korvel could not set this up.",
  "screens-main.oti.couldNotFinishSetUp": "Korvel could not finish setting this up.",
  "screens-main.oti.assistantSent": "{done} Your assistant sent it.",
  "screens-main.oti.assistantSendFailed": "Your assistant's send to {name} did not finish.",
  "screens-main.oti.assistantSendFailedBecause":
    "Your assistant's send to {name} did not finish: {why}",
  "screens-main.oti.plan.title": "What Railway would make",
  "screens-main.oti.plan.checking": "Checking what Railway would make…",
  "screens-main.oti.plan.couldNotCheck": "Korvel could not check what Railway would make.",
  "screens-main.oti.plan.haveRead": "I have read what Railway said above.",
  "screens-main.oti.plan.continue": "Continue — set it up",
  "screens-main.oti.working": "Working…",
  "screens-main.oti.trySetUpAgain": "Try setting it up again",
  "screens-main.oti.tryAgain": "Try again",
  "screens-main.oti.title": "On the internet",
  "screens-main.oti.leftToRight": "Your app moves left to right.",
  "screens-main.oti.connect": "Connect Railway",
  "screens-main.oti.checkingConnected": "Checking whether Railway is connected…",
  "screens-main.oti.connectedNothingMade":
    "Railway is connected. Nothing has been made for this app yet.",
  "screens-main.oti.connectedHalfMade":
    "Railway is connected. Making Dev and Live for this app was begun and not finished. Korvel goes on where it stopped.",
  "screens-main.oti.checkingReady": "Checking whether this app is ready for Dev and Live…",
  "screens-main.oti.setUp": "Set up Dev and Live",
  "screens-main.oti.checkingPlaces": "Checking your Dev and Live…",
  "screens-main.oti.setUpAgain": "Set it up again",
  "screens-main.oti.copied": "Copied.",
  "screens-main.oti.couldNotCopy":
    "Korvel could not copy it. You can select the address above and copy it yourself.",
  "screens-main.oti.copy": "Copy",
  "screens-main.oti.visit": "Visit",
} as const;
