import { AppRegistry } from 'react-native';
import { Gallery } from './src/gallery/Gallery';
import { showBothLanguages } from './src/gallery/showBothLanguages';
import { mountPage } from './src/platform/browser/browserPage';
import { FEATURES } from './src/app/features';
import { connectFeatures } from './src/core/feature';
import { i18n } from './src/core/i18n';

connectFeatures(() => FEATURES);
const language = location.search.slice(1);
if (language) {
  AppRegistry.registerComponent('Gallery', () => Gallery);
  const rootTag = mountPage();
  void i18n.changeLanguage(language).then(() => AppRegistry.runApplication('Gallery', { rootTag }));
} else {
  showBothLanguages();
}
