import { scaleWidth } from '@orlenta/lumetra';
import { Svg, type SvgProps } from 'react-native-svg';

/** An empty placeholder with the size of the connection-error screen's picture. */
export default function InternetConnectionErrorIllustration(props: SvgProps) {
  return (
    <Svg width={scaleWidth(301)} height={scaleWidth(299)} fill="none" {...props} viewBox="0 0 301 299" />
  );
}
