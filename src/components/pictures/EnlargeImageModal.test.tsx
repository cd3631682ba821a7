import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Image } from 'react-native';
import { AppFrame } from '../frame/AppFrame';
import { EnlargeImageModal } from './EnlargeImageModal';

test('shows that a picture cannot be loaded, and tries again when it is opened again', () => {
  const viewer = createRef<EnlargeImageModal>();
  render(
    <AppFrame>
      <EnlargeImageModal ref={viewer} />
    </AppFrame>,
  );
  const open = () => act(() => viewer.current?.setEnlargeImgUrl('https://localhost/pound.jpg'));
  open();
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(screen.getByText('图片加载失败，请稍后重试')).toBeOnTheScreen();
  act(() => viewer.current?.setImageModalVisible(false));
  open();
  expect(screen.queryByText('图片加载失败，请稍后重试')).toBeNull();
});
