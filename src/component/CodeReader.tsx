import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWhileShown } from '~/core/useWhileShown';
import { Moving } from '~/feedback/Moving';
import { hostApp } from '~/host/app';
import { CodeScanner } from '~/host/codeScanner';
import { Diment } from '~/host/metrics';
import { mayUseCamera } from '~/native/permissions';
import { PrivilegesCheck } from '~/native/privilegesCheck';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Image } from './image/Image';

interface CodeReaderProps {
  /** What to hold into the frame. */
  hint: string;
  /** Called for every reading, which may be the same code again. */
  onCode: (text: string) => void;
}

const rationale = {
  title: '请求相机权限',
  message: '请打开相机权限，否则将影响APP使用',
  buttonPositive: '确定打开',
  buttonNegative: '取消',
};

function refusal(name: string) {
  const [phone, settings, item] = hostApp.os === 'ios' ? ['IPhone', '设置', '相机'] : ['手机', '设置-应用', '权限-相机权限'];
  return `请在${phone}的"${settings}-${name}-${item}"选项中，允许${name}访问你的相机权限`;
}

/** The frame's own place: only what lies in it is read. */
const side = 220;
const area = { x: (Diment.size.width - side) / 2, y: 175, width: side, height: side };

/** Down the frame and up again. */
const lineAt = (time: number) => ({ translateY: time < 0.5 ? -2 + 440 * time : 218 - 432 * (time - 0.5) });

/** Fills its screen with the camera and a frame for the code. Both rest while another screen covers it. Without the camera's permission it says how to give it. */
export function CodeReader({ hint, onCode }: CodeReaderProps) {
  const [isAllowed, setAllowed] = useState<boolean>();
  useEffect(() => void mayUseCamera(rationale).then(setAllowed), []);
  const [isShown, setShown] = useState(true);
  const show = useCallback(() => {
    setShown(true);
    return () => setShown(false);
  }, []);
  useWhileShown(show);
  // The picture goes on behind the line at the foot of such phones.
  const reach = hostApp.os === 'ios' && PrivilegesCheck.getIsIPhoneX() && styles.reach;
  if (!isAllowed) {
    return (
      <View style={[styles.view, styles.empty]}>
        {isAllowed === false && <Text style={styles.text}>{refusal(hostApp.displayName)}</Text>}
      </View>
    );
  }
  const frame = (
    <View style={styles.veil}>
      <View style={styles.frame}>
        <Image source={Images.ScanQRCode} style={styles.frame} />
        {isShown && (
          <Moving duration={3000} curve={lineAt}>
            <Image source={Images.scannerLine} style={styles.line} />
          </Moving>
        )}
      </View>
      <Text style={styles.text}>{hint}</Text>
    </View>
  );
  if (!isShown) return <View style={[styles.view, reach]}>{frame}</View>;
  return (
    <CodeScanner area={area} onCode={onCode} style={[styles.view, reach]}>
      {frame}
    </CodeScanner>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  reach: { marginBottom: -34 },
  empty: { paddingHorizontal: 40, justifyContent: 'center' },
  veil: { ...StyleSheet.absoluteFill, paddingTop: area.y, alignItems: 'center', backgroundColor: '#00000080' },
  frame: { width: side, height: side },
  line: { width: side, height: 10 },
  text: { marginTop: 20, fontSize: 14, lineHeight: 22, textAlign: 'center', color: '#fff' },
});
