/*
 * Supplies the Brazilian Portuguese wording for the message keys under `main.`, as one flat table
 * from dotted key to string. Calling the exported function yields the table, and a text is then
 * found by its key. Both imports are type-only, so they are erased at build time: the English
 * table serves here purely as the shape to check against, and loading this module pulls in no
 * English text. The strings are inert data, so names in braces such as `{file}` are still literal
 * here, and filling them in or picking a platform variant is left to the code that uses the table.
 */
import type { en } from "../en/main";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a fresh object, and the return type ties it to the English table at compile
 * time. Keep brace names untranslated, though they may move within a sentence. Keys ending in
 * `.win` and `.linux` say "PC" and "computador" where the unsuffixed key says "Mac", so reword all
 * three together. Some texts are pieces of others: `{which}` directly follows `{place}` in the
 * `sendFix` requests, so the leading space in `sendFix.version` matters; with place "Dev" and
 * version "a1" it reads `Dev (versão "a1")`. Likewise `{needs}` and `{then}` stand as whole
 * sentences, so what fills them needs its own full stop.
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "main.sql.empty": "A consulta está vazia",
  "main.sql.oneStatement": "Só é possível enviar uma instrução por vez",
  "main.sql.selectOnly": "O Korvel só lê os dados: são permitidas apenas consultas SELECT e WITH",
  "main.sql.writeKeyword":
    "O Korvel só lê os dados: esta consulta contém uma palavra que grava dados",
  "main.git.notInstalled": "O Git não parece estar instalado neste computador.",
  "main.git.strangeFile":
    "O Korvel não mexe nas versões desta pasta: “{file}” não está como o git o cria e poderia levar a outros arquivos deste computador. O app em si ainda pode ser iniciado.",
  "main.git.anotherAccount":
    "As versões deste app iriam para “{folder}”, onde pertencem a outra conta deste computador. Mova o app para uma pasta sua, e o Korvel guardará as versões dele ali.",
  "main.git.anotherHistory":
    "Segundo esta pasta, as versões dela ficam em “{folder}”, mas as versões que estão lá não são dela. O Korvel não mexe em nenhuma das duas. Para começar de novo aqui, apague o arquivo “.git” desta pasta.",
  "main.git.laidOutLikeGit":
    "“{folder}” está organizada como um depósito do git, e não como um app. Por isso, o Korvel não guarda versões dela.",
  "main.probe.programsUnreadable":
    "O Korvel não conseguiu ler a lista de programas instalados neste computador.",
  "main.vault.noEncryption":
    "A criptografia do sistema não está disponível; nenhum dado de login foi guardado",
  "main.vault.unreadable":
    "O Korvel não consegue abrir suas conexões salvas. Os Ajustes mostram o motivo e permitem limpá-las.",
  "main.vault.needsVisualCpp":
    "Falta neste PC um componente de que o Korvel precisa para guardar seu login com segurança. Abra um terminal, execute este comando e tente de novo: {command}",
  "main.vault.locked":
    "O Korvel não consegue ler suas conexões salvas agora, porque o chaveiro do sistema, que as protege, não foi aberto. Tente de novo e digite a senha dele se ela for pedida.",
  "main.leadsElsewhere":
    "“{name}”, nesta pasta, leva a outro lugar deste computador ou não é o que o Korvel precisa ali. Peça ao seu assistente para colocar um arquivo ou uma pasta comum no lugar e tente de novo.",
  "main.noRoom": "Não há espaço suficiente no disco para isso. Libere espaço e tente de novo.",
  "main.notWritable":
    "Nada pode ser alterado ali: a pasta ou o disco dela está protegido contra gravação.",
  "main.assistant.notFound":
    "O Korvel não encontrou o {name} neste computador. Instale-o primeiro ou escolha outro assistente.",
  "main.move.button.move": "Mover para Aplicativos",
  "main.move.button.notNow": "Agora não",
  "main.move.message": "Mover o Korvel para a pasta Aplicativos?",
  "main.move.detail":
    "O Korvel só consegue se atualizar a partir de lá. Ele vai abrir de novo em seguida.",
  "main.start.newVersion":
    "O Korvel {version} está abrindo pela primeira vez. Isso pode levar um instante.",
  "main.start.cannotSave":
    "O Korvel não conseguiu iniciar, porque não consegue salvar nada em {folder}: o disco está cheio ou não é possível gravar na pasta.",
  "main.python.needs": "Este app precisa do Python 3.10 ou mais recente neste computador.",
  "main.python.needsSentence":
    "{needs} O Korvel não instala o Python — seu assistente pode explicar como instalar.",
  "main.run.pythonPackagesMissing":
    "Os pacotes deste app ainda não estão configurados neste computador. Clique em “Configurar para mim” em “Configurar este computador” e depois inicie o app de novo.",
  "main.run.pythonCannotStart":
    "O Korvel não conseguiu iniciar este app, porque ele ainda não diz como iniciar na porta que o Korvel indica. O passo “Seguir o padrão Korvel” mostra o que falta.",
  "main.run.pythonNoPort":
    "O Korvel não encontrou uma porta livre neste computador para este app, por isso não o iniciou. Feche algo que não esteja usando e tente de novo.",
  "main.noSuchProject": "O Korvel não tem mais registro deste projeto.",
  "main.scaffold.folderGone":
    "A pasta {folder} não está mais neste computador — talvez tenha sido movida, renomeada ou apagada.",
  "main.ipc.notAProject":
    "O Korvel só acessa as pastas que você adicionou como projeto, e esta não é uma delas.",
  "main.ipc.start.folderGone":
    "O Korvel não conseguiu iniciar este app. A pasta {folder} não está mais neste computador — talvez tenha sido movida, renomeada ou apagada.",
  "main.ipc.start.noPackageFile":
    "O Korvel não conseguiu iniciar este app, porque esta pasta não tem mais um package.json. É esse arquivo que diz como um app é iniciado.",
  "main.ipc.start.packageUnreadable":
    "O Korvel não conseguiu iniciar este app, porque não foi possível ler o package.json dele. Algo gravou nesse arquivo um conteúdo que não é JSON válido.",
  "main.ipc.start.noScripts":
    "O Korvel não conseguiu iniciar este app, porque o package.json dele não traz mais nenhuma forma de iniciá-lo.",
  "main.ipc.start.noRunnable":
    "O Korvel não conseguiu iniciar este app, porque o package.json dele não tem nenhum script que o Korvel consiga executar.",
  "main.ipc.start.procfile":
    "Este app inicia pela linha {line} do Procfile, e não por algo chamado {script}.",
  "main.ipc.railwayWhichProject":
    "O Korvel precisa saber a qual projeto esta conexão com o Railway pertence.",
  "main.ipc.session.folderGone":
    "O Korvel não conseguiu abrir uma sessão aqui. A pasta {folder} não está mais neste computador — talvez tenha sido movida, renomeada ou apagada.",
  "main.ipc.session.notAFolder":
    "O Korvel não conseguiu abrir uma sessão aqui. {folder} é um arquivo, não uma pasta.",
  "main.ipc.railwayNeedsProject":
    "O Korvel precisa de um projeto aberto para conectar o Railway a ele.",
  "main.ipc.tokenRefused":
    "O {provider} não aceitou esse token de acesso. Confira se você copiou o token inteiro e se ele não foi cancelado nem expirou.",
  "main.ipc.githubSignInOff":
    "Esta versão do Korvel não está configurada para entrar com o GitHub. Cole um token.",
  "main.ipc.badLink": "Não foi possível abrir esse link, porque não é um endereço da web válido.",
  "main.ipc.notWebLink": "O Korvel só abre links da web, e esse não é um deles.",
  "main.ipc.nothingToStart":
    "O Korvel não tem mais um projeto com essa identificação, então não há nada para iniciar.",
  "main.ipc.scriptGone":
    "Este projeto não tem mais um script chamado {script}. O package.json pode ter mudado desde a última vez que o Korvel verificou.",
  "main.ipc.nothingToInstall":
    "O Korvel não tem mais um projeto com essa identificação, então não há nada para instalar.",
  "main.ipc.nothingToInstallNow": "Este app não tem nada para instalar agora.",
  "main.ipc.noSuchCheckpoint": "Esse ponto de restauração não existe.",
  "main.store.unreadable":
    "O Korvel não consegue abrir sua lista de projetos. Os Ajustes mostram o motivo e permitem limpá-la.",
  "main.store.folderInUse": "Outro projeto já usa esta pasta (“{folder}”): {name}",
  "main.db.binaryData": "(dados binários, {bytes} bytes)",
  "main.pattern.unknown":
    "O Korvel reconhece apps Node e Python. Peça ao seu assistente para adaptar este app a um deles.",
  "main.pattern.noDbFile.ok": "Nenhum arquivo de dados está salvo no histórico do app.",
  "main.pattern.noDbFile.fail":
    "Um arquivo de dados está salvo no histórico do app e seria enviado para o Dev e o Live.",
  "main.pattern.recognised.node": "O Korvel reconhece este app como um app Node.",
  "main.pattern.recognised.python": "O Korvel reconhece este app como um app Python.",
  "main.pattern.recognised.noPackageList":
    "Este é um app em Python, e ele não diz de quais pacotes precisa.",
  "main.pattern.recognised.fail":
    "O Korvel reconhece apps Node e Python. Este app ainda não é nenhum dos dois.",
  "main.pattern.starts.ok": "O app diz como deve ser iniciado.",
  "main.pattern.starts.fail": "O app não diz como deve ser iniciado.",
  "main.pattern.starts.failOnline":
    "O app diz como deve ser iniciado neste computador, mas não no Dev e no Live.",
  "main.pattern.starts.failWindowsAnd":
    "A linha que inicia o app junta dois passos com “&&”, e o Windows não consegue executar isso.",
  "main.pattern.starts.failWindowsHost":
    "A linha que inicia o app usa “$HOST”, que tem outro significado no Windows.",
  "main.pattern.port.ok": "O app inicia na porta que o Korvel indica.",
  "main.pattern.port.notFixed": "No Dev e no Live, o app não exige uma porta fixa.",
  "main.pattern.port.failFixed":
    "O app sempre inicia na mesma porta fixa, então o Korvel não consegue escolher onde ele roda.",
  "main.pattern.port.failNotGiven":
    "O app não inicia na porta que o Korvel indica, então o Korvel não consegue escolher onde ele roda.",
  "main.pattern.runtime.nodeOk": "O Korvel pode obter o Node de que este app precisa.",
  "main.pattern.runtime.nodeFail": "O Korvel ainda não tem o Node de que este app precisa.",
  "main.pattern.runtime.pythonOk": "O Python 3.10 ou mais recente está neste computador.",
  "main.pattern.runtime.pythonFail":
    "O Python 3.10 ou mais recente não está neste computador. O Korvel não o instala para você.",
  "main.pattern.databaseUrl.ok":
    "O app encontra os dados dele pela configuração que o Korvel fornece.",
  "main.pattern.databaseUrl.fail":
    "O app não usa a configuração que o Korvel fornece para saber onde guarda os dados.",
  "main.pattern.databaseUrl.failOtherWay":
    "O app não encontra os dados dele do jeito que o Korvel precisa.",
  "main.pattern.localSqlite.ok": "Neste computador, o app guarda os dados em um arquivo local.",
  "main.pattern.localSqlite.fail":
    "Neste computador, o app não está configurado para guardar os dados em um arquivo local.",
  "main.pattern.localSqlite.failOtherWay":
    "Neste computador, o app não guarda os dados em um arquivo local do jeito que o Korvel precisa.",
  "main.pattern.migrations.ok":
    "As alterações na forma de guardar os dados são registradas passo a passo.",
  "main.pattern.migrations.fail":
    "As alterações na forma de guardar os dados não são registradas passo a passo.",
  "main.pattern.migrations.failOtherWay":
    "As alterações na forma de guardar os dados não são registradas do jeito que o Korvel precisa.",
  "main.pattern.migrateCommand.ok": "O app tem um comando que aplica essas alterações registradas.",
  "main.pattern.migrateCommand.fail":
    "O app não tem um comando único que aplique essas alterações registradas.",
  "main.pattern.migrateCommand.failOtherWay":
    "O app não aplica as alterações registradas do jeito que o Korvel precisa.",
  "main.pattern.postgres.ok": "O app consegue usar o armazenamento que o Dev e o Live oferecem.",
  "main.pattern.postgres.fail":
    "O app ainda não consegue usar o armazenamento que o Dev e o Live oferecem.",
  "main.diff.notMadeOfWords": "Este arquivo não contém texto, então não há nada para mostrar.",
  "main.diff.thereWasMore": "Este arquivo tem mais do que o Korvel mostra aqui.",
  "main.keeping.notOnASafeCopy":
    "O Korvel não conseguiu descobrir qual cópia do seu trabalho é esta, por isso não guardou nada.",
  "main.keeping.nothingToKeep":
    "Não há nada para guardar: nada mudou desde o último ponto que você guardou.",
  "main.keeping.nameAlreadyUsed": "Já existe uma cópia do seu trabalho com esse nome.",
  "main.keeping.notAName":
    "O nome de uma cópia do seu trabalho só pode ter letras minúsculas sem acento, números e hifens.",
  "main.keeping.noSuchCopy": "Não existe uma cópia do seu trabalho com esse nome.",
  "main.keeping.alreadyInThatCopy": "Você já está trabalhando nessa cópia do seu trabalho.",
  "main.keeping.repositoryInTheWay":
    "Isso colocaria arquivos no lugar de uma pasta que tem um histórico próprio: {names}. Primeiro renomeie-a ou tire-a desta pasta.",
  "main.keeping.changedInTheWay":
    "Isso substituiria trabalho que não está em nenhuma versão: {files}. Primeiro salve-o ou desfaça-o.",
  "main.keeping.ignoredInTheWay":
    "Isso substituiria um arquivo que não está em nenhuma versão: {files}. Primeiro renomeie-o ou tire-o desta pasta.",
  "main.checkpoints.unsafeFolder":
    "O Korvel não consegue guardar pontos de restauração desta pasta com segurança.",
  "main.checkpoints.couldNotCheck":
    "O Korvel não conseguiu verificar se há alterações nesta pasta.",
  "main.checkpoints.couldNotList":
    "O Korvel não conseguiu ler os pontos de restauração desta pasta.",
  "main.checkpoints.couldNotCreate":
    "O Korvel não conseguiu salvar um ponto de restauração desta pasta.",
  "main.checkpoints.couldNotPreview": "O Korvel não conseguiu descobrir o que mudaria ao voltar.",
  "main.checkpoints.restoreNothingChanged": "O Korvel não conseguiu voltar. Nada foi alterado.",
  "main.checkpoints.restoreHalfway":
    "O Korvel não conseguiu voltar até o fim. Um ponto de restauração de como tudo estava logo antes foi guardado.",
  "main.checkpoints.nothingToRename": "Não há nada para renomear: este branch não se chama master.",
  "main.checkpoints.notInThisLine": "Essa versão não está no branch em que você está trabalhando.",
  "main.checkpoints.alreadyLooksLikeThat": "Seu trabalho já está exatamente como nessa versão.",
  "main.checkpoints.couldNotReadCopies":
    "O Korvel não conseguiu ler as cópias do seu trabalho nesta pasta.",
  "main.checkpoints.couldNotMakeCopy":
    "O Korvel não conseguiu criar uma cópia do seu trabalho para fazer testes.",
  "main.checkpoints.couldNotMove": "O Korvel não conseguiu levar seu trabalho para essa cópia.",
  "main.checkpoints.couldNotKeep": "O Korvel não conseguiu guardar este ponto.",
  "main.checkpoints.couldNotReadVersions": "O Korvel não conseguiu ler as versões desta pasta.",
  "main.checkpoints.noSuchVersion": "Essa versão não existe.",
  "main.checkpoints.couldNotGoBack": "O Korvel não conseguiu voltar a essa versão.",
  "main.checkpoints.couldNotStopTracking":
    "O Korvel não conseguiu tirar essas pastas do histórico.",
  "main.checkpoints.couldNotRename": "O Korvel não conseguiu renomear este branch para main.",
  "main.checkpoints.couldNotKeepSave":
    "O Korvel não conseguiu guardar este ponto de restauração como um ponto seu.",
  "main.checkpoints.couldNotSeeChanges":
    "O Korvel não conseguiu descobrir o que mudou nesta pasta.",
  "main.checkpoints.couldNotSeeVersionChanges":
    "O Korvel não conseguiu descobrir o que mudou nesta versão.",
  "main.checkpoints.mergeInProgress":
    "Há uma mesclagem em andamento. Resolva ou cancele em “Versões” antes de salvar.",
  "main.checkpoints.renameHasRemote":
    "Esta pasta está ligada a outra cópia na internet, cujo branch também se chama master. Renomeie lá primeiro e depois aqui.",
  "main.team.teammateDataFile":
    "As versões de alguém da equipe incluem um arquivo de dados local ({files}). O Korvel não vai trazê-lo, porque ele substituiria os dados deste computador. Peça à pessoa para parar de salvá-lo e depois clique em “Sincronizar” de novo.",
  "main.team.sentVersionsHoldData":
    "Algumas versões salvas incluem um arquivo de dados local ({files}). O Korvel não vai enviá-las ao GitHub. Pergunte ao seu assistente como tirar esse arquivo dessas versões.",
  "main.team.offline": "Não foi possível acessar o GitHub. Seu trabalho está seguro neste Mac.",
  "main.team.offline.win": "Não foi possível acessar o GitHub. Seu trabalho está seguro neste PC.",
  "main.team.offline.linux":
    "Não foi possível acessar o GitHub. Seu trabalho está seguro neste computador.",
  "main.team.auth": "Conecte o GitHub de novo.",
  "main.team.noAccess":
    "Sua conta do GitHub não tem acesso a este app no GitHub. Peça ao proprietário do app para adicionar você.",
  "main.team.moved":
    "O GitHub não mantém mais este app no endereço cadastrado. Peça ao seu assistente para colocar o novo.",
  "main.team.unsafeSettings":
    "O Korvel não consegue sincronizar este app com segurança: as configurações dele pedem ao Git para executar algo ou mudar a forma de se conectar.",
  "main.team.onlyGithub": "O Korvel só envia para o GitHub.",
  "main.team.noMergeGoingOn": "Não há mesclagem para concluir.",
  "main.team.saveBeforeMerging": "Salve suas alterações antes de trazer outros trabalhos.",
  "main.team.overwrittenByMerge":
    "Esta mesclagem substituiria um arquivo que você alterou: {files}. Primeiro salve ou desfaça essa alteração.",
  "main.team.badBranchName": "“{name}” não pode ser usado como nome de branch.",
  "main.team.noBranchHere": "Ainda não existe um branch chamado “{name}” neste Mac.",
  "main.team.noBranchHere.win": "Ainda não existe um branch chamado “{name}” neste PC.",
  "main.team.noBranchHere.linux": "Ainda não existe um branch chamado “{name}” neste computador.",
  "main.team.noBranchOnGithub": "Ainda não existe um branch chamado “{name}” no GitHub.",
  "main.team.badGithubAddress": "Esse endereço do GitHub não pode ser usado.",
  "main.team.alreadyHasAddress": "Este app já tem um endereço no GitHub.",
  "main.team.branchExists": "Já existe um branch chamado “{name}”.",
  "main.team.saveBeforeSwitching": "Salve suas alterações antes de mudar de branch.",
  "main.team.folderExists": "Já existe uma pasta com esse nome lá.",
  "main.team.mergeAlreadyGoing":
    "Já há uma mesclagem em andamento. Conclua ou cancele essa mesclagem primeiro.",
  "main.team.stillInConflict": "Alguns arquivos ainda estão marcados como em conflito: {files}",
  "main.team.markersStill": "Ainda há marcadores de conflito em: {files}",
  "main.team.finishTheMergeFirst":
    "Há uma mesclagem em andamento. Conclua ou cancele essa mesclagem primeiro.",
  "main.team.notOnGithubYet": "Este app ainda não está no GitHub.",
  "main.team.alreadyOnGithub": "Este app já está ligado a um endereço na internet.",
  "main.team.connectGithubFirst": "Conecte o GitHub primeiro.",
  "main.team.startVersionsFirst":
    "Salve uma primeira versão deste app antes de colocá-lo no GitHub.",
  "main.team.notFromTheSharedBranch":
    "Um pull request é criado a partir de um branch, não de {main}. Primeiro crie um novo branch.",
  "main.team.nothingNewOnBranch":
    "Ainda não há nada de novo neste branch. Primeiro mude alguma coisa.",
  "main.team.noOpenPullRequest": "Este branch não tem nenhum pull request aberto.",
  "main.team.githubDidNotTakeIt": "O GitHub não aceitou as versões deste app. Tente de novo.",
  "main.team.notAGithubName": "Esse nome não pode ser usado no GitHub.",
  "main.team.onlyOnABranch": "O Korvel só consegue sincronizar quando você está em um branch.",
  "main.team.githubRulesSayNotYet": "As regras do GitHub para este app ainda não permitem mesclar.",
  "main.team.mainTakesOnlyPullRequests":
    "O GitHub só aceita alterações em {main} por meio de um pull request.",
  "main.team.syncBeforeMerging":
    "Sincronize primeiro, para que o GitHub tenha suas últimas versões, e depois mescle.",
  "main.team.changedSinceReviewed":
    "Este branch mudou no GitHub desde a revisão. Sincronize para trazer as alterações e depois mescle.",
  "main.team.gitDidNotFinish": "O Korvel não conseguiu concluir isso. Tente de novo daqui a pouco.",
  "main.team.chooseFolder": "Escolha uma pasta deste Mac para colocar o app.",
  "main.team.chooseFolder.win": "Escolha uma pasta deste PC para colocar o app.",
  "main.team.chooseFolder.linux": "Escolha uma pasta deste computador para colocar o app.",
  "main.team.githubDidNotMerge": "O GitHub não fez a mesclagem.",
  "main.team.mergedSyncToBringIn":
    "Mesclado em {main} no GitHub. Sincronize {main} para trazer as alterações.",
  "main.team.mergedInto": "Mesclado em {main}.",
  "main.team.mergedOnGithubThen": "Mesclado em {main} no GitHub. {then}",
  "main.team.syncToBringIn": "Sincronize {main} para trazer as alterações.",
  "main.team.teammateSending":
    "Alguém da equipe está enviando ao mesmo tempo. Clique em “Sincronizar” de novo.",
  "main.team.syncStopped": "A sincronização parou. Tente de novo daqui a pouco.",
  "main.team.unknownProblem":
    "O Korvel não conseguiu consultar o GitHub agora. Seu trabalho está seguro neste Mac.",
  "main.team.unknownProblem.win":
    "O Korvel não conseguiu consultar o GitHub agora. Seu trabalho está seguro neste PC.",
  "main.team.unknownProblem.linux":
    "O Korvel não conseguiu consultar o GitHub agora. Seu trabalho está seguro neste computador.",
  "main.team.aTeammate": "alguém da equipe",
  "main.team.yourOtherCopy": "outra cópia do seu trabalho",
  "main.team.pr.conflicts": "Há um conflito com o main. Sincronize com o main para resolver.",
  "main.team.pr.needsApproval":
    "O GitHub precisa de uma aprovação antes da mesclagem. Essa é uma regra que sua equipe definiu no GitHub.",
  "main.team.pr.waiting":
    "O GitHub está esperando algo antes da mesclagem (uma verificação ou outra aprovação).",
  "main.team.pr.behind":
    "O main avançou desde que este pull request foi criado. Sincronize com o main e depois mescle.",
  "main.provider.hint.401":
    "O Korvel não está mais conectado ao {label}. Conecte de novo em “Ajustes”.",
  "main.provider.hint.403": "Este token do {label} não tem permissão para ler isso.",
  "main.provider.hint.404": "Esse item do {label} não existe mais. Talvez tenha sido apagado.",
  "main.provider.hint.429": "O {label} recebeu pedidos demais. Espere um minuto e tente de novo.",
  "main.provider.hint.5xx":
    "O {label} está com problemas agora. A falha é do lado deles, não do seu.",
  "main.provider.hint.2xx":
    "O {label} respondeu de um jeito que o Korvel não esperava. Isso costuma ser passageiro.",
  "main.provider.hint.other":
    "O {label} não conseguiu atender a esse pedido. Se isso continuar acontecendo, conecte o {label} de novo em “Ajustes”.",
  "main.provider.hintWithTheirWords": "{hint} O {label} disse: {said}",
  "main.provider.unreachable":
    "Não foi possível acessar o {label}. Verifique sua conexão com a internet e tente de novo.",
  "main.provider.unreadable":
    "O {label} enviou algo inesperado. Se você estiver no Wi-Fi de um hotel ou em uma rede pública, uma página de login pode estar interceptando a conexão.",
  "main.provider.railwayUnreadable":
    "O Railway enviou algo que o Korvel não conseguiu ler como JSON.",
  "main.provider.connectFirst":
    "Conecte o {label} primeiro — abra “Ajustes” e adicione seu token de acesso.",
  "main.github.signInCancelled": "O login no GitHub foi cancelado. Nada foi conectado.",
  "main.github.codeExpired":
    "O código do GitHub expirou antes de ser aprovado. Comece de novo para receber outro.",
  "main.github.signInMisconfigured":
    "O GitHub não conseguiu concluir o login ({error}). Em geral, isso é um problema na configuração do Korvel, e não algo que você fez.",
  "main.github.signInTimedOut":
    "O tempo para aprovar o login no GitHub acabou. Comece de novo para receber outro código.",
  "main.github.signInNotWaiting":
    "Esse login no GitHub não está mais aguardando aprovação. Comece de novo para receber outro código.",
  "main.railway.connectFirst":
    "Conecte o Railway primeiro — cole uma chave de conta ou de workspace criada em railway.com/account/tokens.",
  "main.railway.keyRefused":
    "O Railway não aceitou essa chave. Confira se você copiou a chave inteira e se ela não foi cancelada nem expirou.",
  "main.railway.keyRefusedSaid": "O Railway não aceitou essa chave. O Railway disse: {said}",
  "main.railway.incompleteSignIn": "O Railway não forneceu todos os dados de login deste ambiente.",
  "main.setup.projectUnchecked":
    "Da última vez, o Korvel criou um projeto no Railway para este app e agora não conseguiu verificar se ele ainda está lá. Por isso parou, para não correr o risco de criar um segundo. Tente de novo daqui a pouco.",
  "main.setup.projectNotWrittenDown":
    "O Korvel criou o projeto no Railway, mas não conseguiu registrá-lo. Por isso parou, para não correr o risco de criar um segundo. {detail}",
  "main.setup.accountUnreadable":
    "O Korvel não conseguiu ler o que o Railway disse sobre sua conta.",
  "main.setup.patternUnchecked":
    "O Korvel não conseguiu verificar se este app segue o padrão Korvel, por isso não configurou nada. {detail}",
  "main.setup.patternNotFollowed":
    "Este app não segue mais o padrão Korvel, por isso o Korvel não configurou nada. O Dev e o Live precisam primeiro do padrão Korvel.",
  "main.setup.environmentsMissing":
    "O Railway não informou os dois ambientes que o Korvel acabou de criar (“production” e “dev”).",
  "main.setup.liveAddressUnreadable":
    "O Korvel não conseguiu ler o que o Railway disse sobre o endereço do Live.",
  "main.setup.devAddressUnreadable":
    "O Korvel não conseguiu ler o que o Railway disse sobre o endereço do Dev.",
  "main.setup.managerMissing":
    "O Korvel não encontrou o {manager} neste computador para instalar o que falta.",
  "main.setup.couldNotInstall": "O Korvel não conseguiu fazer a instalação.",
  "main.share.cannotHere": "O Korvel ainda não consegue configurar isto neste computador.",
  "main.share.couldNotGetIt": "O Korvel não conseguiu baixar o necessário para isto.",
  "main.share.stoppedBySignal": "foi interrompido ({signal})",
  "main.share.stoppedWithCode": "parou ({code})",
  "main.share.stoppedNoAnswer": "parou (sem resposta)",
  "main.share.notTheFile":
    "O que chegou não era o arquivo que o Korvel esperava, por isso foi descartado.",
  "main.share.notSomewhereToAsk": "O Korvel não baixa nada desse endereço.",
  "main.share.offline": "O Korvel não conseguiu acessar a internet agora.",
  "main.share.answeredWith": "O Korvel pediu o arquivo e recebeu a resposta {status}.",
  "main.share.webPage": "Em vez do arquivo, a resposta foi uma página da web.",
  "main.share.unsafePath":
    "O que chegou tentou gravar em um lugar não permitido, por isso o Korvel o descartou.",
  "main.share.unreadable": "Não foi possível ler o que chegou, por isso o Korvel o descartou.",
  "main.share.partway": "O que chegou parou no meio do caminho.",
  "main.share.notWhatExpected": "O que chegou não continha o que o Korvel esperava.",
  "main.iac.throughALink":
    "O Korvel não gravou a configuração do Railway deste app: a pasta .railway, ou um arquivo dentro dela, aponta para outro lugar deste computador. Peça ao seu assistente para trocá-la por uma pasta comum e tente de novo.",
  "main.live.noLiveInformation": "Este app não tem informações no Live para o Korvel abrir.",
  "main.place.noDatabase": "O Korvel não encontrou nenhum banco de dados neste ambiente.",
  "main.send.recordUnreadable":
    "O Korvel não consegue ler o registro do que foi enviado para o Dev e o Live. O próximo envio para o Dev começa um novo e mantém o antigo ao lado.",
  "main.send.linkFailed":
    "O Korvel não conseguiu colocar {name} na cópia que usa para enviar, por isso nada foi enviado. {detail}",
  "main.request.sendFix.version": ' (versão "{version}")',
  "main.request.sendFix.own":
    'O Korvel tentou enviar este app para o {place}{which} e não conseguiu preparar esta versão, por isso nada foi enviado. Esta falha é do próprio Korvel, não do app. O Korvel disse: "{said}". Não altere o app por causa disso. Investigue ({lookWith}) e depois me explique em palavras simples o que deu errado, o que eu posso fazer e se devo clicar em "Enviar para o {place}" de novo.',
  "main.request.sendFix.failed":
    'O Korvel tentou enviar este app para o {place}{which} e não deu certo. O Railway/Korvel disse: "{said}". Descubra o motivo e corrija neste projeto ({lookWith}). Depois me diga em palavras simples o que você corrigiu ou o que eu preciso fazer, e se devo clicar em "Enviar para o {place}" de novo.',
  "main.request.sendFix.lookWith":
    "use korvel pattern, korvel deployments e as skills {promoteSkill} e {patternSkill}; nunca mexa diretamente no Live",
});
