import { useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import type { ScenarioStep } from '@/guide/stepFlow';
import { m } from '@/ui/style/space';
import { motionTime } from '@/ui/touch/motion';

/** Milliseconds in which new steps may still grow, as their cards arrive. */
const SETTLING = 500;
/** One press may record several answers, which can arrive one by one. */
const ONE_PRESS = 1000;

const topOf = (view: View | null) =>
  new Promise<number>((resolve) => (view ? view.measureInWindow((_x, y) => resolve(y)) : resolve(0)));

/**
 * What an answer brings comes into view, and so does the question that an undo opens again; another player's answer
 * moves nothing. A scenario that is under way opens at the question that waits, not at the story that was read long ago.
 */
export function usePageThatFollows(
  steps: readonly ScenarioStep[],
  answers: Pick<ScenarioStateHelper, 'hasWritten'>,
  isUnderWay: boolean,
) {
  const page = useRef<ScrollView>(null);
  const start = useRef<View>(null);
  const news = useRef<View>(null);
  const end = useRef<View>(null);
  const height = useRef(0);
  const shown = useRef({ steps, answers, newFrom: steps.length - 1 });
  const until = useRef(isUnderWay ? undefined : 0);
  const isOpening = useRef(true);
  const lastWrite = useRef(Number.NEGATIVE_INFINITY);

  const before = shown.current;
  const newFrom =
    steps.length === before.steps.length ? before.newFrom : Math.min(before.steps.length, steps.length - 1);
  useLayoutEffect(() => {
    shown.current = { steps, answers, newFrom };
    const now = performance.now();
    if (before.answers.hasWritten) lastWrite.current = now;
    if (steps.length === before.steps.length || now - lastWrite.current > ONE_PRESS) return;
    isOpening.current = false;
    until.current = now + SETTLING;
  });

  const follow = async () => {
    const [top, from, to] = await Promise.all([topOf(start.current), topOf(news.current), topOf(end.current)]);
    // all of it, or as much as fits from its beginning on
    const y = Math.max(0, Math.min(from - top, to - top + m - height.current));
    page.current?.scrollTo({ y, animated: !isOpening.current && motionTime(1) > 0 });
  };
  return {
    start,
    end,
    mark: { position: newFrom, ref: news },
    scrolling: {
      ref: page,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        height.current = nativeEvent.layout.height;
      },
      onContentSizeChange: () => {
        until.current ??= performance.now() + SETTLING;
        if (performance.now() < until.current) void follow();
      },
    },
  };
}
