import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { moveFocus } from './Focus';
import { Toast } from './Toast';

/** Makes the page or dialog around a component stand still. Answers the function that ends this. */
export const HoldPage = createContext(() => () => {});

interface Props {
  /** The title bar above this line stays free. */
  below: number;
  children: ReactNode;
}

/** A page or dialog. While it is held, it takes no touches and no typing. */
export function HeldPage({ below: top, children }: Props) {
  const [holders, setHolders] = useState(0);
  const hold = useCallback(() => {
    setHolders(count => count + 1);
    return () => setHolders(count => count - 1);
  }, []);
  const shield = useRef<View>(null);
  /** In the browser, no field has the focus as long as the shield has it. */
  const keepFocus = () => void (shield.current && moveFocus(shield.current));
  const isHeld = holders > 0;
  const isInSight = useContext(SceneVisible);
  useEffect(() => {
    if (isHeld && isInSight) void (shield.current && moveFocus(shield.current));
  }, [isHeld, isInSight]);
  return (
    <HoldPage.Provider value={hold}>
      {children}
      {isHeld && (
        <View
          ref={shield}
          testID="held"
          style={[StyleSheet.absoluteFill, { top, outlineWidth: 0 }]}
          tabIndex={-1}
          onBlur={keepFocus}
          onStartShouldSetResponder={() => {
            // Another toast may have replaced the one that says to wait.
            if (!Toast.current) Toast.loading('请稍后···', 1);
            return true;
          }}
        />
      )}
    </HoldPage.Provider>
  );
}
