import {
  createContext,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
} from 'react';

import type { SnapScroller } from '../scrolling/SnapScroller';

/** The wheels of the surrounding group; each adds itself. */
export const GroupedWheels = createContext<Set<SnapScroller> | undefined>(undefined);

export interface WheelGroupRef {
  /** Stops the wheels that still turn, and calls `onSettled` once their values have been reported. */
  settle(): void;
}

interface WheelGroupProps {
  ref: Ref<WheelGroupRef>;
  onSettled: () => void;
  children: ReactNode;
}

/**
 * Wheels whose values a button applies. The button calls `settle`, so that it applies what the wheels show.
 *
 * @example
 * <WheelGroup ref={wheels} onSettled={() => save(hour)}>
 *   <WheelPicker … value={hour} onValueChange={setHour} />
 * </WheelGroup>
 * <LumetraButton title="Save" onPress={() => wheels.current?.settle()} />
 */
export function WheelGroup({ ref, onSettled, children }: WheelGroupProps) {
  const [wheels] = useState(() => new Set<SnapScroller>());
  /** 0 while there is nothing to settle. */
  const [round, setRound] = useState(0);
  useImperativeHandle(ref, () => ({ settle: () => setRound(1) }));

  // One wheel in each render: a wheel reports together with the values that the last render gave to the others.
  const settleNext = useEffectEvent(() => {
    const turning = [...wheels].find((wheel) => wheel.isTurning);
    turning?.settle();
    setRound(turning ? round + 1 : 0);
    if (!turning) onSettled();
  });
  useEffect(() => {
    if (round === 0) return;
    // The content of a modal gets its new values only after the render of the sheet that owns them.
    const timer = setTimeout(settleNext);
    return () => clearTimeout(timer);
  }, [round]);

  return <GroupedWheels value={wheels}>{children}</GroupedWheels>;
}
