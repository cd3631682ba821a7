import { px2dp } from 'qmt-app-basic-module/src/Scaling';

export interface WheelProps {
  label: string;
  items: string[];
  selected: number;
  /** Called when the column stands still. */
  onSelect: (position: number) => void;
  /** Called for each text that a running column shows. */
  onPass: (position: number) => void;
}

export const WHEEL_ROW = px2dp(40);
export const WHEEL_ROWS = 5;
