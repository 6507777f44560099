import { StyleSheet } from 'react-native';

import { scaleHeight, scaleWidth } from '../scaling';

export const LumetraDefaultShadows = StyleSheet.create({
  buttonSecondaryWhiteDefaultShadow: {
    shadowColor: 'rgba(24, 49, 55, 0.08)',
    shadowOffset: { width: 0, height: scaleHeight(1) },
    shadowOpacity: 1,
    shadowRadius: scaleWidth(6),
    elevation: 2,
  },
  buttonSecondaryWhiteTapShadow: {
    shadowColor: 'rgba(24, 49, 55, 0.08)',
    shadowOffset: { width: 0, height: scaleHeight(1) },
    shadowOpacity: 1,
    shadowRadius: scaleWidth(2),
    elevation: 1,
  },
  toggleActiveShadow: {
    shadowColor: 'rgba(24, 49, 55, 0.04)',
    shadowOffset: { width: 0, height: scaleHeight(1) },
    shadowOpacity: 1,
    shadowRadius: scaleWidth(4),
    elevation: 1,
  },
  fullScreenFrameContentContainerShadow: {
    shadowColor: 'rgba(24, 49, 55, 0.04)',
    shadowOffset: { width: 0, height: scaleHeight(1) },
    shadowOpacity: 1,
    shadowRadius: scaleWidth(16),
  },
  bannerShadow: {
    shadowColor: 'rgba(0, 0, 0, 0.04)',
    shadowOffset: { width: 0, height: scaleHeight(2) },
    shadowRadius: scaleWidth(1),
    elevation: 2,
  },
  xSmall: {
    shadowColor: 'rgba(24, 49, 55, 0.06)',
    shadowOffset: { width: 0, height: scaleHeight(1) },
    shadowOpacity: 1,
    shadowRadius: scaleWidth(4),
    elevation: 4,
  },
});
