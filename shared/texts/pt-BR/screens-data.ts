/*
 * Supplies the Brazilian Portuguese wording for the screen that shows what an app stores and the
 * notes kept in its folder. It has the same shape as the pane texts: a function with no inputs
 * returns dotted keys mapped to plain strings or singular and plural pairs. The texts follow the
 * states a user can meet, from looking and finding nothing, through picking a table and a refused
 * change, to listing, searching and opening notes. Nothing here chooses between those states; the
 * code only provides a sentence for each. A last group reports what the assistant says about the
 * app.
 */
import type { en } from "../en/screens-data";
import type { TranslationOf } from "../entry";

/**
 * Each call builds a fresh object, so changing one result does not affect the next. The
 * empty-state titles mostly end in the same words as the "panes.local.target" keys, such as
 * noProject or inMemory, so a title and its longer explanation should keep telling the same story.
 * Similar texts make different claims and must stay distinct: the appNotes address text says
 * something answered there, while the published one says the address was not checked. Curly quotes
 * around {query} are ordinary characters inside the string, whereas a straight double quote would
 * end it. With a count of 3, the folder plural reads "3 notas".
 */
export const ptBR = (): TranslationOf<typeof en> => ({
  "screens-data.heading": "Seus dados",
  "screens-data.screen.what": "As informações que seu app guarda.",
  "screens-data.empty.looking.title": "Procurando o que seu app guarda",
  "screens-data.empty.looking.body": "O Korvel está verificando este projeto. Leva um momento.",
  "screens-data.empty.couldNotLook.title": "O Korvel não conseguiu verificar desta vez",
  "screens-data.empty.couldNotLook.body":
    "Não há nada de errado com seu app. O Korvel vai tentar de novo na próxima vez que você abrir esta tela.",
  "screens-data.empty.title.noProject": "O Korvel perdeu este projeto de vista",
  "screens-data.empty.title.folderUnavailable": "O Korvel não encontra a pasta deste projeto",
  "screens-data.empty.title.none": "Seu app ainda não guardou nada",
  "screens-data.empty.title.settingUnreadable":
    "O Korvel não conseguiu descobrir onde seu app guarda as informações",
  "screens-data.empty.title.unsupportedKind":
    "O Korvel não consegue ler o lugar onde seu app guarda as informações",
  "screens-data.empty.title.inMemory": "Seu app esquece tudo quando para",
  "screens-data.empty.title.outsideProject": "Seu app guarda as informações fora desta pasta",
  "screens-data.empty.title.sqlite": "Seu app guarda as informações em um arquivo aqui",
  "screens-data.empty.title.postgres": "Seu app guarda as informações neste computador",
  "screens-data.empty.setUp": "Configurar o Dev ou o Live",
  "screens-data.empty.elsewhere":
    "Se seu app guarda as informações no Dev ou no Live, e não neste computador, configure um deles em “Na internet”, e ele vai aparecer aqui.",
  "screens-data.empty.ownStore":
    "O Korvel não cria um lugar para guardar informações. Seu app faz isso sozinho, na primeira vez que roda.",
  "screens-data.source.sqlite": "Guardado em um arquivo dentro da pasta do seu app",
  "screens-data.source.postgres": "Guardado neste computador",
  "screens-data.source.unknown": "Guardado onde seu app decidir",
  "screens-data.source.local": "Neste computador",
  "screens-data.switch.label": "De onde são as informações",
  "screens-data.picked.loading": "Lendo o que seu app guardou…",
  "screens-data.picked.unavailable": "Não há nada para ver até o Korvel conseguir ler isto.",
  "screens-data.picked.noTables": "Seu app ainda não criou nenhum lugar para guardar informações.",
  "screens-data.picked.pick": "Escolha uma tabela para ver o que há nela.",
  "screens-data.list.name": "O que seu app guarda",
  "screens-data.list.advanced": "Avançado",
  "screens-data.list.advancedUnder": "Escreva sua própria instrução",
  "screens-data.list.resize": "Alargar ou estreitar a lista de tabelas",
  "screens-data.list.reading": "Lendo…",
  "screens-data.live.checking": "Verificando o Live…",
  "screens-data.live.open": "Abrir o Live",
  "screens-data.live.keepOpen": "Manter aberto por mais tempo",
  "screens-data.live.closeNow": "Fechar agora",
  "screens-data.rows.refresh": "Atualizar",
  "screens-data.rows.refreshing": "Atualizando…",
  "screens-data.rows.bigOne": "Uma tabela grande pode levar um momento.",
  "screens-data.rows.noMatch": "Nenhuma linha corresponde a estes filtros.",
  "screens-data.rows.loadingMore": "Carregando mais…",
  "screens-data.change.noKey":
    "Esta tabela não tem chave, então o Korvel não sabe qual linha alterar.",
  "screens-data.change.rowGone":
    "Essa linha não está mais lá — foi alterada ou removida. Atualize para ver a tabela como está agora.",
  "screens-data.change.unknownColumn":
    "Esta tabela não tem mais essa coluna. Atualize para ver como ela está agora.",
  "screens-data.change.refused": "O lugar onde seu app guarda os dados não aceitou esse valor.",
  "screens-data.notes.heading": "Notas",
  "screens-data.notes.what": "As notas da sua pasta, as suas e as do seu assistente.",
  "screens-data.notes.resize": "Alargar ou estreitar a lista de notas",
  "screens-data.notes.search": "Buscar nas suas notas",
  "screens-data.notes.matches": "Notas encontradas",
  "screens-data.notes.tree": "Suas notas",
  "screens-data.notes.list.loading": "Verificando sua pasta…",
  "screens-data.notes.list.failed": "O Korvel não conseguiu verificar sua pasta.",
  "screens-data.notes.list.empty": "Seu assistente ainda não escreveu nenhuma nota aqui.",
  "screens-data.notes.list.truncated":
    "Há mais notas nesta pasta do que o Korvel lista de uma vez, por isso só as primeiras aparecem.",
  "screens-data.notes.search.loading": "Procurando no texto das suas notas…",
  "screens-data.notes.search.failed": "O Korvel não conseguiu procurar nas suas notas.",
  "screens-data.notes.search.none": "Nenhuma nota tem “{query}” no nome nem no texto.",
  "screens-data.notes.search.notEverything":
    "O Korvel não conseguiu verificar todas as notas, então pode haver alguma que ele não alcançou.",
  "screens-data.notes.search.partial":
    "O Korvel não chegou a abrir todas as notas daqui, então pode haver outras que correspondem.",
  "screens-data.notes.match.both": "Encontrado também no texto desta nota",
  "screens-data.notes.match.contents": "Encontrado no texto desta nota",
  "screens-data.notes.link.noNote":
    "O Korvel não encontrou essa nota na sua pasta — seu assistente pode tê-la renomeado ou removido.",
  "screens-data.notes.link.couldNotCheck":
    "O Korvel não conseguiu verificar se essa nota ainda está lá.",
  "screens-data.notes.folderCount": { one: "{count} nota", other: "{count} notas" },
  "screens-data.notes.open.none": "Escolha uma nota à esquerda para ler.",
  "screens-data.notes.open.loading": "Abrindo esta nota…",
  "screens-data.notes.open.failed": "O Korvel não conseguiu abrir esta nota.",
  "screens-data.notes.open.missing":
    "Esta nota não está mais lá. Talvez tenha acabado de ser renomeada ou removida.",
  "screens-data.notes.open.unreadable": "O Korvel não conseguiu abrir esta nota com segurança.",
  "screens-data.notes.open.tooLarge":
    "Esta nota é grande demais para o Korvel abrir aqui ({size}).",
  "screens-data.notes.open.split": "Peça ao seu assistente para dividi-la em notas menores.",
  "screens-data.size.bytes": { one: "{count} byte", other: "{count} bytes" },
  "screens-data.appNotes.unreadable":
    "O Korvel não conseguiu ler a nota que seu assistente mantém sobre este app, por isso nada dela está sendo mostrado.",
  "screens-data.appNotes.purpose": "Seu assistente diz que este app serve para: {purpose}",
  "screens-data.appNotes.address":
    "Seu assistente diz que seu app está em {address}. O Korvel consultou esse endereço e algo respondeu, mas não sabe dizer se é o seu app.",
  "screens-data.appNotes.published":
    "Seu assistente diz que seu app já está na internet em {address}. O Korvel não verificou esse endereço.",
  "screens-data.appNotes.table": "Seu assistente diz: {holds}",
});
