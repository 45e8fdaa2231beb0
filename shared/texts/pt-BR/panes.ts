/*
 * Supplies the Brazilian Portuguese wording for panes that show a running app, its stored data,
 * table rows, filters and Git history. The code holds text and no logic: one function returns a
 * flat object whose dotted keys map to a sentence, a fragment, or a pair of singular and plural
 * forms. Names in braces are slots for values that are not known here, such as an exit code or a
 * file name. Some entries are pieces meant to sit inside others, so wording and punctuation have
 * to agree across keys. Both imports are type-only and vanish when compiled, so they load no
 * English text at run time.
 */
import type { en } from "../en/panes";
import type { TranslationOf } from "../entry";

/**
 * The return type is derived from the English table, so the compiler checks this object against
 * it; keys stay untranslated. Brace names must also survive exactly: row counts use {n}, while
 * most other plurals use {count}. Fragments stay lower-case without a full stop because they land
 * mid-sentence: column "idade", condition "é maior que" and value "30" make "idade é maior que 30"
 * through the chipValue pattern. Entries starting with {sentence} or {failure} add more text after
 * it, so the inserted text needs its own full stop. The "Others" singulars spell out the digit 1,
 * so they are true only for exactly one further file.
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "panes.run.title": "Seu app",
  "panes.run.runningAddress": "Seu app está rodando neste computador. Abra para ver.",
  "panes.run.starting":
    "Iniciando… O Korvel está esperando seu app dizer que está pronto. O painel ao lado mostra o que ele está fazendo.",
  "panes.run.runningNoAddress":
    "Seu app está rodando, mas não informou um endereço que o Korvel reconheça, então o Korvel não sabe dizer onde vê-lo. O painel ao lado mostra tudo o que ele escreveu.",
  "panes.run.stopped": "Você parou seu app. Ele não está mais rodando neste computador.",
  "panes.run.finished":
    "Seu app terminou sozinho e não está mais rodando. Algumas formas de iniciar um app fazem uma tarefa e param — se você esperava que ele continuasse, o painel ao lado mostra o que ele escreveu.",
  "panes.run.neverStarted":
    "Seu app parou assim que iniciou, então não chegou a rodar de verdade. O painel ao lado mostra o que ele escreveu antes de parar — é lá que está o motivo.",
  "panes.run.crashed":
    "Seu app parou sozinho com um erro (código {code}). O painel ao lado mostra o que ele escreveu antes disso.",
  "panes.run.checkFailed":
    "O Korvel não conseguiu ver como este projeto inicia. Não há nada de errado com seu app — o Korvel só não conseguiu ler o projeto desta vez.",
  "panes.run.cannotStartYet":
    "Este app ainda não diz como iniciar na porta que o Korvel indica. O passo “Seguir o padrão Korvel” mostra o que falta.",
  "panes.run.needsPackages":
    "Os pacotes deste app ainda não estão configurados neste computador. “Configurar para mim”, em “Configurar este computador”, resolve isso; depois o app pode iniciar.",
  "panes.run.checking": "Verificando como este projeto inicia…",
  "panes.run.noProject":
    "O Korvel não tem mais registro deste projeto, então não há nada para iniciar aqui.",
  "panes.run.noFolder":
    "O Korvel não encontra mais a pasta deste projeto, então não há nada para iniciar. Talvez ela tenha sido movida, renomeada ou apagada.",
  "panes.run.noPackageFile":
    "Ainda não há um app nesta pasta. Um app tem um arquivo chamado package.json que diz como iniciá-lo, e esta pasta não tem esse arquivo. Peça ao seu assistente de IA para criar algo aqui, e o app vai aparecer.",
  "panes.run.packageFileUnreadable":
    "Esta pasta tem um package.json, mas o Korvel não conseguiu entendê-lo — algo nele não é válido. O Korvel não vai adivinhar como iniciar seu app.",
  "panes.run.noScripts":
    "Este projeto tem um package.json, mas ele não traz nenhuma forma de iniciar o app. O Korvel não vai inventar uma.",
  "panes.run.noRunnableScript":
    "Este projeto traz formas de iniciá-lo ({names}), mas nenhuma delas tem um nome que o Korvel aceite executar.",
  "panes.run.notStarted":
    "Seu app não está rodando neste computador. Inicie o app, e o Korvel mostra onde ele está.",
  "panes.local.named.both": "{database} em {host}",
  "panes.local.named.host": "o banco de dados em {host}",
  "panes.local.named.none": "o banco de dados que este projeto indica",
  "panes.local.kind.other": "um tipo que o Korvel não reconhece",
  "panes.local.target.noProject":
    "O Korvel não tem mais registro deste projeto, então não pode procurar onde ele guarda as informações.",
  "panes.local.target.folderUnavailable":
    "O Korvel não encontra mais a pasta deste projeto, então não pôde procurar onde ele guarda as informações. Talvez a pasta tenha sido movida, renomeada ou apagada.",
  "panes.local.target.none":
    "Seu app ainda não começou a guardar informações. Isso é normal — a maioria dos apps cria um lugar para elas na primeira vez que roda, e ele vai aparecer aqui quando o seu criar.",
  "panes.local.target.settingUnreadable":
    "Este projeto tem em {origin} o endereço de onde guarda as informações, mas o Korvel não conseguiu entender para onde ele aponta e não vai adivinhar.",
  "panes.local.target.unsupportedKind":
    "Este projeto guarda as informações em {kind}. O Korvel ainda não consegue ler isso; ele lê Postgres e SQLite. Encontrado em {origin}.",
  "panes.local.target.inMemory":
    "O lugar onde este projeto guarda as informações (indicado em {origin}) só existe enquanto o app está rodando e é descartado quando ele para, então não há nada para ver aqui.",
  "panes.local.target.outsideProject":
    "Este projeto guarda as informações fora da própria pasta. O Korvel só abre arquivos dentro da pasta que você adicionou, por isso não abriu este.",
  "panes.local.target.outsideProjectNamed":
    "Este projeto guarda as informações fora da própria pasta, em um lugar indicado em {origin}. O Korvel só abre arquivos dentro da pasta que você adicionou, por isso não abriu este.",
  "panes.local.target.sqliteFound":
    "Há nesta pasta um arquivo em que um app guarda informações ({file}). Nada no seu projeto o indica, então o Korvel está lendo o que encontrou.",
  "panes.local.target.sqliteFoundOthers": {
    one: "Há nesta pasta um arquivo em que um app guarda informações ({file}). Nada no seu projeto o indica, então o Korvel está lendo o que encontrou. Há mais 1 arquivo parecido aqui; o Korvel está lendo este.",
    other:
      "Há nesta pasta um arquivo em que um app guarda informações ({file}). Nada no seu projeto o indica, então o Korvel está lendo o que encontrou. Há mais {count} arquivos parecidos aqui; o Korvel está lendo este.",
  },
  "panes.local.target.sqliteNamed":
    "Seu app guarda as informações em um arquivo desta pasta ({file}), indicado em {origin}.",
  "panes.local.target.sqliteNamedOthers": {
    one: "Seu app guarda as informações em um arquivo desta pasta ({file}), indicado em {origin}. Há mais 1 arquivo parecido aqui; o Korvel está lendo este.",
    other:
      "Seu app guarda as informações em um arquivo desta pasta ({file}), indicado em {origin}. Há mais {count} arquivos parecidos aqui; o Korvel está lendo este.",
  },
  "panes.local.target.postgres":
    "Seu app guarda as informações neste computador, no Postgres — {where}. Encontrado em {origin}.",
  "panes.local.failure.nothingToOpen": "Não há nada aqui para o Korvel abrir.",
  "panes.local.failure.fileMissing":
    "O arquivo em que este projeto guarda as informações ({file}) não está lá. Talvez ainda não tenha sido criado ou tenha sido apagado.",
  "panes.local.failure.filePermissionDenied":
    "O Korvel não tem permissão para ler o arquivo desta pasta ({file}). Seu computador recusou o acesso.",
  "panes.local.failure.notADatabase":
    "O arquivo que este projeto indica ({file}) não é de um tipo que o Korvel saiba ler.",
  "panes.local.failure.journalNamesFile":
    "O Korvel não abriu {file}: o arquivo {journal}, ao lado dele, apagaria outro arquivo do seu computador. Remova {journal} antes de iniciar este app.",
  "panes.local.failure.serverUnreachable":
    "O lugar onde seu app guarda as informações não respondeu. Em geral, é porque não está rodando — muitas vezes, iniciar seu app o inicia também.",
  "panes.local.failure.serverUnreachableAt":
    "O lugar onde seu app guarda as informações não respondeu em {address}. Em geral, é porque não está rodando — muitas vezes, iniciar seu app o inicia também.",
  "panes.local.failure.signInRejected":
    "O lugar onde seu app guarda as informações recusou os dados de login salvos neste projeto.",
  "panes.local.failure.signInRejectedFor":
    "O lugar onde seu app guarda as informações recusou os dados de login salvos neste projeto para {database}.",
  "panes.local.failure.databaseMissing":
    "O banco de dados que este projeto indica ainda não existe nesse servidor.",
  "panes.local.failure.databaseMissingNamed":
    "O banco de dados que este projeto indica ({database}) ainda não existe nesse servidor.",
  "panes.local.failure.accountNotAllowed":
    "Esse servidor deixou o Korvel entrar, mas não o deixa ler. A conta salva neste projeto não tem permissão.",
  "panes.local.failure.accountNotAllowedNamed":
    "Esse servidor deixou o Korvel entrar, mas não o deixa ler {database}. A conta salva neste projeto não tem permissão.",
  "panes.local.failure.tableGone":
    "Essa tabela estava lá há pouco e agora não está mais. Seu app pode ter acabado de mudá-la.",
  "panes.local.failure.cannotOpen":
    "O Korvel não conseguiu abrir o lugar onde seu app guarda as informações e não sabe dizer por quê.",
  "panes.local.failure.queryFailed":
    "O Korvel não conseguiu ler isso no lugar onde seu app guarda as informações.",
  "panes.local.failure.valueNotTaken":
    "Isso não cabe em “{column}”, que recebe valores como {example}.",
  "panes.failure.unknownColumn":
    "O Korvel recebeu um pedido para ordenar isto por algo que esta tabela não tem.",
  "panes.local.failure.severalStatements":
    "Havia mais de uma instrução, e o Korvel executa uma por vez. Nada foi executado.",
  "panes.local.failure.nothingToRun": "Não havia nada para executar.",
  "panes.local.failure.statementTooLong":
    "O texto era mais longo do que o Korvel aceita. Nada foi executado.",
  "panes.detail.said": "{sentence} A resposta foi: {detail}",
  "panes.notAnswered": "O Korvel ainda não leu isto.",
  "panes.yourData.needsPattern": "Seus dados precisam do padrão Korvel",
  "panes.yourData.keepsNoData": "Este app não guarda dados.",
  "panes.place.failure.notSetUp": "Ninguém configurou isto ainda.",
  "panes.place.failure.cliMissing":
    "A ferramenta de linha de comando do Railway não está instalada neste computador, então o Korvel não conseguiu acessar isto.",
  "panes.place.failure.cliUnknown":
    "O Korvel não conseguiu saber se a ferramenta de linha de comando do Railway está instalada neste computador.",
  "panes.place.failure.cannotOpen":
    "O Korvel não conseguiu acessar isto agora e não sabe dizer por quê.",
  "panes.place.failure.livePrivate":
    "As informações do Live são privadas. Abra para ver — o Korvel fecha de novo quando você terminar.",
  "panes.place.failure.railwayRefused":
    "O Railway recusou a conexão do Korvel agora. A falha é do Railway — não há nada de errado com seu app nem com o que ele guarda.",
  "panes.place.failure.serverUnreachable":
    "Não houve resposta agora. Talvez ainda esteja iniciando — tente de novo daqui a pouco.",
  "panes.place.failure.signInRejected": "O login que o Railway gerou foi recusado.",
  "panes.place.failure.databaseMissing": "O que o Korvel esperava encontrar lá não está lá.",
  "panes.place.failure.accountNotAllowed": "O Korvel chegou lá, mas não tem permissão para ler.",
  "panes.place.failure.tableGone": "Essa tabela estava lá há pouco e agora não está mais.",
  "panes.place.failure.queryFailed": "O Korvel não conseguiu ler isso.",
  "panes.place.failure.nothingToOpen": "Seus dados precisam primeiro do padrão Korvel.",
  "panes.place.sourceNote": "Guardado no {place}, no Railway",
  "panes.live.opening.headline": "Abrindo o Live…",
  "panes.live.opening.detail": "Isso leva alguns segundos.",
  "panes.live.failed.headline": "O Korvel não conseguiu abrir o Live.",
  "panes.live.failed.detail": "{failure} Nada ficou aberto — tente de novo daqui a pouco.",
  "panes.live.couldNotOpen.headline": "O Korvel não conseguiu abrir o Live agora.",
  "panes.live.couldNotOpen.detail": "Nada ficou aberto. Tente de novo daqui a pouco.",
  "panes.live.closed.headline": "As informações do Live são privadas.",
  "panes.live.closed.detail": "Abra para ver — o Korvel fecha de novo quando você terminar.",
  "panes.live.open.headline": "O Live está aberto para a internet.",
  "panes.live.closingNow": "Está fechando agora.",
  "panes.live.closesIn": {
    one: "Fecha em {count} minuto, a menos que você continue usando.",
    other: "Fecha em {count} minutos, a menos que você continue usando.",
  },
  "panes.table.reading": "Lendo esta tabela…",
  "panes.table.failed": "O Korvel não conseguiu ler esta tabela agora.",
  "panes.table.isEmpty": "Esta tabela está vazia.",
  "panes.table.soFarFetching": {
    one: "{count} linha até agora, e o Korvel está lendo mais.",
    other: "{count} linhas até agora, e o Korvel está lendo mais.",
  },
  "panes.table.soFarMore": {
    one: "{count} linha até agora. Role para baixo para ver mais.",
    other: "{count} linhas até agora. Role para baixo para ver mais.",
  },
  "panes.table.total": { one: "{count} linha no total.", other: "{count} linhas no total." },
  "panes.table.nothingAdded": "Nada foi adicionado aqui ainda.",
  "panes.table.rangeMore": "Linhas {first}–{last}, e há mais.",
  "panes.table.rangeEnd": "Linhas {first}–{last}. Este é o fim.",
  "panes.table.pageEmpty": "Não há mais nada nesta página.",
  "panes.rows.count": { one: "{n} linha", other: "{n} linhas" },
  "panes.rows.noneMatch": "Nenhuma linha corresponde",
  "panes.rows.match": { one: "{n} linha corresponde", other: "{n} linhas correspondem" },
  "panes.filter.is": "é",
  "panes.filter.isNot": "não é",
  "panes.filter.isEmpty": "está vazio",
  "panes.filter.isNotEmpty": "não está vazio",
  "panes.filter.moreThan": "é maior que",
  "panes.filter.lessThan": "é menor que",
  "panes.filter.after": "é depois de",
  "panes.filter.before": "é antes de",
  "panes.filter.contains": "contém",
  "panes.filter.startsWith": "começa com",
  "panes.filter.chip": "{column} {condition}",
  "panes.filter.chipValue": "{column} {condition} {value}",
  "panes.sort.by": "Ordenar por {column}",
  "panes.sort.ascending": "Ordenado por {column}, de A a Z. Inverter",
  "panes.sort.descending": "Ordenado por {column}, de Z a A. Inverter",
  "panes.cell.yes": "Sim",
  "panes.cell.no": "Não",
  "panes.git.folderBelongsToAnotherAccount":
    "Esta pasta pertence a outra conta deste computador, então o Korvel não consegue ler o histórico do seu trabalho nela.",
  "panes.git.notARepo":
    "Esta pasta ainda não guarda um histórico do seu trabalho, então não há nada para mostrar aqui.",
  "panes.git.developerToolsMissing":
    "O Git está neste computador, mas ainda não funciona. No Mac, ele vem com um download gratuito da Apple chamado Command Line Tools, que ainda não está instalado.",
  "panes.git.unsafeFolder":
    "O Korvel não vai trabalhar com esta pasta por causa da forma como ela está configurada. Tentar de novo não vai mudar isso.",
  "panes.git.cannotRunGit":
    "O Korvel não conseguiu iniciar o Git aqui. Ou o Git não está instalado neste computador, ou esta pasta foi movida ou apagada.",
  "panes.git.unreadable": "O Korvel não conseguiu ler o histórico desta pasta agora.",
  "panes.git.clean": "Tudo está salvo no histórico.",
  "panes.git.conflicted": {
    one: "{count} arquivo tem alterações em conflito que precisam ser resolvidas antes de qualquer outra coisa.",
    other:
      "{count} arquivos têm alterações em conflito que precisam ser resolvidas antes de qualquer outra coisa.",
  },
  "panes.git.unsavedChanges": "Há alterações aqui que ainda não foram salvas no histórico.",
  "panes.git.changed": {
    one: "{count} arquivo alterado desde a última vez que você salvou.",
    other: "{count} arquivos alterados desde a última vez que você salvou.",
  },
});
