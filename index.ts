import '@/startUp/askAhead';
import '@/startUp/openApp';
