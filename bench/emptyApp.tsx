import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

const Tab = createBottomTabNavigator();

/** The baseline: the frameworks alone, with one tab and one text. */
registerRootComponent(() => (
  <NavigationContainer>
    <Tab.Navigator>
      <Tab.Screen name="Início">{() => <Text>Norv</Text>}</Tab.Screen>
    </Tab.Navigator>
  </NavigationContainer>
));
