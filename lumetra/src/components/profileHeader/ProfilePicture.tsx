import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { LumetraEmojiIcon, LumetraEmojis } from '../../emoji';
import { type LumetraLayoutProps, LumetraStyleFormatter } from '../../primitives';
import { scaleWidth } from '../../scaling';
import { LumetraContainer } from '../container';
import { RemoteImage } from '../remoteImage/RemoteImage';

interface ProfilePictureProps extends Omit<LumetraLayoutProps, 'bgColor'> {
  imageUrl?: string | null;
  avatarComponent?: ReactNode;
}

const SIZE = { width: scaleWidth(48), height: scaleWidth(48) };

export function ProfilePicture({
  imageUrl,
  avatarComponent,
  alignSelf = 'center',
  ...layout
}: ProfilePictureProps) {
  const { formatMargin, formatAlignment, formatPosition } = LumetraStyleFormatter;
  return (
    <LumetraContainer
      backgroundColor="globalUiCoolGray50"
      style={[
        styles.circle,
        { alignSelf },
        formatMargin(layout.margin),
        formatAlignment(layout.alignment),
        formatPosition(layout.position),
      ]}
    >
      {imageUrl ? (
        <RemoteImage url={imageUrl} fit="cover" style={SIZE} />
      ) : (
        (avatarComponent ?? <LumetraEmojiIcon emoji={LumetraEmojis.peopleAndActivityWoman} />)
      )}
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  circle: {
    ...SIZE,
    borderRadius: SIZE.width / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
