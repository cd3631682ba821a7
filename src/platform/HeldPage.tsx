import { SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { holdFocus } from './Focus';
import { Toast } from './Toast';

/** Makes the page around a component stand still. Answers the function that ends this. */
export const HoldPage = createContext(() => () => {});

interface Props {
  /** The title bar above this line stays free. */
  below: number;
  children: ReactNode;
}

/** A page. While it is held, it takes no touches and no typing, and a toast says why. */
export function HeldPage({ below: top, children }: Props) {
  const [holders, setHolders] = useState(0);
  const hold = useCallback(() => {
    setHolders(count => count + 1);
    return () => setHolders(count => count - 1);
  }, []);
  const isHeld = holders > 0;
  const shield = useRef<View>(null);
  useLayoutEffect(() => (isHeld ? holdFocus(shield.current) : undefined), [isHeld]);
  const isWaiting = useContext(SceneVisible) && isHeld;
  useEffect(() => (isWaiting ? Toast.wait() : undefined), [isWaiting]);
  return (
    <HoldPage.Provider value={hold}>
      {children}
      {isHeld && (
        <View
          ref={shield}
          testID="held"
          style={[StyleSheet.absoluteFill, { top }]}
          onStartShouldSetResponder={() => true}
        />
      )}
    </HoldPage.Provider>
  );
}
