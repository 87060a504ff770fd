/**
 * One card of the encounter deck or of a scenario a line: code | type | traits | name | German name | marks.
 * A line beginning with "=" names pack and encounter set. The count of a treachery or enemy is its "quantity".
 */
export const ENCOUNTER_CARDS = `
= core torch
01104|scenario||The Gathering|Das Treffen|
01105|agenda||Smoke Under the Door|Rauch unter der Tür|stage:1 doom:3
01106|agenda||The Banister Glows|Das Geländer glüht|stage:2 doom:7
01107|agenda||No Floor Left|Kein Stockwerk mehr|stage:3 doom:10
01108|act||Wake the Lodgers|Weckt die Mieter|stage:1 clues:2 hurry:2
01109|act||The Landing|Der Treppenabsatz|stage:2 clues:3 hurry:3
01110|act||Who Lit the Lamp|Wer die Lampe entzündet hat|stage:3 clues:3 back:01110b
01110b|enemy|Monster. Elite.|*The Lodger Below|*Der Mieter von unten|foe:4:5:3:2:1 each hunter retaliate victory:2 hidden
01111|location||Your Room|Dein Zimmer|place:1:1 near:01112
01112|location||Landing|Treppenabsatz|place:1:0 near:01111:01113:01114:01115
01113|location||Attic|Dachboden|place:1:2 near:01112 victory:1
01114|location||Cellar|Keller|place:4:2 near:01112 victory:1
01115|location||Parlour|Salon|place:2:0 near:01112
01116|enemy|Humanoid. Ghoul. Elite.|*The Caretaker's Shape|*Die Gestalt des Hausmeisters|foe:4:5:4:2:2 each hunter retaliate victory:2
01117|asset|Ally.|*Nell Sorrow|*Nell Sorrow|faction:neutral slot:Ally cost:0 hp:3:3 plus:combat limit:1
01118|enemy|Humanoid. Monster. Ghoul.|Ash Lodger|Aschenmieter|foe:4:4:4:1:1 victory:1
01119|enemy|Humanoid. Monster. Ghoul.|Soot Lodger|Rußmieter|foe:3:4:2:2:1 victory:1
= core kelmora
01120|scenario||The Midnight Masks|Die Masken der Mitternacht|
01121|agenda||Curfew|Ausgangssperre|stage:1 doom:6 back:01121b
01121b|enemy|Humanoid. Cultist. Elite.|*The Lamplighter|*Der Laternenanzünder|foe:4:6:1:3:3 each hunter massive vengeance:1 hidden
01122|agenda||Every Lamp at Once|Alle Lampen auf einmal|stage:2 doom:5
01123|act||Names on a List|Namen auf einer Liste|stage:1 clues:2 hurry:2
01124|location|Kelmora.|Ferry Steps|Fährtreppe|place:2:1 near:01125:01129
01125|location|Kelmora.|Market Hall|Markthalle|place:3:1 near:01124:01126:01127
01126|location|Kelmora.|Infirmary|Krankenstation|place:2:1 near:01125
01127|location|Kelmora.|Old Theatre|Altes Theater|place:4:2 near:01125:01128 victory:1
01128|location|Kelmora.|Graveyard|Friedhof|place:1:2 near:01127 victory:1
01129|location|Kelmora.|Observatory|Sternwarte|place:4:2 near:01124 victory:1
01130|location|Kelmora.|Old Theatre|Altes Theater|place:2:1 near:01125 back:01130b hidden
01130b|location|Kelmora. Extradimensional.|Behind the Scenery|Hinter der Kulisse|place:3:2 near:01127 victory:1
= core cultists
01137|enemy|Humanoid. Cultist.|*Warden of the Tollhouse|*Wärterin im Zollhaus|foe:4:4:1:2:- victory:1
01138|enemy|Humanoid. Cultist.|*The Quiet Printer|*Der stille Drucker|foe:3:3:3:1:1 victory:1
01139|enemy|Humanoid. Cultist.|*Aunt Marrow|*Tante Marrow|foe:2:3:4:1:1 aloof victory:1
01140|enemy|Humanoid. Cultist.|*Professor Elm|*Professor Elm|foe:3:4:3:1:1 victory:1
01141|enemy|Humanoid. Cultist.|*Saint of the Canal|*Heiliger vom Kanal|foe:2:2:5:-:2 victory:1
= core tentacles
01142|scenario||The Devourer Below|Der Verschlinger in der Tiefe|spoiler
01143|agenda||The Wheel Turns|Das Rad dreht sich|stage:1 doom:4 spoiler
01144|act||Into the Millrace|In den Mühlgraben|stage:1 clues:3 hurry:3 spoiler
01149|location|Woods.|Mill Path|Mühlenweg|place:1:1 near:01150 spoiler
01150|location|Woods.|Mill Pond|Mühlenteich|place:3:1 near:01149:01156 spoiler
01156|location||Wheelhouse|Radhaus|place:2:2 near:01150 spoiler
01157|enemy|Ancient One. Elite.|*What Grinds Below|*Was unten mahlt|foe:5:6:3:3:3 each massive retaliate victory:4 spoiler
01158|treachery|Hazard.|Slipping Stones|Rutschige Steine|quantity:3 trial:agility:3:damage spoiler
= core rats
01159|enemy|Creature.|Rats in the Wall|Ratten in der Wand|quantity:3 foe:1:1:3:1:- hunter prey:agility
= core ghouls
01160|enemy|Humanoid. Monster. Ghoul.|Cellar Sleeper|Kellerschläfer|quantity:3 foe:2:2:2:1:1 bite:horror
01161|enemy|Humanoid. Monster. Ghoul.|Hungry Tenant|Hungriger Mieter|foe:3:3:3:2:1 hunter victory:1
01162|treachery|Hazard.|Hands Through the Boards|Hände durch die Dielen|quantity:3 trial:agility:3:damage
= core striking_fear
01163|treachery|Terror.|Whose Breath Is That|Wessen Atem ist das|quantity:3 trial:willpower:3:horror
01164|treachery|Terror.|Cannot Move|Keine Bewegung|quantity:2 cling:agility
01165|treachery|Terror.|The Face in the Window|Das Gesicht im Fenster|quantity:2 peril trial:willpower:4:horror
= core ancient_evils
01166|treachery|Omen.|The Hour Strikes Early|Die Stunde schlägt zu früh|quantity:3 omen
= core chilling_cold
01167|treachery|Hazard.|Frost on the Inside|Frost von innen|quantity:2 trial:willpower:3:damage
01168|treachery|Power.|Snow in the Hallway|Schnee im Flur|quantity:2 surge discard:1
= core pentagram
01169|enemy|Humanoid. Cultist.|Chalk Bearer|Kreideträger|quantity:3 foe:2:1:2:1:- hunter
01170|enemy|Humanoid. Cultist.|Keeper of Matches|Hüter der Streichhölzer|foe:2:1:2:-:1 retaliate
01171|treachery|Hex.|Circle Half Drawn|Halb gezogener Kreis|quantity:2 cling:willpower
= core nightgaunts
01172|enemy|Monster.|Faceless Kite|Gesichtsloser Drachen|quantity:2 foe:3:4:1:1:1 hunter prey:willpower
01173|treachery|Power.|Lifted by the Collar|Am Kragen gepackt|quantity:2 trial:agility:4:damage
= core locked_doors
01174|treachery|Obstacle.|No Key Fits|Kein Schlüssel passt|quantity:2 cling:intellect
= dwl sorcery
02100|treachery|Hex.|Twisted Errand|Verdrehter Auftrag|quantity:3 trial:willpower:4:horror
02101|treachery|Hex.|Ring of Nettles|Nesselring|quantity:3 trial:intellect:3:damage
= dwl bad_luck
02092|treachery|Endtimes.|Broken Shoelace|Gerissener Schnürsenkel|quantity:2 peril trial:agility:2:damage
02093|treachery|Blunder.|Dropped the Lantern|Die Laterne fallen gelassen|quantity:2 lose:2
= dwl extracurricular_activity
02040|asset|Ally. Miskatonic.|*Dr. Henry Armitage|*Dr. Henry Armitage|faction:neutral slot:Ally cost:4 hp:1:4 plus:intellect limit:1
02041|scenario||Extracurricular Activity|Außerhalb des Lehrplans|
02042|agenda||Silence, Please|Ruhe, bitte|stage:1 doom:7
02045|act||Find the Candidate|Findet den Prüfling|stage:1 clues:3 hurry:3
02048|location|Miskatonic.|Lecture Hall|Hörsaal|place:2:0 near:02049
02049|location|Miskatonic.|Cloister|Kreuzgang|place:3:1 near:02048
02058|enemy|Monster. Abomination. Elite.|*The Examiner|*Der Prüfer|foe:4:3:2:2:2 each retaliate victory:1
02061|asset|Ally. Miskatonic.|*Professor Warren Rice|*Professor Warren Rice|faction:neutral slot:Ally cost:3 hp:2:3 plus:intellect limit:1
= dwl the_house_always_wins
02062|scenario||The House Always Wins|Die Bank gewinnt immer|spoiler
02080|asset|Ally. Miskatonic.|*Dr. Francis Morgan|*Dr. Francis Morgan|faction:neutral slot:Ally cost:3 hp:4:1 plus:combat limit:1
= tmm the_miskatonic_museum
02118|scenario||The Miskatonic Museum|Das Miskatonic-Museum|
02140|asset|Item. Tome.|*The Necronomicon|*Das Necronomicon|faction:neutral slot:Hand cost:2 plus:willpower limit:1
= tece essex_county_express
02159|scenario||The Essex County Express|Der Essex-County-Express|
02167|location|Train.|Train Car|Waggon|place:2:1 near:02177
02177|location|Train.|Engine Car|Lokomotive|place:1:2 near:02167 victory:1
02178|treachery|Hex.|Across Space and Time|Durch Raum und Zeit|weakness quantity:4 discard:1 limit:4
= bota blood_on_the_altar
02195|scenario||Blood on the Altar|Blut auf dem Altar|
02201|location|Dunwich.|Village Commons|Dorfanger|place:3:0 near:02202:02204:02206:02208:02210:02212
02202|location|Dunwich.|Ford|Furt|place:2:1 near:02201
02204|location|Dunwich.|Scorched Barn|Versengte Scheune|place:3:1 near:02201
02206|location|Dunwich.|Village Shop|Dorfladen|place:2:1 near:02201
02208|location|Dunwich.|Chapel|Kapelle|place:2:1 near:02201
02210|location|Dunwich.|One-Room School|Einklassige Schule|place:4:1 near:02201
02212|location|Dunwich.|Hut Among the Reeds|Hütte im Schilf|place:1:1 near:02201
02217|asset|Ally. Dunwich.|*Earl Sawyer|*Earl Sawyer|faction:neutral slot:Ally cost:3 hp:2:2 plus:willpower limit:1
02218|asset|Ally. Dunwich.|*Zebulon Whateley|*Zebulon Whateley|faction:neutral slot:Ally cost:3 hp:3:1 plus:agility limit:1
= uau undimensioned_and_unseen
02236|scenario||Undimensioned and Unseen|Dimensionslos und ungesehen|
= wda where_doom_awaits
02274|scenario||Where Doom Awaits|Wo das Verderben wartet|
= litas lost_in_time_and_space
02331|scenario||Lost in Time and Space|Verloren in Zeit und Raum|
= rtdwl return_to_blood_on_the_altar
51052|asset|Ally. Dunwich.|*Old Jeb Harrow|*Der alte Jeb Harrow|faction:neutral slot:Ally cost:2 hp:2:2 plus:combat limit:1
= ptc delusions
03092|treachery|Terror.|Applause From Nowhere|Applaus aus dem Nichts|quantity:2 trial:willpower:3:horror
03093|enemy|Humanoid. Lunatic.|Unpaid Extra|Unbezahlter Statist|quantity:2 foe:2:3:2:1:1
= tfa rainforest
04076|location|Wilderness. Jungle.|Root Bridge|Wurzelbrücke|place:3:1 near:04077 vengeance:1
04077|location|Wilderness. Jungle.|Green Shaft|Grüner Schacht|place:2:2 near:04076 victory:1
04078|treachery|Hazard.|Sudden River|Plötzlicher Fluss|quantity:3 trial:agility:3:damage
= tcu witchcraft
05092|treachery|Hex.|Needle in the Doll|Nadel in der Puppe|quantity:3 cling:combat
= tic rising_tide
07095|treachery|Hazard.|Water on the Stairs|Wasser auf der Treppe|quantity:2 surge trial:agility:2:damage
07096|enemy|Humanoid. Deep One.|Caller From the Quay|Rufer vom Kai|quantity:2 foe:2:3:3:1:1 hunter
= tskc outsiders
09680|enemy|Monster. Outsider.|Coat Without an Owner|Mantel ohne Besitzer|quantity:2 foe:3:3:3:1:1
09681|key|Key.|*The Glass Thimble|*Der gläserne Fingerhut|
= fhvc residents
10550|story||Supper With the Vale|Abendessen mit dem Tal|
= rtnotz ghouls_of_umôrdhoth
50036|enemy|Humanoid. Monster. Ghoul.|Cellar Chorus|Kellerchor|quantity:2 foe:2:3:2:1:1
= cotr rougarou
81001|scenario||The Eel Fisher's Bride|Die Braut des Aalfischers|
81028|enemy|Monster. Creature. Elite.|*The Eel King|*Der Aalkönig|foe:3:5:3:2:2 each hunter victory:2
81029|asset|Item. Relic.|*The Bride's Comb|*Der Kamm der Braut|faction:neutral slot:Accessory cost:1 plus:willpower limit:1
= ptc curtain_call
03043|scenario||The Understudy's Night|Die Nacht der Zweitbesetzung|
= ptc the_last_king
03061|scenario||A Table for Thirteen|Ein Tisch für dreizehn|
= eotp echoes_of_the_past
03120|scenario||The Filing Room|Die Registratur|
= tuo the_unspeakable_oath
03159|scenario||Visiting Hours|Besuchszeit|
= apot a_phantom_of_truth
03200|scenario||Wet Cobbles|Nasses Pflaster|
= tpm the_pallid_mask
03240|scenario||Below the Bakery|Unter der Bäckerei|
= bsr black_stars_rise
03274|scenario||Two Bells at Dusk|Zwei Glocken am Abend|
= dca dim_carcosa
03316|scenario||The Far Shore|Das andere Ufer|
= tfa wilds
04043|scenario||Green Without End|Grün ohne Ende|
= tfa eztli
04054|scenario||Steps Going Down|Stufen nach unten|
= tof threads_of_fate
04113|scenario||Three Errands|Drei Besorgungen|
= tbb the_boundary_beyond
04161|scenario||The Street of Yesterday|Die Straße von gestern|
= hote heart_of_the_elders
04205|scenario||Six Stones|Sechs Steine|
= tcoa the_city_of_archives
04237|scenario||Borrowed Hands|Geliehene Hände|
= tdoy the_depths_of_yoth
04277|scenario||The Red Stair|Die rote Treppe|
= sha shattered_aeons
04314|scenario||All Clocks at Once|Alle Uhren zugleich|
= sha turn_back_time
04344|scenario||Once More, Earlier|Noch einmal, früher|
= tcu disappearance_at_the_twilight_estate
05043|scenario||The Guests Who Stayed|Die Gäste, die blieben|
= tcu the_witching_hour
05050|scenario||Lost in the Copse|Verirrt im Gehölz|
= tcu at_deaths_doorstep
05065|scenario||Mist in the Ballroom|Nebel im Ballsaal|
= tsn the_secret_name
05120|scenario||The Crooked Garret|Die schiefe Mansarde|
= wos the_wages_of_sin
05161|scenario||Old Debts|Alte Schulden|
= fgg for_the_greater_good
05197|scenario||Members Only|Nur für Mitglieder|
= uad union_and_disillusion
05238|scenario||Fires on the Sandbank|Feuer auf der Sandbank|
= icc in_the_clutches_of_chaos
05284|scenario||Cracks in the Evening|Risse im Abend|
= bbt before_the_black_throne
05325|scenario||The Middle of Nowhere|Die Mitte von Nirgendwo|
= tfa poison
04102|treachery|Poison.|Bitter Sting|Bitterer Stich|weakness quantity:4 discard:1 limit:4
= cotr low_tide
81101|asset|Ally.|*Ansel Roe|*Ansel Roe|faction:neutral slot:Ally cost:2 hp:3:3 plus:combat limit:1
81102|asset|Ally.|*Bettina Quill|*Bettina Quill|faction:neutral slot:Ally cost:2 hp:3:3 plus:intellect limit:1
81103|asset|Ally.|*Corwin Salt|*Corwin Salt|faction:neutral slot:Ally cost:2 hp:3:3 plus:agility limit:1
81104|asset|Item.|Ferry Ticket|Fährkarte|faction:neutral cost:0 plus:agility limit:2
81105|asset|Item.|*The Unlit Lamp|*Die dunkle Lampe|faction:neutral slot:Hand cost:1 plus:intellect limit:1
81106|asset|Item. Relic.|*The Green Lamp|*Die grüne Lampe|faction:neutral slot:Hand cost:1 plus:willpower limit:1
81107|enemy|Humanoid. Elite.|*The Harbour Master|*Der Hafenmeister|foe:3:4:3:1:1 hunter victory:1
81108|asset|Ally.|*Marta Oake|*Marta Oake|faction:neutral slot:Ally cost:3 hp:2:2 plus:willpower limit:1
81109|asset|Ally.|*Piet Lowry|*Piet Lowry|faction:neutral slot:Ally cost:3 hp:2:2 plus:combat limit:1
= zaw card_guards
zaw_00020|enemy|Wonderland. Guard.|Two of Umbrellas|Regenschirm Zwei|quantity:2 foe:2:2:2:1:-
zaw_00021|treachery|Wonderland. Terror.|Sentence First|Zuerst das Urteil|quantity:2 trial:intellect:3:horror
`;
