import type { ComponentType, ReactNode } from 'react';
import type { ColorValue } from 'react-native';

/** The card's position in its journey. It decides on which sides of the check circle there are dots. */
export type LumetraJourneyItemPosition = 'first' | 'middle' | 'last' | 'single';

export interface LumetraJourneyItemProps {
  /** "middle" by default. */
  itemPosition?: LumetraJourneyItemPosition;
  /** A completed card is dimmed and ignores presses. */
  isCompleted?: boolean;
  /** Fill of the completed check circle; the theme's "journeyItemDefaultCompletedIconColor" by default. */
  checkedColor?: ColorValue;
  imageUrl?: string;
  title?: string;
  description?: string;
  /** A small picture in the footer. */
  emojiUrl?: string;
  /** A small picture in the footer. */
  appLogoUrl?: string;
  durationLabel?: string;
  onPress?: () => void;
  /** Drawn in place of the picture. */
  renderMedia?: () => ReactNode;
  /** The picture at `imageUrl` has finished loading, with or without success. */
  onImageLoadEnd?: (loaded: { image: string }) => void;
  /** Drawn in place of picture and texts. */
  CustomComponent?: ComponentType;
  /** The kind of app that an advertisement card offers; "fitness" has its own colour. */
  adType?: string;
  /** "journey-inhouse-ad" makes the card an advertisement. */
  id?: string;
}
