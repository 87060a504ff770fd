import type { RuleItem } from './types';

const rules: RuleItem[] = [
  {
    id: 'The_Golden_Rules',
    title: 'Złota zasada',
    text: `Gdy karta przeczy zasadom, postępuj zgodnie z kartą.
- „Nie może” jest bezwzględne: żaden inny efekt tego nie omija.`,
  },
  {
    id: 'The_Grim_Rule',
    title: 'Ponura zasada',
    text: `Jeśli nie możecie znaleźć odpowiedzi na pytanie o zasady, rozstrzygnijcie je w sposób najgorszy w tej chwili dla badaczy i grajcie dalej.
<i>Przykład: Nikt nie wie, czy najpierw jest „strać 1 zasób”, czy „otrzymaj 1 punkt przerażenia”. Wybierzcie boleśniejszą kolejność</i>.`,
  },
  {
    id: 'The_Silver_Rule',
    title: 'Srebrna zasada',
    text: 'Gdy karta scenariusza przeczy karcie gracza, postępuj zgodnie z kartą scenariusza.',
  },
  {
    id: 'Action',
    title: 'Akcja',
    text: `W swojej turze możesz podjąć maksymalnie **trzy** akcje, w dowolnej kolejności, także kilka razy tę samą.
- Listę akcji podaje krok „[2.2.1 Podjęcie akcji](#Investigation_Phase)” fazy badaczy.
- Zakończ jedną akcję, zanim zaczniesz następną.
- Niewykorzystane akcje przepadają na koniec twojej tury.`,
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '„Tylko jako twoja pierwsza akcja”',
        text: 'Taką akcję możesz podjąć tylko wtedy, gdy w tej turze nie podjąłeś jeszcze innej. Mogą ją poprzedzać zdolności i karty, które nie kosztują akcji.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: '„Podjąć akcję” a „wykonać akcję”',
        text: `Podjąć akcję to wydać na nią jedną ze swoich akcji. Wykonać akcję to zrobić to, na czym ona polega, bez względu na sposób zapłaty.
<i>Przykład: Dzięki wydarzeniu, które pozwala poruszyć się „bez wydawania akcji”, wykonujesz akcję ruchu, ale jej nie podejmujesz.</i>`,
      },
    ],
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Akt, tajemnica (talie)',
    text: `Talia aktów pokazuje, jak daleko zaszli badacze, a talia tajemnic – jak daleko zaszły wrogie im siły.
- Akty postępują dzięki wskazówkom (patrz „[Wskazówki](#Clues)”). W turze dowolnego badacza badacze mogą wspólnie wydać ich tyle, ile wymaga akt, w ramach zdolności [free].
- Tajemnice postępują za sprawą zagłady (patrz „[Zagłada](#Doom)”), którą liczy się w fazie mitów.
- Liczbę z symbolem [per_investigator] mnoży się przez liczbę badaczy, którzy rozpoczęli scenariusz.
- Akt lub tajemnica z tekstem „<b>Cel</b> –” postępuje tak, jak mówi ten tekst.
Aby talia aktów lub tajemnic postąpiła:
1. Zdejmij żetony z karty. Gdy postępuje tajemnica, zdejmij też całą zagładę z pozostałych kart w grze.
2. Odwróć kartę i wykonaj polecenia z rewersu.
3. Jeśli rewers nie mówi inaczej, następna karta talii staje się aktualną.
- Gdy dojdziesz do **(→Z#)**, scenariusz się kończy: przeczytaj zakończenie o tym numerze.`,
  },
  {
    id: 'Activate_Action',
    title: 'Aktywacja (akcja)',
    text: `Użyj jednej zdolności [action]. Może się ona znajdować na:
- karcie, którą kontrolujesz;
- karcie w twojej strefie zagrożenia;
- twojej lokalizacji lub karcie spotkania w twojej lokalizacji;
- aktualnym akcie lub aktualnej tajemnicy.
Wydaj jedną akcję za każdy poprzedzający ją symbol [action]: [action][action] kosztuje dwie.
- Gotowi wrogowie w zwarciu z tobą wykonują ataki okazyjne, chyba że zdolność jest akcją <b>walki</b>, <b>wymykania</b>, <b>pertraktacji</b> lub <b>rezygnacji</b>.`,
  },
  {
    id: 'Active_Player',
    title: 'Aktywny gracz',
    text: 'Aktywny gracz to ten, którego badacz rozgrywa właśnie turę w fazie badaczy.',
  },
  {
    id: 'Cancel',
    title: 'Anulowanie',
    text: `Anulowany efekt nie zostaje rozpatrzony.
- Zapłacone koszty nie wracają.
- Karta, której efekt anulowano, nadal liczy się jako zagrana lub dobrana.`,
  },
  {
    id: 'Attack_of_Opportunity',
    title: 'Atak okazyjny',
    text: `Gdy podejmujesz akcję, będąc w zwarciu z gotowymi wrogami, każdy z nich cię atakuje, chyba że walczysz, wymykasz się, pertraktujesz lub rezygnujesz.
- Ataki następują po opłaceniu akcji, a przed jej efektem.
- Nie wyczerpują wrogów.
- Zdolności [fast] nie kosztują akcji, więc nie wywołują tych ataków.`,
  },
  {
    id: 'Attacker_Attacked',
    title: 'Atakujący, atakowany',
    text: 'Atakujący to badacz lub wróg, który wykonuje atak. Atakowany to ten, przeciw komu atak jest wymierzony.',
  },
  {
    id: 'Asset_Cards',
    title: 'Atuty (karty)',
    text: `Atuty to przedmioty, sprzymierzeńcy, zaklęcia i inna trwała pomoc. Zagrywasz je akcją zagrania: zapłać koszt i umieść atut w swojej strefie gry, gdzie zostaje, dopóki coś go nie usunie.
- Wiele atutów zajmuje miejsca.
- Atut ze zdrowiem lub poczytalnością może przyjmować za ciebie obrażenia lub przerażenie.
- Jego zdolności [fast] nie kosztują akcji, a zdolności [action] – tak.
Patrz także: „[Miejsca](#Slots)”, „[Zadawanie obrażeń/przerażenia](#Dealing_Damage_Horror)”.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Automatyczna porażka/sukces',
    text: `Jeśli test umiejętności kończy się automatyczną porażką, wartość twojej umiejętności wynosi w nim 0.
Jeśli kończy się automatycznym sukcesem, jego trudność wynosi 0.
Patrz także: „[Przebieg testu umiejętności](#Skill_Test_Timing)”.`,
  },
  {
    id: 'Investigate_Action',
    title: 'Badanie (akcja)',
    text: `Wykonaj test [intellect] przeciw wartości zasłony swojej lokalizacji (patrz „[Testy umiejętności](#Skill_Tests)”).
- W razie sukcesu odkrywasz w niej 1 wskazówkę. Dzieje się to w kroku „[KR.7](#Skill_Test_Timing)” testu.
- W razie porażki wskazówki zostają na miejscu.`,
  },
  {
    id: 'Prologue_Investigators',
    title: 'Badacze z prologu',
    cycle: ['tcu'],
    text: `Gavriella Mizrah, Jerome Davids, Penny White i Valentino Rivas to karty badaczy należące do prologu <i>Zniknięcie w Posiadłości Zmierzchu</i>.
- Można ich używać tylko w scenariuszu <i>Zniknięcie w Posiadłości Zmierzchu</i>.`,
  },
  {
    id: 'Direct_Damage_Direct_Horror',
    title: 'Bezpośrednie obrażenia, bezpośrednie przerażenie',
    text: 'Bezpośrednie obrażenia i bezpośrednie przerażenie trafiają na kartę, której je zadano. Nie można ich przydzielić innym kartom.',
  },
  {
    id: 'Traits',
    title: 'Cechy',
    text: `Cechy to słowa nad tekstem karty. Same nic nie robią, ale odwołują się do nich inne karty.
<i>Przykład: Efekt „odrzuć atut z cechą **Przedmiot**” dotyczy tylko atutów z cechą **Przedmiot**</i>.`,
  },
  {
    id: 'Target',
    title: 'Cel (wybór)',
    text: `Jeśli efekt każe coś wybrać, wybrany element jest jego celem.
- Cel musi spełniać wszystkie podane warunki.
- Nie można wybrać celu, którego efekt w żaden sposób nie zmieni. *(Na przykład nie można wyczerpać wyczerpanego już wroga).*`,
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'tcu', 'tde', 'eoe'],
    title: 'Czujny',
    text: `Czujny to słowo kluczowe wrogów. Gdy badacz nie zda testu [agility], próbując wymknąć się gotowemu czujnemu wrogowi (patrz „[Wymykanie](#Evade)”), wróg atakuje go po zastosowaniu wyników testu.
- Robi to bez względu na to, czy jest z tym badaczem w zwarciu.
- Ten atak go nie wyczerpuje.`,
  },
  {
    id: 'Draw_Action',
    title: 'Dobieranie (akcja)',
    text: 'Dobierz jedną kartę ze swojej talii.',
  },
  {
    id: 'Drawing_Cards',
    title: 'Dobieranie kart',
    text: `Dobierając kartę, bierzesz wierzchnią kartę wskazanej talii.
- Kartę gracza dodajesz do ręki. Jeśli to osłabienie, rozpatrz jego zdolność objawienia.
- Kartę spotkania rozpatrujesz od razu, tak jak w kroku „[1.4](#Mythos_Phase)” fazy mitów.
<i>Przykład: Efekt „dobierz kartę z cechą [[Przedmiot]]” to także dobieranie, choć nie jest akcją dobierania.</i>`,
  },
  {
    id: 'Additional_Costs',
    title: 'Dodatkowe koszty',
    text: `Dodatkowy koszt płaci się razem ze zwykłym kosztem karty, zdolności lub akcji.
- Jeśli nie możesz zapłacić całości, w ogóle nie możesz tego zrobić.
<i>Przykład: Przy efekcie „jako dodatkowy koszt ruchu wydaj 1 zasób” badacz bez zasobów zostaje na miejscu.</i>`,
  },
  {
    id: 'Investigation_Phase',
    title: 'Faza badaczy',
    text: `2.1 Początek fazy.
- Okno graczy
2.2 Badacze ustalają, kto rozegra następną turę.
- Okno graczy
2.2.1 Podjęcie akcji, maksymalnie trzy razy, z oknem graczy po każdej:
- zbadaj swoją lokalizację;
- przejdź do połączonej lokalizacji;
- dobierz kartę;
- zyskaj zasób;
- zagraj kartę;
- aktywuj zdolność [action];
- walcz z wrogiem w swojej lokalizacji;
- wejdź w zwarcie z wrogiem w swojej lokalizacji;
- spróbuj wymknąć się wrogowi, z którym jesteś w zwarciu.
2.2.2 Koniec tury. Wracajcie do 2.2, aż każdy badacz rozegra swoją.
2.3 Koniec fazy.`,
  },
  {
    id: 'Mythos_Phase',
    title: 'Faza mitów',
    text: `1.1 Początek rundy i fazy.
1.2 Połóż 1 żeton zagłady na aktualnej tajemnicy.
1.3 Tajemnica postępuje, jeśli w grze jest dość zagłady (patrz „[Zagłada](#Doom)”).
1.4 Każdy badacz, w kolejności graczy, dobiera kartę spotkania i ją rozpatruje.
- Okno graczy
1.5 Koniec fazy.`,
  },
  {
    id: 'Slots',
    title: 'Miejsca',
    text: `Miejsca ograniczają liczbę atutów danego rodzaju, które możesz mieć w grze:
- 1 miejsce akcesorium;
- 1 miejsce ciała;
- 1 miejsce sprzymierzeńca;
- 2 miejsca rąk;
- 2 miejsca magii;
- 1 miejsce tarota.
Jeśli nowy atut się nie mieści, to gdy wchodzi do gry, odrzucaj inne, aż się zmieści. Atut bez symbolu miejsca nie zajmuje żadnego.`,
  },
  {
    id: 'Skill_Test_Timing',
    title: 'Przebieg testu umiejętności',
    text: `KR.1 Ustal, która umiejętność jest testowana i jaka jest trudność.
- Okno graczy
KR.2 Przeznacz na test karty z ręki z pasującymi lub dowolnymi symbolami. Każdy inny badacz w twojej lokalizacji może przeznaczyć jedną kartę.
- Okno graczy
KR.3 Odkryj żeton chaosu.
KR.4 Rozpatrz efekt jego symbolu, jeśli go ma.
KR.5 Zsumuj wartość umiejętności: swoją umiejętność, jej modyfikatory, przeznaczone symbole i żeton.
KR.6 Odnosisz sukces, jeśli wartość jest równa trudności lub wyższa.
KR.7 Zastosuj skutki sukcesu lub porażki.
KR.8 Koniec testu. Odrzuć przeznaczone karty i odłóż żeton do worka.`,
  },
  {
    id: 'Skill_Tests',
    title: 'Testy umiejętności',
    text: `Test umiejętności porównuje z trudnością jedną z twoich umiejętności: [willpower], [intellect], [combat] lub [agility].
- Karty przeznaczone na test dodają 1 za każdy pasujący symbol.
- Żeton chaosu zmienia wynik (patrz „[Przebieg testu umiejętności](#Skill_Test_Timing)”).`,
  },
  {
    id: 'Clues',
    title: 'Wskazówki',
    text: `Wskazówki badacze znajdują w lokalizacjach i wydają, aby akt postąpił.
- Gdy lokalizacja zostaje odkryta, połóż na niej tyle wskazówek, ile wynosi jej wartość wskazówek. Przy symbolu [per_investigator] pomnóż ją przez liczbę badaczy, którzy rozpoczęli scenariusz.
- Odkrywając wskazówkę, bierzesz ją ze swojej lokalizacji, zwykle akcją badania: testem [intellect] przeciw zasłonie lokalizacji.
- Wyeliminowany badacz zostawia swoje wskazówki w swojej lokalizacji.`,
  },
  {
    id: 'Evade',
    title: 'Wymykanie',
    text: `Wykonaj test [agility] przeciw wartości wymykania wroga, z którym jesteś w zwarciu.
- W razie sukcesu wyczerp tego wroga. Nie jest już z tobą w zwarciu.
- W razie porażki pozostaje w zwarciu, ale nie atakuje.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: 'Zadawanie obrażeń/przerażenia',
    text: `Gdy badaczowi zadano obrażenia, przerażenie lub jedno i drugie:
1. Przydziel każdy punkt badaczowi lub kontrolowanemu przez niego atutowi: obrażenia atutom ze zdrowiem, przerażenie atutom z poczytalnością. Atut nie przyjmie więcej, niż trzeba, by go pokonać.
2. Połóż wszystko naraz. Dopiero teraz karty zostają pokonane.
- Bezpośrednich obrażeń i bezpośredniego przerażenia nie można przydzielać atutom.
- Atut z obrażeniami równymi zdrowiu lub przerażeniem równym poczytalności zostaje odrzucony. Badacz w takim stanie zostaje pokonany i doznaje traumy fizycznej lub psychicznej.`,
  },
  {
    id: 'Doom',
    title: 'Zagłada',
    text: `Zagłada odlicza czas do następnej tajemnicy.
- W każdej fazie mitów połóż 1 żeton zagłady na aktualnej tajemnicy. Następnie porównaj całą zagładę w grze, ze wszystkich kart, z liczbą na tajemnicy: jeśli jest jej tyle samo lub więcej, tajemnica postępuje.
- W innych chwilach zagłada nie powoduje postępu tajemnicy, chyba że mówi tak karta, która ją kładzie.`,
  },
];

export default rules;
