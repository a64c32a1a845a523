import { AppRegistry } from 'react-native';
import { APP_NAME, registerApp } from './src/app/start';
import { fetchLaterScript } from './src/platform/browser/laterScript';
import { mountPage } from './src/platform/browser/browserPage';

fetchLaterScript();
const rootTag = mountPage();
registerApp();
AppRegistry.runApplication(APP_NAME, { rootTag });
