/*
 * Shows a search field, rows with pictures and a dialog about new features. The rows share one
 * selection, while the dialog is opened through a ref and reports whether it is displaying. The
 * modal host stands outside the scrolling page.
 */
import {
  IcSearch,
  LumetraButton,
  LumetraListItemWithBorderAndImage,
  LumetraModalService,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraSearchInput,
  LumetraTag,
  LumetraVersionDetailModal,
  type LumetraVersionDetailModalRef,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';

import { Page } from '../../parts/Page';
import { Section } from '../../parts/Section';
import { useReports } from '../../parts/useReports';
import { samplePicture } from './samplePicture';

const TEXTS = { title: 'What is new', primaryButtonText: 'Hide every modal', textOnlyButtonText: 'Later' };
/**
 * There are five titles but four emojis, so 'Badges' at index 4 gets undefined and shows a change
 * without one.
 */
const CHANGES = ['Streaks', 'Journal', 'Reminders', 'Widgets', 'Badges'].map((title, index) => ({
  title,
  emoji: ['🔥', '📒', '⏰', '🧩'][index],
  description: `${title} open faster and look better on small screens.`,
}));
const PICTURE = { uri: samplePicture('#FDE2BA', '#58CC02') };

/**
 * One dialog serves both buttons, and each `show` call brings its own content. The second passes
 * just a version label, which covers a dialog without a description or changes.
 */
function WhatsNew() {
  const modal = useRef<LumetraVersionDetailModalRef>(null);
  const [report, displaying] = useReports('displaying');
  // Asks the dialog at the moment of the event, so the list shows what `isDisplaying` returns
  // inside `onShow` and `onHide`. It reads 'undefined' if the ref is empty.
  const reportDisplaying = () => report(String(modal.current?.isDisplaying()));
  return (
    <Section title="What's new">
      <LumetraButton
        title="Many changes"
        onPress={() =>
          modal.current?.show({
            versionLabel: 'VERSION 2.4',
            description: 'We have been busy.',
            data: CHANGES,
          })
        }
      />
      <LumetraButton
        title="No changes"
        onPress={() => modal.current?.show({ versionLabel: 'VERSION 2.5' })}
      />
      {displaying}
      <LumetraVersionDetailModal
        ref={modal}
        localizationItems={TEXTS}
        onPrimaryButtonPress={() => LumetraModalService.hideAllModals()}
        onShow={reportDisplaying}
        onHide={reportDisplaying}
      />
    </Section>
  );
}

/**
 * Covers the row types with one shared choice, including a row without a `type` and a disabled
 * one.
 */
function PictureRows() {
  const [chosen, setChosen] = useState<string | undefined>('walk');
  // Gives a row its id, state and action in one spread. As one id is held, choosing 'run' clears
  // 'walk' even though 'run' is a checkbox, and pressing the chosen row again does not clear it.
  const choice = (id: string) => ({ id, isSelected: chosen === id, onPress: () => setChosen(id) });
  return (
    <Section title="Picture rows">
      <LumetraListItemWithBorderAndImage
        {...choice('walk')}
        type="radiobutton"
        label="Walk"
        footnote="Outside"
        imageSource={PICTURE}
      />
      <LumetraListItemWithBorderAndImage
        {...choice('run')}
        type="checkbox"
        label="Run"
        imageSource={PICTURE}
        renderTag={() => <LumetraTag text="NEW" color="#5453E3" />}
      />
      <LumetraListItemWithBorderAndImage {...choice('look')} label="Look around" Icon={<IcSearch />} />
      <LumetraListItemWithBorderAndImage
        {...choice('swim')}
        type="checkbox"
        label="Swim"
        imageSource={PICTURE}
        disabled
      />
    </Section>
  );
}

/**
 * The dialog's primary button hides modals through `LumetraModalService` instead of the ref, so it
 * is not limited to this dialog.
 */
export default function Widgets() {
  return (
    <>
      <Page>
        <Section title="Search">
          <LumetraSearchInput placeholder="Search habits" />
        </Section>
        <PictureRows />
        <WhatsNew />
      </Page>
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost} />
    </>
  );
}
