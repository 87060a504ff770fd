/*
 * Holds the Spanish rules reference as one constant array of entries, each with an id, a title and
 * a text, and exports it as data with no logic of its own. Some entries carry a nested `rules`
 * list, one level deep, for their subsections. Texts point to each other with links such as
 * `[Costes](#Costs)`, where the label is Spanish but the target is the untranslated `id` of an
 * entry or subsection. Bracketed words without a target, such as `[action]`, are symbol tokens and
 * stay untranslated too. Template literals keep their line breaks, so indenting a continuation
 * line would change the text.
 */
import type { RuleItem } from './types';

/** The entries stand in the order of the English edition, not in that of their titles. */
const rules: RuleItem[] = [
  {
    id: 'Golden_Rule',
    title: 'La regla de oro',
    text: `Si una carta contradice las reglas, haz caso a la carta.
- “No puede” es absoluto: ningún otro efecto lo anula.`,
  },
  {
    id: 'Grim_Rule',
    title: 'La regla nefasta',
    text: `Si no encuentras la respuesta a una duda de reglas, resuélvela de la peor manera para los investigadores en ese momento y sigue jugando.
- <i>Por ejemplo, si nadie sabe si va antes “pierde 1 recurso” o “recibe 1 de horror”, elige el orden que más perjudique.</i>`,
  },
  {
    id: 'The_Silver_Rule',
    title: 'La regla de plata',
    text: 'Si una carta de Escenario contradice una carta de Jugador, haz caso a la carta de Escenario.',
  },
  {
    id: 'A_An',
    title: 'Un, una',
    text: `En una condición, “un” o “una” significa al menos uno. En un efecto, significa exactamente uno.
<i>Por ejemplo: “si hay un Enemigo <b>Gul</b> en tu Lugar” también se cumple si hay tres.</i>`,
  },
  {
    id: 'Ability',
    title: 'Capacidad',
    text: `Una capacidad es cualquier texto de una carta que afecta a la partida, salvo el de ambientación.
- Las capacidades solo funcionan mientras su carta está en juego, a menos que digan o den a entender claramente otra cosa.
- Paga primero el coste (ver "[Costes](#Costs)") y resuelve después lo que sigue (ver "[Efectos](#Effects)").
- Un calificativo que acompaña a una lista se aplica a toda ella (ver "[Calificativos](#Qualifiers)").
- Una carta que se nombra a sí misma se refiere solo a esa copia (ver "[Texto autorreferente](#Self_Referential_Text)").`,
    rules: [
      {
        id: 'Abilities_Constant_Abilities',
        title: 'Capacidades constantes',
        text: `Una capacidad constante no lleva delante ningún símbolo ni palabra en negrita. Se aplica en todo momento mientras su carta esté en juego y se cumpla su condición.
- No se activa, y nadie puede decidir omitirla.
- Varias capacidades constantes se acumulan.`,
      },
      {
        id: 'Abilities_Forced_Abilities',
        title: 'Capacidades obligadas',
        text: `Una capacidad que empieza por “<b>Obligado</b> – …” debe resolverse cada vez que llega su momento.
- En un mismo momento, va antes que cualquier capacidad [reaction].
- Si hay varias, el investigador jefe decide su orden (ver "[Prioridad de la resolución simultánea](#Priority_of_Simultaneous_Resolution)").`,
      },
      {
        id: 'Abilities_Revelation_Abilities',
        title: 'Capacidades de revelación',
        text: `Resuelve una capacidad que empieza por “<b>Revelación</b> – …” en cuanto un investigador robe su carta, antes de que ocurra nada más con ella.
Consulta también: "[Revelación](#Revelation)".`,
      },
      {
        id: 'Abilities_Triggered_Abilities',
        title: 'Capacidades activadas',
        text: `Una capacidad activada empieza por un símbolo. Tú decides si la usas.
[free] Capacidad activada gratuita
– Úsala en cualquier oportunidad de los jugadores (ver "[Apéndice II: Tiempos y desarrollo del juego](#Appendix_II_Timing_and_Gameplay)").
[reaction] Reacción
– Úsala cuando se dé su condición, una vez por cada ocasión.
[action] Acción
– Úsala en tu turno con una acción de activar. Cada [action] cuesta una acción.
- Solo puedes usar una capacidad si puedes pagar todo su coste y su efecto puede cambiar algo.
- Además de los símbolos, la palabra “puede” también permite elegir (ver "[Puede](#May)").`,
      },
      {
        id: 'Abilities_Keywords',
        title: 'Palabras clave',
        text: `Una palabra clave es una palabra, o unas pocas, que resume una regla más larga (ver "[Palabras clave](#Keywords)").
- Tener dos veces la misma palabra clave no cambia nada.`,
      },
      {
        id: 'Spawn_Instructions_and_Prey_Instructions',
        title: 'Instrucciones de aparición y de presa',
        text: `Figuran en los Enemigos.
- Una instrucción de aparición indica dónde entra en juego el Enemigo (ver "[Aparición](#Spawn)").
- Una instrucción de presa indica a quién persigue y con quién se enfrenta si puede elegir (ver "[Presa](#Prey)").`,
      },
      {
        id: 'Action_Designators',
        title: 'Indicadores de acción',
        text: `Una palabra en negrita tras el símbolo, como <b>Combatir</b>, <b>Evitar</b>, <b>Investigar</b> o <b>Movimiento</b>, hace que la capacidad sea también una acción de ese tipo.
- Lleva a cabo esa acción con los cambios que indique la capacidad.
- Se aplica todo lo que favorezca o dificulte ese tipo de acción.
<i>Por ejemplo: “[action]: <b>Combatir.</b> Recibes +1 [combat] para este ataque” es un ataque con bonificación que se paga con una acción.</i>`,
      },
    ],
  },
  {
    id: 'Act_Deck_and_Agenda_Deck',
    title: 'Mazo de Acto y mazo de Plan',
    text: `El mazo de Acto muestra cuánto han avanzado los investigadores; el mazo de Plan, cuánto han avanzado las fuerzas que se les oponen.
- Los actos avanzan con pistas (ver "[Pistas](#Clues)"). En el turno de cualquiera de ellos, los investigadores pueden gastar entre todos las que pida el acto, como capacidad [free].
- Los planes avanzan con perdición (ver "[Perdición](#Doom)"), que se cuenta en la fase de Mitos.
- Un número con [per_investigator] se multiplica por el número de investigadores que empezaron el escenario.
- Un acto o plan con “<b>Objetivo</b> – …” avanza como indique ese texto.
Para hacer avanzar el mazo de Acto o el mazo de Plan:
1. Quita las fichas de la carta. Cuando avance un plan, quita también toda la perdición de las demás cartas en juego.
2. Da la vuelta a la carta y sigue su reverso.
3. Si el reverso no dice otra cosa, la siguiente carta del mazo pasa a ser la carta en curso.
- Si llegas a <b>(→R#)</b>, el escenario termina: lee la resolución con ese número.`,
  },
  {
    id: 'Action',
    title: 'Acción',
    text: `En tu turno puedes realizar hasta <b>tres</b> acciones, en cualquier orden, y puedes repetir la misma.
- La lista de acciones está en el paso "[2.2.1 Realiza una acción](#Investigation_Phase)" de la fase de Investigación.
- Termina una acción antes de empezar la siguiente.
- Las acciones que no uses se pierden al final de tu turno.`,
    rules: [
      {
        id: 'Only_As_Your_First_Action',
        title: '“Solo como tu primera acción”',
        text: 'Solo puedes realizar una acción así si no has realizado ninguna otra en este turno. Las capacidades y cartas que no cuestan una acción pueden ir antes.',
      },
      {
        id: 'Take_An_Action_Vs_Perform_An_Action',
        title: '“Realizar una acción” y “llevar a cabo una acción”',
        text: `Realizar una acción es gastar en ella una de tus acciones. Llevar a cabo una acción es hacer lo que esta hace, se pague como se pague.
- <i>Por ejemplo, con un evento que te mueve “sin gastar una acción” llevas a cabo una acción de moverte, pero no la realizas.</i>`,
      },
    ],
  },
  {
    id: 'Activate_Action',
    title: 'Acción de activar',
    text: `Usa una capacidad [action]. Puede estar en:
- una carta que controles
- una carta de tu zona de amenaza
- tu Lugar, o una carta de Encuentro que esté en él
- la carta de Acto o de Plan en curso
Gasta una acción por cada [action] que lleve delante: [action][action] cuesta dos.
- Los Enemigos preparados que estén enfrentados a ti hacen ataques de oportunidad, salvo que la capacidad sea una acción de combatir, evitar, negociar o desistir.`,
  },
  {
    id: 'Active_Player',
    title: 'Jugador activo',
    text: 'El jugador activo es aquel cuyo investigador está jugando su turno en la fase de Investigación.',
  },
  {
    id: 'After',
    title: 'Después',
    text: `Una capacidad con “después de…” se usa en cuanto lo que nombra se ha resuelto por completo.
- Van primero las capacidades obligadas y luego las capacidades [reaction].
Consulta también: "[Capacidad](#Ability)".`,
  },
  {
    id: 'Additional_Costs',
    title: 'Costes adicionales',
    text: `Un coste adicional se paga junto con el coste normal de una carta, capacidad o acción.
- Si no puedes pagarlo todo, no puedes llevarla a cabo.
- <i>Por ejemplo, con “como coste adicional para moverte, gasta 1 recurso”, un investigador sin recursos se queda donde está.</i>`,
  },
  {
    id: 'Agenda_Deck',
    title: 'Mazo de Plan',
    text: 'Ver "[Mazo de Acto y mazo de Plan](#Act_Deck_and_Agenda_Deck)".',
  },
  {
    id: 'Alert',
    cycle: ['tfa', 'tcu', 'tde'],
    title: 'Alerta',
    text: `Alerta es una palabra clave de los Enemigos. Cuando un investigador fracasa en una prueba de habilidad para evitar a un Enemigo preparado con Alerta, ese Enemigo lo ataca una vez aplicados los resultados de la prueba.
- Lo hace esté o no enfrentado a ese investigador.
- Este ataque no lo agota.`,
  },
  {
    id: 'Aloof',
    title: 'Indiferente',
    text: `Indiferente es una palabra clave de los Enemigos. Un Enemigo con Indiferente no se enfrenta a nadie por sí mismo, ni al aparecer ni más tarde.
- Un investigador que esté en su Lugar puede enfrentarse a él con una acción de enfrentarse o con el efecto de una carta.
- No se le puede atacar mientras no esté enfrentado a nadie.`,
  },
  {
    id: 'As_if',
    title: 'Como si…',
    text: `Resuelve un efecto con “como si” dando por cierto lo que dice. Para todo lo demás, nada ha cambiado.
- <i>Por ejemplo, si investigas “como si estuvieras en” otro Lugar, usas su velo y sus pistas, pero en ningún momento sales del tuyo.</i>`,
  },
  {
    id: 'Asset_Cards',
    title: 'Cartas de Apoyo',
    text: `Los apoyos son objetos, aliados, hechizos y otras ayudas duraderas. Se juegan con una acción de jugar: paga el coste y pon la carta en tu zona de juego, donde se queda hasta que algo la retire.
- Muchos apoyos ocupan espacios (ver "[Espacios](#Slots)").
- Un apoyo con salud o cordura puede recibir daño u horror por ti (ver "[Infligir daño/horror](#Dealing_Damage_Horror)").
- Sus capacidades [fast] no cuestan acciones; sus capacidades [action], sí.`,
  },
  {
    id: 'At',
    title: 'Al',
    text: `Una capacidad con “al…” y un momento se resuelve entre las que dicen “cuando…” y las que dicen “después de…” ese mismo momento.
- Si coinciden varias, el investigador jefe decide su orden (ver "[Prioridad de la resolución simultánea](#Priority_of_Simultaneous_Resolution)").
- En estas capacidades, la palabra “si” se comprueba cuando llega el momento (ver "[Si](#If)").`,
  },
  {
    id: 'Attach_To',
    title: 'Vincular a',
    text: `Coloca la carta que se vincula a otra parcialmente debajo de ella. Siguen juntas hasta que una de las dos abandone el juego.
- Lo que sigue a “vincula a” solo se comprueba en el momento de vincular.
- Cuando la carta de encima abandone el juego, descarta lo que tenga vinculado.
- Las dos cartas se agotan y se preparan por separado.`,
    rules: [
      {
        id: 'Control_of_Attachments',
        title: 'Control de las cartas vinculadas',
        text: `Conservas el control de tus cartas aunque estén vinculadas a algo que no controlas.
<i>Por ejemplo: solo tú puedes usar la capacidad [reaction] de un evento tuyo vinculado a un Lugar.</i>`,
      },
      {
        id: 'Moving_Attachments',
        title: 'Mover cartas vinculadas',
        text: `Una carta que se mueve de una carta a otra sigue en juego y conserva sus fichas.
- Si no pudiera vincularse a la nueva carta, se queda donde está.`,
      },
    ],
  },
  {
    id: 'Attack_of_Opportunity',
    title: 'Ataque de oportunidad',
    text: `Cuando realizas una acción mientras hay Enemigos preparados enfrentados a ti, cada uno de ellos te ataca, salvo que la acción sea combatir, evitar, negociar o desistir.
- Los ataques se producen después de pagar la acción y antes de su efecto.
- No agotan a los Enemigos.`,
  },
  {
    id: 'Automatic_Failure_Success',
    title: 'Fracaso/éxito automático',
    text: `Si una prueba de habilidad fracasa automáticamente, tu valor de habilidad en ella cuenta como 0.
Si tiene éxito automáticamente, su dificultad cuenta como 0.`,
  },
  {
    id: 'Clues',
    title: 'Pistas',
    text: `Las pistas son lo que los investigadores encuentran en los Lugares y gastan para hacer avanzar el acto.
- Cuando se revele un Lugar, pon sobre él tantas pistas como indique su valor de pistas. Con [per_investigator], multiplícalo por el número de investigadores que empezaron el escenario.
- Para descubrir una pista, tómala de tu Lugar, normalmente con una acción de investigar: haz una prueba de [intellect] contra el velo del Lugar.
- Un investigador eliminado deja sus pistas en su Lugar.`,
  },
  {
    id: 'Costs',
    title: 'Costes',
    text: `Un coste es lo que entregas para usar algo: el coste en recursos de una carta, las acciones de una capacidad o lo que figure antes de sus dos puntos.
- Págalo entero o no empieces.
- Paga solo con lo que controles, salvo que el texto diga otra cosa.
- Una vez pagado, llega el efecto. Si el efecto se cancela, el coste no se recupera.`,
  },
  {
    id: 'Dealing_Damage_Horror',
    title: 'Infligir daño/horror',
    text: `Cuando se inflige daño, horror o ambos a un investigador:
1. Asigna cada punto al investigador o a un apoyo que controle: el daño, a apoyos con salud; el horror, a apoyos con cordura. Un apoyo no recibe más de lo necesario para ser derrotado.
2. Colócalo todo a la vez. Solo entonces son derrotadas las cartas.
- El daño directo y el horror directo no pueden asignarse a apoyos.
- Un apoyo con tanto daño como salud, o tanto horror como cordura, se descarta. Un investigador en ese estado es derrotado y sufre un trauma físico o mental.`,
  },
  {
    id: 'Doom',
    title: 'Perdición',
    text: `La perdición es la cuenta atrás hacia el siguiente plan.
- En cada fase de Mitos, coloca 1 de perdición sobre el plan en curso. Después, compara toda la perdición en juego, la de todas las cartas, con el número del plan: si lo iguala o lo supera, el plan avanza.
- En otros momentos la perdición no hace avanzar el plan, salvo que lo diga la carta que la coloca.`,
  },
  {
    id: 'Effects',
    title: 'Efectos',
    text: `Un efecto es lo que hace una capacidad, aparte de su coste.
- Lleva a cabo todo lo que puedas y omite el resto.
- Lo que sigue a la palabra “luego” solo ocurre si todo lo anterior se ha cumplido por completo.
- Un efecto que dura “hasta” cierto momento termina por sí solo, aunque su carta haya abandonado el juego.`,
  },
  {
    id: 'Elimination',
    title: 'Eliminación',
    text: `Un investigador que desiste o es derrotado queda eliminado y no participa más en el escenario.
- Pon sus pistas en su Lugar. Los Enemigos enfrentados a él se quedan allí.
- Retira de la partida sus demás cartas.
- Cuando no queda nadie, el escenario termina sin resolución, salvo que la guía de campaña diga otra cosa.`,
  },
  {
    id: 'Engagement',
    title: 'Enfrentamiento',
    text: `Un Enemigo preparado se enfrenta a un investigador en cuanto ambos están en el mismo Lugar. Desde entonces está en su zona de amenaza, se mueve con él y lo ataca en la fase de Enemigos.
- Si hay varios investigadores, decide su instrucción de presa (ver "[Presa](#Prey)").
- Un Enemigo agotado no se enfrenta a nadie hasta que se prepara.`,
  },
  {
    id: 'Evade',
    title: 'Evitar',
    text: `Haz una prueba de [agility] contra el valor de evitar de un Enemigo enfrentado a ti.
- Si tienes éxito, agota al Enemigo. Deja de estar enfrentado a ti.
- Si fracasas, sigue enfrentado a ti, pero no te ataca.`,
  },
  {
    id: 'Fight',
    title: 'Combatir',
    text: `Haz una prueba de [combat] contra el valor de combate de un Enemigo de tu Lugar.
- Si tienes éxito, inflígele 1 de daño, o más si lo dice una carta.
- Si fracasas y está enfrentado a un solo investigador que no eres tú, ese investigador recibe el daño.`,
  },
  {
    id: 'If',
    title: 'Si',
    text: 'Lo que depende de un “si” solo ocurre cuando la condición se cumple en el momento de resolver el efecto.',
  },
  {
    id: 'Keywords',
    title: 'Palabras clave',
    text: `- Alerta (ver "[Alerta](#Alert)").
- Cazador: en la fase de Enemigos, este Enemigo se mueve un Lugar hacia el investigador más cercano si está preparado y no está enfrentado a nadie.
- Descomunal: mientras está preparado, este Enemigo se considera enfrentado a todos los investigadores de su Lugar.
- Enlazada: la carta no se compra para un mazo. Déjala aparte al empezar si tu mazo contiene la carta indicada entre paréntesis.
- Excepcional: la carta cuesta el doble de experiencia, y un mazo solo puede tener una copia.
- Exiliar: una carta exiliada sale de tu mazo. Para recuperarla, vuelve a comprarla.
- Indiferente (ver "[Indiferente](#Aloof)").
- Miríada: un mazo puede tener tres copias, y solo pagas la experiencia de una.
- Oculta: la carta va a tu mano sin que los demás la vean, y solo sale de ella como indique su propio texto.
- Oleada: después de resolver la carta, roba otra carta de Encuentro.
- Patrulla: en la fase de Enemigos, este Enemigo se mueve un Lugar hacia el sitio indicado entre paréntesis si está preparado y no está enfrentado a nadie.
- Peligro: afrontas la carta a solas. Los demás no pueden aconsejarte, jugar cartas, usar capacidades ni aportar cartas hasta que se resuelva.
- Permanente: la carta empieza cada partida en juego, no puede abandonarlo y no cuenta para el tamaño de tu mazo.
- Rápido: jugar la carta no cuesta ninguna acción ni es una acción de jugar. Un apoyo rápido puede jugarse en cualquier oportunidad de los jugadores de tu turno; un evento rápido, cuando lo diga su texto.
- Represalia: si este Enemigo está preparado cuando fracasas en una prueba de habilidad para atacarlo, te ataca.
- Sellar: saca de la bolsa de caos la ficha indicada y ponla sobre la carta. Vuelve a la bolsa cuando la carta abandona el juego.
- Usos: la carta entra en juego con esa cantidad de fichas del tipo indicado.`,
  },
  {
    id: 'Lead_Investigator',
    title: 'Investigador jefe',
    text: 'Al empezar cada escenario, los investigadores eligen a uno de ellos como jefe. El investigador jefe decide siempre que las reglas dejen abierto un orden o una elección.',
  },
  {
    id: 'May',
    title: 'Puede',
    text: 'Aquel a quien se dirige la palabra “puede” decide si eso ocurre. Sin “puede”, un efecto no es opcional.',
  },
  {
    id: 'Prey',
    title: 'Presa',
    text: `Si un Enemigo pudiera enfrentarse a varios investigadores, o hay varios igual de cerca cuando caza, su instrucción “<b>Presa</b> – …” indica a cuál elige.
- Si la cumplen varios, o ninguno, decide el investigador jefe.
- Con la palabra “solo”, el Enemigo ignora a todos los demás.`,
  },
  {
    id: 'Priority_of_Simultaneous_Resolution',
    title: 'Prioridad de la resolución simultánea',
    text: `- Si ocurren varias cosas a la vez, el investigador jefe decide en qué orden se resuelven.
- Las capacidades obligadas van antes que las capacidades [reaction] del mismo momento.
- Si un efecto pide elegir a varios investigadores, lo hacen en orden de juego, empezando por el investigador jefe.`,
  },
  {
    id: 'Qualifiers',
    title: 'Calificativos',
    text: `Un calificativo que acompaña a una lista se aplica a todos sus elementos.
<i>Por ejemplo: “cada Enemigo y apoyo agotado” se refiere a los Enemigos agotados y a los apoyos agotados.</i>`,
  },
  {
    id: 'Resign',
    title: 'Desistir',
    text: 'Un investigador que desiste abandona el escenario sin ser derrotado y no sufre ningún trauma por ello (ver "[Eliminación](#Elimination)").',
  },
  {
    id: 'Revelation',
    title: 'Revelación',
    text: `Cuando un investigador roba una carta de Encuentro o una debilidad con una capacidad de revelación, esa capacidad se resuelve primero.
- Una traición se descarta a continuación, salvo que su texto la ponga en otro sitio.
- Un Enemigo aparece después de su capacidad de revelación.`,
  },
  {
    id: 'Self_Referential_Text',
    title: 'Texto autorreferente',
    text: 'Cuando una carta se nombra a sí misma, se refiere solo a esa copia, no a otras con el mismo nombre.',
  },
  {
    id: 'Skill_Tests',
    title: 'Pruebas de habilidad',
    text: `Una prueba de habilidad compara una de tus habilidades con una dificultad: [willpower], [intellect], [combat] o [agility].
- Las cartas que aportes suman 1 por cada icono que coincida.
- Una ficha de caos modifica el resultado (ver "[Desarrollo de una prueba de habilidad](#Skill_Test_Timing)").`,
  },
  {
    id: 'Slots',
    title: 'Espacios',
    text: `Los espacios limitan cuántos apoyos de cada tipo puedes tener en juego:
- 1 de accesorio
- 1 de cuerpo
- 1 de aliado
- 2 de mano
- 2 arcanos
- 1 de tarot
Si un apoyo nuevo no cabe, descarta otros cuando entre en juego hasta que quepa. Un apoyo sin símbolo de espacio no ocupa ninguno.`,
  },
  {
    id: 'Spawn',
    title: 'Aparición',
    text: `Un Enemigo con una instrucción “<b>Aparición</b> – …” entra en juego en el Lugar que esta indique.
- Si no la tiene, entra en juego enfrentado al investigador que lo ha robado.
- Si valen varios Lugares, elige ese investigador. Si no vale ninguno, descarta el Enemigo.
- Se enfrenta de inmediato a un investigador de su Lugar, salvo que lo impida una palabra clave como Indiferente.`,
  },
  {
    id: 'Trauma',
    title: 'Trauma',
    text: `Un trauma acompaña al investigador durante el resto de la campaña.
- Empiezas cada escenario con 1 de daño por cada trauma físico y 1 de horror por cada trauma mental.
- Un investigador con tantos traumas físicos como salud muere; uno con tantos traumas mentales como cordura se vuelve loco. En ambos casos queda fuera de la campaña.`,
  },
  {
    id: 'Victory_Display_Victory_Points',
    title: 'Zona de victoria, puntos de victoria',
    text: `Pon en la zona de victoria cada Enemigo con puntos de victoria cuando sea derrotado. Al final del escenario, añade cada Lugar revelado con puntos de victoria que no tenga pistas.
- Cada investigador obtiene tanta experiencia como puntos sume la zona de victoria.`,
  },
  {
    id: 'Weakness',
    title: 'Debilidad',
    text: `Una debilidad es una carta de tu mazo que actúa en tu contra. Resuelve su capacidad de revelación cuando la robes.
- No puedes elegir descartar una debilidad de tu mano.
- Las debilidades no cuentan para el tamaño de tu mazo.`,
  },
  {
    id: 'Appendix_II_Timing_and_Gameplay',
    title: 'Apéndice II: Tiempos y desarrollo del juego',
    text: `Una ronda tiene cuatro fases: Mitos, Investigación, Enemigos y Mantenimiento. La primera ronda de una partida no tiene fase de Mitos.
- En una oportunidad de los jugadores, los investigadores pueden usar capacidades [free] y jugar cartas rápidas.`,
    rules: [
      {
        id: 'Investigation_Phase',
        title: 'II. Fase de Investigación',
        text: `2.1 Empieza la fase.
- Oportunidad de los jugadores
2.2 Los investigadores deciden quién juega el siguiente turno.
- Oportunidad de los jugadores
2.2.1 Realiza una acción, hasta tres veces, con una oportunidad de los jugadores después de cada una:
- Investigar tu Lugar
- Moverte a un Lugar conectado
- Robar una carta
- Obtener un recurso
- Jugar una carta
- Activar una capacidad [action]
- Combatir a un Enemigo de tu Lugar
- Enfrentarte a un Enemigo de tu Lugar
- Intentar evitar a un Enemigo enfrentado a ti
2.2.2 El turno termina. Vuelve a 2.2 hasta que cada investigador haya jugado el suyo.
2.3 Termina la fase.
- Mientras un Enemigo preparado esté enfrentado a ti, hace un ataque de oportunidad siempre que realices una acción que no sea combatir, evitar, negociar o desistir.`,
      },
      {
        id: 'Mythos_Phase',
        title: 'I. Fase de Mitos',
        text: `1.1 Empiezan la ronda y la fase.
1.2 Coloca 1 de perdición sobre el plan en curso.
1.3 Haz avanzar el plan si hay suficiente perdición en juego (ver "[Perdición](#Doom)").
1.4 Cada investigador, en orden de juego, roba una carta de Encuentro y la resuelve.
- Oportunidad de los jugadores
1.5 Termina la fase.`,
      },
      {
        id: 'Enemy_Phase',
        title: 'III. Fase de Enemigos',
        text: `3.1 Empieza la fase.
3.2 Se mueven los Enemigos con Cazador o Patrulla.
- Oportunidad de los jugadores
3.3 Cada investigador, en orden de juego, es atacado por cada Enemigo preparado que esté enfrentado a él. Tras este ataque, el Enemigo se agota.
- Oportunidad de los jugadores
3.4 Termina la fase.`,
      },
      {
        id: 'Upkeep_Phase',
        title: 'IV. Fase de Mantenimiento',
        text: `4.1 Empieza la fase.
- Oportunidad de los jugadores
4.2 Vuelve a poner las minicartas de los investigadores por su cara de color.
4.3 Prepara todas las cartas agotadas.
4.4 Cada investigador roba 1 carta y obtiene 1 recurso.
4.5 Quien tenga más de 8 cartas en la mano descarta hasta quedarse con 8.
4.6 Terminan la fase y la ronda.`,
      },
      {
        id: 'Skill_Test_Timing',
        title: 'Desarrollo de una prueba de habilidad',
        text: `1. Determina qué habilidad se pone a prueba y contra qué dificultad.
- Oportunidad de los jugadores
2. Aporta cartas de tu mano con iconos que coincidan con la habilidad o sean comodines. Cada uno de los demás investigadores de tu Lugar puede aportar una carta.
- Oportunidad de los jugadores
3. Revela una ficha de caos.
4. Resuelve el efecto de su símbolo, si lo tiene.
5. Suma tu valor de habilidad: tu habilidad, lo que la modifique, los iconos aportados y la ficha.
6. Tienes éxito si el valor iguala o supera la dificultad.
7. Lleva a cabo lo que corresponda al éxito o al fracaso.
8. La prueba termina. Descarta las cartas aportadas y devuelve la ficha.`,
      },
    ],
  },
];

/**
 * Link targets sit inside strings, so the compiler can't check them: renaming an `id` still
 * compiles but leaves every `(#id)` pointing to it without a match. A lookup must also descend
 * into nested `rules`: `#Investigation_Phase`, used by the `Action` entry, is found only under
 * `Appendix_II_Timing_and_Gameplay`, and `#Skill_Test_Timing`, used by `Skill_Tests`, sits there
 * as well. Importers share this one array instance, so sorting it in place by title would lose the
 * entry order for all of them; copy it first. `cycle` is set only on `Alert`, so code reading it
 * must accept undefined.
 */
export default rules;
