import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { useBiometric } from '@/contexts/Login/useBiometric';
import { showSnackbar } from '@/platform/snackbar';
import { useSubmit } from '@/stores/useSubmit';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const TITLE = 'Autenticação por biometria facial ou digital';
const NO_SENSOR_MESSAGE = `${TITLE} não está disponível neste dispositivo.`;

export function BiometricSettings() {
  const { biometricEnabled, availableBiometry, enableBiometric, disableBiometric } = useBiometric();
  const isOn = biometricEnabled === true;

  const { submit: toggleSwitch } = useSubmit(async () => {
    if (isOn) await disableBiometric();
    else if (availableBiometry) await enableBiometric();
    else showSnackbar({ text: NO_SENSOR_MESSAGE });
  });

  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>{TITLE}</Text>
        <Text style={styles.state}>{isOn ? 'Ativado' : 'Desativado'}</Text>
      </View>
      <Pressable
        accessibilityRole="switch"
        accessibilityLabel={TITLE}
        aria-checked={isOn}
        onPress={() => toggleSwitch()}
        style={styles.touchArea}
      >
        <View style={[styles.track, isOn && styles.on]}>
          <View style={styles.knob} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 2 },
  title: {
    color: colors.grayTitle,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.mediumText,
  },
  state: { color: colors.blackGray, fontSize: fontSizes.fixed.smallText },
  touchArea: { paddingVertical: 12 },
  track: {
    width: 44,
    height: 22,
    padding: 2,
    borderRadius: 11,
    backgroundColor: colors.grayBorder,
  },
  on: { alignItems: 'flex-end', backgroundColor: colors.greenLime },
  knob: { width: 18, height: 18, borderRadius: 9, backgroundColor: colors.white },
});
