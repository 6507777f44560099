import {
  IcArrowRight,
  IcCheck,
  IcGoogleColor,
  IcPlus,
  LumetraButton,
  LumetraButtonWithGradient,
  LumetraClickableLabel,
  LumetraSocialLoginButton,
  LumetraText,
  LumetraTextOnlyButton,
  scaleHeight,
  scaleWidth,
  type LumetraButtonSize,
  type LumetraButtonVariant,
} from '@orlenta/lumetra';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

const variants: LumetraButtonVariant[] = [
  'primary',
  'secondary',
  'secondary-white',
  'flex',
  'success',
  'error',
  'text-only',
];
const sizes: LumetraButtonSize[] = ['small', 'regular', 'large'];
const states = [{}, { loading: true }, { disabled: true }, { loading: true, disabled: true }];
const gradient = ['#FF9600', '#FF4B4B'];

export default function Buttons() {
  const [presses, setPresses] = useState(0);
  const onPress = () => setPresses(presses + 1);
  return (
    <Page>
      <LumetraText variant="body1Regular">{`Presses: ${presses}`}</LumetraText>

      {variants.map((variant) => (
        <Section key={variant} title={`LumetraButton ${variant}: idle, loading, disabled, both`}>
          <View style={styles.row}>
            {states.map((state, index) => (
              <View key={index} style={styles.cell}>
                <LumetraButton
                  {...state}
                  title="Save"
                  variant={variant}
                  // The theme writes it in black on black.
                  color={variant === 'success' ? 'white' : undefined}
                  onPress={onPress}
                />
              </View>
            ))}
          </View>
        </Section>
      ))}

      <Section title="Sizes, with a second line, with icons">
        {sizes.map((size) => (
          <LumetraButton key={size} title={`Size ${size}`} size={size} onPress={onPress} />
        ))}
        <LumetraButton title="Start now" subTitle="Takes two minutes" onPress={onPress} />
        <LumetraButton title="Tail icon" Icon={IcArrowRight} size="large" onPress={onPress} />
        <LumetraButton
          title="Icon after title"
          Icon={IcCheck}
          iconPosition="after-title"
          size="large"
          onPress={onPress}
        />
        <LumetraButton Icon={IcPlus} accessibilityLabel="Add" variant="secondary" onPress={onPress} />
        <LumetraButton
          title="A title that is far too long for one line of a button on a small phone"
          size="large"
          onPress={onPress}
        />
        <LumetraButton
          title="A title that is far too long for one line, and shrinks"
          size="large"
          numberOfLines={1}
          adjustsFontSizeToFit
          onPress={onPress}
        />
        <LumetraButton title="Own colours" color="#442DA9" bgColor="#E9E9FA" tapColor="#D5D5F5" />
      </Section>

      <Section title="LumetraButtonWithGradient">
        {states.map((state, index) => (
          <LumetraButtonWithGradient
            key={index}
            {...state}
            title="Go for it"
            size="large"
            gradientColors={gradient}
            Icon={index % 2 ? undefined : IcArrowRight}
            onPress={onPress}
          />
        ))}
      </Section>

      <Section title="LumetraTextOnlyButton: idle, loading, disabled">
        <View style={styles.row}>
          {states.slice(0, 3).map((state, index) => (
            <View key={index} style={styles.cell}>
              <LumetraTextOnlyButton {...state} title="Cancel" onPress={onPress} />
            </View>
          ))}
        </View>
      </Section>

      <Section title="LumetraClickableLabel">
        <LumetraClickableLabel title="See all" onPress={onPress} TailIcon={SmallArrow} />
        <LumetraClickableLabel title="Edit" color="#58CC02" onPress={onPress} />
      </Section>

      <Section title="LumetraSocialLoginButton: idle, loading, disabled">
        {states.slice(0, 3).map((state, index) => (
          <LumetraSocialLoginButton
            key={index}
            {...state}
            title="Continue with Google"
            icon={<IcGoogleColor size="medium" />}
            onPress={onPress}
          />
        ))}
      </Section>
    </Page>
  );
}

const SmallArrow = () => <IcArrowRight size="small" />;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleWidth(8), rowGap: scaleHeight(8) },
  cell: { flex: 1 },
});
