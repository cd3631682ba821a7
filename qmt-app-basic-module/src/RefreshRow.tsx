interface Props {
  refreshing: boolean;
  onRefresh: () => void;
}

/** On the phones a pull refreshes a list; a browser needs a control for it. */
export const RefreshRow = (_props: Props) => null;
