import type { QuizDetail } from '@orlenta/contract';
import { useHardwareBackButton, useLocalization, useLumetraToaster } from '@orlenta/lumetra';
import { copyText, notePressInPage, type WebViewRef } from '@orlenta/platform';
import { type RefObject, useEffect, useState } from 'react';

import { AppConfig } from '#/config/AppConfig';
import { DotEnv } from '#/config/DotEnv';
import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useQelRoute, useQuery } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { GetQuizItemDetailQuery } from '#/services/discover/queries';

import { useShareText } from '../useShareText';
import { handleQuizMessage } from './quizMessages';

/** A page may still be drawing itself when its load ends. */
const REVEAL_DELAY_MS = 2000;
const PAGE_TIMEOUT_MS = 20_000;
const BACK_EVENT = 'android-back-button-press';

type PageStatus = 'loading' | 'loaded' | 'shown' | 'failed';

export function useQuizScreen(webView: RefObject<WebViewRef | null>) {
  const id = textParam(useQelRoute<'QUIZ'>().params?.id);
  const navigation = useQelNavigation();
  const { languageTag } = useLocalization();
  const { showSuccessMessage } = useLumetraToaster();
  const shareText = useShareText();
  const [status, setStatus] = useState<PageStatus>('loading');

  const addressOf = ({ slug }: QuizDetail) =>
    `${DotEnv.QUIZ_WEB_APP_HOST}/quiz/${languageTag}/${encodeURIComponent(slug)}/overview`;
  const copyUrl = (quiz: QuizDetail) =>
    void copyText(addressOf(quiz)).then(
      () => showSuccessMessage('Quiz URL copied into clipboard for testing on the browser.'),
      () => undefined,
    );
  const query = useQuery(id === undefined ? undefined : new GetQuizItemDetailQuery(id), {
    keepPreviousData: true,
    onSuccess: AppConfig.isTest ? copyUrl : undefined,
  });
  const quiz = query.status === 'loaded' ? query.data : undefined;

  useEffect(() => {
    if (!quiz || (status !== 'loading' && status !== 'loaded')) return;
    const [next, delay] =
      status === 'loaded' ? (['shown', REVEAL_DELAY_MS] as const) : (['failed', PAGE_TIMEOUT_MS] as const);
    const timer = setTimeout(() => setStatus(next), delay);
    return () => clearTimeout(timer);
  }, [quiz, status]);

  // The page decides what back means, but only while it shows: otherwise nothing would answer.
  useHardwareBackButton(() => {
    if (status !== 'shown' || !navigation.isFocused()) return false;
    webView.current?.sendEvent(BACK_EVENT);
    return true;
  });

  const onMessage = (text: string) => {
    // After "close", or under the routine sheet, going back would close another screen.
    if (!quiz || !navigation.isFocused()) return;
    notePressInPage();
    handleQuizMessage(text, quiz, {
      close: navigation.goBack,
      openRoutine: (routineId) =>
        navigation.navigate(Screens.ROUTINE_SCREEN, {
          routineId,
          fromScreen: Screens.QUIZ,
          fromEntry: quiz.titleEnglish,
        }),
      share: (title, url) => void shareText({ message: title, title, url }),
    });
  };

  const hasFailed = status === 'failed' || query.status === 'failed';
  return {
    isMissing: id === undefined || (query.status === 'failed' && query.isNotFound),
    page:
      quiz && !hasFailed
        ? { uri: `${addressOf(quiz)}?inWebView=true`, title: quiz.title ?? quiz.titleEnglish }
        : undefined,
    isPageShown: status === 'shown',
    hasFailed,
    errorMessage: query.status === 'failed' ? query.errorMessage : undefined,
    retry() {
      setStatus('loading');
      if (!quiz) query.retry();
    },
    onMessage,
    onLoadEnd: () => setStatus((current) => (current === 'loading' ? 'loaded' : current)),
    onError: () => setStatus('failed'),
  };
}
