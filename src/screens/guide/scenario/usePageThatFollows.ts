import { createContext, useCallback, useLayoutEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';
import type { ScenarioStateHelper } from '@/guide/scenarioState';
import type { ScenarioStep } from '@/guide/stepFlow';
import { m } from '@/ui/style/space';
import { motionTime } from '@/ui/touch/motion';

/** Milliseconds in which new steps may still grow, as their cards arrive. */
const SETTLING = 500;
/** One press may record several answers, which can arrive one by one. */
const ONE_PRESS = 1000;

/** Each question tells where it begins when it opens: one step can ask several in a row. */
export const QuestionOpened = createContext((_beginning: View) => {});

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
  /** Set while the answers to one step follow each other, whose next question may open later. */
  const inStep = useRef(false);
  const question = useRef<View>(null);

  /** Whether what comes now follows from a press here. */
  const expectNews = useCallback(() => {
    const now = performance.now();
    if (now - lastWrite.current > ONE_PRESS) return false;
    isOpening.current = false;
    until.current = now + SETTLING;
    return true;
  }, []);

  const before = shown.current;
  const newFrom =
    steps.length === before.steps.length ? before.newFrom : Math.min(before.steps.length, steps.length - 1);
  useLayoutEffect(() => {
    shown.current = { steps, answers, newFrom };
    if (before.answers.hasWritten) lastWrite.current = performance.now();
    if (steps === before.steps) return;
    inStep.current = steps.length === before.steps.length;
    question.current = null;
    if (!inStep.current) expectNews();
  });

  const follow = useCallback(async () => {
    const places = [start, question.current ? question : news, end].map((place) => topOf(place.current));
    const [top = 0, from = 0, to = 0] = await Promise.all(places);
    // all of it, or as much as fits from its beginning on
    const y = Math.max(0, Math.min(from - top, to - top + m - height.current));
    page.current?.scrollTo({ y, animated: !isOpening.current && motionTime(1) > 0 });
  }, []);
  const onQuestion = useCallback(
    (beginning: View) => {
      if (!inStep.current || !expectNews()) return;
      question.current = beginning;
      void follow();
    },
    [expectNews, follow],
  );
  return {
    start,
    end,
    onQuestion,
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
