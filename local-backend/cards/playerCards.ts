/**
 * One player card a line: code | classes, type, level | cost and icons | slot | traits | name | German name | marks.
 * Classes: g guardian, s seeker, r rogue, m mystic, u survivor, n neutral. Icons: w willpower, i intellect, c combat,
 * a agility, ? wild. A line beginning with "=" names the pack. "*" stands before the name of a unique card.
 */
export const PLAYER_CARDS = `
= core
01000|n treachery:basicweakness -|-||Random.|Unwritten Flaw|Unbeschriebener Makel|limit:5 quantity:5
01006|n asset -|3 cc?|Hand|Item. Weapon. Firearm.|Tessa's Lantern Gun|Tessas Laternenpistole|only:01001 uses:4:ammo shoot:2
01007|n treachery:weakness -|-||Task.|The Unsigned Report|Der nicht unterschriebene Bericht|only:01001 cling:willpower
01008|n asset -|2 ii?|Accessory|Item. Tool.|Osric's Folding Map|Osrics Faltkarte|only:01002 look:2
01009|n treachery:weakness -|-||Curse.|A Street That Moved|Die verschobene Straße|only:01002 cling:intellect
01010|n asset -|1 aa?||Item. Coin.|Toll of Two Rivers|Zoll der zwei Flüsse|only:01003 fast gain:2
01011|n enemy:weakness -|-||Criminal.|The Patient Creditor|Der geduldige Gläubiger|only:01003 foe:3:3:2:1:- hunter
01012|n asset -|2 ww?|Arcane|Ritual.|Ilse's Salt Circle|Ilses Salzkreis|only:01004 uses:3:charges cast:2
01013|n treachery:weakness -|-||Omen.|The Ninth Knock|Das neunte Klopfen|only:01004 trial:willpower:4:horror
01014|n asset -|1 ?||Item. Charm.|Pim's Tin Whistle|Pims Blechpfeife|only:01005 ward
01015|n treachery:weakness -|-||Madness.|Home Is Elsewhere|Zuhause ist anderswo|only:01005 discard:2
01016|g asset 0|3 c|Hand|Item. Weapon. Firearm.|Signal Pistol|Signalpistole|uses:4:ammo shoot:1
01017|g asset 0|2 w||Talent.|Drill Routine|Eingeübter Drill|pay:willpower pay:combat
01018|g asset 0|4 c|Ally|Ally. Police.|*Constable Wray|Wachtmeister Wray|hp:2:2 plus:combat
01019|g asset 0|2 w||Item. Medicine.|Field Dressing|Feldverband|uses:3:supplies heal:damage
01020|g asset 0|3 c|Hand|Item. Weapon. Melee.|Harbour Hook|Hafenhaken|strike:1
01021|g asset 0|4 i|Ally|Ally. Guard.|Kennel Master|Zwingermeister|hp:3:1 ward
01022|g event 0|1 cc||Spirit.|Hold the Stair|Haltet die Treppe|hurt:1
01023|g event 0|1 w||Tactic.|Step Between|Dazwischentreten|fast ward
01024|g event 0|5 cc||Tactic.|Powder Keg|Pulverfass|hurt:3
01025|g skill 0|- c||Practiced.|Heavy Swing|Schwerer Schwung|win:damage
01026|g event 1|2 wa||Insight.|Read the Tracks|Spuren lesen|find:1 draw:1
01027|g skill 2|- wcc||Practiced.|Bellows for Lungs|Lungen wie Blasebälge|win:card
01028|g asset 2|4 cc|Ally|Ally. Police.|*Constable Wray|Wachtmeister Wray|hp:3:2 plus:combat hurt:1
01029|g asset 4|5 ccc|Hand x2|Item. Weapon. Firearm.|Coast Guard Rifle|Küstenwachgewehr|uses:5:ammo shoot:3
01030|s asset 0|1 i|Hand|Item. Tool.|Jeweller's Loupe|Juwelierlupe|fast plus:intellect
01031|s asset 0|3 i|Hand|Item. Tome.|Almanac of Small Errors|Almanach der kleinen Irrtümer|search:3:Insight
01032|s asset 0|2 ia|Ally|Ally. Miskatonic.|Night Archivist|Nachtarchivarin|hp:1:1 search:3:Tome
01033|s asset 0|4 i|Ally|Ally. Medic.|*Dr. Hesper Lowe|Dr. Hesper Lowe|hp:1:3 plus:intellect
01034|s asset 0|2 i||Talent.|Cross-Indexing|Querverweise|pay:intellect pay:agility
01035|s asset 0|2 w||Item. Medicine.|Surgeon's Roll|Chirurgentasche|uses:3:supplies heal:horror
01036|s event 0|2 ii||Insight.|Trace the Outline|Den Umriss nachzeichnen|find:2
01037|s event 0|0 i||Insight.|A Page Out of Order|Eine Seite am falschen Platz|fast draw:1
01038|s event 0|1 ii||Insight. Tactic.|Bar the Library|Die Bibliothek verriegeln|ward
01039|s skill 0|- i||Practiced.|Patient Reading|Geduldiges Lesen|win:clue
01040|s asset 1|1 i|Hand|Item. Tool.|Jeweller's Loupe|Juwelierlupe|fast plus:intellect look:1
01041|s asset 2|4 ii|Ally|Ally. Medic.|*Dr. Hesper Lowe|Dr. Hesper Lowe|hp:2:3 plus:intellect draw:1
01042|s asset 3|3 iw|Accessory|Item. Relic.|Compass Without North|Kompass ohne Norden|look:3
01043|s event 2|3 iii||Insight.|The Whole Drawing|Die ganze Zeichnung|find:3
01044|r asset 0|1 a||Item. Illicit.|Loaded Coin|Gezinkte Münze|fast gain:1
01045|r asset 0|2 a|Hand|Item. Tool. Illicit.|Bent Hairpin|Verbogene Haarnadel|look:1 slip:1
01046|r asset 0|3 a|Hand|Item. Weapon. Firearm. Illicit.|Sleeve Gun|Ärmelpistole|uses:3:ammo shoot:1
01047|r asset 0|4 i|Ally|Ally. Criminal.|*Lottie Brass|Lottie Brass|hp:3:2 plus:agility
01048|r asset 0|4 w|Ally|Ally. Criminal.|Dockside Runner|Hafenläufer|hp:2:2 gain:1
01049|r asset 0|2 a||Talent.|Quick Fingers|Flinke Finger|pay:agility pay:intellect
01050|r event 0|1 aa||Trick.|Over the Roofs|Über die Dächer|fast move
01051|r event 0|2 a||Trick.|Pocket the Proof|Den Beweis einstecken|find:1 gain:1
01052|r event 0|0 i||Favor.|Called-In Favour|Eingelöster Gefallen|gain:3
01053|r skill 0|- ?||Innate. Gambit.|Nothing to Lose|Nichts zu verlieren|win:money
01054|r asset 1|2 aa|Ally|Ally. Criminal.|*Lottie Brass|Lottie Brass|hp:3:2 plus:agility:2
01055|r asset 3|3 ca|Hand|Item. Weapon. Illicit.|Widow's Fan|Witwenfächer|strike:2 slip:2
01056|r event 2|2 aaa||Trick.|Gone by Morning|Am Morgen verschwunden|fast move gain:2
01057|r skill 3|- ??||Innate. Gambit.|Double the Stakes|Doppelter Einsatz|exceptional win:money
01058|m asset 0|3 w|Arcane|Spell.|Ember Script|Glutschrift|uses:4:charges cast:0
01059|m asset 0|4 i|Arcane|Spell.|Lamp of Hindsight|Lampe der Rückschau|uses:3:charges scry:0
01060|m asset 0|1 w|Accessory|Item. Charm.|Knotted Prayer|Geknotetes Gebet|plus:willpower
01061|m asset 0|4 w|Ally|Ally. Sorcerer.|*Old Veneer|Meister Furnier|hp:2:2 plus:willpower
01062|m asset 0|2 w||Talent.|Steady Breathing|Ruhiger Atem|pay:willpower pay:intellect
01063|m asset 0|2 i|Hand|Item. Relic.|Splinter of a Door|Türsplitter|uses:2:offerings draw:1
01064|m event 0|1 ww||Spell.|Unsay It|Nimm es zurück|fast ward
01065|m event 0|3 wi||Spell.|Borrowed Hour|Geborgte Stunde|ready draw:1
01066|m event 0|2 wc||Spell.|Cold Lightning|Kalter Blitz|hurt:2
01067|m skill 0|- w||Innate.|Without Blinking|Ohne zu blinzeln|win:card
01068|m asset 3|3 ww|Arcane|Spell.|Ember Script|Glutschrift|uses:4:charges cast:2
01069|m asset 2|3 wi|Arcane|Spell.|Lamp of Hindsight|Lampe der Rückschau|uses:4:charges scry:1
01070|m event 3|2 www||Spell.|Unsay It|Nimm es zurück|fast ward draw:1
01071|m asset 5|4 ww?|Arcane x2|Spell. Ritual.|House of Mirrors Rite|Ritus des Spiegelhauses|uses:5:charges cast:3 scry:3
01072|u asset 0|1 a|Hand|Item. Weapon. Melee.|Fence Slat|Zaunlatte|strike:2
01073|u asset 0|2 w||Item. Clothing.|Second-Hand Luck|Glück aus zweiter Hand|gain:1
01074|u asset 0|3 w|Body|Item. Clothing.|Patched Oilskin|Geflicktes Ölzeug|hp:2:1
01075|u asset 0|1 a|Ally|Ally. Creature.|*Biscuit|Keks|hp:1:2 ward
01076|u asset 0|2 c||Talent.|Stubborn Streak|Sturkopf|pay:willpower pay:agility
01077|u asset 0|3 i|Ally|Ally. Wayfarer.|Lock Keeper|Schleusenwärterin|hp:2:2 plus:intellect
01078|u event 0|0 wa||Fortune.|Wrong Address|Falsche Adresse|fast ward
01079|u event 0|1 w||Fortune.|What the Tide Left|Was die Flut übrig ließ|gain:2 draw:1
01080|u event 0|2 cc||Improvised.|Drop the Chandelier|Den Kronleuchter fallen lassen|hurt:3 exile
01081|u skill 0|- ?||Innate.|Not Today|Nicht heute|win:back
01082|u asset 2|1 aa|Ally|Ally. Creature.|*Biscuit|Keks|hp:2:3 ward
01083|u event 1|0 waa||Fortune.|Wrong Address|Falsche Adresse|fast ward draw:1
01084|u asset 3|2 cw|Hand|Item. Weapon. Melee.|Grandmother's Poker|Großmutters Schürhaken|strike:3
01085|u skill 2|- ??||Innate.|Not Today|Nicht heute|win:back
01086|n asset 0|1 c|Hand|Item. Weapon. Melee.|Bread Blade|Brotklinge|quantity:2 strike:1
01087|n asset 0|2 i|Hand|Item. Tool.|Storm Lamp|Sturmlampe|quantity:2 uses:3:supplies look:2
01088|n event 0|0||Supply.|Pawn Ticket|Pfandschein|quantity:2 gain:3
01089|n skill 0|- ww||Innate.|Set Jaw|Zusammengebissene Zähne|quantity:2 win:card
01090|n skill 0|- ii||Innate.|Itch Behind the Ear|Kribbeln hinterm Ohr|quantity:2 win:card
01091|n skill 0|- cc||Innate.|Downhill Shoulder|Schulter voraus|quantity:2 win:card
01092|n skill 0|- aa||Innate.|Half a Step Early|Einen halben Schritt früher|quantity:2 win:card
01093|n skill 0|- ?||Innate.|Plain Thinking|Einfach nachgedacht|quantity:2 win:card
01094|n asset 3|0 ?||Permanent.|Deep Pockets|Tiefe Taschen|permanent plus:willpower
01095|n asset 3|0 ?||Permanent.|Friends in Town|Freunde in der Stadt|permanent gain:1
01096|n treachery:basicweakness -|-||Madness.|Counts the Stairs|Zählt die Stufen|cling:intellect
01097|n treachery:basicweakness -|-||Madness.|Afraid of Quiet|Angst vor der Stille|cling:willpower
01098|n treachery:basicweakness -|-||Injury.|Bad Knee|Schlimmes Knie|cling:agility
01099|n treachery:basicweakness -|-||Injury.|Stiff Shoulder|Steife Schulter|cling:combat
01100|n treachery:basicweakness -|-||Flaw.|Generous to a Fault|Zu großzügig|lose:3
01101|n treachery:basicweakness -|-||Pact.|Signed in Haste|In Eile unterschrieben|omen
01102|n enemy:basicweakness -|-||Humanoid. Criminal.|Tireless Bailiff|Unermüdlicher Gerichtsvollzieher|foe:2:2:3:1:- hunter prey:agility
01103|n enemy:basicweakness -|-||Humanoid. Cultist.|Smiling Neighbour|Lächelnde Nachbarin|foe:2:3:2:-:1 hunter prey:willpower
= core2
01501|=01001
01516|=01016
01530|=01030
01544|=01044
= dwl
02010|r event -|x a||Trick.|Name Your Price|Nenne deinen Preis|only:02003 gain:1
02011|n treachery:weakness -|-||Pact.|The House Always Asks|Das Haus fragt immer nach|only:02003 lose:3
02012|n asset -|2 ww?|Hand|Item. Instrument.|Jorun's Hand Bell|Joruns Handglocke|only:02004 ward
02013|n treachery:weakness -|-||Omen.|The Bell Answers|Die Glocke antwortet|only:02004 omen
02014|n skill -|- ?||Innate.|Left-Handed Luck|Linkshändiges Glück|only:02005 win:back
02015|n treachery:weakness -|-||Blunder.|Hole in the Sack|Loch im Sack|only:02005 discard:1
02018|g asset 0|3 cw|Hand|Item. Weapon. Melee.|Picket Shield|Gartenzaunschild|strike:1 ward
02021|s asset 0|2 ii|Hand|Item. Tome.|Untitled Folio|Folio ohne Titel|uses:3:secrets find:1
02022|s event 0|1 i||Insight.|Draw the Curtain|Den Vorhang zuziehen|find:1
02027|r asset 0|2 ai||Illicit.|Borrowed Uniform|Geborgte Uniform|slip:2
02029|m asset 0|2 w|Accessory|Item. Charm.|Bottled Draught|Zugluft in der Flasche|uses:3:charges scry:0
02033|u event 0|1 ca||Improvised.|Flood the Cellar|Den Keller fluten|hurt:2
02037|n treachery:basicweakness -|-||Curse.|Owed to the Well|Dem Brunnen geschuldet|discard:2
02038|n treachery:basicweakness -|-||Madness.|Hears the Sea|Hört das Meer|trial:willpower:3:horror
= tmm
02110|r asset 1|- ||Talent.|Change of Costume|Kostümwechsel|permanent
02111|g skill 0|- wc||Practiced.|Shoulder to Shoulder|Schulter an Schulter|win:damage
= bota
02186|m event 0|2 wi||Spell.|Through the Neighbour's Door|Durch die Tür der Nachbarn|
= litas
02325|s asset 3|3 iii|Hand|Item. Tome.|Untitled Folio (First Reading)|Folio ohne Titel (Erste Lesung)|uses:4:secrets find:2
02326|s asset 3|3 iww|Hand|Item. Tome.|Untitled Folio (Second Reading)|Folio ohne Titel (Zweite Lesung)|uses:4:secrets hurt:2
= ptc
03014|n asset -|3 w?|Hand|Item. Tool.|Corin's Black Wick|Corins schwarzer Docht|only:03004 uses:5:charges cast:1
03015|n treachery:weakness -|-||Curse.|A Debt of Light|Eine Lichtschuld|only:03004 lose:4
03018|n event -|1 ???||Trick.|Another Face|Ein anderes Gesicht|only:03006 draw:2
03019|n treachery:weakness -|-||Madness.|Who Was That|Wer war das|only:03006 discard:2
03025|s asset 0|1 i||Item. Relic.|Sealed Tablet Case|Versiegeltes Tafelkästchen|uses:2:secrets draw:1
03030|r asset 0|3 a|Accessory|Item. Illicit.|Forged Season Ticket|Gefälschte Dauerkarte|gain:1
03034|m event 0|2 wi||Spell. Insight.|Ask the Empty Chair|Den leeren Stuhl befragen|find:1 draw:1
03040|n treachery:basicweakness -|-||Flaw.|Always an Audience|Stets ein Publikum|cling:agility
= tpm
03238|m event 3|x ww||Spell.|Spend the Storm|Den Sturm verausgaben|hurt:2
= tfa
04014|n skill -|- ??||Innate. Developed.|Held Breath|Angehaltener Atem|only:04005 win:back
04015|n treachery:weakness -|-||Injury.|Old River Fever|Altes Flussfieber|only:04005 cling:agility
04018|g asset 0|2 ci||Item. Supply.|Rope and Pitons|Seil und Haken|uses:4:supplies look:1
04022|s asset 0|1 ia|Hand|Item. Relic. Tome.|Rubbing of a Wall|Abrieb einer Mauer|uses:2:secrets find:1
04032|u asset 0|2 aa|Ally|Ally. Creature.|Pack Mule|Packesel|hp:4:1 gain:1
04038|n treachery:basicweakness -|-||Injury.|Jungle Cough|Dschungelhusten|trial:combat:2:damage
= tof
04106|s asset 4|- ||Talent.|Reading Between|Zwischen den Zeilen|permanent
04107|r skill 0|- aa||Innate.|Loose Grip|Lockerer Griff|win:card
04109|m asset 1|- ||Talent. Pact.|Night Studies|Nachtstudien|permanent
= tcoa
04244|n asset -|- ||Form.|Body on Loan|Geliehener Körper|
= tcu
05013|n event -|0 iii||Insight.|Dariusz's Case Notes|Dariusz' Fallnotizen|only:05002 find:1
05014|n treachery:weakness -|-||Task.|The Case Reopened|Der neu aufgerollte Fall|only:05002 cling:intellect
05021|s event 0|1 ii||Insight.|Compare the Hands|Die Handschriften vergleichen|find:1
05033|m asset 0|2 w|Accessory|Item. Charm.|Thorn Bracelet|Dornenarmband|seal:skull plus:willpower
05040|n asset 1|3 ??|Tarot|Tarot.|The Long Staff · I|Der lange Stab · I|limit:1 plus:willpower
05041|g asset 1|3 c|Tarot|Tarot.|The Bent Sword · IV|Das krumme Schwert · IV|limit:1 plus:combat
= tde
06004|r event 0|1 a||Trick.|Borrowed Footsteps|Geliehene Schritte|
06008|n event -|1 ii?||Insight.|Footnote to Murder|Fußnote zu einem Mord|only:06002 quantity:3 limit:3 find:1
06009|n treachery:weakness -|-||Blunder.|The Missing Volume|Der fehlende Band|only:06002 discard:1
06018|g asset 0|4 cw|Ally|Ally. Wayfarer.|*Sable the Sleepwalker|Sable, die Schlafwandlerin|brings:06019 hp:3:2
06019|n enemy:weakness -|-||Creature. Dreamlands.|Thing at the Bedside|Das Ding am Bett|bonded:06018 quantity:3 limit:0 foe:2:1:2:-:1
06023|s skill 0|- i||Practiced.|Crowded Margins|Volle Randspalten|myriad win:clue
06024|s asset 0|3 iw|Ally|Ally. Dreamlands.|Borrowed Reflection|Geliehenes Spiegelbild|brings:06025 hp:1:3
06025|n treachery:weakness -|-||Dreamlands.|The Mirror Is Owed|Dem Spiegel geschuldet|bonded:06024 quantity:1 limit:0 discard:1
06031|m asset 0|3 ww|Arcane|Spell.|Chalk Familiar|Kreidegefährte|brings:06032 uses:3:charges cast:0
06032|m event -|0 w||Spell.|Chalk Dust|Kreidestaub|bonded:06031 quantity:2 limit:0 hurt:1
= tsh
06112|s event 0|2 ii||Insight.|Unreadable Letter|Unlesbarer Brief|draw:2
= dsm
06167|n asset 2|- ||Talent.|Many Trades|Viele Berufe|permanent
= wgd
06282|r asset 0|2 a|Accessory|Item. Charm.|Moonlit Tab|Mondscheinrechnung|brings:06283 gain:1
06283|n treachery:weakness -|-||Pact.|Morning Bill|Rechnung am Morgen|bonded:06282 quantity:1 limit:0 lose:3
= woc
06330|u asset 0|3 wa||Ritual.|Cradle Web|Wiegennetz|brings:06331 ward
06331|n enemy:weakness -|-||Monster. Spider.|Cradle Spinner|Wiegenspinne|bonded:06330 quantity:3 limit:0 foe:1:1:3:1:-
= tic
07022|s asset 0|2 iw|Hand|Item. Relic.|Salt-Stained Ledger|Salzfleckiges Hauptbuch|uses:3:secrets find:1
07025|g asset 0|2 cw||Blessed.|Vigil Candle|Wachkerze|seal:bless plus:willpower
07030|m event 0|1 ww||Cursed. Spell.|Sing It Backwards|Sing es rückwärts|hurt:2
= itm
07303|s asset 3|- ||Talent.|Family Recipes|Familienrezepte|permanent
= eoep
08011b|n asset -|- ||Discipline.|Broken Discipline of Stone|Gebrochene Disziplin des Steins|only:08010 permanent limit:0 ready
08011a|n asset -|- ||Discipline.|Discipline of Stone|Disziplin des Steins|only:08010 permanent limit:1 plus:combat back:08011b
08012b|n asset -|- ||Discipline.|Broken Discipline of Rain|Gebrochene Disziplin des Regens|only:08010 permanent limit:0 ready
08012a|n asset -|- ||Discipline.|Discipline of Rain|Disziplin des Regens|only:08010 permanent limit:1 plus:agility back:08012b
08013b|n asset -|- ||Discipline.|Broken Discipline of Ash|Gebrochene Disziplin der Asche|only:08010 permanent limit:0 ready
08013a|n asset -|- ||Discipline.|Discipline of Ash|Disziplin der Asche|only:08010 permanent limit:1 plus:willpower back:08013b
08014b|n asset -|- ||Discipline.|Broken Discipline of Smoke|Gebrochene Disziplin des Rauchs|only:08010 permanent limit:0 ready
08014a|n asset -|- ||Discipline.|Discipline of Smoke|Disziplin des Rauchs|only:08010 permanent limit:1 plus:intellect back:08014b
08015|n treachery:weakness -|-||Flaw.|Rules of the House|Regeln des Hauses|only:08010 cling:combat
08019|gs asset 0|3 ci|Hand|Item. Weapon. Tool.|Surveyor's Staff|Vermesserstab|strike:1 look:1
08031|s asset 0|- ||Talent.|Too Many Lessons|Zu viele Lektionen|permanent
08032|sm event 0|2 iw||Insight. Spell.|Name the Stars|Die Sterne benennen|find:1 draw:1
08046|r asset 0|- ||Talent. Illicit.|Short Supply|Knappe Ware|permanent
08047|rm asset 0|2 aw|Accessory|Item. Charm. Cursed.|Gambler's Saint|Heiliger der Spieler|seal:curse gain:1
08059|m asset 0|- ||Talent.|Further In|Weiter hinein|permanent
08062|m asset 0|3 ww|Arcane|Spell. Ritual.|Candle for Each Lie|Eine Kerze je Lüge|cast:0
08063|mu event 0|1 wa||Fortune. Spell.|Trade Places|Plätze tauschen|fast move
08076|u event 1|2 ww||Improvised.|Feed the Stove|Den Ofen füttern|exile find:2
08077|ug asset 0|2 cw|Body|Item. Armor.|Pan Lid Armour|Topfdeckelpanzer|hp:3:-
08092|gsr event 0|2 ca||Tactic. Trick.|Three-Way Signal|Signal zu dritt|fast hurt:1 find:1
08093|smu skill 0|- ?||Innate.|Shared Silence|Geteilte Stille|win:card
08114|n asset 3|2 ??|Accessory|Item. Relic.|Keepsake (from Before)|Andenken (von früher)|plus:willpower
08115|n asset 3|2 ??|Accessory|Item. Relic.|Keepsake (from Later)|Andenken (von später)|plus:agility
= tskp
09021|g asset 0|3 c|Hand|Item. Weapon. Melee.|Workshop Blade|Werkstattklinge|strike:1
09042|s asset 0|3 i|Hand|Item. Tool.|Crow-Feather Pen|Krähenfederkiel|search:3:Tome
09060|r asset 0|2 a||Item. Clothing.|Tailored Coat|Maßgeschneiderter Mantel|slip:1
09077|r asset 0|- ||Talent. Illicit.|Back-Room Stall|Stand im Hinterzimmer|permanent
09079|m asset 0|3 w|Arcane|Spell.|Unfinished Charm|Unvollendeter Zauber|uses:3:charges cast:0
= fhvp
10021|g asset 0|2 cw|Ally|Ally. Wayfarer.|Lantern Bearer|Laternenträger|preview hp:2:2 look:1
10034|s event 0|1 ii||Insight.|Count the Rings|Die Ringe zählen|preview find:1
= rttfa
53010|u asset 3|- ||Talent.|Better Off Alone|Besser allein|permanent
= nat
60102|n asset -|2 cc?|Hand|Item. Weapon. Melee.|Bram's Ring Gloves|Brams Boxhandschuhe|only:60101 strike:2
60103|n event -|1 cw?||Spirit.|One More Round|Noch eine Runde|only:60101 draw:1 hurt:1
60104|n enemy:weakness -|-||Humanoid. Criminal.|The Man Who Lost a Bet|Der Mann, der die Wette verlor|only:60101 foe:4:3:2:2:- hunter
60105|g asset 0|2 c|Hand|Item. Weapon. Melee.|Training Stick|Übungsstock|strike:1
60106|g asset 0|3 cw|Ally|Ally.|Corner Man|Mann in der Ecke|hp:2:2 heal:damage
60107|g asset 0|1 w|Body|Item. Clothing.|Quilted Vest|Steppweste|hp:2:-
60109|g asset 0|2 a||Talent.|Footwork|Beinarbeit|pay:combat pay:agility
60110|g event 0|1 c||Spirit. Tactic.|Look Left, Hit Right|Links schauen, rechts treffen|hurt:1
60111|g event 0|2 ci||Insight. Tactic.|Watch the Hips|Auf die Hüften achten|find:1
60112|g event 0|1 ca||Tactic.|Ring the Bell|Die Glocke läuten|fast ward
60114|g event 0|3 cc||Spirit.|Full Weight|Volles Gewicht|hurt:2
60115|g event 0|0 w||Spirit.|Bucket and Sponge|Eimer und Schwamm|draw:1
60116|g skill 0|- cc||Innate.|Jab|Gerade|win:damage
60117|g skill 0|- cw||Innate.|Chin Down|Kinn runter|win:card
60118|g skill 0|- ca||Practiced.|Answering Blow|Antwortschlag|win:damage
60127|g asset 3|2 cc|Hand|Item. Weapon. Melee.|Training Stick|Übungsstock|strike:3
= har
60210|s event 0|1 i||Insight.|Half a Translation|Eine halbe Übersetzung|draw:1
= ste
60531|u asset 0|- ||Talent.|Seen It Before|Schon einmal gesehen|permanent
= btb
90025|n asset -|- ||Directive.|Never Alone|Niemals allein|only:01001:90024 permanent limit:1 plus:willpower
90026|n asset -|- ||Directive.|Lights Out at Ten|Licht aus um zehn|only:01001:90024 permanent limit:1 plus:intellect
90027|n asset -|- ||Directive.|Sign for Everything|Alles quittieren|only:01001:90024 permanent limit:1 plus:combat
90028|n asset -|- ||Directive.|Doors Stay Shut|Türen bleiben zu|only:01001:90024 permanent limit:1 plus:agility
90029|n asset -|- ||Directive.|No Second Chances|Keine zweite Chance|only:01001:90024 permanent limit:1 gain:1
= rtr
90038|n asset -|0 ??||Item. Charm.|Pim's Sea Glass|Pims Meerglas|only:01005:90037 fast draw:1
= ltr
90052|n asset -|- ||Spirit.|Behind the Last Door|Hinter der letzten Tür|only:02004:90049 permanent limit:1
90053|n enemy:weakness -|-||Geist.|Ringer Without a Bell|Läuter ohne Glocke|only:02004:90049 foe:3:2:3:1:1 hunter
90054|m asset 0|2 w|Ally|Ally. Geist.|Landlady's Ghost|Geist der Vermieterin|hp:1:2 look:1
90055|m event 0|1 w||Spirit. Spell.|Cold Hands|Kalte Hände|hurt:1
= books
89002|n skill -|- ???||Innate.|Eleventh Guess|Der elfte Versuch|only:89001 win:card
89003|n treachery:weakness -|-||Task.|Recalled to the Ward|Zurück auf die Station|only:89001 cling:willpower
98002|n asset -|3 cc?|Hand|Item. Weapon. Firearm.|Tessa's Old Flintlock|Tessas altes Steinschloss|only:01001 insteadOf:01006 uses:2:ammo shoot:3
98003|n treachery:weakness -|-||Task.|The Second Signature|Die zweite Unterschrift|only:01001 insteadOf:01007 cling:combat
= zaw
zaw_00001|g asset 0|2 c|Hand|Item. Weapon. Melee.|Teaspoon Lance|Teelöffellanze|strike:1
zaw_00002|s event 0|1 i||Insight.|Six Impossible Errands|Sechs unmögliche Besorgungen|find:1
zaw_00003|n treachery:basicweakness -|-||Madness.|Late Again|Schon wieder zu spät|discard:1
= zcu
zci_00004|n treachery:basicweakness -|-||Random.|Flaw of Your Choosing|Makel nach Wahl|limit:5 quantity:5
zci_00005|n treachery:weakness -|-||Madness.|The Room Agrees|Das Zimmer stimmt zu|only:zci_00001 cling:willpower
zci_00006|n asset -|1 ???||Item. Charm.|Unsent Letters|Nie abgeschickte Briefe|only:zci_00001 draw:1
`;
