import type { QuizDetail } from '@orlenta/contract';
import { isSafeLink } from '@orlenta/platform';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';

enum QuizWebViewMessage {
  START_QUIZ = 'start-quiz',
  CLOSE = 'close',
  GET_SUGGESTED_ROUTINE = 'get-suggested-routine',
  SHARE_QUIZ = 'share-quiz',
  SHARE_RESULT = 'share-result',
}

export interface QuizActions {
  close: () => void;
  openRoutine: (routineId: string) => void;
  share: (title: string, url: string) => void;
}

const recordError = (message: string, operation: string) =>
  resolveService('ICrashlyticsService').recordError(new Error(message), `QuizWebViewScreen.${operation}`);

function parse(text: string): { message?: unknown; data?: { title?: unknown; url?: unknown } | null } | null {
  try {
    return JSON.parse(text);
  } catch {
    recordError(`Could not parse webview received message: ${text}`, 'onWebViewMessageReceived');
    return null;
  }
}

/** Logs and carries out a message of the quiz's page; one that is unknown or incomplete is ignored. */
export function handleQuizMessage(text: string, record: QuizDetail, actions: QuizActions): void {
  const { message, data } = parse(text) ?? {};
  const { titleEnglish: quiz, recommendedRoutineId } = record;
  switch (message) {
    case QuizWebViewMessage.START_QUIZ:
      return logEvent(Events.QUIZ_STARTED, { quiz });
    case QuizWebViewMessage.CLOSE:
      logEvent(Events.QUIZ_CLOSED, { quiz });
      return actions.close();
    case QuizWebViewMessage.GET_SUGGESTED_ROUTINE:
      logEvent(Events.ADD_TO_MY_ROUTINE_CLICKED, { entry: quiz, referrerScreen: Screens.QUIZ });
      if (recommendedRoutineId) return actions.openRoutine(recommendedRoutineId);
      return recordError(
        `recommendedRoutineId does not exist for quiz: ${quiz}`,
        'handleRoutineScreenNavigation',
      );
    case QuizWebViewMessage.SHARE_QUIZ:
    case QuizWebViewMessage.SHARE_RESULT:
      if (typeof data?.title !== 'string' || typeof data.url !== 'string' || !isSafeLink(data.url)) return;
      logEvent(Events.QUIZ_SHARED, {
        quiz,
        type: message === QuizWebViewMessage.SHARE_QUIZ ? 'quiz' : 'result',
      });
      return actions.share(data.title, data.url);
  }
}
