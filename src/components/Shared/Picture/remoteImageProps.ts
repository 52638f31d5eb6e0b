export interface RemoteImageProps {
  uri: string;
  fit: 'contain' | 'cover' | 'fill';
  isFirst?: boolean;
  onError(): void;
}
