/*
 * Lays out a journey step as a row: the progress column at the start, then a pressable card with
 * texts, optional footer and picture. The caller passes the measures as `layout` and the texts as
 * children, while the remaining props decide position, completion and content. The position
 * selects the dots handed to the progress column, and completion dims the card and disables it. A
 * `CustomComponent` replaces the card's content, but the column, the border and the press handling
 * stay.
 */
import { Image } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraPressable, LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { hasFooter, JourneyFooter } from './JourneyFooter';
import { ProgressColumn } from './ProgressColumn';
import type { LumetraJourneyItemProps } from './types';

export interface JourneyCardLayout {
  height: number;
  /** The gap to the next card. */
  gap: number;
  /**
   * Left out, the footer is as tall as its content.
   */
  footerHeight?: number;
  /** The middle of each dot, from the top of the card. */
  dotsAbove: readonly number[];
  dotsBelow: readonly number[];
}

const ADVERTISEMENT_ID = 'journey-inhouse-ad';
const VERTICAL_PADDING = scaleWidth(8);

function AdvertisementLabel({ adType }: { adType?: string }) {
  const color = useLumetraTheme().themeValueProvider.getColor(
    adType === 'fitness' ? 'dorvikPrimary' : 'blossomPrimary900',
  );
  return (
    <View style={[styles.advertisement, { borderColor: color }]}>
      <LumetraText variant="captionMiniBold" color={color} limitLargeScaling>
        DOWNLOAD APP
      </LumetraText>
    </View>
  );
}

/**
 * A given `renderMedia` wins over `imageUrl`, even if it returns null, and `onImageLoadEnd` is
 * then not called from here. With neither a function nor an address the picture's square stays
 * empty but keeps its place.
 */
function Media({ renderMedia, imageUrl, onImageLoadEnd }: LumetraJourneyItemProps) {
  if (renderMedia) return renderMedia();
  if (!imageUrl) return null;
  // `onLoadEnd` of the image is not called after a failure on every platform.
  const reportLoadEnd = () => onImageLoadEnd?.({ image: imageUrl });
  return (
    <Image
      source={{ uri: imageUrl }}
      accessibilityLabel=""
      onLoad={reportLoadEnd}
      onError={reportLoadEnd}
      style={styles.fill}
    />
  );
}

/** What both sizes of a journey card share. Its children are the title and the description. */
export function JourneyCard({
  layout,
  children,
  ...props
}: LumetraJourneyItemProps & { layout: JourneyCardLayout; children: ReactNode }) {
  const { itemPosition = 'middle', isCompleted = false, onPress, CustomComponent } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { height } = layout;
  // The square fits between the vertical paddings. Before scaling, a card height of 136 gives 136
  // - 2 * 8 = 120, and one of 112 gives 96.
  const pictureSize = height - 2 * VERTICAL_PADDING;
  // A first card has dots only below its circle, a last card only above, a middle card on both
  // sides and a single card none. With two offsets above and three below, that makes 3, 2, 5 and 0
  // dots.
  const dots = [
    ...(itemPosition === 'middle' || itemPosition === 'last' ? layout.dotsAbove : []),
    ...(itemPosition === 'middle' || itemPosition === 'first' ? layout.dotsBelow : []),
  ];

  // The gap is a margin under the item, left out only for "single", so a "last" card has it too. A
  // card that is completed or has no `onPress` also leaves the tab order.
  return (
    <View style={[styles.item, itemPosition !== 'single' && { marginBottom: layout.gap }]}>
      <ProgressColumn
        height={height}
        dots={dots}
        isCompleted={isCompleted}
        checkedColor={props.checkedColor}
      />
      <LumetraPressable
        disabled={isCompleted}
        onPress={onPress}
        tabIndex={onPress && !isCompleted ? 0 : -1}
        backgroundColor={themeValueProvider.getColor(
          isCompleted ? 'journeyItemCompletedBackgroundColor' : 'journeyItemBackgroundColor',
        )}
        style={[
          styles.card,
          {
            height,
            opacity: isCompleted ? 0.8 : 1,
            borderColor: themeValueProvider.getColor('journeyItemBorderColor'),
          },
        ]}
      >
        {CustomComponent ? (
          <CustomComponent />
        ) : (
          <>
            <View style={styles.column}>
              <View style={styles.texts}>{children}</View>
              {hasFooter(props) && <JourneyFooter {...props} height={layout.footerHeight} />}
              {props.id === ADVERTISEMENT_ID && <AdvertisementLabel adType={props.adType} />}
            </View>
            <View style={[styles.picture, { width: pictureSize, height: pictureSize }]}>
              <Media {...props} />
            </View>
          </>
        )}
      </LumetraPressable>
    </View>
  );
}

/**
 * `texts` takes the column's free height, which pushes footer and label to the bottom, and clips
 * text that does not fit the fixed card height.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  card: {
    flex: 1,
    flexDirection: 'row',
    paddingVertical: VERTICAL_PADDING,
    paddingStart: scaleWidth(7),
    paddingEnd: scaleWidth(12),
    borderRadius: scaleWidth(13),
    borderWidth: scaleWidth(1.5),
  },
  column: { flex: 1, marginEnd: scaleWidth(8) },
  texts: { flex: 1, gap: scaleHeight(4), overflow: 'hidden' },
  picture: { alignSelf: 'center', borderRadius: scaleWidth(8), overflow: 'hidden' },
  fill: { flex: 1 },
  advertisement: {
    alignSelf: 'flex-start',
    marginBottom: scaleHeight(4),
    paddingHorizontal: scaleWidth(6),
    paddingVertical: scaleHeight(2),
    borderRadius: scaleWidth(6),
    borderWidth: 1,
  },
});
