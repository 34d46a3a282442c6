const { unstable_transformerPath: expoTransformer } = require('expo/metro-config');

const transformer = require(expoTransformer);

/** The map library's own style sheet names pictures that the app doesn't use, and Metro would complain of each. */
const withoutPictures = (css) => css.replace(/background-image: url\(images[^;]*;/g, '');

module.exports = {
  ...transformer,
  transform: (config, root, file, data, options) =>
    transformer.transform(
      config,
      root,
      file,
      file.endsWith('leaflet.css') ? Buffer.from(withoutPictures(data.toString())) : data,
      options,
    ),
};
