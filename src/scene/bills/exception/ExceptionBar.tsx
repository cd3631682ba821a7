import { ActionButton } from '../../../components/buttons/ActionButton';
import { BottomBar } from '../../../components/frame/BottomBar';
import type { ExceptionButton } from './exceptionButtons';

/** What can be done about an exception, at the lower edge of its page. */
export const ExceptionBar = ({ buttons }: { buttons: ExceptionButton[] }) =>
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
