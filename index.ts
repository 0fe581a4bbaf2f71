import { AppRegistry } from 'react-native';
import { AppContainer } from '#/app/AppContainer';

// The native shell starts the client by this name.
AppRegistry.registerComponent('HomeActivity', () => AppContainer);
