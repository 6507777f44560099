import { scaleWidth } from '@orlenta/lumetra';

import EmptyState from '#/assets/illustrations/EmptyState';

import { StateMessage, type StateMessageProps } from './StateMessage';

const PICTURE_SIZE = scaleWidth(80);

/** The load succeeded, and there is nothing to show. */
export const EmptyView = (props: StateMessageProps) => (
  <StateMessage picture={<EmptyState width={PICTURE_SIZE} height={PICTURE_SIZE} />} {...props} />
);
