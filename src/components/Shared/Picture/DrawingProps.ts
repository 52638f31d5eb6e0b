export interface DrawingProps {
  uri: string;
  fit: 'contain' | 'cover';
  isFirst?: boolean;
  onError(): void;
}
