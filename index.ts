// The chat's cryptography draws its random bytes from here, so this comes before every other module.
import 'react-native-get-random-values';
import 'react-native-gesture-handler';
import { registerApp } from './src/app/start';

registerApp();
