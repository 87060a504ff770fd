/*
 * Pins that empty pieces between symbols vanish, while an unclosed bracket or a second line keeps
 * the text whole.
 */
import { iconPieces } from './iconPieces';

test.each([
  ['Spend [action] now', [{ text: 'Spend ' }, { icon: 'action' }, { text: ' now' }]],
  ['[elder_sign][skull]', [{ icon: 'elder_sign' }, { icon: 'skull' }]],
  ['No [end', [{ text: 'No [end' }]],
  ['Two\nlines [skull]', [{ text: 'Two\nlines [skull]' }]],
])('%j', (text, pieces) => expect(iconPieces(text)).toEqual(pieces));
