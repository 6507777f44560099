import { captureView, type SocialApp } from '@orlenta/platform';
import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { resolveService } from '../../container/LumetraDependencyContainer';
import { useScreenBottomDistance, useSingleTask } from '../../hooks';
import { IcFacebook, IcInstagram, IcShare, IcTwitter, type LumetraIcon } from '../../icons';
import type { LocalizationKey } from '../../localization';
import { useLocalization } from '../../provider';
import { scaleWidth } from '../../scaling';
import { LumetraContainer } from '../container';
import { LumetraDivider } from '../divider';
import { LumetraListItem } from '../listItem';
import { LumetraModalHeader } from '../modalHeader';
import {
  DefaultFacebookSharer,
  DefaultInstagramSharer,
  DefaultNativeSharer,
  DefaultTwitterSharer,
  type Sharer,
} from './sharers';
import { SocialShareMethod } from './SocialShareMethod';
import { useMissingApps } from './useMissingApps';

type SharerName = 'facebook' | 'instagram' | 'twitter' | 'native';

export interface LumetraShareProps {
  headerTitle?: string;
  /** Shown at the top, and captured as the picture. */
  viewShot?: ReactNode;
  /** Awaited first on every press. */
  onBeforeShare?: (method: SocialShareMethod) => unknown;
  /** Called on every press, before the capture. */
  onShare: (method: SocialShareMethod) => void;
  /** The picture could not be made, and nothing was shared. */
  onCaptureFailure?: () => void;
  onClose?: () => void;
  /** Replace the default sharers. */
  sharers?: Partial<Record<SharerName, Sharer>>;
  /** Passed to the sharer, as is the next prop. */
  backgroundColor?: string;
  facebookAppId?: string;
}

interface Target {
  name: SharerName;
  method: SocialShareMethod;
  label: LocalizationKey;
  Icon: LumetraIcon;
  DefaultSharer: new () => Sharer;
}

const { FACEBOOK, INSTAGRAM_STORIES, TWITTER, OTHER } = SocialShareMethod;
const APPS: SocialApp[] = ['facebook', 'instagram', 'twitter'];

// prettier-ignore
const TARGETS: Target[] = [
  { name: 'facebook', method: FACEBOOK, label: 'shareScreen_list_Facebook_text', Icon: IcFacebook, DefaultSharer: DefaultFacebookSharer },
  { name: 'instagram', method: INSTAGRAM_STORIES, label: 'shareScreen_list_Instagram_text', Icon: IcInstagram, DefaultSharer: DefaultInstagramSharer },
  { name: 'twitter', method: TWITTER, label: 'shareScreen_list_Twitter_text', Icon: IcTwitter, DefaultSharer: DefaultTwitterSharer },
  { name: 'native', method: OTHER, label: 'shareScreen_list_other_text', Icon: IcShare, DefaultSharer: DefaultNativeSharer },
];

/** A page that shows a view and shares it as a picture. Targets that can't work here are disabled. */
export function LumetraShare({ backgroundColor = '', facebookAppId = '', ...props }: LumetraShareProps) {
  const { localize } = useLocalization();
  const paddingBottom = useScreenBottomDistance();
  const missingApps = useMissingApps(APPS, facebookAppId);
  const captured = useRef<View>(null);
  const { run } = useSingleTask();

  async function share({ name, method, DefaultSharer }: Target): Promise<boolean> {
    await props.onBeforeShare?.(method);
    // The page may have been closed meanwhile.
    if (!captured.current) return false;
    props.onShare(method);
    const imageUri = await captureView(captured.current).catch((error: unknown) => {
      resolveService('ICrashlyticsService').recordError(error, 'LumetraShare.capture');
      props.onCaptureFailure?.();
    });
    if (!imageUri) return false;
    await (props.sharers?.[name] ?? new DefaultSharer()).share(imageUri, backgroundColor, facebookAppId);
    return true;
  }

  return (
    <LumetraContainer style={styles.page}>
      <LumetraModalHeader title={props.headerTitle} onClosePress={props.onClose} />
      <ScrollView bounces={false} contentContainerStyle={{ paddingBottom }}>
        <View ref={captured} collapsable={false}>
          {props.viewShot}
        </View>
        {TARGETS.map((target) => (
          <View key={target.name} style={styles.target}>
            <LumetraListItem
              label={localize(target.label)}
              LeftIcon={target.Icon}
              disabled={missingApps.some((app) => app === target.name)}
              onPress={() => void run(() => share(target))}
            />
            <LumetraDivider />
          </View>
        ))}
      </ScrollView>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, target: { marginHorizontal: scaleWidth(24) } });
