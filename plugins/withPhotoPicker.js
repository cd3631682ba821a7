const fs = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

const canBeLive = 'itemProvider.canLoadObject(ofClass: PHLivePhoto.self)';
const isWanted = 'options.mediaTypes.contains(.livePhotos)';
const question = `if ${canBeLive} && ${isWanted} {`;
const mended = `if ${isWanted} && ${canBeLive} {`;

/**
 * Since iOS 27.1, an app ends when it asks whether a photo is a live photo (expo/expo#50435). Expo asks this about each
 * photo that the user chooses from the album, before it looks whether the app wants live photos at all.
 */
module.exports = config =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const file = require.resolve('expo-image-picker/ios/MediaHandler.swift');
      const source = fs.readFileSync(file, 'utf8').replace(question, mended);
      if (!source.includes(mended))
        throw new Error('expo-image-picker has changed: is withPhotoPicker still needed?');
      fs.writeFileSync(file, source);
      return mod;
    },
  ]);
