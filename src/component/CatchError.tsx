import { Component, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import { ErrorBoundary, failureReport } from '~/feedback/ErrorBoundary';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ErrorUpload } from '~/utils/errorUpload';
import { BorderButton } from './buttons/Button';
import { Image } from './image/Image';

export interface ErrorFallbackProps {
  title?: string;
  /** Leaves the back button out. */
  disBtn?: boolean;
  /** "page" fills the screen; anything else takes the place of a part. */
  componentType?: string;
}

/** What stands where a screen or a part could not be drawn. */
export function ErrorFallback({ title, disBtn = false, componentType = 'page' }: ErrorFallbackProps) {
  if (componentType !== 'page') {
    return (
      <View style={styles.part}>
        <Text style={styles.text}>{title || '组件加载失败'}</Text>
      </View>
    );
  }
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Image source={`${settings.storageUrl}/common/app/app/common/error.png`} style={styles.picture} />
      <Text style={[styles.text, styles.title]}>{title}</Text>
      {disBtn ? null : (
        <BorderButton
          text="返回"
          borderColor={colors.theme}
          style={styles.button}
          textStyle={styles.label}
          onPress={navigationService.goBack}
        />
      )}
    </ScrollView>
  );
}

interface BoundaryProps {
  name: string;
  children: ReactNode;
}

const failedPart = <ErrorFallback componentType="component" />;
const failedScreen = <ErrorFallback title="页面加载失败" />;
const failedTab = <ErrorFallback title="页面加载失败" disBtn />;

/** For blocks, rows and other parts: a failure in drawing one leaves its neighbours standing. */
export const PartBoundary = (props: BoundaryProps) => <ErrorBoundary fallback={failedPart} {...props} />;

/** The same for a whole screen, which then offers the way back, and for a bottom tab's page. */
export const ScreenBoundary = ({ isTab, ...props }: BoundaryProps & { isTab?: boolean }) => (
  <ErrorBoundary fallback={isTab ? failedTab : failedScreen} {...props} />
);

/** Draws `childRender()`, or a fallback when that throws. Failures inside its children's own drawing are not caught. */
export abstract class CatchErrorComponent<P = object, S = object> extends Component<P, S> {
  /** The screen's name in the report. */
  errorPath = '';
  componentType = 'page';
  err: unknown = '';

  abstract childRender(): ReactNode;

  render() {
    try {
      return this.childRender();
    } catch (error) {
      const report = failureReport(this.errorPath, error);
      if (error !== this.err) {
        this.err = error;
        ErrorUpload(report);
      }
      return <ErrorFallback componentType={this.componentType} title={this.fallbackTitle(error, report)} />;
    }
  }

  protected fallbackTitle(_error: unknown, report: string) {
    return report;
  }
}

const hasChanged = (before: object | null, after: object | null) => {
  const old = Object.entries(before ?? {});
  const fresh = new Map(Object.entries(after ?? {}));
  return old.length !== fresh.size || old.some(([key, value]) => !fresh.has(key) || !Object.is(value, fresh.get(key)));
};

/** The same for a part of a screen, drawn anew only when its inputs or state change. */
export abstract class CatchErrorPureComponent<P = object, S = object> extends CatchErrorComponent<P, S> {
  componentType = 'component';

  shouldComponentUpdate(props: P, state: S) {
    return hasChanged(this.props as object, props as object) || hasChanged(this.state as object | null, state as object | null);
  }

  protected fallbackTitle(error: unknown) {
    return String(error);
  }
}

const styles = px2dp({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: 40, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 350, height: 350, backgroundColor: 'transparent' },
  part: { flex: 1, padding: 20, alignItems: 'center', justifyContent: 'center' },
  text: { color: colors.content, fontSize: 14, lineHeight: 23, textAlign: 'center' },
  title: { marginTop: 20 },
  button: { width: 228, height: 68, marginTop: 106, borderRadius: 40 },
  label: { color: colors.theme, fontSize: 15, lineHeight: 21, letterSpacing: 1 },
});
