/**
 * Maps flat dotted keys to English message texts, and `as const` makes each key and text a
 * readonly literal type at compile time, without freezing the object at run time. Names in braces,
 * such as `{folder}`, are ordinary characters here, so a caller has to substitute them and
 * renaming one breaks that match. Where a key has `.win` and `.linux` siblings, the unsuffixed
 * text is the one that says "Mac", so the three need editing together. Some texts are fragments
 * for others: `main.request.sendFix.version` starts with a space because `{place}{which}` has
 * none, giving `Dev (version "A")` for Dev and A.
 */
export const en = {
  "main.sql.empty": "Query is empty",
  "main.sql.oneStatement": "Only one statement may be sent at a time",
  "main.sql.selectOnly": "Korvel is read-only: only SELECT and WITH queries are allowed",
  "main.sql.writeKeyword": "Korvel is read-only: this query contains a write keyword",
  "main.git.notInstalled": "Git does not appear to be installed on this computer.",
  "main.git.strangeFile":
    'Korvel leaves the versions in this folder alone: "{file}" is not as git makes it, and could lead to other files on this computer. The app itself can still be run.',
  "main.git.anotherAccount":
    'The versions of this app would go into "{folder}", where they belong to another account on this computer. Move the app into a folder of your own, and Korvel keeps its versions there.',
  "main.git.anotherHistory":
    'This folder says that its versions are kept in "{folder}", but the versions there are not its own. Korvel leaves both alone. To begin anew here, delete the file ".git" in this folder.',
  "main.git.laidOutLikeGit":
    '"{folder}" is laid out like git\'s own storage and not like an app, so Korvel keeps no versions of it.',
  "main.probe.programsUnreadable":
    "Korvel could not read this computer's list of installed programs.",
  "main.vault.noEncryption": "OS encryption is not available; refusing to store credentials",
  "main.vault.unreadable":
    "Korvel can't open your saved connections. Settings shows why, and can clear them.",
  "main.vault.needsVisualCpp":
    "This PC lacks a part that Korvel needs to store your sign-in safely. Open a terminal, run this command, and then try again: {command}",
  "main.vault.locked":
    "Korvel cannot read your saved connections right now, because the keychain that protects them did not open. Try again, and enter its password if you are asked for it.",
  "main.leadsElsewhere":
    '"{name}" in this folder leads to another place on this computer, or isn\'t what Korvel needs there. Ask your assistant to put an ordinary file or folder in its place, then try again.',
  "main.noRoom": "There is not enough room on the disk for this. Make some room and try again.",
  "main.notWritable":
    "Nothing can be changed there: the folder or its disk is protected against writing.",
  "main.assistant.notFound":
    "Korvel could not find {name} on this computer. Install it first, or choose another assistant.",
  "main.move.button.move": "Move to Applications",
  "main.move.button.notNow": "Not now",
  "main.move.message": "Move Korvel to your Applications folder?",
  "main.move.detail": "Korvel can only update itself from there. It will open again straight away.",
  "main.start.newVersion":
    "Korvel {version} is starting for the first time. This can take a moment.",
  "main.start.cannotSave":
    "Korvel could not start, because it cannot save anything in {folder}: the disk is full, or the folder cannot be written to.",
  "main.python.needs": "This app needs Python 3.10 or newer on this computer.",
  "main.python.needsSentence":
    "{needs} Korvel does not install Python itself — your assistant can tell you how to get it.",
  "main.run.pythonPackagesMissing":
    "This app’s packages are not set up on this computer yet. Press “Set this up for me” under “Set up this computer”, then start it again.",
  "main.run.pythonCannotStart":
    "Korvel could not start this app, because it does not yet say how to start on the port Korvel gives it. The Korvel pattern step says what is missing.",
  "main.run.pythonNoPort":
    "Korvel could not find a free port on this computer to start this app on, so it did not start it. Close something you are not using and try again.",
  "main.noSuchProject": "Korvel no longer has a record of this project.",
  "main.scaffold.folderGone":
    "The folder {folder} is not on this computer any more — it may have been moved, renamed or deleted.",
  "main.ipc.notAProject":
    "Korvel only looks inside folders you have added as a project, and this is not one of them.",
  "main.ipc.start.folderGone":
    "Korvel could not start this app. The folder {folder} is not on this computer any more — it may have been moved, renamed or deleted.",
  "main.ipc.start.noPackageFile":
    "Korvel could not start this app, because this folder has no package.json in it any more. That is the file that says how an app is started.",
  "main.ipc.start.packageUnreadable":
    "Korvel could not start this app, because its package.json could not be read as a file of settings. Something has written to it that is not valid JSON.",
  "main.ipc.start.noScripts":
    "Korvel could not start this app, because its package.json no longer lists any way to start it.",
  "main.ipc.start.noRunnable":
    "Korvel could not start this app, because its package.json has no script Korvel is able to run.",
  "main.ipc.start.procfile":
    "This app starts from its Procfile's {line} line, not from anything called {script}.",
  "main.ipc.railwayWhichProject":
    "Korvel needs to know which project this Railway connection belongs to.",
  "main.ipc.session.folderGone":
    "Korvel could not open a session here. The folder {folder} is not on this computer any more — it may have been moved, renamed or deleted.",
  "main.ipc.session.notAFolder":
    "Korvel could not open a session here. {folder} is a file, not a folder.",
  "main.ipc.railwayNeedsProject": "Korvel needs an open project to connect Railway to.",
  "main.ipc.tokenRefused":
    "That access token was not accepted by {provider}. Check you copied the whole thing, and that it has not been cancelled or run out.",
  "main.ipc.githubSignInOff":
    "GitHub sign-in is not configured in this build. Paste a token instead.",
  "main.ipc.badLink": "That link could not be opened because it is not a valid web address.",
  "main.ipc.notWebLink": "Korvel only opens web links, and that one is not a web link.",
  "main.ipc.nothingToStart":
    "Korvel no longer has a project with that id, so there is nothing to start.",
  "main.ipc.scriptGone":
    "This project does not have a script called {script} any more. Its package.json may have changed since Korvel last looked.",
  "main.ipc.nothingToInstall":
    "Korvel no longer has a project with that id, so there is nothing to install.",
  "main.ipc.nothingToInstallNow": "This app has nothing to install right now.",
  "main.ipc.noSuchCheckpoint": "That checkpoint does not exist.",
  "main.store.unreadable":
    "Korvel can't open your project list. Settings shows why, and can clear it.",
  "main.store.folderInUse": 'Another project already uses this folder ("{folder}"): {name}',
  "main.db.binaryData": "(binary data, {bytes} bytes)",
  "main.pattern.unknown":
    "Korvel recognises Node and Python apps. Ask your assistant to adapt this app to one of them.",
  "main.pattern.noDbFile.ok": "No data file is saved in the app’s history.",
  "main.pattern.noDbFile.fail":
    "A data file is saved in the app’s history, so it would be sent to Dev and Live.",
  "main.pattern.recognised.node": "Korvel recognises this as a Node app.",
  "main.pattern.recognised.python": "Korvel recognises this as a Python app.",
  "main.pattern.recognised.noPackageList":
    "This is a Python app, and it does not say which packages it needs.",
  "main.pattern.recognised.fail":
    "Korvel recognises Node and Python apps. This app is neither yet.",
  "main.pattern.starts.ok": "The app says how to start it.",
  "main.pattern.starts.fail": "The app does not say how to start it.",
  "main.pattern.starts.failOnline":
    "The app says how to start it on this computer, but not on Dev and Live.",
  "main.pattern.starts.failWindowsAnd":
    "The app’s start line joins two steps with “&&”, which Windows cannot run.",
  "main.pattern.starts.failWindowsHost":
    "The app’s start line uses “$HOST”, which means something else on Windows.",
  "main.pattern.port.ok": "The app starts on the port Korvel gives it.",
  "main.pattern.port.notFixed": "On Dev and Live, the app asks for no fixed port.",
  "main.pattern.port.failFixed":
    "The app always starts on the same fixed port, so Korvel cannot choose where it runs.",
  "main.pattern.port.failNotGiven":
    "The app does not start on the port Korvel gives it, so Korvel cannot choose where it runs.",
  "main.pattern.runtime.nodeOk": "Korvel can get the Node this app needs.",
  "main.pattern.runtime.nodeFail": "Korvel does not have the Node this app needs yet.",
  "main.pattern.runtime.pythonOk": "Python 3.10 or newer is on this computer.",
  "main.pattern.runtime.pythonFail":
    "Python 3.10 or newer is not on this computer. Korvel does not install it for you.",
  "main.pattern.databaseUrl.ok": "The app finds its data through the setting Korvel gives it.",
  "main.pattern.databaseUrl.fail":
    "The app does not take the place it keeps its data from the setting Korvel gives it.",
  "main.pattern.databaseUrl.failOtherWay":
    "The app does not find its data in the way Korvel needs.",
  "main.pattern.localSqlite.ok": "On this computer the app keeps its data in a local file.",
  "main.pattern.localSqlite.fail":
    "On this computer the app is not set up to keep its data in a local file.",
  "main.pattern.localSqlite.failOtherWay":
    "On this computer the app does not keep its data in a local file in the way Korvel needs.",
  "main.pattern.migrations.ok": "Changes to how data is stored are recorded step by step.",
  "main.pattern.migrations.fail": "Changes to how data is stored are not recorded step by step.",
  "main.pattern.migrations.failOtherWay":
    "Changes to how data is stored are not recorded in the way Korvel needs.",
  "main.pattern.migrateCommand.ok": "The app has one command that applies those recorded changes.",
  "main.pattern.migrateCommand.fail":
    "The app has no single command that applies those recorded changes.",
  "main.pattern.migrateCommand.failOtherWay":
    "The app does not apply recorded changes in the way Korvel needs.",
  "main.pattern.postgres.ok": "The app can use the storage Dev and Live give it.",
  "main.pattern.postgres.fail": "The app can’t yet use the storage Dev and Live give it.",
  "main.diff.notMadeOfWords": "This one is not made of words, so there is nothing to show.",
  "main.diff.thereWasMore": "There was more of this file than Korvel shows here.",
  "main.keeping.notOnASafeCopy":
    "Korvel could not work out which copy of your work this is, so it did not keep anything.",
  "main.keeping.nothingToKeep":
    "There is nothing to keep: nothing has changed since the last point you kept.",
  "main.keeping.nameAlreadyUsed": "There is already a copy of your work with that name.",
  "main.keeping.notAName":
    "A copy of your work can be named with small letters, numbers and dashes, and nothing else.",
  "main.keeping.noSuchCopy": "There is no copy of your work with that name.",
  "main.keeping.alreadyInThatCopy": "You are already working in that copy of your work.",
  "main.keeping.repositoryInTheWay":
    "This would put files where a folder with a history of its own stands: {names}. Rename that folder or move it out of this one first.",
  "main.keeping.changedInTheWay":
    "This would overwrite work that is in no version: {files}. Save or undo it first.",
  "main.keeping.ignoredInTheWay":
    "This would overwrite a file that is in no version: {files}. Rename it or move it out of this folder first.",
  "main.checkpoints.unsafeFolder": "Korvel cannot keep checkpoints for this folder safely.",
  "main.checkpoints.couldNotCheck": "Korvel could not check for changes in this folder.",
  "main.checkpoints.couldNotList": "Korvel could not read the checkpoints for this folder.",
  "main.checkpoints.couldNotCreate": "Korvel could not save a checkpoint of this folder.",
  "main.checkpoints.couldNotPreview": "Korvel could not work out what going back would change.",
  "main.checkpoints.restoreNothingChanged": "Korvel could not go back. Nothing was changed.",
  "main.checkpoints.restoreHalfway":
    "Korvel could not finish going back. A checkpoint of how things were just before was kept.",
  "main.checkpoints.nothingToRename": "There is nothing to rename: this line is not called master.",
  "main.checkpoints.notInThisLine": "That version is not in the line you are working in.",
  "main.checkpoints.alreadyLooksLikeThat": "Your work already looks exactly like that version.",
  "main.checkpoints.couldNotReadCopies":
    "Korvel could not read the copies of your work in this folder.",
  "main.checkpoints.couldNotMakeCopy":
    "Korvel could not make a copy of your work to try things in.",
  "main.checkpoints.couldNotMove": "Korvel could not move your work into that copy.",
  "main.checkpoints.couldNotKeep": "Korvel could not keep this point.",
  "main.checkpoints.couldNotReadVersions": "Korvel could not read the versions in this folder.",
  "main.checkpoints.noSuchVersion": "That version does not exist.",
  "main.checkpoints.couldNotGoBack": "Korvel could not go back to that version.",
  "main.checkpoints.couldNotStopTracking":
    "Korvel could not take those folders out of the history.",
  "main.checkpoints.couldNotRename": "Korvel could not rename this line to main.",
  "main.checkpoints.couldNotKeepSave": "Korvel could not keep this save as a point.",
  "main.checkpoints.couldNotSeeChanges":
    "Korvel could not work out what has changed in this folder.",
  "main.checkpoints.couldNotSeeVersionChanges":
    "Korvel could not work out what changed in this version.",
  "main.checkpoints.mergeInProgress":
    "A merge is in progress. Fix or cancel it on Versions before saving.",
  "main.checkpoints.renameHasRemote":
    "This folder is connected to another copy online, whose line is also called master. Rename it there first, then here.",
  "main.team.teammateDataFile":
    "A teammate's versions include a local data file ({files}). Korvel won't bring that in, because it would replace this computer's data. Ask them to stop saving it, then Sync again.",
  "main.team.sentVersionsHoldData":
    "Some saved versions include a local data file ({files}). Korvel won't send them to GitHub. Ask your assistant how to remove it from those versions.",
  "main.team.offline": "GitHub can't be reached. Your work is safe on this Mac.",
  "main.team.offline.win": "GitHub can't be reached. Your work is safe on this PC.",
  "main.team.offline.linux": "GitHub can't be reached. Your work is safe on this computer.",
  "main.team.auth": "Connect GitHub again.",
  "main.team.noAccess":
    "Your GitHub account can't see this app on GitHub. Ask its owner to add you.",
  "main.team.moved":
    "GitHub no longer keeps this app at the address that is set for it. Ask your assistant to set the new one.",
  "main.team.unsafeSettings":
    "Korvel can't sync this app safely: its settings ask git to run something or change how it connects.",
  "main.team.onlyGithub": "Korvel only sends to GitHub.",
  "main.team.noMergeGoingOn": "There is no merge to finish.",
  "main.team.saveBeforeMerging": "Save your changes before bringing in other work.",
  "main.team.overwrittenByMerge":
    "A file you changed would be overwritten by this merge: {files}. Save or undo that change first.",
  "main.team.badBranchName": '"{name}" can\'t be used as a branch name.',
  "main.team.noBranchHere": 'There is no branch called "{name}" on this Mac yet.',
  "main.team.noBranchHere.win": 'There is no branch called "{name}" on this PC yet.',
  "main.team.noBranchHere.linux": 'There is no branch called "{name}" on this computer yet.',
  "main.team.noBranchOnGithub": 'There is no branch called "{name}" on GitHub yet.',
  "main.team.badGithubAddress": "That GitHub address can't be used.",
  "main.team.alreadyHasAddress": "This app already has a GitHub address.",
  "main.team.branchExists": 'There is already a branch called "{name}".',
  "main.team.saveBeforeSwitching": "Save your changes before switching branches.",
  "main.team.folderExists": "There is already a folder with that name there.",
  "main.team.mergeAlreadyGoing": "A merge is already in progress. Finish or cancel it first.",
  "main.team.stillInConflict": "Some files are still marked as in conflict: {files}",
  "main.team.markersStill": "Conflict markers are still in: {files}",
  "main.team.finishTheMergeFirst": "A merge is in progress. Finish it or cancel it first.",
  "main.team.notOnGithubYet": "This app isn't on GitHub yet.",
  "main.team.alreadyOnGithub": "This app is already connected to an address online.",
  "main.team.connectGithubFirst": "Connect GitHub first.",
  "main.team.startVersionsFirst": "Save a first version of this app before putting it on GitHub.",
  "main.team.notFromTheSharedBranch":
    "Pull requests are made from a branch, not from {main}. Make a new branch first.",
  "main.team.nothingNewOnBranch":
    "There is nothing new on this branch yet. Change something first.",
  "main.team.noOpenPullRequest": "This branch has no open pull request.",
  "main.team.githubDidNotTakeIt": "GitHub didn't take this app's versions. Try again.",
  "main.team.notAGithubName": "That name can't be used on GitHub.",
  "main.team.onlyOnABranch": "Korvel can only sync while you are on a branch.",
  "main.team.githubRulesSayNotYet": "GitHub's rules for this app don't allow merging yet.",
  "main.team.mainTakesOnlyPullRequests":
    "GitHub only takes changes to {main} through a pull request.",
  "main.team.syncBeforeMerging": "Sync first, so GitHub has your latest versions, then merge.",
  "main.team.changedSinceReviewed":
    "This branch changed on GitHub since it was reviewed. Sync to bring it in, then merge.",
  "main.team.gitDidNotFinish": "Korvel couldn't finish that. Try again in a moment.",
  "main.team.chooseFolder": "Choose a folder on this Mac to put it in.",
  "main.team.chooseFolder.win": "Choose a folder on this PC to put it in.",
  "main.team.chooseFolder.linux": "Choose a folder on this computer to put it in.",
  "main.team.githubDidNotMerge": "GitHub didn't merge it.",
  "main.team.mergedSyncToBringIn": "Merged into {main} on GitHub. Sync {main} to bring it in.",
  "main.team.mergedInto": "Merged into {main}.",
  "main.team.mergedOnGithubThen": "Merged into {main} on GitHub. {then}",
  "main.team.syncToBringIn": "Sync {main} to bring it in.",
  "main.team.teammateSending": "A teammate is sending at the same moment. Try Sync again.",
  "main.team.syncStopped": "Sync stopped. Try again in a moment.",
  "main.team.unknownProblem":
    "Korvel couldn't check GitHub just now. Your work is safe on this Mac.",
  "main.team.unknownProblem.win":
    "Korvel couldn't check GitHub just now. Your work is safe on this PC.",
  "main.team.unknownProblem.linux":
    "Korvel couldn't check GitHub just now. Your work is safe on this computer.",
  "main.team.aTeammate": "a teammate",
  "main.team.yourOtherCopy": "another copy of your work",
  "main.team.pr.conflicts": "It conflicts with main. Sync with main to fix it.",
  "main.team.pr.needsApproval":
    "GitHub needs an approval before this can be merged. That's a rule your team set on GitHub.",
  "main.team.pr.waiting":
    "GitHub is waiting for something before this can be merged (a check or another approval).",
  "main.team.pr.behind": "main has moved on since this was made. Sync with main, then merge.",
  "main.provider.hint.401": "Korvel is no longer signed in to {label}. Reconnect it in Settings.",
  "main.provider.hint.403": "This {label} token does not have permission to read that.",
  "main.provider.hint.404": "That {label} item no longer exists. It may have been deleted.",
  "main.provider.hint.429": "{label} received too many requests. Wait a minute and try again.",
  "main.provider.hint.5xx":
    "{label} is having trouble right now. This is on their side, not yours.",
  "main.provider.hint.2xx":
    "{label} replied in a way Korvel did not expect. This is usually temporary.",
  "main.provider.hint.other":
    "{label} could not handle that request. If it keeps happening, reconnect {label} in Settings.",
  "main.provider.hintWithTheirWords": "{hint} {label} said: {said}",
  "main.provider.unreachable":
    "Could not reach {label}. Check your internet connection and try again.",
  "main.provider.unreadable":
    "{label} sent back something unexpected. If you are on hotel or public wifi, a sign-in page may be intercepting the connection.",
  "main.provider.railwayUnreadable": "Railway sent back something Korvel could not read as JSON.",
  "main.provider.connectFirst": "Connect {label} first — open Settings and add your access token.",
  "main.github.signInCancelled": "GitHub sign-in was cancelled. Nothing was connected.",
  "main.github.codeExpired":
    "The GitHub code expired before it was approved. Start again to get a new one.",
  "main.github.signInMisconfigured":
    "GitHub could not complete the sign-in ({error}). This usually means Korvel is misconfigured rather than anything you did.",
  "main.github.signInTimedOut":
    "GitHub sign-in timed out waiting for approval. Start again to get a new code.",
  "main.github.signInNotWaiting":
    "That GitHub sign-in is no longer waiting. Start it again to get a new code.",
  "main.railway.connectFirst":
    "Connect Railway first — paste an account or workspace token from railway.com/account/tokens.",
  "main.railway.keyRefused":
    "That key was not accepted by Railway. Check you copied the whole thing, and that it has not been cancelled or run out.",
  "main.railway.keyRefusedSaid": "That key was not accepted by Railway. Railway said: {said}",
  "main.railway.incompleteSignIn": "Railway did not hand back a complete sign-in for this place.",
  "main.setup.projectUnchecked":
    "Korvel made a Railway project for this app last time and could not check whether it is still there, so it stopped rather than risk making a second one. Try again in a moment.",
  "main.setup.projectNotWrittenDown":
    "Korvel made the Railway project but could not write it down, so it stopped rather than risk making a second one. {detail}",
  "main.setup.accountUnreadable": "Korvel could not read what Railway said about your account.",
  "main.setup.patternUnchecked":
    "Korvel could not check whether this app follows the Korvel pattern, so it did not set anything up. {detail}",
  "main.setup.patternNotFollowed":
    "This app does not follow the Korvel pattern any more, so Korvel did not set anything up. Dev and Live need the Korvel pattern first.",
  "main.setup.environmentsMissing":
    "Railway did not report both places Korvel just made ('production' and 'dev').",
  "main.setup.liveAddressUnreadable":
    "Korvel could not read what Railway said about Live's address.",
  "main.setup.devAddressUnreadable": "Korvel could not read what Railway said about Dev's address.",
  "main.setup.managerMissing":
    "Korvel could not find {manager} on this computer to install what it needs.",
  "main.setup.couldNotInstall": "Korvel could not install it.",
  "main.share.cannotHere": "Korvel cannot set this up on this computer yet.",
  "main.share.couldNotGetIt": "Korvel could not get what it needs for this.",
  "main.share.stoppedBySignal": "it was stopped ({signal})",
  "main.share.stoppedWithCode": "it stopped ({code})",
  "main.share.stoppedNoAnswer": "it stopped (no answer)",
  "main.share.notTheFile":
    "What arrived was not the file Korvel was expecting, so it was thrown away.",
  "main.share.notSomewhereToAsk": "That is not somewhere Korvel will ask.",
  "main.share.offline": "Korvel could not reach the internet just now.",
  "main.share.answeredWith": "Korvel asked for it and was answered {status}.",
  "main.share.webPage": "What answered was a web page rather than the file.",
  "main.share.unsafePath":
    "What arrived tried to write somewhere it is not allowed to, so Korvel threw it away.",
  "main.share.unreadable": "What arrived could not be read, so Korvel threw it away.",
  "main.share.partway": "What arrived stopped part of the way through.",
  "main.share.notWhatExpected": "What arrived did not contain what Korvel was expecting.",
  "main.iac.throughALink":
    "Korvel did not write this app's Railway setup: its .railway folder, or a file in it, points somewhere else on this computer. Ask your assistant to replace it with an ordinary folder, then try again.",
  "main.live.noLiveInformation": "This app has no Live information for Korvel to open.",
  "main.place.noDatabase": "This place has no database Korvel can find.",
  "main.send.recordUnreadable":
    "Korvel cannot read its record of what was sent to Dev and Live. The next send to Dev begins a new one and keeps the old one beside it.",
  "main.send.linkFailed":
    "Korvel could not put {name} into the copy it sends from, so nothing was sent. {detail}",
  "main.request.sendFix.version": ' (version "{version}")',
  "main.request.sendFix.own":
    'Korvel tried to send this app to {place}{which} and could not get this version ready, so nothing was sent. This failure is in Korvel itself, not in the app. Korvel said: "{said}". Do not change the app for this. Look into it ({lookWith}), then explain to me in plain words what went wrong and what I can do, and whether I should press Send to {place} again.',
  "main.request.sendFix.failed":
    'Korvel tried to send this app to {place}{which} and it failed. Railway/Korvel said: "{said}". Find out why and fix it in this project ({lookWith}), then tell me in plain words what you fixed or what I need to do, and whether I should press Send to {place} again.',
  "main.request.sendFix.lookWith":
    "use korvel pattern, korvel deployments, and the skills {promoteSkill} and {patternSkill}; never touch Live directly",
} as const;
