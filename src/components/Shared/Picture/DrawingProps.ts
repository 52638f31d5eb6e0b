export interface DrawingProps {
  uri: string;
  fit: 'contain' | 'cover' | 'fill';
  isFirst?: boolean;
  onError(): void;
}
