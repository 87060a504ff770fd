import type { RuleItem } from './types';

/** After the two basic rules and the quoted phrases, the entries stand in the alphabetical order of their titles. */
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
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Chronologie et Déroulement du Jeu (Annexe II)',
    text: `Un round compte quatre phases : Mythe, Investigation, Ennemis et Entretien. Le premier round d’une partie n’a pas de phase du Mythe.
- Dans une fenêtre de joueur, les investigateurs peuvent utiliser des capacités [free] et jouer des cartes rapides.`,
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
    id: 'Spawn',
    title: 'Génération',
    text: `Un ennemi ayant une instruction « <b>Génération</b> – » entre en jeu dans le lieu qu’elle nomme.
- Sans instruction, il entre en jeu engagé avec l’investigateur qui l’a pioché.
- Si plusieurs lieux conviennent, cet investigateur choisit. Si aucun ne convient, défaussez l’ennemi.
- Il engage aussitôt un investigateur dans son lieu, sauf si un mot-clé comme distant l’en empêche.`,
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
    id: 'Self_Referential_Text',
    title: 'Texte Autoréférentiel',
    text: 'Quand une carte se nomme elle-même, elle ne désigne que cet exemplaire, et non les autres du même nom.',
  },
];

export default rules;
