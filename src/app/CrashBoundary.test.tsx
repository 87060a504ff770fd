import { render, screen } from '@testing-library/react';
import { beginRun } from '@/platform/crashRecord';
import { CrashBoundary } from './CrashBoundary';

function Broken(): never {
  throw new Error('broken');
}

test('an error that takes the app down shows a page and is known to the next run', () => {
  render(
    <CrashBoundary>
      <Broken />
    </CrashBoundary>,
  );
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  expect(beginRun()?.appErrorTime).toBeGreaterThan(0);
});
