/*
 * Supplies the Japanese wording of the app's messages as one flat table from dotted key to string,
 * with its shape tied to the English table through the return type. Both imports are type-only, so
 * they vanish when compiled and loading this module does not load the English strings. Nothing is
 * filled in here: names in braces such as {folder} or {label} stay as literal text in the returned
 * strings, and must be replaced before a person reads them. Some entries are fragments meant to
 * sit inside others, and a few keys have .win and .linux siblings because the plain wording says
 * Mac.
 */
import type { en } from "../en/main";
import type { TranslationOf } from "../entry";

export const ja = (): TranslationOf<typeof en> => ({
  "main.sql.empty": "クエリが空です",
  "main.sql.oneStatement": "一度に送信できる命令は1つだけです",
  "main.sql.selectOnly": "Korvel は読み取り専用のため、使えるクエリは SELECT と WITH だけです",
  "main.sql.writeKeyword":
    "Korvel は読み取り専用のため、書き込みのキーワードを含むクエリは使えません",
  "main.git.notInstalled": "このコンピュータには Git がインストールされていないようです。",
  "main.git.strangeFile":
    "Korvel はこのフォルダのバージ\u2060ョンに手を付けません。「{file}」が git の作る形と異なり、このコンピュータの別のファイルにつながるおそれがあるためです。アプリ自体は引き続き起動できます。",
  "main.git.anotherAccount":
    "このアプリのバージョンの保存先は「{folder}」になりますが、そこはこのコンピュータの別のアカウントのものです。アプリを自分のフォルダに移すと、Korvel がそこにバージョンを残します。",
  "main.git.anotherHistory":
    "このフォルダのバージョンは「{folder}」にあるとされていますが、そこにあるのは別のフォルダのバージ\u2060ョンです。Korvel はどちらにも手を付けません。ここで新しく始めるには、このフォルダの「.git」ファイルを削除してください。",
  "main.git.laidOutLikeGit":
    "「{folder}」はアプリではなく git の保管場所の形をしているため、Korvel はバージョンを残しません。",
  "main.probe.programsUnreadable":
    "Korvel は、このコンピュータにインストールされているプログラムの一覧を読み取れませんでした。",
  "main.vault.noEncryption": "OS の暗号化機能を使えないため、認証情報を保存できません",
  "main.vault.unreadable":
    "保存した接続を Korvel で開けません。「設定」で理由を確かめ、消去できます。",
  "main.vault.needsVisualCpp":
    "サインイン情報を安全に保存するための部品が、この PC にありません。ターミナルで次のコマンドを実行してから、もう一度お試しください：{command}",
  "main.vault.locked":
    "保存した接続を保護するキーチェーンが開かなかったため、Korvel は接続を今は読み取れません。もう一度試し、パスワードを求められたら入力してください。",
  "main.leadsElsewhere":
    "このフォルダの「{name}」は、このコンピュータの別の場所につながっているか、Korvel がそこで必要とするものではありません。普通のファイルかフォルダに置き換えるようアシスタントに頼んでから、もう一度試してください。",
  "main.noRoom": "ディスクの空き容量が足りません。空き容量を増やしてから、もう一度試してください。",
  "main.notWritable":
    "そこでは何も変更できません。フォルダまたはそのディスクが書き込み禁止になっています。",
  "main.assistant.notFound":
    "このコンピュータに {name} が見つかりませんでした。先にインストールするか、別のアシスタントを選んでください。",
  "main.move.button.move": "「アプリケーション」に移動",
  "main.move.button.notNow": "今はしない",
  "main.move.message": "Korvel を「アプリケーション」フォルダに移動しますか？",
  "main.move.detail":
    "Korvel は、「アプリケーション」フォルダにあるときだけアップデートできます。移動すると、すぐに開き直します。",
  "main.start.newVersion":
    "Korvel {version} を初めて起動しています。少し時間がかかることがあります。",
  "main.start.cannotSave":
    "Korvel は、{folder} に何も保存できないため起動できませんでした。ディスクがいっぱいか、フォルダに書き込めなくなっています。",
  "main.python.needs": "このアプリを動かすには、このコンピュータに Python 3.10 以降が必要です。",
  "main.python.needsSentence":
    "{needs}Korvel が Python をインストールすることはありません。入手方\u2060法は、アシスタントが教えてくれます。",
  "main.run.pythonPackagesMissing":
    "このアプリのパッケージは、このコンピュータではセットアップ前です。「このコンピュータをセットアップする」の「自動でセットアップ」を押してから、もう一度起動してください。",
  "main.run.pythonCannotStart":
    "Korvel は、このアプリを起動できませんでした。Korvel が割り当てるポートで起動する方\u2060法が、まだアプリに書かれていないためです。足りないものは、「Korvel パターンに合わせる」のステップに表示されています。",
  "main.run.pythonNoPort":
    "Korvel は、このアプリに使える空きポートをこのコンピュータで見つけられなかったため、起動しませんでした。使っていないものを閉じてから、もう一度試してください。",
  "main.noSuchProject": "このプロジェクトは、もう Korvel に登録されていません。",
  "main.scaffold.folderGone":
    "フォルダ {folder} がこのコンピュータに見つかりません。移動または削除されたか、名前が変わったのかもしれません。",
  "main.ipc.notAProject":
    "Korvel が中を見るのは、プロジェクトとして追加したフォルダだけです。このフォルダは追加されていません。",
  "main.ipc.start.folderGone":
    "Korvel は、このアプリを起動できませんでした。フォルダ {folder} がこのコンピュータに見つかりません。移動または削除されたか、名前が変わったのかもしれません。",
  "main.ipc.start.noPackageFile":
    "Korvel は、このアプリを起動できませんでした。アプリの起動方\u2060法を書いたファイル package.json が、このフォルダに見つかりません。",
  "main.ipc.start.packageUnreadable":
    "Korvel は、このアプリを起動できませんでした。package.json を設定のファイルとして読み取れません。正しい JSON ではない内容が書き込まれています。",
  "main.ipc.start.noScripts":
    "Korvel は、このアプリを起動できませんでした。package.json に、アプリの起動方\u2060法が書かれていません。",
  "main.ipc.start.noRunnable":
    "Korvel は、このアプリを起動できませんでした。package.json に、Korvel が実行できるスクリプトがありません。",
  "main.ipc.start.procfile":
    "このアプリは、Procfile の {line} の行から起動します。{script} という名前のものからは起動しません。",
  "main.ipc.railwayWhichProject":
    "Korvel は、この Railway への接続がどのプロジェクトのものかを判断できません。",
  "main.ipc.session.folderGone":
    "Korvel は、ここでセッションを開けませんでした。フォルダ {folder} がこのコンピュータに見つかりません。移動または削除されたか、名前が変わったのかもしれません。",
  "main.ipc.session.notAFolder":
    "Korvel は、ここでセッションを開けませんでした。{folder} はフォルダではなくファイルです。",
  "main.ipc.railwayNeedsProject":
    "Korvel を Railway に接続するには、プロジェクトを開いておく必要があります。",
  "main.ipc.tokenRefused":
    "このアクセストークンは {provider} に受け付けられませんでした。全体をコピーしたか、取り消しや期限切れになっていないかを確認してください。",
  "main.ipc.githubSignInOff":
    "この版の Korvel では、GitHub でのサインインを使えません。代わりにトークンをペーストしてください。",
  "main.ipc.badLink": "このリンクは正しいウェブアドレスではないため、開けませんでした。",
  "main.ipc.notWebLink":
    "Korvel が開くのはウェブのリンクだけです。これはウェブのリンクではありません。",
  "main.ipc.nothingToStart":
    "このプロジェクトはもう Korvel に登録されていないため、起動するものがありません。",
  "main.ipc.scriptGone":
    "このプロジェクトに、{script} という名前のスクリプトが見つかりません。Korvel が前に確認したあとで、package.json が変わったのかもしれません。",
  "main.ipc.nothingToInstall":
    "このプロジェクトはもう Korvel に登録されていないため、インストールするものがありません。",
  "main.ipc.nothingToInstallNow": "今は、このアプリにインストールするものはありません。",
  "main.ipc.noSuchCheckpoint": "そのチェックポイントは存在しません。",
  "main.store.unreadable":
    "プロジェクトの一覧を Korvel で開けません。「設定」で理由を確かめ、消去できます。",
  "main.store.folderInUse": "このフォルダ（{folder}）は、別のプロジェクトで使われています：{name}",
  "main.db.binaryData": "（バイナリデータ、{bytes}バイト）",
  "main.pattern.unknown":
    "Korvel が認識できるのは、Node アプリと Python アプリです。このアプリをどちらかに合わせるよう、アシスタントに依頼してください。",
  "main.pattern.noDbFile.ok": "アプリの履歴に、データファイルは保存されていません。",
  "main.pattern.noDbFile.fail":
    "アプリの履歴にデータファイルが保存されています。このままでは Dev と Live に送信されてしまいます。",
  "main.pattern.recognised.node": "Korvel は、これを Node アプリとして認識しています。",
  "main.pattern.recognised.python": "Korvel は、これを Python アプリとして認識しています。",
  "main.pattern.recognised.noPackageList":
    "これは Python アプリですが、必要なパッケージが書かれていません。",
  "main.pattern.recognised.fail":
    "Korvel が認識できるのは、Node アプリと Python アプリです。このアプリは、まだどちらでもありません。",
  "main.pattern.starts.ok": "アプリに起動方法が書かれています。",
  "main.pattern.starts.fail": "アプリに起動方法が書かれていません。",
  "main.pattern.starts.failOnline":
    "このコンピュータでの起動方\u2060法は書かれていますが、Dev と Live での起動方\u2060法が書かれていません。",
  "main.pattern.starts.failWindowsAnd":
    "アプリの起動の行が、2つの手順を「&&」でつないでいます。Windows では実行できません。",
  "main.pattern.starts.failWindowsHost":
    "アプリの起動の行が「$HOST」を使っています。Windows では別の意味になります。",
  "main.pattern.port.ok": "アプリは、Korvel が割り当てるポートで起動します。",
  "main.pattern.port.notFixed": "Dev と Live では、アプリは固定のポートを必要としません。",
  "main.pattern.port.failFixed":
    "アプリがいつも同じ固定のポートで起動するため、動かす場所を Korvel が選べません。",
  "main.pattern.port.failNotGiven":
    "アプリが Korvel の割り当てるポートで起動しないため、動かす場所を Korvel が選べません。",
  "main.pattern.runtime.nodeOk": "このアプリに必要な Node を、Korvel が用意できます。",
  "main.pattern.runtime.nodeFail": "このアプリに必要な Node が、Korvel にまだありません。",
  "main.pattern.runtime.pythonOk": "Python 3.10 以降が、このコンピュータにあります。",
  "main.pattern.runtime.pythonFail":
    "Python 3.10 以降が、このコンピュータにありません。Korvel がインストールすることはありません。",
  "main.pattern.databaseUrl.ok": "アプリは、Korvel が渡す設定を使ってデータの場所を見つけます。",
  "main.pattern.databaseUrl.fail":
    "アプリが、データの保存場所を Korvel の渡す設定から読み取っていません。",
  "main.pattern.databaseUrl.failOtherWay":
    "アプリがデータの場所を見つける方法が、Korvel に必要な形ではありません。",
  "main.pattern.localSqlite.ok":
    "このコンピュータでは、アプリはデータをローカルのファイルに保存します。",
  "main.pattern.localSqlite.fail":
    "このコンピュータで、アプリがデータをローカルのファイルに保存するようになっていません。",
  "main.pattern.localSqlite.failOtherWay":
    "このコンピュータで、アプリがデータをローカルのファイルに保存する方法が、Korvel に必要な形ではありません。",
  "main.pattern.migrations.ok": "データの保存方法の変更が、1つずつ記録されています。",
  "main.pattern.migrations.fail": "データの保存方法の変更が、1つずつ記録されていません。",
  "main.pattern.migrations.failOtherWay":
    "データの保存方法の変更が、Korvel に必要な形で記録されていません。",
  "main.pattern.migrateCommand.ok": "記録された変更を適用するコマンドが、アプリに1つあります。",
  "main.pattern.migrateCommand.fail":
    "記録された変更をまとめて適用するコマンドが、アプリにありません。",
  "main.pattern.migrateCommand.failOtherWay":
    "記録された変更をアプリが適用する方法が、Korvel に必要な形ではありません。",
  "main.pattern.postgres.ok": "アプリは、Dev と Live が用意する保存場所を使えます。",
  "main.pattern.postgres.fail": "アプリは、Dev と Live が用意する保存場所をまだ使えません。",
  "main.diff.notMadeOfWords": "文字でできたファイルではないため、表示できるものはありません。",
  "main.diff.thereWasMore": "このファイルには、ここに表示していない続きがあります。",
  "main.keeping.notOnASafeCopy":
    "Korvel は、これが作業のどのコピーなのかを判断できなかったため、ポイントを残せませんでした。",
  "main.keeping.nothingToKeep":
    "残すものはありません。最後に残したポイントから、何も変わっていません。",
  "main.keeping.nameAlreadyUsed": "その名前の作業のコピーは、すでにあります。",
  "main.keeping.notAName": "作業のコピーの名前に使えるのは、英字の小文字、数字、ハイフンだけです。",
  "main.keeping.noSuchCopy": "その名前の作業のコピーはありません。",
  "main.keeping.alreadyInThatCopy": "すでに、その作業のコピーで作業しています。",
  "main.keeping.repositoryInTheWay":
    "これを行うと、独自の履歴を持つフォルダの場所にファイルが置かれます：{names}。先に、そのフォルダの名前を変えるか、このフォルダの外に移してください。",
  "main.keeping.changedInTheWay":
    "これを行うと、どのバージ\u2060ョンにも入っていない作業が上\u2060書きされます：{files}。先に、その作業を保存するか、元に戻してください。",
  "main.keeping.ignoredInTheWay":
    "これを行うと、どのバージ\u2060ョンにも入っていないファイルが上\u2060書きされます：{files}。先に、そのファイルの名前を変えるか、このフォルダの外に移してください。",
  "main.checkpoints.unsafeFolder": "Korvel は、このフォルダのチェックポイントを安全に残せません。",
  "main.checkpoints.couldNotCheck": "Korvel は、このフォルダの変更を確認できませんでした。",
  "main.checkpoints.couldNotList":
    "Korvel は、このフォルダのチェックポイントを読み取れませんでした。",
  "main.checkpoints.couldNotCreate":
    "Korvel は、このフォルダのチェックポイントを保存できませんでした。",
  "main.checkpoints.couldNotPreview": "Korvel は、元に戻すと何が変わるかを確認できませんでした。",
  "main.checkpoints.restoreNothingChanged": "元に戻せませんでした。何も変わっていません。",
  "main.checkpoints.restoreHalfway":
    "最後まで元に戻せませんでした。直前の状態は、チェックポイントとして残してあります。",
  "main.checkpoints.nothingToRename":
    "変更する名前はありません。このブランチの名前は master ではありません。",
  "main.checkpoints.notInThisLine": "そのバージョンは、今作業しているブランチにありません。",
  "main.checkpoints.alreadyLooksLikeThat": "今の作業は、すでにそのバージョンとまったく同じです。",
  "main.checkpoints.couldNotReadCopies":
    "Korvel は、このフォルダにある作業のコピーを読み取れませんでした。",
  "main.checkpoints.couldNotMakeCopy":
    "Korvel は、いろいろ試すための作業のコピーを作れませんでした。",
  "main.checkpoints.couldNotMove": "Korvel は、作業をそのコピーに移せませんでした。",
  "main.checkpoints.couldNotKeep": "Korvel は、このポイントを残せませんでした。",
  "main.checkpoints.couldNotReadVersions":
    "Korvel は、このフォルダのバージョンを読み取れませんでした。",
  "main.checkpoints.noSuchVersion": "そのバージョンは存在しません。",
  "main.checkpoints.couldNotGoBack": "Korvel は、そのバージ\u2060ョンに戻せませんでした。",
  "main.checkpoints.couldNotStopTracking":
    "Korvel は、それらのフォルダを履歴から外せませんでした。",
  "main.checkpoints.couldNotRename":
    "Korvel は、このブランチの名前を main に変更できませんでした。",
  "main.checkpoints.couldNotKeepSave": "Korvel は、この保存内容をポイントとして残せませんでした。",
  "main.checkpoints.couldNotSeeChanges":
    "Korvel は、このフォルダで何が変わったかを確認できませんでした。",
  "main.checkpoints.couldNotSeeVersionChanges":
    "Korvel は、このバージ\u2060ョンで何が変わったかを確認できませんでした。",
  "main.checkpoints.mergeInProgress":
    "マージの途中です。保存する前に、「バージョン」で修正するかキャンセルしてください。",
  "main.checkpoints.renameHasRemote":
    "このフォルダは、オンラインにある別のコピーとつながっていて、そのブランチの名前も master です。先にそちらの名前を変更してから、ここで変更してください。",
  "main.team.teammateDataFile":
    "チームのメンバーのバージ\u2060ョンに、ローカルのデータファイル（{files}）が含まれています。取り込むとこのコンピュータのデータが置き換わるため、Korvel は取り込みません。そのファイルを保存しないようメンバーに頼んでから、もう一度「同期」を押してください。",
  "main.team.sentVersionsHoldData":
    "保存したバージョンの一部に、ローカルのデータファイル（{files}）が含まれています。Korvel はこれを GitHub に送信しません。バージ\u2060ョンから取り除く方法を、アシスタントに聞いてください。",
  "main.team.offline": "GitHub に接続できません。作業はこの Mac に安全に残っています。",
  "main.team.offline.win": "GitHub に接続できません。作業はこの PC に安全に残っています。",
  "main.team.offline.linux":
    "GitHub に接続できません。作業はこのコンピュータに安全に残っています。",
  "main.team.auth": "GitHub に接続し直してください。",
  "main.team.noAccess":
    "この GitHub アカウントでは、GitHub にあるこのアプリを見られません。所有者に追加を頼んでください。",
  "main.team.moved":
    "このアプリは、登録されているアドレスの GitHub にはもうありません。新しいアドレスを設定するよう、アシスタントに頼んでください。",
  "main.team.unsafeSettings":
    "Korvel は、このアプリを安全に同期できません。アプリの設定が、git に何かを実行させたり、接続方\u2060法を変えたりするようになっています。",
  "main.team.onlyGithub": "Korvel の送信先は GitHub だけです。",
  "main.team.noMergeGoingOn": "完了するマージはありません。",
  "main.team.saveBeforeMerging": "ほかの作業を取り込む前に、変更を保存してください。",
  "main.team.overwrittenByMerge":
    "このマージを行うと、変更したファイルが上\u2060書きされます：{files}。先に、その変更を保存するか取り消してください。",
  "main.team.badBranchName": "「{name}」はブランチの名前に使えません。",
  "main.team.noBranchHere": "この Mac には、「{name}」という名前のブランチがまだありません。",
  "main.team.noBranchHere.win": "この PC には、「{name}」という名前のブランチがまだありません。",
  "main.team.noBranchHere.linux":
    "このコンピュータには、「{name}」という名前のブランチがまだありません。",
  "main.team.noBranchOnGithub": "GitHub には、「{name}」という名前のブランチがまだありません。",
  "main.team.badGithubAddress": "その GitHub アドレスは使えません。",
  "main.team.alreadyHasAddress": "このアプリには、すでに GitHub アドレスがあります。",
  "main.team.branchExists": "「{name}」という名前のブランチは、すでにあります。",
  "main.team.saveBeforeSwitching": "ブランチを切り替える前に、変更を保存してください。",
  "main.team.folderExists": "その場所には、同じ名前のフォルダがすでにあります。",
  "main.team.mergeAlreadyGoing":
    "すでにマージの途中です。先に、マージを完了するかキャンセルしてください。",
  "main.team.stillInConflict": "まだ競合しているファイルがあります：{files}",
  "main.team.markersStill": "競合の目印がまだ残っています：{files}",
  "main.team.finishTheMergeFirst":
    "マージの途中です。先に、マージを完了するかキャンセルしてください。",
  "main.team.notOnGithubYet": "このアプリは、まだ GitHub にありません。",
  "main.team.alreadyOnGithub": "このアプリは、すでにオンラインのアドレスとつながっています。",
  "main.team.connectGithubFirst": "先に GitHub に接続してください。",
  "main.team.startVersionsFirst":
    "GitHub に追加する前に、このアプリの最初のバージョンを保存してください。",
  "main.team.notFromTheSharedBranch":
    "プルリクエストは、{main} からではなく、別のブランチから作成します。先に、新しいブランチを作成してください。",
  "main.team.nothingNewOnBranch":
    "このブランチには、まだ新しい変更がありません。先に何かを変更してください。",
  "main.team.noOpenPullRequest": "このブランチには、開いているプルリクエストがありません。",
  "main.team.githubDidNotTakeIt":
    "GitHub がこのアプリのバージョンを受け付けませんでした。もう一度試してください。",
  "main.team.notAGithubName": "その名前は GitHub で使えません。",
  "main.team.onlyOnABranch": "Korvel が同期できるのは、ブランチで作業しているときだけです。",
  "main.team.githubRulesSayNotYet": "このアプリの GitHub でのルールにより、まだマージできません。",
  "main.team.mainTakesOnlyPullRequests":
    "GitHub の {main} への変更は、プルリクエストでしか受け付けられません。",
  "main.team.syncBeforeMerging":
    "先に同期して、最新のバージョンを GitHub に送信してから、マージしてください。",
  "main.team.changedSinceReviewed":
    "レビューのあとで、GitHub のこのブランチが変更されています。同期して取り込んでから、マージしてください。",
  "main.team.gitDidNotFinish":
    "最後まで実行できませんでした。少し待ってから、もう一度試してください。",
  "main.team.chooseFolder": "この Mac で、保存先のフォルダを選んでください。",
  "main.team.chooseFolder.win": "この PC で、保存先のフォルダを選んでください。",
  "main.team.chooseFolder.linux": "このコンピュータで、保存先のフォルダを選んでください。",
  "main.team.githubDidNotMerge": "GitHub はマージしませんでした。",
  "main.team.mergedSyncToBringIn":
    "GitHub で {main} にマージしました。{main} を同期して取り込んでください。",
  "main.team.mergedInto": "{main} にマージしました。",
  "main.team.mergedOnGithubThen": "GitHub で {main} にマージしました。{then}",
  "main.team.syncToBringIn": "{main} を同期して取り込んでください。",
  "main.team.teammateSending":
    "チームのメンバーが同時に送信しています。もう一度「同期」を押してください。",
  "main.team.syncStopped": "同期が止まりました。少し待ってから、もう一度試してください。",
  "main.team.unknownProblem":
    "Korvel は、GitHub を確認できませんでした。作業はこの Mac に安全に残っています。",
  "main.team.unknownProblem.win":
    "Korvel は、GitHub を確認できませんでした。作業はこの PC に安全に残っています。",
  "main.team.unknownProblem.linux":
    "Korvel は、GitHub を確認できませんでした。作業はこのコンピュータに安全に残っています。",
  "main.team.aTeammate": "チームのメンバー",
  "main.team.yourOtherCopy": "作業の別のコピー",
  "main.team.pr.conflicts": "main と競合しています。main と同期して修正してください。",
  "main.team.pr.needsApproval":
    "マージするには、GitHub での承認が必要です。チームが GitHub で設定したルールです。",
  "main.team.pr.waiting": "マージする前に、GitHub が何か（チェックや別の承認）を待っています。",
  "main.team.pr.behind":
    "これを作成したあとで、main が先に進みました。main と同期してから、マージしてください。",
  "main.provider.hint.401":
    "{label} へのサインインが切れています。「設定」で接続し直してください。",
  "main.provider.hint.403": "この {label} のトークンには、それを読み取る権限がありません。",
  "main.provider.hint.404":
    "{label} にあったその項目は、もう存在しません。削除されたのかもしれません。",
  "main.provider.hint.429":
    "{label} への要求が多すぎました。1分ほど待ってから、もう一度試してください。",
  "main.provider.hint.5xx":
    "{label} で問題が起きています。原因は {label} 側にあり、ここでの操作のせいではありません。",
  "main.provider.hint.2xx":
    "{label} から、Korvel が想定していない応答がありました。たいていは一時的なものです。",
  "main.provider.hint.other":
    "{label} がその要求を処理できませんでした。何度も起きるときは、「設定」で {label} に接続し直してください。",
  "main.provider.hintWithTheirWords": "{hint}{label} からのメッセージ：{said}",
  "main.provider.unreachable":
    "{label} に接続できませんでした。インターネット接続を確認してから、もう一度試してください。",
  "main.provider.unreadable":
    "{label} から予期しない応答がありました。ホテルや公共の Wi-Fi を使っているときは、サインインページが接続をさえぎっているのかもしれません。",
  "main.provider.railwayUnreadable":
    "Railway からの応答を、Korvel は JSON として読み取れませんでした。",
  "main.provider.connectFirst":
    "先に {label} に接続してください。「設定」を開いて、アクセストークンを追加します。",
  "main.github.signInCancelled":
    "GitHub でのサインインがキャンセルされました。何も接続されていません。",
  "main.github.codeExpired":
    "承認される前に、GitHub のコードの期限が切れました。もう一度始めて、新しいコードを取得してください。",
  "main.github.signInMisconfigured":
    "GitHub はサインインを完了できませんでした（{error}）。たいていは Korvel の設定の誤りが原因で、操作の間\u2060違いではありません。",
  "main.github.signInTimedOut":
    "GitHub での承認を待っている間に、時間\u2060切れになりました。もう一度始めて、新しいコードを取得してください。",
  "main.github.signInNotWaiting":
    "その GitHub でのサインインは、もう承認を待っていません。もう一度始めて、新しいコードを取得してください。",
  "main.railway.connectFirst":
    "先に Railway に接続してください。railway.com/account/tokens でアカウントまたはワークスペースのキーをコピーして、ペーストします。",
  "main.railway.keyRefused":
    "このキーは Railway に受け付けられませんでした。全体をコピーしたか、取り消しや期限切れになっていないかを確認してください。",
  "main.railway.keyRefusedSaid":
    "このキーは Railway に受け付けられませんでした。Railway からのメッセージ：{said}",
  "main.railway.incompleteSignIn":
    "この場所へのサインインに必要な情報が、Railway からすべて届きませんでした。",
  "main.setup.projectUnchecked":
    "Korvel は前回、このアプリのために Railway のプロジェクトを作成しましたが、それがまだあるかどうかを確認できませんでした。2つ目を作ってしまわないように、中止しました。少し待ってから、もう一度試してください。",
  "main.setup.projectNotWrittenDown":
    "Korvel は Railway のプロジェクトを作成しましたが、それを記録できませんでした。2つ目を作ってしまわないように、中止しました。{detail}",
  "main.setup.accountUnreadable":
    "Korvel は、Railway から届いたアカウントの情報を読み取れませんでした。",
  "main.setup.patternUnchecked":
    "Korvel は、このアプリが Korvel パターンに沿っているかどうかを確認できなかったため、何もセットアップしませんでした。{detail}",
  "main.setup.patternNotFollowed":
    "このアプリは Korvel パターンに沿わなくなったため、Korvel は何もセットアップしませんでした。Dev と Live を使うには、先に Korvel パターンに合わせる必要があります。",
  "main.setup.environmentsMissing":
    "Korvel が作成したばかりの2つの場所（production と dev）が、Railway の応答にそろっていませんでした。",
  "main.setup.liveAddressUnreadable":
    "Korvel は、Railway から届いた Live のアドレスを読み取れませんでした。",
  "main.setup.devAddressUnreadable":
    "Korvel は、Railway から届いた Dev のアドレスを読み取れませんでした。",
  "main.setup.managerMissing":
    "Korvel は、必要なものをインストールするための {manager} を、このコンピュータで見つけられませんでした。",
  "main.setup.couldNotInstall": "必要なものをインストールできませんでした。",
  "main.share.cannotHere": "Korvel は、このコンピュータではまだこれをセットアップできません。",
  "main.share.couldNotGetIt": "Korvel は、これに必要なものを取得できませんでした。",
  "main.share.stoppedBySignal": "外部から停止されました（{signal}）",
  "main.share.stoppedWithCode": "停止しました（{code}）",
  "main.share.stoppedNoAnswer": "停止しました（応答なし）",
  "main.share.notTheFile":
    "届いたものは、Korvel が求めていたファイルではなかったため、破棄しました。",
  "main.share.notSomewhereToAsk": "Korvel は、その場所からは取得しません。",
  "main.share.offline": "Korvel は、インターネットに接続できませんでした。",
  "main.share.answeredWith": "Korvel が取得しようとしたところ、{status} という応答がありました。",
  "main.share.webPage": "ファイルではなく、ウェブページが返ってきました。",
  "main.share.unsafePath":
    "届いたものが、許可されていない場所に書き込もうとしたため、Korvel が破棄しました。",
  "main.share.unreadable": "届いたものを読み取れなかったため、Korvel が破棄しました。",
  "main.share.partway": "届いたものが、途中で切れていました。",
  "main.share.notWhatExpected": "届いたものに、Korvel が必要としていたものが入っていませんでした。",
  "main.iac.throughALink":
    "Korvel は、このアプリの Railway のセットアップファイルを書き込みませんでした。.railway フォルダか、その中のファイルが、このコンピュータの別の場所を指しているためです。普通のフォルダに置き換えるようアシスタントに依頼してから、もう一度試してください。",
  "main.live.noLiveInformation": "このアプリには、Korvel が開ける Live の情報がありません。",
  "main.place.noDatabase": "この場所には、Korvel が見つけられるデータベースがありません。",
  "main.send.recordUnreadable":
    "Dev と Live に何を送信したかの記録を、Korvel が読み取れません。次に Dev に送信すると新しい記録が始まり、古い記録もその隣に残ります。",
  "main.send.linkFailed":
    "Korvel は、送信に使うコピーに {name} を入れられなかったため、何も送信しませんでした。{detail}",
  "main.request.sendFix.version": "、バージョン「{version}」",
  "main.request.sendFix.own":
    "Korvel がこのアプリを送信しようとしましたが（送信先：{place}{which}）、このバージョンの準備ができなかったため、何も送信されませんでした。これはアプリではなく、Korvel 自体の問題です。Korvel のメッセージ：「{said}」。このためにアプリを変更しないでください。原因を調べて（{lookWith}）、何が起きたのか、私に何ができるのか、もう一度「{place} に送信」を押すべきかどうかを、わかりやすい言葉で説明してください。",
  "main.request.sendFix.failed":
    "Korvel がこのアプリを送信しようとしましたが（送信先：{place}{which}）、失敗しました。Railway または Korvel のメッセージ：「{said}」。原因を調べて、このプロジェクトの中で修正してください（{lookWith}）。そのあと、何を修正したのか、私が何をする必要があるのか、もう一度「{place} に送信」を押すべきかどうかを、わかりやすい言葉で教えてください。",
  "main.request.sendFix.lookWith":
    "korvel pattern、korvel deployments、スキル {promoteSkill} と {patternSkill} を使い、Live には決して直接触れないこと",
});
