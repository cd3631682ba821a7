import { fireEvent, render, screen } from '@testing-library/react-native';
import { CameraMantleType } from '../enums/AppEnums';
import { DocumentCamera } from './DocumentCamera';

let mockRefuse: (reason: Error) => void;
const mockTaken = new Promise((_, refuse) => {
  mockRefuse = refuse;
});
jest.mock('expo-camera', () => {
  const { Component } = jest.requireActual('react');
  return {
    CameraView: class extends Component {
      componentDidMount() {
        this.props.onCameraReady();
      }
      takePictureAsync = () => mockTaken;
      render = () => null;
    },
  };
});

test('a photo that arrives after 取消 does not end the next choice', async () => {
  const onEnd = jest.fn();
  const Camera = DocumentCamera!;
  const { unmount } = render(<Camera document={CameraMantleType.General} onEnd={onEnd} />);
  fireEvent.press(screen.getByLabelText('拍照'));
  unmount();
  mockRefuse(new Error('The camera is closed'));
  await mockTaken.catch(() => {});
  expect(onEnd).not.toHaveBeenCalled();
});
