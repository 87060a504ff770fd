const APACHE = '[Apache License 2.0](https://www.apache.org/licenses/LICENSE-2.0)';

/** Who drew the icons, as their licences want it shown in the app; lines in the markup of card texts. */
export const ICON_CREDITS = [
  '• Icons made by Lorc, Delapouite and the other authors of [game-icons.net](https://game-icons.net), [CC BY 3.0](https://creativecommons.org/licenses/by/3.0/), changed',
  `• Material Design Icons by [Pictogrammers](https://pictogrammers.com) and Google, ${APACHE}, changed`,
  `• Digits and letters in icons from Roboto Slab, © 2018 The Roboto Slab Project Authors, ${APACHE}, changed`,
  '• Brand marks from [Simple Icons](https://simpleicons.org)',
];
