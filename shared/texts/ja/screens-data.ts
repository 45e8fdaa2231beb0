/*
 * Supplies the Japanese wording for the data screen: what the app has stored, the states in which
 * there is nothing to show, row changes that fail, and a browser for the notes kept in the folder.
 * The function only returns a table of text, leaving slots such as {query} and {address} unfilled.
 * The keys under screens-data.empty.title mostly share their last part with panes.local.target in
 * the panes texts, for example inMemory and outsideProject, so a heading here and the longer
 * explanation there describe the same situation and should stay consistent. Short labels and full
 * sentences sit side by side, and only the sentences end in a full stop.
 */
import type { en } from "../en/screens-data";
import type { TranslationOf } from "../entry";

/**
 * Some sentences quote a button or heading by its exact label, and nothing in the code links the
 * two. 「更新」 in the rowGone and unknownColumn messages is the text of screens-data.rows.refresh,
 * and 「インターネット公開」 in screens-data.empty.elsewhere is screens-main.oti.title, so rewording a label
 * means editing the quotes too. A size text fits the brackets of screens-data.notes.open.tooLarge:
 * count 512 gives 512バイト, then （512バイト）。 The appNotes entries credit their claims to the assistant
 * and say what Korvel did or did not check; dropping that part would turn an unverified statement
 * into Korvel's own.
 */
export const ja = (): TranslationOf<typeof en> => ({
  "screens-data.heading": "データ",
  "screens-data.screen.what": "アプリが覚えている情報です。",
  "screens-data.empty.looking.title": "アプリが覚えている情報を探しています",
  "screens-data.empty.looking.body":
    "Korvel がこのプロジェクトを確認しています。少し時間がかかります。",
  "screens-data.empty.couldNotLook.title": "今回は確認できませんでした",
  "screens-data.empty.couldNotLook.body":
    "アプリに問題はありません。次にここを開いたときに、Korvel がもう一度確認します。",
  "screens-data.empty.title.noProject": "Korvel は、このプロジェクトを見失いました",
  "screens-data.empty.title.folderUnavailable":
    "Korvel は、このプロジェクトのフォルダを見つけられません",
  "screens-data.empty.title.none": "アプリが覚えている情報は、まだありません",
  "screens-data.empty.title.settingUnreadable":
    "Korvel は、アプリの情報の保存場所を判断できませんでした",
  "screens-data.empty.title.unsupportedKind": "Korvel は、アプリの情報の保存場所を読み取れません",
  "screens-data.empty.title.inMemory": "アプリは、停止するとすべてを忘れます",
  "screens-data.empty.title.outsideProject": "アプリは、このフォルダの外に情報を保存しています",
  "screens-data.empty.title.sqlite": "アプリは、ここにあるファイルに情報を保存しています",
  "screens-data.empty.title.postgres": "アプリは、このコンピュータに情報を保存しています",
  "screens-data.empty.setUp": "Dev または Live をセットアップ",
  "screens-data.empty.elsewhere":
    "アプリがこのコンピュータではなく Dev や Live に情報を保存している場合は、「インターネット公開」でどちらかをセットアップすると、ここに表示されます。",
  "screens-data.empty.ownStore":
    "Korvel が情報の保存場所を作ることはありません。アプリが最初に動いたときに、自分で作ります。",
  "screens-data.source.sqlite": "アプリのフォルダの中のファイルに保存",
  "screens-data.source.postgres": "このコンピュータに保存",
  "screens-data.source.unknown": "アプリが決めた場所に保存",
  "screens-data.source.local": "このコンピュータ",
  "screens-data.switch.label": "どこの情報を見るか",
  "screens-data.picked.loading": "アプリに保存されているものを読み取っています…",
  "screens-data.picked.unavailable":
    "Korvel が読み取れるようになるまで、表示できるものはありません。",
  "screens-data.picked.noTables": "アプリは、まだ情報の保存場所を作っていません。",
  "screens-data.picked.pick": "1つ選ぶと、中身を見られます。",
  "screens-data.list.name": "アプリに保存されているもの",
  "screens-data.list.advanced": "上級者向け",
  "screens-data.list.advancedUnder": "自分で命令を書く",
  "screens-data.list.resize": "テーブルの一覧の幅を変える",
  "screens-data.list.reading": "読み取り中…",
  "screens-data.live.checking": "Live を確認中…",
  "screens-data.live.open": "Live を開く",
  "screens-data.live.keepOpen": "もうしばらく開いておく",
  "screens-data.live.closeNow": "今すぐ閉じる",
  "screens-data.rows.refresh": "更新",
  "screens-data.rows.refreshing": "更新中…",
  "screens-data.rows.bigOne": "大きいテーブルでは、少し時間がかかります。",
  "screens-data.rows.noMatch": "フィルタに一致する行はありません。",
  "screens-data.rows.loadingMore": "続きを読み込み中…",
  "screens-data.change.noKey":
    "このテーブルにはキーがないため、Korvel はどの行を変更すればよいかを判断できません。",
  "screens-data.change.rowGone":
    "その行は、変更または削除されたため、もうありません。「更新」を押すと、今のテーブルを表示します。",
  "screens-data.change.unknownColumn":
    "このテーブルには、もうその列がありません。「更新」を押すと、今のテーブルを表示します。",
  "screens-data.change.refused": "アプリが情報を保存する場所は、その値を受け付けませんでした。",
  "screens-data.notes.heading": "メモ",
  "screens-data.notes.what": "フォルダにある、ご自身とアシスタントのメモです。",
  "screens-data.notes.resize": "メモの一覧の幅を変える",
  "screens-data.notes.search": "メモを検索",
  "screens-data.notes.matches": "一致したメモ",
  "screens-data.notes.tree": "メモの一覧",
  "screens-data.notes.list.loading": "フォルダの中を探しています…",
  "screens-data.notes.list.failed": "Korvel は、フォルダの中を確認できませんでした。",
  "screens-data.notes.list.empty": "アシスタントは、まだここにメモを書いていません。",
  "screens-data.notes.list.truncated":
    "このフォルダにはメモが多いため、最初の分だけを表示しています。",
  "screens-data.notes.search.loading": "メモの内容を検索しています…",
  "screens-data.notes.search.failed": "Korvel は、メモを検索できませんでした。",
  "screens-data.notes.search.none": "名前や内容に「{query}」を含むメモはありません。",
  "screens-data.notes.search.notEverything":
    "Korvel が中を確認できなかったメモもあるため、ほかに見つかっていないものがあるかもしれません。",
  "screens-data.notes.search.partial":
    "Korvel はすべてのメモを開いてはいないため、ほかにもあるかもしれません。",
  "screens-data.notes.match.both": "メモの内容にも見つかりました",
  "screens-data.notes.match.contents": "メモの内容に見つかりました",
  "screens-data.notes.link.noNote":
    "Korvel は、そのメモをフォルダの中で見つけられませんでした。アシスタントが名前を変えたか、削除したのかもしれません。",
  "screens-data.notes.link.couldNotCheck":
    "Korvel は、そのメモがまだあるかどうかを確認できませんでした。",
  "screens-data.notes.folderCount": { other: "{count}件のメモ" },
  "screens-data.notes.open.none": "左側でメモを選ぶと、ここで読めます。",
  "screens-data.notes.open.loading": "メモを開いています…",
  "screens-data.notes.open.failed": "Korvel は、このメモを開けませんでした。",
  "screens-data.notes.open.missing":
    "このメモは、もうありません。名前が変わったか、削除されたのかもしれません。",
  "screens-data.notes.open.unreadable": "Korvel は、このメモを安全に開けませんでした。",
  "screens-data.notes.open.tooLarge": "このメモは大きすぎるため、Korvel では開けません（{size}）。",
  "screens-data.notes.open.split": "小さいメモに分けるよう、アシスタントに依頼してください。",
  "screens-data.size.bytes": { other: "{count}バイト" },
  "screens-data.appNotes.unreadable":
    "Korvel は、アシスタントがこのアプリについて書いたメモを読み取れなかったため、その内容は表示していません。",
  "screens-data.appNotes.purpose":
    "アシスタントによると、このアプリの目的は次のとおりです：{purpose}",
  "screens-data.appNotes.address":
    "アシスタントによると、アプリのアドレスは {address} です。Korvel が確認したところ、何かが応答しましたが、それがこのアプリかどうかはわかりません。",
  "screens-data.appNotes.published":
    "アシスタントによると、アプリはすでにインターネットの {address} にあります。Korvel は、このアドレスを確認していません。",
  "screens-data.appNotes.table": "アシスタントの説明：{holds}",
});
