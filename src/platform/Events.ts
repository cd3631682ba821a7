import type { Outcome } from 'qmt-app-basic-module/src/ListSource';

type Payloads = {
  /** The user has chosen another main tab. */
  tabChange: undefined;
  /** Reloads the list of goods sources. */
  updateList: undefined;
  updateSourceDetail: undefined;
  /** The user has changed the goods source `id`. `now` has its new values, or says that it has left the list. */
  sourceChanged: { id: string; now: Outcome<object> };
  /** The user has created a goods source in this assign mode. */
  sourceCreated: string;
  bankList: undefined;
  /** A form has been opened that needs these settings of the platform. */
  settingsNeeded: readonly string[];
  /** The real-time connection was interrupted, so events of the server may be lost. */
  reconnected: undefined;
};

type Name = keyof Payloads;
type Listener<K extends Name> = (payload: Payloads[K]) => void;

const listeners = new Map<Name, Set<Listener<never>>>();

/** Events between screens that must not import each other. */
export const Events = {
  emit<K extends Name>(
    name: K,
    ...[payload]: undefined extends Payloads[K] ? [Payloads[K]?] : [Payloads[K]]
  ) {
    for (const listener of [...(listeners.get(name) ?? [])])
      (listener as Listener<K>)(payload as Payloads[K]);
  },
  /** Answers the function that unsubscribes. */
  on<K extends Name>(name: K, listener: Listener<K>) {
    const all = listeners.get(name) ?? new Set();
    listeners.set(name, all.add(listener as Listener<never>));
    return () => {
      all.delete(listener as Listener<never>);
    };
  },
};
