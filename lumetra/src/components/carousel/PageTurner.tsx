import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LumetraPressable } from '../../primitives';
import { useLocalization } from '../../provider';
import { scaleWidth } from '../../scaling';
import { useControlName } from '../controlName';
import { LiveRegion } from '../liveRegion';

export interface PageTurnerProps {
  /** Index of the page in view, in reading order. */
  position: number;
  /** How many pages there are. */
  count: number;
  /** The first page follows the last one. */
  isLoop?: boolean;
  /** 1 for the next page, -1 for the previous one. */
  onTurn: (step: 1 | -1) => void;
}

interface PageButtonProps extends PageTurnerProps {
  step: 1 | -1;
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Turns the page, for users who cannot swipe. It looks like its children. */
export function PageButton({ step, position, count, isLoop, onTurn, ...look }: PageButtonProps) {
  const nameOf = useControlName();
  const [isFocused, setIsFocused] = useState(false);
  const next = position + step;
  const isAtEnd = !isLoop && (next < 0 || next >= count);
  return (
    <LumetraPressable
      role="button"
      aria-label={nameOf(step > 0 ? 'nextPage' : 'previousPage')}
      // A browser takes the focus away from a button that becomes disabled, which would send it to the page's start.
      disabled={isAtEnd && !isFocused}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onPress={() => isAtEnd || onTurn(step)}
      {...look}
    />
  );
}

type PagePositionProps = Pick<PageTurnerProps, 'position' | 'count'> & { style: StyleProp<ViewStyle> };

/** Tells a screen reader which page is in view, also when it changes. */
export function PagePosition({ position, count, style }: PagePositionProps) {
  const { localize, localizeNum } = useLocalization();
  const text = localize('page_position', [localizeNum(position + 1), localizeNum(count)]);
  return (
    <LiveRegion text={text}>
      {/* Browsers report a new element in a live region, but not a new label. */}
      <View key={position} accessible role="img" aria-label={text} style={style} />
    </LiveRegion>
  );
}

/** Invisible buttons over both edges of a carousel without dots. */
export const PageEdges = (pages: PageTurnerProps) => (
  <>
    <PageButton {...pages} step={-1} style={[styles.edge, styles.start]} />
    <PagePosition {...pages} style={styles.position} />
    <PageButton {...pages} step={1} style={[styles.edge, styles.end]} />
  </>
);

/** The carousel would cut off a focus ring that lies further out. */
const FOCUS_RING = 4;

const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    top: FOCUS_RING,
    bottom: FOCUS_RING,
    width: Math.max(scaleWidth(48), 44),
    borderRadius: scaleWidth(12),
  },
  start: { start: FOCUS_RING },
  end: { end: FOCUS_RING },
  position: { position: 'absolute', width: 1, height: 1 },
});
