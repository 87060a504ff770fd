/*
 * Follows what a phone announces while cards are searched, a toast appears, tokens and cards are
 * drawn, a counter is stepped and a sign-in fails. One phone serves the whole run, and its
 * announcements gather in phone.said. Reading them through said() also empties the list, so each
 * expectation sees just what came since the last reading.
 */
import { expect, test } from 'vitest';
import { noneOf } from './checks';
import { DEVICES } from './devices';
import { openPhone, startBackend } from './openPhone';
import { isInput, type View } from './phone/view';

test.each(['android', 'iphone'] as const)(
  'What changes is said on %s, and counters tell their number',
  async (device) => {
    const backend = await startBackend();
    const { phone, app, press, settled } = await openPhone(DEVICES[device], backend.host);
    const { views } = phone;
    // Empties the phone's own array in place, so the phone goes on adding to the same one.
    const said = () => phone.said.splice(0);
    const type = async (place: string, text: string) => {
      const field = views.all().findLast((view) => isInput(view) && view.props.placeholder === place);
      if (!field) throw new Error(`There is no field "${place}"`);
      views.send(field, 'topChange', { text, eventCount: 1 });
      await settled();
    };
    const hears = async (text: string) => {
      // Compares the whole list, so a second announcement beside the expected one fails as well.
      // It is emptied only after the match, since polling has to see it unchanged.
      await expect.poll(() => phone.said, { timeout: 20_000 }).toEqual([text]);
      said();
    };
    expect(said()).toEqual([]);

    await app.open('Browse.Vuzid');
    await settled();
    await type('Search for a card', 'Bent Sword');
    await hears('1 Card');
    expect(views.texts()).toContain('The Bent Sword · IV');
    await type('Search for a card', 'Bent Spoon');
    await hears('No matching cards for "Bent Spoon"');

    await app.open('Toast');
    await hears('Hello');
    app.closeAll();

    await app.open('SimpleChaosBag');
    await settled();
    await press('Tap to draw');
    const [token] = said();
    await press('Draw another');
    // The second message has to name the first token again, followed by a comma and more: it tells
    // the whole draw, not just the new token.
    expect(said()).toEqual([expect.stringContaining(`${token}, `)]);
    app.closeAll();

    await app.open('Deck.DrawSimulator');
    await settled();
    await press('∞');
    expect(said()).toEqual([expect.stringContaining('Signal Pistol, ')]);
    app.closeAll();

    await app.open('Deck');
    await settled();
    await press('Edit');
    await hears("Doesn't comply with the Investigator requirements.");
    const isCounter = ({ props }: View) =>
      props.accessibilityRole === 'adjustable' && props.accessibilityLabel === 'Signal Pistol';
    // Looked up anew at each use, so that the value after the step is read from the view then on
    // screen.
    const counter = () => views.all().findLast(isCounter) as View;
    expect(counter().props.accessibilityValue).toEqual({ text: '2' });
    views.send(counter(), 'topAccessibilityAction', { actionName: 'decrement' });
    await settled();
    expect(counter().props.accessibilityValue).toEqual({ text: '1' });
    // iPhones say by themselves what becomes of the control in front
    expect(said().includes('1')).toBe(device === 'android');
    app.closeAll();

    app.shell.selectTab('BROWSE_SETTINGS');
    await settled();
    await press('Sign in to app');
    await press('Sign in to your account');
    await press('Sign in with email');
    await type('Email address', 'nobody@example.test');
    await type('Password', 'secret12');
    await press('Sign in');
    await hears("There doesn't appear to be an account with that email address.");

    noneOf(phone.problems);
    phone.end();
    await backend.close();
  },
);
