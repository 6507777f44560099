/*
 * Offers a button for each variant of LumetraModal and keeps a running text of the modal events.
 * Each Sample owns its modal through a ref and passes event names to the shared log, which appends
 * them to the state shown at the top. The two portal hosts stand beside the page rather than
 * inside it, so what they render is not part of the scrolling content. "Hide all" goes through
 * LumetraModalService and needs none of the refs.
 */
import {
  LumetraButton,
  LumetraModal,
  LumetraModalHeader,
  LumetraModalService,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraText,
  LumetraTextInput,
  scaleHeight,
  scaleWidth,
  type LumetraModalProps,
  type LumetraModalRef,
} from '@orlenta/lumetra';
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * Every modal prop can be set on a sample; the fields below are the ones that Sample takes out
 * before it passes the rest on.
 */
interface SampleProps extends LumetraModalProps {
  /**
   * Used as button title, header title and testID of the modal, so it should be unique on the
   * page.
   */
  name: string;
  log: (event: string) => void;
  children?: ReactNode;
}

/** A button that opens the modal, which tells what happens to it. */
function Sample({ name, log, children, ...props }: SampleProps) {
  // The modal is opened and closed by calls on this ref, not by a visibility prop, so the sample
  // holds no open state of its own.
  const modal = useRef<LumetraModalRef>(null);
  // The spread of props comes after the handlers, so a caller that passes its own onModalHide or
  // testID replaces the one set here, and the replaced event is no longer logged. Children go
  // between the header and the "Done" button, and may themselves contain a Sample, as "Card
  // without backdrop" does.
  return (
    <>
      <LumetraButton title={name} variant="secondary" onPress={() => modal.current?.show()} />
      <LumetraModal
        ref={modal}
        testID={name}
        onModalWillShow={() => log('will-show')}
        onModalShow={() => log('show')}
        onModalWillHide={() => log('will-hide')}
        onModalHide={() => log('hide')}
        onBackdropPress={() => log('backdrop')}
        {...props}
      >
        <LumetraModalHeader title={name} onClosePress={() => modal.current?.hide()} />
        <View style={styles.content}>
          {children}
          <LumetraButton title="Done" size="large" onPress={() => modal.current?.hide()} />
        </View>
      </LumetraModal>
    </>
  );
}

const text = (
  <LumetraText variant="body1Regular">
    Small steps, every day: a sheet rises over everything, follows the finger and leaves when it is told.
  </LumetraText>
);

export default function Sheets() {
  const [events, setEvents] = useState<string[]>([]);
  // The updater form appends to the latest list, so several events reported before the next render
  // are all kept. It also means that a log function from an earlier render still works after
  // "Forget" has emptied the list.
  const log = (event: string) => setEvents((earlier) => [...earlier, event]);
  // React Native paints later siblings over earlier ones, so the hosts have to follow Page for
  // their content to lie on top of it.
  return (
    <View style={styles.fill}>
      <Page>
        <Section title="What happened">
          <LumetraText testID="events" variant="footnote1Regular">
            {events.join(' ')}
          </LumetraText>
          <LumetraButton title="Forget" size="small" variant="flex" onPress={() => setEvents([])} />
        </Section>

        <Section title="Sheets">
          <Sample name="Sheet" position="bottom" log={log}>
            {text}
          </Sample>
          <Sample name="Sheet with a field" position="bottom" log={log}>
            <LumetraTextInput title="Name" autoFocus />
          </Sample>
          <Sample name="Long sheet" position="bottom" log={log}>
            <ScrollView style={styles.list}>
              {Array.from({ length: 40 }, (_, index) => (
                <LumetraText key={index} variant="body1Regular" margin={{ vertical: scaleHeight(8) }}>
                  {`Line ${index + 1}`}
                </LumetraText>
              ))}
            </ScrollView>
          </Sample>
          <Sample name="Sheet without swipe" position="bottom" swipeDisabled disabledIndicator log={log}>
            {text}
          </Sample>
        </Section>

        <Section title="Cards">
          <Sample name="Card" log={log}>
            {text}
          </Sample>
          <Sample name="Card at once" animationInTiming={0.1} animationOutTiming={0.1} log={log}>
            {text}
          </Sample>
          <Sample name="Card without backdrop" backdropOpacity={0} animationIn="slideInUp" log={log}>
            <Sample name="Card on a card" log={log}>
              {text}
            </Sample>
          </Sample>
        </Section>

        <Section title="All together">
          <LumetraButton
            title="Hide all"
            variant="secondary"
            onPress={() => LumetraModalService.hideAllModals()}
          />
        </Section>
      </Page>
      <LumetraPortalHost name={LumetraPortalHostNames.ModalHost} />
      <LumetraPortalHost name={LumetraPortalHostNames.HighestOrderHost} />
    </View>
  );
}

/**
 * React Native views do not shrink by default; flexShrink lets the content give way when the modal
 * is limited in height. The list is capped at 400 scaled units, so its 40 lines scroll inside the
 * sheet instead of stretching it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: scaleWidth(24), gap: scaleHeight(24), flexShrink: 1 },
  list: { maxHeight: scaleHeight(400) },
});
