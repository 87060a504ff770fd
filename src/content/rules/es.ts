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
    text: '"[Mazo de Acto y mazo de Plan](#Act_Deck_and_Agenda_Deck)".',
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
    ],
  },
];

export default rules;
