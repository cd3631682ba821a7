/*
 * Lays out the cards, button rows and bottom bars of orders and waybills with fixed sample data,
 * from ordinary values to very long and missing ones. Three constants feed the cards: `route` is
 * the normal case, `waybill` reuses its names and addresses, and `hostile` overrides part of it.
 * All buttons and pressable cards share one handler, and nothing is loaded or saved.
 */
import { Image, View } from 'react-native';
import { ActionButton } from '../components/buttons/ActionButton';
import { CardButton } from '../components/buttons/CardButton';
import { BottomBar } from '../components/frame/BottomBar';
import { BillCard } from '../components/order/BillCard';
import { BillHead } from '../components/order/BillHead';
import { CardButtons } from '../components/order/CardButtons';
import { RouteLines } from '../components/order/RouteLines';
import { TagRow } from '../components/order/TagRow';
import { WaybillCard } from '../components/order/WaybillCard';
import { Images } from '../model/Images';
import { Toast } from '../platform/Toast';
import { PayBottomBar } from '../scene/pay/PayBottomBar';
import { Page } from './Page';

/**
 * Takes no arguments and ignores whatever a component passes, so it fits every callback here.
 * Disabled buttons receive it too: a toast after tapping one shows that the press got through.
 */
const pressed = () => Toast.show('已点击');

/**
 * The base for the other samples: a change here also alters `waybill` and the fields that
 * `hostile` does not override.
 */
const route = {
  deliveryName: '济南山水水泥熟料基地',
  deliveryAddress: '山东省济南市长清区归德街道220国道东侧',
  deliveryContacts: '王建国',
  deliveryMobileNo: '13864071122',
  receivingName: '中铁十局济郑高铁三标拌和站',
  receivingAddress: '山东省聊城市茌平区乐平铺镇工业路8号',
  receivingContacts: '李海波',
  receivingMobileNo: '15963520418',
};

/**
 * Has no spaces, so a line can break only between characters. It serves as address, note, title,
 * fact and tag, which puts the same length into parts of different width.
 */
const long =
  '内蒙古自治区呼伦贝尔市海拉尔区建设街道满洲里路与成吉思汗大街交叉口东北侧物流园区综合服务大厦三号散货堆场北门';

/**
 * `WaybillCard` takes other field names than `RouteLines`: `deliveryName` of `route` goes in as
 * `pick_up_company`, and `receivingAddress` as `dischargeAddress`. The amount and its unit are one
 * text, '31.86吨', and the price is empty, which shows the card without one.
 */
const waybill = {
  driverName: '周大勇',
  carNum: '鲁A7K562',
  insuredStatus_Text: '投保成功',
  status: '已签收',
  carrierName: '德州顺达运输有限公司',
  publishTime: '2026-12-22 16:42',
  pick_up_company: route.deliveryName,
  pickupAddress: route.deliveryAddress,
  dischargeCompany: route.receivingName,
  dischargeAddress: route.receivingAddress,
  goods: 'P.O 42.5 散装水泥',
  unit: '31.86吨',
  price: '',
  dischargeDistance: '118公里',
  showButton: true,
  showJudgeBtn: true,
};

/** Very long texts, to see whether the layout breaks. */
const hostile = {
  ...route,
  deliveryName: `${long}（原第二仓库）`,
  deliveryAddress: long,
  deliveryContacts: '阿卜杜热合曼·买买提江·吐尔逊',
  deliveryMobileNo: '0470-8223344-80012',
  receivingName: 'Inner Mongolia Hulunbuir Grain & Oil Reserve Joint-Stock Company Limited',
};

/**
 * The cards run from usual to extreme. Near the end come a bill without fields, an undefined
 * title, tags that are undefined or empty, and a button row whose only child is `false`, which
 * React renders as nothing. The outer `View` fills the height, and the last `PayBottomBar` stands
 * in it after `Page`, so it takes its place below the page, while the other bars are part of the
 * page's content. One pay bar has no price, the other '1570.90' with a description.
 */
export const Bills = () => (
  <View style={{ flex: 1 }}>
    <Page title="单据卡片">
      <View>
        <BillCard onPress={pressed}>
          <BillHead
            title="P.O 42.5 散装水泥"
            facts={['320吨', '65.00元/吨', '司机抢单', 'HY202612210037']}
            status="抢单中"
          />
          <RouteLines bill={route} showContacts />
        </BillCard>
        <CardButtons>
          <CardButton text="完结" onClick={pressed} />
          <CardButton text="再来一单" onClick={pressed} />
          <CardButton type="main" text="关闭抢单" onClick={pressed} />
        </CardButtons>
        <BillCard onPress={pressed}>
          <BillHead title="山东鲁通供应链管理有限公司" note="2026-12-23 ~ 2026-12-25" status="待受理" />
          <RouteLines bill={route} />
          <TagRow items={['P.O 42.5 散装水泥', '320吨', '65.00元/吨', '118公里']} />
        </BillCard>
        <CardButtons>
          <CardButton text="拒绝" onClick={pressed} />
          <CardButton type="main" text="接受" onClick={pressed} />
        </CardButtons>
        <WaybillCard item={waybill} callBack={pressed} />
        <BillCard onPress={pressed}>
          <BillHead
            title={['阿卜杜热合曼·买买提江·吐尔逊', '蒙E12345挂']}
            insurance="投保失败"
            note={long}
            time="2026-12-22 16:42"
            status="竞价关闭"
          />
          <RouteLines bill={hostile} showContacts />
          <TagRow items={['热轧卷板', long, '31860000.00吨', '65.00元/吨', '3118公里']} />
        </BillCard>
        <CardButtons>
          <CardButton text="完结" onClick={pressed} />
          <CardButton text="再来一单" onClick={pressed} />
          <CardButton type="disabled" text="自选承运商" onClick={pressed} />
          <CardButton text="公开竞价" onClick={pressed} />
          <CardButton type="main" text="竞价池" onClick={pressed} />
        </CardButtons>
        <BillCard>
          <BillHead title={long} facts={[long, '33吨']} status="已拒绝" statusNote="(剩余12吨)" />
          <RouteLines bill={hostile} showContacts />
        </BillCard>
        <BillCard>
          <BillHead
            title="YC202612220003"
            badge="承运商已处理"
            note="德州顺达运输有限公司 · 2026-12-22发布"
            mark={<Image source={Images.icon_home_homeLogo} style={{ width: 24, height: 24 }} />}
          />
        </BillCard>
        <BillCard>
          <BillHead title={undefined} status="-" />
          <RouteLines bill={{}} showContacts />
          <TagRow items={[undefined, '']} />
        </BillCard>
        <CardButtons>{false}</CardButtons>
      </View>
      <BottomBar>
        <ActionButton text="拒绝" showLine onClick={pressed} />
        <ActionButton text="编辑" onClick={pressed} />
        <ActionButton type="main" text="确认" onClick={pressed} />
      </BottomBar>
      <BottomBar>
        <ActionButton type="disabled" text="派车" onClick={pressed} />
      </BottomBar>
      <PayBottomBar price={undefined} onClick={pressed} />
    </Page>
    <PayBottomBar price="1570.90" describe="该司机当月已收款：8640元" onClick={pressed} />
  </View>
);
