import { registerRootComponent } from 'expo';
import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { Image, ScrollView, Text, TextInput, TouchableOpacity, View } from 'react-native';

const store = makeAutoObservable({ label: '确定' });

// One of each thing that every app on this toolkit is made of.
registerRootComponent(
  observer(() => (
    <ScrollView>
      <View>
        <Image source={{ uri: 'data:,' }} />
        <Text>空</Text>
        <TextInput placeholder="请输入" />
        <TouchableOpacity>
          <Text>{store.label}</Text>
        </TouchableOpacity>
      </View>
    </ScrollView>
  )),
);
