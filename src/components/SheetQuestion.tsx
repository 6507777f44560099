import {
  LumetraButton,
  LumetraText,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

interface Choice {
  title: string;
  onPress: () => void;
}

interface SheetQuestionProps {
  title: string;
  description: string;
  primary: Choice;
  secondary: Choice;
  /** Both buttons show a spinner and ignore presses. */
  isLoading: boolean;
}

/** Long enough to notice the question. */
const GUARD_MS = 2000;

/** The content of a bottom sheet that asks a question with two answers. */
export function SheetQuestion({ title, description, primary, secondary, isLoading }: SheetQuestionProps) {
  const paddingBottom = useScreenBottomDistance();
  // The button of a swiped row that opens the sheet can lie where the answer appears that deletes the habit.
  useEffect(() => ignoreDoublePress(GUARD_MS), []);
  return (
    <View style={[styles.content, { paddingBottom }]}>
      <ModalTitle>
        <LumetraText variant="headline2" textAlign="center" alignSelf="center">
          {title}
        </LumetraText>
      </ModalTitle>
      <LumetraText variant="body1Regular" textAlign="center" alignSelf="center">
        {description}
      </LumetraText>
      <LumetraButton size="large" loading={isLoading} {...primary} />
      <LumetraButton size="large" variant="secondary" loading={isLoading} {...secondary} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: scaleHeight(16), paddingTop: scaleHeight(32), paddingHorizontal: scaleWidth(24) },
});
