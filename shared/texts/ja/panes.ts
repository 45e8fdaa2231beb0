/*
 * Supplies the Japanese wording for panes that show whether the app is running, where it keeps its
 * data, the rows of a table with filters and sorting, and the folder's Git history. It is pure
 * data: calling the function returns a flat table from dotted keys to text, and no lookup or
 * filling-in happens here. Names in braces stay in the strings as slots for values supplied later.
 * Several entries are pieces of a larger sentence, so their grammar and punctuation have to fit
 * the template they go into. Both imports are type-only and are erased on compilation, so they
 * load no module at run time.
 */
import type { en } from "../en/panes";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new object, so changing one result cannot affect the next. Counted entries
 * hold only the other form because Japanese has a single plural category: count 3 in
 * panes.table.total reads 全部で3行です。 The panes.rows entries name their slot {n} rather than {count},
 * so the slot names are not interchangeable. Filter words come after the value: age, 5 and より大きい
 * in panes.filter.chipValue give "age が 5 より大きい". panes.detail.said puts nothing between
 * {sentence} and the text after it, so that sentence must bring its own full stop. The U+2060
 * escapes are invisible word joiners that prevent a line break inside a word.
 */
export const ja = (): TranslationOf<typeof en> => ({
  "panes.run.title": "アプリ",
  "panes.run.runningAddress": "アプリはこのコンピュータで動いています。開くと見られます。",
  "panes.run.starting":
    "起動中です。アプリの準備ができるのを Korvel が待っています。様子は横のパネルで見られます。",
  "panes.run.runningNoAddress":
    "アプリは動いていますが、Korvel が認識できるアドレスを出力していないため、見られる場所がわかりません。これまでの出力は、すべて横のパネルにあります。",
  "panes.run.stopped": "アプリを停止しました。このコンピュータでは、もう動いていません。",
  "panes.run.finished":
    "アプリは処理を終えて終了し、もう動いていません。起動方\u2060法によっては、処理が終わると止まるものもあります。動き続けるはずだった場合は、横のパネルの出力を確認してください。",
  "panes.run.neverStarted":
    "アプリは起動した直後に停止したため、実際には動いていません。停止するまでの出力が、横のパネルにあります。原因はそこに書かれているはずです。",
  "panes.run.crashed":
    "アプリはエラーで停止しました（コード {code}）。停止するまでの出力が、横のパネルにあります。",
  "panes.run.checkFailed":
    "Korvel は、このプロジェクトの起動方\u2060法を確認できませんでした。今回読み取れなかっただけで、アプリに問題はありません。",
  "panes.run.cannotStartYet":
    "Korvel が割り当てるポートで起動する方\u2060法が、まだこのアプリに書かれていません。足りないものは、「Korvel パターンに合わせる」のステップに表示されています。",
  "panes.run.needsPackages":
    "このアプリのパッケージは、このコンピュータではセットアップ前です。「このコンピュータをセットアップする」の「自動でセットアップ」を押すと、起動できるようになります。",
  "panes.run.checking": "このプロジェクトの起動方\u2060法を確認しています…",
  "panes.run.noProject":
    "このプロジェクトはもう Korvel に登録されていないため、起動するものがありません。",
  "panes.run.noFolder":
    "Korvel は、このプロジェクトのフォルダを見つけられないため、起動するものがありません。フォルダが移動または削除されたか、名前が変わったのかもしれません。",
  "panes.run.noPackageFile":
    "このフォルダには、まだアプリがありません。アプリには、起動方\u2060法を書いた package.json というファイルがありますが、このフォルダには見つかりません。ここに何かを作るよう AI アシスタントに依頼すると、表示されます。",
  "panes.run.packageFileUnreadable":
    "このフォルダには package.json がありますが、正しくない内容があるため、Korvel は読み取れませんでした。Korvel は、アプリの起動方\u2060法を推測で決めません。",
  "panes.run.noScripts":
    "このプロジェクトには package.json がありますが、アプリの起動方\u2060法が書かれていません。Korvel が起動方\u2060法を勝手に作ることはありません。",
  "panes.run.noRunnableScript":
    "このプロジェクトには起動方\u2060法が書かれていますが（{names}）、Korvel が実行してよいと判断できる名前のものがありません。",
  "panes.run.notStarted":
    "アプリは、このコンピュータで起動していません。起動すると、見られる場所を Korvel が表示します。",
  "panes.local.named.both": "{host} にある {database}",
  "panes.local.named.host": "{host} にあるもの",
  "panes.local.named.none": "このプロジェクトが指定しているもの",
  "panes.local.kind.other": "Korvel が認識できない種類",
  "panes.local.target.noProject":
    "このプロジェクトはもう Korvel に登録されていないため、情報の保存場所を探せません。",
  "panes.local.target.folderUnavailable":
    "Korvel は、このプロジェクトのフォルダを見つけられないため、情報の保存場所を探せませんでした。フォルダが移動または削除されたか、名前が変わったのかもしれません。",
  "panes.local.target.none":
    "アプリは、まだ情報を保存していません。これは普通のことです。ほとんどのアプリは、最初に動いたときに保存場所を作ります。作られると、ここに表示されます。",
  "panes.local.target.settingUnreadable":
    "このプロジェクトの {origin} に、情報の保存場所のアドレスが書かれていますが、Korvel はどこを指しているのかを判断できませんでした。推測では開きません。",
  "panes.local.target.unsupportedKind":
    "このプロジェクトの情報の保存先（{kind}）を、Korvel はまだ読み取れません。読み取れるのは Postgres と SQLite です。保存先は {origin} に書かれていました。",
  "panes.local.target.inMemory":
    "このプロジェクトの情報の保存場所（{origin} に書かれているもの）は、アプリが動いている間だけ存在し、停止すると消えます。そのため、ここに表示できるものはありません。",
  "panes.local.target.outsideProject":
    "このプロジェクトは、自分のフォルダの外に情報を保存しています。Korvel が開くのは追加されたフォルダの中のファイルだけなので、これは開いていません。",
  "panes.local.target.outsideProjectNamed":
    "{origin} によると、このプロジェクトは、自分のフォルダの外に情報を保存しています。Korvel が開くのは追加されたフォルダの中のファイルだけなので、これは開いていません。",
  "panes.local.target.sqliteFound":
    "このフォルダに、アプリが情報を保存するファイル（{file}）があります。プロジェクトには指定がないため、Korvel は見つけたものを読み取っています。",
  "panes.local.target.sqliteFoundOthers": {
    other:
      "このフォルダに、アプリが情報を保存するファイル（{file}）があります。プロジェクトには指定がないため、Korvel は見つけたものを読み取っています。同じようなファイルがほかに{count}個ありますが、Korvel が読み取っているのはこのファイルです。",
  },
  "panes.local.target.sqliteNamed":
    "アプリは、このフォルダのファイル（{file}）に情報を保存しています。このファイルは {origin} で指定されています。",
  "panes.local.target.sqliteNamedOthers": {
    other:
      "アプリは、このフォルダのファイル（{file}）に情報を保存しています。このファイルは {origin} で指定されています。同じようなファイルがほかに{count}個ありますが、Korvel が読み取っているのはこのファイルです。",
  },
  "panes.local.target.postgres":
    "アプリは、このコンピュータの Postgres（{where}）に情報を保存しています。保存先は {origin} に書かれていました。",
  "panes.local.failure.nothingToOpen": "ここには、Korvel が開けるものはありません。",
  "panes.local.failure.fileMissing":
    "このプロジェクトが情報を保存するファイル（{file}）が見つかりません。まだ作られていないか、削除されたのかもしれません。",
  "panes.local.failure.filePermissionDenied":
    "Korvel には、このフォルダのファイル（{file}）を読み取る権限がありません。コンピュータに拒否されました。",
  "panes.local.failure.notADatabase":
    "このプロジェクトが指定しているファイル（{file}）は、Korvel が読み取れる形式ではありません。",
  "panes.local.failure.journalNamesFile":
    "Korvel は {file} を開きませんでした。隣にあるファイル {journal} が、このコンピュータにある別のファイルを削除してしまうためです。このアプリを起動する前に {journal} を取り除いてください。",
  "panes.local.failure.serverUnreachable":
    "アプリの情報の保存先から応答がありませんでした。たいていは、起動していないだけです。アプリを起動すると、一緒に起動することがよくあります。",
  "panes.local.failure.serverUnreachableAt":
    "アプリの情報の保存先（{address}）から応答がありませんでした。たいていは、起動していないだけです。アプリを起動すると、一緒に起動することがよくあります。",
  "panes.local.failure.signInRejected":
    "このプロジェクトに保存されているサインイン情報が、アプリの情報の保存先に拒否されました。",
  "panes.local.failure.signInRejectedFor":
    "このプロジェクトに保存されている {database} のサインイン情報が、アプリの情報の保存先に拒否されました。",
  "panes.local.failure.databaseMissing":
    "このプロジェクトが指定している保存先は、そのサーバにまだありません。",
  "panes.local.failure.databaseMissingNamed":
    "このプロジェクトが指定している保存先（{database}）は、そのサーバにまだありません。",
  "panes.local.failure.accountNotAllowed":
    "Korvel はサーバに接続できましたが、読み取りは許可されませんでした。このプロジェクトに保存されているアカウントに、権限がありません。",
  "panes.local.failure.accountNotAllowedNamed":
    "Korvel はサーバに接続できましたが、{database} の読み取りは許可されませんでした。このプロジェクトに保存されているアカウントに、権限がありません。",
  "panes.local.failure.tableGone":
    "少し前まであったテーブルが、なくなっています。アプリが変更したところかもしれません。",
  "panes.local.failure.cannotOpen":
    "Korvel は、アプリの情報の保存先を開けませんでした。原因はわかりません。",
  "panes.local.failure.queryFailed":
    "Korvel は、アプリの情報の保存先からその内容を読み取れませんでした。",
  "panes.local.failure.valueNotTaken":
    "「{column}」には入れられない値です。{example} のように入力してください。",
  "panes.failure.unknownColumn":
    "このテーブルにないものを基準に並べ替えるよう、Korvel に指示がありました。",
  "panes.local.failure.severalStatements":
    "命令が2つ以上ありました。Korvel が実行するのは一度に1つです。何も実行していません。",
  "panes.local.failure.nothingToRun": "実行するものがありませんでした。",
  "panes.local.failure.statementTooLong":
    "Korvel が扱える長さを超えています。何も実行していません。",
  "panes.detail.said": "{sentence}返ってきたメッセージ：{detail}",
  "panes.notAnswered": "Korvel は、まだこれを読み取っていません。",
  "panes.yourData.needsPattern": "データを使うには、Korvel パターンが必要です",
  "panes.yourData.keepsNoData": "このアプリはデータを保存しません。",
  "panes.place.failure.notSetUp": "まだセットアップされていません。",
  "panes.place.failure.cliMissing":
    "Railway のコマンドラインツールがこのコンピュータにインストールされていないため、Korvel は接続できませんでした。",
  "panes.place.failure.cliUnknown":
    "Korvel は、Railway のコマンドラインツールがこのコンピュータにインストールされているかどうかを確認できませんでした。",
  "panes.place.failure.cannotOpen": "Korvel は、ここに接続できませんでした。原因はわかりません。",
  "panes.place.failure.livePrivate":
    "Live の情報は非公開です。見るときだけ開いてください。見終わったら、Korvel が閉じます。",
  "panes.place.failure.railwayRefused":
    "Railway が Korvel の接続を拒否しました。原因は Railway 側にあります。アプリや保存されているものに問題はありません。",
  "panes.place.failure.serverUnreachable":
    "応答がありませんでした。起動しているところかもしれません。少し待ってから、もう一度試してください。",
  "panes.place.failure.signInRejected":
    "Railway が用意したサインイン情報が、受け付けられませんでした。",
  "panes.place.failure.databaseMissing": "Korvel が想定していたものが、そこにありません。",
  "panes.place.failure.accountNotAllowed": "Korvel は接続できましたが、読み取る権限がありません。",
  "panes.place.failure.tableGone": "少し前まであったテーブルが、なくなっています。",
  "panes.place.failure.queryFailed": "Korvel は、その内容を読み取れませんでした。",
  "panes.place.failure.nothingToOpen":
    "データを使うには、先に Korvel パターンに合わせる必要があります。",
  "panes.place.sourceNote": "Railway の {place} に保存",
  "panes.live.opening.headline": "Live を開いています…",
  "panes.live.opening.detail": "数秒かかります。",
  "panes.live.failed.headline": "Korvel は Live を開けませんでした。",
  "panes.live.failed.detail":
    "開いたままのものはありません。少し待ってから、もう一度試してください。{failure}",
  "panes.live.couldNotOpen.headline": "Korvel は Live を開けませんでした。",
  "panes.live.couldNotOpen.detail":
    "開いたままのものはありません。少し待ってから、もう一度試してください。",
  "panes.live.closed.headline": "Live の情報は非公開です。",
  "panes.live.closed.detail": "見るときだけ開いてください。見終わったら、Korvel が閉じます。",
  "panes.live.open.headline": "Live は、インターネットから接続できる状態です。",
  "panes.live.closingNow": "閉じているところです。",
  "panes.live.closesIn": { other: "使わずにいると、あと{count}分で閉じます。" },
  "panes.table.reading": "テーブルを読み取っています…",
  "panes.table.failed": "Korvel は、このテーブルを読み取れませんでした。",
  "panes.table.isEmpty": "このテーブルは空です。",
  "panes.table.soFarFetching": { other: "ここまで{count}行。Korvel が続きを読み取っています。" },
  "panes.table.soFarMore": { other: "ここまで{count}行。下にスクロールすると続きを表示します。" },
  "panes.table.total": { other: "全部で{count}行です。" },
  "panes.table.nothingAdded": "ここには、まだ何も追加されていません。",
  "panes.table.rangeMore": "{first}–{last}行目。まだ続きがあります。",
  "panes.table.rangeEnd": "{first}–{last}行目。ここで終わりです。",
  "panes.table.pageEmpty": "このページには、もう何もありません。",
  "panes.rows.count": { other: "{n}行" },
  "panes.rows.noneMatch": "一致する行はありません",
  "panes.rows.match": { other: "{n}行が一致" },
  "panes.filter.is": "と等しい",
  "panes.filter.isNot": "と等しくない",
  "panes.filter.isEmpty": "空である",
  "panes.filter.isNotEmpty": "空ではない",
  "panes.filter.moreThan": "より大きい",
  "panes.filter.lessThan": "より小さい",
  "panes.filter.after": "より後",
  "panes.filter.before": "より前",
  "panes.filter.contains": "を含む",
  "panes.filter.startsWith": "で始まる",
  "panes.filter.chip": "{column} が{condition}",
  "panes.filter.chipValue": "{column} が {value} {condition}",
  "panes.sort.by": "「{column}」で並べ替え",
  "panes.sort.ascending": "「{column}」の昇順で並んでいます。逆順にする",
  "panes.sort.descending": "「{column}」の降順で並んでいます。逆順にする",
  "panes.cell.yes": "はい",
  "panes.cell.no": "いいえ",
  "panes.git.folderBelongsToAnotherAccount":
    "このフォルダは、このコンピュータの別のアカウントのものです。そのため、Korvel は作業の履歴を読み取れません。",
  "panes.git.notARepo":
    "このフォルダは、まだ作業の履歴を残していません。そのため、ここに表示できるものはありません。",
  "panes.git.developerToolsMissing":
    "Git はこのコンピュータにありますが、まだ動きません。Mac では、Apple の無料のダウンロード「Command Line Tools」に Git が含まれていますが、まだインストールされていません。",
  "panes.git.unsafeFolder":
    "フォルダ自体の設定のため、Korvel はこのフォルダを扱いません。もう一度試しても変わりません。",
  "panes.git.cannotRunGit":
    "Korvel は、ここで git を起動できませんでした。git がこのコンピュータにインストールされていないか、このフォルダが移動または削除されています。",
  "panes.git.unreadable": "Korvel は、このフォルダの履歴を読み取れませんでした。",
  "panes.git.clean": "すべて履歴に保存されています。",
  "panes.git.conflicted": {
    other:
      "{count}個のファイルで変更が競合しています。先に進むには、競合を解決する必要があります。",
  },
  "panes.git.unsavedChanges": "まだ履歴に保存されていない変更があります。",
  "panes.git.changed": { other: "前回の保存から{count}個のファイルが変わりました。" },
});
