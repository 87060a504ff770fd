/*
 * Checks which journeys LocationContent offers and which dossiers it shows for places in four
 * states, by clicking each button and comparing the calls of onSelect.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { MapLocation } from '@/content/guides/mapTypes';
import { LocationContent } from './LocationContent';
import type { Stop } from './travel';

const location = {
  id: 'port',
  name: 'Port',
  details: { region: { name: 'Coast' } },
  dossier: [
    { title: 'Open file', entries: [] },
    { title: 'Found file', locked: 'found', entries: [] },
    { title: 'Closed file', locked: 'closed', entries: [] },
  ],
} as unknown as MapLocation;

/**
 * The third file stays out because its lock, 'closed', is not among the unlocked dossiers.
 */
const FILES = ['Open file', 'Found file'];
/**
 * Each triple holds what onSelect gets after the location: the time, whether the ticket is used
 * and whether the travellers only pass through. The ticket costs 1 although the place is 3 away.
 */
const [STOP, TICKET, PASS] = [
  [3, false, false],
  [1, true, false],
  [3, false, true],
];

test.each<[string, Partial<Stop>, unknown[], string[]]>([
  ['an open place', {}, [STOP, TICKET, PASS], FILES],
  ['a visited place', { visited: true }, [PASS], FILES],
  ['a locked place', { status: 'locked' }, [PASS], []],
  ['the current place', { current: true, visited: true }, [], FILES],
])('journeys and files of %s', (_, state, journeys, files) => {
  const onSelect = vi.fn();
  render(
    <LocationContent
      stop={{ location, status: 'standard', secret: false, visited: false, current: false, time: 3, ...state }}
      {...{ onSelect, hasStart: true, hasFast: true, currentTime: 0, statusReports: [] }}
      unlockedDossiers={['found']}
      showCity={vi.fn()}
    />,
  );
  // Disabled buttons are clicked as well and must add no call. The query throws if there is no
  // button at all.
  for (const button of screen.getAllByRole('button')) fireEvent.click(button);
  expect(onSelect.mock.calls.map((call) => call.slice(1))).toEqual(journeys);
  expect(screen.queryAllByText(/ file$/).map((title) => title.textContent)).toEqual(files);
});
