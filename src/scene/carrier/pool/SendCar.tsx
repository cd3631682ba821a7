import { createRef } from 'react';
import { View } from 'react-native';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { BillCard } from '../../../components/order/BillCard';
import { RouteLines } from '../../../components/order/RouteLines';
import { PictureUploader } from '../../../components/pictures/PictureUploader';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { DispatchedOrder } from '../../../store/carrier/dispatchForm';
import { type ReservedLoad, SendCarStore } from '../../../store/carrier/SendCarStore';
import { DriverScrambleCard } from './DriverScrambleCard';

interface Props {
  data: ReservedLoad;
  /** The goods source or carrier order that the driver has reserved. */
  order: DispatchedOrder;
  refreshList: () => void;
}

/** Sends a driver whose reservation was confirmed. */
export class SendCar extends BaseScreen<Props> {
  private store = new SendCarStore(this.props.data, this.props.order);
  private form = createRef<CommonRow>();

  renderView() {
    const { data, sendCarRow, imageList, setImageList, sendCar } = this.store;
    return (
      <>
        <NavigationBar title="派车" />
        <FormScroll>
          <DriverScrambleCard item={data} />
          <BillCard>
            <RouteLines bill={data} />
          </BillCard>
          <View style={styles.pictures}>
            <Text style={styles.label}>上传图片（选填）</Text>
            <PictureUploader images={imageList} maxLength={1} onChangeImages={setImageList} />
          </View>
          <CommonRow ref={this.form} values={this.store} array={sendCarRow} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            type="main"
            text="派车"
            form={this.form}
            subject={this.store.subject}
            input={() => this.store.input}
            once={this.store.once}
            seen={this.store.seen}
            action={() => sendCar(this.props.refreshList)}
          />
        </BottomBar>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  pictures: { gap: 12, marginVertical: 8, padding: 16, backgroundColor: 'white' },
  label: { color: color.text_routine_color, fontSize: 13, lineHeight: 20, fontWeight: 'bold' },
});
