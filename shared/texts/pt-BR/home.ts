/*
 * Holds the Brazilian Portuguese words for the home texts, as a table from key to text that is
 * checked against the English one. Just types are imported, so nothing here loads the English
 * table at run time. When lookup takes an entry, it picks a plural form if there are several and
 * puts values in place of the names in braces. Those names must stay untranslated: a {count}
 * written as {quantidade} would find no value and show up as it stands. On win32, tp picks a key
 * ending in .win only if English has that key too.
 */
import type { en } from "../en/home";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a new table. In home.strip.filesChanged, Portuguese counts 0 and 1 as "one" and
 * 5 as "other"; 1000000 is "many", which has no form here, so pick falls back to "other". Values
 * are filled in one pass, so a fragment such as home.request.fix.ranScript needs its {script}
 * filled before it goes into {ran}, and it starts in lower case to fit mid-sentence. Some texts
 * quote a button, as home.trouble.asked does “Iniciar meu app”: reword home.header.start or
 * home.header.differentPort and those quotes must follow.
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "home.request.purpose":
    "Por favor, anote em {notes}, como propósito, para que serve este app e quem o usa — siga {skill} e escreva só o que você sabe que é verdade.",
  "home.request.needsPython":
    "Meu app é um app Python, e o Korvel diz que este computador não tem o Python 3.10 ou mais recente. Por favor, verifique qual python3 o meu shell de login encontra e depois me explique, passo a passo, como posso instalar o Python 3.10 ou mais recente por conta própria (por exemplo, pelo python.org ou com o Homebrew). Não instale nada sem me perguntar e me avise quando o Korvel já puder encontrá-lo.",
  "home.request.needsPython.win":
    "Meu app é um app Python, e o Korvel diz que este computador não tem o Python 3.10 ou mais recente. Por favor, verifique qual Python o inicializador py e o PowerShell encontram e depois me explique, passo a passo, como posso instalar o Python 3.10 ou mais recente por conta própria (por exemplo, pelo python.org, marcando no instalador a opção que permite a outros programas encontrar o python.exe). Não instale nada sem me perguntar e me avise quando o Korvel já puder encontrá-lo.",
  "home.request.fix.packages":
    "Não foi possível configurar os pacotes do meu app: a instalação parou com um erro (código de saída {code}). Por favor, execute você mesmo a instalação para ver o erro completo, encontre a causa, corrija neste projeto e me avise quando eu puder tentar de novo.",
  "home.request.fix.start": "Meu app não iniciou: o Korvel executou {ran} e {how}.",
  "home.request.fix.hasRun": "Meu app parou: o Korvel executou {ran} e {how}.",
  "home.request.fix.ranScript": 'o script "{script}"',
  "home.request.fix.ranPython": "a linha web: do Procfile",
  "home.request.fix.howCrashed": "o app fechou de repente (código de saída {code})",
  "home.request.fix.howZero": "o app parou sozinho antes de ficar pronto (código de saída 0)",
  "home.request.fix.howZeroAfterRun": "o app parou sozinho (código de saída 0)",
  "home.request.fix.howError": "o app parou com um erro",
  "home.request.fix.howErrorCode": "o app parou com um erro (código de saída {code})",
  "home.request.fix.said": 'A última coisa que ele escreveu foi: "{line}".',
  "home.request.fix.node":
    "O Korvel usou o Node {version}, então use essa versão quando for executar.",
  "home.request.fix.pleaseScript":
    "Por favor, execute você mesmo esse script para ver o erro completo, encontre a causa, corrija neste projeto e me avise quando o app iniciar.",
  "home.request.fix.pleaseLine":
    "Por favor, execute você mesmo essa linha para ver o erro completo, encontre a causa, corrija neste projeto e me avise quando o app iniciar.",
  "home.request.fix.leaveSettings": "Não mude configurações fora deste projeto, como {file}.",
  "home.trouble.heading": "Seu app parou enquanto iniciava",
  "home.trouble.crashed":
    "Ele fechou de repente, antes de dizer o motivo. Seu assistente pode descobrir o que deu errado e corrigir.",
  "home.trouble.stoppedOnItsOwn":
    "Ele parou sozinho antes de ficar pronto. Seu assistente pode descobrir o que deu errado e corrigir.",
  "home.trouble.hasRun.heading": "Seu app parou",
  "home.trouble.hasRun.crashed":
    "Ele fechou de repente. Seu assistente pode descobrir o que deu errado e corrigir.",
  "home.trouble.hasRun.stoppedOnItsOwn":
    "Ele parou sozinho. Seu assistente pode descobrir o que deu errado e corrigir.",
  "home.trouble.error":
    "Ele parou com um erro. Seu assistente pode descobrir o que deu errado e corrigir.",
  "home.trouble.lacksPackages": "Ele precisa de pacotes que ainda não estão neste computador.",
  "home.trouble.claudeStarting":
    "O Claude está iniciando com o seu pedido. Se ele perguntar se você confia nesta pasta, diga que sim.",
  "home.trouble.asked":
    "Pedido feito. Seu assistente já está cuidando disso — clique em “Iniciar meu app” de novo quando ele disser que corrigiu.",
  "home.trouble.startClaude": "Iniciar o Claude e pedir para corrigir",
  "home.trouble.askAssistant": "Pedir ao assistente para corrigir",
  "home.trouble.showPrinted": "Mostrar o que ele escreveu",
  "home.trouble.hidePrinted": "Ocultar o que ele escreveu",
  "home.trouble.printedNothing": "Ele não escreveu nada.",
  "home.needsPython.body":
    "O Korvel não instala o Python. Seu assistente pode explicar como instalar, passo a passo.",
  "home.needsPython.ask": "Perguntar ao assistente como instalar",
  "home.needsPython.startClaude": "Iniciar o Claude e perguntar como instalar",
  "home.needsPython.couldNotReach": "O Korvel não conseguiu falar com seu assistente: {error}",
  "home.scaffold.refusedOne":
    "O Korvel não mexeu em {names}: esse nome na sua pasta é de outra pasta ou aponta para outro lugar deste computador.",
  "home.scaffold.refusedMany":
    "O Korvel não mexeu nestes itens — {names} — porque esses nomes na sua pasta são de outras pastas ou apontam para outro lugar deste computador.",
  "home.scaffold.upToDate": "As instruções do seu assistente já estavam aqui e estão atualizadas.",
  "home.scaffold.refreshed":
    "O Korvel atualizou {count} dos arquivos de instruções do seu assistente.",
  "home.scaffold.added":
    "O Korvel adicionou uma pasta de instruções para seu assistente (arquivos: {count}). O que você mudar nela continua sendo seu.",
  "home.scaffold.failed": "O Korvel não conseguiu adicionar a pasta de instruções: {error}",
  "home.status.running": "Rodando neste computador",
  "home.status.starting": "Iniciando…",
  "home.status.silent": "Não responde",
  "home.status.stopped": "Parado",
  "home.status.checking": "Verificando esta pasta…",
  "home.status.nothingBuilt": "Nada criado ainda",
  "home.status.notRunning": "Não está rodando",
  "home.status.needsPython": "Precisa do Python",
  "home.status.notSetUp": "Ainda não configurado",
  "home.status.notReady": "Ainda não pode iniciar",
  "home.pill.unfold": "Há mais para ler sobre isto. Clique para ver.",
  "home.pill.fold": "Clique para recolher de novo.",
  "home.header.stop": "Parar",
  "home.header.start": "Iniciar meu app",
  "home.header.open": "Abrir no seu navegador",
  "home.header.differentPort": "Usar outra porta",
  "home.header.short.start": "Iniciar",
  "home.header.short.open": "Abrir",
  "home.header.short.stop": "Parar",
  "home.header.short.differentPort": "Mudar porta",
  "home.preview.covered.heading": "Continua aqui, só não está à vista",
  "home.preview.covered.body":
    "O que estava nesta tela volta assim que você fechar o que está na frente.",
  "home.preview.box.theirApp": "Seu app",
  "home.preview.box.aPage": "A página neste endereço",
  "home.preview.stoppedAnswering.heading": "Seu app parou de responder",
  "home.preview.stoppedAnswering.body":
    "Nada voltou desse endereço agora. Talvez o app tenha sido parado ou esteja iniciando de novo.",
  "home.preview.nothingAnswering.heading": "Nada está respondendo nesse endereço",
  "home.preview.nothingAnswering.body":
    "Até há pouco, algo respondia no endereço deste projeto, mas parou. Não foi o Korvel que o iniciou, então ele não pode trazê-lo de volta.",
  "home.preview.waitingApp.heading": "Esperando seu app responder",
  "home.preview.waitingApp.body":
    "Há algo nesse endereço, mas nenhuma página chegou ainda. O Korvel continua tentando.",
  "home.preview.waitingPage.heading": "Esperando uma página desse endereço",
  "home.preview.waitingPage.body":
    "Algo neste computador está usando a porta deste projeto, mas nenhuma página chegou ainda. Não foi o Korvel que o iniciou.",
  "home.preview.starting.heading": "Iniciando seu app",
  "home.preview.starting.body": "Ele aparece aqui assim que disser onde está rodando.",
  "home.preview.nothingToStart.heading": "Não há nada para iniciar aqui",
  "home.preview.nothingToStart.body":
    "O Korvel não encontra mais nada nesta pasta que possa rodar. Nada se perdeu quando seu app parou.",
  "home.preview.somethingAnswering.heading": "Seu app não está rodando, mas algo está respondendo",
  "home.preview.somethingAnswering.body":
    "Não foi o Korvel que iniciou o que está lá, por isso ele oferece “Usar outra porta” no topo. Nada se perdeu quando seu app parou.",
  "home.preview.portTaken.body":
    "Não foi o Korvel que iniciou o que está lá, por isso ele oferece “Usar outra porta” no topo.",
  "home.preview.notRunning.heading": "Seu app não está rodando",
  "home.preview.notRunning.body":
    "“Iniciar meu app”, no topo, traz o app de volta a esta tela. Nada se perdeu quando ele parou.",
  "home.preview.empty.heading": "Seu app vai aparecer aqui",
  "home.preview.empty.body":
    "Conte ao seu assistente para que serve seu app, com suas palavras. Ele cria; você acompanha. Nada é instalado neste computador sem perguntar antes.",
  "home.preview.example.booking": "Uma página de agendamento para minha barbearia",
  "home.preview.example.jobs": "Uma lista de serviços para ir marcando",
  "home.preview.example.quote": "Uma calculadora de orçamentos",
  "home.preview.example.signup": "Um formulário de inscrição que me avisa por e-mail",
  "home.tryAgain": "Tentar de novo",
  "home.progress.none": "Nenhum dos {total} passos concluído ainda",
  "home.progress.all": "Todos os {total} passos concluídos",
  "home.progress.some": "{done} de {total} passos concluídos",
  "home.checklist.computer.title": "Configurar este computador",
  "home.checklist.purpose.title": "Dizer para que serve seu app",
  "home.checklist.build.title": "Criar a primeira tela",
  "home.checklist.pattern.title": "Seguir o padrão Korvel",
  "home.checklist.run.title": "Rodar seu app",
  "home.checklist.data.title": "Criar um lugar para informações",
  "home.checklist.dev.title": "Enviar para o Dev",
  "home.checklist.live.title": "Enviar para o Live",
  "home.checklist.computer.unknown": "O Korvel não conseguiu verificar o que este computador tem.",
  "home.checklist.purpose.unknown":
    "O Korvel não conseguiu ler o que seu assistente anotou sobre seu app.",
  "home.checklist.build.unknown": "O Korvel não conseguiu verificar o que há nesta pasta.",
  "home.checklist.pattern.unknown": "O Korvel não conseguiu verificar como seu app é montado.",
  "home.checklist.run.unknown": "O Korvel não conseguiu saber se seu app está rodando.",
  "home.checklist.data.unknown":
    "O Korvel não conseguiu procurar as informações que seu app guarda.",
  "home.checklist.dev.unknown": "O Korvel não conseguiu verificar o que está no Dev.",
  "home.checklist.live.unknown": "O Korvel não conseguiu verificar o que está no Live.",
  "home.checklist.computer.checking": "O Korvel está verificando o que este computador já tem.",
  "home.checklist.purpose.checking":
    "O Korvel está verificando se seu assistente já anotou para que serve seu app.",
  "home.checklist.build.checking": "O Korvel está verificando se já há um app aqui.",
  "home.checklist.pattern.checking": "O Korvel está verificando como seu app é montado.",
  "home.checklist.run.checking": "O Korvel está verificando se seu app está rodando.",
  "home.checklist.data.checking":
    "O Korvel está verificando se seu app já guarda alguma informação.",
  "home.checklist.dev.checking": "O Korvel está verificando o que está no Dev.",
  "home.checklist.live.checking": "O Korvel está verificando o que está no Live.",
  "home.checklist.computer.done":
    "Este computador tem tudo de que seu app precisa. Não falta instalar nada.",
  "home.checklist.purpose.done": "Seu assistente anotou para que serve seu app e quem vai usá-lo.",
  "home.checklist.build.done": "Seu app já tem a primeira tela.",
  "home.checklist.pattern.done":
    "Seu app é montado de um jeito que permite ao Korvel rodá-lo, guardar as informações dele e enviá-lo para o Dev e o Live.",
  "home.checklist.run.done": "Seu app já rodou neste computador.",
  "home.checklist.data.done": "Seu app tem onde guardar o que precisa lembrar.",
  "home.checklist.dev.done": "Seu app está no Dev, para você e quem ajuda você.",
  "home.checklist.live.done": "Seu app está no Live, e seus clientes podem usá-lo.",
  "home.checklist.computer.todo":
    "O Korvel baixa o único programa de que todo app precisa e o usa só aqui dentro.",
  "home.checklist.purpose.todo":
    "Conte ao seu assistente para que serve seu app e quem vai usá-lo.",
  "home.checklist.build.todo": "Peça ao seu assistente a primeira tela do seu app.",
  "home.checklist.pattern.todo":
    "O Korvel precisa que seu app seja montado do jeito dele para guardar informações e enviá-lo para o Dev e o Live.",
  "home.checklist.run.todo": "Veja seu app funcionando neste computador antes de todo mundo.",
  "home.checklist.data.todo":
    "Clientes, agendamentos, serviços — o que seu app precisar lembrar. Peça ao seu assistente.",
  "home.checklist.dev.todo":
    "Veja seu app na internet com quem ajuda você, antes dos seus clientes. Envie pela seção “Na internet”.",
  "home.checklist.live.todo":
    "A versão que seus clientes usam. Ela vem do Dev, pela seção “Na internet”.",
  "home.setup.working": "Configurando…",
  "home.setup.starting": "O Korvel está começando.",
  "home.setup.couldNotAsk":
    "O Korvel não conseguiu consultar este computador agora. Nada mudou nele, e não há nada de errado com seu app.",
  "home.setup.git.offer":
    "Este computador consegue rodar seu app. Ele ainda não tem o Git — o programa gratuito com que o Korvel guarda seus pontos de restauração. O Korvel pode pedi-lo a este Mac: seu Mac vai abrir uma janela própria, e o download começa quando você der sua permissão.",
  "home.setup.git.offer.win":
    "Este computador consegue rodar seu app. Ele ainda não tem o Git — o programa gratuito com que o Korvel guarda seus pontos de restauração. O Korvel pode instalá-lo para você com o winget, o instalador que o Windows já tem: o Windows pode pedir sua permissão em uma janela própria, e o Git é instalado quando você permitir.",
  "home.setup.git.notOursToFetch":
    "Este computador consegue rodar seu app. Ele não tem o Git — o programa gratuito com que o Korvel guarda seus pontos de restauração — e o Korvel não consegue baixá-lo neste tipo de computador.",
  "home.setup.git.notOursToFetch.win":
    "Este computador consegue rodar seu app. Ele não tem o Git — o programa gratuito com que o Korvel guarda seus pontos de restauração — e o winget, o instalador que o Korvel usaria, não está neste PC. Baixe o Git em git-scm.com com o botão abaixo e depois volte aqui.",
  "home.setup.git.unknown":
    "O Korvel não conseguiu descobrir se este computador tem o Git, então não vai dizer nem que sim nem que não.",
  "home.setup.git.asking":
    "O Korvel pediu o Git a este Mac. Daqui a pouco seu Mac vai abrir uma janela — ela é do seu Mac, não do Korvel, e o download começa quando você der sua permissão.",
  "home.setup.git.asking.win":
    "O Korvel pediu ao Windows para instalar o Git. O Windows pode abrir uma janela pedindo sua permissão — ela é do Windows, não do Korvel, e a instalação só termina se você permitir. Isso pode levar alguns minutos.",
  "home.setup.git.arrived":
    "O Git já está instalado. O Korvel não confiou só no aviso do seu Mac — executou o Git em seguida e teve resposta, então seu trabalho já pode ser guardado a partir de agora.",
  "home.setup.git.arrived.win":
    "O Git já está instalado. O Korvel não confiou só no aviso do instalador — executou o Git em seguida e teve resposta, então seu trabalho já pode ser guardado a partir de agora.",
  "home.setup.git.notFinished":
    "O Korvel pediu, verificou de novo, e o Git ainda não funciona aqui. Talvez seu Mac não tenha terminado — o Korvel nunca fica sabendo o que aconteceu naquela janela, então não vai dizer que deu certo.",
  "home.setup.git.notFinished.win":
    "O Korvel pediu, verificou de novo, e o Git ainda não funciona aqui. Talvez a instalação não tenha terminado ou a janela de permissão tenha sido fechada — o Korvel só vai dizer que deu certo quando o Git responder.",
  "home.setup.git.couldNotAsk":
    "O Korvel não conseguiu pedir o Git a este Mac, então nada apareceu na sua tela.",
  "home.setup.git.couldNotAsk.win":
    "O Korvel não conseguiu pedir ao Windows para instalar o Git, então nada foi instalado. Você pode baixar o Git em git-scm.com.",
  "home.setup.git.wasAlreadyHere":
    "O Git já estava neste computador. O Korvel verificou antes de pedir, então nada apareceu na sua tela.",
  "home.setup.git.noGitBash":
    "Este computador tem o Git, mas não o Git Bash — a janela que vem com o Git for Windows e onde o Korvel roda seu assistente. Instalar o Git for Windows resolve: baixe com o botão abaixo e depois volte aqui.",
  "home.setup.git.andParts":
    "Este computador consegue rodar seu app. Ainda faltam duas coisas: o Git, com que o Korvel guarda seus pontos de restauração, e os componentes do próprio app.",
  "home.setup.partsMissing":
    "Este computador consegue rodar seu app. Os componentes do próprio app ainda não estão aqui; o botão abaixo os baixa.",
  "home.setup.python.needed":
    "Este app precisa do Python 3.10 ou mais recente, que este computador ainda não tem. O Korvel não instala o Python — seu assistente pode explicar como instalar.",
  "home.setup.packages.offer":
    "O Python está neste computador. Os pacotes deste app ainda não estão configurados — o Korvel pode configurá-los dentro da pasta do app, e nada mais muda neste computador.",
  "home.setup.packages.settingUp":
    "O Korvel está configurando os pacotes deste app. A aba “Configurando” mostra o que ele está fazendo.",
  "home.setup.python.ready":
    "Pronto. O Python está neste computador, e os pacotes deste app estão configurados.",
  "home.setup.button.setThisUp": "Configurar para mim",
  "home.setup.button.getGit": "Baixar o Git para mim",
  "home.setup.button.getGit.win": "Instalar o Git",
  "home.setup.button.gitDownload": "Abrir a página de download do Git",
  "home.setup.button.newerCopy": "Configurar uma cópia mais nova",
  "home.setup.button.setUpAgain": "Configurar de novo",
  "home.setup.button.lookAgain": "Verificar de novo",
  "home.setup.checking":
    "O Korvel está verificando o que este computador já tem. Na primeira vez, leva um momento.",
  "home.setup.theirsReady":
    "Pronto. Este computador já tem o programa de que seu app precisa (chama-se Node, versão {version}), então o Korvel não precisa baixar nada.",
  "home.setup.oursReady":
    "Pronto. O Korvel guarda uma cópia própria desse programa para você (Node {version}) — você não precisou instalar nada, e nada mais mudou neste computador.",
  "home.setup.theirsTooOld":
    "Este computador tem uma versão mais antiga do programa de que seu app precisa (Node {version}). Os apps de hoje pedem a versão {minimum} ou mais recente. O Korvel pode guardar uma cópia própria mais nova, usada só dentro do Korvel, e deixar o que você já tem exatamente como está.",
  "home.setup.none":
    "Ainda não configurado — é assim que quase todo mundo começa, e não há nada de errado. Seu app precisa de um programa gratuito para rodar, e o Korvel pode baixá-lo e usá-lo só aqui dentro.",
  "home.setup.theirsUnreadable":
    "Algo neste computador respondeu quando o Korvel perguntou qual programa roda seu app, mas não disse qual é a versão. O Korvel não vai adivinhar.",
  "home.setup.oursUnreadable":
    "A cópia própria do Korvel está neste computador, mas não respondeu quando o Korvel a verificou. O Korvel não vai dizer que está pronta. O mais seguro é configurar de novo.",
  "home.setup.downloadingSoFar":
    "O Korvel está baixando de nodejs.org: {received} até agora. Esta é a parte demorada; o arquivo tem cerca de 50 MB.",
  "home.setup.downloadingOf":
    "O Korvel está baixando de nodejs.org: {received} de {total}. Esta é a parte demorada.",
  "home.setup.verifying":
    "O Korvel está conferindo, byte por byte, se o arquivo que chegou é o oficial, pela lista que o nodejs.org publica. Nada foi aberto nem executado ainda.",
  "home.setup.unpacking":
    "O arquivo é o certo. Agora ele está sendo colocado no lugar, em uma pasta que é só do Korvel.",
  "home.setup.alreadyRunning":
    "Isto já está em andamento. O Korvel não vai começar outra vez por cima.",
  "home.setup.checksumFailed":
    "O arquivo que chegou não é o que o nodejs.org publicou: a impressão digital não confere. O Korvel o apagou e não configurou nada. Nada dele foi aberto, e nada dele foi executado.",
  "home.setup.checksumMissing":
    "O nodejs.org não publicou uma impressão digital para o arquivo que o Korvel pediu, então não havia como conferir se era o certo. O Korvel preferiu parar a abrir algo que não podia conferir.",
  "home.setup.notAnArchive":
    "Chegou uma página da web em vez do arquivo. Isso acontece em algumas redes Wi-Fi de hotéis, aeroportos e escritórios — elas seguram a conexão e mostram antes uma página de login. Entre na rede e tente de novo.",
  "home.setup.archiveUnreadable":
    "A impressão digital do arquivo conferiu com a oficial, mas o Korvel não conseguiu entender o que havia dentro dele. Nada foi configurado, para não deixar você com uma cópia pela metade.",
  "home.setup.unsafeArchive":
    "O arquivo continha algo que seria gravado fora da pasta do Korvel, então o Korvel o recusou e não configurou nada. Isso não acontece com um arquivo legítimo do nodejs.org.",
  "home.setup.redirectedAway":
    "No meio do caminho, o download foi desviado para outro lugar que não o nodejs.org. O Korvel só aceita este arquivo de lá, então parou. Em uma rede de escritório ou de escola, algo no caminho pode estar alterando as conexões.",
  "home.setup.networkFailed":
    "A conexão caiu antes de o arquivo chegar inteiro. Nada mudou neste computador. Verifique a conexão com a internet e tente de novo.",
  "home.setup.versionUnavailable":
    "O nodejs.org não publica a versão que este app pede, então não havia o que baixar. Nada mudou neste computador.",
  "home.setup.diskFull":
    "Faltou espaço neste computador enquanto o arquivo era salvo. São necessários cerca de 250 MB livres. O Korvel removeu o que já tinha gravado.",
  "home.setup.diskNotWritable":
    "O Korvel não teve permissão para gravar na própria pasta neste computador. Em geral, é uma configuração de permissões ou um disco que só permite leitura.",
  "home.setup.unsupported.windows":
    "O Korvel ainda não consegue configurar isto para você no Windows: o arquivo que o nodejs.org oferece vem em um formato que o Korvel não abre. Se você instalar uma cópia por conta própria, o Korvel vai usá-la.",
  "home.setup.unsupported.mac":
    "O Korvel ainda não consegue configurar isto para você neste Mac: o arquivo que o nodejs.org oferece para ele vem em um formato que o Korvel não abre. Se você instalar uma cópia por conta própria, o Korvel vai usá-la.",
  "home.setup.unsupported.linux":
    "O Korvel ainda não consegue configurar isto para você neste computador Linux: o arquivo que o nodejs.org oferece para ele vem em um formato que o Korvel não abre. Se você instalar uma cópia por conta própria, o Korvel vai usá-la.",
  "home.setup.unsupported.other":
    "O Korvel ainda não consegue configurar isto para você neste tipo de computador: o arquivo que o nodejs.org oferece para ele vem em um formato que o Korvel não abre. Se você instalar uma cópia por conta própria, o Korvel vai usá-la.",
  "home.setup.unknown":
    "O Korvel não conseguiu saber como isso terminou, então não vai dizer que deu certo. O Korvel não pode garantir que algo tenha sido adicionado a este computador.",
  "home.assistant.heading": "Seu assistente",
  "home.assistant.dismiss": "Dispensar",
  "home.assistant.newSession": "Nova sessão",
  "home.launcher.intro":
    "Escolha o assistente que você já usa. Ele roda aqui, com a sua própria conta — o Korvel nunca vê seu login e nunca paga pelo seu uso.",
  "home.launcher.claude": "Começar com o Claude",
  "home.launcher.codex": "Começar com o Codex",
  "home.launcher.gemini": "Começar com o Gemini",
  "home.launcher.other": "Uso outro — quero digitar o comando",
  "home.strip.noCheckpoint": "O Korvel ainda não guardou um ponto de restauração desta pasta",
  "home.strip.nothingChanged": "Nada mudou desde seu último ponto de restauração",
  "home.strip.filesChanged": {
    one: "{count} arquivo alterado desde seu último ponto de restauração",
    other: "{count} arquivos alterados desde seu último ponto de restauração",
  },
  "home.strip.endedOtherOpen": "Esta terminou · outra sessão ainda está aberta",
  "home.strip.noAssistant": "Nenhum assistente rodando",
  "home.strip.aSession": "Uma sessão que você abriu",
  "home.strip.theApp": "Seu app",
  "home.strip.active": "{name} · Em atividade",
  "home.strip.quiet": "{name} · Sem atividade",
  "home.asked.times": "{asked} Já são {times} vezes.",
  "home.asked.screenshot": "Seu assistente pediu uma imagem do navegador.",
  "home.asked.read": "Seu assistente pediu ao Korvel para ler a página no navegador.",
  "home.asked.logs": "Seu assistente perguntou o que a página tem relatado.",
  "home.asked.network": "Seu assistente perguntou o que a página tem carregado.",
  "home.asked.go": "Seu assistente pediu ao navegador para abrir outra página.",
  "home.asked.reload": "Seu assistente pediu ao navegador para carregar a página de novo.",
  "home.asked.back": "Seu assistente pediu ao navegador para voltar uma página.",
  "home.asked.forward": "Seu assistente pediu ao navegador para avançar uma página.",
  "home.asked.size": "Seu assistente pediu ao Korvel para mudar o tamanho do navegador.",
  "home.asked.click": "Seu assistente pediu ao Korvel para clicar em algo na página.",
  "home.asked.type": "Seu assistente pediu ao Korvel para digitar algo na página.",
  "home.asked.eval": "Seu assistente pediu ao Korvel para executar algo na página.",
  "home.asked.tabs": "Seu assistente perguntou quais abas o navegador tem abertas.",
  "home.asked.tab-open": "Seu assistente pediu ao navegador para abrir uma nova aba.",
  "home.asked.tab": "Seu assistente pediu ao navegador para mostrar outra aba.",
  "home.asked.tab-close": "Seu assistente pediu ao navegador para fechar uma aba.",
  "home.asked.tables": "Seu assistente perguntou o que seu app guardou.",
  "home.asked.table":
    "Seu assistente pediu ao Korvel para abrir uma das tabelas que seu app guarda.",
  "home.asked.sql":
    "Seu assistente pediu ao Korvel para escrever algo no campo “Avançado”. Escrever ainda não executa nada.",
  "home.asked.run":
    "Seu assistente pediu ao Korvel para executar o que está no campo “Avançado”. Isso pode alterar ou apagar o que seu app guardou.",
  "home.asked.safecopy":
    "Seu assistente pediu ao Korvel para criar uma cópia do seu trabalho para fazer testes.",
  "home.asked.keep":
    "Seu assistente pediu ao Korvel para guardar seu trabalho como um ponto ao qual você pode voltar.",
  "home.asked.changed":
    "Seu assistente perguntou o que mudou desde o último ponto que você guardou.",
  "home.asked.places":
    "Seu assistente perguntou o que está realmente configurado no Dev e no Live.",
  "home.asked.promote-dev": "Seu assistente pediu ao Korvel para enviar seu app para o Dev.",
  "home.asked.promote-live":
    "Seu assistente pediu ao Korvel para enviar seu app para o Live, onde estão seus clientes.",
  "home.asked.live-status":
    "Seu assistente perguntou se o acesso às informações do Live está aberto.",
  "home.asked.live-open":
    "Seu assistente pediu ao Korvel para abrir o acesso às informações do Live, onde estão seus clientes. O Korvel o fecha de novo quando não estiver mais em uso.",
  "home.asked.live-close":
    "Seu assistente pediu ao Korvel para fechar de novo o acesso às informações do Live.",
  "home.asked.sentWhere": "Seu assistente perguntou o que já foi enviado para o Dev e o Live.",
  "home.asked.save":
    "Seu assistente pediu ao Korvel para salvar uma nova versão com o trabalho feito.",
  "home.asked.versions": "Seu assistente pediu a lista de versões.",
  "home.asked.go-back": "Seu assistente pediu ao Korvel para voltar a uma versão anterior.",
  "home.asked.filter": "Seu assistente pediu ao Korvel para filtrar a tabela em “Seus dados”.",
  "home.asked.team-status":
    "Seu assistente perguntou como este app está em relação à sua equipe no GitHub.",
  "home.asked.branches": "Seu assistente pediu a lista de branches.",
  "home.asked.sync": "Seu assistente pediu ao Korvel para sincronizar este branch com o GitHub.",
  "home.asked.branch": "Seu assistente pediu ao Korvel para começar um novo branch.",
  "home.asked.switch": "Seu assistente pediu ao Korvel para mudar para outro branch.",
  "home.asked.move-to-branch":
    "Seu assistente pediu ao Korvel para passar suas versões para um novo branch.",
  "home.asked.pr": "Seu assistente pediu ao Korvel para criar um pull request no GitHub.",
  "home.asked.pr-status": "Seu assistente perguntou em que pé está o pull request.",
  "home.asked.merge-pr": "Seu assistente pediu ao GitHub para mesclar o pull request.",
  "home.asked.merge-done": "Seu assistente pediu ao Korvel para concluir a mesclagem já resolvida.",
  "home.asked.merge-abort": "Seu assistente pediu ao Korvel para cancelar a mesclagem.",
  "home.asked.pr-draft":
    "Seu assistente pediu ao Korvel para preencher o pull request para você conferir.",
  "home.asked.put-on-github":
    "Seu assistente pediu ao Korvel para colocar este app no GitHub, como app privado.",
  "home.asked.pattern": "Seu assistente perguntou se este app segue o padrão Korvel.",
  "home.wizard.github.title": "Conectar o GitHub",
  "home.wizard.github.whatFor": "Guarda todas as versões do seu código, para que nada se perca.",
  "home.wizard.github.linkLabel": "Abrir a página de tokens do GitHub",
  "home.wizard.github.instructions":
    "Clique em “Generate new token”, marque “repo” e “read:user” e copie o token.",
  "home.wizard.railway.title": "Conectar o Railway",
  "home.wizard.railway.whatFor": "Onde seu app roda, no Dev e no Live.",
  "home.wizard.railway.linkLabel": "Abrir a página de chaves do Railway",
  "home.wizard.railway.instructions": "Crie uma nova chave lá e copie.",
  "home.wizard.more": "O que o Korvel pode fazer com o {name}",
  "home.wizard.pasteToken": "Cole seu token aqui",
  "home.wizard.pasteKey": "Cole sua chave aqui",
  "home.wizard.pasteAria": "Cole aqui",
  "home.wizard.checking": "Verificando…",
  "home.wizard.connect": "Conectar",
  "home.wizard.device.open": "Abra o GitHub",
  "home.wizard.device.enter": "{open} e digite {code}",
  "home.wizard.device.waiting": "Esperando você aprovar…",
  "home.wizard.signIn": "Entrar com o GitHub",
  "home.wizard.orPaste": "Ou cole um token do GitHub",
  "home.wizard.encrypted": "Guardado com criptografia neste computador.",
  "home.wizard.cannotRead": "O Korvel não consegue ler as conexões salvas: {error}",
  "home.wizard.loading": "Carregando…",
  "home.wizard.allConnected": "Tudo conectado.",
  "home.wizard.step": "Passo {n} de {total}",
  "home.wizard.back": "Voltar",
  "home.wizard.skip": "Não uso este",
  "home.wizard.skipFinish": "Não uso este — concluir",
  "home.can.github.will":
    "O Korvel lê o histórico do seu app e a lista do que você guarda no GitHub. Quando você ou seu assistente pedem, ele também coloca seu app lá, envia suas versões e cria e mescla pull requests.",
  "home.can.github.wont":
    "Ele nunca envia ao GitHub algo que ninguém pediu e nunca apaga um app ou um branch de lá.",
  "home.can.railway.will":
    "O Korvel pode criar um projeto no Railway para você, criar o Dev e o Live dentro dele, colocar seu app lá quando você pedir e dar às informações do Dev um endereço público para poder mostrá-las a você. O do Live só fica aberto enquanto você vê as informações.",
  "home.can.railway.wont":
    "A única coisa que ele remove da sua conta do Railway é o endereço público que abriu para o Live, quando você termina de usá-lo. Ele nunca pede ao Railway para apagar mais nada.",
});
