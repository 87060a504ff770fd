/*
 * Holds the Polish text of the rules reference as one static array, loaded on demand when
 * rulesJson is asked for 'pl'. The array goes through typeset and then completed, which walks the
 * English edition, matches entries by id and puts in the English entry wherever no Polish one
 * exists. The ids therefore do two jobs: they pair an entry with its English counterpart, and they
 * are the targets of the "#" links inside the texts. Titles and texts can be reworded freely,
 * while changing an id affects both the pairing and the links. Entries nest through rules, and
 * completed fills those inner lists by the same matching.
 */
import type { RuleItem } from './types';

/**
 * Array order is kept: the three precedence rules lead, then entries run broadly by Polish title.
 * A missing English entry lands right after the last match: with The_Silver_Rule at index 2, one
 * following it in English goes to index 3, before Action. An id that is neither the English one
 * nor a key of ENGLISH_IDS finds no match, so renaming Fight would show both the Polish and the
 * English entry. A matched entry keeps its own title, text and cycle; only rules are merged. Line
 * breaks in the template literals belong to the text, so indenting them would add spaces.
 */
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
    id: 'Prologue_Investigators',
    title: 'Badacze z prologu',
    cycle: ['tcu'],
    text: `Gavriella Mizrah, Jerome Davids, Penny White i Valentino Rivas to karty badaczy należące do prologu <i>Zniknięcie w Posiadłości Zmierzchu</i>.
- Można ich używać tylko w scenariuszu <i>Zniknięcie w Posiadłości Zmierzchu</i>.`,
  },
  {
    id: 'Investigate_Action',
    title: 'Badanie (akcja)',
    text: `Wykonaj test [intellect] przeciw wartości zasłony swojej lokalizacji (patrz „[Testy umiejętności](#Skill_Tests)”).
- W razie sukcesu odkrywasz w niej 1 wskazówkę. Dzieje się to w kroku „[KR.7](#Skill_Test_Timing)” testu.
- W razie porażki wskazówki zostają na miejscu.`,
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
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Dodatek II: przebieg gry',
    text: `Runda ma cztery fazy: [mitów](#Mythos_Phase), [badaczy](#Investigation_Phase), [wrogów](#Enemy_Phase) i [utrzymania](#Upkeep_Phase). W pierwszej rundzie gry nie ma fazy mitów.
- W oknie graczy badacze mogą używać zdolności [free] i zagrywać szybkie karty.
Patrz także: „[Przebieg testu umiejętności](#Skill_Test_Timing)”.`,
  },
  {
    id: 'Additional_Costs',
    title: 'Dodatkowe koszty',
    text: `Dodatkowy koszt płaci się razem ze zwykłym kosztem karty, zdolności lub akcji.
- Jeśli nie możesz zapłacić całości, w ogóle nie możesz tego zrobić.
<i>Przykład: Przy efekcie „jako dodatkowy koszt ruchu wydaj 1 zasób” badacz bez zasobów zostaje na miejscu.</i>`,
  },
  {
    id: 'Attach_To',
    title: 'Dołączanie kart',
    text: `Kartę dołączaną do innej wsuń częściowo pod nią. Pozostają razem, dopóki jedna z nich nie opuści gry.
- Warunek po słowach „dołącz do” sprawdza się tylko w chwili dołączania.
- Gdy karta na wierzchu opuszcza grę, odrzuć wszystko, co jest do niej dołączone.
- Każda z tych kart wyczerpuje się i przygotowuje osobno.`,
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Kontrola nad dołączonymi kartami',
        text: `Zachowujesz kontrolę nad swoimi kartami dołączonymi do czegoś, czego nie kontrolujesz.
<i>Przykład: Tylko ty możesz użyć zdolności [reaction] swojego wydarzenia dołączonego do lokalizacji.</i>`,
      },
      {
        id: 'Moving_Attachments',
        title: 'Przenoszenie dołączonych kart',
        text: `Karta przenoszona z jednej karty na inną pozostaje w grze i zachowuje swoje żetony.
- Jeśli nie można jej dołączyć do nowej karty, zostaje na miejscu.`,
      },
    ],
  },
  {
    id: 'Effects',
    title: 'Efekty',
    text: `Efekt to to, co robi zdolność, poza jej kosztem.
- Wykonaj tyle, ile się da, a resztę pomiń.
- To, co następuje po słowie „następnie”, dzieje się tylko wtedy, gdy wszystko przed nim wykonano w całości.
- Efekt, który trwa „do” jakiegoś momentu, kończy się sam, nawet jeśli jego karta opuściła już grę.`,
  },
  {
    id: 'Elimination',
    title: 'Eliminacja',
    text: `Badacz, który zrezygnował lub został pokonany, jest wyeliminowany i nie bierze dalej udziału w scenariuszu.
- Połóż jego wskazówki na jego lokalizacji. Wrogowie, z którymi był w zwarciu, tam zostają.
- Usuń z gry jego pozostałe karty.
- Gdy nie ma już żadnego badacza, scenariusz kończy się bez zakończenia, chyba że przewodnik kampanii mówi inaczej.`,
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
    id: 'Upkeep_Phase',
    title: 'Faza utrzymania',
    text: `4.1 Początek fazy.
- Okno graczy
4.2 Odwróć minikarty badaczy z powrotem na kolorową stronę.
4.3 Przygotuj wszystkie wyczerpane karty.
4.4 Każdy badacz dobiera 1 kartę i zyskuje 1 zasób.
4.5 Kto ma na ręce więcej niż 8 kart, odrzuca nadmiar.
4.6 Koniec fazy i rundy.`,
  },
  {
    id: 'Enemy_Phase',
    title: 'Faza wrogów',
    text: `3.1 Początek fazy.
3.2 Poruszają się wrogowie ze słowami kluczowymi „Łowca” i „Wędrujący”.
- Okno graczy
3.3 Każdego badacza, w kolejności graczy, atakuje każdy gotowy wróg, z którym jest on w zwarciu. Po tym ataku wróg się wyczerpuje.
- Okno graczy
3.4 Koniec fazy.`,
  },
  {
    id: 'Lead_Investigator',
    title: 'Główny badacz',
    text: 'Na początku każdego scenariusza badacze wybierają spośród siebie głównego badacza. Decyduje on zawsze, gdy zasady nie określają kolejności lub wyboru.',
  },
  {
    id: 'If',
    title: '„Jeśli”',
    text: 'To, co zależy od słowa „jeśli”, dzieje się tylko wtedy, gdy warunek jest spełniony w chwili rozpatrywania efektu.',
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Kolejność jednoczesnych efektów',
    text: `- Jeśli kilka rzeczy dzieje się naraz, kolejność ich rozpatrywania ustala główny badacz.
- Zdolności wymuszone rozpatruje się przed zdolnościami [reaction] z tego samego momentu.
- Jeśli efekt każe wybierać kilku badaczom, robią to w kolejności graczy, zaczynając od głównego badacza.`,
  },
  {
    id: 'Costs',
    title: 'Koszty',
    text: `Koszt to to, co oddajesz, aby czegoś użyć: koszt karty w zasobach, akcje wymagane przez zdolność lub wszystko, co stoi przed dwukropkiem.
- Zapłać całość albo nie zaczynaj.
- Płacisz tylko tym, co kontrolujesz, chyba że tekst mówi inaczej.
- Po zapłaceniu następuje efekt. Jeśli zostanie anulowany, koszt nie wraca.`,
  },
  {
    id: 'A_An',
    title: 'Liczba pojedyncza',
    text: `W warunku liczba pojedyncza oznacza „co najmniej jeden”, a w efekcie „dokładnie jeden”.
<i>Przykład: Warunek „jeśli w twojej lokalizacji jest wróg” jest spełniony także wtedy, gdy jest tam trzech wrogów.</i>`,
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
    id: 'May',
    title: '„Możesz”',
    text: 'O tym, czy coś się stanie, decyduje ten, do kogo odnosi się słowo „możesz” lub „może”. Bez tego słowa efekt jest obowiązkowy.',
  },
  {
    id: 'Revelation',
    title: 'Objawienie',
    text: `Gdy badacz dobierze kartę spotkania lub osłabienie ze zdolnością objawienia, najpierw rozpatruje tę zdolność.
- Podstęp zostaje potem odrzucony, chyba że jego tekst umieszcza go gdzie indziej.
- Wróg pojawia się po rozpatrzeniu swojego objawienia.`,
  },
  {
    id: 'Prey',
    title: 'Ofiara',
    text: `Jeśli wróg może wejść w zwarcie z kilkoma badaczami albo, polując, ma do kilku równie blisko, jego polecenie <b>Ofiara</b> mówi, którego wybiera.
- Jeśli pasuje kilku badaczy lub żaden, wybiera główny badacz.
- Jeśli polecenie zawiera słowo „tylko”, wróg ignoruje wszystkich innych.`,
  },
  {
    id: 'Qualifiers',
    title: 'Określenia',
    text: `Określenie przed wyliczeniem dotyczy każdego jego elementu.
<i>Przykład: „Wszystkie wyczerpane atuty i sprzymierzeńcy” to wyczerpane atuty i wyczerpani sprzymierzeńcy.</i>`,
  },
  {
    id: 'Weakness',
    title: 'Osłabienie',
    text: `Osłabienie to karta w twojej talii, która działa przeciwko tobie. Gdy je dobierzesz, rozpatrz jego zdolność objawienia.
- Nie możesz odrzucić osłabienia z ręki z własnej woli.
- Osłabienia nie liczą się do wielkości talii.`,
  },
  {
    id: 'After',
    title: '„Po”',
    text: `Zdolności ze słowem „po” używa się, gdy tylko to, co wymienia, zostanie w pełni rozpatrzone.
- Najpierw rozpatruje się zdolności wymuszone, potem zdolności [reaction]. Patrz „[Zdolność](#Ability)”.`,
  },
  {
    id: 'Spawn',
    title: 'Pojawienie',
    text: `Wróg z poleceniem <b>Pojawienie</b> wchodzi do gry w lokalizacji, którą ono wskazuje.
- Bez takiego polecenia wchodzi do gry w zwarciu z badaczem, który go dobrał.
- Jeśli pasuje kilka lokalizacji, wybiera ten badacz. Jeśli nie pasuje żadna, odrzuć wroga.
- Wróg od razu wchodzi w zwarcie z badaczem w swojej lokalizacji, chyba że zapobiega temu słowo kluczowe, na przykład „Zdystansowany”.`,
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
    id: 'Victory_Display_Victory_Points',
    title: 'Pula zwycięstwa, punkty zwycięstwa',
    text: `Pokonanego wroga z punktami zwycięstwa odłóż do puli zwycięstwa. Na koniec scenariusza dodaj do niej każdą odkrytą lokalizację z punktami zwycięstwa, na której nie ma wskazówek.
- Każdy badacz zdobywa tyle doświadczenia, ile punktów jest w puli.`,
  },
  {
    id: 'Resign',
    title: 'Rezygnacja',
    text: 'Badacz, który rezygnuje, opuszcza scenariusz, ale nie zostaje pokonany i nie doznaje z tego powodu traumy. Patrz „[Eliminacja](#Elimination)”.',
  },
  {
    id: 'Keywords',
    title: 'Słowa kluczowe',
    text: `- Czujny: patrz „[Czujny](#Alert)”.
- Łowca: w fazie wrogów ten wróg porusza się o jedną lokalizację w stronę najbliższego badacza, jeśli jest gotowy i nie jest z nikim w zwarciu.
- Mnoga: talia może zawierać trzy egzemplarze tej karty, a doświadczeniem płacisz tylko za jeden.
- Niebezpieczeństwo: mierzysz się z kartą w pojedynkę. Dopóki nie zostanie rozpatrzona, inni nie mogą ci doradzać, zagrywać kart, używać zdolności ani przeznaczać kart na testy.
- Odwet: jeśli ten wróg jest gotowy, gdy nie zdasz testu umiejętności, atakując go, wróg atakuje ciebie.
- Ogromny: gotowy wróg z tym słowem liczy się jako będący w zwarciu z każdym badaczem w swojej lokalizacji.
- Pieczęć: wyjmij wskazany żeton chaosu z worka chaosu i połóż go na karcie. Wraca do worka, gdy karta opuszcza grę.
- Powiązana: karty nie kupuje się do talii. Odłóż ją na bok na początku gry, jeśli w talii jest karta wymieniona w nawiasie.
- Przypływ: po rozpatrzeniu karty dobierz kolejną kartę spotkania.
- Szybka: zagranie karty nie kosztuje akcji i nie jest akcją zagrania. Szybki atut możesz zagrać w dowolnym oknie graczy w swojej turze, a szybkie wydarzenie wtedy, gdy mówi o tym jego tekst.
- Trwała: karta jest w grze od początku każdej partii, nie może jej opuścić i nie liczy się do wielkości talii.
- Ukryta: karta trafia do twojej ręki niewidziana przez innych i opuszcza ją tylko tak, jak mówi jej tekst.
- Użycia: karta wchodzi do gry z podaną liczbą żetonów podanego rodzaju.
- Wędrujący: w fazie wrogów ten wróg porusza się o jedną lokalizację w stronę miejsca podanego w nawiasie, jeśli jest gotowy i nie jest z nikim w zwarciu.
- Wygnanie: wygnana karta opuszcza twoją talię. Aby znów ją mieć, kup ją ponownie.
- Wyjątkowa: karta kosztuje dwa razy więcej doświadczenia, a talia może zawierać tylko jeden jej egzemplarz.
- Zdystansowany: patrz „[Zdystansowany](#Aloof)”.`,
  },
  {
    id: 'Agenda_Deck',
    title: 'Tajemnice (talia)',
    text: 'Patrz „[Akt, tajemnica (talie)](#Act_Deck_and_Agenda_Deck)”.',
  },
  {
    id: 'As_if',
    title: '„Tak jakby”',
    text: `Efekt ze słowami „tak jakby” rozpatrz, przyjmując, że to, co mówi, jest prawdą. Poza tym nic się nie zmienia.
- <i>Przykład: Badając inną lokalizację „tak jakbyś w niej był”, korzystasz z jej zasłony i jej wskazówek, ale nie opuszczasz własnej.</i>
- Karty z takim sformułowaniem: [pierwsza](/card/06004), [druga](/card/02186).`,
  },
  {
    id: 'Skill_Tests',
    title: 'Testy umiejętności',
    text: `Test umiejętności porównuje z trudnością jedną z twoich umiejętności: [willpower], [intellect], [combat] lub [agility].
- Karty przeznaczone na test dodają 1 za każdy pasujący symbol.
- Żeton chaosu zmienia wynik (patrz „[Przebieg testu umiejętności](#Skill_Test_Timing)”).`,
  },
  {
    id: 'Trauma',
    title: 'Trauma',
    text: `Traumy pozostają z badaczem do końca kampanii.
- Każdy scenariusz zaczynasz z 1 obrażeniem za każdą traumę fizyczną i 1 punktem przerażenia za każdą traumę psychiczną.
- Badacz, który ma tyle traum fizycznych, ile wynosi jego zdrowie, ginie. Badacz, który ma tyle traum psychicznych, ile wynosi jego poczytalność, popada w obłęd. W obu przypadkach odpada z kampanii.`,
  },
  {
    id: 'Fight',
    title: 'Walka (akcja)',
    text: `Wykonaj test [combat] przeciw wartości walki wroga w swojej lokalizacji.
- W razie sukcesu zadaj mu 1 obrażenie lub więcej, jeśli mówi tak karta.
- W razie porażki, jeśli wróg jest w zwarciu z jednym innym badaczem, obrażenia otrzymuje ten badacz.`,
  },
  {
    id: 'Self_Referential_Text',
    title: 'Własna nazwa karty',
    text: 'Karta, która wymienia własną nazwę, mówi tylko o tym egzemplarzu, a nie o innych kartach o tej samej nazwie.',
  },
  {
    id: 'At',
    title: '„W” (moment)',
    text: `Zdolność, która działa „w” określonym momencie, rozpatruje się po zdolnościach ze słowem „gdy”, a przed zdolnościami ze słowem „po” dotyczącymi tego samego momentu.
- Jeśli jest ich kilka, kolejność ustala główny badacz (patrz „[Kolejność jednoczesnych efektów](#Priority_of_Simultaneous_Resolution)”).
- Słowo „jeśli” w takiej zdolności sprawdza się, gdy ten moment nadejdzie (patrz „[Jeśli](#If)”).`,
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
  {
    id: 'Ability',
    title: 'Zdolność',
    text: `Zdolność to każdy tekst na karcie, który wpływa na grę, poza tekstem fabularnym.
- Zdolności działają tylko wtedy, gdy ich karta jest w grze, chyba że mówią lub wyraźnie sugerują co innego.
- Najpierw zapłać koszt (patrz „[Koszty](#Costs)”), potem rozpatrz to, co po nim następuje (patrz „[Efekty](#Effects)”).
- Określenie przed wyliczeniem dotyczy całego wyliczenia (patrz „[Określenia](#Qualifiers)”).
- Karta, która wymienia własną nazwę, mówi tylko o tym egzemplarzu (patrz „[Własna nazwa karty](#Self_Referential_Text)”).`,
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Zdolności stałe',
        text: `Zdolności stałej nie poprzedza ani symbol, ani pogrubione słowo. Działa cały czas, gdy jej karta jest w grze, a warunek jest spełniony.
- Nie aktywuje się jej i nikt nie może z niej zrezygnować.
- Działanie kilku zdolności stałych się sumuje.`,
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Zdolności wymuszone',
        text: `Zdolność zaczynającą się od słowa <b>Wymuszone</b> trzeba rozpatrzyć za każdym razem, gdy nadejdzie jej moment.
- W tym samym momencie ma pierwszeństwo przed wszystkimi zdolnościami [reaction].
- Jeśli jest ich kilka, kolejność ustala główny badacz (patrz „[Kolejność jednoczesnych efektów](#Priority_of_Simultaneous_Resolution)”).`,
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Zdolności objawienia',
        text: 'Zdolność zaczynającą się od słowa <b>Objawienie</b> rozpatrz, gdy tylko badacz dobierze jej kartę, zanim stanie się z nią cokolwiek innego (patrz „[Objawienie](#Revelation)”).',
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Zdolności aktywowane',
        text: `Zdolność aktywowana zaczyna się od symbolu. Sam decydujesz, czy jej użyć.
- Zdolności [free] używasz w dowolnym oknie graczy (patrz „[Dodatek II: przebieg gry](#Appendix_II_Timing_and_Gameplay)”).
- Zdolności [reaction] używasz, gdy zajdzie jej warunek, raz za każdym razem.
- Zdolności [action] używasz w swojej turze akcją aktywacji. Każdy symbol [action] kosztuje jedną akcję.
- Możesz użyć zdolności tylko wtedy, gdy możesz zapłacić cały jej koszt, a jej efekt może coś zmienić.
- Poza symbolami wybór daje też słowo „możesz” (patrz „[Możesz](#May)”).`,
      },
      {
        id: 'Abilities_Keywords',
        title: 'Słowa kluczowe w zdolnościach',
        text: `Słowo kluczowe to jedno słowo lub kilka słów, które zastępują dłuższą zasadę (patrz „[Słowa kluczowe](#Keywords)”).
- Dwa takie same słowa kluczowe działają jak jedno.`,
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Polecenia pojawienia i ofiary',
        text: `Znajdują się na kartach wrogów.
- Polecenie pojawienia mówi, gdzie wróg wchodzi do gry (patrz „[Pojawienie](#Spawn)”).
- Polecenie ofiary mówi, kogo wróg ściga i z kim wchodzi w zwarcie, gdy ma wybór (patrz „[Ofiara](#Prey)”).`,
      },
      {
        id: 'Action_Designators',
        title: 'Rodzaje akcji',
        text: `Pogrubione słowo po symbolu, na przykład <b>Walka</b>, <b>Wymykanie</b>, <b>Badanie</b> lub <b>Ruch</b>, sprawia, że zdolność jest także akcją tego rodzaju.
- Wykonaj tę akcję ze zmianami opisanymi w zdolności.
- Dotyczy jej wszystko, co pomaga lub przeszkadza w akcjach tego rodzaju.
<i>Przykład: „[action]: <b>Walka.</b> Otrzymujesz +1 [combat] do tego ataku” to atak z premią, za który płacisz jedną akcją.</i>`,
      },
    ],
  },
  {
    id: 'Aloof',
    title: 'Zdystansowany',
    text: `Zdystansowany to słowo kluczowe wrogów. Taki wróg sam nie wchodzi z nikim w zwarcie, ani gdy się pojawia, ani później.
- Badacz w jego lokalizacji może wejść z nim w zwarcie akcją lub dzięki efektowi karty.
- Nie można go atakować, dopóki nie jest z nikim w zwarciu.`,
  },
  {
    id: 'Engagement',
    title: 'Zwarcie',
    text: `Gotowy wróg wchodzi w zwarcie z badaczem, gdy tylko obaj znajdą się w tej samej lokalizacji. Przebywa wtedy w jego strefie zagrożenia, porusza się razem z nim i atakuje go w fazie wrogów.
- Jeśli jest tam kilku badaczy, decyduje polecenie ofiary (patrz „[Ofiara](#Prey)”).
- Wyczerpany wróg nie wchodzi z nikim w zwarcie, dopóki nie będzie gotowy.`,
  },
];

/**
 * Must stay the default export, because the loaders in EDITIONS promise a module with a default
 * array and rulesJson reads own.default. The module is evaluated once, so later requests for
 * Polish receive this same array object. The fill step in completed splices into a spread copy of
 * the list it is given and builds new objects for entries whose rules it fills, so English entries
 * put in for one request do not pile up here for the next.
 */
export default rules;
