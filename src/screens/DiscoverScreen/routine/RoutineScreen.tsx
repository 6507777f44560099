import {
  IcCircularClose,
  LumetraButton,
  LumetraStatusBar,
  LumetraText,
  LumetraTextOnlyButton,
  scaleHeight,
  scaleWidth,
  useControlName,
  useLocalization,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { ScrollView, StyleSheet, View } from 'react-native';

import { LeaveScreen } from '#/components/LeaveScreen';
import { LoadingView } from '#/components/LoadingView';
import { RetryView } from '#/components/QueryStates';
import {
  useFinishWalkthroughIf,
  useWalkthroughTutorial,
  WalkthroughTutorialStepId,
} from '#/components/WalkthroughTutorial';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

import { TourBottomBar } from '../components/TourBottomBar';
import { RoundButton } from '../components/RoundButton';
import { RoutineItem } from './RoutineItem';
import { useRoutineScreen } from './useRoutineScreen';

const HEADER_SIDE_WIDTH = scaleWidth(72);

/** The habits of a routine, to choose from, change and add at once. */
export default function RoutineScreen() {
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const { themeValueProvider: theme } = useTypedLumetraTheme();
  const navigation = useQelNavigation();
  const routine = useRoutineScreen();
  const { sections, query } = routine;
  useToastsBelowHeader('modal');
  useFinishWalkthroughIf(query.status === 'failed');
  const { isStarted: isTourRunning } = useWalkthroughTutorial();
  if (routine.routineId === undefined || (query.status === 'failed' && query.isNotFound))
    return <LeaveScreen />;

  return (
    <View style={[styles.fill, { backgroundColor: theme.getColor('globalUiOpacityWhite') }]}>
      <LumetraStatusBar />
      <View style={styles.header}>
        <View style={styles.start}>
          {!routine.isAllSelected && (
            <LumetraTextOnlyButton
              title={localize('editRoutineSheet_addAll_text')}
              titleVariant="body1Medium"
              color={theme.getColor('habitGreen100')}
              tapColor={theme.getColor('habitGreen50')}
              onPress={routine.selectAll}
            />
          )}
        </View>
        <View style={styles.title}>
          <LumetraText headingLevel={1} variant="body1SemiBold" alignSelf="center" numberOfLines={1}>
            {localize('editRoutineSheet_topBar_text')}
          </LumetraText>
        </View>
        <View style={styles.end}>
          <RoundButton Icon={IcCircularClose} label={nameOf('close')} onPress={navigation.goBack} />
        </View>
      </View>
      {sections ? (
        <>
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.list}
          >
            {/* The tour's skip button lies above the headline. */}
            <LumetraText variant="headline1" margin={{ top: scaleHeight(isTourRunning ? 60 : 16) }}>
              {localize('editRoutineSheet_title_text')}
            </LumetraText>
            {sections.map(({ frequency, sectionTitle, data }) => (
              <View key={frequency} role="group" aria-label={sectionTitle} style={styles.section}>
                <LumetraText variant="headline3">{sectionTitle}</LumetraText>
                {data.map(({ item, isSelected }) => (
                  <RoutineItem
                    key={item.presetId}
                    data={item}
                    isSelected={isSelected}
                    onSelect={routine.toggle}
                    onEdit={routine.edit}
                  />
                ))}
              </View>
            ))}
          </ScrollView>
          <TourBottomBar
            tourStep={{ stepId: WalkthroughTutorialStepId.ROUTINE_SAVE_BUTTON, onPress: routine.save }}
          >
            <LumetraButton
              size="large"
              title={localize('editRoutineSheet_saveButton_text')}
              disabled={routine.isNoneSelected}
              loading={routine.isSaving}
              onPress={() => void routine.save()}
            />
          </TourBottomBar>
        </>
      ) : (
        <View style={styles.placeholder}>
          {query.status === 'failed' ? (
            <RetryView text={query.errorMessage} onRetry={query.retry} />
          ) : (
            <LoadingView />
          )}
        </View>
      )}
      {routine.isSaving && <LoadingView backgroundColor={theme.getColor('overlay1')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleWidth(32) + scaleHeight(32),
    paddingHorizontal: scaleWidth(24),
    gap: scaleWidth(12),
  },
  // The title is centred while "Add all" fits its side. A longer text pushes it towards the close button.
  start: { minWidth: HEADER_SIDE_WIDTH, maxWidth: '45%', alignItems: 'flex-start' },
  title: { flexGrow: 1, flexShrink: 1 },
  end: { width: scaleWidth(32), maxWidth: HEADER_SIDE_WIDTH, flexGrow: 1000, alignItems: 'flex-end' },
  list: { paddingHorizontal: scaleWidth(24), paddingBottom: scaleHeight(26) },
  section: { marginTop: scaleHeight(32), gap: scaleHeight(12) },
  placeholder: { flex: 1, justifyContent: 'center' },
});
