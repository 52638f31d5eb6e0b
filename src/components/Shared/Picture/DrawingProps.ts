export interface DrawingProps {
  uri: string;
  fit: 'contain' | 'cover';
  isFirst?: boolean;
  onEnd(hasFailed: boolean): void;
}
