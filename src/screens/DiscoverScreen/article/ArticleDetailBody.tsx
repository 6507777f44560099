import {
  type LumetraMargin,
  LumetraStyleFormatter,
  scaleWidth,
  useLocalization,
  useLumetraText,
} from '@orlenta/lumetra';
import { canOpenLink, openLink, WebView } from '@orlenta/platform';
import { StyleSheet } from 'react-native';

import { DotEnv } from '#/config/DotEnv';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

import { articlePage, fontsScript, LINK_SCRIPT, linkIn } from './articlePage';

const PAGE_SCRIPT = LINK_SCRIPT + fontsScript(`${DotEnv.VELORA_APP_API_HOST}/content/assets/fonts.css`);

async function openOutside(url: string | undefined): Promise<void> {
  try {
    if (url && (await canOpenLink(url))) await openLink(url);
  } catch (error) {
    // The query of a link may hold a secret.
    const details = { message: (error as Error).message, url: url?.replace(/[?#].*/s, '') };
    resolveService('ICrashlyticsService').log('Cannot open URL', details);
  }
}

interface ArticleDetailBodyProps {
  /** An HTML fragment; its scripts don't run. */
  content?: string | null;
  /** Names the frame for screen readers. */
  title: string;
  margin?: LumetraMargin;
  /** The text has taken up its space. */
  onShown?: () => void;
}

/** The article's text, as tall as its content. Its links open outside the app. */
export function ArticleDetailBody({ content, title, margin, onShown }: ArticleDetailBodyProps) {
  const { languageTag } = useLocalization();
  const {
    color,
    fontSize = 16,
    lineHeight = 24,
  } = StyleSheet.flatten(useLumetraText({ variant: 'body1Regular' }).style);
  const html = articlePage(content ?? '', {
    language: languageTag,
    isRTL: IS_RTL,
    color: String(color),
    fontSize,
    lineHeight,
    sideMargin: scaleWidth(24),
  });
  return (
    <WebView
      source={{ html }}
      title={title}
      fitsContent
      onContentHeight={onShown}
      injectedScript={PAGE_SCRIPT}
      onMessage={(message) => void openOutside(linkIn(message))}
      style={LumetraStyleFormatter.formatMargin(margin)}
    />
  );
}
