import { createRef } from 'react';

import type { ILoggingBottomSheetRef } from './types';

/** The handle for the sheet's own screens. Unlike the host's, its `hide` saves. */
export const loggingBottomSheetRef = createRef<ILoggingBottomSheetRef>();
