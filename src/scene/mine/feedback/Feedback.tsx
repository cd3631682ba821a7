import { View } from 'react-native';
import { SubmitButton } from '../../../components/buttons/SubmitButton';
import { FormScroll } from '../../../components/forms/FormScroll';
import { LongText } from '../../../components/forms/LongText';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PictureUploader } from '../../../components/pictures/PictureUploader';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';
import { FeedbackForm } from '../../../store/mine/FeedbackForm';
import { FeedbackStore } from '../../../store/mine/FeedbackStore';

interface Props {
  /** The feedback to answer. Undefined for a new one. */
  feedBackID?: string;
  callback?: () => void;
}

export class Feedback extends BaseScreen<Props> {
  private form = new FeedbackForm(this.props.feedBackID);

  fetchData() {
    if (!this.props.feedBackID) FeedbackStore.hasNewFeedMessage();
  }

  /** Hides the notice about a new reply until the next check. */
  clearData() {
    FeedbackStore.cleanData();
  }

  renderView() {
    const { content, images, subject, once, setText, setImages } = this.form;
    const isNew = !this.props.feedBackID;
    return (
      <>
        <NavigationBar
          title="在线反馈"
          rightTitle={isNew ? '历史反馈' : undefined}
          rightTitleRedPoint={!!FeedbackStore.newMsgText}
          onRight={() => Router.push('FeedbackList')}
        />
        <FormScroll>
          <View style={styles.block}>
            <LongText
              text={content}
              placeholder="请输入6-200字的反馈内容"
              maxLength={200}
              onChangeText={setText}
              style={styles.text}
            />
          </View>
          <View style={styles.block}>
            <Text style={styles.label}>
              发生问题的图片或截图<Text style={styles.optional}>（选填）</Text>
            </Text>
            <PictureUploader images={images} onChangeImages={setImages} />
          </View>
          <SubmitButton
            buttonText="提交反馈"
            style={styles.button}
            subject={subject}
            input={() => [this.form.content, this.form.images]}
            once={once}
            action={() => this.form.submit(this.props.callback)}
          />
        </FormScroll>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  block: { marginTop: 10, padding: 16, backgroundColor: color.white_color },
  text: { height: 144 },
  label: { marginBottom: 12, color: color.text_routine_color, fontSize: 13, fontWeight: 'bold' },
  optional: { color: color.text_four_auxiliary_color, fontWeight: 'normal' },
  button: { marginTop: 40 },
});
