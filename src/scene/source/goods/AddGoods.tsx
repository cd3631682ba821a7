import { createRef } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Router } from '../../../platform/Router';
import { LoginStore } from '../../../store/account/LoginStore';
import { AddGoodsForm } from '../../../store/source/AddGoodsForm';
import type { PickedGoods } from '../../../store/source/CreateSourceStore';
import { lossFilter } from '../../../store/source/lossRate';
import { LossUnitPicker } from '../LossUnitPicker';

interface Props {
  /** Puts the new goods into the form of the load. */
  chooseBack: (goods: PickedGoods) => void;
  /** Reloads the list of goods. */
  addGoodsCall?: () => void;
}

export class AddGoods extends BaseScreen<Props> {
  private form = new AddGoodsForm();
  private rows = createRef<CommonRow>();

  fetchData() {
    this.form.categories.prepare();
  }

  private add = () =>
    this.form.add(
      () => this.props.addGoodsCall?.(),
      goods => {
        this.props.chooseBack(goods);
        Router.pop();
      },
    );

  private get array(): RowConfig<AddGoodsForm>[] {
    const { category, categories, goodsUnit, lossUnit, chooseCategory } = this.form;
    return [
      {
        rowType: 'input',
        name: 'goodsName',
        label: '货品名称',
        placeholder: '请输入货品名称',
        maxLength: 20,
        isChineseInput: true,
      },
      {
        rowType: 'picker',
        label: '类目',
        serverName: 'goodsCategoryName',
        placeholder: '请选择货品类目',
        select: category?.name ?? '',
        selectItem: categories.value,
        loadItems: categories.get,
        onChange: (_, position) => chooseCategory(categories.value?.[position]),
      },
      {
        rowType: 'input',
        label: '计量单位',
        placeholder: '请选择货品类目',
        initValue: goodsUnit,
        editable: false,
        multiline: true,
      },
      {
        rowType: 'input',
        name: 'lossRate',
        label: '允许损耗',
        placeholder: '请输入允许损耗',
        keyboardType: 'numeric',
        regular: lossFilter(lossUnit),
        endView: <LossUnitPicker form={this.form} />,
      },
    ];
  }

  renderView() {
    return (
      <>
        <NavigationBar title="添加货品" />
        <FormScroll>
          <CommonRow ref={this.rows} values={this.form} array={this.array} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            type="main"
            text="添加"
            form={this.rows}
            subject={`goods/${LoginStore.userInfo.enterpriseId}`}
            input={() => this.form}
            once={this.form.once}
            action={this.add}
          />
        </BottomBar>
      </>
    );
  }
}
