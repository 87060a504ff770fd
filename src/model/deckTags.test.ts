/*
 * Checks how typed text becomes a stored tag, how tags are shown and sorted, and how a search term
 * matches texts. The installed catalog is shared state behind `translate`, so the second test
 * removes it before it checks the untranslated names.
 */
import { expect, test } from 'vitest';
import { installCatalog } from '@/content/i18n/translate';
import { localizeTag, sortTags, tagFromText } from './deckTags';
import { searchMatchesText } from './searchText';

test('typed text becomes a tag that survives being stored among others', () => {
  const typed = [' big bad deck, ', 'SOLO', 'Mystic', ',', '  '];
  // "SOLO" turns lower case only because it matches the name of a fixed tag; a user's own word
  // would keep its capitals.
  expect(typed.map((text) => tagFromText(text, 'en'))).toEqual(['big-bad-deck', 'solo', 'mystic', '', '']);
});

test("the app's own tags are known by their names in the user's language", () => {
  const headers = { 'Plural-Forms': 'nplurals=1; plural=0;' };
  const texts = { Survivor: { msgid: 'Survivor', msgstr: ['Überlebende'] } };
  installCatalog({ charset: 'utf-8', headers, translations: { '': texts } });
  expect([localizeTag('survivor'), tagFromText('ÜBERLEBENDE', 'de')]).toEqual(['Überlebende', 'survivor']);
  installCatalog(undefined);
  // "constructor" would find an inherited member if the names were looked up in a plain object.
  expect(['solo', 'my-own', 'constructor'].map(localizeTag)).toEqual(['Solo', 'my-own', 'constructor']);
  // Names are compared by character code, so the capitals of "Mystic" and "Solo" come before
  // "a-b".
  expect(sortTags(['zoo', 'solo', 'a-b', 'mystic', 'solo'])).toEqual(['mystic', 'solo', 'a-b', 'zoo']);
});

test.each([
  ['', [], true],
  ['road wendy', ['On the Road', 'Wendy'], true],
  ['  guardian', ['The Guardian'], true],
  ['road roland', ['On the Road', 'Wendy'], false],
])('the words "%s" are found in %j: %s', (term, texts, found) => {
  expect(searchMatchesText(term, texts)).toBe(found);
});
