import { registerRootComponent } from 'expo';
import { Image, ScrollView, Text, TextInput, TouchableOpacity, View } from 'react-native';

// One of each thing that every app is made of.
registerRootComponent(() => (
  <ScrollView>
    <View>
      <Image source={{ uri: 'data:,' }} />
      <Text>空</Text>
      <TextInput placeholder="请输入" />
      <TouchableOpacity>
        <Text>确定</Text>
      </TouchableOpacity>
    </View>
  </ScrollView>
));
