import { createRef } from 'react';

/** Set while the dialog is mounted. `showDialog` resolves to true when the user confirms. */
export const loggingDeleteDialogRef = createRef<{ showDialog(): Promise<boolean> }>();
