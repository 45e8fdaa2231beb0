/*
 * Supplies the Brazilian Portuguese wording for the main screens as a flat table from dotted
 * message keys to text. Both imports are type-only, so they vanish at compile time: the English
 * table serves as the type that this one is checked against, and none of its text is loaded from
 * here. Most entries are plain strings, while those that depend on a count hold a "one" and an
 * "other" form. Names in braces, such as {name} or {port}, are slots left in the text, because
 * nothing here fills them in or picks a plural form.
 */
import type { en } from "../en/screens-main";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new object, so callers share no state through it. Keys and brace names are
 * identifiers and stay untranslated; only the wording around them changes. Several values are
 * fragments shaped for another sentence: "setup.done" reads "{dev}, e {live}", so the Dev pieces
 * start with a capital and the Live pieces in lower case, and the "shapeStep" pieces are
 * infinitives that fit after "na hora de {step}". Where {detail} directly follows a full stop, any
 * separating space must come from the inserted value. The months string holds twelve names split
 * by "|", January first, so order and separators matter.
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "screens-main.start.refused":
    "Algo já está respondendo na porta {port}, que o Korvel reserva para este app, por isso o Korvel não iniciou nada. Ele não sabe dizer se é o seu app.",
  "screens-main.start.movedNowhere":
    "O Korvel não encontrou uma porta livre para este app, por isso manteve a que ele já tinha.",
  "screens-main.start.moved":
    "O Korvel passou este app para uma porta só dele: {port}. Seu app a recebe ao iniciar.",
  "screens-main.internet.aTemporaryLink": "Um link temporário",
  "screens-main.internet.temporaryMark.label": "termina quando o Korvel fecha",
  "screens-main.internet.temporaryMark.says":
    "Um link temporário serve para mostrar seu trabalho a alguém agora mesmo. Ele para de funcionar assim que você fecha o Korvel, e cada vez é um link diferente.",
  "screens-main.internet.deployingMark.label": "também chamado de deploy",
  "screens-main.internet.deployingMark.says":
    "Outras ferramentas chamam isto de deploy. É o mesmo que o Korvel chama de colocar seu app na internet: enviar o que está na sua pasta para o Railway, para que qualquer pessoa com o endereço possa abrir.",
  "screens-main.internet.anyoneCanOpenIt":
    "Qualquer pessoa com este link pode abrir seu app, sem precisar de senha.",
  "screens-main.internet.onlyYouKnow":
    "O Korvel não vê o que há dentro do seu app, então só você pode decidir se outras pessoas devem vê-lo.",
  "screens-main.internet.share.startFirst":
    "Inicie seu app primeiro — o link abre o app enquanto ele roda neste computador.",
  "screens-main.internet.share.noLink.title": "Compartilhe um link temporário",
  "screens-main.internet.share.noLink.body":
    "O Korvel pode dar ao seu app um link temporário que outras pessoas podem abrir. Cada vez é um link diferente, e ele termina quando você fecha o Korvel.",
  "screens-main.internet.share.noLink.action": "Criar um link temporário",
  "screens-main.internet.share.gettingReady.title": "Preparando seu link temporário",
  "screens-main.internet.share.gettingReady.body":
    "O Korvel está baixando o pequeno programa de que precisa para isto. Acontece só uma vez.",
  "screens-main.internet.share.makingLink.title": "Criando seu link temporário",
  "screens-main.internet.share.makingLink.body":
    "O Korvel pediu seu link temporário e está esperando o endereço chegar. Isso leva alguns segundos.",
  "screens-main.internet.share.makingLink.action": "Parar de criar o link temporário",
  "screens-main.internet.share.live.title": "Seu link temporário está no ar",
  "screens-main.internet.share.live.body":
    "Qualquer pessoa que receber este link pode abrir seu app até você parar de compartilhar ou fechar o Korvel. Na primeira vez, ele leva alguns segundos para começar a funcionar.",
  "screens-main.internet.share.live.action": "Parar de compartilhar este link",
  "screens-main.internet.share.couldNotJoinUp.title": "Seu link temporário não chegou a funcionar",
  "screens-main.internet.share.couldNotJoinUp.body":
    "Um endereço chegou, mas nunca foi ligado ao seu app, então quem o abrisse veria uma página de erro. O Korvel não mostrou o endereço a você, porque enviá-lo a alguém seria perda de tempo. Isso acontece de vez em quando, e criar outro link quase sempre resolve.",
  "screens-main.internet.share.couldNotJoinUp.action": "Tentar criar o link de novo",
  "screens-main.internet.share.nothingGettingThrough.title":
    "Alguém abriu seu link temporário e seu app não respondeu",
  "screens-main.internet.share.nothingGettingThrough.body":
    "O link em si funcionava e um pedido chegou a este computador, mas seu app não respondeu, então quem abriu o link viu uma página de erro. O Korvel encerrou o link para que isso não acontecesse com a próxima pessoa. Verifique se seu app ainda está rodando aqui e crie outro.",
  "screens-main.internet.share.nothingGettingThrough.action": "Criar um novo link temporário",
  "screens-main.internet.share.nothingToShare.title": "Ainda não há nada para compartilhar",
  "screens-main.internet.share.nothingToShare.body":
    "Seu app não está rodando neste computador, então um link temporário não teria o que abrir. Inicie seu app e depois volte aqui.",
  "screens-main.internet.share.stoppedWithTheApp.title":
    "Seu link temporário terminou quando seu app parou",
  "screens-main.internet.share.stoppedWithTheApp.body":
    "Seu app parou de responder neste computador, então o link não tinha mais o que abrir. O Korvel o encerrou para que ninguém ficasse diante de uma página de erro.",
  "screens-main.internet.share.stoppedWithTheApp.action": "Criar um novo link temporário",
  "screens-main.internet.share.stoppedTheNumberMoved.title":
    "Seu link temporário terminou quando seu app mudou de porta",
  "screens-main.internet.share.stoppedTheNumberMoved.body":
    "Você escolheu “Usar outra porta”, então seu app agora responde em outro lugar deste computador. O link temporário apontava para o antigo. Um novo vai apontar para o lugar certo.",
  "screens-main.internet.share.stoppedTheNumberMoved.action": "Criar um novo link temporário",
  "screens-main.internet.share.couldNotMakeOne.title":
    "O Korvel não conseguiu criar seu link temporário",
  "screens-main.internet.share.couldNotMakeOne.body":
    "Nada foi compartilhado, e nada mudou neste computador. A resposta recebida está abaixo.",
  "screens-main.internet.share.couldNotMakeOne.action": "Tentar criar o link de novo",
  "screens-main.internet.share.couldNotGetReady.title":
    "O Korvel não conseguiu baixar o necessário para links temporários",
  "screens-main.internet.share.couldNotGetReady.body":
    "Nada foi compartilhado, e o resto do Korvel não foi afetado. A resposta recebida está abaixo.",
  "screens-main.internet.share.couldNotGetReady.action": "Tentar criar o link de novo",
  "screens-main.internet.live.short": "No ar",
  "screens-main.internet.live.announced":
    "Compartilhando um link temporário. Qualquer pessoa com ele pode abrir seu app agora.",
  "screens-main.pattern.heading": "O Dev e o Live precisam do padrão Korvel",
  "screens-main.pattern.setupRefused":
    "O Korvel ainda não conseguiu configurar isto. O Dev e o Live precisam primeiro do padrão Korvel.",
  "screens-main.pattern.sendRefused":
    "O Korvel não fez o envio para o {name}. O Dev e o Live precisam primeiro do padrão Korvel.",
  "screens-main.pattern.localDataLive":
    "O Korvel não fez o envio para o Live: a versão do Dev traz um arquivo com informações que são só deste computador {which}, e isso nunca vai para a internet. Quando seu assistente tiver parado de salvar esse arquivo, envie a última versão para o Dev e só depois para o Live.",
  "screens-main.pattern.localData":
    "O Korvel não fez o envio para o {name}: esta versão traz um arquivo com informações que são só deste computador {which}, e isso nunca vai para a internet. Peça ao seu assistente para corrigir.",
  "screens-main.pattern.sendNeedsSetupAgain":
    "O Dev e o Live foram configurados antes de este app guardar informações. Clique em “Configurar o Dev e o Live de novo” para que eles tenham onde guardá-las.",
  "screens-main.pattern.liveNeedsSetupAgain":
    "O Live recebe a versão que está no Dev, e o Dev foi configurado antes de este app guardar informações. Clique em “Configurar o Dev e o Live de novo”, envie a última versão para o Dev e depois para o Live.",
  "screens-main.pattern.setUpAgain": "Configurar o Dev e o Live de novo",
  "screens-main.pattern.dataChangesWaiting":
    "Há alterações nos dados dele esperando para ser aplicadas",
  "screens-main.request.localDataFixDev":
    "O Korvel recusou o envio para o Dev porque a versão contém arquivos de dados locais ({files}). Dados locais nunca vão para a internet. Seguindo {skill}: pare de salvar esses arquivos (mantenha-os no disco e liste-os no .gitignore), salve com korvel save e execute korvel pattern. Nunca apague nem altere meus dados locais. Depois me diga em palavras simples o que você fez.",
  "screens-main.request.localDataFixLive":
    "O Korvel recusou o envio para o Live porque a versão que está no Dev contém arquivos de dados locais ({files}). Dados locais nunca vão para a internet. Seguindo {skill}: pare de salvar esses arquivos (mantenha-os no disco e liste-os no .gitignore), salve com korvel save, execute korvel pattern e depois envie a última versão para o Dev com korvel promote-dev. Nunca apague nem altere meus dados locais. Depois me diga em palavras simples o que você fez.",
  "screens-main.send.step.shape": "Preparando o Railway",
  "screens-main.send.step.send": "Enviando seu app",
  "screens-main.send.step.build": "Esperando o app entrar no ar",
  "screens-main.send.shapeStep.link": "fazer a ligação com ele",
  "screens-main.send.shapeStep.plan": "verificar o que mudaria",
  "screens-main.send.shapeStep.apply": "fazer a alteração",
  "screens-main.send.done": "Enviado para o {name}.",
  "screens-main.send.uploadStopped": "O envio para o {name} parou antes de terminar.",
  "screens-main.send.couldNotSend": "O Korvel não conseguiu fazer o envio para o {name}.",
  "screens-main.send.needsSetupAgain":
    "O Korvel não fez o envio para o {name}. O Dev e o Live foram configurados antes de este app guardar informações. Clique em “Configurar o Dev e o Live de novo” para que eles tenham onde guardá-las.",
  "screens-main.send.setupChanged":
    "O Korvel não fez o envio para o {name}. Nesta versão, alguém mudou a forma de configurar o Dev e o Live, e executar isso entregaria a sua chave do Railway. Configure o Dev e o Live de novo, leia o plano e depois envie a última versão para o Dev.",
  "screens-main.send.filesElsewhere":
    "O Korvel não fez o envio para o {name}: de alguns arquivos, esta versão traz só uma nota de onde eles estão guardados, e eles faltariam na internet: {files}",
  "screens-main.send.noSite": "O {name} ainda não está configurado.",
  "screens-main.send.placeNotReady":
    "O Korvel não conseguiu fazer o envio para o {name} — o envio anterior para lá ainda não terminou (o Railway disse: {status}).",
  "screens-main.send.timedOut":
    "O Korvel começou o envio para o {name}, mas desistiu de esperar que ele terminasse. A última resposta do Railway foi: {status}.",
  "screens-main.send.shapeRefused":
    "O Korvel não fez o envio para o {name}: o arquivo de configuração deste app removeria algo do Railway, e um simples clique nunca remove nada. Nada foi alterado. O Railway disse: {said}",
  "screens-main.send.shapeFailed":
    "O Korvel não fez o envio para o {name}: a preparação do Railway falhou na hora de {step}. Nada foi enviado.{detail}",
  "screens-main.send.lostTrack":
    "O Korvel começou o envio para o {name}, mas depois não conseguiu acompanhá-lo. O mais provável é que ainda esteja em andamento — verifique de novo daqui a um minuto.",
  "screens-main.send.migrationFailed":
    "O Korvel fez o envio para o {name}, mas o passo que mantém os dados em dia não terminou.",
  "screens-main.send.didNotFinish":
    "O Korvel começou o envio para o {name}, mas ele não terminou (o Railway disse: {status}).",
  "screens-main.send.unreadable":
    "O Korvel fez o envio para o {name}, mas o Railway deu uma resposta que o Korvel não reconhece: {status}.",
  "screens-main.send.seedFailed":
    "O Korvel fez o envio para o {name}, mas um passo que o Korvel não pediu falhou.",
  "screens-main.send.devHasNothing":
    "O Live só recebe a versão que está no Dev, e o Dev ainda não tem nenhuma. Envie primeiro para o Dev.",
  "screens-main.send.devLastFailed":
    "O último envio para o Dev não terminou, então o Dev não está mostrando o que você queria. Envie primeiro para o Dev de novo.",
  "screens-main.send.liveHasIt": "O Live já tem a versão que está no Dev.",
  "screens-main.send.nothingSaved":
    "Ainda não há uma versão salva deste app para enviar para o {name}.",
  "screens-main.send.alreadySending": "Já há um envio a caminho do {name}.",
  "screens-main.send.couldNotPrepare":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}. Nada foi enviado.{detail}",
  "screens-main.send.couldNotPrepareBecause.unsavedNotKept":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}: não conseguiu primeiro salvar suas alterações como uma versão. Nada foi enviado.",
  "screens-main.send.couldNotPrepareBecause.copyFailed":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}: não conseguiu fazer uma cópia limpa dela. Nada foi enviado.",
  "screens-main.send.couldNotPrepareBecause.dbScanFailed":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}: não conseguiu verificar se há arquivos de dados locais na cópia. Nada foi enviado.",
  "screens-main.send.couldNotPrepareBecause.iacUnreadable":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}: não conseguiu ler a configuração do Railway desta versão. Nada foi enviado.",
  "screens-main.send.couldNotPrepareBecause.patternUnchecked":
    "O Korvel não conseguiu preparar esta versão para enviar para o {name}: não conseguiu verificar se este app segue o padrão Korvel. Nada foi enviado.",
  "screens-main.send.recorded.timedOut":
    "O Korvel parou de esperar que o envio terminasse (o Railway disse {status}).",
  "screens-main.send.recorded.lostTrack":
    "O Korvel perdeu o envio de vista enquanto ainda estava em andamento.",
  "screens-main.send.recorded.migrationFailed":
    "O passo que mantém as informações em dia não terminou.",
  "screens-main.send.recorded.deployFailed": "O app não iniciou (o Railway disse {status}).",
  "screens-main.send.recorded.unreadable":
    "O Railway informou algo que o Korvel não reconhece ({status}).",
  "screens-main.send.recorded.seedFailed": "Não foi possível adicionar as informações de exemplo.",
  "screens-main.send.recorded.other": "Seu assistente pode dizer o motivo.",
  "screens-main.versions.months": "jan.|fev.|mar.|abr.|mai.|jun.|jul.|ago.|set.|out.|nov.|dez.",
  "screens-main.versions.when.unreadable": "em um horário que o Korvel não conseguiu ler",
  "screens-main.versions.when.today": "hoje, {clock}",
  "screens-main.versions.when.yesterday": "ontem, {clock}",
  "screens-main.versions.when.day": "{day} de {month}, {clock}",
  "screens-main.versions.sentByOwner": "{when} · por você",
  "screens-main.versions.sentByAssistant": "{when} · pelo seu assistente",
  "screens-main.versions.sameAsComputer": "A mesma versão deste computador",
  "screens-main.versions.sameAsDev": "A mesma versão do Dev",
  "screens-main.versions.behindComputer": {
    one: "{count} versão a menos que neste computador",
    other: "{count} versões a menos que neste computador",
  },
  "screens-main.versions.behindDev": {
    one: "{count} versão a menos que no Dev",
    other: "{count} versões a menos que no Dev",
  },
  "screens-main.versions.withBehind": {
    one: "{when} · {count} versão atrás",
    other: "{when} · {count} versões atrás",
  },
  "screens-main.versions.unsavedNote": {
    one: "Suas alterações não salvas em {count} arquivo são salvas primeiro como uma versão e depois enviadas.",
    other:
      "Suas alterações não salvas em {count} arquivos são salvas primeiro como uma versão e depois enviadas.",
  },
  "screens-main.versions.liveRoad.label": "Enviar a versão do Dev para o Live",
  "screens-main.versions.liveRoad.note": "Envia “{subject}” — exatamente o que está no Dev.",
  "screens-main.versions.liveRoad.devLastFailed":
    "O último envio para o Dev não terminou. Envie primeiro para o Dev de novo — o Live só recebe uma versão que esteja mesmo rodando no Dev.",
  "screens-main.versions.liveRoad.liveHasIt": "O Live já tem o que está no Dev.",
  "screens-main.versions.working.sending": "Enviando",
  "screens-main.versions.working.startedByOwner": "envio iniciado por você",
  "screens-main.versions.working.startedByAssistant": "envio iniciado pelo seu assistente",
  "screens-main.versions.working.subjectStartedByOwner": "envio de “{subject}” iniciado por você",
  "screens-main.versions.working.subjectStartedByAssistant":
    "envio de “{subject}” iniciado pelo seu assistente",
  "screens-main.versions.working.withStep": "{step} — {what}",
  "screens-main.versions.road": "{from} → {to}",
  "screens-main.versions.thisComputer": "Este computador",
  "screens-main.versions.byYou": "Você",
  "screens-main.versions.byAssistant": "Seu assistente",
  "screens-main.versions.result.sent": "Enviado",
  "screens-main.versions.result.didNotFinish": "Não terminou",
  "screens-main.versions.result.didNotFinishBecause": "Não terminou: {why}",
  "screens-main.versions.noWhy": "O Korvel não anotou o motivo.",
  "screens-main.card.working.queued": "na fila, prestes a começar",
  "screens-main.card.working.initializing": "se preparando",
  "screens-main.card.working.building": "juntando as peças",
  "screens-main.card.working.goingOut": "entrando no ar",
  "screens-main.card.working.other": "em andamento",
  "screens-main.card.failed.failed": "o último envio não terminou",
  "screens-main.card.failed.crashed": "o último envio parou sozinho no meio do caminho",
  "screens-main.card.who.local": "só você",
  "screens-main.card.who.dev": "quem ajuda você",
  "screens-main.card.who.live": "seus clientes",
  "screens-main.card.notWiredYet": "O Korvel ainda não consegue verificar isto.",
  "screens-main.card.chip.appRunning": "App rodando",
  "screens-main.card.chip.appUp": "App no ar",
  "screens-main.card.chip.appStopped": "App parado",
  "screens-main.card.chip.noApp": "Sem app ainda",
  "screens-main.card.chip.appAsleep": "App dormindo",
  "screens-main.card.chip.appLook": "App: verifique",
  "screens-main.card.chip.bookingsHere": "Com dados",
  "screens-main.card.chip.noBookings": "Sem dados ainda",
  "screens-main.card.chip.bookingsAsleep": "Dados dormindo",
  "screens-main.card.chip.bookingsLook": "Dados: verifique",
  "screens-main.card.dot.appRunning": "O app está rodando",
  "screens-main.card.dot.appNotRunning": "O app não está rodando agora",
  "screens-main.card.dot.localBookings": "Os dados estão aqui, em um arquivo neste computador",
  "screens-main.card.dot.runningNow": "Rodando agora",
  "screens-main.card.dot.notRunningNow": "Não está rodando agora",
  "screens-main.card.dot.appLive": "O app está no ar",
  "screens-main.card.dot.noApp": "Nenhum app aqui ainda",
  "screens-main.card.dot.noBookings": "Nenhum dado aqui ainda",
  "screens-main.card.dot.bookingsAsleep":
    "Os dados estão dormindo. Contas gratuitas descansam depois de uma semana sem uso; nada se perde.",
  "screens-main.card.dot.bookingsThere": "Os dados estão aqui, e o Korvel consegue lê-los",
  "screens-main.card.dot.working": "O Korvel ainda está preparando isto — {what}",
  "screens-main.card.dot.couldNotCheckBookings":
    "O Korvel não conseguiu verificar os dados daqui: {why}",
  "screens-main.card.dot.railwayWaiting": "O Railway está esperando você para poder continuar",
  "screens-main.card.dot.gone": "Não há mais nada aqui",
  "screens-main.card.dot.neverSent": "Criado e pronto, mas nada foi enviado para cá ainda",
  "screens-main.card.dot.asleep":
    "Dormindo — contas gratuitas descansam depois de uma semana sem uso",
  "screens-main.card.dot.waiting": "Esperando você para poder continuar",
  "screens-main.card.dot.couldNotCheckPlace":
    "O Korvel não conseguiu verificar este ambiente: {why}",
  "screens-main.card.dot.stillOnItsWay": "Ainda a caminho — {what}",
  "screens-main.card.dot.up": "No ar e acessível",
  "screens-main.card.dot.nothingYet": "Nada aqui ainda",
  "screens-main.card.line.runningNow": "rodando agora",
  "screens-main.card.line.notRunning": "não está rodando agora",
  "screens-main.card.note.asleep": "dormindo agora",
  "screens-main.card.note.working": "ainda a caminho",
  "screens-main.card.note.failed": "não terminou",
  "screens-main.card.note.waiting": "esperando você",
  "screens-main.card.sent": "envio: {when}",
  "screens-main.card.sentWithNote": "envio: {when} · {note}",
  "screens-main.card.open": "Abrir",
  "screens-main.card.wake": "Acordar",
  "screens-main.card.open.notRunning": "O Korvel não está rodando seu app agora.",
  "screens-main.card.open.neverSent":
    "Nada foi enviado para o {name} ainda — faça um envio primeiro e depois você pode abrir.",
  "screens-main.card.open.noAddress": "O Korvel não sabe o endereço do {name} e não vai adivinhar.",
  "screens-main.card.open.cannotWake": "O Korvel ainda não consegue acordar o {name}.",
  "screens-main.card.couldNotCheck": "O Korvel não conseguiu verificar o {name}: {why}",
  "screens-main.card.open.working": "O Korvel ainda está preparando o {name}.",
  "screens-main.card.open.failed": "Nada está aberto no {name} — {why}.",
  "screens-main.card.open.waiting":
    "Algo no Railway precisa de você para que o {name} possa continuar.",
  "screens-main.card.open.thereNoAddress":
    "Algo foi enviado para o {name}, mas o Korvel não tem um endereço para ele e não vai adivinhar.",
  "screens-main.card.open.nothingSent": "Nada foi enviado para o {name} ainda.",
  "screens-main.card.arrow.notSetUp": "não configurado",
  "screens-main.card.arrow.unknown": "verificando o que mudou",
  "screens-main.card.arrow.upToDate": "em dia",
  "screens-main.card.arrow.behind": "{count} atrás",
  "screens-main.card.arrow.failed": "o último envio não terminou ({which})",
  "screens-main.card.sendTo": "Enviar para o {name}",
  "screens-main.card.send.working":
    "O Korvel já está enviando para o {name} — o Railway diz que ainda está {what}.",
  "screens-main.card.send.waiting":
    "Algo no Railway precisa da sua atenção para que o {name} possa continuar.",
  "screens-main.card.send.sending": "O Korvel já está enviando para o {name}.",
  "screens-main.card.review.title": "Pronto para enviar para o {name}",
  "screens-main.card.review.summary": {
    one: "{count} coisa que você guardou",
    other: "{count} coisas que você guardou",
  },
  "screens-main.card.review.summaryWaiting": {
    one: "{count} coisa que você guardou · esperando o {name} acordar",
    other: "{count} coisas que você guardou · esperando o {name} acordar",
  },
  "screens-main.card.review.held":
    "O {name} dormiu depois de uma semana sem ninguém usar — contas gratuitas fazem isso, e seus dados continuam lá. Acordá-lo leva cerca de um minuto, e depois o envio pode seguir.",
  "screens-main.card.review.nothingWhileAsleep": "Nada para mostrar enquanto o {name} dorme",
  "screens-main.card.review.whyUnknown":
    "O Korvel descobre isso perguntando ao {name} o que ele já tem, e não pode perguntar enquanto ele dorme. A verificação é feita assim que ele acordar, e você vê o resultado antes de qualquer envio. Os dados que já estão lá ficam como estão, e a alteração nos dados vai primeiro: se ela falhar, o app não é enviado.",
  "screens-main.card.review.nothingToChange": "nada para alterar nos dados",
  "screens-main.card.log.open": "Ver o que o Railway escreveu",
  "screens-main.card.log.title": "O que o Railway escreveu sobre o {name}",
  "screens-main.card.log.empty": "O Railway ainda não escreveu nada sobre isso.",
  "screens-main.card.liveStoreLimit":
    "O Live roda junto com o Dev, e não no lugar dele, então os dois continuam gerando custos. Os US$ 5 por mês cobrem parte disso, e o que passar é somado à fatura.",
  "screens-main.setup.status.cliMissing":
    "O Korvel ainda não encontrou a ferramenta de linha de comando do Railway neste computador. Ela precisa ser instalada uma vez antes de configurar o Dev ou o Live.",
  "screens-main.setup.cliUnknown":
    "O Korvel não conseguiu saber se a ferramenta de linha de comando do Railway está instalada neste computador.",
  "screens-main.setup.cliMissing":
    "O Korvel não encontrou a ferramenta de linha de comando do Railway neste computador.",
  "screens-main.setup.notConnected": "O Railway ainda não está conectado.",
  "screens-main.setup.plainly.oldNode":
    "O Korvel não conseguiu configurar isto porque a versão do Node neste computador é antiga demais para ler o arquivo de que o Railway precisa. O Korvel guarda uma cópia própria, mais nova, para isso — parece que ela ainda não foi instalada.",
  "screens-main.setup.plainly.noPackage":
    "O Korvel não conseguiu configurar isto porque o arquivo que ele escreveu precisa de um pacote que este computador ainda não tem, e a instalação não deu certo. Verifique se este computador consegue acessar a internet e tente de novo.",
  "screens-main.setup.plainly.wrongKey":
    "A chave conectada aqui não tem acesso a este app no Railway — provavelmente não é a que o configurou. O Korvel a desconectou, para que você possa conectar a certa e tentar de novo.",
  "screens-main.setup.noStartScript":
    "O Korvel não encontrou sozinho uma forma de iniciar este app. Adicione um script de início a ele e tente de novo.",
  "screens-main.setup.noWorkspace":
    "Sua conta do Railway não faz parte de nenhum workspace que o Korvel possa usar.",
  "screens-main.setup.manyWorkspaces":
    "Sua conta do Railway faz parte de mais de um workspace, e o Korvel ainda não sabe qual usar.",
  "screens-main.setup.couldNotFinish":
    "O Korvel não conseguiu terminar a configuração ({step}): {detail}",
  "screens-main.setup.done.devAddress": "O endereço do Dev é {address}",
  "screens-main.setup.done.devNoAddress": "O Korvel não conseguiu um endereço para o Dev",
  "screens-main.setup.done.liveAddress": "o endereço do Live é {address}",
  "screens-main.setup.done.liveNoAddress": "o Korvel não conseguiu um endereço para o Live",
  "screens-main.setup.done":
    "O Dev e o Live já estão criados no Railway. {dev}, e {live}. Nada foi enviado para nenhum dos dois ainda.",
  "screens-main.setup.step.connection": "Verificando sua chave do Railway",
  "screens-main.setup.step.scripts": "Lendo como este app inicia e mantém os dados em dia",
  "screens-main.setup.step.writeIacFile":
    "Escrevendo o arquivo de configuração que fica com este app",
  "screens-main.setup.step.installPackage": "Instalando o que esse arquivo exige",
  "screens-main.setup.step.projectCreate": "Criando o projeto no Railway",
  "screens-main.setup.step.linkLive": "Ligando o Live ao projeto",
  "screens-main.setup.step.configApplyLive": "Configurando o Live",
  "screens-main.setup.step.environmentNew": "Criando o Dev",
  "screens-main.setup.step.linkDev": "Ligando o Dev ao projeto",
  "screens-main.setup.step.configApplyDev": "Configurando o Dev",
  "screens-main.setup.step.findPlaces": "Localizando o Dev e o Live",
  "screens-main.setup.step.services": "Localizando o app dentro deles",
  "screens-main.setup.step.domainLive": "Obtendo um endereço para o Live",
  "screens-main.setup.step.domainDev": "Obtendo um endereço para o Dev",
  "screens-main.setup.step.dataAddressDev": "Permitindo que o Korvel leia o que o Dev guarda",
  "screens-main.setup.planNotSafe":
    "O próprio plano do Railway diz que algo seria removido, ou o Korvel não conseguiu lê-lo com clareza. O Korvel nunca permite isso e recusaria o clique em “Continuar — configurar”, mas leia o que o Railway disse abaixo antes de seguir.",
  "screens-main.setup.placesRemain":
    "O Dev e o Live já estão criados para este app — nada se perdeu. Conecte a chave que os criou, e eles voltam na hora.",
  "screens-main.setup.unreachable":
    "O Korvel registrou um projeto no Railway para este app e não o encontra mais. Ou esta chave não consegue vê-lo, ou o projeto não existe mais no Railway — o Railway responde da mesma forma nos dois casos, então o Korvel não sabe dizer qual é.",
  "screens-main.setup.unreachableAccount":
    "O Korvel registrou um projeto no Railway para este app e não o encontra mais. Ou esta chave não consegue vê-lo, ou o projeto não existe mais no Railway — o Railway responde da mesma forma nos dois casos, então o Korvel não sabe dizer qual é. O Railway diz que esta chave pertence a {account}. Se não foi com essa conta que este app foi configurado, essa é a causa provável; se foi, o mais provável é que o projeto não exista mais.",
  "screens-main.setup.againExplainer":
    "Configurar de novo cria um projeto totalmente novo no Railway para este app, como na primeira vez. O que já está registrado fica exatamente como está até que isso termine.",
  "screens-main.setup.stage.ready": "Preparando",
  "screens-main.setup.stage.making": "Criando o Dev e o Live",
  "screens-main.setup.stage.addresses": "Obtendo os endereços",
  "screens-main.setup.headline.stopped": "Parado",
  "screens-main.setup.headline.done": "Concluído",
  "screens-main.setup.headline.starting": "Iniciando…",
  "screens-main.setup.headline.step": "Passo {step} de {total}",
  "screens-main.setup.stageCount": "{done} de {total}",
  "screens-main.home.setupTitle": "Configurando",
  "screens-main.home.couldNotDoThatNoWhy":
    "O Korvel não conseguiu fazer isso e não soube dizer por quê.",
  "screens-main.home.couldNotDoThat": "O Korvel não conseguiu fazer isso. {message}",
  "screens-main.home.door.existing": "O Korvel está lendo o que há aqui",
  "screens-main.home.door.new": "Peça ao seu assistente para criar a primeira tela",
  "screens-main.home.openYourAppAt": "Abrir seu app em {address}",
  "screens-main.home.openAddress": "Abrir {address}",
  "screens-main.home.openIt": "Abrir",
  "screens-main.home.useADifferentPort": "Usar outra porta",
  "screens-main.home.purpose.asked":
    "Pedido feito. Este passo é marcado sozinho quando seu assistente tiver anotado.",
  "screens-main.home.purpose.couldNotReach":
    "O Korvel não conseguiu falar com seu assistente: {message}",
  "screens-main.home.purpose.ask": "Pedir ao seu assistente",
  "screens-main.home.purpose.startFirst": "Primeiro inicie seu assistente, à direita.",
  "screens-main.home.checklist.show": "Mostrar",
  "screens-main.home.checklist.hide": "Ocultar",
  "screens-main.home.checklist.title": "Seu app, passo a passo",
  "screens-main.home.install.settingUp": "Configurando…",
  "screens-main.home.install.short": "Instalar",
  "screens-main.home.install.working":
    "Baixando os componentes de que este app precisa. Isso leva alguns minutos.",
  "screens-main.home.install.label": "Instalar o necessário para este app",
  "screens-main.oti.who.local": "Só você",
  "screens-main.oti.who.dev": "Quem ajuda você",
  "screens-main.oti.who.live": "Seus clientes",
  "screens-main.oti.buttonName": "{label} {name}",
  "screens-main.oti.history.title": "Histórico de envios",
  "screens-main.oti.history.about":
    "Todos os envios, do mais novo ao mais antigo. Ficam na pasta .korvel deste projeto, onde seu assistente também os lê.",
  "screens-main.oti.history.when": "Quando",
  "screens-main.oti.history.sent": "Envio",
  "screens-main.oti.history.version": "Versão",
  "screens-main.oti.history.by": "Por",
  "screens-main.oti.history.result": "Resultado",
  "screens-main.oti.notNow": "Agora não",
  "screens-main.oti.review.seeWhat": "Ver o que vai",
  "screens-main.oti.review.appKept": "O app — coisas que você guardou",
  "screens-main.oti.review.bookingsUnchecked": "Os dados — ainda não verificados",
  "screens-main.oti.review.bookingsWillRun": "Os dados — o que será executado",
  "screens-main.oti.noAnswer": "O Korvel esperou pelo Railway e não teve resposta.",
  "screens-main.oti.stepState.pending": "ainda não começou",
  "screens-main.oti.stepState.active": "em andamento",
  "screens-main.oti.stepState.done": "concluído",
  "screens-main.oti.stepState.failed": "falhou",
  "screens-main.oti.stepAria": "{name} — {state}",
  "screens-main.oti.couldNotSetUp": "O Korvel não conseguiu configurar isto.",
  "screens-main.oti.couldNotFinishSetUp": "O Korvel não conseguiu terminar a configuração.",
  "screens-main.oti.assistantSent": "{done} Foi seu assistente que enviou.",
  "screens-main.oti.assistantSendFailed": "O envio do seu assistente para o {name} não terminou.",
  "screens-main.oti.assistantSendFailedBecause":
    "O envio do seu assistente para o {name} não terminou: {why}",
  "screens-main.oti.plan.title": "O que o Railway criaria",
  "screens-main.oti.plan.checking": "Verificando o que o Railway criaria…",
  "screens-main.oti.plan.couldNotCheck":
    "O Korvel não conseguiu verificar o que o Railway criaria.",
  "screens-main.oti.plan.haveRead": "Li o que o Railway disse acima.",
  "screens-main.oti.plan.continue": "Continuar — configurar",
  "screens-main.oti.working": "Aguarde…",
  "screens-main.oti.trySetUpAgain": "Tentar configurar de novo",
  "screens-main.oti.tryAgain": "Tentar de novo",
  "screens-main.oti.title": "Na internet",
  "screens-main.oti.leftToRight": "Seu app avança da esquerda para a direita.",
  "screens-main.oti.connect": "Conectar o Railway",
  "screens-main.oti.checkingConnected": "Verificando se o Railway está conectado…",
  "screens-main.oti.connectedNothingMade":
    "O Railway está conectado. Nada foi criado para este app ainda.",
  "screens-main.oti.connectedHalfMade":
    "O Railway está conectado. A criação do Dev e do Live para este app começou, mas não terminou. O Korvel continua de onde parou.",
  "screens-main.oti.checkingReady": "Verificando se este app está pronto para o Dev e o Live…",
  "screens-main.oti.setUp": "Configurar o Dev e o Live",
  "screens-main.oti.checkingPlaces": "Verificando o Dev e o Live…",
  "screens-main.oti.setUpAgain": "Configurar de novo",
  "screens-main.oti.copied": "Copiado.",
  "screens-main.oti.couldNotCopy":
    "O Korvel não conseguiu copiar. Você pode selecionar o endereço acima e copiá-lo.",
  "screens-main.oti.copy": "Copiar",
  "screens-main.oti.visit": "Visitar",
});
