/*
 * Shows `NavigationBar` in five variants on one page: title alone, text or icon on the right, a
 * long title without the back button, and a coloured bar. Each sits in its own `Sample`, and the
 * two with a right-hand action share one handler.
 */
import { NavigationBar } from '../components/frame/NavigationBar';
import { Images } from '../model/Images';
import { Toast } from '../platform/Toast';
import { Page } from './Page';
import { Sample } from './Sample';

/**
 * Shows a toast, so a tap that reaches `onRight` becomes visible without leaving the page.
 */
const pressed = () => Toast.show('已点击');

export function Bars() {
  return (
    <Page title="导航栏">
      <Sample name="只有标题">
        <NavigationBar title="货源详情" />
      </Sample>
      <Sample name="右侧文字与红点">
        <NavigationBar title="时间选择" rightTitle="完成" rightTitleRedPoint onRight={pressed} />
      </Sample>
      <Sample name="右侧图标与说明">
        <NavigationBar
          title="单据"
          rightIcon={Images.icon_message}
          IconTitle="消息"
          badge
          onRight={pressed}
        />
      </Sample>
      <Sample name="很长的标题，没有返回">
        <NavigationBar title="青桐行物流（示例市）有限责任公司承运单详情" showGoBack={false} />
      </Sample>
      <Sample name="品牌">
        <NavigationBar
          title="首页"
          titleFlag
          showGoBack={false}
          isShowTitleLine={false}
          style={{ backgroundColor: '#FFA632' }}
          titleStyle={{ color: 'white' }}
        />
      </Sample>
    </Page>
  );
}
