import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef } from 'react';
import type { OutsideEnterprise } from '../../../api/auth/EnterpriseServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { SearchHeader } from '../../../components/lists/SearchHeader';
import { ChoosecarrierStore } from '../../../store/source/ChoosecarrierStore';
import { SearchcarrierStore } from '../../../store/source/SearchcarrierStore';
import { CarrierSearchCard } from './CarrierSearchCard';

interface Props {
  /** Called after a carrier was added. */
  chooseCallBack?: () => void;
}

/** Searches for carriers with which the shipper does not work yet. */
export class SearchCerrier extends BaseScreen<Props> {
  private carriers = new SearchcarrierStore(ChoosecarrierStore.sourceInfo?.shipperId);
  private list = createRef<CommonList<OutsideEnterprise>>();

  private search = (text: string) => {
    SearchcarrierStore.keyWords = text;
    this.list.current?.search(text);
  };

  renderView() {
    const { isAdded, getCarrierList, createAvailableCarrier } = this.carriers;
    return (
      <>
        <NavigationBar title="搜索承运方" />
        <SearchHeader
          placeholder="请输入企业名称"
          maxLength={22}
          initialText={SearchcarrierStore.keyWords}
          search={this.search}
        />
        <CommonList<OutsideEnterprise>
          ref={this.list}
          pageSize={20}
          onFetch={getCarrierList}
          separator={() => null}
          endSpace={16}
          renderItem={item => (
            <CarrierSearchCard
              item={item}
              isAdded={isAdded(item)}
              onAdd={() => createAvailableCarrier(item, this.props.chooseCallBack)}
            />
          )}
        />
      </>
    );
  }
}
