import { px2sp } from 'qmt-app-basic-module/src/Scaling';
import { type KeyboardEvent, useId, useLayoutEffect, useRef } from 'react';
import { WHEEL_ROW, WHEEL_ROWS, type WheelProps } from './WheelProps';

/** Milliseconds without a scroll event after which the scrolling has ended. */
const QUIET = 120;

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -5, PageDown: 5 };

/** One column of a wheel. The user scrolls it, presses a text or uses the arrow keys. */
export function Wheel({ label, items, selected, onSelect, onPass }: WheelProps) {
  const id = useId();
  const list = useRef<HTMLDivElement>(null);
  const moving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const drawn = useRef(false);
  /** The target of a scroll by code. Until it is reached, scroll events choose nothing. */
  const goal = useRef<number>(undefined);

  // Runs after every drawing: if a choice was refused, `selected` stays the same, but the column must turn back.
  useLayoutEffect(() => {
    if (moving.current || !list.current) return;
    const top = selected * WHEEL_ROW;
    if (Math.abs(list.current.scrollTop - top) >= 1) goal.current = top;
    list.current.scrollTo({ top, behavior: drawn.current ? 'smooth' : 'instant' });
    drawn.current = true;
  });
  useLayoutEffect(() => () => clearTimeout(moving.current), []);

  const stop = () => {
    clearTimeout(moving.current);
    moving.current = undefined;
  };
  const takeOver = () => {
    goal.current = undefined;
  };
  const scrolled = () => {
    if (goal.current !== undefined) {
      if (Math.abs((list.current?.scrollTop ?? 0) - goal.current) < 1) takeOver();
      return;
    }
    const position = Math.round((list.current?.scrollTop ?? 0) / WHEEL_ROW);
    onPass(position);
    stop();
    moving.current = setTimeout(() => {
      stop();
      if (position !== selected) onSelect(position);
    }, QUIET);
  };

  const pressed = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    onSelect(Math.max(0, Math.min(selected + step, items.length - 1)));
  };

  return (
    <div
      ref={list}
      role="listbox"
      aria-label={label}
      aria-activedescendant={`${id}-${selected}`}
      tabIndex={0}
      style={styles.list}
      onScroll={scrolled}
      onPointerDown={takeOver}
      onWheel={takeOver}
      onKeyDown={pressed}
    >
      {items.map((text, position) => (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the list takes the keys
        // biome-ignore lint/a11y/useFocusableInteractive: the list has the focus
        <div
          // biome-ignore lint/suspicious/noArrayIndexKey: two texts may be equal, so only the position is unique
          key={position}
          id={`${id}-${position}`}
          role="option"
          aria-selected={position === selected}
          style={position === selected ? styles.selected : styles.item}
          onClick={() => {
            stop();
            onSelect(position);
          }}
        >
          {text}
        </div>
      ))}
    </div>
  );
}

const item = {
  height: WHEEL_ROW,
  lineHeight: `${WHEEL_ROW}px`,
  fontSize: px2sp(16),
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  textAlign: 'center',
  color: '#999',
  cursor: 'pointer',
  scrollSnapAlign: 'center',
  whiteSpace: 'nowrap',
  overflow: 'hidden',
  textOverflow: 'ellipsis',
} as const;

const styles = {
  list: {
    width: '100%',
    height: WHEEL_ROW * WHEEL_ROWS,
    padding: `${(WHEEL_ROW * (WHEEL_ROWS - 1)) / 2}px 0`,
    boxSizing: 'border-box',
    overflowY: 'auto',
    scrollSnapType: 'y mandatory',
    scrollbarWidth: 'none',
    userSelect: 'none',
  },
  item,
  selected: { ...item, color: '#333' },
} as const;
