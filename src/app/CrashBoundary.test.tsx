/*
 * Renders a component that throws on every render inside CrashBoundary, then checks the page shown
 * in its place and what the next run learns of it.
 */
import { render, screen } from '@testing-library/react';
import { beginRun } from '@/platform/crashRecord';
import { CrashBoundary } from './CrashBoundary';

function Broken(): never {
  throw new Error('broken');
}

const crash = () =>
  render(
    <CrashBoundary>
      <Broken />
    </CrashBoundary>,
  );
afterEach(() => void vi.restoreAllMocks());

test('an error that takes the app down shows a page and is known to the next run', () => {
  crash();
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(beginRun()?.appErrorTime).toBeGreaterThan(0);
});

test('the page also shows when the device has no room for the record', () => {
  // Local and session storage share this prototype, so setItem fails for both until afterEach
  // restores it.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  expect(crash().container.textContent).toContain('Something went wrong');
});
