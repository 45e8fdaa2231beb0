/*
 * Supplies the Brazilian Portuguese wording for one group of screen texts, keyed by dotted names
 * that start with "screens-more.". The English table is imported as a type only, so it shapes what
 * the compiler accepts here without being loaded at run time by this module. An entry is either
 * one string or a pair of `one` and `other` forms for wording that depends on a number. Names in
 * braces are left as they stand: nothing here fills them in or picks a form, so both are up to the
 * code that reads the table. Some entries are labels and messages for a person, while the
 * "request" group holds instructions worded for an assistant.
 */
import type { en } from "../en/screens-more";
import type { TranslationOf } from "../entry";

/**
 * Builds a fresh object on each call, so two callers don't share one table. The return type is
 * tied to the English keys, so a key that English lacks is a compile error in this literal. Brace
 * names are part of the contract with the caller and must stay untranslated: with `from` 3 and
 * `to` 7, "Linhas {from}–{to}" reads "Linhas 3–7". A form may leave a value out, as the `one` form
 * of `goBackLine` does with `{count}`. Commands inside the request texts, such as `korvel
 * merge-done`, are typed literally, so translating them would break the instruction.
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "screens-more.common.cancel": "Cancelar",
  "screens-more.common.settings": "Ajustes",
  "screens-more.common.title": "Título",
  "screens-more.common.description": "Descrição",
  "screens-more.history.savesAre":
    "Um botão de desfazer, não um backup. O Korvel cria estes pontos enquanto você trabalha; eles nunca saem deste computador, e ninguém mais os vê.",
  "screens-more.history.pointsAre":
    "Os pontos que você escolheu guardar. Cada um faz parte do seu trabalho para sempre, e eles vão aonde a pasta for.",
  "screens-more.history.changesLoading": "Verificando o que mudou…",
  "screens-more.history.changesNone": "Nada mudou aqui.",
  "screens-more.history.how.added": "novo",
  "screens-more.history.how.removed": "retirado",
  "screens-more.history.how.renamed": "movido",
  "screens-more.history.how.changed": "alterado",
  "screens-more.history.leftOut":
    "O Korvel deixou estes itens de fora e sempre vai deixar, por isso eles ficam neste computador: {names}",
  "screens-more.history.leftOutMore":
    "O Korvel deixou estes itens de fora e sempre vai deixar, por isso eles ficam neste computador: {names} e mais {more}",
  "screens-more.history.kept": "Guardado como {sha}, em {copy}.",
  "screens-more.history.movedTo":
    "Agora você está trabalhando em {current}. O que você ainda não tinha guardado veio junto.",
  "screens-more.history.movedFrom":
    "Agora você está trabalhando em {current}. O que você ainda não tinha guardado veio junto, e {from} está exatamente como você deixou.",
  "screens-more.view.checking": "Verificando esta pasta…",
  "screens-more.view.noneUploaded": "Nenhuma destas versões foi enviada para outro lugar ainda.",
  "screens-more.view.upDown": "{ahead} para enviar, {behind} para baixar.",
  "screens-more.view.checkpointsLoading": "Procurando seus pontos de restauração…",
  "screens-more.view.checkpointsNone":
    "Ainda não há pontos de restauração desta pasta, então não há para onde voltar.",
  "screens-more.view.savedLoading": "Procurando suas versões salvas…",
  "screens-more.view.savedFailed":
    "O Korvel não conseguiu ler a lista de versões salvas desta pasta.",
  "screens-more.view.savedNone":
    "Nada foi salvo no histórico ainda. Seu trabalho vai aparecer aqui na primeira vez que for salvo.",
  "screens-more.rows.savesStay": "existem só neste computador",
  "screens-more.rows.pointsTravel": "vão junto com a pasta",
  "screens-more.rows.files": { one: "{count} arquivo", other: "{count} arquivos" },
  "screens-more.rows.leftOut": "{count} de fora",
  "screens-more.rows.newest": "{cap} mais recentes",
  "screens-more.rows.newestSays":
    "O Korvel lê os {cap} mais recentes, então pode haver mais do que você vê aqui.",
  "screens-more.rows.noneUploaded": "nada enviado",
  "screens-more.rows.notUploaded": "{count} para enviar",
  "screens-more.rows.toDownload": "{count} para baixar",
  "screens-more.place.whereYouAreWorking": "Onde você está trabalhando",
  "screens-more.place.pointsYouKept": "Pontos que você guardou",
  "screens-more.place.whatKorvelSaved": "O que o Korvel salvou enquanto você trabalhava",
  "screens-more.place.youAreHere": "Você está aqui",
  "screens-more.place.theOneInUse": "você está aqui",
  "screens-more.place.workInThisOne": "Trabalhar nesta",
  "screens-more.place.workingInIt": "Trabalhando nela",
  "screens-more.place.workInNamed": "Trabalhar em {name}",
  "screens-more.place.workInThisOneNamed": "Trabalhar nesta: {name}",
  "screens-more.place.workHereStaysHere":
    "O que você guarda em uma cópia fica nessa cópia. O Korvel não consegue juntar duas cópias do seu trabalho.",
  "screens-more.place.loading": "Verificando as cópias do seu trabalho…",
  "screens-more.place.failed": "O Korvel não conseguiu ler as cópias do seu trabalho nesta pasta.",
  "screens-more.place.noCurrent":
    "O Korvel não sabe em qual cópia do seu trabalho você está, por isso não vai guardar nada aqui.",
  "screens-more.place.youAreWorkingIn": "Você está trabalhando em {name}.",
  "screens-more.place.copies": {
    one: "{count} cópia do seu trabalho",
    other: "{count} cópias do seu trabalho",
  },
  "screens-more.place.nothingKept": "Nada guardado nesta ainda",
  "screens-more.place.lastKept": {
    one: "Último ponto guardado: {when} · {count} ponto",
    other: "Último ponto guardado: {when} · {count} pontos",
  },
  "screens-more.place.savesLid": {
    one: "O Korvel salvou seu trabalho {count} vez enquanto você trabalhava",
    other: "O Korvel salvou seu trabalho {count} vezes enquanto você trabalhava",
  },
  "screens-more.keep.started":
    "O Korvel começou a guardar um histórico do seu trabalho nesta pasta. A partir de agora, você sempre tem para onde voltar.",
  "screens-more.keep.inside":
    "Esta pasta fica dentro de uma pasta maior que já guarda um histórico do seu trabalho. O Korvel não mexeu nisso: um segundo histórico dentro do primeiro seria difícil de desfazer.",
  "screens-more.keep.couldNotTell":
    "O Korvel não conseguiu descobrir se esta pasta já guarda um histórico do seu trabalho, por isso não começou um.",
  "screens-more.keep.couldNotStart":
    "O Korvel tentou começar um histórico do seu trabalho aqui e não conseguiu.",
  "screens-more.files.line": "Linha {from}",
  "screens-more.files.lines": "Linhas {from}–{to}",
  "screens-more.files.changed": "Alterações em {files}",
  "screens-more.files.cutShort": "incompleto",
  "screens-more.files.cutShortSays": "Há mais alterações do que o Korvel mostra aqui.",
  "screens-more.files.changes": "Alterações",
  "screens-more.files.find": "Buscar um arquivo…",
  "screens-more.files.findLabel": "Buscar um arquivo",
  "screens-more.files.treeLabel": "Arquivos desta versão",
  "screens-more.files.noMatch": "Nenhum arquivo corresponde a isso.",
  "screens-more.files.pick": "Escolha um arquivo para ver o que mudou nele.",
  "screens-more.files.wasCalled": "antes era {name}",
  "screens-more.files.howToShow": "Como mostrar as alterações",
  "screens-more.files.unified": "Em sequência",
  "screens-more.files.sideBySide": "Lado a lado",
  "screens-more.line.you": "Você",
  "screens-more.line.assistant": "Seu assistente",
  "screens-more.line.korvel": "Salvo pelo Korvel",
  "screens-more.line.someone": "Alguém",
  "screens-more.line.unsaved": {
    one: "{count} arquivo alterado desde a última versão",
    other: "{count} arquivos alterados desde a última versão",
  },
  "screens-more.line.unsavedFirst": {
    one: "{count} arquivo ainda não salvo",
    other: "{count} arquivos ainda não salvos",
  },
  "screens-more.line.goBackLine": {
    one: "Todos os arquivos voltam a ser como eram nessa versão, em uma nova versão no topo da lista. Nada do que veio depois é apagado: a versão mais nova continua na lista, e você pode voltar a ela do mesmo jeito.",
    other:
      "Todos os arquivos voltam a ser como eram nessa versão, em uma nova versão no topo da lista. Nada do que veio depois é apagado: as {count} versões mais novas continuam na lista, e você pode voltar a elas do mesmo jeito.",
  },
  "screens-more.line.goBackUnsaved": {
    one: "{count} arquivo não salvo será salvo primeiro como uma versão.",
    other: "{count} arquivos não salvos serão salvos primeiro como uma versão.",
  },
  "screens-more.line.goBackQuestion": "Voltar a “{title}”?",
  "screens-more.line.renameOffer":
    "O branch principal deste projeto se chama master. O Korvel usa main.",
  "screens-more.line.renameHasRemote":
    "O branch principal deste projeto se chama master e está ligado a uma cópia na internet com o mesmo nome. Renomeie lá primeiro; depois o Korvel o renomeia aqui.",
  "screens-more.line.titleEmpty": "Dê um título à versão.",
  "screens-more.line.titleLong":
    "O título pode ter até {most} caracteres — coloque o resto na descrição.",
  "screens-more.versions.heading": "Versões",
  "screens-more.versions.rename": "Renomear para main",
  "screens-more.versions.hideChanges": "Ocultar as alterações",
  "screens-more.versions.seeChanges": "Ver as alterações",
  "screens-more.versions.saveThem": "Salvar como uma versão",
  "screens-more.versions.titlePlaceholder": "Adicionar um filtro de status à lista de pedidos",
  "screens-more.versions.descriptionPlaceholder": "O que mudou e por quê.",
  "screens-more.versions.save": "Salvar",
  "screens-more.versions.nothingSaved": "Nada foi salvo nesta pasta ainda.",
  "screens-more.versions.showOlder": "Mostrar versões mais antigas",
  "screens-more.versions.olderFurther": "Há versões mais antigas do que as que esta lista mostra.",
  "screens-more.versions.notOnGitHub": "Ainda não está no GitHub",
  "screens-more.versions.goBackToThis": "Voltar a esta versão",
  "screens-more.versions.goBack": "Voltar",
  "screens-more.team.journey.branch": "Branch",
  "screens-more.team.journey.pr": "Pull request",
  "screens-more.team.journey.review": "Revisão",
  "screens-more.team.journey.merged": "Mesclado",
  "screens-more.team.journeyLabel": "Em que ponto está este branch",
  "screens-more.team.sub.notCreated": "Ainda não criado",
  "screens-more.team.sub.waiting": "Em espera",
  "screens-more.team.sub.changes": "Alterações pedidas",
  "screens-more.team.sub.approved": "Aprovado",
  "screens-more.team.sub.ready": "Pronto",
  "screens-more.team.sub.into": "Em {branch}",
  "screens-more.team.sub.conflicts": "Conflito com {branch}",
  "screens-more.team.sub.approval": "Falta aprovação",
  "screens-more.team.sub.waitingGitHub": "Esperando o GitHub",
  "screens-more.team.sub.behind": "Atrás de {branch}",
  "screens-more.team.bringMainIn": "Trazer as novidades de {branch}",
  "screens-more.team.prNone.say": "Gostou do resultado? Crie um pull request",
  "screens-more.team.prNone.small":
    "Sua equipe faz a revisão no GitHub antes de ele ser mesclado em {branch}.",
  "screens-more.team.createPr": "Criar pull request",
  "screens-more.team.prWaiting.say": "Esperando a revisão da sua equipe",
  "screens-more.team.prWaiting.small":
    "Você pode continuar trabalhando; as novas versões entram no mesmo pull request.",
  "screens-more.team.openGitHub": "Abrir no GitHub",
  "screens-more.team.prChanges.say": "{by} pediu uma alteração",
  "screens-more.team.prChanges.small": "“{said}”",
  "screens-more.team.askAssistant": "Pedir ao seu assistente",
  "screens-more.team.prApproved.ready": "Pronto para mesclar",
  "screens-more.team.prApproved.by": "Aprovado por {by}",
  "screens-more.team.prApproved.allows": "O GitHub permite mesclar em {branch}.",
  "screens-more.team.prApproved.puts": "Mesclar coloca {branch} em {main} para todo mundo.",
  "screens-more.team.merge": "Mesclar",
  "screens-more.team.prMerged.say": "Mesclado em {branch}",
  "screens-more.team.prMerged.small": "Comece seu próximo trabalho em um novo branch.",
  "screens-more.team.newBranch": "Novo branch",
  "screens-more.team.fixing.say": "Seu assistente está resolvendo o conflito…",
  "screens-more.team.fixing.small":
    "Acompanhe no painel do assistente. Ele mescla, verifica se o app inicia e salva.",
  "screens-more.team.cancelMerge": "Cancelar a mesclagem",
  "screens-more.team.conflict.say": {
    one: "Conflito de mesclagem em {count} arquivo",
    other: "Conflito de mesclagem em {count} arquivos",
  },
  "screens-more.team.conflict.small":
    "Você e {person} alteraram as mesmas linhas. As duas versões estão guardadas.",
  "screens-more.team.refused.say":
    "O GitHub só aceita alterações em {branch} por meio de um pull request",
  "screens-more.team.refused.small":
    "Suas versões estão seguras. Passe-as para um novo branch e depois crie um pull request.",
  "screens-more.team.moveVersions": "Passar minhas versões para um novo branch",
  "screens-more.team.connectShare": "Conecte o GitHub para compartilhar este app",
  "screens-more.team.connectGitHub": "Conectar o GitHub",
  "screens-more.team.notOnGitHub.say": "Este app ainda não está no GitHub",
  "screens-more.team.notOnGitHub.small":
    "Compartilhe com sua equipe e mantenha uma cópia em segurança.",
  "screens-more.team.putOnGitHub": "Colocar no GitHub",
  "screens-more.team.other.say": "Este app é compartilhado fora do GitHub",
  "screens-more.team.other.small":
    "Sincronizar traz as alterações; para pull requests, é preciso o GitHub.",
  "screens-more.team.connectSync": "Conecte o GitHub para sincronizar",
  "screens-more.team.needsGitHub":
    "O Korvel precisa da sua conta do GitHub para enviar e trazer o trabalho da sua equipe.",
  "screens-more.team.main.say": "{branch} é o que toda a equipe compartilha",
  "screens-more.team.main.small": "Crie um branch para mudar algo.",
  "screens-more.team.main.smallBehind": {
    one: "Crie um branch para mudar algo. Há {count} nova versão da sua equipe para trazer.",
    other: "Crie um branch para mudar algo. Há {count} novas versões da sua equipe para trazer.",
  },
  "screens-more.team.syncOff.notOnGitHub": "Este app ainda não está no GitHub.",
  "screens-more.team.fix.ask": "Pedir ao assistente para corrigir",
  "screens-more.team.fix.start": "Iniciar o Claude e pedir para corrigir",
  "screens-more.team.pill.none": "Sem pull request",
  "screens-more.team.pill.review": "Em revisão",
  "screens-more.team.notOnGitHubCount": "{count} ainda fora do GitHub",
  "screens-more.team.sent": {
    one: "{count} enviada ao GitHub",
    other: "{count} enviadas ao GitHub",
  },
  "screens-more.team.broughtIn": "{count} para este computador",
  "screens-more.team.upToDate": "Tudo está em dia.",
  "screens-more.team.synced": "Versões sincronizadas: {parts}.",
  "screens-more.team.startAsk": "Iniciar o Claude e pedir",
  "screens-more.team.saveBlocked": "Conclua ou cancele a mesclagem antes de salvar.",
  "screens-more.team.conflictFiles": "Arquivos com conflito de mesclagem",
  "screens-more.ask.starting":
    "O Claude está iniciando com o seu pedido. Se ele perguntar se você confia nesta pasta, diga que sim.",
  "screens-more.ask.asked": "Pedido feito. Acompanhe no painel do assistente.",
  "screens-more.ask.asksItself":
    "Parece que seu assistente está esperando uma resposta sua. Responda no painel do assistente e tente de novo.",
  "screens-more.ask.holdsDraft":
    "Você começou a escrever algo para seu assistente. Envie ou apague no painel do assistente e tente de novo.",
  "screens-more.sync.toSend": "{count} para enviar",
  "screens-more.sync.toBringIn": "{count} para trazer",
  "screens-more.sync.label": "Sincronizar",
  "screens-more.sync.labelCounts": "Sincronizar: {counts}",
  "screens-more.sync.syncing": "Sincronizando…",
  "screens-more.branch.label": "Branch: {name}",
  "screens-more.branch.labelNone": "Branch: nenhum",
  "screens-more.branch.none": "nenhum branch",
  "screens-more.branch.reading": "Lendo seus branches…",
  "screens-more.branch.yours": "Seus",
  "screens-more.branch.team": "Da sua equipe",
  "screens-more.branch.shared": "Compartilhados",
  "screens-more.branch.new": "Novo branch…",
  "screens-more.pr.wrote":
    "Seu assistente escreveu isto a partir das suas versões; mude o que quiser.",
  "screens-more.pr.reviews": "Sua equipe faz a revisão no GitHub.",
  "screens-more.pr.writeIt": "Escrever para mim",
  "screens-more.pr.startWrite": "Iniciar o Claude e pedir para escrever",
  "screens-more.pr.assistantWrote": "Seu assistente escreveu:",
  "screens-more.pr.useThis": "Usar este",
  "screens-more.pr.keepMine": "Manter o meu",
  "screens-more.newBranch.fresh":
    "Começa com o que há de mais recente em {branch}, ou seja, com o trabalho de todo mundo.",
  "screens-more.newBranch.move":
    "Suas versões vão junto. Depois, clique em “Sincronizar” e crie um pull request.",
  "screens-more.newBranch.nameLabel": "Nome do branch",
  "screens-more.newBranch.placeholder": "horario-de-atendimento",
  "screens-more.newBranch.rule": "Letras minúsculas sem acento, números e hifens.",
  "screens-more.newBranch.create": "Criar branch",
  "screens-more.put.private": "Privado: só quem você convidar no GitHub pode ver.",
  "screens-more.put.name": "Nome no GitHub",
  "screens-more.put.owner": "Proprietário",
  "screens-more.put.rule": "Só letras sem acento, números, pontos, hifens e sublinhados.",
  "screens-more.put.putting": "Colocando no GitHub…",
  "screens-more.pattern.first": "Seu app precisa primeiro seguir o padrão Korvel.",
  "screens-more.pattern.noData": "Este app não guarda dados.",
  "screens-more.pattern.adaptRunning": "Pedir ao assistente para adaptar",
  "screens-more.pattern.adaptStart": "Iniciar o Claude e pedir para adaptar",
  "screens-more.pattern.checkFailedFallback":
    "Algo nesta pasta interrompeu a verificação. Seu assistente pode descobrir o que foi.",
  "screens-more.pattern.saidNothing": "nada",
  "screens-more.pattern.done": "(concluído)",
  "screens-more.pattern.notYet": "(ainda não)",
  "screens-more.pattern.cannotReach": "O Korvel não conseguiu falar com seu assistente: {error}",
  "screens-more.advanced.whatTheBoxIs":
    "Escreva uma instrução aqui e clique em “Executar”. Seu assistente também pode escrever uma aqui, e você vai vê-la antes de ela ser executada.",
  "screens-more.advanced.notAtPlace": "Isto é executado neste computador, não no {place}.",
  "screens-more.advanced.whatRunCanDo":
    "Isto pode alterar ou apagar o que seu app guardou, e o Korvel não consegue desfazer.",
  "screens-more.advanced.run": "Executar",
  "screens-more.advanced.nothingYet": "Nada foi executado ainda. O resultado vai aparecer aqui.",
  "screens-more.advanced.running": "Executando…",
  "screens-more.advanced.empty": "O resultado veio vazio.",
  "screens-more.advanced.firstMore":
    "Estas são as primeiras {count} linhas. Há mais do que o Korvel mostra de uma vez.",
  "screens-more.advanced.rows": {
    one: "O resultado tem {count} linha.",
    other: "O resultado tem {count} linhas.",
  },
  "screens-more.advanced.ranNothing":
    "A instrução foi executada. Não houve resultado, e nada foi alterado.",
  "screens-more.advanced.changed": {
    one: "{count} linha foi alterada.",
    other: "{count} linhas foram alteradas.",
  },
  "screens-more.advanced.nothingToRun": "Não há nada no campo para executar.",
  "screens-more.advanced.several":
    "Há mais de uma instrução. O Korvel executa uma por vez — nada foi executado.",
  "screens-more.advanced.tooLong":
    "O texto é mais longo do que o campo aceita. Nada foi executado.",
  "screens-more.advanced.unknownColumn":
    "O Korvel recebeu um pedido para ordenar isto por algo que esta tabela não tem.",
  "screens-more.first.title": "Onde seu app mora",
  "screens-more.first.intro":
    "Crie um app conversando com um assistente, rode neste computador e coloque na internet quando estiver pronto. Você não precisa de nenhuma conta para começar.",
  "screens-more.first.new.title": "Começar algo novo",
  "screens-more.first.new.body":
    "Escolha uma pasta para o app e diga para que ele serve. Seu assistente cria a primeira versão enquanto você acompanha.",
  "screens-more.first.existing.title": "Abrir um app que você já tem",
  "screens-more.first.existing.body":
    "Mostre ao Korvel a pasta onde seu app fica. Ele lê o que está lá, deixa seu app como está e acrescenta uma pasta de instruções para seu assistente.",
  "screens-more.first.existing.button": "Escolher uma pasta…",
  "screens-more.first.github.title": "Abrir um app do GitHub",
  "screens-more.first.github.body":
    "Seu app, ou o de alguém da equipe, já está no GitHub. O Korvel faz uma cópia neste computador e a abre aqui, pronta para o trabalho em equipe.",
  "screens-more.first.github.button": "Abrir do GitHub…",
  "screens-more.first.check":
    "O Korvel vai verificar o que este computador tem. Nada é instalado sem perguntar a você antes.",
  "screens-more.request.conflictLatest":
    "Ao trazer as últimas versões de {into}, vindas de {person}, surgiu um conflito de mesclagem em {files}. Este lado salvou {mine}; o outro lado ({them}) salvou {theirs} — mantenha o que cada lado pretendia, remova todos os marcadores de conflito, verifique se o app ainda inicia e depois execute korvel merge-done.",
  "screens-more.request.conflictBranch":
    "Ao trazer {from} para {into}, surgiu um conflito de mesclagem em {files}. Este lado salvou {mine}; o outro lado ({them}) salvou {theirs} — mantenha o que cada lado pretendia, remova todos os marcadores de conflito, verifique se o app ainda inicia e depois execute korvel merge-done.",
  "screens-more.request.change":
    '{by} pediu uma alteração no pull request de {branch}: "{said}". Faça a alteração, salve com korvel save e depois execute korvel sync.',
  "screens-more.request.fix":
    'O Korvel tentou {action} neste projeto e não conseguiu. O Korvel disse: "{why}". O git/GitHub disse: "{detail}". Descubra o motivo e corrija neste projeto usando os comandos korvel descritos em {skill} (nunca use git push --force, reset --hard nem rebase, nunca mude configurações do GitHub; se a correção depender de mim — conectar o GitHub de novo, pedir acesso, uma configuração que só eu posso mudar — diga exatamente isso). Depois execute korvel team-status e me diga em palavras simples o que você corrigiu ou o que eu preciso fazer.',
  "screens-more.request.fixAction.sync": "sincronizar com o GitHub",
  "screens-more.request.fixAction.syncOn": "sincronizar o branch {branch} com o GitHub",
  "screens-more.request.fixAction.putOnGitHub": "colocar este app no GitHub",
  "screens-more.request.fixAction.newBranch": "começar um novo branch",
  "screens-more.request.fixAction.switch": "mudar de branch",
  "screens-more.request.fixAction.move": "passar as versões para um novo branch",
  "screens-more.request.fixAction.moveOn":
    "passar as versões do branch {branch} para um novo branch",
  "screens-more.request.fixAction.createPr": "criar um pull request",
  "screens-more.request.fixAction.createPrOn": "criar um pull request para o branch {branch}",
  "screens-more.request.fixAction.mergePr": "mesclar o pull request",
  "screens-more.request.fixAction.mergePrOn": "mesclar o pull request do branch {branch}",
  "screens-more.request.fixAction.finishMerge": "concluir a mesclagem",
  "screens-more.request.fixAction.finishMergeOn": "concluir a mesclagem no branch {branch}",
  "screens-more.request.fixAction.abortMerge": "cancelar a mesclagem",
  "screens-more.request.fixAction.abortMergeOn": "cancelar a mesclagem no branch {branch}",
  "screens-more.request.fixAction.openFromGitHub": "abrir um app do GitHub",
  "screens-more.request.prDraft":
    'Escreva um título e uma descrição de pull request para o branch {branch} a partir das versões dele (korvel versions) e depois execute korvel pr-draft "<título>" "<descrição>".',
  "screens-more.request.adaptAny":
    "Por favor, adapte este app ao padrão Korvel. O Korvel reconhece apps Node e Python: escolha Node ou Python, o que combinar melhor com este app, e siga a receita correspondente em {skill}.",
  "screens-more.request.adaptStack":
    "Por favor, adapte este app {stack} ao padrão Korvel, seguindo a receita {recipe} em {skill}.",
  "screens-more.request.adaptFound": "O que o Korvel encontrou: {list}",
  "screens-more.request.adaptRules":
    "Regras: mantenha os dados locais atuais do app; registre as tabelas atuais como a primeira alteração registrada se ainda não houver nenhuma; nunca faça commit do arquivo de dados local; nunca envie dados locais para a internet. Salve com `korvel save`, depois execute `korvel pattern` e me diga em palavras simples o que mudou e se há algo que eu preciso fazer.",
  "screens-more.request.checkFailed":
    'O Korvel não conseguiu verificar se este app segue o padrão Korvel. A verificação disse: "{said}". Descubra o motivo e corrija neste projeto (a receita está em {skill}); nunca apague nem altere meus dados locais. Depois execute `korvel pattern` e me diga em palavras simples o que você corrigiu ou o que eu preciso fazer.',
});
