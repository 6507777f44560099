/*
 * Renders the design tokens of the library: text styles, icon sizes, shadows and colours. The keys
 * come from the library's default tables, but colours, fonts and shadows are looked up through the
 * theme's themeValueProvider, so the samples show what the active theme resolves them to. Icon
 * sizes are read straight from ICON_SIZE_MAPPING. A token added to one of the tables gets its
 * sample without a change here.
 */
import {
  ICON_SIZE_MAPPING,
  LumetraColorPalette,
  LumetraDefaultLightColors,
  LumetraDefaultShadows,
  LumetraFontStyles,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLumetraTheme,
  type IconSize,
  type LumetraColorKey,
  type LumetraFontVariant,
  type LumetraShadowKey,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * Object.keys returns string[]; this narrows the result to the key type inferred from the table,
 * so the keys can be passed to the typed sample components.
 */
const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

const paletteKeys = keysOf(LumetraColorPalette);
/**
 * Drops the keys that also exist in the palette, so a colour found in both tables is shown once,
 * under "Palette", and this list keeps only the names that the light theme adds.
 */
const roleKeys = keysOf(LumetraDefaultLightColors).filter((key) => !(key in LumetraColorPalette));

function Swatch({ colorKey }: { colorKey: LumetraColorKey }) {
  const { themeValueProvider } = useLumetraTheme();
  // The resolved value is used twice, as the fill of the square and as the caption, so the text
  // states exactly the colour that is painted.
  const color = themeValueProvider.getColor(colorKey);
  return (
    <View style={styles.swatch}>
      <View style={[styles.color, { backgroundColor: color }]} />
      <View style={styles.label}>
        <LumetraText variant="body3Medium" numberOfLines={1} adjustsFontSizeToFit>
          {colorKey}
        </LumetraText>
        <LumetraText variant="footnote2Regular" color={themeValueProvider.getColor('textColorCaptionMini')}>
          {color}
        </LumetraText>
      </View>
    </View>
  );
}

function TextStyleSample({ variant }: { variant: LumetraFontVariant }) {
  const { themeValueProvider } = useLumetraTheme();
  // Both numbers come from the theme and may carry long fractions. In the caption toFixed(2)
  // rounds them and the unary plus drops trailing zeros: 16.5 gives "16.50" and then 16.5, while
  // 16.996 gives "17.00" and then 17.
  const { fontSize, lineHeight } = themeValueProvider.getFontStyle(variant);
  return (
    <View>
      <LumetraText variant={variant}>Small steps</LumetraText>
      <LumetraText variant="footnote2Regular" color={themeValueProvider.getColor('textColorCaptionMini')}>
        {`${variant} ${+fontSize.toFixed(2)}/${+lineHeight.toFixed(2)}`}
      </LumetraText>
    </View>
  );
}

function ShadowSample({ shadowKey }: { shadowKey: LumetraShadowKey }) {
  const { themeValueProvider } = useLumetraTheme();
  // The theme's shadow comes last in the style array, so it wins over styles.shadow wherever both
  // set the same property.
  return (
    <View style={[styles.shadow, themeValueProvider.getShadow(shadowKey)]}>
      <LumetraText variant="body3Regular">{shadowKey}</LumetraText>
    </View>
  );
}

function IconSizeSample({ size }: { size: IconSize }) {
  const { themeValueProvider } = useLumetraTheme();
  // Used unscaled for both sides of the square, so the sample has the very size stored in the
  // mapping.
  const length = ICON_SIZE_MAPPING[size];
  const backgroundColor = themeValueProvider.getColor('habitGreen100');
  return (
    <View style={styles.iconSize}>
      <View style={{ width: length, height: length, backgroundColor }} />
      <LumetraText variant="footnote2Regular" alignSelf="center">
        {size}
      </LumetraText>
    </View>
  );
}

export default function Theme() {
  return (
    <Page>
      <Section title="Text styles">
        {keysOf(LumetraFontStyles).map((variant) => (
          <TextStyleSample key={variant} variant={variant} />
        ))}
      </Section>
      <Section title="Icon sizes">
        <View style={styles.row}>
          {keysOf(ICON_SIZE_MAPPING).map((size) => (
            <IconSizeSample key={size} size={size} />
          ))}
        </View>
      </Section>
      <Section title="Shadows">
        {keysOf(LumetraDefaultShadows).map((shadowKey) => (
          <ShadowSample key={shadowKey} shadowKey={shadowKey} />
        ))}
      </Section>
      <Section title="Colours by role">
        {roleKeys.map((key) => (
          <Swatch key={key} colorKey={key} />
        ))}
      </Section>
      <Section title="Palette">
        {paletteKeys.map((key) => (
          <Swatch key={key} colorKey={key} />
        ))}
      </Section>
    </Page>
  );
}

/**
 * Both sides of the colour square use scaleWidth; mixing in scaleHeight could make it oblong. Its
 * thin border keeps very pale colours visible. The label's flex: 1 limits its width, which
 * adjustsFontSizeToFit needs in order to shrink a long key to one line. The white background gives
 * the shadow a solid shape to be cast from.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: scaleWidth(12) },
  iconSize: { alignItems: 'center', gap: scaleHeight(4) },
  swatch: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(12) },
  color: {
    width: scaleWidth(40),
    height: scaleWidth(40),
    borderRadius: scaleWidth(8),
    borderWidth: 1,
    borderColor: 'rgba(36, 46, 66, 0.12)',
  },
  label: { flex: 1 },
  shadow: { padding: scaleWidth(16), borderRadius: scaleWidth(12), backgroundColor: 'white' },
});
