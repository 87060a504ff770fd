/*
 * Each text is put through emptyMembers as bytes, and what lies before the returned end must read
 * as the second entry, or as the text itself where that is undefined.
 */
import { emptyMembers } from './emptyMembers';

test.each([
  ['{"a":null,"b":1,"xp":null}', '{"b":1}'],
  ['[{"a":null,"xp":null},{"xp":null,"b":"ü"}]', '[{},{"b":"ü"}]'],
  ['{"b":1,"a":null,"xp":null,"c":{"a":null},"d":[null,2]}', '{"b":1,"c":{},"d":[null,2]}'],
  ['{"card":{"01":null,"x":null},"xp":0}', '{"card":{"01":null,"x":null},"xp":0}'],
  [String.raw`{"b":"\"a\":null,","c":"null","a":"l","xp":10}`, undefined],
])('what is empty goes from %s', (text, left = text) => {
  const space = new TextEncoder().encode(text);
  const end = emptyMembers(['a', 'xp'])(space, 0, space.length);
  expect(new TextDecoder().decode(space.subarray(0, end))).toBe(left);
});
