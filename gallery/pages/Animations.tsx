import { LumetraText, scaleWidth } from '@orlenta/lumetra';
import { LottieAnimation, type LottieDocument, type LottieSource } from '@orlenta/platform';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppAnimations, creatingPlan } from '#/assets/animations/AppAnimations';
import * as todayAnimations from '#/assets/animations/todayAnimations';

import { Page } from '../parts/Page';

const animations: [name: string, source: LottieSource][] = [
  ...Object.entries<LottieSource>({ ...AppAnimations, creatingPlan }),
  ...Object.entries(todayAnimations).map(([name, { asset }]): [string, LottieSource] => [name, asset]),
];

function Animation({ name, source }: { name: string; source: LottieSource }) {
  const [document, setDocument] = useState<LottieDocument>();
  useEffect(() => void source().then((module) => setDocument(module.default)), [source]);
  if (!document) return null;
  const size = { width: scaleWidth(Math.min(document.w, 343)), aspectRatio: document.w / document.h };
  return (
    <>
      <LumetraText variant="footnote2Regular">{name}</LumetraText>
      <LottieAnimation source={source} autoPlay loop style={[styles.animation, size]} />
    </>
  );
}

/** Every animation, playing again and again. */
export default function Animations() {
  return (
    <Page>
      {animations.map(([name, source]) => (
        <Animation key={name} name={name} source={source} />
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({ animation: { backgroundColor: '#F5F7F9' } });
