/*
 * Supplies the French rules reference for a card game as one static array, with nothing computed
 * beyond building the literals. Entries carry an id, a French title and a text in light markup,
 * and some nest further entries under `rules` or carry a `cycle` list. The texts form a web: a
 * link such as `[Si](#If)` names the id of another top-level entry, so renaming an id means
 * changing the links to it in the same edit. Ids stay in English while titles are translated,
 * which keeps links independent of the wording. Line breaks inside the backtick strings are part
 * of the text, so indenting those lines would change the content.
 */
import type { RuleItem } from './types';

/** After the basic rules and the quoted phrases, the entries stand in the alphabetical order of their titles. */
const rules: RuleItem[] = [
  {
    id: 'The_Golden_Rules',
    title: "La Règle d'Or",
    text: `Quand une carte contredit les règles, suivez la carte.
- « Ne peut pas » est absolu : aucun autre effet ne passe outre.`,
  },
  {
    id: 'The_Grim_Rule',
    title: 'La Sombre Règle',
    text: `Quand vous ne trouvez pas la réponse à une question de règles, appliquez la sombre règle : tranchez de la pire façon pour les investigateurs à cet instant, puis continuez la partie.
<i>Exemple : personne ne sait s’il faut d’abord « perdre 1 ressource » ou « subir 1 horreur ». Choisissez l’ordre qui fait le plus mal.</i>
Il en va de même pour un doute sur [cette carte](/card/01174) ou sur toute autre.`,
  },
  {
    id: 'The_Silver_Rule',
    title: "La Règle d'Argent",
    text: 'Quand une carte du scénario contredit une carte Joueur, suivez la carte du scénario.',
  },
  {
    id: 'unless_all_clues_have_been_discovered',
    title: '« …à moins que tous les indices aient été découverts »',
    text: `Cette condition est remplie quand il ne reste aucun indice dans le lieu concerné. Vérifiez-la au moment où l’effet est résolu.
- Voyez par exemple [cette carte](/card/02175).`,
  },
  {
    id: 'At',
    title: '« À »',
    text: `Une capacité qui s’applique « à… » un moment donné est résolue entre celles qui disent « quand… » et celles qui disent « après… » ce même moment.
- S’il y en a plusieurs, l’investigateur principal fixe leur ordre (voir [Priorité des Résolutions Simultanées](#Priority_of_Simultaneous_Resolution)).
- Dans une telle capacité, le mot « si » est vérifié quand le moment arrive (voir [Si](#If)).`,
  },
  {
    id: 'Resign',
    title: 'Abandon',
    text: `Un investigateur qui abandonne quitte le scénario sans être vaincu et ne subit pas de traumatisme pour autant.
- Une capacité [action] portant le mot <b>Abandon</b> s’utilise comme les autres (voir [Action Activer](#Activate_Action)).
Voir aussi : [Élimination](#Elimination).`,
  },
  {
    id: 'Action',
    title: 'Action',
    text: `Pendant votre tour, vous pouvez entreprendre jusqu’à <b>trois</b> actions, dans n’importe quel ordre, y compris plusieurs fois la même.
- La liste des actions figure à l’étape [2.2.1 Entreprendre une action](#Investigation_Phase) de la phase d’Investigation.
- Terminez une action avant de commencer la suivante.
- Les actions que vous n’utilisez pas sont perdues à la fin de votre tour.

<b>Actions supplémentaires</b>
Une carte peut vous donner une action supplémentaire et en limiter l’usage.
<i>Exemple : si [votre investigateur](/card/01002) dispose d’une action réservée aux capacités des cartes</i> [[Tome]]<i>, elle ne peut servir à rien d’autre.</i>`,
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '« Seulement Comme Votre Première Action »',
        text: 'Vous ne pouvez entreprendre une telle action que si vous n’en avez pas entrepris d’autre pendant ce tour. Les capacités et les cartes qui ne coûtent pas d’action peuvent la précéder.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: '« Entreprendre » ou « Effectuer » une Action',
        text: `Entreprendre une action, c’est dépenser pour elle l’une de vos actions. Effectuer une action, c’est accomplir ce qu’elle fait, quelle que soit la façon dont elle est payée.
- <i>Exemple : un événement qui vous déplace « sans dépenser d’action » vous fait effectuer une action Se déplacer, mais pas l’entreprendre.</i>`,
      },
    ],
  },
  {
    id: 'Activate_Action',
    title: 'Action Activer',
    text: `Utilisez une capacité [action]. Elle peut figurer sur :
- une carte que vous contrôlez ;
- une carte dans votre zone de menace ;
- votre lieu, ou une carte Rencontre dans votre lieu ;
- la carte Acte ou Intrigue en cours.
Dépensez une action pour chaque [action] qui la précède : [action][action] en coûte deux.
- Chaque ennemi redressé engagé avec vous porte une attaque d’opportunité, sauf si la capacité est une action <b>Combattre</b>, <b>Échapper à</b>, <b>Discussion</b> ou <b>Abandon</b>.`,
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'tcu', 'tde', 'eoe'],
    title: 'Alerte',
    text: `Alerte est un mot-clé des ennemis. Quand un investigateur rate un test de compétence pour échapper à un ennemi redressé ayant alerte, cet ennemi l’attaque une fois les résultats du test appliqués.
- Il le fait, qu’il soit engagé ou non avec cet investigateur.
- Il ne s’incline pas pour cette attaque.`,
  },
  {
    id: 'Cancel',
    title: 'Annuler',
    text: `Un effet annulé n’est pas résolu.
- Les coûts déjà payés restent payés.
- Une carte Événement ou une carte Traîtrise dont l’effet est annulé est tout de même défaussée.`,
  },
  {
    id: 'After',
    title: 'Après',
    text: `Une capacité qui dit « après… » s’utilise dès que ce qu’elle nomme est entièrement résolu.
- Les capacités forcées passent d’abord, puis les capacités [reaction] (voir [Capacité](#Ability)).`,
  },
  {
    id: 'Attach_To',
    title: 'Attacher à',
    text: `Glissez en partie la carte attachée sous celle à laquelle elle s’attache. Elles restent ensemble jusqu’à ce que l’une d’elles quitte le jeu.
- Les mots qui suivent « attachez à » ne sont vérifiés qu’au moment d’attacher la carte.
- Quand la carte du dessus quitte le jeu, défaussez ce qui lui est attaché.
- Chacune des deux cartes s’incline et se redresse séparément.`,
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Contrôle des Cartes Attachées',
        text: `Vous gardez le contrôle de vos cartes attachées à un élément que vous ne contrôlez pas.
<i>Exemple : vous seul pouvez utiliser la capacité [reaction] de votre carte Événement attachée à un lieu.</i>`,
      },
      {
        id: 'Moving_Attachments',
        title: 'Déplacer des Cartes Attachées',
        text: `Une carte qui passe d’une carte à une autre reste en jeu et garde ses pions.
- Si elle ne peut pas être attachée à la nouvelle carte, elle reste où elle est.`,
      },
    ],
  },
  {
    id: 'Attacker_Attacked',
    title: 'Attaquant, Attaqué',
    text: `L’attaquant est celui qui porte l’attaque ; l’attaqué est celui qu’elle vise.
- Un investigateur qui combat un ennemi est l’attaquant, et l’ennemi est l’attaqué.
- Quand un ennemi attaque un investigateur, les rôles sont inversés.`,
  },
  {
    id: 'Attack_of_Opportunity',
    title: "Attaque d'Opportunité",
    text: `Quand vous entreprenez une action alors que des ennemis redressés sont engagés avec vous, chacun d’eux vous attaque, sauf si cette action sert à combattre, à échapper à un ennemi, à discuter ou à abandonner.
- Les attaques ont lieu après le paiement de l’action et avant son effet.
- Un ennemi ne s’incline pas pour une attaque d’opportunité.`,
  },
  {
    id: 'Instead',
    title: 'Au Lieu de',
    text: `Un effet qui dit « au lieu de » ou « à la place » en remplace un autre.
- Ce qui est remplacé n’a pas lieu et ne déclenche aucune capacité.`,
  },
  {
    id: 'May',
    title: 'Avoir le Choix (« Peut »)',
    text: 'Celui à qui s’adresse le mot « peut » décide si l’effet a lieu. Sans ce mot, un effet n’est pas facultatif.',
  },
  {
    id: 'Exile',
    title: 'Bannir',
    text: 'Une carte bannie quitte votre deck. Pour la récupérer, vous devez la racheter.',
  },
  {
    id: 'Hidden',
    cycle: ['tcu', 'tde'],
    title: 'Caché',
    text: `Caché est un mot-clé. Une carte Rencontre cachée rejoint votre main sans que les autres la voient.
- Elle ne la quitte que de la façon indiquée par son propre texte.`,
    rules: [
      {
        id: 'Hidden_Cards_in_Hand_When_Eliminated',
        title: "Cartes Cachées en Main lors d'une Élimination",
        text: 'Quand un investigateur est éliminé, défaussez les cartes Rencontre cachées qu’il a en main.',
      },
    ],
  },
  {
    id: 'Ability',
    title: 'Capacité',
    text: `Une capacité est tout texte d’une carte qui agit sur la partie, en dehors du texte d’ambiance.
- Une capacité ne fonctionne que si sa carte est en jeu, sauf si elle dit ou implique clairement le contraire.
- Payez d’abord le coût, puis résolvez ce qui suit.
- Un qualificatif qui accompagne une liste vaut pour toute la liste.
- Une carte qui se nomme elle-même ne désigne que cet exemplaire.
Voir aussi : [Coûts](#Costs), [Effets](#Effects), [Qualificatifs](#Qualifiers) et [Texte Autoréférentiel](#Self_Referential_Text).`,
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Capacités Constantes',
        text: `Une capacité constante n’est précédée d’aucun symbole ni d’aucun mot en gras. Elle s’applique tant que sa carte est en jeu et que sa condition est remplie.
- Elle n’est pas déclenchée, et personne ne peut choisir de l’ignorer.
- Plusieurs capacités constantes se cumulent.`,
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Capacités Forcées',
        text: `Une capacité qui commence par « <b>Forcé</b> – » doit être résolue chaque fois que son moment arrive.
- À un même moment, elle passe avant toute capacité [reaction].
- S’il y en a plusieurs, l’investigateur principal fixe leur ordre (voir [Priorité des Résolutions Simultanées](#Priority_of_Simultaneous_Resolution)).`,
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Capacités de Révélation',
        text: 'Résolvez une capacité qui commence par « <b>Révélation</b> – » dès qu’un investigateur pioche sa carte, avant toute autre chose concernant cette carte (voir [Révélation](#Revelation)).',
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Capacités Déclenchées',
        text: `Une capacité déclenchée commence par un symbole. Vous choisissez de l’utiliser ou non.
[free] Capacité déclenchée gratuite – utilisez-la dans n’importe quelle fenêtre de joueur (voir [Chronologie et Déroulement du Jeu (Annexe II)](#Appendix_II_Timing_and_Gameplay)).
[reaction] Réaction – utilisez-la quand sa condition survient, une fois par occurrence.
[action] Action – utilisez-la pendant votre tour avec une action Activer. Chaque [action] coûte une action.
- Vous ne pouvez utiliser une capacité que si vous pouvez payer tout son coût et si son effet peut changer quelque chose.
- Outre les symboles, le mot « peut » laisse lui aussi un choix (voir [Avoir le Choix (« Peut »)](#May)).`,
      },
      {
        id: 'Abilities_Keywords',
        title: 'Mots-Clés',
        text: `Un mot-clé est un mot, ou un groupe de mots, qui résume une règle plus longue (voir [Mots-Clés](#Keywords)).
- Avoir deux fois le même mot-clé ne change rien.`,
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Instructions de Génération et de Proie',
        text: `Elles figurent sur une carte Ennemi.
- Une instruction de génération indique où l’ennemi entre en jeu (voir [Génération](#Spawn)).
- Une instruction de proie indique qui il chasse et engage s’il a le choix (voir [Proie](#Prey)).`,
      },
      {
        id: 'Action_Designators',
        title: "Indicateurs d'Action",
        text: `Un mot en gras après le symbole, comme <b>Combattre</b>, <b>Échapper à</b>, <b>Enquêter</b> ou <b>Se déplacer</b>, fait aussi de la capacité une action de ce type.
- Effectuez cette action, modifiée comme l’indique la capacité.
- Tout ce qui aide ou gêne ce type d’action s’applique.
<i>Exemple : « [action] : <b>Combattre.</b> Vous obtenez +1 [combat] pour cette attaque » est une attaque avec un bonus, payée avec une action.</i>`,
      },
    ],
  },
  {
    id: 'Skill_Test_Timing',
    title: "Chronologie d'un Test de Compétence",
    text: `1. Déterminez quelle compétence est testée et contre quelle difficulté.
- Fenêtre de joueur
2. Attribuez au test des cartes de votre main dont les icônes correspondent à la compétence ou sont des jokers. Chaque autre investigateur dans votre lieu peut attribuer une carte.
- Fenêtre de joueur
3. Révélez un pion Chaos.
4. Résolvez l’effet de son symbole, s’il en a un.
5. Calculez votre valeur de compétence : votre compétence, ce qui la modifie, les icônes attribuées et le pion.
6. Vous réussissez si cette valeur est égale ou supérieure à la difficulté.
7. Appliquez les conséquences de la réussite ou de l’échec.
8. Le test prend fin. Défaussez les cartes attribuées et remettez le pion.`,
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Chronologie et Déroulement du Jeu (Annexe II)',
    text: `Un round compte quatre phases : Mythe, Investigation, Ennemis et Entretien. Le premier round d’une partie n’a pas de phase du Mythe.
- Dans une fenêtre de joueur, les investigateurs peuvent utiliser des capacités [free] et jouer des cartes rapides.
Voir aussi : [Phase du Mythe](#Mythos_Phase), [Phase d'Investigation](#Investigation_Phase), [Phase des Ennemis](#Enemy_Phase), [Phase d'Entretien](#Upkeep_Phase).`,
  },
  {
    id: 'Fight',
    title: 'Combattre',
    text: `Faites un test de [combat] contre la valeur de combat d’un ennemi dans votre lieu.
- Si vous réussissez, infligez-lui 1 dégât, ou plus si une carte l’indique.
- Si vous échouez et qu’il est engagé avec un seul autre investigateur, c’est cet investigateur qui subit les dégâts.`,
  },
  {
    id: 'As_if',
    title: 'Comme Si…',
    text: `Résolvez un effet qui dit « comme si » en tenant pour vrai ce qu’il dit. Pour tout le reste, rien n’a changé.
- <i>Exemple : si vous enquêtez « comme si vous étiez dans » un autre lieu, vous utilisez sa valeur occulte et ses indices, mais vous ne quittez jamais le vôtre.</i>
- Des cartes où figure cette formule : [première carte](/card/06004), [deuxième carte](/card/02186).`,
  },
  {
    id: 'Costs',
    title: 'Coûts',
    text: `Un coût est ce que vous cédez pour utiliser quelque chose : le coût en ressources d’une carte, les actions d’une capacité ou tout ce qui précède ses deux-points.
- Payez-le en entier, ou ne commencez pas.
- Ne payez qu’avec ce que vous contrôlez, sauf indication contraire.
- Une fois le coût payé, l’effet suit. Si l’effet est annulé, le coût reste payé.`,
  },
  {
    id: 'Additional_Costs',
    title: 'Coûts Additionnels',
    text: `Un coût additionnel se paie en même temps que le coût normal d’une carte, d’une capacité ou d’une action.
- Si vous ne pouvez pas le payer en entier, vous ne pouvez rien faire de tout cela.
- <i>Exemple : avec « en tant que coût additionnel pour vous déplacer, dépensez 1 ressource », un investigateur sans ressources reste où il est.</i>`,
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Deck Acte et Deck Intrigue',
    text: `Le deck Acte montre jusqu’où les investigateurs ont progressé, le deck Intrigue jusqu’où ont progressé les forces qui s’opposent à eux.
- Les actes avancent grâce aux indices (voir [Indices](#Clues)). Pendant le tour de n’importe quel investigateur, les investigateurs peuvent dépenser ensemble le nombre d’indices que l’acte demande, comme une capacité [free].
- Les intrigues avancent avec la fatalité (voir [Fatalité](#Doom)), qui est comptée pendant la phase du Mythe.
- Un nombre suivi de [per_investigator] est multiplié par le nombre d’investigateurs qui ont commencé le scénario.
- Un acte ou une intrigue portant « <b>Objectif</b> – » avance comme ce texte l’indique.
Pour faire avancer le deck Acte ou le deck Intrigue :
1. Retirez les pions de la carte. Quand une intrigue avance, retirez aussi toute la fatalité des autres cartes en jeu.
2. Retournez la carte et suivez son verso.
3. Si le verso n’indique rien d’autre, la carte suivante du deck devient la carte en cours.
- Si vous atteignez **(→R#)**, le scénario se termine : lisez la résolution portant ce numéro.`,
  },
  {
    id: 'Aloof',
    title: 'Distant',
    text: `Distant est un mot-clé des ennemis. Un ennemi distant n’engage personne de lui-même, ni quand il est généré ni plus tard.
- Un investigateur dans son lieu peut l’engager avec une action Engager ou l’effet d’une carte.
- Il ne peut pas être attaqué tant qu’il n’est engagé avec personne.`,
  },
  {
    id: 'Evade',
    title: 'Échapper à un Ennemi',
    text: `Faites un test de [agility] contre la valeur d’évasion d’un ennemi engagé avec vous.
- Si vous réussissez, inclinez l’ennemi. Il n’est plus engagé avec vous.
- Si vous échouez, il reste engagé avec vous, mais n’attaque pas.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Échec/Réussite Automatique',
    text: `Si un test de compétence échoue automatiquement, votre valeur de compétence pour ce test est considérée comme 0.
S’il réussit automatiquement, sa difficulté est considérée comme 0.`,
  },
  {
    id: 'Effects',
    title: 'Effets',
    text: `Un effet est ce que fait une capacité, en dehors de son coût.
- Appliquez-en tout ce que vous pouvez et ignorez le reste.
- Ce qui suit le mot « ensuite » n’a lieu que si tout ce qui précède a été entièrement appliqué.
- Un effet qui dure « jusqu’à » un moment donné prend fin de lui-même, même si sa carte a quitté le jeu.`,
  },
  {
    id: 'Elimination',
    title: 'Élimination',
    text: `Un investigateur qui abandonne ou qui est vaincu est éliminé et ne participe plus au scénario.
- Placez ses indices dans son lieu. Les ennemis engagés avec lui y restent.
- Retirez ses autres cartes de la partie.
- Quand il ne reste personne, le scénario se termine sans résolution, sauf indication contraire du guide de campagne.`,
  },
  {
    id: 'Slots',
    title: 'Emplacements',
    text: `Les emplacements limitent le nombre de soutiens de chaque type que vous pouvez avoir en jeu :
- 1 accessoire
- 1 corps
- 1 allié
- 2 mains
- 2 arcanes
- 1 tarot
Si un nouveau soutien n’a pas de place, défaussez-en d’autres quand il entre en jeu jusqu’à ce qu’il en ait. Un soutien sans symbole d’emplacement n’en occupe aucun.`,
  },
  {
    id: 'Engagement',
    title: 'Engagement',
    text: `Un ennemi redressé engage un investigateur dès qu’ils sont dans le même lieu. Il se trouve alors dans sa zone de menace, se déplace avec lui et l’attaque pendant la phase des Ennemis.
- S’il y a là plusieurs investigateurs, son instruction de proie décide (voir [Proie](#Prey)).
- Un ennemi incliné n’engage personne tant qu’il n’est pas redressé.`,
  },
  {
    id: 'Weakness',
    title: 'Faiblesse',
    text: `Une Faiblesse est une carte de votre deck qui joue contre vous. Résolvez sa capacité de révélation quand vous la piochez.
- Vous ne pouvez pas choisir de défausser une Faiblesse de votre main.
- Les Faiblesses ne comptent pas dans la taille de votre deck.`,
  },
  {
    id: 'Doom',
    title: 'Fatalité',
    text: `La fatalité est le compte à rebours jusqu’à la prochaine intrigue.
- À chaque phase du Mythe, placez 1 fatalité sur l’intrigue en cours. Comparez ensuite toute la fatalité en jeu, sur toutes les cartes, au nombre de l’intrigue : s’il y en a autant ou plus, l’intrigue avance.
- À un autre moment, la fatalité ne fait pas avancer l’intrigue, sauf si la carte qui la place le dit.`,
  },
  {
    id: 'Spawn',
    title: 'Génération',
    text: `Un ennemi ayant une instruction « <b>Génération</b> – » entre en jeu dans le lieu qu’elle nomme.
- Sans instruction, il entre en jeu engagé avec l’investigateur qui l’a pioché.
- Si plusieurs lieux conviennent, cet investigateur choisit. Si aucun ne convient, défaussez l’ennemi.
- Il engage aussitôt un investigateur dans son lieu, sauf si un mot-clé comme distant l’en empêche.`,
  },
  {
    id: 'Clues',
    title: 'Indices',
    text: `Les indices sont ce que les investigateurs trouvent dans les lieux et dépensent pour faire avancer l’acte.
- Quand un lieu est révélé, placez dessus autant d’indices que l’indique sa valeur d’indices. Avec [per_investigator], multipliez-la par le nombre d’investigateurs qui ont commencé le scénario.
- Pour découvrir un indice, prenez-le dans votre lieu, en général avec une action Enquêter : faites un test de [intellect] contre la valeur occulte du lieu.
- Un investigateur éliminé laisse ses indices dans son lieu.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: "Infliger des Dégâts/de l'Horreur",
    text: `Quand un investigateur se voit infliger des dégâts, de l’horreur ou les deux :
1. Assignez chaque point à l’investigateur ou à un soutien qu’il contrôle : les dégâts aux soutiens ayant de la vie, l’horreur à ceux ayant de la santé mentale. Un soutien n’en subit pas plus qu’il n’en faut pour le vaincre.
2. Placez tout en même temps. C’est seulement alors que des cartes sont vaincues.
- Les dégâts directs et l’horreur directe ne peuvent pas être assignés à des soutiens.
- Un soutien qui a autant de dégâts que de vie, ou autant d’horreur que de santé mentale, est défaussé. Un investigateur dans ce cas est vaincu et subit un traumatisme physique ou mental.`,
  },
  {
    id: 'Agenda_Deck',
    title: 'Intrigue (Deck)',
    text: 'Voir [Deck Acte et Deck Intrigue](#Act_Deck_and_Agenda_Deck).',
  },
  {
    id: 'Lead_Investigator',
    title: 'Investigateur Principal',
    text: 'Au début de chaque scénario, les investigateurs choisissent parmi eux l’investigateur principal. C’est lui qui décide chaque fois que les règles laissent un ordre ou un choix ouvert.',
  },
  {
    id: 'Active_Player',
    title: 'Joueur Actif',
    text: 'Le joueur actif est celui dont l’investigateur joue son tour pendant la phase d’Investigation.',
  },
  {
    id: 'Keywords',
    title: 'Mots-Clés',
    text: `- Alerte : l’ennemi attaque celui qui ne parvient pas à lui échapper (voir [Alerte](#Alert)).
- Bannir : une carte bannie quitte votre deck. Pour la récupérer, rachetez-la.
- Caché : la carte rejoint votre main sans que les autres la voient et ne la quitte que selon son propre texte.
- Chasseur : à la phase des Ennemis, cet ennemi se déplace d’un lieu vers l’investigateur le plus proche s’il est redressé et n’est engagé avec personne.
- Déferlement : après avoir résolu la carte, piochez une autre carte Rencontre.
- Distant : cet ennemi n’engage personne de lui-même et ne peut pas être attaqué tant qu’il n’est engagé avec personne.
- Exceptionnel : la carte coûte le double d’expérience, et un deck n’en contient qu’un exemplaire.
- Lié : la carte ne s’achète pas. Mettez-la de côté au début de la partie si votre deck contient la carte nommée entre parenthèses.
- Massif : tant qu’il est redressé, cet ennemi est considéré comme engagé avec chaque investigateur dans son lieu.
- Myriade : un deck peut en contenir trois exemplaires, et vous ne payez l’expérience que pour un seul.
- Patrouille : à la phase des Ennemis, cet ennemi se déplace d’un lieu vers l’endroit entre parenthèses s’il est redressé et n’est engagé avec personne.
- Péril : vous affrontez la carte seul. Tant qu’elle n’est pas résolue, les autres ne peuvent ni vous conseiller, ni jouer ou attribuer de cartes, ni utiliser de capacités.
- Permanent : la carte commence chaque partie en jeu, ne peut pas le quitter et ne compte pas dans la taille de votre deck.
- Rapide : jouer la carte ne coûte pas d’action et n’est pas une action Jouer. Un soutien rapide se joue dans n’importe quelle fenêtre de joueur de votre tour, un événement rapide quand son texte l’indique.
- Riposte : si cet ennemi est redressé quand vous ratez un test de compétence pour l’attaquer, il vous attaque.
- Sceller : sortez le pion nommé de la Réserve du Chaos et placez-le sur la carte. Il y retourne quand la carte quitte le jeu.
- Utilisations : la carte entre en jeu avec ce nombre de pions du type indiqué.`,
  },
  {
    id: 'Upkeep_Phase',
    title: "Phase d'Entretien",
    text: `4.1 La phase commence.
- Fenêtre de joueur
4.2 Remettez les mini-cartes des investigateurs sur leur face en couleur.
4.3 Redressez toutes les cartes inclinées.
4.4 Chaque investigateur pioche 1 carte et gagne 1 ressource.
4.5 Celui qui a plus de 8 cartes en main en défausse jusqu’à n’en avoir que 8.
4.6 La phase et le round prennent fin.`,
  },
  {
    id: 'Investigation_Phase',
    title: "Phase d'Investigation",
    text: `2.1 La phase commence.
- Fenêtre de joueur
2.2 Les investigateurs décident qui joue le prochain tour.
- Fenêtre de joueur
2.2.1 Entreprendre une action, jusqu’à trois fois, avec une fenêtre de joueur après chacune :
- Enquêter dans votre lieu
- Se déplacer vers un lieu connexe
- Piocher une carte
- Gagner une ressource
- Jouer une carte
- Activer une capacité [action]
- Combattre un ennemi dans votre lieu
- Engager un ennemi dans votre lieu
- Tenter d’échapper à un ennemi engagé avec vous
2.2.2 Le tour prend fin. Revenez à 2.2 jusqu’à ce que chaque investigateur ait joué le sien.
2.3 La phase prend fin.
- Tant qu’un ennemi redressé est engagé avec vous, il porte une attaque d’opportunité chaque fois que vous entreprenez une action autre que combattre, échapper à un ennemi, discuter ou abandonner.`,
  },
  {
    id: 'Enemy_Phase',
    title: 'Phase des Ennemis',
    text: `3.1 La phase commence.
3.2 Les ennemis ayant chasseur ou patrouille se déplacent.
- Fenêtre de joueur
3.3 Chaque investigateur, dans l’ordre des joueurs, est attaqué par chaque ennemi redressé engagé avec lui. Un ennemi s’incline après cette attaque.
- Fenêtre de joueur
3.4 La phase prend fin.`,
  },
  {
    id: 'Mythos_Phase',
    title: 'Phase du Mythe',
    text: `1.1 Le round et la phase commencent.
1.2 Placez 1 fatalité sur l’intrigue en cours.
1.3 Faites avancer l’intrigue s’il y a assez de fatalité en jeu (voir [Fatalité](#Doom)).
1.4 Chaque investigateur, dans l’ordre des joueurs, pioche une carte Rencontre et la résout.
- Fenêtre de joueur
1.5 La phase prend fin.`,
  },
  {
    id: 'Victory_Display_Victory_Points',
    title: 'Pile de Victoire, Points de Victoire',
    text: `Placez un ennemi ayant des points de victoire dans la pile de victoire quand il est vaincu. À la fin du scénario, ajoutez-y chaque lieu révélé ayant des points de victoire et ne contenant aucun indice.
- Chaque investigateur gagne autant d’expérience que la pile compte de points.`,
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Priorité des Résolutions Simultanées',
    text: `- Si plusieurs choses arrivent en même temps, l’investigateur principal décide dans quel ordre elles sont résolues.
- Les capacités forcées passent avant les capacités [reaction] du même moment.
- Si un effet demande un choix à plusieurs investigateurs, ils le font dans l’ordre des joueurs, en commençant par l’investigateur principal.`,
  },
  {
    id: 'Prey',
    title: 'Proie',
    text: `Si un ennemi peut engager plusieurs investigateurs, ou si plusieurs sont à égale distance quand il chasse, son instruction « <b>Proie</b> – » indique lequel il choisit.
- Si plusieurs conviennent, ou aucun, l’investigateur principal choisit.
- Avec le mot « uniquement », l’ennemi ignore tous les autres.`,
  },
  {
    id: 'Qualifiers',
    title: 'Qualificatifs',
    text: `Un qualificatif qui accompagne une liste vaut pour chacun de ses éléments.
<i>Exemple : « chaque ennemi et soutien incliné » désigne les ennemis inclinés et les soutiens inclinés.</i>`,
  },
  {
    id: 'Revelation',
    title: 'Révélation',
    text: `Quand un investigateur pioche une carte Rencontre ou une faiblesse ayant une capacité de révélation, cette capacité est résolue en premier.
- Une carte Traîtrise est ensuite défaussée, sauf si son texte la place ailleurs.
- Un ennemi est généré après sa capacité de révélation.`,
  },
  {
    id: 'If',
    title: 'Si',
    text: 'Ce qui dépend d’un « si » n’a lieu que si la condition est remplie au moment où l’effet est résolu.',
  },
  {
    id: 'Asset_Cards',
    title: 'Soutien (Cartes)',
    text: `Les soutiens sont des objets, des alliés, des sorts et d’autres aides durables. Jouez-en un avec une action Jouer : payez son coût et placez-le dans votre zone de jeu, où il reste jusqu’à ce que quelque chose l’en retire.
- Beaucoup de soutiens occupent des emplacements (voir [Emplacements](#Slots)).
- Un soutien ayant de la vie ou de la santé mentale peut subir des dégâts ou de l’horreur à votre place (voir [Infliger des Dégâts/de l'Horreur](#Dealing_Damage_Horror)).
- Ses capacités [fast] ne coûtent pas d’action, ses capacités [action] si.`,
  },
  {
    id: 'Skill_Tests',
    title: 'Tests de Compétence',
    text: `Un test de compétence compare l’une de vos compétences à une difficulté : [willpower], [intellect], [combat] ou [agility].
- Les cartes que vous attribuez ajoutent 1 pour chaque icône qui correspond.
- Un pion Chaos modifie le résultat (voir [Chronologie d'un Test de Compétence](#Skill_Test_Timing)).`,
  },
  {
    id: 'Self_Referential_Text',
    title: 'Texte Autoréférentiel',
    text: 'Quand une carte se nomme elle-même, elle ne désigne que cet exemplaire, et non les autres du même nom.',
  },
  {
    id: 'Trauma',
    title: 'Traumatisme',
    text: `Un traumatisme accompagne un investigateur pour le reste de la campagne.
- Vous commencez chaque scénario avec 1 dégât par traumatisme physique et 1 horreur par traumatisme mental.
- Un investigateur qui a autant de traumatismes physiques que de vie est tué, celui qui a autant de traumatismes mentaux que de santé mentale devient dément. Dans les deux cas, il quitte la campagne.`,
  },
  {
    id: 'A_An',
    title: 'Un, Une',
    text: `Dans une condition, « un » ou « une » signifie au moins un. Dans un effet, cela signifie exactement un.
<i>Exemple : « s’il y a un ennemi dans votre lieu » est vrai aussi quand il y en a trois.</i>`,
  },
];

/**
 * Importers share this one array, and nothing freezes it, so sorting or editing it in place would
 * show up everywhere it is used; copy it first. Its order is written by hand, with accents and
 * opening quotation marks ignored: 'Échapper à un Ennemi' follows 'Distant', and '« À »' comes
 * before 'Abandon'. A plain character-code comparison of titles would break this, because 'É'
 * sorts after 'Z' and that entry would land behind 'Un, Une'. A new or retitled entry therefore
 * has to be placed by hand. The `RuleItem[]` annotation checks the shape of entries, but not link
 * targets, duplicate ids or order.
 */
export default rules;
