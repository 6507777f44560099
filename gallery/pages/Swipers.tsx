/*
 * Exercises the swiping components of the library together with parsed text and a drawing canvas,
 * and prints counters beside them so that their callbacks can be observed. Three swipers draw the
 * same cards array through Card. Pager is driven by a ref and keeps its state in PagerSample,
 * while the other counters live in Swipers, where the presses count is shared by the cards and the
 * tappable words.
 */
import {
  LumetraButton,
  LumetraDrawCanvas,
  LumetraFlatListSwiper,
  LumetraParsedText,
  LumetraSwiper,
  LumetraSwiperPagination,
  LumetraText,
  Pager,
  SCREEN_WIDTH,
  scaleHeight,
  scaleWidth,
  type LumetraDrawCanvasRef,
  type PagerRef,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * The index gives each colour its name, from "Card 1" to "Card 5". The names serve as list keys,
 * so they must stay unique.
 */
const cards = ['#FED1D1', '#FDE2BA', '#D7F3BF', '#BAE7FC', '#E9E9FA'].map((color, index) => ({
  color,
  name: `Card ${index + 1}`,
}));
/**
 * The screen less 32 scaled units, which is 16 for each side. It is both the visible width of
 * LumetraSwiper and the item width of the flat list, whose items thus take a full step each.
 */
const width = SCREEN_WIDTH - scaleWidth(32);
/**
 * The lazy group ends a match at the nearest star. In the sample text the first match is "*one
 * habit*"; a greedy group would run on to the star after "keep it" and take in the plain words
 * between.
 */
const highlight = {
  pattern: /\*(.*?)\*/,
  style: { color: '#46A302' },
  // The matched text still contains its stars, so they are removed before display: "*one habit*"
  // becomes "one habit".
  renderText: (text: string) => text.replaceAll('*', ''),
};

/**
 * The button appears only when onPress is given, so the flat list and the pager show plain cards.
 */
function Card({ name, color, onPress }: { name: string; color: string; onPress?: () => void }) {
  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <LumetraText variant="headline2" alignSelf="center">
        {name}
      </LumetraText>
      {onPress && <LumetraButton title={`Press ${name}`} onPress={onPress} />}
    </View>
  );
}

function PagerSample() {
  const pager = useRef<PagerRef>(null);
  // Written only by go, and used to work out the neighbours and to disable "Back" on page 0 and
  // "Next" on page 4.
  const [page, setPage] = useState(0);
  // Counts finished page animations, not requests: go does not touch it, so the number shows when
  // the pager reports an arrival.
  const [arrivals, setArrivals] = useState(0);
  // Keeps the two sides in step: the state feeds the buttons, the ref call moves the pager. From
  // page 1, "Next" calls go(2), which stores 2 and asks the pager for page 2.
  const go = (next: number) => {
    setPage(next);
    pager.current?.setPage(next);
  };
  // The literal 4 is the last index of the five cards; it has to change along with the length of
  // cards.
  return (
    <>
      <View style={styles.pager}>
        <Pager
          ref={pager}
          data={cards}
          keyExtractor={({ name }) => name}
          renderItem={({ item, index }) => (
            <View testID={`page ${index}`}>
              <Card {...item} />
            </View>
          )}
          lazyRenderEnabled
          onPagerAnimationFinished={() => setArrivals((earlier) => earlier + 1)}
        />
      </View>
      <View style={styles.row}>
        <LumetraButton title="Back" variant="flex" disabled={page === 0} onPress={() => go(page - 1)} />
        <LumetraButton title="Next" variant="flex" disabled={page === 4} onPress={() => go(page + 1)} />
        <LumetraButton title="Last" variant="flex" onPress={() => go(4)} />
        <LumetraText variant="footnote1Regular" alignSelf="center">{`Arrivals: ${arrivals}`}</LumetraText>
      </View>
    </>
  );
}

export default function Swipers() {
  const canvas = useRef<LumetraDrawCanvasRef>(null);
  const [snapped, setSnapped] = useState(0);
  const [presses, setPresses] = useState(0);
  // Starts at 1 to match initialIndex of the flat list, so the right dot is lit before the first
  // swipe. After that onIndexChanged keeps it current.
  const [page, setPage] = useState(1);
  const [strokes, setStrokes] = useState(0);

  // Cards in LumetraSwiper are 280 scaled units wide, narrower than the slider itself, which
  // leaves room beside the current card.
  return (
    <Page>
      <Section title="LumetraSwiper">
        <View testID="swiper">
          <LumetraSwiper
            data={cards}
            renderItem={({ item }) => <Card {...item} onPress={() => setPresses(presses + 1)} />}
            sliderWidth={width}
            itemWidth={scaleWidth(280)}
            onSnapToItem={setSnapped}
            paginationMargin={{ top: scaleHeight(12) }}
          />
        </View>
        <LumetraText variant="footnote1Regular">{`Snapped to ${snapped}, presses ${presses}`}</LumetraText>
      </Section>

      <Section title="LumetraFlatListSwiper, from left to right in every layout">
        <View testID="list swiper">
          <LumetraFlatListSwiper
            data={cards}
            renderItem={({ item }) => <Card {...item} />}
            keyExtractor={({ name }) => name}
            itemWidth={width}
            initialIndex={1}
            onIndexChanged={setPage}
          />
        </View>
        <LumetraSwiperPagination
          activeDotIndex={page}
          dotsLength={cards.length}
          dotColor="#46A302"
          inactiveDotColor="#D7F3BF"
        />
      </Section>

      <Section title="Pager">
        <PagerSample />
      </Section>

      <Section title="LumetraParsedText">
        <LumetraParsedText variant="headline1" parse={[highlight]}>
          Build *one habit* at a time, and *keep it*
        </LumetraParsedText>
        <LumetraParsedText
          variant="body1Regular"
          parse={[
            {
              pattern: /terms|privacy/,
              style: { textDecorationLine: 'underline' },
              // Raises the same count as the card buttons, so a press on "terms" or "privacy"
              // shows up in the text below LumetraSwiper.
              onPress: () => setPresses(presses + 1),
            },
          ]}
        >
          By going on you accept the terms and the privacy policy.
        </LumetraParsedText>
      </Section>

      <Section title="LumetraDrawCanvas">
        <LumetraDrawCanvas
          ref={canvas}
          thickness={scaleWidth(3)}
          containerStyle={styles.canvas}
          renderTitle={() => (
            <LumetraText variant="overlineRegular" margin={{ top: scaleHeight(8), left: scaleWidth(12) }}>
              Sign here
            </LumetraText>
          )}
          renderFooter={() => <View style={styles.line} />}
          onTouchEnd={() => setStrokes((earlier) => earlier + 1)}
        />
        <View style={styles.row}>
          <LumetraButton title="Wipe" variant="flex" onPress={() => canvas.current?.reset()} />
          <LumetraText variant="footnote1Regular" alignSelf="center">{`Strokes: ${strokes}`}</LumetraText>
        </View>
      </Section>
    </Page>
  );
}

/**
 * The pager's height repeats the card's 160, so a card fills its page exactly; change both
 * together. Each card's side margin of 6 leaves 12 between neighbouring cards.
 */
const styles = StyleSheet.create({
  card: {
    height: scaleHeight(160),
    marginHorizontal: scaleWidth(6),
    borderRadius: scaleWidth(14),
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleHeight(12),
  },
  pager: { height: scaleHeight(160) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  canvas: {
    height: scaleHeight(180),
    borderWidth: 1.5,
    borderColor: '#E6EBF0',
    borderRadius: scaleWidth(10),
  },
  line: {
    alignSelf: 'center',
    width: scaleWidth(215),
    height: 1.5,
    marginBottom: scaleHeight(34),
    backgroundColor: '#E6EBF0',
  },
});
