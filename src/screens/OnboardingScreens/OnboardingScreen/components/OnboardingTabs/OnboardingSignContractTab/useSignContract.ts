import type { LottieAnimationRef } from '@orlenta/platform';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';

import type { OnboardingTabProps } from '../OnboardingTabProps';

const HINT_DELAY_MS = 500;
const PAD_DELAY_MS = 4000;
const PAUSE_AFTER_CONFETTI_MS = 500;
/** The page goes on after this time even if the player never reports the end of the confetti. */
const CONFETTI_TIMEOUT_MS = 3000;

/** The pager drops a page once it has left it, so every visit is a new mount with an empty pad. */
export function useSignContract({ id, isTabVisible, onChange, onNextPress }: OnboardingTabProps) {
  const hint = useRef<LottieAnimationRef>(null);
  const confetti = useRef<LottieAnimationRef>(null);
  const [isHintShown, setIsHintShown] = useState(true);
  const [stage, setStage] = useState<'signing' | 'celebrating' | 'celebrated'>('signing');

  // Also at mount: progress that was saved before a restart may still say that the user has signed.
  const clearSignature = useEffectEvent(() => onChange(id, { signIn: false }));
  useEffect(() => {
    logEvent(Events.ONBOARDING_SIGN_CONTRACT_DISPLAYED);
    clearSignature();
    const hintTimer = setTimeout(() => hint.current?.play(), HINT_DELAY_MS);
    const padTimer = setTimeout(() => setIsHintShown(false), PAD_DELAY_MS);
    return () => {
      clearTimeout(hintTimer);
      clearTimeout(padTimer);
      clearSignature();
    };
  }, []);

  const goToNextPage = useEffectEvent(onNextPress);
  useEffect(() => {
    if (stage === 'signing' || !isTabVisible) return;
    const timer =
      stage === 'celebrating'
        ? setTimeout(() => setStage('celebrated'), CONFETTI_TIMEOUT_MS)
        : setTimeout(() => goToNextPage(), PAUSE_AFTER_CONFETTI_MS);
    return () => clearTimeout(timer);
  }, [stage, isTabVisible]);

  return {
    hint,
    confetti,
    isHintShown,
    isConfirmed: stage !== 'signing',
    sign() {
      setIsHintShown(false);
      onChange(id, { signIn: true });
    },
    confirm() {
      setStage('celebrating');
      confetti.current?.play();
    },
    onConfettiFinish: () => setStage('celebrated'),
  };
}
