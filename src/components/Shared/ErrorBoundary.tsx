import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RetryButton } from './RetryButton';
import { Text } from './Text';
import { captureException } from '@/analytics/crashReports';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  /** Names the guarded part of the app in the crash report. */
  section?: string;
  onError?(error: unknown, info: ErrorInfo): void;
  /** Shown after an error; null shows nothing. */
  fallback?: ReactNode;
  /** After an error, a change of this value renders the children again. */
  resetKey?: unknown;
  /** Called by "Tentar novamente", before the children are mounted again. */
  onRetry?(): void;
  /** Shown below "Tentar novamente". */
  otherWayOut?: ReactNode;
  children?: ReactNode;
}

interface State {
  hasError: boolean;
  error?: unknown;
}

const NO_ERROR: State = { hasError: false, error: undefined };

/** Catches a render error in its children, reports it and shows a fallback. */
export class ErrorBoundary extends Component<Props, State> {
  state = NO_ERROR;

  static getDerivedStateFromError(error: unknown): State {
    return { hasError: true, error };
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    const { section, onError } = this.props;
    captureException(error, {
      tags: section ? { 'errorBoundary.section': section } : {},
      extras: { componentStack: info.componentStack },
    });
    onError?.(error, info);
  }

  componentDidUpdate(previous: Props, { hasError }: State) {
    if (hasError && this.state.hasError && previous.resetKey !== this.props.resetKey) this.reset();
  }

  reset = () => this.setState(NO_ERROR);

  handleRetry = () => {
    this.props.onRetry?.();
    this.reset();
  };

  render() {
    const { children, fallback, otherWayOut } = this.props;
    if (!this.state.hasError) return children;
    if (fallback !== undefined) return fallback;
    return (
      <View style={styles.column}>
        <Text accessibilityRole="header" style={styles.title}>
          Ops, algo deu errado
        </Text>
        <Text style={styles.message}>Ocorreu um erro inesperado nesta seção.</Text>
        <RetryButton onPress={this.handleRetry} />
        {otherWayOut}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
  title: {
    color: colors.black,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  message: {
    marginTop: 8,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.text,
    textAlign: 'center',
  },
});
