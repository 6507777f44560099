import { WebView } from '@orlenta/platform';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLocalization } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { LumetraContainer } from '../../container';
import { LumetraLoadingView } from '../../loadingView';
import { LumetraModalHeader } from '../../modalHeader';
import { FORM_COMPLETED, FORM_READY, isSurveyAddress, SURVEY_HTML, surveyScriptFor } from './surveyPage';

export interface LumetraNpsSurveyFormProps {
  /** An https address; plain http works for this device only. Any other shows an error. */
  typeFormUrl: string;
  typeFormTitle: string;
  onClosePress: () => void;
  /** The survey was submitted. The form does not close itself. */
  onFormCompleted?: () => void;
}

const READY_TIMEOUT_MS = 20_000;

function FailureCover() {
  const { localize } = useLocalization();
  return (
    <LumetraContainer role="alert" style={styles.failure}>
      <LumetraText variant="body1Regular" alignSelf="center" textAlign="center">
        {localize('global_iapErrorMessage_text')}
      </LumetraText>
    </LumetraContainer>
  );
}

function Survey({ typeFormUrl, typeFormTitle, onFormCompleted }: LumetraNpsSurveyFormProps) {
  const [isReady, setIsReady] = useState(false);
  const [isOverdue, setIsOverdue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOverdue(true), READY_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);

  // The page stays under the error, so a survey that becomes ready late still shows.
  return (
    <>
      <WebView
        source={{ html: SURVEY_HTML, isTrusted: true }}
        title={typeFormTitle}
        injectedScript={surveyScriptFor(typeFormUrl)}
        onMessage={(message) => {
          if (message === FORM_READY) setIsReady(true);
          if (message === FORM_COMPLETED) onFormCompleted?.();
        }}
        style={styles.fill}
      />
      {!isReady && (isOverdue ? <FailureCover /> : <LumetraLoadingView />)}
    </>
  );
}

/** A survey of an outside service under a title bar. It fills its parent, and can be closed at any time. */
export function LumetraNpsSurveyForm(props: LumetraNpsSurveyFormProps) {
  return (
    <View style={styles.fill}>
      <LumetraModalHeader title={props.typeFormTitle} onClosePress={props.onClosePress} />
      <View style={styles.fill}>
        {isSurveyAddress(props.typeFormUrl) ? (
          <Survey key={props.typeFormUrl} {...props} />
        ) : (
          <FailureCover />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failure: { ...StyleSheet.absoluteFill, justifyContent: 'center', padding: scaleWidth(24) },
});
