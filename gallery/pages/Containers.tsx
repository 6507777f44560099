import {
  IcCheck,
  IcStar,
  LumetraBanner,
  LumetraButton,
  LumetraContainer,
  LumetraDialog,
  LumetraDivider,
  LumetraFullScreenFrame,
  LumetraLoadingView,
  LumetraModalHeader,
  LumetraNavigationHeader,
  LumetraNavigationHeaderV6,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraProgressBar,
  LumetraRatingModal,
  LumetraSectionDivider,
  LumetraTag,
  LumetraText,
  scaleHeight,
  scaleWidth,
  type LumetraDialogRef,
  type LumetraModalRef,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

const nothing = () => {};
const navigation = { canGoBack: () => true, goBack: nothing };
const store = {
  AppleAppID: '1',
  GooglePackageName: 'app.orlenta',
  preferInApp: true,
  openAppStoreIfInAppFails: false,
};

export default function Containers() {
  const dialog = useRef<LumetraDialogRef>(null);
  const rating = useRef<LumetraModalRef>(null);
  const [answer, setAnswer] = useState('none');
  const [progress, setProgress] = useState(60);

  return (
    <View style={styles.fill}>
      <Page>
        <Section title="LumetraNavigationHeader, LumetraNavigationHeaderV6">
          <LumetraNavigationHeaderV6
            options={{
              title: 'Habit',
              rightButtons: [{ icon: <IcStar />, accessibilityLabel: 'Star' }, null, { onPress: nothing }],
            }}
            navigation={navigation}
          />
          <LumetraNavigationHeader
            scene={{ descriptor: { options: { headerTitle: 'First screen' } } }}
            navigation={navigation}
          />
        </Section>

        <Section title="LumetraModalHeader">
          <LumetraModalHeader title="Goal" onBackPress={nothing} onClosePress={nothing} />
          <LumetraModalHeader
            title="A title too long to fit between the two buttons"
            onBackPress={nothing}
            onClosePress={nothing}
          />
          <LumetraModalHeader
            title="Name"
            disableShadow
            headerRight={<IcCheck style={styles.headerRight} />}
            backgroundColor="#E9E9FA"
          />
        </Section>

        <Section title="LumetraDialog, LumetraRatingModal">
          <LumetraButton
            title="Open dialog"
            variant="secondary"
            onPress={() => dialog.current?.showDialog()}
          />
          <LumetraButton title="Open rating" variant="secondary" onPress={() => rating.current?.show()} />
          <LumetraText variant="footnote1Regular">{`Answer: ${answer}`}</LumetraText>
        </Section>

        <Section title="LumetraContainer, LumetraDivider, LumetraSectionDivider">
          <LumetraContainer backgroundColor="globalUiCoolGray25" style={styles.container}>
            <LumetraText variant="body1Regular">On a colour of the theme</LumetraText>
          </LumetraContainer>
          <LumetraDivider />
          <LumetraSectionDivider />
        </Section>

        <Section title="LumetraTag">
          <View style={styles.row}>
            {(['narrow', 'regular', 'medium', 'large'] as const).map((size) => (
              <LumetraTag key={size} text={size} size={size} color="#442DA9" Icon={IcStar} />
            ))}
          </View>
          <View style={styles.row}>
            {(['narrow', 'regular', 'medium', 'large'] as const).map((size) => (
              <LumetraTag
                key={size}
                text={size}
                size={size}
                color="#442DA9"
                variant="outline"
                borderRoundness="full"
              />
            ))}
          </View>
        </Section>

        <Section title="LumetraProgressBar">
          <LumetraProgressBar progressValue={progress} accessibilityLabel="Progress" />
          <View style={styles.row}>
            <LumetraButton title="30 %" variant="flex" size="small" onPress={() => setProgress(30)} />
            <LumetraButton title="90 %" variant="flex" size="small" onPress={() => setProgress(90)} />
          </View>
        </Section>

        <Section title="LumetraBanner">
          <LumetraBanner overlineText="New" bodyText="See how far you have come" onPress={nothing} />
        </Section>

        <Section title="LumetraLoadingView: dark, light">
          <View style={styles.row}>
            <View style={styles.box}>
              <LumetraLoadingView />
            </View>
            <View style={styles.box}>
              <LumetraLoadingView variant="light" backgroundColor="#442DA9" />
            </View>
          </View>
        </Section>

        <Section title="LumetraFullScreenFrame">
          <View style={styles.frame}>
            <LumetraFullScreenFrame frameMargin={{ vertical: scaleHeight(24) }}>
              <LumetraText variant="body1Regular" margin={{ top: 16, left: 16 }}>
                In the card
              </LumetraText>
            </LumetraFullScreenFrame>
          </View>
        </Section>
      </Page>

      <LumetraDialog
        ref={dialog}
        header="Delete this habit?"
        description="Its history goes with it. Nobody can bring it back."
        buttons={[
          { type: 'error', title: 'Delete', onPress: () => setAnswer('delete') },
          { type: 'secondary', title: 'Stay open', hideOnPress: false, onPress: () => setAnswer('stay') },
          { type: 'text-only', title: 'Cancel', size: 'small' },
        ]}
        onDialogClosed={() => setAnswer((earlier) => `${earlier}, closed`)}
      />
      <LumetraRatingModal
        ref={rating}
        config={store}
        description="Your stars help others to find their first habit."
        onCancel={(reason) => {
          setAnswer(reason);
          rating.current?.hide();
        }}
        onSuccess={() => setAnswer('rated')}
      />
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: scaleWidth(8) },
  headerRight: { marginEnd: scaleWidth(24) },
  container: { padding: scaleWidth(16) },
  box: { width: scaleWidth(120), height: scaleWidth(80), borderWidth: 1, borderColor: '#E6EBF0' },
  frame: { height: scaleHeight(200) },
});
