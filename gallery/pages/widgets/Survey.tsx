/*
 * Switches between a page of survey badges and the survey form, whose address comes from the
 * page's query string. Pressing the first badge opens the form, and closing or completing it
 * returns to the badges.
 */
import { LumetraNpsBadge, LumetraNpsSurveyForm } from '@orlenta/lumetra';
import { useState } from 'react';

import { Page } from '../../parts/Page';
import { Section } from '../../parts/Section';
import { useReports } from '../../parts/useReports';
import { samplePicture } from './samplePicture';

/** `?page=survey&survey=ADDRESS` opens a survey of your own. */
const address = new URLSearchParams(window.location.search).get('survey') ?? '';

export default function Survey() {
  const [isOpen, setIsOpen] = useState(false);
  // Closing the first badge hides it until the page is mounted again. Opening the survey leaves
  // this alone, so the badge is back afterwards.
  const [isInvited, setIsInvited] = useState(true);
  const [report, reports] = useReports('reports');
  // Returns a handler, so `end('closed')` can be passed directly as a prop.
  const end = (how: string) => () => {
    report(how);
    setIsOpen(false);
  };

  // Hooks have to stay above this return. The reports therefore outlive the form and show how it
  // ended.
  if (isOpen) {
    return (
      <LumetraNpsSurveyForm
        typeFormUrl={address}
        typeFormTitle="Your opinion"
        onClosePress={end('closed')}
        onFormCompleted={end('completed')}
      />
    );
  }
  return (
    <Page>
      <Section title="Survey badges">
        <LumetraNpsBadge
          isVisible={isInvited}
          description="How do you like the app?"
          onPress={() => setIsOpen(true)}
          onClosePress={() => setIsInvited(false)}
        />
        <LumetraNpsBadge
          isVisible
          logo={{ uri: samplePicture('#E9E9FA', '#5453E3') }}
          description="A longer invitation with a logo of its own, which can only be dismissed."
          onClosePress={() => report('dismissed')}
        />
        {reports}
      </Section>
    </Page>
  );
}
