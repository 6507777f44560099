import { WebView } from '@orlenta/platform';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { LumetraContainer } from '../../components/container';
import { useControlName } from '../../components/controlName';
import { LumetraStatusBar } from '../../components/statusBar';
import { useService } from '../../container/LumetraDependencyContainer';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import { privacyAddress, termsAddress } from './legalAddresses';

function LegalPage({ uri, title }: { uri: string; title: string }) {
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const [isLoading, setIsLoading] = useState(true);
  const endLoading = () => setIsLoading(false);
  return (
    <LumetraContainer style={styles.screen}>
      <LumetraStatusBar />
      <WebView
        source={{ uri }}
        title={title}
        onLoadEnd={endLoading}
        onError={endLoading}
        style={styles.page}
      />
      {isLoading && (
        <ActivityIndicator
          aria-label={nameOf('loading')}
          color={themeValueProvider.getColor('globalUiCoolGray400')}
          style={styles.spinner}
        />
      )}
    </LumetraContainer>
  );
}

export function TermsWebViewScreen() {
  const pages = useService('ILegalPages');
  const { localize, languageTag } = useLocalization();
  return <LegalPage uri={termsAddress(pages, languageTag)} title={localize('router_text_TERMS_OF_USE')} />;
}

export function PrivacyWebViewScreen() {
  const pages = useService('ILegalPages');
  const { localize } = useLocalization();
  return <LegalPage uri={privacyAddress(pages)} title={localize('router_text_PRIVACY')} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // A fully opaque web view can crash Android during a screen transition.
  page: { flex: 1, opacity: 0.99 },
  spinner: { position: 'absolute', top: scaleWidth(24), alignSelf: 'center' },
});
