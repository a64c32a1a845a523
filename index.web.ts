import { AppRegistry } from 'react-native';
import { APP_NAME, registerApp } from './src/core/start';
import { mountPage } from './src/platform/browser/pageShell';

const rootTag = mountPage();
registerApp();
AppRegistry.runApplication(APP_NAME, { rootTag });
