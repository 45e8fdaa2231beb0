/**
 * Holds the English wording of the home screen as one flat table from dotted key to text, with no
 * logic of its own. Names in braces are slots for values, so renaming one breaks whoever fills it.
 * Some entries are fragments worded to sit inside others: with {ran} as 'the "dev" script' and
 * {how} as "it crashed (exit code 1)", the start request reads 'My app would not start: Korvel ran
 * the "dev" script and it crashed (exit code 1).' Keys ending in .win carry Windows wording beside
 * a base key, and filesChanged holds one/other plural forms instead of a string. The const
 * assertion keeps keys and texts as readonly literal types.
 */
export const en = {
  "home.request.purpose":
    "Please write down what this app is for and who uses it, as the purpose in {notes} — follow {skill}, and write only what you know to be true.",
  "home.request.needsPython":
    "My app is a Python app and Korvel says this computer does not have Python 3.10 or newer. Please check which python3 my login shell finds, then tell me step by step how I can install Python 3.10 or newer myself (for example from python.org or with Homebrew). Do not install it without asking me, and tell me when Korvel should see it.",
  "home.request.needsPython.win":
    "My app is a Python app and Korvel says this computer does not have Python 3.10 or newer. Please check which Python the py launcher and PowerShell find, then tell me step by step how I can install Python 3.10 or newer myself (for example from python.org, ticking the installer's box that lets other programs find python.exe). Do not install it without asking me, and tell me when Korvel should see it.",
  "home.request.fix.packages":
    "The packages of my app could not be set up: the installation stopped with an error (exit code {code}). Please run it yourself to see the whole error, find the cause, fix it in this project, and tell me when I can try again.",
  "home.request.fix.start": "My app would not start: Korvel ran {ran} and {how}.",
  "home.request.fix.hasRun": "My app stopped: Korvel ran {ran} and {how}.",
  "home.request.fix.ranScript": 'the "{script}" script',
  "home.request.fix.ranPython": "the Procfile's web: line",
  "home.request.fix.howCrashed": "it crashed (exit code {code})",
  "home.request.fix.howZero": "it stopped on its own before it was up (exit code 0)",
  "home.request.fix.howZeroAfterRun": "it stopped on its own (exit code 0)",
  "home.request.fix.howError": "it stopped with an error",
  "home.request.fix.howErrorCode": "it stopped with an error (exit code {code})",
  "home.request.fix.said": 'The last thing it printed was: "{line}".',
  "home.request.fix.node":
    "Korvel ran it with Node {version}, so use that version when you run it.",
  "home.request.fix.pleaseScript":
    "Please run the same script yourself to see the whole error, find the cause, fix it in this project, and tell me when it starts.",
  "home.request.fix.pleaseLine":
    "Please run the same line yourself to see the whole error, find the cause, fix it in this project, and tell me when it starts.",
  "home.request.fix.leaveSettings": "Do not change settings outside this project, such as {file}.",
  "home.trouble.heading": "Your app stopped while it was starting",
  "home.trouble.crashed":
    "It crashed before it could say why. Your assistant can find out what went wrong and fix it.",
  "home.trouble.stoppedOnItsOwn":
    "It stopped on its own before it was up. Your assistant can find out what went wrong and fix it.",
  "home.trouble.hasRun.heading": "Your app has stopped",
  "home.trouble.hasRun.crashed":
    "It crashed. Your assistant can find out what went wrong and fix it.",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "It stopped on its own. Your assistant can find out what went wrong and fix it.",
  "home.trouble.error":
    "It stopped with an error. Your assistant can find out what went wrong and fix it.",
  "home.trouble.lacksPackages": "It needs packages that are not on this computer yet.",
  "home.trouble.claudeStarting":
    "Claude is starting with your request. If it asks whether to trust this folder, say yes.",
  "home.trouble.asked":
    "Asked. Your assistant is on it — press Start my app again once it says it is fixed.",
  "home.trouble.startClaude": "Start Claude and ask it to fix this",
  "home.trouble.askAssistant": "Ask your assistant to fix it",
  "home.trouble.showPrinted": "Show what it printed",
  "home.trouble.hidePrinted": "Hide what it printed",
  "home.trouble.printedNothing": "It printed nothing.",
  "home.needsPython.body":
    "Korvel does not install Python itself. Your assistant can tell you how to get it, step by step.",
  "home.needsPython.ask": "Ask your assistant how to get it",
  "home.needsPython.startClaude": "Start Claude and ask it how to get it",
  "home.needsPython.couldNotReach": "Korvel could not reach your assistant: {error}",
  "home.scaffold.refusedOne":
    "Korvel left {names} alone: that name in your folder belongs to a folder or points somewhere else on this computer.",
  "home.scaffold.refusedMany":
    "Korvel left these alone — {names} — because those names in your folder belong to folders or point somewhere else on this computer.",
  "home.scaffold.upToDate": "Your assistant’s instructions were already here and are up to date.",
  "home.scaffold.refreshed":
    "Korvel refreshed {count} of its instruction files for your assistant.",
  "home.scaffold.added":
    "Korvel added a folder of instructions for your assistant ({count} files). Anything you change in it stays yours.",
  "home.scaffold.failed": "Korvel could not add its instructions folder: {error}",
  "home.status.running": "Running on this computer",
  "home.status.starting": "Starting…",
  "home.status.silent": "Not answering",
  "home.status.stopped": "Stopped",
  "home.status.checking": "Looking at this folder…",
  "home.status.nothingBuilt": "Nothing built yet",
  "home.status.notRunning": "Not running",
  "home.status.needsPython": "Needs Python",
  "home.status.notSetUp": "Not set up yet",
  "home.status.notReady": "Not ready to start",
  "home.pill.unfold": "There is more to read about this. Press to see it.",
  "home.pill.fold": "Press to fold this away again.",
  "home.header.stop": "Stop",
  "home.header.start": "Start my app",
  "home.header.open": "Open in your browser",
  "home.header.differentPort": "Use a different port",
  "home.header.short.start": "Start",
  "home.header.short.open": "Open",
  "home.header.short.stop": "Stop",
  "home.header.short.differentPort": "Change port",
  "home.preview.covered.heading": "Still here, just out of sight",
  "home.preview.covered.body":
    "What was on this screen comes back as soon as you close what is on top of it.",
  "home.preview.box.theirApp": "Your app",
  "home.preview.box.aPage": "The page at this address",
  "home.preview.stoppedAnswering.heading": "Your app has stopped answering",
  "home.preview.stoppedAnswering.body":
    "Nothing came back from that address just now. It may have been stopped, or it may be starting up again.",
  "home.preview.nothingAnswering.heading": "Nothing is answering at that address",
  "home.preview.nothingAnswering.body":
    "Something was answering at this project’s address a moment ago and has gone quiet. Korvel did not start it, so it cannot put it back.",
  "home.preview.waitingApp.heading": "Waiting for your app to answer",
  "home.preview.waitingApp.body":
    "Something is at that address but it has not sent a page back yet. Korvel keeps asking.",
  "home.preview.waitingPage.heading": "Waiting for a page from that address",
  "home.preview.waitingPage.body":
    "Something on this computer is holding this project’s number but has not sent a page back. Korvel did not start it.",
  "home.preview.starting.heading": "Starting your app",
  "home.preview.starting.body": "It appears here as soon as it says where it is running.",
  "home.preview.nothingToStart.heading": "There is nothing here to start",
  "home.preview.nothingToStart.body":
    "Korvel cannot find anything in this folder it could run any more. Nothing was lost when your app stopped.",
  "home.preview.somethingAnswering.heading": "Your app is not running, but something is answering",
  "home.preview.somethingAnswering.body":
    "Korvel did not start whatever is there, so it offers “Use a different port” at the top instead. Nothing was lost when your app stopped.",
  "home.preview.portTaken.body":
    "Korvel did not start whatever is there, so it offers “Use a different port” at the top instead.",
  "home.preview.notRunning.heading": "Your app is not running",
  "home.preview.notRunning.body":
    "“Start my app” at the top puts it back on this screen. Nothing was lost when it stopped.",
  "home.preview.empty.heading": "Your app will appear here",
  "home.preview.empty.body":
    "Tell your assistant what your app is for, in your own words. It builds; you look. Nothing is installed on this computer without asking.",
  "home.preview.example.booking": "A booking page for my barbershop",
  "home.preview.example.jobs": "A list of jobs I can tick off",
  "home.preview.example.quote": "A quote calculator",
  "home.preview.example.signup": "A sign-up form that emails me",
  "home.tryAgain": "Try again",
  "home.progress.none": "None of the {total} done yet",
  "home.progress.all": "All {total} done",
  "home.progress.some": "{done} of {total} done",
  "home.checklist.computer.title": "Set up this computer",
  "home.checklist.purpose.title": "Say what your app is for",
  "home.checklist.build.title": "Build your first screen",
  "home.checklist.pattern.title": "Follows the Korvel pattern",
  "home.checklist.run.title": "Run your app",
  "home.checklist.data.title": "Add somewhere to keep information",
  "home.checklist.dev.title": "Send to Dev",
  "home.checklist.live.title": "Send to Live",
  "home.checklist.computer.unknown": "Korvel could not check what this computer has.",
  "home.checklist.purpose.unknown":
    "Korvel could not read what your assistant wrote down about your app.",
  "home.checklist.build.unknown": "Korvel could not look inside this folder to see what is here.",
  "home.checklist.pattern.unknown": "Korvel could not check how your app is put together.",
  "home.checklist.run.unknown": "Korvel could not tell whether your app is running.",
  "home.checklist.data.unknown": "Korvel could not look for the information your app keeps.",
  "home.checklist.dev.unknown": "Korvel could not check what Dev has.",
  "home.checklist.live.unknown": "Korvel could not check what Live has.",
  "home.checklist.computer.checking": "Korvel is checking what this computer already has.",
  "home.checklist.purpose.checking":
    "Korvel is checking whether your assistant has written down what your app is for.",
  "home.checklist.build.checking": "Korvel is checking whether there is an app here yet.",
  "home.checklist.pattern.checking": "Korvel is checking how your app is put together.",
  "home.checklist.run.checking": "Korvel is checking whether your app is running.",
  "home.checklist.data.checking": "Korvel is checking whether your app keeps any information yet.",
  "home.checklist.dev.checking": "Korvel is checking what Dev has.",
  "home.checklist.live.checking": "Korvel is checking what Live has.",
  "home.checklist.computer.done": "This computer has what your app needs. Nothing else to install.",
  "home.checklist.purpose.done":
    "Your assistant has written down what your app is for and who will use it.",
  "home.checklist.build.done": "Your app has its first screen.",
  "home.checklist.pattern.done":
    "Your app is put together the way Korvel can run it, keep its information and send it to Dev and Live.",
  "home.checklist.run.done": "Your app has run on this computer.",
  "home.checklist.data.done": "Your app has somewhere to keep what it remembers.",
  "home.checklist.dev.done": "Dev has your app, for you and the people helping you.",
  "home.checklist.live.done": "Live has your app, and your customers can use it.",
  "home.checklist.computer.todo":
    "Korvel fetches the one program every app needs, and keeps it to itself.",
  "home.checklist.purpose.todo": "Tell your assistant what your app is for and who will use it.",
  "home.checklist.build.todo": "Ask your assistant for the first screen of your app.",
  "home.checklist.pattern.todo":
    "Korvel needs your app put together its way before it can keep information and send it to Dev and Live.",
  "home.checklist.run.todo": "See it working on this computer before anyone else does.",
  "home.checklist.data.todo":
    "Customers, bookings, jobs — whatever your app needs to remember. Ask your assistant.",
  "home.checklist.dev.todo":
    "See it on the internet, with the people helping you, before your customers do. Send it from On the internet.",
  "home.checklist.live.todo":
    "The version your customers use. It takes what Dev has, from On the internet.",
  "home.setup.working": "Setting up…",
  "home.setup.starting": "Korvel is getting started on it.",
  "home.setup.couldNotAsk":
    "Korvel could not ask this computer the question just now. Nothing has changed on it, and nothing is wrong with your app.",
  "home.setup.git.offer":
    "This computer can run your app. It does not have Git yet — the free program Korvel keeps your checkpoints with. Korvel can ask this Mac for it: your Mac will put up a window of its own, and agreeing to that window is what fetches it.",
  "home.setup.git.offer.win":
    "This computer can run your app. It does not have Git yet — the free program Korvel keeps your checkpoints with. Korvel can install it for you with winget, the installer Windows already has: Windows may ask for your permission in a window of its own, and agreeing to it is what installs Git.",
  "home.setup.git.notOursToFetch":
    "This computer can run your app. It does not have Git — the free program Korvel keeps your checkpoints with — and fetching it is not something Korvel is able to do on this kind of computer.",
  "home.setup.git.notOursToFetch.win":
    "This computer can run your app. It does not have Git — the free program Korvel keeps your checkpoints with — and winget, the installer Korvel would ask for it, is not on this PC. Get Git from git-scm.com with the button below, then come back here.",
  "home.setup.git.unknown":
    "Korvel could not find out whether this computer has Git, so it is not going to tell you either way.",
  "home.setup.git.asking":
    "Korvel has asked this Mac for Git. Your Mac will put up a window of its own in a moment — that window is your Mac’s, not Korvel’s, and agreeing to it is what starts the download.",
  "home.setup.git.asking.win":
    "Korvel has asked Windows to install Git. Windows may put up a window of its own asking for your permission — that window is Windows’, not Korvel’s, and agreeing to it is what lets the install finish. This can take a few minutes.",
  "home.setup.git.arrived":
    "Git is here. Korvel did not take your Mac’s word for it — it ran Git afterwards and got an answer, so your work can be kept from now on.",
  "home.setup.git.arrived.win":
    "Git is here. Korvel did not take the installer’s word for it — it ran Git afterwards and got an answer, so your work can be kept from now on.",
  "home.setup.git.notFinished":
    "Korvel asked, then looked again, and Git still does not run here. Your Mac may not have finished — Korvel is never told how that window went, so it will not tell you it worked.",
  "home.setup.git.notFinished.win":
    "Korvel asked, then looked again, and Git still does not run here. The install may not have finished, or the permission window may have been closed — Korvel will not tell you it worked until Git answers.",
  "home.setup.git.couldNotAsk":
    "Korvel could not ask this Mac for Git at all, so nothing was put on your screen.",
  "home.setup.git.couldNotAsk.win":
    "Korvel could not ask Windows to install Git, so nothing was installed. You can get Git from git-scm.com instead.",
  "home.setup.git.wasAlreadyHere":
    "Git was already on this computer. Korvel checked before it asked, so nothing was put on your screen.",
  "home.setup.git.noGitBash":
    "This computer has Git, but not Git Bash — the window Git for Windows comes with, which Korvel runs your assistant in. Installing Git for Windows adds it: get it with the button below, then come back here.",
  "home.setup.git.andParts":
    "This computer can run your app. Two things are still missing: Git, which Korvel keeps your checkpoints with, and your app’s own parts.",
  "home.setup.partsMissing":
    "This computer can run your app. Your app’s own parts are not here yet; the button below fetches them.",
  "home.setup.python.needed":
    "This app runs on Python 3.10 or newer, and this computer does not have it yet. Korvel does not install Python itself — your assistant can tell you how to get it.",
  "home.setup.packages.offer":
    "Python is on this computer. This app’s packages are not set up yet — Korvel can set them up inside this app’s folder, and nothing else on this computer changes.",
  "home.setup.packages.settingUp":
    "Korvel is setting up this app’s packages. The “Setting up” tab shows what it is doing.",
  "home.setup.python.ready":
    "Ready. Python is on this computer and this app’s packages are set up.",
  "home.setup.button.setThisUp": "Set this up for me",
  "home.setup.button.getGit": "Get Git for me",
  "home.setup.button.getGit.win": "Install Git",
  "home.setup.button.gitDownload": "Open the Git download page",
  "home.setup.button.newerCopy": "Set up a newer copy",
  "home.setup.button.setUpAgain": "Set it up again",
  "home.setup.button.lookAgain": "Look again",
  "home.setup.checking":
    "Korvel is looking at what this computer already has. This takes a moment the first time.",
  "home.setup.theirsReady":
    "Ready. This computer already has what your app needs to run (it is called Node, version {version}), so Korvel has nothing to fetch.",
  "home.setup.oursReady":
    "Ready. Korvel keeps its own copy of that program for you (Node {version}) — you did not have to install anything, and nothing else on this computer was changed.",
  "home.setup.theirsTooOld":
    "This computer has an older version of the program your app runs on (Node {version}). Apps built today expect {minimum} or newer. Korvel can keep a newer copy of its own, used only inside Korvel, and leave what you already have exactly as it is.",
  "home.setup.none":
    "Not set up yet — which is where nearly everyone starts, and nothing here is wrong. Your app needs one free program underneath it to run at all, and Korvel can fetch it and keep it to itself.",
  "home.setup.theirsUnreadable":
    "Something on this computer answered when Korvel asked what runs your app, and would not say which version it is. Korvel will not guess at one.",
  "home.setup.oursUnreadable":
    "Korvel’s own copy is on this computer and did not answer when asked what it is. Korvel will not call it ready. Setting it up again is the safe way out.",
  "home.setup.downloadingSoFar":
    "Korvel is fetching it from nodejs.org: {received} so far. This is the slow part; the file is about 50 MB.",
  "home.setup.downloadingOf":
    "Korvel is fetching it from nodejs.org: {received} of {total}. This is the slow part.",
  "home.setup.verifying":
    "Korvel is checking, byte for byte, that the file that arrived is the official one, against the list nodejs.org publishes. Nothing has been opened or run yet.",
  "home.setup.unpacking":
    "The file is the one it should be. Putting it in place now, in a folder that belongs to Korvel alone.",
  "home.setup.alreadyRunning":
    "This is already under way. Korvel will not start a second one on top of it.",
  "home.setup.checksumFailed":
    "The file that arrived is not the one nodejs.org published: its fingerprint does not match. Korvel deleted it and set nothing up. Nothing from it was opened, and nothing from it was run.",
  "home.setup.checksumMissing":
    "nodejs.org did not publish a fingerprint for the file Korvel asked for, so there was no way to check that it was the right one. Korvel stopped rather than open something it could not verify.",
  "home.setup.notAnArchive":
    "What came back was a web page rather than the file. Hotel, airport and some office wifi do this — they hold the connection and show a sign-in page first. Sign in to the network, then try again.",
  "home.setup.archiveUnreadable":
    "The file matched its official fingerprint, and then Korvel could not make sense of what was inside it. It has set nothing up rather than leave you with half a copy.",
  "home.setup.unsafeArchive":
    "The file contained something that would have been written outside Korvel’s own folder, so Korvel refused it and set nothing up. This does not happen with a genuine file from nodejs.org.",
  "home.setup.redirectedAway":
    "The download was sent somewhere other than nodejs.org part-way through. Korvel accepts this file from there and nowhere else, so it stopped. On an office or school network, something in between may be rewriting connections.",
  "home.setup.networkFailed":
    "The connection stopped before the whole file arrived. Nothing on this computer was changed. Check the internet connection and try again.",
  "home.setup.versionUnavailable":
    "nodejs.org does not publish the version this app asks for, so there was nothing to fetch. Nothing on this computer was changed.",
  "home.setup.diskFull":
    "This computer ran out of room while the file was being saved. About 250 MB of free space is needed. Korvel removed what it had already written.",
  "home.setup.diskNotWritable":
    "Korvel was not allowed to write into its own folder on this computer. That is usually a permissions setting, or a disk that has been made read-only.",
  "home.setup.unsupported.windows":
    "Korvel cannot set this up for you on Windows yet: the file nodejs.org offers there is packaged in a way Korvel cannot open. Korvel will happily use a copy you install yourself.",
  "home.setup.unsupported.mac":
    "Korvel cannot set this up for you on this Mac yet: the file nodejs.org offers for it is packaged in a way Korvel cannot open. Korvel will happily use a copy you install yourself.",
  "home.setup.unsupported.linux":
    "Korvel cannot set this up for you on this Linux computer yet: the file nodejs.org offers for it is packaged in a way Korvel cannot open. Korvel will happily use a copy you install yourself.",
  "home.setup.unsupported.other":
    "Korvel cannot set this up for you on this kind of computer yet: the file nodejs.org offers for it is packaged in a way Korvel cannot open. Korvel will happily use a copy you install yourself.",
  "home.setup.unknown":
    "Korvel could not tell how that went, so it is not going to tell you it worked. Nothing has been added to this computer that Korvel can vouch for.",
  "home.assistant.heading": "Your assistant",
  "home.assistant.dismiss": "Dismiss",
  "home.assistant.newSession": "New session",
  "home.launcher.intro":
    "Pick the assistant you already use. It runs here, with your own account — Korvel never sees your sign-in and never pays for your usage.",
  "home.launcher.claude": "Start with Claude",
  "home.launcher.codex": "Start with Codex",
  "home.launcher.gemini": "Start with Gemini",
  "home.launcher.other": "I use something else — let me type the command myself",
  "home.strip.noCheckpoint": "Korvel has not kept a checkpoint of this folder yet",
  "home.strip.nothingChanged": "Nothing has changed since your last checkpoint",
  "home.strip.filesChanged": {
    one: "{count} file changed since your last checkpoint",
    other: "{count} files changed since your last checkpoint",
  },
  "home.strip.endedOtherOpen": "This one has ended · another session is still open",
  "home.strip.noAssistant": "No assistant running",
  "home.strip.aSession": "A session you opened",
  "home.strip.theApp": "Your app",
  "home.strip.active": "{name} · Active",
  "home.strip.quiet": "{name} · Quiet",
  "home.asked.times": "{asked} That is {times} times now.",
  "home.asked.screenshot": "Your assistant asked for a picture of the browser.",
  "home.asked.read": "Your assistant asked to read the page in the browser.",
  "home.asked.logs": "Your assistant asked what the page has been reporting.",
  "home.asked.network": "Your assistant asked what the page has been loading.",
  "home.asked.go": "Your assistant asked the browser to open another page.",
  "home.asked.reload": "Your assistant asked the browser to load the page again.",
  "home.asked.back": "Your assistant asked the browser to go back a page.",
  "home.asked.forward": "Your assistant asked the browser to go forward a page.",
  "home.asked.size": "Your assistant asked to change the size of the browser.",
  "home.asked.click": "Your assistant asked to press something on the page.",
  "home.asked.type": "Your assistant asked to type something into the page.",
  "home.asked.eval": "Your assistant asked to run something on the page.",
  "home.asked.tabs": "Your assistant asked which tabs the browser has open.",
  "home.asked.tab-open": "Your assistant asked the browser to open a new tab.",
  "home.asked.tab": "Your assistant asked the browser to show another tab.",
  "home.asked.tab-close": "Your assistant asked the browser to close a tab.",
  "home.asked.tables": "Your assistant asked what your app has kept.",
  "home.asked.table": "Your assistant asked to open one of the things your app keeps.",
  "home.asked.sql":
    "Your assistant asked to write something in the Advanced box. Nothing runs until it is run.",
  "home.asked.run":
    "Your assistant asked to run what is in the Advanced box. That can change or delete what your app has kept.",
  "home.asked.safecopy": "Your assistant asked to make a copy of your work to try things in.",
  "home.asked.keep": "Your assistant asked to keep your work as a point you can come back to.",
  "home.asked.changed": "Your assistant asked what has changed since the last point you kept.",
  "home.asked.places": "Your assistant asked what is actually set up for Dev and Live.",
  "home.asked.promote-dev": "Your assistant asked to send your app to Dev.",
  "home.asked.promote-live":
    "Your assistant asked to send your app to Live, where your customers are.",
  "home.asked.live-status": "Your assistant asked whether Live's information is open.",
  "home.asked.live-open":
    "Your assistant asked to open Live's information, where your customers are. Korvel closes it again when it is no longer used.",
  "home.asked.live-close": "Your assistant asked to close Live's information again.",
  "home.asked.sentWhere": "Your assistant asked what has been sent to Dev and Live.",
  "home.asked.save": "Your assistant asked to save its work as a version.",
  "home.asked.versions": "Your assistant asked for the list of versions.",
  "home.asked.go-back": "Your assistant asked to go back to an earlier version.",
  "home.asked.filter": "Your assistant asked to filter the table in Your data.",
  "home.asked.team-status": "Your assistant asked where this app stands with your team on GitHub.",
  "home.asked.branches": "Your assistant asked for the list of branches.",
  "home.asked.sync": "Your assistant asked to sync this branch with GitHub.",
  "home.asked.branch": "Your assistant asked to start a new branch.",
  "home.asked.switch": "Your assistant asked to switch to another branch.",
  "home.asked.move-to-branch": "Your assistant asked to move your versions to a new branch.",
  "home.asked.pr": "Your assistant asked to create a pull request on GitHub.",
  "home.asked.pr-status": "Your assistant asked where the pull request stands.",
  "home.asked.merge-pr": "Your assistant asked GitHub to merge the pull request.",
  "home.asked.merge-done": "Your assistant asked to finish the merge it fixed.",
  "home.asked.merge-abort": "Your assistant asked to cancel the merge.",
  "home.asked.pr-draft": "Your assistant asked to fill in the pull request for you to check.",
  "home.asked.put-on-github": "Your assistant asked to put this app on GitHub, as a private app.",
  "home.asked.pattern": "Your assistant asked whether this app follows the Korvel pattern.",
  "home.wizard.github.title": "Connect GitHub",
  "home.wizard.github.whatFor": "Keeps every version of your code, so nothing is lost.",
  "home.wizard.github.linkLabel": "Open GitHub’s token page",
  "home.wizard.github.instructions":
    'Click "Generate new token", tick "repo" and "read:user", then copy it.',
  "home.wizard.railway.title": "Connect Railway",
  "home.wizard.railway.whatFor": "Where your app runs, in Dev and Live.",
  "home.wizard.railway.linkLabel": "Open Railway’s key page",
  "home.wizard.railway.instructions": "Make a new key there, then copy it.",
  "home.wizard.more": "What Korvel can do with {name}",
  "home.wizard.pasteToken": "Paste your token here",
  "home.wizard.pasteKey": "Paste your key here",
  "home.wizard.pasteAria": "Paste it here",
  "home.wizard.checking": "Checking…",
  "home.wizard.connect": "Connect",
  "home.wizard.device.open": "Open GitHub",
  "home.wizard.device.enter": "{open} and enter {code}",
  "home.wizard.device.waiting": "Waiting for you to approve it…",
  "home.wizard.signIn": "Sign in with GitHub",
  "home.wizard.orPaste": "Or paste a key from GitHub instead",
  "home.wizard.encrypted": "Kept encrypted on this computer.",
  "home.wizard.cannotRead": "Korvel can't read its saved connections: {error}",
  "home.wizard.loading": "Loading…",
  "home.wizard.allConnected": "All connected.",
  "home.wizard.step": "Step {n} of {total}",
  "home.wizard.back": "Back",
  "home.wizard.skip": "I don't use this one",
  "home.wizard.skipFinish": "I don't use this one — finish",
  "home.can.github.will":
    "Korvel reads the history of your app and the list of what you keep on GitHub. When you or your assistant ask, it also puts your app there, sends your versions, and makes and merges pull requests.",
  "home.can.github.wont":
    "It never sends anything to GitHub that nobody asked for, and never deletes an app or a branch there.",
  "home.can.railway.will":
    "Korvel can make a Railway project for you, make Dev and Live inside it, put your app there when you ask it to, and give Dev's information a public address so Korvel can show it to you. Live's is opened only while you look at it.",
  "home.can.railway.wont":
    "The only thing it ever removes from your Railway account is the public address it opened for Live, once you are done with it. It never asks Railway to destroy anything else.",
} as const;
