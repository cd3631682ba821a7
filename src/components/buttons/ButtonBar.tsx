import { BottomBar } from '../frame/BottomBar';
import { ActionButton } from './ActionButton';
import type { OfferedButton } from './PressButton';

/** What can be done with the record of a page, at its lower edge. */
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
