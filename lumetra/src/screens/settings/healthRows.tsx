import { systemName } from '@orlenta/platform';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraDialog, type LumetraDialogRef } from '../../components/dialog';
import { LumetraListItem } from '../../components/listItem';
import { LumetraSelectionListItem } from '../../components/selectionListItem';
import { useHealthKit, type UseHealthKitOptions } from '../../health/useHealthKit';
import { IcArrowRight } from '../../icons';
import type { LumetraMargin } from '../../primitives';
import { useLocalization } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { LumetraSectionTitle } from '../parts/texts';
import { healthKitImage } from './healthKitImage';

const STORES = {
  ios: {
    Picture: healthKitImage.appleHealth,
    label: 'preferencesScreen_connectToggle_text',
    footnote: 'preferencesScreen_connectToggle_description_text',
    permissionsText: 'healthDialogbox_description_ios_text',
  },
  android: {
    Picture: healthKitImage.googleHealthConnect,
    label: 'preferencesScreen_connectToggle_healthConnect_text',
    footnote: 'preferencesScreen_connectToggle_description_healthConnect_text',
    permissionsText: 'healthDialogbox_description_healthConnect_text',
  },
} as const;

const { Picture, label, footnote, permissionsText } = STORES[systemName];

function PermissionsDialog({ ref }: { ref: Ref<Pick<LumetraDialogRef, 'showDialog'>> }) {
  const { localize } = useLocalization();
  return (
    <LumetraDialog
      ref={ref as Ref<LumetraDialogRef>}
      header={localize('healthDialogbox_title_text')}
      description={localize(permissionsText)}
      buttons={[{ type: 'primary', title: localize('healthDialogbox_button_text') }]}
    />
  );
}

interface ToggleProps {
  isConnected: boolean;
  hasFootnote: boolean;
  /** Of the picture, once connected. */
  pictureOpacity: number;
  onPress: () => void;
  margin?: LumetraMargin;
}

/** Only the health store itself can end a connection, so the toggle cannot be switched off. */
function Toggle({ isConnected, hasFootnote, pictureOpacity, onPress, margin }: ToggleProps) {
  const { localize } = useLocalization();
  return (
    <LumetraSelectionListItem
      type="toggle"
      Icon={
        <View style={styles.picture}>
          <Picture />
        </View>
      }
      label={localize(label)}
      footnote={isConnected && hasFootnote ? localize(footnote) : undefined}
      isSelected={isConnected}
      disabled={isConnected}
      footnoteVisibleOnDisable
      leftIconOpacityOnDisable={pictureOpacity}
      onPress={onPress}
      margin={margin}
    />
  );
}

export interface HealthKitStatusProps extends UseHealthKitOptions {
  /** A list row does not show whether it is connected. */
  displayType?: 'toggle-item' | 'list-item';
  /** Once connected, says where the connection can be changed. */
  enableFootnote?: boolean;
  margin?: LumetraMargin;
}

/** A row that connects the phone's health store. The host must bind "IHealthKitService". */
export function LumetraHealthKitStatus({
  displayType = 'toggle-item',
  enableFootnote = false,
  margin,
  ...options
}: HealthKitStatusProps) {
  const { localize } = useLocalization();
  const { isConnected, onItemPress, permissionsDeniedDialogRef } = useHealthKit(options);
  return (
    <>
      {displayType === 'toggle-item' ? (
        <Toggle
          isConnected={isConnected}
          hasFootnote={enableFootnote}
          pictureOpacity={0.7}
          onPress={onItemPress}
          margin={margin}
        />
      ) : (
        <LumetraListItem
          LeftIcon={Picture}
          label={localize(label)}
          RightIcon={IcArrowRight}
          rightIconSize="small"
          onPress={onItemPress}
          margin={margin}
        />
      )}
      {!options.suppressPermissionsDeniedDialog && <PermissionsDialog ref={permissionsDeniedDialogRef} />}
    </>
  );
}

/** The first section of the preferences screen. */
export function HealthKitConnection() {
  const { localize } = useLocalization();
  const { isConnected, onItemPress, permissionsDeniedDialogRef } = useHealthKit();
  return (
    <View style={styles.section}>
      <LumetraSectionTitle>{localize('preferencesScreen_connectToggle_sync_text')}</LumetraSectionTitle>
      <Toggle isConnected={isConnected} hasFootnote pictureOpacity={1} onPress={onItemPress} />
      <PermissionsDialog ref={permissionsDeniedDialogRef} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { marginEnd: scaleWidth(8) },
  section: { marginTop: scaleHeight(40), marginHorizontal: scaleWidth(24) },
});
