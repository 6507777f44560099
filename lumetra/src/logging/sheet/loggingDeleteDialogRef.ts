import { createRef } from 'react';

/** Filled while the dialog is mounted. `showDialog` resolves to true when the user confirms. */
export const loggingDeleteDialogRef = createRef<{ showDialog(): Promise<boolean> }>();
