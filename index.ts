import '@/startUp/preloadHome';
import '@/startUp/openApp';
