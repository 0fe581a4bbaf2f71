import { AppRegistry } from 'react-native';
import { Root } from '#/app/Root';

// The native shell starts the client by this name.
AppRegistry.registerComponent('HomeActivity', () => Root);
