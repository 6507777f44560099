import { container } from 'tsyringe';
import { expect, it } from 'vitest';

import { handleQuizMessage } from './quizMessages';

/** Everything that the message causes, in order. */
function effectsOf(text: string, recommendedRoutineId: string | null = 'morning') {
  const effects: unknown[] = [];
  container.reset();
  container.registerInstance('IEventLogging', {
    logEvent: ({ name, params }: { name: string; params: object }) => effects.push([name, params]),
  });
  container.registerInstance('ICrashlyticsService', {
    recordError: ({ message }: Error) => effects.push(message),
  });
  handleQuizMessage(
    text,
    { id: '1', slug: 'sleep', titleEnglish: 'Sleep', recommendedRoutineId },
    {
      close: () => effects.push('close'),
      openRoutine: (id) => effects.push(`open ${id}`),
      share: (title, url) => effects.push(`share ${title} ${url}`),
    },
  );
  return effects;
}

const quiz = 'Sleep';
const data = { title: 'Owl', url: 'https://quiz.example' };
const routineEvent = ['add_to_my_routine_clicked', { entry: quiz, referrerScreen: 'QUIZ' }];

it.each([
  [{ message: 'start-quiz' }, [['quiz_started', { quiz }]]],
  [{ message: 'close' }, [['quiz_closed', { quiz }], 'close']],
  [{ message: 'get-suggested-routine' }, [routineEvent, 'open morning']],
  [
    { message: 'share-quiz', data },
    [['quiz_shared', { quiz, type: 'quiz' }], 'share Owl https://quiz.example'],
  ],
  [
    { message: 'share-result', data },
    [['quiz_shared', { quiz, type: 'result' }], 'share Owl https://quiz.example'],
  ],
  [{ message: 'share-result', data: null }, []],
  [{ message: 'share-result', data: { ...data, url: 'file:///data/secrets' } }, []],
  [{ message: 'delete-account' }, []],
  [null, []],
  ['close', []],
])('handles %j', (message, effects) => {
  expect(effectsOf(JSON.stringify(message))).toEqual(effects);
});

it('records a message that is not JSON, and a missing routine', () => {
  expect(effectsOf('{oops')).toEqual(['Could not parse webview received message: {oops']);
  expect(effectsOf('{"message":"get-suggested-routine"}', null)).toEqual([
    routineEvent,
    'recommendedRoutineId does not exist for quiz: Sleep',
  ]);
});
