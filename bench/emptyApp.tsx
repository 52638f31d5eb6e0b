import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

const Tab = createBottomTabNavigator();

/** What the frameworks cost by themselves: one tab, one text. */
registerRootComponent(() => (
  <NavigationContainer>
    <Tab.Navigator>
      <Tab.Screen name="Início">{() => <Text>Norv</Text>}</Tab.Screen>
    </Tab.Navigator>
  </NavigationContainer>
));
