/*
 * Supplies the Japanese wording for the main screens: temporary links, sending a version to Dev or
 * Live, the Railway setup, the version history, the place cards and the home checklist. As a
 * function returning a plain table, it holds no state and takes no decisions; the caller picks a
 * key and fills the slots. Many messages are assembled in layers, with a time, step or reason
 * entry placed inside a line, which then may sit inside another. A change to one fragment
 * therefore has to be read in each template that can hold it. The two screens-main.request entries
 * differ from the rest, being instructions written for the assistant, with literal commands in
 * them.
 */
import type { en } from "../en/screens-main";
import type { TranslationOf } from "../entry";

/**
 * Fragments must keep the form their template expects. {step} in send.shapeFailed runs straight
 * into ところで, so the shapeStep texts end in a plain verb: 接続先を指定する gives 接続先を指定するところで失敗しました。
 * setup.done adds the full stops after {dev} and {live}, so the address texts have none, whereas
 * oti.assistantSent needs {done} to end with its own. versions.months is one string of twelve
 * names split by bars, January first, each already containing 月: 3月, day 5 and clock 14:05 give
 * "3月5日 14:05". Quoted button names repeat pattern.setUpAgain, oti.plan.continue and
 * home.useADifferentPort, so change them together. 送信しませんでした means nothing was sent; 送信しましたが means
 * it was, but a later step went wrong.
 */
export const ja = (): TranslationOf<typeof en> => ({
  "screens-main.start.refused":
    "ポート {port} で、すでに何かが応答しています。Korvel がこのアプリのために確保しているポートなので、何も起動しませんでした。応答しているのがこのアプリかどうかは、Korvel にはわかりません。",
  "screens-main.start.movedNowhere":
    "Korvel は、このアプリに使える空きポートを見つけられなかったため、今までのポートのままにしました。",
  "screens-main.start.moved":
    "Korvel は、このアプリを専用のポートに移しました：{port}。アプリは起動するときにこのポートを受け取ります。",
  "screens-main.internet.aTemporaryLink": "一時リンク",
  "screens-main.internet.temporaryMark.label": "Korvel を閉じると終了",
  "screens-main.internet.temporaryMark.says":
    "一時リンクは、作ったものを今すぐだれかに見せるためのものです。Korvel を閉じると使えなくなり、毎回違うリンクになります。",
  "screens-main.internet.deployingMark.label": "「デプロイ」とも呼ばれます",
  "screens-main.internet.deployingMark.says":
    "ほかのツールでは「デプロイ」と呼ばれます。Korvel でいうインターネット公開と同じで、フォルダの中身を Railway に送信し、アドレスを知っている人ならだれでも開けるようにすることです。",
  "screens-main.internet.anyoneCanOpenIt":
    "このリンクを知っている人は、だれでもアプリを開けます。パスワードは必要ありません。",
  "screens-main.internet.onlyYouKnow":
    "Korvel はアプリの中身を見られません。ほかの人に見せてよいかどうかは、ご自身で判断してください。",
  "screens-main.internet.share.startFirst":
    "先にアプリを起動してください。リンクで開けるのは、アプリがこのコンピュータで動いている間だけです。",
  "screens-main.internet.share.noLink.title": "一時リンクを共有",
  "screens-main.internet.share.noLink.body":
    "Korvel は、ほかの人がアプリを開ける一時リンクを作成できます。リンクは毎回変わり、Korvel を閉じると終了します。",
  "screens-main.internet.share.noLink.action": "一時リンクを作成",
  "screens-main.internet.share.gettingReady.title": "一時リンクを作成する準備をしています",
  "screens-main.internet.share.gettingReady.body":
    "Korvel が、必要な小さいプログラムを取得しています。最初の一度だけです。",
  "screens-main.internet.share.makingLink.title": "一時リンクを作成しています",
  "screens-main.internet.share.makingLink.body":
    "Korvel が一時リンクを要求し、アドレスが届くのを待っています。数秒かかります。",
  "screens-main.internet.share.makingLink.action": "一時リンクの作成を中止",
  "screens-main.internet.share.live.title": "一時リンクを使えます",
  "screens-main.internet.share.live.body":
    "共有を停止するか Korvel を閉じるまで、このリンクを受け取った人はだれでもアプリを開けます。最初は、使えるようになるまで数秒かかります。",
  "screens-main.internet.share.live.action": "この一時リンクの共有を停止",
  "screens-main.internet.share.couldNotJoinUp.title": "一時リンクが使えるようになりませんでした",
  "screens-main.internet.share.couldNotJoinUp.body":
    "アドレスは届きましたが、アプリとつながりませんでした。開いても、アプリではなくエラーのページが表示されるため、Korvel はこのアドレスを表示していません。ときどき起こることで、もう一度作成すれば、たいていうまくいきます。",
  "screens-main.internet.share.couldNotJoinUp.action": "もう一度、一時リンクを作成",
  "screens-main.internet.share.nothingGettingThrough.title":
    "一時リンクが開かれましたが、アプリが応答しませんでした",
  "screens-main.internet.share.nothingGettingThrough.body":
    "リンクは使えていて、このコンピュータまで要求が届きましたが、アプリが応答しませんでした。リンクを開いた人には、エラーのページが表示されています。次の人に同じことが起きないように、Korvel がリンクを終了しました。アプリがここでまだ動いているかどうかを確認してから、もう一度作成してください。",
  "screens-main.internet.share.nothingGettingThrough.action": "新しい一時リンクを作成",
  "screens-main.internet.share.nothingToShare.title": "共有できるものは、まだありません",
  "screens-main.internet.share.nothingToShare.body":
    "アプリがこのコンピュータで動いていないため、一時リンクを作成しても開くものがありません。先にアプリを起動してから、ここに戻ってきてください。",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "アプリが停止したため、一時リンクが終了しました",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "アプリがこのコンピュータで応答しなくなり、リンクで開くものがなくなりました。開いた人にエラーのページが表示されないように、Korvel がリンクを終了しました。",
  "screens-main.internet.share.stoppedWithTheApp.action": "新しい一時リンクを作成",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "アプリのポートが変わったため、一時リンクが終了しました",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    "「別のポートを使う」を選んだため、アプリはこのコンピュータの別のポートで応答しています。これまでの一時リンクは、前のポートを指していました。新しく作成すると、正しい場所を指します。",
  "screens-main.internet.share.stoppedTheNumberMoved.action": "新しい一時リンクを作成",
  "screens-main.internet.share.couldNotMakeOne.title": "Korvel は一時リンクを作成できませんでした",
  "screens-main.internet.share.couldNotMakeOne.body":
    "何も共有されていません。このコンピュータにも変わりはありません。返ってきた内容を下に表示しています。",
  "screens-main.internet.share.couldNotMakeOne.action": "もう一度、一時リンクを作成",
  "screens-main.internet.share.couldNotGetReady.title":
    "Korvel は、一時リンクに必要なものを取得できませんでした",
  "screens-main.internet.share.couldNotGetReady.body":
    "何も共有されていません。Korvel のほかの機能に影響はありません。返ってきた内容を下に表示しています。",
  "screens-main.internet.share.couldNotGetReady.action": "もう一度、一時リンクを作成",
  "screens-main.internet.live.short": "共有中",
  "screens-main.internet.live.announced":
    "一時リンクを共有中です。リンクを知っている人は、今だれでもアプリを開けます。",
  "screens-main.pattern.heading": "Dev と Live を使うには、Korvel パターンが必要です",
  "screens-main.pattern.setupRefused":
    "まだセットアップできません。Dev と Live を使うには、先に Korvel パターンに合わせる必要があります。",
  "screens-main.pattern.sendRefused":
    "Korvel は {name} に送信しませんでした。Dev と Live を使うには、先に Korvel パターンに合わせる必要があります。",
  "screens-main.pattern.localDataLive":
    "Korvel は Live に送信しませんでした。Dev にあるバージ\u2060ョンに、このコンピュータだけの情報が入ったファイル {which} が含まれています。この情報をオンラインに送信することはありません。アシスタントがそのファイルの保存をやめたら、先に最新のバージョンを Dev に送信してください。",
  "screens-main.pattern.localData":
    "Korvel は {name} に送信しませんでした。このバージ\u2060ョンに、このコンピュータだけの情報が入ったファイル {which} が含まれています。この情報をオンラインに送信することはありません。アシスタントに修正を依頼してください。",
  "screens-main.pattern.sendNeedsSetupAgain":
    "Dev と Live のセットアップは、このアプリが情報を保存するようになる前のものです。「Dev と Live をもう一度セットアップ」を押すと、情報の保存場所ができます。",
  "screens-main.pattern.liveNeedsSetupAgain":
    "Live には Dev で動いているバージョンを送信しますが、Dev のセットアップは、このアプリが情報を保存するようになる前のものです。「Dev と Live をもう一度セットアップ」を押し、最新のバージョンを Dev に送信してから、Live に送信してください。",
  "screens-main.pattern.setUpAgain": "Dev と Live をもう一度セットアップ",
  "screens-main.pattern.dataChangesWaiting": "データの変更が、適用されるのを待っています",
  "screens-main.request.localDataFixDev":
    "バージョンにローカルのデータファイル（{files}）が含まれているため、Korvel が Dev への送信を拒否しました。ローカルのデータをオンラインに送信してはいけません。{skill} に従って、それらのファイルの保存をやめ（ディスクには残し、.gitignore に書いてください）、korvel save で保存し、korvel pattern を実行してください。ローカルのデータは、決して削除したり変更したりしないでください。何をしたのかを、わかりやすい言葉で教えてください。",
  "screens-main.request.localDataFixLive":
    "Dev で動いているバージョンにローカルのデータファイル（{files}）が含まれているため、Korvel が Live への送信を拒否しました。ローカルのデータをオンラインに送信してはいけません。{skill} に従って、それらのファイルの保存をやめ（ディスクには残し、.gitignore に書いてください）、korvel save で保存し、korvel pattern を実行してから、korvel promote-dev で最新のバージョンを Dev に送信してください。ローカルのデータは、決して削除したり変更したりしないでください。何をしたのかを、わかりやすい言葉で教えてください。",
  "screens-main.send.step.shape": "Railway を準備中",
  "screens-main.send.step.send": "アプリを送信中",
  "screens-main.send.step.build": "アプリの起動を待機中",
  "screens-main.send.shapeStep.link": "接続先を指定する",
  "screens-main.send.shapeStep.plan": "変更点を確認する",
  "screens-main.send.shapeStep.apply": "変更を反映する",
  "screens-main.send.done": "{name} に送信しました。",
  "screens-main.send.uploadStopped": "{name} へのアップロードが、途中で止まりました。",
  "screens-main.send.couldNotSend": "Korvel は {name} に送信できませんでした。",
  "screens-main.send.needsSetupAgain":
    "Korvel は {name} に送信しませんでした。Dev と Live のセットアップは、このアプリが情報を保存するようになる前のものです。「Dev と Live をもう一度セットアップ」を押すと、情報の保存場所ができます。",
  "screens-main.send.setupChanged":
    "Korvel は {name} に送信しませんでした。このバージ\u2060ョンでは Dev と Live のセットアップ内容が誰かに変更されていて、そのまま実行すると Railway のキーが渡ってしまいます。Dev と Live をもう一度セットアップして計画を確認し、最新のバージョンを Dev に送信してください。",
  "screens-main.send.filesElsewhere":
    "Korvel は {name} に送信しませんでした。一部のファイルについて、このバージ\u2060ョンには保存場所のメモしか入っていないため、公開先で次のファイルが足りなくなります：{files}",
  "screens-main.send.noSite": "{name} は、まだセットアップされていません。",
  "screens-main.send.placeNotReady":
    "Korvel は {name} に送信できませんでした。前回の送信が、まだ終わっていません（Railway の応答：{status}）。",
  "screens-main.send.timedOut":
    "Korvel は {name} に送信しましたが、時間がかかりすぎたため、完了を待つのをやめました。Railway の最後の応答：{status}。",
  "screens-main.send.shapeRefused":
    "Korvel は {name} に送信しませんでした。このアプリのセットアップファイルのとおりにすると、Railway から何かが削除されます。ボタンを1回押しただけで何かが削除されることはありません。何も変わっていません。Railway の応答：{said}",
  "screens-main.send.shapeFailed":
    "Korvel は {name} に送信しませんでした。先に行う Railway の準備が、{step}ところで失敗しました。何も送信していません。{detail}",
  "screens-main.send.lostTrack":
    "Korvel は {name} に送信しましたが、そのあとの様子を確認できませんでした。おそらくまだ続いています。1分ほどしてから、もう一度確認してください。",
  "screens-main.send.migrationFailed":
    "Korvel は {name} に送信しましたが、データを最新の形に保つ手順が完了しませんでした。",
  "screens-main.send.didNotFinish":
    "Korvel は {name} に送信しましたが、完了しませんでした（Railway の応答：{status}）。",
  "screens-main.send.unreadable":
    "Korvel は {name} に送信しましたが、Railway から Korvel が認識できない応答がありました：{status}。",
  "screens-main.send.seedFailed":
    "Korvel は {name} に送信しましたが、Korvel が頼んでいない手順が失敗しました。",
  "screens-main.send.devHasNothing":
    "Live に送信できるのは、Dev にあるバージ\u2060ョンだけです。Dev にはまだ何もないので、先に Dev に送信してください。",
  "screens-main.send.devLastFailed":
    "前回の Dev への送信が完了しなかったため、送信しようとした内容が Dev に反映されていません。先に、もう一度 Dev に送信してください。",
  "screens-main.send.liveHasIt": "Dev にあるバージョンは、すでに Live にあります。",
  "screens-main.send.nothingSaved":
    "{name} に送信できる、このアプリの保存済みのバージ\u2060ョンがまだありません。",
  "screens-main.send.alreadySending": "すでに {name} に送信しているものがあります。",
  "screens-main.send.couldNotPrepare":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。何も送信していません。{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。保存していない変更を、先にバージョンとして保存できなかったためです。何も送信していません。",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。送信用のきれいなコピーを作れなかったためです。何も送信していません。",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。コピーにローカルのデータファイルが含まれていないかを確認できなかったためです。何も送信していません。",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。このバージョンの Railway のセットアップファイルを読み取れなかったためです。何も送信していません。",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "Korvel は、このバージョンを {name} に送信する準備ができませんでした。このアプリが Korvel パターンに沿っているかどうかを確認できなかったためです。何も送信していません。",
  "screens-main.send.recorded.timedOut":
    "Korvel は、完了を待つのをやめました（Railway の応答：{status}）。",
  "screens-main.send.recorded.lostTrack": "Korvel は、途中で様子を確認できなくなりました。",
  "screens-main.send.recorded.migrationFailed": "情報を最新の形に保つ手順が、完了しませんでした。",
  "screens-main.send.recorded.deployFailed": "起動しませんでした（Railway の応答：{status}）。",
  "screens-main.send.recorded.unreadable":
    "Railway から、Korvel が認識できない応答がありました（{status}）。",
  "screens-main.send.recorded.seedFailed": "サンプルの情報を追加できませんでした。",
  "screens-main.send.recorded.other": "原因は、アシスタントに聞いてください。",
  "screens-main.versions.months": "1月|2月|3月|4月|5月|6月|7月|8月|9月|10月|11月|12月",
  "screens-main.versions.when.unreadable": "Korvel が読み取れない日時",
  "screens-main.versions.when.today": "今日 {clock}",
  "screens-main.versions.when.yesterday": "昨日 {clock}",
  "screens-main.versions.when.day": "{month}{day}日 {clock}",
  "screens-main.versions.sentByOwner": "{when} · 自分",
  "screens-main.versions.sentByAssistant": "{when} · アシスタント",
  "screens-main.versions.sameAsComputer": "このコンピュータと同じバージョン",
  "screens-main.versions.sameAsDev": "Dev と同じバージョン",
  "screens-main.versions.behindComputer": {
    other: "このコンピュータより{count}バージョン前",
  },
  "screens-main.versions.behindDev": { other: "Dev より{count}バージョン前" },
  "screens-main.versions.withBehind": { other: "{when} · {count}バージョン前" },
  "screens-main.versions.unsavedNote": {
    other:
      "保存していない{count}個のファイルの変更は、先にバージョンとして保存してから送信します。",
  },
  "screens-main.versions.liveRoad.label": "Dev のバージョンを Live に送信",
  "screens-main.versions.liveRoad.note":
    "「{subject}」を送信します。Dev にあるものとまったく同じです。",
  "screens-main.versions.liveRoad.devLastFailed":
    "前回の Dev への送信が完了していません。Live に送信できるのは、Dev で実際に動いているバージ\u2060ョンだけです。先に、もう一度 Dev に送信してください。",
  "screens-main.versions.liveRoad.liveHasIt": "Dev にあるものは、すでに Live にあります。",
  "screens-main.versions.working.sending": "送信中",
  "screens-main.versions.working.startedByOwner": "送信中（自分が開始）",
  "screens-main.versions.working.startedByAssistant": "送信中（アシスタントが開始）",
  "screens-main.versions.working.subjectStartedByOwner": "「{subject}」を送信中（自分が開始）",
  "screens-main.versions.working.subjectStartedByAssistant":
    "「{subject}」を送信中（アシスタントが開始）",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "このコンピュータ",
  "screens-main.versions.byYou": "自分",
  "screens-main.versions.byAssistant": "アシスタント",
  "screens-main.versions.result.sent": "送信済み",
  "screens-main.versions.result.didNotFinish": "完了しませんでした",
  "screens-main.versions.result.didNotFinishBecause": "完了しませんでした：{why}",
  "screens-main.versions.noWhy": "Korvel は原因を記録していません。",
  "screens-main.card.working.queued": "順番待ち",
  "screens-main.card.working.initializing": "準備中",
  "screens-main.card.working.building": "組み立て中",
  "screens-main.card.working.goingOut": "公開の直前",
  "screens-main.card.working.other": "処理中",
  "screens-main.card.failed.failed": "前回の送信が完了しませんでした",
  "screens-main.card.failed.crashed": "前回の送信が、途中で予期せず止まりました",
  "screens-main.card.who.local": "自分だけ",
  "screens-main.card.who.dev": "手伝ってくれる人",
  "screens-main.card.who.live": "お客さま",
  "screens-main.card.notWiredYet": "Korvel は、まだこれを確認できません。",
  "screens-main.card.chip.appRunning": "アプリは実行中",
  "screens-main.card.chip.appUp": "アプリは公開中",
  "screens-main.card.chip.appStopped": "アプリは停止中",
  "screens-main.card.chip.noApp": "アプリはまだなし",
  "screens-main.card.chip.appAsleep": "アプリは休止中",
  "screens-main.card.chip.appLook": "アプリ：要確認",
  "screens-main.card.chip.bookingsHere": "データあり",
  "screens-main.card.chip.noBookings": "データはまだなし",
  "screens-main.card.chip.bookingsAsleep": "データは休止中",
  "screens-main.card.chip.bookingsLook": "データ：要確認",
  "screens-main.card.dot.appRunning": "アプリは動いています",
  "screens-main.card.dot.appNotRunning": "アプリは、今は動いていません",
  "screens-main.card.dot.localBookings": "データは、このコンピュータのファイルにあります",
  "screens-main.card.dot.runningNow": "実行中",
  "screens-main.card.dot.notRunningNow": "今は動いていません",
  "screens-main.card.dot.appLive": "アプリは公開されています",
  "screens-main.card.dot.noApp": "ここには、まだアプリがありません",
  "screens-main.card.dot.noBookings": "ここには、まだデータがありません",
  "screens-main.card.dot.bookingsAsleep":
    "データは休止中です。無料のアカウントでは、1週間使わないと休止しますが、何も失われません。",
  "screens-main.card.dot.bookingsThere": "データはここにあり、Korvel が読み取れます",
  "screens-main.card.dot.working": "Korvel がまだ準備しています — {what}",
  "screens-main.card.dot.couldNotCheckBookings":
    "Korvel は、ここにあるデータを確認できませんでした：{why}",
  "screens-main.card.dot.railwayWaiting": "先に進むには、Railway での操作が必要です",
  "screens-main.card.dot.gone": "ここには、もう何もありません",
  "screens-main.card.dot.neverSent": "準備はできていますが、まだ何も送信されていません",
  "screens-main.card.dot.asleep": "休止中 — 無料のアカウントでは、1週間使わないと休止します",
  "screens-main.card.dot.waiting": "先に進むには、操作が必要です",
  "screens-main.card.dot.couldNotCheckPlace": "Korvel は、この場所を確認できませんでした：{why}",
  "screens-main.card.dot.stillOnItsWay": "まだ途中です — {what}",
  "screens-main.card.dot.up": "動いていて、開けます",
  "screens-main.card.dot.nothingYet": "ここには、まだ何もありません",
  "screens-main.card.line.runningNow": "実行中",
  "screens-main.card.line.notRunning": "今は動いていません",
  "screens-main.card.note.asleep": "休止中",
  "screens-main.card.note.working": "まだ途中",
  "screens-main.card.note.failed": "完了せず",
  "screens-main.card.note.waiting": "操作が必要",
  "screens-main.card.sent": "送信：{when}",
  "screens-main.card.sentWithNote": "送信：{when} · {note}",
  "screens-main.card.open": "開く",
  "screens-main.card.wake": "再開",
  "screens-main.card.open.notRunning": "Korvel は、今アプリを動かしていません。",
  "screens-main.card.open.neverSent":
    "{name} には、まだ何も送信されていません。先に {name} に送信すると、開けるようになります。",
  "screens-main.card.open.noAddress":
    "Korvel には {name} のアドレスがわかりません。推測では開きません。",
  "screens-main.card.open.cannotWake": "Korvel は、まだ {name} を再開できません。",
  "screens-main.card.couldNotCheck": "Korvel は {name} を確認できませんでした：{why}",
  "screens-main.card.open.working": "Korvel が、まだ {name} を準備しています。",
  "screens-main.card.open.failed": "{name} で開けるものはありません。{why}。",
  "screens-main.card.open.waiting": "{name} が先に進むには、Railway での操作が必要です。",
  "screens-main.card.open.thereNoAddress":
    "{name} には何かが送信されていますが、Korvel にはそのアドレスがわかりません。推測では開きません。",
  "screens-main.card.open.nothingSent": "{name} には、まだ何も送信されていません。",
  "screens-main.card.arrow.notSetUp": "セットアップ前",
  "screens-main.card.arrow.unknown": "変更点を確認中",
  "screens-main.card.arrow.upToDate": "最新",
  "screens-main.card.arrow.behind": "{count}バージョン前",
  "screens-main.card.arrow.failed": "前回の送信が完了しませんでした（{which}）",
  "screens-main.card.sendTo": "{name} に送信",
  "screens-main.card.send.working":
    "Korvel は、すでに {name} に送信しています。Railway の状態：{what}。",
  "screens-main.card.send.waiting": "{name} が先に進むには、Railway での操作が必要です。",
  "screens-main.card.send.sending": "Korvel は、すでに {name} に送信しています。",
  "screens-main.card.review.title": "{name} に送信する準備ができました",
  "screens-main.card.review.summary": { other: "残したもの{count}件" },
  "screens-main.card.review.summaryWaiting": {
    other: "残したもの{count}件 · {name} の再開を待っています",
  },
  "screens-main.card.review.held":
    "{name} は、1週間だれも使わなかったため休止しました。無料のアカウントではそうなりますが、データは残っています。再開には1分ほどかかり、そのあとで送信できます。",
  "screens-main.card.review.nothingWhileAsleep":
    "{name} が休止している間は、表示できるものがありません",
  "screens-main.card.review.whyUnknown":
    "Korvel は、すでにあるものを {name} に問い合わせて調べますが、{name} が休止している間は問い合わせできません。{name} が再開したらすぐに確認し、何かを送信する前に内容を表示します。すでにあるデータはそのまま残ります。データの変更を先に行い、それが失敗した場合、アプリは送信されません。",
  "screens-main.card.review.nothingToChange": "データに変更はありません",
  "screens-main.card.log.open": "Railway の記録を見る",
  "screens-main.card.log.title": "{name} についての Railway の記録",
  "screens-main.card.log.empty": "Railway の記録はまだありません。",
  "screens-main.card.liveStoreLimit":
    "Live は Dev の代わりではなく、Dev と並んで動くため、両方に料金がかかり続けます。月額 $5 でその一部がまかなわれ、超えた分は請求に加算されます。",
  "screens-main.setup.status.cliMissing":
    "Korvel は、Railway のコマンドラインツールをこのコンピュータで見つけられませんでした。Dev や Live をセットアップする前に、一度インストールする必要があります。",
  "screens-main.setup.cliUnknown":
    "Korvel は、Railway のコマンドラインツールがこのコンピュータにインストールされているかどうかを確認できませんでした。",
  "screens-main.setup.cliMissing":
    "Korvel は、Railway のコマンドラインツールをこのコンピュータで見つけられませんでした。",
  "screens-main.setup.notConnected": "まだ Railway に接続していません。",
  "screens-main.setup.plainly.oldNode":
    "セットアップできませんでした。このコンピュータの Node のバージ\u2060ョンが古く、Railway に必要なファイルを読み取れないためです。Korvel はこのために専用の新しい Node を使いますが、まだインストールされていないようです。",
  "screens-main.setup.plainly.noPackage":
    "セットアップできませんでした。Korvel が書き込んだファイルに必要なパッケージがこのコンピュータになく、インストールもできなかったためです。このコンピュータがインターネットに接続できることを確認してから、もう一度試してください。",
  "screens-main.setup.plainly.wrongKey":
    "ここで接続しているキーでは、Railway にあるこのアプリを扱えません。おそらく、セットアップしたときとは別のキーです。Korvel が接続を解除したので、正しいキーで接続し直してから、もう一度試してください。",
  "screens-main.setup.noStartScript":
    "Korvel は、このアプリを起動する方\u2060法を見つけられませんでした。起動用のスクリプトを追加してから、もう一度試してください。",
  "screens-main.setup.noWorkspace":
    "この Railway アカウントには、Korvel が使えるワークスペースがありません。",
  "screens-main.setup.manyWorkspaces":
    "この Railway アカウントにはワークスペースが2つ以上あり、Korvel はどれを使えばよいかをまだ判断できません。",
  "screens-main.setup.couldNotFinish":
    "Korvel は、セットアップを完了できませんでした（{step}）：{detail}",
  "screens-main.setup.done.devAddress": "Dev のアドレスは {address} です",
  "screens-main.setup.done.devNoAddress": "Korvel は、Dev のアドレスを取得できませんでした",
  "screens-main.setup.done.liveAddress": "Live のアドレスは {address} です",
  "screens-main.setup.done.liveNoAddress": "Korvel は、Live のアドレスを取得できませんでした",
  "screens-main.setup.done":
    "Railway に Dev と Live ができました。{dev}。{live}。どちらにも、まだ何も送信していません。",
  "screens-main.setup.step.connection": "Railway のキーの確認",
  "screens-main.setup.step.scripts": "アプリの起動方法と、データを最新の形に保つ方\u2060法の確認",
  "screens-main.setup.step.writeIacFile": "アプリに残すセットアップファイルの書き込み",
  "screens-main.setup.step.installPackage": "そのファイルに必要なもののインストール",
  "screens-main.setup.step.projectCreate": "Railway のプロジェクトの作成",
  "screens-main.setup.step.linkLive": "Live の接続先の指定",
  "screens-main.setup.step.configApplyLive": "Live のセットアップ",
  "screens-main.setup.step.environmentNew": "Dev の作成",
  "screens-main.setup.step.linkDev": "Dev の接続先の指定",
  "screens-main.setup.step.configApplyDev": "Dev のセットアップ",
  "screens-main.setup.step.findPlaces": "Dev と Live の場所の確認",
  "screens-main.setup.step.services": "その中にあるアプリの確認",
  "screens-main.setup.step.domainLive": "Live のアドレスの取得",
  "screens-main.setup.step.domainDev": "Dev のアドレスの取得",
  "screens-main.setup.step.dataAddressDev": "Korvel が Dev の情報を読み取るための準備",
  "screens-main.setup.planNotSafe":
    "Railway の計画では何かが削除されるか、Korvel が計画をは\u2060っきり読み取れませんでした。Korvel は削除を決して許可しないため、「続ける — セットアップを実行」を押しても実行されません。それでも、先に進む前に、下の Railway の応答を読んでください。",
  "screens-main.setup.placesRemain":
    "このアプリの Dev と Live は、すでに作成されています。何も失われていません。作成したときのキーで接続すると、すぐに元どおり表示されます。",
  "screens-main.setup.unreachable":
    "Korvel が記録していたこのアプリの Railway のプロジェクトが、見つからなくなりました。このキーでは見られないか、プロジェクト自体が Railway にもうないかのどちらかです。Railway の応答はどちらの場合も同じなので、Korvel だけでは判断できません。",
  "screens-main.setup.unreachableAccount":
    "Korvel が記録していたこのアプリの Railway のプロジェクトが、見つからなくなりました。このキーでは見られないか、プロジェクト自体が Railway にもうないかのどちらかです。Railway の応答はどちらの場合も同じなので、Korvel だけでは判断できません。Railway によると、このキーは {account} のものです。このアプリをセットアップしたときのアカウントと違う場合は、それが原因だと考えられます。同じ場合は、おそらくプロジェクト自体がなくなっています。",
  "screens-main.setup.againExplainer":
    "もう一度セットアップすると、最初のときと同じように、このアプリのために新しい Railway のプロジェクトを作成します。完了するまで、今の記録はそのまま残ります。",
  "screens-main.setup.stage.ready": "準備",
  "screens-main.setup.stage.making": "Dev と Live の作成",
  "screens-main.setup.stage.addresses": "アドレスの取得",
  "screens-main.setup.headline.stopped": "停止しました",
  "screens-main.setup.headline.done": "完了",
  "screens-main.setup.headline.starting": "開始しています…",
  "screens-main.setup.headline.step": "ステップ {step}/{total}",
  "screens-main.setup.stageCount": "{done}/{total}",
  "screens-main.home.setupTitle": "セットアップ中",
  "screens-main.home.couldNotDoThatNoWhy":
    "Korvel は、その操作を実行できませんでした。原因はわかりません。",
  "screens-main.home.couldNotDoThat": "Korvel は、その操作を実行できませんでした。{message}",
  "screens-main.home.door.existing": "Korvel が、ここにあるものを読み取っています",
  "screens-main.home.door.new": "最初の画面を作るよう、アシスタントに依頼してください",
  "screens-main.home.openYourAppAt": "アプリを {address} で開く",
  "screens-main.home.openAddress": "{address} を開く",
  "screens-main.home.openIt": "開く",
  "screens-main.home.useADifferentPort": "別のポートを使う",
  "screens-main.home.purpose.asked":
    "依頼しました。アシスタントが書き留めると、このステップに自動でチェックが付きます。",
  "screens-main.home.purpose.couldNotReach":
    "Korvel はアシスタントに連絡できませんでした：{message}",
  "screens-main.home.purpose.ask": "アシスタントに依頼",
  "screens-main.home.purpose.startFirst": "先に、右側でアシスタントを起動してください。",
  "screens-main.home.checklist.show": "表示",
  "screens-main.home.checklist.hide": "隠す",
  "screens-main.home.checklist.title": "アプリができるまで",
  "screens-main.home.install.settingUp": "セットアップ中…",
  "screens-main.home.install.short": "インストール",
  "screens-main.home.install.working": "このアプリに必要な部品を取得しています。数分かかります。",
  "screens-main.home.install.label": "アプリに必要なものをインストール",
  "screens-main.oti.who.local": "自分だけ",
  "screens-main.oti.who.dev": "手伝ってくれる人",
  "screens-main.oti.who.live": "お客さま",
  "screens-main.oti.buttonName": "{label}：{name}",
  "screens-main.oti.history.title": "送信の記録",
  "screens-main.oti.history.about":
    "すべての送信を、新しい順に表示しています。このプロジェクトの .korvel フォルダに保存され、アシスタントもそこで読み取ります。",
  "screens-main.oti.history.when": "日時",
  "screens-main.oti.history.sent": "送信",
  "screens-main.oti.history.version": "バージョン",
  "screens-main.oti.history.by": "送信者",
  "screens-main.oti.history.result": "結果",
  "screens-main.oti.notNow": "今はしない",
  "screens-main.oti.review.seeWhat": "送信するものを見る",
  "screens-main.oti.review.appKept": "アプリ — 残したもの",
  "screens-main.oti.review.bookingsUnchecked": "データ — まだ確認していません",
  "screens-main.oti.review.bookingsWillRun": "データ — 実行されるもの",
  "screens-main.oti.noAnswer": "Korvel は Railway の応答を待ちましたが、返事がありませんでした。",
  "screens-main.oti.stepState.pending": "開始前",
  "screens-main.oti.stepState.active": "進行中",
  "screens-main.oti.stepState.done": "完了",
  "screens-main.oti.stepState.failed": "失敗",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "セットアップできませんでした。",
  "screens-main.oti.couldNotFinishSetUp": "Korvel は、セットアップを完了できませんでした。",
  "screens-main.oti.assistantSent": "{done}送信したのはアシスタントです。",
  "screens-main.oti.assistantSendFailed":
    "アシスタントによる {name} への送信が、完了しませんでした。",
  "screens-main.oti.assistantSendFailedBecause":
    "アシスタントによる {name} への送信が、完了しませんでした：{why}",
  "screens-main.oti.plan.title": "Railway が作成するもの",
  "screens-main.oti.plan.checking": "Railway が作成するものを確認しています…",
  "screens-main.oti.plan.couldNotCheck":
    "Korvel は、Railway が作成するものを確認できませんでした。",
  "screens-main.oti.plan.haveRead": "上の Railway の応答を読みました。",
  "screens-main.oti.plan.continue": "続ける — セットアップを実行",
  "screens-main.oti.working": "作業中…",
  "screens-main.oti.trySetUpAgain": "もう一度セットアップを試す",
  "screens-main.oti.tryAgain": "もう一度試す",
  "screens-main.oti.title": "インターネット公開",
  "screens-main.oti.leftToRight": "アプリは左から右へ進みます。",
  "screens-main.oti.connect": "Railway に接続",
  "screens-main.oti.checkingConnected": "Railway に接続しているかどうかを確認しています…",
  "screens-main.oti.connectedNothingMade":
    "Railway に接続しました。このアプリのものは、まだ何も作成されていません。",
  "screens-main.oti.connectedHalfMade":
    "Railway に接続しました。このアプリの Dev と Live の作成は、途中で止まっています。Korvel は続きから再開します。",
  "screens-main.oti.checkingReady": "Dev と Live を使う準備ができているかどうかを確認しています…",
  "screens-main.oti.setUp": "Dev と Live をセットアップ",
  "screens-main.oti.checkingPlaces": "Dev と Live を確認しています…",
  "screens-main.oti.setUpAgain": "もう一度セットアップ",
  "screens-main.oti.copied": "コピーしました。",
  "screens-main.oti.couldNotCopy":
    "コピーできませんでした。上のアドレスを選択すると、ご自身でコピーできます。",
  "screens-main.oti.copy": "コピー",
  "screens-main.oti.visit": "開く",
});
