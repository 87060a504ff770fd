import type { RuleItem } from './types';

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
    id: 'Bonded',
    cycle: ['tcu', 'tde'],
    title: 'Bonded',
    text: "The card isn't bought for a deck. Set it aside at the start if your deck holds the card named in parentheses.",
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
    id: 'Costs',
    title: 'Costi',
    text: 'Un costo è ciò a cui rinunci per usare qualcosa: le risorse di una carta, le azioni di una capacità o ciò che precede i suoi due punti.\n- Pagalo per intero o non iniziare.\n- Paga solo con ciò che controlli, salvo indicazione contraria.\n- Se l’effetto viene annullato, il costo resta pagato.',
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
    id: 'Spawn',
    title: 'Generazione',
    text: 'Un nemico con un’istruzione <b>Generazione</b> entra in gioco nel luogo indicato.\n- Senza di essa, entra in gioco impegnato con l’investigatore che lo ha pescato.\n- Se più luoghi sono adatti, sceglie quell’investigatore. Se nessuno lo è, scarta il nemico.',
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
    id: 'Appendix_I_Initiation_Sequence',
    title: 'Appendice I: Sequenza di Avvio',
    text: '1. Verifica di poter pagare l’intero costo e che l’effetto possa cambiare qualcosa.\n2. Paga il costo.\n3. Subisci gli eventuali attacchi di opportunità.\n4. Risolvi l’effetto.',
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Appendice II: Tempistica e Svolgimento',
    text: 'Un round ha 4 fasi: miti, investigatori, nemici e mantenimento. Il primo round di una partita non ha la fase dei miti.\n- In una finestra dei giocatori si possono usare capacità [free] e giocare carte veloci.\n\nVedi anche alle voci: [“Fase degli Investigatori”](#Investigation_Phase), [“Fase dei Nemici”](#Enemy_Phase).',
  },
];

export default rules;
