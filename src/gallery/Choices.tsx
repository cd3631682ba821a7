/*
 * Shows SelectComponent choosing one order and choosing several. Both screens spread the same list
 * object, which filters 45 generated orders and cuts out the requested page.
 */
import { ActionButton } from '../components/buttons/ActionButton';
import { Choice } from '../components/lists/Choice';
import { SelectComponent } from '../components/lists/SelectComponent';
import { Toast } from '../platform/Toast';
import { type Order, orders } from './Card';
import { later } from './later';

const list = {
  onFetch: async ({ skip, take, search }: { skip: number; take: number; search: string }) => {
    await later(200);
    // Filtering comes before slicing, so skip counts matches and not all orders. Past the last
    // match, slice gives a short or empty page.
    const found = orders(0, 45).filter(({ code }) => code.includes(search));
    return { items: found.slice(skip, skip + take) };
  },
  renderItem: ({ code, goods }: Order) => `${code}　${goods}`,
};

export const ChooseOne = () => (
  <SelectComponent<Order>
    {...list}
    title="选择货品"
    rightTitle="添加货品"
    rightPress={refresh => refresh()}
    isChosen={({ id }) => id === 2}
    chooseBack={({ code }) => Toast.show(`选择了 ${code}`)}
  />
);

/**
 * Lives outside the component, so the chosen items outlast an unmount.
 */
const choice = new Choice<Order>();

export const ChooseSeveral = () => (
  <SelectComponent<Order>
    {...list}
    title="指派承运方"
    isShowSearchButton
    placeholder="请输入名称搜索"
    choice={choice}
    buttons={() => (
      <>
        <ActionButton text="清空" onClick={choice.clear} />
        <ActionButton
          type="main"
          text={`确定（${choice.items.length}）`}
          onClick={() => Toast.show(choice.items.map(({ id }) => id).join() || '请选择承运方！')}
        />
      </>
    )}
  />
);
