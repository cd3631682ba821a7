interface Props {
  refreshing: boolean;
  onRefresh: () => void;
}

/** Empty on phones, where the user pulls a list down to refresh it. The browser needs a button. */
export const RefreshRow = (_props: Props) => null;
