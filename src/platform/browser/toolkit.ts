/**
 * What `react-native` means in the browser build: the web toolkit, with the parts that it lacks or
 * only pretends to have. Each part loads when it is first used, which the login screen feels.
 */
const PARTS: Record<string, () => unknown> = {
  AccessibilityInfo: () => require('react-native-web/exports/AccessibilityInfo').default,
  ActivityIndicator: () => require('react-native-web/exports/ActivityIndicator').default,
  Animated: () => require('react-native-web/exports/Animated').default,
  AppRegistry: () => require('react-native-web/exports/AppRegistry').default,
  Appearance: () => require('react-native-web/exports/Appearance').default,
  AssetRegistry: () => require('react-native-web/exports/AssetRegistry').default,
  Button: () => require('react-native-web/exports/Button').default,
  Clipboard: () => require('react-native-web/exports/Clipboard').default,
  DeviceEventEmitter: () => require('react-native-web/exports/DeviceEventEmitter').default,
  Easing: () => require('react-native-web/exports/Easing').default,
  FlatList: () => require('react-native-web/exports/FlatList').default,
  I18nManager: () => require('react-native-web/exports/I18nManager').default,
  Image: () => require('react-native-web/exports/Image').default,
  ImageBackground: () => require('react-native-web/exports/ImageBackground').default,
  InputAccessoryView: () => require('react-native-web/exports/InputAccessoryView').default,
  Keyboard: () => require('react-native-web/exports/Keyboard').default,
  KeyboardAvoidingView: () => require('react-native-web/exports/KeyboardAvoidingView').default,
  LayoutAnimation: () => require('react-native-web/exports/LayoutAnimation').default,
  Linking: () => require('react-native-web/exports/Linking').default,
  LogBox: () => require('react-native-web/exports/LogBox').default,
  NativeEventEmitter: () => require('react-native-web/exports/NativeEventEmitter').default,
  NativeModules: () => require('react-native-web/exports/NativeModules').default,
  PanResponder: () => require('react-native-web/exports/PanResponder').default,
  Platform: () => require('react-native-web/exports/Platform').default,
  PlatformColor: () => require('react-native-web/exports/PlatformColor').default,
  Pressable: () => require('react-native-web/exports/Pressable').default,
  SafeAreaView: () => require('react-native-web/exports/SafeAreaView').default,
  ScrollView: () => require('react-native-web/exports/ScrollView').default,
  SectionList: () => require('react-native-web/exports/SectionList').default,
  StatusBar: () => require('react-native-web/exports/StatusBar').default,
  StyleSheet: () => require('react-native-web/exports/StyleSheet').default,
  Switch: () => require('react-native-web/exports/Switch').default,
  TextInput: () => require('react-native-web/exports/TextInput').default,
  TouchableHighlight: () => require('react-native-web/exports/TouchableHighlight').default,
  TouchableNativeFeedback: () =>
    require('react-native-web/exports/TouchableNativeFeedback').default,
  TouchableOpacity: () => require('react-native-web/exports/TouchableOpacity').default,
  TouchableWithoutFeedback: () =>
    require('react-native-web/exports/TouchableWithoutFeedback').default,
  UIManager: () => require('react-native-web/exports/UIManager').default,
  Vibration: () => require('react-native-web/exports/Vibration').default,
  View: () => require('react-native-web/exports/View').default,
  VirtualizedList: () => require('react-native-web/exports/VirtualizedList').default,
  findNodeHandle: () => require('react-native-web/exports/findNodeHandle').default,
  processColor: () => require('react-native-web/exports/processColor').default,
  useAnimatedColor: () => require('react-native-web/exports/useAnimatedColor').default,
  useAnimatedValue: () => require('react-native-web/exports/useAnimatedValue').default,
  useAnimatedValueXY: () => require('react-native-web/exports/useAnimatedValueXY').default,
  useColorScheme: () => require('react-native-web/exports/useColorScheme').default,
  unstable_createElement: () => require('react-native-web/exports/createElement').default,

  AppState: () => require('./systemParts').AppState,
  BackHandler: () => require('./systemParts').BackHandler,
  Dimensions: () => require('./systemParts').Dimensions,
  Modal: () => require('./Modal').Modal,
  PixelRatio: () => require('./systemParts').PixelRatio,
  RefreshControl: () => require('../RefreshControl.web').RefreshControl,
  Share: () => require('./systemParts').Share,
  Text: () => require('./Text').Text,
  TurboModuleRegistry: () => require('./systemParts').TurboModuleRegistry,
  useWindowDimensions: () => require('./systemParts').useWindowDimensions,
};

for (const [name, load] of Object.entries(PARTS)) {
  Object.defineProperty(exports, name, {
    configurable: true,
    enumerable: true,
    get: () => {
      const value = load();
      Object.defineProperty(exports, name, { configurable: true, enumerable: true, value });
      return value;
    },
  });
}
