import { BottomBar } from '../frame/BottomBar';
import { ActionButton } from './ActionButton';
import type { OfferedButton } from './PressButton';

/** The bar at the bottom of a page with the buttons for its record. */
export const ButtonBar = ({ buttons }: { buttons: OfferedButton[] }) =>
  buttons.length > 0 && (
    <BottomBar>
      {buttons.map((button, index) => (
        <ActionButton
          key={button.text}
          showLine={button.type === 'auxiliary' && buttons[index + 1]?.type === 'auxiliary'}
          {...button}
        />
      ))}
    </BottomBar>
  );
