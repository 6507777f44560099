import { useLocalization } from '@orlenta/lumetra';
import type { ReactNode } from 'react';

import { EmptyListMessage } from '#/components/EmptyListMessage';

export function NoStreaks({ picture }: { picture: ReactNode }) {
  const { localize } = useLocalization();
  return (
    <EmptyListMessage
      picture={picture}
      title={localize('profileScreen_commitedHabitCard_nothingToSee_title_text')}
      description={localize('profileScreen_commitedHabitCard_nothingToSee_description_text')}
    />
  );
}
