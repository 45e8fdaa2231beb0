/*
 * Supplies the Japanese wording for the home screen: requests handed to the assistant, trouble
 * notices, status labels, the preview, the checklist, setup messages and the connection wizard.
 * The table is a flat map from dotted keys to text, built by a function that takes no input and
 * reads no state. Its shape comes from the English table through `TranslationOf<typeof en>`, so
 * keys are checked against English at compile time. Both imports are type-only and vanish at run
 * time, so loading this module doesn't load the English text. Names in braces, such as `{code}`,
 * stay unfilled here; the strings are returned as templates.
 */
import type { en } from "../en/home";
import type { TranslationOf } from "../entry";

export const ja = (): TranslationOf<typeof en> => ({
  "home.request.purpose":
    "このアプリが何のためのもので、だれが使うのかを、{notes} に purpose（目的）として書いてください。{skill} に従い、確かにわかっていることだけを書いてください。",
  "home.request.needsPython":
    "私のアプリは Python アプリですが、Korvel によると、このコンピュータには Python 3.10 以降がありません。ログインシェルからどの python3 が見つかるかを確認し、私が自分で Python 3.10 以降をインストールする方法を、順を追って教えてください（たとえば python.org や Homebrew を使う方法）。私に確認せずにインストールしないでください。Korvel が見つけられる状態になったら、知らせてください。",
  "home.request.needsPython.win":
    "私のアプリは Python アプリですが、Korvel によると、このコンピュータには Python 3.10 以降がありません。py ランチャーと PowerShell からどの Python が見つかるかを確認し、私が自分で Python 3.10 以降をインストールする方法を、順を追って教えてください（たとえば python.org から入手し、ほかのプログラムが python.exe を見つけられるようにする項目に、インストーラでチェックを付ける方法）。私に確認せずにインストールしないでください。Korvel が見つけられる状態になったら、知らせてください。",
  "home.request.fix.packages":
    "アプリのパッケージをセットアップできませんでした。インストールがエラーで停止しました（終了コード {code}）。同じインストールを実行してエラーの全体を確認し、原因を見つけて、このプロジェクトの中で修正してください。もう一度試せるようになったら知らせてください。",
  "home.request.fix.start": "アプリが起動しません。{ran}を Korvel が実行したところ、{how}。",
  "home.request.fix.hasRun": "アプリが停止しました。{ran}を Korvel が実行したところ、{how}。",
  "home.request.fix.ranScript": "スクリプト「{script}」",
  "home.request.fix.ranPython": "Procfile の web: の行",
  "home.request.fix.howCrashed": "クラッシュしました（終了コード {code}）",
  "home.request.fix.howZero": "起動が終わる前に、予期せず停止しました（終了コード 0）",
  "home.request.fix.howZeroAfterRun": "予期せず停止しました（終了コード 0）",
  "home.request.fix.howError": "エラーで停止しました",
  "home.request.fix.howErrorCode": "エラーで停止しました（終了コード {code}）",
  "home.request.fix.said": "最後に出力されたのは「{line}」です。",
  "home.request.fix.node":
    "Korvel は Node {version} で実行しました。実行するときは、このバージョンを使ってください。",
  "home.request.fix.pleaseScript":
    "同じスクリプトを実行してエラーの全体を確認し、原因を見つけて、このプロジェクトの中で修正してください。起動するようになったら知らせてください。",
  "home.request.fix.pleaseLine":
    "同じ行を実行してエラーの全体を確認し、原因を見つけて、このプロジェクトの中で修正してください。起動するようになったら知らせてください。",
  "home.request.fix.leaveSettings":
    "{file} など、このプロジェクトの外にある設定は変更しないでください。",
  "home.trouble.heading": "アプリが起動の途中で停止しました",
  "home.trouble.crashed":
    "原因を出力しないままクラッシュしました。アシスタントが原因を調べて修正できます。",
  "home.trouble.stoppedOnItsOwn":
    "起動が終わる前に、予期せず停止しました。アシスタントが原因を調べて修正できます。",
  "home.trouble.hasRun.heading": "アプリが停止しました",
  "home.trouble.hasRun.crashed": "クラッシュしました。アシスタントが原因を調べて修正できます。",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "予期せず停止しました。アシスタントが原因を調べて修正できます。",
  "home.trouble.error": "エラーで停止しました。アシスタントが原因を調べて修正できます。",
  "home.trouble.lacksPackages": "必要なパッケージが、まだこのコンピュータにありません。",
  "home.trouble.claudeStarting":
    "依頼を伝えて Claude を起動しています。このフォルダを信頼するかどうか聞かれたら、「はい」と答えてください。",
  "home.trouble.asked":
    "依頼しました。アシスタントが対応しています。修正が終わったら、もう一度「アプリを起動」を押してください。",
  "home.trouble.startClaude": "Claude を起動して修正を依頼",
  "home.trouble.askAssistant": "アシスタントに修正を依頼",
  "home.trouble.showPrinted": "出力を表示",
  "home.trouble.hidePrinted": "出力を隠す",
  "home.trouble.printedNothing": "何も出力されませんでした。",
  "home.needsPython.body":
    "Korvel が Python をインストールすることはありません。入手方\u2060法は、アシスタントが順を追って教えてくれます。",
  "home.needsPython.ask": "アシスタントに入手方法を聞く",
  "home.needsPython.startClaude": "Claude を起動して入手方\u2060法を聞く",
  "home.needsPython.couldNotReach": "Korvel はアシスタントに連絡できませんでした：{error}",
  "home.scaffold.refusedOne":
    "Korvel は {names} に手を加えませんでした。フォルダ内のこの名前が、別のフォルダのものか、このコンピュータの別の場所を指しているためです。",
  "home.scaffold.refusedMany":
    "Korvel は次のものに手を加えませんでした：{names}。フォルダ内のこれらの名前が、別のフォルダのものか、このコンピュータの別の場所を指しているためです。",
  "home.scaffold.upToDate": "アシスタントへの指示はすでにあり、最新の状態です。",
  "home.scaffold.refreshed": "Korvel は、アシスタントへの指示のファイルを{count}個更新しました。",
  "home.scaffold.added":
    "Korvel は、アシスタントへの指示のフォルダを追加しました（ファイル{count}個）。そこに自分で加えた変更は、そのまま残ります。",
  "home.scaffold.failed": "Korvel は指示のフォルダを追加できませんでした：{error}",
  "home.status.running": "このコンピュータで実行中",
  "home.status.starting": "起動中…",
  "home.status.silent": "応答がありません",
  "home.status.stopped": "停止しました",
  "home.status.checking": "フォルダを確認中…",
  "home.status.nothingBuilt": "まだ何も作られていません",
  "home.status.notRunning": "起動していません",
  "home.status.needsPython": "Python が必要です",
  "home.status.notSetUp": "セットアップ前です",
  "home.status.notReady": "まだ起動できません",
  "home.pill.unfold": "続きの説明があります。押すと表示します。",
  "home.pill.fold": "押すと説明をたたみます。",
  "home.header.stop": "停止",
  "home.header.start": "アプリを起動",
  "home.header.open": "ブラウザで開く",
  "home.header.differentPort": "別のポートを使う",
  "home.header.short.start": "起動",
  "home.header.short.open": "開く",
  "home.header.short.stop": "停止",
  "home.header.short.differentPort": "ポートを変更",
  "home.preview.covered.heading": "隠れているだけで、ここにあります",
  "home.preview.covered.body": "手前に開いているものを閉じると、この画面の表示が元に戻ります。",
  "home.preview.box.theirApp": "アプリ",
  "home.preview.box.aPage": "このアドレスのページ",
  "home.preview.stoppedAnswering.heading": "アプリが応答しなくなりました",
  "home.preview.stoppedAnswering.body":
    "このアドレスから応答がありませんでした。停止したか、起動し直しているところかもしれません。",
  "home.preview.nothingAnswering.heading": "このアドレスからの応答がありません",
  "home.preview.nothingAnswering.body":
    "少し前まで、このプロジェクトのアドレスで何かが応答していましたが、応答がなくなりました。Korvel が起動したものではないため、元に戻すことはできません。",
  "home.preview.waitingApp.heading": "アプリの応答を待っています",
  "home.preview.waitingApp.body":
    "このアドレスで何かが動いていますが、まだページが届いていません。Korvel は確認を続けています。",
  "home.preview.waitingPage.heading": "このアドレスのページを待っています",
  "home.preview.waitingPage.body":
    "このコンピュータで動いている何かが、このプロジェクトのポートを使っていますが、ページは届いていません。Korvel が起動したものではありません。",
  "home.preview.starting.heading": "アプリを起動しています",
  "home.preview.starting.body": "アプリのアドレスがわかりしだい、ここに表示します。",
  "home.preview.nothingToStart.heading": "起動できるものがありません",
  "home.preview.nothingToStart.body":
    "このフォルダに、Korvel が実行できるものが見つからなくなりました。アプリが停止したときに失われたものはありません。",
  "home.preview.somethingAnswering.heading": "アプリは起動していませんが、何かが応答しています",
  "home.preview.somethingAnswering.body":
    "Korvel が起動したものではないため、代わりに「別のポートを使う」を上に表示しています。アプリが停止したときに失われたものはありません。",
  "home.preview.portTaken.body":
    "Korvel が起動したものではないため、代わりに「別のポートを使う」を上に表示しています。",
  "home.preview.notRunning.heading": "アプリは起動していません",
  "home.preview.notRunning.body":
    "上の「アプリを起動」を押すと、この画面にまた表示されます。停止したときに失われたものはありません。",
  "home.preview.empty.heading": "アプリがここに表示されます",
  "home.preview.empty.body":
    "何のためのアプリなのかを、自分の言葉でアシスタントに伝えてください。作るのはアシスタントです。できていく様子をここで見られます。確認なしに、このコンピュータに何かがインストールされることはありません。",
  "home.preview.example.booking": "理髪店の予約ページ",
  "home.preview.example.jobs": "終わったらチェックできる作業リスト",
  "home.preview.example.quote": "見積もりの計算ツール",
  "home.preview.example.signup": "内容がメールで届く申し込みフォーム",
  "home.tryAgain": "もう一度試す",
  "home.progress.none": "{total}項目のうち、完了したものはまだありません",
  "home.progress.all": "{total}項目すべて完了",
  "home.progress.some": "{total}項目のうち{done}項目が完了",
  "home.checklist.computer.title": "このコンピュータをセットアップする",
  "home.checklist.purpose.title": "アプリの目的を伝える",
  "home.checklist.build.title": "最初の画面を作る",
  "home.checklist.pattern.title": "Korvel パターンに合わせる",
  "home.checklist.run.title": "アプリを動かす",
  "home.checklist.data.title": "情報の保存場所を追加する",
  "home.checklist.dev.title": "Dev に送信する",
  "home.checklist.live.title": "Live に送信する",
  "home.checklist.computer.unknown": "Korvel は、このコンピュータの状態を確認できませんでした。",
  "home.checklist.purpose.unknown":
    "Korvel は、アシスタントが書いたアプリの説明を読み取れませんでした。",
  "home.checklist.build.unknown": "Korvel は、このフォルダの中身を確認できませんでした。",
  "home.checklist.pattern.unknown": "Korvel は、アプリの構成を確認できませんでした。",
  "home.checklist.run.unknown": "Korvel は、アプリが動いているかどうかを確認できませんでした。",
  "home.checklist.data.unknown": "Korvel は、アプリが保存している情報を確認できませんでした。",
  "home.checklist.dev.unknown": "Korvel は、Dev にあるものを確認できませんでした。",
  "home.checklist.live.unknown": "Korvel は、Live にあるものを確認できませんでした。",
  "home.checklist.computer.checking": "このコンピュータの状態を、Korvel が確認しています。",
  "home.checklist.purpose.checking":
    "アシスタントがアプリの目的を書き留めたかどうかを、Korvel が確認しています。",
  "home.checklist.build.checking": "ここにアプリがあるかどうかを、Korvel が確認しています。",
  "home.checklist.pattern.checking": "アプリの構成を、Korvel が確認しています。",
  "home.checklist.run.checking": "アプリが動いているかどうかを、Korvel が確認しています。",
  "home.checklist.data.checking": "アプリが情報を保存しているかどうかを、Korvel が確認しています。",
  "home.checklist.dev.checking": "Dev にあるものを、Korvel が確認しています。",
  "home.checklist.live.checking": "Live にあるものを、Korvel が確認しています。",
  "home.checklist.computer.done":
    "アプリに必要なものは、このコンピュータにそろっています。ほかにインストールするものはありません。",
  "home.checklist.purpose.done": "アプリの目的と、だれが使うのかを、アシスタントが書き留めました。",
  "home.checklist.build.done": "アプリの最初の画面ができました。",
  "home.checklist.pattern.done":
    "アプリは、Korvel が実行し、情報を保存し、Dev と Live に送信できる構成になっています。",
  "home.checklist.run.done": "アプリがこのコンピュータで動きました。",
  "home.checklist.data.done": "アプリには、情報を保存する場所があります。",
  "home.checklist.dev.done": "アプリは Dev にあります。見るのは、ご自身と手伝ってくれる人です。",
  "home.checklist.live.done": "アプリは Live にあり、お客さまが使えます。",
  "home.checklist.computer.todo":
    "どのアプリにも必要なプログラムを1つ、Korvel が取得して、Korvel の中だけで使います。",
  "home.checklist.purpose.todo":
    "何のためのアプリで、だれが使うのかを、アシスタントに伝えてください。",
  "home.checklist.build.todo": "アプリの最初の画面を作るよう、アシスタントに依頼してください。",
  "home.checklist.pattern.todo":
    "Korvel が情報を保存したり、Dev や Live に送信したりするには、アプリを Korvel に合った構成にする必要があります。",
  "home.checklist.run.todo": "ほかの人に見せる前に、このコンピュータで動くことを確かめます。",
  "home.checklist.data.todo":
    "顧客、予約、仕事など、アプリが覚えておく必要のあるものを保存します。アシスタントに依頼してください。",
  "home.checklist.dev.todo":
    "お客さまに見せる前に、手伝ってくれる人と一緒に、インターネット上の動きを確かめます。「インターネット公開」から送信してください。",
  "home.checklist.live.todo":
    "お客さまが使うバージ\u2060ョンです。「インターネット公開」から、Dev にあるものを送信します。",
  "home.setup.working": "セットアップ中…",
  "home.setup.starting": "Korvel が作業を始めています。",
  "home.setup.couldNotAsk":
    "Korvel は、このコンピュータの状態を確認できませんでした。コンピュータには何も変更を加えていません。アプリにも問題はありません。",
  "home.setup.git.offer":
    "このコンピュータでアプリを実行できます。ただし、Korvel がチェックポイントを残すために使う無料のプログラム、Git がまだありません。Korvel から、この Mac に Git の取得を頼めます。Mac がウィンドウを表示するので、そこで同意すると取得が始まります。",
  "home.setup.git.offer.win":
    "このコンピュータでアプリを実行できます。ただし、Korvel がチェックポイントを残すために使う無料のプログラム、Git がまだありません。Korvel は、Windows に備わっているインストーラ winget を使って Git をインストールできます。Windows が許可を求めるウィンドウを表示することがあり、そこで許可すると Git がインストールされます。",
  "home.setup.git.notOursToFetch":
    "このコンピュータでアプリを実行できます。ただし、Korvel がチェックポイントを残すために使う無料のプログラム、Git がありません。この種類のコンピュータでは、Korvel が Git を取得することはできません。",
  "home.setup.git.notOursToFetch.win":
    "このコンピュータでアプリを実行できます。ただし、Korvel がチェックポイントを残すために使う無料のプログラム、Git がありません。Korvel が Git の取得に使うインストーラ winget も、この PC にはありません。下のボタンから git-scm.com で Git を入手し、ここに戻ってきてください。",
  "home.setup.git.unknown":
    "Korvel は、このコンピュータに Git があるかどうかを確認できませんでした。あるともないともお伝えできません。",
  "home.setup.git.asking":
    "Korvel が、この Mac に Git の取得を頼みました。まもなく Mac がウィンドウを表示します。Korvel ではなく Mac のウィンドウで、そこで同意するとダウンロードが始まります。",
  "home.setup.git.asking.win":
    "Korvel が、Windows に Git のインストールを頼みました。Windows が許可を求めるウィンドウを表示することがあります。Korvel ではなく Windows のウィンドウで、そこで許可するとインストールが進みます。数分かかることがあります。",
  "home.setup.git.arrived":
    "Git が使えるようになりました。Mac からの知らせだけで判断せず、Korvel が実際に Git を動かして確かめました。これからは作業を残せます。",
  "home.setup.git.arrived.win":
    "Git が使えるようになりました。インストーラからの知らせだけで判断せず、Korvel が実際に Git を動かして確かめました。これからは作業を残せます。",
  "home.setup.git.notFinished":
    "Korvel が頼んだあとで確認しましたが、Git はまだ動きません。Mac での処理が終わっていないのかもしれません。ウィンドウでの結果は Korvel に伝わらないため、成功したとはお伝えできません。",
  "home.setup.git.notFinished.win":
    "Korvel が頼んだあとで確認しましたが、Git はまだ動きません。インストールが終わっていないか、許可のウィンドウが閉じられたのかもしれません。Git が応答するまで、Korvel は成功したとはお伝えしません。",
  "home.setup.git.couldNotAsk":
    "Korvel は、この Mac に Git の取得を頼めませんでした。そのため、画面には何も表示されていません。",
  "home.setup.git.couldNotAsk.win":
    "Korvel は、Windows に Git のインストールを頼めませんでした。そのため、何もインストールされていません。代わりに、git-scm.com から Git を入手できます。",
  "home.setup.git.wasAlreadyHere":
    "Git は、すでにこのコンピュータにありました。Korvel が取得を頼む前に確認したため、画面には何も表示されていません。",
  "home.setup.git.noGitBash":
    "このコンピュータには Git がありますが、Git Bash がありません。Git Bash は Git for Windows に付属するウィンドウで、Korvel はその中でアシスタントを動かします。Git for Windows をインストールすると追加されます。下のボタンから入手し、ここに戻ってきてください。",
  "home.setup.git.andParts":
    "このコンピュータでアプリを実行できます。足りないものが、あと2つあります。Korvel がチェックポイントを残すために使う Git と、アプリが使う部品です。",
  "home.setup.partsMissing":
    "このコンピュータでアプリを実行できます。アプリが使う部品がまだないので、下のボタンで取得してください。",
  "home.setup.python.needed":
    "このアプリを動かすには Python 3.10 以降が必要ですが、このコンピュータにはまだありません。Korvel が Python をインストールすることはありません。入手方\u2060法は、アシスタントが教えてくれます。",
  "home.setup.packages.offer":
    "Python は、このコンピュータにあります。このアプリのパッケージはセットアップ前です。Korvel がアプリのフォルダの中にセットアップできます。このコンピュータのほかの部分は変わりません。",
  "home.setup.packages.settingUp":
    "Korvel がこのアプリのパッケージをセットアップしています。様子は「セットアップ中」のタブで見られます。",
  "home.setup.python.ready":
    "準備ができました。Python はこのコンピュータにあり、アプリのパッケージもセットアップ済みです。",
  "home.setup.button.setThisUp": "自動でセットアップ",
  "home.setup.button.getGit": "Git を入手",
  "home.setup.button.getGit.win": "Git をインストール",
  "home.setup.button.gitDownload": "Git のダウンロードページを開く",
  "home.setup.button.newerCopy": "新しいものをセットアップ",
  "home.setup.button.setUpAgain": "もう一度セットアップ",
  "home.setup.button.lookAgain": "もう一度確認",
  "home.setup.checking":
    "このコンピュータにすでにあるものを、Korvel が確認しています。初回は少し時間がかかります。",
  "home.setup.theirsReady":
    "準備ができました。アプリを動かすのに必要なもの（Node、バージョン {version}）はすでにこのコンピュータにあるため、Korvel が取得するものはありません。",
  "home.setup.oursReady":
    "準備ができました。必要なプログラム（Node {version}）は、Korvel が専用のものを持っています。自分で何かをインストールする必要はなく、このコンピュータのほかの部分も変わっていません。",
  "home.setup.theirsTooOld":
    "このコンピュータには、アプリを動かすプログラムの古いバージョン（Node {version}）があります。今のアプリには {minimum} 以降が必要です。Korvel は、Korvel の中だけで使う新しいものを用意できます。すでにあるものは、そのまま残ります。",
  "home.setup.none":
    "まだセットアップされていません。ほとんどの人がここから始めるので、問題はありません。アプリを動かすには、無料のプログラムが1つ必要です。Korvel が取得して、Korvel の中だけで使います。",
  "home.setup.theirsUnreadable":
    "アプリを動かすプログラムを Korvel が確認したところ、応答はありましたが、バージ\u2060ョンがわかりませんでした。Korvel は推測で判断しません。",
  "home.setup.oursUnreadable":
    "Korvel 専用のプログラムはこのコンピュータにありますが、確認しても応答がありませんでした。このままでは、準備ができたとは言えません。もう一度セットアップするのが安全です。",
  "home.setup.downloadingSoFar":
    "Korvel が nodejs.org から取得しています（ここまで {received}）。いちばん時間のかかるところです。ファイルは約 50 MB あります。",
  "home.setup.downloadingOf":
    "Korvel が nodejs.org から取得しています（{total} のうち {received}）。いちばん時間のかかるところです。",
  "home.setup.verifying":
    "届いたファイルが正式なものかどうかを、Korvel が nodejs.org の公開している一覧と1バイトずつ照らし合わせています。まだ何も開いたり実行したりしていません。",
  "home.setup.unpacking": "正しいファイルでした。Korvel 専用のフォルダに配置しています。",
  "home.setup.alreadyRunning":
    "すでに作業中です。Korvel が同じ作業を重ねて始めることはありません。",
  "home.setup.checksumFailed":
    "届いたファイルは、nodejs.org が公開したものではありませんでした。照合用の値が一致しません。Korvel はファイルを削除し、何もセットアップしていません。ファイルの中身を開くことも、実行することもありませんでした。",
  "home.setup.checksumMissing":
    "Korvel が求めたファイルの照合用の値を nodejs.org が公開していなかったため、正しいファイルかどうかを確かめられませんでした。確かめられないものは開かずに、Korvel は作業を中止しました。",
  "home.setup.notAnArchive":
    "ファイルではなく、ウェブページが届きました。ホテルや空港、一部のオフィスの Wi-Fi では、先にサインインページが表示されるまで接続が止められることがあります。ネットワークにサインインしてから、もう一度試してください。",
  "home.setup.archiveUnreadable":
    "ファイルは正式な照合用の値と一致しましたが、Korvel は中身を読み取れませんでした。中途半端なものを残さないように、何もセットアップしていません。",
  "home.setup.unsafeArchive":
    "ファイルの中に、Korvel 専用のフォルダの外に書き込まれるものがありました。そのため、Korvel はファイルを受け付けず、何もセットアップしていません。nodejs.org の本物のファイルでは起こらないことです。",
  "home.setup.redirectedAway":
    "ダウンロードの途中で、nodejs.org 以外の場所に転送されました。Korvel はこのファイルを nodejs.org からしか受け取らないため、中止しました。オフィスや学校のネットワークでは、途中で接続が書き換えられていることがあります。",
  "home.setup.networkFailed":
    "ファイルがすべて届く前に、接続が切れました。このコンピュータには何も変更を加えていません。インターネット接続を確認してから、もう一度試してください。",
  "home.setup.versionUnavailable":
    "このアプリが求めるバージョンを nodejs.org が公開していないため、取得できるものがありませんでした。このコンピュータには何も変更を加えていません。",
  "home.setup.diskFull":
    "ファイルの保存中に、このコンピュータの空き容量がなくなりました。約 250 MB の空き容量が必要です。途中まで書き込んだものは、Korvel が削除しました。",
  "home.setup.diskNotWritable":
    "Korvel は、このコンピュータにある Korvel 専用のフォルダに書き込めませんでした。多くの場合、アクセス権の設定か、ディスクが読み出し専用になっていることが原因です。",
  "home.setup.unsupported.windows":
    "Windows では、Korvel はまだこれをセットアップできません。nodejs.org が提供しているファイルが、Korvel では開けない形式のためです。ご自身でインストールしたものがあれば、Korvel はそれを使います。",
  "home.setup.unsupported.mac":
    "この Mac では、Korvel はまだこれをセットアップできません。nodejs.org が提供しているファイルが、Korvel では開けない形式のためです。ご自身でインストールしたものがあれば、Korvel はそれを使います。",
  "home.setup.unsupported.linux":
    "この Linux コンピュータでは、Korvel はまだこれをセットアップできません。nodejs.org が提供しているファイルが、Korvel では開けない形式のためです。ご自身でインストールしたものがあれば、Korvel はそれを使います。",
  "home.setup.unsupported.other":
    "この種類のコンピュータでは、Korvel はまだこれをセットアップできません。nodejs.org が提供しているファイルが、Korvel では開けない形式のためです。ご自身でインストールしたものがあれば、Korvel はそれを使います。",
  "home.setup.unknown":
    "Korvel は結果を確認できなかったため、成功したとはお伝えできません。このコンピュータに何かが追加されたことを、Korvel は確認できていません。",
  "home.assistant.heading": "アシスタント",
  "home.assistant.dismiss": "閉じる",
  "home.assistant.newSession": "新規セッション",
  "home.launcher.intro":
    "いつも使っているアシスタントを選んでください。自分のアカウントを使って、ここで動きます。Korvel がサインイン情報を見ることも、利用料を払うこともありません。",
  "home.launcher.claude": "Claude で始める",
  "home.launcher.codex": "Codex で始める",
  "home.launcher.gemini": "Gemini で始める",
  "home.launcher.other": "ほかのものを使う（コマンドを自分で入力）",
  "home.strip.noCheckpoint": "Korvel は、このフォルダのチェックポイントをまだ残していません",
  "home.strip.nothingChanged": "前回のチェックポイントから変更はありません",
  "home.strip.filesChanged": {
    other: "前回のチェックポイントから{count}個のファイルが変わりました",
  },
  "home.strip.endedOtherOpen": "終了しました · 別のセッションが開いています",
  "home.strip.noAssistant": "アシスタントは動いていません",
  "home.strip.aSession": "自分で開いたセッション",
  "home.strip.theApp": "アプリ",
  "home.strip.active": "{name} · 動作中",
  "home.strip.quiet": "{name} · 待機中",
  "home.asked.times": "{asked}これで{times}回目です。",
  "home.asked.screenshot": "アシスタントが Korvel に、ブラウザの画像を見せるよう頼みました。",
  "home.asked.read": "アシスタントが Korvel に、ブラウザのページの内容を読み取るよう頼みました。",
  "home.asked.logs": "アシスタントが Korvel に、ページが出力した記録を見せるよう頼みました。",
  "home.asked.network":
    "アシスタントが Korvel に、ページが読み込んだものの一覧を見せるよう頼みました。",
  "home.asked.go": "アシスタントが Korvel に、ブラウザで別のページを開くよう頼みました。",
  "home.asked.reload": "アシスタントが Korvel に、ブラウザのページを再読み込みするよう頼みました。",
  "home.asked.back": "アシスタントが Korvel に、ブラウザで前のページに戻るよう頼みました。",
  "home.asked.forward": "アシスタントが Korvel に、ブラウザで次のページに進むよう頼みました。",
  "home.asked.size": "アシスタントが Korvel に、ブラウザの大きさを変えるよう頼みました。",
  "home.asked.click": "アシスタントが Korvel に、ページ上のどこかを押すよう頼みました。",
  "home.asked.type": "アシスタントが Korvel に、ページに文字を入力するよう頼みました。",
  "home.asked.eval": "アシスタントが Korvel に、ページ上で命令を実行するよう頼みました。",
  "home.asked.tabs":
    "アシスタントが Korvel に、ブラウザで開いているタブの一覧を見せるよう頼みました。",
  "home.asked.tab-open": "アシスタントが Korvel に、ブラウザで新規タブを開くよう頼みました。",
  "home.asked.tab": "アシスタントが Korvel に、ブラウザで別のタブを表示するよう頼みました。",
  "home.asked.tab-close": "アシスタントが Korvel に、ブラウザのタブを閉じるよう頼みました。",
  "home.asked.tables":
    "アシスタントが Korvel に、アプリに保存されているものの一覧を見せるよう頼みました。",
  "home.asked.table":
    "アシスタントが Korvel に、アプリに保存されているものを1つ開くよう頼みました。",
  "home.asked.sql":
    "アシスタントが Korvel に、「上級者向け」の欄に命令を書き込むよう頼みました。実行するまでは何も起こりません。",
  "home.asked.run":
    "アシスタントが Korvel に、「上級者向け」の欄の命令を実行するよう頼みました。アプリに保存されているものが変更または削除されることがあります。",
  "home.asked.safecopy":
    "アシスタントが Korvel に、いろいろ試すために作業のコピーを作るよう頼みました。",
  "home.asked.keep":
    "アシスタントが Korvel に、あとで戻れるポイントとして作業を残すよう頼みました。",
  "home.asked.changed":
    "アシスタントが Korvel に、最後に残したポイントからの変更点を見せるよう頼みました。",
  "home.asked.places":
    "アシスタントが Korvel に、Dev と Live に実際にセットアップされているものを確認するよう頼みました。",
  "home.asked.promote-dev": "アシスタントが Korvel に、アプリを Dev に送信するよう頼みました。",
  "home.asked.promote-live":
    "アシスタントが Korvel に、お客さまが使う Live にアプリを送信するよう頼みました。",
  "home.asked.live-status":
    "アシスタントが Korvel に、Live の情報が開いているかどうかを確認するよう頼みました。",
  "home.asked.live-open":
    "アシスタントが Korvel に、お客さまが使う Live の情報を開くよう頼みました。使われなくなったら、Korvel が閉じます。",
  "home.asked.live-close": "アシスタントが Korvel に、Live の情報を閉じるよう頼みました。",
  "home.asked.sentWhere":
    "アシスタントが Korvel に、Dev と Live に送信したものの一覧を見せるよう頼みました。",
  "home.asked.save": "アシスタントが Korvel に、作業をバージョンとして保存するよう頼みました。",
  "home.asked.versions": "アシスタントが Korvel に、バージョンの一覧を見せるよう頼みました。",
  "home.asked.go-back": "アシスタントが Korvel に、以前のバージ\u2060ョンに戻すよう頼みました。",
  "home.asked.filter":
    "アシスタントが Korvel に、「データ」のテーブルにフィルタをかけるよう頼みました。",
  "home.asked.team-status":
    "アシスタントが Korvel に、GitHub でのチームとこのアプリの状況を確認するよう頼みました。",
  "home.asked.branches": "アシスタントが Korvel に、ブランチの一覧を見せるよう頼みました。",
  "home.asked.sync": "アシスタントが Korvel に、このブランチを GitHub と同期するよう頼みました。",
  "home.asked.branch": "アシスタントが Korvel に、新しいブランチを作成するよう頼みました。",
  "home.asked.switch": "アシスタントが Korvel に、別のブランチに切り替えるよう頼みました。",
  "home.asked.move-to-branch":
    "アシスタントが Korvel に、バージョンを新しいブランチに移すよう頼みました。",
  "home.asked.pr": "アシスタントが Korvel に、GitHub でプルリクエストを作成するよう頼みました。",
  "home.asked.pr-status":
    "アシスタントが Korvel に、プルリクエストの状況を確認するよう頼みました。",
  "home.asked.merge-pr": "アシスタントが GitHub に、プルリクエストをマージするよう頼みました。",
  "home.asked.merge-done": "アシスタントが Korvel に、修正したマージを完了するよう頼みました。",
  "home.asked.merge-abort": "アシスタントが Korvel に、マージをキャンセルするよう頼みました。",
  "home.asked.pr-draft":
    "アシスタントが Korvel に、プルリクエストの下書きを入力するよう頼みました。内容はあとで確認できます。",
  "home.asked.put-on-github":
    "アシスタントが Korvel に、このアプリを非公開のアプリとして GitHub に追加するよう頼みました。",
  "home.asked.pattern":
    "アシスタントが Korvel に、このアプリが Korvel パターンに沿っているかどうかを確認するよう頼みました。",
  "home.wizard.github.title": "GitHub に接続",
  "home.wizard.github.whatFor": "コードのすべてのバージョンを保管するので、何も失われません。",
  "home.wizard.github.linkLabel": "GitHub のトークンのページを開く",
  "home.wizard.github.instructions":
    "「Generate new token」をクリックし、「repo」と「read:user」にチェックを付けて、トークンをコピーしてください。",
  "home.wizard.railway.title": "Railway に接続",
  "home.wizard.railway.whatFor": "アプリが Dev と Live で動く場所です。",
  "home.wizard.railway.linkLabel": "Railway のキーのページを開く",
  "home.wizard.railway.instructions": "そのページで新しいキーを作成し、コピーしてください。",
  "home.wizard.more": "{name} で Korvel ができること",
  "home.wizard.pasteToken": "トークンをここにペースト",
  "home.wizard.pasteKey": "キーをここにペースト",
  "home.wizard.pasteAria": "ここにペースト",
  "home.wizard.checking": "確認中…",
  "home.wizard.connect": "接続",
  "home.wizard.device.open": "GitHub のページ",
  "home.wizard.device.enter": "{open}を開いて、{code} と入力してください。",
  "home.wizard.device.waiting": "承認を待っています…",
  "home.wizard.signIn": "GitHub でサインイン",
  "home.wizard.orPaste": "または、GitHub のトークンをペースト",
  "home.wizard.encrypted": "暗号化して、このコンピュータに保存します。",
  "home.wizard.cannotRead": "Korvel は保存した接続を読み取れません：{error}",
  "home.wizard.loading": "読み込み中…",
  "home.wizard.allConnected": "すべて接続済みです。",
  "home.wizard.step": "ステップ {n}/{total}",
  "home.wizard.back": "戻る",
  "home.wizard.skip": "これは使わない",
  "home.wizard.skipFinish": "これは使わない — 完了",
  "home.can.github.will":
    "Korvel は、アプリの履歴と、GitHub に置いてあるものの一覧を読み取ります。頼まれたときは（アシスタントからの依頼も含みます）、アプリを GitHub に追加し、バージョンを送信し、プルリクエストの作成とマージも行います。",
  "home.can.github.wont":
    "頼まれていないものを GitHub に送信することはありません。GitHub のアプリやブランチを削除することもありません。",
  "home.can.railway.will":
    "Korvel は、Railway のプロジェクトと、その中の Dev と Live を作成できます。頼まれたときには、アプリをそこに送信します。また、Dev の情報に公開アドレスを付けて、Korvel で表示できるようにします。Live の情報は、見ている間だけ開きます。",
  "home.can.railway.wont":
    "Korvel が Railway のアカウントから取り除くのは、Live のために開いた公開アドレスだけで、使い終わったあとに行います。それ以外のものを消すよう Railway に求めることはありません。",
});
