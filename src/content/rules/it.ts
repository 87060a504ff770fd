/*
 * Supplies the Italian rules glossary as one constant array, with no functions and no runtime
 * imports, since the single import is type-only and is erased on compile. An entry pairs an
 * English id with an Italian title and a text body, and a few add a cycle list or nested
 * sub-entries under rules. The text is lightweight markup: newlines, dash bullets, bold and italic
 * marks, bracketed symbol tokens such as [reaction], and links. Glossary links point at ids, not
 * titles, so entries form a web held together by matching strings, and nested ids are link targets
 * just like top-level ones.
 */
import type { RuleItem } from './types';

/**
 * Renaming an id means searching every text for its anchor, because links live inside strings that
 * the compiler does not check: Triggered_Abilities links to #Abilities_Triggered_Abilities, which
 * is nested under Ability. Step numbers are repeated too, so renumbering 2.2.1 in
 * Investigation_Phase or 3.2 in Enemy_Phase must also change the link labels in Action and Hunter.
 * Backtick texts keep their real line breaks, so indenting their continuation lines would put
 * spaces into the content. Typographic apostrophes let single-quoted texts go unescaped, whereas a
 * straight one would end the string. Sorting by id would lose the present order, which opens with
 * three precedence rules and closes with the appendices.
 */
const rules: RuleItem[] = [
  {
    id: 'The_Golden_Rules',
    title: 'La Regola d’Oro',
    text: 'Quando una carta contraddice le regole, segui la carta.\n- “Non può” è assoluto: nessun altro effetto lo aggira.',
  },
  {
    id: 'The_Grim_Rule',
    title: 'La Regola Nera',
    text: 'Se non trovi la risposta a un dubbio sulle regole, risolvilo nel modo peggiore per gli investigatori in quel momento e continua a giocare.\n<i>Esempio: nessuno sa dire se venga prima “perdi 1 risorsa” o “subisci 1 orrore”. Scegli l’ordine che fa più male.</i>',
  },
  {
    id: 'The_Silver_Rule',
    title: 'La Regola d’Argento',
    text: 'Quando una carta dello scenario contraddice una carta giocatore, segui la carta dello scenario.',
  },
  {
    id: 'Resign',
    title: 'Abbandonare',
    text: 'Un investigatore che usa una capacità <b>Abbandona.</b> lascia lo scenario senza essere sconfitto e non subisce traumi per questo.\n\nVedi anche alla voce: [“Eliminazione”](#Elimination).',
  },
  {
    id: 'Skill_Cards',
    title: 'Abilità - Carte',
    text: 'Le carte abilità non si giocano: si investono dalla mano in una prova di abilità.\n- Ogni icona corrispondente o jolly aggiunge 1 al valore di abilità.\n- Alla fine della prova vengono scartate (vedi alla voce [“Tempistica della Prova di Abilità”](#Skill_Test_Timing)).',
  },
  {
    id: 'Qualifiers',
    title: 'Aggettivi Qualificativi',
    text: 'Una parola che descrive un elenco vale per ogni elemento dell’elenco.\n<i>Esempio: “ogni nemico e supporto esaurito” indica i nemici esauriti e i supporti esauriti.</i>',
  },
  {
    id: 'At',
    title: '“Al”',
    text: 'Una capacità con “al…” un certo momento si risolve tra quelle con “quando…” e quelle con “dopo…” lo stesso momento.\n- Se ce ne sono diverse, l’investigatore capo le mette in ordine (vedi alla voce [“Priorità di Risoluzione Simultanea”](#Priority_of_Simultaneous_Resolution)).',
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'tcu', 'tde', 'eoe'],
    title: 'Allerta',
    text: 'Allerta è una parola chiave dei nemici. Quando un investigatore fallisce una prova di abilità per eludere un nemico pronto con allerta, quel nemico lo attacca dopo che i risultati della prova sono stati applicati.\n- Attacca anche se non è impegnato con lui.\n- Questo attacco non lo esaurisce.',
  },
  {
    id: 'Record_in_your_Campaign',
    title: '“Annota nel Diario della Campagna…”',
    text: 'Scrivi la frase indicata nel diario della campagna, sotto “Appunti della Campagna” se non è indicata un’altra sezione. Gli scenari successivi possono farvi riferimento.',
  },
  {
    id: 'Remember_that',
    title: '“Annota Mentalmente Che…”',
    text: 'Ciò che devi ricordare vale solo per lo scenario in corso e non va scritto nel diario della campagna.',
  },
  {
    id: 'Cancel',
    title: 'Annullare',
    text: 'Un effetto annullato non si risolve.\n- I costi già pagati restano pagati (vedi alla voce [“Costi”](#Costs)).',
  },
  {
    id: 'Threat_Area',
    title: 'Area di Minaccia',
    text: 'L’area di minaccia di un investigatore contiene i nemici impegnati con lui e le altre carte che un effetto vi colloca.\n- Queste carte si trovano nel suo luogo e si muovono con lui.',
  },
  {
    id: 'Attach_To',
    title: 'Assegnare A',
    text: 'Quando assegni una carta a un’altra, mettila in parte sotto di essa. Restano insieme finché una delle due non esce dal gioco.\n- Le parole dopo “assegna a” si verificano solo al momento dell’assegnazione.\n- Quando la carta sopra esce dal gioco, scarta ciò che le è assegnato.\n- Le due carte si esauriscono e si ripristinano separatamente.',
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Controllo delle Carte Assegnate',
        text: 'Mantieni il controllo delle tue carte assegnate a qualcosa che non controlli.\n<i>Esempio: solo tu puoi usare la capacità [reaction] di un tuo evento assegnato a un luogo.</i>',
      },
      {
        id: 'Moving_Attachments',
        title: 'Spostare le Carte Assegnate',
        text: 'Una carta che passa da una carta a un’altra resta in gioco e conserva i suoi segnalini.\n- Se non può essere assegnata alla nuova carta, resta dov’è.',
      },
    ],
  },
  {
    id: 'Attacker_Attacked',
    title: 'Attaccante/Attaccato',
    text: 'L’attaccante è il nemico o l’investigatore che compie un attacco; l’attaccato è chi lo riceve.',
  },
  {
    id: 'Attack_of_Opportunity',
    title: 'Attacco di Opportunità',
    text: 'Quando effettui un’azione mentre dei nemici pronti sono impegnati con te, ognuno di essi ti attacca, a meno che l’azione non sia *Combatti*, *Eludi*, *Negozia* o *Abbandona*.\n- Gli attacchi arrivano dopo che hai pagato l’azione e prima del suo effetto.\n- Non esauriscono i nemici.',
  },
  {
    id: 'Activate_Action',
    title: 'Attivare',
    text: 'Usa una capacità [action]. Può trovarsi su:\n- una carta che controlli\n- una carta nella tua area di minaccia\n- il tuo luogo, o una carta incontro nel tuo luogo\n- il capitolo o la trama attuale\nSpendi un’azione per ogni [action] che la precede: [action][action] ne costa 2.',
  },
  {
    id: 'Action',
    title: 'Azione',
    text: 'Nel tuo turno puoi effettuare fino a **3** azioni, in qualsiasi ordine, anche la stessa più volte.\n- L’elenco delle azioni è al passo [“2.2.1”](#Investigation_Phase) della Fase degli Investigatori.\n- Termina un’azione prima di iniziare la successiva.\n- Le azioni non usate vanno perse alla fine del turno.',
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '“Solo Come Tua Prima Azione”',
        text: 'Puoi effettuare un’azione del genere solo se non ne hai effettuate altre in questo turno. Capacità e carte che non costano azioni possono precederla.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: '“Effettuare un’Azione” ed “Eseguire un’Azione”',
        text: 'Effettuare un’azione significa spendere per essa una delle tue azioni. Eseguirla significa compiere ciò che fa, comunque sia pagata.\n- Un evento che ti fa muovere “senza spendere un’azione” ti fa eseguire un movimento, ma non effettuarlo.',
      },
    ],
  },
  {
    id: 'Target',
    title: 'Bersaglio',
    text: 'Il bersaglio di un effetto è la carta o l’investigatore che l’effetto ti fa scegliere.\n- Senza un bersaglio valido, non puoi avviare la capacità.',
  },
  {
    id: 'Hunter',
    title: 'Cacciatore',
    text: 'Al passo [“3.2”](#Enemy_Phase) della fase dei nemici, un nemico con cacciatore pronto e non impegnato si muove di un luogo verso l’investigatore più vicino.\n- Se più investigatori sono ugualmente vicini, decide la sua preda (vedi alla voce [“Preda”](#Prey)).',
  },
  {
    id: 'Ability',
    title: 'Capacità',
    text: 'Una capacità è qualsiasi testo di una carta che influisce sul gioco, tranne il testo di ambientazione.\n- Le capacità funzionano solo mentre la loro carta è in gioco, salvo indicazione contraria.\n- Prima paga il costo, poi risolvi ciò che segue.\n\nVedi anche alle voci: [“Costi”](#Costs), [“Effetti”](#Effects), [“Aggettivi Qualificativi”](#Qualifiers), [“Testo Autoreferenziale”](#Self_Referential_Text).',
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Capacità Costante',
        text: 'Una capacità costante non è preceduta da simboli né da parole in grassetto. Si applica sempre, finché la sua carta è in gioco e la sua condizione è vera.\n- Non viene innescata, e nessuno può scegliere di ignorarla.\n- Più capacità costanti si sommano.',
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Capacità Obbligata',
        text: 'Una capacità che inizia con <b>Obbligo</b> deve essere risolta ogni volta che arriva il suo momento.\n- Nello stesso momento, precede ogni capacità [reaction].\n- Se ce ne sono diverse, l’investigatore capo le mette in ordine (vedi alla voce [“Priorità di Risoluzione Simultanea”](#Priority_of_Simultaneous_Resolution)).',
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Capacità di Rivelazione',
        text: 'Risolvi una capacità che inizia con <b>Rivelazione</b> appena un investigatore ne pesca la carta, prima di ogni altra cosa (vedi alla voce [“Rivelazione”](#Revelation)).',
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Capacità Innescata',
        text: 'Una capacità innescata inizia con un simbolo. Scegli tu se usarla.\n- [free] si usa in qualsiasi finestra dei giocatori (vedi alla voce [“Appendice II”](#Appendix_II_Timing_and_Gameplay)).\n- [reaction] si usa quando si verifica la sua condizione, una volta per ogni occasione.\n- [action] si usa nel tuo turno (vedi alla voce [“Attivare”](#Activate_Action)).\nPuoi usare una capacità solo se puoi pagarne l’intero costo e il suo effetto può cambiare qualcosa. Anche la parola “può” lascia una scelta (vedi alla voce [“Può”](#May)).',
      },
      {
        id: 'Abilities_Keywords',
        title: 'Parole Chiave',
        text: 'Una parola chiave sta per una regola più lunga (vedi alla voce [“Parole Chiave”](#Keywords)).\n- Averla due volte non cambia nulla.',
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Istruzioni di Generazione e di Preda',
        text: 'Si trovano sui nemici.\n- L’istruzione di generazione dice dove il nemico entra in gioco (vedi alla voce [“Generazione”](#Spawn)).\n- L’istruzione di preda dice chi caccia e impegna, se può scegliere (vedi alla voce [“Preda”](#Prey)).',
      },
      {
        id: 'Action_Designators',
        title: 'Indicatori di Azione',
        text: 'Una parola in grassetto dopo il simbolo, come <b>Combatti</b>, <b>Eludi</b> o <b>Indaga</b>, rende la capacità anche un’azione di quel tipo.\n- Esegui quell’azione, modificata come dice la capacità.\n- Si applica tutto ciò che aiuta od ostacola quel tipo di azione.',
      },
    ],
  },
  {
    id: 'Constant_Abilities',
    title: 'Capacità Costante',
    text: 'Vedi [“Capacità Costante”](#Abilities_Constant_Abilities).',
  },
  {
    id: 'Triggered_Abilities',
    title: 'Capacità Innescata',
    text: 'Una capacità innescata è preceduta da uno di questi simboli:\n* [free] non costa azioni\n* [reaction] risponde a una condizione\n* [action] costa 1 azione\n\nVedi anche alle voci: [“Capacità Innescata”](#Abilities_Triggered_Abilities), [“Appendice I”](#Appendix_I_Initiation_Sequence).',
  },
  {
    id: 'Fight',
    title: 'Combattere',
    text: `Fai una prova di [combat] contro il valore di scontro di un nemico nel tuo luogo.
- Se hai successo, infliggigli 1 danno, o di più se lo dice una carta.
- Se fallisci ed è impegnato con un solo altro investigatore, il danno lo subisce quell’investigatore.`,
  },
  {
    id: 'As_if',
    title: 'Come Se…',
    text: `Risolvi un effetto con “come se” come se ciò che dice fosse vero. Per tutto il resto non è cambiato nulla.
- <i>Esempio: se indaghi “come se fossi in” un altro luogo, usi la sua oscurità e i suoi indizi, ma non lasci mai il tuo.</i>
- Carte in cui compare questa formula: [prima carta](/card/06004), [seconda carta](/card/02186).`,
  },
  {
    id: 'Costs',
    title: 'Costi',
    text: 'Un costo è ciò a cui rinunci per usare qualcosa: le risorse di una carta, le azioni di una capacità o ciò che precede i suoi due punti.\n- Pagalo per intero o non iniziare.\n- Paga solo con ciò che controlli, salvo indicazione contraria.\n- Se l’effetto viene annullato, il costo resta pagato.',
  },
  {
    id: 'Additional_Costs',
    title: 'Costi Aggiuntivi',
    text: `Un costo aggiuntivo si paga insieme al costo normale di una carta, di una capacità o di un’azione.
- Se non puoi pagarlo per intero, non puoi fare nulla di tutto ciò.
- <i>Esempio: con “come costo aggiuntivo per muoverti, spendi 1 risorsa”, un investigatore senza risorse resta dov’è.</i>`,
  },
  {
    id: 'Weakness',
    title: 'Debolezza',
    text: `Una debolezza è una carta del tuo mazzo che gioca contro di te. Risolvi la sua capacità di rivelazione quando la peschi.
- Non puoi scegliere di scartare una debolezza dalla mano.
- Le debolezze non contano per la dimensione del mazzo.`,
  },
  {
    id: 'After',
    title: 'Dopo',
    text: `Una capacità con “dopo…” si usa appena ciò che nomina è stato risolto del tutto.
- Prima vengono le capacità obbligate, poi le capacità [reaction] (vedi alla voce [“Capacità”](#Ability)).`,
  },
  {
    id: 'Effects',
    title: 'Effetti',
    text: 'Un effetto è ciò che fa una capacità, a parte il suo costo.\n- Eseguine quanto più puoi e salta il resto.\n- Ciò che segue la parola “poi” accade solo se tutto ciò che la precede è stato eseguito per intero.\n- Un effetto che dura “fino a” un momento termina da sé, anche se la sua carta ha lasciato il gioco.',
  },
  {
    id: 'Elimination',
    title: 'Eliminazione',
    text: 'Un investigatore che abbandona o viene sconfitto è eliminato e non partecipa più allo scenario.\n- Metti i suoi indizi nel suo luogo. I nemici impegnati con lui restano lì.\n- Rimuovi dal gioco le sue altre carte.\n- Quando non resta nessuno, lo scenario termina senza risoluzione, salvo indicazione della guida.',
  },
  {
    id: 'Evade',
    title: 'Eludere',
    text: `Fai una prova di [agility] contro il valore di agilità di un nemico impegnato con te.
- Se hai successo, esaurisci il nemico. Non è più impegnato con te.
- Se fallisci, resta impegnato con te, ma non attacca.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Fallimento/Successo Automatico',
    text: `Se una prova di abilità fallisce automaticamente, il tuo valore di abilità per quella prova è considerato 0.
Se riesce automaticamente, la sua difficoltà è considerata 0.`,
  },
  {
    id: 'Mythos_Phase',
    title: 'Fase dei Miti',
    text: `1.1 Il round e la fase iniziano.
1.2 Metti 1 fato sulla trama attuale.
1.3 Fai avanzare la trama se c’è abbastanza fato in gioco (vedi alla voce [“Fato”](#Doom)).
1.4 Ogni investigatore, in ordine di gioco, pesca una carta incontro e la risolve.
- Finestra dei giocatori
1.5 La fase termina.`,
  },
  {
    id: 'Enemy_Phase',
    title: 'Fase dei Nemici',
    text: '3.1 La fase inizia.\n3.2 I nemici con cacciatore o pattuglia si muovono.\n- Finestra dei giocatori\n3.3 Ogni investigatore, in ordine di gioco, è attaccato da ogni nemico pronto impegnato con lui. Dopo l’attacco il nemico si esaurisce.\n- Finestra dei giocatori\n3.4 La fase termina.',
  },
  {
    id: 'Investigation_Phase',
    title: 'Fase degli Investigatori',
    text: '2.1 La fase inizia.\n- Finestra dei giocatori\n2.2 Gli investigatori decidono chi svolge il prossimo turno.\n- Finestra dei giocatori\n2.2.1 Effettua un’azione, fino a 3 volte, con una finestra dei giocatori dopo ciascuna:\n- Indaga nel tuo luogo\n- Muoviti in un luogo collegato\n- Pesca una carta\n- Ottieni una risorsa\n- Gioca una carta\n- Attiva una capacità [action]\n- Combatti un nemico nel tuo luogo\n- Impegna un nemico nel tuo luogo\n- Tenta di eludere un nemico impegnato con te\n2.2.2 Il turno termina. Torna al 2.2 finché ogni investigatore non ne ha svolto uno.\n2.3 La fase termina.',
  },
  {
    id: 'Upkeep_Phase',
    title: 'Fase di Mantenimento',
    text: `4.1 La fase inizia.
- Finestra dei giocatori
4.2 Rimetti le mini-carte degli investigatori sul lato a colori.
4.3 Ripristina tutte le carte esaurite.
4.4 Ogni investigatore pesca 1 carta e ottiene 1 risorsa.
4.5 Chi ha più di 8 carte in mano scarta fino ad averne 8.
4.6 La fase e il round terminano.`,
  },
  {
    id: 'Doom',
    title: 'Fato',
    text: `Il fato è il conto alla rovescia verso la trama successiva.
- In ogni fase dei miti, metti 1 fato sulla trama attuale. Poi confronta tutto il fato in gioco, su ogni carta, con il numero della trama: se è pari o superiore, la trama avanza.
- In altri momenti il fato non fa avanzare la trama, a meno che non lo dica la carta che lo colloca.`,
  },
  {
    id: 'Victory_Display_Victory_Points',
    title: 'Galleria delle Vittorie, Punti Vittoria',
    text: `Quando un nemico con punti vittoria viene sconfitto, mettilo nella galleria delle vittorie. Alla fine dello scenario aggiungi ogni luogo rivelato con punti vittoria su cui non ci sono indizi.
- Ogni investigatore ottiene tanta esperienza quanti sono i punti della galleria.`,
  },
  {
    id: 'Spawn',
    title: 'Generazione',
    text: 'Un nemico con un’istruzione <b>Generazione</b> entra in gioco nel luogo indicato.\n- Senza di essa, entra in gioco impegnato con l’investigatore che lo ha pescato.\n- Se più luoghi sono adatti, sceglie quell’investigatore. Se nessuno lo è, scarta il nemico.',
  },
  {
    id: 'Active_Player',
    title: 'Giocatore Attivo',
    text: 'Il giocatore attivo è quello il cui investigatore sta svolgendo il proprio turno nella fase degli investigatori.',
  },
  {
    id: 'Engagement',
    title: 'Impegnare',
    text: `Un nemico pronto impegna un investigatore appena si trovano nello stesso luogo. Da quel momento sta nella sua area di minaccia, si muove con lui e lo attacca nella fase dei nemici.
- Se lì ci sono più investigatori, decide la sua istruzione di preda (vedi alla voce [“Preda”](#Prey)).
- Un nemico esaurito non impegna nessuno finché non viene ripristinato.`,
  },
  {
    id: 'Clues',
    title: 'Indizi',
    text: `Gli indizi sono ciò che gli investigatori trovano nei luoghi e spendono per far avanzare il capitolo.
- Quando un luogo viene rivelato, metti su di esso tanti indizi quanti ne indica il suo valore di indizi. Con [per_investigator], moltiplicalo per il numero di investigatori che hanno iniziato lo scenario.
- Per scoprire un indizio, prendilo dal tuo luogo, di solito con un’azione *Indaga*: fai una prova di [intellect] contro l’oscurità del luogo.
- Un investigatore eliminato lascia i suoi indizi nel suo luogo.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: 'Infliggere Danno/Orrore',
    text: `Quando a un investigatore viene inflitto danno, orrore o entrambi:
1. Assegna ogni punto all’investigatore o a un supporto che controlla: il danno ai supporti con salute, l’orrore ai supporti con sanità mentale. Un supporto non ne riceve più di quanto serve a sconfiggerlo.
2. Colloca tutto insieme. Solo ora le carte vengono sconfitte.
- Il danno diretto e l’orrore diretto non possono essere assegnati ai supporti.
- Un supporto con danno pari alla sua salute, o con orrore pari alla sua sanità mentale, viene scartato. Un investigatore in questo stato è sconfitto e subisce un trauma fisico o mentale.`,
  },
  {
    id: 'Lead_Investigator',
    title: 'Investigatore Capo',
    text: 'All’inizio di ogni scenario gli investigatori scelgono uno di loro come capo. L’investigatore capo decide ogni volta che le regole lasciano aperto un ordine o una scelta.',
  },
  {
    id: 'Bonded',
    cycle: ['tcu', 'tde'],
    title: 'Legata',
    text: 'La carta non si acquista per un mazzo. Mettila da parte all’inizio se il tuo mazzo contiene la carta indicata tra parentesi.',
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Mazzo dei Capitoli e Mazzo delle Trame',
    text: `Il mazzo dei capitoli mostra fin dove sono arrivati gli investigatori, il mazzo delle trame fin dove sono arrivate le forze che li ostacolano.
- I capitoli avanzano con gli indizi (vedi alla voce [“Indizi”](#Clues)). Nel turno di qualsiasi investigatore, gli investigatori possono spendere insieme il numero richiesto dal capitolo, come capacità [free].
- Le trame avanzano con il fato (vedi alla voce [“Fato”](#Doom)), che si conta nella fase dei miti.
- Un numero con [per_investigator] va moltiplicato per il numero di investigatori che hanno iniziato lo scenario.
- Un capitolo o una trama con <b>Obiettivo</b> avanza come dice quel testo.
Per far avanzare il mazzo dei capitoli o quello delle trame:
1. Togli i segnalini dalla carta. Quando avanza una trama, togli anche tutto il fato dalle altre carte in gioco.
2. Gira la carta e segui il suo retro.
3. Se il retro non dice altro, la carta successiva del mazzo diventa quella attuale.
- Se arrivi a **(→R#)**, lo scenario termina: leggi la risoluzione con quel numero.`,
  },
  {
    id: 'Keywords',
    title: 'Parole Chiave',
    text: '- Allerta: vedi alla voce [“Allerta”](#Alert).\n- Cacciatore: vedi alla voce [“Cacciatore”](#Hunter).\n- Enorme: finché è pronto, questo nemico è impegnato con ogni investigatore nel suo luogo.\n- Esilia: una carta esiliata lascia il tuo mazzo. Per riaverla, acquistala di nuovo.\n- Impulso: dopo aver risolto la carta, pesca un’altra carta incontro.\n- Miriade: un mazzo può contenerne 3 copie, e paghi l’esperienza di una sola.\n- Pattuglia: nella fase dei nemici, se è pronto e non impegnato, questo nemico si muove di un luogo verso quello tra parentesi.\n- Pericolo: affronti la carta da solo, senza consigli né aiuti.\n- Permanente: la carta inizia ogni partita in gioco, non può lasciarlo e non conta per la dimensione del mazzo.\n- Ritorsione: se questo nemico è pronto quando fallisci una prova per attaccarlo, ti attacca.\n- Sfuggente: il nemico non impegna nessuno da sé e non può essere attaccato finché non è impegnato.\n- Sigilla: togli dal sacchetto il segnalino caos indicato e mettilo sulla carta. Torna quando la carta esce dal gioco.\n- Straordinario: la carta costa il doppio dell’esperienza, e un mazzo ne contiene una sola copia.\n- Utilizzo: la carta entra in gioco con quel numero di segnalini del tipo indicato.\n- Veloce: giocare la carta non costa azioni.',
  },
  {
    id: 'Prey',
    title: 'Preda',
    text: 'Se un nemico potrebbe impegnare più investigatori, o più di uno è ugualmente vicino quando caccia, la sua istruzione <b>Preda</b> dice quale sceglie.\n- Se vi corrispondono più investigatori, o nessuno, la scelta spetta all’investigatore capo.\n- Con la parola “solo”, il nemico ignora tutti gli altri.',
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Priorità di Risoluzione Simultanea',
    text: '- Se più cose accadono nello stesso momento, l’investigatore capo decide in che ordine si risolvono.\n- Le capacità obbligate precedono le capacità [reaction] dello stesso momento.\n- Se un effetto chiede a più investigatori di scegliere, lo fanno in ordine di gioco, a partire dall’investigatore capo.',
  },
  {
    id: 'Skill_Tests',
    title: 'Prove di Abilità',
    text: `Una prova di abilità confronta una delle tue abilità con una difficoltà: [willpower], [intellect], [combat] o [agility].
- Le carte che investi aggiungono 1 per ogni icona corrispondente.
- Un segnalino caos modifica il risultato (vedi alla voce [“Tempistica della Prova di Abilità”](#Skill_Test_Timing)).`,
  },
  {
    id: 'May',
    title: 'Può',
    text: 'La persona a cui si riferisce la parola “può” decide se la cosa accade. Senza “può”, un effetto non è facoltativo.',
  },
  {
    id: 'Revelation',
    title: 'Rivelazione',
    text: 'Quando un investigatore pesca una carta incontro o una debolezza con una capacità di rivelazione, quella capacità si risolve per prima.\n- Una sventura viene poi scartata, a meno che il suo testo non la collochi altrove.\n- Un nemico viene generato dopo la sua capacità di rivelazione.',
  },
  {
    id: 'If',
    title: 'Se',
    text: 'Ciò che dipende da un “se” accade solo quando la condizione è vera nel momento in cui l’effetto si risolve.',
  },
  {
    id: 'Aloof',
    title: 'Sfuggente',
    text: `Sfuggente è una parola chiave dei nemici. Un nemico con sfuggente non impegna nessuno da sé, né quando viene generato né più tardi.
- Un investigatore nel suo luogo può impegnarlo con un’azione *Impegna* o con l’effetto di una carta.
- Non può essere attaccato finché non è impegnato con qualcuno.`,
  },
  {
    id: 'Slots',
    title: 'Slot',
    text: `Gli slot limitano quanti supporti di un tipo puoi avere in gioco:
- 1 accessorio
- 1 corpo
- 1 alleato
- 2 mani
- 2 arcani
- 1 tarocco
Se un nuovo supporto non trova posto, mentre entra in gioco scartane altri finché non lo trova. Un supporto senza simbolo di slot non ne occupa.`,
  },
  {
    id: 'Asset_Cards',
    title: 'Supporti - Carte',
    text: `I supporti sono oggetti, alleati, incantesimi e altri aiuti duraturi. Giocane uno con un’azione *Gioca*: paga il suo costo e mettilo nella tua area di gioco, dove resta finché qualcosa non lo rimuove.
- Molti supporti occupano degli slot (vedi alla voce [“Slot”](#Slots)).
- Un supporto con salute o sanità mentale può subire danno od orrore al posto tuo (vedi alla voce [“Infliggere Danno/Orrore”](#Dealing_Damage_Horror)).
- Le sue capacità [fast] non costano azioni, le sue capacità [action] sì.`,
  },
  {
    id: 'Skill_Test_Timing',
    title: 'Tempistica della Prova di Abilità',
    text: '1. Stabilisci quale abilità è messa alla prova e con quale difficoltà.\n- Finestra dei giocatori\n2. Investi carte dalla mano con icone corrispondenti o jolly. Ogni altro investigatore nel tuo luogo può investirne 1.\n- Finestra dei giocatori\n3. Rivela un segnalino caos.\n4. Risolvi l’effetto del suo simbolo, se ne ha uno.\n5. Somma il tuo valore: l’abilità, ciò che la modifica, le icone investite e il segnalino.\n6. Hai successo se il valore è pari o superiore alla difficoltà.\n7. Applica le conseguenze del successo o del fallimento.\n8. La prova termina. Scarta le carte investite e rimetti il segnalino.',
  },
  {
    id: 'Self_Referential_Text',
    title: 'Testo Autoreferenziale',
    text: 'Quando una carta nomina sé stessa, intende solo quella copia, non le altre con lo stesso nome.',
  },
  {
    id: 'Agenda_Deck',
    title: 'Trame (Mazzo)',
    text: 'Vedi [“Mazzo dei Capitoli e Mazzo delle Trame”](#Act_Deck_and_Agenda_Deck).',
  },
  {
    id: 'Trauma',
    title: 'Trauma',
    text: `Un trauma resta a un investigatore per il resto della campagna.
- Inizi ogni scenario con 1 danno per ogni trauma fisico e 1 orrore per ogni trauma mentale.
- Un investigatore con tanti traumi fisici quanta è la sua salute viene ucciso; uno con tanti traumi mentali quanta è la sua sanità mentale impazzisce. In entrambi i casi è fuori dalla campagna.`,
  },
  {
    id: 'A_An',
    title: 'Un, Uno, Una',
    text: `In una condizione, “un”, “uno” o “una” significa almeno uno. In un effetto, significa esattamente uno.
<i>Esempio: “se c’è un nemico nel tuo luogo” è vero anche se ce ne sono 3.</i>`,
  },
  {
    id: 'Appendix_I_Initiation_Sequence',
    title: 'Appendice I: Sequenza di Avvio',
    text: '1. Verifica di poter pagare l’intero costo e che l’effetto possa cambiare qualcosa.\n2. Paga il costo.\n3. Subisci gli eventuali attacchi di opportunità.\n4. Risolvi l’effetto.',
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Appendice II: Tempistica e Svolgimento',
    text: 'Un round ha 4 fasi: miti, investigatori, nemici e mantenimento. Il primo round di una partita non ha la fase dei miti.\n- In una finestra dei giocatori si possono usare capacità [free] e giocare carte veloci.\n\nVedi anche alle voci: [“Fase dei Miti”](#Mythos_Phase), [“Fase degli Investigatori”](#Investigation_Phase), [“Fase dei Nemici”](#Enemy_Phase), [“Fase di Mantenimento”](#Upkeep_Phase).',
  },
];

/**
 * A module is evaluated once, so importers all receive the same array object, not a fresh copy.
 * The RuleItem[] annotation does not make it readonly, and const only fixes the binding, so an
 * in-place sort, push or edit of an entry would show up for every other importer. For example,
 * sorting in place by id would move The_Golden_Rules away from index 0 everywhere; copy the array
 * before reordering it, and copy entries before changing their fields, because a shallow array
 * copy still shares them and their nested rules.
 */
export default rules;
