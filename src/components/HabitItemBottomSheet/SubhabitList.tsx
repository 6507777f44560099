import type { Subhabit } from '@orlenta/contract';
import { LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { HABIT_SUBTASKS_SKELETON } from '#/assets/animations/todayAnimations';
import { useTypedLumetraTheme } from '#/hooks';

import { FittedAnimation } from '../FittedAnimation';
import { mirroredInRtl } from '../mirroredInRtl';
import { HabitCheck } from '../TodayListItem';

interface SubhabitListProps {
  subhabits: readonly Subhabit[];
  isLoading: boolean;
  isTickable: boolean;
  onPress: (id: string) => void;
}

export function SubhabitList({ subhabits, isLoading, isTickable, onPress }: SubhabitListProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  const { localize } = useLocalization();
  if (isLoading) return <FittedAnimation animation={HABIT_SUBTASKS_SKELETON} style={mirroredInRtl} />;
  return (
    <View style={[styles.box, { backgroundColor: getColor('globalUiOpacityWhite025') }]}>
      <LumetraText variant="body2Bold">{localize('todayScreenBanner_Subtasks_title_text')}</LumetraText>
      {subhabits.length === 0 && (
        <LumetraText variant="body2Medium" color={getColor('globalUiCoolGray400')}>
          {localize('todayScreenBanner_Subtasks_description_text')}
        </LumetraText>
      )}
      {subhabits.map(({ id, title, isCompleted }) => (
        <View key={id} style={styles.subhabit}>
          <View style={styles.title}>
            <LumetraText
              variant="body2Medium"
              color={getColor(isCompleted ? 'globalUiCoolGray400' : 'globalUiCoolGray800')}
              hasOwnDirection
              textDecorationLine={isCompleted ? 'line-through' : 'none'}
            >
              {title}
            </LumetraText>
          </View>
          {isTickable && (
            <HabitCheck
              title={title}
              isCompleted={isCompleted}
              hitSlop={8}
              onPress={() => id && onPress(id)}
            />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: scaleWidth(16), padding: scaleWidth(16), borderRadius: scaleWidth(16) },
  subhabit: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  title: { flex: 1 },
});
