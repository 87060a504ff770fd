/*
 * Holds the German rules reference as plain data: one ordered array of entries, each with an id, a
 * title and a text, and some with a nested list of entries of the same shape. Nothing is computed
 * here. The import is type-only and vanishes at compile time, so loading the module just builds
 * the array and hands it out as the default export. Entries depend on each other through links
 * inside their texts, where "#" is followed by the id of another entry, nested ones included.
 * Titles and link labels are German while the ids stay English, so an id is a key and not wording
 * to translate.
 */
import type { RuleItem } from './types';

/**
 * The annotation checks the shape of each entry but not what its text says, so a link to a renamed
 * id still compiles. For example, "[Beute](#Prey)" stands in both
 * Spawn_Instructions_and_Prey_Instructions and Engagement, and both must follow if Prey gets
 * another id. Brackets with no "(#…)" after them, such as [action] or [per_investigator], are
 * symbol names and must stay untranslated. Line breaks in the template literals are part of the
 * text and separate list items and numbered steps, so their continuation lines start at the
 * margin: indenting them would put spaces into the string. The order follows the English ids, not
 * the German alphabet.
 */
const rules: RuleItem[] = [
  {
    id: 'Golden_Rule',
    title: 'Die goldene Regel',
    text: `Widerspricht eine Karte den Regeln, gilt die Karte.
- „Kann nicht“ gilt unbedingt: Kein anderer Effekt setzt sich darüber hinweg.`,
  },
  {
    id: 'Grim_Rule',
    title: 'Die grimmige Regel',
    text: `Findet ihr auf eine Regelfrage keine Antwort, entscheidet sie so, wie es für die Ermittler gerade am schlechtesten ist, und spielt weiter.
<i>Beispiel: Niemand weiß, ob „verliere 1 Ressource“ oder „nimm 1 Horror“ zuerst kommt. Wählt die Reihenfolge, die mehr schadet.</i>`,
  },
  {
    id: 'The_Silver_Rule',
    title: 'Die silberne Regel',
    text: 'Widerspricht eine Karte des Szenarios einer Spielerkarte, gilt die Karte des Szenarios.',
  },
  {
    id: 'A_An',
    title: 'Ein, eine',
    text: `In einer Bedingung bedeutet „ein“ oder „eine“ mindestens eins, in einem Effekt genau eins.
<i>Beispiel: „Falls ein Gegner an deinem Ort ist“ trifft auch bei drei Gegnern zu.</i>`,
  },
  {
    id: 'Ability',
    title: 'Fähigkeit',
    text: `Eine Fähigkeit ist jeder Text auf einer Karte, der das Spiel beeinflusst. Stimmungstext gehört nicht dazu.
- Fähigkeiten wirken nur, solange ihre Karte im Spiel ist, außer sie sagen oder meinen eindeutig etwas anderes.
- Bezahle zuerst die Kosten (siehe "[Kosten](#Costs)") und handle dann ab, was folgt (siehe "[Effekte](#Effects)").
- Ein beschreibendes Wort vor einer Aufzählung gilt für die ganze Aufzählung (siehe "[Nähere Bestimmungen](#Qualifiers)").
- Eine Karte, die sich selbst nennt, meint nur dieses Exemplar (siehe "[Selbstbezüglicher Text](#Self_Referential_Text)").`,
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Ständige Fähigkeiten',
        text: `Vor einer ständigen Fähigkeit steht weder ein Symbol noch ein fettes Wort. Sie gilt immer, solange ihre Karte im Spiel und ihre Bedingung erfüllt ist.
- Sie wird nicht ausgelöst, und niemand kann auf sie verzichten.
- Mehrere ständige Fähigkeiten addieren sich.`,
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Erzwungene Fähigkeiten',
        text: `Eine Fähigkeit, die mit <b>Erzwungen</b> – beginnt, muss jedes Mal abgehandelt werden, wenn ihr Zeitpunkt kommt.
- Zum selben Zeitpunkt geht sie jeder [reaction]-Fähigkeit vor.
- Bei mehreren bestimmt der Ermittlungsleiter die Reihenfolge.
Siehe auch: "[Vorrang bei gleichzeitiger Abhandlung](#Priority_of_Simultaneous_Resolution)".`,
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Enthüllungsfähigkeiten',
        text: `Handle eine Fähigkeit, die mit <b>Enthüllung</b> – beginnt, ab, sobald ein Ermittler ihre Karte zieht und bevor irgendetwas anderes mit der Karte geschieht.
Siehe auch: "[Enthüllung](#Revelation)".`,
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Ausgelöste Fähigkeiten',
        text: `Eine ausgelöste Fähigkeit beginnt mit einem Symbol. Du entscheidest, ob du sie nutzt.
[free] Freie ausgelöste Fähigkeit
– Nutze sie in einem beliebigen Spielerfenster (siehe "[Anhang II: Zeitpunkte und Spielablauf](#Appendix_II_Timing_and_Gameplay)").
[reaction] Reaktion
– Nutze sie, wenn ihre Bedingung eintritt, und zwar einmal pro Eintreten.
[action] Aktion
– Nutze sie in deinem Zug mit einer Aktivieren-Aktion. Jedes [action]-Symbol kostet eine Aktion.
- Du kannst eine Fähigkeit nur nutzen, wenn du ihre Kosten ganz bezahlen kannst und ihr Effekt etwas ändern kann.
- Neben den Symbolen lässt auch das Wort „darf“ eine Wahl (siehe "[Darf](#May)").`,
      },
      {
        id: 'Abilities_Keywords',
        title: 'Schlüsselwörter',
        text: `Ein Schlüsselwort ist ein Wort oder eine kurze Wendung, die für eine längere Regel steht (siehe "[Schlüsselwörter](#Keywords)").
- Ein Schlüsselwort zweimal zu haben, ändert nichts.`,
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Erscheinen-Anweisungen und Beute-Anweisungen',
        text: `Sie stehen auf Gegnern.
- Eine Erscheinen-Anweisung sagt, wo der Gegner ins Spiel kommt (siehe "[Erscheinen](#Spawn)").
- Eine Beute-Anweisung sagt, wen er jagt und verwickelt, wenn er die Wahl hat (siehe "[Beute](#Prey)").`,
      },
      {
        id: 'Action_Designators',
        title: 'Aktionsbezeichner',
        text: `Ein fettes Wort nach dem Symbol, etwa <b>Kampf</b>, <b>Entkommen</b>, <b>Ermitteln</b> oder <b>Bewegen</b>, macht die Fähigkeit zugleich zu einer Aktion dieser Art.
- Führe diese Aktion mit den Änderungen aus, die die Fähigkeit nennt.
- Alles, was Aktionen dieser Art fördert oder behindert, gilt auch hier.
<i>Beispiel: „[action]: <b>Kampf.</b> Du bekommst für diesen Angriff +1 [combat]“ ist ein Angriff mit Bonus, der eine Aktion kostet.</i>`,
      },
    ],
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Szenendeck und Agendadeck',
    text: `Das Szenendeck zeigt, wie weit die Ermittler gekommen sind, das Agendadeck, wie weit ihre Widersacher sind.
- Szenen rücken durch Hinweise vor (siehe "[Hinweise](#Clues)"). Im Zug eines beliebigen Ermittlers dürfen die Ermittler als [free]-Fähigkeit gemeinsam so viele ausgeben, wie die Szene verlangt.
- Agenden rücken durch Verderben vor (siehe "[Verderben](#Doom)"), das in der Mythosphase gezählt wird.
- Eine Zahl mit [per_investigator] wird mit der Anzahl der Ermittler multipliziert, die das Szenario begonnen haben.
- Eine Szene oder Agenda mit <b>Ziel</b> – rückt vor, wie dieser Text es sagt.
So rückt das Szenen- oder Agendadeck vor:
1. Nimm die Marker von der Karte. Rückt eine Agenda vor, nimm auch alles Verderben von den anderen Karten im Spiel.
2. Drehe die Karte um und befolge ihre Rückseite.
3. Sagt die Rückseite nichts anderes, wird die nächste Karte des Decks zur aktuellen.
- Erreichst du **(→A#)**, endet das Szenario: Lies die Auflösung mit dieser Nummer.`,
  },
  {
    id: 'Action',
    title: 'Aktion',
    text: `In deinem Zug darfst du bis zu **drei** Aktionen in beliebiger Reihenfolge durchführen, auch mehrmals dieselbe.
- Die Liste der Aktionen steht in Schritt 2.2.1 (siehe "[Ermittlungsphase](#Investigation_Phase)").
- Beende eine Aktion, bevor du die nächste beginnst.
- Ungenutzte Aktionen verfallen am Ende deines Zuges.`,
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '„Nur als deine erste Aktion“',
        text: 'Du kannst eine solche Aktion nur durchführen, wenn du in diesem Zug noch keine andere durchgeführt hast. Fähigkeiten und Karten, die keine Aktion kosten, dürfen ihr vorausgehen.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: 'Eine Aktion „durchführen“ oder „ausführen“',
        text: `Eine Aktion durchzuführen heißt, eine deiner Aktionen dafür auszugeben. Eine Aktion auszuführen heißt, zu tun, was sie bewirkt, gleich womit sie bezahlt wird.
- <i>Beispiel: Durch ein Ereignis, das dich bewegt, „ohne eine Aktion auszugeben“, führst du eine Bewegen-Aktion aus, aber nicht durch.</i>`,
      },
    ],
  },
  {
    id: 'Activate_Action',
    title: 'Aktivieren-Aktion',
    text: `Nutze eine [action]-Fähigkeit. Sie darf stehen auf:
- einer Karte, die du kontrollierst
- einer Karte in deiner Bedrohungszone
- deinem Ort oder einer Begegnungskarte an deinem Ort
- der aktuellen Szene oder Agenda
Gib für jedes [action]-Symbol davor eine Aktion aus: [action][action] kostet zwei.
- Spielbereite Gegner, die mit dir verwickelt sind, führen Gelegenheitsangriffe aus, außer die Fähigkeit ist eine Aktion zum Kämpfen, Entkommen, Verhandeln oder Aufgeben.`,
  },
  {
    id: 'Active_Player',
    title: 'Aktiver Spieler',
    text: 'Aktiver Spieler ist, wessen Ermittler in der Ermittlungsphase gerade am Zug ist.',
  },
  {
    id: 'After',
    title: 'Nachdem',
    text: `Eine Fähigkeit mit „nachdem …“ wird genutzt, sobald das Genannte vollständig abgehandelt ist.
- Zuerst kommen erzwungene Fähigkeiten, dann [reaction]-Fähigkeiten.
Siehe auch: "[Fähigkeit](#Ability)".`,
  },
  {
    id: 'Additional_Costs',
    title: 'Zusätzliche Kosten',
    text: `Zusätzliche Kosten werden zusammen mit den üblichen Kosten einer Karte, Fähigkeit oder Aktion bezahlt.
- Kannst du nicht alles bezahlen, kannst du die Sache gar nicht tun.
<i>Beispiel: Bei „gib als zusätzliche Kosten für das Bewegen 1 Ressource aus“ bleibt ein Ermittler ohne Ressourcen, wo er ist.</i>`,
  },
  {
    id: 'Agenda_Deck',
    title: 'Agendadeck',
    text: 'Siehe "[Szenendeck und Agendadeck](#Act_Deck_and_Agenda_Deck)".',
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'tcu', 'tde'],
    title: 'Wachsam',
    text: `„Wachsam“ ist ein Schlüsselwort von Gegnern. Misslingt einem Ermittler eine Fertigkeitsprobe, um einem spielbereiten Gegner mit „Wachsam“ zu entkommen, greift dieser Gegner ihn an, sobald die Ergebnisse der Probe angewendet sind.
- Das geschieht unabhängig davon, ob er mit diesem Ermittler verwickelt ist.
- Dieser Angriff erschöpft ihn nicht.`,
  },
  {
    id: 'Aloof',
    title: 'Unnahbar',
    text: `„Unnahbar“ ist ein Schlüsselwort von Gegnern. Ein Gegner mit „Unnahbar“ verwickelt von sich aus niemanden, weder beim Erscheinen noch später.
- Ein Ermittler an seinem Ort kann ihn mit einer Verwickeln-Aktion oder einem Karteneffekt verwickeln.
- Solange er mit niemandem verwickelt ist, kann er nicht angegriffen werden.`,
  },
  {
    id: 'As_if',
    title: 'Als ob …',
    text: `Handle einen Effekt mit „als ob“ so ab, als träfe zu, was er sagt. Für alles andere hat sich nichts geändert.
- <i>Beispiel: Ermittelst du, „als ob du an“ einem anderen Ort „wärst“, gelten dessen Schleier und dessen Hinweise, aber du verlässt deinen eigenen Ort nie.</i>
- Karten, auf denen diese Wendung vorkommt: [erste Karte](/card/06004), [zweite Karte](/card/02186).`,
  },
  {
    id: 'Asset_Cards',
    title: 'Vorteilskarten',
    text: `Vorteilskarten sind Gegenstände, Verbündete, Zauber und andere bleibende Hilfen. Du spielst sie mit einer Spielen-Aktion: Bezahle ihre Kosten und lege sie in deine Spielzone, wo sie bleiben, bis etwas sie entfernt.
- Viele Vorteilskarten belegen Slots (siehe "[Slots](#Slots)").
- Eine Vorteilskarte mit Ausdauer oder Verstand kann Schaden oder Horror für dich nehmen (siehe "[Schaden/Horror zufügen](#Dealing_Damage_Horror)").
- Ihre [fast]-Fähigkeiten kosten keine Aktion, ihre [action]-Fähigkeiten schon.`,
  },
  {
    id: 'At',
    title: 'Zu einem Zeitpunkt',
    text: `Eine Fähigkeit, die „zu“ oder „am“ einem Zeitpunkt gilt, wird zwischen denen mit „wenn …“ und denen mit „nachdem …“ zum selben Zeitpunkt abgehandelt.
- Bei mehreren bestimmt der Ermittlungsleiter die Reihenfolge (siehe "[Vorrang bei gleichzeitiger Abhandlung](#Priority_of_Simultaneous_Resolution)").
- Das Wort „falls“ in einer solchen Fähigkeit wird geprüft, wenn der Zeitpunkt kommt (siehe "[Falls](#If)").`,
  },
  {
    id: 'Attach_To',
    title: 'Anhängen an',
    text: `Schiebe eine Karte, die an eine andere angehängt wird, teilweise unter diese. Beide bleiben zusammen, bis eine von ihnen das Spiel verlässt.
- Die Worte nach „hänge sie an“ werden nur in dem Moment geprüft, in dem die Karte angehängt wird.
- Verlässt die obere Karte das Spiel, lege ab, was an sie angehängt ist.
- Jede der beiden Karten wird für sich erschöpft und wieder spielbereit.`,
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Kontrolle über angehängte Karten',
        text: `Du behältst die Kontrolle über deine Karten, auch wenn sie an etwas angehängt sind, das du nicht kontrollierst.
<i>Beispiel: Nur du kannst die [reaction]-Fähigkeit deines Ereignisses nutzen, das an einen Ort angehängt ist.</i>`,
      },
      {
        id: 'Moving_Attachments',
        title: 'Angehängte Karten bewegen',
        text: `Eine Karte, die von einer Karte zu einer anderen wechselt, bleibt im Spiel und behält ihre Marker.
- Könnte sie an die neue Karte nicht angehängt werden, bleibt sie, wo sie ist.`,
      },
    ],
  },
  {
    id: 'Attack_of_Opportunity',
    title: 'Gelegenheitsangriff',
    text: `Führst du eine Aktion durch, während spielbereite Gegner mit dir verwickelt sind, greift dich jeder von ihnen an, außer du kämpfst, entkommst, verhandelst oder gibst auf.
- Die Angriffe erfolgen, nachdem du die Aktion bezahlt hast, und vor ihrem Effekt.
- Sie erschöpfen die Gegner nicht.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Automatischer Fehlschlag/Erfolg',
    text: `Misslingt eine Fertigkeitsprobe automatisch, gilt dein Fertigkeitswert für sie als 0.
Gelingt sie automatisch, gilt ihre Schwierigkeit als 0.`,
  },
  {
    id: 'Clues',
    title: 'Hinweise',
    text: `Hinweise finden die Ermittler an Orten und geben sie aus, um die Szene vorrücken zu lassen.
- Wird ein Ort enthüllt, lege so viele Hinweise auf ihn, wie sein Hinweiswert angibt. Mit [per_investigator] multiplizierst du ihn mit der Anzahl der Ermittler, die das Szenario begonnen haben.
- Um einen Hinweis zu entdecken, nimm ihn von deinem Ort, meist mit einer Ermitteln-Aktion: Lege eine [intellect]-Probe gegen den Schleier des Ortes ab.
- Ein Ermittler, der ausscheidet, lässt seine Hinweise an seinem Ort zurück.`,
  },
  {
    id: 'Costs',
    title: 'Kosten',
    text: `Kosten sind, was du hergibst, um etwas zu nutzen: die Ressourcenkosten einer Karte, die Aktionen einer Fähigkeit oder was vor ihrem Doppelpunkt steht.
- Bezahle alles oder fange gar nicht an.
- Bezahle nur mit dem, was du kontrollierst, außer der Text sagt etwas anderes.
- Sind die Kosten bezahlt, folgt der Effekt. Wird er aufgehoben, bleiben sie bezahlt.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: 'Schaden/Horror zufügen',
    text: `Wird einem Ermittler Schaden, Horror oder beides zugefügt:
1. Weise jeden Punkt dem Ermittler oder einer Vorteilskarte zu, die er kontrolliert: Schaden den Karten mit Ausdauer, Horror den Karten mit Verstand. Eine Vorteilskarte nimmt nicht mehr, als nötig ist, um sie zu besiegen.
2. Platziere alles gleichzeitig. Erst jetzt werden Karten besiegt.
- Direkter Schaden und direkter Horror können keinen Vorteilskarten zugewiesen werden.
- Eine Vorteilskarte mit so viel Schaden wie Ausdauer oder so viel Horror wie Verstand wird abgelegt. Ein Ermittler ist in diesem Fall besiegt und erleidet ein körperliches oder seelisches Trauma.`,
  },
  {
    id: 'Doom',
    title: 'Verderben',
    text: `Verderben zählt die Zeit bis zur nächsten Agenda.
- Lege in jeder Mythosphase 1 Verderben auf die aktuelle Agenda. Vergleiche dann alles Verderben auf allen Karten im Spiel mit der Zahl auf der Agenda: Ist es gleich viel oder mehr, rückt die Agenda vor.
- Zu anderen Zeiten lässt Verderben die Agenda nicht vorrücken, außer die Karte, die es platziert, sagt das.`,
  },
  {
    id: 'Effects',
    title: 'Effekte',
    text: `Ein Effekt ist, was eine Fähigkeit abgesehen von ihren Kosten bewirkt.
- Führe so viel davon aus, wie du kannst, und lass den Rest weg.
- Was auf das Wort „dann“ folgt, geschieht nur, wenn alles davor vollständig ausgeführt wurde.
- Ein Effekt, der „bis“ zu einem Zeitpunkt anhält, endet von selbst, auch wenn seine Karte das Spiel verlassen hat.`,
  },
  {
    id: 'Elimination',
    title: 'Ausscheiden',
    text: `Ein Ermittler, der aufgibt oder besiegt wird, scheidet aus und nimmt am Szenario nicht mehr teil.
- Lege seine Hinweise auf seinen Ort. Gegner, die mit ihm verwickelt sind, bleiben dort.
- Entferne seine übrigen Karten aus dem Spiel.
- Ist niemand mehr übrig, endet das Szenario ohne Auflösung, außer der Kampagnenleitfaden sagt etwas anderes.`,
  },
  {
    id: 'Engagement',
    title: 'Verwickeln',
    text: `Ein spielbereiter Gegner verwickelt einen Ermittler, sobald beide am selben Ort sind. Er liegt dann in dessen Bedrohungszone, bewegt sich mit ihm und greift ihn in der Gegnerphase an.
- Sind dort mehrere Ermittler, entscheidet seine Beute-Anweisung (siehe "[Beute](#Prey)").
- Ein erschöpfter Gegner verwickelt niemanden, bis er wieder spielbereit ist.`,
  },
  {
    id: 'Evade',
    title: 'Entkommen',
    text: `Lege eine [agility]-Probe gegen den Entkommen-Wert eines Gegners ab, der mit dir verwickelt ist.
- Gelingt sie, erschöpfe den Gegner. Er ist nicht mehr mit dir verwickelt.
- Misslingt sie, bleibt er mit dir verwickelt, greift aber nicht an.`,
  },
  {
    id: 'Fight',
    title: 'Kampf',
    text: `Lege eine [combat]-Probe gegen den Kampfwert eines Gegners an deinem Ort ab.
- Gelingt sie, füge ihm 1 Schaden zu, oder mehr, falls eine Karte es sagt.
- Misslingt sie und ist er mit genau einem anderen Ermittler verwickelt, nimmt dieser den Schaden.`,
  },
  {
    id: 'If',
    title: 'Falls',
    text: 'Was von „falls“ abhängt, geschieht nur, wenn die Bedingung in dem Moment erfüllt ist, in dem der Effekt abgehandelt wird.',
  },
  {
    id: 'Keywords',
    title: 'Schlüsselwörter',
    text: `- „Außergewöhnlich“: Die Karte kostet doppelt so viel Erfahrung, und ein Deck enthält nur ein Exemplar.
- „Anwendungen“: Die Karte kommt mit so vielen Markern der genannten Art ins Spiel.
- „Dauerhaft“: Die Karte beginnt jede Partie im Spiel, kann es nicht verlassen und zählt nicht zur Deckgröße.
- „Exil“: Eine Karte, die ins Exil geht, verlässt dein Deck. Um sie wiederzubekommen, musst du sie neu kaufen.
- „Gebunden“: Die Karte wird nicht für ein Deck gekauft. Lege sie zu Beginn beiseite, falls dein Deck die in Klammern genannte Karte enthält.
- „Gefahr“: Du stellst dich der Karte allein. Bis sie abgehandelt ist, können andere dich nicht beraten, keine Karten spielen oder beitragen und keine Fähigkeiten nutzen.
- „Gewaltig“: Solange dieser Gegner spielbereit ist, gilt er als mit jedem Ermittler an seinem Ort verwickelt.
- „Jäger“: In der Gegnerphase bewegt sich dieser Gegner einen Ort auf den nächstgelegenen Ermittler zu, falls er spielbereit und mit niemandem verwickelt ist.
- „Myriade“: Ein Deck kann drei Exemplare enthalten, und du bezahlst nur für eines Erfahrung.
- „Patrouille“: In der Gegnerphase bewegt sich dieser Gegner einen Ort auf das Ziel in Klammern zu, falls er spielbereit und mit niemandem verwickelt ist.
- „Schnell“: Die Karte zu spielen kostet keine Aktion und ist keine Spielen-Aktion. Eine schnelle Vorteilskarte kann in jedem Spielerfenster deines Zuges gespielt werden, ein schnelles Ereignis dann, wenn sein Text es sagt.
- „Verborgen“: Die Karte kommt ungesehen auf deine Hand und verlässt sie nur so, wie ihr eigener Text es sagt.
- „Versiegeln“: Nimm den genannten Chaosmarker aus dem Chaosbeutel und lege ihn auf die Karte. Er kehrt zurück, wenn die Karte das Spiel verlässt.
- „Woge“: Nachdem du die Karte abgehandelt hast, ziehe eine weitere Begegnungskarte.
- „Zurückschlagen“: Ist dieser Gegner spielbereit, wenn dir eine Fertigkeitsprobe für einen Angriff auf ihn misslingt, greift er dich an.
Siehe auch: "[Unnahbar](#Aloof)", "[Wachsam](#Alert)".`,
  },
  {
    id: 'Lead_Investigator',
    title: 'Ermittlungsleiter',
    text: 'Die Ermittler wählen zu Beginn jedes Szenarios einen von ihnen zum Ermittlungsleiter. Er entscheidet immer dann, wenn die Regeln eine Reihenfolge oder eine Wahl offenlassen.',
  },
  {
    id: 'May',
    title: 'Darf',
    text: 'Wen das Wort „darf“ anspricht, der entscheidet, ob es geschieht. Ohne „darf“ ist ein Effekt nicht freiwillig.',
  },
  {
    id: 'Prey',
    title: 'Beute',
    text: `Könnte ein Gegner mehrere Ermittler verwickeln oder sind bei seiner Jagd mehrere gleich nah, sagt seine Anweisung <b>Beute</b> –, wen er nimmt.
- Passen mehrere oder keiner, wählt der Ermittlungsleiter.
- Mit dem Wort „nur“ ignoriert der Gegner alle anderen.`,
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Vorrang bei gleichzeitiger Abhandlung',
    text: `- Geschehen mehrere Dinge gleichzeitig, bestimmt der Ermittlungsleiter, in welcher Reihenfolge sie abgehandelt werden.
- Erzwungene Fähigkeiten gehen [reaction]-Fähigkeiten desselben Zeitpunkts vor.
- Lässt ein Effekt mehrere Ermittler wählen, tun sie das in Spielerreihenfolge, beginnend mit dem Ermittlungsleiter.`,
  },
  {
    id: 'Qualifiers',
    title: 'Nähere Bestimmungen',
    text: `Ein beschreibendes Wort vor einer Aufzählung gilt für jedes ihrer Glieder.
<i>Beispiel: „Alle erschöpften Gegner und Vorteilskarten“ meint erschöpfte Gegner und erschöpfte Vorteilskarten.</i>`,
  },
  {
    id: 'Resign',
    title: 'Aufgeben',
    text: 'Ein Ermittler, der aufgibt, verlässt das Szenario, ohne besiegt zu sein, und erleidet dafür kein Trauma (siehe "[Ausscheiden](#Elimination)").',
  },
  {
    id: 'Revelation',
    title: 'Enthüllung',
    text: `Zieht ein Ermittler eine Begegnungskarte oder Schwäche mit einer Enthüllungsfähigkeit, wird diese Fähigkeit zuerst abgehandelt.
- Eine Verratskarte wird danach abgelegt, außer ihr Text legt sie woandershin.
- Ein Gegner erscheint nach seiner Enthüllungsfähigkeit.`,
  },
  {
    id: 'Self_Referential_Text',
    title: 'Selbstbezüglicher Text',
    text: 'Nennt eine Karte sich selbst, meint sie nur dieses Exemplar und keine anderen gleichen Namens.',
  },
  {
    id: 'Skill_Tests',
    title: 'Fertigkeitsproben',
    text: `Eine Fertigkeitsprobe vergleicht eine deiner Fertigkeiten mit einer Schwierigkeit: [willpower], [intellect], [combat] oder [agility].
- Karten, die du beiträgst, geben +1 für jedes passende Symbol.
- Ein Chaosmarker verändert das Ergebnis (siehe "[Ablauf einer Fertigkeitsprobe](#Skill_Test_Timing)").`,
  },
  {
    id: 'Slots',
    title: 'Slots',
    text: `Die Slots begrenzen, wie viele Vorteilskarten einer Art du im Spiel haben kannst:
- 1 Zubehör
- 1 Körper
- 1 Verbündeter
- 2 Hände
- 2 Arkan
- 1 Tarot
Passt eine neue Vorteilskarte nicht, lege andere ab, während sie ins Spiel kommt, bis sie passt. Eine Vorteilskarte ohne Slotsymbol belegt keinen Slot.`,
  },
  {
    id: 'Spawn',
    title: 'Erscheinen',
    text: `Ein Gegner mit der Anweisung <b>Erscheinen</b> – kommt an dem Ort ins Spiel, den sie nennt.
- Ohne eine solche kommt er verwickelt mit dem Ermittler ins Spiel, der ihn gezogen hat.
- Passen mehrere Orte, wählt dieser Ermittler. Passt keiner, lege den Gegner ab.
- Er verwickelt sofort einen Ermittler an seinem Ort, außer ein Schlüsselwort wie „Unnahbar“ verhindert das.`,
  },
  {
    id: 'Trauma',
    title: 'Trauma',
    text: `Ein Trauma bleibt einem Ermittler für den Rest der Kampagne.
- Du beginnst jedes Szenario mit 1 Schaden für jedes körperliche Trauma und 1 Horror für jedes seelische Trauma.
- Ein Ermittler mit so vielen körperlichen Traumata wie Ausdauer wird getötet, einer mit so vielen seelischen Traumata wie Verstand wird wahnsinnig. In beiden Fällen scheidet er aus der Kampagne aus.`,
  },
  {
    id: 'Victory_Display_Victory_Points',
    title: 'Siegpunktestapel, Siegpunkte',
    text: `Lege einen Gegner mit Siegpunkten auf den Siegpunktestapel, wenn er besiegt wird. Am Ende des Szenarios kommt jeder enthüllte Ort mit Siegpunkten dazu, auf dem keine Hinweise liegen.
- Jeder Ermittler erhält so viel Erfahrung, wie der Stapel Siegpunkte zählt.`,
  },
  {
    id: 'Weakness',
    title: 'Schwäche',
    text: `Eine Schwäche ist eine Karte in deinem Deck, die gegen dich arbeitet. Handle ihre Enthüllungsfähigkeit ab, wenn du sie ziehst.
- Du kannst dich nicht dafür entscheiden, eine Schwäche aus deiner Hand abzulegen.
- Schwächen zählen nicht zur Deckgröße.`,
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Anhang II: Zeitpunkte und Spielablauf',
    text: `Eine Runde hat vier Phasen: Mythos-, Ermittlungs-, Gegner- und Unterhaltsphase. Die erste Runde einer Partie hat keine Mythosphase.
- In einem Spielerfenster, das unten jeweils angegeben ist, können die Ermittler [free]-Fähigkeiten nutzen und schnelle Karten spielen.`,
    rules: [
      {
        id: 'Mythos_Phase',
        title: 'I. Mythosphase',
        text: `1.1 Die Runde und die Phase beginnen.
1.2 Lege 1 Verderben auf die aktuelle Agenda.
1.3 Lass die Agenda vorrücken, falls genug Verderben im Spiel ist (siehe "[Verderben](#Doom)").
1.4 Jeder Ermittler zieht in Spielerreihenfolge eine Begegnungskarte und handelt sie ab.
- Spielerfenster
1.5 Die Phase endet.`,
      },
      {
        id: 'Investigation_Phase',
        title: 'II. Ermittlungsphase',
        text: `2.1 Die Phase beginnt.
- Spielerfenster
2.2 Die Ermittler entscheiden, wer als Nächstes am Zug ist.
- Spielerfenster
2.2.1 Führe bis zu dreimal eine Aktion durch, jeweils gefolgt von einem Spielerfenster:
- An deinem Ort ermitteln
- Dich zu einem verbundenen Ort bewegen
- Eine Karte ziehen
- Eine Ressource erhalten
- Eine Karte spielen
- Eine [action]-Fähigkeit aktivieren
- Gegen einen Gegner an deinem Ort kämpfen
- Einen Gegner an deinem Ort verwickeln
- Versuchen, einem mit dir verwickelten Gegner zu entkommen
2.2.2 Der Zug endet. Gehe zurück zu 2.2, bis jeder Ermittler am Zug war.
2.3 Die Phase endet.
- Solange ein spielbereiter Gegner mit dir verwickelt ist, führt er bei jeder deiner Aktionen einen Gelegenheitsangriff aus, außer du kämpfst, entkommst, verhandelst oder gibst auf.`,
      },
      {
        id: 'Enemy_Phase',
        title: 'III. Gegnerphase',
        text: `3.1 Die Phase beginnt.
3.2 Gegner mit „Jäger“ oder „Patrouille“ bewegen sich.
- Spielerfenster
3.3 Jeder Ermittler wird in Spielerreihenfolge von jedem spielbereiten Gegner angegriffen, der mit ihm verwickelt ist. Nach diesem Angriff wird der Gegner erschöpft.
- Spielerfenster
3.4 Die Phase endet.`,
      },
      {
        id: 'Upkeep_Phase',
        title: 'IV. Unterhaltsphase',
        text: `4.1 Die Phase beginnt.
- Spielerfenster
4.2 Dreht die Minikarten der Ermittler wieder auf die farbige Seite.
4.3 Macht alle erschöpften Karten spielbereit.
4.4 Jeder Ermittler zieht 1 Karte und erhält 1 Ressource.
4.5 Wer mehr als 8 Karten auf der Hand hat, legt ab, bis es 8 sind.
4.6 Die Phase und die Runde enden.`,
      },
      {
        id: 'Skill_Test_Timing',
        title: 'Ablauf einer Fertigkeitsprobe',
        text: `1. Stelle fest, welche Fertigkeit geprüft wird und wie hoch die Schwierigkeit ist.
- Spielerfenster
2. Trage Karten aus deiner Hand bei, deren Symbole zur Fertigkeit passen oder Joker sind. Jeder andere Ermittler an deinem Ort kann eine Karte beitragen.
- Spielerfenster
3. Enthülle einen Chaosmarker.
4. Handle den Effekt seines Symbols ab, falls es einen hat.
5. Zähle deinen Fertigkeitswert zusammen: deine Fertigkeit, was sie verändert, die beigetragenen Symbole und den Marker.
6. Die Probe gelingt, falls der Wert mindestens so hoch ist wie die Schwierigkeit.
7. Führe aus, was auf Erfolg oder Fehlschlag folgt.
8. Die Probe endet. Lege die beigetragenen Karten ab und den Marker zurück.`,
      },
    ],
  },
];

/**
 * Importers share this one array, because a module is evaluated once; "const" protects only the
 * binding, so sorting or editing the result in place would change it for everyone, and a copy is
 * needed first. Some facts are repeated across entries and have to change together. The four
 * exceptions to attacks of opportunity (fight, evade, parley, resign) stand in Activate_Action,
 * Attack_of_Opportunity and Investigation_Phase. Step numbers are plain text too: Action points to
 * 2.2.1, and 2.2.2 sends the reader back to 2.2, so inserting a step means correcting these by
 * hand.
 */
export default rules;
