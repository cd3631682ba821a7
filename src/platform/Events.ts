type Payloads = {
  /** Another main tab was chosen. */
  tabChange: undefined;
  /** Goods-source lists reload; with an assign mode, only the lists that show it. */
  updateList: string | undefined;
  updateSourceDetail: undefined;
  /** A goods source was created in this assign mode: its maker looks for it at the top. */
  sourceCreated: string;
  bankList: undefined;
  /** A form waits for settings. */
  settingsMissing: undefined;
};

type Name = keyof Payloads;
type Listener<K extends Name> = (payload: Payloads[K]) => void;

const listeners = new Map<Name, Set<Listener<never>>>();

/** Events between screens that do not know each other. */
export const Events = {
  emit<K extends Name>(
    name: K,
    ...[payload]: undefined extends Payloads[K] ? [Payloads[K]?] : [Payloads[K]]
  ) {
    for (const listener of [...(listeners.get(name) ?? [])])
      (listener as Listener<K>)(payload as Payloads[K]);
  },
  /** Answers the function that ends the subscription. */
  on<K extends Name>(name: K, listener: Listener<K>) {
    const all = listeners.get(name) ?? new Set();
    listeners.set(name, all.add(listener as Listener<never>));
    return () => {
      all.delete(listener as Listener<never>);
    };
  },
};
