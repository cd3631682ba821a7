/*
 * Shows notices, an information grid, dividers, status colours and the placeholders for empty or
 * failed content. The placeholders come from two sources: the app's `AppDefaultView` gets one
 * sample for each entry of its `DefaultEnum`, and the kit's `DefaultView` gets a custom one, with
 * the kit's enum renamed on import because both share a name. The two network buttons write to
 * `NetWorkStore`, which lies outside this page.
 */
import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { ErrorView } from 'qmt-app-basic-module/src/ErrorView';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { CardButton } from '../components/buttons/CardButton';
import { DividerLine } from '../components/DividerLine';
import { AppDefaultView, DefaultEnum } from '../components/lists/AppDefaultView';
import { InfoGrid } from '../components/order/InfoGrid';
import { NoticeBar } from '../components/order/NoticeBar';
import { StatusColor } from '../components/order/StatusColor';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';
import { Images } from '../model/Images';
import { Toast } from '../platform/Toast';
import { Page } from './Page';
import { Sample } from './Sample';

/**
 * Each text is both the label and the React key, so a text may occur only once in its list.
 */
const statuses = ['运输中', '已签收', '已拒绝'];
/**
 * Coloured by `handleBXTextColor`, whereas `statuses` go through `handleStatusColor`; a text added
 * to the wrong list is given to the other function.
 */
const insurances = ['投保中', '投保成功', '投保失败'];

/**
 * The network flag is not state of this page: after '断网' it stays false until something writes it
 * again, for example '联网'.
 */
export const Blocks = () => (
  <Page title="详情与占位">
    <NoticeBar yellowBackgroundText="剩余 33 吨可派，其中 12 吨正在抢单" lastText="查看" />
    <NoticeBar yellowBackgroundText="认证未通过：营业执照照片不清晰，请在光线充足处重新拍摄，保证四角完整、文字可辨。" />
    <InfoGrid
      source={[
        { title: '货品', value: '水泥熟料' },
        { title: '数量', value: '33 吨' },
        { title: '备注', value: '' },
        { title: '装货地址', value: '河北省唐山市曹妃甸区港口物流园区综合服务大厦东侧三号散货堆场' },
        { title: '电子合同', value: 'https://example.com/contract' },
        { title: '附件合同', value: { agEnclosureName: '%u5408%u540C.pdf', url: 'https://example.com/a' } },
      ]}
    />
    <Sample name="DividerLine">
      <DividerLine />
      <DividerLine thickness={8} />
      <DividerLine orientation="vertical" thickness={8} style={styles.upright} />
    </Sample>
    <Sample name="StatusColor" style={styles.row}>
      {statuses.map(text => (
        <Text key={text} style={{ color: StatusColor.handleStatusColor(text) }}>
          {text}
        </Text>
      ))}
      {insurances.map(text => (
        <Text key={text} style={{ color: StatusColor.handleBXTextColor(text) }}>
          {text}
        </Text>
      ))}
    </Sample>
    <Sample name="网络标志" style={styles.row}>
      <CardButton text="断网" onClick={() => NetWorkStore.updateConnectStatus(false)} />
      <CardButton text="联网" onClick={() => NetWorkStore.updateConnectStatus(true)} />
    </Sample>
    {Object.entries(DefaultEnum).map(([name, type]) => (
      <Sample key={name} name={`AppDefaultView：${name}`}>
        <AppDefaultView defaultConfig={{ type }} />
      </Sample>
    ))}
    <Sample name="DefaultView：CUSTROM">
      <DefaultView
        defaultConfig={{
          type: KitDefaultEnum.CUSTROM,
          image: Images.default.no_order,
          title: '还没有货源',
          content: '发布后，承运商就能看到',
          buttonText: '去发布',
          onClick: () => Toast.show('已点击'),
        }}
      />
    </Sample>
    <Sample name="ErrorView">
      <ErrorView />
    </Sample>
  </Page>
);

/**
 * `upright` gives the vertical divider a length of 40, and `row` wraps, so the six coloured texts
 * continue on a new line when the width runs out.
 */
const styles = Styles.create({
  upright: { height: 40 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 16 },
});
